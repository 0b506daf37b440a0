// Items, drops, chests, the shop and what a day brings.
#include "Checks.hpp"
#include "Values.hpp"

namespace Check {

namespace {

// Everything that the game grants, charges or drops by its type.
bool IsUsedType(int32_t type) { return (type >= 0 && type <= 2) || (type >= 4 && type <= 16) || (type >= 19 && type <= 27) || (type >= 101 && type <= 114); }

void CheckBase(const Tables& t) {
    t.base.ExpectOfAll(t.base.size() == 1, "there must be one row, not {0}", t.base.size());
    for (const auto& row : t.base) {
        t.base.Expect(t.fighters.Find(row.default_fighter), row, "there is no fighter {0}", row.default_fighter);
        t.base.Expect(row.default_fighter_property.size() >= 3, row, "default_fighter_property needs level, star and progress");
        t.base.Expect(row.default_equipment.size() == row.default_equipment_ids.size(), row, "default_equipment and default_equipment_ids differ in length");
        for (const int32_t id : row.default_equipment) t.base.Expect(t.equipment.Find(id), row, "there is no equipment {0}", id);
        const std::set<int32_t> ids(row.default_equipment_ids.begin(), row.default_equipment_ids.end());
        t.base.Expect(ids.size() == row.default_equipment_ids.size() && !Contains(ids, 0), row, "default_equipment_ids must differ from each other and from 0");
        constexpr int32_t firstEvening = 2;  // stages that everybody wins on his first day
        t.base.Expect(row.ShopUnlockStage <= firstEvening && row.EquipUnlockStage <= firstEvening, row,
                      "the missions of the first day need the shop and the equipment, and these open too late");
        t.base.Expect(t.dropGroups.Find(row.Scoringrewards), row, "Scoringrewards: there is no drop group {0}", row.Scoringrewards);
        const bool hasCipher = Contains(std::set<size_t>{16, 24, 32}, row.AESKEY.size()) && row.AESIV.size() == 16;
        t.base.Expect(hasCipher || (row.AESKEY.empty() && row.AESIV.empty()), row, "AESKEY has 16, 24 or 32 bytes and AESIV 16, or both are empty");
    }
}

void CheckItemRows(const Tables& t) {
    for (int32_t type = 0; type <= 114; ++type) t.items.ExpectOfAll(!IsUsedType(type) || HasItemOfType(t, ItemType(type)), "there is no item of type {0}", type);
    std::set<ItemType> seen;
    for (const auto& item : t.items) {
        const bool isFirst = seen.insert(item.type).second;
        t.items.Expect(!isFirst || item.type == ItemType::Exp || item.id == int32_t(item.type), item,
                       "the first item of a type has the type as its id, so that sweeps grant the right one");
        for (const int32_t sound : item.soundID) t.items.Expect(t.sounds.Find(sound), item, "there is no sound {0}", sound);
        t.items.Expect(item.value > 0, item, "an item must be worth something");
    }
}

void CheckDrops(const Tables& t) {
    for (const auto& drop : t.drops) {
        t.drops.Expect((drop.itemId > 0) + (drop.equipId > 0) + (drop.gemId > 0) == 1, drop, "one of itemId, equipId and gemId is what drops");
        t.drops.Expect(drop.itemId <= 0 || t.items.Find(drop.itemId), drop, "there is no item {0}", drop.itemId);
        t.drops.Expect(drop.equipId <= 0 || t.equipment.Find(drop.equipId), drop, "there is no equipment {0}", drop.equipId);
        t.drops.Expect(drop.gemId <= 0 || t.gems.Find(drop.gemId), drop, "there is no gem {0}", drop.gemId);
        t.drops.Expect(drop.dropWeight > 0, drop, "without a weight it never drops");
        t.drops.Expect(drop.countMin >= 1 && drop.countMax >= drop.countMin, drop, "counts from {0} to {1}", drop.countMin, drop.countMax);
    }
    for (const auto& group : t.dropGroups) {
        t.dropGroups.Expect(group.dropProb > 0 && !group.DropID.empty(), group, "this group never drops anything");
        for (const int32_t id : group.DropID) t.dropGroups.Expect(t.drops.Find(id), group, "there is no drop {0}", id);
    }
}

// --- Chests --------------------------------------------------------------------------------------

bool HoldsWhatItsChestGives(const OpenChestChanceDef& row, int32_t chestType) {
    if (chestType == OpenChestDef::Equipment) return row.equipID > 0 && row.equipLv > 0;
    if (chestType == OpenChestDef::Gems) return row.gemID > 0 && row.count == 1;
    return row.itemID > 0 && row.count > 0;
}

void CheckChests(const Tables& t) {
    for (int32_t id = 1; id <= 26; ++id) t.chests.ExpectOfAll(id == 9 || id == 10 || t.chests.Find(id), "there is no chest {0}", id);
    for (const auto& chest : t.chests) {
        const bool canBeOpenedAtOnce = std::any_of(t.chances.begin(), t.chances.end(),
                                                   [&chest](const OpenChestChanceDef& row) { return row.chestID == chest.id && row.weights > 0 && row.requirement < 1; });
        t.chests.Expect(canBeOpenedAtOnce, chest, "a new player would find nothing in it");
        t.chests.Expect(chest.consumeType == OpenChestDef::ByVideo || chest.consumeType == OpenChestDef::Paid, chest,
                        "it opens by a video (1) or a price (2), not by {0}", chest.consumeType);
        t.chests.Expect(HasItemOfType(t, chest.itemConsumed.itemType) && chest.itemConsumed.itemCount >= chest.itemConsumedLowest.itemCount, chest,
                        "its lowest price is above its price");
        if (chest.chestType != OpenChestDef::MissionReward) continue;
        t.chests.Expect(chest.consumeType == OpenChestDef::Paid && chest.itemConsumed.itemCount == 0 && chest.dailyCount >= 1, chest,
                        "a mission's reward costs nothing, and opens every day");
    }
    for (const auto& row : t.chances) {
        const auto* chest = t.chests.Find(row.chestID);
        t.chances.Expect(chest, row, "there is no chest {0}", row.chestID);
        t.chances.Expect(!chest || HoldsWhatItsChestGives(row, chest->chestType), row, "chests of this type give something else");
        t.chances.Expect(row.weights > 0, row, "without a weight it never comes");
        t.chances.Expect(row.itemID <= 0 || t.items.Find(row.itemID), row, "there is no item {0}", row.itemID);
        t.chances.Expect(row.equipID <= 0 || t.equipment.Find(row.equipID), row, "there is no equipment {0}", row.equipID);
        t.chances.Expect(row.gemID <= 0 || t.gems.Find(row.gemID), row, "there is no gem {0}", row.gemID);
        t.chances.Expect(row.requirement < 1 || t.stages.Find(row.requirement), row, "there is no stage {0}", row.requirement);
    }
    for (const auto& piece : t.equipment)
        t.equipment.Expect(std::any_of(t.chances.begin(), t.chances.end(), [&piece](const OpenChestChanceDef& row) { return row.equipID == piece.id; }), piece,
                           "no chest gives it: open_chest_chance has no row for equipment {0}", piece.id);
    const auto slots =
        std::count_if(t.chances.begin(), t.chances.end(), [](const OpenChestChanceDef& row) { return row.chestID == int32_t(OpenChestType::LuckyLottery); });
    t.chances.ExpectOfAll(slots == 6, "the lucky wheel has 6 slots, not {0}", slots);
}

// --- Shop ----------------------------------------------------------------------------------------

void CheckShop(const Tables& t) {
    for (int32_t row = 1; row <= 7; ++row)
        t.store.ExpectOfAll(std::any_of(t.store.begin(), t.store.end(), [row](const StoreItemDef& item) { return item.rowid == row; }), "row {0} of the shop is empty",
                            row);
    for (const auto& item : t.store) {
        const bool isProduct = item.price.itemType == ItemType::Money;
        t.store.Expect(isProduct ? t.purchases.Find(item.purchaseid) != nullptr : item.purchaseid == 0, item,
                       "a price in money needs a product, and no other price may have one");
        t.store.Expect(isProduct || HasItemOfType(t, item.price.itemType), item, "nothing can pay this price");
        t.store.Expect(!isProduct || !item.viewPrice.empty(), item, "the price that the player reads is missing");
        if (item.typeid_ == StoreItemType::SubscriptItem)
            t.store.Expect(item.duration == -1 || item.duration > 0, item, "a subscription lasts some seconds, or for ever (-1)");
        if (item.typeid_ == StoreItemType::StarItem || item.typeid_ == StoreItemType::DiamondItem)
            t.store.Expect(AreRealItems(t, std::span(&item.number, 1)), item, "it gives nothing");
    }
    std::set<std::string> keys;
    for (const auto& product : t.purchases) {
        t.purchases.Expect(!product.product_key.empty() && keys.insert(product.product_key).second, product, "it needs a product_key of its own");
        const bool isGranted = product.payout_subtype == "fighter"
                                   ? std::any_of(t.fighters.begin(), t.fighters.end(), [&product](const auto& fighter) { return fighter.productId == product.id; })
                                   : std::any_of(t.store.begin(), t.store.end(), [&product](const StoreItemDef& item) { return item.purchaseid == product.id; });
        t.purchases.Expect(isGranted, product, "nothing in the game is bought with this product");
    }
    const auto has = [&t](bool byVideo) {
        return std::any_of(t.battleStore.begin(), t.battleStore.end(), [byVideo](const BattleStarShopDef& item) { return item.isad == byVideo; });
    };
    t.battleStore.ExpectOfAll(has(true) && has(false), "one item is for a video, and one for diamonds");
    for (const auto& item : t.battleStore)
        t.battleStore.Expect(IsRealReward(t, item.number) && (item.isad || item.price.itemCount > 0), item, "it gives nothing, or costs nothing");
}

// --- What a day brings ---------------------------------------------------------------------------

bool MeetsUnit(const Tables& t, const StageData::Template& stage, int32_t type) {
    const auto flies = [&](int32_t batch) { return t.batches.Find(batch) && t.batches.Find(batch)->unitType == type; };
    return std::any_of(stage.waveId.begin(), stage.waveId.end(), [&](int32_t id) {
        const StageData::WaveTemplate* wave = t.FindWave(id);
        return wave &&
               std::any_of(wave->batchTrigger.begin(), wave->batchTrigger.end(), [&](const auto& trigger) { return std::ranges::any_of(trigger.batchIDs, flies); });
    });
}

void CheckDailyThings(const Tables& t) {
    for (int32_t type = 1; type <= 3; ++type)
        t.gifts.ExpectOfAll(std::any_of(t.gifts.begin(), t.gifts.end(), [type](const DailyGiftTemplate& gift) { return int32_t(gift.type) == type; }),
                            "there is no gift of type {0}", type);
    for (const auto& gift : t.gifts) {
        for (const int32_t group : gift.dropgroupid) t.gifts.Expect(t.dropGroups.Find(group), gift, "there is no drop group {0}", group);
        t.gifts.Expect(gift.type == DailyGiftType::star ? gift.Outputcoefficient > 0 : !gift.dropgroupid.empty(), gift, "the box is empty");
    }

    t.sevenDays.ExpectOfAll(t.sevenDays.size() == 7 && CountsFromOne(t.sevenDays, &SevenDaysDef::day), "there must be seven days, in their order");
    for (const auto& day : t.sevenDays) t.sevenDays.Expect(IsRealReward(t, day.rewards) && IsRealReward(t, day.extraRewards), day, "a reward that isn't there");

    int32_t points = 0;
    for (const auto& mission : t.missions) {
        points += mission.medalNumber;
        const int32_t what = mission.missionParameter1;
        t.missions.Expect(mission.missionType >= DailyMissionDef::LogIn && mission.missionType <= DailyMissionDef::WatchVideo && mission.missionaPrameter2 > 0, mission,
                          "nobody can fulfil this mission");
        if (mission.missionType == DailyMissionDef::ShootDown) {
            const auto stages = std::count_if(t.stages.begin(), t.stages.end(), [&](const StageData::Template& stage) { return MeetsUnit(t, stage, what); });
            t.missions.Expect(stages * 4 >= int64_t(t.stages.size()) * 3, mission, "a player meets unit {0} in {1} stages only", what, stages);
        }
        if (mission.missionType == DailyMissionDef::OpenAChest) t.missions.Expect(t.chests.Find(what), mission, "there is no chest {0}", what);
    }
    for (const auto& reward : t.missionRewards) {
        const auto* chest = t.chests.Find(reward.chestID);
        t.missionRewards.Expect(chest && chest->chestType == OpenChestDef::MissionReward, reward, "chest {0} is none for missions", reward.chestID);
        t.missionRewards.Expect(reward.medalNumber <= points, reward, "it needs {0} points, and a day has {1}", reward.medalNumber, points);
        for (const ItemRewardConf& shown : reward.itemShow) t.missionRewards.Expect(IsRealReward(t, shown), reward, "it shows a reward that isn't there");
    }
}

void CheckActivities(const Tables& t) {
    for (const auto& activity : t.activities) {
        const bool isDaily = activity.stageId > 90000;
        t.activities.Expect(isDaily ? t.stages.Find(activity.stageId) != nullptr : t.infiniteStages.Find(activity.stageId) != nullptr, activity, "there is no stage {0}",
                            activity.stageId);
        for (const int32_t preview : activity.rewardPreview) t.activities.Expect(t.previews.Find(preview), activity, "there is no preview {0}", preview);
        t.activities.Expect(!activity.enterConsume.empty() && activity.enterConsume[0].itemType == ItemType::Energy, activity, "an entry costs energy first");
        t.activities.Expect(activity.unlockStage <= 0 || (activity.unlockStage < 10000 && t.stages.Find(10000 + activity.unlockStage)), activity,
                            "unlockStage: {0} is the number of no stage; 1 is 10001", activity.unlockStage);
        t.activities.Expect(activity.duration > 0 && DateTime::Parse(activity.openTimePoint), activity, "it never opens");
        const bool needsRule = activity.loopType != ActivityData::LoopType::Once && activity.loopType != ActivityData::LoopType::Daily;
        t.activities.Expect(!needsRule || (!activity.loopRule.empty() && std::is_sorted(activity.loopRule.begin(), activity.loopRule.end())), activity,
                            "loopRule names the days, in their order");
    }
}

}  // namespace

void CheckItems(const Tables& tables) {
    CheckBase(tables);
    CheckItemRows(tables);
    CheckDrops(tables);
    CheckChests(tables);
    CheckShop(tables);
    CheckDailyThings(tables);
    CheckActivities(tables);
}

}  // namespace Check
