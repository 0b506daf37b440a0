// Rewards and energy.
#include "server/UserDataProxy.hpp"
#include "config/GameConst.hpp"
#include "engine/core/Numbers.hpp"

namespace Kestrune::Data {

// Nothing changes on the device until the server has granted the reward. The items are synced
// before the events are raised, so a listener that reads a count finds the new one.
void UserDataProxy::CollectStageReward(int32_t stageRewardId, bool collectByRv) {
    PostData::CollectStageReward question;
    question.stage_reward_id = stageRewardId;
    question.collect_by_rv = collectByRv;
    using Result = RmtUserData::CollectStageRewardResult;
    Ask<Result>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::CollectStageReward& asked, const Result& result) {
        if (!IsGranted(result.collected_result)) return;
        SyncItemData(result.current_items);
        onItemDataChanged.Invoke(ItemChangeFlag::All);
        // The id is optional in the answer. Without it the stored one stays, and the event for the
        // stage reward is raised all the same.
        if (result.current_stage_reward_id) SetStageRewardId(*result.current_stage_reward_id);
        onCoreDataChanged.Invoke(CoreDataChangeFlag::StageReward);
        onStageRewardCollected.Invoke(asked.stage_reward_id, asked.collect_by_rv > 0);
    });
}

// The playing time is set back to 0 only when the answer is there. After a failure it stays, and
// the next question takes it along. Both outcomes raise the same event, with true or false.
void UserDataProxy::RefreshOfflineReward() {
    PostData::RefreshOfflineReward question;
    question.onlineTime = PlayingTimeForOfflineReward();
    using Result = RmtUserData::RefreshOfflineRewardResult;
    using Question = PostData::RefreshOfflineReward;
    Ask<Result>(
        Wait::Blocking, OnFail::Tell, question,
        [this](const Question&, const Result& result) {
            SetPlayingTimeForOfflineReward(0);
            // Stars that were not collected yet are kept: 300 waiting and 50 in the answer make
            // 350. The time is replaced, not added.
            SetOfflineReward(result.offlineTime, SaturatingAdd(OfflineRewardStars(), result.offlineRewardStars));
            onRefreshOfflineRewardResponded.Invoke(lastNumber, true);
        },
        [this](const Question&, const ServiceError&) { onRefreshOfflineRewardResponded.Invoke(lastNumber, false); });
}

// The server counts the stars already; a video brings them once more.
void UserDataProxy::CollectOfflineReward(bool byRv) {
    // The stars have to be read before ClearOfflineReward. They are added without a question, so
    // they stay even if the request for the video below fails. With a video the event waits for
    // the server's answer, without one it is raised at once.
    const int32_t stars = OfflineRewardStars();
    ClearOfflineReward();
    AddItemCount(ItemType::Star, stars, true);
    onItemDataChanged.Invoke(ItemChangeFlag::Star);
    if (!byRv) return onOfflineRewardCollected.Invoke(false);
    using Result = RmtUserData::CollectOfflineRewardResult;
    Ask<Result>(Wait::Blocking, OnFail::Verify, PostData::CollectOfflineReward(), [this](const PostData::CollectOfflineReward&, const Result& result) {
        if (!IsGranted(result.collected_result)) return;
        SyncItemCount(ItemType::Star, result.current_stars);
        onItemDataChanged.Invoke(ItemChangeFlag::Star);
        onOfflineRewardCollected.Invoke(true);
    });
}

// A reward for a new level counts at once, and the next report tells the server.
void UserDataProxy::CollectReward(RewardType rewardType, bool byRv, ItemBundles& items, const CompEntities& equipComps) {
    const bool isForRising = rewardType == RewardType::PlayerUpgrade;
    // The reward of a level is paid below without asking the server, so a call when none is due
    // must end before anything is doubled, added or kept for the report.
    if (isForRising && !IsLevelRewardDue()) return;
    // This comes before the question is filled, so that the server, the local count and the event
    // all get the same amounts. The list belongs to the caller, who sees the change too.
    if (byRv) DoubleReward(rewardType, items);
    PostData::CollectReward question;
    question.reward_id = int32_t(rewardType);
    question.collect_by_rv = byRv;
    question.reward_items.FromItemBundlesOverwrite(items);
    if (isForRising) {
        // SendReport sends this question alone if the report holds nothing else. A second reward
        // before that replaces it: after 20 and 30 diamonds it says 30 while the report says 50,
        // IsOnly is false, and the whole report is sent.
        levelReward = question;
        // The report is filled from these entries. An item that was added to the count but not
        // here would never be told to the server.
        for (const ItemBundle& item : items) AddOfflineUnclearedPlayerUpdReward(item.itemType, item.itemCount);
        AddItemsCount(items);
        SetLevelsRewarded();
        onItemDataChanged.Invoke(ItemChangeFlag::All);
        return onRewardCollected.Invoke(rewardType, items, {});
    }
    for (const auto& piece : equipComps)
        if (piece) question.reward_equip_comps.push_back(RmtUserData::EquipComp::FromCompEntity(*piece));
    using Result = RmtUserData::CollectRewardResult;
    Ask<Result>(Wait::Blocking, OnFail::Verify, question, [this](const PostData::CollectReward&, const Result& result) {
        // An answer without a result counts as 0, which is no grant.
        if (IsGranted(result.collected_result.value_or(0))) SyncReward(result);
    });
}

// Serves two answers: the one to CollectReward, and the one to a level reward that SendReport sent
// alone.
void UserDataProxy::SyncReward(const RmtUserData::CollectRewardResult& result) {
    SyncItemData(result.current_items);
    onItemDataChanged.Invoke(ItemChangeFlag::Diamond);
    SyncEquipData(result.current_equip_comps);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
}

// A server may leave out a count that has come to 0.
void UserDataProxy::GetEnergy(EnergyAcquireWay way) {
    PostData::GetEnergy question;
    question.acquire_way = int32_t(way);
    // The player waits only for energy that he pays for with diamonds or a video. Any other way
    // runs in the background.
    const bool isWaiting = way == EnergyAcquireWay::Diamond || way == EnergyAcquireWay::RewardedVideo;
    using Result = RmtUserData::GetEnergyResult;
    Ask<Result>(isWaiting ? Wait::Blocking : Wait::Background, isWaiting ? OnFail::Verify : OnFail::Tell, question,
                [this, way](const PostData::GetEnergy&, const Result& result) {
                    // Asked too early: the server's answer says since when the interval runs.
                    const bool isEarly = way == EnergyAcquireWay::AutoRecover && result.acquired_result <= 0 && result.recover_timestamp.value_or(0) > 0;
                    // No energy came, so the count stays as it is. The event is still raised, so
                    // that whoever waits for it goes on with the corrected time.
                    if (isEarly) {
                        SetLastPowerRcvrSec(*result.recover_timestamp);
                        return onEnergyGot.Invoke(way);
                    }
                    if (!IsGranted(result.acquired_result)) return;
                    SyncItemCount(ItemType::Energy, result.current_energy);
                    onItemDataChanged.Invoke(ItemChangeFlag::Energy);
                    if (way == EnergyAcquireWay::AutoRecover && result.recover_timestamp) SetLastPowerRcvrSec(*result.recover_timestamp);
                    if (way == EnergyAcquireWay::Diamond) {
                        SyncItemCount(ItemType::Diamond, result.remaining_diamonds, GameConst::ENERGY_DIAMOND_COST);
                        onItemDataChanged.Invoke(ItemChangeFlag::Diamond);
                    }
                    // If the server leaves out the number, one is taken off the local one: 3
                    // becomes 2, and 0 stays 0.
                    if (way == EnergyAcquireWay::RewardedVideo)
                        SetRemainFreeEnergyCount(result.remaining_free_energy_count.value_or(std::max(0, RemainFreeEnergyCount() - 1)));
                    onEnergyGot.Invoke(way);
                });
}

}  // namespace Kestrune::Data
