/*
 * Draws one talent of the list. OnCommitData fills the whole row, and afterwards a change
 * announced under "highlight" or "level" redraws just that part, so whoever edits the data must
 * send the matching key.
 */
#include "app/screens/hub/talents/SkillListItemView.hpp"

#include "app/screens/hub/talents/TalentValue.hpp"

namespace Kestrune::UI {

COMPONENT(SkillListItemView, UIListItemViewBase)

void SkillListItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    m_NameText->SetKey(Skill().template_->name, true);
    m_BgImage->overrideSprite = TalentValue::Background(*Skill().template_);
    m_BoxImage->object().SetActive(Skill().highlight);
    SetLevelDisplay();
}

void SkillListItemView::OnDataPropertyChanged(std::string_view key) {
    if (key == "highlight") m_BoxImage->object().SetActive(Skill().highlight);
    if (key == "level") SetLevelDisplay();
}

void SkillListItemView::SetLevelDisplay() {
    const int32_t level = Skill().levelValue;
    // With a levelMax of 10, level 9 reads "9" and level 10 reads "MAX". Level 0 gets the lock
    // icon below.
    m_LevelText->text = level < Skill().template_->levelMax() ? std::to_string(level) : "MAX";
    m_IconImage->overrideSprite = TalentValue::Icon(*Skill().template_, level > 0);
    m_IconImage->SetNativeSize();
}

}  // namespace Kestrune::UI
