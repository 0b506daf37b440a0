// A tab of the navigation bar: its picture grows out of the bar while it is selected. Locked, it shows only its lock.
#pragma once
#include "engine/animation/Animation.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/widgets/UIToggle.hpp"

namespace Kestrune {

class MainNavToggle : public UIToggle {
public:
    void UpdateViewState() override;
    void SetBadgeSymbolVisible(bool isVisible);  // the red dot; never on a locked tab
    Vector3 IconPos() const { return m_Icon->transform().position(); }

private:
    void PlaySelection();

    Ref<Image> m_Icon, m_LockIcon, m_BadgeSymbol;
    Ref<TextLocalization> m_Text;
    bool isShownSelected = false;
    FIELDS_OF(UIToggle, m_Icon, m_LockIcon, m_BadgeSymbol, m_Text)
    OPTIONAL(m_ClickAudio, m_Group, targetGraphic)
};

}  // namespace Kestrune
