/*
 * Sets this object's local position to the way source has moved since OnEnable and copies source's
 * local turn at each update; the rotationSync objects get that turn only in OnEnable.
 */
#include "battle/rig/TransformSyncFollow.hpp"

#include "engine/scene/SceneObject.hpp"

using namespace Engine;

COMPONENT(TransformSyncFollow, Component)

void TransformSyncFollow::OnEnable() {
    posPre = isLocal ? source->localPosition() : source->position();
    transform().SetLocalRotation(source->localRotation());
    for (const Ref<Transform>& other : rotationSync) other->SetLocalRotation(source->localRotation());
}

void TransformSyncFollow::Update() {
    // posPre isn't renewed here: source going from 2 to 5 gives 3.
    const Vector3 moved = (isLocal ? source->localPosition() : source->position()) - posPre;
    const Vector3 own = transform().localPosition();
    transform().SetLocalPosition({posX ? moved.x : own.x, posY ? moved.y : own.y, posZ ? moved.z : own.z});
    transform().SetLocalEuler(source->localEuler());
}
