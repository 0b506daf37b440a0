// Reading a table: {"array": [row, row, ...]}. A text that is no such table ends the reading with a TableError that says
// where; a member of a wrong kind keeps its default and is logged with its place.
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/OrderedMap.hpp"
#include "engine/core/Record.hpp"

namespace KRConfig {

struct TableError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// The text of a table, and its name for messages.
struct TableText {
    TableText(std::string_view text, std::string_view name = {}) : text(text), name(name) {}
    TableText(const char* text) : TableText(std::string_view(text)) {}
    TableText(const std::string& text) : TableText(std::string_view(text)) {}

    std::string_view text;
    std::string_view name;
};

namespace Detail {

// next(rows) appends a row and returns it.
void ReadRows(const TableText& table, const Engine::Record& record, void* (*next)(void* rows), void* rows);
[[noreturn]] void ThrowDuplicatedId(const TableText& table, std::string_view message, int64_t id);

}  // namespace Detail

template <class Row>
std::vector<Row> ReadRows(const TableText& table) {
    std::vector<Row> rows;
    const auto next = [](void* list) -> void* { return &static_cast<std::vector<Row>*>(list)->emplace_back(); };
    Detail::ReadRows(table, Engine::RecordOf<Row>(), next, &rows);
    return rows;
}

// Adds the rows to a map, with the member `id` as the key. An id that is already there ends the reading: with a DuplicatedIdException if
// there is a message for it, else with the map's own failure.
template <class Id, class Row>
void AddRowsById(Engine::OrderedMap<Id, Row>& map, const TableText& table, Id Row::*id, std::string_view message = {}) {
    for (Row& row : ReadRows<Row>(table)) {
        const Id key = row.*id;
        if (map.Contains(key)) Detail::ThrowDuplicatedId(table, message, int64_t(key));
        map.Add(key, std::move(row));
    }
}

// The same, but clears the map first.
template <class Id, class Row>
void ReadRowsById(Engine::OrderedMap<Id, Row>& map, const TableText& table, Id Row::*id, std::string_view message = {}) {
    map.Clear();
    AddRowsById(map, table, id, message);
}

}  // namespace KRConfig
