/*
 * Moves a floor by the distance covered, either by shifting a texture or by sliding pieces of
 * ground back and forth within one length. The mileage grows even when the floor is hidden, so
 * callers can still rely on it.
 */
#include "stage/trials/SimpleBackground.hpp"

#include <cmath>

#include "foundation/helpers/TransformExtension.hpp"

namespace Kestrune {

COMPONENT(SimpleBackground, Component)

namespace {

constexpr float pictureSpeed = 0.03125f * 5;  // how fast the picture moves, for each unit of the floor's speed

}  // namespace

void SimpleBackground::Awake() {
    sceneSpeed = m_Speed;
    SetSpeed(m_Speed);
}

void SimpleBackground::SetSpeed(float speed) {
    m_Speed = speed;
    m_TexSpeed = speed * pictureSpeed;
}

void SimpleBackground::UpdateState(float deltaTime) {
    m_mileage += m_Speed * deltaTime;
    // The remainder makes the ground jump back after each full length: at mileage 130 and length
    // 60 it stands at -10.
    if (ground) TransformExtension::SetLocalPositionZ(*ground, -std::fmod(m_mileage, groundLength));
    if (!m_MeshRenderer || !m_MeshRenderer->enabled()) return;
    Material& floor = m_MeshRenderer->OwnMaterial();
    Vector2 offset = floor.GetTextureOffset(TEX_OFFSET_PROPERTY);
    offset.y -= m_TexSpeed * deltaTime;
    // Keeps the offset from 0 up to 1, also below zero: -0.1 becomes 0.9.
    offset.y -= std::floor(offset.y);
    floor.SetTextureOffset(TEX_OFFSET_PROPERTY, offset);
}

void SimpleBackground::HidFloor() {
    if (m_MeshRenderer) m_MeshRenderer->SetEnabled(false);
    if (ground) ground->object().SetActive(false);
}

}  // namespace Kestrune
