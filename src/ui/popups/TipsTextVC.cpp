#include "ui/popups/TipsTextVC.hpp"

#include "config/DataManager.hpp"

namespace Kestrune::UI {

COMPONENT(TipsTextVC, PanelController)

void TipsTextVC::OnPropertiesSet() {
    Listen(Properties().ShowTipsAction, &TipsTextVC::ShowTipsTextAction);
    Listen(Properties().ShowTipsActionByArgs, &TipsTextVC::ShowTipsTextActionByArgs);
    m_anim->ResetPose();  // the clip begins with an invisible line
}

// A text that the arguments don't fit shows with its gaps; a key without a text shows itself.
std::string TipsTextVC::TextOf(const std::string& key, const std::vector<FormatValue>& args) {
    const DataManager& texts = DataManager::Instance();
    const std::string text = args.empty() ? texts.GetLocalization(key) : texts.FormatLocalization(key, std::span<const FormatValue>(args));
    return text.empty() ? key : text;
}

void TipsTextVC::Show(std::string text) {
    m_TipsText->text = std::move(text);
    m_anim->ResetPose();
    m_anim->Play();
}

}  // namespace Kestrune::UI
