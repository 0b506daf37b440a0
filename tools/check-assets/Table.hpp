// A table with the line of every row, for messages. Reading it already finds double ids, members that are missing,
// misspelt, or of a wrong kind.
#pragma once
#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "Report.hpp"
#include "config/Names.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Record.hpp"

namespace Check {

using namespace Kestrune;

// The rows of a table as they stand in its file, unmixed; none if it is no table.
std::vector<JsonValue> ReadTable(const std::string& file);
void CheckMembers(const std::string& file, const JsonValue& row, const Record& record, std::string_view needed);

template <class Row>
class Table {
public:
    struct Entry : Row {
        int line = 0;
    };

    // needed: the members that every row must have, "*" for all. sharesIds: several rows may have one id.
    Table(std::string_view name, std::string_view needed, bool sharesIds = false) : file_("config/" + std::string(name) + ".json") {
        for (const JsonValue& json : ReadTable(file_)) {
            CheckMembers(file_, json, RecordOf<Row>(), needed);
            Entry& entry = rows_.emplace_back();
            entry.line = json.line;
            for (const ReadProblem& problem : ReadRecord(static_cast<Row*>(&entry), RecordOf<Row>(), json))
                Report(file_, problem.line, problem.path + ": " + problem.what);
        }
        if constexpr (requires(Row row) { row.id; })
            for (const Entry& row : rows_) Expect(sharesIds || Find(row.id) == &row, row, "the id {0} is there already", int64_t(row.id));
    }

    // The first row with this id; null without one.
    template <class Id>
    const Entry* Find(Id id) const {
        const auto found = std::find_if(rows_.begin(), rows_.end(), [id](const Entry& row) { return int64_t(row.id) == int64_t(id); });
        return found == rows_.end() ? nullptr : &*found;
    }

    template <class... Args>
    void Expect(bool isRight, const Entry& row, std::string_view problem, const Args&... args) const {
        if (!isRight) Report(file_, row.line, Format(problem, args...));
    }

    // For faults of the table as a whole, not of a single row.
    template <class... Args>
    void ExpectOfAll(bool isRight, std::string_view problem, const Args&... args) const {
        if (!isRight) Report(file_, 1, Format(problem, args...));
    }

    auto begin() const { return rows_.begin(); }
    auto end() const { return rows_.end(); }
    size_t size() const { return rows_.size(); }
    const Entry& front() const { return rows_.front(); }
    const Entry& back() const { return rows_.back(); }

private:
    std::string file_;
    std::vector<Entry> rows_;
};

}  // namespace Check
