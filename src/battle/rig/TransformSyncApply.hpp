// Copies its own motion onto another object. With a mass it is pushed from its first place whenever it is switched on, and drifts from
// then on: so parts that were shot off fly apart.
#pragma once
#include "engine/core/Math.hpp"
#include "engine/scene/Component.hpp"

class TransformSyncApply : public Engine::Component {
public:
    void Awake() override;
    void OnEnable() override;
    void Start() override;
    void PhysicsStep() override;

private:
    bool posX = true, posY = true, posZ = true;  // which axes are copied
    Engine::Vector3 enableForce{0};              // x and z count; the sides are drawn
    float mass = 0;                              // 0: nothing pushes it
    float drag = 0;                              // the share of its speed that it loses in a second
    Engine::Ref<Engine::Transform> selfRefence;  // its motion is taken relative to this
    Engine::Ref<Engine::Transform> target;
    FIELDS(posX, posY, posZ, enableForce, mass, drag, selfRefence, target)
    OPTIONAL(selfRefence)

    Engine::Vector3 velocity{0};
    Engine::Vector3 firstPlace{0};
    Engine::Vector3 selfRefenceOffset{0};
    Engine::Vector3 defEuler{0};
};
