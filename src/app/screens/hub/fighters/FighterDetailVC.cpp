/*
 * Runs the window in which one fighter gains levels or stars. The toggle decides the page,
 * CurrentStep() turns page and fighter into a pair of table rows, and that pair feeds the gain,
 * the cost, the check before a purchase and the purchase itself, so the price shown and the price
 * paid have one source. A purchase is handed to the player's data and nothing is redrawn on the
 * spot: the change events bring the new numbers, and the two upgrade events bring analytics and
 * the clip.
 */
#include "app/screens/hub/fighters/FighterDetailVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/screens/hub/fighters/FighterDisplay.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "engine/core/Numbers.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(FighterDetailVC, WindowController)

SCREEN_BINDER(FighterDetailProperties& props) {
    props.userData = &GameController::userDataProxy();
    props.previewGenerator = GameController::Instance().previewGenerator();
    props.ShowTipsTextAction = {&GameController::Instance(), &GameController::ShowTipsText};
}

// Needs userData in the record already, as the binder above puts it there; the pointer is null by
// default.
SAMPLE_RECORD(FighterDetailProperties& record) { record.fighterId = record.userData->UsedFighterId(); }

void FighterDetailVC::AddListeners() {
    m_ExtraListView->Init();
    m_StarExtraListView->Init();
    m_UpdBtn->onClick.AddListener(this, &FighterDetailVC::OnUpdBtnClick);
    m_ToggleGroup->onChanged.AddListener(this, &FighterDetailVC::OnToggleGroupValueChanged);
}

void FighterDetailVC::OnPropertiesSet() {
    Listen(&Player().onItemDataChanged, &FighterDetailVC::OnItemDataChanged);
    Listen(&Player().onCoreDataChanged, &FighterDetailVC::OnCoreDataChanged);
    Listen(&EventCenter::OnChangeLanguage, &FighterDetailVC::RefreshIfShowing);
    Listen(&Player().onFighterLevelUpgraded, &FighterDetailVC::OnFighterLevelUpgraded);
    Listen(&Player().onFighterStarUpgraded, &FighterDetailVC::OnFighterStarUpgraded);
    FighterDisplay::ShowModel(Properties().previewGenerator.get(), *m_FighterGraphic, Id());
    // Shown at once, since on opening there is no earlier number to count from; RefreshIfShowing()
    // counts on to the new one instead.
    m_PowerText->ShowNow(Power());
    InitExtraListViews();
    UpdateStateDisplay();
}

// Otherwise the clip's sound would be heard again when the window opens next.
void FighterDetailVC::WhileHiding() { m_UpgradeAnim->ResetPose(); }

void FighterDetailVC::OnDisable() {
    if (Properties().previewGenerator) Properties().previewGenerator->Deactive();
}

// --- What it shows ------------------------------------------------------------------------------------------------

FighterDetailVC::Step FighterDetailVC::CurrentStep() const {
    // Both rows must come from the same table: the price is read from the first, and the gain is
    // the second minus the first.
    if (IsStarPage()) return {Player().GetFighterStarAttrLevel(Id()), Player().GetFighterNextStarAttrLevel(Id())};
    return {Player().GetFighterAttrLevel(Id()), Player().GetFighterNextAttrLevel(Id())};
}

FighterDetailVC::ExtraItems FighterDetailVC::Skills(ViewState page) const {
    // Holds pointers, not copies. The list cells get the same pointers, so they read the present
    // state of a skill whenever they are told to redraw.
    ExtraItems skills;
    if (page == ViewState::Star) Player().GetFighterStarExtraItems(Id(), skills);
    else Player().GetFighterExtraItems(Id(), skills);
    return skills;
}

// Clamped, so a power too large for int32_t stops at the limit and doesn't wrap round.
int32_t FighterDetailVC::Power() const { return ClampToInt(Player().RetrieveModel<CombatPowerModel>()->GetFighterPower(Id())); }

// Runs once per opening, for both pages, so that a change of page has only to switch the lists'
// visibility. The lists are emptied first because the window may have shown another fighter
// before. Later changes don't refill them; RefreshIfShowing() notifies the cells.
void FighterDetailVC::InitExtraListViews() {
    const auto fill = [](UIListView& list, const ExtraItems& skills) {
        list.RemoveAllItems();
        for (const UnitData::FighterExtraItem* skill : skills) list.AddItem("", skill, false);
    };
    fill(*m_ExtraListView, Skills(ViewState::Level));
    fill(*m_StarExtraListView, Skills(ViewState::Star));
}

// Redraws what depends on the page or the fighter's present step. The power and the skill cells
// are not among it; RefreshIfShowing() sees to those.
void FighterDetailVC::UpdateStateDisplay() {
    const bool isStarPage = IsStarPage();
    m_ExtraListView->object().SetActive(!isStarPage);
    m_StarExtraListView->object().SetActive(isStarPage);
    m_StarProgressSlider->object().SetActive(isStarPage);
    m_MatTitleText->SetKey(isStarPage ? "ui_plane_starmaterial" : "ui_plane_attrmaterial", true);
    m_UpdBtnText->SetKey(isStarPage ? "ui_plane_starLevels" : "ui_plane_attrLevels", true);
    m_MaximumLabel->SetKey(isStarPage ? "fighter_star_maxlv" : "fighter_maxlv", true);
    UpdateInfoDisplay();
    UpdateStarProgress();
    const Step step = CurrentStep();
    // The block and the label take turns. At the top next is null, so the label shows and
    // UpdateCost() is not called, as there is no further step to price.
    m_BtmCont->SetActive(step.next != nullptr);
    m_MaximumLabel->object().SetActive(!step.next);
    UpdateGain(step);
    if (step.next) UpdateCost(step);
}

void FighterDetailVC::UpdateInfoDisplay() {
    const UnitData::FighterEntity& fighter = *Player().GetFighterEntity(Id());
    m_NameText->SetKey(fighter.def->name, true);
    m_LvText->text = FighterDisplay::LevelText(fighter.level, Player().GetFighterMaxAttrLevel(Id()));
    FighterDisplay::ShowStars(m_Star, m_StarBg, fighter.star, Player().GetFighterMaxStarAttrlevel(Id()));
}

// With a next row, two numbers go into the text: the fighter's present strength and the difference
// between the two rows' points. With a strength of 250 and rows of 100 and 112 points these are
// 250 and 12. At the top the strength stands alone, and step.next is not touched.
void FighterDetailVC::UpdateGain(const Step& step) {
    const FighterStrength now = FighterStrength::Of(Player(), Id());
    // points is a pointer to a member of AttributeLevel, so one lambda serves attack and HP.
    const auto show = [&step](Text& text, int32_t value, auto points) {
        text.text = step.next ? TextLocalization::FormatLocalization("level_format2", value, step.next->*points - step.row->*points) : std::to_string(value);
    };
    show(*m_AtkText, now.attack, &AttributeLevel::pointAtk);
    show(*m_HpText, now.hp, &AttributeLevel::pointHpMAX);
}

void FighterDetailVC::UpdateStarProgress() {
    const AttributeLevel* row = Player().GetFighterStarAttrLevel(Id());
    const bool hasAll = row && !Player().GetFighterNextStarAttrLevel(Id());
    // No star row gives 0, a row with none after it gives 1, and otherwise the row's own progress
    // counts. The last star is therefore shown as full whatever its row says.
    const float progress = hasAll ? 1 : row ? row->progress : 0;
    m_StarProgressSlider->SetValue(progress);
    m_StarProgressText->text = Format("{0:P0}", progress);
}

// Reads step.row unchecked; UpdateStateDisplay() calls it only when there is a next step. Stars go
// to their own text, and the material line takes a fighter module or, on the star page, the
// fighter's pieces. Should several items qualify, the last one in the list stays on show.
void FighterDetailVC::UpdateCost(const Step& step) {
    for (const ItemBundle& item : step.row->updConsumeItems) {
        const int32_t owned = Player().GetItemCount(item.itemType);
        if (item.itemType == ItemType::Star) m_UpdConsumeValueText->text = Format("x{0}", item.itemCount);
        if (!ItemUtil::IsFighterModule(item.itemType) && !(IsStarPage() && ItemUtil::IsFighterPiece(item.itemType))) continue;
        CellIcon::OfItem(item.itemType).ShowIn(m_UpgradeModuleImg.get());
        const std::string name = TextLocalization::GetLocalization(DataManager::Instance().GetItemDef(item.itemType)->nameKey);
        m_UpgConsumeMatText->text = TextLocalization::FormatLocalization("upgrade_module", name, PriceText::Owned(owned, item.itemCount), item.itemCount);
    }
    m_UpdBtn->Get<Graphic>()->material = Player().CheckItems(step.row->updConsumeItems) ? nullptr : m_UpdBtnDisabledMat;  // a touch on the grey button says why
}

// --- Upgrading ----------------------------------------------------------------------------------------------------

// The text that says what prevents the step; empty if nothing does.
std::string FighterDetailVC::WhyNot(const Step& step) const {
    // Must be asked before the other two: at the top there is no further step, whatever the level
    // or the materials.
    if (!step.next) return IsStarPage() ? "fighter_star_maxlv" : "fighter_maxlv";
    // On the level page the needed level is 0, which no fighter falls short of, so the next test
    // matters for stars alone. If the next star needs level 20 and the fighter is at 15, the
    // answer is a finished text with 20 in it, while the other reasons are keys.
    const int32_t needed = IsStarPage() ? Player().RetrieveModel<FighterModel>()->GetLevelForNextStar(Id()) : 0;
    if (Player().GetFighterEntity(Id())->level < needed) return TextLocalization::FormatLocalization("fighter_star_requiredLV", needed);
    return Player().CheckItems(step.row->updConsumeItems) ? "" : "Equip_material_insufficient";
}

void FighterDetailVC::OnToggleGroupValueChanged(int) {
    // The argument is not needed, because IsStarPage() asks the toggle group itself.
    UpdateStateDisplay();
    UIFrame::Main()->IgnoreDoubleTap();  // the other thumb may lie on the button, which now sells something else
}

void FighterDetailVC::OnUpdBtnClick() {
    // Worked out anew at the touch, so the check and the purchase use the row that holds now and
    // not the one last drawn.
    const Step step = CurrentStep();
    if (const std::string why = WhyNot(step); !why.empty()) Properties().ShowTipsTextAction(why);
    else if (IsStarPage()) Player().UpgradeFighterStar(Id(), step.row->updConsumeItems);
    else Player().UpgradeFighterLevel(Id(), step.row->updConsumeItems);
}

void FighterDetailVC::RefreshIfShowing() {
    // Events also arrive while the window is hidden. They can be dropped then, since
    // OnPropertiesSet() draws everything afresh.
    if (!showing()) return;
    UpdateStateDisplay();
    for (const Ref<UIListView>& list : {m_ExtraListView, m_StarExtraListView})
        for (const auto& item : list->DataCollection()) item->NotifyPropertyChanged("unlocked");
    m_PowerText->CountOn(Power(), 0.5f);
}

void FighterDetailVC::OnCoreDataChanged(CoreDataChangeFlag flag) {
    // A core change that concerns neither level nor star leaves the window as it is.
    if (Has(flag, CoreDataChangeFlag::FighterLevel | CoreDataChangeFlag::FighterStar)) RefreshIfShowing();
}

// Takes the id from the event, not from the window, and reports the upgrade even when the window
// is hidden; the test for that is in Celebrate(). The entity is expected to hold the new level by
// now, as that is what gets reported.
void FighterDetailVC::OnFighterLevelUpgraded(int32_t fighterId) {
    const UnitData::FighterEntity& fighter = *Player().GetFighterEntity(fighterId);
    AnalyticsProxy::TrackFighterLevelUpgrade(fighterId, TextLocalization::GetLocalization(fighter.def->name), fighter.level);
    Celebrate("FighterUpgraded");
}

void FighterDetailVC::OnFighterStarUpgraded(int32_t fighterId) {
    const UnitData::FighterEntity& fighter = *Player().GetFighterEntity(fighterId);
    AnalyticsProxy::TrackFighterStarUpgrade(fighterId, TextLocalization::GetLocalization(fighter.def->name), fighter.star, fighter.starProgress);
    // Progress left above 0 means the fighter is still on the way to a star and gets the smaller
    // clip's name; exactly 0 means a star has just been completed.
    Celebrate(fighter.starProgress > 0 ? "FighterUpgraded" : "FighterStar");  // a star comes in several steps
}

void FighterDetailVC::Celebrate(std::string_view clip) {
    if (!showing()) return;
    // Back to the start first, so that a second upgrade during the clip plays it from the
    // beginning.
    m_UpgradeAnim->ResetPose();
    m_UpgradeAnim->Play(clip);
}

}  // namespace Kestrune
