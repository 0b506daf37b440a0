#include "battle/units/SkyObject.hpp"

#include "engine/graphics/Environment.hpp"

namespace Kestrune::Obj {

COMPONENT(SkyObject, BattleUnit)

void SkyObject::InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) {
    BattleUnit::InitProperties(id, unitLevel, unitProperty);
    if (const Light* light = battleManager->GetMainLight()) m_FakeShadow.lightDirection = light->transform().forward();
    if (const auto place = Plane{up, 1}.Hit({Vector3(0), m_FakeShadow.lightDirection})) shadowOffset = *place;
}

void SkyObject::UpdateState(float deltaTime) {
    BattleUnit::UpdateState(deltaTime);
    UpdateShadow();
}

void SkyObject::UpdateShadow() {
    if (!m_FakeShadow.shadow || !m_FakeShadow.referenceObject) return;
    Transform& shadow = *m_FakeShadow.shadow;
    const Vector3 above = m_FakeShadow.referenceObject->position();
    shadow.SetPositionAndRotation({above.x + shadowOffset.x, shadow.position().y, above.z + shadowOffset.z}, m_FakeShadow.referenceObject->rotation());
}

void SkyObject::Clear() {
    BattleUnit::Clear();
    shadowOffset = defaultShadowOffset;
    if (!modelRoot) return;
    modelRoot->transform().SetLocalRotation(noRotation);
    modelRoot->transform().SetLocalPosition(Vector3(0));
}

}  // namespace Kestrune::Obj
