// A value over time, drawn through keys: straight from one to the next, or rounded where keys have slopes.
// Before the first key and after the last it stands still. In files: 1.5, [[0, 0], [0.3, 1], [1, 0]], or with slopes
// [[0, 0, 0], [1, 1, 0]] (time, value, slope; or the slopes before and after the key), or with the ease on the way to a key:
// [[0, 0], [1, 1, "OutBack"]].
#pragma once
#include <vector>

#include "engine/animation/Ease.hpp"

namespace Engine {

class JsonValue;

class Curve {
public:
    struct Key {
        float time = 0, value = 0;
        float slopeIn = 0, slopeOut = 0;
        bool isRounded = false;    // false: the key has no slopes, so the curve has a corner there
        Ease ease = Ease::Linear;  // on the way from the key before; any ease but Linear replaces the slopes

        Key() = default;
        Key(float time, float value) : time(time), value(value) {}
        Key(float time, float value, float slopeIn, float slopeOut) : time(time), value(value), slopeIn(slopeIn), slopeOut(slopeOut), isRounded(true) {}
        Key(float time, float value, Ease ease) : time(time), value(value), ease(ease) {}
        bool operator==(const Key&) const = default;
    };

    Curve(float value = 0) : keys_{{0, value}} {}
    Curve(std::vector<Key> keys);  // in any order

    static Curve Linear(float from = 0, float to = 1) { return Curve({{0, from}, {1, to}}); }
    static Curve EaseInOut(float from = 0, float to = 1) { return Curve({{0, from, 0, 0}, {1, to, 0, 0}}); }

    float Evaluate(float time) const;
    const std::vector<Key>& keys() const { return keys_; }
    float endTime() const { return keys_.back().time; }

    bool operator==(const Curve&) const = default;

private:
    std::vector<Key> keys_;  // never empty
};

bool FromJson(Curve& to, const JsonValue& from);
JsonValue ToJson(const Curve& from);

}  // namespace Engine
