// A player of the real game, who knows its buttons by name and nothing else.
#include <cstdio>
#include <filesystem>

#include "Battle.hpp"
#include "app/EndGame.hpp"
#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "app/selfplay/TapScript.hpp"
#include "app/selfplay/Thumb.hpp"
#include "config/DataManager.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/storage/Preferences.hpp"
#include "ui/framework/UIFrame.hpp"

namespace PlayStages {

namespace {

constexpr double patience = 120;  // seconds without anything new
constexpr double thinks = 0.6;    // seconds between two taps

// Drives the game step by step and learns from changes of the stage's state how far it is: Note
// counts a battle when it ends, and Play stops at the wanted number.
class RealGame {
public:
    // A count of 0 still gives one battle.
    explicit RealGame(const Options& options) : options(options), wanted(size_t(std::max(1, options.count))) {}

    bool Play() {
        Open();
        // New is a change of state or a tap on another button than the last. Tapping the same
        // button again and again doesn't count, so a screen that won't close ends the run after
        // 120 seconds.
        std::puts("stage  result    time  cards  level   killed  stars     exp  longest frame");
        while (battles < wanted && Time::unscaledTime() - change < patience) Step();
        if (battles == wanted) return isGood;
        const auto* window = UIFrame::Main()->CurrentWindows();
        std::printf("stuck in %s after a tap on %s, with %s\n%s", std::string(NameOf(state)).c_str(), lastTap.c_str(), window ? window->name().c_str() : "no window",
                    log.errors().c_str());
        PrintField();
        return false;
    }

private:
    static constexpr const char* startButton = "LevelView/SureBtn";

    // Kill comes here a second time, after the game has ended. The pilot is therefore made here,
    // on the stage of the game that has just been loaded.
    void Open() {
        const auto loading = Scene::LoadBeside("Loading");
        while (!loading->done || !StageController::Instance()) FrameLoop::Step();
        if (!options.isFair) {
            BattleData::prstDebugAttr.godMode = true;
            BattleData::prstDebugAttr.atkP = 50;
        }
        pilot = std::make_unique<Pilot>(Stage(), options.manner);
    }

    void Step() {
        pilot->Update();
        Tap();
        // Measured before Note is called, so the frame in which a battle ends is still part of the
        // longest frame that is printed.
        longestFrame = std::max(longestFrame, TimedStep());
        if (!options.film.empty() && Time::unscaledTime() >= picture) TakePicture();
        if (Stage().GetCurrState() != state) Note(Stage().GetCurrState());
        GiveUpEndlessStage();
        // Strikes about once in 6000 steps in this state, so long battles are hit more often than
        // short ones.
        if (options.isKilled && state == StageState::Normal && Random::Range(0, 6000) == 0) Kill();
    }

    void TakePicture() {
        FrameLoop::SaveScreenshot(std::filesystem::path(options.film) / Format("{0:D4}.png", int(picture)));
        // Adds 2 instead of starting from the present time, so the names stay even: 0000, 0002,
        // 0004. After a long frame the missed ones follow in the next steps.
        picture += 2;
    }

    void Note(StageState now) {
        state = now;
        change = Time::unscaledTime();
        // Load marks a new battle. Its time, longest frame and choices start afresh, so nothing
        // from the hub or the battle before gets into the printed line.
        if (now == StageState::Load) {
            begin = Time::time();
            longestFrame = 0;
            choices = 0;
        }
        choices += now == StageState::WaitSkillSelect;
        if (options.isTracing) std::printf("  %7.2f  wave %2d  %s\n", Time::time(), Stage().battleData.currWaveIndex, std::string(NameOf(now)).c_str());
        if (now != StageState::Victory && now != StageState::Failed) return;
        ++battles;
        PrintBattle(now == StageState::Victory ? "victory" : "defeat", Time::time() - begin, choices, longestFrame);
        // The log is judged and then cleared, so an error is printed with the battle that it
        // belongs to and not again with the next.
        isGood &= log.errors().empty();
        std::printf("%s", log.errors().c_str());
        std::fflush(stdout);
        log.Clear();
    }

    // The process ends here; the next start asks whether to go on.
    void Kill() {
        // The pilot was built on the stage of the running game, so he goes before that game ends.
        pilot = nullptr;
        EndGame();
        Open();
    }

    // --- Taps
    void Tap() {
        // Lets go of what the call before has pressed. Between the two calls lies one frame of the
        // game, which is what makes it a tap. The exchange clears the mark at the same time.
        if (std::exchange(isPressing, false)) return thumb.LetGo();
        if (Time::unscaledTime() - tapTime < thinks || Time::frameCount() % 6) return;  // to look for buttons takes longer than to play
        // Other buttons come first; the start button is used only when there is nothing else to
        // press.
        if (const std::string button = thumb.PressNext(); !button.empty()) NoteTap(button);
        else if (TapScript::TouchPoint(startButton)) Begin();
    }

    void NoteTap(const std::string& button) {
        if (button != lastTap) change = Time::unscaledTime();
        lastTap = button;
        tapTime = Time::unscaledTime();
        isPressing = true;
    }

    // Begins the next main stage by its button, or the next of the wanted stages directly.
    void Begin() {
        Console::Execute("itemenergy 1000");
        if (options.stages.empty()) {
            thumb.Press(startButton);
            return NoteTap(startButton);
        }
        // With 3 stages and 4 battles played, the index is 1, so the second stage follows.
        Stage().SelectStage(options.stages[battles % options.stages.size()]);
        // Set 2 seconds ahead, which together with the usual pause keeps the thumb still for 2.6
        // seconds while the battle is entered.
        tapTime = Time::unscaledTime() + 2;
        GameController::Instance().EnterBattle();
    }

    const Options& options;
    const size_t wanted;
    LogCapture log;
    std::unique_ptr<Pilot> pilot;
    Thumb thumb{2};
    std::string lastTap = "nothing";
    double tapTime = 0;
    bool isPressing = false;

    StageState state = StageState::None;
    double picture = 0;  // when the next one is due
    double begin = 0, change = Time::unscaledTime(), longestFrame = 0;
    int32_t choices = 0;
    size_t battles = 0;
    bool isGood = true;
};

}  // namespace

bool PlayGame(const Options& options) {
    Preferences::Open(options.player);
    FrameLoop::SetDrawing(false);
    if (!options.film.empty() && !Window::Open("film", {720, 1280}, true)) return false;
    const bool isGood = RealGame(options).Play();
    if (!options.film.empty()) {
        // The scenes are unloaded while the window still exists.
        Scene::UnloadAll();
        Window::Close();
    }
    return isGood;
}

}  // namespace PlayStages
