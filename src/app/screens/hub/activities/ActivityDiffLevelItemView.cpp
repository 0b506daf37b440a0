/*
 * Shows one activity as a row of the list, with text colours that tell whether it is unlocked and
 * a background that tells whether it is selected.
 */
#include "app/screens/hub/activities/ActivityDiffLevelItemView.hpp"

#include "foundation/components/TextLocalization.hpp"

namespace Kestrune {

COMPONENT(ActivityDiffLevelItemView, Component)

void ActivityDiffLevelItemView::Awake() {
    // Show overwrites these colours. Without the saved ones, a reused row couldn't turn from grey
    // back to normal.
    titleOrigColor = m_TitleText->color;
    descOrigColor = m_DescText->color;
}

void ActivityDiffLevelItemView::Show(const ActivityData::Def& activity, bool isUnlocked, bool isSelected) {
    m_TitleText->text = TextLocalization::GetLocalization(activity.diffTitle);
    m_DescText->text = TextLocalization::GetLocalization(activity.diffDesc);
    m_TitleText->color = isUnlocked ? titleOrigColor : m_LockedColor;
    m_DescText->color = isUnlocked ? descOrigColor : m_LockedColor;
    m_BgImage->color = isSelected ? m_HighlightColor : m_NormalColor;
    m_Btn->interactable = isUnlocked;
}

}  // namespace Kestrune
