/*
 * Copies the battle's counters to the display and plays the wave and level-up effects. Each
 * counter remembers what was last written, and Renew lets a text be rebuilt only on a change.
 * UpdateFinishWay stores how the wave ends, which UpdateKills then reads to choose between
 * countdown and kills. Experience works differently: ExpInfo stores new values at once, but while
 * the full-bar effect plays, UpdateLevelUp holds back their display.
 */
#include <cmath>

#include "app/screens/battle/hud/BattleVC.hpp"
#include "engine/animation/Tween.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

// Whether a value has changed since it was last written to a text.
static bool Renew(int32_t& last, int32_t value) {
    if (last == value) return false;
    last = value;
    return true;
}

void BattleVC::UpdateItems() {
    const bool isNormal = battleData().IsNormalStage();
    const int32_t stars = battleData().ItemCount(isNormal ? ItemType::Star : ItemType::BattleStar);
    if (Renew(lastStarCount, stars)) starText->text = std::to_string(stars);
    if (isNormal) return;
    const int32_t diamonds = Properties().userDataProxy->DiamondCount();
    if (Renew(lastDiamondCount, diamonds)) diamondText->text = std::to_string(diamonds);
    const IBattleManager& stage = *Properties().battleManager;
    // Diamonds show only while the player is choosing in the store; alpha hides the group without
    // switching its object off.
    diamondGroup->alpha = stage.GetCurrState() == StageState::WaitSkillSelect && stage.currRewardSource() == RewardSource::Store ? 1.0f : 0.0f;
}

void BattleVC::UpdateButtons() {
    const bool isShown = Properties().battleManager->GetCurrState() != StageState::WaitSkillSelect;
    battleRoot->Get<CanvasGroup>()->FadeTowards(battleRoot->enabled());
    // Called on a change only; SetLeftButtonGroupVisible records the new state in
    // isShowSkillBtnGroup.
    if (isShown != isShowSkillBtnGroup) SetLeftButtonGroupVisible(isShown);
}

void BattleVC::UpdateFinishWay() {
    const StageData::WaveFinishWay way = battleData().currWaveFinishWay();
    if (way == lastWaveFinishWay) return;
    lastWaveFinishWay = way;
    killIconImage->sprite = way == StageData::WaveFinishWay::Countdown ? timeIconSprite : killIconSprite;
    killText->SetEnabled(way != StageData::WaveFinishWay::Countdown);
    // Both ways write to battleKillText, so an unchanged number would otherwise leave the other
    // way's text standing.
    lastKillCount = lastWaveTimeLeft = nothing;  // so that the texts are written anew
}

void BattleVC::UpdateKills() {
    const Data::BattleData& battle = battleData();
    if (lastWaveFinishWay == StageData::WaveFinishWay::Countdown) {
        // The time left is held at 0 once the wave overruns, and rounded to whole seconds: 30
        // minus 12.4 gives 17.6, shown as 18.
        const int32_t left = int32_t(std::nearbyint(std::max(0.0f, battle.currWaveDuration() - battle.waveElapsedTime)));
        if (Renew(lastWaveTimeLeft, left)) battleKillText->text = TextLocalization::FormatLocalization("battle_time", left);
        return;
    }
    // Both Renew calls must run, as the text uses both stored numbers. Joining them with || would
    // skip the second whenever the first had changed.
    const bool changed = Renew(lastKillCount, battle.enemykilledOfWave);
    if (!Renew(lastEnemyCount, battle.enemyTotalsOfWave) && !changed) return;
    killText->text = TextLocalization::FormatLocalization("battle_kill_count", lastKillCount, lastEnemyCount);
    battleKillText->text = killText->text;
}

void BattleVC::UpdateWaves() {
    const Data::BattleData& battle = battleData();
    // The index starts at 0, the shown wave at 1.
    const bool changed = Renew(lastWaveCount, battle.currWaveIndex + 1);
    if (!Renew(lastWaveMaxCount, battle.waveTotals) && !changed) return;
    waveText->text = battle.IsNormalStage() ? TextLocalization::FormatLocalization("battle_wave_count", lastWaveCount, lastWaveMaxCount)
                                            : TextLocalization::FormatLocalization("infinite_battle_wave_count", lastWaveCount);
    battleWaveText->text = waveText->text;
    // The index matches for the whole wave, so without the check on changed a new total could
    // celebrate again. A best of 0 celebrates nothing.
    if (const int32_t best = Properties().userTopWave; changed && best > 0 && battle.currWaveIndex == best + 1) CelebrateRecord();
}

// The player has never got this far before.
void BattleVC::CelebrateRecord() { Tween::Scale(battleWaveText->transform(), 1, 0.8f).SetEase(Ease::OutBack).From(Vector3(1.8f)); }

void BattleVC::ShowWaveInfo(const StageData::WaveTemplate* wave) {
    using enum StageData::WaveType;
    const StageData::WaveType type = wave->waveType;
    if (type == Surprise || type == Store || type == SurprisePlus) Announce("battle_supply_info", supplySound);
    else if (type == Boss || type == FinalBoss) Announce("battle_boss_info", warningSound);
    // Rewound first, so the announcement starts from its beginning even if the last one is still
    // playing.
    waveInfoAnimation->Rewind();
    waveInfoAnimation->Play();
}

void BattleVC::Announce(std::string_view key, const std::shared_ptr<SoundClip>& sound) {
    waveInfoText->text = TextLocalization::GetLocalization(key);
    AudioManager::Sound(sound);
}

// --- Experience -----------------------------------------------------------------------------------------------------------------

void BattleVC::ExpInfo(int32_t exp, int32_t expMax, int32_t level, bool isLevelup) {
    if (isLevelup) {
        // The fields still hold the old level here, so this must come before they are overwritten.
        // Going from level 3 with a maximum of 100 to 20 of 150 at level 4, the bar first shows
        // 100 of 100 at level 3.
        UpdateBattleExpDisplay(battleExpMax, battleExpMax, battleLevel);
        battleExpFullEffect->object().SetActive(true);
        battleExpFullEffect->Play(0);
        expFullEffectTimer = 0;
        expFullEffectPlaying = true;
    }
    battleExp = exp;
    battleExpMax = expMax;
    battleLevel = level;
    // During the effect the values are just stored, and UpdateLevelUp shows the latest of them
    // when it ends.
    if (!expFullEffectPlaying) UpdateBattleExpDisplay(exp, expMax, level);
}

void BattleVC::UpdateBattleExpDisplay(int32_t exp, int32_t expMax, int32_t level) {
    // A maximum of 0 gives an empty bar instead of a division by zero.
    battleExpSlider->SetValue(expMax > 0 ? float(exp) / float(expMax) : 0);
    battleLvText->SetDynamic(level);
}

void BattleVC::UpdateLevelUp(float deltaTime) {
    if (!expFullEffectPlaying) return;
    expFullEffectTimer += deltaTime;
    // The effect lasts as long as its own duration; another level-up meanwhile sets the timer back
    // to 0 and extends it.
    if (expFullEffectTimer < battleExpFullEffect->duration()) return;
    expFullEffectPlaying = false;
    battleExpFullEffect->object().SetActive(false);
    UpdateBattleExpDisplay(battleExp, battleExpMax, battleLevel);
}

}  // namespace Kestrune::UI
