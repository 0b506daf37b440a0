/*
 * Writes the negative of moveSpeed into crab at each update, over whatever speed was set there,
 * and moves itself by moveSpeed; OnRelease restores the starting place.
 */
#include "battle/rig/SpiderMoveAdjustor.hpp"

#include "engine/core/Time.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune::Obj {

COMPONENT(SpiderMoveAdjustor, Component)

void SpiderMoveAdjustor::Awake() { oriLocalPos = transform().localPosition(); }

void SpiderMoveAdjustor::OnRelease() { transform().SetLocalPosition(oriLocalPos); }

void SpiderMoveAdjustor::Update() {
    crab->_MoveSpeed = -moveSpeed;
    transform().Translate(transform().forward() * (moveSpeed * Time::deltaTime()));
}

}  // namespace Kestrune::Obj
