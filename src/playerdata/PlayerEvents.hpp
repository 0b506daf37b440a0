// What the player's record tells of its changes. Everybody listens at DataManager::Instance().userDataProxy().
// Raised after the record has changed, and listeners run before the operation returns.
#pragma once
#include "config/Events.hpp"

namespace Kestrune::Data {

using EquipDataEvent = Event<EquipDataChangedFlag>;
using GemDataEvent = Event<GemDataChangedFlag>;
using TalentDataEvent = Event<int32_t /*talent*/>;

struct PlayerEvents {
    CoreDataEvent onCoreDataChanged;
    EquipDataEvent onEquipDataChanged;
    TalentDataEvent onTalentDataChanged;
    ItemDataEvent onItemDataChanged;
    RunningDatatEvent onRunningDataChanged;
    GemDataEvent onGemDataChanged;
    ServiceEvent onLoginResponsed;
    ServiceEvent onRefreshOfflineRewardResponded;
    IntEvent onEquipUpgraded;  // the piece's id
    EquipComposeEvent onEquipComposed;
    EquipDecomposeEvent onEquipDecomposed;
    IntEvent onFighterLevelUpgraded;
    IntEvent onFighterStarUpgraded;
    IntEvent onTalentSkillUpgraded;
    CollectStageRewardEvent onStageRewardCollected;
    CollectOfflineRewardEvent onOfflineRewardCollected;
    CollectRewardEvent onRewardCollected;
    GetEnergyEvent onEnergyGot;
    ChestInfoEvent onChestInfosChanged;
    OpenChestEvent onChestOpened;
    OpenItemChestEvent onItemChestOpened;
    DailyGiftInfoEvent onDailyGiftInfosChanged;
    OpenDailyGiftEvent onDailyGiftOpened;
    ActivityInfoEvent onActivityInfosChanged;
    PurchaseActivityCountEvent onActivityCountPurchased;
    ActivityEnterEvent onActivityEntered;
    StorePurchaseEvent onStorePurchaseFinish;
    UserDataVerifyNotCorrectEvent onUserDataVerifyNotCorrect;
    Event<> onVideoSeenInVain;  // the player watched a video, but its reward couldn't be fetched
    SubmitFeedbackEvent onSubmitFeedbackFinish;
    ReceiveSevenDaysRewardEvent onReceiveSevenDaysRewardEvent;
    LuckyLotteryInfoEvent onLuckyLotteryInfosChanged;
    LuckyLotteryRewardEvent onLuckyLotteryRewardEvent;
    DailyMissionRewardGeted onDailyMissionRewardGeted;
    GemChestOpened onGemChestOpened;
    RefreshDailyMissionInfo refreshDailyMissionInfo;
    GemMergeEndEvent onGemMergeEnd;
    ResetFighterEvent onResetFighterEvent;

    // Raised by the rule models; the game's controllers pass them on to screens.
    ViewBadgeStateEvent onViewBadgeStageChanged;
    DailyMissionPointGeted onDailyMissionPointGeted;
};

}  // namespace Kestrune::Data
