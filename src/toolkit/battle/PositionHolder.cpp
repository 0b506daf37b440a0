#include "toolkit/battle/PositionHolder.hpp"

#include "engine/scene/SceneObject.hpp"

namespace Kestrune::Obj {

COMPONENT(PositionHolder, Component)

void PositionHolder::Awake() { battleCam = Camera::Main(); }

void PositionHolder::Update() {
    if (!battleCam) return;
    const Ray ray = battleCam->ViewportRay(m_HoldPos);
    const std::optional<float> way = Plane{up, -m_HoldPosY}.Hit(ray);
    if (way) transform().SetPosition(ray.At(*way));
}

}  // namespace Kestrune::Obj
