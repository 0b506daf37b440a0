// The language table, and every text that a table names.
#include <map>

#include "Checks.hpp"
#include "Values.hpp"
#include "config/ByteReader.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Mistakes.hpp"
#include "engine/ui/Font.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Check {

namespace {

constexpr const char* languageFile = "config/language.csv";

// The gaps of a text: "{0}/{1}" has 0 and 1. Both languages must fill the same ones.
std::set<std::string> GapsOf(const std::string& text) {
    std::set<std::string> gaps;
    for (size_t at = text.find('{'); at != text.npos; at = text.find('{', at + 1)) gaps.insert(text.substr(at + 1, text.find_first_of(":,}", at) - at - 1));
    return gaps;
}

// A character that the fonts lack shows as an empty box.
bool CanBeDrawn(std::string text) {
    std::erase(text, '\n');
    std::vector<Engine::Font::Shaped> shaped;
    Engine::Font::Regular().Shape(text, 0, uint32_t(text.size()), shaped);
    return std::ranges::none_of(shaped, [](const Engine::Font::Shaped& character) { return character.glyph == 0; });
}

// The texts of the first language, by their keys.
std::map<std::string, std::string> ReadTexts() {
    std::map<std::string, std::string> texts;
    const std::string text = Engine::Assets::ReadText(languageFile).value_or("");
    if (text.find('\r') != text.npos) Report(languageFile, 1, "lines end with a line feed alone, or quoted texts get empty lines");
    Common::ByteReader reader(text);
    size_t languages = 0;
    for (int row = 1; auto* fields = reader.ReadCSV(); ++row) {
        if (row == 2) languages = fields->size;
        if (row <= 2) continue;
        const std::string key = (*fields)[0];
        if (!texts.emplace(key, fields->size > 1 ? (*fields)[1] : "").second) Report(languageFile, row, "the key " + key + " is there already");
        if (fields->size < languages) Report(languageFile, row, key + " isn't in every language");
        if (fields->size > languages) Report(languageFile, row, key + " has more texts than there are languages: one with a comma needs quotes round it");
        for (size_t i = 1; i < fields->size; ++i) {
            if ((*fields)[i].empty() != (*fields)[1].empty()) Report(languageFile, row, key + " is empty in one language");
            if (GapsOf((*fields)[i]) != GapsOf((*fields)[1])) Report(languageFile, row, key + " has different gaps in different languages");
            if (!CanBeDrawn((*fields)[i])) Report(languageFile, row, key + " has a character that the fonts lack");
        }
    }
    return texts;
}

bool HasNumber(const JsonValue& json, double wanted) {
    if (json.IsNumber()) return std::abs(json.AsDouble() - wanted) < 0.0001;
    return std::ranges::any_of(json.items, [wanted](const JsonValue& item) { return HasNumber(item, wanted); }) ||
           std::ranges::any_of(json.members, [wanted](const JsonValue::Member& member) { return HasNumber(member.value, wanted); });
}

// Where a text says "+15%", its row must have 0.15. What a pattern does, no row tells.
template <class Row>
void CheckShares(const Table<Row>& table, std::string Row::*key, const std::map<std::string, std::string>& texts) {
    for (const auto& row : table) {
        const auto found = texts.find(row.*key);
        if (found == texts.end()) continue;
        if constexpr (requires { row.emittingPreset; })
            if (!row.emittingPreset.empty()) continue;
        const std::string& text = found->second;
        const JsonValue members = ToJsonValue(&static_cast<const Row&>(row), RecordOf<Row>());
        for (size_t end = text.find('%'); end != text.npos; end = text.find('%', end + 1)) {
            const int share = std::atoi(&text[text.find_last_not_of("0123456789", end - 1) + 1]);
            table.Expect(HasNumber(members, share / 100.0), row, "its text promises {0}%, which it doesn't bring", share);
        }
    }
}

}  // namespace

void CheckTexts(const Tables& t) {
    const std::map<std::string, std::string> keys = ReadTexts();
    for (const auto& [key, text] : keys) TextLocalization::checkedKeys.push_back(key);  // templates name them too
    const auto expect = [&keys](const auto& table, const auto& row, std::string_view key) {
        if (key.empty() || keys.contains(std::string(key))) return;
        table.Expect(false, row, "there is no text \"{0}\"{1}", key, DidYouMean(key, TextLocalization::checkedKeys));
    };
    for (const auto& row : t.items) {
        expect(t.items, row, row.nameKey);
        expect(t.items, row, row.desc);
    }
    for (const auto& row : t.store) {
        expect(t.store, row, row.itemname);
        expect(t.store, row, row.desc);
    }
    for (const auto& row : t.gifts) expect(t.gifts, row, row.name_key);
    for (const auto& row : t.activities)
        for (const std::string& key : {row.name, row.desc, row.diffTitle, row.diffDesc}) expect(t.activities, row, key);
    for (const auto& row : t.battleStore) expect(t.battleStore, row, row.nameKey);
    for (const auto& row : t.sevenDays) expect(t.sevenDays, row, row.nameKey);
    for (const auto& row : t.missions) expect(t.missions, row, row.missionName);
    for (const auto& row : t.missionRewards) expect(t.missionRewards, row, row.descKey);
    for (const auto& row : t.fighters) {
        expect(t.fighters, row, row.name);
        expect(t.fighters, row, row.extraSkillTitle);
        for (const std::string& name : row.pointNames) expect(t.fighters, row, name);
    }
    for (const auto& row : t.fighterSkills) {
        expect(t.fighterSkills, row, row.name);
        expect(t.fighterSkills, row, row.describe);
    }
    for (const auto& row : t.talents) {
        expect(t.talents, row, row.name);
        expect(t.talents, row, row.desc);
    }
    for (const auto& row : t.equipment) {
        expect(t.equipment, row, row.name);
        expect(t.equipment, row, row.desc);
        for (const std::string& name : row.pointNames) expect(t.equipment, row, name);
    }
    for (const auto& row : t.gems) {
        expect(t.gems, row, row.nameKey);
        expect(t.gems, row, row.desc);
    }
    for (const auto& row : t.gemGroups) expect(t.gemGroups, row, row.nameKey);
    for (const auto& row : t.skills) {
        expect(t.skills, row, row.name);
        expect(t.skills, row, row.describe);
    }
    for (const auto& row : t.ultimates) expect(t.ultimates, row, row.name);
    for (const auto& row : t.stages) {
        expect(t.stages, row, row.name);
        expect(t.stages, row, row.nameS1);
        expect(t.stages, row, row.serialName);
    }
    CheckShares(t.skills, &BattleSkillDef::describe, keys);
    CheckShares(t.fighterSkills, &UnitData::FighterExtraSkill::describe, keys);
    CheckShares(t.equipment, &EquipData::CompDef::desc, keys);
}

}  // namespace Check
