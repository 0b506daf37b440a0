// Parameters to set on a state machine, as templates write them.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "battle/Names.hpp"
#include "engine/animation/StateGraph.hpp"
#include "engine/core/Record.hpp"

namespace Kestrune::Obj {

// Only the value field that fits type is read: with type Int, intValue 2 and floatValue 0.5, the
// state machine gets 2. A trigger needs none of them.
struct AnimatorCtrlParam {
    std::string name;
    StateGraph::ParameterType type = StateGraph::ParameterType::Trigger;
    float floatValue = 0;
    int32_t intValue = 0;
    bool boolValue = false;
    FIELDS(name, type, floatValue, intValue, boolValue)
};

struct AnimatorCtrlParamList {
    std::vector<AnimatorCtrlParam> m_Parameters;

    // An empty list leaves an AnimationParam without a clip name invalid.
    bool IsValid() const { return !m_Parameters.empty(); }
    void ApplyToAnimator(StateMachine& target) const;
    FIELDS(m_Parameters)
};

}  // namespace Kestrune::Obj
