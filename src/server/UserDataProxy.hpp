// Plays with a server, which keeps the record too and settles what can be won or bought. Everything that the device alone
// decides counts at once and is reported; for the rest the player waits for the answer. UserDataProxy.Queue.cpp tells in
// which order the server hears of it, and why nothing is lost or counted twice.
// The other sources are cut by theme: Answers (what they leave out), Login, Sync, Battle, Minor (what the device alone decides), Rewards, Growth, Shop.
#pragma once
#include <deque>
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <utility>

#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/records/PostData.hpp"
#include "playerdata/records/Results.hpp"
#include "server/requests/ServiceRequest.hpp"

namespace Kestrune::Data {

class UserDataProxy : public AbstractUserDataProxy {
public:
    ~UserDataProxy() override;
    void OnUpdate();  // every frame from the first login on

    // --- Login, and the record as the server has it
    void UserLogin() override;
    void GetInfosForNewDay() override;
    void FetchUserData(int32_t typeFlag, bool needVerify) override;

    // --- Battles
    void SettleBattleStage(const RmtUserData::BattleSettleStageInfo& stageInfo) override;
    void ConsumeEnergyForStage(int32_t count) override;
    void ConsumeDiamondInBattle(int32_t count) override;

    // --- Rewards and energy
    void CollectStageReward(int32_t stageRewardId, bool collectByRv) override;
    void CollectOfflineReward(bool byRv) override;
    void RefreshOfflineReward() override;
    void CollectReward(RewardType rewardType, bool byRv, ItemBundles& items, const CompEntities& equipComps) override;
    void GetEnergy(EnergyAcquireWay way) override;

    // --- Growing
    void UpgradeEquipComp(int32_t entityId, const ItemBundles& cost) override;
    void ComposeEquipComp(const CompEntities& entities) override;
    void DecomposeEquipComp(const CompEntities& entities) override;
    void UpgradeTalentSkill(int32_t skillId, int32_t costStars) override;
    void UpgradeFighterLevel(int32_t fighterId, const ItemBundles& cost) override;
    void UpgradeFighterStar(int32_t fighterId, const ItemBundles& cost) override;
    void ExchangeFighter(int32_t fighterId, const ItemBundles& cost) override;
    void ResetFighter(const UnitData::FighterEntity& fighterEntity) override;
    void MergeGems(const GemEntities& gems) override;

    // --- The shop, and what a day brings
    void GetChestInfo() override;
    void OpenChest(int32_t chestId, bool byRv, int32_t continuousOpenCount) override;
    void StartLuckyLottery(int32_t chestId) override;
    void ExchangeStoreItems(int32_t storeId) override;
    void GetDailyBoxInfo() override;
    void OpenDailyGiftBox(int32_t boxId, bool byRv) override;
    void PurchaseActivityCount(int32_t activityId) override;
    void GetAllActivitiesInfo() override;
    void EnterActivity(int32_t activityId, bool isSweep) override;
    void SubmitUserFeedback(const std::string& emailAddr, const std::string& content) override;
    void ClaimSevenDaysLoginReward(int32_t day, bool byRv) override;
    void GetSevenDaysLoginInfo() override;

    // --- What the device alone decides: marked, and uploaded some seconds later
    void SaveMinorData(int32_t dataTypeFlag) override;
    void SetFaceId(int32_t id) override;
    void SetUsedFighterId(int32_t id) override;
    void SetSelectedStageID(int32_t id) override;
    void SetGuideId(int32_t id) override;
    void UseEquipEntity(PlaceId placeId, const CompEntity& entity) override;
    void UseEquipEntity(const CompEntity& entity) override;
    void UnuseEquipEntity(const CompEntity& entity) override;
    void SetMusicOn(bool on) override;
    void SetSoundOn(bool on) override;
    void SetShakeOn(bool on) override;
    void SetOpenGameCount(int32_t count) override;
    void SetIsRated(bool isRated) override;
    void SetLastChooseSortType(EquipSortType type) override;
    void SetIsComposeBtnShow(bool isShown) override;

    static std::string_view ErrorLangkey(const ServiceError& error);  // what the player reads

protected:
    // Blocking: the player waits, with a panel over the screen.
    enum class Wait { Background, Blocking };
    // What a failure leads to; each value includes those before it. LogIn: another login once the server is back, because only a
    // login's answer has everything. Tell: a message to the player. Verify: a comparison of the records, because the server may
    // have done what it was asked.
    enum class OnFail { Ignore, LogIn, Tell, Verify };

    template <class Question>
    static bool IsForVideo(const Question& question) {
        if constexpr (requires { question.open_by_rv; }) return question.open_by_rv > 0;
        if constexpr (requires { question.collect_by_rv; }) return question.collect_by_rv > 0;
        if constexpr (requires { question.claimByRv; }) return question.claimByRv > 0;
        if constexpr (requires { question.acquire_way; }) return question.acquire_way == int32_t(EnergyAcquireWay::RewardedVideo);
        return false;
    }

    // Asks the server: apply gets the question and its answer, fail the reason why there is none.
    template <class Result, class Question>
    void Ask(Wait wait, OnFail onFail, Question question, std::type_identity_t<std::function<void(const Question&, const Result&)>> apply,
             std::type_identity_t<std::function<void(const Question&, const ServiceError&)>> fail = {}) {
        if (wait == Wait::Blocking) ShowWaitingView();
        auto asked = std::make_shared<const Question>(std::move(question));
        const auto onError = [this, onFail, asked, fail = std::move(fail)](const ServiceError& error) {
            ProcessCommonRequestError(onFail, error);
            if (IsForVideo(*asked)) onVideoSeenInVain.Invoke();
            if (fail) fail(*asked, error);
        };
        const auto send = [this, wait, asked, apply = std::move(apply), onError] {
            const auto onAnswer = [this, wait, asked, apply, day = LatestDayTime()](const Result& result) {
                apply(*asked, result);
                if (wait == Wait::Blocking && day != LatestDayTime()) needsNewLogin = true;  // the answer told of yesterday
            };
            Send<Result>(*asked, onAnswer, onError);
        };
        RequestEnqueue({send, onError, wait == Wait::Blocking, IsForVideo(*asked)});
    }

    // --- The queue (UserDataProxy.Queue.cpp)
    struct RequestFunc {
        std::function<void()> action;                   // sends the request
        std::function<void(const ServiceError&)> fail;  // called if it can't be sent
        bool forceWait = false;                         // the player waits for the answer
        bool isForVideo = false;                        // the player has watched a video for it
        bool isCompared = false;                        // a comparison of the records was tried since it was queued
    };
    template <class Result, class Question>
    void Send(const Question& question, std::function<void(const Result&)> apply, std::function<void(const ServiceError&)> fail) {
        const Ref<UserDataProxy> self = this;
        const auto end = [self](auto&& handle) {
            if (!self) return;
            Guard("answer of the server", handle);
            if (self) self->CloseWaitingView();
        };
        ServiceRequest::Send<Result>(
            ToJsonText(question),
            [=](int32_t, const Result& result) {
                end([&] {
                    self->minorDataPause = minorDataSendInterval;  // the server can be reached again
                    apply(result);
                });
            },
            [=](int32_t, const ServiceError& error) { end([&] { fail(error); }); },
            [self](JsonValue& answer, std::vector<ReadProblem>& problems) {
                if (self) self->FillIn(answer, typeOf<Result>, problems);
            });
    }
    void FillIn(JsonValue& answer, const Type& type, std::vector<ReadProblem>& problems);
    static inline const ServiceError noRecord{ServiceError::Type::UnknowResponse, -1, "the answer has no record"};
    static bool IsRecord(const RmtUserData::AirData& data);  // whether it has the parts by which records are compared
    void RequestEnqueue(RequestFunc request);
    void SendNextRequest();
    bool AreRecordsKnown() const;
    bool CanServerSettle(const RequestFunc& request) const;
    bool IsNewLoginDue() const;
    bool CanLoginReport() const;
    void MakeReport();
    void SendReport();
    void OnReportAnswered(const RmtUserData::VerifiedData& verified);
    void SyncWhatBattlesChange(const RmtUserData::AirData& theirs);
    bool IsSettled(std::optional<int32_t> result);
    void OnReportFailed(const ServiceError& error);
    void Rest(const ServiceError& error);
    bool IsComparisonUrgent() const;
    void CompareRecords();
    void OnRecordsCompared(const RmtUserData::AirData& theirs);
    void SettleReport(const RmtUserData::AirData& theirs);
    bool DropOutdatedRequests();
    bool HasCounted(const RmtUserData::BattleSettleInfo& report, const RmtUserData::AirData& theirs) const;
    void UploadMinorData();

    void ShowWaitingView();
    void CloseWaitingView();  // unless the player waits for another request
    bool HasForceWaitRequestInQueue() const;
    void ProcessCommonRequestError(OnFail onFail, const ServiceError& error);
    bool IsGranted(int32_t result);

    // --- The server's record takes the place of the local one, part by part; what it hasn't heard of yet stays (UserDataProxy.Sync.cpp).
    // syncMinorData: also what the device alone decides.
    std::vector<ItemBundle> OwnItems(const RmtUserData::ItemData& theirs) const;  // what the player has if the server's items are `theirs`
    std::vector<RmtUserData::EquipComp> OwnPieces(std::vector<RmtUserData::EquipComp> theirs) const;
    void SyncCoreData(const RmtUserData::CoreData& data, bool syncMinorData);
    // After a purchase, say what it cost: a server may leave out a count that has come to 0.
    void SyncItemData(const std::optional<RmtUserData::ItemData>& data, std::span<const ItemBundle> price = {});
    void SyncItemCount(ItemType type, std::optional<int32_t> count, int32_t price = 0);
    void SyncEquipData(const RmtUserData::UserEquipData& data, bool syncMinorData);  // the pieces, and before them the places if syncMinorData
    // The pieces alone. arePlacesTheirs: a place means the piece that has its number now, not the one that this device knew by it.
    void SyncEquipData(const std::optional<std::vector<RmtUserData::EquipComp>>& comps, bool arePlacesTheirs = false);
    void PassPlaceOn(const CompEntity& gone, const CompEntities& arrived);
    void SyncReward(const RmtUserData::CollectRewardResult& result);
    void SyncTalentData(const RmtUserData::TalentData& data);
    void SyncRunningData(const RmtUserData::RunningData& data, bool syncMinorData);
    void SyncGemData(const std::optional<std::vector<RmtUserData::GemComp>>& comps);
    void SyncFighter(int32_t id, const RmtUserData::FighterRecord& record);
    void SyncChestInfos(const std::vector<RmtUserData::ChestInfo>& infos);
    void SyncLuckyLotteryInfos(const std::vector<RmtUserData::ChestInfo>& infos);
    void SyncDailyGiftInfos(const std::vector<RmtUserData::DailyGiftInfo>& infos);
    void SyncActivityInfos(const std::vector<RmtUserData::ActivityInfo>& infos);
    void SyncSevenDaysLoginInfo(const RmtUserData::SevenDaysLoginInfo& info);
    void SyncParts(const RmtUserData::AirData& data, int32_t typeFlag, int32_t minorFlag);  // minorFlag: the parts whose choices come along

    void SendLogin();
    void OnLogin(const RmtUserData::LoginResult& result);
    void FinishLogin(bool success);
    bool HasLoggedIn() const;
    bool IsNewcomer(const RmtUserData::VerifiedData& theirs) const;
    void RefillWheels();
    static int32_t OpeningsLeft(int32_t chestId, int32_t openCount);  // today
    void TakeRecoveredEnergy(const RmtUserData::AirData& data);       // apart from the rest, because more energy makes no request outdated
    bool IsSameAs(const RmtUserData::AirData& data) const;
    bool HasSameGems(const RmtUserData::AirData& data) const;
    void MarkMinor(bool isChanged, int32_t typeFlag);
    CompEntities FindPieces(const std::vector<int32_t>& ids);  // none if one is gone
    void Pay(ItemType type, int32_t count);                    // in battle
    void OnChestOpened(const PostData::OpenChest& asked, const RmtUserData::OpenChestResult& result);
    void LetIn(int32_t activityId, bool isSweep);

    std::deque<RequestFunc> requestFuncQueue;
    int32_t lastNumber = 0;
    bool isLoginNext = false;        // before all else, and without a pause
    bool needsNewLogin = false;      // an answer is missing: log in again when the server is back
    bool wasLoginRefused = false;    // the last login failed although the server answered
    bool isStartWaiting = false;     // the start of the game waits for the end of the first login
    bool isReportNew = false;        // the report hasn't been sent yet
    bool userdataVerifying = false;  // the records may differ, apart from the report: they are compared before the next request
    bool waitingViewVisible = false;
    std::optional<PostData::CollectReward> levelReward;  // the latest, until a report is sent
    std::optional<PostData::ConsumeItem> payment;        // likewise
    std::optional<int32_t> minorDataSent;                // the marks of the upload that isn't answered yet, without those set again since
    static constexpr float minorDataSendInterval = 10;
    float minorDataTimer = 0, minorDataPause = minorDataSendInterval;
    ServiceError lastFailure;  // of a report or a comparison
    float sinceFailure = 0;
    float pause = 0;  // seconds from the last failure to the next try
};

}  // namespace Kestrune::Data
