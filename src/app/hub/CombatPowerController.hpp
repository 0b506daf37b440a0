// Watches the player's combat power: redraws the views that show it, and celebrates an increase.
#pragma once
#include <cstdint>
#include <vector>

#include "app/hub/HubComponent.hpp"
#include "config/DataFlags.hpp"

namespace Kestrune {

namespace UI {

class ICombatPowerView {
public:
    virtual ~ICombatPowerView() = default;
    virtual void UpdateCombatPowerDisplay() = 0;
};

}  // namespace UI

class CombatPowerController : public HubComponent<CombatPowerController> {
public:
    void Init();

    // A view is kept once, however often it registers. A destroyed view drops out by itself.
    void RegisterView(ICombatPowerView* view);
    void UnregisterView(ICombatPowerView* view);

private:
    void OnEquipDataChanged(EquipDataChangedFlag) { UpdatePower(); }
    void OnGemDataChanged(GemDataChangedFlag) { UpdatePower(); }
    void OnTalentDataChanged(int32_t) { UpdatePower(); }
    void OnCoreDataChanged(CoreDataChangeFlag flag);
    void UpdatePower();

    std::vector<Ref<ICombatPowerView>> powerViews;
    int64_t lastPowerValue = 0;
};

}  // namespace Kestrune
