// Turns its object to given angles whenever it is switched on.
#pragma once
#include "engine/animation/Ease.hpp"
#include "engine/core/Math.hpp"
#include "engine/scene/Component.hpp"

class RotateAnim : public Engine::Component {
public:
    void OnEnable() override;

private:
    float animTime = 1;
    Engine::Vector3 endRotatetion{0};
    Engine::Ease ease = Engine::Ease::OutQuad;
    FIELDS(animTime, endRotatetion, ease)
};
