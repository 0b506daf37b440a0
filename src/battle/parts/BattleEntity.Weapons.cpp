// How a part fires, and what is seen and heard of it.
#include "battle/parts/BattleEntity.hpp"
#include "battle/parts/DamageCalculator.hpp"
#include "battle/patterns/Emitter.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/FireWarningEffect.hpp"
#include "engine/audio/AudioSource.hpp"

namespace Kestrune::Obj {

// --- Its emitting systems ------------------------------------------------------------------------------

void BattleEntity::UpdateEmittingSysShooting() {
    const bool shoots = isRun && shooting && mHp > 0;  // a part that has lost its HP is silent, though its unit fights on
    for (const Ref<EmittingSystem>& system : m_EmittingSysList) {
        if (!system) continue;
        // Refreshed for manual guns too, though their routine is neither started nor stopped here.
        system->shootingEnabled = IsInBattleFrustum();
        if (system->m_manualShot) continue;
        // The gun's own state is compared with what is wanted, so this may be called every frame
        // and from SetRun, and a routine is started or stopped just when the two differ.
        if (system->shooting() && !shoots) {
            system->StopShotRoutine();
            mIsFirePreparing = mIsFireReleasing = false;  // nobody would end them, and the unit would stand still for good
            aimingGun = nullptr;
            RemoveAllFireEffects();
        }
        if (!system->shooting() && shoots) system->StartShotRoutine();
    }
}

void BattleEntity::SetShootingEnabled(bool value) {
    for (const Ref<EmittingSystem>& system : m_EmittingSysList)
        if (system) system->shootingEnabled = value;
}

void BattleEntity::AddManuaShootEmittingSys(int32_t index) {
    // From now on UpdateEmittingSysShooting leaves this gun's routine alone, even one that is
    // already running. Clear still stops it.
    if (EmittingSystem* system = GetEmittingSystem(index)) system->m_manualShot = true;
}

EmittingSystem* BattleEntity::GetEmittingSystem(int32_t index) const {
    // The cast turns a negative index into a huge one, so one comparison rejects both ends. An
    // empty slot gives null as well.
    return size_t(index) < m_EmittingSysList.size() ? m_EmittingSysList[size_t(index)].get() : nullptr;
}

void BattleEntity::SetEmittingPreset(int32_t index, std::shared_ptr<EmittingSystemPreset> emittingPreset) {
    EmittingSystem* system = GetEmittingSystem(index);
    if (!system) return;
    // The old preset's effects go first, or they would count against the limits of the new one.
    // The index fits because InitProperties makes one entry for each slot.
    RemoveFireEffects(fireEffects[size_t(index)]);
    system->SetPreset(std::move(emittingPreset));
}

std::shared_ptr<EmittingSystemPreset> BattleEntity::GetEmittingPreset(int32_t index) const {
    const EmittingSystem* system = GetEmittingSystem(index);
    return system ? system->m_preset : nullptr;
}

void BattleEntity::SetBulletProperties(BattleBullet* bullet, EmittingSystem* emittingSys) { DamageCalculator::SetBulletProperties(*bullet, *emittingSys, *this); }

void BattleEntity::OnFire(EmittingSystem* emittingSys, Emitter* emitter) {
    const FireEffect& fireEffect = emittingSys->m_preset->m_fireEffect;
    if (fireEffect.IsValid()) {
        if (fireEffect.useEffect && fireEffect.effectPrefab && !ShowFireEffect(*emittingSys, *emitter, fireEffect)) return;
        // The channel used last is handed in and replaced by the one that comes back, so the part
        // holds a single channel for GiveSoundChannelBack to return.
        if (effectPlayer() && !fireEffect.soundClip.empty()) curAudioSource = effectPlayer()->PlayMultipleSoundClipName(fireEffect.soundClip, curAudioSource.get());
    }
    mOwnerUnit->OnFire(this, fireEffect);
    // While one gun is being aimed, a shot from another must not end its preparation. With no gun
    // aimed, any shot raises the release flag.
    if (aimingGun && aimingGun != emittingSys) return;
    mIsFirePreparing = false;
    mIsFireReleasing = true;
}

void BattleEntity::GiveSoundChannelBack() {
    // The field is emptied first, so a channel is not given back twice when Clear follows
    // ToDestory.
    AudioSource* channel = std::exchange(curAudioSource, nullptr).get();
    if (effectPlayer() && channel) effectPlayer()->DespawnMultipleAudioSource(channel);
}

void BattleEntity::OnFireWarning(EmittingSystem*, Emitter* emitter) {
    const EmitterParams::WarningParam& warning = emitter->param().m_warningParam;
    if (!warning.m_effectPrefab || !effectPlayer()) return;
    BattleEffect* effect = effectPlayer()->PlayEffect(warning.m_effectPrefab.get(), nullptr, false);
    if (!effect) return;
    // The warning lasts as long as the emitter's settings say, whatever the effect's own length.
    effect->overridedDuration = warning.m_duration;
    if (auto* line = dynamic_cast<FireWarningEffect*>(effect)) line->SetTargets(emitter->shared_from_this(), objManagerProxy()->CurPlayer());
}

void BattleEntity::OnFireWarningFinish(EmittingSystem* emittingSys, Emitter*) {
    // From here until OnFireReleaseFinish the part stops turning to the player. If a second gun
    // finishes its warning meanwhile, it takes over as the aimed one.
    mIsFirePreparing = true;
    aimingGun = emittingSys;
}

void BattleEntity::OnFireReleaseFinish(EmittingSystem* emittingSys, Emitter*) {
    // The end of another gun's volley must not release the part while the aimed gun still needs it
    // to hold still.
    if (aimingGun && aimingGun != emittingSys) return;
    mIsFireReleasing = false;
    aimingGun = nullptr;
}

// --- What shows while it fires ---------------------------------------------------------------------------------

namespace {

Transform* AnchorOf(const FireEffect& fireEffect, const EmittingSystem& emittingSys, const Emitter& emitter) {
    // A slash stands for the gun itself, and other names are looked up below the gun. An empty or
    // unknown name falls back to the emitter's transform.
    if (fireEffect.effectAnchor == "/") return &emittingSys.transform();
    Transform* named = fireEffect.effectAnchor.empty() ? nullptr : emittingSys.transform().Find(fireEffect.effectAnchor);
    return named ? named : emitter.emitTransform();
}

// Shows the effect as large as it was made, however its parent is scaled.
void ShowUnscaled(Transform& effect) {
    // A parent scaled by 2 gives 0.5, which multiplies back to 1. A scale of 0 has no inverse and
    // leaves 1.
    const auto undo = [](float scale) { return scale != 0 ? 1 / scale : 1; };
    const Vector3 scale = effect.parent() ? effect.parent()->scale() : Vector3(1);
    effect.SetLocalScale({undo(scale.x), undo(scale.y), undo(scale.z)});
}

}  // namespace

// False if no further effect may show now: then this volley has no sound and no animation either.
bool BattleEntity::ShowFireEffect(EmittingSystem& emittingSys, Emitter& emitter, const FireEffect& fireEffect) {
    Transform* anchor = AnchorOf(fireEffect, emittingSys, emitter);
    if (emittingSys.ownerBullet()) {  // a blast's effect stays where the bullet hit, even if that bullet is fired again meanwhile
        // This effect is not entered in fireEffects, so it does not count towards the limit and
        // RemoveAllFireEffects leaves it alone.
        if (effectPlayer()) effectPlayer()->PlayEffect(fireEffect.effectPrefab.get(), anchor, false);
        return true;
    }
    FireEffects& shown = fireEffects[size_t(emittingSys.selfIndex)];
    // While a persistent effect shows, later volleys add none and do not lengthen its timer.
    if (fireEffect.isPersistent && !shown.effects.empty()) return false;
    // With a limit of 3 and three showing, the oldest is played anew and no fourth is made. A
    // limit of 0 or less sets no bound.
    if (fireEffect.effectMaxCount > 0 && int32_t(shown.effects.size()) >= fireEffect.effectMaxCount) {
        if (BattleEffect* oldest = shown.effects.front().get()) {
            ShowUnscaled(oldest->transform());  // the gun may have been folded when this effect began
            oldest->PlayParticle(true);
        }
        return false;
    }
    BattleEffect* effect = effectPlayer() ? effectPlayer()->PlayEffect(fireEffect.effectPrefab.get(), anchor, true) : nullptr;
    // With no effect to be had, the answer is still true, so sound and animation go on without it.
    if (!effect) return true;
    ShowUnscaled(effect->transform());
    effect->transform().SetLocalRotation(noRotation);
    shown.effects.push_back(effect);
    // With no duration the timer stays as it is, and the effect shows until it ends by itself or
    // is removed.
    if (fireEffect.isPersistent && fireEffect.duration > 0) shown.timer = fireEffect.duration;
    return true;
}

void BattleEntity::UpdateFireEffects(float deltaTime) {
    for (FireEffects& shown : fireEffects) {
        if (shown.timer > 0) {
            // Stopped at exactly 0, so that the removal below happens in this one step and the
            // outer test fails from then on.
            shown.timer = std::max(0.0f, shown.timer - deltaTime);
            if (shown.timer == 0 && !shown.effects.empty()) {
                if (BattleEffect* effect = shown.effects.front().get()) objManagerProxy()->RemoveEffect(effect);
                shown.effects.erase(shown.effects.begin());
            }
        }
        // Effects that have ended are dropped here, which makes room again under effectMaxCount
        // and for a new persistent one.
        std::erase_if(shown.effects, [](const Leased<BattleEffect>& effect) { return !effect || !effect->IsAlive(); });
    }
}

void BattleEntity::RemoveFireEffects(FireEffects& shown) {
    for (size_t i = shown.effects.size(); i-- > 0;)
        if (BattleEffect* effect = shown.effects[i].get()) objManagerProxy()->RemoveEffect(effect);
    shown.effects.clear();
}

void BattleEntity::RemoveAllFireEffects() {
    for (FireEffects& shown : fireEffects) RemoveFireEffects(shown);
}

}  // namespace Kestrune::Obj
