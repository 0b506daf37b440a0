// What the game server knows of a player, part by part: the values that requests carry and answers bring.
// The names are those of the wire.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "config/tables/EquipData.hpp"
#include "config/tables/GemData.hpp"
#include "config/tables/StageData.hpp"
#include "playerdata/records/BattlePrstData.hpp"
#include "playerdata/records/ItemData.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data::RmtUserData {

// The parts of a player's record as bits, and by their names on the wire. Bits are combined and stored as a number.
struct TypeFlag {
    static constexpr int32_t USER_PROPERTY = 1, CORE = 2, ITEM = 4, EQUIP = 8, TALENT = 16, RUNNING = 32, BATTLING = 64, USERSETTING = 128, GEM = 256, ALL = 65535;

    static constexpr const char* STR_USER_PROPERTY = "airUserPropertyData";
    static constexpr const char* STR_CORE = "airCoreData";
    static constexpr const char* STR_ITEM = "airItemData";
    static constexpr const char* STR_EQUIP = "airEquipData";
    static constexpr const char* STR_TALENT = "airTalentData";
    static constexpr const char* STR_RUNNING = "airRunningData";
    static constexpr const char* STR_BATTLING = "airBattlingData";
    static constexpr const char* STR_USERSETTING = "airUserSettingData";
    static constexpr const char* STR_ALL = "all";
};

// --- What a player has. The first member of whatever stands in lists is its id. A single value that an answer lacks is filled in
// (server/UserDataProxy.Answers.cpp); it is optional here where nobody but its reader can say what its absence means.

struct StageRecord {
    int32_t stage_id = 0;
    int32_t wave_highest = 0;
    bool finished = false;
    FIELDS(stage_id, wave_highest, finished)
};

struct FighterRecord {
    int32_t id = 0;
    int32_t level = 0;
    int32_t star = 0;
    float star_progress = 0;
    FIELDS(id, level, star, star_progress)
};

struct CoreData {
    std::optional<int32_t> curr_level;
    std::optional<int64_t> exp_in_level;
    std::optional<int64_t> exp_total;
    int32_t curr_stage_reward_id = 0;
    std::optional<std::vector<StageRecord>> stage_records;  // absent: as before
    std::vector<FighterRecord> fighter_records;
    int32_t fighter_id = 0;
    int32_t face_id = 0;
    int32_t sel_stage_id = 0;
    int32_t new_unlock_stage_id = 0;
    int32_t curr_guide_id = 0;
    FIELDS(curr_level, exp_in_level, exp_total, curr_stage_reward_id, stage_records, fighter_records, fighter_id, face_id, sel_stage_id, new_unlock_stage_id,
           curr_guide_id)
};

struct EquipComp {
    int32_t id = 0;
    int32_t comp_id = 0;
    int32_t level = 0;

    static EquipComp FromCompEntity(const EquipData::CompEntity& compEntity) { return {compEntity.id, compEntity.compId, compEntity.level}; }
    FIELDS(id, comp_id, level)
};

// The id of the piece in each place, in the order of PlaceId.
struct UserEquipDataMinor {
    int32_t equip_place_main = 0;
    int32_t equip_place_assistant = 0;
    int32_t equip_place_missile = 0;
    int32_t equip_place_armor = 0;
    int32_t equip_place_UAV_L = 0;
    int32_t equip_place_UAV_R = 0;
    int32_t equip_place_ultimate_skill = 0;
    FIELDS(equip_place_main, equip_place_assistant, equip_place_missile, equip_place_armor, equip_place_UAV_L, equip_place_UAV_R, equip_place_ultimate_skill)
};

struct UserEquipData : UserEquipDataMinor {
    std::optional<std::vector<EquipComp>> owned_equip_comps;  // absent: as before
    FIELDS(owned_equip_comps, equip_place_main, equip_place_assistant, equip_place_missile, equip_place_armor, equip_place_UAV_L, equip_place_UAV_R,
           equip_place_ultimate_skill)
};

struct GemComp {
    std::string uuid;
    int32_t slotId = 0;  // 0: in no slot
    int32_t type = 0;
    int32_t level = 0;

    static GemComp FromEntity(const GemData::GemEntity& entity) { return {entity.uniqueId, entity.slotId, entity.GetGemType(), entity.GetRating()}; }
    FIELDS(uuid, slotId, type, level)
};

struct UserGemData {
    std::optional<std::vector<GemComp>> owned_gems;
    FIELDS(owned_gems)
};

struct AttrLevelRecord {
    int32_t attr_id = 0;
    int32_t level = 0;
    FIELDS(attr_id, level)
};

struct TalentData {
    int32_t talent_upgrade_count = 0;
    std::vector<AttrLevelRecord> talent_skill_attr_levels;
    FIELDS(talent_upgrade_count, talent_skill_attr_levels)
};

struct RunningData {
    int32_t rung_remain_free_energy_count = 0;
    int32_t rung_energy_rcvr_time = 0;
    std::vector<StoreItemRecord> store_item_records;
    int32_t rung_game_open_count = 0;
    bool rung_rated = false;
    int32_t rung_last_choose_sort_type = 0;
    FIELDS(rung_remain_free_energy_count, rung_energy_rcvr_time, store_item_records, rung_game_open_count, rung_rated, rung_last_choose_sort_type)
};

// A chest, or the wheel of the lucky lottery.
struct ChestInfo {
    int32_t chest_id = 0;
    int32_t last_open_time = 0;
    int32_t open_count = 0;
    FIELDS(chest_id, last_open_time, open_count)
};

struct DailyGiftInfo {
    int32_t box_id = 0;
    int32_t last_open_time = 0;
    int32_t open_count = 0;
    FIELDS(box_id, last_open_time, open_count)
};

struct ActivityInfo {
    int32_t activity_id = 0;
    int32_t last_open_time = 0;
    int32_t last_enter_time = 0;
    int32_t enter_count = 0;
    int32_t purchased_count = 0;
    int32_t complete_count = 0;
    FIELDS(activity_id, last_open_time, last_enter_time, enter_count, purchased_count, complete_count)
};

struct SevenDaysLoginInfo {
    std::vector<int32_t> claimed_rewards;
    std::optional<int32_t> current_day;
    FIELDS(claimed_rewards, current_day)
};

struct AntiIndulgenceInfo {
    int32_t status = 0;
    int32_t age = 0;
    FIELDS(status, age)
};

// --- What the device alone decides, and only reports

struct CoreDataMinor {
    int32_t fighter_id = 0;
    int32_t face_id = 0;
    int32_t sel_stage_id = 0;
    int32_t new_unlock_stage_id = 0;
    int32_t curr_guide_id = 0;
    FIELDS(fighter_id, face_id, sel_stage_id, new_unlock_stage_id, curr_guide_id)
};

struct RunningDataMinor {
    int32_t rung_game_open_count = 0;
    bool rung_rated = false;
    int32_t rung_last_choose_sort_type = 0;
    FIELDS(rung_game_open_count, rung_rated, rung_last_choose_sort_type)
};

struct BattlingDataMinor {
    bool has_battling_stage = false;
    BattlingPrstData battling_record;
    FIELDS(has_battling_stage, battling_record)
};

struct UserSettingDataMinor {
    UserSettingPrstData user_setting;
    FIELDS(user_setting)
};

// --- The whole record

// A part that the server left out is absent.
struct AirData {
    std::optional<CoreData> airCoreData;
    std::optional<UserEquipData> airEquipData;
    std::optional<ItemData> airItemData;
    std::optional<TalentData> airTalentData;
    std::optional<RunningData> airRunningData;
    std::optional<BattlingDataMinor> airBattlingData;
    std::optional<UserSettingDataMinor> airUserSettingData;
    std::optional<UserGemData> airGemData;
    FIELDS(airCoreData, airEquipData, airItemData, airTalentData, airRunningData, airBattlingData, airUserSettingData, airGemData)
};

// The record after the server has checked the battles that it was sent. An empty list says that nothing has been opened yet.
struct VerifiedData : AirData {
    bool isNewPlayer = false;
    std::optional<std::vector<ChestInfo>> chest_infos;
    std::optional<std::vector<DailyGiftInfo>> daily_gift_infos;
    std::optional<std::vector<ActivityInfo>> activity_infos;
    std::optional<std::vector<ChestInfo>> lucky_lottery_infos;
    SevenDaysLoginInfo seven_days_login_info;
    FIELDS_OF(AirData, isNewPlayer, chest_infos, daily_gift_infos, activity_infos, lucky_lottery_infos, seven_days_login_info)
};

// --- Battles to be checked

// The result of one stage; kept in the player's record until the server has seen it.
struct BattleSettleStageInfo {
    int32_t stage_id = 0;
    int32_t passed_wave_count = 0;
    int64_t acquired_exp = 0;
    bool is_victory = false;
    ItemData acquired_items;
    std::vector<EquipComp> acquired_equip_comps;
    std::vector<GemComp> acquired_gem_comps;
    const StageData::Template* stage_tmpl = nullptr;  // these two are not sent
    const StageData::InfiniteTemplate* inf_stage_tmpl = nullptr;
    FIELDS(stage_id, passed_wave_count, acquired_exp, is_victory, acquired_items, acquired_equip_comps, acquired_gem_comps)
};

struct BattleSettleInfo {
    std::vector<BattleSettleStageInfo> battle_stages;
    ItemData player_upgrade_reward;
    int32_t consumed_energy = 0;
    int32_t consumed_diamond = 0;

    void Clear() { *this = {}; }
    FIELDS(battle_stages, player_upgrade_reward, consumed_energy, consumed_diamond)
};

}  // namespace Kestrune::Data::RmtUserData
