// The end of a stage, and what the player gets for it.
#include "stage/controller/StageController.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "stage/managers/ModelProxy.hpp"

namespace Kestrune {

namespace {

// The stage after which the tutorial shows the first piece of equipment, and that piece.
constexpr int32_t equipGuideStage = 10002, equipGuideComponent = 120;

// Turns what a battle has gathered into a result, and hands that to the player's data. FinishStage
// collects the remaining loot and enters Victory; ApplyVictoryState then calls SettleBattle and
// OfferNextStage. A failed stage goes through SettleBattle too, and a sweep fills battleData with
// drops and settles them as a victory. ResultOf only sees what battleData holds at that moment, so
// everything the player is to get must be in there before.
IUserDataProxy& User() { return DataManager::Instance().userDataProxy(); }

RmtUserData::ItemData AcquiredItems(BattleData& battle) {
    RmtUserData::ItemData items;
    // An infinite stage passes on all its items with their counts, without the filter for
    // materials below.
    if (battle.IsInfiniteStage()) {
        for (const auto& [type, count] : battle.InfiniteItemData()) items.Set(ItemUtil::TypeToKey(ItemType(type)), count);
        return items;
    }
    // Stars are entered even when there are none, whereas a material needs a count above 0.
    items.Set(ItemUtil::TypeToKey(ItemType::Star), battle.ItemCount(ItemType::Star));
    for (const auto& [type, count] : battle.ItemData())
        if (count > 0 && ItemUtil::IsMaterial(ItemType(type))) items.Set(ItemUtil::TypeToKey(ItemType(type)), count);
    return items;
}

std::vector<RmtUserData::EquipComp> AcquiredEquipment(BattleData& battle) {
    std::vector<RmtUserData::EquipComp> pieces;
    for (const auto& [id, count] : battle.IsInfiniteStage() ? battle.InfiniteEquipData() : battle.ItemEquipData())
        for (int32_t i = 0; i < count; ++i) pieces.push_back(RmtUserData::EquipComp::FromCompEntity(*User().GenerateEquipEntity(id, 1)));
    return pieces;
}

std::vector<RmtUserData::GemComp> AcquiredGems(BattleData& battle) {
    std::vector<RmtUserData::GemComp> gems;
    for (const auto& [id, count] : battle.IsInfiniteStage() ? battle.InfiniteGemData() : battle.ItemGemData()) {
        // An id without a definition yields no gems: the loop below then doesn't start.
        const GemData::GemDef* def = DataManager::Instance().gemConfig->GetGemDefById(id);
        for (int32_t i = 0; def && i < count; ++i) gems.push_back(RmtUserData::GemComp::FromEntity(*User().GenerateGemEntity(def->type, def->level)));
    }
    return gems;
}

}  // namespace

// The fighter gets all stars and all pickups that come by themselves, even those that the last enemy has just dropped.
void StageController::CollectLoot() {
    // Goes through a copy, as a collision may change the manager's own list. The Ref test passes
    // over items that have gone in the meantime.
    for (const Ref<BattleItem>& item : std::vector(itemM->items()))
        if (item && item->itemDef && (item->itemDef->isAutoSuction || item->itemDef->type == ItemType::Star)) OnItemCollided(item.get());
}

void StageController::FinishStage() {
    // Has to come first: ApplyVictoryState settles the battle, and loot collected after that would
    // be missing from the result.
    CollectLoot();
    ApplyVictoryState();
    AnalyticsProxy::TrackStageFinish(currStageId(), true);
    playerVictory.Invoke(currStageId());
}

RmtUserData::BattleSettleStageInfo StageController::ResultOf(BattleData& battle, bool isVictory) {
    RmtUserData::BattleSettleStageInfo info;
    info.stage_id = battle.currStageId;
    // The index counts from 0, so it equals the number of waves already passed; a victory adds the
    // current one. Lost at index 4 gives 4, won gives 5.
    info.passed_wave_count = battle.currWaveIndex + isVictory;
    // A stage resumed after its last wave already has the full index. With 10 waves, index 10 and
    // a victory would make 11; the cap keeps it at 10.
    if (battle.IsNormalStage()) info.passed_wave_count = std::min(info.passed_wave_count, battle.waveTotals);
    info.acquired_exp = battle.ItemCount(ItemType::PlayerExp);
    info.is_victory = isVictory;
    info.acquired_items = AcquiredItems(battle);
    info.acquired_equip_comps = AcquiredEquipment(battle);
    info.acquired_gem_comps = AcquiredGems(battle);
    info.stage_tmpl = battle.currStageTmpl;
    info.inf_stage_tmpl = battle.currInfStageTmpl;
    return info;
}

void StageController::SettleBattle(bool isVictory) {
    IUserDataProxy& user = User();
    if (user.GuideId() <= GameConst::GUIDE_3 && user.SelectedStageID() == equipGuideStage) {
        // Added before ResultOf reads the battle, so that the piece is settled with the rest.
        // Victory isn't required.
        battleData.AddEquip(equipGuideComponent, 1);
        user.SetGuideId(GameConst::GUIDE_4);
        user.SetIsEquipLocked(false);
    }
    const RmtUserData::BattleSettleStageInfo info = ResultOf(battleData, isVictory);
    user.SettleBattleStage(info);
    // The real result is in, so one kept from an earlier fall must not remain beside it.
    user.ForgetFallenFlight();
    AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint::StageFinish, info.acquired_items);
    AnalyticsProxy::TrackGemOutput(GameConst::GemOutputPoint::StageFinish, info.acquired_gem_comps);
    ReportShootDowns();
}

void StageController::ReportShootDowns() {
    OrderedMap<int32_t, int32_t> counts;
    // The types 3, 3, 7 become 3: 2 and 7: 1. ApplyWaitRevivalState reports as well and then
    // clears the list, so after a revival the settlement adds only later ones.
    for (const int32_t type : battleData.destroyBattleUnitIdList) ++counts[type];
    User().GetDailyMissionModel().DailyMissionShootDown(counts);
}

// A main stage won for the first time opens the next one.
void StageController::OfferNextStage(int32_t topFinishedStageId) {
    const StageData::Template* stage = currStageTmpl();
    // topFinishedStageId must be from before the settlement, which may raise it to this very
    // stage. With 10002 as the old top, winning 10003 goes on, while winning 10002 again stops
    // here.
    if (!IsNormalStage() || !ModelProxy::Inst().IsMainStage(stage->id) || stage->IsHiddenStage() || stage->id <= topFinishedStageId) return;
    const StageData::Template* next = ModelProxy::Inst().NextStageTemplate(stage->id);
    // After the last stage there is nothing to unlock, and the rating window isn't asked for
    // either.
    if (!next) return;
    User().SetSelectedStageID(next->id);
    screens->ShowStageUnlockView(*next);
    screens->ShowRateWindow(stage->id, next->id);
}

// --- Without a battle --------------------------------------------------------------------------------------------

void StageController::SweepStage(int32_t activityId, int32_t selectedId) {
    // The drops must be in battleData before SettleBattle reads it, and Clear may only follow once
    // they are settled.
    SetStageSweepDrops();
    SettleBattle(true);
    screens->ShowSweepView(activityId);
    battleData.Clear();
    AnalyticsProxy::TrackSweepActivity(selectedId);
}

void StageController::SetStageSweepDrops() {
    // Only logs and adds no drops; SweepStage continues with its settlement.
    if (!currStageTmpl() || currStageTmpl()->sweepReward.empty()) return Log::Error("current stage dont have sweep reward");
    WaveDrops::Collect(currStageTmpl()->sweepReward, battleData);
}

}  // namespace Kestrune
