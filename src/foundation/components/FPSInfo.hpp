// Shows frames a second and memory over everything else. The developer console switches it.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/scene/Component.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

class FPSInfo : public Component {
public:
    static void ShowFPS(bool mShowFPS);

    void Awake() override;
    void Update() override;

private:
    void AddFPS(int32_t fpsValue);
    int32_t GetAverageFPS() const;  // 0 before there are 15 samples
    static const char* GetTextColor(int32_t value);

    static inline Ref<FPSInfo> instance;

    bool showFPS = false;
    float fpsUpdateDelay = 0.2f;
    double fpsTime = 0;
    int32_t fps = 0, minFps = 0, maxFps = 0, averageFps = 0;
    size_t fpsCacheCount = 50;
    std::vector<int32_t> fpsList;  // the oldest first
    Ref<Text> label;
};

}  // namespace Kestrune
