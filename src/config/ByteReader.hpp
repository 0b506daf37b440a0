// Reads texts line by line, and comma-separated tables row by row.
#pragma once
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

#include "config/BetterList.hpp"
#include "config/Names.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::Common {

class ByteReader {
public:
    explicit ByteReader(std::string bytes) : mBuffer(std::move(bytes)) {}
    static std::optional<ByteReader> Open(const std::string& path);  // nothing if the file can't be read

    bool canRead() const { return mOffset < mBuffer.size(); }

    std::optional<std::string_view> ReadLine(bool skipEmptyLines = true);
    // The fields of the next row; null at the end. The list is filled anew by the next call.
    BetterList<std::string>* ReadCSV();
    int unclosedLine() const;  // the line where the last row that ReadCSV tried begins, if a quote in it is never closed; else 0
    // All remaining lines of the form "key = value".
    OrderedMap<std::string, std::string> ReadDictionary();

private:
    std::string mBuffer;
    BetterList<std::string>* Finish();

    size_t mOffset = 0;
    std::optional<size_t> unclosedAt;
    BetterList<std::string> mTemp;
};

}  // namespace Kestrune::Common
