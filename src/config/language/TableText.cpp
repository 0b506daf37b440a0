/*
 * Turns a table's JSON into rows without knowing their type: the caller supplies a record of the
 * fields and a function that appends a row. Text that can't be parsed or has no list throws, while
 * a bad row or member is logged and the reading goes on.
 */
#include "config/language/TableText.hpp"

#include <stdexcept>

#include "config/Exceptions.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"

namespace KRConfig::Detail {

using namespace Engine;

namespace {

std::string Place(const TableText& table, int line) { return std::string(table.name.empty() ? "table" : table.name) + ':' + std::to_string(line) + ": "; }

JsonValue ParseTable(const TableText& table) {
    try {
        return ParseJson(table.text);
    } catch (const JsonError& error) {
        throw TableError(Place(table, error.line) + error.what());
    }
}

}  // namespace

void ReadRows(const TableText& table, const Record& record, void* (*next)(void* rows), void* rows) {
    const JsonValue json = ParseTable(table);
    const JsonValue* array = json.Find("array");
    if (!array || !array->IsArray()) throw TableError(Place(table, 1) + "a table is an object with a list \"array\"");

    for (const JsonValue& row : array->items) {
        // The test comes before next(rows), so an entry that is no object adds no row, whereas an
        // object with a bad member still adds one.
        if (!row.IsObject()) Log::Error(Place(table, row.line) + "array: expected a row, found " + row.Describe());
        else
            for (const ReadProblem& problem : ReadRecord(next(rows), record, row)) Log::Error(Place(table, problem.line) + problem.path + ": " + problem.what);
    }
}

void ThrowDuplicatedId(const TableText& table, std::string_view message, int64_t id) {
    const std::string place = table.name.empty() ? "" : std::string(table.name) + ": ";
    // The message is a pattern that receives the id as {0}; whether it is empty also decides the
    // type of the exception.
    if (message.empty()) throw std::invalid_argument(place + Format("Duplicated id, id={0}", id));
    throw Kestrune::DuplicatedIdException(place + Format(message, id));
}

}  // namespace KRConfig::Detail
