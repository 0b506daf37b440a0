// What a unit's template says: its steps with their parts, its flags, and what it does when it enters and dies.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "battle/BattleObjectId.hpp"
#include "battle/BattleUnitBounds.hpp"
#include "battle/BattleUnitProperty.hpp"
#include "battle/parts/BattleEntityBase.hpp"
#include "battle/units/BattleAction.hpp"
#include "battle/units/BattleActionExecuter.hpp"
#include "battle/units/CombinedAnimator.hpp"
#include "config/tables/BattleAttribute.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/physics/Collider.hpp"
#include "foundation/pools/ReusableMono.hpp"

namespace Kestrune::Obj {

class BattleUnitBase : public ReusableMono {
public:
    // A set of parts that must be shot down before the next one comes. A step without entities ends the list.
    struct UnitStep {
        std::string m_Name;
        std::vector<Ref<BattleEntityBase>> m_Entities;
        BattleAction m_EnterAction;
        IdleBattleAction m_IdleAction;  // while the unit stands
        IdleBattleAction m_MoveAction;  // while it moves

        bool isEmpty() const { return m_Entities.empty(); }
        FIELDS(m_Name, m_Entities, m_EnterAction, m_IdleAction, m_MoveAction)
    };

    bool m_NotReusable = false;        // destroyed when it is removed, not pooled
    float m_MoveSpeed = 1;             // units a second
    bool m_AutoOrientation = false;    // turns to where it goes
    bool m_IsPuppet = false;           // in its last step it dies as soon as it leaves the view
    bool m_NotDestroyOnDeath = false;  // stays as a wreck; with the next two it still moves, or keeps its idle motion
    bool m_MoveOnDeath = false;
    bool m_IdleOnDeath = false;
    bool m_IsPlayer = false;              // on the player's side
    bool m_UseBulletSpeedOffset = false;  // its bullets drift with the map
    Ref<BoxCollider> m_BoundsCollider;    // only measured: it is never switched on
    BattleAction m_EnterAction;
    BattleAction m_DestroyAction;
    IdleBattleAction m_OverlayIdleAction;  // begins after the enter action, and goes on over all else
    Ref<Animation> rootAnimation;          // plays the actions' clips
    Ref<StateMachine> rootAnimator;        // or their states
    AnimatorCtrlParamList animatorResetParams;
    Ref<Animation> overlayIdleAnimation;
    std::vector<UnitStep> m_UnitSteps;
    std::vector<Ref<SceneObject>> m_ResetReceivers;  // are sent "OnRelease" when the unit is cleared

    bool notReusable() const { return m_NotReusable; }
    bool notDestroyOnDeath() const { return m_NotDestroyOnDeath; }
    bool isPlayer() const { return m_IsPlayer; }
    bool useBulletSpeedOffset() const { return m_UseBulletSpeedOffset; }
    bool hasBounds() const { return bool(m_BoundsCollider); }
    BattleUnitBounds GetBounds() const;

    virtual void UpdateState(float deltaTime);
    virtual void Clear() {}
    // The sum of all that strengthens it. A reference into the unit: good until the next call.
    virtual const BattleAttribute& GetAttribute() = 0;

    void Awake() override;
    void CheckTemplate(FilePlace place) override;  // a unit needs a first step with entities

protected:
    void CommitActive() override;

    BattleActionExecuter actionExecuter;
    CombinedAnimator combinedAnimator;
    CombinedAnimator idleCombinedAnimator;  // for the overlay

    FIELDS(m_NotReusable, m_MoveSpeed, m_AutoOrientation, m_IsPuppet, m_NotDestroyOnDeath, m_MoveOnDeath, m_IdleOnDeath, m_IsPlayer, m_UseBulletSpeedOffset,
           m_BoundsCollider, m_EnterAction, m_DestroyAction, m_OverlayIdleAction, rootAnimation, rootAnimator, animatorResetParams, overlayIdleAnimation, m_UnitSteps,
           m_ResetReceivers)
    OPTIONAL(m_BoundsCollider, rootAnimation, rootAnimator, overlayIdleAnimation)
};

}  // namespace Kestrune::Obj
