// Items, level and experience, and how a reward looks.
#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "config/tables/Bundles.hpp"
#include "playerdata/UserParts.hpp"

namespace KRConfig {
struct UserLevelTemplate;
}

namespace Kestrune::Data {

class UserItems : public UserParts {
public:
    // --- Items. Counts never pass what 32 bits hold.
    int32_t GetItemCount(ItemType type) const;  // 0 for what the player never had
    void SetItemCount(ItemType type, int32_t count);
    void AddItemCount(ItemType type, int32_t count, bool nowSave);  // money isn't counted
    void AddItemsCount(std::span<const ItemBundle> itemBundles);
    void ConsumeItem(ItemType type, int32_t count);
    void ConsumeItem(std::span<const ItemBundle> itemBundles);
    void ReplaceAllItems(std::span<const ItemBundle> itemBundles);
    bool CheckItem(ItemType type, int32_t count) const { return GetItemCount(type) >= count; }
    bool CheckItems(std::span<const ItemBundle> itemBundles) const;   // all of them together
    bool CheckHasEnoughCurrency(const ItemBundle& itemBundle) const;  // money is always enough: the phone's store asks for it
    void GetOwnedTrainingMaterial(std::vector<ItemBundle>& coll) const;
    static int32_t ItemBundleListIndexOf(std::span<const ItemBundle> itemBundles, ItemType itemType);
    static int32_t CountIn(std::span<const ItemBundle> itemBundles, ItemType itemType);
    static void AddTo(std::vector<ItemBundle>& sums, ItemType itemType, int32_t count);  // one entry a type
    static void AddTo(std::vector<ItemBundle>& sums, std::span<const ItemBundle> itemBundles);
    bool VerifyItems(std::span<const ItemBundle> itemBundles) const;  // the player has exactly these counts
    bool VerifyItem(const ItemBundle& itemBundle) const;
    ItemViewInfo GetItemViewInfo(const ItemDropBundle& itemDropBundle) const;

    int32_t StarCount() const { return GetItemCount(ItemType::Star); }
    int32_t DiamondCount() const { return GetItemCount(ItemType::Diamond); }
    int32_t EnergyCount() const { return GetItemCount(ItemType::Energy); }
    void SetStarCount(int32_t count) { SetItemCount(ItemType::Star, count); }
    void SetEnergyCount(int32_t count) { SetItemCount(ItemType::Energy, count); }

    // --- Level and experience. "Prev": before the last gain of this run
    int32_t CurrLevel() const;
    int64_t ExpInLevel() const;
    int64_t ExpTotal() const;
    int32_t PrevLevel() const { return prevLevel; }
    int64_t PrevExpInLevel() const { return prevExpInLevel; }
    void ClearPlayerLevelHistroy() { prevLevel = CurrLevel(); }
    // The reward for a new level is collected some time after the gain. If the game ended in between, "Prev" goes back to the
    // last level that was rewarded, so that the next gain brings what is missing.
    bool IsLevelRewardDue() const;
    void SetLevelsRewarded();
    void GoBackToRewardedLevel();
    const UserLevelTemplate* GetCurrUserLevelTemplate() const;
    void IncreaseExp(int64_t expValue);
    // Doesn't save. isSamePlayer: a reward that is due stays due. gain: experience to be added to the given values.
    void SetCurrLevelAndExp(int32_t lv, int64_t expInLevel, int64_t expTotal, bool isSamePlayer = false, int64_t gain = 0);

protected:
    int32_t prevLevel = 0;
    int64_t prevExpInLevel = 0;

private:
    void InternalIncreaseExp(int64_t expValue);
};

}  // namespace Kestrune::Data
