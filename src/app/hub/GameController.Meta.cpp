// The tabs of the navigation bar, and what lies behind them.
#include <array>

#include "app/ads/AdManagerBase.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/hub/activities/BuyActivityCountProperties.hpp"
#include "app/screens/hub/fighters/FighterDetailProperties.hpp"
#include "app/screens/hub/fighters/ResetFighterProperties.hpp"
#include "app/screens/hub/gems/GemDetailProperties.hpp"
#include "app/screens/hub/gems/GemGroupProperties.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"

namespace Kestrune {

void GameController::HandleNavigateTabValueChanged(int32_t newIndex) {
    // The position in this array is the tab index: 0 opens the shop, 2 the level screen, 4 the
    // talents. The order has to match that of the tabs in the navigation bar.
    static constexpr std::array tabs{ViewConst::VIEW_SHOP, ViewConst::VIEW_FIGHTER_SELECT, ViewConst::VIEW_LEVEL, ViewConst::VIEW_EQUIP_COMP, ViewConst::VIEW_TALENT};
    // The negative case is tested first, because the cast to size_t would turn -1 into a huge
    // number.
    if (newIndex < 0 || size_t(newIndex) >= tabs.size()) return;
    const WindowController* top = UIFrame::Main()->CurrentWindows();
    // A tab whose screen is already on top isn't opened again; with no window open at all, the
    // screen is always opened.
    if (!top || top->ScreenId() != tabs[size_t(newIndex)]) Open(tabs[size_t(newIndex)]);
}

void GameController::HandleEnergyPlusBtnClick() { Open(ViewConst::VIEW_BUY_ENERGY); }
void GameController::HandleSettingBtnClick() { Open(ViewConst::VIEW_SETTING); }
void GameController::OpenDailyGiftView() { Open(ViewConst::VIEW_DAILYGIFT); }
void GameController::OpenLuckyLotteryView() { Open(ViewConst::VIEW_LUCKY_LOTTERY); }
void GameController::OpenDailyMissionView() { Open(ViewConst::VIEW_DAILY_MISSION); }
void GameController::ShowActivityView() { Open(ViewConst::VIEW_ACTIVITY); }
void GameController::ShowGemMergeView() { Open(ViewConst::VIEW_GEM_MERGE_VIEW); }

// These two screens also cover the place of the tabs.
void GameController::HandleEquipComposeBtnClick() {
    // The info part stays visible and the tabs go; HandleBackEquipBtnClick brings them back.
    ChangeNavigationBarState(true, false);
    Open(ViewConst::VIEW_EQUIP_COMPOSE);
}

void GameController::ShowGemMainView() {
    ChangeNavigationBarState(true, false);
    Open(ViewConst::VIEW_GEM_MAIN_VIEW);
}

void GameController::HandleBackEquipBtnClick() {
    // Comes before the branch below, so the tabs return whether or not the gear is still locked.
    ChangeNavigationBarState(true, true);
    // The hangar leads here too, and opens before the gear does.
    if (userDataProxy().EquipNavToggleLocked()) return changeNavigationByEvent.Invoke(NavigationToggleType::Level);
    Open(ViewConst::VIEW_EQUIP_COMP);
    // Open shows the gear, and the event moves the toggle of the bar to the matching tab. In the
    // locked case above only the toggle is moved, to the level tab.
    changeNavigationByEvent.Invoke(NavigationToggleType::Equip);
}

void GameController::HandleFighterUpgradeBtnClick(int32_t selectedFid) {
    Open<FighterDetailProperties>(ViewConst::VIEW_FIGHTER_DETAIL, [&](auto& record) { record.fighterId = selectedFid; });
}

void GameController::OpenResetFighterWindow(const UnitData::FighterEntity* fighterEntity) {
    // The entity is passed on as a plain pointer, so it has to stay valid for as long as the
    // window uses it.
    Open<ResetFighterProperties>(ViewConst::VIEW_RESET_FIGHTER_VIEW, [&](auto& record) { record.fighterEntity = fighterEntity; });
}

void GameController::ShowBuyActivityCountView(int32_t activityId) {
    Open<BuyActivityCountProperties>(ViewConst::VIEW_BUY_ACTIVITY_COUNT,
                                     [&](auto& record) { record.activityDef = DataManager::Instance().activityConfig->GetActivityDef(activityId); });
}

void GameController::ShowGemGroupView(const GemData::GemGroupEntity* gemGroupEntity) {
    Open<GemGroupProperties>(ViewConst::VIEW_GEM_GROUP_VIEW, [&](auto& record) { record.groupEntity = gemGroupEntity; });
}

void GameController::ShowGemDetailView(const std::shared_ptr<GemData::GemEntity>& gemEntity, const GemData::GemGroupEntity* groupEntity) {
    Open<GemDetailProperties>(ViewConst::VIEW_GEM_DETAIL_VIEW, [&](auto& record) {
        record.gemEntity = gemEntity;
        // Unlike the gem, which comes as a shared pointer, the group is a plain pointer that this
        // call doesn't keep alive.
        record.gemGroupEntity = groupEntity;
    });
}

// --- Equipment in order -------------------------------------------------------------------------------

namespace {

// Weapons of a kind stand together; a piece that has left the tables comes first.
std::pair<int32_t, int32_t> KindOf(const EquipData::CompEntity& piece) {
    // Pairs compare by component type first and by the id of the definition second. A piece
    // without a definition gets 0 and 0.
    return piece.ownerDef ? std::pair(int32_t(piece.ownerDef->compType), piece.ownerDef->id) : std::pair(0, 0);
}

}  // namespace

void GameController::SortEquipComp(EquipSortType sortType, EquipData::CompEntities& equipCompEntities) {
    // Any other sort type leaves the list in the order it came in.
    if (sortType != EquipSortType::Place && sortType != EquipSortType::Quality) return;
    EquipCompSort::Sort(equipCompEntities, [sortType](const auto& a, const auto& b) {
        const auto kindA = KindOf(*a), kindB = KindOf(*b);
        // The levels stand crosswise, b's on the left and a's on the right, so level counts in the
        // opposite direction to kind. For two pieces of one kind with a at level 3 and b at level
        // 5, the left side holds 5 and the right side 3, and the result is true. Equal pieces give
        // false both ways.
        if (sortType == EquipSortType::Place) return std::tuple(kindA, b->level) > std::tuple(kindB, a->level);
        // The same comparison with level before kind: only pieces of equal level are told apart by
        // their kind.
        return std::tuple(b->level, kindA) > std::tuple(a->level, kindB);
    });
}

// --- Energy ---------------------------------------------------------------------------------------------

void GameController::DiamondBuyEnergy() {
    // A balance of exactly the cost is enough. The purchase window isn't closed here but in
    // OnEnergyGot, which also tracks the diamonds spent.
    if (userDataProxy().DiamondCount() < GameConst::ENERGY_DIAMOND_COST) ShowTipsText("diamond_not_enough");
    else userDataProxy().GetEnergy(EnergyAcquireWay::Diamond);
}

bool GameController::ShowVideoByFreeEnergy() {
    // The result of the video arrives later in AddFreeEnergy. The true returned here says only
    // that the ad was asked for, not that it was watched.
    AdManagerBase::Inst().ShowRewardAd(AdPoint::FreeEnergy, {this, &GameController::AddFreeEnergy});
    return true;
}

void GameController::AddFreeEnergy(bool isSuccess) {
    // A video that failed or was broken off gives nothing, and no message is shown here.
    if (isSuccess) userDataProxy().GetEnergy(EnergyAcquireWay::RewardedVideo);
}

}  // namespace Kestrune
