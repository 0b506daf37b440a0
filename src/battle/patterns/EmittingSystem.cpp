/*
 * Plays a pattern: it makes an emitter for each entry of the preset and starts them in turn, with
 * pauses between. StartShotRoutine draws the first entries; UpdateShot then steps through start
 * delay, shot, wait and next entry until the pattern ends or a new round begins. Volleys and
 * warnings are reported to the owning part, whose attributes, together with the system's own buff,
 * change counts, speeds and delays. OnEnable and SetPreset register the system with
 * EmittingUpdater, and OnDisable takes it off.
 */
#include "battle/patterns/EmittingSystem.hpp"

#include <algorithm>
#include <numeric>

#include "battle/bullets/BattleBullet.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "battle/patterns/StandardEmitter.hpp"
#include "battle/units/BattleUnit.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"

namespace Kestrune::BattleCore {

COMPONENT(EmittingSystem, Component)

void EmittingSystem::OnEnable() {
    // Without a preset there is nothing to update; SetPreset registers the system once it gets
    // one.
    if (m_preset) EmittingUpdater::instance()->AddShot(this);
}

void EmittingSystem::OnDisable() {
    m_shooting = false;
    if (EmittingUpdater* updater = EmittingUpdater::instance()) updater->RemoveShot(this);
}

void EmittingSystem::OnAnimated() {
    // Acts on a change of the trigger, not on its value, so a clip that holds it on starts one
    // shot. The change is noted even if the part can't fire now, and isn't made up for later.
    if (shotTrigger == lastShotTrigger) return;
    lastShotTrigger = shotTrigger;
    if (!shotTrigger || !m_ownerEntity || !m_ownerEntity->GetRun() || m_ownerEntity->IsDestroy()) return;
    ResetShotRoutine();
    // The reset has already started a system anew if it was shooting; this is for one that was
    // idle.
    if (!m_shooting) StartShotRoutine();
}

// --- Its owners ------------------------------------------------------------------------------------------

void EmittingSystem::SetOwners(BattleUnit* unit, BattleEntity* entity, BattleBullet* bullet) {
    m_ownerUnit = unit;
    m_ownerEntity = entity;
    m_ownerBullet = bullet;
}

BattleUnit* EmittingSystem::ownerUnit() const { return m_ownerEntity ? m_ownerEntity->ownerUnit() : nullptr; }

bool EmittingSystem::isPlayer() const {
    const BattleUnit* unit = ownerUnit();
    return unit && unit->isPlayer();
}

bool EmittingSystem::useBulletSpeedOffset() const {
    const BattleUnit* unit = ownerUnit();
    return unit && unit->useBulletSpeedOffset();
}

void EmittingSystem::SetBulletProperties(BattleBullet* bullet) {
    if (m_ownerEntity) m_ownerEntity->SetBulletProperties(bullet, this);
    // 0 stands for no spared object, when the system isn't carried by a bullet.
    bullet->sparedObjectId = m_ownerBullet ? m_ownerBullet->lastCollidedObjectId() : 0;
}

void EmittingSystem::OnFire(Emitter* emitter) {
    // Locked targets are excluded only within one volley; the next may choose the same enemies
    // again.
    lockingExcludes.clear();
    if (m_ownerEntity) m_ownerEntity->OnFire(this, emitter);
}

void EmittingSystem::OnFireWarning(Emitter* emitter) {
    if (m_ownerEntity) m_ownerEntity->OnFireWarning(this, emitter);
}

void EmittingSystem::OnFireWarningFinish(Emitter* emitter) {
    if (m_ownerEntity) m_ownerEntity->OnFireWarningFinish(this, emitter);
}

void EmittingSystem::OnFireReleaseFinish(Emitter* emitter) {
    if (m_ownerEntity) m_ownerEntity->OnFireReleaseFinish(this, emitter);
}

// --- Emitters ----------------------------------------------------------------------------------------------

void EmittingSystem::InitEmitters() {
    if (!m_preset) return;
    // The pointer leads to one entry but shares ownership of the whole preset, so an emitter held
    // by a bullet in flight can still read its entry after the pattern is replaced.
    for (const EmitterParams::EmitterQueue& entry : m_preset->m_emitterQueues)
        m_emitterObjList.push_back(std::make_shared<StandardEmitter>(NextEmitterId(), std::shared_ptr<const EmitterParams::Param>(m_preset, &entry.m_emitParam), this));

    if (!m_preset->m_useEmitterAnimation || !m_preset->m_emitterAnimationClip) return;
    if (!emitterAnimation) emitterAnimation = &object().Add<Animation>();
    emitterAnimation->AddClip(m_preset->m_emitterAnimationClip);
    emitterAnimation->clip = m_preset->m_emitterAnimationClip;
}

void EmittingSystem::RestorePreset() {
    if (!m_replacedPreset) return;
    // The saved preset is cleared after SetPreset, not before; otherwise SetPreset would save the
    // pattern that is being taken away.
    SetPreset(*m_replacedPreset);
    m_replacedPreset.reset();
}

void EmittingSystem::SetPreset(std::shared_ptr<EmittingSystemPreset> newPreset) {
    // Only the first replacement saves the pattern: after A, B and C, RestorePreset brings back A.
    // A missing pattern is saved too, so restoring can also leave the system without one.
    if (!m_replacedPreset) m_replacedPreset = m_preset;
    const bool wasShooting = std::exchange(m_shooting, false);
    // The old emitters must end their shots and clear their chains before the list lets go of
    // them.
    FinishedAllShot();
    m_emitterObjList.clear();
    m_preset = std::move(newPreset);
    m_hasWarned = false;
    if (!m_preset) return;
    if (isActiveAndEnabled()) EmittingUpdater::instance()->AddShot(this);
    InitEmitters();
    if (wasShooting) StartShotRoutine();
}

void EmittingSystem::FinishedAllShot() {
    for (const std::shared_ptr<Emitter>& emitter : m_emitterObjList) {
        // Emitters that aren't shooting get this too, so their finished event can come without a
        // shot.
        emitter->FinishedShot();
        emitter->m_warningStep = WarningStep::Idle;  // so that its next shot is announced again
    }
    Clear();
}

void EmittingSystem::Clear() {
    if (emitterAnimation) emitterAnimation->Stop();
    for (const std::shared_ptr<Emitter>& emitter : m_emitterObjList) emitter->Clear();
}

void EmittingSystem::UpdateAllEmitters() {
    // Goes by index and tests the size each time, because an emitter's update can replace the
    // list.
    for (size_t i = 0; i < m_emitterObjList.size() && !isIdle(); ++i) {
        const std::shared_ptr<Emitter> emitter = m_emitterObjList[i];  // keeps the emitter alive: its owner may change the pattern when it fires
        emitter->Update();
    }
}

// Gives -1 for an emitter of a pattern that has since been replaced.
int32_t EmittingSystem::EmitterIndexOf(const Emitter* emitter) const {
    const auto found = std::find_if(m_emitterObjList.begin(), m_emitterObjList.end(), [emitter](const auto& own) { return own.get() == emitter; });
    return found == m_emitterObjList.end() ? -1 : int32_t(found - m_emitterObjList.begin());
}

// --- Starting and stopping -----------------------------------------------------------------------------------

void EmittingSystem::StartShotRoutine() {
    if (m_preset) StartShotRoutine(std::max(m_preset->m_startDelay, 0.0f));
}

void EmittingSystem::StartShotRoutine(float startDelay) {
    if (m_emitterObjList.empty()) InitEmitters();
    if (m_emitterObjList.empty()) return;
    const auto takesTime = [this](const EmitterParams::EmitterQueue& entry) { return BuffedEmitDelay(entry.m_afterDelay) > 0; };
    // Judged by the buffed pauses, so a buff can also bring a looping pattern here. It is logged
    // once until the preset changes.
    if (m_preset->m_loop && std::none_of(m_preset->m_emitterQueues.begin(), m_preset->m_emitterQueues.end(), takesTime)) {
        if (!std::exchange(m_hasWarned, true)) Log::Warning("Cannot shot because loop is true and all AfterDelay of ShotList is zero.");
        return;
    }
    if (m_shooting) return Log::Warning("Already shooting.");

    m_shooting = true;
    m_delayTimer = startDelay;
    m_updateStep = startDelay > 0 ? UpdateStep::StartDelay : UpdateStep::StartShot;
    DealEntries();
    // Two entries are drawn ahead, so that the coming one can warn while the present one waits. Of
    // entries 0, 1 and 2 in order, 0 is now, 1 is coming and 2 is left; a single entry without a
    // loop has -1 as coming.
    m_nowIndex = DrawEntry();
    m_comingIndex = DrawEntry();
}

void EmittingSystem::StopShotRoutine() {
    // Cleared first, or the reset would start the routine again.
    m_shooting = false;
    ResetShotRoutine();
}

// Unlike a stop, this neither ends the emitters' shots nor clears their chains and warnings.
void EmittingSystem::PauseShotRoutine() {
    m_shooting = false;
    if (emitterAnimation) emitterAnimation->Stop();
}

void EmittingSystem::ResetShotRoutine() {
    if (emitterAnimation) emitterAnimation->ResetPose();
    FinishedAllShot();
    // The flag must be off before the restart, which otherwise gives up as already shooting.
    if (std::exchange(m_shooting, false)) StartShotRoutine();
}

// --- The routine -----------------------------------------------------------------------------------------------

// Entries without a pause follow each other within the call. Buffs may have taken the last pause away from a pattern that
// loops: after a whole round it waits for the next frame.
void EmittingSystem::UpdateShot(float deltaTime) {
    for (size_t round = 0; round <= m_emitterObjList.size() && !isIdle(); ++round) {
        if (m_updateStep == UpdateStep::StartDelay && !UpdateStartDelay(deltaTime)) return;
        if (m_updateStep == UpdateStep::StartShot) StartNowEmitter();
        if (m_updateStep == UpdateStep::WaitDelay && !UpdateWaitDelay(deltaTime)) return;
        if (m_updateStep == UpdateStep::UpdateIndex) GoToNextEntry();
        if (m_updateStep == UpdateStep::FinishShot) return FinishShot();
    }
}

bool EmittingSystem::UpdateStartDelay(float deltaTime) {
    if (m_delayTimer > 0) {
        // The timer runs down here: with a start delay of 3 and a warning time of 2, the warning
        // begins once 1 second is left behind. The shot itself waits for the first update that
        // finds the timer at 0 or below.
        if (m_delayTimer <= nowEmitter().WarningTime()) nowEmitter().BeginWarning();
        m_delayTimer -= deltaTime;
        return false;
    }
    m_updateStep = UpdateStep::StartShot;
    return true;
}

void EmittingSystem::StartNowEmitter() {
    // An emitter still busy with its last shot isn't started again; it carries on, and the pause
    // is counted as usual.
    if (!nowEmitter().shooting()) nowEmitter().Shot();
    if (m_preset->m_useEmitterAnimation && emitterAnimation) {
        emitterAnimation->Rewind();
        emitterAnimation->Play();
    }
    m_delayTimer = 0;
    m_updateStep = UpdateStep::WaitDelay;
}

bool EmittingSystem::UpdateWaitDelay(float deltaTime) {
    // Worked out anew each frame, so a buff that changes during the pause counts at once.
    const float delay = BuffedEmitDelay(m_preset->m_emitterQueues[size_t(m_nowIndex)].m_afterDelay);
    if (delay > 0 && m_delayTimer < delay) {
        Emitter* coming = m_comingIndex >= 0 ? m_emitterObjList[size_t(m_comingIndex)].get() : nullptr;
        // Here the timer runs up: with a pause of 5 and a warning time of 2, the warning begins at
        // 3. With a warning time of 0 the test can't pass, as the timer is still below the pause.
        if (coming && !coming->shooting() && m_delayTimer >= delay - coming->WarningTime()) coming->BeginWarning();
        m_delayTimer += deltaTime;
        return false;
    }
    // Time beyond the pause is dropped, not carried into the next one.
    m_delayTimer = 0;
    m_updateStep = UpdateStep::UpdateIndex;
    return true;
}

void EmittingSystem::GoToNextEntry() {
    m_updateStep = m_comingIndex >= 0 ? UpdateStep::StartShot : UpdateStep::FinishShot;
    if (m_comingIndex < 0) return;
    m_nowIndex = m_comingIndex;
    m_comingIndex = DrawEntry();
}

// Each entry comes once a round, in the pattern's order or at random. -1: the pattern ends.
int32_t EmittingSystem::DrawEntry() {
    if (m_entriesLeft.empty() && m_preset->m_loop) DealEntries();
    if (m_entriesLeft.empty()) return -1;
    // The upper end must be exclusive, or the draw could point past the list. At random, the last
    // entry of one round can also be the first of the next.
    const auto drawn = m_entriesLeft.begin() + (m_preset->m_atRandom ? Random::Range(0, int32_t(m_entriesLeft.size())) : 0);
    const int32_t entry = *drawn;
    m_entriesLeft.erase(drawn);
    return entry;
}

void EmittingSystem::DealEntries() {
    m_entriesLeft.resize(m_emitterObjList.size());
    std::iota(m_entriesLeft.begin(), m_entriesLeft.end(), 0);
}

void EmittingSystem::FinishShot() {
    // Off before the event, so that a listener can start the routine again.
    m_shooting = false;
    m_shotRoutineFinishedCallbackEvents.Invoke();
}

// --- Buffs -------------------------------------------------------------------------------------------------------

namespace {

// Adds the cut share: 10 with 0.25 and 0.1 gains 3 and becomes 13. One positive share is enough
// for a negative one to count as well: 0.25 and -0.5 turn 10 into 8. The saturating sum keeps a
// count of INT32_MAX from wrapping round.
int32_t Raised(int32_t count, float share, float otherShare) {
    return share > 0 || otherShare > 0 ? SaturatingAdd(count, TruncToInt((share + otherShare) * float(count))) : count;
}

// Amounts to delay / rate: 0.5 seconds at a rate of 1.25 become 0.4. A delay that buffs have
// pushed to 0 or below gives 0 and never reaches the division.
float Quickened(float delay, float rate) { return delay <= 0 ? 0 : 1 / ((1 / delay) * rate); }

}  // namespace

// Gives what is to be added, not the final speed: for speed 10, flat bonuses of 1 and 2 and a
// share of 0.1 give 4. A negative share is ignored.
float EmittingSystem::BuffedBulletSpeed(float speed) const {
    if (!m_ownerEntity) return 0;
    const BattleAttribute& owner = m_ownerEntity->GetAttribute();
    return m_buff.bulletSpeed + owner.bulletSpeed + (owner.bulletSpeedP > 0 ? owner.bulletSpeedP * speed : 0);
}

int32_t EmittingSystem::BuffedBulletNum(int32_t num) const { return m_ownerEntity ? Raised(num, m_buff.bulletNumP, m_ownerEntity->GetAttribute().bulletNumP) : num; }
int32_t EmittingSystem::BuffedBulletWayNum(int32_t num) const {
    return m_ownerEntity ? Raised(num, m_buff.bulletWayNumP, m_ownerEntity->GetAttribute().bulletWayNumP) : num;
}

float EmittingSystem::BuffedBetweenDelay(float delay) const {
    if (!m_ownerEntity) return delay;
    const BattleAttribute& owner = m_ownerEntity->GetAttribute();
    return Quickened(owner.cooldown + delay + m_buff.cooldown, owner.atkRate + 1 + m_buff.atkRate);
}

float EmittingSystem::BuffedEmitDelay(float delay) const {
    if (!m_ownerEntity) return delay;
    const BattleAttribute& owner = m_ownerEntity->GetAttribute();
    // Flat changes come before the rate, and the two rates add up: a pause of 1 with loop delays
    // of 0.5 and 0.5 and rates of 0.5 and 0.5 is 2 / 2 = 1.
    return Quickened(owner.loopDelay + delay + m_buff.loopDelay, owner.loopRate + 1 + m_buff.loopRate);
}

// --- Targets -------------------------------------------------------------------------------------------------------

IBattleEntity* EmittingSystem::GetLockTarget(EmitterParams::LockTargetPattern) {
    if (!m_ownerEntity) return nullptr;
    IBattleEntity* target = m_ownerEntity->GetClosestTarget(m_buff.lockingDis, &lockingExcludes, false);
    // Remembered until OnFire, so the next bullet of this volley looks for another enemy; null
    // once none is left in range.
    if (target) lockingExcludes.push_back(target);
    return target;
}

// The target is the updater's, shared by all bullets of a side, and the reference is to the
// updater's own field, so its value can change later.
const Ref<IBattleEntity>& EmittingSystem::GetHomingTarget(const BattleBulletBase& bullet) {
    const EmittingUpdater& updater = *EmittingUpdater::instance();
    return bullet.isPlayerBullet ? updater.GetHomingEnemy() : updater.player;
}

}  // namespace Kestrune::BattleCore
