/*
 * Turns this object to target, then scales stretchPart along z by its distance to target over the
 * distance to headPos that Awake measured.
 */
#include "battle/rig/SpiderHydraulicController.hpp"

#include "engine/scene/SceneObject.hpp"

namespace Kestrune::Obj {

COMPONENT(SpiderHydraulicController, Component)

void SpiderHydraulicController::Awake() { halfSize = glm::distance(stretchPart->position(), headPos->position()); }

void SpiderHydraulicController::Update() {
    transform().LookAt(target->position());
    const float length = glm::distance(target->position(), stretchPart->position());
    // At rest 2 and now 3 gives 1.5; now 1 gives 0.5, raised to 1.
    stretchPart->SetLocalScale({1, 1, halfSize > 0 ? std::max(length / halfSize, 1.0f) : 1});
}

}  // namespace Kestrune::Obj
