// Leads a walker: moves its body, drags the rest points of its feet after it, and lets one foot after the other step.
#pragma once
#include <vector>

#include "battle/rig/IKTargetJump.hpp"
#include "config/Names.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune::Obj {

class SpiderControl : public Component {
public:
    void ResetTargets();
    void PrepareMove();
    void OnRootParentChanged();
    void OnRelease();  // frozen until it is switched on again

    float _MoveSpeed = 0;

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Start() override;
    void OnEnable() override;
    void Update() override;
    void OnDestroy() override;  // destroys the feet too, which don't lie below this object

private:
    void PlantFeet();
    const Transform* ground() const;
    Vector3 PositionOnGround() const;
    void MoveByItself();
    void MoveByInput();
    void UpdateTargets();
    void UpdateEffectors();

    Ref<Transform> _Targets;  // the feet's rest points lie below it
    Ref<Transform> rootNode;
    float _ShiftFactor = 0;  // how far the rest points go ahead of the body: this many times its way in a sixtieth of a second
    float _TurnSpeed = 0;
    std::vector<Ref<IKTargetJump>> _LimbEffectors;  // in the order of their steps
    float _EffectorJumpInterval = 0.2f;             // seconds between two feet
    float _EffectorJumpSpeed = 4;
    bool _EnablePlayerInput = false;
    bool enableAutoMove = false;
    FIELDS(_Targets, rootNode, _ShiftFactor, _MoveSpeed, _TurnSpeed, _LimbEffectors, _EffectorJumpInterval, _EffectorJumpSpeed, _EnablePlayerInput, enableAutoMove)
    OPTIONAL(rootNode)
    MESSAGES(OnRelease)

    bool hasStarted = false;
    bool resetTargetTriger = false;
    Vector3 m_vLastPosition{0};  // on the ground
    Vector3 m_vRefTargetPos{0};
    float m_fEffectorPhase = 0;
    size_t m_nCurrentEffector = 0;
    Vector3 m_oriPosition{0};
};

}  // namespace Kestrune::Obj
