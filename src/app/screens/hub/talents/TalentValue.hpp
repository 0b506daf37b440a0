// How a talent is shown: its value as a text, its pictures by rating.
#pragma once
#include <memory>
#include <string>

#include "config/Names.hpp"
#include "config/tables/TalentConfig.hpp"
#include "engine/graphics/Sprite.hpp"

namespace Kestrune {

struct TalentValue {
    static float At(const TalentSkillTemplate& skill, const AttributeLevel* level);  // 0 before the first level
    static std::string GetAddValueStr(int32_t skillId, float value);                 // "+46", "+12%"

    static std::shared_ptr<const Engine::Sprite> Icon(const TalentSkillTemplate& skill, bool isLearnt);
    static std::shared_ptr<const Engine::Sprite> Background(const TalentSkillTemplate& skill);
};

}  // namespace Kestrune
