/*
 * Plays a whole day of a player through the calls that UserDataProxy offers. Deeds lists the moves
 * by name, as functions without arguments, so that a test can do them in turn or again. Many of
 * them look at the player's goods and at the config tables first and do nothing if the move is
 * impossible or too dear; others simply ask. Where there is a choice, Random makes it, so the same
 * seed and the same state lead to the same move. Record then gives the player's state as text, to
 * be compared with the server's.
 */
#include "Bot.hpp"

#include "config/DataManager.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/core/Random.hpp"
#include "playerdata/WireRecord.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"

namespace Kestrune {

namespace {

const DataManager& Tables() { return DataManager::Instance(); }

// The list must not be empty, and Range must leave its upper bound out: for three entries the
// index is 0, 1 or 2. The entry is returned as a copy, so it outlives a temporary list.
template <class List>
auto Any(const List& list) {
    return list[size_t(Random::Range(0, int32_t(list.size())))];
}

bool IsByVideo(const OpenChestDef& chest) { return chest.consumeType == OpenChestDef::ByVideo; }

}  // namespace

// The table is static, so the span stays valid for good. Its order matters to whoever does the
// deeds in turn: decomposing, for example, needs a piece above level 1, and upgrading and merging
// stand before it. Of the two overloads of Fight, the type of `act` picks the one without
// arguments.
std::span<const Bot::Deed> Bot::Deeds() {
    static constexpr Deed deeds[] = {
        {"fight", &Bot::Fight},
        {"fly on for diamonds", &Bot::DoFlyOn},
        {"take the reward for rising", &Bot::TakeLevelReward},
        {"take the reward for progress", &Bot::DoStageReward},
        {"buy energy", &Bot::DoBuyEnergy},
        {"watch a video for energy", &Bot::DoWatchForEnergy},
        {"upgrade a piece", &Bot::DoUpgradePiece},
        {"merge pieces", &Bot::DoMergePieces},
        {"decompose a piece", &Bot::DoDecompose},
        {"raise a talent", &Bot::DoTalent},
        {"raise the fighter's level", &Bot::DoFighterLevel},
        {"raise the fighter's star", &Bot::DoFighterStar},
        {"reset the fighter", &Bot::DoResetFighter},
        {"buy a fighter", &Bot::DoBuyFighter},
        {"merge gems", &Bot::DoMergeGems},
        {"spin the wheel", &Bot::DoSpinWheel},
        {"open a chest", &Bot::DoOpenChest},
        {"open a mission's chest", &Bot::DoMissions},
        {"buy stars", &Bot::DoBuyStars},
        {"buy a card", &Bot::DoBuyCard},
        {"open a daily gift", &Bot::DoDailyGift},
        {"buy an entry", &Bot::DoBuyEntry},
        {"play an activity", &Bot::DoActivity},
        {"sweep an activity", &Bot::DoSweep},
        {"claim the day's reward", &Bot::DoSevenDays},
        {"rate the game", &Bot::DoRate},
        {"take the stars of an absence", &Bot::DoTakeAbsence},
        {"dress up", &Bot::DoDressUp},
    };
    return deeds;
}

std::string Bot::Record() {
    RmtUserData::VerifiedData record = WireRecord(*this);
    // Stars that wait to be collected count as owned: 100 stars and 20 waiting are written as 120.
    record.airItemData->Set("item_star", StarCount() + OfflineRewardStars());
    for (RmtUserData::GemComp& gem : *record.airGemData->owned_gems) gem.slotId = 0;  // the device alone knows
    // Without these entries it makes no difference whether a side lists an activity that
    // IsUntouched accepts or leaves it out.
    std::erase_if(*record.activity_infos, IsUntouched);
    return ToJsonText(record);
}

// The list is a new one at each call, so a caller can go through it while his deed changes what
// the player owns.
Bot::CompEntities Bot::Pieces() const {
    CompEntities pieces;
    GetOwnedEquipEntities(pieces);
    return pieces;
}

// --- Battles

void Bot::Fight(int32_t wealth) {
    RmtUserData::BattleSettleStageInfo battle;
    battle.stage_id = GetLastUnlockStageId(LevelMode::Normal);
    battle.stage_tmpl = Tables().stageConfig->GetStageTemplate(battle.stage_id);
    // All waves of the stage count as passed, which goes with the victory below.
    battle.passed_wave_count = int32_t(battle.stage_tmpl->waveId.size());
    battle.is_victory = true;
    // The experience doesn't grow with `wealth`, so tests can count battles by it: three battles
    // give 30, however rich they are.
    battle.acquired_exp = expOfBattle;
    battle.acquired_items.FromItemBundlesOverwrite(std::vector<ItemBundle>{{ItemType::Star, 700 * wealth},
                                                                           {ItemType::Diamond, 30 * wealth},
                                                                           {ItemType::MainModule, 5 * wealth},
                                                                           {ItemType::FighterModule, 5 * wealth},
                                                                           {ItemType::FighterStarModule, wealth},
                                                                           {ItemType::FighterPiece1, wealth}});
    // A plain battle brings a piece in one of three cases, a richer one for certain. The draw
    // comes first in the condition and so happens in both, which keeps the sequence of random
    // numbers the same for any `wealth`.
    if (Random::Range(0, 3) == 0 || wealth > 1) battle.acquired_equip_comps = {RmtUserData::EquipComp::FromCompEntity(*GenerateEquipEntity(101, 1))};
    if (Random::Range(0, 3) == 0 || wealth > 1) battle.acquired_gem_comps = {{UserAttribute::CreatePesudoId(), 0, 1, 1}};
    ConsumeEnergyForStage(1);
    // The costs are paid before the battle is settled, so its own gains don't count here: with 90
    // diamonds and 30 to come, none is spent.
    if (DiamondCount() > 100) ConsumeDiamondInBattle(5);
    SettleBattleStage(battle);
}

// It asks without looking whether a level has been gained. Tests rely on CollectReward to give
// nothing for a level that has been paid already.
void Bot::TakeLevelReward() {
    ItemBundles items{{ItemType::Diamond, 20}, {ItemType::Energy, 2}, {rareItem, 1}};
    CollectReward(RewardType::PlayerUpgrade, false, items, {});
}

void Bot::DoFlyOn() {
    if (DiamondCount() > 5) ConsumeDiamondInBattle(5);
}

// The second argument says whether a video was watched for it; a coin decides.
void Bot::DoStageReward() { CollectStageReward(StageRewardId(), Random::Range(0, 2) == 0); }

// --- Growing

void Bot::DoBuyEnergy() { GetEnergy(EnergyAcquireWay::Diamond); }
void Bot::DoWatchForEnergy() { GetEnergy(EnergyAcquireWay::RewardedVideo); }

// Upgrades the first piece that passes both checks and stops there. The price is looked up after
// CanUpgrade has agreed, and the same price is then paid.
void Bot::DoUpgradePiece() {
    for (const auto& piece : Pieces())
        if (EquipExtension::CanUpgrade(*piece, CurrLevel()) && CheckItems(EquipExtension::GetAttrLevel(*piece)->updConsumeItems))
            return UpgradeEquipComp(piece->id, EquipExtension::GetAttrLevel(*piece)->updConsumeItems);
}

void Bot::DoMergePieces() {
    for (const auto& first : Pieces()) {
        CompEntities same;
        // The piece finds itself here too, so three entries mean two others like it.
        for (const auto& piece : Pieces())
            if (piece->compId == first->compId && EquipExtension::GetRating(*piece) == EquipExtension::GetRating(*first)) same.push_back(piece);
        // A piece of the top rating can't be merged further, however many there are.
        if (same.size() < 3 || EquipExtension::GetRating(*first) >= EquipExtension::GetTopRating(*first)) continue;
        // A merge takes three: of five equal pieces two are left.
        same.resize(3);
        return ComposeEquipComp(same);
    }
}

// Pieces of level 1 are passed over, so this does nothing until one has been raised.
void Bot::DoDecompose() {
    for (const auto& piece : Pieces())
        if (piece->level > 1) return DecomposeEquipComp({piece});
}

void Bot::DoTalent() {
    if (HaveUpgradeableTalent()) UpgradeTalentSkill(GetNextUpgradeableTalentSkillId(), 0);
}

// Works on fighter 1. The price is read after CanRaiseLevel has agreed, so it is the price of a
// step that exists.
void Bot::DoFighterLevel() {
    if (fighterModel->CanRaiseLevel(1)) UpgradeFighterLevel(1, GetFighterAttrLevel(1)->updConsumeItems);
}

void Bot::DoFighterStar() {
    if (fighterModel->CanRaiseStar(1)) UpgradeFighterStar(1, GetFighterStarAttrLevel(1)->updConsumeItems);
}

void Bot::DoResetFighter() { ResetFighter(*GetFighterEntity(1)); }

// Buys the first fighter in the table that the player has no record of and can pay for, one at a
// call.
void Bot::DoBuyFighter() {
    for (const auto& [id, fighter] : Tables().fighterConfig->defDic)
        if (!GetFighterRecord(id) && CheckItems({{fighter.getRequiredItems}})) return ExchangeFighter(id, {fighter.getRequiredItems});
}

void Bot::DoMergeGems() {
    GemEntities gems, same;
    GetOwnedGems(gems, true);
    for (const auto& first : gems) {
        // The list is used again for each gem, so what was gathered for the one before must go.
        same.clear();
        for (const auto& gem : gems)
            if (gem->ownDef == first->ownDef) same.push_back(gem);
        // Gems of the highest rating have no successor in the table and are left alone.
        if (same.size() < 3 || !Tables().gemConfig->GetGemDef(first->GetGemType(), first->GetRating() + 1)) continue;
        same.resize(3);
        return MergeGems(same);
    }
}

// --- The shop and the day

void Bot::DoSpinWheel() { StartLuckyLottery(int32_t(OpenChestType::LuckyLottery)); }

void Bot::DoOpenChest() {
    std::vector<const OpenChestDef*> chests;
    for (const auto& [id, chest] : Tables().openChestConfig->openChestDic) {
        const bool isEndless = chest.IsInfiniteOpenCount() && chest.IsInfiniteOpenCD();
        // Price(0) belongs to the 0 that is passed to OpenChest below; both must speak of the same
        // opening.
        if (chest.chestType == OpenChestDef::Equipment || chest.chestType == OpenChestDef::Items || chest.chestType == OpenChestDef::Gems)
            if ((isEndless || IsFreeChestCanOpen(id)) && CheckHasEnoughCurrency(chest.Price(0))) chests.push_back(&chest);
    }
    // Any can't choose from an empty list.
    if (chests.empty()) return;
    const OpenChestDef& chest = *Any(chests);
    OpenChest(chest.id, IsByVideo(chest), 0);
}

// Brings the record of each mission to its mark, keeping whether its point was taken, and asks for
// the points. Then it takes the first reward that is still open, so further rewards need further
// calls.
void Bot::DoMissions() {
    for (const auto& [id, mission] : Tables().dailyMissionConfig->dailyMissionDic) {
        SetDailyMissionRecord(id, mission.missionaPrameter2, GetDailyMissionRecord(id).isGeted);
        dailyMissionModel->GetDailyMissionPoint(id);
    }
    for (const auto& [id, reward] : Tables().dailyMissionConfig->dailyRewardDic)
        if (!GetDailyMissionRewardRecord(id).isGeted) return dailyMissionModel->GetDailyMissionReward(id);
}

void Bot::DoBuyStars() { ExchangeStoreItems(31); }
void Bot::DoBuyCard() { ExchangeStoreItems(11); }
void Bot::DoDailyGift() { OpenDailyGiftBox(Random::Range(1, 4), true); }
void Bot::DoBuyEntry() { PurchaseActivityCount(Any(Tables().activityConfig->firstActivityIds)); }

void Bot::DoActivity() {
    // Drawn once, since the entry and the battle must belong to the same activity.
    const int32_t id = Any(Tables().activityConfig->firstActivityIds);
    EnterActivity(id, false);
    RmtUserData::BattleSettleStageInfo battle;
    battle.stage_id = Tables().activityConfig->GetActivityDef(id)->stageId;
    // An activity brings no experience, so it doesn't disturb a count of battles by experience.
    battle.acquired_exp = 0;
    battle.acquired_items.Set("item_star", 50);
    SettleBattleStage(battle);
}

void Bot::DoSweep() {
    // A copy, because ids are struck out below and the config table must stay whole.
    std::vector<int32_t> ids = Tables().activityConfig->firstActivityIds;
    std::erase_if(ids, [this](int32_t id) { return ActivityRecordOrNew(id).enterCount > 0; });  // some open once a day
    if (!ids.empty()) EnterActivity(Any(ids), true);
}

void Bot::DoSevenDays() {
    SevenDaysLoginRecord days;
    GetSevenDaysLoginRecord(days);
    ClaimSevenDaysLoginReward(days.currentDay, Random::Range(0, 2) == 0);
}

void Bot::DoRate() {
    // The flag is set after the reward has been asked for, so a player is rewarded for this once.
    if (IsRated()) return;
    ItemBundles items{{ItemType::Diamond, 10}};
    CollectReward(RewardType::ForRate, false, items, {});
    SetIsRated(true);
}

void Bot::DoTakeAbsence() {
    // Without waiting stars it has the reward worked out anew, and a later call can take what that
    // brings.
    if (OfflineRewardStars() > 0) CollectOfflineReward(true);
    else RefreshOfflineReward();
}

// Needs at least one piece. Each setting is changed from what it is now, so the record differs
// after each call even if the piece was already in use.
void Bot::DoDressUp() {
    UseEquipEntity(*Any(Pieces()));
    SetFaceId(FaceId() + 1);
    SetMusicOn(!MusicOn());
    SetOpenGameCount(OpenGameCount() + 1);
}

}  // namespace Kestrune
