// The first hours of a new player who taps only what glows: where the game leads him, when, and what it shows him in vain.
#include <cstdio>
#include <filesystem>

#include "Battle.hpp"
#include "Beginner.hpp"
#include "app/hub/GameController.hpp"
#include "app/selfplay/Thumb.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/input/Input.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

namespace PlayStages {

namespace {

// The game's time moves by one frame for each step, however long the step really takes; a pause of
// 1.2 seconds is about 36 steps.
constexpr double frame = 1.0 / 30, thinks = 1.2;  // seconds

class FirstHour {
public:
    // The scripted clock is a member with an initializer, so it exists by the time this body hands
    // it over. It stays in place until the destructor takes it out again.
    explicit FirstHour(const Options& options) : options(options) { Clock::Replace(clock); }
    ~FirstHour() { Clock::Replace(nullptr); }

    // Loads the game, then plays for the given minutes of scripted time. The result is false if a
    // wanted screen was never seen, if a tap on the hand or on news was in vain, or if the log
    // holds errors.
    bool Play() {
        const auto loading = Scene::LoadBeside("Loading");
        while (!loading->done || !StageController::Instance()) Step();
        if (!options.isFair) {
            BattleData::prstDebugAttr.godMode = true;
            BattleData::prstDebugAttr.atkP = 50;
        }
        // The pilot needs the stage, so he can't be made before loading is over. Until then Step
        // finds the pointer empty and leaves him out.
        pilot = std::make_unique<Pilot>(Stage(), options.manner);
        // Step stands in the loop's header so that it also runs after the continue below: the game
        // goes on while the player thinks.
        for (double nextTap = 0; passed < options.minutes * 60; Step()) {
            pilot->Update();
            if (passed < nextTap) continue;
            nextTap = passed + thinks;
            if (IsFighting()) PressCards();
            else TapWhatGlows();
        }
        std::puts("\nfirst seen");
        for (const auto& [screen, time] : seen) std::printf("%s  %s\n", Minutes(time).c_str(), screen.c_str());
        // One missing screen is enough to fail the run, but the loop goes on, so that the report
        // names all that are missing.
        for (const char* screen : wanted)
            if (std::ranges::find(seen, screen, &Visit::first) == seen.end()) {
                std::printf("never   %s\n", screen);
                isGood = false;
            }
        std::printf("%s", log.errors().c_str());
        return isGood && log.errors().empty();
    }

private:
    // Where a new player is led by what glows, once he has won the first six stages.
    static constexpr const char* wanted[] = {
        ViewConst::VIEW_TALENT,        ViewConst::VIEW_FIGHTER_SELECT, ViewConst::VIEW_FIGHTER_DETAIL,     ViewConst::VIEW_EQUIP_COMP,       ViewConst::VIEW_EQUIP_DETAIL,
        ViewConst::VIEW_DAILY_MISSION, ViewConst::VIEW_DAILYGIFT,      ViewConst::VIEW_LUCKY_LOTTERY,      ViewConst::VIEW_SEVEN_DAYS_LOGIN, ViewConst::VIEW_SHOP,
        ViewConst::VIEW_GEM_MAIN_VIEW, ViewConst::BATTLE_STAGE_REWARD_VIEW};

    // Minutes aren't split into hours, and fractions are cut off: 3725.9 seconds become 62:05.
    static std::string Minutes(double seconds) { return Format("{0:D2}:{1:D2}", int(seconds) / 60, int(seconds) % 60); }
    // Whatever isn't named here counts as fighting, the state Load included; then cards are
    // pressed instead of what glows.
    static bool IsFighting() {
        const StageState state = Stage().GetCurrState();
        return state != StageState::None && state != StageState::Clear && state != StageState::Victory && state != StageState::Failed;
    }

    void Step() {
        passed += frame;
        // The clock moves before the frame runs, so that the frame already sees the new time.
        clock->Advance(frame);
        FrameLoop::Step(frame);
        const auto* window = UIFrame::Main() ? UIFrame::Main()->CurrentWindows() : nullptr;
        if (pilot && !options.isFair) GiveUpEndlessStage();
        // A screen is noted at its first visit only, which keeps the list free of duplicates and
        // in the order of arrival.
        if (window && std::ranges::find(seen, window->ScreenId(), &Visit::first) == seen.end()) seen.emplace_back(window->ScreenId(), passed);
    }

    void PressCards() {
        if (thumb.PressNext().empty()) return;
        // A frame must pass between press and release, or the game would get both at once.
        // TapWhatGlows does the same with its own finger.
        Step();
        thumb.LetGo();
    }

    void TapWhatGlows() {
        const std::optional<Beginner::Wish> wish = beginner.Next();
        if (!wish) return;
        std::printf("%s  %-44s %s%s\n", Minutes(passed).c_str(), wish->target.name.c_str(), Beginner::NameOf(wish->reason), wish->isInVain ? ", in vain" : "");
        if (wish->reason == Beginner::Reason::Launches) PrintLaunch();
        std::fflush(stdout);
        // Taps in vain are printed whatever their reason, but only those on the hand or on news
        // make the run fail.
        isGood &= !wish->isInVain || (wish->reason != Beginner::Reason::Hand && wish->reason != Beginner::Reason::News);
        // Taken before the press, so the picture shows the screen with the target still untouched.
        if (!options.film.empty()) TakePicture(wish->target.name);
        Input::Press(finger, wish->target.point);
        Step();
        Input::Release(finger);
    }

    static void PrintLaunch() {
        const IUserDataProxy& player = GameController::userDataProxy();
        std::printf("       stage %d, power %lld\n", player.SelectedStageID(), static_cast<long long>(player.RetrieveModel<CombatPowerModel>()->GetTotalPower()));
    }

    void TakePicture(std::string name) {
        // Names of buttons contain slashes, which a path would take for folders: LevelView/SureBtn
        // after 65 seconds becomes 0065-LevelView-SureBtn.png.
        std::ranges::replace(name, '/', '-');
        // Drawing is on for this one step, just long enough to have something to save.
        FrameLoop::SetDrawing(true);
        Step();
        FrameLoop::SetDrawing(false);
        Graphics::SaveScreenshot(std::filesystem::path(options.film) / Format("{0:D4}-{1}.png", int(passed), name));
    }

    static constexpr int64_t finger = 2;
    using Visit = std::pair<std::string, double>;

    const Options& options;
    // A fixed start, so that whatever follows this clock doesn't depend on the day on which the
    // tool runs.
    std::shared_ptr<ScriptedClock> clock = std::make_shared<ScriptedClock>(DateTime(2026, 5, 18, 12));
    LogCapture log;
    std::unique_ptr<Pilot> pilot;
    Thumb thumb{finger};
    Beginner beginner;
    double passed = 0;
    bool isGood = true;
    std::vector<Visit> seen;
};

}  // namespace

bool PlayFirstHour(const Options& options) {
    Preferences::Open({});
    if (!options.film.empty() && !Window::Open("film", {720, 1280}, true)) return false;
    FrameLoop::SetDrawing(false);
    // The temporary object dies at the end of this statement, so its pilot and its clock are gone
    // before the scenes are unloaded.
    const bool isGood = FirstHour(options).Play();
    Scene::UnloadAll();
    if (!options.film.empty()) Window::Close();
    return isGood;
}

}  // namespace PlayStages
