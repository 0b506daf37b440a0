// What changed, bit by bit: the player's record says it with every change event, and listeners test the bits they need.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Enum.hpp"

namespace Kestrune::Data {

FLAGS(CoreDataChangeFlag, None = 0, StageProcess = 1, PlayerExp = 2, PlayerLevel = 4, StageReward = 8, FighterLevel = 16, FighterStar = 32, NewFighter = 64,
      FighterUsed = 128, All = 255)
FLAGS(ItemChangeFlag, None = 0, Star = 1, Diamond = 2, Energy = 4, EquipModules = 8, FighterModules = 16, ChestKey = 32, All = 255)
FLAGS(RunningDataChangeFlag, None = 0, EnergyAutoRecoverTime = 1, RemainFreeEnergyCount = 2, All = 255)
FLAGS(EquipDataChangedFlag, None = 0, Owned = 1, Used = 2, CompLevel = 4, Unused = 8, All = 255)
FLAGS(GemDataChangedFlag, None = 0, Owned = 1, Used = 2, Merge = 4, Unused = 8, All = 255)

// Red dots on the screens. All covers only the first eight.
FLAGS(ViewBadgeFlag, None = 0, EquipUpgrade = 1, EquipCompose = 2, TalentSkillUpgrade = 4, StageAchieve = 8, DailyGift = 16, ShopFreeChest = 32, Activity = 64,
      LuckyLottery = 128, DailyMission = 256, Fighter = 512, Gem = 1024, All = 255)

ENUM(EnergyAcquireWay, None, AutoRecover, Diamond, RewardedVideo)
ENUM(RewardType, None = 0, PlayerUpgrade = 10001, ForRate = 99001, ForGuide = 99002)

}  // namespace Kestrune::Data
