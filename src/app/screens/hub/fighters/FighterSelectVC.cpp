/*
 * Runs the hangar, where a fighter is chosen from a list and then used, upgraded, reset or bought.
 * curSelectIndex is the state the rest hangs on: opening the window or touching a cell sets it,
 * and the model, the texts, the buttons and the price are then drawn for that fighter. Choosing
 * the fighter in use goes straight to the player's data, while the other actions leave through
 * callbacks that the binder ties to the hub and the shop. Their results come back as change
 * events, which redraw the same selection.
 */
#include "app/screens/hub/fighters/FighterSelectVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ProductController.hpp"
#include "app/screens/hub/fighters/FighterDisplay.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "foundation/helpers/ResourceManager.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(FighterSelectVC, WindowController)

SCREEN_BINDER(FighterSelectProperties& props) {
    GameController& hub = GameController::Instance();
    props.userData = &GameController::userDataProxy();
    props.fighterConfig = DataManager::Instance().fighterConfig.get();
    props.previewGenerator = hub.previewGenerator();
    props.backBtnAction = {&hub, &GameController::HandleBackEquipBtnClick};
    props.upgradeBtnAction = {&hub, &GameController::HandleFighterUpgradeBtnClick};
    props.buyFighterBtnAction = {&ProductController::Instance(), &ProductController::PurchaseFighter};
    props.openResetFighterWindow = {&hub, &GameController::OpenResetFighterWindow};
}

void FighterSelectVC::AddListeners() {
    m_FighterListView->Init();
    m_FighterListView->onItemPointerClick.AddListener(this, &FighterSelectVC::OnFighterListItemClick);
    m_SpecialSkillDetilBtn->onClick.AddListener(this, &FighterSelectVC::OnExtraSkillTipBtnClick);
    // Here and in the lambdas below, properties and selection are read at the touch, not when the
    // listener is added, so the listeners stay right when either changes.
    m_BackBtn->onClick.AddListener([this] { Properties().backBtnAction(); });
    m_UseBtn->onClick.AddListener(this, &FighterSelectVC::OnUseBtnClick);
    m_UpgradeBtn->onClick.AddListener([this] { Properties().upgradeBtnAction(Current().def->id); });
    m_ResetFighterBtn->onClick.AddListener([this] { Properties().openResetFighterWindow(&Current()); });
    // Three buttons for three kinds of price, but one action: it gets only the fighter's id.
    // RefreshPrice() decides which of them can be seen.
    for (const Ref<Button>& button : {m_ItemBuyBtn, m_PuzzleBuyBtn, m_MoneyBuyBtn})
        button->onClick.AddListener([this] { Properties().buyFighterBtnAction(Current().def->id); });
}

void FighterSelectVC::OnPropertiesSet() {
    Listen(&Player().onItemDataChanged, &FighterSelectVC::OnItemDataChanged);
    Listen(&Player().onCoreDataChanged, &FighterSelectVC::OnCoreDataChanged);
    Listen(&EventCenter::OnChangeLanguage, &FighterSelectVC::RefreshIfShowing);
    if (showSource() != ShowSource::History) FillList();  // whoever comes back finds what he had chosen
    SetExtraSkillTipVisible(false);
    // Needs the selection to stand, so it comes after FillList().
    ShowModel();
    Refresh();
}

// Otherwise the clip's sound would be heard again when the window opens next.
void FighterSelectVC::WhileHiding() { m_NewFighterAnim->ResetPose(); }

void FighterSelectVC::OnDisable() {
    // The generator may be absent, in which case ShowModel() has drawn nothing either.
    if (Properties().previewGenerator) Properties().previewGenerator->Deactive();
}

void FighterSelectVC::FillList() {
    fighterEntities.clear();
    Player().GetFighterEntities(fighterEntities);
    m_FighterListView->RemoveAllItems();
    // The first fighter is the choice if the one in use is not found in the list.
    curSelectIndex = 0;
    for (const FighterEntity* fighter : fighterEntities) {
        // Taken before the item is added, when the count equals the index it is about to get: with
        // two items in the list, the third gets index 2.
        if (fighter->def->id == Player().UsedFighterId()) curSelectIndex = m_FighterListView->ItemCount();
        m_FighterListView->AddItem(std::to_string(fighter->def->id), fighter);
    }
    m_FighterListView->SelectItem(curSelectIndex);
    m_FighterListView->ScrollTo(curSelectIndex);
}

// --- What it shows ------------------------------------------------------------------------------------------------

void FighterSelectVC::ShowModel() { FighterDisplay::ShowModel(Properties().previewGenerator.get(), *m_FighterGraphic, Current().def->id); }

// Redraws all but the model, which changes only with the selection. The notice at the end goes to
// every cell, because one change, such as materials spent, can alter what other fighters can be
// upgraded with; the cells ignore the name and redraw themselves.
void FighterSelectVC::Refresh() {
    RefreshInfo();
    RefreshSkill();
    RefreshBtnState();
    RefreshPrice();
    for (const auto& item : m_FighterListView->DataCollection()) item->NotifyPropertyChanged("upgradable");
}

void FighterSelectVC::RefreshInfo() {
    const FighterEntity& fighter = Current();
    const int32_t id = fighter.def->id;
    m_NameText->SetKey(fighter.def->name, true);
    FighterDisplay::ShowStars(m_Star, m_StarBg, fighter.star, Player().GetFighterMaxStarAttrlevel(id));
    // Level and pieces take turns: the level for an owned fighter, the count of its pieces for one
    // still to be had.
    m_LvGroup->SetActive(fighter.owned);
    m_LvText->text = FighterDisplay::LevelText(fighter.level, Player().GetFighterMaxAttrLevel(id));
    m_PuzzleGroup->SetActive(!fighter.owned);
    m_PuzzleText->text = std::to_string(Player().GetItemCount(fighter.def->pieceItemType));
    CellIcon::OfItem(fighter.def->pieceItemType).ShowIn(m_PuzzleImg.get());

    const FighterStrength strength = FighterStrength::Of(Player(), id);
    m_AtkText->text = std::to_string(strength.attack);
    m_HpText->text = std::to_string(strength.hp);
    m_PowerText->text = std::to_string(Player().RetrieveModel<CombatPowerModel>()->GetFighterPower(id));
}

void FighterSelectVC::RefreshSkill() {
    const UnitData::FighterDef& def = *Current().def;
    const UnitData::FighterExtraSkill* skill = Properties().fighterConfig->GetExtraSkill(def.extraSkillId);
    m_SpecialSkillDetilBtn->object().SetActive(skill != nullptr);
    // With no skill the button is hidden, and the texts and icon behind it keep their old content.
    if (!skill) return;
    m_SpecialSkillTitleText->SetKey(def.extraSkillTitle, true);
    m_SpecialSkillIcon->overrideSprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_BATTLE_REWARD, skill->iconRes);
    m_SpecialSkillNameText->SetKey(skill->name, true);
    m_SpecialSkillDetailText->SetKey(skill->describe, true);
}

// These buttons belong to owned fighters; for the others RefreshPrice() shows a buying button
// instead, so the two methods have to test owned in opposite ways.
void FighterSelectVC::RefreshBtnState() {
    const FighterEntity& fighter = Current();
    const bool isUsed = fighter.def->id == Player().UsedFighterId();
    m_UseBtn->object().SetActive(fighter.owned);
    m_UpgradeBtn->object().SetActive(fighter.owned);
    m_ResetFighterBtn->object().SetActive(fighter.owned);
    m_UsingText->SetKey(isUsed ? "used_plane" : "use_plane", true);
    SetPressable(*m_UseBtn, !isUsed);
    // There must be something to reset. A fighter at level 1 without a star still qualifies once
    // it has some star progress.
    SetPressable(*m_ResetFighterBtn, fighter.level > 1 || fighter.star > 0 || fighter.starProgress > 0);
}

// Turns the button off as well as grey, unlike the upgrade button in FighterDetailVC, which stays
// pressable to give its reason.
void FighterSelectVC::SetPressable(Button& button, bool on) const {
    button.interactable = on;
    button.Get<Graphic>()->material = on ? nullptr : m_UseBtnDisabledMat;
}

// Pieces, stars or diamonds; all else is sold by the phone's store.
void FighterSelectVC::RefreshPrice() {
    const FighterEntity& fighter = Current();
    const ItemBundle& price = fighter.def->getRequiredItems;
    // The kind of price selects the button. A fighter not yet owned that costs Diamond makes
    // isCurrency true and shows m_ItemBuyBtn; a price that is neither pieces nor currency leaves
    // m_MoneyBuyBtn. An owned fighter shows none of the three.
    const bool isPieces = BaseConfig::IsItemTypeFighterPuzzle(price.itemType);
    const bool isCurrency = price.itemType == ItemType::Star || price.itemType == ItemType::Diamond;
    m_PuzzleBuyBtn->object().SetActive(!fighter.owned && isPieces);
    m_ItemBuyBtn->object().SetActive(!fighter.owned && isCurrency);
    m_MoneyBuyBtn->object().SetActive(!fighter.owned && !isPieces && !isCurrency);

    // Both texts are written whatever the kind of price, as the one on a hidden button isn't seen.
    // The icons are set only for the kind they suit.
    for (const Ref<Text>& text : {m_PuzzleBuyText, m_ItemBuyText}) PriceText::Show(*text, price, Player());
    if (isPieces) CellIcon::OfItem(price.itemType).ShowIn(m_PuzzleBuyImg.get());
    if (isCurrency)
        m_ItemBuyImg->overrideSprite =
            ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_MAINUI, price.itemType == ItemType::Star ? "Main_star" : "Main_diamond");
    // An empty viewPrice gives a placeholder, so the button is not left blank.
    m_MoneyBuyText->text = fighter.def->viewPrice.empty() ? "$--" : fighter.def->viewPrice;
}

// --- What happens -------------------------------------------------------------------------------------------------

void FighterSelectVC::OnFighterListItemClick(ListItem& item) {
    // Set first, since the calls below draw whatever fighter is selected now.
    curSelectIndex = item.ItemIndex();
    SetExtraSkillTipVisible(false);
    ShowModel();
    Refresh();
}

void FighterSelectVC::OnUseBtnClick() {
    Player().SetUsedFighterId(Current().def->id);
    // The button is brought up to date at once: it now says the fighter is in use and can't be
    // pressed again.
    RefreshBtnState();
}

void FighterSelectVC::OnExtraSkillTipBtnClick() {
    // Turns round what the tip's object reports, so no separate flag has to be kept in step when
    // other methods close the tip.
    SetExtraSkillTipVisible(!m_SpecialSkillTipTrans->activeSelf());
    UIFrame::Main()->IgnoreDoubleTap();
}

void FighterSelectVC::RefreshIfShowing() {
    if (showing()) Refresh();
}

// Every core change redraws the window, but only a new fighter goes further, closing the tip and
// playing the clip. Refresh() comes before the early returns so that they can't skip it.
void FighterSelectVC::OnCoreDataChanged(CoreDataChangeFlag flag) {
    if (!showing()) return;
    Refresh();
    if (!Has(flag, CoreDataChangeFlag::NewFighter)) return;
    SetExtraSkillTipVisible(false);
    if (flag == CoreDataChangeFlag::All) return;  // a server's whole record has come, in which no fighter need be new
    // Starts the clip over, should it still be running for an earlier fighter.
    m_NewFighterAnim->ResetPose();
    m_NewFighterAnim->Play();
    UIFrame::Main()->IgnoreDoubleTap();  // another button lies where the price was
}

}  // namespace Kestrune
