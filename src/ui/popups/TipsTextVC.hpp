// The line that tells the player something in passing, over all screens. A new tip takes the place of the last one.
#pragma once
#include "engine/animation/Animation.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/APanelController.hpp"
#include "ui/popups/TipsTextProperties.hpp"

namespace Kestrune::UI {

class TipsTextVC : public APanelController<TipsTextProperties> {
    void OnPropertiesSet() override;

    void ShowTipsTextAction(const std::string& key) { Show(TextOf(key, {})); }
    void ShowTipsTextActionByArgs(const std::string& key, const std::vector<FormatValue>& args) { Show(TextOf(key, args)); }
    static std::string TextOf(const std::string& key, const std::vector<FormatValue>& args);
    void Show(std::string text);

    Ref<Text> m_TipsText;
    Ref<Animation> m_anim;  // brings the line and takes it away
    FIELDS_OF(APanelController, m_TipsText, m_anim)
};

}  // namespace Kestrune::UI
