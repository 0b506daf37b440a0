/*
 * Finds a value over time from keys sorted by time, and turns those keys to and from JSON. The
 * constructor sees to it that there is a key and that the times ascend, and Evaluate relies on
 * both. FromJson collects keys in file order, leaves the sorting to the constructor and changes
 * its target only on success.
 */
#include "engine/animation/Curve.hpp"

#include <algorithm>

#include "engine/core/JsonValue.hpp"

namespace Engine {

Curve::Curve(std::vector<Key> keys) : keys_(std::move(keys)) {
    if (keys_.empty()) keys_.emplace_back();
    std::sort(keys_.begin(), keys_.end(), [](const Key& a, const Key& b) { return a.time < b.time; });
}

float Curve::Evaluate(float time) const {
    // Put as a negation so that a NaN time ends here too, with the first value.
    if (!(time > keys_.front().time)) return keys_.front().value;
    if (time >= keys_.back().time) return keys_.back().value;
    // The last key lies after the time, so the search stays within the list. It passes keys of
    // equal time, which keeps b.time - a.time above 0.
    size_t next = 1;
    while (keys_[next].time <= time) ++next;
    const Key &a = keys_[next - 1], &b = keys_[next];
    const float length = b.time - a.time, t = (time - a.time) / length;
    if (b.ease != Ease::Linear) return a.value + (b.value - a.value) * Apply(b.ease, t);
    const float straight = (b.value - a.value) / length;
    if (!a.isRounded && !b.isRounded) return a.value + straight * (time - a.time);
    // Slopes are per unit of time; times the length they suit t, which runs from 0 to 1. A side
    // without slopes takes the straight one. From value 0 to 1 with both slopes 0, t = 0.25 gives
    // 0.15625.
    const float out = (a.isRounded ? a.slopeOut : straight) * length, in = (b.isRounded ? b.slopeIn : straight) * length;
    const float t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * out + (3 * t2 - 2 * t3) * b.value + (t3 - t2) * in;
}

bool FromJson(Curve& to, const JsonValue& from) {
    if (from.IsNumber()) {
        to = Curve(float(from.AsDouble()));
        return true;
    }
    if (!from.IsArray() || from.items.empty()) return false;
    std::vector<Curve::Key> keys;
    for (const JsonValue& item : from.items) {
        const size_t count = item.items.size();
        const int64_t* ease = count == 3 && item.items[2].IsString() ? NamesOf<Ease>().Find(item.items[2].text) : nullptr;
        const auto isNumber = [](const JsonValue& value) { return value.IsNumber(); };
        if (!item.IsArray() || count < 2 || count > 4 || !std::all_of(item.items.begin(), item.items.end() - (ease ? 1 : 0), isNumber)) return false;
        const auto number = [&item](size_t index) { return float(item.items[index].AsDouble()); };
        // With three numbers, count - 1 is 2, so one slope serves both sides; with four, parts 2
        // and 3 are the two slopes.
        if (ease) keys.emplace_back(number(0), number(1), Ease(*ease));
        else if (count == 2) keys.emplace_back(number(0), number(1));
        else keys.emplace_back(number(0), number(1), number(2), number(count - 1));
    }
    to = Curve(std::move(keys));
    return true;
}

JsonValue ToJson(const Curve& from) {
    JsonValue list = JsonValue::Array();
    for (const Curve::Key& key : from.keys()) {
        JsonValue& item = list.items.emplace_back(JsonValue::Array());
        item.items = {key.time, key.value};
        if (key.ease != Ease::Linear) item.items.emplace_back(NameOf(key.ease));
        else if (key.isRounded) item.items.insert(item.items.end(), {JsonValue(key.slopeIn), JsonValue(key.slopeOut)});
    }
    return list;
}

}  // namespace Engine
