// What a StateMachine can do: states with clips, and when it goes from one to another. assets/statemachines/Door.jsonc:
//   { "parameters": { "Speed": 1.0, "Count": 0, "Open": false, "Knock": "trigger" },
//     "states": { "Closed": {}, "Opening": { "clip": "door/Open", "speed": 2 }, "Open": { "clip": "door/Swing" } },
//     "transitions": [
//       { "from": "Closed", "to": "Opening", "when": ["Open", "Speed > 0.5"] },   // all must hold; "!Open": Open is off
//       { "from": "Opening", "to": "Open", "after": 1, "fade": 0.2 },             // once the clip has played this often
//       { "to": "Closed", "when": "Knock" } ] }                                  // from anywhere
// The machine begins in the first state. Several layers run side by side: "layers": [ { "states": ..., "transitions": ... } ].
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/Clip.hpp"
#include "engine/core/Enum.hpp"

namespace Engine {

class StateGraph {
public:
    MEMBER_ENUM(ParameterType, Float = 1, Int = 3, Bool = 4, Trigger = 9)

    struct Parameter {
        std::string name;
        ParameterType type = ParameterType::Float;
        float value = 0;
    };
    struct Condition {
        size_t parameter = 0;
        enum class Test : uint8_t { Is, IsNot, Greater, Less } test = Test::IsNot;
        float value = 0;
        bool Holds(float present) const;
    };
    struct State {
        std::string name;
        std::shared_ptr<const Clip> clip;
        float speed = 1;
        float length = 0;  // in seconds, at its speed
    };
    struct Transition {
        std::optional<size_t> from;  // none: from any state except `to`
        size_t to = 0;
        std::vector<Condition> conditions;
        std::optional<float> after;
        float fade = 0;
    };
    struct Layer {
        std::vector<State> states;
        std::vector<Transition> transitions;
    };

    static std::shared_ptr<const StateGraph> Load(std::string_view name);
    static std::vector<std::string> Names();

    const std::string& file() const { return file_; }
    std::vector<Parameter> parameters;
    std::vector<Layer> layers;  // each has at least one state

private:
    void Read(const JsonValue& json);
    void ReadParameter(const JsonValue::Member& member);
    void ReadLayer(const JsonValue& json);
    void ReadState(Layer& layer, const JsonValue::Member& member);
    void ReadTransition(Layer& layer, const JsonValue& json);
    std::optional<size_t> FindState(const Layer& layer, const JsonValue& name);
    void ReadCondition(Transition& transition, const JsonValue& json);
    void Unknown(const JsonValue::Member& member, const std::vector<std::string_view>& known) const;
    void Report(int line, const std::string& what) const { ReportMistake({file_, line}, what); }

    std::string file_;
};

}  // namespace Engine
