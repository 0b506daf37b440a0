// What waves, bosses, sweeps and gifts drop, as groups of which one thing comes at a time (item_drop_group).
#pragma once
#include <cstdint>
#include <vector>

namespace Tables {

constexpr int32_t dropExp = 1, dropPlayerExp = 2, dropUltimate = 3, dropLittlePlayerExp = 4, dropHeal = 5, dropCard = 6, dropModules = 7, dropEquipment = 8, dropGem = 9,
                  dropBattleStars = 10, dropBossLoot = 11, dropLandStars = 12, dropLandHeal = 13, sureModules = 18, dropLandBattleStars = 19, ratingReward = 20,
                  dropSpecial = 21, dropRare = 22, sureStarModules = 23, giftModules = 31, sureFighterModules = 32, giftDiamonds = 33, giftKeys = 34;

// The drops of events: add the event's difficulty, from 0.
constexpr int32_t dropGems = 40, sureGems = 50, dropParts = 60, sureParts = 70;

// Stars by the level of the enemies who drop them. A sweep brings a third of what a flight does.
std::vector<int32_t> StarDrops(int level);  // of a wave
int32_t StarsOfSweep(int level);

}  // namespace Tables
