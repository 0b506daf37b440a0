// A plain floor that runs under the test scenes: a mesh whose picture moves, or pieces of ground that pass by again and again.
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/MeshRenderer.hpp"

namespace Kestrune {

class SimpleBackground : public Component {
public:
    float speed() const { return m_Speed; }
    void SetSpeed(float speed);
    void ResetSpeed() { SetSpeed(sceneSpeed); }  // to that of the scene
    float mileage() const { return m_mileage; }
    void UpdateState(float deltaTime);
    void HidFloor();
    Vector3 GroundPoint(Vector3 place) const { return ground ? ground->PointToWorld(place) : place; }  // a place on the pieces of ground, in the world

    void Awake() override;

private:
    static constexpr const char* TEX_OFFSET_PROPERTY = "_MainTex";

    float m_Speed = 0.8f;
    Ref<MeshRenderer> m_MeshRenderer;
    Ref<Transform> ground;
    float groundLength = 60;  // after this way the ground looks the same again
    FIELDS(m_Speed, m_MeshRenderer, ground, groundLength)
    OPTIONAL(m_MeshRenderer, ground)
    float sceneSpeed = 0.8f;
    float m_mileage = 0;
    float m_TexSpeed = 0.125f;  // the speed of the picture on the floor
};

}  // namespace Kestrune
