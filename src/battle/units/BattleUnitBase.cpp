#include "battle/units/BattleUnitBase.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleUnitBase, ReusableMono)

BattleUnitBounds BattleUnitBase::GetBounds() const { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitBase::GetBounds");
}
void BattleUnitBase::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitBase::UpdateState");
}
void BattleUnitBase::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitBase::Awake");
}
void BattleUnitBase::CheckTemplate(FilePlace place) { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitBase::CheckTemplate");
}
void BattleUnitBase::CommitActive() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitBase::CommitActive");
}

}  // namespace Kestrune::Obj
