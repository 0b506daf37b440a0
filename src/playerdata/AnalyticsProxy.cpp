/*
 * Turns what happens in the game into analytics reports. Most methods build a small JSON object
 * and hand it to Track, SetUser or ReportAction, which end in Send, where the call to the current
 * AnalyticsSink is guarded. Player data is asked for through Player() at each report and may be
 * missing, so the methods fall back to a default or leave something out. SendBindId and
 * SendAdValue go another way: they post to a server, and only once the outside ids are known. The
 * events of FirebaseProxy are written to the log.
 */
#include "playerdata/AnalyticsProxy.hpp"

#include <initializer_list>

#include "config/DataManager.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/StageRecord.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"
#include "engine/net/HttpClient.hpp"
#include "engine/platform/Platform.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/records/PostData.hpp"
#include "services/AnalyticsSink.hpp"
#include "services/AppData.hpp"
#include "services/ServiceSetting.hpp"

namespace Kestrune::Data {

namespace {

using Properties = std::initializer_list<std::pair<std::string_view, JsonValue>>;

// Goes out as the text "-1" in reports that have no such value.
constexpr int32_t unset = -1;

// Asked anew each time and not kept, because the user data may appear later; null until then.
IUserDataProxy* Player() {
    const DataManager& data = DataManager::Instance();
    return data.HasUserDataProxy() ? &data.userDataProxy() : nullptr;
}

// Without user data the answer is no, so advertising reports are sent then.
bool IsWithoutAds() { return Player() && Player()->IsNoAdsItemAvaliable(); }

// Properties holds views and doesn't own its names. A name made by Format lives until the end of
// the full expression, which is enough for a list written straight into the call; kept in a
// variable, such a list would refer to text that is gone.
JsonValue Object(Properties properties) {
    JsonValue json = JsonValue::Object();
    for (const auto& [name, value] : properties) json.Set(name, value);
    return json;
}

// The argument types come from the sink's method alone; type_identity_t keeps the arguments out of
// the deduction, so a literal can be passed where a string_view is wanted. The guard covers
// finding the sink and calling it, but the arguments are built before it, outside.
template <class... Args>
void Send(void (AnalyticsSink::*report)(Args...), std::type_identity_t<Args>... args) {
    Guard("a report", [&] { (AnalyticsSink::Current().*report)(args...); });
}

void Track(std::string_view event, Properties properties = {}) { Send(&AnalyticsSink::Track, event, Object(properties)); }
void TrackProperties(std::string_view event, const JsonValue& properties) { Send(&AnalyticsSink::Track, event, properties); }
void SetUser(const JsonValue& properties) { Send(&AnalyticsSink::SetUserProperties, properties); }

// The advertisers' reports all have the same six members.
void ReportAction(std::string_view action, int32_t playId = unset, int32_t playLevel = unset, std::optional<int32_t> level = {}) {
    // The level is the player's unless the caller gives another, and 0 without user data.
    // ReportAction("gt_revive", 7) for a player of level 12 sends lev "12", play_id "7" and
    // play_lev "-1", all as text.
    if (!level) level = Player() ? Player()->CurrLevel() : 0;
    Send(&AnalyticsSink::ReportAction, action,
         Object({{"lev", std::to_string(*level)},
                 {"max_lev", "-1"},
                 {"play_id", std::to_string(playId)},
                 {"play_lev", std::to_string(playLevel)},
                 {"max_play_id", "-1"},
                 {"max_play_lev", "-1"}}));
}

// --- Sums of items and gems: one property for each kind

bool IsCounted(ItemType type) {
    using enum ItemType;
    // The ranges rely on the order of the enumerators: a type inserted between the two ends of a
    // range is counted from then on without a change here.
    return (type >= MainModule && type <= UVAModule) || type == USModule || type == FighterModule || type == FighterStarModule ||
           (type >= FighterPiece1 && type <= FighterPiece7);
}

// Adds to what is there, so several entries of one kind become one property: 3 and then 5 give 8.
void AddCount(JsonValue& properties, const std::string& name, int32_t count) {
    const JsonValue* before = properties.Find(name);
    properties.Set(name, (before ? before->AsInt() : 0) + count);
}

// The property is named by the enumerator's number, so renumbering ItemType would rename the
// properties in the reports. Counts of zero or less are left out.
void AddItem(JsonValue& properties, ItemType type, int32_t count) {
    if (count > 0 && IsCounted(type)) AddCount(properties, "item_" + std::to_string(int32_t(type)), count);
}

void TrackIfAny(std::string_view event, const JsonValue& properties) {
    if (properties.members.size() > 1) TrackProperties(event, properties);  // the first property only says where
}

// Goes by the beginning of the text, with case: "Android OS 13" gives "Android", and whatever
// begins with neither name gives "Other".
std::string SystemName() {
    const std::string system = Platform::Phone().OperatingSystem();
    return system.starts_with("Android") ? "Android" : system.starts_with("iOS") ? "iOS" : "Other";
}

// The device's local time, not UTC, so values from different time zones don't compare directly.
std::string DeviceTime() { return Clock::Current().LocalNow().ToText(); }

}  // namespace

// --- The start

void AnalyticsProxy::Init() {
    ReportAction("gt_init_info");
    Send(&AnalyticsSink::EnableAutoTrack);
    // Sent at each start, unlike the registration data below, which goes only with a new user.
    SetUser(Object({{"remote_group", UserAttribute::GetRemoteGroup()}, {"config_code", UserAttribute::validConfigCode}}));
    // The user data has to be loaded before Init: without it this block is skipped, and a new user
    // gets neither the registration properties nor the NewUser event from here.
    if (Player() && Player()->IsLocalNewUser()) {
        Send(&AnalyticsSink::SetUserPropertiesOnce, Object({{"user_group", UserAttribute::GetGroup()},
                                                            {"channel_id", UserAttribute::CHANNEL_ID},
                                                            {"device_id", UserAttribute::GetDeviceId()},
                                                            {"regist_time", DeviceTime()},
                                                            {"sdk_type", SystemName()}}));
        Track("NewUser");
    }
    Track("GameStart");
    TrackRealtimeUserSet();
    ReportAppStart();
    ReportAction("gt_log_in");
    FirebaseProxy::AnalyticsLogin();
}

// Goes straight to the sink with an empty object, without the six members that the helper adds.
void AnalyticsProxy::ReportAppStart() { Send(&AnalyticsSink::ReportAction, "START_APP", Object({})); }
void AnalyticsProxy::TrackRealtimeUserSet() { SetUser(Object({{"operating_system", Platform::OperatingSystem()}, {"device_model", Platform::DeviceModel()}})); }
void AnalyticsProxy::TrackLastLoginTime() { SetUser(Object({{"last_login_time", DeviceTime()}})); }

void AnalyticsProxy::SendBindId() {
    // Filled by position, so the order of these values must stay that of the members of
    // BindIdData.
    const PostData::BindIdData ids{UserAttribute::GetDeviceId(), firebaseUID, appsflyerUID, GameConst::GAME_NAME, AppData::GetOS()};
    // Nothing is posted while one of the three ids is empty, and nothing is kept for later: the
    // caller has to try again when the missing id has arrived.
    if (!ids.bv_brenvaleUID.empty() && !firebaseUID.empty() && !appsflyerUID.empty()) HttpClient::Post(ServiceSetting::IDBindServerUrl(), ToJsonText(ids), 5);
}

void AnalyticsProxy::SendAdValue(const std::string& adResponseId, double adValue, const std::string& currency) {
    PostData::AdPlatData value;
    // Assigns only the inherited part; the members that AdPlatData adds are set one by one below.
    // As in SendBindId, the order of the values matters.
    static_cast<PostData::BindIdData&>(value) = {UserAttribute::GetDeviceId(), firebaseUID, appsflyerUID, GameConst::GAME_NAME, AppData::GetOS()};
    value.id = adResponseId;
    value.currency = currency;
    value.app_version = Platform::AppVersion();
    value.publisher_revenue = adValue;
    // An ad value that comes before all the ids are known isn't sent, and isn't stored here
    // either.
    if (!value.bv_brenvaleUID.empty() && !firebaseUID.empty() && !appsflyerUID.empty()) HttpClient::Post(ServiceSetting::AdPlatServerUrl(), ToJsonText(value), 5);
}

// --- Loading

void AnalyticsProxy::TrackWithTime(std::string_view key, int64_t time) { Track(key, {{"time", time}}); }
// Uses a sink method of its own, not Track, and still passes an object when there is no time to
// report.
void AnalyticsProxy::TrackByEngine(std::string_view key) { Send(&AnalyticsSink::TrackByEngine, key, Object({})); }
void AnalyticsProxy::TrackByEngine(std::string_view key, int64_t time) { Send(&AnalyticsSink::TrackByEngine, key, Object({{"time", time}})); }

// --- Battles

void AnalyticsProxy::TrackStageBegin(int32_t stageId) {
    Track("StageBegin", {{"stage_id", stageId}});
    // In the advertisers' reports on battles the stage stands in play_id.
    ReportAction("gt_start_play", stageId);
}

void AnalyticsProxy::TrackWaveComplete(int32_t stageId, int32_t waveNum) { Track("WaveComplete", {{"stage_id", stageId}, {"wave_num", waveNum}}); }

void AnalyticsProxy::TrackStageFinish(int32_t stageId, bool isCompleted) {
    // The model can be missing even when there is user data; the power is then reported as 0.
    const CombatPowerModel* power = Player() ? Player()->RetrieveModel<CombatPowerModel>() : nullptr;
    // is_already_passed tells what the player's data says at this moment. For a first win it is
    // false if the caller reports before storing the result, and true if it stores first, so
    // moving the call changes what the figure means.
    Track("StageFinish", {{"stage_id", stageId},
                          {"is_completed", int32_t(isCompleted)},
                          {"is_already_passed", Player() && Player()->IsStageFinished(stageId)},
                          {"power", power ? power->GetTotalPower() : int64_t(0)}});
    ReportAction("gt_end_play", stageId);
    // Reads the stored record, so the new wave shows up only if the caller has saved it by now.
    TrackStageHeightestWave();
}

void AnalyticsProxy::TrackStageHeightestWave() {
    if (!Player()) return;
    // Concerns the top stage record of the normal mode, which needn't be the stage just played.
    // Without a record nothing is sent.
    if (const auto record = Player()->GetStageRecord(Player()->GetTopStageRecordId(LevelMode::Normal)))
        SetUser(Object({{"stage_id", record->stageID}, {"heightest_wave_id", record->waveHighest}}));
}

void AnalyticsProxy::TrackRevive(int32_t stageId) { ReportAction("gt_revive", stageId); }
void AnalyticsProxy::TrackBattlePassWave(int32_t passWave) { Track("TrackBattlePassWave", {{"pass_wave", passWave}}); }
void AnalyticsProxy::TrackBattleStarCost(int32_t wave, int32_t count, int32_t storeType, int32_t storeId, int32_t storeValue) {
    Track("BattleStarCost", {{"current_wave", wave}, {"cost_count", count}, {"store_type", storeType}, {"store_id", storeId}, {"store_value", storeValue}});
}
void AnalyticsProxy::TrackBattleRefreshStore(int32_t wave, int32_t count, int32_t storeType, int32_t refreshCount) {
    Track("BattleRefreshStore", {{"current_wave", wave}, {"cost_count", count}, {"store_type", storeType}, {"refresh_count", refreshCount}});
}
void AnalyticsProxy::TrackSweepActivity(int32_t activityId) { Track("TrackSweepActivity", {{"activity_id", activityId}}); }

// --- Growing

void AnalyticsProxy::TrackGuide(int32_t guideId) {
    Track("NewbeeGuide", {{"guideId", guideId}});
    // The guide step takes the place of play_id here.
    ReportAction("gt_guide", guideId);
}

void AnalyticsProxy::TrackPlayerLvUpgrade() { ReportAction("gt_play_levelup"); }
void AnalyticsProxy::TrackUnlockSystem() { ReportAction("gt_unlock_system"); }
void AnalyticsProxy::TrackTalent(int32_t skillId, int32_t level) { Track("TalentUpgrade", {{"skillId", skillId}, {"level", level}}); }
void AnalyticsProxy::TrackGetEquip(int32_t equipCompId, int32_t, int32_t) { ReportAction("gt_get_equ", equipCompId); }

void AnalyticsProxy::TrackEquipLevelup(int32_t entityId, int32_t equipCompId, int32_t rating, int32_t level) {
    Track("EquipLevelUp", {{"entity_id", entityId}, {"comp_id", equipCompId}, {"rating", rating}, {"level", level}});
    // The rating goes into play_lev, and the level of the equipment replaces the player's:
    // component 301 with rating 4 and level 20 sends play_id "301", play_lev "4" and lev "20".
    ReportAction("gt_equ_growup", equipCompId, rating, level);
}

void AnalyticsProxy::TrackEquipMerged(int32_t equipCompId, int32_t rating, int32_t level) {
    Track("EquipMerged", {{"equipId", equipCompId}, {"rating", rating}, {"level", level}});
    // The same action as for a level-up, so in the advertisers' reports the two can't be told
    // apart by name; the tracked events above differ.
    ReportAction("gt_equ_growup", equipCompId, rating, level);
}

void AnalyticsProxy::TrackUsedEquip(int32_t placeId, int32_t equipId, int32_t rate, int32_t level) {
    // Place 2 with equipment 1005, rate 3 and level 10 becomes the user property Place_2 with the
    // text "1005_3_10".
    SetUser(Object({{Format("Place_{0}", placeId), Format("{0}_{1}_{2}", equipId, rate, level)}}));
}

// Gathers all places into one update, in the same form as the overload for a single place. A
// record whose piece the player doesn't own is passed over, so its place isn't mentioned; if that
// goes for all of them, an empty object is sent.
void AnalyticsProxy::TrackUsedEquip(const std::vector<EquipUsedRecord>& records) {
    JsonValue places = JsonValue::Object();
    for (const EquipUsedRecord& record : records)
        if (const auto piece = Player() ? Player()->GetOwnedEquipEntity(record.compEntityID) : nullptr)
            places.Set(Format("Place_{0}", record.placeID), Format("{0}_{1}_{2}", piece->compId, EquipExtension::GetRating(*piece), piece->level));
    SetUser(places);
}

void AnalyticsProxy::TrackFighterGet(int32_t fighterId, UnitData::BuyFighterType getType) {
    Track("TrackFighterGet", {{"fighter_id", fighterId}, {"get_type", int32_t(getType)}});
}
// Derives the way of getting the fighter from what was paid, with one report for each entry that
// matches. A price of 300 diamonds and 50 fighter pieces sends a DiamondCost of 300 and two
// TrackFighterGet events, Diamond and Puzzle. Entries of other types send nothing.
void AnalyticsProxy::TrackFighterGet(int32_t fighterId, std::span<const ItemBundle> price) {
    using UnitData::BuyFighterType;
    for (const ItemBundle& item : price) {
        if (item.itemType == ItemType::Diamond) {
            // Only diamonds have their amount reported here; the fighter's id goes along as extra
            // data.
            TrackDiamondCost(GameConst::DiamondCostPoint::BuyFither, item.itemCount, std::to_string(fighterId));
            TrackFighterGet(fighterId, BuyFighterType::Diamond);
        }
        if (ItemUtil::IsFighterPiece(item.itemType)) TrackFighterGet(fighterId, BuyFighterType::Puzzle);
        if (item.itemType == ItemType::Star) TrackFighterGet(fighterId, BuyFighterType::Star);
    }
}
void AnalyticsProxy::TrackFighterLevelUpgrade(int32_t fighterId, std::string_view fighterName, int32_t fighterLv) {
    Track("FighterAttrLevelUp", {{"fighter_id", fighterId}, {"fighter_name", fighterName}, {"attrLevelValue", fighterLv}});
}
void AnalyticsProxy::TrackFighterStarUpgrade(int32_t fighterId, std::string_view fighterName, int32_t fighterStar, float progress) {
    Track("FighterStarLevelUp", {{"fighter_id", fighterId}, {"fighter_name", fighterName}, {"starLevelValue", fighterStar}, {"progress", progress}});
}

void AnalyticsProxy::TrackGemMerge(int32_t gemId) { Track("TrackGemMerge", {{"gem_id", gemId}}); }
// The value is the gem's id as a number, not a joined text as for equipment.
void AnalyticsProxy::TrackUsedGem(int32_t placeId, int32_t gemId) { SetUser(Object({{Format("Gem_Place_{0}", placeId), gemId}})); }

void AnalyticsProxy::TrackUsedGem(const std::vector<GemUsedRecord>& records) {
    JsonValue slots = JsonValue::Object();
    // Records name the player's own gem by its unique id, while the report wants the id of its
    // definition. Gems that aren't found or have no definition are passed over.
    for (const GemUsedRecord& record : records)
        if (const auto gem = Player() ? Player()->GetOwnedGem(record.uniqueId) : nullptr)
            if (gem->ownDef) slots.Set(Format("Gem_Place_{0}", record.slotId), gem->ownDef->id);
    SetUser(slots);
}

// --- Getting and spending

void AnalyticsProxy::TrackDiamondCost(GameConst::DiamondCostPoint costPoint, int32_t count, std::string_view extraData) {
    JsonValue properties = Object({{"DiamondCostPoint", int32_t(costPoint)}, {"CostCount", count}});
    // Left out when empty, so the property exists only in reports that have something to say.
    if (!extraData.empty()) properties.Set("extraData", extraData);
    TrackProperties("DiamondCost", properties);
}

void AnalyticsProxy::TrackDiamondOutput(GameConst::DiamondOutputPoint outputType, int32_t count, std::string_view extraData) {
    JsonValue properties = Object({{"DiamondOutputPoint", int32_t(outputType)}, {"DiamondOutputCount", count}});
    if (!extraData.empty()) properties.Set("extraData", extraData);
    TrackProperties("DiamondOutput", properties);
}

void AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint point, const RmtUserData::ItemData& itemData) {
    JsonValue properties = Object({{"ItemOutputPoint", int32_t(point)}});
    // Asks the data for each named item type in turn, because it is read by key; AddItem then
    // drops the types that aren't counted and those with no amount.
    for (const auto& [name, type] : NamesOf<ItemType>().all()) AddItem(properties, ItemType(type), itemData.Get(ItemUtil::TypeToKey(ItemType(type))));
    TrackIfAny("ItemOutput", properties);
}

void AnalyticsProxy::TrackItemOutput(GameConst::ItemOutputPoint point, std::span<const ItemDropBundle> drops) {
    JsonValue properties = Object({{"ItemOutputPoint", int32_t(point)}});
    // Different item ids that map to the same type are added up under one property. Only the item
    // side of a drop is read here; its gems are for the TrackGemOutput overload that takes drops.
    for (const ItemDropBundle& drop : drops) AddItem(properties, ItemUtil::ToItemType(drop.itemId), drop.itemCount);
    TrackIfAny("ItemOutput", properties);
}

void AnalyticsProxy::TrackItemCost(GameConst::ItemCostPoint costPoint, std::span<const ItemBundle> bundles) {
    JsonValue properties = Object({{"ItemCostPoint", int32_t(costPoint)}});
    // Costs have to come as positive amounts, since AddItem ignores the rest.
    for (const ItemBundle& bundle : bundles) AddItem(properties, bundle.itemType, bundle.itemCount);
    TrackIfAny("ItemCost", properties);
}

void AnalyticsProxy::TrackGemOutput(GameConst::GemOutputPoint point, const std::vector<RmtUserData::GemComp>& comps) {
    JsonValue properties = Object({{"GemOutputPoint", int32_t(point)}});
    // Each entry is one gem: three of the same type and level give their definition's id with the
    // value 3. A combination without a definition isn't counted.
    for (const RmtUserData::GemComp& comp : comps)
        if (const GemData::GemDef* def = DataManager::Instance().gemConfig->GetGemDef(comp.type, comp.level)) AddCount(properties, std::to_string(def->id), 1);
    // Depends on the input and not on what was counted, so the event goes out even if no entry had
    // a definition. The overload for drops stays silent when it counted nothing.
    if (!comps.empty()) TrackProperties("GemOutput", properties);
}

void AnalyticsProxy::TrackGemOutput(GameConst::GemOutputPoint point, std::span<const ItemDropBundle> drops) {
    JsonValue properties = Object({{"GemOutputPoint", int32_t(point)}});
    // A drop may carry no gem, and here the number comes from gemCount, not from the number of
    // entries.
    for (const ItemDropBundle& drop : drops)
        if (drop.gemId > 0 && drop.gemCount > 0) AddCount(properties, std::to_string(drop.gemId), drop.gemCount);
    TrackIfAny("GemOutput", properties);
}

// --- Daily things

void AnalyticsProxy::TrackSevenDaysReward(int32_t days, int32_t adreceive) { Track("Sevendays", {{"days", days}, {"adreceive", adreceive}}); }
void AnalyticsProxy::TrackLuckyLottery(int32_t times) { Track("LuckyLottery", {{"times", times}}); }
void AnalyticsProxy::TrackDailyMissionPoint(int32_t missionId) { Track("TrackDailyMissionPoint", {{"daily_mission_id", missionId}}); }
void AnalyticsProxy::TrackDailyMissionReward(int32_t rewardId, int32_t chestId) {
    Track("TrackDailyMissionReward", {{"daily_reward_id", rewardId}, {"daily_chest_id", chestId}});
}

// --- Rewarded videos

void AnalyticsProxy::TrackAdBtnShow(AdPoint adPoint) {
    // Each report in this section is left out while IsNoAdsItemAvaliable holds for the player. The
    // ad point travels as play_id in the advertisers' actions.
    if (!IsWithoutAds()) ReportAction("gt_ad_button_show", int32_t(adPoint));
}
void AnalyticsProxy::TrackAdBtnClick(AdPoint adPoint) {
    if (!IsWithoutAds()) ReportAction("gt_ad_button_click", int32_t(adPoint));
}
void AnalyticsProxy::TrackAdVideoRequest() {
    if (!IsWithoutAds()) ReportAction("gt_ad_request");
}
void AnalyticsProxy::TrackAdVideoSend() {
    if (!IsWithoutAds()) ReportAction("gt_ad_send");
}
void AnalyticsProxy::TrackAdVideoClick(AdPoint adPoint) {
    if (!IsWithoutAds()) Track("AdVideoClick", {{"ad_point", int32_t(adPoint)}});
}
void AnalyticsProxy::TrackAdVideoNone(AdPoint adPoint) {
    if (!IsWithoutAds()) Track("AdVideoNone", {{"ad_point", int32_t(adPoint)}});
}

void AnalyticsProxy::TrackAdVideoOffer(AdPoint adPoint) {
    // One check for both reports, so the event and the action go out together or not at all.
    if (IsWithoutAds()) return;
    Track("AdVideoOffer", {{"ad_point", int32_t(adPoint)}});
    ReportAction("gt_ad_show", int32_t(adPoint));
}

void AnalyticsProxy::TrackAdVideoDone(AdPoint adPoint, bool isComplete) {
    // Checked at the time of this call: if the player gets the no-ads item between offer and end,
    // the offer stands in the reports without its end.
    if (IsWithoutAds()) return;
    Track("AdVideoDone", {{"ad_point", int32_t(adPoint)}, {"ad_complete", isComplete}});
    ReportAction("gt_ad_show_end", int32_t(adPoint));
}

void AnalyticsProxy::TrackAdVideoError(AdPoint adPoint, std::string_view errorCode, std::string_view errorMsg) {
    if (!IsWithoutAds()) Track("AdVideoError", {{"ad_point", int32_t(adPoint)}, {"error_code", errorCode}, {"error_msg", errorMsg}});
}

// --- The second channel

void FirebaseProxy::AnalyticsLogin() { Log::Info("Logging a login event."); }
// Turns the enumerator into its name and passes that on as text, so renaming one changes the
// event.
void FirebaseProxy::AnalyticsCustomEvent(CustomEventName name) { AnalyticsCustomEvent(NameOf(name)); }
void FirebaseProxy::AnalyticsCustomEvent(std::string_view eventName) { Log::Info(Format("Analytics Custom Event: {0}", eventName)); }
// In seconds: registered at 1000 and now 4600 gives 3600. Without user data the registration
// counts as 0, and the result is the whole current UTC time, so it is no real age then.
int32_t FirebaseProxy::GetRegistTimeToNow() { return AppData::nowUtcSec() - (Player() ? Player()->UserRegistTime() : 0); }

}  // namespace Kestrune::Data
