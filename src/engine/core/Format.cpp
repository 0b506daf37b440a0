/*
 * Puts values into a pattern and returns the finished text. FormatWith copies the plain letters
 * and hands what stands between two brackets to FillGap, which reads the argument's number, the
 * width and the form. ValueText then writes the value according to its type and form, with small
 * helpers for digits, decimals and commas. Padding comes last, so signs, commas and percent signs
 * count towards the width. Errors leave as FormatError, without a partial text.
 */
#include "engine/core/Format.hpp"

#include <charconv>
#include <cmath>
#include <cstdio>

#include "engine/core/Numbers.hpp"

namespace Engine {

namespace {

std::string General(double value, int digits) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value < 0 ? "-Infinity" : "Infinity";
    // Catches minus zero as well, which would otherwise print as "-0".
    if (value == 0) return "0";
    char text[64];
    std::snprintf(text, sizeof text, "%.*g", digits, value);
    return text;
}

std::string Fixed(double value, int decimals) {
    char text[400];
    std::snprintf(text, sizeof text, "%.*f", decimals, value);
    std::string result = text;
    // Rounding can leave a minus in front of nothing but zeros: -0.001 with two decimals is
    // "-0.00" and becomes "0.00".
    if (result.starts_with('-') && result.find_first_not_of("-0.") == result.npos) result.erase(0, 1);
    return result;
}

std::string WithCommas(std::string number) {
    const size_t first = number.starts_with('-') ? 1 : 0;
    size_t end = number.find('.');
    if (end == number.npos) end = number.size();
    // Works from the right, so that an inserted comma doesn't shift the places still to come:
    // "1234567.5" gets one at 4, then one at 1, and becomes "1,234,567.5". Measuring from behind
    // the sign keeps "-123" from turning into "-,123".
    for (size_t at = end; at > first + 3; at -= 3) number.insert(at - 3, ",");
    return number;
}

// The sign doesn't count as a digit: -5 with three digits is "-005".
std::string AtLeastDigits(int64_t value, int digits) {
    std::string text = std::to_string(value);
    const size_t sign = value < 0 ? 1 : 0;
    if (text.size() - sign < size_t(digits)) text.insert(sign, size_t(digits) - (text.size() - sign), '0');
    return text;
}

double AsDouble(const FormatValue& value) {
    if (auto* whole = std::get_if<int64_t>(&value)) return double(*whole);
    if (auto* single = std::get_if<float>(&value)) return *single;
    if (auto* real = std::get_if<double>(&value)) return *real;
    throw FormatError("a number is expected");
}

// form: what stands behind the colon, such as "F2"; empty for the plain form.
std::string ValueText(const FormatValue& value, std::string_view form) {
    if (auto* text = std::get_if<std::string>(&value)) return *text;
    if (auto* moment = std::get_if<DateTime>(&value)) return form.empty() ? moment->ToText() : moment->ToText(form);
    if (form.empty()) {
        if (auto* whole = std::get_if<int64_t>(&value)) return std::to_string(*whole);
        if (auto* single = std::get_if<float>(&value)) return NumberText(*single);
        return NumberText(std::get<double>(value));
    }
    int count = -1;
    const auto [end, error] = std::from_chars(form.data() + 1, form.data() + form.size(), count);
    // A lone letter such as "F" has no count to read, and that is no error: count stays -1, which
    // means two decimals, or one digit for D.
    if (form.size() > 1 && (error != std::errc() || end != form.data() + form.size() || count > 99)) throw FormatError("unknown form \"" + std::string(form) + '"');
    const int decimals = count < 0 ? 2 : count;
    switch (form[0]) {
        case 'd':
        case 'D':
            if (auto* whole = std::get_if<int64_t>(&value)) return AtLeastDigits(*whole, std::max(count, 1));
            throw FormatError("a whole number is expected");
        case 'f':
        case 'F': return Fixed(AsDouble(value), decimals);
        case 'n':
        case 'N': return WithCommas(Fixed(AsDouble(value), decimals));
        case 'p':
        case 'P': return WithCommas(Fixed(AsDouble(value) * 100, decimals)) + '%';
        // The form's own length is the number of digits, and the value is rounded first: 6.7 with
        // "000" gives "007".
        case '0': return AtLeastDigits(TruncToLong(std::nearbyint(AsDouble(value))), int(form.size()));
        default: throw FormatError("unknown form \"" + std::string(form) + '"');
    }
}

// gap: what stands between the brackets, such as "0,5:F2".
std::string FillGap(std::string_view gap, std::span<const FormatValue> values) {
    size_t index = 0;
    const char* end = gap.data() + gap.size();
    auto [at, error] = std::from_chars(gap.data(), end, index);
    if (error != std::errc()) throw FormatError("a gap needs the number of its argument: {" + std::string(gap) + '}');
    int width = 0;
    if (at < end && *at == ',') {
        const auto [next, widthError] = std::from_chars(at + 1, end, width);
        if (widthError != std::errc() || width > 999 || width < -999) throw FormatError("bad width in {" + std::string(gap) + '}');
        at = next;
    }
    if (at < end && *at != ':') throw FormatError("can't read {" + std::string(gap) + '}');
    if (index >= values.size()) throw FormatError("no argument for {" + std::string(gap) + '}');
    // Just the first colon separates, so a form may contain more of them: "0:HH:mm" passes on
    // "HH:mm".
    std::string text = ValueText(values[index], at < end ? std::string_view(at + 1, end) : std::string_view());
    const size_t wanted = size_t(std::abs(width));
    if (text.size() < wanted) text.insert(width > 0 ? 0 : text.size(), wanted - text.size(), ' ');
    return text;
}

}  // namespace

// More digits would show the error of the binary form: 0.1f with 15 digits reads
// 0.100000001490116.
std::string NumberText(float value) { return General(value, 7); }
std::string NumberText(double value) { return General(value, 15); }

std::string FormatWith(std::string_view pattern, std::span<const FormatValue> values) {
    std::string text;
    for (size_t i = 0; i < pattern.size(); ++i) {
        const char letter = pattern[i];
        // Matters for brackets alone. With the argument 5, "{{{0}}}" becomes "{5}": the first pair
        // gives a bracket, the third opens the gap, the gap ends at the next closing bracket, and
        // the last pair gives a bracket again.
        const bool doubled = i + 1 < pattern.size() && pattern[i + 1] == letter;
        if (letter != '{' && letter != '}') text += letter;
        else if (doubled) {
            text += letter;
            ++i;
        } else if (letter == '}') throw FormatError("a bracket closes that was never opened: " + std::string(pattern));
        else {
            const size_t end = pattern.find('}', i);
            if (end == pattern.npos) throw FormatError("a bracket never closes: " + std::string(pattern));
            text += FillGap(pattern.substr(i + 1, end - i - 1), values);
            i = end;
        }
    }
    return text;
}

}  // namespace Engine
