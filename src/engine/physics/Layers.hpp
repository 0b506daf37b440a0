// Layers by name, and which of them meet: assets/layers.jsonc.
#pragma once
#include <cstdint>
#include <string_view>

namespace Engine {

class Layers {
public:
    static constexpr int count = 32;

    static int Find(std::string_view name);  // -1 if there is none
    static std::string_view NameOf(int layer);
    static uint32_t MetBy(int layer);  // a bit for each layer whose colliders it meets

    static void Define(int layer, std::string_view name);
    static void LetMeet(int a, int b);
    static void Clear();  // the file is read again at the next call
};

}  // namespace Engine
