#include "Habits.hpp"
#include "Battles.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"

#include <algorithm>

namespace Simulation {

namespace {

const DataManager& Data() { return DataManager::Instance(); }

constexpr int32_t chestForVideo = int32_t(OpenChestType::FreeLowEquip), dailyChest = int32_t(OpenChestType::FreeHighEquip);
constexpr int32_t bigEquipChest = int32_t(OpenChestType::DiamondHighEquip);
constexpr int32_t gemChestForVideo = int32_t(OpenChestType::FreeGemBox), lottery = int32_t(OpenChestType::LuckyLottery);
constexpr int32_t videoChests[] = {gemChestForVideo, int32_t(OpenChestType::FreeFighterRes), int32_t(OpenChestType::FreeEquipModule)};
constexpr int32_t fighterForDiamonds = 4;
constexpr int32_t keyChests[] = {int32_t(OpenChestType::ChestKey1), int32_t(OpenChestType::ChestKey2), int32_t(OpenChestType::ChestKey3),
                                 int32_t(OpenChestType::ChestKey4), int32_t(OpenChestType::ChestKey5)};

int32_t StarsOf(const std::vector<ItemBundle>& price) {
    for (const ItemBundle& item : price)
        if (item.itemType == ItemType::Star) return item.itemCount;
    return 0;
}

}  // namespace

void Habits::BeginDay(int32_t videosToday) {
    upgrades = choices = 0;
    videos = videosToday;
    for (const int32_t id : Data().activityConfig->firstActivityIds) player.UpdateActivityState(id, AppData::LocalNow(), AppData::LocalNow().AddDays(1), true, true);
}

void Habits::Sit(double minutes) {
    player.UserLogin();
    if (player.IsStageFinishedByIndex(1)) {  // a new player goes straight into his first battle
        TakeWhatIsFree();
        Grow();
    }
    while (minutes >= assumed.shortestBreak) {
        const StageData::Template* stage = PlayActivity();
        if (!stage) stage = PlayStage();
        if (!stage) break;
        const double seconds = MeasuredOf(*stage).seconds + 60 * assumed.minutesBetween;
        minutes -= seconds / 60;
        pass(seconds);
        TakeWhatIsFree();
        WatchVideo();
        GrowAfter(std::exchange(newStage, 0));
    }
    TakeMissionRewards();
    Grow();
}

// --- What comes in

void Habits::TakeWhatIsFree() {
    if (onlyFights) return;
    if (player.OfflineRewardStars() > 0) player.CollectOfflineReward(false);
    SevenDaysLoginRecord record;
    player.GetSevenDaysLoginRecord(record);
    player.ClaimSevenDaysLoginReward(record.currentDay, false);
    if (!player.ShopNavToggleLocked()) player.OpenChest(dailyChest, false, 0);
}

// The chest that missions ask for, then diamonds, materials and stars, then the other chests and the lottery.
void Habits::WatchVideo() {
    if (videos <= 0 || onlyFights) return;
    const auto& gifts = Data().dailyGiftConfig->dailyGiftDic;
    const auto gift = std::max_element(gifts.begin(), gifts.end(), [this](const auto& a, const auto& b) {
        const auto rank = [this](const auto& row) { return player.GetDailyGiftOpenCount(row.first) < row.second.openCount ? row.first : 0; };
        return rank(a) < rank(b);
    });
    if (!player.ShopNavToggleLocked() && player.GetOpenChestRecord(chestForVideo).remainCount > 2 && player.IsFreeChestCanOpen(chestForVideo))
        player.OpenChest(chestForVideo, true, 0);
    else if (!player.DailyGiftLocked() && player.HaveCanGetDailyGift()) player.OpenDailyGiftBox(gift->first, true);
    else if (!OpenVideoChest()) return;
    --videos;
    player.GetDailyMissionModel().DailyMissionWatchAdVideo();
}

bool Habits::OpenVideoChest() {
    for (const int32_t id : videoChests)
        if (!player.ShopNavToggleLocked() && (id != gemChestForVideo || !player.GemSystemLocked()) && player.IsFreeChestCanOpen(id)) {
            player.OpenChest(id, true, 0);
            return true;
        }
    if (player.LuckyLotteryLocked() || !player.HaveCanGetLuckyLottery(lottery)) return false;
    player.StartLuckyLottery(lottery);
    return true;
}

// --- Battles

// The hardest stage of each activity, by sweep once it was won.
const StageData::Template* Habits::PlayActivity() {
    if (player.ActivityNavToggleLocked()) return nullptr;
    const int64_t power = player.RetrieveModel<CombatPowerModel>()->GetTotalPower();
    for (const auto& [groupId, group] : Data().activityConfig->activityGroupDefDic) {
        const ActivityData::Def* chosen = nullptr;
        for (const ActivityData::Def* activity : group.activityDefs)
            if (StageConfig::IsDailyStage(activity->stageId) && player.IsStageFinishedByIndex(activity->unlockStage) &&
                HasPowerFor(*Data().stageConfig->GetDailyStageTemplate(activity->stageId), power))
                chosen = activity;
        if (!chosen) continue;
        const auto recordOf = [this](int32_t id) { return player.GetActivityRecord(id).value_or(ActivityRecord()); };
        const int32_t first = group[0]->id, entries = recordOf(first).enterCount;
        const bool isSweep = recordOf(chosen->id).completeCount > 0;
        player.EnterActivity(first, isSweep);
        if (recordOf(first).enterCount == entries) continue;
        const StageData::Template& stage = *Data().stageConfig->GetDailyStageTemplate(chosen->stageId);
        Settle(stage, isSweep ? Sweep(stage) : Fight(stage, power));
        if (!isSweep) return &stage;
    }
    return nullptr;
}

const StageData::Template* Habits::PlayStage() {
    const StageData::Template& stage = ChooseStage();
    const int32_t energy = stage.runConsume.itemCount;
    if (!player.CheckItem(ItemType::Energy, energy)) player.GetEnergy(EnergyAcquireWay::RewardedVideo);
    if (!player.CheckItem(ItemType::Energy, energy)) return nullptr;
    player.SetSelectedStageID(stage.id);
    player.ConsumeEnergyForStage(energy);
    if (stage.IsHiddenStage()) player.ConsumeHiddenLevelEnterCount();
    Settle(stage, Fight(stage, player.RetrieveModel<CombatPowerModel>()->GetTotalPower()));
    return &stage;
}

// A new one if it can be won, hidden ones first; otherwise the one that asks for most, because it pays best.
const StageData::Template& Habits::ChooseStage() {
    const StageConfig& stages = *Data().stageConfig;
    const int64_t power = player.RetrieveModel<CombatPowerModel>()->GetTotalPower();
    const auto isOpen = [&](const StageData::Template& stage) {
        return player.CurrLevel() >= stage.unlockPlayerLevel && (stage.prevID == 0 || player.IsStageFinished(stage.prevID)) && HasPowerFor(stage, power) &&
               (!stage.IsHiddenStage() || player.RemainHiddenLevelCount() > 0);
    };
    const StageData::Template* hardest = &stages.stageDic.begin()->second;
    const StageData::Template* fresh = nullptr;
    for (const auto& [id, stage] : stages.stageDic) {
        if (!isOpen(stage)) continue;
        if (!player.IsStageFinished(id)) fresh = &stage;
        if (stage.recommendCombatPower > hardest->recommendCombatPower) hardest = &stage;
    }
    return fresh ? *fresh : *hardest;
}

void Habits::Settle(const StageData::Template& stage, const RmtUserData::BattleSettleStageInfo& result) {
    ++battles;
    if (result.is_victory && !player.IsStageFinished(stage.id)) newStage = stage.id;
    player.SettleBattleStage(result);
    if (result.stage_tmpl) player.GetDailyMissionModel().DailyMissionShootDown(MissionTargetsIn(stage, result.passed_wave_count));
    TakeLevelReward();
    while (!onlyFights && player.HaveGetAchieveReward()) player.CollectStageReward(player.StageRewardId(), false);
}

// --- Rewards

void Habits::TakeLevelReward() {
    if (player.PrevLevel() >= player.CurrLevel()) return;
    std::vector<ItemBundle> reward{{ItemType::Diamond, 0}};
    for (int32_t level = player.PrevLevel() + 1; level <= player.CurrLevel(); ++level)
        reward[0].itemCount += Data().otherConfig->GetUserLevelTemplate(level)->Rewarddiamond;
    const int32_t missing = GameConst::ENERGY_LIMIT - player.EnergyCount();
    if (missing > 0) reward.emplace_back(ItemType::Energy, missing);
    player.CollectReward(RewardType::PlayerUpgrade, false, reward, {});
    player.ClearPlayerLevelHistroy();
}

void Habits::TakeMissionRewards() {
    if (onlyFights) return;
    DailyMissionModel& missions = player.GetDailyMissionModel();
    for (const auto& [id, mission] : Data().dailyMissionConfig->dailyMissionDic)
        if (player.GetDailyMissionRecord(id).curCount >= mission.missionaPrameter2) missions.GetDailyMissionPoint(id);
    for (const auto& [id, reward] : Data().dailyMissionConfig->dailyRewardDic)
        if (missions.GetTotalGetedDailyMissionPoint() >= reward.medalNumber) missions.GetDailyMissionReward(id);
}

void Habits::OpenKeyChests() {
    for (const int32_t id : keyChests) {
        const ItemBundle price = Data().openChestConfig->GetOpenChestDef(id)->Price(0);
        while (player.CheckHasEnoughCurrency(price)) player.OpenChest(id, false, 0);
    }
}

// --- What it goes into

void Habits::Grow() {
    if (!onlyFights) {
        OpenKeyChests();
        SpendDiamonds();
    }
    MergeEquipment();
    PlaceBestEquipment();
    GetFighters();
    UseGems();
    choices = std::max(choices, CountChoices());
    while (RaiseCheapest()) {
        ++upgrades;
        if (onGrown) onGrown();
    }
}

void Habits::GrowAfter(int32_t stage) {
    const CombatPowerModel& power = *player.RetrieveModel<CombatPowerModel>();
    const int64_t before = power.GetTotalPower();
    const int32_t steps = upgrades;
    Grow();
    if (stage && onWon) onWon({stage, before, power.GetTotalPower(), std::exchange(battles, 0), upgrades - steps, player.StarCount(), LacksParts()});
}

bool Habits::LacksParts() const {
    const int32_t fighter = player.UsedFighterId();
    return !player.FighterNavToggleLocked() && player.GetFighterNextAttrLevel(fighter) &&
           player.StarCount() >= StarsOf(player.GetFighterAttrLevel(fighter)->updConsumeItems);
}

// Of all steps that can be paid the one that costs the fewest stars. Other fighters have their turn when the day would pass
// without a step.
bool Habits::RaiseCheapest() {
    int32_t cheapest = INT32_MAX;
    std::function<void()> step;
    const auto offer = [&](int32_t stars, std::function<void()> action) {
        if (stars < cheapest) {
            cheapest = stars;
            step = std::move(action);
        }
    };
    const auto offerFighter = [&](int32_t fighter) {
        const FighterModel& fighters = *player.RetrieveModel<FighterModel>();
        if (player.FighterNavToggleLocked()) return;
        if (fighters.CanRaiseLevel(fighter)) {
            const std::vector<ItemBundle>& price = player.GetFighterAttrLevel(fighter)->updConsumeItems;
            offer(StarsOf(price), [this, fighter, &price] { player.UpgradeFighterLevel(fighter, price); });
        }
        if (fighters.CanRaiseStar(fighter)) {
            const std::vector<ItemBundle>& price = player.GetFighterStarAttrLevel(fighter)->updConsumeItems;
            offer(StarsOf(price), [this, fighter, &price] { player.UpgradeFighterStar(fighter, price); });
        }
    };
    offerFighter(player.UsedFighterId());
    const bool hasOtherWishes = !onlyFights || player.FighterNavToggleLocked();
    if (hasOtherWishes && player.HaveUpgradeableTalent()) {
        const int32_t stars = Data().talentConfig->GetTalentDefTemplate(player.GetCurrTalentSkillId())->costStars;
        offer(stars, [this, stars] { player.UpgradeTalentSkill(player.GetNextUpgradeableTalentSkillId(), stars); });
    }
    EquipData::CompEntities placed;
    player.GetUsedEquipEntities(placed);
    for (const auto& piece : placed) {
        if (!hasOtherWishes || !CanRaise(*piece)) continue;
        const std::vector<ItemBundle>& price = EquipExtension::GetAttrLevel(*piece)->updConsumeItems;
        const bool isSeldomUsed = EquipExtension::GetEquipType(*piece) == EquipData::CompType::UltimateSkill;
        offer(StarsOf(price) * (isSeldomUsed ? 4 : 1), [this, piece, &price] {
            player.UpgradeEquipComp(piece->id, price);
            player.GetDailyMissionModel().DailyMissionUpgradeEquip(piece->compId);
        });
    }
    std::vector<int32_t> fighters;
    player.GetOwnedFighterIds(fighters);
    for (size_t i = 0; !step && upgrades == 0 && i < fighters.size(); ++i) offerFighter(fighters[i]);
    if (step) step();
    return bool(step);
}

bool Habits::CanRaise(const EquipData::CompEntity& piece) const {
    int32_t level, last;
    EquipExtension::GetLevelInRating(piece, level, last);
    const AttributeLevel& row = *EquipExtension::GetAttrLevel(piece);
    return level < last && player.CurrLevel() >= row.requiredPlayerLevel && player.CheckItems(row.updConsumeItems);
}

int32_t Habits::CountChoices() const {
    const FighterModel& fighters = *player.RetrieveModel<FighterModel>();
    int32_t count = player.HaveUpgradeableTalent();
    if (!player.FighterNavToggleLocked()) count += fighters.CanRaiseLevel(player.UsedFighterId()) + fighters.CanRaiseStar(player.UsedFighterId());
    EquipData::CompEntities placed;
    player.GetUsedEquipEntities(placed);
    for (const auto& piece : placed) count += CanRaise(*piece);
    std::vector<int32_t> owned;
    player.GetOwnedFighterIds(owned);
    const auto isAnother = [&](int32_t id) { return id != player.UsedFighterId() && (fighters.CanRaiseLevel(id) || fighters.CanRaiseStar(id)); };
    if (!player.FighterNavToggleLocked()) count += std::any_of(owned.begin(), owned.end(), isAnother);
    return count;
}

void Habits::PlaceBestEquipment() {
    const CombatPowerModel& power = *player.RetrieveModel<CombatPowerModel>();
    for (const auto& [id, place] : Data().equipConfig->placeDefDic) {
        const auto current = player.GetUsedEquipEntity(EquipData::PlaceId(id));
        EquipData::CompEntities free;
        player.GetUnusedEquipEntities(free);
        std::shared_ptr<EquipData::CompEntity> best = current;
        for (const auto& piece : free)
            if (Data().equipConfig->GetPlaceCanEquipped(id, *piece) && (!best || power.GetEquipPower(*piece) > power.GetEquipPower(*best))) best = piece;
        if (best != current) player.UseEquipEntity(EquipData::PlaceId(id), *best);
        else if (current) TakeBetterKind(id, current);
    }
}

// A better kind with as many stars costs nothing: the old piece gives back what was spent on it, and that raises the new one.
void Habits::TakeBetterKind(int32_t place, const std::shared_ptr<EquipData::CompEntity>& current) {
    const auto strength = [&](const EquipData::CompEntity& piece) {
        const AttributeLevel& row = piece.ownerDef->attrLevels[size_t(current->level) - 1];
        return std::max(row.pointAtk, row.pointHpMAX);
    };
    const int32_t rating = EquipExtension::GetRating(*current), level = current->level;
    EquipData::CompEntities free;
    player.GetUnusedEquipEntities(free);
    for (const auto& piece : free) {
        if (!Data().equipConfig->GetPlaceCanEquipped(place, *piece) || EquipExtension::GetRating(*piece) != rating || strength(*piece) <= strength(*current)) continue;
        player.DecomposeEquipComp({current});
        while (piece->level < level && CanRaise(*piece)) player.UpgradeEquipComp(piece->id, EquipExtension::GetAttrLevel(*piece)->updConsumeItems);
        return player.UseEquipEntity(EquipData::PlaceId(place), *piece);
    }
}

void Habits::MergeEquipment() {
    EquipData::CompEntities pieces;
    player.GetUnderTopRatingEquipEntities(pieces);
    const auto order = [](const auto& piece) { return std::tuple(piece->compId, EquipExtension::GetRating(*piece), -piece->level); };
    std::sort(pieces.begin(), pieces.end(), [order](const auto& a, const auto& b) { return order(a) < order(b); });
    for (size_t i = 0; i + 2 < pieces.size(); ++i) {
        const auto &first = pieces[i], &last = pieces[i + 2];
        if (first->compId != last->compId || EquipExtension::GetRating(*first) != EquipExtension::GetRating(*last)) continue;
        player.SetIsComposeBtnShow(true);  // as the game does
        player.ComposeEquipComp({first, pieces[i + 1], last});
        return MergeEquipment();
    }
}

void Habits::UseGems() {
    if (player.GemSystemLocked()) return;
    GemModel& gems = player.GetGemModel();
    while (true) {
        GemData::GemEntities candidates;
        gems.GetMergeAvaliableGems(candidates);
        const GemData::GemEntities three = gems.GetOneGroupOfCanMergeGems(candidates, true);
        if (three.empty()) break;
        player.MergeGems(three);
    }
    std::vector<const GemData::GemGroupEntity*> groups;
    gems.GetGemGroupEntities(groups);
    for (const auto* group : groups) {
        for (const GemData::GemSlotEntity& slot : group->gemSlotEntities) {
            GemData::GemEntities free;
            gems.GetOwnedGemsByGroupType(free, group->def->groupType, false);
            const auto best = std::max_element(free.begin(), free.end(), [](const auto& a, const auto& b) { return a->level < b->level; });
            if (best != free.end() && (!slot.hasGem() || (*best)->level > slot.gemEntity->level)) gems.UseGemEntity(slot.slotId, *best);
        }
        gems.ClearGroupRedDot(group->def->groupType);  // as the game does when he opens the group
    }
}

// A stronger fighter is used at once, even if it has to be raised anew.
void Habits::GetFighters() {
    const CombatPowerModel& power = *player.RetrieveModel<CombatPowerModel>();
    for (const auto& [id, def] : Data().fighterConfig->defDic) {
        if (def.getRequiredItems.itemType != ItemType::Money) player.ExchangeFighter(id, {def.getRequiredItems});
        if (player.GetFighterRecord(id) && power.GetFighterPower(id) > power.GetFighterPower(player.UsedFighterId())) player.SetUsedFighterId(id);
    }
}

// Saves for the fighter first.
void Habits::SpendDiamonds() {
    if (player.GetFighterRecord(fighterForDiamonds) && !player.ShopNavToggleLocked()) player.OpenChest(bigEquipChest, false, 0);
}

}  // namespace Simulation
