/*
 * Lists the talents and raises one of them for stars. The button fetches the drawn talent from the
 * user data, a tween runs a light over the candidates, and the upgrade is requested only when the
 * tween ends. The result returns through the user data's events: OnTalentDataChanged refreshes the
 * levels and opens the upgrade panel, and a change of stars redraws the price and the button. Rows
 * are changed through their TalentSkillData followed by a notification, not through their views.
 */
#include "app/screens/hub/talents/TalentVC.hpp"

#include <algorithm>

#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/hub/talents/TalentUpgradeProperties.hpp"
#include "app/screens/hub/talents/TalentValue.hpp"
#include "config/GameConst.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Numbers.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(TalentVC, WindowController)

SCREEN_BINDER(TalentProperties& props) {
    const TalentConfig& config = *DataManager::Instance().talentConfig;
    props.userData = &GameController::userDataProxy();
    props.talentSkillDic = &config.talentSkillDic;
    props.talentDefDic = &config.talentDefDic;
}

void TalentVC::AddListeners() {
    m_SkillListView->Init();
    m_SkillListView->onItemPointerClick.AddListener(this, &TalentVC::OnSkillListItemClick);
    m_Blocker->onClick.AddListener(this, &TalentVC::OnBlockerClick);
    m_UpdButton->onClick.AddListener(this, &TalentVC::OnUpdButtonClick);
}

void TalentVC::OnPropertiesSet() {
    Listen(&Player().onTalentDataChanged, &TalentVC::OnTalentDataChanged);
    Listen(&Player().onItemDataChanged, &TalentVC::OnItemDataChanged);
    Listen(&Player().onTalentSkillUpgraded, &TalentVC::OnTalentSkillUpgraded);
    Listen(&EventCenter::OnChangeLanguage, &TalentVC::SetSkillPointDisplay);
    // Hides a tip that may still be open from the last visit.
    OnBlockerClick();
    // On the way back the rows are still there and need just their levels; otherwise the list is
    // built anew.
    if (showSource() == ShowSource::History) UpdateLevels();
    else ResetSkillPointList();
    DisableAllHighlight();  // an upgrade that failed has left its light on
    SetSkillPointDisplay();
    CheckGuide();
}

// Takes the guide off the screen but leaves the guide id alone, so CheckGuide can show it again at
// the next visit.
void TalentVC::WhileHiding() {
    if (Player().GuideId() == GameConst::GUIDE_2) StageController::Instance()->HideGuide.Invoke();
}

const TalentDefTemplate* TalentVC::GetDefTemplate() const { return Properties().talentDefDic->Find(Player().GetCurrTalentSkillId()); }

// --- The list -----------------------------------------------------------------------------------------------------

void TalentVC::ResetSkillPointList() {
    std::vector<const TalentSkillTemplate*> skills;
    for (const auto& [id, skill] : *Properties().talentSkillDic) skills.push_back(&skill);
    // Sorts by site, and by id where sites are equal: site 2 with id 5, site 2 with id 9, site 3
    // with id 1.
    std::sort(skills.begin(), skills.end(), [](const auto* a, const auto* b) { return std::pair(a->site, a->id) < std::pair(b->site, b->id); });
    m_SkillListView->RemoveAllItems();
    for (const TalentSkillTemplate* skill : skills)
        m_SkillListView->AddItem(std::to_string(skill->id),
                                 std::make_shared<TalentSkillData>(TalentSkillData{skill, Player().GetTalentSkillLevelValue(skill->id), false}));
}

// Keeps the rows and writes into their data. The level has to be stored before the notification,
// because the row reads it again when it hears the "level" key.
void TalentVC::UpdateLevels() {
    for (const auto& item : m_SkillListView->DataCollection()) {
        auto* data = item->CustomObjectAs<TalentSkillData*>();
        data->levelValue = Player().GetTalentSkillLevelValue(data->template_->id);
        item->NotifyPropertyChanged("level");
    }
}

std::shared_ptr<ListItem> TalentVC::GetListItem(int32_t skillId) const {
    const auto& items = m_SkillListView->DataCollection();
    const auto found =
        std::find_if(items.begin(), items.end(), [&](const auto& item) { return item->template CustomObjectAs<TalentSkillData*>()->template_->id == skillId; });
    return found == items.end() ? nullptr : *found;
}

void TalentVC::SetSkillPointDisplay() {
    m_SkillPointText->text = TextLocalization::FormatLocalization("Talent_upgrades_number", Player().GetUpgradeSkillCount());
    // Three cases: without a step, both the button and the notice are hidden; with the level
    // reached, the button shows; below it, the notice shows. A step that needs level 10 gives the
    // notice at 9 and the button at 10.
    const TalentDefTemplate* step = GetDefTemplate();
    const bool isReached = step && Player().CurrLevel() >= step->levelNeed;
    m_UpdButton->object().SetActive(isReached);
    m_LvNotEnoughText->object().SetActive(step && !isReached);
    if (!step) return;
    m_LvNotEnoughText->text = TextLocalization::FormatLocalization("Talent_level_not_enough", step->levelNeed);
    m_CostStarText->text = Format("x{0}", step->costStars);
    // Too few stars turn the button gray but leave it clickable; OnUpdButtonClick does the
    // refusing.
    const bool isPayable = Player().StarCount() >= step->costStars;
    PriceText::Mark(*m_CostStarText, isPayable);
    m_UpdButton->Get<Graphic>()->material = isPayable ? nullptr : m_BtnGrayMaterial;
}

void TalentVC::OnSkillListItemClick(ListItem& item) {
    const TalentSkillTemplate& skill = *item.CustomObjectAs<TalentSkillData*>()->template_;
    skillTipsNameText->text = TextLocalization::GetLocalization(skill.name);
    // The value comes from the player's current level, not from the copy in the row.
    skillTipsAttrvText->text = TalentValue::GetAddValueStr(skill.id, TalentValue::At(skill, Player().GetTalentSkillLevel(skill.id)));
    skillTipsDescText->text = TextLocalization::GetLocalization(skill.desc);
    skillTips->object().SetActive(true);
    skillTips->SetPosition(item.view()->transform().position());
    UIFrame::Main()->IgnoreDoubleTap();
}

// --- The next step ------------------------------------------------------------------------------------------------

void TalentVC::OnUpdButtonClick() {
    // Comes before the checks, so a tap ends the tutorial step even if no talent can be raised.
    EndGuideStep();
    OnBlockerClick();
    const TalentDefTemplate* step = GetDefTemplate();
    // A light that is still running blocks a second start, since both would share upgradeableIDs
    // and litIndex. The player's level isn't tested here, because the button is shown only once it
    // is reached.
    if (updAnimating || !step || Player().StarCount() < step->costStars) return;
    // An id of 0 means that there is nothing to raise.
    if (const int32_t drawnId = Player().GetNextUpgradeableTalentSkillId()) StartRoulette(drawnId);
}

// The result is fixed before the light starts. Moving the drawn id to the end makes the light stop
// on it: candidates 3, 5 and 8 with 5 drawn become 3, 8, 5 and take 0.9 seconds. The list also
// holds at least that one id, which the later steps rely on.
void TalentVC::StartRoulette(int32_t drawnId) {
    constexpr float secondsEach = 0.3f;
    DisableAllHighlight();
    upgradeableIDs.clear();
    Player().GetUpgradeableTalentSkillIds(upgradeableIDs);
    std::erase(upgradeableIDs, drawnId);
    upgradeableIDs.push_back(drawnId);
    updAnimating = true;
    // Below the first index, so that index 0 counts as new and lights up.
    litIndex = -1;
    Tween::Value(0, 1, float(upgradeableIDs.size()) * secondsEach, {this, &TalentVC::OnRouletteStep}).SetEase(m_updAnimCurve).OnComplete(this, &TalentVC::OnRouletteEnd);
}

void TalentVC::OnRouletteStep(float share) {
    const auto last = int32_t(upgradeableIDs.size()) - 1;
    // With 3 talents a share of 0.5 gives index 1. A share of 1 would give 3, so it is capped at
    // 2.
    const int32_t index = std::min(FloorToInt(share * float(upgradeableIDs.size())), last);
    // The tween calls far more often than the light moves, and its curve may swing back; the light
    // only goes forward.
    if (index <= litIndex) return;
    litIndex = index;
    if (index > 0) SetHighlight(upgradeableIDs[size_t(index - 1)], false);
    SetHighlight(upgradeableIDs[size_t(index)], true);
}

// Raises the drawn talent even if the player has left the screen meanwhile.
void TalentVC::OnRouletteEnd() {
    updAnimating = false;
    // The step is looked up again, as the user data may have changed while the light ran. The cost
    // is handed over here for the first time, so a run that never ends costs nothing.
    if (const TalentDefTemplate* step = GetDefTemplate()) Player().UpgradeTalentSkill(upgradeableIDs.back(), step->costStars);
}

void TalentVC::SetHighlight(int32_t skillId, bool on) {
    const std::shared_ptr<ListItem> item = GetListItem(skillId);
    // The table may name a talent that has no row.
    if (!item) return;
    item->CustomObjectAs<TalentSkillData*>()->highlight = on;
    item->NotifyPropertyChanged("highlight");
}

// Goes through the whole table instead of upgradeableIDs, which may already hold the candidates of
// another run.
void TalentVC::DisableAllHighlight() {
    for (const auto& [id, skill] : *Properties().talentSkillDic) SetHighlight(id, false);
}

void TalentVC::OnTalentDataChanged(int32_t skillId) {
    // Done for unknown ids too, since a new record can change the level of any talent.
    UpdateLevels();
    const TalentSkillTemplate* skill = Properties().talentSkillDic->Find(skillId);
    if (!skill) return;  // a server's record has come; a light that runs goes on
    DisableAllHighlight();
    if (!GameController::Instance().IsInBattle()) ShowUpgrade(*skill);  // a player who has left the screen is told too
}

void TalentVC::ShowUpgrade(const TalentSkillTemplate& skill) {
    auto record = std::make_shared<TalentUpgradeProperties>();
    record->skillTmpl = &skill;
    // The level has already risen, so the one before is one less: a talent now at 3 is compared
    // with 2. The panel takes null as level 0.
    record->prevLevel = DataManager::Instance().talentConfig->GetTalentSkillAttrLevel(skill.id, Player().GetTalentSkillLevelValue(skill.id) - 1);
    record->currLevel = Player().GetTalentSkillLevel(skill.id);
    OpenScreen(ViewConst::VIEW_TALENT_UPGRADE, record);
}

void TalentVC::OnTalentSkillUpgraded(int32_t skillId) { AnalyticsProxy::TrackTalent(skillId, Player().GetTalentSkillLevelValue(skillId)); }

void TalentVC::OnItemDataChanged(ItemChangeFlag flag) {
    // Of the items, the price and the button depend on the stars alone.
    if (Has(flag, ItemChangeFlag::Star)) SetSkillPointDisplay();
}

// --- The tutorial -------------------------------------------------------------------------------------------------

void TalentVC::CheckGuide() {
    // Points at the upgrade button only while there is something to raise.
    if (Player().GuideId() == GameConst::GUIDE_2 && Player().HaveUpgradeableTalent())
        StageController::Instance()->ShowGuide.Invoke(m_UpdButton->transform().position(), Vector3(0));
}

void TalentVC::EndGuideStep() {
    if (Player().GuideId() != GameConst::GUIDE_2) return;
    // With the id moved on, neither CheckGuide nor WhileHiding acts on this step again.
    Player().SetGuideId(GameConst::GUIDE_3);
    StageController::Instance()->HideGuide.Invoke();
}

}  // namespace Kestrune
