// A switch of the settings, and of the pause menu. It doesn't turn by itself: its owner changes the setting and then CurState.
//   m_MusicT->button().onClick.AddListener(this, &SettingVC::OnMusicClick);
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Button.hpp"

namespace Kestrune::UI {

class SettingToggle : public Component {
public:
    Button& button() const { return *m_Btn; }
    bool CurState() const { return curState_; }
    void SetCurState(bool on);
    bool Toggle();  // the player has pressed it: turns, and gives the new state

private:
    Ref<Button> m_Btn;
    Ref<RectTransform> m_Checkmark;  // the knob
    Ref<SceneObject> m_OnText, m_OffText;
    Vector2 onPos{53, 0}, offPos{-53, 0};
    FIELDS(m_Btn, m_Checkmark, m_OnText, m_OffText, onPos, offPos)

    bool curState_ = true;
};

}  // namespace Kestrune::UI
