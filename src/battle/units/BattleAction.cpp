#include "battle/units/BattleAction.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

bool BattleAction::IsValid() const { /* NOT BUILT YET */
    throw std::logic_error("BattleAction::IsValid");
}
bool IdleBattleAction::IsValid() const { /* NOT BUILT YET */
    throw std::logic_error("IdleBattleAction::IsValid");
}

}  // namespace Kestrune::Obj
