// Puts the server's record in place of the local one. What the server hasn't heard of yet is added to it, and the uncollected
// stars of an absence are subtracted, because the server counts them already. Pieces and gems that the player keeps stay the same
// objects, because screens hold them.
#include <algorithm>
#include <set>

#include "config/DataManager.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "playerdata/WireRecord.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/growth/GemPrstData.hpp"
#include "server/UserDataProxy.hpp"

namespace Kestrune::Data {

using Flag = RmtUserData::TypeFlag;

// A chest without a definition counts as 0 openings a day, so the result is then zero or negative.
// Nothing is clamped: a daily count of 5 with 2 openings gives 3, with 6 openings -1.
int32_t UserDataProxy::OpeningsLeft(int32_t chestId, int32_t openCount) {
    const OpenChestDef* chest = DataManager::Instance().openChestConfig->GetOpenChestDef(chestId);
    return (chest ? chest->dailyCount : 0) - openCount;
}

// --- Part by part

void UserDataProxy::SyncCoreData(const RmtUserData::CoreData& data, bool syncMinorData) {
    // Without stage records in the answer, the local ones stay. With them, the new list is built
    // in full before anything is cleared, because IsStageSettled reads the very records that are
    // about to go.
    if (data.stage_records) {
        std::vector<Data::StageRecord> records;
        for (const RmtUserData::StageRecord& stage : *data.stage_records) {
            const bool isSettled = IsStageSettled(stage.stage_id);  // the server doesn't know
            records.push_back({.stageID = stage.stage_id, .isFinished = stage.finished, .waveHighest = stage.wave_highest, .isSettled = isSettled});
        }
        ClearAllStageRecords();
        for (const Data::StageRecord& record : records) UserData::SetStageRecord(record);
    }
    // Comes after the replacement, so that battles which the server hasn't heard of are set on top
    // of its records. Entries without a positive stage id have no record to set.
    for (const RmtUserData::BattleSettleStageInfo& stage : GetUnreportedStages())
        if (stage.stage_id > 0)
            UserData::SetStageRecord({.stageID = stage.stage_id, .isFinished = stage.is_victory, .waveHighest = stage.passed_wave_count, .isSettled = true});

    // An empty list is taken as missing, not as a player without fighters: nothing is cleared
    // then, and the loop below does nothing.
    if (!data.fighter_records.empty()) ClearAllFighterRecords();
    for (const RmtUserData::FighterRecord& fighter : data.fighter_records) SyncFighter(fighter.id, fighter);
    // If the fighter in use isn't in the new list, the first one of the server steps in. This goes
    // through the proxy's own setter, unlike the choices further down, because here the device
    // makes a choice of its own.
    if (!data.fighter_records.empty() && !GetFighterRecord(UsedFighterId())) SetUsedFighterId(data.fighter_records.front().id);
    SetStageRewardId(data.curr_stage_reward_id);
    const int64_t gain = GetUnreportedExp();
    const bool hasExp = data.exp_in_level && data.exp_total;
    // The unreported gain is handed over apart from the totals, so the fallback takes it off the
    // local total first. With a local total of 500, of which 80 are unreported, it passes 420 and
    // 80. At the same or a lower level without both experience values, level and experience stay
    // as they are.
    if (data.curr_level && (hasExp || *data.curr_level > CurrLevel()))  // a higher level counts even if its experience is missing
        SetCurrLevelAndExp(*data.curr_level, data.exp_in_level.value_or(0), data.exp_total.value_or(ExpTotal() - gain), !syncMinorData, gain);
    SaveCoreData();
    if (!syncMinorData) return;
    SetFaceID(data.face_id);
    // The record has to own the fighter, and that is checked against the list put in place above.
    // The calls with UserData:: go past the overrides of this class, so a choice that came from
    // the server isn't treated as a new one of this device.
    if (GetFighterRecord(data.fighter_id)) UserData::SetUsedFighterId(data.fighter_id);
    UserData::SetGuideId(data.curr_guide_id);
    if (data.sel_stage_id > 0) UserData::SetSelectedStageID(data.sel_stage_id);
}

void UserDataProxy::SyncFighter(int32_t id, const RmtUserData::FighterRecord& record) {
    // Level 0 becomes 1, as it does for pieces of equipment.
    fighterModel->SetFighterRecord({id, std::max(record.level, 1), record.star, record.star_progress});
}

// A count that the answer lacks stays.
std::vector<ItemBundle> UserDataProxy::OwnItems(const RmtUserData::ItemData& theirs) const {
    // With 100 stars on the server, 30 unreported and 20 uncollected from an absence, the player
    // has 110. These are the counts that the local record should show, so they serve both to
    // replace it and to compare it.
    std::vector<ItemBundle> items = theirs.ToItemBundles();
    AddTo(items, GetUnreportedItems());
    AddTo(items, ItemType::Star, -OfflineRewardStars());
    // The two additions may have made entries for types that the answer lacks. Those hold only a
    // difference, not a count, so they go before the local count is put in for such types. That
    // count has the unreported items in it already, and adding them again would count them twice.
    std::erase_if(items, [&theirs](const ItemBundle& item) { return !theirs.Has(item.itemType); });
    for (const std::string_view name : RmtUserData::ItemData::Names())
        if (const ItemType type = ItemUtil::KeyToType(name); !theirs.Has(type) && GetItemCount(type) != 0) items.emplace_back(type, GetItemCount(type));
    return items;
}

// Another phone may have given the same number to a piece of its own. Then ours has the next free one, as on the server later.
std::vector<RmtUserData::EquipComp> UserDataProxy::OwnPieces(std::vector<RmtUserData::EquipComp> theirs) const {
    // Pieces whose number is taken by another kind wait here until the loop is through, so that
    // the numbers given below lie above all others, those of unreported pieces included.
    std::vector<RmtUserData::EquipComp> unnumbered;
    for (const RmtUserData::BattleSettleStageInfo& stage : GetUnreportedStages())
        for (const RmtUserData::EquipComp& comp : stage.acquired_equip_comps) {
            const auto same = std::ranges::find(theirs, comp.id, &RmtUserData::EquipComp::id);
            // The same number and the same kind mean that the server has the piece already, so it
            // isn't added a second time.
            if (same == theirs.end()) theirs.push_back(comp);
            else if (same->comp_id != comp.comp_id) unnumbered.push_back(comp);
        }
    for (RmtUserData::EquipComp& comp : unnumbered) {
        // The list can't be empty here, because a piece gets into unnumbered only by clashing with
        // an entry of it. The new number is one above the highest, and gaps aren't filled: with 5,
        // 7 and 9 taken, two pieces get 10 and 11, since each is appended before the next one is
        // numbered.
        comp.id = std::ranges::max(theirs, {}, &RmtUserData::EquipComp::id).id + 1;
        theirs.push_back(comp);
    }
    return theirs;
}

void UserDataProxy::SyncItemData(const std::optional<RmtUserData::ItemData>& data, std::span<const ItemBundle> price) {
    // The price goes off first, and even without an answer. OwnItems keeps the local count of
    // whatever the answer leaves out, so somebody who had 50 and paid 50 would otherwise still
    // have 50.
    for (const ItemBundle& item : price) AddItemCount(item.itemType, -item.itemCount, true);  // unlike ConsumeItem leaves money alone: the record has none
    if (data) ReplaceAllItems(OwnItems(*data));
}

void UserDataProxy::SyncItemCount(ItemType type, std::optional<int32_t> count, int32_t price) {
    ConsumeItem(type, price);
    // A record with this single count is enough: all other types are missing from it, so OwnItems
    // leaves them alone. Without a count, only the price is taken off.
    RmtUserData::ItemData theirs;
    if (count) {
        theirs.Set(ItemUtil::TypeToKey(type), *count);
        SyncItemData(theirs);
    }
}

void UserDataProxy::SyncEquipData(const std::optional<std::vector<RmtUserData::EquipComp>>& comps, bool arePlacesTheirs) {
    // A missing list changes nothing, but an empty one is a real answer: only the unreported
    // pieces are left then.
    if (!comps) return;
    CompEntities pieces, arrived, used;
    // Has to be asked before the pieces are replaced. The shared pointers keep the old pieces
    // readable, and their kind and level are needed to find a successor.
    GetUsedEquipEntities(used);
    for (const RmtUserData::EquipComp& comp : OwnPieces(*comps)) {
        const auto known = GetOwnedEquipEntity(comp.id);
        // Number and kind must both agree for the old object to stay. Its level is then changed in
        // place, so whoever holds the piece sees the new one.
        pieces.push_back(known && known->compId == comp.comp_id ? known : MakePiece(comp.id, comp.comp_id, comp.level));
        pieces.back()->level = std::max(comp.level, 1);
        // Only numbers that were unknown here count as arrived. A known number that now stands for
        // another kind gets a new object, but can't inherit a place.
        if (!known) arrived.push_back(pieces.back());
    }
    ReplaceAllOwnedEquipEntities(pieces);
    for (const auto& piece : used) {
        const auto now = GetOwnedEquipEntity(piece->id);
        // Say a place holds number 7, and 7 is now another kind. If the places are the server's,
        // it meant the new piece, provided that this fits the place. If they are the device's own,
        // the player meant the old piece, and its place is passed on.
        const bool isMeant = now && (now->compId == piece->compId ||
                                     (arePlacesTheirs && DataManager::Instance().equipConfig->GetPlaceCanEquipped(GetPlaceIdByEntityId(*piece), *now)));
        if (!isMeant) PassPlaceOn(*piece, arrived);
    }
    CheckUsedEquipEntities();
    RefreshCanMergeComp();
}

// A piece goes if it was merged, and the answer was lost: what came out of it takes its place now. And it gets another number if
// another phone had given the same one to a piece that the server knew first.
void UserDataProxy::PassPlaceOn(const CompEntity& gone, const CompEntities& arrived) {
    // Read before the piece is taken out, because afterwards it has no place to tell.
    const PlaceId place{GetPlaceIdByEntityId(gone)};
    // The first match is taken, not the best one. For a lost piece of level 3, arrivals of the
    // same kind at levels 2 and 4 give the one at level 4. Pieces in use are left out, so two lost
    // pieces never share one successor. Without a match, the place stays empty.
    const auto heir =
        std::ranges::find_if(arrived, [&](const auto& piece) { return piece->compId == gone.compId && piece->level >= gone.level && !IsUsedEquipEntity(*piece); });
    UserData::UnuseEquipEntity(gone);
    if (heir != arrived.end()) UserData::UseEquipEntity(place, **heir);
    // The calls above go past the overrides that mark a choice, so the change is marked by hand to
    // be uploaded.
    MarkMinor(true, Flag::EQUIP);
}

void UserDataProxy::SyncEquipData(const RmtUserData::UserEquipData& data, bool syncMinorData) {
    if (syncMinorData) {
        // A place that a merge has emptied on the server keeps its piece until what came out of it arrives below.
        const auto isGone = [&data](int32_t id) {
            // Without a list of pieces nothing counts as gone, and an empty place of the server is
            // then taken over. A piece from an unreported battle counts as gone too, so it keeps
            // its place until OwnPieces adds it again.
            return data.owned_equip_comps && std::ranges::find(*data.owned_equip_comps, id, &RmtUserData::EquipComp::id) == data.owned_equip_comps->end();
        };
        OrderedMap<PlaceId, int32_t> places = PiecesByPlace(data);
        // If a place holds piece 12 here, is empty on the server, and 12 is missing from its list,
        // the place is set to 12 again. This must happen before the replacement below, which
        // overwrites the local places that are read here.
        for (auto& [place, piece] : places)
            if (const int32_t own = GetUsedEquipEntityId(place); piece <= 0 && own > 0 && isGone(own)) piece = own;
        ReplaceAllUsedEquipEntities(places);
    }
    // The places must be set by now, because this call goes through the used pieces and passes on
    // the places of those that are gone.
    SyncEquipData(data.owned_equip_comps, syncMinorData);
}

void UserDataProxy::SyncTalentData(const RmtUserData::TalentData& data) {
    std::vector<Data::AttrLevelRecord> levels;
    for (const RmtUserData::AttrLevelRecord& level : data.talent_skill_attr_levels) levels.push_back({level.attr_id, level.level});
    SetTalentSkillUpgradeCount(data.talent_upgrade_count);
    // An empty list is handed on like any other here, unlike that of the fighters.
    ReplaceAllTalentSkills(std::move(levels));
}

void UserDataProxy::SyncRunningData(const RmtUserData::RunningData& data, bool syncMinorData) {
    SetLastPowerRcvrSec(data.rung_energy_rcvr_time);
    SetRemainFreeEnergyCount(data.rung_remain_free_energy_count);
    SyncStoreItemRecord(data.store_item_records);
    // Energy and store records above are the server's to settle and are taken every time. What
    // follows is chosen on the device and needs syncMinorData.
    if (!syncMinorData) return;
    UserData::SetOpenGameCount(data.rung_game_open_count);
    UserData::SetIsRated(data.rung_rated);
    UserData::SetLastChooseSortType(EquipSortType(data.rung_last_choose_sort_type));
}

void UserDataProxy::SyncGemData(const std::optional<std::vector<RmtUserData::GemComp>>& comps) {
    if (!comps) return;
    GemEntities gems;
    const auto add = [this, &gems](const RmtUserData::GemComp& comp) {
        // The server's gems are added first, so an unreported gem that it has already is skipped
        // here and isn't doubled.
        const bool isThere = std::any_of(gems.begin(), gems.end(), [&comp](const auto& gem) { return gem->uniqueId == comp.uuid; });
        if (isThere) return;
        const auto known = GetOwnedGem(comp.uuid);
        // A gem with another type or level becomes a new object, whereas a piece of equipment is
        // changed in place. A gem that stays also keeps its own slot: the slot in the answer
        // counts only for new objects.
        const bool isSame = known && known->type == comp.type && known->level == comp.level;
        gems.push_back(isSame ? known : std::make_shared<GemEntity>(comp.uuid, comp.slotId, comp.type, comp.level));
    };
    for (const RmtUserData::GemComp& comp : *comps) add(comp);
    for (const RmtUserData::BattleSettleStageInfo& stage : GetUnreportedStages())
        for (const RmtUserData::GemComp& comp : stage.acquired_gem_comps) add(comp);
    ReplaceSavedGemData(gems);
    gemModel->InitGemGroupAndGemSlot();
    gemPrstData().SaveData();
}

void UserDataProxy::SyncChestInfos(const std::vector<RmtUserData::ChestInfo>& infos) {
    // The whole list is replaced, so an empty answer leaves no records. The server counts openings
    // made, the local record openings left, hence the conversion.
    ClearAllChestRecords();
    for (const RmtUserData::ChestInfo& info : infos) AddChestRecord({info.chest_id, OpeningsLeft(info.chest_id, info.open_count), info.last_open_time});
}

void UserDataProxy::SyncLuckyLotteryInfos(const std::vector<RmtUserData::ChestInfo>& infos) {
    ClearAllLuckyLottery();
    // Wheels are looked up in the same table as chests, so their daily count comes from there as
    // well.
    for (const RmtUserData::ChestInfo& info : infos) AddLuckyLotteryRecord({info.chest_id, OpeningsLeft(info.chest_id, info.open_count), info.last_open_time});
}

void UserDataProxy::SyncDailyGiftInfos(const std::vector<RmtUserData::DailyGiftInfo>& infos) {
    ClearAllDailyGiftRecords();
    int32_t latest = 0;
    for (const RmtUserData::DailyGiftInfo& info : infos) {
        AddDailyGiftRecord({info.box_id, info.open_count});
        // The server has a time for each box, the local record a single one, so the latest wins:
        // 100, 300 and 200 give 300. An empty list leaves the stored time alone instead of setting
        // it to 0.
        latest = std::max(latest, info.last_open_time);
    }
    if (!infos.empty()) SetLastDailyGiftTime(latest);
}

// Only this device knows which level of a group the player chose, and which entries he couldn't use yet.
void UserDataProxy::SyncActivityInfos(const std::vector<RmtUserData::ActivityInfo>& infos) {
    // Copied before the clearing, since the fields that only this device has would be lost with
    // the old records.
    std::vector<ActivityRecord> known;
    for (const int32_t id : DataManager::Instance().activityConfig->firstActivityIds)
        if (const std::optional<ActivityRecord> record = GetActivityRecord(id)) known.push_back(*record);
    ClearAllActivityRecords();
    for (const RmtUserData::ActivityInfo& info : infos)
        AddActivityRecord({info.activity_id, info.enter_count, info.last_enter_time, info.last_open_time, info.purchased_count, 0, info.complete_count});
    for (const ActivityRecord& before : known) {
        // An activity that the answer leaves out gets a record again here, so the chosen level and
        // the open entries survive.
        ActivityRecord record = ActivityRecordOrNew(before.activityId);
        // How many of the entries asked for here the server has counted by now. With 2 entries
        // before, 3 asked for and 4 in the answer, 2 are counted: askedCount falls to 1 and
        // paidCount rises by 2. If the server's count has gone down, the result is 0, and entries
        // beyond those asked for aren't credited to this device.
        const int32_t counted = std::clamp(record.enterCount - before.enterCount, 0, before.askedCount);
        record.selLevelId = before.selLevelId;
        record.askedCount = before.askedCount - counted;
        // Paid entries can't exceed the entries of the record, which matters when the server's
        // count has started again from a lower number.
        record.paidCount = std::min(before.paidCount + counted, record.enterCount);
        SetActivityRecord(record);
    }
    // Comes last, because the steps above write the records anew and would undo it.
    for (const RmtUserData::BattleSettleStageInfo& stage : GetUnreportedStages()) CountActivity(stage);
}

// The day counts even if the answer lists no rewards: without it, the next one could never be taken.
void UserDataProxy::SyncSevenDaysLoginInfo(const RmtUserData::SevenDaysLoginInfo& info) {
    // Each half may be missing by itself: without a day or without rewards, the local value of
    // that half stays. Only if both are missing is nothing written.
    if (info.claimed_rewards.empty() && info.current_day.value_or(0) <= 0) return;
    SevenDaysLoginRecord record;
    GetSevenDaysLoginRecord(record);
    record.currentDay = info.current_day.value_or(record.currentDay);
    if (!info.claimed_rewards.empty()) record.claimedRewards = info.claimed_rewards;
    SetSevenDaysLoginRecord(record);
}

// A part that the answer lacks stays as it is, and so does what was chosen here and not uploaded yet, or a battle that was begun here.
void UserDataProxy::SyncParts(const RmtUserData::AirData& data, int32_t typeFlag, int32_t minorFlag) {
    // True if the caller wants the choices of this part and none of them is marked as changed
    // here. The marks are read at each call, so they are up to date for every part.
    const auto takesMinor = [this, minorFlag](int32_t flag) { return (minorFlag & ~MinorDataChangedFlag() & flag) != 0; };
    if (typeFlag & Flag::ITEM && data.airItemData) {
        // Each part is replaced before its event is raised, but the parts follow one another:
        // whoever listens to the items still finds the old core data and equipment.
        SyncItemData(data.airItemData);
        onItemDataChanged.Invoke(ItemChangeFlag::All);
    }
    if (typeFlag & Flag::CORE && data.airCoreData) SyncCoreData(*data.airCoreData, takesMinor(Flag::CORE)), onCoreDataChanged.Invoke(CoreDataChangeFlag::All);
    if (typeFlag & Flag::EQUIP && data.airEquipData) {
        SyncEquipData(*data.airEquipData, takesMinor(Flag::EQUIP));
        onEquipDataChanged.Invoke(EquipDataChangedFlag::All);
    }
    if (typeFlag & Flag::TALENT && data.airTalentData) {
        SyncTalentData(*data.airTalentData);
        onTalentDataChanged.Invoke(0);
    }
    if (typeFlag & Flag::RUNNING && data.airRunningData) {
        SyncRunningData(*data.airRunningData, takesMinor(Flag::RUNNING));
        onRunningDataChanged.Invoke(RunningDataChangeFlag::All);
    }
    if (typeFlag & Flag::GEM && data.airGemData) {
        SyncGemData(data.airGemData->owned_gems);
        onGemDataChanged.Invoke(GemDataChangedFlag::All);
    }
    // Doesn't look at the marks of changed choices as the other parts do. What protects a battle
    // begun here is that there is one at all.
    if (typeFlag & minorFlag & Flag::BATTLING && data.airBattlingData && !HasBattlingStage()) UserData::SetBattlingData(data.airBattlingData->battling_record);
    // All of this part is chosen on the device, so it is skipped as a whole if a setting is
    // waiting to be uploaded.
    if (typeFlag & Flag::USERSETTING && data.airUserSettingData && takesMinor(Flag::USERSETTING)) {
        const UserSettingPrstData& setting = data.airUserSettingData->user_setting;
        UserData::SetSoundOn(setting.soundOn);
        UserData::SetMusicOn(setting.musicOn);
        UserData::SetShakeOn(setting.shakeOn);
    }
}

// --- Asking for parts

// needVerify: instead of this, the whole records are compared before the next request.
void UserDataProxy::FetchUserData(int32_t typeFlag, bool needVerify) {
    if (needVerify) return void(userdataVerifying = true);
    PostData::FetchData question(typeFlag);
    // Belongs with Flag::ALL in the answer below: the choices are asked for, so they may be taken
    // over, apart from those changed here in the meantime.
    question.fetchMinorData = true;
    using Result = RmtUserData::FecthDataResult;
    Ask<Result>(Wait::Background, OnFail::LogIn, std::move(question),
                [this](const PostData::FetchData& asked, const Result& result) { SyncParts(result.airData, asked.typeFlag, Flag::ALL); });
}

void UserDataProxy::TakeRecoveredEnergy(const RmtUserData::AirData& data) {
    // The answer must have its items, since they aren't checked for here. If it has them but
    // leaves out the energy, OwnItems returns the local count, and nothing changes. Energy can
    // only rise here, never fall.
    const int32_t energy = CountIn(OwnItems(*data.airItemData), ItemType::Energy);
    if (energy <= EnergyCount()) return;
    SetEnergyCount(energy);
    onItemDataChanged.Invoke(ItemChangeFlag::Energy);
}

bool UserDataProxy::IsSameAs(const RmtUserData::AirData& data) const {
    // Core data and items must be there. Only fighters that the answer lists are compared, so one
    // that exists only here makes no difference.
    for (const RmtUserData::FighterRecord& fighter : data.airCoreData->fighter_records) {
        const std::optional<Data::FighterRecord> own = GetFighterRecord(fighter.id);
        if (!own || !own->CompairValues(fighter.level, fighter.star, fighter.star_progress)) return false;
    }
    // Compares with what the record should be, not with the bare answer, so unreported gains don't
    // count as a difference. Neither does a type that the answer lacks, because OwnItems fills in
    // the local count.
    for (const ItemBundle& item : OwnItems(*data.airItemData))
        if (GetItemCount(item.itemType) != item.itemCount) return false;
    // A missing list of pieces counts as equal. Gems aren't looked at here, HasSameGems does that.
    return !data.airEquipData || !data.airEquipData->owned_equip_comps || VerifyEquips({{}, OwnPieces(*data.airEquipData->owned_equip_comps)});
}

bool UserDataProxy::HasSameGems(const RmtUserData::AirData& data) const {
    if (!data.airGemData || !data.airGemData->owned_gems) return true;
    // Only the ids are compared, not type or level. As sets they don't depend on order, and a gem
    // that is both in the answer and in an unreported battle counts once.
    std::set<std::string> theirs, own;
    for (const RmtUserData::GemComp& comp : *data.airGemData->owned_gems) theirs.insert(comp.uuid);
    for (const RmtUserData::BattleSettleStageInfo& stage : GetUnreportedStages())
        for (const RmtUserData::GemComp& comp : stage.acquired_gem_comps) theirs.insert(comp.uuid);
    GemEntities gems;
    GetOwnedGems(gems, true);
    for (const auto& gem : gems) own.insert(gem->uniqueId);
    return own == theirs;
}

}  // namespace Kestrune::Data
