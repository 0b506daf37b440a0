// A recorded motion: values over time for an object and those below it, and messages at their times.
// assets/clips/unit/MantisEnter.jsonc:
//   { "length": 1.6,                                                // "loop": true begins again
//     "tracks": { "scale": [[0, 0.7], [1.2, 1, "OutCubic"]],       // time, value, ease on the way there
//                 "/Gun.EmittingSystem.shotTrigger": [[0, false], [0.7, true]] },
//     "events": [[1.2, "FeedbackEffectEvent", { "useCameraShake": true }]] }   // time, message, argument
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/Ease.hpp"
#include "engine/core/JsonValue.hpp"
#include "engine/core/Math.hpp"
#include "engine/core/Message.hpp"
#include "engine/core/Mistakes.hpp"

namespace Engine {

class Clip {
public:
    struct Key {
        float time = 0;
        Vector4 value{0};
        Ease ease = Ease::Linear;
        JsonValue text;  // the value, in a track that isn't made of numbers
    };
    struct Track {
        std::string address;
        std::vector<Key> keys;
        int count = 0;          // how many numbers a value has; 0: it isn't made of numbers
        bool switches = false;  // the value jumps at each key instead of changing gradually
        int line = 0;

        Vector4 Evaluate(float time) const;
        const Key& KeyAt(float time) const;  // the last key whose time has come
    };
    struct Event {
        float time = 0;
        std::string message;
        Argument argument;  // a record is sent as JSON text
        int line = 0;
    };

    static std::shared_ptr<const Clip> Load(std::string_view name);  // "unit/MantisEnter"; null if there is none
    static std::vector<std::string> Names();

    const std::string& name() const { return name_; }  // the last part of its path, by which components play it
    const std::string& file() const { return file_; }
    float length = 1;
    bool isLooping = false;
    std::vector<Track> tracks;
    std::vector<Event> events;

private:
    void Read(const JsonValue& json);
    void ReadTrack(const JsonValue::Member& member);
    void ReadEvent(const JsonValue& json);
    void Report(int line, const std::string& what) const { ReportMistake({file_, line}, what); }

    std::string name_, file_;
};

}  // namespace Engine
