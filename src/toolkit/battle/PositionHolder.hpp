// Keeps its object at a place of the screen, at a fixed height of the world.
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::Obj {

class PositionHolder : public Component {
public:
    void Awake() override;  // takes the main camera: that of the stage, if there is one
    void Update() override;

private:
    Vector2 m_HoldPos{0.5f, 0.5f};
    float m_HoldPosY = 0;
    FIELDS(m_HoldPos, m_HoldPosY)
    Ref<Camera> battleCam;
};

}  // namespace Kestrune::Obj
