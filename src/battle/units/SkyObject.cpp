#include "battle/units/SkyObject.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(SkyObject, BattleUnit)

void SkyObject::UpdateShadow() { /* NOT BUILT YET */
    throw std::logic_error("SkyObject::UpdateShadow");
}
void SkyObject::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("SkyObject::UpdateState");
}
void SkyObject::Clear() { /* NOT BUILT YET */
    throw std::logic_error("SkyObject::Clear");
}
void SkyObject::InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) { /* NOT BUILT YET */
    throw std::logic_error("SkyObject::InitProperties");
}

}  // namespace Kestrune::Obj
