// Writes configuration tables: a row a line, without the members that keep their default value.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Record.hpp"

namespace Tables {

using namespace Kestrune;

void SaveRows(std::string_view name, const Record& record, const std::vector<const void*>& rows, void* defaults);

template <class Row>
void Save(std::string_view name, const std::vector<Row>& rows) {
    std::vector<const void*> pointers;
    for (const Row& row : rows) pointers.push_back(&row);
    Row defaults;
    SaveRows(name, RecordOf<Row>(), pointers, &defaults);
}

}  // namespace Tables
