/*
 * Works out which sprite stands for a reward and which frame belongs around it, and puts both on
 * an image. The static functions turn a type, an id or an entity into three names: sheet, sprite
 * and frame; sprites are loaded only in ShowIn. An id that its table doesn't have gives an empty
 * CellIcon, which ShowIn ignores, so callers can chain the two without a check.
 */
#include "ui/items/CellIcon.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "engine/core/Find.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace Kestrune::UI {

namespace {

constexpr const char* socket = "EquipComp/socket";

// Numbers outside 1 to 5 take the nearest end: 0 gives ui/frame_1 and 7 gives ui/frame_5.
std::string Frame(int32_t number) { return "ui/frame_" + std::to_string(std::clamp(number, 1, 5)); }

// The first match wins: diamonds take frame 4 before the keys are searched, and what is neither a
// key nor an equipment module ends with frame 3.
std::string FrameOf(ItemType type) {
    const std::span<const ItemType> keys = ItemUtil::keysItemTypes();
    if (type == ItemType::Diamond) return Frame(4);
    if (Contains(keys, type)) return Frame(2);
    return Frame(ItemUtil::IsEquipModule(type) ? 1 : 3);
}

// Tells a frame from any other picture by the sprite's name, so that ShowIn doesn't replace the
// background of a panel that happens to be the icon's parent.
bool IsFrame(const Image& image) { return image.sprite && (image.sprite->name.starts_with("frame_") || image.sprite->name == "socket"); }

}  // namespace

CellIcon CellIcon::OfItem(ItemType type) { return OfItem(ItemUtil::ToItemId(type)); }

CellIcon CellIcon::OfItem(int32_t itemId) {
    const ItemDef* item = DataManager::Instance().baseConfig->itemDic.Find(itemId);
    return item ? CellIcon(GameConst::UI_SPRITE_ATLAS_BATTLING, item->iconRes, FrameOf(item->type)) : CellIcon();
}

CellIcon CellIcon::OfEquip(int32_t compId, int32_t rating) {
    const EquipData::CompDef* equip = DataManager::Instance().equipConfig->GetCompDef(compId);
    return equip ? CellIcon(GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, equip->iconRes, Frame(rating)) : CellIcon();
}

CellIcon CellIcon::OfEquip(const EquipData::CompEntity& entity) {
    return {GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, EquipExtension::GetIconRes(entity), Frame(EquipExtension::GetRating(entity))};
}

CellIcon CellIcon::OfGem(int32_t gemId) {
    const GemData::GemDef* gem = DataManager::Instance().gemConfig->GetGemDefById(gemId);
    return gem ? CellIcon(GameConst::UI_SPRITE_ATLAS_GEMS, gem->iconRes, socket) : CellIcon();
}

CellIcon CellIcon::OfFighter(int32_t fighterId) {
    const UnitData::FighterDef* fighter = DataManager::Instance().fighterConfig->GetFighterDef(fighterId);
    return fighter ? CellIcon(GameConst::UI_SPRITE_ATLAS_FIGHTER, fighter->iconRes, Frame(3)) : CellIcon();
}

CellIcon CellIcon::Of(const ItemDropBundle& bundle) {
    if (bundle.isItem()) return OfItem(bundle.itemId);
    if (bundle.isFighter()) return OfFighter(bundle.fighterId);
    if (bundle.isGem()) return OfGem(bundle.gemId);
    // The rating follows from the definition together with the bundle's level, so the definition
    // is looked up here before OfEquip does it again by id.
    const EquipData::CompDef* equip = bundle.isEquip() ? DataManager::Instance().equipConfig->GetCompDef(bundle.equipId) : nullptr;
    return equip ? OfEquip(bundle.equipId, EquipExtension::GetRating(*equip, bundle.equipLv)) : CellIcon();
}

void CellIcon::ShowIn(Image* icon) const {
    if (!icon || !isKnown()) return;
    icon->overrideSprite = ResourceManager::LoadCacheSprite(atlas_, name_);
    if (!icon->overrideSprite)
        icon->overrideSprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_DAILYGIFT, name_);  // gifts are drawn on a sheet of their own
    Image* cell = icon->object().parent() ? icon->object().parent()->Get<Image>() : nullptr;
    if (cell && IsFrame(*cell)) cell->sprite = Sprite::Load(frame_);
}

}  // namespace Kestrune::UI
