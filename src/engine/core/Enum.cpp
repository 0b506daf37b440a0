/*
 * Turns the source text of an enumeration's value list into a table of names and numbers, and
 * looks entries up both ways. The constructor cuts the text at its commas and has ReadValue work
 * out what stands behind an equals sign; ReadOperand in turn asks the half-built table for names,
 * so an entry can refer to those before it. The table holds views into the text, which must
 * therefore outlive it.
 */
#include "engine/core/Enum.hpp"

#include <charconv>
#include <stdexcept>
#include <string>

#include "engine/core/Trim.hpp"

namespace Engine {

namespace {

// One operand of a value: a number, or a name that stands further to the left.
int64_t ReadOperand(const EnumNames& known, std::string_view text) {
    text = Trim(text);
    if (const int64_t* value = known.Find(text)) return *value;
    int base = 10;
    bool negative = false;
    if (text.starts_with('-')) {
        negative = true;
        text.remove_prefix(1);
    }
    if (text.starts_with("0x")) {
        base = 16;
        text.remove_prefix(2);
    }
    int64_t value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, base);
    if (error != std::errc() || end != text.data() + text.size()) throw std::logic_error("enumeration: can't read the value \"" + std::string(text) + "\"");
    return negative ? -value : value;
}

// "5", "1 << 3", "Gem | Store"
int64_t ReadValue(const EnumNames& known, std::string_view text) {
    // The bar is split off before the shift and so binds more weakly, as in C++: "1 | 1 << 2"
    // gives 1 | 4 = 5.
    if (const size_t bar = text.find('|'); bar != text.npos) return ReadValue(known, text.substr(0, bar)) | ReadValue(known, text.substr(bar + 1));
    if (const size_t shift = text.find("<<"); shift != text.npos) return ReadOperand(known, text.substr(0, shift)) << ReadOperand(known, text.substr(shift + 2));
    return ReadOperand(known, text);
}

}  // namespace

EnumNames::EnumNames(std::string_view text) {
    int64_t next = 0;
    while (!Trim(text).empty()) {
        const size_t comma = text.find(',');
        const std::string_view entry = text.substr(0, comma);
        const size_t equals = entry.find('=');
        if (equals != entry.npos) next = ReadValue(*this, entry.substr(equals + 1));
        // next already stands one higher for the following entry: "Apple = 4, Pear" gives 4 and 5.
        values_.emplace_back(Trim(entry.substr(0, equals)), next++);
        text = comma == text.npos ? std::string_view() : text.substr(comma + 1);
    }
}

const int64_t* EnumNames::Find(std::string_view name) const {
    for (const auto& [known, value] : values_)
        if (known == name) return &value;
    return nullptr;
}

std::string_view EnumNames::NameOf(int64_t value) const {
    // Of several names with the same value, the first in the list wins.
    for (const auto& [name, known] : values_)
        if (known == value) return name;
    return {};
}

}  // namespace Engine
