#include "battle/rig/SpiderControl.hpp"

#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/SceneObject.hpp"
#include "foundation/components/ChangeParentEventListener.hpp"

namespace Kestrune::Obj {

COMPONENT(SpiderControl, Component)

namespace {

constexpr float restPointsLag = 0.25f;  // seconds

}  // namespace

void SpiderControl::Awake() {
    if (rootNode) rootNode->object().Add<ChangeParentEventListener>().ParentChanged = {this, &SpiderControl::OnRootParentChanged};
    for (const Ref<IKTargetJump>& foot : _LimbEffectors) {
        foot->_Speed = _EffectorJumpSpeed;
        foot->SetRootNode(rootNode.get());
        foot->ResetParent();
    }
    m_oriPosition = transform().localPosition();
}

void SpiderControl::Start() { m_vLastPosition = transform().position(); }

void SpiderControl::OnEnable() {
    resetTargetTriger = false;
    ResetTargets();
    PrepareMove();
}

void SpiderControl::OnDestroy() {
    for (size_t i = _LimbEffectors.size(); i--;)
        if (_LimbEffectors[i]) Destroy(&_LimbEffectors[i]->object());
}

void SpiderControl::ResetTargets() {
    _Targets->SetLocalPosition(Vector3(0));
    m_vLastPosition = transform().position();
    for (const Ref<IKTargetJump>& foot : _LimbEffectors)
        if (foot) foot->ResetState();
}

void SpiderControl::PrepareMove() {
    for (const Ref<IKTargetJump>& foot : _LimbEffectors)
        if (foot) foot->ResetParent();
}

void SpiderControl::OnRelease() {
    resetTargetTriger = true;
    ResetTargets();
    transform().SetLocalPosition(m_oriPosition);
}

void SpiderControl::Update() {
    if (resetTargetTriger) return;
    if (enableAutoMove) MoveByItself();
    if (_EnablePlayerInput) MoveByInput();
    UpdateTargets();
    UpdateEffectors();
}

void SpiderControl::MoveByItself() {
    const Vector3 localForward = transform().VectorToLocal(transform().forward());
    transform().SetLocalPosition(transform().localPosition() + localForward * (_MoveSpeed * Time::deltaTime()));
}

void SpiderControl::MoveByInput() {
    const Vector3 way = transform().forward() * Input::Axis("Vertical") + transform().right() * Input::Axis("Horizontal");
    transform().Translate(way * (Time::deltaTime() * _MoveSpeed));
    transform().SetLocalEuler(transform().localEuler() + up * (Input::Axis("LookHorizontal") * Time::deltaTime() * _TurnSpeed));
}

// The rest points go ahead of the body, and follow it with a lag.
void SpiderControl::UpdateTargets() {
    const Vector3 position = transform().position();
    const Vector3 desired = position + (position - m_vLastPosition) * _ShiftFactor;
    _Targets->SetPosition(SmoothDamp(_Targets->position(), desired, m_vRefTargetPos, restPointsLag, unlimited, Time::deltaTime()));
    m_vLastPosition = position;
}

void SpiderControl::UpdateEffectors() {
    if (_LimbEffectors.empty()) return;
    m_fEffectorPhase += Time::deltaTime() / _EffectorJumpInterval;
    if (m_fEffectorPhase < 1) return;
    m_fEffectorPhase = 0;
    m_nCurrentEffector = (m_nCurrentEffector + 1) % _LimbEffectors.size();
    _LimbEffectors[m_nCurrentEffector]->TestPosition();
}

}  // namespace Kestrune::Obj
