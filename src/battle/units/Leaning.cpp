#include "battle/units/Leaning.hpp"

#include <algorithm>

#include "engine/core/Time.hpp"
#include "engine/scene/Transform.hpp"

namespace Kestrune::Obj {

COMPONENT(Leaning, Component)

namespace {

constexpr float farthestStep = 1;  // a unit that has gone farther in a frame was put there

}  // namespace

void Leaning::OnEnable() {
    isKnown = false;
    angle = 0;
    transform().SetLocalRotation(noRotation);
}

void Leaning::LateUpdate() {
    const float seconds = Time::deltaTime();
    const Transform* unit = transform().parent();
    if (seconds <= 0 || !unit) return;
    const Vector3 position = unit->position(), forward = unit->forward();
    const Vector3 way = position - std::exchange(positionBefore, position), before = std::exchange(forwardBefore, forward);
    if (!std::exchange(isKnown, true) || glm::length(way) > farthestStep) return;

    const float turned = glm::degrees(std::atan2(before.z * forward.x - before.x * forward.z, before.x * forward.x + before.z * forward.z));
    const float slid = way.x * forward.z - way.z * forward.x;  // to its right
    const float wanted = -std::clamp((turned * m_ByTurning + slid * m_BySliding) / seconds, -m_MaxAngle, m_MaxAngle);
    angle += (wanted - angle) * std::min(1.0f, m_Quickness * seconds);
    transform().SetLocalRotation(AngleAxis(angle, Engine::forward));
}

}  // namespace Kestrune::Obj
