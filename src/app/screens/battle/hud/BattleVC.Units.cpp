/*
 * Manages the elements that hang on units, the red edges that warn of low health, and the skill
 * buttons. AddBattleUnitInfo clones an element for a unit into infoL, UpdateUnitInfo moves it each
 * frame and destroys it once its unit has gone, and UnitHPInfo passes damage on to it. The fighter
 * takes an extra step through IntroducePlayer, which sets playerAircraft and aircraftUnitInfo.
 * Code that uses these two checks them first, as it may run before the fighter is there.
 */
#include "app/screens/battle/hud/BattleVC.hpp"
#include "battle/player/Shield.hpp"
#include "engine/animation/Tween.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/device/TapticEngine.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

Vector2 BattleVC::PointOf(const BattleUnit& unit) const {
    return UIUtil::WorldToUILocalPoint(*Properties().worldCamera, unit.transform().position(), *Properties().uiCanvas->transform().asRect());
}

void BattleVC::Runaway(bool isRunaway) {
    runawayInfo->SetEnabled(isRunaway);
    runawayOverlay->SetEnabled(isRunaway);
    if (aircraftUnitInfo) aircraftUnitInfo->ToState(isRunaway);
}

// --- What hangs on units ------------------------------------------------------------------------------------------------------

BattleUnitInfoBase& BattleVC::TemplateFor(const BattleUnit& unit) const {
    if (dynamic_cast<const PlayerAircraft*>(&unit)) return *playerInfoTemplate;
    if (dynamic_cast<const Shield*>(&unit)) return *shieldInfoTemplate;
    return *enemyInfoTemplate;
}

void BattleVC::AddBattleUnitInfo(BattleUnit* unit) {
    // A unit has one element at most, so adding it again does nothing.
    if (std::ranges::any_of(infoL, [unit](const auto& info) { return info && info->GetUnit() == unit; })) return;
    BattleUnitInfoBase& info = Clone(TemplateFor(*unit), sceneInfoRoot.get());
    // Init hands over the camera and canvas that the element needs before it can be placed.
    info.Init(Properties().battleManager, *Properties().worldCamera, *Properties().uiCanvas);
    info.SetUnit(unit);
    infoL.emplace_back(&info);
    if (auto* fighter = dynamic_cast<PlayerAircraft*>(unit)) IntroducePlayer(*fighter, info);
}

void BattleVC::IntroducePlayer(PlayerAircraft& fighter, BattleUnitInfoBase& info) {
    // Set before SetActiveSkillBtn, which asks playerAircraft for its skill and would hide the
    // button if it were still null.
    playerAircraft = &fighter;
    aircraftUnitInfo = dynamic_cast<PlayerUnitInfo*>(&info);
    aircraftUnitInfo->SetData({this, &BattleVC::CurrLevel});
    OnUltimateDataSet();
    Listen(&fighter.onActiveSkillChanged, &BattleVC::OnActiveSkillChanged);
    SetActiveSkillBtn();
    battleLevel = CurrLevel();  // still shown while the bar of the first new level is full
    battleLvText->SetDynamic(battleLevel);
    playerHpPcnt = fighter.RemainHpPcnt();  // an interrupted battle goes on with what was left
    UpdatePlayerHpDisplay(false);
}

void BattleVC::UpdateUnitInfo(float deltaTime) {
    // Closed elements go before the loop below, because OnUpdate reads the position of a unit that
    // may no longer exist. An empty reference is dropped without a Destroy.
    std::erase_if(infoL, [](const Ref<BattleUnitInfoBase>& info) {
        if (info && !info->IsClose()) return false;
        if (info) Destroy(&info->object());
        return true;
    });
    for (const Ref<BattleUnitInfoBase>& info : infoL) info->OnUpdate(deltaTime);
}

void BattleVC::UnitHPInfo(BattleUnit* unit, BattleEntity* entity, int64_t lost, bool isPlayer) {
    for (const Ref<BattleUnitInfoBase>& info : infoL)
        if (info && info->GetUnit() == unit) info->UpdateHpDisplay(entity);
    // The rest concerns the player alone. It reads health from the current player, so it stops
    // when there is none.
    if (!isPlayer || !battleData().currPlayer) return;
    // Healing, with nothing lost, makes no sound but still brings the red edges up to date.
    if (lost > 0) AudioManager::Sound(hurtSound);
    playerHpPcnt = battleData().currPlayer->RemainHpPcnt();
    UpdatePlayerHpDisplay(lost > 0);
}

void BattleVC::UnitDamageDodgedInfo(BattleUnit* unit, BattleEntity*, bool) {
    const Vector2 point = PointOf(*unit);
    Clone(*missInfoTemplate, sceneInfoRoot.get()).Show(point.x, point.y, TextLocalization::GetLocalization("miss"));
}

// --- The red edges ------------------------------------------------------------------------------------------------------------

void BattleVC::UpdatePlayerHpDisplay(bool isInjured) {
    constexpr double low = 0.2;  // a double, so that exactly a fifth isn't low yet: as a float it lies a little above
    const InjureWarningParam& look = injureWarningParam;
    // The pulse is endless and the fade-out may still be waiting for its delay, so old tweens must
    // end before new ones take over the same image.
    Tween::KillAll(*worringImg);
    // Three cases: a share of 0.15 pulses without end, 0.6 reddens once and fades out after
    // look.dur, and 1 clears the edges at once.
    if (double(playerHpPcnt) <= low) {
        worringImg->color = Color(1, 1, 1, 0);
        Tween::Fade(*worringImg, look.graphicAlpha, look.continuousDur).SetLoops(Tween::endless, LoopType::Yoyo);
    } else if (playerHpPcnt < 1) {
        Tween::Fade(*worringImg, look.graphicAlpha, look.fadeDur);
        Tween::Fade(*worringImg, 0, look.fadeDur).SetDelay(look.dur);
    } else {
        worringImg->color = Color(1, 1, 1, 0);
    }
    if (isInjured && playerFirstInjure) FeelFirstInjury();
}

void BattleVC::FeelFirstInjury() {
    // Cleared here, so the shake and the vibration come with the first injury only.
    playerFirstInjure = false;
    Properties().shakeCameraAction(0.6f, 0.06f);
    Tillgrove::Native::TapticEngine::Impact(Tillgrove::Native::ImpactFeedback::Medium);
}

// --- Skills -------------------------------------------------------------------------------------------------------------------

void BattleVC::SetLeftButtonGroupVisible(bool visible) {
    isShowSkillBtnGroup = visible;
    leftButtonGroup->alpha = visible ? 1.0f : 0.0f;
    // Alpha alone would leave invisible buttons that still take touches, so input and raycasts are
    // switched along with it.
    leftButtonGroup->SetInteractable(visible);
    leftButtonGroup->SetBlocksRaycasts(visible);
}

// May also come in the middle of a flight, because the battle's shop sells lasers and bombs.
void BattleVC::OnUltimateDataSet() {
    // No data means no such skill: the group turns invisible and lets touches through.
    const bool isShown = battleData().ultimateSkillData != nullptr;
    ultimateSkillBtn->SetData(battleData().ultimateSkillData, Properties().releasetUltimateSkillAction);
    ultimateSkillRoot->alpha = isShown ? 1.0f : 0.0f;
    ultimateSkillRoot->SetInteractable(isShown);
    ultimateSkillRoot->SetBlocksRaycasts(isShown);
}

void BattleVC::SetActiveSkillBtn() {
    const std::shared_ptr<ActiveSkillData> skill = playerAircraft ? playerAircraft->GetEnabledActiveSkill() : nullptr;
    activeSkillBtn->object().SetActive(skill != nullptr);
    if (!skill) return;
    // Assigned, not added, so a repeated call after a change of skill still leaves one handler.
    activeSkillBtn->OnClickButton = {this, &BattleVC::OnClickActiveSkillBtn};
    activeSkillBtn->SetSkillData(skill);
}

}  // namespace Kestrune::UI
