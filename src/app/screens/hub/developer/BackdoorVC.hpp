// The developers' console: a line to type, and the button that runs it. It stays open, so that a command can be repeated.
#pragma once
#include <string>

#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

struct BackdoorProperties : WindowProperties {
    Callback<const std::string&> executeCmdFunc;
};

class BackdoorVC : public AWindowController<BackdoorProperties> {
    void AddListeners() override;
    void OnExecuteBtnClick() { Properties().executeCmdFunc(m_CmdInputField->text()); }

    Ref<InputField> m_CmdInputField;
    Ref<Button> m_ExecuteBtn;
    FIELDS_OF(AWindowController, m_CmdInputField, m_ExecuteBtn)
};

}  // namespace Kestrune
