#include "foundation/components/TextLocalization.hpp"

#include "config/DataManager.hpp"
#include "engine/core/Find.hpp"
#include "foundation/framework/EventCenter.hpp"

namespace Kestrune::UI {

COMPONENT(TextLocalization, Text)

std::string TextLocalization::GetLocalization(std::string_view key) { return DataManager::Instance().GetLocalization(key); }
std::string TextLocalization::FormatWithParams(std::string_view key, const std::vector<FormatValue>& aP) {
    return DataManager::Instance().FormatLocalization(key, std::span<const FormatValue>(aP));
}

void TextLocalization::SetKey(std::string aKey, bool aRefresh) {
    key = std::move(aKey);
    if (aRefresh) ShowLocalization();
}

void TextLocalization::ShowLocalization() {
    const bool hasTexts = !DataManager::Instance().GetLanguageIds().empty();
    if (!isDynamic && !key.empty() && hasTexts) RefreshText();
}

void TextLocalization::RefreshText() { text = aP.empty() ? GetLocalization(key) : FormatWithParams(key, aP); }

void TextLocalization::OnEnable() {
    Text::OnEnable();
    ShowLocalization();
    EventCenter::OnChangeLanguage.AddListener(this, &TextLocalization::RefreshText);
}

void TextLocalization::OnDisable() {
    Text::OnDisable();
    EventCenter::OnChangeLanguage.RemoveListener(this, &TextLocalization::RefreshText);
}

void TextLocalization::CheckTemplate(FilePlace place) {
    if (key.empty() || checkedKeys.empty() || Contains(checkedKeys, key)) return;
    ReportMistake(place, "there is no text " + Quoted(key) + DidYouMean(key, checkedKeys));
}

}  // namespace Kestrune::UI
