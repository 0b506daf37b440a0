/*
 * Hands the text of an animation event unchanged to the unit's handler; while no unit is set, the
 * event is dropped.
 */
#include "battle/units/AnimationEventSender.hpp"

namespace Kestrune::Obj {

COMPONENT(AnimationEventSender, Component)

void AnimationEventSender::AnimationEvent(const std::string& evtParam) {
    if (unit) unit->HandleAnimationEvent(evtParam);
}

void AnimationEventSender::FeedbackEffectEvent(const std::string& evtParam) {
    if (unit) unit->HandleFeedbackEffectEvent(evtParam);
}

}  // namespace Kestrune::Obj
