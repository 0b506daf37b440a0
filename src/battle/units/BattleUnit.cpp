/*
 * Takes a unit through its life in a battle, from its entrance through its steps to its end, and
 * back to a blank state for the next life. Each frame UpdateState first advances the state, then
 * lets the AI think, then updates the parts of the current step and moves the unit. Pose leads to
 * Steping and Normal; when a step's parts have fallen, the next step starts with Steping again, or
 * PrepareDestroy follows. The AI, the parts and listeners may end the unit's life in the middle of
 * a call, so methods hold a lease on it and stop once that is empty. Init must come before
 * InitProperties.
 */
#include "battle/units/BattleUnit.hpp"

#include "battle/BattleUtil.hpp"
#include "battle/LayerUtil.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/units/FireEffect.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleUnit, BattleUnitBase)

void BattleUnit::Awake() {
    if (rootAnimation) {
        // A clip that started by itself would run beside what combinedAnimator plays on the same
        // component.
        rootAnimation->Stop();
        rootAnimation->playAutomatically = false;
    }
    BattleUnitBase::Awake();
    if (rootAnimator) animatorResetParams.ApplyToAnimator(*rootAnimator);
    SetPhySync(false);
}

// --- Coming into the battle --------------------------------------------------------------------------

void BattleUnit::Ready() {
    for (UnitStep& step : m_UnitSteps) {
        // All steps are made ready now, not only the first, so NextStep can switch to one without
        // preparing it.
        ClearUnitStep(step);
        ReadyUnitStep(step);
    }
    PlayParticle(true);
}

void BattleUnit::Init(Ref<IBattleModelProxy> battleModelProxy, Ref<IBattleManager> battleManager, Ref<IObjManagerProxy> objManagerProxy,
                      Ref<IEffectPlayer> effectPlayer) {
    this->battleModelProxy = std::move(battleModelProxy);
    this->battleManager = std::move(battleManager);
    this->objManagerProxy = std::move(objManagerProxy);
    this->effectPlayer = std::move(effectPlayer);
    combinedAnimator.Init(this, rootAnimation.get(), rootAnimator.get(), &animatorResetParams);
    // Has an Animation of its own, so an overlay clip can run beside those of combinedAnimator.
    // The state machine is shared by both, and only the other one gets the parameters that reset
    // it.
    idleCombinedAnimator.Init(this, overlayIdleAnimation.get(), rootAnimator.get(), nullptr);
    // The parameter of the same name has been moved from, so the member must be named with this->.
    actionExecuter.Init(this, this->effectPlayer, &transform());
}

void BattleUnit::SetBattlePlane(Camera* unitCamera, const Plane& battlePlane) {
    this->unitCamera = unitCamera;
    this->battlePlane = battlePlane;
}

void BattleUnit::InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) {
    uniqueId = battleManager->GenerateObjectUniqueId();
    this->id = id;
    this->unitLevel = unitLevel;
    this->unitProperty = unitProperty;
    // Id and layers have to stand before SetStep, which hands them on to the parts.
    layer = m_IsPlayer ? LayerUtil::playLayer() : LayerUtil::enemyLayer();
    bulletLayer = m_IsPlayer ? LayerUtil::playerBulletLayer() : LayerUtil::enemyBulletLayer();
    curStep = 0;
    SetStep(0);
}

void BattleUnit::Clear() {
    // Leases taken in the old life turn empty here, which also ends loops of this unit that are
    // still running further up the call stack.
    ++m_Lease;  // this life is over, though it may wait for the next one outside the pool
    uniqueId = 0;
    id = BattleObjectId::Null;
    unitProperty = BattleUnitProperty::Null;
    pause = isHolding = forceDestroying = isFiring = isMoving = isLastStep = false;
    shooting = true;
    revivalCount = 0;
    journey = {};
    moveSpeedMultiple = 1;
    attribute.Clear();
    specialBuff.Clear();
    seenPlace.Forget();

    actionExecuter.Reset();
    combinedAnimator.StopAndClear(false);
    idleCombinedAnimator.StopAndClear(false);
    // Ready has no action, so this only stops the animation and stores the state.
    SetState(BattleUnitState::Ready);
    ResetAnimations();
    for (UnitStep& step : m_UnitSteps) ClearUnitStep(step);
    UndoActions();
    SetPhySync(false);
    // The member is emptied before Dispose, so a call back into the unit finds no AI, while the
    // local pointer keeps the object alive until Dispose returns.
    if (const std::shared_ptr<IBattleUnitAI> dropped = std::exchange(AI, nullptr)) dropped->Dispose();
    // Told last, when the unit has already been reset.
    for (const Ref<SceneObject>& receiver : m_ResetReceivers)
        if (receiver) receiver->Send("OnRelease");
}

// Undoes what the actions have switched on or off, the last action first. Each part undoes its own.
void BattleUnit::UndoActions() {
    const auto undo = [](const BattleAction& action) {
        // ExecuteAction skips invalid actions too, so objects that they never switched are left
        // alone.
        if (action.IsValid()) action.SwitchObjects(false);
    };
    // The order matters when actions share an object. Say entering switches it on and dying
    // switches it off: undoing the second turns it on, undoing the first turns it off, as it was
    // before the battle.
    undo(m_DestroyAction);
    // i is lowered before the body runs: two steps give 1, then 0, and an empty list gives no
    // pass.
    for (size_t i = m_UnitSteps.size(); i-- > 0;) undo(m_UnitSteps[i].m_EnterAction);
    undo(m_EnterAction);
}

void BattleUnit::ResetAnimations() {
    // A unit that was cleared while it was held still has speed 0.
    SetAnimationSpeed(1);
    for (Animation* animation : {rootAnimation.get(), overlayIdleAnimation.get()})
        if (animation) animation->ResetPose();
    if (rootAnimator) animatorResetParams.ApplyToAnimator(*rootAnimator);
}

void BattleUnit::SetAnimationSpeed(float speed) {
    for (Animation* animation : {rootAnimation.get(), overlayIdleAnimation.get()})
        if (animation)
            for (Animation::State& clip : animation->states()) clip.speed = speed;
    // An Animation has a speed for each clip, the state machine has one for all.
    if (rootAnimator) rootAnimator->speed = speed;
}

void BattleUnit::ClearUnitStep(UnitStep& unitStep) {
    for (const Ref<BattleEntityBase>& entity : unitStep.m_Entities)
        if (entity) entity->Clear();
}

void BattleUnit::ReadyUnitStep(UnitStep& unitStep) {
    for (const Ref<BattleEntityBase>& entity : unitStep.m_Entities)
        if (entity) entity->Ready();
}

// --- Steps -------------------------------------------------------------------------------------------

void BattleUnit::SetStep(int32_t) {
    // The argument isn't used; callers set curStep first.
    const size_t step = size_t(curStep);
    if (step >= m_UnitSteps.size() || m_UnitSteps[step].isEmpty()) return;
    curEntities.clear();
    // A part of another type becomes null but keeps its place, so the index still matches the
    // step's list. Hence the null checks wherever curEntities is used.
    for (const Ref<BattleEntityBase>& entity : m_UnitSteps[step].m_Entities) curEntities.push_back(dynamic_cast<BattleEntity*>(entity.get()));
    // An empty step ends the list: with steps A, B, empty, C the unit's last step is B, and C is
    // never reached.
    if (step + 1 == m_UnitSteps.size() || m_UnitSteps[step + 1].isEmpty()) isLastStep = true;

    for (int32_t i = 0; i < int32_t(curEntities.size()); ++i) {
        BattleEntity* entity = curEntities[size_t(i)].get();
        if (!entity) continue;
        entity->InitProperties(this, {id.b, id.u, curStep, i});
        // Step and index together make the key of the glow table, so parts of different steps
        // don't share a glow.
        entity->entityId = {curStep, i};
        entity->SetLayer(layer, bulletLayer);
        entity->CheckHP(true, false);
    }
}

bool BattleUnit::NextStep() {
    if (isLastStep) return false;
    SetStep(++curStep);
    // A unit that is being destroyed by force loses the parts of each further step as soon as the
    // step begins, and so runs through all of them to its end.
    if (forceDestroying) DamageAll(true);
    return true;
}

bool BattleUnit::IsStepDied() const {
    // Null parts count as fallen, and so does a list without parts.
    return std::all_of(curEntities.begin(), curEntities.end(), [](const Ref<BattleEntity>& entity) { return !entity || entity->IsDestroy(); });
}

bool BattleUnit::IsSelfDestructState() const { return curEntity() && curEntity()->selfDestruct(); }

void BattleUnit::CurEntitiesFullHP() {
    for (const Ref<BattleEntity>& entity : curEntities)
        if (entity) entity->CheckHP(true, false);
}

// Its remaining parts fall one after the other, and each tells the stage: the list may change meanwhile.
void BattleUnit::DamageAll(bool forced) {
    const Leased<BattleUnit> life = this;
    const int32_t step = curStep;
    // Read by index and checked anew each time, as a fall may rebuild the list. If the step
    // changes, the loop ends, so this call doesn't strike parts of the new step.
    for (size_t i = 0; i < curEntities.size() && life && curStep == step; ++i)
        if (BattleEntity* entity = curEntities[i].get(); entity && !entity->IsDestroy()) entity->DamageDmmediate(entity->hp(), false, forced);
}

void BattleUnit::ForceDestroy() {
    if (IsDestroying() || IsDied()) return;
    // AdvanceState does nothing in Prepare, and only Normal looks at whether the parts have
    // fallen. As SetState is passed by, the AI isn't started.
    if (curState == BattleUnitState::Prepare) curState = BattleUnitState::Normal;
    forceDestroying = true;
    DamageAll(true);
}

// --- States ------------------------------------------------------------------------------------------

void BattleUnit::SetState(BattleUnitState newState) {
    // Only on the first step, so the AI isn't started again each time a later step reaches Normal.
    // The state changes after Startup, which still sees the old one.
    if (newState == BattleUnitState::Normal && curStep == 0) {
        const Leased<BattleUnit> life = this;
        // The copy keeps the AI alive if Startup makes the unit drop it.
        if (const std::shared_ptr<IBattleUnitAI> starting = AI) starting->Startup();
        if (!life) return;  // a unit with nothing to do leaves at once
    }
    // Must come before the switch, or it would stop the animation that the new state's action has
    // just started.
    combinedAnimator.StopAndClear(false);
    curState = newState;
    switch (newState) {
        case BattleUnitState::Pose: ExecuteAction(m_EnterAction, int32_t(newState)); break;
        // curStep must already point at the new step.
        case BattleUnitState::Steping: ExecuteAction(m_UnitSteps[size_t(curStep)].m_EnterAction, int32_t(newState)); break;
        case BattleUnitState::PrepareDestroy: ApplyPreapareDestroyState(); break;
        case BattleUnitState::Destroying:
            ToDestory();
            SetPhySync(false);
            break;
        default: break;
    }
}

void BattleUnit::ToDestory() {
    // The action has started by the time listeners hear of it.
    ExecuteAction(m_DestroyAction, int32_t(BattleUnitState::Destroying));
    onUnitBeginToDied.Invoke(this);
}

// The number given to ExecuteAction tells whose animation is playing. An action without an
// animation has thus ended at the next check, and the state passes on.
bool BattleUnit::HasActionEnded(int32_t state) const { return combinedAnimator.playingState() != state || combinedAnimator.IsFinished(); }

void BattleUnit::UpdateState(float deltaTime) {
    BattleUnitBase::UpdateState(deltaTime);
    if (pause) {
        // While paused, the AI still thinks and glows go on, but states, parts and movement stand
        // still.
        if (Think(deltaTime)) UpdateBeAttackedEffect(deltaTime);
        return;
    }
    const Leased<BattleUnit> life = this;
    const bool wasFighting = curState == BattleUnitState::Normal;
    AdvanceState();
    // Nothing more happens in this frame: no thinking, no update of the parts, no movement.
    if (wasFighting && curState == BattleUnitState::PrepareDestroy) return;  // it has just lost its last part
    if (!life || !Think(deltaTime)) return;
    UpdateEntities(deltaTime);
    if (!life) return;
    UpdateMove(deltaTime);
    seenPlace.Forget();
    UpdateBeAttackedEffect(deltaTime);
}

// False if the AI has sent the unit away.
bool BattleUnit::Think(float deltaTime) {
    const Leased<BattleUnit> life = this;
    // The copy keeps the AI alive if its own Update clears the unit. Without an AI the result is
    // true.
    if (const std::shared_ptr<IBattleUnitAI> thinking = AI) thinking->Update(deltaTime);
    return bool(life);
}

// Goes on to the next state once the present one is over.
void BattleUnit::AdvanceState() {
    const bool staysAsWreck = m_NotDestroyOnDeath && m_IdleOnDeath;
    switch (curState) {
        case BattleUnitState::Pose:
            if (!HasActionEnded(int32_t(curState))) return;
            SetState(BattleUnitState::Steping);
            // Started once, after the entrance. It isn't restarted by later steps and runs until
            // the unit has died, or beyond that if it stays as a wreck.
            if (m_OverlayIdleAction.IsAnimationValid()) idleCombinedAnimator.Play(m_OverlayIdleAction.animationParam, animationStateIdle);
            return;
        case BattleUnitState::Steping:
            if (HasActionEnded(int32_t(curState))) SetState(BattleUnitState::Normal);
            return;
        case BattleUnitState::Normal: return UpdateNormal();
        case BattleUnitState::PrepareDestroy:
            if (IsPrepareDestroyStateFinished()) ToRevival();
            return;
        case BattleUnitState::Destroying:
            if (!HasActionEnded(int32_t(curState))) return;
            SetState(BattleUnitState::Died);
            if (!staysAsWreck) idleCombinedAnimator.StopAndClear(false);
            return;
        case BattleUnitState::Died:
            // A wreck keeps playing the idle or move loop of its last step.
            if (staysAsWreck) SetIdleOrMoveActionState();
            return;
        default: return;
    }
}

void BattleUnit::UpdateNormal() {
    const Leased<BattleUnit> life = this;
    // A puppet in the air that leaves the view loses all its parts, and the check below then moves
    // it on.
    if (!isLandUnit() && IsPuppetState() && !IsInBattleFrustum()) DamageAll(false);
    if (!life) return;
    if (IsStepDied()) {
        // Must run before SetState, because Steping plays the enter action of the step that
        // curStep points at.
        const bool goesOn = NextStep();
        if (life) SetState(goesOn ? BattleUnitState::Steping : BattleUnitState::PrepareDestroy);
    } else if (!isFiring) SetIdleOrMoveActionState();
    else if (HasActionEnded(animationStateEntityFire)) isFiring = false;
}

void BattleUnit::SetIdleOrMoveActionState() {
    const int32_t wanted = isMoving ? animationStateMove : animationStateIdle, other = isMoving ? animationStateIdle : animationStateMove;
    if (!combinedAnimator.IsFinished()) {
        // Only the opposite loop is cut short; an animation of a shot, for instance, plays to its
        // end. A unit that starts to move while idling stops the idle loop now and plays the other
        // one frame later.
        if (combinedAnimator.playingState() == other) combinedAnimator.StopAndClear(false);  // the wanted animation follows in the next frame
        return;
    }
    const UnitStep& step = m_UnitSteps[size_t(curStep)];
    const IdleBattleAction& action = isMoving ? step.m_MoveAction : step.m_IdleAction;
    // While playingState still names the wanted loop, it isn't started again, even if it has
    // finished.
    if (combinedAnimator.playingState() != wanted && action.IsAnimationValid()) combinedAnimator.Play(action.animationParam, wanted);
}

void BattleUnit::UpdateEntities(float deltaTime) {
    const Leased<BattleUnit> life = this;
    for (size_t i = 0; i < curEntities.size(); ++i) {
        BattleEntity* entity = curEntities[i].get();
        if (!entity) continue;
        // Parts run only in Normal, so they are held back during the entrance, between steps and
        // while the unit is dying.
        entity->SetRun(curState == BattleUnitState::Normal);
        entity->SetShooting(shooting);
        entity->UpdateState(deltaTime);
        // The update of a part may have ended the unit's life, and the rest of the list with it.
        if (!life) return;
    }
}

void BattleUnit::SetPause(bool value) {
    pause = value;
    // Told directly, since UpdateState doesn't reach the parts while the unit is paused.
    for (const Ref<BattleEntity>& entity : curEntities)
        if (entity) entity->SetRun(!value);
}

void BattleUnit::SetHolding(bool value) {
    isHolding = value;
    // Speed 0 freezes the pose where it is; letting go plays on from there.
    SetAnimationSpeed(value ? 0 : 1);
    SetPhySync(!value);
}

void BattleUnit::SetPhySync(bool isRun) {
    for (const Ref<SceneObject>& part : phySync)
        if (part) part->SetActive(isRun);
}

// --- Places ------------------------------------------------------------------------------------------

Vector3 BattleUnit::CalcPosInBattlePlane(Vector3 worldPos) const { return BattleUtil::CalcPosInPlane(*unitCamera, battlePlane, worldPos); }

IBattleEntity* BattleUnit::GetClosestTarget(Vector3 centerInBattlePlane, float findRange, const std::vector<Ref<IBattleEntity>>* excludes, bool isRefracted) const {
    // A refracted shot looks for targets on the shooter's own side: for a player's unit a plain
    // shot seeks the enemy layer and a refracted one the player layer, and for an enemy it is the
    // other way round.
    const int32_t targets = m_IsPlayer != isRefracted ? LayerUtil::enemyLayer() : LayerUtil::playLayer();
    return objManagerProxy->GetClosestTarget(targets, centerInBattlePlane, findRange, excludes);
}

// --- Its parts and actions ---------------------------------------------------------------------------

bool BattleUnit::isFirePreparing() const {
    return std::any_of(curEntities.begin(), curEntities.end(), [](const Ref<BattleEntity>& entity) { return entity && entity->isFirePreparing(); });
}

bool BattleUnit::isFireReleasing() const {
    return std::any_of(curEntities.begin(), curEntities.end(), [](const Ref<BattleEntity>& entity) { return entity && entity->isFireReleasing(); });
}

void BattleUnit::ExecuteAction(const BattleAction& battleAction, int32_t state) {
    if (!battleAction.IsValid()) return;
    // The state is stored with the animation, and HasActionEnded asks for it later.
    if (battleAction.IsAnimationValid()) combinedAnimator.Play(battleAction.animationParam, state);
    actionExecuter.ExecuteAction(battleAction);
}

void BattleUnit::OnFire(BattleEntity*, const FireEffect& fireEffect) {
    // Set even without an animation. It holds up movement and the idle loop until UpdateNormal
    // clears it.
    isFiring = true;
    if (fireEffect.playAnimation && fireEffect.IsAnimationValid()) combinedAnimator.Play(fireEffect.animationParam, animationStateEntityFire);
}

void BattleUnit::NotifyHPChanged(BattleEntity* entity, int64_t negativeDelta) { onHPChanged.Invoke(this, entity, negativeDelta, m_IsPlayer); }

void BattleUnit::NotifyDamageDodged(BattleEntity* entity) { onDamageDodged.Invoke(this, entity, m_IsPlayer); }

void BattleUnit::NotifyEntityDestroyed(BattleEntity* entity) {
    // Darkens the glow before listeners hear of the loss, so they find the part without it.
    ResetBeAttackedEffect(entity);
    onEntityDestroy.Invoke(entity);
}

void BattleUnit::HandleAnimationEvent(const std::string& evtParam) {
    // Before Init there is no manager, and the event is dropped.
    if (battleManager) battleManager->HandleAnimationEvent(this, evtParam);
}

void BattleUnit::HandleFeedbackEffectEvent(const std::string& evtParam) {
    if (battleManager) battleManager->HandleFeedbackEffectEvent(this, evtParam);
}

}  // namespace Kestrune::Obj
