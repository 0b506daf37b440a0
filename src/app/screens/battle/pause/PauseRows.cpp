/*
 * Fills the rows of the pause menu's two lists. Each row unpacks the object that BattleMenuVC put
 * into its list item, so the type asked for here and the type added there must change together.
 */
#include "app/screens/battle/pause/PauseRows.hpp"

#include "config/GameConst.hpp"
#include "config/tables/BattleSkillData.hpp"
#include "engine/core/Format.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/EquipAttributes.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleRewardListItemView, UIListItemViewBase)
COMPONENT(BattlePauseEquipListItem, UIListItemViewBase)

void BattleRewardListItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    // Must name the pointer type that FillCards adds. The card is read straight away, so it must
    // not be null.
    const auto* card = item.CustomObjectAs<const BattleSkillDef*>();
    m_NameText->text = TextLocalization::GetLocalization(card->name);
    m_IconImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLE_REWARD, card->iconRes);
    // Rows can be filled again with another card, so the image takes its size from the new sprite.
    m_IconImage->SetNativeSize();
}

void BattlePauseEquipListItem::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    const auto entity = item.CustomObjectAs<std::shared_ptr<EquipData::CompEntity>>();
    // Both numbers come from one call: a level of 3 with a top level of 10 reads "3/10".
    const auto [level, topLevel] = EquipAttributes::GetShownLevel(*entity);
    m_LvText->text = Format("{0}/{1}", level, topLevel);
    m_NameText->text = TextLocalization::GetLocalization(EquipExtension::GetName(*entity));
    m_IconImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, EquipExtension::GetIconRes(*entity));
    // The rating decides the stars, which are made in the group from the symbol template.
    UIUtil::DisplayRatingItems(*m_StarGroup, *m_StarSymbolTmpl, EquipExtension::GetRating(*entity));
}

}  // namespace Kestrune::UI
