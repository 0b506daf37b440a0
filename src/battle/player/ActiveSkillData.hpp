// An active skill of the fighter, with its button: it charges while the battle goes on.
#pragma once
#include <string>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"

namespace Kestrune::BattleCore {

ENUM(ActiveSkillId, BloodSucker = 1, Berserker, Phantom)

struct ActiveSkillData {
    ActiveSkillId id = ActiveSkillId::BloodSucker;
    bool enabled = false;  // whether it is offered now; it charges only then
    std::string activeIcon, deactiveIcon;
    float cd = 0;         // seconds to charge
    float cdElapsed = 0;  // charged so far

    bool isCharged() const { return cdElapsed >= cd; }
};

}  // namespace Kestrune::BattleCore
