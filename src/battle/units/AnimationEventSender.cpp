#include "battle/units/AnimationEventSender.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(AnimationEventSender, Component)

void AnimationEventSender::AnimationEvent(const std::string& evtParam) { /* NOT BUILT YET */
    throw std::logic_error("AnimationEventSender::AnimationEvent");
}
void AnimationEventSender::FeedbackEffectEvent(const std::string& evtParam) { /* NOT BUILT YET */
    throw std::logic_error("AnimationEventSender::FeedbackEffectEvent");
}

}  // namespace Kestrune::Obj
