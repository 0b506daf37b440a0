// What the game reports of what players do, named by what happened; names of events and their properties are known here
// alone. Nothing comes back, and nothing here can stop the game. While a card without advertising is in force, reports about
// videos are left out.
#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "config/GameConst.hpp"
#include "config/tables/Bundles.hpp"
#include "config/tables/UnitData.hpp"
#include "playerdata/records/PlayerRecords.hpp"
#include "playerdata/records/RmtUserData.hpp"
#include "services/AdPoint.hpp"

namespace Kestrune::Data {

// Holds no data per instance: the members are static, and the two id strings further down are the
// only variables declared here. The void returns leave a caller no way to learn whether a report
// went out.
class AnalyticsProxy {
public:
    static void Init();
    static void ReportAppStart();
    static void TrackRealtimeUserSet();
    static void TrackLastLoginTime();

    // Tells the operator's tool which attribution services know this device under which ids. The phone's services set them;
    // without both nothing is sent.
    static inline std::string firebaseUID;
    // Being inline statics, both ids exist once in the whole program however many files include
    // this header, so the code that sets them and SendBindId() work on the same strings. Set both
    // first, then call it.
    static inline std::string appsflyerUID;
    static void SendBindId();
    static void SendAdValue(const std::string& adResponseId, double adValue, const std::string& currency);

    // --- Loading
    static void TrackWithTime(std::string_view key, int64_t time);  // milliseconds
    static void TrackByEngine(std::string_view key);
    // The key is a view and owns no text, so the caller's characters must stay valid for the
    // length of the call.
    static void TrackByEngine(std::string_view key, int64_t time);

    // --- Battles
    static void TrackStageBegin(int32_t stageId);
    static void TrackWaveComplete(int32_t stageId, int32_t waveNum);
    static void TrackStageFinish(int32_t stageId, bool isCompleted);
    // Takes neither stage nor wave, so the caller can't choose what is reported; the values have
    // to come from somewhere other than the arguments.
    static void TrackStageHeightestWave();
    static void TrackRevive(int32_t stageId);
    static void TrackBattlePassWave(int32_t passWave);
    // Five int32_t in a row give the compiler nothing to check. With wave 3 and count 50, a call
    // that begins (50, 3) builds just as well and passes wave 50 with count 3.
    static void TrackBattleStarCost(int32_t wave, int32_t count, int32_t storeType, int32_t storeId, int32_t storeValue);
    static void TrackBattleRefreshStore(int32_t wave, int32_t count, int32_t storeType, int32_t refreshCount);
    static void TrackSweepActivity(int32_t activityId);

    // --- Growing
    static void TrackGuide(int32_t guideId);
    static void TrackPlayerLvUpgrade();
    static void TrackUnlockSystem();
    static void TrackTalent(int32_t skillId, int32_t level);
    static void TrackGetEquip(int32_t equipCompId, int32_t rating, int32_t level);
    static void TrackEquipLevelup(int32_t entityId, int32_t equipCompId, int32_t rating, int32_t level);
    static void TrackEquipMerged(int32_t equipCompId, int32_t rating, int32_t level);
    static void TrackUsedEquip(int32_t placeId, int32_t equipId, int32_t rate, int32_t level);
    static void TrackUsedEquip(const std::vector<EquipUsedRecord>& records);
    static void TrackFighterGet(int32_t fighterId, UnitData::BuyFighterType getType);
    // The second argument picks the overload: a BuyFighterType goes to the one above, a run of
    // ItemBundle comes here. The span only points at the bundles, so they have to live until the
    // call is over.
    static void TrackFighterGet(int32_t fighterId, std::span<const ItemBundle> price);
    static void TrackFighterLevelUpgrade(int32_t fighterId, std::string_view fighterName, int32_t fighterLv);
    static void TrackFighterStarUpgrade(int32_t fighterId, std::string_view fighterName, int32_t fighterStar, float progress);
    static void TrackGemMerge(int32_t gemId);
    static void TrackUsedGem(int32_t placeId, int32_t gemId);
    static void TrackUsedGem(const std::vector<GemUsedRecord>& records);

    // --- Getting and spending
    static void TrackDiamondCost(GameConst::DiamondCostPoint costPoint, int32_t count, std::string_view extraData = {});
    // When extraData is left out it arrives as a default string_view, whose length is 0 and whose
    // data() is null, so test the length and don't hand data() on as a C string.
    static void TrackDiamondOutput(GameConst::DiamondOutputPoint outputType, int32_t count, std::string_view extraData = {});
    static void TrackItemOutput(GameConst::ItemOutputPoint point, const RmtUserData::ItemData& itemData);
    static void TrackItemOutput(GameConst::ItemOutputPoint point, std::span<const ItemDropBundle> drops);
    static void TrackItemCost(GameConst::ItemCostPoint costPoint, std::span<const ItemBundle> bundles);
    static void TrackGemOutput(GameConst::GemOutputPoint point, const std::vector<RmtUserData::GemComp>& comps);
    // TrackItemOutput() takes the same span of drops, so the type of the point decides which of
    // the two reports is made.
    static void TrackGemOutput(GameConst::GemOutputPoint point, std::span<const ItemDropBundle> drops);

    // --- Daily things
    static void TrackSevenDaysReward(int32_t days, int32_t adreceive);
    static void TrackLuckyLottery(int32_t times);
    static void TrackDailyMissionPoint(int32_t missionId);
    static void TrackDailyMissionReward(int32_t rewardId, int32_t chestId);

    // --- Rewarded videos
    static void TrackAdBtnShow(AdPoint adPoint);
    static void TrackAdBtnClick(AdPoint adPoint);
    static void TrackAdVideoRequest();
    // Like TrackAdVideoRequest(), this carries no AdPoint, so a caller can't tie it to a place in
    // the game as it can with the other video reports.
    static void TrackAdVideoSend();
    static void TrackAdVideoClick(AdPoint adPoint);
    static void TrackAdVideoOffer(AdPoint adPoint);
    static void TrackAdVideoNone(AdPoint adPoint);
    static void TrackAdVideoDone(AdPoint adPoint, bool isComplete);
    static void TrackAdVideoError(AdPoint adPoint, std::string_view errorCode, std::string_view errorMsg);
};

// A second channel that only logs here.
struct FirebaseProxy {
    // Numbers run on from 1, so regist_24h_stage is 5 and regist_24h_talent_up is 13. The talent
    // names have no 48h step, which makes regist_72h_talent_up 14; working out a value as group
    // start plus step fails there. A name put in the middle shifts those after it.
    MEMBER_ENUM(CustomEventName, regist_24h_ad = 1, regist_48h_ad, regist_72h_ad, regist_168h_ad, regist_24h_stage, regist_48h_stage, regist_72h_stage, regist_168h_stage,
                regist_24h_equip_up, regist_48h_equip_up, regist_72h_equip_up, regist_168h_equip_up, regist_24h_talent_up, regist_72h_talent_up, regist_168h_talent_up)

    static void AnalyticsLogin();
    static void AnalyticsCustomEvent(CustomEventName name);
    static void AnalyticsCustomEvent(std::string_view eventName);
    // In seconds 24 hours is 86400 and 168 hours is 604800; an int32_t has room for about 68
    // years.
    static int32_t GetRegistTimeToNow();  // seconds
};

}  // namespace Kestrune::Data
