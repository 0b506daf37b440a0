// A foot: it stays where it was planted, and steps to its rest point once that is too far away.
#pragma once
#include "config/Names.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/audio/AudioSource.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Component.hpp"

class IKTargetJump : public Engine::Component {
public:
    void SetRootNode(Engine::Transform* node) { rootNode = node; }
    void ResetState();   // back to its rest point, below its first parent
    void ResetParent();  // out of the body, so that it stays where it is
    void TestPosition();

    float _Speed = 1;  // 1: a step takes a second; 2: half a second

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void Update() override;  // only while it steps

private:
    void FinishStep();
    void ShowCrack();

    Engine::Ref<Engine::Transform> _OriTarget;  // its rest point
    float _MinDistance = 0.5f;                  // how far away the rest point must be, on one axis, before the foot steps
    float _CrackFadeTime = 2, _CrackFadeDelay = 2;
    bool cameraShake = false;
    Engine::Curve _FlatCurve = Engine::Curve::Linear();  // how far along the ground
    Engine::Curve _UpCurve;                              // how high
    Engine::Ref<Engine::AudioSource> _StompSound;
    Engine::Ref<Engine::ParticleSystem> _StompFX;  // the crack is its child "Crack"
    Engine::Ref<Engine::Transform> stompFXNode;
    Engine::Ref<Engine::Transform> newParentNode;  // where loose parts go; none: where the foot stands
    FIELDS(_OriTarget, _Speed, _MinDistance, _CrackFadeTime, _CrackFadeDelay, cameraShake, _FlatCurve, _UpCurve, _StompSound, _StompFX, stompFXNode, newParentNode)
    OPTIONAL(_StompSound, _StompFX, stompFXNode, newParentNode)

    Engine::Ref<Engine::Transform> rootNode, m_oriparent;
    Engine::Ref<Engine::SpriteRenderer> m_crack;
    Engine::Vector3 m_vInitialPosition{0};  // on the ground, which may move
    float m_fPhase = 0;
};
