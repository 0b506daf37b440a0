/*
 * Moves this object by its velocity in PhysicsStep and writes the result into target's local place
 * and angles. Awake must store the first place before OnEnable goes back to it and draws a push.
 * Start then notes the distance to selfRefence, so the relative motion begins at zero.
 */
#include "battle/rig/TransformSyncApply.hpp"

#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/scene/SceneObject.hpp"

using namespace Engine;

COMPONENT(TransformSyncApply, Component)

void TransformSyncApply::Awake() {
    defEuler = target->localEuler();
    if (selfRefence) defEuler -= selfRefence->euler();
    firstPlace = transform().localPosition();
}

void TransformSyncApply::OnEnable() {
    velocity = Vector3(0);
    if (mass <= 0) return;
    transform().SetLocalPosition(firstPlace);
    const auto strength = [](float most) { return Random::Range(most * 0.5f, most); };
    const auto side = [] { return Sign(Random::Range(-1.0f, 1.0f)); };
    const float x = strength(enableForce.x) * side();
    const float z = strength(enableForce.z);
    // Strength is drawn between half and all: an x of 4 with mass 2 gives a speed of 1 to 2, to
    // either side.
    velocity = Vector3(x, 0, z) * (side() / mass);
}

void TransformSyncApply::Start() {
    if (selfRefence) selfRefenceOffset = selfRefence->position() - transform().position();
}

void TransformSyncApply::PhysicsStep() {
    transform().Translate(velocity * Time::deltaTime());
    // The floor of 0 keeps a strong drag from reversing the motion: drag 60 over 0.02 s would give
    // -0.2.
    velocity *= std::max(0.0f, 1 - drag * Time::deltaTime());
    Vector3 position = transform().position();
    Vector3 euler = transform().localEuler();
    if (selfRefence) {
        position += selfRefenceOffset - selfRefence->position();
        euler = transform().euler() - selfRefence->euler() + defEuler;
    }
    position *= Vector3(posX, posY, posZ);
    target->SetLocalEuler(euler);
    target->SetLocalPosition(target->parent() ? target->parent()->VectorToLocal(position) : position);
}
