#include "app/screens/battle/settle/BattleSettlePop.hpp"

#include <array>

#include "app/hub/GameController.hpp"
#include "app/hub/PopScreenController.hpp"
#include "app/screens/battle/GridRows.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/animation/Tween.hpp"
#include "foundation/helpers/ObjExtensions.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleSettlePop, WindowController)

static constexpr float hiddenScale = 0.9f;
static constexpr float revealSeconds = 0.3f;

static float KilledShare(const Data::BattleData& battle) { return battle.enemyTotals > 0 ? float(battle.enemyKilled) / float(battle.enemyTotals) : 0; }
static float LostShare(const Data::BattleData& battle) { return battle.currPlayer ? std::clamp(1 - battle.currPlayer->RemainHpPcnt(), 0.0f, 1.0f) : 1; }

SCREEN_BINDER(BattleSettleProperties& props) {
    GameController& hub = GameController::Instance();
    Data::BattleData& battle = StageController::Instance()->battleData;
    props.userData = &DataManager::Instance().userDataProxy();
    props.battleData = &battle;
    props.settleItems = {{0, KilledShare(battle), 0, 0}, {0, KilledShare(battle), 0, 0}, {0, LostShare(battle), 0, 0}};
    props.returnAction = {&hub, &GameController::ReturnFromSettleView};
    props.restartAction = {&hub, &GameController::RestartFromSettleView};
}

void BattleSettlePop::AddListeners() {
    skipBtn->onClick.AddListener(this, &BattleSettlePop::Skip);
    returnBtn->onClick.AddListener(this, &BattleSettlePop::OnReturnBtnClick);
    if (restartBtn) restartBtn->onClick.AddListener(this, &BattleSettlePop::OnRestartBtnClick);
    animatableComp->onApplyAnimationProperties.AddListener(this, &BattleSettlePop::OnApplyAnimProperties);
}

void BattleSettlePop::OnPropertiesSet() {
    if (showSource() == ShowSource::Normal) Fill();
}

void BattleSettlePop::Fill() {
    isComplete = hasOffered = false;
    skipBtn->object().SetActive(true);
    if (Properties().userData->GuideId() <= GameConst::GUIDE_0) Properties().userData->SetGuideId(GameConst::GUIDE_1);
    FillSummary();
    FillRewards();
}

void BattleSettlePop::FillSummary() {
    const IUserDataProxy& player = *Properties().userData;
    const OtherConfig& levels = *DataManager::Instance().otherConfig;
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
    if (const int32_t exp = battle.ItemCount(ItemType::PlayerExp); !isNormal && exp > 0) items[int32_t(ItemType::PlayerExp)] = exp;
    UIUtil::DisplayRwdItems(*itemRoot, itemCellTemplate->object(), items, rewards);
    UIUtil::DisplayModulesEquips(*moduleItemRoot, itemCellTemplate->object(), isNormal ? &battle.ItemEquipData() : &battle.InfiniteEquipData(), &items,
                                 isNormal ? &battle.ItemGemData() : &battle.InfiniteGemData(), materials);
    const size_t materialsWon = moduleItemRoot->object().childCount();
    modules->object().SetActive(materialsWon > 0);
    modules->SetSizeDelta({modules->sizeDelta().x, HeightOfRows(*moduleItemRoot->Get<GridLayoutGroup>(), materialsWon)});
    for (Transform* row : {itemRoot.get(), moduleItemRoot.get()})
        for (size_t i = 0; i < row->object().childCount(); ++i) row->object().child(i).transform().SetLocalScale(Vector3(0));
}

// --- What the clip drives -----------------------------------------------------------------------------------------------------

void BattleSettlePop::OnApplyAnimProperties() {
    if (isComplete) return;
    RevealItems(animatableComp->valueA);
    summaryPart->ApplyAnimProperties(*animatableComp);
    if (animatableComp->valobjX.w >= 1) Complete();
}

// From left to right while the value goes from 0 to 0.8.
void BattleSettlePop::RevealItems(float progress) {
    constexpr float wholeWay = 0.8f, ahead = 0.12f;
    const size_t count = itemRoot->object().childCount();
    for (size_t i = 0; i < count; ++i)
        if (progress > wholeWay * float(i) / float(std::max<size_t>(count - 1, 1)) - ahead) Reveal(itemRoot->object().child(i).transform());
}

void BattleSettlePop::ShowModuleItem() {
    for (size_t i = 0; i < moduleItemRoot->object().childCount(); ++i) Reveal(moduleItemRoot->object().child(i).transform());
}

void BattleSettlePop::Reveal(Transform& item) {
    if (item.localScale().x > 0) return;
    item.SetLocalScale(Vector3(hiddenScale));
    Tween::Scale(item, 1, revealSeconds).SetEase(itemAnimCurve);
}

void BattleSettlePop::Complete() {
    if (isComplete) return;
    isComplete = true;
    skipBtn->object().SetActive(false);
    RevealItems(1);
    ShowModuleItem();
    summaryPart->Complete();
    StartRoutine(OfferPopupsLater());
}

// He has seen it come in hundreds of times.
void BattleSettlePop::Skip() {
    ObjExtensions::SetToEndSimple(Get<Animation>());
    Complete();
}

// First the player looks at what he has won.
Routine BattleSettlePop::OfferPopupsLater() {
    co_await UnscaledSeconds(1.2f);
    OfferPopups();
}

void BattleSettlePop::OfferPopups() {
    if (std::exchange(hasOffered, true)) return;
    GameController& hub = GameController::Instance();
    IUserDataProxy& player = *Properties().userData;
    if (GameConst::IS_SHOW_STAGE_REWARD_IN_BATTLE && battleData().IsNormalStage() && player.HaveGetAchieveReward()) hub.ShowAchieveRewardView(ScreenId(), 1);
    if (player.PrevLevel() >= player.CurrLevel()) return;
    hub.ShowPlayerUpgradeView(player.PrevLevel(), player.CurrLevel(), ScreenId());
    player.ClearPlayerLevelHistroy();
}

// A hasty player sees all at once, with what it brings, before he leaves.
void BattleSettlePop::OnReturnBtnClick() {
    Complete();
    OfferPopups();
    if (!PopScreenController::Instance().CurScreenHasWindowToShow()) Properties().returnAction();
}

}  // namespace Kestrune::UI
