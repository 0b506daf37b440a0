#include "Campaign.hpp"

#include <chrono>
#include <cstdio>

#include "battle/bullets/BulletUpdater.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/storage/Preferences.hpp"
#include "stage/scenes/StageScene.hpp"

namespace PlayStages {

using namespace Kestrune;

namespace {

constexpr float beginnersPower = 900;
constexpr double hangs = 180;          // seconds of the game's time without a change of state
constexpr int32_t infiniteWaves = 30;  // then an endless stage has been seen enough of

StageController& Stage() { return *StageController::Instance(); }

class Battle {
public:
    Battle(StageScene& scene, int32_t id, bool isTracing) : scene(scene), id(id), isTracing(isTracing) {}

    bool Play() {
        const double begin = Time::time();
        scene.Begin(id);
        Strengthen();
        while (!scene.isWon && !isHanging && !(Stage().IsInfiniteStage() && Stage().battleData.currWaveIndex >= infiniteWaves)) Step();
        Print(Time::time() - begin);
        Stage().ClearStage();
        for (int i = 0; i < 30; ++i) FrameLoop::Step();
        const bool isClean = PrintLeftOver();
        return isClean && !isHanging && log.errors().empty();
    }

private:
    // As strong as the stage asks for, and nobody can harm it: the tool looks for hangs, not for skill.
    void Strengthen() {
        const StageData::Template* stage = Stage().currStageTmpl();
        BattleData::prstDebugAttr = {};
        BattleData::prstDebugAttr.godMode = true;
        BattleData::prstDebugAttr.atkP = stage && Stage().IsNormalStage() ? 4 * float(stage->recommendCombatPower) / beginnersPower : 50;
    }

    void Step() {
        const auto before = std::chrono::steady_clock::now();
        FrameLoop::Step();
        longestFrame = std::max(longestFrame, std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - before).count());
        const std::pair now(Stage().GetCurrState(), Stage().battleData.currWaveIndex);
        if (now != last) Note(now);
        isHanging = Time::unscaledTime() - lastChange > hangs;
    }

    void Note(std::pair<StageState, int32_t> now) {
        last = now;
        lastChange = Time::unscaledTime();
        if (isTracing) std::printf("  %7.2f  wave %2d  %s\n", Time::time(), now.second, std::string(NameOf(now.first)).c_str());
    }

    void Print(double seconds) const {
        const BattleData& battle = Stage().battleData;
        const char* result = isHanging ? "hangs" : !scene.isWon ? "left" : *scene.isWon ? "victory" : "defeat";
        std::printf("%5d  %-8s %2d:%02d  %5d  %5d  %3d/%-3d  %5d  %6d  %8.1f ms\n", id, result, int(seconds) / 60, int(seconds) % 60, scene.choices, battle.currLevel(),
                    battle.enemyKilled, battle.enemyTotals, battle.ItemCount(ItemType::Star), battle.ItemCount(ItemType::PlayerExp), longestFrame);
        if (!log.errors().empty()) std::printf("%s", log.errors().c_str());
        if (isHanging) PrintField();
    }

    // For whom the stage waits.
    static void PrintField() {
        std::printf("       in %s, wave %d, with", std::string(NameOf(Stage().GetCurrState())).c_str(), Stage().battleData.currWaveIndex);
        for (const Ref<BattleUnit>& unit : Stage().units())
            if (unit) {
                const Vector3 place = unit->positionInBattlePlane();
                std::printf(" %s (%s, at %.1f %.1f)", unit->name().c_str(), std::string(NameOf(unit->GetCurState())).c_str(), place.x, place.z);
            }
        std::puts("");
    }

    bool PrintLeftOver() const {
        const size_t units = Stage().units().size(), bullets = BulletUpdater::instance()->activeBulletCount();
        if (units + bullets == 0) return true;
        std::printf("       left over: %zu units, %zu bullets\n", units, bullets);
        return false;
    }

    StageScene& scene;
    int32_t id;
    bool isTracing;
    LogCapture log;
    double longestFrame = 0;
    std::pair<StageState, int32_t> last{StageState::None, 0};
    double lastChange = Time::unscaledTime();
    bool isHanging = false;
};

StageScene& Open() {
    Preferences::Open({});
    FrameLoop::SetDrawing(false);
    const auto loading = Scene::LoadBeside("StageAlone");
    while (!loading->done) FrameLoop::Step();
    StageScene& scene = *Scene::FindFirst<StageScene>();
    scene.stage = 0;
    while (!scene.IsReady()) FrameLoop::Step();
    return scene;
}

std::vector<int32_t> AllStages() {
    const StageConfig& config = *DataManager::Instance().stageConfig;
    std::vector<int32_t> ids;
    for (const auto& [id, stage] : config.stageDic) ids.push_back(id);
    for (const auto& [id, stage] : config.dailyStageDic) ids.push_back(id);
    for (const auto& [id, stage] : config.infiniteStageDic) ids.push_back(id);
    return ids;
}

}  // namespace

bool Play(const Options& options) {
    StageScene& scene = Open();
    scene.SetManner(options.manner);
    const std::vector<int32_t> stages = options.stages.empty() ? AllStages() : options.stages;
    const size_t count = options.count > 0 ? size_t(options.count) : stages.size();
    std::puts("stage  result    time  cards  level   killed  stars     exp  longest frame");
    bool isGood = true;
    for (size_t i = 0; i < count; ++i) isGood &= Battle(scene, stages[i % stages.size()], options.isTracing).Play();
    Scene::UnloadAll();
    return isGood;
}

}  // namespace PlayStages
