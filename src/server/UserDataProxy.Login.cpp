// The login, and what a new day brings.
#include "server/UserDataProxy.hpp"
#include "config/DataManager.hpp"
#include "config/app/GameConst.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

using Tillgrove::Common::TimeUtil;
using Flag = RmtUserData::TypeFlag;

// Whatever comes of it, the start of the game goes on: onLoginResponsed is raised once.
void UserDataProxy::UserLogin() {
    isLoginWaiting = true;
    const auto fail = [this](const ServiceError&) {
        userdataVerifying = true;
        FinishLogin(false);
    };
    RequestEnqueue(false, [this, fail] {
        const bool hasReport = std::exchange(isReportNew, false);
        PostData::Login question;
        question.verifyOfflineBattle = hasReport;
        question.prevLoginOnlineTime = PlayingTimeForOfflineReward();
        if (hasReport) question.offlineBattleInfo = OfflineReport();
        const auto onError = [this, hasReport, fail](const ServiceError& error) {
            if (hasReport) OnReportFailed(error);
            fail(error);
        };
        Send<RmtUserData::LoginResult>(
            question,
            [this, hasReport, onError](const RmtUserData::LoginResult& result) {
                if (!result.verifiedData.airCoreData || !result.verifiedData.airItemData) return onError(noRecord);
                if (hasReport) ForgetOfflineReport();
                FinishLogin(Guard("login", [&] { OnLogin(result); }));
            },
            onError);
    }, fail);
}

void UserDataProxy::FinishLogin(bool success) {
    isLoginWaiting = false;
    onLoginResponsed.Invoke(lastNumber, success);
    if (success) UpdateLocalInfosForNewDay();
    dailyMissionModel->DailyMissionLoginGame();
}

void UserDataProxy::OnLogin(const RmtUserData::LoginResult& result) {
    const RmtUserData::VerifiedData& verified = result.verifiedData;
    const std::string player = PostData::Login().playerID;
    const bool syncMinorData = !verified.isNewPlayer && LoginUserId() != player;
    if (syncMinorData) Log::Info("--Remote user data will be synchronized--"), ClearMinorDataChangedFlag();
    SetOfflineReward(result.offlineTime, result.offlineRewardStars);
    SettleReport(verified);
    userdataVerifying = false;
    SetPlayingTimeForOfflineReward(0);
    SetUserRegistTime(result.user_regist_time);
    SetLoginUserId(player);
    SyncParts(verified, Flag::ALL, syncMinorData);

    if (!verified.chest_infos.empty()) SyncChestInfos(verified.chest_infos), onChestInfosChanged.Invoke();
    if (!verified.daily_gift_infos.empty()) SyncDailyGiftInfos(verified.daily_gift_infos), onDailyGiftInfosChanged.Invoke();
    if (!verified.activity_infos.empty()) SyncActivityInfos(verified.activity_infos), onActivityInfosChanged.Invoke();
    if (!verified.lucky_lottery_infos.empty()) SyncLuckyLotteryInfos(verified.lucky_lottery_infos), onLuckyLotteryInfosChanged.Invoke();
    if (verified.seven_days_login_info.current_day > 0) SyncSevenDaysLoginInfo(verified.seven_days_login_info);
}

void UserDataProxy::GetInfosForNewDay() {
    GetDailyBoxInfo();
    GetChestInfo();
    FetchUserData(Flag::RUNNING, false);
    GetSevenDaysLoginInfo();
    if (UpdateLocalInfosForNewDay()) RefillWheels();
}

// Only a login tells of the wheels, and who plays on past midnight spins anew too.
void UserDataProxy::RefillWheels() {
    for (const OpenChestRecord& wheel : std::vector(GetLuckyLotteryRecords())) {
        const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(wheel.chestId);
        if (def && !def->IsInfiniteOpenCount()) SetLuckyLotteryRecord(wheel.chestId, def->dailyCount, wheel.openTime);
    }
    onLuckyLotteryInfosChanged.Invoke();
}

bool UserDataProxy::UpdateLocalInfosForNewDay() {
    if (TimeUtil::DiffDays(AppData::LocalNow(), TimeUtil::SecToDateTime(LatestDayTime())) <= 0) return false;
    SetLatestDayTime(AppData::nowLocalSec());
    SetRemainHiddenLevelEnterCount(GameConst::HIDDEN_LEVEL_LIMIT_COUNT);
    dailyMissionModel->CleanDailyMissionData();
    ResetTodayPoppedViewRecord();
    return true;
}

}  // namespace Kestrune::Data
