/*
 * Leads each machine through the states of its graph and poses its object with their clips. SetUp
 * copies the graph's parameters and builds the layers; UpdateAll then walks the active machines
 * once a frame. For each layer, Advance lets TakeTransition change the state, counts the time and
 * applies the clip. The layers of a machine share one set of parameters and point into the graph,
 * so the graph must outlive them.
 */
#include "engine/animation/StateMachine.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"

namespace Engine {

COMPONENT(StateMachine, Component)

namespace {

std::vector<Ref<StateMachine>> activeMachines;  // null: no longer active

}  // namespace

void StateMachine::SetUp() {
    // Later calls find the layers built and return, so a value set before Awake isn't overwritten
    // by it.
    if (!graph || !layers_.empty()) return;
    parameters_ = graph->parameters;
    for (const StateGraph::Layer& description : graph->layers) {
        Layer& layer = layers_.emplace_back();
        layer.graph = &description;
        for (const StateGraph::State& state : description.states) {
            layer.poses.emplace_back();
            if (state.clip) layer.poses.back().emplace(state.clip, object());
        }
    }
}

void StateMachine::OnEnable() { activeMachines.push_back(this); }

void StateMachine::OnDisable() {
    const auto found = std::find(activeMachines.begin(), activeMachines.end(), this);
    // Cleared, not erased, because UpdateAll may be walking the list by index at this moment.
    if (found != activeMachines.end()) *found = nullptr;
}

// --- Parameters --------------------------------------------------------------------------------------

void StateMachine::Set(std::string_view name, ParameterType type, float value) {
    SetUp();
    for (StateGraph::Parameter& parameter : parameters_) {
        if (parameter.name != name || parameter.type != type) continue;
        parameter.value = value;
        return;
    }
    if (graph) ReportMistake({graph->file(), 1}, Format("no parameter \"{0}\" of type {1}", name, NameOf(type)));
}

float StateMachine::Get(std::string_view name) const {
    const auto found = std::find_if(parameters_.begin(), parameters_.end(), [name](const StateGraph::Parameter& parameter) { return parameter.name == name; });
    return found == parameters_.end() ? 0 : found->value;
}

// --- States ------------------------------------------------------------------------------------------

int32_t StateMachine::Hash(std::string_view text) {
    uint32_t hash = 2166136261u;
    // This is FNV-1a. The cast gives bytes above 127 the same hash whether char is signed or not,
    // and unsigned numbers may wrap.
    for (const char c : text) hash = (hash ^ uint8_t(c)) * 16777619u;
    return int32_t(hash);
}

StateMachine::StateInfo StateMachine::CurrentState(size_t index) const {
    if (index >= layers_.size()) return {};
    const Layer& layer = layers_[index];
    return {Hash(layer.current().name), layer.current().length, layer.time};
}

void StateMachine::UpdateAll() {
    // Machines enabled during the walk lie beyond count and wait for the next frame. The Ref is a
    // copy, as the list may grow, and is tested before each layer because an event may destroy the
    // machine.
    for (size_t i = 0, count = activeMachines.size(); i < count; ++i)
        if (const Ref<StateMachine> machine = activeMachines[i])
            for (size_t layer = 0; machine && layer < machine->layers_.size(); ++layer)
                machine->Advance(machine->layers_[layer], machine->unscaledTime ? Time::unscaledDeltaTime() : Time::deltaTime());
    std::erase_if(activeMachines, [](const Ref<StateMachine>& machine) { return !machine; });
}

void StateMachine::Advance(Layer& layer, float seconds) {
    // Comes first, so that this frame's seconds count for the new state and its events are sent
    // from time 0.
    TakeTransition(layer);
    const float before = layer.time;
    layer.time += seconds * speed;
    if (!layer.poses[layer.state]) return;
    const ClipPose& pose = *layer.poses[layer.state];
    const float share = layer.fade > 0 ? std::min(1.0f, layer.time / layer.fade) : 1;
    // The time of the clip: backwards from its end where the state's speed is negative.
    const auto clipTime = [&](float time) {
        // In a clip of 2 seconds, a time of 0.5 gives 1 at speed 2, and 2 - 0.5 = 1.5 at speed -1.
        // Without looping it stops at the end, or at 0 when running backwards.
        const float played = time * std::abs(layer.current().speed), length = pose.clip().length;
        const float shown = pose.clip().isLooping ? played : std::min(played, length);
        return layer.current().speed < 0 ? length - shown : shown;
    };
    const float now = clipTime(layer.time);
    pose.Apply(now, share, layer.before);
    pose.SendEvents(clipTime(before), now);
}

void StateMachine::TakeTransition(Layer& layer) {
    const auto isDue = [&](const StateGraph::Transition& transition) {
        // A transition from anywhere is not due in its own goal, or it would enter that state
        // again each frame while its conditions hold.
        if (transition.from ? *transition.from != layer.state : transition.to == layer.state) return false;
        if (transition.after && layer.time < *transition.after * layer.current().length) return false;
        return std::all_of(transition.conditions.begin(), transition.conditions.end(),
                           [&](const StateGraph::Condition& condition) { return condition.Holds(parameters_[condition.parameter].value); });
    };
    const auto due = std::find_if(layer.graph->transitions.begin(), layer.graph->transitions.end(), isDue);
    if (due == layer.graph->transitions.end()) return;
    // Only the triggers of the transition taken are switched off; others wait. As layers share
    // parameters and advance in order, a trigger used by layer 0 is already off for layer 1.
    for (const StateGraph::Condition& condition : due->conditions)
        if (parameters_[condition.parameter].type == ParameterType::Trigger) parameters_[condition.parameter].value = 0;
    layer.state = due->to;
    layer.time = 0;
    layer.fade = due->fade;
    layer.before.clear();
    // Read through the new state's pose, not the old one's, so the values are those that the new
    // clip is about to change.
    if (layer.fade > 0 && layer.poses[layer.state]) layer.before = layer.poses[layer.state]->Read();
}

void StateMachine::CheckTemplate(FilePlace) {
    if (!graph) return;
    for (const StateGraph::Layer& layer : graph->layers)
        for (const StateGraph::State& state : layer.states)
            if (state.clip) ClipPose::Check(*state.clip, object());
}

}  // namespace Engine
