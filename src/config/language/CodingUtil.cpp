/*
 * Turns UTF-8 table texts into mixed ones and back. Both ways pass through UTF-16, because the XOR
 * works on 16-bit units, and both share Combine, which undoes itself when it runs twice with the
 * same key. Mixing puts a header in front, and unmixing uses that header to tell mixed text from
 * plain.
 */
#include "config/language/CodingUtil.hpp"

#include <stdexcept>

#include "engine/core/Utf8.hpp"

namespace Tillgrove::Common {

namespace {

constexpr size_t keyLength = 16;

std::u16string Combine(std::u16string_view text, std::u16string_view key) {
    // Throws on a key under 16 units, before the loop relies on that length for key[i %
    // keyLength]; even an empty text needs a full key.
    key = CodingUtil::keyToCharArray(key);
    std::u16string result(text);
    for (size_t i = 0; i < result.size(); ++i) result[i] ^= key[i % keyLength];
    return result;
}

}  // namespace

std::u16string CodingUtil::ToUtf16(std::string_view text) {
    std::u16string units;
    units.reserve(text.size());
    for (size_t at = 0; at < text.size();) {
        const char32_t point = Engine::Utf8::Read(text, at);
        // Read moves `at` forward, so the loop has no step of its own. A point from 0x10000 up
        // becomes two units: 0x1F600 leaves 0xF600, which gives 0xD83D and 0xDE00.
        if (point < 0x10000) units += char16_t(point);
        else units.append({char16_t(0xD800 + ((point - 0x10000) >> 10)), char16_t(0xDC00 + ((point - 0x10000) & 0x3FF))});
    }
    return units;
}

std::string CodingUtil::ToUtf8(std::u16string_view text) {
    std::string result;
    result.reserve(text.size());
    for (size_t i = 0; i < text.size(); ++i) {
        char32_t point = text[i];
        // The bounds test must come before text[i + 1] is read. Half a pair on its own goes to
        // Append as it is.
        const bool isPair = point >= 0xD800 && point < 0xDC00 && i + 1 < text.size() && text[i + 1] >= 0xDC00 && text[i + 1] < 0xE000;
        if (isPair) point = 0x10000 + ((point - 0xD800) << 10) + (text[++i] - 0xDC00u);
        Engine::Utf8::Append(result, point);
    }
    return result;
}

std::u16string_view CodingUtil::keyToCharArray(std::u16string_view key) {
    if (key.size() < keyLength) throw std::invalid_argument("the key of the mixed tables is too short: is its picture missing?");
    return key.substr(0, keyLength);
}

std::optional<std::string> CodingUtil::CharXorDecrypt(std::string_view input, std::u16string_view key) {
    static const std::string header = ToUtf8(charHeadArray);
    // Plain text returns here before the key is looked at, so it can be passed with an empty key.
    if (!input.starts_with(header)) return std::nullopt;
    return ToUtf8(Combine(ToUtf16(input.substr(header.size())), key));
}

std::string CodingUtil::CharXorEncrypt(std::string_view input, std::u16string_view key) { return ToUtf8(charHeadArray) + ToUtf8(Combine(ToUtf16(input), key)); }

}  // namespace Tillgrove::Common
