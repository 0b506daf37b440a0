#include "battle/player/BattleExtensionObj.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleExtensionObj, BattleUnit)

void BattleExtensionObj::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleExtensionObj::Clear");
}
void BattleExtensionObj::KeepYawOnly() { /* NOT BUILT YET */
    throw std::logic_error("BattleExtensionObj::KeepYawOnly");
}

}  // namespace Kestrune::Obj
