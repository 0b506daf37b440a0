// The shop: chests, cards against advertising, packs of diamonds and stars. The store's table says what is on offer; the
// numbers of its rows stand for the groups of the template, in their order.
#pragma once
#include "app/screens/hub/shop/ShopViewProperties.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

class ShopVC : public AWindowController<ShopViewProperties> {
    void OnPropertiesSet() override;

    void ShowRows();
    void ShowBoxes(int32_t rowId, std::initializer_list<Ref<SceneObject>> boxes);
    void ShowChests();
    void OnChestCDUpdate(int32_t) { ShowChests(); }
    void OnItemDataChanged(ItemChangeFlag);
    void ShowCards();
    void ShowPacks(const SceneObject& group, StoreItemType type);
    void OnAdsCardDurationUpdate(int32_t now);

    void OnClickPack(const StoreItemDef* item);
    void Take(const StoreItemDef* item) { Properties().PurchestItem(item->id); }

    Ref<SceneObject> m_ShopTitle, m_EquipBoxRoot, m_TenEquipBoxRoot, m_MatBoxRoot, m_TenFighterMatBoxRoot, m_CardBoxRoot, m_DiamendBoxRoot, m_StarBoxRoot;
    Ref<SceneObject> m_LowEquipBox, m_HighEquipBox, m_EquipMatBox, m_FighterMatBox, m_GemBox;
    Ref<SceneObject> m_noAdsCardGroup, m_diamondGroup, m_starGroup;
    FIELDS_OF(AWindowController, m_ShopTitle, m_EquipBoxRoot, m_TenEquipBoxRoot, m_MatBoxRoot, m_TenFighterMatBoxRoot, m_CardBoxRoot, m_DiamendBoxRoot, m_StarBoxRoot,
              m_LowEquipBox, m_HighEquipBox, m_EquipMatBox, m_FighterMatBox, m_GemBox, m_noAdsCardGroup, m_diamondGroup, m_starGroup)
};

}  // namespace Kestrune
