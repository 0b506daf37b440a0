/*
 * Init records the current total power and subscribes to changes of equipment, talents, core data
 * and gems. Those changes lead to UpdatePower, which compares a fresh total with the stored one.
 * Only a different total redraws the registered views, and only a higher one is also announced
 * through GameController.
 */
#include "app/hub/CombatPowerController.hpp"

#include <algorithm>

#include "app/hub/GameController.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"

namespace Kestrune {

COMPONENT(CombatPowerController, Component)

namespace {

int64_t TotalPower() { return GameController::userDataProxy().RetrieveModel<CombatPowerModel>()->GetTotalPower(); }

}  // namespace

void CombatPowerController::Init() {
    IUserDataProxy& player = GameController::userDataProxy();
    // Stored before the listeners are added, so the first change is compared with the real total
    // and not with 0.
    lastPowerValue = TotalPower();
    player.onEquipDataChanged.AddListener(this, &CombatPowerController::OnEquipDataChanged);
    player.onTalentDataChanged.AddListener(this, &CombatPowerController::OnTalentDataChanged);
    player.onCoreDataChanged.AddListener(this, &CombatPowerController::OnCoreDataChanged);
    player.onGemDataChanged.AddListener(this, &CombatPowerController::OnGemDataChanged);
}

void CombatPowerController::RegisterView(ICombatPowerView* view) {
    if (std::ranges::none_of(powerViews, [view](const Ref<ICombatPowerView>& other) { return other.get() == view; })) powerViews.emplace_back(view);
}

void CombatPowerController::UnregisterView(ICombatPowerView* view) {
    // Destroyed views are swept out on the same pass.
    std::erase_if(powerViews, [view](const Ref<ICombatPowerView>& other) { return !other || other.get() == view; });
}

void CombatPowerController::OnCoreDataChanged(CoreDataChangeFlag flag) {
    if (Has(flag, CoreDataChangeFlag::FighterLevel | CoreDataChangeFlag::FighterStar | CoreDataChangeFlag::FighterUsed)) UpdatePower();
}

void CombatPowerController::UpdatePower() {
    const int64_t before = std::exchange(lastPowerValue, TotalPower());
    if (before == lastPowerValue) return;
    // Walks over a copy, because a view may register or unregister while it redraws, which would
    // invalidate the iterators of powerViews.
    for (const Ref<ICombatPowerView>& view : std::vector(powerViews))
        if (view) view->UpdateCombatPowerDisplay();
    // A rise from 1200 to 1350 is announced as 1200 and 150.
    if (lastPowerValue > before) GameController::Instance().ShowCombatPowerView(ClampToInt(before), ClampToInt(lastPowerValue - before));
}

}  // namespace Kestrune
