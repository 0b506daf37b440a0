#include "Table.hpp"

#include "config/GameConst.hpp"
#include "config/language/CodingUtil.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Mistakes.hpp"

namespace Check {

namespace {

std::string Unmixed(const std::string& text) {
    static const std::u16string key = GameConst::GetDK();
    return Tillgrove::Common::CodingUtil::CharXorDecrypt(text, key).value_or(text);
}

// Misspelt names, also in the records within a row.
void CheckNames(const std::string& file, const JsonValue& json, const Record& record) {
    for (const JsonValue::Member& member : json.members) {
        const Field* field = record.Find(member.name);
        if (!field) {
            Report(file, member.line, "there is no member \"" + member.name + '"' + DidYouMean(member.name, record.fields, &Field::name));
            continue;
        }
        const Type* type = field->type;
        if (type->kind == Type::Kind::Record) CheckNames(file, member.value, type->record());
        if (type->kind == Type::Kind::List && type->element->kind == Type::Kind::Record)
            for (const JsonValue& item : member.value.items) CheckNames(file, item, type->element->record());
    }
}

}  // namespace

std::vector<JsonValue> ReadTable(const std::string& file) {
    const std::optional<std::string> text = Assets::ReadText(file);
    if (!text) {
        Report(file, 1, "the table is missing");
        return {};
    }
    try {
        const JsonValue json = ParseJson(Unmixed(*text));
        const JsonValue* array = json.Find("array");
        if (array && array->IsArray()) return array->items;
        Report(file, 1, "a table is an object with a list \"array\"");
    } catch (const JsonError& error) {
        Report(file, error.line, error.what());
    }
    return {};
}

void CheckMembers(const std::string& file, const JsonValue& row, const Record& record, std::string_view needed) {
    CheckNames(file, row, record);
    std::string names = needed == "*" ? "" : std::string(needed) + ' ';
    if (needed == "*")
        for (const Field& field : record.fields) names += std::string(field.name) + ' ';
    for (size_t start = 0, space; (space = names.find(' ', start)) != names.npos; start = space + 1) {
        const std::string name = names.substr(start, space - start);
        if (!name.empty() && !row.Find(name)) Report(file, row.line, "the member \"" + name + "\" is missing");
    }
}

}  // namespace Check
