// What falls, and how much of it.
#include "Drops.hpp"

#include <algorithm>
#include <cmath>

#include "Curves.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/tables/BaseConfig.hpp"

namespace Tables {

namespace {

struct Thing {
    int32_t weight;
    int32_t item;  // a row of item_def
    int32_t least, most;
    int32_t piece = 0, gem = 0;  // in place of an item
};

constexpr int32_t star = 1, bigStar = 30;  // worth 10 and 100
constexpr int32_t exp = 1000, playerExp = 6, battleStar = 4, card = 5, repair = 13, diamond = 14, ultimatePower = 16, fighterModule = 19, fighterStarModule = 20;

// A wave's stars by the level of its enemies, in steps of a few levels. A victory should pay a good part of the next upgrade.
constexpr Curve slowStars{150, 1.045}, quickStars{2.1, 1.155};
double StarsOfWave(double level) { return slowStars.At(level) + quickStars.At(level); }
constexpr int levelsInStep = 3, starSteps = enemyLevels / levelsInStep, mostSmallStars = 30;
constexpr int32_t dropStars = 100, dropBigStars = 200, sureStars = 300;  // plus the step

std::vector<ItemDropConf> drops;
std::vector<ItemDropConfGroup> groups;

void Add(int32_t id, float chance, const std::vector<Thing>& things) {
    ItemDropConfGroup& group = groups.emplace_back(ItemDropConfGroup{.id = id, .dropProb = chance, .DropID = {}});
    for (const Thing& thing : things) {
        drops.push_back({.id = int32_t(drops.size()) + 1,
                         .dropWeight = thing.weight,
                         .itemId = thing.item,
                         .equipId = thing.piece,
                         .gemId = thing.gem,
                         .countMin = thing.least,
                         .countMax = thing.most});
        group.DropID.push_back(drops.back().id);
    }
}

// Parts for each kind of equipment; flights also bring those of the fighter.
std::vector<Thing> Modules(int32_t least, int32_t most, int32_t weightOfFighter) {
    std::vector<Thing> things{{20, 8, least, most}, {15, 9, least, most}, {15, 10, least, most}, {15, 11, least, most}, {10, 12, least, most}, {8, 15, least, most}};
    if (weightOfFighter) things.push_back({weightOfFighter, fighterModule, least, most});
    return things;
}

std::vector<Thing> Gems(int32_t level) {
    std::vector<Thing> things;
    for (int32_t kind = 1; kind <= 6; ++kind) things.push_back({10, 0, 1, 1, 0, 10 * kind + level});
    return things;
}

std::vector<Thing> Pieces(const std::vector<std::pair<int32_t, int32_t>>& weights) {
    std::vector<Thing> things;
    for (const auto& [piece, weight] : weights) things.push_back({weight, 0, 1, 1, piece});
    return things;
}

void AddStars() {
    for (int32_t step = 0; step < starSteps; ++step) {
        const double stars = StarsOfWave(step * levelsInStep) / 10;
        const int32_t big = std::max(0, int32_t(std::ceil((stars - mostSmallStars) / 10))), small = int32_t(stars) - 10 * big;
        Add(dropStars + step, 1, {{10, star, small - small / 8, small + small / 8}});
        if (big) Add(dropBigStars + step, 1, {{10, bigStar, big, big}});
        const int32_t ofSweep = RoundPrice(25 * stars);
        Add(sureStars + step, 1, {{10, star, ofSweep * 9 / 10, ofSweep * 11 / 10}});
    }
}

// The harder an event, the better its gems, and the more parts.
void AddEventLoot() {
    struct Difficulty {
        int32_t gemLevel;
        float gemChance;
        int32_t parts;
    };
    constexpr Difficulty difficulties[]{{1, 0.3f, 3}, {1, 0.4f, 6}, {1, 0.6f, 10}, {2, 0.35f, 16}, {2, 0.55f, 25}, {3, 0.35f, 40}};
    for (int32_t i = 0; const auto& [gemLevel, gemChance, parts] : difficulties) {
        Add(dropGems + i, gemChance, Gems(gemLevel));
        Add(sureGems + i, 1, Gems(gemLevel));
        Add(dropParts + i, 0.5f, Modules(parts - parts / 3, parts + parts / 3, 35));
        Add(sureParts + i, 1, Modules(parts - parts / 3, parts + parts / 3, 35));
        ++i;
    }
}

}  // namespace

std::vector<int32_t> StarDrops(int level) {
    const int32_t step = std::min(level / levelsInStep, starSteps - 1);
    if (StarsOfWave(step * levelsInStep) / 10 <= mostSmallStars) return {dropStars + step};
    return {dropStars + step, dropBigStars + step};
}

int32_t StarsOfSweep(int level) { return sureStars + std::min(level / levelsInStep, starSteps - 1); }

void MakeDrops() {
    Add(dropExp, 1, {{10, exp, 70, 90}});
    Add(dropPlayerExp, 1, {{10, playerExp, 12, 18}});
    Add(dropUltimate, 1, {{10, ultimatePower, 300, 360}});
    Add(dropHeal, 0.5f, {{10, repair, 1, 1}});
    Add(dropCard, 0.15f, {{10, card, 1, 1}});
    Add(dropModules, 0.5f, Modules(2, 4, 35));
    Add(dropEquipment, 0.5f, Pieces({{101, 20}, {102, 15}, {111, 18}, {112, 12}, {120, 18}, {121, 12}, {131, 10}, {141, 15}, {142, 8}, {151, 6}, {161, 6}}));
    Add(dropGem, 0.15f, Gems(1));
    Add(dropBattleStars, 1, {{10, battleStar, 12, 18}});
    Add(dropBossLoot, 1, {{20, fighterStarModule, 3, 6}, {20, fighterModule, 8, 16}, {20, 101, 1, 3}, {10, 105, 1, 3}, {8, 107, 1, 3}, {7, 108, 1, 3}});
    Add(dropLandStars, 1, {{10, star, 1, 2}});
    Add(dropLandHeal, 0.05f, {{10, repair, 1, 1}});
    Add(sureModules, 1, Modules(2, 4, 35));
    Add(dropLandBattleStars, 1, {{10, battleStar, 1, 2}});
    Add(ratingReward, 1, {{10, diamond, 50, 51}});
    Add(dropSpecial, 0.6f, Pieces({{103, 20}, {104, 20}, {113, 14}, {122, 10}, {123, 10}, {132, 12}, {143, 10}, {152, 6}, {162, 6}}));
    Add(dropRare, 0.6f, Pieces({{105, 15}, {106, 15}, {114, 8}, {115, 8}, {124, 8}, {125, 8}, {133, 8}, {134, 8}, {144, 10}, {153, 5}, {163, 5}}));
    Add(sureStarModules, 1, {{10, fighterStarModule, 1, 3}});
    Add(giftModules, 1, Modules(5, 11, 0));
    Add(sureFighterModules, 1, {{10, fighterModule, 8, 16}});
    Add(giftDiamonds, 1, {{10, diamond, 10, 21}});
    Add(giftKeys, 0.2f, {{30, 22, 1, 1}, {20, 24, 1, 1}, {20, 25, 1, 1}, {10, 27, 1, 1}});
    AddEventLoot();
    AddStars();
    Add(dropLittlePlayerExp, 1, {{10, playerExp, 1, 2}});
    Save("item_drop_def", drops);
    Save("item_drop_group", groups);
}

}  // namespace Tables
