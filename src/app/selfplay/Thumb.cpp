#include "app/selfplay/Thumb.hpp"

#include <optional>

#include "app/selfplay/TapScript.hpp"
#include "engine/input/Input.hpp"

namespace Kestrune {

namespace {

// The buttons to press on a screen, one after the other. In the list, screens that open above others come first.
struct Habit {
    std::string screen;
    std::vector<std::string> buttons;  // none: the screen itself
};

const std::vector<Habit>& Habits() {
    static const std::vector<Habit> habits = {
        {"SampleVideoView", {"CloseBtn"}},
        {"DialogView", {"ConfirmBtn"}},
        {"OfflineView", {"GetBtn"}},
        {"7DaysLoginView", {"CloseBtn"}},
        {"FighterPosterView", {"CloseBtn"}},
        {"RateMeView", {"CancelBtn"}},
        {"ActivityTipsView", {"CloseBtn"}},
        {"PlayerLvUpView", {"OneGetBtn"}},
        {"PlayerLvUpView", {"GetBtn"}},
        {"FighterToPiecesView", {"OkButton"}},
        {"GetRewardView", {}},
        {"StageUnlockView", {}},
        {"ContinueBattleView", {"ConfirmBtn"}},
        {"BackdoorView", {"CloseBtn"}},
        {"SettingView", {"CloseBtn"}},
        {"ActivityView", {"CloseBtn"}},
        {"StageRewardView", {"BackBtn"}},
        {"BattleStageRewardView", {"BackBtn"}},
        {"BattleRewardDoubleView", {"ContinueBtn"}},
        {"BattleRewardView", {"BattleRewardPrefab", "SureBtn"}},
        {"BattleRewardSurpView", {"BattleRewardPrefab", "SureBtn"}},
        // A second press puts a card back, so SureBtn is tried after each card: else one early press would go round for ever.
        {"BattleMultiRewardView", {"BattleMultiRewardPrefab", "SureBtn", "BattleMultiRewardPrefab#2", "SureBtn", "BattleMultiRewardPrefab#3", "SureBtn"}},
        {"InfinityBattleRewardView", {"InfiniteBattleRewardPart", "SureBtn"}},
        {"InfiniteBattleShopView", {"CloseBtn"}},
        {"BattleRevivalView", {"CloseBtn"}},
        {"BattleVictoryView", {"ReturnBtn"}},
        {"BattleFailedView", {"ReturnBtn"}},
        {"BattleView", {"EnterCollider"}},
    };
    return habits;
}

}  // namespace

Thumb::Thumb(int64_t finger) : finger(finger), next(Habits().size()) {}

// A press may come too early, while a card still turns: where the next button can't be pressed, the screen's first one is tried.
std::string Thumb::PressNext() {
    for (size_t i = 0; i < next.size(); ++i) {
        const auto& [screen, buttons] = Habits()[i];
        for (const size_t button : {next[i], size_t(0)}) {
            const std::string name = buttons.empty() ? screen : screen + '/' + buttons[button];
            if (!Press(name)) continue;
            next[i] = button + 1 < buttons.size() ? button + 1 : 0;
            return name;
        }
    }
    return {};
}

bool Thumb::Press(const std::string& name) {
    const std::optional<Engine::Vector2> place = TapScript::TouchPoint(name);
    if (place) Engine::Input::Press(finger, *place);
    return place.has_value();
}

void Thumb::LetGo() { Engine::Input::Release(finger); }

}  // namespace Kestrune
