#include "stage/test/SimpleBattleController.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(SimpleBattleController, Component)

Routine SimpleBattleController::InitAsync() { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::InitAsync");
}
PlayerAircraft* SimpleBattleController::CreatePlayer(BattleObjectId id, const BattleUnit* playerPrefab,
                                                     const std::vector<std::shared_ptr<EmittingSystemPreset>>& emittingSysPresets, const BattleUnit* uavLPrefab,
                                                     const BattleUnit* uavRPrefab, const BattleUnit* armorPrefab) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::CreatePlayer");
}
BattleUnit* SimpleBattleController::CreateUnit(BattleObjectId id, const BattleUnit* unitPrefab, int32_t level, BattleUnitProperty unitProperty) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::CreateUnit");
}
void SimpleBattleController::InitUnitProperties(BattleUnit* unit, BattleObjectId id, int32_t level, BattleUnitProperty unitProperty) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::InitUnitProperties");
}
void SimpleBattleController::LaunchUnit(BattleUnit* unit, StandardUnitAI::Data AIData) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::LaunchUnit");
}
void SimpleBattleController::HandleAnimationEvent(BattleUnit* unit, const std::string& evtParam) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::HandleAnimationEvent");
}
void SimpleBattleController::HandleFeedbackEffectEvent(BattleUnit* unit, const std::string& evtParam) { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::HandleFeedbackEffectEvent");
}
const UnitData::EntityLevel* SimpleBattleController::GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::GetEntityLevel");
}
void SimpleBattleController::Awake() { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::Awake");
}
void SimpleBattleController::Update() { /* NOT BUILT YET */
    throw std::logic_error("SimpleBattleController::Update");
}

}  // namespace Kestrune
