// Plays a pattern for a part of a unit, or for a blast bullet that has hit. It steps through the pattern's entries and has
// an emitter for each; the owner's buffs change their numbers, speeds and pauses. The owner starts and stops it, unless it
// is manual, and is told when it fires and warns.
#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "battle/IBattleEntity.hpp"
#include "battle/patterns/EmittingSystemPreset.hpp"
#include "config/tables/ShooterBuff.hpp"
#include "engine/core/Event.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune::BattleCore {

class EmittingSystem : public Component {
public:
    MEMBER_ENUM(UpdateStep, StartDelay, StartShot, WaitDelay, UpdateIndex, FinishShot)

    bool m_manualShot = false;    // the owner never starts or stops it: a clip or code does
    int32_t m_shooterBuffId = 0;  // a buff from the tables
    std::shared_ptr<EmittingSystemPreset> m_preset;
    Event<> m_shotRoutineFinishedCallbackEvents;
    bool shotTrigger = false;  // a clip switches it on to start the pattern
    FIELDS(m_manualShot, m_shooterBuffId, m_preset, m_shotRoutineFinishedCallbackEvents, shotTrigger)
    OPTIONAL(m_preset)

    // --- For its owner -------------------------------------------------------------------------------
    void SetOwners(BattleUnit* unit, BattleEntity* entity, BattleBullet* bullet);
    int32_t selfIndex = 0;        // among the owner's systems
    bool shootingEnabled = true;  // off while the owner is out of view: the whole system stands still
    void AddBuff(const ShooterBuff& buff) { m_buff.Add(buff); }
    void ClearBuff() { m_buff.Clear(); }
    const ShooterBuff& buff() const { return m_buff; }

    void StartShotRoutine();
    void StartShotRoutine(float startDelay);
    void StopShotRoutine();
    void PauseShotRoutine();
    void ResetShotRoutine();                                          // starts again from the first entry, if it plays
    void SetPreset(std::shared_ptr<EmittingSystemPreset> newPreset);  // stays until the owner is cleared
    void RestorePreset();                                             // back to the pattern of its template
    void Clear();                                                     // takes its chains and beams off the screen
    bool shooting() const { return m_shooting; }

    BattleEntity* ownerEntity() const { return m_ownerEntity.get(); }
    BattleBullet* ownerBullet() const { return m_ownerBullet.get(); }
    BattleUnit* ownerUnit() const;
    bool isPlayer() const;
    bool useBulletSpeedOffset() const;
    float atkAddition() const { return m_preset->m_atkAddition; }

    // --- For the updater -----------------------------------------------------------------------------
    bool isIdle() const { return !shootingEnabled || !m_shooting; }
    void UpdateShot(float deltaTime);  // one pass over the entries at most, however short their pauses have become
    void UpdateAllEmitters();

    // --- For emitters and bullets ---------------------------------------------------------------------
    float BuffedBulletSpeed(float speed) const;  // what buffs add to this speed
    int32_t BuffedBulletNum(int32_t num) const;
    int32_t BuffedBulletWayNum(int32_t num) const;
    float BuffedBetweenDelay(float delay) const;
    float BuffedEmitDelay(float delay) const;
    float GetLockingDistance() const { return m_buff.lockingDis; }

    IBattleEntity* GetLockTarget(EmitterParams::LockTargetPattern pattern);  // another target at each call, until the volley is out
    static const Ref<IBattleEntity>& GetHomingTarget(const BattleBulletBase& bullet);

    void SetBulletProperties(BattleBullet* bullet);
    void OnFire(Emitter* emitter);
    void OnFireWarning(Emitter* emitter);
    void OnFireWarningFinish(Emitter* emitter);
    void OnFireReleaseFinish(Emitter* emitter);

    int32_t EmitterIndexOf(const Emitter* emitter) const;  // -1: the emitter isn't one of its own
    static int32_t NextEmitterId() { return ++lastEmitterId; }

    // --- Hooks ---------------------------------------------------------------------------------------
    void OnEnable() override;
    void OnDisable() override;
    void OnAnimated() override;

private:
    friend class EmittingUpdater;

    void InitEmitters();
    void FinishedAllShot();
    Emitter& nowEmitter() const { return *m_emitterObjList[size_t(m_nowIndex)]; }
    bool UpdateStartDelay(float deltaTime);  // these two return whether the routine goes on within the same call
    void StartNowEmitter();
    bool UpdateWaitDelay(float deltaTime);
    void GoToNextEntry();
    int32_t DrawEntry();
    void DealEntries();
    void FinishShot();

    static inline int32_t lastEmitterId = 0;

    bool m_shooting = false;
    UpdateStep m_updateStep = UpdateStep::StartDelay;
    int32_t m_nowIndex = 0;              // of the entry whose turn it is
    int32_t m_comingIndex = -1;          // of the next one, which may have to warn already; -1: the pattern ends
    std::vector<int32_t> m_entriesLeft;  // the entries of this round that are left after these two
    float m_delayTimer = 0;
    bool lastShotTrigger = false;
    std::vector<std::shared_ptr<Emitter>> m_emitterObjList;  // one for each entry; bullets in flight keep theirs when it is replaced
    Ref<Animation> emitterAnimation;
    bool m_hasWarned = false;  // that its pattern is refused: the owner tries to start it in every frame

    Ref<BattleUnit> m_ownerUnit;
    Ref<BattleEntity> m_ownerEntity;
    Ref<BattleBullet> m_ownerBullet;  // a blast bullet
    std::vector<Ref<IBattleEntity>> lockingExcludes;
    int32_t m_updaterIndex = -1;  // -1: not registered
    ShooterBuff m_buff;
    std::optional<std::shared_ptr<EmittingSystemPreset>> m_replacedPreset;  // the template's pattern, while another one replaces it
};

}  // namespace Kestrune::BattleCore
