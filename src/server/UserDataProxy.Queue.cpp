// In which order the server hears of what happens. One request is on its way at a time, and the server settles a player's requests
// in their order.
//
// What counts without asking the server (battles, energy and diamonds spent, rewards for new levels) reaches it exactly once:
//  1. It is stored in the frame in which it counts.
//  2. All that is stored becomes a report, and what happens later waits for the next one. The report is sent one frame later,
//     when it has been stored as a report.
//  3. The report is forgotten when the server has accepted it, or has refused it for good (a code above 1000). What never
//     left the device, or is refused for now, is collected again, and so is a payment or a reward that was told alone, whatever the
//     code.
//  4. If the answer is lost, or the game ends before it, nobody knows whether the report counted, so it is never just repeated: the
//     next record that the server sends, to a login or to a comparison, shows it (HasCounted). Until then nothing else is asked.
//
// What the player asks for (a chest, an upgrade) is sent once and counts when the answer is there. If none came, the records are
// compared before the next request, and if they differ the server's holds.
//
// After a failure reports, comparisons and logins rest for 10, 20, 40 ... 300 seconds; when the player asks for something, the
// records are compared at once. After a missed answer the game then logs in once more: only a login tells of everything,
// such as the wheel that the server has turned, or a new day.
#include <algorithm>

#include "engine/core/Numbers.hpp"
#include "engine/core/Time.hpp"
#include "server/UserDataProxy.hpp"

namespace Kestrune::Data {

namespace {

constexpr float firstPause = 10, longestPause = 300;
constexpr float longestWay = 5;  // seconds in which a report that was given up here may still reach the server
constexpr int32_t refusedForGood = 1001;

// Whether the server has read the question and did nothing.
bool IsRefusal(const ServiceError& error) { return error.type == ServiceError::Type::ServerOperationFail || error.type == ServiceError::Type::PostDataError; }

// Whether nothing has happened but this payment: the server has a request of its own for that.
bool IsOnly(const PostData::ConsumeItem& payment, const RmtUserData::BattleSettleInfo& report) {
    const int32_t energy = payment.item_type == int32_t(ItemType::Energy) ? payment.consumed_count : 0;
    return report.battle_stages.empty() && report.player_upgrade_reward.ToItemBundles().empty() && report.consumed_energy == energy &&
           report.consumed_diamond == payment.consumed_count - energy;
}

// The same for the reward of a new level.
bool IsOnly(const RmtUserData::ItemData& reward, const RmtUserData::BattleSettleInfo& report) {
    return report.battle_stages.empty() && report.consumed_energy == 0 && report.consumed_diamond == 0 && report.player_upgrade_reward.ToJson() == reward.ToJson();
}

}  // namespace

void UserDataProxy::OnUpdate() {
    sinceFailure += Time::unscaledDeltaTime();
    UploadMinorData();
    if (isStartWaiting && ServiceRequest::isServerSilent()) FinishLogin(false);
    if (ServiceRequest::isSending()) return;

    // Sends the first thing that is due. A report is made in one frame and sent in the next.
    const bool isRested = sinceFailure >= pause;
    if (isLoginNext || (isRested && IsNewLoginDue())) CanLoginReport() ? MakeReport() : SendLogin();
    else if (isReportNew) SendReport();
    else if (isRested && !IsOfflineDataCleared()) AreRecordsKnown() ? MakeReport() : CompareRecords();
    else if (requestFuncQueue.empty()) return;
    else if (CanServerSettle(requestFuncQueue.front()) || requestFuncQueue.front().isCompared) SendNextRequest();
    else if (isRested || IsComparisonUrgent()) CompareRecords();
}

// Whether the device knows what the server has.
bool UserDataProxy::AreRecordsKnown() const { return !HasOfflineReport() && !userdataVerifying; }

// Whether the server also knows what the player has: he may spend what a battle has brought that isn't reported yet. If not, a
// comparison ends the pause, and the report goes first.
bool UserDataProxy::CanServerSettle(const RequestFunc& request) const { return AreRecordsKnown() && (IsOfflineDataCleared() || !request.forceWait); }

// --- What the player asks for

void UserDataProxy::RequestEnqueue(RequestFunc request) {
    ++lastNumber;
    requestFuncQueue.push_back(std::move(request));
}

// If the records couldn't be compared, the request is sent all the same, unless the server can't be reached or the request would
// hide whether a report counted.
void UserDataProxy::SendNextRequest() {
    const RequestFunc request = std::move(requestFuncQueue.front());
    requestFuncQueue.pop_front();
    const bool isHopeless = HasOfflineReport() || lastFailure.type == ServiceError::Type::NetError;
    if (isHopeless && !CanServerSettle(request)) {
        Guard("request", [&] { request.fail(lastFailure); });
        return CloseWaitingView();
    }
    if (AreRecordsKnown())
        for (RequestFunc& later : requestFuncQueue) later.isCompared = false;  // if this one fails, they need another comparison
    request.action();
}

// --- Reports

// If the server answers but only logins fail, everything else is sent first.
bool UserDataProxy::IsNewLoginDue() const { return needsNewLogin && (!wasLoginRefused || (IsOfflineDataCleared() && requestFuncQueue.empty())); }

// A login takes along only a report with experience: by that the answer to any later login shows whether the report counted.
bool UserDataProxy::CanLoginReport() const { return !HasOfflineReport() && GetUnreportedExp() > 0; }

void UserDataProxy::MakeReport() {
    MakeOfflineReport();
    isReportNew = true;
}

void UserDataProxy::SendReport() {
    isReportNew = false;
    const RmtUserData::BattleSettleInfo& report = OfflineReport();
    if (const auto paid = std::exchange(payment, {}); paid && IsOnly(*paid, report))
        return Send<RmtUserData::ConsumeItemResult>(
            *paid,
            [this](const RmtUserData::ConsumeItemResult& result) {
                if (IsSettled(result.consumed_result)) SyncItemData(result.current_items);
            },
            [this](const ServiceError& error) { OnReportFailed(error); });
    if (const auto reward = std::exchange(levelReward, {}); reward && IsOnly(reward->reward_items, report))
        return Send<RmtUserData::CollectRewardResult>(
            *reward,
            [this](const RmtUserData::CollectRewardResult& result) {
                if (IsSettled(result.collected_result)) SyncReward(result);
            },
            [this](const ServiceError& error) {
                OnReportFailed(error);
                userdataVerifying = true;
            });
    PostData::VerifyBattle question;
    question.battleInfo = report;
    Send<RmtUserData::VerifyBattleResult>(
        question, [this](const RmtUserData::VerifyBattleResult& result) { OnReportAnswered(result.verifiedData); },
        [this](const ServiceError& error) {
            if (error.code < refusedForGood) return OnReportFailed(error);
            ForgetOfflineReport();
            userdataVerifying = true;
        });
}

// Forgets a report of one thing once the server has said whether it counted. False: it didn't, so the records differ now, or that is
// still open.
bool UserDataProxy::IsSettled(std::optional<int32_t> result) {
    if (!result) {
        OnReportFailed(noRecord);
        return false;
    }
    ForgetOfflineReport();
    pause = 0;
    if (*result <= 0) userdataVerifying = true;
    return *result > 0;
}

bool UserDataProxy::IsRecord(const RmtUserData::AirData& data) {
    return data.airCoreData && data.airItemData && data.airCoreData->curr_level.value_or(0) > 0;
}

void UserDataProxy::OnReportAnswered(const RmtUserData::VerifiedData& verified) {
    if (!IsRecord(verified)) return OnReportFailed(noRecord);
    ForgetOfflineReport();
    pause = 0;
    SyncWhatBattlesChange(verified);
}

void UserDataProxy::SyncWhatBattlesChange(const RmtUserData::AirData& theirs) {
    SyncCoreData(*theirs.airCoreData, false);
    SyncItemData(theirs.airItemData);
    if (theirs.airEquipData) SyncEquipData(*theirs.airEquipData, false);
    if (theirs.airGemData) SyncGemData(theirs.airGemData->owned_gems);
    onCoreDataChanged.Invoke(CoreDataChangeFlag::StageProcess | CoreDataChangeFlag::PlayerExp | CoreDataChangeFlag::PlayerLevel);
    onItemDataChanged.Invoke(ItemChangeFlag::All);
    onEquipDataChanged.Invoke(EquipDataChangedFlag::Owned);
    onGemDataChanged.Invoke(GemDataChangedFlag::Owned);
}

void UserDataProxy::OnReportFailed(const ServiceError& error) {
    Rest(error);
    if (IsRefusal(error) || !error.wasSent) TakeBackOfflineReport();
}

// Requests of the player that fail during a pause don't prolong it.
void UserDataProxy::Rest(const ServiceError& error) {
    lastFailure = error;
    if (sinceFailure < pause) return;
    sinceFailure = 0;
    pause = std::clamp(pause * 2, firstPause, longestPause);
}

// --- Comparing the records

// A report that may still be on its way is waited for: if it arrived after the comparison, it would be paid twice.
bool UserDataProxy::IsComparisonUrgent() const { return HasForceWaitRequestInQueue() && (!HasOfflineReport() || sinceFailure >= longestWay); }

// A server that refuses the comparison may have forgotten the player: then a login follows, which brings the record too.
void UserDataProxy::CompareRecords() {
    for (RequestFunc& request : requestFuncQueue) request.isCompared = true;
    PostData::FetchData question(RmtUserData::TypeFlag::ALL);
    question.fetchMinorData = false;
    Send<RmtUserData::FecthDataResult>(
        question, [this](const RmtUserData::FecthDataResult& result) { OnRecordsCompared(result.airData); },
        [this](const ServiceError& error) {
            Rest(error);
            isLoginNext = IsRefusal(error);
        });
}

void UserDataProxy::OnRecordsCompared(const RmtUserData::AirData& theirs) {
    if (!IsRecord(theirs)) return Rest(noRecord);
    const bool isForReport = HasOfflineReport();
    SettleReport(theirs);
    pause = 0;
    userdataVerifying = false;
    TakeRecoveredEnergy(theirs);
    if (IsSameAs(theirs)) return isForReport ? SyncWhatBattlesChange(theirs) : void();  // in place of the answer that was lost
    using Flag = RmtUserData::TypeFlag;
    SyncParts(theirs, Flag::ALL, Flag::EQUIP | Flag::RUNNING | Flag::USERSETTING);  // an interrupted battle is known here only
    DropOutdatedRequests();
    onUserDataVerifyNotCorrect.Invoke();
}

// Drops the requests that the player waits for: they were made from the local record, which has proved wrong.
bool UserDataProxy::DropOutdatedRequests() {
    if (std::ranges::any_of(requestFuncQueue, &RequestFunc::isForVideo)) onVideoSeenInVain.Invoke();
    return std::erase_if(requestFuncQueue, [](const RequestFunc& request) { return request.forceWait; }) > 0;
}

void UserDataProxy::SettleReport(const RmtUserData::AirData& theirs) {
    if (!HasOfflineReport()) return;
    if (HasCounted(OfflineReport(), theirs)) ForgetOfflineReport();
    else TakeBackOfflineReport();
}

// The server's record is either as it was before the report, or has what the report tells. If it is neither, another phone has
// changed it, and what the player has won is rather reported twice than lost. Only battles bring experience, and no two gems have the
// same id. A report without either is recognised by an item that it gave or took.
bool UserDataProxy::HasCounted(const RmtUserData::BattleSettleInfo& report, const RmtUserData::AirData& theirs) const {
    const auto hasGem = [&theirs](const RmtUserData::GemComp& gem) {
        return theirs.airGemData && theirs.airGemData->owned_gems && std::ranges::count(*theirs.airGemData->owned_gems, gem.uuid, &RmtUserData::GemComp::uuid) > 0;
    };
    int64_t exp = 0;
    for (const RmtUserData::BattleSettleStageInfo& stage : report.battle_stages) {
        if (std::ranges::any_of(stage.acquired_gem_comps, hasGem)) return true;
        exp = SaturatingAdd(exp, stage.acquired_exp);
    }
    if (exp > 0 && theirs.airCoreData->exp_total) return *theirs.airCoreData->exp_total == ExpTotal() - GetUnreportedExp() + exp;

    std::optional<ItemBundle> proof;  // energy comes back by itself
    for (const ItemBundle& item : GetReportedItems())
        if (item.itemCount != 0 && theirs.airItemData->Has(item.itemType) && (!proof || proof->itemType == ItemType::Energy)) proof = item;
    if (!proof) return false;
    const int64_t surplus = int64_t(CountIn(OwnItems(*theirs.airItemData), proof->itemType)) - GetItemCount(proof->itemType);
    if (proof->itemCount > 0) return surplus == proof->itemCount;  // won, as above; for what was spent the likelier of the two holds
    return std::abs(surplus - proof->itemCount) < std::abs(surplus);
}

}  // namespace Kestrune::Data
