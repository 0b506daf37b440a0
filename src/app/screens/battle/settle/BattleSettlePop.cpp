/*
 * Fills and animates the window after a battle. The binder takes the battle's record, the player's
 * data and the two ways out from the stage and the hub; Fill then hands the figures to the summary
 * and lays out the things won, hidden at first. A clip makes them appear and sets the experience
 * bar going. Once the window is open and on top, OnInTransitionFinished brings up the pop-ups for
 * stage rewards and a new level. Two flags, reset by Fill, keep the bar and the reward pop-up from
 * starting twice.
 */
#include "app/screens/battle/settle/BattleSettlePop.hpp"

#include <array>

#include "app/hub/GameController.hpp"
#include "app/screens/battle/GridRows.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/animation/Tween.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleSettlePop, WindowController)

static constexpr float hiddenScale = 0.9f;
static constexpr float revealSeconds = 0.3f;
static constexpr float wholeWay = 0.8f, ahead = 0.12f;  // of the value by which a clip reveals the row from left to right

// A battle without enemies counts as 0, which also avoids a division by zero.
static float KilledShare(const Data::BattleData& battle) { return battle.enemyTotals > 0 ? float(battle.enemyKilled) / float(battle.enemyTotals) : 0; }
// Without a fighter the whole HP counts as lost.
static float LostShare(const Data::BattleData& battle) { return battle.currPlayer ? std::clamp(1 - battle.currPlayer->RemainHpPcnt(), 0.0f, 1.0f) : 1; }

SCREEN_BINDER(BattleSettleProperties& props) {
    GameController& hub = GameController::Instance();
    Data::BattleData& battle = StageController::Instance()->battleData;
    props.userData = &DataManager::Instance().userDataProxy();
    props.battleData = &battle;
    props.settleItems = {{0, KilledShare(battle), 0, 0}, {0, KilledShare(battle), 0, 0}, {0, LostShare(battle), 0, 0}, {1, 0, 0, 0}};
    props.returnAction = {&hub, &GameController::ReturnFromSettleView};
    props.restartAction = {&hub, &GameController::RestartFromSettleView};
}

void BattleSettlePop::AddListeners() {
    returnBtn->onClick.AddListener([this] { Properties().returnAction(); });
    if (restartBtn) restartBtn->onClick.AddListener([this] { Properties().restartAction(); });
    animatableComp->onApplyAnimationProperties.AddListener(this, &BattleSettlePop::ShowRewardItem);
    InTransitionFinished.AddListener(this, &BattleSettlePop::OnInTransitionFinished);
}

void BattleSettlePop::OnPropertiesSet() {
    if (showSource() == ShowSource::Normal) Fill();
}

void BattleSettlePop::Fill() {
    isPopedAchieveReward = isBarMoved = false;
    // Moves a player who is still at the first step of the guide on to the next; one who is
    // further along is not set back.
    if (Properties().userData->GuideId() <= GameConst::GUIDE_0) Properties().userData->SetGuideId(GameConst::GUIDE_1);
    FillSummary();
    FillRewards();
}

void BattleSettlePop::FillSummary() {
    const IUserDataProxy& player = *Properties().userData;
    const OtherConfig& levels = *DataManager::Instance().otherConfig;
    // A level without a row in the table gives 0, which CalcExpSettleItems takes as the end of the
    // levels.
    const auto requiredExp = [&levels](int32_t level) {
        const UserLevelTemplate* row = levels.GetUserLevelTemplate(level);
        return row ? row->requiredExp : 0;
    };
    summaryPart->SetContent(Properties().settleItems,
                            CalcExpSettleItems({player.PrevLevel(), player.PrevExpInLevel()}, {player.CurrLevel(), player.ExpInLevel()}, requiredExp));
}

void BattleSettlePop::FillRewards() {
    static constexpr std::array rewards{ItemType::Star, ItemType::PlayerExp, ItemType::Diamond};
    static const std::vector<ItemType> materials = ItemUtil::MaterialsAndKeys();
    Data::BattleData& battle = battleData();
    const bool isNormal = battle.IsNormalStage();
    Data::BattleData::ItemCounts items = isNormal ? battle.ItemData() : battle.InfiniteItemData();
    if (!isNormal) items[int32_t(ItemType::PlayerExp)] = battle.ItemCount(ItemType::PlayerExp);
    UIUtil::DisplayRwdItems(*itemRoot, itemCellTemplate->object(), items, rewards);
    UIUtil::DisplayModulesEquips(*moduleItemRoot, itemCellTemplate->object(), isNormal ? &battle.ItemEquipData() : &battle.InfiniteEquipData(), &items,
                                 isNormal ? &battle.ItemGemData() : &battle.InfiniteGemData(), materials);
    // Has to follow DisplayModulesEquips, whose cells are counted here for the height of the part;
    // with none won, the part is hidden.
    const size_t materialsWon = moduleItemRoot->object().childCount();
    modules->object().SetActive(materialsWon > 0);
    modules->SetSizeDelta({modules->sizeDelta().x, HeightOfRows(*moduleItemRoot->Get<GridLayoutGroup>(), materialsWon)});
    // Reveal skips items that are active, so they have to start inactive, and slightly small to
    // have something to grow from.
    for (Transform* row : {itemRoot.get(), moduleItemRoot.get()})
        for (size_t i = 0; i < row->object().childCount(); ++i) {
            row->object().child(i).SetActive(false);
            row->object().child(i).transform().SetLocalScale(Vector3(hiddenScale));
        }
}

// --- What the clip drives -----------------------------------------------------------------------------------------------------

void BattleSettlePop::ShowRewardItem() {
    RevealAll(*itemRoot);
    // The rewards may be revealed again with each change, but only the first call after Fill gets
    // past this line.
    if (std::exchange(isBarMoved, true)) return;  // several tweens would fight for the bar
    // SetExpProcess ignores the value 1, so FinishExp has to set the bar to its end.
    Tween::Value(0, 1, revealSeconds, {summaryPart.get(), &BattleSummaryInfo::SetExpProcess}).OnComplete(summaryPart.get(), &BattleSummaryInfo::FinishExp);
}

void BattleSettlePop::ShowModuleItem() { RevealAll(*moduleItemRoot); }

void BattleSettlePop::OnApplyAnimProperties() {
    const size_t count = itemRoot->object().childCount();
    // With five items the first appears at once (its limit is -0.12), the third above 0.8 * 2/4 -
    // 0.12 = 0.28 and the last above 0.68. The max keeps a single item from dividing by zero.
    for (size_t i = 0; i < count; ++i)
        if (animatableComp->valueA > wholeWay * float(i) / float(std::max<size_t>(count - 1, 1)) - ahead) Reveal(itemRoot->object().child(i));
    summaryPart->ApplyAnimProperties(*animatableComp);
}

void BattleSettlePop::RevealAll(Transform& row) {
    for (size_t i = 0; i < row.object().childCount(); ++i) Reveal(row.object().child(i));
}

void BattleSettlePop::Reveal(SceneObject& item) {
    // Keeps the repeated calls of a running clip from starting the tween of a visible item anew.
    if (item.activeSelf()) return;
    item.SetActive(true);
    Tween::Scale(item.transform(), 1, revealSeconds).SetEase(itemAnimCurve);
}

// Also called when a pop-up above the window has closed, or when the window is closed before it has fully opened.
void BattleSettlePop::OnInTransitionFinished(IUIScreenController*) {
    if (UIFrame::Main()->CurrentWindows() != this) return;
    GameController& hub = GameController::Instance();
    IUserDataProxy& player = *Properties().userData;
    if (GameConst::IS_SHOW_STAGE_REWARD_IN_BATTLE && !isPopedAchieveReward && battleData().IsNormalStage() && player.HaveGetAchieveReward()) {
        // Set before the pop-up opens, because its closing leads back into this method.
        isPopedAchieveReward = true;
        hub.ShowAchieveRewardView(ScreenId(), 1);
    }
    if (player.PrevLevel() >= player.CurrLevel()) return;
    hub.ShowPlayerUpgradeView(player.PrevLevel(), player.CurrLevel(), ScreenId());
    // Comes after the levels have been passed on; without it the next call would find the same
    // rise and show it again.
    player.ClearPlayerLevelHistroy();
}

}  // namespace Kestrune::UI
