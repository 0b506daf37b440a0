// A bubble round the fighter. While one stands the fighter takes no damage; before a revival shield ends, it warns.
#pragma once
#include "battle/player/BattleExtensionObj.hpp"
#include "battle/units/BattleEffect.hpp"

namespace Kestrune::Obj {

class Shield : public BattleExtensionObj {
public:
    MEMBER_ENUM(ShieldType, Normal = 1, Revival)

    ShieldType shieldType = ShieldType::Normal;
    bool isWarningState = false;
    void ToWarningState();

    void Clear() override;
    void ToRun() override;

protected:
    void CommitActive() override;  // replaces what other units do here: it only switches its own parts

private:
    Ref<Collider> m_Collider;
    Ref<BattleEffect> m_Effect, m_WarningEffect;
    FIELDS_OF(BattleUnit, m_Collider, m_Effect, m_WarningEffect)
};

}  // namespace Kestrune::Obj
