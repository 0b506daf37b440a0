// Characters of UTF-8 texts, which are one to four bytes long. Places are bytes, always at the start of a character.
#pragma once
#include <string>
#include <string_view>

namespace Engine::Utf8 {

constexpr bool IsInside(char byte) { return (byte & 0xC0) == 0x80; }  // a byte behind the first of its character

size_t PlaceAfter(std::string_view text, size_t place);
size_t PlaceBefore(std::string_view text, size_t place);
size_t Count(std::string_view text);

// The code point that starts at `at`, which moves behind it. Bytes that are no UTF-8 stand for themselves.
char32_t Read(std::string_view text, size_t& at);
void Append(std::string& text, char32_t point);

// Bytes that are no UTF-8 become question marks.
void Mend(std::string& text);

}  // namespace Engine::Utf8
