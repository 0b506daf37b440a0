/*
 * Keeps the player's item counts and level in corePrstData. Single changes to a count go through
 * SetItemCount, which overwrites the type's entry or appends one; the static helpers sum other
 * lists in the same way, such as the returns of a merge. Experience runs through
 * InternalIncreaseExp, both for a plain gain and for one laid on top of the values that
 * SetCurrLevelAndExp takes over. The gap between rewardedLevel and currLevel is what is still to
 * be rewarded.
 */
#include "playerdata/UserItems.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/UserDataParts.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace Kestrune::Data {

namespace {

ItemViewInfo MakeView(SuperiorItemType type, const std::string& nameKey, int32_t count, const std::string& sprite, const char* atlas, int32_t rating = 0) {
    ItemViewInfo view;
    view.superiorItemType = type;
    view.nameKey = nameKey;
    view.count = count;
    view.rating = rating;
    view.spriteName = sprite;
    view.spritePath = atlas;
    return view;
}

}  // namespace

// --- Items

int32_t UserItems::ItemBundleListIndexOf(std::span<const ItemBundle> itemBundles, ItemType itemType) {
    const auto found = std::find_if(itemBundles.begin(), itemBundles.end(), [itemType](const ItemBundle& bundle) { return bundle.itemType == itemType; });
    return found == itemBundles.end() ? -1 : int32_t(found - itemBundles.begin());
}

int32_t UserItems::CountIn(std::span<const ItemBundle> itemBundles, ItemType itemType) {
    const int32_t index = ItemBundleListIndexOf(itemBundles, itemType);
    return index < 0 ? 0 : itemBundles[size_t(index)].itemCount;
}

void UserItems::AddTo(std::vector<ItemBundle>& sums, ItemType itemType, int32_t count) {
    if (count == 0) return;
    const int32_t index = ItemBundleListIndexOf(sums, itemType);
    if (index < 0) sums.emplace_back(itemType, count);
    else sums[size_t(index)].itemCount = SaturatingAdd(sums[size_t(index)].itemCount, count);
}

void UserItems::AddTo(std::vector<ItemBundle>& sums, std::span<const ItemBundle> itemBundles) {
    for (const ItemBundle& item : itemBundles) AddTo(sums, item.itemType, item.itemCount);
}

int32_t UserItems::GetItemCount(ItemType type) const { return CountIn(corePrstData.itemBundles, type); }

void UserItems::SetItemCount(ItemType type, int32_t count) {
    const int32_t index = ItemBundleListIndexOf(corePrstData.itemBundles, type);
    if (index < 0) corePrstData.itemBundles.emplace_back(type, count);
    else corePrstData.itemBundles[size_t(index)].itemCount = count;
    SaveCoreData();
}

void UserItems::AddItemCount(ItemType type, int32_t count, bool nowSave) {
    // A gain of Money isn't counted, just as CheckHasEnoughCurrency asks for no count of it.
    if (type == ItemType::Money) return;
    // Read before SetItemCount, which calls SaveCoreData, so that the mark can be set anew below.
    const bool waited = corePrstData.isChanged;
    SetItemCount(type, SaturatingAdd(GetItemCount(type), count));
    // With nowSave false the part ends up marked only if it was marked before, so this gain alone
    // asks for no save. An earlier mark isn't lost.
    corePrstData.isChanged = waited || nowSave;
}

void UserItems::AddItemsCount(std::span<const ItemBundle> itemBundles) {
    for (const ItemBundle& bundle : itemBundles) AddItemCount(bundle.itemType, bundle.itemCount, true);
}

// Subtracts in 64 bits so that the difference can't overflow before it is clamped. Whether enough
// is owned isn't asked here; CheckItems has to come first.
void UserItems::ConsumeItem(ItemType type, int32_t count) { SetItemCount(type, ClampToInt(int64_t(GetItemCount(type)) - count)); }

void UserItems::ConsumeItem(std::span<const ItemBundle> itemBundles) {
    for (const ItemBundle& bundle : itemBundles) ConsumeItem(bundle.itemType, bundle.itemCount);
}

void UserItems::ReplaceAllItems(std::span<const ItemBundle> itemBundles) {
    // The span must not point into itemBundles itself, since assign may overwrite or free what it
    // reads.
    corePrstData.itemBundles.assign(itemBundles.begin(), itemBundles.end());
    SaveCoreData();
}

bool UserItems::CheckItems(std::span<const ItemBundle> itemBundles) const {
    return std::all_of(itemBundles.begin(), itemBundles.end(), [&](const ItemBundle& wanted) {
        // One type may be listed twice, so its entries are summed: 60 and 60 with 100 owned make
        // 120 and fail, though each alone would pass. An empty list passes.
        int64_t total = 0;
        for (const ItemBundle& bundle : itemBundles) total += bundle.itemType == wanted.itemType ? bundle.itemCount : 0;
        return total <= GetItemCount(wanted.itemType);
    });
}

bool UserItems::CheckHasEnoughCurrency(const ItemBundle& itemBundle) const {
    return itemBundle.itemType == ItemType::Money || CheckItem(itemBundle.itemType, itemBundle.itemCount);
}

void UserItems::GetOwnedTrainingMaterial(std::vector<ItemBundle>& coll) const {
    for (const ItemBundle& bundle : corePrstData.itemBundles)
        if (bundle.itemCount >= 1 && ItemUtil::IsMaterial(bundle.itemType)) coll.push_back(bundle);
}

bool UserItems::VerifyItems(std::span<const ItemBundle> itemBundles) const {
    return std::all_of(itemBundles.begin(), itemBundles.end(), [this](const ItemBundle& bundle) { return VerifyItem(bundle); });
}

bool UserItems::VerifyItem(const ItemBundle& itemBundle) const {
    const std::vector<ItemBundle>& owned = corePrstData.itemBundles;
    return Contains(owned, itemBundle);
}

ItemViewInfo UserItems::GetItemViewInfo(const ItemDropBundle& itemDropBundle) const {
    const DataManager& data = DataManager::Instance();
    const ItemDropBundle& drop = itemDropBundle;
    if (drop.isEquip()) {
        const EquipData::CompDef* def = data.equipConfig->GetCompDef(drop.equipId);
        if (!def) return {};
        return MakeView(SuperiorItemType::Equip, def->name, drop.equipCount, def->iconRes, GameConst::UI_SPRITE_ATLAS_EQUIP_COMP,
                        EquipExtension::GetRating(*def, drop.equipLv));
    }
    if (drop.isFighter()) {
        const UnitData::FighterDef* def = data.fighterConfig->GetFighterDef(drop.fighterId);
        if (!def) return {};
        return MakeView(SuperiorItemType::Fighter, def->name, 1, def->iconRes, GameConst::UI_SPRITE_ATLAS_FIGHTER);
    }
    if (drop.isItem()) {
        const ItemDef* def = data.GetItemDef(drop.itemId);
        return MakeView(SuperiorItemType::Item, def->nameKey, drop.itemCount, def->iconRes, GameConst::UI_SPRITE_ATLAS_BATTLING);
    }
    // Null stands both for a drop that is no gem and for an unknown gem, so one check gives the
    // empty view for both. A gem's level is passed as its rating.
    const GemData::GemDef* def = drop.isGem() ? data.gemConfig->GetGemDefById(drop.gemId) : nullptr;
    if (!def) return {};
    return MakeView(SuperiorItemType::Gem, def->nameKey, drop.gemCount, def->iconRes, GameConst::UI_SPRITE_ATLAS_GEMS, def->level);
}

// --- Level and experience

int32_t UserItems::CurrLevel() const { return corePrstData.currLevel; }
int64_t UserItems::ExpInLevel() const { return corePrstData.expInLevel; }
int64_t UserItems::ExpTotal() const { return corePrstData.expTotal; }
bool UserItems::IsLevelRewardDue() const { return corePrstData.rewardedLevel < corePrstData.currLevel; }
void UserItems::SetLevelsRewarded() {
    corePrstData.rewardedLevel = corePrstData.currLevel;
    SaveCoreData();
}

const UserLevelTemplate* UserItems::GetCurrUserLevelTemplate() const {
    return CurrLevel() <= 0 ? nullptr : DataManager::Instance().otherConfig->GetUserLevelTemplate(CurrLevel());
}

void UserItems::IncreaseExp(int64_t expValue) {
    // Both values must be kept before InternalIncreaseExp changes them; GoBackToRewardedLevel may
    // lower them later.
    prevLevel = CurrLevel();
    prevExpInLevel = ExpInLevel();
    InternalIncreaseExp(expValue);
    // The total takes the full gain, also the part that the top level drops.
    corePrstData.expTotal = SaturatingAdd(ExpTotal(), expValue);
    SaveCoreData();
}

// Raises the level as often as the gain allows. At the top level the rest of it is dropped.
void UserItems::InternalIncreaseExp(int64_t expValue) {
    CorePrstData& core = corePrstData;
    const int32_t maxLevel = DataManager::Instance().otherConfig->maxUserLevel;
    while (core.currLevel < maxLevel) {
        const UserLevelTemplate* row = GetCurrUserLevelTemplate();
        if (!row) return;
        // With 80 in the level, a gain of 150 and 100 required, the sum is 230: the level rises
        // and 130 go into the next round, where they stay if that level requires 200. Meeting the
        // requirement exactly also raises the level, with 0 left.
        core.expInLevel = SaturatingAdd(core.expInLevel, expValue);
        if (core.expInLevel < row->requiredExp) return;
        expValue = core.expInLevel - row->requiredExp;
        core.expInLevel = 0;
        ++core.currLevel;
    }
}

// Moves the start of the last rise down to the rewarded level: with prevLevel 7 and rewardedLevel
// 5 it becomes 5, with no experience. It is never moved up.
void UserItems::GoBackToRewardedLevel() {
    if (corePrstData.rewardedLevel >= prevLevel) return;
    prevLevel = corePrstData.rewardedLevel;
    prevExpInLevel = 0;
}

void UserItems::SetCurrLevelAndExp(int32_t lv, int64_t expInLevel, int64_t expTotal, bool isSamePlayer, int64_t gain) {
    CorePrstData& core = corePrstData;
    const int32_t reachedElsewhere = std::max(0, lv - core.currLevel);  // on another phone, which gives the rewards for them
    core.currLevel = lv;
    core.expInLevel = expInLevel;
    core.expTotal = SaturatingAdd(expTotal, gain);
    if (gain > 0) InternalIncreaseExp(gain);
    // Comes after the gain, so currLevel is final. With rewardedLevel 4, level 6 here, 8 taken
    // over and a gain that lifts it to 9, two levels were reached elsewhere: the result is 6, and
    // three levels stay due. If a lower level is taken over, min keeps rewardedLevel from passing
    // currLevel. For another player only levels from the gain are due.
    core.rewardedLevel = isSamePlayer ? std::min(SaturatingAdd(core.rewardedLevel, reachedElsewhere), core.currLevel) : lv;
}

}  // namespace Kestrune::Data
