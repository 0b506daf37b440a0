#include "stage/managers/BattleUnitManager.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(BattleUnitManager, Component)

void BattleUnitManager::Init(IBattleUnitEventHandler* unitEventHandler, IBattleManager* battleManager) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::Init");
}
void BattleUnitManager::UpdateState(float deltaTime, float landMileage) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::UpdateState");
}
void BattleUnitManager::AddUnit(BattleUnit* unit) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::AddUnit");
}
void BattleUnitManager::RemoveUnit(BattleUnit* unit) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::RemoveUnit");
}
bool BattleUnitManager::IsBattleUnitInScreen(BattleUnit* unit, bool ignoreAxisX, bool forEnter) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::IsBattleUnitInScreen");
}
IBattleEntity* BattleUnitManager::GetClosestTarget(int32_t targetLayer, Vector3 center, float findRange,
                                                   const std::vector<Ref<IBattleEntity>>* excludes) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::GetClosestTarget");
}
void BattleUnitManager::ShowDeadUnit(BattleUnit* unit) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::ShowDeadUnit");
}
void BattleUnitManager::ClearTrackingTargets() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::ClearTrackingTargets");
}
void BattleUnitManager::ClearCurrLandUnits() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::ClearCurrLandUnits");
}
void BattleUnitManager::ClearCurrFlyingUnits() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::ClearCurrFlyingUnits");
}
void BattleUnitManager::ClearForSegment() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::ClearForSegment");
}
void BattleUnitManager::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::Clear");
}
void BattleUnitManager::UpdateUnit(BattleUnit& unit, float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::UpdateUnit");
}
void BattleUnitManager::SetPlayerHomingTarget(BattleUnit& unit) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::SetPlayerHomingTarget");
}
bool BattleUnitManager::IsHomingTarget(BattleEntity& entity) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::IsHomingTarget");
}
bool BattleUnitManager::IsPointInScreen(Vector3 wpos, bool ignoreAxisX, const Rect& activeRange) const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::IsPointInScreen");
}
void BattleUnitManager::Wire(BattleUnit& unit) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::Wire");
}
void BattleUnitManager::Unwire(BattleUnit& unit) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitManager::Unwire");
}

}  // namespace Kestrune
