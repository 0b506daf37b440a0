/*
 * Sets a list of parameters on a state machine, each through the setter that fits its type.
 */
#include "battle/units/AnimatorCtrlParam.hpp"

#include "engine/animation/StateMachine.hpp"

namespace Kestrune::Obj {

void AnimatorCtrlParamList::ApplyToAnimator(StateMachine& target) const {
    using Type = StateGraph::ParameterType;
    // The list's order is kept, so of two entries with the same name and type the later one is set
    // last.
    for (const AnimatorCtrlParam& parameter : m_Parameters) {
        switch (parameter.type) {
            case Type::Trigger: target.SetTrigger(parameter.name); break;
            case Type::Int: target.SetInteger(parameter.name, parameter.intValue); break;
            case Type::Float: target.SetFloat(parameter.name, parameter.floatValue); break;
            case Type::Bool: target.SetBool(parameter.name, parameter.boolValue); break;
        }
    }
}

}  // namespace Kestrune::Obj
