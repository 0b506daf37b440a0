// Fills the gaps of a text: Format("Wave {0}/{1}", 3, 10).
// A gap may say how: {0:D2} at least two digits; {0:F2} two decimals; {0:N0} with thousands separated by commas;
// {0:P1} percent with one decimal ("50.0%"); {0:HH:mm} parts of a DateTime; {0,5} padded on the left, {0,-5} on the right.
// "{{" and "}}" stand for the brackets. A gap without its argument, or a bad pattern, throws FormatError.
#pragma once
#include <cstdint>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>

#include "engine/core/DateTime.hpp"

namespace Engine {

struct FormatError : std::runtime_error {
    using std::runtime_error::runtime_error;
};

using FormatValue = std::variant<int64_t, double, float, std::string, DateTime>;

template <class T>
FormatValue MakeFormatValue(const T& value) {
    if constexpr (std::is_same_v<T, FormatValue> || std::is_same_v<T, DateTime> || std::is_same_v<T, float> || std::is_same_v<T, double>) return value;
    else if constexpr (std::is_same_v<T, bool>) return std::string(value ? "True" : "False");
    else if constexpr (std::is_integral_v<T>) return int64_t(value);
    else return std::string(std::string_view(value));
}

std::string FormatWith(std::string_view pattern, std::span<const FormatValue> values);

template <class... Args>
std::string Format(std::string_view pattern, const Args&... args) {
    const FormatValue values[] = {MakeFormatValue(args)..., FormatValue()};
    return FormatWith(pattern, std::span(values, sizeof...(Args)));
}

// A number as a player reads it: 120 gives "120", 12.5 "12.5"; floats have at most 7 digits.
std::string NumberText(float value);
std::string NumberText(double value);

}  // namespace Engine
