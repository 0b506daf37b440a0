// Lets a tester choose the server before the game begins, from a list or by its address. Another server than last time
// clears what the device has stored, so the tester is asked first.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Dropdown.hpp"
#include "engine/ui/InputField.hpp"

namespace Kestrune {

class SelectServerView : public Component {
public:
    Callback<> m_OnServerChanged;  // called even if the tester chose the same server again

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;

private:
    void OnServerDropdownValueChanged(int id);
    void OnConfirmBtnClick();
    void OnWarningOkClick();
    void OnWarningCancelClick() { ShowWarning(false); }
    void ShowWarningWindow();
    void ShowWarning(bool isShown);
    void SwitchServiceComplete(bool switchServiceAndCleanData);
    bool IsCustomServer() const;
    std::string ChosenServer() const;  // as the player reads it

    Ref<Dropdown> m_ServerDropdown;
    Ref<SceneObject> m_SelectServiceWindow, m_WarningWindow, m_EnterText;
    Ref<InputField> m_EnterInputField;
    Ref<Text> m_WarningText;
    Ref<Button> m_ConfirmBtn, m_WarningOKBtn, m_WarningCancelBtn;
    FIELDS(m_ServerDropdown, m_SelectServiceWindow, m_WarningWindow, m_EnterText, m_EnterInputField, m_WarningText, m_ConfirmBtn, m_WarningOKBtn, m_WarningCancelBtn)
};

}  // namespace Kestrune
