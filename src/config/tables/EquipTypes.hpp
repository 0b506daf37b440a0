// The fighter's weapon parts, the places that equipment goes to, and its kinds.
#pragma once
#include "engine/core/Enum.hpp"

namespace KRConfig {

ENUM(EmittingPartType, Main, Sub, Assist, Missile, Unused, UAV_L, UAV_R, Armor, UltimateLaser, UltimateBomb)
inline constexpr int32_t emittingPartTypeCount = 10;

ENUM(UltimateSkillId, None, Laser, MegaBomb)

namespace EquipData {

ENUM(PlaceId, Unknown, Main, Assistant, Missile, Armor, UAV_L, UAV_R, UltimateSkill)
ENUM(CompType, Unknown, MainGun, AssistantGun, Missile, UAV, Armor, UltimateSkill)

}  // namespace EquipData
}  // namespace KRConfig
