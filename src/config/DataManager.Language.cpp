/*
 * Finds a text by key and language in a CSV table whose rows are kept whole. Since a row keeps its
 * key in column 0, a language's place in languageIdArray is also the column of its text. Column 0
 * is therefore no language, which lets index 0 stand for an unknown one. Parsing adds to
 * languageDic: a second table replaces rows with the same key and leaves the others.
 */
#include "config/DataManager.hpp"

#include "config/ByteReader.hpp"
#include "config/GameConst.hpp"
#include "config/GamePreset.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Format.hpp"
#include "engine/platform/Platform.hpp"

namespace Kestrune::Data {

// Before the tables are there, a small one serves the first screens.
void DataManager::InitLocalization() {
    languageDic.Clear();
    const std::optional<std::string> texts = Assets::ReadText(std::string(GamePreset::preloadLanguagePath) + ".csv");
    if (texts) Guard("the first texts", [&] { ParseLanguageCSV(*texts); });
    if (GetLanguageIndex(CurrLanguage()) != 0) return;

    using Type = GameConst::LanguageType;
    const std::string system = GetLanguageBySystemLanguage();
    const std::string nearest = system == Type::ChineseTraditional ? Type::ChineseSimplified : Type::English;
    // A system set to zh-TW tries cnt, then cn, then en; one set to fr-FR tries fr, then en.
    for (const std::string& id : {system, nearest, std::string(Type::English)})
        if (GetLanguageIndex(id) != 0) return SetCurrLanguage(id);
    // Place 0 belongs to the key column, so the first language is at 1.
    if (languageIdArray.size() > 1) SetCurrLanguage(languageIdArray[1]);
}

// The first row is a heading, the second has the languages' ids, the third their names; then a key and its texts each.
void DataManager::ParseLanguageCSV(std::string_view bytes) {
    ByteReader reader{std::string(bytes)};
    int row = 0;
    while (const BetterList<std::string>* fields = reader.ReadCSV()) {
        // Short rows are skipped before they are counted, so they don't shift the three leading
        // rows.
        if (fields->size < 2) continue;
        std::vector<std::string> texts(fields->begin(), fields->end());
        if (++row == 1) continue;
        if (row == 2) languageIdArray = std::move(texts);
        else if (row == 3) languageNameArray = std::move(texts);
        else languageDic[(*fields)[0]] = std::move(texts);
    }
    // Checked after the loop, so the rows read so far are already in languageDic when this throws.
    if (reader.unclosedLine() > 0) throw TableError(Format("language:{0}: a quote is never closed", reader.unclosedLine()));
    if (row <= 3) throw TableError("language:1: there are no texts");
}

int32_t DataManager::GetLanguageIndex(std::string_view id) const {
    for (size_t i = 0; i < languageIdArray.size(); ++i)
        if (languageIdArray[i] == id) return int32_t(i);
    return 0;
}

std::string DataManager::GetLanguageBySystemLanguage() {
    using Type = GameConst::LanguageType;
    const std::string system = Platform::SystemLanguage();
    if (system.starts_with("zh")) {
        const bool isTraditional = system.find("TW") != system.npos || system.find("HK") != system.npos || system.find("Hant") != system.npos;
        return isTraditional ? Type::ChineseTraditional : Type::ChineseSimplified;
    }
    // The game's ids aren't the system's codes: de-DE gives ge, ja-JP gives jp, ko-KR gives kr.
    constexpr std::pair<std::string_view, const char*> known[] = {{"fr", Type::French},     {"de", Type::Germen},  {"ja", Type::Japenese}, {"ko", Type::Korean},
                                                                  {"pt", Type::Portuguese}, {"ru", Type::Russian}, {"es", Type::Spanish}};
    for (const auto& [start, id] : known)
        if (system.starts_with(start)) return id;
    return Type::English;
}

std::string DataManager::CurrLanguage() const { return playerRecord && proxy_ ? playerRecord->CurrLanguage(*proxy_) : ownLanguage; }

void DataManager::SetCurrLanguage(const std::string& id) {
    // The choice goes to one place only: an id held in ownLanguage isn't copied to the record when
    // a proxy is set later.
    if (playerRecord && proxy_) playerRecord->SetCurrLanguage(*proxy_, id);
    else ownLanguage = id;
}

std::string DataManager::GetLocalization(std::string_view key) const {
    const std::vector<std::string>* row = languageDic.Find(key);
    if (!row) return std::string(key);
    const std::string language = CurrLanguage();
    const size_t index = size_t(GetLanguageIndex(language));
    // An unknown language has index 0 and so gets the key back. A row of 3 fields has no column 3:
    // that gives a warning and an empty text.
    if (index < row->size()) return (*row)[index];
    if (!key.empty()) Log::Warning(Format("语言{0} 缺少 {1}", language, key));
    return {};
}

std::string DataManager::FormatLocalization(std::string_view key, std::span<const FormatValue> args) const {
    const std::string text = GetLocalization(key);
    // A text that can't be formatted with these arguments is shown as it stands, so a mistake in
    // the table doesn't stop the caller.
    try {
        return FormatWith(text, args);
    } catch (const FormatError&) {
        return text;
    }
}

}  // namespace Kestrune::Data
