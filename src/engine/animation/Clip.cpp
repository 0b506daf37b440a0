/*
 * Turns a clip's JSON file into tracks of timed keys and a list of messages sorted by time, and
 * works out a track's value at a given moment. A malformed track is reported and left out, while
 * smaller mistakes are reported and the rest is kept, so one slip doesn't cost the whole clip.
 * Reading sets up what evaluation relies on: a stored track has at least one key, its times don't
 * fall, and its values all have the same count of numbers.
 */
#include "engine/animation/Clip.hpp"

#include <algorithm>
#include <ranges>

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/core/Format.hpp"

namespace Engine {

namespace {

ForgettingCache<const Clip> clips;

bool IsNumbers(const JsonValue& value) {
    return value.IsArray() && value.items.size() <= 4 && std::all_of(value.items.begin(), value.items.end(), [](const JsonValue& item) { return item.IsNumber(); });
}

Argument ToArgument(const JsonValue& value) {
    switch (value.kind) {
        case JsonValue::Kind::Null: return {};
        case JsonValue::Kind::Bool: return value.integer != 0;
        case JsonValue::Kind::Int:
        case JsonValue::Kind::UInt: return value.integer;
        case JsonValue::Kind::Float: return value.real;
        case JsonValue::Kind::String: return value.text;
        default: return WriteJson(value);
    }
}

}  // namespace

// --- Values ------------------------------------------------------------------------------------

const Clip::Key& Clip::Track::KeyAt(float time) const {
    // The search starts at the second key, so the first one also answers for times before its own.
    // Of keys with equal times the last one wins.
    size_t next = 1;
    while (next < keys.size() && keys[next].time <= time) ++next;
    return keys[next - 1];
}

Vector4 Clip::Track::Evaluate(float time) const {
    const Key& from = KeyAt(time);
    // The test for the last key has to come before the next key is read, since nothing follows the
    // last one.
    if (switches || &from == &keys.back() || time <= from.time) return from.value;
    const Key& to = *(&from + 1);
    // The ease belongs to the key being reached: with 0.7 at 0 s and 1 at 1.2 s, time 0.6 hands it
    // 0.5. KeyAt makes sure that the next key is later than the time asked for, so the divisor
    // can't be 0.
    return from.value + (to.value - from.value) * Apply(to.ease, (time - from.time) / (to.time - from.time));
}

// --- Reading -------------------------------------------------------------------------------------

std::shared_ptr<const Clip> Clip::Load(std::string_view name) {
    return clips.Get(name, [](std::string_view wanted) {
        const auto clip = std::make_shared<Clip>();
        clip->file_ = "clips/" + std::string(wanted) + ".jsonc";
        // Without a slash rfind gives npos, and npos + 1 is 0, so the whole name is kept.
        clip->name_ = wanted.substr(wanted.rfind('/') + 1);
        return ReadJsonFile(clip->file_, [&](const JsonValue& json) { clip->Read(json); }) ? clip : nullptr;
    });
}

std::vector<std::string> Clip::Names() { return Assets::List("clips/", ".jsonc"); }

void Clip::Read(const JsonValue& json) {
    // The length is read ahead of the other members, wherever it stands in the file, because
    // tracks and events are checked against it. Without a valid one the default of 1 stays.
    if (const JsonValue* value = json.Find("length"); value && value->AsDouble() > 0) length = float(value->AsDouble());
    else Report(json.line, "a clip needs a \"length\" in seconds");
    for (const JsonValue::Member& member : json.members) {
        const JsonValue& value = member.value;
        if (member.name == "length") continue;
        if (member.name == "loop") isLooping = value.IsBool() && value.integer;
        else if (member.name == "tracks") std::for_each(value.members.begin(), value.members.end(), [this](const JsonValue::Member& track) { ReadTrack(track); });
        else if (member.name == "events") std::for_each(value.items.begin(), value.items.end(), [this](const JsonValue& event) { ReadEvent(event); });
        else Report(member.line, "unknown " + Quoted(member.name) + DidYouMean(member.name, {"length", "loop", "tracks", "events"}));
    }
}

void Clip::ReadTrack(const JsonValue::Member& member) {
    const std::string quoted = Quoted(member.name);
    Track track{.address = member.name, .keys = {}, .line = member.line};
    for (const JsonValue& item : member.value.items) {
        const bool isKey = item.items.size() >= 2 && item.items.size() <= 3 && item.items[0].IsNumber();
        if (!isKey) return Report(item.line, Format("{0}: expected [time, value] or [time, value, ease], found {1}", quoted, item.Describe()));
        const JsonValue& value = item.items[1];
        Key key{.time = float(item.items[0].AsDouble()), .text = {}};
        Color color;
        // The count of numbers decides the track's kind: true counts as 1, [0, 0, 5] as 3 and a
        // colour text as 4, while a text that is no colour is kept as JSON and counts as 0.
        int count = 1;
        if (value.IsNumber() || value.IsBool()) key.value = Vector4(float(value.AsDouble()));
        else if (IsNumbers(value)) {
            count = int(value.items.size());
            for (int i = 0; i < count; ++i) key.value[i] = float(value.items[size_t(i)].AsDouble());
        } else if (value.IsString() && FromJson(color, value)) {
            count = 4;
            key.value = {color.r, color.g, color.b, color.a};
        } else {
            count = 0;
            key.text = value;
        }
        if (item.items.size() == 3) {
            const JsonValue& ease = item.items[2];
            const EnumNames& known = NamesOf<Ease>();
            // An unknown ease is reported and the key stays linear.
            if (const int64_t* number = known.Find(ease.text)) key.ease = Engine::Ease(*number);
            else Report(item.line, Format("{0}: {1} is no ease{2}", quoted, ease.Describe(), DidYouMean(ease.text, std::views::keys(known.all()))));
        }
        if (!track.keys.empty() && count != track.count) return Report(item.line, quoted + ": all values must be of one kind");
        // Equal times pass and make a sudden jump: of two keys at 1 s, the first is the goal up to
        // then and the second holds from 1 s on.
        if (!track.keys.empty() && key.time < track.keys.back().time) return Report(item.line, quoted + ": times must rise");
        if (key.time > length) Report(item.line, Format("{0} goes on to {1} s, the clip ends at {2} s", quoted, WriteJson(key.time), WriteJson(length)));
        track.count = count;
        track.switches = value.IsBool() || count == 0;
        track.keys.push_back(std::move(key));
    }
    if (track.keys.empty()) Report(member.line, quoted + " has no keys");
    else tracks.push_back(std::move(track));
}

void Clip::ReadEvent(const JsonValue& json) {
    if (json.items.size() < 2 || json.items.size() > 3 || !json.items[0].IsNumber() || !json.items[1].IsString())
        return Report(json.line, "expected [time, message] or [time, message, argument], found " + json.Describe());
    const float time = float(json.items[0].AsDouble());
    if (time > length) Report(json.line, Format("the event at {0} s comes after the clip's end at {1} s", WriteJson(time), WriteJson(length)));
    // An event goes behind those of the same time, so they keep the order of the file: events at
    // 1.2, 0.5 and 1.2 end up as 0.5, then the two at 1.2 as they were written.
    const auto place = std::upper_bound(events.begin(), events.end(), time, [](float wanted, const Event& event) { return wanted < event.time; });
    events.insert(place, {time, json.items[1].text, json.items.size() == 3 ? ToArgument(json.items[2]) : Argument(), json.line});
}

}  // namespace Engine
