// The battle's ultimate skill. The battle model makes it, the stage releases it, the fighter fires it.
#pragma once
#include <string>

#include "config/tables/BattleSkillData.hpp"

struct UltimateSkillData {
    const KRConfig::UltimateSkillDef* def = nullptr;
    float duration = 0;         // seconds
    float powerPoint = 0;       // 100 are needed
    std::string soundClipPath;  // filled at the release
};
