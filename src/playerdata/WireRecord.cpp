/*
 * Translates what UserData holds into the structs of the wire. WireRecord builds the whole record
 * part by part, and the smaller Wire functions each build one piece of it, so a caller that needs
 * just the gems or the items gets them in the same form. PiecesByPlace goes the other way, from
 * the wire's fields to a map by place. Stages, talents, store items and activities are looked up
 * by the ids in the config tables, so the tables have to be loaded first, and a record whose id
 * has left them isn't written.
 */
#include "playerdata/WireRecord.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/StageRecord.hpp"
#include "config/tables/StoreConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "playerdata/growth/GemPrstData.hpp"

namespace Kestrune {

using namespace RmtUserData;

ItemData WireItems(const UserData& player) {
    // Inclusive upper bound of the loop, which starts at 1. An item type numbered above it isn't
    // sent until this constant is moved.
    constexpr int32_t lastType = int32_t(ItemType::FighterPiece14);
    std::vector<ItemBundle> items;
    // Types with a count of 0 or less are left out, which keeps the list to what the player has.
    for (int32_t type = 1; type <= lastType; ++type)
        if (const int32_t count = player.GetItemCount(ItemType(type)); count > 0) items.emplace_back(ItemType(type), count);
    return ItemData(items);
}

std::vector<EquipComp> WirePieces(const UserData& player) {
    EquipData::CompEntities pieces;
    player.GetOwnedEquipEntities(pieces);
    std::vector<EquipComp> comps;
    for (const auto& piece : pieces) comps.push_back(EquipComp::FromCompEntity(*piece));
    return comps;
}

UserEquipDataMinor WirePlaces(const UserData& player) {
    const auto in = [&player](EquipData::PlaceId place) { return player.GetUsedEquipEntityId(place); };
    using enum EquipData::PlaceId;
    // Filled by position, so this order has to follow the struct's fields; the ids look alike, and
    // a swap would go unnoticed by the compiler.
    return {in(Main), in(Assistant), in(Missile), in(Armor), in(UAV_L), in(UAV_R), in(UltimateSkill)};
}

// Undoes WirePlaces, by field name. Each of the seven places gets an entry, whatever number its
// field holds, so a reader of the map needn't handle a missing place.
OrderedMap<EquipData::PlaceId, int32_t> PiecesByPlace(const UserEquipDataMinor& wire) {
    using enum EquipData::PlaceId;
    OrderedMap<EquipData::PlaceId, int32_t> pieces;
    pieces[Main] = wire.equip_place_main;
    pieces[Assistant] = wire.equip_place_assistant;
    pieces[Missile] = wire.equip_place_missile;
    pieces[Armor] = wire.equip_place_armor;
    pieces[UAV_L] = wire.equip_place_UAV_L;
    pieces[UAV_R] = wire.equip_place_UAV_R;
    pieces[UltimateSkill] = wire.equip_place_ultimate_skill;
    return pieces;
}

// In the order of their ids: where they came from two sides at once, the order of owning them can differ.
std::vector<GemComp> WireGems(UserData& player) {
    std::vector<GemComp> comps;
    for (const auto& gem : player.gemPrstData().ownedGems) comps.push_back(GemComp::FromEntity(*gem));
    std::ranges::sort(comps, {}, &GemComp::uuid);
    return comps;
}

RmtUserData::FighterRecord WireFighter(const UserData& player, int32_t id) {
    const std::optional<Kestrune::Data::FighterRecord> record = player.GetFighterRecord(id);
    // A fighter without a record gives a default-built one instead of failing, so a caller has to
    // tell the two apart itself.
    return record ? RmtUserData::FighterRecord{record->id, record->level, record->star, record->starProgress} : RmtUserData::FighterRecord();
}

ChestInfo WireChest(const OpenChestRecord& record) {
    const OpenChestDef* chest = DataManager::Instance().openChestConfig->GetOpenChestDef(record.chestId);
    // The device keeps how many openings remain, the wire how many are used: with a dailyCount of
    // 5 and 2 remaining, 3 is sent.
    return {record.chestId, record.openTime, (chest ? chest->dailyCount : 0) - record.remainCount};
}

VerifiedData WireRecord(UserData& player) {
    const DataManager& tables = DataManager::Instance();
    VerifiedData data;
    CoreData& core = data.airCoreData.emplace();
    core.curr_level = player.CurrLevel();
    core.exp_in_level = player.ExpInLevel();
    core.exp_total = player.ExpTotal();
    core.curr_stage_reward_id = player.StageRewardId();
    // Made present before the loop, so a player without stage records sends an empty list rather
    // than none.
    core.stage_records.emplace();
    for (const auto& [id, stage] : tables.stageConfig->stageDic)
        if (const std::optional<Kestrune::Data::StageRecord> record = player.GetStageRecord(id))
            core.stage_records->push_back({id, record->waveHighest, record->isFinished});
    std::vector<int32_t> fighters;
    player.GetOwnedFighterIds(fighters);
    for (const int32_t id : fighters) core.fighter_records.push_back(WireFighter(player, id));
    core.fighter_id = player.UsedFighterId();
    core.face_id = player.FaceID();
    core.sel_stage_id = player.SelectedStageID();
    core.curr_guide_id = player.GuideId();

    data.airEquipData = UserEquipData{WirePlaces(player), WirePieces(player)};
    data.airItemData = WireItems(player);

    TalentData& talents = data.airTalentData.emplace();
    talents.talent_upgrade_count = player.GetUpgradeSkillCount();
    // A talent at level 0 hasn't reached its first level and is left out.
    for (const auto& [id, skill] : tables.talentConfig->talentSkillDic)
        if (const int32_t level = player.GetTalentSkillLevelValue(id)) talents.talent_skill_attr_levels.push_back({id, level});
    RunningData& running = data.airRunningData.emplace();
    running.rung_remain_free_energy_count = player.RemainFreeEnergyCount();
    running.rung_energy_rcvr_time = player.LastPowerRcvrSec();
    running.rung_game_open_count = player.OpenGameCount();
    running.rung_rated = player.IsRated();
    running.rung_last_choose_sort_type = int32_t(player.LastChooseSortType());
    for (const auto& [id, item] : tables.storeConfig->storeItemDic)
        if (player.HasBoughtStoreItem(id)) running.store_item_records.push_back(player.GetStoreItemRecord(id));
    data.airBattlingData = BattlingDataMinor{false, player.GetBattlingData()};
    data.airUserSettingData = UserSettingDataMinor{player.GetUserSettingData()};
    data.airGemData = UserGemData{WireGems(player)};

    // Chests and lottery wheels share one record type and so one conversion; both lists are
    // present even when empty.
    std::vector<ChestInfo>&chests = data.chest_infos.emplace(), &wheels = data.lucky_lottery_infos.emplace();
    for (const OpenChestRecord& record : player.GetOpenChestRecords()) chests.push_back(WireChest(record));
    for (const OpenChestRecord& record : player.GetLuckyLotteryRecords()) wheels.push_back(WireChest(record));
    std::vector<DailyGiftInfo>& gifts = data.daily_gift_infos.emplace();
    // The time is kept once for the player, not per gift, so each entry carries the same one.
    for (const DailyGiftRecord& record : player.GetDailyGiftRecords()) gifts.push_back({record.dailyGiftId, player.LastDailyGiftTime(), record.openCount});
    std::vector<ActivityInfo>& activities = data.activity_infos.emplace();
    for (const auto& [id, activity] : tables.activityConfig->activityDefDic)
        if (const std::optional<ActivityRecord> record = player.GetActivityRecord(id))
            activities.push_back({id, record->lastOpenTime, record->lastEnterTime, record->enterCount, record->purchasedCount, record->completeCount});
    SevenDaysLoginRecord days;
    player.GetSevenDaysLoginRecord(days);
    data.seven_days_login_info = {days.claimedRewards, days.currentDay};
    return data;
}

}  // namespace Kestrune
