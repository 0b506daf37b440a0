/*
 * Casts a ray from the camera through a viewport point at each update and moves the object to
 * where it meets a level plane.
 */
#include "toolkit/battle/PositionHolder.hpp"

#include "engine/scene/SceneObject.hpp"

namespace Kestrune::Obj {

COMPONENT(PositionHolder, Component)

void PositionHolder::Awake() { battleCam = Camera::Main(); }

void PositionHolder::Update() {
    if (!battleCam) return;
    // A height of 2 gives the plane y - 2 = 0. If Hit finds no place, the object stays where it
    // was.
    if (const auto place = Plane{up, -m_HoldPosY}.Hit(battleCam->ViewportRay(m_HoldPos))) transform().SetPosition(*place);
}

}  // namespace Kestrune::Obj
