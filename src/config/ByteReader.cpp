#include "config/ByteReader.hpp"

#include <algorithm>
#include <fstream>
#include <iterator>

#include "engine/core/Trim.hpp"

namespace Kestrune::Common {

namespace {

std::string Replaced(std::string_view text, std::string_view what, std::string_view by) {
    std::string result;
    for (size_t found; (found = text.find(what)) != text.npos; text.remove_prefix(found + what.size())) result.append(text.substr(0, found)).append(by);
    return result.append(text);
}

std::string WithLineFeeds(std::string_view text) { return Replaced(text, "\\n", "\n"); }

}  // namespace

std::optional<ByteReader> ByteReader::Open(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return std::nullopt;
    return ByteReader(std::string(std::istreambuf_iterator<char>(file), {}));
}

std::optional<std::string_view> ByteReader::ReadLine(bool skipEmptyLines) {
    if (skipEmptyLines)
        while (canRead() && uint8_t(mBuffer[mOffset]) < ' ') ++mOffset;
    if (!canRead()) return std::nullopt;
    const size_t end = std::min(mBuffer.find_first_of("\r\n", mOffset), mBuffer.size());
    const std::string_view line = std::string_view(mBuffer).substr(mOffset, end - mOffset);
    mOffset = end + 1;
    return line;
}

BetterList<std::string>* ByteReader::ReadCSV() {
    mTemp.Clear();
    unclosedAt = mOffset;
    std::string line;
    size_t start = 0, i = 0;  // where the current field begins, and how far the line has been read
    bool insideQuotes = false;
    const auto add = [&](size_t end) { mTemp.Next().assign(line, start, end - start); };
    const auto addQuoted = [&](size_t end) { mTemp.Next() = Replaced(std::string_view(line).substr(start, end - start), "\"\"", "\""); };

    while (const auto next = ReadLine(!insideQuotes)) {
        if (insideQuotes) line += '\n' + WithLineFeeds(*next);
        else line = WithLineFeeds(*next);

        for (; i < line.size(); ++i) {
            const char after = i + 1 < line.size() ? line[i + 1] : '\0';
            if (line[i] == ',' && !insideQuotes) {
                add(i);
                start = i + 1;
            } else if (line[i] == '"' && !insideQuotes) {
                start = i + 1;
                insideQuotes = true;
            } else if (line[i] == '"' && after == '"') {
                ++i;  // a doubled quote stands for one
            } else if (line[i] == '"') {
                addQuoted(i);
                if (i + 1 == line.size()) return Finish();
                insideQuotes = false;
                if (after == ',') start = ++i + 1;
            }
        }
        if (start < line.size() && insideQuotes) continue;  // the field goes on in the next line
        if (start < line.size()) add(line.size());
        return Finish();
    }
    if (!insideQuotes) unclosedAt.reset();
    return nullptr;
}

BetterList<std::string>* ByteReader::Finish() {
    unclosedAt.reset();
    return &mTemp;
}

int ByteReader::unclosedLine() const {
    if (!unclosedAt) return 0;
    const size_t start = std::min(mBuffer.find_first_not_of("\r\n", *unclosedAt), mBuffer.size());
    return 1 + int(std::count(mBuffer.begin(), mBuffer.begin() + ptrdiff_t(start), '\n'));
}

OrderedMap<std::string, std::string> ByteReader::ReadDictionary() {
    OrderedMap<std::string, std::string> entries;
    while (const auto line = ReadLine()) {
        const size_t equals = line->find('=');
        if (line->starts_with("//") || equals == line->npos || equals == 0 || equals + 1 == line->size()) continue;
        entries[Trim(line->substr(0, equals))] = WithLineFeeds(Trim(line->substr(equals + 1)));
    }
    return entries;
}

}  // namespace Kestrune::Common
