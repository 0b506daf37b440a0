// A unit in the air: a model that may bank, and a flat shadow under it that follows the sun.
#pragma once
#include "battle/units/BattleUnit.hpp"

namespace Kestrune::Obj {

struct FakeShadowParam {
    Vector3 lightDirection{0, -1, 0};  // the main light's, if there is one
    Ref<Transform> shadow;
    Ref<Transform> referenceObject;  // the shadow lies below this object
    FIELDS(lightDirection, shadow, referenceObject)
    OPTIONAL(shadow, referenceObject)
};

class SkyObject : public BattleUnit {
public:
    Ref<SceneObject> modelRoot;
    FakeShadowParam m_FakeShadow;
    FIELDS_OF(BattleUnit, modelRoot, m_FakeShadow)
    OPTIONAL(modelRoot)

    void UpdateShadow();

    void UpdateState(float deltaTime) override;
    void Clear() override;
    void InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) override;

protected:
    static constexpr Vector3 defaultShadowOffset{0.5f, 0, -0.2f};
    Vector3 shadowOffset = defaultShadowOffset;
};

}  // namespace Kestrune::Obj
