// Why a rewarded video is offered. Its reward comes only when the video's end is reported.
#pragma once
#include "engine/core/Enum.hpp"
#include "foundation/Names.hpp"

namespace Kestrune {

ENUM(AdPoint, None, FreeEnergy, RefreshSkillReward, Revival, FreeEquipment, DoubleOfflineReward, DoubleBattleReward, SurpAllBattleReward, DoubleStageReward,
     DoublePlayerUpgradeReward, DailyGiftStar, DailyGiftResource, DailyGiftDiamond, SevenDaysLogin, BattleStarShop, FreeEquipMat, FreeFighterMat, FreeGemBox)

}  // namespace Kestrune
