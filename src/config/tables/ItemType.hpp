// The kinds of things that a player can own, pay or get.
#pragma once
#include "engine/core/Enum.hpp"

namespace KRConfig {

// Countable items. An item's type isn't its id: the id is the number of its row in the item table (see ItemUtil).
ENUM(ItemType, None = -999, Money = -1, Exp = 0, Star = 1, Energy = 2, BattleStar = 4, Reward = 5, PlayerExp = 6, Equipment = 7, MainModule = 8, AssistModule = 9,
     MissileModule = 10, ArmorModule = 11, UVAModule = 12, RecoverHp = 13, Diamond = 14, USModule = 15, USPower = 16, FighterModule = 19, FighterStarModule = 20,
     EquipmentModules = 21, ChestKey1 = 22, ChestKey2 = 23, ChestKey3 = 24, ChestKey4 = 25, Gem = 26, ChestKey5 = 27, FighterPiece1 = 101, FighterPiece2 = 102,
     FighterPiece3 = 103, FighterPiece4 = 104, FighterPiece5 = 105, FighterPiece6 = 106, FighterPiece7 = 107, FighterPiece8 = 108, FighterPiece9 = 109,
     FighterPiece10 = 110, FighterPiece11 = 111, FighterPiece12 = 112, FighterPiece13 = 113, FighterPiece14 = 114)

// What a reward is.
ENUM(SuperiorItemType, None, Item, Equip, Fighter, Gem)

}  // namespace KRConfig
