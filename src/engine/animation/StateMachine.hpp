// Plays the clips of a StateGraph: code sets parameters, and the graph says which state they lead to.
// A trigger is a parameter that is switched off again by the transition that it causes.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/ClipPose.hpp"
#include "engine/animation/StateGraph.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class StateMachine : public Component {
public:
    using ParameterType = StateGraph::ParameterType;

    // The state that a layer is in.
    struct StateInfo {
        int32_t nameHash = 0;  // Hash of its name
        float length = 0;      // in seconds
        float time = 0;        // since the state was entered, at its speed
    };

    std::shared_ptr<const StateGraph> graph;
    float speed = 1;
    bool unscaledTime = false;  // goes on while the game is paused
    FIELDS(graph, speed, unscaledTime)
    MESSAGES(SetTrigger, ResetTrigger)

    // A name that the graph doesn't have is logged once and does nothing.
    void SetFloat(std::string_view name, float value) { Set(name, ParameterType::Float, value); }
    void SetInteger(std::string_view name, int value) { Set(name, ParameterType::Int, float(value)); }
    void SetBool(std::string_view name, bool value) { Set(name, ParameterType::Bool, value); }
    void SetTrigger(std::string_view name) { Set(name, ParameterType::Trigger, 1); }
    void ResetTrigger(std::string_view name) { Set(name, ParameterType::Trigger, 0); }
    float Get(std::string_view name) const;
    const std::vector<StateGraph::Parameter>& parameters() const { return parameters_; }  // with their present values

    size_t layerCount() const { return layers_.size(); }
    StateInfo CurrentState(size_t layer = 0) const;
    static int32_t Hash(std::string_view text);

    static void UpdateAll();  // called by the frame loop

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override { SetUp(); }
    void OnEnable() override;
    void OnDisable() override;
    void CheckTemplate(FilePlace) override;

private:
    struct Layer {
        const StateGraph::Layer* graph = nullptr;
        size_t state = 0;
        float time = 0;
        std::vector<std::optional<ClipPose>> poses;  // one a state; those without a clip have none
        std::vector<Vector4> before;                 // the values at the moment when the state was entered: the fade starts from them
        float fade = 0;

        const StateGraph::State& current() const { return graph->states[state]; }
    };

    void SetUp();  // runs in Awake, or earlier if an object above sets parameters in its own Awake
    void Set(std::string_view name, ParameterType type, float value);
    void Advance(Layer& layer, float seconds);
    void TakeTransition(Layer& layer);

    std::vector<StateGraph::Parameter> parameters_;
    std::vector<Layer> layers_;
};

}  // namespace Engine
