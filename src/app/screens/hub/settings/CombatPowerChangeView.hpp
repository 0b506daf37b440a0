// Celebrates that the player has become stronger: the power pops in, counts up with the gain beside it, and disappears.
// A further gain is added while the number counts; one that comes while it disappears is shown afterwards. The panel is always
// open, above the windows.
#pragma once
#include <cstdint>
#include <deque>

#include "config/Events.hpp"
#include "ui/framework/APanelController.hpp"
#include "ui/widgets/CountingNumber.hpp"

namespace Kestrune {

struct CombatPowerChangeProperties : PanelProperties {
    CombatPowerChangeEvent* OnCombatPowerChange = nullptr;
};

class CombatPowerChangeView : public APanelController<CombatPowerChangeProperties> {
public:
    enum class PowerChangingState { Idle, ProcessChanging, ProcessEnding };
    struct PowerChangeData {
        int32_t startNum = 0, increaseNum = 0;
    };

private:
    void AddListeners() override;
    void OnPropertiesSet() override { Listen(Properties().OnCombatPowerChange, &CombatPowerChangeView::OnCombatPowerChange); }

    void OnCombatPowerChange(int32_t startNum, int32_t increaseNum);
    void StartChangeAnim(int32_t startNum, int32_t increaseNum);
    void OnCountingEnd();
    void OnGone();
    void ShowIncreasment() { increasmentText->ownText()->SetEnabled(true); }
    void HideIncreasment() { increasmentText->ownText()->SetEnabled(false); }

    Ref<CountingNumber> combatText, increasmentText;
    Ref<Transform> combatPowerGroup;
    float countingDuration = 1, startupAnimDur = 0.1f;
    FIELDS_OF(APanelController, combatText, increasmentText, combatPowerGroup, countingDuration, startupAnimDur)

    PowerChangingState changingState = PowerChangingState::Idle;
    std::deque<PowerChangeData> powerChangeDataQueue;
};

}  // namespace Kestrune
