#include "battle/player/Satellite.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(Satellite, BattleExtensionObj)

void Satellite::SetSatelliteTemplate(const SatelliteConfig* tmpl) { /* NOT BUILT YET */
    throw std::logic_error("Satellite::SetSatelliteTemplate");
}
void Satellite::SetSatelliteTemplate(std::string_view jsonConfig) { /* NOT BUILT YET */
    throw std::logic_error("Satellite::SetSatelliteTemplate");
}
void Satellite::CommitSatelliteTemplate() { /* NOT BUILT YET */
    throw std::logic_error("Satellite::CommitSatelliteTemplate");
}
void Satellite::SetBulletProperty(BattleBullet& bullet) const { /* NOT BUILT YET */
    throw std::logic_error("Satellite::SetBulletProperty");
}
void Satellite::Awake() { /* NOT BUILT YET */
    throw std::logic_error("Satellite::Awake");
}
void Satellite::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("Satellite::UpdateState");
}
void Satellite::ToRun() { /* NOT BUILT YET */
    throw std::logic_error("Satellite::ToRun");
}
void Satellite::Clear() { /* NOT BUILT YET */
    throw std::logic_error("Satellite::Clear");
}
void Satellite::ReleaseBullets() { /* NOT BUILT YET */
    throw std::logic_error("Satellite::ReleaseBullets");
}

}  // namespace Kestrune::Obj
