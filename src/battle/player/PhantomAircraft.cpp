#include "battle/player/PhantomAircraft.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(PhantomAircraft, PlayerAircraft)

void PhantomAircraft::InitAircraft(PlayerAircraft* owner, const PhantomSkillConfig* skillConfig) { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::InitAircraft");
}
void PhantomAircraft::PositionThis() { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::PositionThis");
}
void PhantomAircraft::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::UpdateState");
}
void PhantomAircraft::Clear() { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::Clear");
}
void PhantomAircraft::OnOwnerAttributeChanged() { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::OnOwnerAttributeChanged");
}
void PhantomAircraft::OnOwnerEmittingPresetChanged(EmittingPartType partType) { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::OnOwnerEmittingPresetChanged");
}
void PhantomAircraft::OnOwnerShooterBuffChanged(EmittingPartType partType) { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::OnOwnerShooterBuffChanged");
}
void PhantomAircraft::OnOwnerSpecialBuffChanged() { /* NOT BUILT YET */
    throw std::logic_error("PhantomAircraft::OnOwnerSpecialBuffChanged");
}

}  // namespace Kestrune::Obj
