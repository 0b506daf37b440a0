// An enemy, a ground object, a companion or the fighter. It is alive while a part of its present step has HP, goes on to the
// next step when all are down, and dies after the last. The stage takes it from its pool and calls, in this order:
//   Ready, Init, SetBattlePlane, InitProperties, AddAttribute; then it gives the unit an AI, a place and the state Pose
// and from then on UpdateState once a frame, until the unit is Died. Any call out of the unit may remove the unit: keep a Leased
// of it, and check that the unit is still there before you go on.
// The sources: BattleUnit.cpp has its life and its steps, BattleUnit.Movement.cpp how it moves, BattleUnit.HitFlash.cpp how it glows.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "battle/BattleEvents.hpp"
#include "battle/IBattleManager.hpp"
#include "battle/IBattleModelProxy.hpp"
#include "battle/IBattleUnitAI.hpp"
#include "battle/IEffectPlayer.hpp"
#include "battle/IObjManagerProxy.hpp"
#include "battle/units/BattleUnitBase.hpp"
#include "battle/units/BeAttackedEffect.hpp"
#include "battle/units/SeenPlace.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/graphics/Material.hpp"
#include "foundation/pools/Leased.hpp"

namespace Kestrune::Obj {

class BattleUnit : public BattleUnitBase {
public:
    MEMBER_ENUM(BattleUnitState, None, Prepare, Ready, Pose, Normal, Steping, PrepareDestroy, Destroying, Died)

    // Numbers that say what the main animator plays for, besides those of the states.
    static constexpr int32_t animationStateIdle = 400;
    static constexpr int32_t animationStateMove = 401;
    static constexpr int32_t animationStateEntityDestroy = 402;
    static constexpr int32_t animationStateEntityFire = 403;

    // Listeners to these events stay through every reuse of the unit.
    BattleEvents::UnitEvent onUnitBeginToDied;
    BattleEvents::UnitEvent onUnitRevival;
    BattleEvents::EntityEvent onEntityDestroy;
    BattleEvents::ItemEvent onBattleItemCollided;
    BattleEvents::HPChangedEvent onHPChanged;
    BattleEvents::DamageDodgedEvent onDamageDodged;

    // --- Coming into the battle ----------------------------------------------------------------------
    virtual void Ready();
    void Init(Ref<IBattleModelProxy> battleModelProxy, Ref<IBattleManager> battleManager, Ref<IObjManagerProxy> objManagerProxy, Ref<IEffectPlayer> effectPlayer);
    void SetBattlePlane(Camera* unitCamera, const Plane& battlePlane);
    virtual void InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty);
    void Clear() override;

    // --- States and steps ----------------------------------------------------------------------------
    void UpdateState(float deltaTime) override;
    virtual void SetState(BattleUnitState newState);
    BattleUnitState GetCurState() const { return curState; }
    void PutIntoState(BattleUnitState newState) { curState = newState; }  // only sets the state, and does nothing that belongs to entering it
    bool IsDied() const { return curState == BattleUnitState::Died; }
    bool IsStillWreck() const { return IsDied() && !(m_NotDestroyOnDeath && m_MoveOnDeath); }  // dead, and moves no more
    bool IsDestroying() const { return curState == BattleUnitState::Destroying; }
    bool IsPuppetState() const { return m_IsPuppet && isLastStep; }
    bool IsSelfDestructState() const;
    bool IsStepDied() const;
    virtual void SetStep(int32_t step);  // sets up curStep, whatever the argument
    bool NextStep();
    void ForceDestroy();  // it dies step by step, like any other
    void CurEntitiesFullHP();
    BattleEntity* curEntity() const { return curEntities.empty() ? nullptr : curEntities.front().get(); }

    bool IsPause() const { return pause; }
    void SetPause(bool value);  // while paused, only its AI and its glow go on
    bool IsHolding() const { return isHolding; }
    void SetHolding(bool value);  // frozen, with its animations
    bool GetShooting() const { return shooting; }
    virtual void SetShooting(bool value) { shooting = value; }
    void SetPhySync(bool isRun);

    virtual bool isLandUnit() const { return false; }

    // --- Strength ------------------------------------------------------------------------------------
    const BattleAttribute& GetAttribute() override { return attribute; }
    void AddAttribute(const BattleAttribute& attr) { attribute.Add(attr); }
    void ClearAttribute() { attribute.Clear(); }
    virtual const SpecialBuff& GetSpecialBuff() const { return specialBuff; }
    virtual void ClearSpecialBuff() { specialBuff.Clear(); }
    virtual void AddSpecialBuff(const SpecialBuff& buff) { specialBuff.Add(buff); }
    float combatPowerRatio() const { return battleManager->combatPowerRatio(); }

    // --- Places. These are worked out once a frame at most --------------------------------------------
    Vector3 positionInBattlePlane() const { return seenPlace.InPlane(*this, transform()); }
    Vector3 localPositionWithBattlePlane() const { return seenPlace.InPlaneLocal(*this, transform()); }
    bool IsInBattleFrustum() const { return seenPlace.IsInFrustum(*this, transform()); }
    Vector3 CalcPosInBattlePlane(Vector3 worldPos) const;  // for any point; worked out anew at each call
    // The nearest target on the other side; for a shot that jumps on from a part of this unit, on this unit's side.
    IBattleEntity* GetClosestTarget(Vector3 centerInBattlePlane, float findRange, const std::vector<Ref<IBattleEntity>>* excludes, bool isRefracted) const;

    // --- Moving --------------------------------------------------------------------------------------
    void ToMove(Vector3 pos);  // straight there
    void ToMove(std::shared_ptr<const VertexPath> pathData);
    void ToMove(std::shared_ptr<const VertexPath> pathData, EndOfPathInstruction pathType, bool isResetDis);
    void ToMove(float endPosZ);  // a dive at the player
    void StopMove() { isMoving = false; }
    bool IsMoving() const { return isMoving; }
    float MoveSpeed() const { return (m_MoveSpeed + attribute.speed) * moveSpeedMultiple; }
    void LookAtPlayer(float deltaTime);
    void LookAtPlayer2(float deltaTime);

    // --- Its parts and actions -----------------------------------------------------------------------
    bool isFirePreparing() const;
    bool isFireReleasing() const;
    void ExecuteAction(const BattleAction& battleAction, int32_t state);
    void PlayCombinedAnimation(const AnimationParam& animParam, int32_t state) { combinedAnimator.Play(animParam, state); }
    void OnFire(BattleEntity* entity, const FireEffect& fireEffect);
    void NotifyHPChanged(BattleEntity* entity, int64_t negativeDelta);
    void NotifyDamageDodged(BattleEntity* entity);
    void NotifyEntityDestroyed(BattleEntity* entity);
    void HandleAnimationEvent(const std::string& evtParam);
    void HandleFeedbackEffectEvent(const std::string& evtParam);
    void PlayBeAttackedEffect(BattleEntity* entity, const BeAttackedEffect& effect);
    void ResetBeAttackedEffect(BattleEntity* entity);

    // --- Who it is -----------------------------------------------------------------------------------
    int32_t uniqueId = 0;  // 0: in no battle
    BattleObjectId id;
    BattleUnitProperty unitProperty;
    int32_t unitType() const { return unitProperty.type; }
    UnitBranch unitBranch() const { return unitProperty.branch; }
    bool notCounted() const { return unitProperty.notCounted; }
    int32_t unitLevel = 0;
    int32_t layer = 0;        // of its parts
    int32_t bulletLayer = 0;  // of its bullets
    int32_t revivalCount = 0;

    std::vector<Ref<BattleEntity>> curEntities;  // the parts of the present step
    int32_t curStep = 0;
    bool LastStep() const { return isLastStep; }
    std::shared_ptr<IBattleUnitAI> AI;
    bool isLookOnMoving = false;  // looks at the player while it follows a path
    float moveSpeedMultiple = 1;
    bool isFiring = false;  // a fire animation plays

    // The stage's services. They stay until the next Init.
    Ref<IBattleManager> battleManager;
    Ref<IObjManagerProxy> objManagerProxy;
    Ref<IBattleModelProxy> battleModelProxy;
    Ref<IEffectPlayer> effectPlayer;
    Ref<Camera> unitCamera;
    Plane battlePlane;

    void Awake() override;

protected:
    virtual void ApplyPreapareDestroyState() {}
    virtual bool IsPrepareDestroyStateFinished() { return true; }
    virtual void ToRevival() { SetState(BattleUnitState::Destroying); }

    virtual void UpdateEntities(float deltaTime);
    virtual void UpdateMove(float deltaTime);
    virtual void DoMove(Vector3 targetPos, float deltaTime);
    virtual void DoMoveByVertexPath(float deltaTime);

    BattleAttribute attribute;
    SpecialBuff specialBuff;
    std::vector<Ref<SceneObject>> phySync;  // switched on while the unit is in play

    bool isMoving = false;

private:
    // The state of one part's glow. Its materials are made at the first hit and kept through every reuse.
    struct BeAttackedEffectItem {
        struct Part {
            Ref<Renderer> renderer;
            std::shared_ptr<Material> material;  // the copy that shines
            std::shared_ptr<Material> oriMat;    // what the renderer shared before
        };
        float elapsedTime = 0;
        const BeAttackedEffect* effectDef = nullptr;  // of the entity's template
        std::vector<Part> parts;
    };

    std::shared_ptr<Material> MaterialWithoutFlash(const Renderer& renderer) const;
    void UpdateBeAttackedEffect(float deltaTime);
    void SetIdleOrMoveActionState();
    bool HasActionEnded(int32_t state) const;
    bool Think(float deltaTime);
    void AdvanceState();
    void UpdateNormal();
    void DamageAll(bool forced);  // destroys all parts of the step
    void ToDestory();
    void ClearUnitStep(UnitStep& unitStep);
    void ReadyUnitStep(UnitStep& unitStep);
    void ResetAnimations();
    void SetAnimationSpeed(float speed);  // 1: as they were made
    void UndoActions();

    BattleUnitState curState = BattleUnitState::Ready;
    bool pause = false;
    bool shooting = true;
    bool forceDestroying = false;  // later steps die at once
    bool isHolding = false;
    bool isLastStep = false;

    SeenPlace seenPlace;

    // Where it is going: along a path, straight to a place, or in a dive at the player.
    struct Journey {
        std::shared_ptr<const VertexPath> path = nullptr;  // null: it goes straight, or dives
        EndOfPathInstruction end = EndOfPathInstruction::Stop;
        float distance = 0;  // that it has travelled along its paths
        Vector3 shift{0};    // from a relative path to where the unit follows it
        Vector3 target{0};
        bool isDive = false;
        Vector3 diveDirection{0};
        float diveEnd = 0;  // the dive ends below this z
    };
    Journey journey;
    float lookAtTime = 0;   // 0 to 1: the share of the turn to its straight way that one frame makes; it only grows
    float curPathTime = 1;  // divides how fast it turns

    OrderedMap<BattleEntityId, BeAttackedEffectItem> beAttackedEffDic;

    FIELDS_OF(BattleUnitBase, phySync)
};

}  // namespace Kestrune::Obj
