// What a part's template says, and what emitting systems ask of the part that carries them.
#pragma once
#include <cstdint>
#include <vector>

#include "battle/Names.hpp"
#include "battle/patterns/EmittingSystem.hpp"
#include "battle/units/BattleAction.hpp"
#include "battle/units/BeAttackedEffect.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune::Obj {

class BattleEntityBase : public Component {
public:
    int32_t m_PropertyId = 0;  // its row in the unit tables
    bool m_AutoFire = false;   // stored, but has no effect
    bool m_Crashable = false;  // hurts what touches it, and is hurt
    Ref<Transform> m_HpBarAnchor;
    bool m_SelfDestruct = false;  // destroys itself after the following number of seconds
    float m_SelfDestructDuration = 2;
    bool m_LookAtPlayer = false;
    float m_LookAtSpeed = 60;             // degrees a second
    Ref<Transform> m_LookAtRotateTarget;  // what turns; none: the part itself
    BattleAction m_EnterAction;           // stored, but has no effect
    BattleAction m_DestroyAction;
    BeAttackedEffect m_BeAttackedEffect;
    std::vector<Ref<EmittingSystem>> m_EmittingSysList;  // a system's index is its place here; an entry may be missing
    FIELDS(m_PropertyId, m_AutoFire, m_Crashable, m_HpBarAnchor, m_SelfDestruct, m_SelfDestructDuration, m_LookAtPlayer, m_LookAtSpeed, m_LookAtRotateTarget,
           m_EnterAction, m_DestroyAction, m_BeAttackedEffect, m_EmittingSysList)
    OPTIONAL(m_HpBarAnchor, m_LookAtRotateTarget)

    virtual void SetBulletProperties(BattleBullet* bullet, EmittingSystem* emittingSys) = 0;
    virtual void OnFire(EmittingSystem* emittingSys, Emitter* emitter) = 0;  // called after each volley
    virtual void OnFireWarning(EmittingSystem* emittingSys, Emitter* emitter) = 0;
    virtual void OnFireWarningFinish(EmittingSystem* emittingSys, Emitter* emitter) = 0;
    virtual void OnFireReleaseFinish(EmittingSystem* emittingSys, Emitter* emitter) = 0;
    virtual void Clear() = 0;
    virtual void Ready() = 0;
};

}  // namespace Kestrune::Obj
