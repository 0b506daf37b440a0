/*
 * Carries a foot from one planted place to the next, with the component's enabled state as the
 * mark of a step under way. TestPosition starts a step and switches Update on; Update moves the
 * foot until the phase reaches 1, and FinishStep switches it off again and plays the landing.
 * ResetState and ResetParent move the foot between its first parent and the ground.
 */
#include "battle/rig/IKTargetJump.hpp"

#include "engine/animation/Tween.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/scene/SceneObject.hpp"

using namespace Engine;

COMPONENT(IKTargetJump, Component)

namespace {

// A short tremble of the camera, fading out. Others may move it meanwhile, so only what was added is taken back.
void ShakeMainCamera() {
    constexpr float duration = 0.1f, strength = 0.05f;
    Camera* camera = Camera::Main();
    if (!camera) return;
    const Ref<Transform> place = &camera->transform();
    const auto tremble = [place, aside = std::make_shared<Vector3>(0)](float left) {
        if (!place) return;
        const Vector3 next = Vector3(Random::Range(-1.0f, 1.0f), Random::Range(-1.0f, 1.0f), 0) * (strength * left);
        // Swaps the stored offset for the new one and adds just the difference. When left gets to
        // 0 the new offset is zero, so nothing of the tremble remains.
        place->SetLocalPosition(place->localPosition() + next - std::exchange(*aside, next));
    };
    Tween::Value(1, 0, duration, tremble).SetEase(Ease::Linear).SetOwner(*camera);
}

}  // namespace

void IKTargetJump::Awake() {
    m_oriparent = transform().parent();
    SetEnabled(false);
    if (!_StompFX) return;
    if (Transform* crack = _StompFX->transform().FindDescendant("Crack")) m_crack = crack->Get<SpriteRenderer>();
    _StompFX->Stop();
}

void IKTargetJump::ResetState() {
    SetEnabled(false);  // a step that wasn't finished must not go on in its next life
    if (m_oriparent) transform().SetParent(m_oriparent.get());
    transform().SetPosition(_OriTarget->position());
}

void IKTargetJump::ResetParent() {
    Transform* above = rootNode && rootNode->parent() ? rootNode->parent() : newParentNode.get();
    transform().SetParent(above);
}

void IKTargetJump::TestPosition() {
    if (enabled()) return;
    const Vector3 drift = glm::abs(transform().position() - _OriTarget->position());
    // Each axis is tested alone: with 0.5, a drift of (0.4, 0.4, 0.4) lets the foot stand, and
    // (0.6, 0, 0) starts a step.
    if (drift.x <= _MinDistance && drift.y <= _MinDistance && drift.z <= _MinDistance) return;
    m_vInitialPosition = transform().localPosition();
    m_fPhase = 0;
    SetEnabled(true);
    if (_StompSound) _StompSound->PlayOneShot(_StompSound->clip);
}

void IKTargetJump::Update() {
    m_fPhase += Time::deltaTime() * _Speed;
    const Transform* ground = transform().parent();
    const Vector3 from = ground ? ground->PointToWorld(m_vInitialPosition) : m_vInitialPosition;
    // Start and goal are worked out anew each frame, so the step follows the ground and the rest
    // point if they move during it.
    transform().SetPosition(Lerp(from, _OriTarget->position(), _FlatCurve.Evaluate(m_fPhase)) + up * _UpCurve.Evaluate(m_fPhase));
    if (m_fPhase >= 1) FinishStep();
}

void IKTargetJump::FinishStep() {
    SetEnabled(false);
    // Without an effect there is no crack and no camera shake either.
    if (!_StompFX) return;
    Transform& effect = _StompFX->transform();
    if (newParentNode) effect.SetParent(newParentNode.get());
    effect.SetPosition((stompFXNode ? *stompFXNode : transform()).position());
    _StompFX->Play();
    ShowCrack();
    if (cameraShake) ShakeMainCamera();
}

// A copy stays on the ground and fades, while the foot goes on.
void IKTargetJump::ShowCrack() {
    if (!m_crack) return;
    SpriteRenderer& crack = Clone(*m_crack, newParentNode ? newParentNode.get() : transform().parent());
    crack.transform().SetPositionAndRotation(m_crack->transform().position(), m_crack->transform().rotation());
    crack.transform().SetLocalScale(m_crack->transform().localScale());
    crack.object().SetActive(true);
    const Ref<SceneObject> object = &crack.object();
    // With the defaults the copy waits 2 seconds, fades for 2 and is destroyed after 4.
    Tween::Fade(crack, 0, _CrackFadeTime).SetDelay(_CrackFadeDelay).OnComplete(Callback<>([object] { Destroy(object); }));
}
