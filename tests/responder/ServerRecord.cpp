/*
 * Plays the server's side of each operation: the request's fields go to the inherited rules of the
 * game, and the answer is put together from the state that those rules leave behind. The
 * constructor fills a table of handlers by operation name. Answer brings time and day up to date
 * and then looks the handler up there, while WholeRecord shows the state outside of any operation.
 * Where a rule raises an event on success, the handler learns the outcome by listening for it
 * through Happens; elsewhere it compares the state before and after. The handlers share one
 * record, so their order matters: what one request changes, the next one finds.
 */
#include "ServerRecord.hpp"

#include "../OpenEvent.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/storage/Preferences.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/growth/GemPrstData.hpp"
#include "services/AppData.hpp"

namespace Responder {

using namespace RmtUserData;

namespace {

constexpr std::string_view absenceKey = "absence";  // the stars of the last absence, which a video brings once more

// Takes a whole list, so that a single item can be passed in braces too, as Open does with
// DataOf({item}).
ItemData DataOf(const std::vector<ItemBundle>& items) { return ItemData(items); }

}  // namespace

// The member pointer alone decides how a request is read and how its answer is written, since On
// deduces both record types from it. An operation that isn't entered here makes Answer throw.
ServerRecord::ServerRecord() {
    On(PostData::OP_LOGIN, &ServerRecord::Login);
    On(PostData::OP_VERIFY_BATTLE, &ServerRecord::Report);
    On(PostData::OP_FETCH_DATA, &ServerRecord::Fetch);
    On(PostData::OP_SAVE_MINOR_DATA, &ServerRecord::SaveMinor);
    On(PostData::OP_REFRESH_OFFLINE_REWARD, &ServerRecord::RefreshOffline);
    On(PostData::OP_COLLECT_OFFLINE_REWARD, &ServerRecord::CollectOffline);
    On(PostData::OP_COLLECT_STAGE_REWARD, &ServerRecord::StageReward);
    On(PostData::OP_COLLECT_REWARD, &ServerRecord::Reward);
    On(PostData::OP_GET_ENERGY, &ServerRecord::Energy);
    On(PostData::OP_CONSUME_ITEM, &ServerRecord::Consume);
    On(PostData::OP_UPGRADE_EQUIP, &ServerRecord::UpgradePiece);
    On(PostData::OP_COMPOSE_EQUIP, &ServerRecord::Compose);
    On(PostData::OP_DECOMPOSE_EQUIP, &ServerRecord::Decompose);
    On(PostData::OP_UPGRADE_TALENT_SKILL, &ServerRecord::Talent);
    On(PostData::OP_UPGRADE_FIGHTER_LEVEL, &ServerRecord::FighterLevel);
    On(PostData::OP_UPGRADE_FIGHTER_STAR, &ServerRecord::FighterStar);
    On(PostData::OP_EXCHANGE_FIGHTER, &ServerRecord::Fighter);
    On(PostData::OP_RESET_FIGHTER, &ServerRecord::Reset);
    On(PostData::OP_GEM_MERGE, &ServerRecord::Merge);
    On(PostData::OP_GET_CHEST_INFO, &ServerRecord::ChestInfo);
    On(PostData::OP_OPEN_CHEST, &ServerRecord::Open);
    On(PostData::OP_GET_LUCKY_LOTTERY, &ServerRecord::Wheel);
    On(PostData::OP_EXCHANGE_ITEMS, &ServerRecord::Buy);
    On(PostData::OP_GET_DAILY_BOX_INFO, &ServerRecord::GiftInfo);
    On(PostData::OP_OPEN_DAILY_BOX, &ServerRecord::OpenGift);
    On(PostData::OP_GET_ACTIVITY_INFO, &ServerRecord::ActivityInfo);
    On(PostData::OP_GET_ACTIVITY_COUNT, &ServerRecord::BuyEntry);
    On(PostData::OP_ENTER_ACTIVITY, &ServerRecord::Enter);
    On(PostData::OP_USER_FEEDBACK, &ServerRecord::Feedback);
    On(PostData::OP_GET_SEVEN_DAYS_LOGIN_REWARD, &ServerRecord::SevenDays);
    On(PostData::OP_GET_SEVEN_DAYS_LOGIN_INFO, &ServerRecord::SevenDaysInfo);
    On(SysRmtData::OP_GET_TIME, &ServerRecord::Clock);
    On(SysRmtData::OP_SYSCONFIG, &ServerRecord::System);
    On(PostData::ANTI_INDULGENCE, &ServerRecord::RealName);
}

// The same object both names the operation in "opType" and carries its fields: the handler's
// question is read from the whole request. Time, day and activities are brought up to date before
// the name is looked at, so even an unknown operation moves them on.
JsonValue ServerRecord::Answer(const JsonValue& request) {
    AppData::SetNowTime();
    LocalUserDataProxy::GetInfosForNewDay();
    for (const int32_t id : DataManager::Instance().activityConfig->firstActivityIds) OpenEvent(*this, id);
    const JsonValue* name = request.Find("opType");
    // A request without a name and one with an unknown name both end up as null here and share the
    // one exception, which the caller turns into an answer with "Error".
    const auto* answer = name ? answers.Find(name->text) : nullptr;
    if (!answer) throw std::invalid_argument("unknown operation");
    return (*answer)(request);
}

// Leaves out the activities for which IsUntouched holds, whereas Fetch and ActivityInfo send them
// as WireRecord gives them. It relies on WireRecord having filled activity_infos, which is
// dereferenced without a test. Time and day aren't moved on here, so it shows the record as the
// last request left it.
std::string ServerRecord::WholeRecord() {
    VerifiedData record = WireRecord(*this);
    std::erase_if(*record.activity_infos, IsUntouched);
    return ToJsonText(record);
}

// --- Login and reports

void ServerRecord::Count(const BattleSettleInfo& report) {
    const StageConfig& stages = *DataManager::Instance().stageConfig;
    // Each stage is a copy, because its pieces and its template are changed below while the report
    // itself stays const.
    for (BattleSettleStageInfo stage : report.battle_stages) {
        // A reported piece whose number is already owned gets a new one, so that two pieces don't
        // share it. If the report brings piece 7 and 7 is owned, a piece of the same comp_id and
        // level is generated, say with number 12, and the stage is settled with 12.
        for (EquipComp& comp : stage.acquired_equip_comps)
            if (GetOwnedEquipEntity(comp.id)) comp.id = GenerateEquipEntity(comp.comp_id, comp.level)->id;
        // The template comes from this server's own tables by stage_id and replaces whatever the
        // report held. It has to be set before SettleBattleStage gets the stage.
        stage.stage_tmpl = stages.stageDic.Find(stage.stage_id);
        SettleBattleStage(stage);
    }
    // What was won goes in before what was spent comes out. With 10 diamonds, a reward of 20 and
    // 25 consumed, the other order would ask for more than there is.
    AddItemsCount(report.player_upgrade_reward.ToItemBundles());
    BeginRecovery();
    ConsumeItem(ItemType::Energy, report.consumed_energy);
    ConsumeItem(ItemType::Diamond, report.consumed_diamond);
}

LoginResult ServerRecord::Login(const PostData::Login& question) {
    // Read before Count, because settling the offline battles may change what IsGuideBattle goes
    // by, and the answer is to tell how the player arrived.
    const bool isNewPlayer = IsGuideBattle();
    Count(question.offlineBattleInfo);
    // The previous session's time is added here, since RefreshOffline is called below with an
    // empty question and brings none of its own.
    SetPlayingTimeForOfflineReward(PlayingTimeForOfflineReward() + question.prevLoginOnlineTime);
    CalcOfflineEnergy();
    LoginResult result;
    // Besides working out the absence, this collects its reward at once. It therefore has to come
    // before WireRecord, so that the record sent to the player already includes it.
    const RefreshOfflineRewardResult absence = RefreshOffline({});
    result.offlineTime = absence.offlineTime;
    result.offlineRewardStars = absence.offlineRewardStars;
    result.user_regist_time = UserRegistTime();
    result.serverTime = AppData::nowUtcSec();
    result.verifiedData = WireRecord(*this);
    result.verifiedData.isNewPlayer = isNewPlayer;
    return result;
}

// Settles a battle by the same steps as the offline battles of Login, and sends the whole record
// back so that the device can compare its own with it.
VerifyBattleResult ServerRecord::Report(const PostData::VerifyBattle& question) {
    Count(question.battleInfo);
    return {WireRecord(*this)};
}

FecthDataResult ServerRecord::Fetch(const PostData::FetchData&) { return {WireRecord(*this)}; }

SaveMinorResult ServerRecord::SaveMinor(const PostData::SaveMinor& question) {
    // Handles one part of the upload. The argument "part" is an empty record whose type selects
    // the field description; it is filled from the JSON and handed to "use". A part that wasn't
    // sent returns early and leaves the record as it was.
    const auto read = [&question](const char* name, auto part, const auto& use) {
        const JsonValue* sent = question.airData.parts.Find(name);
        if (!sent) return;
        ReadRecord(&part, RecordOf<decltype(part)>(), *sent);
        use(part);
    };
    read(TypeFlag::STR_CORE, CoreDataMinor(), [this](const CoreDataMinor& core) {
        // Only a fighter that the record owns can become the used one. The other fields of this
        // part are taken over even when the fighter isn't.
        if (GetFighterRecord(core.fighter_id)) UserData::SetUsedFighterId(core.fighter_id);
        SetFaceID(core.face_id);
        UserData::SetSelectedStageID(core.sel_stage_id);
        UserData::SetGuideId(core.curr_guide_id);
    });
    read(TypeFlag::STR_EQUIP, UserEquipDataMinor(), [this](const UserEquipDataMinor& places) {
        // The places are replaced as a whole and not merged with the old ones. The check comes
        // second because it has to see the new set.
        ReplaceAllUsedEquipEntities(PiecesByPlace(places));
        CheckUsedEquipEntities();
    });
    read(TypeFlag::STR_RUNNING, RunningDataMinor(), [this](const RunningDataMinor& running) {
        UserData::SetOpenGameCount(running.rung_game_open_count);
        UserData::SetIsRated(running.rung_rated);
        UserData::SetLastChooseSortType(EquipSortType(running.rung_last_choose_sort_type));
    });
    read(TypeFlag::STR_BATTLING, BattlingDataMinor(), [this](const BattlingDataMinor& battle) { UserData::SetBattlingData(battle.battling_record); });
    read(TypeFlag::STR_USERSETTING, UserSettingDataMinor(), [this](const UserSettingDataMinor& sent) {
        UserData::SetMusicOn(sent.user_setting.musicOn);
        UserData::SetSoundOn(sent.user_setting.soundOn);
        UserData::SetShakeOn(sent.user_setting.shakeOn);
    });
    // The answer is 1 whatever was sent, even if the upload had none of the five parts.
    return {1};
}

// --- Rewards and energy

RefreshOfflineRewardResult ServerRecord::RefreshOffline(const PostData::RefreshOfflineReward& question) {
    SetPlayingTimeForOfflineReward(PlayingTimeForOfflineReward() + question.onlineTime);
    // The earlier result goes before the new one is worked out, so that the two numbers read below
    // belong to this absence.
    ClearOfflineReward();
    CalcOfflineReward();
    // Copied before the reward is collected, so that the answer and the stored number don't depend
    // on what collecting does to them.
    const RefreshOfflineRewardResult result{OfflineTime(), OfflineRewardStars()};
    // A refresh that finds no time away leaves the stored stars alone. If an absence brought 50
    // and the next refresh finds 0 seconds, the 50 can still be collected once more. A further
    // absence with 30 replaces them, so 30 are left and not 80.
    if (result.offlineTime > 0) {
        LocalUserDataProxy::CollectOfflineReward(false);
        Preferences::Set(absenceKey, result.offlineRewardStars);
    }
    return result;
}

CollectOfflineRewardResult ServerRecord::CollectOffline(const PostData::CollectOfflineReward&) {
    const int32_t stars = Preferences::GetInt(absenceKey);
    // Set to zero along with the payment, so that the stars are paid once. With 50 stored, the
    // first request adds 50 and answers true; a repeated one reads 0, adds nothing and answers
    // false.
    Preferences::Set(absenceKey, 0);
    AddItemCount(ItemType::Star, stars);
    return {stars > 0, AppData::nowUtcSec(), StarCount()};
}

CollectStageRewardResult ServerRecord::StageReward(const PostData::CollectStageReward& question) {
    // collect_by_rv arrives as a number, and anything above 0 counts as true. StageRewardId is
    // read afterwards and so tells where the record stands now, whether or not the reward was
    // given.
    const bool done = Happens(onStageRewardCollected, [&] { CollectStageReward(question.stage_reward_id, question.collect_by_rv > 0); });
    return {done, StageRewardId(), WireItems(*this)};
}

CollectRewardResult ServerRecord::Reward(const PostData::CollectReward& question) {
    ItemBundles items = question.reward_items.ToItemBundles();
    CompEntities pieces;
    // Only comp_id and level are taken from the request. The pieces get their numbers here, and
    // the device learns them from WirePieces in the answer.
    for (const EquipComp& comp : question.reward_equip_comps) pieces.push_back(GenerateEquipEntity(comp.comp_id, comp.level));
    const bool done = Happens(onRewardCollected, [&] { CollectReward(Kestrune::Data::RewardType(question.reward_id), false, items, pieces); });
    return {done, AppData::nowUtcSec(), WireItems(*this), WirePieces(*this)};
}

ConsumeItemResult ServerRecord::Consume(const PostData::ConsumeItem& question) {
    // No event is used here, so success shows in the count: with 20 energy and 5 consumed, 15 < 20
    // gives true. A refusal, a consumed count of 0 or a type other than energy and diamonds leaves
    // the count as it was and gives false.
    const int32_t before = GetItemCount(ItemType(question.item_type));
    if (question.item_type == int32_t(ItemType::Energy)) ConsumeEnergyForStage(question.consumed_count);
    if (question.item_type == int32_t(ItemType::Diamond)) ConsumeDiamondInBattle(question.consumed_count);
    return {GetItemCount(ItemType(question.item_type)) < before, WireItems(*this)};
}

GetEnergyResult ServerRecord::Energy(const PostData::GetEnergy& question) {
    const bool done = Happens(onEnergyGot, [&] { GetEnergy(EnergyAcquireWay(question.acquire_way)); });
    return {done, EnergyCount(), DiamondCount(), RemainFreeEnergyCount(), LastPowerRcvrSec()};
}

// --- Growing

ServerRecord::CompEntities ServerRecord::Find(const std::vector<int32_t>& ids) {
    CompEntities pieces;
    for (const int32_t id : ids) pieces.push_back(GetOwnedEquipEntity(id));
    return pieces;
}

// Without a price it is the upgrade that the tutorial teaches, and that step may be uploaded later.
UpgradeEquipResult ServerRecord::UpgradePiece(const PostData::UpgradeEquip& question) {
    // The maximum keeps the guide from going back: a player who is already past GUIDE_7 stays
    // there. The price in the request serves for this test alone and isn't passed on to the
    // upgrade.
    if (question.upgrade_consume.ToItemBundles().empty()) UserData::SetGuideId(std::max(GuideId(), GameConst::GUIDE_7));
    return {Happens(onEquipUpgraded, [&] { UpgradeEquipComp(question.equip_id, {}); })};
}

// The new piece has the number that the game gave it.
ComposeEquipResult ServerRecord::Compose(const PostData::ComposeEquip& question) {
    // A repeated request finds the new piece already owned and ends here with 0, before any more
    // pieces are used up.
    if (GetOwnedEquipEntity(question.new_equip_comp.id)) return {0};
    const CompEntities pieces = Find(question.equip_ids);
    // Pieces leave their places before they are composed, so that no place still points at one
    // that goes into the new piece. Find keeps an entry for numbers that aren't owned, hence the
    // test.
    for (const auto& piece : pieces)
        if (piece) UserData::UnuseEquipEntity(*piece);
    std::shared_ptr<CompEntity> made;
    const bool done = Happens(onEquipComposed, [&] { ComposeEquipComp(pieces); }, [&](const EquipData::ComposeData& data) { made = data.newCompEntity; });
    if (made) {
        // Later requests name the piece by number, so both sides must use the same one: if 12 was
        // generated here and the device chose 40, it becomes 40. The number is changed directly on
        // the entity, so it has to be saved afterwards.
        made->id = question.new_equip_comp.id;
        SaveEquipData();
    }
    return {done};
}

DecomposeEquipResult ServerRecord::Decompose(const PostData::DecomposeEquip& question) {
    const bool done = Happens(onEquipDecomposed, [&] { DecomposeEquipComp(Find(question.equip_ids)); });
    return {done, WireItems(*this)};
}

UpgradeTalentSkillResult ServerRecord::Talent(const PostData::UpgradeTalentSkill& question) {
    const bool done = Happens(onTalentSkillUpgraded, [&] { UpgradeTalentSkill(question.upgrade_skill_id, 0); });
    return {done, StarCount(), 0};
}

UpgradeFighterLevelResult ServerRecord::FighterLevel(const PostData::UpgradeFighterLevel& question) {
    const bool done = Happens(onFighterLevelUpgraded, [&] { UpgradeFighterLevel(question.fighter_id, {}); });
    // Stars, items and fighter are sent whether or not the upgrade happened, so a refusal also
    // tells the device the real state.
    return {done, StarCount(), WireItems(*this), WireFighter(*this, question.fighter_id)};
}

UpgradeFighterStarResult ServerRecord::FighterStar(const PostData::UpgradeFighterStar& question) {
    const bool done = Happens(onFighterStarUpgraded, [&] { UpgradeFighterStar(question.fighter_id, {}); });
    return {done, StarCount(), WireItems(*this), WireFighter(*this, question.fighter_id)};
}

ExchangeFighterResult ServerRecord::Fighter(const PostData::ExchangeFighter& question) {
    // Success is judged by ownership: not owned before, owned after. Asking for a fighter who is
    // already owned therefore answers false.
    const bool wasOwned = GetFighterRecord(question.fighter_id).has_value();
    ExchangeFighter(question.fighter_id, {});
    return {!wasOwned && GetFighterRecord(question.fighter_id), WireItems(*this), WireFighter(*this, question.fighter_id)};
}

ResetFighterResult ServerRecord::Reset(const PostData::ResetFighterData& question) {
    const UnitData::FighterEntity* fighter = GetFighterEntity(question.fid);
    // The && stops at a fighter who isn't found, so the operation never dereferences null.
    const bool done = fighter && Happens(onResetFighterEvent, [&] { ResetFighter(*fighter); });
    return {done, WireItems(*this)};
}

MergeGemResult ServerRecord::Merge(const PostData::MergeGemData& question) {
    GemEntities gems;
    for (const std::string& id : question.gemIds) gems.push_back(GetOwnedGem(id));
    std::shared_ptr<GemEntity> made;
    const bool done = Happens(onGemMergeEnd, [&] { MergeGems(gems); }, [&](const std::shared_ptr<GemEntity>& gem) { made = gem; });
    if (made) {
        // As in Compose, the device's number replaces the one given here, and saving must follow
        // the change.
        made->uniqueId = question.newGem.uuid;
        gemPrstData().SaveData();
    }
    return {done};
}

// --- The shop and the day

GetChestInfoResult ServerRecord::ChestInfo(const PostData::GetChestInfo&) { return {WireRecord(*this).chest_infos}; }

// Daily missions are counted on the device, so their chests open when it asks.
OpenChestResult ServerRecord::Open(const PostData::OpenChest& question) {
    for (const auto& [id, mission] : DataManager::Instance().dailyMissionConfig->dailyMissionDic) SetDailyMissionRecord(id, mission.missionaPrameter2, true);
    OpenChestResult result;
    // Won gems are found by comparing the owned gems before and after: with two before and the
    // same two and a third after, the third is reported.
    GemEntities before, after;
    GetOwnedGems(before, true);
    const ListenerToken pieces = onChestOpened.AddListener([&](int32_t, const std::vector<int32_t>& ids) {
        for (const int32_t id : ids)
            if (const auto piece = GetOwnedEquipEntity(id)) result.collected_equip_comps.push_back(EquipComp::FromCompEntity(*piece));
    });
    // Serves two events. One ItemData takes everything that was won together, and the array gets
    // one ItemData for each item.
    const auto items = [&](int32_t, const ItemBundles& won) {
        result.collected_items = DataOf(won);
        for (const ItemBundle& item : won) result.collected_items_array.push_back(DataOf({item}));
    };
    const ListenerToken things = onItemChestOpened.AddListener(items), missions = onDailyMissionRewardGeted.AddListener(items);
    // Success goes by the change of the chest's record and not by a reward event, since the three
    // listeners above only gather what was won. They refer to locals of this call and are removed
    // right after it.
    result.collected_result = Happens(onChestInfosChanged, [&] { OpenChest(question.chest_id, question.open_by_rv > 0, question.cont_open_count); });
    onChestOpened.RemoveListener(pieces);
    onItemChestOpened.RemoveListener(things);
    onDailyMissionRewardGeted.RemoveListener(missions);
    GetOwnedGems(after, true);
    for (const auto& gem : after)
        if (std::ranges::find(before, gem) == before.end()) result.collected_gem_comps.push_back(GemComp::FromEntity(*gem));
    result.collected_info = WireChest(GetOpenChestRecord(question.chest_id));
    result.current_items = WireItems(*this);
    result.current_equip_comps = WirePieces(*this);
    result.current_gem_comps = WireGems(*this);
    return result;
}

GetLuckyLotteryResult ServerRecord::Wheel(const PostData::GetLuckyLottery& question) {
    GetLuckyLotteryResult result;
    // Row and items come from the event's arguments, so they keep their initial values when the
    // wheel doesn't turn.
    result.collected_result = Happens(
        onLuckyLotteryRewardEvent, [&] { StartLuckyLottery(question.chest_id); },
        [&](int32_t, int32_t row, const ItemBundles& won) {
            result.chest_chance_id = row;
            result.collected_items = DataOf(won);
        });
    result.collected_info = WireChest(GetLuckyLotteryRecord(question.chest_id));
    result.current_items = WireItems(*this);
    return result;
}

ExchangeItemsResult ServerRecord::Buy(const PostData::ExchangeItems& question) {
    // A braced list is evaluated from left to right, so the items are read after the purchase. The
    // other answers that call Happens inside the braces count on this too.
    return {Happens(onStorePurchaseFinish, [&] { ExchangeStoreItems(question.storeID); }), WireItems(*this)};
}

GetDailyBoxInfoResult ServerRecord::GiftInfo(const PostData::GetDailyBoxInfo&) { return {WireRecord(*this).daily_gift_infos}; }

OpenDailyBoxResult ServerRecord::OpenGift(const PostData::OpenDailyBox& question) {
    OpenDailyBoxResult result;
    result.collected_result = Happens(onDailyGiftOpened, [&] { OpenDailyGiftBox(question.box_id, question.open_by_rv > 0); },
        [&](int32_t, const ItemBundles& won) { result.collected_items = DataOf(won); });
    // Read after the opening, so time and count include this one if it succeeded and show the old
    // state if it didn't.
    result.collected_info = {question.box_id, LastDailyGiftTime(), GetDailyGiftOpenCount(question.box_id)};
    result.current_items = WireItems(*this);
    return result;
}

GetActivityInfoResult ServerRecord::ActivityInfo(const PostData::GetActivityInfo&) { return {WireRecord(*this).activity_infos}; }

GetActivityCountResult ServerRecord::BuyEntry(const PostData::GetActivityCount& question) {
    const bool done = Happens(onActivityCountPurchased, [&] { PurchaseActivityCount(question.activity_id); });
    return {done, question.activity_id, ActivityRecordOrNew(question.activity_id).purchasedCount, WireItems(*this)};
}

EnterActivityResult ServerRecord::Enter(const PostData::EnterActivity& question) {
    const bool done = Happens(onActivityEntered, [&] { EnterActivity(question.activity_id, question.is_sweep); });
    // Taken after entering, so that enterCount and lastEnterTime already include this entry.
    const ActivityRecord record = ActivityRecordOrNew(question.activity_id);
    return {done, question.activity_id, record.enterCount, record.lastEnterTime, WireItems(*this)};
}

ClaimSevenDaysRewardResult ServerRecord::SevenDays(const PostData::SevenDaysLoginData& question) {
    std::vector<int32_t> before, after;
    GetOwnedFighterIds(before);
    const bool done = Happens(onReceiveSevenDaysRewardEvent, [&] { ClaimSevenDaysLoginReward(question.rewardDay, question.claimByRv > 0); });
    GetOwnedFighterIds(after);
    // The claimed days are asked for after the claim and so include it. A longer list of fighters
    // means that the reward was one: from {1, 3} to {1, 3, 5} it sends fighter 5. This relies on
    // new ids being listed last; without a new fighter an empty record goes out.
    return {done, SevenDaysInfo({}).claimed_rewards, WireItems(*this), WirePieces(*this), after.size() > before.size() ? WireFighter(*this, after.back()) : RmtUserData::FighterRecord()};
}

GetUpdateSevenDaysLoginInfoResult ServerRecord::SevenDaysInfo(const PostData::SevenDaysLoginInfo&) {
    const SevenDaysLoginInfo days = WireRecord(*this).seven_days_login_info;
    return {1, days.current_day, days.claimed_rewards};
}

SysRmtData::TimeResult ServerRecord::Clock(const SysRmtData::PostData&) { return {AppData::nowUtcSec()}; }

}  // namespace Responder
