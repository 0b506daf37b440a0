/*
 * Walks through, counts, decodes, encodes and mends UTF-8 text. Places are byte offsets, and
 * walking, counting and mending rely on IsInside to tell a character's later bytes from its first.
 * Append writes the form that Read takes apart.
 */
#include "engine/core/Utf8.hpp"

#include <algorithm>
#include <cstdint>

namespace Engine {

size_t Utf8::PlaceAfter(std::string_view text, size_t place) {
    if (place < text.size()) ++place;
    while (place < text.size() && IsInside(text[place])) ++place;
    return place;
}

size_t Utf8::PlaceBefore(std::string_view text, size_t place) {
    if (place > 0) --place;
    while (place > 0 && IsInside(text[place])) --place;
    return place;
}

size_t Utf8::Count(std::string_view text) {
    return size_t(std::count_if(text.begin(), text.end(), [](char byte) { return !IsInside(byte); }));
}

char32_t Utf8::Read(std::string_view text, size_t& at) {
    // Bytes past the end read as 0, so a character that is cut off ends there, though at may then
    // lie beyond the size.
    const auto byte = [text](size_t i) { return i < text.size() ? uint8_t(text[i]) : 0u; };
    const uint32_t first = byte(at++);
    const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : first >= 0xC0 ? 1 : 0;
    if (more == 0) return first;
    // For E2 82 AC more is 2: the mask 0x0F leaves 2, and the two further bytes make it 0x20AC.
    char32_t point = first & (0x3Fu >> more);
    for (int i = 0; i < more; ++i) point = point << 6 | (byte(at++) & 0x3Fu);
    return point;
}

void Utf8::Append(std::string& text, char32_t point) {
    if (point < 0x80) {
        text += char(point);
        return;
    }
    const int more = point < 0x800 ? 1 : point < 0x10000 ? 2 : 3;
    constexpr uint8_t starts[] = {0, 0xC0, 0xE0, 0xF0};
    text += char(starts[more] | point >> (6 * more));
    for (int i = more - 1; i >= 0; --i) text += char(0x80 | (point >> (6 * i) & 0x3F));
}

void Utf8::Mend(std::string& text) {
    for (size_t at = 0; at < text.size();) {
        const uint8_t first = uint8_t(text[at]);
        const size_t length = first < 0x80 ? 1 : first < 0xC2 || first > 0xF4 ? 0 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
        size_t found = 1;
        while (found < length && at + found < text.size() && IsInside(text[at + found])) ++found;
        if (found != length) text[at] = '?';
        at += found == length ? length : 1;
    }
}

}  // namespace Engine
