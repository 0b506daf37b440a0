// What the game asks of its server: one record an operation, written as the body of the request.
// A new record already has the game's and the player's id and its operation's name. Members that FIELDS leaves out stay
// here, for whoever handles the answer.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "config/tables/EquipData.hpp"
#include "config/tables/GemData.hpp"
#include "config/tables/UnitData.hpp"
#include "playerdata/records/RmtUserData.hpp"

namespace Kestrune::Data::PostData {

// These values travel as opType, so changing one changes the request, while renaming a constant
// doesn't. The two can differ: OP_VERIFY_BATTLE is sent as FIGHT_RESULT.
inline constexpr const char* OP_LOGIN = "LOGIN";
inline constexpr const char* OP_VERIFY_BATTLE = "FIGHT_RESULT";
inline constexpr const char* OP_FETCH_DATA = "FETCH_DATA";
inline constexpr const char* OP_SAVE_MINOR_DATA = "SAVE_MINOR_DATA";
inline constexpr const char* OP_REFRESH_OFFLINE_REWARD = "REFRESH_OFFLINE_REWARD";
inline constexpr const char* OP_COLLECT_OFFLINE_REWARD = "GET_OFFLINE_REWARD";
inline constexpr const char* OP_COLLECT_STAGE_REWARD = "GET_STAGE_REWARD";
inline constexpr const char* OP_COLLECT_REWARD = "GET_REWARD";
inline constexpr const char* OP_CONSUME_ITEM = "CONSUME_ITEM";
inline constexpr const char* OP_GET_ENERGY = "GET_ENERGY";
inline constexpr const char* OP_UPGRADE_EQUIP = "UPGRADE_EQUIP";
inline constexpr const char* OP_COMPOSE_EQUIP = "EQUIP_COMP";
inline constexpr const char* OP_DECOMPOSE_EQUIP = "EQUIP_DECOMP";
inline constexpr const char* OP_UPGRADE_TALENT_SKILL = "UPGRADE_SKILL";
// A chest is called a box on the wire, so GET_BOX_INFO is about chests and GET_DAILY_BOX_INFO
// about the daily gifts.
inline constexpr const char* OP_GET_CHEST_INFO = "GET_BOX_INFO";
inline constexpr const char* OP_OPEN_CHEST = "OPEN_BOX";
inline constexpr const char* OP_GET_DAILY_BOX_INFO = "GET_DAILY_BOX_INFO";
inline constexpr const char* OP_OPEN_DAILY_BOX = "OPEN_DAILY_BOX";
inline constexpr const char* OP_GET_ACTIVITY_INFO = "GET_ACTIVITY_INFO";
inline constexpr const char* OP_GET_ACTIVITY_COUNT = "GET_ACTIVITY_COUNT";
inline constexpr const char* OP_ENTER_ACTIVITY = "ENTER_ACTIVITY";
inline constexpr const char* OP_UPGRADE_FIGHTER_STAR = "UPGRADE_FIGHTER_STAR";
inline constexpr const char* OP_UPGRADE_FIGHTER_LEVEL = "UPGRADE_FIGHTER_LEVEL";
inline constexpr const char* OP_EXCHANGE_FIGHTER = "EXCHANGE_FIGHTER";
inline constexpr const char* OP_EXCHANGE_ITEMS = "EXCHANGE_ITEMS";
inline constexpr const char* OP_USER_FEEDBACK = "USER_FEEDBACK";
inline constexpr const char* OP_GET_LUCKY_LOTTERY = "GET_LUCKY_LOTTERY";
inline constexpr const char* OP_GET_SEVEN_DAYS_LOGIN_INFO = "GET_SEVEN_DAYS_LOGIN_INFO";
inline constexpr const char* OP_GET_SEVEN_DAYS_LOGIN_REWARD = "GET_SEVEN_DAYS_LOGIN_REWARD";
inline constexpr const char* OP_GEM_MERGE = "GEM_MERGE";
inline constexpr const char* ANTI_INDULGENCE = "ANTI_INDULGENCE";
inline constexpr const char* OP_RESET_FIGHTER = "RESET_FIGHTER";

// How every request begins.
struct Head {
    std::string gameID;
    std::string opType;
    std::string playerID;  // the one that a tester forced, or the device's

    // Without a default constructor, a request derived from Head doesn't compile until it names
    // its operation.
    explicit Head(std::string_view operation);
    FIELDS(gameID, opType, playerID)
};

// What the server learns of the device with a login or a battle.
struct DeviceHead : Head {
    int32_t timeZone = 0;  // whole hours from UTC, without daylight saving
    std::string os;
    std::string device;
    std::string version;

    explicit DeviceHead(std::string_view operation);
    FIELDS_OF(Head, timeZone, os, device, version)
};

struct Login : DeviceHead {
    // Has no initial value here: the constructor sets it, and another constructor would have to do
    // the same.
    int32_t channelID;
    std::string bundleID;
    std::string token;
    // Listed in FIELDS_OF beside offlineBattleInfo, which is therefore written whether this is
    // true or false.
    bool verifyOfflineBattle = false;
    int32_t prevLoginOnlineTime = 0;
    RmtUserData::BattleSettleInfo offlineBattleInfo;

    Login();
    FIELDS_OF(DeviceHead, channelID, bundleID, token, verifyOfflineBattle, prevLoginOnlineTime, offlineBattleInfo)
};

// onlineTime starts at 0, and the constructor fills in no more than the operation, so the sender
// has to set it.
struct RefreshOfflineReward : Head {
    int32_t onlineTime = 0;

    RefreshOfflineReward() : Head(OP_REFRESH_OFFLINE_REWARD) {}
    FIELDS_OF(Head, onlineTime)
};

struct VerifyBattle : DeviceHead {
    std::string token;
    RmtUserData::BattleSettleInfo battleInfo;
    // Neither this nor by_curr_battle is written. They tell the handler of the answer which stage
    // the request was about, so set the two together.
    RmtUserData::BattleSettleStageInfo curr_battle_stage;  // the stage just settled
    bool by_curr_battle = false;                           // whether curr_battle_stage is set

    VerifyBattle() : DeviceHead(OP_VERIFY_BATTLE) {}
    FIELDS_OF(DeviceHead, token, battleInfo)
};

// Parts of any kind by their names.
struct DataParts {
    JsonValue parts = JsonValue::Object();

    template <class Part>
    void Add(std::string_view name, const Part& part) {
        // The part is turned into JSON at once, so later changes to it don't reach the request.
        // Its fields are found by the static type of the argument: passed through a reference to
        // its base, a part is written with the base's fields only.
        parts.Set(name, ToJsonValue(&part, RecordOf<Part>()));
    }
};
// The comma assigns first and then tests, so parts is replaced even when the result is false.
inline bool FromJson(DataParts& to, const JsonValue& from) { return to.parts = from, from.IsObject(); }
inline JsonValue ToJson(const DataParts& from) { return from.parts; }

struct SaveMinor : Head {
    // Filled by calls of Add, one for each part to be saved. With none it is written as an empty
    // object.
    DataParts airData;

    SaveMinor() : Head(OP_SAVE_MINOR_DATA) {}
    FIELDS_OF(Head, airData)
};

struct FetchData : Head {
    std::vector<std::string> dataType;  // the names of the parts wanted
    int32_t typeFlag = 0;               // the same as bits
    bool fetchMinorData = false;

    FetchData() : Head(OP_FETCH_DATA) {}
    explicit FetchData(int32_t typeFlag);
    FIELDS_OF(Head, dataType)
};

struct CollectOfflineReward : Head {
    // Starts at 1, unlike in CollectStageReward and CollectReward, where it starts at 0. A sender
    // that leaves it alone sends 1.
    int32_t collect_by_rv = 1;

    CollectOfflineReward() : Head(OP_COLLECT_OFFLINE_REWARD) {}
    FIELDS_OF(Head, collect_by_rv)
};

// The id asked for here and current_stage_reward_id in the answer are separate values, and the
// answer may lack its own.
struct CollectStageReward : Head {
    int32_t stage_reward_id = 0;
    int32_t collect_by_rv = 0;

    CollectStageReward() : Head(OP_COLLECT_STAGE_REWARD) {}
    FIELDS_OF(Head, stage_reward_id, collect_by_rv)
};

struct CollectReward : Head {
    int32_t reward_id = 0;  // a RewardType
    int32_t collect_by_rv = 0;
    // Travels with all its fixed members even if it is empty: a reward of equipment alone still
    // sends a row of zeros. An item without such a member is dropped on the way.
    RmtUserData::ItemData reward_items;
    std::vector<RmtUserData::EquipComp> reward_equip_comps;

    CollectReward() : Head(OP_COLLECT_REWARD) {}
    FIELDS_OF(Head, reward_id, collect_by_rv, reward_items, reward_equip_comps)
};

// Names its one item by a number, while requests that hold an ItemData name theirs by text.
struct ConsumeItem : Head {
    int32_t item_type = 0;
    int32_t consumed_count = 0;

    ConsumeItem() : Head(OP_CONSUME_ITEM) {}
    FIELDS_OF(Head, item_type, consumed_count)
};

struct GetEnergy : Head {
    int32_t acquire_way = 0;  // an EnergyAcquireWay

    GetEnergy() : Head(OP_GET_ENERGY) {}
    FIELDS_OF(Head, acquire_way)
};

struct UpgradeEquip : Head {
    int32_t equip_id = 0;
    // The cost travels with the request, and UpgradeEquipResult brings back only the outcome,
    // without item counts.
    RmtUserData::ItemData upgrade_consume;

    UpgradeEquip() : Head(OP_UPGRADE_EQUIP) {}
    FIELDS_OF(Head, equip_id, upgrade_consume)
};

struct ComposeEquip : Head {
    std::vector<int32_t> equip_ids;
    RmtUserData::EquipComp new_equip_comp;
    RmtUserData::ItemData return_items;
    EquipData::ComposeData composeData;

    ComposeEquip() : Head(OP_COMPOSE_EQUIP) {}
    FIELDS_OF(Head, equip_ids, new_equip_comp, return_items)
};

struct DecomposeEquip : Head {
    std::vector<int32_t> equip_ids;
    std::vector<int32_t> new_levels;
    RmtUserData::ItemData return_items;
    // Stays here for the handler too, but this answer may also bring current_items.
    EquipData::DecomposeData decomposeData;

    DecomposeEquip() : Head(OP_DECOMPOSE_EQUIP) {}
    FIELDS_OF(Head, equip_ids, new_levels, return_items)
};

struct UpgradeTalentSkill : Head {
    int32_t upgrade_skill_id = 0;

    UpgradeTalentSkill() : Head(OP_UPGRADE_TALENT_SKILL) {}
    FIELDS_OF(Head, upgrade_skill_id)
};

// Has no members of its own, so its body is just that of Head, and opType alone tells it from the
// other requests of this kind.
struct GetChestInfo : Head {
    GetChestInfo() : Head(OP_GET_CHEST_INFO) {}
    FIELDS_OF(Head)
};

struct OpenChest : Head {
    int32_t chest_id = 0;
    int32_t open_by_rv = 0;
    int32_t cont_open_count = 0;

    OpenChest() : Head(OP_OPEN_CHEST) {}
    FIELDS_OF(Head, chest_id, open_by_rv, cont_open_count)
};

// Names a chest as OpenChest does, but is an operation of its own, whose answer tells which prize
// was drawn.
struct GetLuckyLottery : Head {
    int32_t chest_id = 0;

    GetLuckyLottery() : Head(OP_GET_LUCKY_LOTTERY) {}
    FIELDS_OF(Head, chest_id)
};

struct GetDailyBoxInfo : Head {
    GetDailyBoxInfo() : Head(OP_GET_DAILY_BOX_INFO) {}
    FIELDS_OF(Head)
};

// The box is a daily gift in the player's records: OpenDailyBoxResult describes it with a
// DailyGiftInfo.
struct OpenDailyBox : Head {
    int32_t box_id = 0;
    int32_t open_by_rv = 0;

    OpenDailyBox() : Head(OP_OPEN_DAILY_BOX) {}
    FIELDS_OF(Head, box_id, open_by_rv)
};

struct GetActivityInfo : Head {
    GetActivityInfo() : Head(OP_GET_ACTIVITY_INFO) {}
    FIELDS_OF(Head)
};

// The count that comes back is purchased_count. The count of entries, enter_count, comes with the
// answer to EnterActivity.
struct GetActivityCount : Head {
    int32_t activity_id = 0;

    GetActivityCount() : Head(OP_GET_ACTIVITY_COUNT) {}
    FIELDS_OF(Head, activity_id)
};

struct EnterActivity : Head {
    int32_t activity_id = 0;
    bool is_sweep = false;

    EnterActivity() : Head(OP_ENTER_ACTIVITY) {}
    FIELDS_OF(Head, activity_id, is_sweep)
};

struct UpgradeFighterLevel : Head {
    int32_t fighter_id = 0;
    RmtUserData::ItemData upgrade_consume;

    UpgradeFighterLevel() : Head(OP_UPGRADE_FIGHTER_LEVEL) {}
    FIELDS_OF(Head, fighter_id, upgrade_consume)
};

// Has the same members as UpgradeFighterLevel, so only opType tells the server which upgrade is
// meant. Filling the wrong one of the two compiles without complaint.
struct UpgradeFighterStar : Head {
    int32_t fighter_id = 0;
    RmtUserData::ItemData upgrade_consume;

    UpgradeFighterStar() : Head(OP_UPGRADE_FIGHTER_STAR) {}
    FIELDS_OF(Head, fighter_id, upgrade_consume)
};

// Here the cost is called exchange_consume, not upgrade_consume as in the two upgrades.
struct ExchangeFighter : Head {
    int32_t fighter_id = 0;
    RmtUserData::ItemData exchange_consume;

    ExchangeFighter() : Head(OP_EXCHANGE_FIGHTER) {}
    FIELDS_OF(Head, fighter_id, exchange_consume)
};

// Both sides of the trade are complete ItemData objects, so each is written with zeros for the
// items that take no part.
struct ExchangeItems : Head {
    int32_t storeID = 0;
    RmtUserData::ItemData cost_item;
    RmtUserData::ItemData buy_item;

    ExchangeItems() : Head(OP_EXCHANGE_ITEMS) {}
    FIELDS_OF(Head, storeID, cost_item, buy_item)
};

// The only request whose own members come before those of Head.
struct UserFeedbackData : Head {
    std::string content;
    std::string emailAddr;

    UserFeedbackData() : Head(OP_USER_FEEDBACK) {}
    // FIELDS in place of FIELDS_OF gives this order, but it lists the members of Head by hand: one
    // added to Head has to be added here as well.
    FIELDS(content, emailAddr, playerID, gameID, opType)
};

struct SevenDaysLoginData : Head {
    // SevenDaysLoginModel::RecordClaimedReward counts days from 1 and ignores 0, so the initial
    // value stands for no day.
    int32_t rewardDay = 0;
    int32_t claimByRv = 0;

    SevenDaysLoginData() : Head(OP_GET_SEVEN_DAYS_LOGIN_REWARD) {}
    FIELDS_OF(Head, rewardDay, claimByRv)
};

// Asks how far the player has come, while SevenDaysLoginData claims a reward. The names are close,
// but the operations differ.
struct SevenDaysLoginInfo : Head {
    SevenDaysLoginInfo() : Head(OP_GET_SEVEN_DAYS_LOGIN_INFO) {}
    FIELDS_OF(Head)
};

struct MergeGemData : Head {
    std::vector<std::string> gemIds;
    RmtUserData::GemComp newGem;
    GemData::GemEntities spendGemsEntities;
    // Null until the sender sets it. Like spendGemsEntities it isn't written, and since
    // MergeGemResult holds only an outcome, the handler finds the gems here.
    std::shared_ptr<GemData::GemEntity> newGemEntity;

    MergeGemData() : Head(OP_GEM_MERGE) {}
    FIELDS_OF(Head, gemIds, newGem)
};

// The real-name check. Its playerID is always the device's own, even if a tester has forced another.
struct AntiIndulgenceData : Head {
    std::string verifyName;
    std::string verifyID;

    AntiIndulgenceData();
    FIELDS_OF(Head, verifyName, verifyID)
};

struct ResetFighterData : Head {
    int32_t fid = 0;
    int32_t level = 0;
    int32_t star = 0;
    float starProgress = 0;
    RmtUserData::ItemData return_items;
    // The qualifier is needed: inside this struct the plain name ResetFighterData means the struct
    // itself. This member isn't written, while return_items is.
    UnitData::ResetFighterData resetFighterData;

    ResetFighterData() : Head(OP_RESET_FIGHTER) {}
    FIELDS_OF(Head, fid, level, star, starProgress, return_items)
};

// --- For the operator's tool, which has a form of its own

struct BindIdData {
    // Doesn't derive from Head, so neither gameID, opType nor playerID is sent with it.
    std::string bv_brenvaleUID;
    std::string bv_firebaseUID;
    std::string bv_appsflyerUID;
    std::string bv_gameName;
    std::string bv_clientPlat;
    FIELDS(bv_brenvaleUID, bv_firebaseUID, bv_appsflyerUID, bv_gameName, bv_clientPlat)
};

// bv_eventName and adgroup_type are preset but can be overwritten. The other texts start empty,
// and so do those of BindIdData.
struct AdPlatData : BindIdData {
    std::string bv_eventName = "viewAd";
    std::string id;
    std::string adgroup_type = "advanced_vell";
    std::string currency;
    std::string country;
    std::string app_version;
    double publisher_revenue = 0;
    FIELDS_OF(BindIdData, bv_eventName, id, adgroup_type, currency, country, app_version, publisher_revenue)
};

}  // namespace Kestrune::Data::PostData
