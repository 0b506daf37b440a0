/*
 * Turns records into JSON text, one row at a time, and writes the result as a config file.
 * SaveRows converts a row, Shorten prunes it against the default object, and Write lays out what
 * is left. The caller's default object serves every row and is also working space for list
 * elements, so it must be writable.
 */
#include "Table.hpp"

#include <algorithm>
#include <fstream>
#include <stdexcept>

#include "engine/assets/Assets.hpp"

namespace Tables {

namespace {

constexpr size_t lineWidth = 200;

// Takes out of an object what `defaults`, an object of the same class, has too.
void Shorten(JsonValue& json, const Record& record, void* defaults) {
    const JsonValue plain = ToJsonValue(defaults, record);
    for (const Field& field : record.fields) {
        const auto member = std::find_if(json.members.begin(), json.members.end(), [&field](const auto& entry) { return entry.name == field.name; });
        // Comparing the written text covers nested records and lists as a whole.
        if (WriteJson(member->value) == WriteJson(*plain.Find(field.name))) {
            // Erasing invalidates the iterator, so nothing below may touch member.
            json.members.erase(member);
            continue;
        }
        void* value = field.In(defaults);
        if (field.type->kind == Type::Kind::Record) Shorten(member->value, field.type->record(), value);
        const bool isListOfRecords = field.type->kind == Type::Kind::List && field.type->element->kind == Type::Kind::Record;
        for (JsonValue& item : member->value.items) {
            if (!isListOfRecords) break;
            // Elements are compared with a default element, not with the default list's entry at
            // the same index. One that matches fully stays as {} and so keeps its place.
            field.type->resize(value, 0);
            field.type->resize(value, 1);
            Shorten(item, field.type->element->record(), field.type->at(value, 0));
        }
    }
}

// One line with a space after every comma and colon; a row that is too long gets a line for each element of its lists.
std::string Write(const JsonValue& json, size_t indent) {
    if (!json.IsArray() && !json.IsObject()) return WriteJson(json);
    std::vector<std::string> parts;
    for (const JsonValue& item : json.items) parts.push_back(Write(item, indent + 2));
    for (const JsonValue::Member& member : json.members) parts.push_back(WriteJson(member.name) + ": " + Write(member.value, indent + 2));

    size_t width = indent;
    // The 2 stands for the separator: at indent 2, three parts of 70 characters give 2 + 3 * 72 =
    // 218, over the limit.
    for (const std::string& part : parts) width += part.size() + 2;
    const bool isBroken = json.IsArray() && width > lineWidth && !json.items.empty() && json.items[0].IsObject();
    const std::string between = isBroken ? ",\n" + std::string(indent + 2, ' ') : ", ";
    // Dropping the comma leaves the line break and indent for the first element.
    std::string text = isBroken ? between.substr(1) : "";
    for (const std::string& part : parts) text += (&part == &parts[0] ? "" : between) + part;
    return json.IsArray() ? '[' + text + ']' : '{' + text + '}';
}

}  // namespace

void SaveRows(std::string_view name, const Record& record, const std::vector<const void*>& rows, void* defaults) {
    std::string text = "{\"array\": [\n";
    for (const void* row : rows) {
        JsonValue json = ToJsonValue(row, record);
        Shorten(json, record, defaults);
        text += "  " + Write(json, 2) + (row == rows.back() ? "\n" : ",\n");
    }
    const std::filesystem::path file = Assets::Root() / "config" / (std::string(name) + ".json");
    // The stream doesn't create folders, so a missing config folder ends in this exception.
    if (!(std::ofstream(file, std::ios::binary) << text << "]}\n")) throw std::runtime_error("can't write " + file.string());
}

}  // namespace Tables
