// Bends a chain of bones so that its end reaches a target, after all else has moved. It stands on the last bone.
#pragma once
#include <cstdint>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/scene/Component.hpp"

namespace Brenvale::CCDIK {

class IKResolver : public Engine::Component {
public:
    MEMBER_ENUM(RootRotateAxis, X, Y, Z, None)

    int32_t ChainLength = 2;                // bones above this one
    Engine::Ref<Engine::Transform> Target;  // none: one is made where the chain ends
    Engine::Ref<Engine::Transform> Pole;    // the joints bend towards it
    int32_t Iterations = 10;
    float DistanceDelta = 0.001f;
    float SnapBackStrength = 1;  // 1: each frame begins from the first pose
    RootRotateAxis rootRotateType = RootRotateAxis::Y;
    FIELDS(ChainLength, Target, Pole, Iterations, DistanceDelta, SnapBackStrength, rootRotateType)
    OPTIONAL(Target, Pole)

    void Init();  // throws if there are fewer parents than bones
    void ResolveIK();

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override { Init(); }
    void LateUpdate() override { ResolveIK(); }

private:
    // What stands still while the chain bends is the parent of its first bone; without one, the world.
    Engine::Vector3 GetPositionRootSpace(const Engine::Transform& current) const;
    void SetPositionRootSpace(Engine::Transform& current, Engine::Vector3 position) const;
    Engine::Quaternion GetRotationRootSpace(const Engine::Transform& current) const;
    void SetRotationRootSpace(Engine::Transform& current, Engine::Quaternion rotation) const;

    void TurnRoot() const;
    void Reach(Engine::Vector3 targetPosition);
    void BendToPole();
    void Apply();

    // A bone, and its way to the next one.
    struct Bone {
        Engine::Ref<Engine::Transform> transform;
        Engine::Vector3 position{0};
        float length = 0;
        Engine::Vector3 startDirection{0};
        Engine::Quaternion startRotation = Engine::noRotation;
    };
    std::vector<Bone> Bones;  // from the top down; the last is this object
    float CompleteLength = 0;
    Engine::Quaternion StartRotationTarget = Engine::noRotation;
    Engine::Ref<Engine::Transform> Root;
};

}  // namespace Brenvale::CCDIK
