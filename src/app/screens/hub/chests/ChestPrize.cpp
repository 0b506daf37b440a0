/*
 * Fills one prize card from a drop bundle, and a whole window of cards from a list. The
 * single-prize windows reach Show through ChestResult, the windows for ten go through ShowAll.
 * Whether a card is celebrated depends on the equipment and gems in use at that moment, so the
 * same prize can be rare today and ordinary later.
 */
#include "app/screens/hub/chests/ChestPrize.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "engine/core/Format.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune {

COMPONENT(ChestPrize, Component)

// How many stars make a prize rare: at least two, and no fewer than the best piece of its sort that the player flies with.
static int32_t RareStars(const ItemViewInfo& prize) {
    const IUserDataProxy& player = DataManager::Instance().userDataProxy();
    int32_t stars = 2;
    EquipData::CompEntities pieces;
    // Only the list of the prize's own sort is filled; the other stays empty and its loop does
    // nothing. With gems of level 3 and 5 in use the result is 5, so a gem rated 4 is not rare.
    if (prize.isEquip()) player.GetUsedEquipEntities(pieces);
    for (const auto& piece : pieces) stars = std::max(stars, EquipExtension::GetRating(*piece));
    GemData::GemEntities gems;
    if (prize.isGem()) player.GetUsedGemEntities(gems);
    for (const auto& gem : gems) stars = std::max(stars, gem->level);
    return stars;
}

void ChestPrize::Show(const ItemDropBundle& prize) {
    const ItemViewInfo info = DataManager::Instance().userDataProxy().GetItemViewInfo(prize);
    CellIcon::Of(prize).ShowIn(itemImg.get());
    nameText->text = TextLocalization::GetLocalization(info.nameKey);
    if (countText) countText->text = Format("x{0}", info.count);
    // Other items count as 0 stars, and as RareStars returns at least 2, they are never rare.
    const int32_t stars = info.isEquip() || info.isGem() ? info.rating : 0;
    if (starGruop && starImg) UIUtil::DisplayRatingItems(*starGruop, *starImg, stars);
    if (rare) rare->SetActive(stars >= RareStars(info));
}

ItemDropBundle ChestPrize::Of(const EquipData::CompEntity& piece) { return {.equipId = EquipExtension::GetEquipId(piece), .equipLv = piece.level, .equipCount = 1}; }

void ChestPrize::ShowAll(const SceneObject& window, const std::vector<ItemDropBundle>& prizes) {
    const std::vector<ChestPrize*> places = window.AllBelow<ChestPrize>(true);
    for (size_t i = 0; i < places.size(); ++i) {
        // With 10 places and 7 prizes, places 0 to 6 are filled and 7 to 9 hidden. Prizes beyond
        // the last place are not shown.
        places[i]->object().SetActive(i < prizes.size());
        if (i < prizes.size()) places[i]->Show(prizes[i]);
    }
}

}  // namespace Kestrune
