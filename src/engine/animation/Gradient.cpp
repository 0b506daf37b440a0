/*
 * Mixes a colour over time from keys sorted by time, and turns the keys to and from JSON. The
 * constructor guarantees at least one key in ascending order, which Evaluate needs for its ends
 * and its search. A single colour in a file becomes one key, which ToJson writes as a list.
 */
#include "engine/animation/Gradient.hpp"

#include <algorithm>

#include "engine/core/JsonValue.hpp"

namespace Engine {

Gradient::Gradient(std::vector<Key> keys) : keys_(std::move(keys)) {
    if (keys_.empty()) keys_.emplace_back();
    std::sort(keys_.begin(), keys_.end(), [](const Key& a, const Key& b) { return a.time < b.time; });
}

Color Gradient::Evaluate(float time) const {
    // A NaN time also fails this comparison and gets the first colour.
    if (!(time > keys_.front().time)) return keys_.front().color;
    if (time >= keys_.back().time) return keys_.back().color;
    // Ends at the last key at the latest, because the time lies before it. Keys of equal time are
    // passed, so the division below never has a zero length.
    size_t next = 1;
    while (keys_[next].time <= time) ++next;
    const Key &a = keys_[next - 1], &b = keys_[next];
    const float t = (time - a.time) / (b.time - a.time);
    const auto mix = [t](float from, float to) { return from + (to - from) * t; };
    return {mix(a.color.r, b.color.r), mix(a.color.g, b.color.g), mix(a.color.b, b.color.b), mix(a.color.a, b.color.a)};
}

bool FromJson(Gradient& to, const JsonValue& from) {
    if (!from.IsArray()) {
        Color color;
        if (!FromJson(color, from)) return false;
        to = Gradient(color);
        return true;
    }
    std::vector<Gradient::Key> keys;
    for (const JsonValue& item : from.items) {
        Gradient::Key key;
        if (!item.IsArray() || item.items.size() != 2 || !item.items[0].IsNumber() || !FromJson(key.color, item.items[1])) return false;
        key.time = float(item.items[0].AsDouble());
        keys.push_back(key);
    }
    // The constructor would fill an empty list with a default key; in a file it counts as an error
    // instead.
    if (keys.empty()) return false;
    to = Gradient(std::move(keys));
    return true;
}

JsonValue ToJson(const Gradient& from) {
    JsonValue list = JsonValue::Array();
    for (const Gradient::Key& key : from.keys()) list.items.emplace_back(JsonValue::Array()).items = {JsonValue(key.time), ToJson(key.color)};
    return list;
}

}  // namespace Engine
