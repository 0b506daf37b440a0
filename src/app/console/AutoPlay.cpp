/*
 * Plays the game unattended: a Pilot is updated every frame while a routine presses buttons from a
 * fixed list. Enabling the component raises energy and god mode through the console, creates the
 * pilot and starts the routine. Update switches the object off when the player gives the stop
 * sign, and OnDisable then drops the pilot and lifts the finger.
 */
#include "app/console/AutoPlay.hpp"

#include <algorithm>

#include "app/TapScript.hpp"
#include "app/console/Console.hpp"
#include "engine/input/Input.hpp"

namespace Kestrune {

COMPONENT(AutoPlay, Component)

namespace {

constexpr int64_t finger = 78;
constexpr float pause = 1;  // seconds between two buttons: long enough to see what it does

// The first that can be touched is pressed.
constexpr const char* buttons[] = {
    "SampleVideoView/CloseBtn",
    "OfflineView/GetBtn",
    "7DaysLoginView/CloseBtn",
    "FighterPosterView/CloseBtn",
    "RateMeView/CancelBtn",
    "PlayerLvUpView/OneGetBtn",
    "PlayerLvUpView/GetBtn",
    "FighterToPiecesView/OkButton",
    "GetRewardView",
    "StageUnlockView",
    "StageRewardView/BackBtn",
    "BattleStageRewardView/BackBtn",
    "ContinueBattleView/ConfirmBtn",
    "DialogView/ConfirmBtn",
    "BackdoorView/CloseBtn",
    "SettingView/CloseBtn",
    "BattleRewardDoubleView/ContinueBtn",
    "BattleRewardView/SureBtn",
    "BattleRewardView/BattleRewardPrefab",
    "BattleRewardSurpView/SureBtn",
    "BattleRewardSurpView/BattleRewardPrefab",
    "BattleVictoryView/ReturnBtn",
    "BattleFailedView/ReturnBtn",
    "BattleView/EnterCollider",
    "LevelView/SureBtn",
};

// The simulated fingers don't count: three real touches plus finger 78 make four, of which three
// count, and play stops. Four real touches don't stop it.
bool IsToldToStop() {
    const auto isOfPlayer = [](const Touch& touch) { return touch.id != finger && touch.id != Pilot::finger; };
    return std::ranges::count_if(Input::touches(), isOfPlayer) == 3 || (Input::IsHeld(MouseButton::Left) && Input::IsHeld(MouseButton::Right));
}

}  // namespace

void AutoPlay::OnEnable() {
    Console::Execute("itemenergy 1000");
    Console::Execute("godmode on");
    pilot.emplace(*StageController::Instance(), PilotManner::Sweeps);
    StartRoutine(PressButtons());
}

void AutoPlay::Update() {
    pilot->Update();
    if (IsToldToStop()) object().SetActive(false);
}

void AutoPlay::OnDisable() {
    pilot.reset();
    // The object may be switched off between the press and the release in PressButtons, which
    // would leave the finger down.
    Input::Release(finger);
}

Routine AutoPlay::PressButtons() {
    // The wait follows each pass, even one that finds no button, so the endless loop gives control
    // back; it is unscaled, so "timescale" doesn't change its pace.
    for (;; co_await UnscaledSeconds(pause)) {
        for (const char* button : buttons)
            if (const auto place = TapScript::TouchPoint(button)) {
                Input::Press(finger, *place);
                co_await NextFrame();
                Input::Release(finger);
                break;
            }
    }
}

}  // namespace Kestrune
