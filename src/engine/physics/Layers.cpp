#include "engine/physics/Layers.hpp"

#include <array>
#include <optional>
#include <string>

#include "engine/assets/JsonFile.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Mistakes.hpp"

namespace Engine {

namespace {

struct Table {
    std::array<std::string, Layers::count> names;
    std::array<uint32_t, Layers::count> met{};

    int Find(std::string_view name) const {
        for (int i = 0; i < Layers::count; ++i)
            if (names[size_t(i)] == name) return i;
        return -1;
    }
};

std::optional<Table> table;

// { "layers": { "Player": 10, ... }, "meet": [["Player", "Enemy"], ...] }
void Read(Table& to, const JsonValue& json) {
    const auto report = [](int line, std::string_view what) { ReportMistake({"layers.jsonc", line}, what); };
    if (const JsonValue* layers = json.Find("layers"))
        for (const JsonValue::Member& layer : layers->members) {
            const int64_t number = layer.value.IsWhole() ? layer.value.AsInt() : -1;
            if (number >= 0 && number < Layers::count) to.names[size_t(number)] = layer.name;
            else report(layer.line, Format("{0}: expected a number from 0 to 31, found {1}", layer.name, layer.value.Describe()));
        }
    if (const JsonValue* pairs = json.Find("meet"))
        for (const JsonValue& pair : pairs->items) {
            const int a = pair.items.size() == 2 ? to.Find(pair.items[0].text) : -1;
            const int b = pair.items.size() == 2 ? to.Find(pair.items[1].text) : -1;
            if (a < 0 || b < 0) report(pair.line, "meet: expected two layers, found " + WriteJson(pair));
            else {
                to.met[size_t(a)] |= 1u << b;
                to.met[size_t(b)] |= 1u << a;
            }
        }
}

Table& TheTable() {
    if (!table) {
        table.emplace();
        ReadJsonFile("layers.jsonc", [](const JsonValue& json) { Read(*table, json); });
    }
    return *table;
}

}  // namespace

int Layers::Find(std::string_view name) { return name.empty() ? -1 : TheTable().Find(name); }
std::string_view Layers::NameOf(int layer) { return TheTable().names.at(size_t(layer)); }
uint32_t Layers::MetBy(int layer) { return TheTable().met.at(size_t(layer)); }
void Layers::Define(int layer, std::string_view name) { TheTable().names.at(size_t(layer)) = name; }

void Layers::LetMeet(int a, int b) {
    TheTable().met.at(size_t(a)) |= 1u << b;
    TheTable().met.at(size_t(b)) |= 1u << a;
}

void Layers::Clear() { table.reset(); }

}  // namespace Engine
