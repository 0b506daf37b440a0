// A colour over time, mixed from key to key; it stands still before the first and after the last.
// In files: "#ff8800", or [[0, "#ffffff"], [0.4, "#ff8800"], [1, "#ff880000"]].
#pragma once
#include <vector>

#include "engine/core/Math.hpp"

namespace Engine {

class Gradient {
public:
    struct Key {
        float time = 0;
        Color color;
        bool operator==(const Key&) const = default;
    };

    Gradient(Color color = Color::white) : keys_{{0, color}} {}
    Gradient(std::vector<Key> keys);

    Color Evaluate(float time) const;
    const std::vector<Key>& keys() const { return keys_; }

    bool operator==(const Gradient&) const = default;

private:
    std::vector<Key> keys_;  // never empty
};

bool FromJson(Gradient& to, const JsonValue& from);
JsonValue ToJson(const Gradient& from);

}  // namespace Engine
