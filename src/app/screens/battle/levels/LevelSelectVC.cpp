/*
 * Runs the home screen's stage choice, from picking a stage on the map to launching it. The chosen
 * id and the map mode live in the player data, not here, so the methods look the stage up again
 * whenever they need it. A choice goes through LevelMapView::SelectStage and comes back to
 * OnStageSelected, which stores the id and redraws the texts, the start button and the bubble.
 * Switching between normal and hidden stages reloads the map first and then selects and scrolls,
 * since both depend on the new mode.
 */
#include "app/screens/battle/levels/LevelSelectVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "app/screens/battle/levels/StageLock.hpp"
#include "config/GameConst.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/animation/Animation.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "services/AppData.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune::UI {

COMPONENT(LevelSelectVC, WindowController)

SCREEN_BINDER(LevelSelectProperties& props) {
    GameController& hub = GameController::Instance();
    const DataManager& data = DataManager::Instance();
    props.userData = &data.userDataProxy();
    props.stageConfig = data.stageConfig.get();
    props.openChestConfig = data.openChestConfig.get();
    // This property is a callback that hands the stage to the StageController; the window's own
    // method SelectedStage() looks the chosen one up.
    props.SelectedStage = {StageController::Instance(), &StageController::SelectStage};
    props.EnterBattle = {&hub, &GameController::EnterBattle};
    props.EnergyNotEnough = {&hub, &GameController::HandleEnergyPlusBtnClick};
    props.onViewBadgeStateChaged = &hub.onViewBadgeStageChanged;
    props.onLuckyLotteryCDUpdate = &ProductController::Instance().onLuckyLotteryCDUpdate;
}

static constexpr Color Shade(int r, int g, int b, int a = 255) { return {float(r) / 255, float(g) / 255, float(b) / 255, float(a) / 255}; }
// Each pair is indexed with a bool, so false takes the normal colour and true the hidden one. The
// order within the pairs matters.
static constexpr Color nameColor[] = {Shade(231, 201, 140), Shade(237, 32, 0)}, topColor[] = {Shade(229, 229, 229, 30), Shade(255, 221, 221, 30)},
                       groundColor[] = {Shade(255, 139, 71), Shade(255, 115, 35)};  // of normal and of hidden stages

void LevelSelectVC::AddListeners() {
    levelMapView->Preload();
    levelMapView->SelectStageAction = {this, &LevelSelectVC::OnStageSelected};
    stageStartBtn->onClick.AddListener(this, &LevelSelectVC::OnStartBtnClick);
    levelModeSwitchBtn->onClick.AddListener(this, &LevelSelectVC::OnClicklevelModeBtn);
    BindSides();
}

void LevelSelectVC::OnPropertiesSet() {
    IUserDataProxy& player = *Properties().userData;
    // A stored id that matches no stage is replaced by the first stage. It has to happen first,
    // because the code below uses SelectedStage() without testing for null.
    if (!SelectedStage()) player.SetSelectedStageID(Properties().stageConfig->GetFirstStageId());
    // Only a normal stage forces the mode; with a hidden stage the stored mode stays, and PointsOf
    // picks the places that fit it.
    if (!SelectedStage()->IsHiddenStage()) player.SetLevelMode(LevelMode::Normal);  // the map on which the chosen stage stands
    Listen(&player.onItemDataChanged, &LevelSelectVC::OnUserDataChanged);
    Listen(Properties().onViewBadgeStateChaged, &LevelSelectVC::OnViewBadgeStageChanged);
    Listen(Properties().onLuckyLotteryCDUpdate, &LevelSelectVC::UpdateLuckyLotteryCDTime);
    Listen(&AppData::onDayChanged, &LevelSelectVC::OnDayChanged);
    RefreshSides();
    RefreshUIByLevelMode();
    // Passed as not a tap, so opening the screen does not pop up the bubble of a hidden stage.
    levelMapView->SelectStage(player.SelectedStageID(), false);
    LocateToSelectedLevel();
}

LevelMapView::Stages LevelSelectVC::AllStages() const {
    LevelMapView::Stages stages;
    // Bound by reference on purpose: the pointers must lead to the entries of stageDic, and they
    // last only as long as those do.
    for (const auto& [id, stage] : Properties().stageConfig->stageDic) stages.push_back(&stage);
    return stages;
}

// Null if the stored id is not in the table.
const StageData::Template* LevelSelectVC::SelectedStage() const { return Properties().stageConfig->stageDic.Find(Properties().userData->SelectedStageID()); }

// --- The chosen stage ---------------------------------------------------------------------------------------------------------

void LevelSelectVC::OnStageSelected(int32_t stageId, bool isClick) {
    const StageData::Template* stage = Properties().stageConfig->stageDic.Find(stageId);
    if (!stage) return;
    // Stored before the updates below, because they read the chosen stage back from the player
    // data.
    Properties().userData->SetSelectedStageID(stageId);
    UpdateStartBtnDisplay();
    UpdateHiddenLevelCountDisplay();
    stageNameText->SetKey(stage->name, true);
    stageNameText->color = nameColor[stage->IsHiddenStage()];
    recommendPowerView->SetPower(stage->recommendCombatPower, Properties().userData->RetrieveModel<CombatPowerModel>()->GetDisplayRank(stage->recommendCombatPower));
    ShowTipsOf(*stage, isClick);
}

// A second tap on the same hidden stage closes its bubble.
void LevelSelectVC::ShowTipsOf(const StageData::Template& stage, bool isClick) {
    SceneObject& bubble = hiddenLevelTips->object();
    if (!stage.IsHiddenStage()) return bubble.SetActive(false);
    // A selection made by code leaves the bubble as it is.
    if (!isClick) return;
    // With the bubble of stage 12 open, a tap on 12 closes it, while a tap on 15 keeps it open for
    // 15. The id must be compared before the next line replaces it.
    bubble.SetActive(!bubble.activeSelf() || curSelectHiddenBtnId != stage.id);
    curSelectHiddenBtnId = stage.id;
    hiddenLevelTips->RefreshItemGroup(stage.dropitemids);
}

void LevelSelectVC::Update() {
    if (!hiddenLevelTips->object().activeSelf()) return;
    // Placed anew on each update, so that the bubble stays with its button while the map scrolls.
    hiddenLevelTips->StandOn(levelMapView->GetButtonScreenPos(curSelectHiddenBtnId));
    hiddenLevelTips->UpdateAlpha();
}

void LevelSelectVC::LocateToSelectedLevel() {
    const auto& points = levelMapView->PointsOf(*SelectedStage(), Properties().userData->levelMode());
    // Level numbers start at 1 and places at 0. A level number of 0 would wrap round to a huge
    // value, which the check below also catches.
    const size_t place = size_t(SelectedStage()->levelNumber() - 1);
    if (place >= points.size())
        return Log::Error(
            Format("levelPoints number is not match selectedLevelNumber. selectedLevelNumber:{0},levelPoints:{1}", SelectedStage()->levelNumber(), points.size()));
    const float y = points[place]->localPosition().y;
    const float view = mapScrollRect->transform().asRect()->rect().size().y, hidden = levelMapView->transform().asRect()->rect().size().y - view;
    // Puts the point in the middle of the view, with y counted from the map's lower edge. For a
    // view of 1000 and a map of 3000, 2000 are hidden, and a point at 1500 gives (1500 - 500) /
    // 2000 = 0.5. Points near either end are clamped, and a map no taller than the view stays at
    // 0.
    mapScrollRect->SetVerticalNormalizedPosition(hidden > 0 ? std::clamp((y - view / 2) / hidden, 0.0f, 1.0f) : 0);
}

// --- The way into it ------------------------------------------------------------------------------------------------------------

void LevelSelectVC::UpdateStartBtnDisplay() {
    const StageData::Template* stage = SelectedStage();
    if (!stage) return;
    const IUserDataProxy& player = *Properties().userData;
    // Kept apart from isOpen, because the price is marked by affordability alone, not by level or
    // remaining flights.
    const bool isPayable = player.CheckItem(stage->runConsume.itemType, stage->runConsume.itemCount);
    const bool isOpen = isPayable && player.CurrLevel() >= stage->unlockPlayerLevel && (!stage->IsHiddenStage() || player.RemainHiddenLevelCount() > 0);
    // Changes only the look. The button still takes taps, so that IsRefused can tell the player
    // the reason.
    stageStartBtn->Get<Image>()->material = isOpen ? nullptr : startBtnDisabledMat;
    consumeTex->SetDynamic(stage->runConsume.itemCount);
    PriceText::Mark(*consumeTex, isPayable);
}

void LevelSelectVC::UpdateHiddenLevelCountDisplay() {
    const int32_t left = Properties().userData->RemainHiddenLevelCount();
    // Needs a valid chosen stage, which both callers make sure of beforehand.
    hiddenLevelCountLabel->object().SetActive(SelectedStage()->IsHiddenStage());
    hiddenLevelCountLabel->SetDynamic(Format(left > 0 ? "<color=green>{0}</color>" : "<color=red>{0}</color>", left));
}

// On a new day the hidden stages can be flown again, and yesterday's missions are gone.
void LevelSelectVC::OnDayChanged(int32_t) {
    // The missions' dot does not depend on a stage, so it is updated before the early return.
    OnViewBadgeStageChanged(ViewBadgeFlag::DailyMission);
    if (!SelectedStage()) return;
    UpdateStartBtnDisplay();
    UpdateHiddenLevelCountDisplay();
}

void LevelSelectVC::OnStartBtnClick() {
    const StageData::Template* stage = SelectedStage();
    // IsRefused also shows the message, so it should be asked once per tap and not used as a
    // silent test.
    if (!stage || IsRefused(*stage)) return;
    // The stage has to be handed over before the battle is entered.
    Properties().SelectedStage(stage);
    Properties().EnterBattle();
}

bool LevelSelectVC::IsRefused(const StageData::Template& stage) const {
    const IUserDataProxy& player = *Properties().userData;
    GameController& hub = GameController::Instance();
    // GetStageToWinFirst gives 0 for an open stage, so this relies on no stage having the id 0.
    const StageData::Template* first = Properties().stageConfig->stageDic.Find(GetStageToWinFirst(stage, player));
    // The order of the tests decides which single reason is shown: a player whose level is too low
    // and who has not won the earlier stage either hears only about the level.
    if (player.CurrLevel() < stage.unlockPlayerLevel) {
        hub.ShowTipsText("Main_Startgamelv", {MakeFormatValue(stage.unlockPlayerLevel)});
    } else if (first) {
        hub.ShowTipsText("Main_StartgameLimited", {MakeFormatValue(TextLocalization::GetLocalization(first->name))});
    } else if (!player.CheckItem(stage.runConsume.itemType, stage.runConsume.itemCount)) {
        Properties().EnergyNotEnough();
        hub.ShowTipsText("Energy_insufficient");
    } else if (stage.IsHiddenStage() && player.RemainHiddenLevelCount() <= 0) {
        hub.ShowTipsText("Hidden_Level_On_Limit");
    } else {
        return false;
    }
    return true;
}

// --- Normal or hidden stages ------------------------------------------------------------------------------------------------------

void LevelSelectVC::OnClicklevelModeBtn() {
    IUserDataProxy& player = *Properties().userData;
    // The mode is switched first, since the reload, the selection and the scrolling below all read
    // it from the player data.
    player.SetLevelMode(player.levelMode() == LevelMode::Hidden ? LevelMode::Normal : LevelMode::Hidden);
    // The bubble belongs to a button of the map that is being left.
    hiddenLevelTips->object().SetActive(false);
    RefreshUIByLevelMode();
    levelMapView->SelectStage(player.GetLastUnlockStageId(player.levelMode()), false);
    // Comes after the selection, whose stage it scrolls to, and before the drop, which plays on
    // the part of the map then in view.
    LocateToSelectedLevel();
    levelMapView->PrepareLevelButtonAnima(player.levelMode());
    mapScrollRect->Get<Animation>()->Play();
    UIFrame::Main()->IgnoreDoubleTap();  // a second tap would switch back, and the start button now leads elsewhere
}

void LevelSelectVC::RefreshUIByLevelMode() {
    const bool isHidden = Properties().userData->levelMode() == LevelMode::Hidden;
    topLight->color = topColor[isHidden];
    mainBgLight->color = groundColor[isHidden];
    // Gets the stages of both kinds whatever the mode; callers set the mode before and select a
    // stage afterwards.
    levelMapView->Load(AllStages(), *Properties().userData);
    RefreahlevelModeBtn();
}

void LevelSelectVC::RefreahlevelModeBtn() {
    const IUserDataProxy& player = *Properties().userData;
    const StageData::Template* hidden = Properties().stageConfig->stageDic.Find(player.GetLastUnlockStageId(LevelMode::Hidden));
    // The switch is offered only if there is a hidden stage to go to and the stage before it has
    // been won.
    levelModeSwitchBtn->object().SetActive(hidden && GetStageToWinFirst(*hidden, player) == 0);
    const bool isHidden = player.levelMode() == LevelMode::Hidden;
    const auto sprite = [](const char* name) { return ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_LEVELSELECT, name); };
    levelModeSwitchBtn->Get<Image>()->sprite = sprite(isHidden ? "level_model_btn2" : "level_model_btn1");
    // The children are found by name, here and below, and used without a null test, so the layout
    // must keep "btnIcon" and "Name".
    levelModeSwitchBtn->transform().Find("btnIcon")->object().Get<Image>()->sprite = sprite(isHidden ? "level_elite_icon" : "level_normal_icon");
    TextLocalization& name = *levelModeSwitchBtn->transform().Find("Name")->object().Get<TextLocalization>();
    name.SetKey(isHidden ? "elite_level" : "normal_level", true);
    name.color = isHidden ? Color(1) : Shade(109, 26, 0);
}

}  // namespace Kestrune::UI
