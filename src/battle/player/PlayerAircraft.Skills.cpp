// The fighter's skills, and what shows on it when something good has happened.
#include "battle/player/PlayerAircraft.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "engine/audio/AudioSource.hpp"

namespace Kestrune::Obj {

// --- Active skills -------------------------------------------------------------------------------------

void PlayerAircraft::InitInherentAssistSkill(const AssistSkillConfig* config) {
    inherentAssistSkillConfig = config;
    // The cooldown comes third here but last in ActiveSkillData, so the lambda puts the arguments
    // in the order that the aggregate needs.
    const auto add = [this](ActiveSkillId id, bool enabled, float cd, const std::string& activeIcon, const std::string& deactiveIcon) {
        AddActiveSkill(std::make_shared<ActiveSkillData>(ActiveSkillData{id, enabled, activeIcon, deactiveIcon, cd}));
    };
    // Both forms share one cooldown length, and just the second starts enabled, so
    // GetEnabledActiveSkill offers a single form at first.
    if (const auto* banshee = InherentAssistSkillConfigAs<BansheeSkillConfig>()) {
        add(ActiveSkillId::BloodSucker, false, banshee->transformCd, banshee->bloodFormActiveIcon, banshee->bloodFormDeactiveIcon);
        add(ActiveSkillId::Berserker, true, banshee->transformCd, banshee->berserkerFormActiveIcon, banshee->berserkerFormDeactiveIcon);
    }
    if (const auto* phantom = InherentAssistSkillConfigAs<PhantomSkillConfig>())
        add(ActiveSkillId::Phantom, true, phantom->phantomCd, phantom->phantomActiveIcon, phantom->phantomDeactiveIcon);
}

// A skill with an id that is already there replaces the old entry, along with its elapsed
// cooldown. The data must not be null, since its id is read here.
void PlayerAircraft::AddActiveSkill(std::shared_ptr<ActiveSkillData> data) { activeSkillDatas[data->id] = data; }

// If several skills are enabled, the first in the map's order wins.
std::shared_ptr<ActiveSkillData> PlayerAircraft::GetEnabledActiveSkill() const {
    for (const auto& [id, skill] : activeSkillDatas)
        if (skill->enabled) return skill;
    return nullptr;
}

// The argument is ignored: the phantom is looked up by its own id. Without that entry, or with a
// config of another kind, nothing is released.
void PlayerAircraft::ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>&) {
    const std::shared_ptr<ActiveSkillData>* phantom = activeSkillDatas.Find(ActiveSkillId::Phantom);
    const auto* config = InherentAssistSkillConfigAs<PhantomSkillConfig>();
    if (!phantom || !config) return;
    AddExtensionAircraft(config->phantomUnitRes, config);
    (*phantom)->cdElapsed = 0;
}

void PlayerAircraft::UpdateSkills(float deltaTime) {
    // Cooldowns count up, and only for enabled skills in a running battle; a disabled one keeps
    // what it has. The cap stops the count at cd: with cd 10, a step of 0.5 from 9.8 gives 10, not
    // 10.3.
    if (battleManager->IsBattlingState())
        for (const auto& [id, skill] : activeSkillDatas)
            if (skill->enabled) skill->cdElapsed = std::min(skill->cdElapsed + deltaTime, skill->cd);
    if (!isUltimateSkillReleasing) return;
    ultimateSkillTimer += deltaTime;
    // The ultimate's timer runs in whatever state the battle is. With a duration of 5 it ends on
    // the first step that brings the timer to 5 or more; without data it ends at once.
    if (ultimateSkillData && ultimateSkillTimer < ultimateSkillData->duration) return;
    ultimateSkillTimer = 0;
    ultimateSkillData = nullptr;
    isUltimateSkillReleasing = false;
}

// --- The ultimate skill ----------------------------------------------------------------------------------

void PlayerAircraft::ReleaseUltimateSkill(std::shared_ptr<UltimateSkillData> data) {
    // A request during a running ultimate is dropped, and the running one keeps its timer.
    if (isUltimateSkillReleasing) return;
    // This has to be set before FireUltimate, which reads the duration from it.
    ultimateSkillData = data;
    ultimateSkillTimer = 0;
    isUltimateSkillReleasing = true;
    if (data->def->id == UltimateSkillId::Laser) FireUltimate(EmittingPartType::UltimateLaser);
    if (data->def->id == UltimateSkillId::MegaBomb) FireUltimate(EmittingPartType::UltimateBomb);
    skillAudioSource = effectPlayer->PlayMultipleSound(data->soundClipPath, skillAudioSource.get());
}

void PlayerAircraft::PauseSkillSound(bool paused) {
    if (skillAudioSource) paused ? skillAudioSource->Pause() : skillAudioSource->Resume();
}

void PlayerAircraft::EndLaserSound() {
    // The kind of skill is read from ultimateSkillData, so this must run before that is reset, as
    // Clear does.
    if (skillAudioSource && ultimateSkillData && ultimateSkillData->def->id == UltimateSkillId::Laser) skillAudioSource->Stop();
}

void PlayerAircraft::FireUltimate(EmittingPartType part) {
    EmittingSystem* system = GetEmittingSystem(part);
    if (!system || !system->m_preset || system->m_preset->m_emitterQueues.empty()) return;
    // Only the first emitter of the preset gets the skill's duration as its lifetime. It is
    // written before the routine is reset and started; the check above matters because front()
    // needs a queue that isn't empty.
    system->m_preset->m_emitterQueues.front().m_emitParam.m_lifetime = ultimateSkillData->duration;
    system->ResetShotRoutine();
    if (!system->shooting()) system->StartShotRoutine();
}

// --- Effects on the fighter --------------------------------------------------------------------------------

void PlayerAircraft::PlayBufferEffect(std::string_view resName) {
    // The effect is attached to the fighter's transform and turned to face its way, if the player
    // returns one.
    if (BattleEffect* effect = effectPlayer->PlayEffect(resName, &transform(), true)) effect->transform().SetRotation(LookRotation(transform().forward()));
}

// The name is copied into a string because the routine goes on after this call has returned, when
// the caller's text may be gone.
void PlayerAircraft::PlayBufferEffect(std::string_view resName, float delay) { StartRoutine(PlayBufferEffectLater(std::string(resName), delay)); }

void PlayerAircraft::DelayPlayBufferEffect(std::shared_ptr<std::vector<std::string>> resNames) { StartRoutine(PlayBufferEffects(std::move(resNames))); }

Routine PlayerAircraft::PlayBufferEffectLater(std::string resName, float delay) {
    co_await Seconds(delay);
    PlayBufferEffect(resName);
}

Routine PlayerAircraft::PlayBufferEffects(std::shared_ptr<std::vector<std::string>> resNames) {
    // The list is looked at again after each wait, so names added meanwhile still get their turn.
    // Three names play at about 0, 1 and 2 seconds. Each is erased before the wait, so front() is
    // then the next one.
    while (!resNames->empty()) {
        effectPlayer->PlayEffect(resNames->front(), &transform(), true);
        resNames->erase(resNames->begin());
        co_await Seconds(1);
    }
}

}  // namespace Kestrune::Obj
