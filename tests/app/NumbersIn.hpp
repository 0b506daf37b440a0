#pragma once
#include <cstdint>
#include <string>
#include <vector>

// The whole numbers in a text, without its colour tags: "Attack 12 +1" gives 12 and 1.
inline std::vector<int32_t> NumbersIn(const std::string& text) {
    std::vector<int32_t> numbers;
    bool isTag = false, isNumber = false;
    for (const char c : text) {
        if (c == '<' || c == '>') isTag = c == '<';
        const bool isDigit = !isTag && c >= '0' && c <= '9';
        if (isDigit && !isNumber) numbers.push_back(0);
        if (isDigit) numbers.back() = numbers.back() * 10 + (c - '0');
        isNumber = isDigit;
    }
    return numbers;
}
