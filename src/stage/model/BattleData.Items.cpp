// What the player collects in a battle, and what an infinite one pays.
#include "stage/model/BattleData.hpp"
#include "battle/pickups/BattleItem.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Log.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune::Data {

namespace {

// A kind that was never collected counts as 0, and asking for it adds no entry.
int32_t CountIn(const BattleData::ItemCounts& counts, int32_t id) {
    const int32_t* count = counts.Find(id);
    return count ? *count : 0;
}

// Stars of both kinds count by value: 3 of them with a value of 5 are worth 15, while 3 of another
// item are worth 3.
int32_t WorthOf(const BattleItem& item) {
    const bool isWorthMore = item.itemDef->type == ItemType::Star || item.itemDef->type == ItemType::BattleStar;
    return isWorthMore ? item.count * item.itemDef->value : item.count;
}

}  // namespace

// The key is the number of an ItemType here; equipment and gems below go by the ids of their
// definitions.
void BattleData::AddItem(int32_t typeInt, int32_t count) { itemDicWithType[typeInt] += count; }
void BattleData::AddEquip(int32_t id, int32_t count) { itemEquipDic[id] += count; }
void BattleData::AddGem(int32_t id, int32_t count) { itemGemDic[id] += count; }
int32_t BattleData::ItemCount(ItemType type) const { return CountIn(itemDicWithType, int32_t(type)); }
int32_t BattleData::ItemEquipCount(int32_t equipId) const { return CountIn(itemEquipDic, equipId); }

// Holds each bundle against the whole count on its own and takes nothing away. An empty list is
// met.
bool BattleData::CheckItems(const std::vector<ItemBundle>& items) const {
    return std::all_of(items.begin(), items.end(), [this](const ItemBundle& item) { return ItemCount(item.itemType) >= item.itemCount; });
}

// Takes the whole cost or nothing: with 10 stars a cost of 10 leaves 0, and a cost of 11 fails and
// leaves 10. Without an entry for stars it fails at any cost.
bool BattleData::TryConsumeBattleStar(int32_t cost) {
    int32_t* stars = itemDicWithType.Find(int32_t(ItemType::BattleStar));
    if (!stars) Log::Error("Not found battleStar in itemDic");
    if (!stars || *stars < cost) return false;
    *stars -= cost;
    return true;
}

// --- Picked up, or given -------------------------------------------------------------------------------

void BattleData::AcquireItem(BattleItem* item) {
    // A null item is passed over, but one that is there must have its itemDef.
    if (item) AcquireItem(item->itemDef->type, WorthOf(*item), item);
}

// What it adds to the counts; AcquireItem does all else.
void BattleData::AddLoot(ItemType type, int32_t count, const BattleItem* battleItem) {
    // Equipment and gems count twice, under their type and under their own id. Without a battle
    // item, or a definition on it, only the type is counted.
    AddItem(int32_t(type), count);
    if (type == ItemType::Equipment && battleItem && battleItem->compDef) AddEquip(battleItem->compDef->id, count);
    if (type == ItemType::Gem && battleItem && battleItem->gemDef) AddGem(battleItem->gemDef->id, count);
}

void BattleData::AcquireItem(ItemType type, int32_t count, BattleItem* battleItem) {
    // Leaves before AddLoot, because CollectUltimatePower adds to the count itself and stops at a
    // limit.
    if (type == ItemType::USPower) return CollectUltimatePower(count);
    // Must come before the switch: CollectExperience reads the new total back from the counts.
    AddLoot(type, count, battleItem);
    switch (type) {
        case ItemType::Exp: return CollectExperience();
        case ItemType::RecoverHp: return RecoverByItem(count, battleItem);
        case ItemType::Reward:
            // Without a stage controller the reward is still counted, but nothing more happens.
            if (StageController* stage = StageController::Instance()) stage->AcquireSkillRewardItem();
            return;
        default: return;
    }
}

// The count is kept in parts of a point, `tenths` of them to one. With a pointLimit of 3 nothing
// more is added once the count has reached 3 * tenths.
void BattleData::CollectUltimatePower(int32_t count) {
    if (!ultimateSkillData) return;
    const int32_t limit = ultimateSkillData->def->pointLimit;
    if (ItemCount(ItemType::USPower) >= limit * tenths) return;
    AddItem(int32_t(ItemType::USPower), count);
    // The points can be full while the count isn't; then the power is counted, but the event stays
    // out.
    if (ultimateSkillData->powerPoint >= float(limit)) return;
    // The limit was checked before adding, so the last pickup can carry the count beyond it; the
    // minimum keeps the points within.
    ultimateSkillData->powerPoint = std::min(float(ItemCount(ItemType::USPower)) / tenths, float(limit));
    onUltimatePowerChanged.Invoke(ultimateSkillData->powerPoint);
}

void BattleData::RecoverByItem(int32_t count, const BattleItem* battleItem) {
    if (!currPlayer) return;
    // Recovery without a battle item takes the value from the item table, times the count, and
    // leaves out the player's bonuses.
    if (!battleItem) return currPlayer->Recover(int64_t(DataManager::Instance().GetItemDef(ItemType::RecoverHp)->value) * count);
    const BattleAttribute& attribute = currPlayer->GetAttribute();
    // The fixed bonus is added before the share is applied: a value of 100 with bonuses of 20 and
    // 0.5 gives 1.5 * 120 = 180. A fraction is cut off.
    currPlayer->Recover(int64_t((attribute.itemRecoveryAddP + 1) * float(battleItem->itemDef->value + attribute.itemRecoveryAdd)));
}

// Saves as if the given loot had been collected already, then puts the counts back. Loot that
// AcquireItem takes later is therefore not counted twice. AddLoot alone is used, so no level,
// recovery or event comes of it here.
void BattleData::SaveWonBattle(const std::vector<Ref<BattleItem>>& loot) {
    // These are copies of all three dictionaries, the ones that AddLoot can change.
    const auto arrived = std::tuple(itemDicWithType, itemEquipDic, itemGemDic);
    for (const Ref<BattleItem>& item : loot)
        if (item && item->itemDef) AddLoot(item->itemDef->type, WorthOf(*item), item.get());
    SaveBattlingData(true);
    std::tie(itemDicWithType, itemEquipDic, itemGemDic) = arrived;
}

// --- The level within the battle -------------------------------------------------------------------------

void BattleData::CollectExperience() {
    // Settled before the event, so that listeners get what is left over within the new level.
    const bool leveled = SettleLevel();
    // An earlier level-up stays noted until RecoverByLevelUp has paid for it; a plain assignment
    // would lose it with the next experience that brings no level.
    IsWaveLevelUp |= leveled;
    onBattleExpChanged.Invoke(ItemCount(ItemType::Exp), mCurrLevelTmpl ? mCurrLevelTmpl->expMax : 0, currLevel(), leveled);
}

// One pickup can bring several levels. With 260 experience and levels that ask for 100 and then
// 150, the first turn leaves 160, the second 10, and the level is two higher.
bool BattleData::SettleLevel() {
    int32_t& experience = itemDicWithType[int32_t(ItemType::Exp)];
    const int32_t before = currLevel();
    // SetLevel replaces the template, so each turn asks for the next level's amount. The loop ends
    // where a level has no template, and the check for more than 0 keeps it from running forever
    // on a level that costs nothing.
    while (mCurrLevelTmpl && mCurrLevelTmpl->expMax > 0 && experience >= mCurrLevelTmpl->expMax) {
        experience -= mCurrLevelTmpl->expMax;
        SetLevel(currLevel() + 1);
    }
    return currLevel() > before;
}

// Only sets the level and what follows from it; SetLevel also applies it to the attributes. A
// level without a template brings an empty BattleAttribute.
void BattleData::SetCurrLevel(int32_t level) {
    currLevel_ = level;
    mCurrLevelTmpl = DataManager::Instance().stageConfig->GetStageLevelTemplate(level);
    levelAttr = mCurrLevelTmpl ? mCurrLevelTmpl->ToAttribute() : BattleAttribute();
}

void BattleData::SetLevel(int32_t lv) {
    SetCurrLevel(lv);
    SetAttributesAndBuffs();
}

// --- What may still fall ---------------------------------------------------------------------------------

const std::vector<DropsumeConf>& BattleData::dropCaps() const { return IsInfiniteStage() ? currInfStageTmpl->dropsume : currStageTmpl->dropsume; }

void BattleData::InitDropsumeArry() {
    // A copy of the caps with the counts set to 0, so entry i here belongs to entry i of dropCaps.
    // IsCanDropItem relies on that order.
    dropsumeArray = dropCaps();
    for (DropsumeConf& drop : dropsumeArray) drop.count = 0;
}

// With a cap of 3 an item may drop at a count of 2, but not at 3. An id without a cap may drop
// without end.
bool BattleData::IsCanDropItem(int32_t dropId) const {
    for (size_t i = 0; i < dropsumeArray.size(); ++i)
        if (dropsumeArray[i].dropId == dropId) return dropsumeArray[i].count < dropCaps()[i].count;
    return true;
}

// Doesn't check the cap itself, so ask IsCanDropItem before. An id without an entry is passed
// over.
void BattleData::AddDropItemCount(int32_t dropId, int32_t count) {
    for (DropsumeConf& drop : dropsumeArray)
        if (drop.dropId == dropId) drop.count += count;
}

// --- What an infinite stage pays -------------------------------------------------------------------------

const BattleData::ItemCounts& BattleData::InfiniteItemData() {
    // Collected anew at each call into a member, so the reference that was returned earlier shows
    // the new content. The same goes for equipment and gems below.
    CollectInfiniteRewards(infiniteItemDicWithType, SuperiorItemType::Item);
    return infiniteItemDicWithType;
}
const BattleData::ItemCounts& BattleData::InfiniteEquipData() {
    CollectInfiniteRewards(infinitEquipDic, SuperiorItemType::Equip);
    return infinitEquipDic;
}
const BattleData::ItemCounts& BattleData::InfiniteGemData() {
    CollectInfiniteRewards(infiniteGemDic, SuperiorItemType::Gem);
    return infiniteGemDic;
}

// Pays by the last row whose wave has been reached, not by the sum of the rows: with rows for
// waves 5, 10 and 20, wave index 12 takes the row of 10. Before the first row the result is empty.
void BattleData::CollectInfiniteRewards(ItemCounts& result, SuperiorItemType superiorType) const {
    result.Clear();
    const StageData::InfiniteRewardsTemplate* reached = nullptr;
    for (const auto& [id, row] : DataManager::Instance().stageConfig->infiniteRewardDic) {
        // Stopping here needs the rows to come in rising order of their waves.
        if (row.wave > currWaveIndex) break;
        reached = &row;
    }
    if (!reached) return;
    // The first reward for a key stays: after 100, a further 50 for the same key changes nothing.
    // Items are keyed by type, so two items of one type share a key.
    const auto add = [&result](int32_t id, int32_t count) {
        if (!result.Contains(id)) result[id] = count;
    };
    for (const ItemRewardConf& conf : reached->rewards) {
        const ItemDropBundle reward = conf.ToItemDropBundle();
        if (reward.superiorType() != superiorType) continue;
        if (reward.isEquip()) add(reward.equipId, reward.equipCount);
        else if (reward.isGem()) add(reward.gemId, reward.gemCount);
        else if (reward.isItem()) add(int32_t(DataManager::Instance().GetItemDef(reward.itemId)->type), reward.itemCount);
    }
}

}  // namespace Kestrune::Data
