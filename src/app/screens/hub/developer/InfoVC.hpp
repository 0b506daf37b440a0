// A title and a text of any length, to read and to copy from.
#pragma once
#include <string>

#include "engine/ui/InputField.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

struct InfoProperties : WindowProperties {
    std::string tile;
    std::string message;
};

class InfoVC : public AWindowController<InfoProperties> {
    void OnPropertiesSet() override;

    Ref<Text> m_TileText;
    Ref<InputField> m_MessageText;
    FIELDS_OF(AWindowController, m_TileText, m_MessageText)
};

}  // namespace Kestrune
