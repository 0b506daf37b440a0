// A question whose answers have words of their own ("PopupView"): "Leave" and "Fly on" in place of "OK" and "Cancel".
#pragma once
#include <string>

#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune::UI {

struct ConfirmationPopupProperties : WindowProperties {
    ConfirmationPopupProperties() = default;
    ConfirmationPopupProperties(std::string title, std::string message, std::string confirmButtonText, Callback<> confirmAction, std::string cancelButtonText,
                                Callback<> cancelAction)
        : Title(std::move(title)),
          Message(std::move(message)),
          ConfirmButtonText(std::move(confirmButtonText)),
          CancelButtonText(std::move(cancelButtonText)),
          CancelAction(std::move(cancelAction)),
          ConfirmAction(std::move(confirmAction)) {}

    std::string Title, Message, ConfirmButtonText, CancelButtonText;
    Callback<> CancelAction, ConfirmAction;  // run after the window has been closed
};

}  // namespace Kestrune::UI
