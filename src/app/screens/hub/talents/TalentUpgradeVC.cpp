/*
 * Fills the panel that compares a talent before and after a raise. The record brings both levels,
 * TalentValue turns them into pictures and texts, and the boxes are then sized by those texts, so
 * the texts must be set before the widths are read.
 */
#include "app/screens/hub/talents/TalentUpgradeVC.hpp"

#include "app/screens/hub/talents/TalentValue.hpp"
#include "config/DataManager.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"

namespace Kestrune {

COMPONENT(TalentUpgradeVC, PanelController)

SAMPLE_RECORD(TalentUpgradeProperties& record) {
    // The sample shows the attack talent going from level 7 to 8.
    const TalentConfig& config = *DataManager::Instance().talentConfig;
    const int32_t skill = int32_t(TalentSkillType::Atk);
    record.skillTmpl = config.GetTalentSkillTemplate(skill);
    record.prevLevel = config.GetTalentSkillAttrLevel(skill, 7);
    record.currLevel = config.GetTalentSkillAttrLevel(skill, 8);
}

void TalentUpgradeVC::OnPropertiesSet() {
    const TalentSkillTemplate& skill = *Properties().skillTmpl;
    m_TalentNameText->text = TextLocalization::GetLocalization(skill.name);
    m_Bg->overrideSprite = TalentValue::Background(skill);
    m_Icon->overrideSprite = TalentValue::Icon(skill, true);
    m_Icon->SetNativeSize();
    ShowLevels();
    ShowValues();
}

void TalentUpgradeVC::CloseSelf() { UIFrame::Main()->HidePanel(ViewConst::VIEW_TALENT_UPGRADE); }

// Both boxes are as wide as their numbers with the arrow between.
void TalentUpgradeVC::ShowLevels() {
    const TalentUpgradeProperties& props = Properties();
    // A talent that is new has no previous level and counts as coming from 0.
    m_OldLvText->text = std::to_string(props.prevLevel ? props.prevLevel->levelValue : 0);
    m_NewLvText->text = std::to_string(props.currLevel->levelValue);
    m_LvChangeBox->SetWidth(m_OldLvText->preferredWidth() + m_NewLvText->preferredWidth() + m_LvArrowImg->size().x + 35);
}

void TalentUpgradeVC::ShowValues() {
    const TalentUpgradeProperties& props = Properties();
    const TalentSkillTemplate& skill = *props.skillTmpl;
    m_ParamNameText->text = TextLocalization::GetLocalization(skill.desc);
    m_OldParamText->text = TalentValue::GetAddValueStr(skill.id, TalentValue::At(skill, props.prevLevel));
    m_NewParamText->text = TalentValue::GetAddValueStr(skill.id, TalentValue::At(skill, props.currLevel));
    const float before = m_OldParamText->preferredWidth(), after = m_NewParamText->preferredWidth();
    // The arrow follows the old value, whose width varies, at a distance of 20. The box below adds
    // 40 for the gaps: 50 and 60 for the numbers and 30 for the arrow make 180.
    m_ParamArrowImg->SetAnchoredPosition({before + 20, m_ParamArrowImg->anchoredPosition().y});
    m_ParamChangeBox->SetWidth(before + after + m_ParamArrowImg->size().x + 40);
    // The name gets what the box leaves over, less a gap of 20: 600 for the parent and 180 for the
    // box leave 400. The box must have its new width first.
    m_ParamNameText->rectTransform().SetWidth(m_ParamChangeBox->parentRect()->size().x - m_ParamChangeBox->size().x - 20);
}

}  // namespace Kestrune
