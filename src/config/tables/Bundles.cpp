/*
 * Turns table rewards and typed amounts into ItemDropBundle, the common form of a granted reward,
 * and writes bundles as text. The kind of a drop is not stored but told from which id is above 0.
 * An amount given by item type gets its item id from ItemUtil on the way.
 */
#include "config/tables/Bundles.hpp"

#include "config/tables/ItemUtil.hpp"
#include "engine/core/Format.hpp"

namespace KRConfig {

using Kestrune::Data::ItemUtil;

// The tests run in another order than in ToString, and the two agree only while a single id is
// set. With itemId 5 and equipId 7 this gives Equip, but ToString prints the item.
SuperiorItemType ItemDropBundle::superiorType() const {
    if (isEquip()) return SuperiorItemType::Equip;
    if (isItem()) return SuperiorItemType::Item;
    if (isFighter()) return SuperiorItemType::Fighter;
    return isGem() ? SuperiorItemType::Gem : SuperiorItemType::None;
}

std::string ItemDropBundle::ToString() const {
    if (isItem()) return Format("ItemDropBundle is Item. itemId={0}, itemCount={1}", itemId, itemCount);
    if (isEquip()) return Format("ItemDropBundle is Equip. equipId={0}, equipLv={1}, equipCount={2}", equipId, equipLv, equipCount);
    if (isFighter()) return Format("ItemDropBundle is Fighter. fighterId={0}, fighterStar={1}, fighterLv={2}", fighterId, fighterStar, fighterLv);
    if (isGem()) return Format("ItemDropBundle is isGem. gemId={0}, gemCount={1}", gemId, gemCount);
    return Format("ItemDropBundle is Unknow. itemId={0}, itemCount={1}, equipId={2}, equipLv={3}, equipCount={4}, fighterId={5}, fighterStar={6}, fighterLv={7}", itemId,
                  itemCount, equipId, equipLv, equipCount, fighterId, fighterStar, fighterLv);
}

ItemDropBundle ItemBundle::ToItemDropBundle() const { return {.itemId = ItemUtil::ToItemId(itemType), .itemCount = itemCount}; }

std::string ItemBundle::ToString() const { return Format("ItemBundle type={0} count={1}", int32_t(itemType), itemCount); }

ItemDropBundle ItemRewardConf::ToItemDropBundle() const {
    // A nonzero itemId wins and itemType is then ignored. The table form has no gem, so gemId and
    // gemCount keep 0.
    return {.itemId = itemId != 0 ? itemId : ItemUtil::ToItemId(itemType),
            .itemCount = itemCount,
            .equipId = equipId,
            .equipLv = equipLv,
            .equipCount = equipCount,
            .fighterId = fighterId,
            .fighterStar = fighterStar,
            .fighterLv = fighterLv};
}

}  // namespace KRConfig
