// The texts of the in-house framework's views: for each language an article of paragraphs with named texts.
// Loaded like an asset: L10NSetting::Load("L10NSetting") reads assets/text/L10NSetting.json.
#pragma once
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Record.hpp"

namespace Tillgrove::Common {

struct LanguageDefinition {
    std::string_view uniqueName;      // "en-GB"
    std::string_view systemLanguage;  // what devices call the language; empty if they don't know it
    std::string_view localName;
    std::string_view desc;
};

struct LanguageUtil {
    static std::span<const LanguageDefinition> languageDefinitions();
    static const LanguageDefinition* GetLanguageDefinition(std::string_view langName);
};

class L10NSetting {
public:
    static constexpr const char* UNDEFINED = "UNDEFINED";
    static constexpr const char* PARA_COMMON_KEY = "Common";
    static constexpr const char* SUBID_KEY_FMT = "{0}[id_{1}]";

    struct KTPair {
        std::string key;
        std::string text;
        FIELDS(key, text)
    };
    struct Paragraph {
        std::string name;
        std::vector<KTPair> keyTextPairs;
        bool pairsOpened = false;
        FIELDS(name, keyTextPairs, pairsOpened)
    };
    struct L10NArticle {
        std::string languageName;
        std::vector<Paragraph> paragraphs;
        FIELDS(languageName, paragraphs)
    };

    static std::shared_ptr<L10NSetting> Load(std::string_view name);

    const std::string& defaultLanguage() const { return m_DefaultLanguage; }
    void SetDefaultLanguage(std::string uniqueName) { m_DefaultLanguage = std::move(uniqueName); }
    const std::vector<L10NArticle>& L10NArticles() const { return m_L10NArticles; }
    const std::string& selectedLanguage() const { return _selectedLanguage; }

    // An empty name selects the default language; one that isn't supported changes nothing.
    void SelectLanguage(std::string_view uniqueName);
    bool IsSupportLanguage(std::string_view uniqueName) const;
    void GetAllSupportedLanguage(std::vector<const LanguageDefinition*>& collect) const;

    // A text that a paragraph lacks is looked for in the paragraph "Common".
    std::string GetL10NText(std::string_view paragraphName, std::string_view key, std::string_view defaultText = UNDEFINED);
    std::string GetL10NTextBySubId(std::string_view paragraphName, std::string_view key, std::string_view subId, std::string_view defaultText = UNDEFINED);
    // The texts of key[...], whatever stands in the brackets.
    void GetL10NTextList(std::string_view paragraphName, std::string_view key, std::vector<std::string>& collect);
    std::string FormatL10NText(std::string_view paragraphName, std::string_view key, std::span<const Engine::FormatValue> args);

private:
    using TextDict = Engine::OrderedMap<std::string, std::string>;
    using ParagraphDict = Engine::OrderedMap<std::string, TextDict>;

    void InitForRuntime();
    const ParagraphDict* currArticle();

    std::string m_DefaultLanguage = "en-US";
    std::vector<L10NArticle> m_L10NArticles;
    Engine::OrderedMap<std::string, ParagraphDict> l10nArticleDict;
    const ParagraphDict* _defaultArticle = nullptr;
    bool initedForRuntime = false;
    std::string _selectedLanguage;

    FIELDS(m_DefaultLanguage, m_L10NArticles)
};

}  // namespace Tillgrove::Common
