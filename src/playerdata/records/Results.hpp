// What the server answers to each operation. What an answer may lack is optional here: then it is as before.
// In most answers the first member is the outcome: above 0 the operation worked, unless a comment says otherwise.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "playerdata/records/RmtUserData.hpp"

namespace Kestrune::Data::RmtUserData {

// Has no outcome: the first member is a time, so a test for above 0 says nothing about whether the
// login worked.
struct LoginResult {
    int32_t user_regist_time = 0;
    int32_t offlineTime = 0;  // seconds that the offline reward counts
    int32_t offlineRewardStars = 0;
    int32_t offlineBattleVerifiedState = 0;
    int32_t serverTime = 0;
    VerifiedData verifiedData;
    AntiIndulgenceInfo antiIndulgence;
    FIELDS(user_regist_time, offlineTime, offlineRewardStars, offlineBattleVerifiedState, serverTime, verifiedData, antiIndulgence)
};

// Here too there is no outcome of its own; whatever the server decided is inside verifiedData.
struct VerifyBattleResult {
    VerifiedData verifiedData;
    FIELDS(verifiedData)
};

struct FecthDataResult {
    // Shares its name with the member of SaveMinor but not its type: there it is a DataParts,
    // which takes parts of any kind.
    AirData airData;
    FIELDS(airData)
};

struct SaveMinorResult {
    int32_t saved_result = 0;
    FIELDS(saved_result)
};

// Both members are plain numbers, so a 0 doesn't tell whether the answer held it.
struct RefreshOfflineRewardResult {
    int32_t offlineTime = 0;
    int32_t offlineRewardStars = 0;
    FIELDS(offlineTime, offlineRewardStars)
};

struct CollectOfflineRewardResult {
    int32_t collected_result = 0;
    int32_t collected_timestamp = 0;
    // Empty means that the stars stay as they were, while 0 means that none are left. Test for a
    // value before using it.
    std::optional<int32_t> current_stars;
    FIELDS(collected_result, collected_timestamp, current_stars)
};

struct CollectStageRewardResult {
    int32_t collected_result = 0;
    std::optional<int32_t> current_stage_reward_id;
    std::optional<ItemData> current_items;
    FIELDS(collected_result, current_stage_reward_id, current_items)
};

struct CollectRewardResult {
    // Optional, unlike most outcomes: an answer without it differs from one with 0. Reading it
    // without a test is undefined when it is empty; value_or(0) > 0 covers both cases.
    std::optional<int32_t> collected_result;
    int32_t collected_timestamp = 0;
    std::optional<ItemData> current_items;
    // An absent list leaves the equipment as it was, but a list that is present and empty means
    // that there is none.
    std::optional<std::vector<EquipComp>> current_equip_comps;
    FIELDS(collected_result, collected_timestamp, current_items, current_equip_comps)
};

struct ConsumeItemResult {
    std::optional<int32_t> consumed_result;
    std::optional<ItemData> current_items;
    FIELDS(consumed_result, current_items)
};

// The optional members are independent: the energy can come without the diamonds, so each needs
// its own test.
struct GetEnergyResult {
    int32_t acquired_result = 0;
    std::optional<int32_t> current_energy;
    std::optional<int32_t> remaining_diamonds;
    std::optional<int32_t> remaining_free_energy_count;
    std::optional<int32_t> recover_timestamp;
    FIELDS(acquired_result, current_energy, remaining_diamonds, remaining_free_energy_count, recover_timestamp)
};

struct UpgradeEquipResult {
    int32_t upgraded_result = 0;
    FIELDS(upgraded_result)
};

// Tells nothing of the new piece, which is in new_equip_comp of the request.
struct ComposeEquipResult {
    int32_t composed_result = 0;
    FIELDS(composed_result)
};

struct DecomposeEquipResult {
    int32_t decomposed_result = 0;
    std::optional<ItemData> current_items;
    FIELDS(decomposed_result, current_items)
};

// remaining_stars can be absent, but next_upgradeable_count can't show that it was: it is then
// just a number.
struct UpgradeTalentSkillResult {
    int32_t upgraded_result = 0;
    std::optional<int32_t> remaining_stars;
    int32_t next_upgradeable_count = 0;
    FIELDS(upgraded_result, remaining_stars, next_upgradeable_count)
};

struct GetChestInfoResult {
    // Stands in place of an outcome: no list and an empty list are different answers.
    std::optional<std::vector<ChestInfo>> chest_infos;
    FIELDS(chest_infos)
};

// Members that begin with collected tell of this opening, those with current of what the player
// has after it. Adding the first to the second would count the prizes twice.
struct OpenChestResult {
    int32_t collected_result = 0;
    std::optional<ChestInfo> collected_info;      // the chest's record after the opening
    std::optional<ItemData> collected_items;      // what was won
    // Repeats collected_items in another form, so only one of the two may be added up.
    std::vector<ItemData> collected_items_array;  // the same chest by chest, when several open at once
    std::vector<EquipComp> collected_equip_comps;
    std::optional<ItemData> current_items;
    std::optional<std::vector<EquipComp>> current_equip_comps;
    std::vector<GemComp> collected_gem_comps;
    std::optional<std::vector<GemComp>> current_gem_comps;
    FIELDS(collected_result, collected_info, collected_items, collected_items_array, collected_equip_comps, current_items, current_equip_comps, collected_gem_comps,
           current_gem_comps)
};

// Has no lists of equipment or gems, unlike OpenChestResult: prizes come as items.
struct GetLuckyLotteryResult {
    int32_t collected_result = 0;
    std::optional<ChestInfo> collected_info;
    int32_t chest_chance_id = 0;  // the prize that was drawn
    std::optional<ItemData> collected_items;
    std::optional<ItemData> current_items;
    FIELDS(collected_result, collected_info, chest_chance_id, collected_items, current_items)
};

struct GetDailyBoxInfoResult {
    std::optional<std::vector<DailyGiftInfo>> box_infos;
    FIELDS(box_infos)
};

// Built like OpenChestResult, but without gems and without a list for several openings.
struct OpenDailyBoxResult {
    int32_t collected_result = 0;
    std::optional<DailyGiftInfo> collected_info;
    std::optional<ItemData> collected_items;
    std::vector<EquipComp> collected_equip_comps;
    std::optional<ItemData> current_items;
    std::optional<std::vector<EquipComp>> current_equip_comps;
    FIELDS(collected_result, collected_info, collected_items, collected_equip_comps, current_items, current_equip_comps)
};

struct GetActivityInfoResult {
    std::optional<std::vector<ActivityInfo>> activity_infos;
    FIELDS(activity_infos)
};

struct GetActivityCountResult {
    int32_t acquired_result = 0;
    // Names the activity again, so the handler can find the record without the request.
    int32_t activity_id = 0;
    std::optional<int32_t> purchased_count;
    std::optional<ItemData> current_items;
    FIELDS(acquired_result, activity_id, purchased_count, current_items)
};

// The count and the time of the entry are optional one by one, and so is the outcome, which needs
// a test before it is compared.
struct EnterActivityResult {
    std::optional<int32_t> entered_result;
    int32_t activity_id = 0;
    std::optional<int32_t> enter_count;
    std::optional<int32_t> enter_time;
    std::optional<ItemData> current_items;
    FIELDS(entered_result, activity_id, enter_count, enter_time, current_items)
};

struct UpgradeFighterStarResult {
    int32_t upgraded_result = 0;
    // Plain here but optional in UpgradeTalentSkillResult, so a 0 can't be told from a value that
    // the answer lacked.
    int32_t remaining_stars = 0;
    std::optional<ItemData> current_items;
    std::optional<FighterRecord> current_fighter_record;
    FIELDS(upgraded_result, remaining_stars, current_items, current_fighter_record)
};

struct UpgradeFighterLevelResult {
    int32_t upgraded_result = 0;
    int32_t remaining_stars = 0;
    std::optional<ItemData> current_items;
    // Brings the whole record, with level, star and progress, not just the level that changed.
    std::optional<FighterRecord> current_fighter_record;
    FIELDS(upgraded_result, remaining_stars, current_items, current_fighter_record)
};

struct ExchangeFighterResult {
    int32_t exchange_result = 0;
    std::optional<ItemData> current_items;
    std::optional<FighterRecord> fighter_record;
    FIELDS(exchange_result, current_items, fighter_record)
};

struct ExchangeItemsResult {
    int32_t exchange_result = 0;
    std::optional<ItemData> current_items;
    FIELDS(exchange_result, current_items)
};

struct UserFeedbackResult {
    int32_t feedback_result = 0;
    FIELDS(feedback_result)
};

struct ClaimSevenDaysRewardResult {
    int32_t result = 0;
    // A plain list: if it is empty, that doesn't show whether the answer held it.
    std::vector<int32_t> claimed_rewards;
    std::optional<ItemData> current_items;
    std::optional<std::vector<EquipComp>> current_equip_comps;
    // Always there, unlike the optional records of the other answers, so test its id and not its
    // presence.
    FighterRecord fighter_record;  // id 0: the reward had none
    FIELDS(result, claimed_rewards, current_items, current_equip_comps, fighter_record)
};

struct GetUpdateSevenDaysLoginInfoResult {
    int32_t result = 0;
    // Optional, so that a lacking day isn't taken for day 0.
    std::optional<int32_t> current_day;
    std::vector<int32_t> claimed_rewards;
    FIELDS(result, current_day, claimed_rewards)
};

struct MergeGemResult {
    int32_t result = 0;
    FIELDS(result)
};

struct AntiIndulgenceResult {
    // The reverse of the other outcomes: a test for above 0 would take a refusal, 2, for a
    // success.
    int32_t result = 0;  // 0 verified, 1 still being verified, 2 refused
    int32_t age = 0;
    FIELDS(result, age)
};

// Brings back items but no FighterRecord; the level and star are those of the request.
struct ResetFighterResult {
    int32_t reset_result = 0;
    std::optional<ItemData> current_items;
    FIELDS(reset_result, current_items)
};

}  // namespace Kestrune::Data::RmtUserData
