// Shows frames a second and memory over everything else: prefabs/ui/FPSInfo. The developer console switches it.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/Names.hpp"
#include "engine/scene/Component.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune {

class FPSInfo : public Component {
public:
    static void ShowFPS(bool mShowFPS);

    void Awake() override;
    void Update() override;

private:
    void Show();
    void AddFPS(int32_t fpsValue);
    int32_t GetAverageFPS() const;  // of the last 15 samples; 0 before there are so many
    static const char* GetTextColor(int32_t value);

    static inline Ref<FPSInfo> instance;

    static constexpr float fpsUpdateDelay = 0.2f;
    static constexpr size_t fpsCacheCount = 50;
    static constexpr size_t averagedCount = 15;

    double fpsTime = -1;  // of the last sample
    int32_t fps = 0, minFps = 0, maxFps = 0, averageFps = 0;
    std::vector<int32_t> fpsList;  // the oldest first
    Ref<Text> label;
    FIELDS(label)
};

}  // namespace Kestrune
