// Why a rewarded video is offered. Its reward comes only when the video's end is reported.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Enum.hpp"

namespace Kestrune {

ENUM(AdPoint, None, FreeEnergy, RefreshSkillReward, Revival, FreeEquipment, DoubleOfflineReward, DoubleBattleReward, SurpAllBattleReward, DoubleStageReward,
     DoublePlayerUpgradeReward, DailyGiftStar, DailyGiftResource, DailyGiftDiamond, SevenDaysLogin, BattleStarShop, FreeEquipMat, FreeFighterMat, FreeGemBox)

}  // namespace Kestrune
