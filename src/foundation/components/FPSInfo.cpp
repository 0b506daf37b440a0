#include "foundation/components/FPSInfo.hpp"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "engine/core/Format.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"
#include "engine/platform/Platform.hpp"
#include "foundation/helpers/GameUtil.hpp"

namespace Kestrune {

COMPONENT(FPSInfo, Component)

void FPSInfo::ShowFPS(bool mShowFPS) {
    if (!instance && mShowFPS) GameUtil::CreatePrefab("Prefabs/ui/FPSInfo", nullptr);
    if (instance) instance->object().SetActive(mShowFPS);
}

void FPSInfo::Awake() {
    instance = this;
    object().SetName("[FPSInfo]");
    object().KeepAcrossScenes();
}

void FPSInfo::Update() {
    if (Time::unscaledTime() <= fpsTime + fpsUpdateDelay || Time::realDeltaTime() <= 0) return;
    fpsTime = Time::unscaledTime();
    fps = RoundToInt(1 / Time::realDeltaTime());
    AddFPS(fps);
    const auto [lowest, highest] = std::minmax_element(fpsList.begin(), fpsList.end());
    minFps = *lowest;
    maxFps = *highest;
    averageFps = GetAverageFPS();
    Show();
}

void FPSInfo::Show() {
    constexpr std::string_view format =
        "<color={0}>fps: {1}</color> <color=white>Ave:{2}</color> <color={3}>min: {4}</color> <color={5}>max: {6}</color>\n"
        "reserved: {7:F2}M allocated: {8:F2}M unused: {9:F2}M";
    const auto megabytes = [](size_t bytes) { return double(bytes) / (1024 * 1024); };
    const MemoryUse memory = Platform::MemoryInUse();
    label->text = Format(format, GetTextColor(fps), fps, averageFps, GetTextColor(minFps), minFps, GetTextColor(maxFps), maxFps, megabytes(memory.reserved),
                         megabytes(memory.allocated), megabytes(memory.unused));
}

void FPSInfo::AddFPS(int32_t fpsValue) {
    if (fpsList.size() == fpsCacheCount) fpsList.erase(fpsList.begin());
    fpsList.push_back(fpsValue);
}

int32_t FPSInfo::GetAverageFPS() const {
    if (fpsList.size() < averagedCount) return 0;
    return std::accumulate(fpsList.end() - averagedCount, fpsList.end(), 0) / int32_t(averagedCount);
}

const char* FPSInfo::GetTextColor(int32_t value) { return value > 30 ? "#00ff33" : value > 15 ? "yellow" : "red"; }

}  // namespace Kestrune
