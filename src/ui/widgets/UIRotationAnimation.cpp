/*
 * Turns the target frame by frame until its angle reaches 360 degrees either way, then sets it to
 * 0 and either stops or, with m_Loop, rests for m_LoopInterval seconds.
 */
#include "ui/widgets/UIRotationAnimation.hpp"

#include <cmath>

#include "engine/core/Time.hpp"

namespace Tillgrove::UI {

COMPONENT(UIRotationAnimation, Component)

void UIRotationAnimation::Start() {
    if (!m_Target) m_Target = &transform();
    angle_ = m_Target->localEuler().z;
    // A StartRotate that came before Start stays in force.
    rotating_ |= m_RotateOnStart;
}

void UIRotationAnimation::Turn(float angle) {
    angle_ = angle;
    if (!m_Target) return;
    const Vector3 euler = m_Target->localEuler();
    m_Target->SetLocalEuler({euler.x, euler.y, angle});
}

void UIRotationAnimation::StartRotate() {
    rotating_ = true;
    restsUntil_ = 0;
}

void UIRotationAnimation::StopRotate(bool reset) {
    rotating_ = false;
    if (reset) Turn(0);
}

bool UIRotationAnimation::isRotating() const { return rotating_ && Time::time() >= restsUntil_; }

void UIRotationAnimation::Update() {
    if (!isRotating()) return;
    // At 60 frames a second and the default speed a step is 5 degrees, so a turn from 0 takes 72
    // frames.
    const float step = m_Speed * Time::deltaTime() * 60;
    const float angle = angle_ + (m_Orientation == Orientation::CCW ? step : -step);
    const bool isRound = std::abs(angle) >= 360;
    Turn(isRound ? 0 : angle);
    if (!isRound) return;
    rotating_ = m_Loop;
    restsUntil_ = Time::time() + m_LoopInterval;
}

}  // namespace Tillgrove::UI
