/*
 * Draws a tab from its lock and its selection. A change of selection plays one animation forwards
 * or backwards, and a lock overrides the red dot whatever the caller wants.
 */
#include "app/screens/hub/navigation/MainNavToggle.hpp"

namespace Kestrune {

COMPONENT(MainNavToggle, UIToggle)

void MainNavToggle::UpdateViewState() {
    UIToggle::UpdateViewState();
    m_Icon->SetEnabled(!locked());
    m_Text->SetEnabled(!locked());
    m_LockIcon->object().SetActive(locked());
    if (locked()) SetBadgeSymbolVisible(false);
    if (selected() != isShownSelected) PlaySelection();
}

void MainNavToggle::PlaySelection() {
    isShownSelected = selected();
    Animation& motion = *Get<Animation>();
    Animation::State& growing = motion.states().front();
    growing.speed = isShownSelected ? 1 : -1;
    // Backwards it has to begin at the end: at time 0, a speed of -1 would leave nothing to play.
    growing.time = isShownSelected ? 0 : growing.length();
    motion.Play();
}

void MainNavToggle::SetBadgeSymbolVisible(bool isVisible) {
    for (Graphic* part : m_BadgeSymbol->object().AllBelow<Graphic>(true)) part->SetEnabled(isVisible && !locked());
}

}  // namespace Kestrune
