// A toggle with two whole looks, one for off and one for on: tabs, switches.
//   "UIToggle": { "transition": "None", "m_SelectedGraphic": { "m_ActiveTarget": "/On" } }
#pragma once
#include "engine/audio/SoundClip.hpp"
#include "ui/widgets/UIToggleBase.hpp"

namespace Quillmere::UIFramework {

struct GraphicState {
    Ref<Graphic> m_TargetGraphic;  // shows whether the toggle is touched; none: targetGraphic does
    ColorBlock m_Colors;
    SpriteState m_SpriteState;
    AnimationTriggers m_AnimationTriggers;
    bool m_RequriedActiveObject = true;  // whether the object below comes and goes with this look
    Ref<SceneObject> m_ActiveTarget;
    FIELDS(m_TargetGraphic, m_Colors, m_SpriteState, m_AnimationTriggers, m_RequriedActiveObject, m_ActiveTarget)
    OPTIONAL(m_TargetGraphic, m_ActiveTarget)
};

class UIToggle : public UIToggleBase {
public:
    void UpdateViewState() override;
    void OnPointerClick(PointerEvent& event) override;

protected:
    GraphicState m_Graphic, m_SelectedGraphic;  // off, on
    std::shared_ptr<SoundClip> m_ClickAudio;
    FIELDS_OF(UIToggleBase, m_Graphic, m_SelectedGraphic, m_ClickAudio)
    OPTIONAL(m_ClickAudio, m_Group, targetGraphic)
};

}  // namespace Quillmere::UIFramework

namespace Kestrune {
using Quillmere::UIFramework::UIToggle;
}
