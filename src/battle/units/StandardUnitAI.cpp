#include "battle/units/StandardUnitAI.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

StandardUnitAI::StandardUnitAI(BattleUnit* unit, Data data)
    : BattleUnitAI(unit, std::move(data)), during(this->data.unitDuring), reentryTime(this->data.unitReentryTime) {
    if (unit) unit->isLookOnMoving = this->data.isLookOnMoving;
}
void StandardUnitAI::SetState(State aState) { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::SetState");
}
void StandardUnitAI::SetReentryTime(float aTime) { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::SetReentryTime");
}
void StandardUnitAI::Update(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::Update");
}
void StandardUnitAI::UpdateEntrying(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::UpdateEntrying");
}
void StandardUnitAI::BeginReentry() { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::BeginReentry");
}
void StandardUnitAI::UpdateWorking(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::UpdateWorking");
}
const StageData::LoopAttr* StandardUnitAI::CurrentRule() const { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::CurrentRule");
}
void StandardUnitAI::ApplyRule(const StageData::LoopAttr& rule) { /* NOT BUILT YET */
    throw std::logic_error("StandardUnitAI::ApplyRule");
}

}  // namespace Kestrune::BattleCore
