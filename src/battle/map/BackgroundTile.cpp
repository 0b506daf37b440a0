#include "battle/map/BackgroundTile.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BackgroundTile, ReusableMono)

void BackgroundTile::InteractiveType::PlayAnimation() { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::InteractiveType::PlayAnimation");
}
void BackgroundTile::InteractiveType::ResetAnimation() { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::InteractiveType::ResetAnimation");
}
void BackgroundTile::InteractiveType::ReplayAnimation() { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::InteractiveType::ReplayAnimation");
}
void BackgroundTile::GetUnitPlaces() { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::GetUnitPlaces");
}
void BackgroundTile::SetBattlePlane(Camera* unitCamera, const Plane& battlePlane) { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::SetBattlePlane");
}
Vector3 BackgroundTile::CalcPosInBattlePlane(Vector3 worldPos) const { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::CalcPosInBattlePlane");
}
bool BackgroundTile::CheckInteractive(const InteractiveType& interactive, Vector3 inBattlePlanePos) const { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::CheckInteractive");
}
void BackgroundTile::OnUpdate(float deltaTime, Vector3 inBattlePlane) { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::OnUpdate");
}
void BackgroundTile::OnReset() { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::OnReset");
}
void BackgroundTile::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("BackgroundTile::OnRelease");
}

}  // namespace Kestrune::Obj
