/*
 * Reads state machines from JSON files into layers of states and transitions, and tests their
 * conditions. Load goes through a cache; on a miss it builds a graph and lets Read fill it from
 * the top down. Parameters are read before layers, and a layer's states before its transitions,
 * because conditions and transitions store indexes into those lists. Mistakes inside a file are
 * reported with their line, and reading goes on with the rest.
 */
#include "engine/animation/StateGraph.hpp"

#include <algorithm>
#include <charconv>

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Trim.hpp"

namespace Engine {

namespace {

ForgettingCache<const StateGraph> graphs;

}  // namespace

// Compares exactly and strictly: with a value of 0.5, a present 0.5 satisfies Is, but neither
// Greater nor Less.
bool StateGraph::Condition::Holds(float present) const {
    switch (test) {
        case Test::Is: return present == value;
        case Test::IsNot: return present != value;
        case Test::Greater: return present > value;
        default: return present < value;
    }
}

std::shared_ptr<const StateGraph> StateGraph::Load(std::string_view name) {
    return graphs.Get(name, [](std::string_view wanted) {
        const auto graph = std::make_shared<StateGraph>();
        graph->file_ = "statemachines/" + std::string(wanted) + ".jsonc";
        // A file that can't be read gives null instead of an empty graph.
        return ReadJsonFile(graph->file_, [&](const JsonValue& json) { graph->Read(json); }) ? graph : nullptr;
    });
}

std::vector<std::string> StateGraph::Names() { return Assets::List("statemachines/", ".jsonc"); }

void StateGraph::Unknown(const JsonValue::Member& member, const std::vector<std::string_view>& known) const {
    Report(member.line, "unknown " + Quoted(member.name) + DidYouMean(member.name, known));
}

void StateGraph::Read(const JsonValue& json) {
    // Has to come first: ReadCondition looks parameters up by name and reports those not yet in
    // the list.
    if (const JsonValue* all = json.Find("parameters"))
        for (const JsonValue::Member& member : all->members) ReadParameter(member);
    for (const JsonValue::Member& member : json.members)
        if (member.name != "parameters" && member.name != "layers" && member.name != "states" && member.name != "transitions")
            Unknown(member, {"parameters", "layers", "states", "transitions"});
    // Without "layers" the file itself serves as the one layer, so its "states" and "transitions"
    // stand at the top. With "layers", those two at the top are not read.
    if (const JsonValue* several = json.Find("layers")) std::for_each(several->items.begin(), several->items.end(), [this](const JsonValue& layer) { ReadLayer(layer); });
    else ReadLayer(json);
}

// The type follows from how the start value is written. Whole numbers are tested before numbers in
// general, or an Int would end up as a Float. A value that fits nothing is reported, yet the
// parameter is kept as a Float, so conditions that name it still find it.
void StateGraph::ReadParameter(const JsonValue::Member& member) {
    const JsonValue& value = member.value;
    ParameterType type = ParameterType::Float;
    if (value.IsBool()) type = ParameterType::Bool;
    else if (value.IsWhole()) type = ParameterType::Int;
    else if (value.text == "trigger") type = ParameterType::Trigger;
    else if (!value.IsNumber()) Report(member.line, Format("{0}: expected 1.0, 1, true or \"trigger\", found {1}", Quoted(member.name), value.Describe()));
    parameters.push_back({member.name, type, float(value.AsDouble())});
}

void StateGraph::ReadLayer(const JsonValue& json) {
    Layer layer;
    if (const JsonValue* states = json.Find("states"))
        for (const JsonValue::Member& member : states->members) ReadState(layer, member);
    if (const JsonValue* transitions = json.Find("transitions"))
        for (const JsonValue& item : transitions->items) ReadTransition(layer, item);
    // A layer without states is reported and left out, so each layer in the list has at least one.
    if (layer.states.empty()) Report(json.line, "a state machine needs \"states\"");
    else layers.push_back(std::move(layer));
}

void StateGraph::ReadState(Layer& layer, const JsonValue::Member& member) {
    State state{.name = member.name, .clip = nullptr};
    for (const JsonValue::Member& part : member.value.members) {
        if (part.name == "clip") {
            state.clip = Clip::Load(part.value.text);
            if (!state.clip) Report(part.line, "no Clip " + part.value.Describe() + DidYouMean(part.value.text, Clip::Names()));
        } else if (part.name == "speed") state.speed = float(part.value.AsDouble());
        else if (part.name == "length") state.length = float(part.value.AsDouble());
        else Unknown(part, {"clip", "speed", "length"});
    }
    // Done after the loop, since "speed" may stand before or after "clip". A clip of 2 seconds at
    // speed -2 gives a length of 1. This replaces a "length" from the file, which counts only
    // without a clip or at speed 0, where the division would fail.
    if (state.clip && state.speed != 0) state.length = state.clip->length / std::abs(state.speed);
    layer.states.push_back(std::move(state));
}

// Returns an index, not a pointer, so it stays right when the layer is moved into the list. Of
// several states with the same name the first is found. A failure is reported here, so callers
// need no message of their own.
std::optional<size_t> StateGraph::FindState(const Layer& layer, const JsonValue& name) {
    for (size_t i = 0; i < layer.states.size(); ++i)
        if (layer.states[i].name == name.text) return i;
    Report(name.line, "no state " + name.Describe() + DidYouMean(name.text, layer.states, &State::name));
    return std::nullopt;
}

void StateGraph::ReadTransition(Layer& layer, const JsonValue& json) {
    Transition transition;
    const JsonValue *from = json.Find("from"), *to = json.Find("to");
    if (!to) return Report(json.line, "a transition needs \"to\"");
    const std::optional<size_t> target = FindState(layer, *to);
    // Both names are looked up before either result is tested, so one pass reports both mistakes.
    if (from) transition.from = FindState(layer, *from);
    // An absent "from" is allowed and leaves transition.from empty. A "from" that names no state
    // must not look the same, so that transition is dropped.
    if (!target || (from && !transition.from)) return;
    transition.to = *target;
    for (const JsonValue::Member& part : json.members) {
        if (part.name == "from" || part.name == "to") continue;
        if (part.name == "after") transition.after = float(part.value.AsDouble());
        else if (part.name == "fade") transition.fade = float(part.value.AsDouble());
        else if (part.name != "when") Unknown(part, {"from", "to", "when", "after", "fade"});
        else if (part.value.IsArray()) std::for_each(part.value.items.begin(), part.value.items.end(), [&](const JsonValue& item) { ReadCondition(transition, item); });
        else ReadCondition(transition, part.value);
    }
    // Conditions that could not be read were not added. If none is left and there is no "after",
    // nothing would say when to change state, so the transition is dropped.
    if (transition.conditions.empty() && !transition.after) Report(json.line, "a transition needs \"when\" or \"after\"");
    else layer.transitions.push_back(std::move(transition));
}

// "Open", "!Open", "Speed > 0.5", "Speed < 2", "Count == 3", "Count != 3"
void StateGraph::ReadCondition(Transition& transition, const JsonValue& json) {
    // The text is cut down step by step until only the parameter's name is left for the search at
    // the end. Each early return reports the mistake and adds no condition.
    std::string_view text = Trim(json.text);
    Condition condition;
    if (text.starts_with('!')) {
        text.remove_prefix(1);
        // Without a number in the text, condition.value keeps its initial value, and "!Open" holds
        // while the parameter equals it.
        condition.test = Condition::Test::Is;
    }
    // The sign is the first run of these characters, so "Count != 3" splits into "Count", "!=" and
    // "3". A leading ! has been removed by now and can't be taken for it.
    if (const size_t sign = text.find_first_of("<>=!"); sign != text.npos) {
        const std::string_view number = Trim(text.substr(text.find_first_not_of("<>=!", sign)));
        const std::string_view test = Trim(text.substr(sign, text.find_first_not_of("<>=!", sign) - sign));
        const auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), condition.value);
        // from_chars stops at the first character that doesn't fit, so the end is compared too:
        // "3x" is no number. It doesn't skip leading spaces either, hence the Trim above.
        const bool isNumber = error == std::errc() && end == number.data() + number.size();
        if (test == ">") condition.test = Condition::Test::Greater;
        else if (test == "<") condition.test = Condition::Test::Less;
        else if (test == "==") condition.test = Condition::Test::Is;
        else if (test == "!=") condition.test = Condition::Test::IsNot;
        else return Report(json.line, "expected <, >, == or != in " + json.Describe());
        if (!isNumber) return Report(json.line, "expected a number in " + json.Describe());
        text = Trim(text.substr(0, sign));
    }
    const auto found = std::ranges::find(parameters, text, &Parameter::name);
    if (found == parameters.end()) return Report(json.line, "no parameter " + Quoted(text) + DidYouMean(text, parameters, &Parameter::name));
    // Kept as an index, because the address of a parameter could change while the vector grows.
    condition.parameter = size_t(found - parameters.begin());
    transition.conditions.push_back(condition);
}

}  // namespace Engine
