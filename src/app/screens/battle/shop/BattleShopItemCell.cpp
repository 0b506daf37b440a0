/*
 * Draws one offer of the battle's shop and passes taps on to the shop. An Init function stores the
 * data of its kind and the tap's callback, then the shared Init switches the parts of the cell
 * that this kind uses and calls ResetCell. ResetCell picks the drawing method by mode, and the
 * shop calls it again whenever prices or ownership may have changed. The drawing methods show the
 * price first and then, where nothing more can be bought, cover it with a final state.
 */
#include "app/screens/battle/shop/BattleShopItemCell.hpp"

#include "app/hub/GameController.hpp"
#include "config/GameConst.hpp"
#include "engine/core/Format.hpp"
#include "foundation/audio/AudioManager.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "stage/model/BattleData.hpp"
#include "ui/items/EquipAttributes.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleShopItemCell, Component)

static constexpr Color boughtNameColor{0.79f, 0.79f, 0.79f}, boughtTextColor{0.24f, 0.24f, 0.24f};
static constexpr const char* otherButton = "3";  // the button's picture where an offer costs a video or replaces a piece

void BattleShopItemCell::Awake() {
    cellBtn->onClick.AddListener(this, &BattleShopItemCell::OnClick);
    equipDetailBtn->onClick.AddListener(this, &BattleShopItemCell::OnClickEquipDetailBtn);
}

void BattleShopItemCell::InitSelectEquip(Entity entity, Callback<> click) {
    equipEntity = std::move(entity);
    Init(Mode::SelectEquip, std::move(click));
}

void BattleShopItemCell::InitUpgradeEquip(Entity entity, Callback<> click) {
    equipEntity = std::move(entity);
    Init(Mode::UpgradeEquip, std::move(click));
}

// The cell keeps plain pointers to the skill and the battle, and reads both at each ResetCell, so
// they have to outlive it.
void BattleShopItemCell::InitSkill(int32_t cardId, const BattleSkillDef* skill, const Data::BattleData& battle, Callback<> click) {
    skillCardId = cardId;
    skillDef = skill;
    battleData = &battle;
    Init(Mode::Skill, std::move(click));
}

// The offer is kept by address as well; a temporary one would leave the cell with a dangling
// pointer.
void BattleShopItemCell::InitStar(const BattleStarShopDef& offer, bool bought, Callback<> click) {
    battleStarShopDef = &offer;
    isBought = bought;
    Init(Mode::Star, std::move(click));
}

void BattleShopItemCell::Init(Mode newMode, Callback<> click) {
    mode = newMode;
    onClick = std::move(click);
    const bool isSkill = mode == Mode::Skill, isEquip = mode == Mode::SelectEquip || mode == Mode::UpgradeEquip;
    EquipItemBg->object().SetActive(!isSkill);
    SkillItemBg->object().SetActive(isSkill);
    icon->object().SetActive(!isSkill);
    skillIcon->object().SetActive(isSkill);
    starGroup->object().SetActive(isEquip);
    equipDetailBtn->object().SetActive(isEquip);
    levelProgressText->object().SetActive(!isSkill);
    describeText->object().SetActive(isSkill);
    // Comes last: the drawing methods refine what was switched on above, for example by hiding the
    // level text of a piece at its top level.
    ResetCell();
}

// May be called any number of times, since each method reads the current state of the equipment,
// the battle or the offer again.
void BattleShopItemCell::ResetCell() {
    switch (mode) {
        case Mode::SelectEquip: return ShowSelectEquip();
        case Mode::UpgradeEquip: return ShowUpgradeEquip();
        case Mode::Skill: return ShowSkill();
        case Mode::Star: return ShowStar();
    }
}

// --- What each kind shows -------------------------------------------------------------------------------------------------------

void BattleShopItemCell::EquipCommonInit() {
    icon->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_EQUIP_COMP, EquipExtension::GetIconRes(*equipEntity));
    nameText->SetKey(EquipExtension::GetName(*equipEntity), true);
    // A piece without an ownerDef is not taken to be at its top level, whatever its battleLevel.
    // Exactly one of the two texts, maximum or progress, is visible after this.
    const bool isMax = equipEntity->ownerDef && EquipExtension::IsMaxBattleLevel(*equipEntity->ownerDef, equipEntity->battleLevel);
    maxText->object().SetActive(isMax);
    levelProgressText->object().SetActive(!isMax);
    const auto [level, topLevel] = EquipAttributes::GetShownLevel(*equipEntity);
    levelProgressText->text = Format("{0}/{1}", level, topLevel);
    UIUtil::DisplayRatingItems(*starGroup, *equipStarImage, EquipExtension::GetRating(*equipEntity));
}

void BattleShopItemCell::ShowPrice(const ItemBundle& price, std::string_view action) {
    priceText->text = std::to_string(price.itemCount);
    // The mark depends on what the player owns now, which is why a change in the number of stars
    // calls for a new ResetCell.
    PriceText::Mark(*priceText, canPay(price));
    funcText->SetKey(std::string(action), true);
}

void BattleShopItemCell::ShowSelectEquip() {
    EquipCommonInit();
    ShowPrice({ItemType::BattleStar, EquipExtension::GetBattleShopCostItemsCount(*equipEntity)}, "infinite_buy");
    // Being bought goes before replacing: a piece that is already in use must not be offered as a
    // replacement.
    if (equipEntity->IsBought()) return ToBoughtState();
    if (!equipEntity->HasSameEquip()) return;
    funcText->SetKey("infinite_replace", true);
    buttonImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLESHOP, otherButton);
}

void BattleShopItemCell::ShowUpgradeEquip() {
    EquipCommonInit();
    const int32_t cost = EquipExtension::GetBattleShopUpgCostItemCount(*equipEntity, ItemType::BattleStar);
    // Relies on EquipCommonInit having just set maxText. A negative cost also means that there is
    // no further level to buy, so a cost such as -1 is not shown as a price.
    if (maxText->object().activeSelf() || cost < 0) return ToFinalState("battle_shop_maxlevel");
    ShowPrice({ItemType::BattleStar, cost}, "upgrade");
}

void BattleShopItemCell::ShowSkill() {
    skillIcon->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLE_REWARD, skillDef->iconRes);
    nameText->SetKey(skillDef->name, true);
    describeText->SetKey(skillDef->describe, true);
    ShowPrice({ItemType::BattleStar, skillDef->battleCostItems.empty() ? -1 : skillDef->battleCostItems.front().itemCount}, "infinite_buy");
    // A card counts as bought as soon as its state is no longer UNUSED; the battle keeps this
    // state, not the cell.
    if (battleData->GetSkillCardState(skillCardId) != Data::BattleSkillData::CardState::UNUSED) ToBoughtState();
}

void BattleShopItemCell::ShowStar() {
    nameText->SetKey(battleStarShopDef->nameKey, true);
    icon->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLESHOP, "BattleShopStar");
    icon->SetNativeSize();
    levelProgressText->text = std::to_string(battleStarShopDef->number.itemCount);
    ShowPrice({battleStarShopDef->price.itemType, battleStarShopDef->price.itemCount}, "infinite_buy");
    // An unbought video offer shows adGroup in place of price and text. Once it is bought, isFree
    // turns false and the text returns to say so, while the price stays hidden.
    const bool isFree = battleStarShopDef->isad && !isBought;
    adGroup->object().SetActive(isFree);
    priceText->object().SetActive(!battleStarShopDef->isad);
    funcText->object().SetActive(!isFree);
    priceIcon->object().SetActive(false);
    starPriceIcon->object().SetActive(true);
    if (battleStarShopDef->isad) buttonImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLESHOP, otherButton);
    if (isBought) ToBoughtState();
}

void BattleShopItemCell::ToBoughtState() {
    // Colours and material are set on the cell for good: ResetCell does not put them back, so a
    // fresh look takes a new cell.
    for (Image* image : cellBtn->object().AllBelow<Image>(true)) image->material = greyMat;
    nameText->color = boughtNameColor;
    funcText->color = boughtTextColor;
    ToFinalState("battle_shop_bought");
}

void BattleShopItemCell::ToFinalState(std::string_view key) {
    priceText->object().SetActive(false);
    // With the price gone, the text moves to its anchor instead of staying beside an empty place.
    funcText->transform().asRect()->SetAnchoredPosition(Vector2(0));
    funcText->SetKey(std::string(key), true);
    // No method of the cell turns the button on again.
    cellBtn->interactable = false;
}

// --- Touches ----------------------------------------------------------------------------------------------------------------------

void BattleShopItemCell::OnClick() {
    // Rewinding first lets a quick second tap play the animation from its start.
    cellAnim->Rewind();
    cellAnim->Play();
    onClick();
}

void BattleShopItemCell::OnClickEquipDetailBtn() { GameController::Instance().ShowBattleEquipDetailWindow(equipEntity); }

ParticleSystem& BattleShopItemCell::PurchaseEffect() const {
    switch (mode) {
        case Mode::SelectEquip: return *selectEff;
        case Mode::UpgradeEquip: return *upgradeEff;
        case Mode::Skill: return *skillEff;
        case Mode::Star: break;
    }
    // Stands after the switch so that the function returns an effect on every path.
    return *starEff;
}

void BattleShopItemCell::OnPurchaseSuccess() {
    // Only offers of stars remember the purchase in the cell; equipment and skills are asked for
    // their state when drawn. ShowStar reads this flag at the ResetCell that follows.
    isBought = mode == Mode::Star;
    PurchaseEffect().Play();
    AudioManager::Sound(boughtSound);
}

}  // namespace Kestrune::UI
