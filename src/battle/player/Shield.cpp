#include "battle/player/Shield.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(Shield, BattleExtensionObj)

void Shield::ToWarningState() { /* NOT BUILT YET */
    throw std::logic_error("Shield::ToWarningState");
}
void Shield::Awake() { /* NOT BUILT YET */
    throw std::logic_error("Shield::Awake");
}
void Shield::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("Shield::UpdateState");
}
void Shield::Clear() { /* NOT BUILT YET */
    throw std::logic_error("Shield::Clear");
}
void Shield::ToRun() { /* NOT BUILT YET */
    throw std::logic_error("Shield::ToRun");
}
void Shield::CommitActive() { /* NOT BUILT YET */
    throw std::logic_error("Shield::CommitActive");
}

}  // namespace Kestrune::Obj
