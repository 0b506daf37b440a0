// The battle's display ("BattleView"): what the player has and what threatens him, from the tap that begins the fight to its end.
// The stage opens the display with a new record, which holds all that it shows and asks for.
// The sources: BattleVC.cpp how it is shown and the prompt at the start, BattleVC.Counters.cpp what it reads each frame,
// BattleVC.Units.cpp units, HP and skills.
#pragma once
#include <vector>

#include "app/screens/battle/hud/ActiveSkillButton.hpp"
#include "app/screens/battle/hud/BattleVCProperties.hpp"
#include "app/screens/battle/hud/MissInfo.hpp"
#include "app/screens/battle/hud/PlayerUnitInfo.hpp"
#include "app/screens/battle/hud/UltimateSkillButtonSimple.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "battle/units/BattleEffect.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/audio/SoundClip.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/physics/Collider.hpp"
#include "stage/model/BattleData.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune::UI {

class BattleVC : public AWindowController<BattleVCProperties> {
public:
    // How the edges turn red: a flash after a hit, a pulse when little HP is left.
    struct InjureWarningParam {
        float graphicAlpha = 0.5f;
        float fadeDur = 0.3f, dur = 0.3f;
        float continuousDur = 0.6f;
        FIELDS(graphicAlpha, fadeDur, dur, continuousDur)
    };

    void EnterBattle();  // what a tap on the prompt does

    void Update() override { Refresh(); }
    Button* BackButton() const override { return menuBtn.get(); }

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;

private:
    // --- Showing
    void Subscribe();
    void Reset();
    void ResetCounters();
    void Refresh();

    // --- The prompt on the fighter
    void BattleState(int32_t state);
    void UpdatePrompt();
    void PositionEnterGroup(bool now);
    void RestartPrompt();
    void FinishPrompt();
    bool IsPromptTouched() const;

    // --- Counters
    void UpdateItems();
    void UpdateFinishWay();
    void UpdateKills();
    void UpdateWaves();
    void CelebrateRecord();
    void UpdateButtons();
    void UpdateLevelUp(float deltaTime);
    void ShowWaveInfo(const StageData::WaveTemplate* wave);
    void Announce(std::string_view key, const std::shared_ptr<SoundClip>& sound);
    void ExpInfo(int32_t exp, int32_t expMax, int32_t level, bool isLevelup);
    void UpdateBattleExpDisplay(int32_t exp, int32_t expMax, int32_t level);

    // --- Units
    void Runaway(bool isRunaway);
    void AddBattleUnitInfo(BattleUnit* unit);
    BattleUnitInfoBase& TemplateFor(const BattleUnit& unit) const;
    void IntroducePlayer(PlayerAircraft& fighter, BattleUnitInfoBase& info);
    void UpdateUnitInfo(float deltaTime);
    void UnitHPInfo(BattleUnit* unit, BattleEntity* entity, int64_t lost, bool isPlayer);
    void UnitDamageDodgedInfo(BattleUnit* unit, BattleEntity* entity, bool isPlayer);
    void UpdatePlayerHpDisplay(bool isInjured);
    void FeelFirstInjury();
    Vector2 PointOf(const BattleUnit& unit) const;

    // --- Skills
    void SetLeftButtonGroupVisible(bool visible);
    void SetActiveSkillBtn();
    void OnClickActiveSkillBtn(const std::shared_ptr<ActiveSkillData>& skill) { Properties().releasetActiveSkillAction(skill); }
    void OnActiveSkillChanged() { SetActiveSkillBtn(); }
    void OnUltimateDataSet();  // the button shows only if the battle has an ultimate skill
    void OnUltimatePowerChanged(float) { ultimateSkillBtn->UpdateProgress(true); }

    Data::BattleData& battleData() const { return *Properties().battleData; }
    int32_t CurrLevel() const { return battleData().currLevel(); }

    Ref<Canvas> startRoot;
    Ref<Transform> enterGroup;
    Ref<SpriteRenderer> enterSprite;
    Ref<Collider> enterCollider;
    Ref<Canvas> battleRoot, runawayInfo;
    Ref<Image> runawayOverlay, starImage;
    std::shared_ptr<const Sprite> starIcon, battleStarIcon;
    Ref<Text> starText;
    Ref<CanvasGroup> diamondGroup;
    Ref<Text> diamondText;
    Ref<TextLocalization> waveText, battleWaveText, killText, battleKillText, topWaveText;
    Ref<Image> killIconImage;
    std::shared_ptr<const Sprite> killIconSprite, timeIconSprite;
    Ref<Slider> battleExpSlider;
    Ref<TextLocalization> battleLvText;
    Ref<Transform> lvAndExp;
    Ref<BattleEffect> battleExpFullEffect;
    Ref<Button> menuBtn;
    Ref<TextLocalization> waveInfoText;
    Ref<Animation> waveInfoAnimation;
    std::shared_ptr<SoundClip> warningSound, supplySound, hurtSound;
    Ref<CanvasGroup> leftButtonGroup, ultimateSkillRoot;
    Ref<UltimateSkillButtonSimple> ultimateSkillBtn;
    Ref<ActiveSkillButton> activeSkillBtn;
    Ref<Transform> sceneInfoRoot;
    Ref<BattleUnitInfoBase> playerInfoTemplate, enemyInfoTemplate, shieldInfoTemplate;
    Ref<MissInfo> missInfoTemplate;
    Ref<Image> worringImg;
    InjureWarningParam injureWarningParam;
    FIELDS_OF(AWindowController, startRoot, enterGroup, enterSprite, enterCollider, battleRoot, runawayInfo, runawayOverlay, starImage, starIcon, battleStarIcon,
              starText, diamondGroup, diamondText, waveText, battleWaveText, killText, battleKillText, topWaveText, killIconImage, killIconSprite, timeIconSprite,
              battleExpSlider, battleLvText, lvAndExp, battleExpFullEffect, menuBtn, waveInfoText, waveInfoAnimation, warningSound, supplySound, hurtSound,
              leftButtonGroup, ultimateSkillRoot, ultimateSkillBtn, activeSkillBtn, sceneInfoRoot, playerInfoTemplate, enemyInfoTemplate, shieldInfoTemplate,
              missInfoTemplate, worringImg, injureWarningParam)
    MESSAGES(EnterBattle)

    Ref<PlayerAircraft> playerAircraft;
    Ref<PlayerUnitInfo> aircraftUnitInfo;
    std::vector<Ref<BattleUnitInfoBase>> infoL;
    float playerHpPcnt = 1;
    bool playerFirstInjure = true;
    bool expFullEffectPlaying = false;
    float expFullEffectTimer = 0;
    int32_t battleExp = 0, battleExpMax = 1, battleLevel = 0;  // to be shown once the level-up has been celebrated
    bool isShowSkillBtnGroup = true;

    // The values that the texts show now, so that a text is written only when its value changes.
    static constexpr int32_t nothing = -1;
    int32_t lastStarCount = nothing, lastDiamondCount = nothing;
    int32_t lastKillCount = nothing, lastEnemyCount = nothing;
    int32_t lastWaveCount = nothing, lastWaveMaxCount = nothing, lastWaveTimeLeft = nothing;
    StageData::WaveFinishWay lastWaveFinishWay = StageData::WaveFinishWay::Clearing;
};

}  // namespace Kestrune::UI
