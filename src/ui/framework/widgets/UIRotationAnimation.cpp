/*
 * Turns its target about z frame by frame, and after a full turn goes on, pauses or stops.
 */
#include "ui/framework/widgets/UIRotationAnimation.hpp"

#include <cmath>

#include "engine/core/Time.hpp"

namespace Tillgrove::UI {

COMPONENT(UIRotationAnimation, Component)

void UIRotationAnimation::Start() {
    if (!m_Target) m_Target = &transform();
    angle_ = m_Target->localEuler().z;
    rotating_ |= m_RotateOnStart;
}

void UIRotationAnimation::Turn(float angle) {
    angle_ = angle;
    if (!m_Target) return;
    const Vector3 euler = m_Target->localEuler();
    m_Target->SetLocalEuler({euler.x, euler.y, angle});
}

void UIRotationAnimation::StopRotate(bool reset) {
    rotating_ = false;
    // Otherwise the waiting routine would start the turning again after the pause.
    if (next_) next_->Stop();
    if (reset) Turn(0);
}

void UIRotationAnimation::Update() {
    if (!rotating_) return;
    // m_Speed is in degrees per frame at 60 frames a second: 2 gives 120 degrees a second.
    const float step = m_Speed * Time::deltaTime() * 60;
    const float angle = angle_ + (m_Orientation == Orientation::CCW ? step : -step);
    const bool isRound = std::abs(angle) >= 360;
    Turn(isRound ? 0 : angle);
    if (!isRound) return;
    // With an interval, turning stops here and Next starts it again; without m_Loop it stays off.
    rotating_ = m_Loop && m_LoopInterval <= 0;
    if (m_Loop && m_LoopInterval > 0) next_ = StartRoutine(Next(m_LoopInterval));
}

Routine UIRotationAnimation::Next(float delay) {
    co_await Seconds(delay);
    rotating_ = true;
}

}  // namespace Tillgrove::UI
