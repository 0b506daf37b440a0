// A player of the real game, who knows its buttons by name and nothing else.
#include <chrono>
#include <cstdio>
#include <optional>

#include "Battle.hpp"
#include "app/TapScript.hpp"
#include "app/console/Console.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/storage/Preferences.hpp"

namespace PlayStages {

namespace {

constexpr double patience = 120;  // seconds without anything new
constexpr double thinks = 0.6;    // seconds between two taps

// What he taps, the first that he sees. What opens above all else comes first; a card is chosen, then confirmed.
constexpr const char* buttons[] = {"OfflineView/GetBtn",
                                   "RateMeView/CloseButton",
                                   "FighterPosterView/CloseBtn",
                                   "PlayerLvUpView/OneGetBtn",
                                   "PlayerLvUpView/GetBtn",
                                   "GetRewardView",
                                   "ContinueBattleView/ConfirmBtn",
                                   "StageUnlockView",
                                   "BattleRewardDoubleView/ContinueBtn",
                                   "BattleRewardView/SureBtn",
                                   "BattleRewardView/BattleRewardPrefab",
                                   "BattleRewardSurpView/SureBtn",
                                   "BattleRewardSurpView/BattleRewardPrefab",
                                   "BattleMultiRewardView/SureBtn",
                                   "BattleMultiRewardView/BattleRewardPrefab",
                                   "BattleVictoryView/ReturnBtn",
                                   "BattleFailedView/ReturnBtn",
                                   "StageRewardView/BackBtn",
                                   "BattleView/EnterCollider",
                                   "LevelView/SureBtn"};

class Player {
public:
    const char* lastTap = "nothing";
    double lastTapTime = 0;
    int32_t taps = 0;

    void Update() {
        if (std::exchange(isPressing, false)) return Input::Release(finger);
        if (Time::unscaledTime() - lastTapTime < thinks) return;
        for (const char* button : buttons)
            if (const std::optional<Vector2> point = TapScript::TouchPoint(button)) return Press(button, *point);
    }

private:
    static constexpr int64_t finger = 2;

    void Press(const char* button, Vector2 point) {
        taps += button != lastTap;
        lastTap = button;
        lastTapTime = Time::unscaledTime();
        Input::Press(finger, point);
        isPressing = true;
    }

    bool isPressing = false;
};

// What happens between the loading of a stage and its end.
struct Seen {
    StageState state = StageState::None;
    double begin = 0, change = Time::unscaledTime(), longestFrame = 0;
    int32_t choices = 0, battles = 0;
    bool isGood = true;

    void Note(StageState now, LogCapture& log) {
        if (now == state) return;
        state = now;
        change = Time::unscaledTime();
        if (now == StageState::Load) begin = Time::time(), longestFrame = 0, choices = 0;
        choices += now == StageState::WaitSkillSelect;
        if (now != StageState::Victory && now != StageState::Failed) return;
        ++battles;
        PrintBattle(now == StageState::Victory ? "victory" : "defeat", Time::time() - begin, choices, longestFrame);
        isGood &= log.errors().empty();
        std::printf("%s", log.errors().c_str());
        std::fflush(stdout);
        log.Clear();
    }
};

}  // namespace

bool PlayGame(const Options& options) {
    Preferences::Open({});
    FrameLoop::SetDrawing(false);
    LogCapture log;
    const auto loading = Scene::LoadBeside("Loading");
    while (!loading->done || !StageController::Instance()) FrameLoop::Step();
    StageController& stage = *StageController::Instance();
    if (!options.isFair) BattleData::prstDebugAttr.godMode = true, BattleData::prstDebugAttr.atkP = 20;
    Pilot pilot(stage, options.manner);
    Player player;
    Seen seen;
    int32_t taps = 0;
    std::puts("stage  result    time  cards  level   killed  stars     exp  longest frame");
    while (seen.battles < std::max(1, options.count) && Time::unscaledTime() - seen.change < patience) {
        pilot.Update();
        player.Update();
        const auto before = std::chrono::steady_clock::now();
        FrameLoop::Step();
        seen.longestFrame = std::max(seen.longestFrame, std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - before).count());
        seen.Note(stage.GetCurrState(), log);
        if (std::exchange(taps, player.taps) != player.taps) seen.change = Time::unscaledTime();
        if (stage.GetCurrState() == StageState::Clear) Console::Execute("itemenergy 1000");
    }
    if (seen.battles >= std::max(1, options.count)) return seen.isGood;
    std::printf("stuck in %s after a tap on %s\n", std::string(NameOf(stage.GetCurrState())).c_str(), player.lastTap);
    PrintField();
    return false;
}

}  // namespace PlayStages
