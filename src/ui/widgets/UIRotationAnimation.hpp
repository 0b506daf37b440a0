// Turns an object in its plane, once or for ever: waiting signs and the like.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/scene/Transform.hpp"

namespace Tillgrove::UI {

class UIRotationAnimation : public Component {
public:
    MEMBER_ENUM(Orientation, CCW, CW)

    void StartRotate();
    void StopRotate(bool reset);
    bool isRotating() const;

    void Start() override;
    void Update() override;

private:
    void Turn(float angle);

    Ref<Transform> m_Target;  // none: itself
    Orientation m_Orientation = Orientation::CW;
    float m_Speed = 5;  // degrees in a sixtieth of a second
    bool m_Loop = false, m_RotateOnStart = false;
    float m_LoopInterval = 0;  // seconds between two turns
    FIELDS(m_Target, m_Orientation, m_Speed, m_Loop, m_LoopInterval, m_RotateOnStart)
    MESSAGES(StartRotate)
    OPTIONAL(m_Target)

    bool rotating_ = false;
    float angle_ = 0;
    double restsUntil_ = 0;
};

}  // namespace Tillgrove::UI
