// Stands beside a unit's Animation and passes the texts of its clips on to the unit.
#pragma once
#include <string>

#include "battle/units/BattleUnit.hpp"

namespace Kestrune::Obj {

class AnimationEventSender : public Component {
public:
    void AnimationEvent(const std::string& evtParam);
    void FeedbackEffectEvent(const std::string& evtParam);

private:
    Ref<BattleUnit> unit;
    FIELDS(unit)
    MESSAGES(AnimationEvent, FeedbackEffectEvent)
};

}  // namespace Kestrune::Obj
