// The login, and what a new day brings.
#include "server/UserDataProxy.hpp"
#include "config/DataManager.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "foundation/framework/GlobalEventDetector.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

using Flag = RmtUserData::TypeFlag;
using Tillgrove::Common::GlobalEventDetector;

// The start of the game waits for onLoginResponsed, which is raised once: with the answer, or as soon as it is clear that nobody is
// there to give one. An answer that comes later still counts. Before the first login nothing is sent.
void UserDataProxy::UserLogin() {
    isLoginNext = isStartWaiting = true;
    GlobalEventDetector::RemoveOnUpdate({this, &UserDataProxy::OnUpdate});
    GlobalEventDetector::AddOnUpdate({this, &UserDataProxy::OnUpdate}, 1);
}

void UserDataProxy::SendLogin() {
    if (!isStartWaiting && !AppData::IsTimeReliable()) AppData::VerifyTime();  // the game began without a network, so the date isn't certain yet
    isLoginNext = needsNewLogin = false;
    const bool hasReport = std::exchange(isReportNew, false);
    PostData::Login question;
    question.verifyOfflineBattle = hasReport;
    question.prevLoginOnlineTime = PlayingTimeForOfflineReward();
    if (hasReport) question.offlineBattleInfo = OfflineReport();
    const auto fail = [this, hasReport](const ServiceError& error) {
        hasReport ? OnReportFailed(error) : Rest(error);
        needsNewLogin = userdataVerifying = true;
        wasLoginRefused = !ServiceRequest::isServerSilent();
        FinishLogin(false);
    };
    Send<RmtUserData::LoginResult>(
        question,
        [this, hasReport, fail](const RmtUserData::LoginResult& result) {
            if (!IsRecord(result.verifiedData)) return fail(noRecord);
            if (hasReport) ForgetOfflineReport();
            FinishLogin(Guard("login", [&] { OnLogin(result); }));
        },
        fail);
}

void UserDataProxy::FinishLogin(bool success) {
    const bool isStart = std::exchange(isStartWaiting, false);
    if (isStart) onLoginResponsed.Invoke(lastNumber, success);
    const bool isNewDay = success && UpdateLocalInfosForNewDay();  // a start that was counted before is forgotten then
    if (isStart || isNewDay) dailyMissionModel->DailyMissionLoginGame();
}

void UserDataProxy::OnLogin(const RmtUserData::LoginResult& result) {
    const RmtUserData::VerifiedData& verified = result.verifiedData;
    const bool syncMinorData = !HasLoggedIn() && !IsNewcomer(verified);
    if (syncMinorData) {
        Log::Info("--Remote user data will be synchronized--");
        ClearMinorDataChangedFlag();
    }
    if (syncMinorData && !LoginUserId().empty()) ClearBattlingStage(true);  // another player's
    const bool isRewardNews = !isStartWaiting && result.offlineRewardStars > 0 && OfflineRewardStars() == 0;
    if (result.offlineRewardStars > 0) SetOfflineReward(result.offlineTime, SaturatingAdd(OfflineRewardStars(), result.offlineRewardStars));
    SettleReport(verified);
    TakeRecoveredEnergy(verified);
    const bool wasOutdated = !IsSameAs(verified) || !HasSameGems(verified);
    pause = 0;
    wasLoginRefused = userdataVerifying = false;
    SetPlayingTimeForOfflineReward(0);
    if (result.user_regist_time > 0) SetUserRegistTime(result.user_regist_time);
    SetLoginUserId(PostData::Login().playerID);
    SyncParts(verified, Flag::ALL & ~Flag::GEM, syncMinorData ? Flag::ALL : 0);

    if (verified.chest_infos) {
        SyncChestInfos(*verified.chest_infos);
        onChestInfosChanged.Invoke();
    }
    if (verified.daily_gift_infos) {
        SyncDailyGiftInfos(*verified.daily_gift_infos);
        onDailyGiftInfosChanged.Invoke();
    }
    if (verified.activity_infos) {
        SyncActivityInfos(*verified.activity_infos);
        onActivityInfosChanged.Invoke();
    }
    if (verified.lucky_lottery_infos) {
        SyncLuckyLotteryInfos(*verified.lucky_lottery_infos);
        onLuckyLotteryInfosChanged.Invoke();
    }
    SyncSevenDaysLoginInfo(verified.seven_days_login_info);
    SyncParts(verified, Flag::GEM, 0);
    if (wasOutdated && (DropOutdatedRequests() || !isStartWaiting)) onUserDataVerifyNotCorrect.Invoke();  // screens still show the old record
    if (isRewardNews) onRefreshOfflineRewardResponded.Invoke(lastNumber, true);
}

// Whether the record on this device is this player's.
bool UserDataProxy::HasLoggedIn() const { return LoginUserId() == PostData::Login().playerID; }

// A player who began here while the server didn't answer keeps his choices. He is known by the tutorial's step, which never goes
// back: it is further here than on the server.
bool UserDataProxy::IsNewcomer(const RmtUserData::VerifiedData& theirs) const {
    return theirs.isNewPlayer || (LoginUserId().empty() && theirs.airCoreData->curr_guide_id < GuideId());
}

void UserDataProxy::GetInfosForNewDay() {
    if (UpdateLocalInfosForNewDay()) RefillWheels();
    GetDailyBoxInfo();
    GetChestInfo();
    FetchUserData(Flag::RUNNING, false);
    GetSevenDaysLoginInfo();
}

// Only a login's answer has the wheels, so they are refilled here for a player who plays on past midnight.
void UserDataProxy::RefillWheels() {
    for (const OpenChestRecord& wheel : std::vector(GetLuckyLotteryRecords())) {
        const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(wheel.chestId);
        if (def && !def->IsInfiniteOpenCount()) SetLuckyLotteryRecord(wheel.chestId, def->dailyCount, wheel.openTime);
    }
    onLuckyLotteryInfosChanged.Invoke();
}

}  // namespace Kestrune::Data
