// Leans its object into the curves that its unit flies, and to the side to which it slides.
// Stands on a model below the unit; motions of the model's own belong further down.
#pragma once
#include "battle/Names.hpp"
#include "engine/core/Math.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune::Obj {

class Leaning : public Component {
public:
    void OnEnable() override;
    void LateUpdate() override;

private:
    float m_MaxAngle = 38;
    float m_ByTurning = 0.32f;  // degrees for each degree a second that the unit turns
    float m_BySliding = 14;     // degrees for each unit a second that it goes sideways
    float m_Quickness = 5;      // how soon it has leant: a share of the rest a second
    FIELDS(m_MaxAngle, m_ByTurning, m_BySliding, m_Quickness)

    bool isKnown = false;  // where the unit was a frame ago
    Vector3 positionBefore{0}, forwardBefore{0};
    float angle = 0;
};

}  // namespace Kestrune::Obj
