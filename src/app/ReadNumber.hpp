// Reads a number that somebody typed; nothing if the text is anything but one number.
#pragma once
#include <charconv>
#include <optional>
#include <string_view>

namespace Kestrune {

template <class T = float>
std::optional<T> ReadNumber(std::string_view text) {
    T number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

}  // namespace Kestrune
