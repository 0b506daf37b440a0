/*
 * Draws a skill's cell in two variants, one that names the required level and one that shows the
 * required stars. The base class splits the work in two: the text, which depends on the language,
 * and the colours, which depend on whether the skill is unlocked. A committed item runs both, a
 * change of language only the first, a property notice only the second. The variants extend these
 * two steps and call the base's version first.
 */
#include "app/screens/hub/fighters/FighterExtraItemView.hpp"

#include "foundation/components/TextLocalization.hpp"
#include "foundation/framework/EventCenter.hpp"

namespace Kestrune::UI {

COMPONENT(FighterExtraItemViewBase, UIListItemViewBase)
COMPONENT(FighterExtraItemView, FighterExtraItemViewBase)
COMPONENT(FighterStarExtraItemView, FighterExtraItemViewBase)

void FighterExtraItemViewBase::Awake() { EventCenter::OnChangeLanguage.AddListener(this, &FighterExtraItemViewBase::RefreshText); }

void FighterExtraItemViewBase::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    RefreshText();
    UpdateUnlockedDisplay();
}

void FighterExtraItemViewBase::RefreshText() {
    // The listener is added in Awake(), so the language may change before the cell has an item.
    if (!extraItem()) return;
    const UnitData::FighterExtraAttr& attr = *extraItem()->attr;
    const bool isShared = attr.affect == UnitData::ExtraSkillAffect::All;
    m_SharedSymbol->SetEnabled(isShared);
    // A skill entry may be missing; the description is then empty, and a shared one still gets its
    // prefix.
    const std::string describe = attr.extraSkill ? TextLocalization::GetLocalization(attr.extraSkill->describe) : "";
    m_DescText->text = isShared ? TextLocalization::GetLocalization("all_plane") + "    " + describe : describe;
}

void FighterExtraItemViewBase::UpdateUnlockedDisplay() {
    // Not tested for null as in RefreshText(), because this runs for a committed item or a notice
    // about one.
    const bool isUnlocked = extraItem()->unlocked;
    m_bgImg->color = isUnlocked ? m_UnlockedColor : m_LockedColor;
    m_DescText->color = isUnlocked ? m_UnlockedTextColor : m_LockedTextColor;
}

// Also runs on a change of language: the base registers a pointer to a virtual method, and a call
// through it reaches the override.
void FighterExtraItemView::RefreshText() {
    FighterExtraItemViewBase::RefreshText();
    if (extraItem()) m_RequiredLvText->text = TextLocalization::FormatLocalization("lv_required", extraItem()->attr->unlockValue);
}

void FighterExtraItemView::UpdateUnlockedDisplay() {
    FighterExtraItemViewBase::UpdateUnlockedDisplay();
    m_UnlockedSymbol->SetEnabled(extraItem()->unlocked);
    m_LockedSymbol->alpha = extraItem()->unlocked ? 0 : 1;
}

void FighterStarExtraItemView::UpdateUnlockedDisplay() {
    FighterExtraItemViewBase::UpdateUnlockedDisplay();
    for (int32_t i = 0; i < int32_t(m_StarImages.size()); ++i) {
        Image& star = *m_StarImages[size_t(i)];
        // An unlockValue of 3 shows the images 0 to 2 and hides the rest.
        star.object().SetActive(i < extraItem()->attr->unlockValue);
        star.material = extraItem()->unlocked ? nullptr : m_LockedStarMat;
    }
}

}  // namespace Kestrune::UI
