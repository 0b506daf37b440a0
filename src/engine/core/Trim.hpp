// A text without the spaces, line ends and other control characters around it.
#pragma once
#include <cstdint>
#include <string_view>

namespace Engine {

constexpr std::string_view Trim(std::string_view text) {
    while (!text.empty() && uint8_t(text.front()) <= ' ') text.remove_prefix(1);
    while (!text.empty() && uint8_t(text.back()) <= ' ') text.remove_suffix(1);
    return text;
}

}  // namespace Engine
