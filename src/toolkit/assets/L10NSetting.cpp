/*
 * Turns the articles read from JSON into nested dictionaries, from language to paragraph to key,
 * and answers text lookups from them. The dictionaries are built once, by the first lookup or
 * SelectLanguage call, so a default language has to be set before that to count. A lookup takes
 * the article of the selected language, or else that of the default language, and searches it by
 * paragraph and key. What isn't found gives the caller's default text, so a lookup needs no check
 * beforehand.
 */
#include "toolkit/assets/L10NSetting.hpp"

#include <algorithm>

#include "engine/assets/Assets.hpp"

namespace Tillgrove::Common {

using namespace Engine;

std::span<const LanguageDefinition> LanguageUtil::languageDefinitions() {
    // Static storage keeps the returned span, and the pointers that GetLanguageDefinition takes
    // from it, valid for the whole run.
    static constexpr LanguageDefinition definitions[] = {
        {"en-US", "English", "English", "英语(美国)"},
        {"en-GB", "English", "English(United Kingdom)", "英语(英国)"},
        {"zh-CN", "ChineseSimplified", "中文(简体)", "中文(简体)"},
        {"zh-TW", "ChineseTraditional", "中文(繁體)", "中文(繁體)"},
        {"ru-RU", "Russian", "Русский", "俄语"},
        {"fr-FR", "French", "Français", "法语(法国)"},
        {"es-ES", "Spanish", "Español", "西班牙语(国际)"},
        {"it-IT", "Italian", "Italiano", "意大利语(意大利)"},
        {"de-DE", "German", "Deutsch", "德语(德国)"},
        {"pt-PT", "Portuguese", "Português", "葡萄牙语(葡萄牙)"},
        {"ja-JP", "Japanese", "日本語", "日语"},
        {"ko-KR", "Korean", "한국어", "朝鲜语"},
        {"hi-IN", "", "हिन्दी", "印地语"},
    };
    return definitions;
}

// The match is exact and case-sensitive: "en-GB" is found, "en-gb" gives null.
const LanguageDefinition* LanguageUtil::GetLanguageDefinition(std::string_view langName) {
    for (const LanguageDefinition& definition : languageDefinitions())
        if (definition.uniqueName == langName) return &definition;
    return nullptr;
}

std::shared_ptr<L10NSetting> L10NSetting::Load(std::string_view name) {
    const std::string file = "text/" + std::string(name) + ".json";
    const std::optional<std::string> text = Assets::ReadText(file);
    const auto setting = std::make_shared<L10NSetting>();
    // Null stands both for a file without text and for a Guard that returns false, so a
    // half-filled setting never reaches the caller.
    return text && Guard(file, [&] { FromJsonText(*setting, *text); }) ? setting : nullptr;
}

void L10NSetting::InitForRuntime() {
    // The exchange sets the flag and returns its old value, so only the first call gets past this
    // line.
    if (std::exchange(initedForRuntime, true)) return;
    for (const L10NArticle& article : m_L10NArticles) {
        // Articles of the same language share one dictionary, and of two pairs with the same
        // paragraph and key the later one wins.
        ParagraphDict& paragraphs = l10nArticleDict[article.languageName];
        for (const Paragraph& paragraph : article.paragraphs)
            for (const KTPair& pair : paragraph.keyTextPairs) paragraphs[paragraph.name][pair.key] = pair.text;
    }
    // Looked up after the loop, when the dictionary has stopped growing. It is null if the default
    // language has no article.
    _defaultArticle = l10nArticleDict.Find(m_DefaultLanguage);
}

const L10NSetting::ParagraphDict* L10NSetting::currArticle() {
    InitForRuntime();
    const ParagraphDict* selected = l10nArticleDict.Find(_selectedLanguage);
    return selected ? selected : _defaultArticle;
}

void L10NSetting::SelectLanguage(std::string_view uniqueName) {
    InitForRuntime();
    if (uniqueName.empty() || IsSupportLanguage(uniqueName)) _selectedLanguage = uniqueName;
}

bool L10NSetting::IsSupportLanguage(std::string_view uniqueName) const {
    std::vector<const LanguageDefinition*> supported;
    GetAllSupportedLanguage(supported);
    return std::any_of(supported.begin(), supported.end(), [uniqueName](const LanguageDefinition* definition) { return definition->uniqueName == uniqueName; });
}

void L10NSetting::GetAllSupportedLanguage(std::vector<const LanguageDefinition*>& collect) const {
    // A language counts as supported only if it has both an article and an entry in the
    // definitions. The results are appended: collect isn't emptied first.
    for (const L10NArticle& article : m_L10NArticles)
        if (const LanguageDefinition* definition = LanguageUtil::GetLanguageDefinition(article.languageName)) collect.push_back(definition);
}

std::string L10NSetting::GetL10NText(std::string_view paragraphName, std::string_view key, std::string_view defaultText) {
    const ParagraphDict* article = currArticle();
    // An empty paragraph name or key goes straight to the default text, without a look into the
    // common paragraph.
    if (article && !paragraphName.empty() && !key.empty())
        for (const std::string_view name : {paragraphName, std::string_view(PARA_COMMON_KEY)}) {
            // Both tries stay within one article: a text that the selected language lacks isn't
            // sought in the default language.
            const TextDict* paragraph = article->Find(name);
            if (const std::string* text = paragraph ? paragraph->Find(key) : nullptr) return *text;
        }
    return std::string(defaultText);
}

std::string L10NSetting::GetL10NTextBySubId(std::string_view paragraphName, std::string_view key, std::string_view subId, std::string_view defaultText) {
    // Key "tip" with subId "3" looks for "tip[id_3]".
    return GetL10NText(paragraphName, Format(SUBID_KEY_FMT, key, subId), defaultText);
}

void L10NSetting::GetL10NTextList(std::string_view paragraphName, std::string_view key, std::vector<std::string>& collect) {
    const ParagraphDict* article = currArticle();
    // Unlike GetL10NText, this doesn't fall back to the common paragraph.
    const TextDict* paragraph = article ? article->Find(paragraphName) : nullptr;
    if (!paragraph) return;
    for (const auto& [name, text] : *paragraph) {
        // Three more characters are a bracket pair with at least one character inside, and
        // checking the size first keeps name[key.size()] in range. For key "tip", "tip[id_3]"
        // counts, but "tip[]" is too short and "tips[1]" has an "s" where the bracket belongs.
        const bool isEntry = name.size() >= key.size() + 3 && name.starts_with(key) && name[key.size()] == '[' && name.back() == ']';
        if (isEntry) collect.push_back(text);
    }
}

std::string L10NSetting::FormatL10NText(std::string_view paragraphName, std::string_view key, std::span<const FormatValue> args) {
    try {
        // A missing text arrives here as UNDEFINED and is formatted like any other; a text that
        // can't be formatted ends as the same word, but with a warning in the log.
        return FormatWith(GetL10NText(paragraphName, key), args);
    } catch (const FormatError& error) {
        Log::Warning(error.what());
        return UNDEFINED;
    }
}

}  // namespace Tillgrove::Common
