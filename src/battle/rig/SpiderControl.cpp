/*
 * Moves the body, then the rest points, then lets at most one foot test its distance, in this
 * order, so that a foot is measured against the newest rest points. The feet are taken out of the
 * body while it walks, and ResetTargets brings them back to their first parents before they are
 * planted anew or released. Steps of the body are measured in the space of rootNode's parent, so
 * m_vLastPosition must be renewed when that parent changes. After OnRelease, resetTargetTriger
 * stops Update until OnEnable.
 */
#include "battle/rig/SpiderControl.hpp"

#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/SceneObject.hpp"
#include "foundation/components/ChangeParentEventListener.hpp"

namespace Kestrune::Obj {

COMPONENT(SpiderControl, Component)

namespace {

constexpr float restPointsLag = 0.25f;  // seconds
constexpr float frame = 1 / 60.0f;

}  // namespace

void SpiderControl::Awake() {
    if (rootNode) rootNode->object().Add<ChangeParentEventListener>().ParentChanged = {this, &SpiderControl::OnRootParentChanged};
    for (const Ref<IKTargetJump>& foot : _LimbEffectors) {
        foot->_Speed = _EffectorJumpSpeed;
        foot->SetRootNode(rootNode.get());
    }
    m_oriPosition = transform().localPosition();
}

void SpiderControl::Start() {
    hasStarted = true;
    PlantFeet();
}

void SpiderControl::OnEnable() {
    resetTargetTriger = false;
    if (hasStarted) PlantFeet();  // the first time the feet below it aren't awake yet, and Start plants them
}

void SpiderControl::PlantFeet() {
    // Must come first: it puts the feet on their rest points, and only then may they leave the
    // body.
    ResetTargets();
    PrepareMove();
}

void SpiderControl::OnDestroy() {
    for (size_t i = _LimbEffectors.size(); i--;)
        if (_LimbEffectors[i]) Destroy(&_LimbEffectors[i]->object());
}

void SpiderControl::ResetTargets() {
    _Targets->SetLocalPosition(Vector3(0));
    m_vRefTargetPos = Vector3(0);
    m_vLastPosition = PositionOnGround();
    for (const Ref<IKTargetJump>& foot : _LimbEffectors)
        if (foot) foot->ResetState();
}

void SpiderControl::PrepareMove() {
    for (const Ref<IKTargetJump>& foot : _LimbEffectors)
        if (foot) foot->ResetParent();
}

void SpiderControl::OnRootParentChanged() {
    if (resetTargetTriger) return;  // the feet go into the pool with the unit
    PrepareMove();
    // Measured anew on the new ground; otherwise the gap between the two grounds would count as a
    // step of the body.
    m_vLastPosition = PositionOnGround();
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

// The ground is what carries the unit and its planted feet. It may move by itself, which doesn't count as walking.
const Transform* SpiderControl::ground() const { return rootNode ? rootNode->parent() : nullptr; }

Vector3 SpiderControl::PositionOnGround() const { return ground() ? ground()->PointToLocal(transform().position()) : transform().position(); }

// The rest points go ahead of the body, and follow it with a lag.
void SpiderControl::UpdateTargets() {
    // Time that stands still would make the division below one by zero.
    if (Time::deltaTime() <= 0) return;
    const Vector3 position = PositionOnGround();
    const Vector3 moved = ground() ? ground()->VectorToWorld(position - m_vLastPosition) : position - m_vLastPosition;
    // Scales the way to a sixtieth of a second, so the lead doesn't depend on the frame rate: with
    // _ShiftFactor 5, 0.1 in 1/60 s and 0.2 in 1/30 s both give 0.5.
    const Vector3 desired = transform().position() + moved * (_ShiftFactor * frame / Time::deltaTime());
    _Targets->SetPosition(SmoothDamp(_Targets->position(), desired, m_vRefTargetPos, restPointsLag, unlimited, Time::deltaTime()));
    m_vLastPosition = position;
}

void SpiderControl::UpdateEffectors() {
    if (_LimbEffectors.empty()) return;
    m_fEffectorPhase += Time::deltaTime() / _EffectorJumpInterval;
    if (m_fEffectorPhase < 1) return;
    // Drops the excess, so a long frame still gives just one foot its turn.
    m_fEffectorPhase = 0;
    // Counts up before use, so with several feet index 1 comes first. A foot near its rest point
    // uses up its turn without stepping.
    m_nCurrentEffector = (m_nCurrentEffector + 1) % _LimbEffectors.size();
    _LimbEffectors[m_nCurrentEffector]->TestPosition();
}

}  // namespace Kestrune::Obj
