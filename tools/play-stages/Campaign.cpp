/*
 * Plays battle after battle with one player in one process, with drawing switched off, and tells
 * whether all of them went well. The record is opened before the game, and the game before the
 * stages are listed, because the list comes from the loaded config. A new Battle is made for each
 * turn, and its verdict is folded into a common result together with the check of the memory.
 */
#include "Campaign.hpp"

#include <cstdio>

#include "Battle.hpp"
#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/storage/Preferences.hpp"

namespace PlayStages {

namespace {

constexpr size_t settledAfter = 40;    // battles: by then every template has been seen
constexpr double allowedGrowth = 1.1;  // of the memory, from there to the end

std::vector<int32_t> AllStages() {
    const StageConfig& config = *DataManager::Instance().stageConfig;
    std::vector<int32_t> ids;
    for (const auto& [id, stage] : config.stageDic) ids.push_back(id);
    for (const auto& [id, stage] : config.dailyStageDic) ids.push_back(id);
    for (const auto& [id, stage] : config.infiniteStageDic) ids.push_back(id);
    return ids;
}

// A before of 0 means that the run ended before the sample was taken, so there is nothing to
// compare. From 200 MB, growth up to 220 MB passes.
bool KeepsItsSize(size_t before) {
    const size_t now = Platform::MemoryInUse().allocated;
    if (before == 0 || double(now) <= double(before) * allowedGrowth) return true;
    std::printf("memory grew from %zu to %zu MB\n", before >> 20, now >> 20);
    return false;
}

}  // namespace

bool Play(const Options& options) {
    Preferences::Open(options.player);
    FrameLoop::SetDrawing(false);
    Battle::OpenGame(options);
    const std::vector<int32_t> stages = options.stages.empty() ? AllStages() : options.stages;
    const size_t count = options.count > 0 ? size_t(options.count) : stages.size();
    std::puts("stage  result    time  cards  level   killed  stars     exp  longest frame");
    bool isGood = true;
    size_t memory = 0;
    for (size_t i = 0; i < count; ++i) {
        if (i == settledAfter) memory = Platform::MemoryInUse().allocated;
        // The battle stands to the right of &=, so it is played even after an earlier one has
        // failed. With 3 stages and a count of 5 the indices are 0, 1, 2, 0, 1.
        isGood &= Battle(options, stages[i % stages.size()]).Play();
        std::fflush(stdout);
    }
    isGood &= KeepsItsSize(memory);
    Scene::UnloadAll();
    return isGood;
}

}  // namespace PlayStages
