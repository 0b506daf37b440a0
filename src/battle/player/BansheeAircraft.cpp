#include "battle/player/BansheeAircraft.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BansheeAircraft, PlayerAircraft)

void BansheeAircraft::ChangeForm() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::ChangeForm");
}
void BansheeAircraft::ResetForm() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::ResetForm");
}
void BansheeAircraft::ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>& data) { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::ReleaseActiveSkill");
}
void BansheeAircraft::OnKillUnit() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::OnKillUnit");
}
void BansheeAircraft::Revival() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::Revival");
}
void BansheeAircraft::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::Clear");
}
void BansheeAircraft::ApplyPreapareDestroyState() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::ApplyPreapareDestroyState");
}
void BansheeAircraft::ApplyReadyState() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::ApplyReadyState");
}
Routine BansheeAircraft::ApplyDotEffect() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::ApplyDotEffect");
}
void BansheeAircraft::StopDotEffect() { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::StopDotEffect");
}
int64_t BansheeAircraft::DotLoss() const { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::DotLoss");
}
void BansheeAircraft::OfferSkill(ActiveSkillId offered, ActiveSkillId other) { /* NOT BUILT YET */
    throw std::logic_error("BansheeAircraft::OfferSkill");
}

}  // namespace Kestrune::Obj
