// The player's record as a server keeps it: by the game's own rules, those of a player without a server. It answers every
// operation of the wire.
#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/WireRecord.hpp"
#include "playerdata/records/PostData.hpp"
#include "playerdata/records/Results.hpp"
#include "playerdata/records/SysRmtData.hpp"

namespace Responder {

using namespace Kestrune;

// The base class holds the player's state and rules, and this class translates between them and
// the wire. Preinit and Init have to run before the first request, as the server's start does. An
// instance mustn't be copied or moved: the handlers in its table hold a pointer to the object that
// registered them, so a copy's table would change the original.
class ServerRecord : public LocalUserDataProxy {
public:
    ServerRecord();

    // Throws std::invalid_argument if "opType" is absent or unknown. Wrapping the value under
    // "result" and writing the preferences to disk are left to the caller.
    JsonValue Answer(const JsonValue& request);  // the member "result" of the answer
    std::string WholeRecord();

private:
    // Brings handlers with different record types into one table by wrapping each in a function
    // from JSON to JSON. Entering a name a second time replaces its handler.
    template <class Question, class Result>
    void On(const char* operation, Result (ServerRecord::*answer)(const Question&)) {
        // The object's pointer and the method are captured by value, because the function is
        // called long after On has returned.
        answers[operation] = [this, answer](const JsonValue& request) {
            Question question;
            ReadRecord(&question, RecordOf<Question>(), request);
            const Result result = (this->*answer)(question);
            return ToJsonValue(&result, RecordOf<Result>());
        };
    }

    // --- Operations, each by the request's record
    RmtUserData::LoginResult Login(const PostData::Login& question);
    RmtUserData::VerifyBattleResult Report(const PostData::VerifyBattle& question);
    RmtUserData::FecthDataResult Fetch(const PostData::FetchData& question);
    RmtUserData::SaveMinorResult SaveMinor(const PostData::SaveMinor& question);
    RmtUserData::RefreshOfflineRewardResult RefreshOffline(const PostData::RefreshOfflineReward& question);
    RmtUserData::CollectOfflineRewardResult CollectOffline(const PostData::CollectOfflineReward& question);
    RmtUserData::CollectStageRewardResult StageReward(const PostData::CollectStageReward& question);
    RmtUserData::CollectRewardResult Reward(const PostData::CollectReward& question);
    RmtUserData::ConsumeItemResult Consume(const PostData::ConsumeItem& question);
    RmtUserData::GetEnergyResult Energy(const PostData::GetEnergy& question);
    RmtUserData::UpgradeEquipResult UpgradePiece(const PostData::UpgradeEquip& question);
    RmtUserData::ComposeEquipResult Compose(const PostData::ComposeEquip& question);
    RmtUserData::DecomposeEquipResult Decompose(const PostData::DecomposeEquip& question);
    RmtUserData::UpgradeTalentSkillResult Talent(const PostData::UpgradeTalentSkill& question);
    RmtUserData::UpgradeFighterLevelResult FighterLevel(const PostData::UpgradeFighterLevel& question);
    RmtUserData::UpgradeFighterStarResult FighterStar(const PostData::UpgradeFighterStar& question);
    RmtUserData::ExchangeFighterResult Fighter(const PostData::ExchangeFighter& question);
    RmtUserData::ResetFighterResult Reset(const PostData::ResetFighterData& question);
    RmtUserData::MergeGemResult Merge(const PostData::MergeGemData& question);
    RmtUserData::GetChestInfoResult ChestInfo(const PostData::GetChestInfo& question);
    RmtUserData::OpenChestResult Open(const PostData::OpenChest& question);
    RmtUserData::GetLuckyLotteryResult Wheel(const PostData::GetLuckyLottery& question);
    RmtUserData::ExchangeItemsResult Buy(const PostData::ExchangeItems& question);
    RmtUserData::GetDailyBoxInfoResult GiftInfo(const PostData::GetDailyBoxInfo& question);
    RmtUserData::OpenDailyBoxResult OpenGift(const PostData::OpenDailyBox& question);
    RmtUserData::GetActivityInfoResult ActivityInfo(const PostData::GetActivityInfo& question);
    RmtUserData::GetActivityCountResult BuyEntry(const PostData::GetActivityCount& question);
    RmtUserData::EnterActivityResult Enter(const PostData::EnterActivity& question);
    // The feedback is neither looked at nor kept; the device just gets its acknowledgement.
    RmtUserData::UserFeedbackResult Feedback(const PostData::UserFeedbackData&) { return {1}; }
    RmtUserData::ClaimSevenDaysRewardResult SevenDays(const PostData::SevenDaysLoginData& question);
    RmtUserData::GetUpdateSevenDaysLoginInfoResult SevenDaysInfo(const PostData::SevenDaysLoginInfo& question);
    SysRmtData::TimeResult Clock(const SysRmtData::PostData& question);
    SysRmtData::SysInfoResult System(const SysRmtData::PostData&) { return {}; }
    RmtUserData::AntiIndulgenceResult RealName(const PostData::AntiIndulgenceData&) { return {0, 30}; }

    // Gives one entry for each id, in the same order. An id that isn't owned isn't skipped, so an
    // entry can be null.
    CompEntities Find(const std::vector<int32_t>& ids);

    // Shared by Login and Report. It only changes the record; each caller builds its own answer
    // afterwards.
    void Count(const RmtUserData::BattleSettleInfo& report);
    // Whether the event was raised while the operation ran.
    template <class... Args>
    bool Happens(Event<Args...>& event, const std::function<void()>& operation, std::type_identity_t<std::function<void(Args...)>> look = {}) {
        // Only what is raised before the operation returns is noticed. If the event comes more
        // than once, "look" runs each time, so a caller that assigns in it keeps the last values.
        // The type_identity_t keeps "look" out of the deduction: Args follow from the event alone,
        // and a lambda or nothing can be passed.
        bool happened = false;
        const ListenerToken listener = event.AddListener([&](Args... args) {
            happened = true;
            if (look) look(args...);
        });
        operation();
        // The listener refers to locals of this call, so it must be gone before they are.
        event.RemoveListener(listener);
        return happened;
    }

    // Filled in the constructor and only read afterwards.
    OrderedMap<std::string, std::function<JsonValue(const JsonValue&)>> answers;  // by the operation's name
};

}  // namespace Responder
