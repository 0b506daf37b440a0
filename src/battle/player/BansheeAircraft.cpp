/*
 * Switches the fighter between two forms and runs what each does to its HP. ChangeForm shows the
 * other form, offers the skill that leads back, starts or stops the drain, and raises the events
 * last. The drain is a routine held in dotRoutine; whatever ends the form or the fighter's life
 * stops it through StopDotEffect.
 */
#include "battle/player/BansheeAircraft.hpp"

#include "battle/parts/BattleEntity.hpp"
#include "engine/animation/StateMachine.hpp"
#include "engine/core/Numbers.hpp"

namespace Kestrune::Obj {

COMPONENT(BansheeAircraft, PlayerAircraft)

// --- Its forms -----------------------------------------------------------------------------------------

void BansheeAircraft::ReleaseActiveSkill(const std::shared_ptr<ActiveSkillData>&) { ChangeForm(); }

void BansheeAircraft::ChangeForm() {
    // Stopping first keeps two drains from ever running at once.
    StopDotEffect();
    if (mForm == FormType::Berserker) {
        Show(FormType::BloodSucker);
        OfferSkill(ActiveSkillId::Berserker, ActiveSkillId::BloodSucker);
    } else {
        Show(FormType::Berserker);
        OfferSkill(ActiveSkillId::BloodSucker, ActiveSkillId::Berserker);
        dotRoutine = StartRoutine(ApplyDotEffect());
    }
    onActiveSkillChanged.Invoke();
    onFormChanged.Invoke(mForm);
}

void BansheeAircraft::ResetForm() {
    StopDotEffect();
    if (mForm == FormType::Berserker) Show(FormType::BloodSucker);
}

void BansheeAircraft::Show(FormType form) {
    mForm = form;
    if (rootAnimator) rootAnimator->SetTrigger(form == FormType::Berserker ? "Player09Transform" : "Player09Reload");
}

// Offers the skill that leads back to the other form, once it has charged.
void BansheeAircraft::OfferSkill(ActiveSkillId offered, ActiveSkillId other) {
    if (const std::shared_ptr<ActiveSkillData>* skill = activeSkillDatas.Find(other)) (*skill)->enabled = false;
    const std::shared_ptr<ActiveSkillData>* skill = activeSkillDatas.Find(offered);
    // A fighter without the offered skill still has the other one disabled.
    if (!skill) return;
    (*skill)->enabled = true;
    (*skill)->cdElapsed = 0;
}

// --- What the forms do to the fighter --------------------------------------------------------------------

void BansheeAircraft::OnKillUnit() {
    const auto* config = InherentAssistSkillConfigAs<BansheeSkillConfig>();
    if (!config || mForm != FormType::BloodSucker || hp() <= 0) return;  // a shot that hits after the fighter's death heals nobody
    // The share is of the maximum, not of the HP left: a ratio of 0.02 with 1000 HP heals 20.
    Recover(TruncToLong(config->hpSuckRatio * float(hpMAX())));
}

Routine BansheeAircraft::ApplyDotEffect() {
    // At 1 HP the drain ends for good; healing later doesn't bring it back until the form changes
    // or the fighter revives.
    while (hp() > 1) {
        co_await Seconds(1);
        // Seconds in a pause or outside the battle pass without a loss.
        const int64_t loss = battleManager->IsPaused() || !battleManager->IsBattlingState() ? 0 : DotLoss();
        // HP may have dropped to 0 during the wait; DotLoss is then negative and is skipped.
        if (loss > 0) curEntity()->DamageDmmediate(loss, false, false);
    }
}

// Never takes the last point of HP.
int64_t BansheeAircraft::DotLoss() const {
    const auto* config = InherentAssistSkillConfigAs<BansheeSkillConfig>();
    if (!config || config->hpLosePerSec <= 0) return 0;
    const int64_t seconds = CeilToInt(1 / config->hpLosePerSec);  // after which all HP would be lost
    // With 1000 HP and a rate of 0.03, 1 / 0.03 rounds up to 34 seconds, so each takes 1000 / 34 =
    // 29. At 5 HP at most 4 go.
    return std::min(hpMAX() / seconds, hp() - 1);
}

void BansheeAircraft::StopDotEffect() {
    // dotRoutine is emptied before the stop, so a second call does nothing.
    if (const RoutineRef running = std::exchange(dotRoutine, nullptr)) running->Stop();
}

// --- Its life --------------------------------------------------------------------------------------------

void BansheeAircraft::ApplyReadyState() { ResetForm(); }

void BansheeAircraft::ApplyPreapareDestroyState() {
    PlayerAircraft::ApplyPreapareDestroyState();
    StopDotEffect();
}

void BansheeAircraft::Revival() {
    PlayerAircraft::Revival();
    // The drain was stopped before destruction, so a fighter still in this form needs a new one.
    if (mForm != FormType::Berserker) return;
    StopDotEffect();
    dotRoutine = StartRoutine(ApplyDotEffect());
}

void BansheeAircraft::Clear() {
    PlayerAircraft::Clear();
    ResetForm();
}

}  // namespace Kestrune::Obj
