#include "app/selfplay/AutoPlay.hpp"

#include <algorithm>

#include "app/console/Console.hpp"
#include "app/hub/GameController.hpp"
#include "app/selfplay/Thumb.hpp"
#include "engine/input/Input.hpp"

namespace Kestrune {

COMPONENT(AutoPlay, Component)

namespace {

constexpr int64_t menuFinger = 78;
constexpr int32_t enoughEnergy = 100;
constexpr float pause = 1;  // seconds between two buttons: long enough to see what it does

bool IsToldToStop() {
    const auto isOfPlayer = [](const Touch& touch) { return touch.id != menuFinger && touch.id != Pilot::finger; };
    return std::ranges::count_if(Input::touches(), isOfPlayer) == 3 || (Input::IsHeld(MouseButton::Left) && Input::IsHeld(MouseButton::Right));
}

}  // namespace

void AutoPlay::OnEnable() {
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
    Input::Release(menuFinger);
}

Routine AutoPlay::PressButtons() {
    Thumb thumb(menuFinger);
    for (;; co_await UnscaledSeconds(pause)) {
        if (GameController::userDataProxy().EnergyCount() < enoughEnergy) Console::Execute("itemenergy 1000");
        if (thumb.PressNext().empty()) thumb.Press("LevelView/SureBtn");
        co_await NextFrame();
        thumb.LetGo();
    }
}

}  // namespace Kestrune
