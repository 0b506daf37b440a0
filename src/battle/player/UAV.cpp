#include "battle/player/UAV.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(UAV, SkyObject)

void UAV::Init(PlayerAircraft* player, EmittingPartType side, std::shared_ptr<EmittingSystemPreset> emittingPreset) { /* NOT BUILT YET */
    throw std::logic_error("UAV::Init");
}
void UAV::ResetPos() { /* NOT BUILT YET */
    throw std::logic_error("UAV::ResetPos");
}
void UAV::MoveToPosition() { /* NOT BUILT YET */
    throw std::logic_error("UAV::MoveToPosition");
}
const BattleAttribute& UAV::GetAttribute() { /* NOT BUILT YET */
    throw std::logic_error("UAV::GetAttribute");
}
void UAV::Clear() { /* NOT BUILT YET */
    throw std::logic_error("UAV::Clear");
}
void UAV::OnOwnerAttributeChanged() { /* NOT BUILT YET */
    throw std::logic_error("UAV::OnOwnerAttributeChanged");
}

}  // namespace Kestrune::Obj
