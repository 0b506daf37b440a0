// The values of enemies at every level.
#include "Enemies.hpp"

#include <stdexcept>

#include "Curves.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/tables/UnitData.hpp"
#include "engine/core/Mistakes.hpp"

namespace Tables {

namespace {

using enum UnitBranch;

constexpr bool stays = true;

// Whoever can wait at the end of a stage weighs most: what falls there is for the victor, and some of the companions get away.
const std::vector<Enemy> enemies{
    // Wasps
    {3010, "Midge", Air, 1, 30, 36},
    {3020, "Hornet", Air, 1, 30, 38},
    {3030, "Sickle", Air, 2, 46, 50},
    {3040, "Mantis", Air, 4, 200, 44, 120},
    {3050, "Moth", Air, 8, 380, 48},
    {3060, "Stag", Air, 40, 900, 38, 260},
    {3070, "MantisQueen", Air, 40, 100, 44, 100},
    {3080, "Jackdaw", Air, 40, 1000, 40, 900},
    // Hammers. From here on enemies come with more guns, so each shot weighs less. Small ones weigh more: they ram whoever stands still
    {3110, "Rivet", Air, 1, 28, 60},
    {3120, "Wedge", Air, 1, 34, 50},
    {3130, "Mallet", Air, 8, 320, 36, 200},
    {3140, "Bulwark", Air, 8, 440, 34, 180},
    {3150, "Foundry", Air, 40, 1100, 38, 300},
    {3160, "Harrow", Air, 40, 1700, 50, 1200},
    {3470, "Burr", Air, 1, 70, 60},
    // Shards
    {3210, "Splinter", Air, 1, 30, 40},
    {3220, "Mote", Air, 1, 48, 40},
    {3230, "Prism", Air, 8, 420, 30},
    {3240, "Lancet", Air, 5, 320, 20, 180},
    {3250, "Diadem", Air, 40, 950, 34, 220},
    {3260, "Geode", Air, 4, 260, 36, 70},
    {3270, "Loom", Air, 40, 750, 13, 420},
    // Night patrol, and two that serve everywhere
    {3410, "Aegis", Air, 12, 200, 25, 700},
    {3420, "Heron", Air, 3, 200, 30},
    {3430, "Yoke", Air, 6, 220, 25, 280},
    {3440, "Magpie", Air, 10, 190, 22},
    {3450, "Sower", Air, 5, 150, 14},
    {3460, "Roost", Air, 40, 1000, 42, 240},
    {3480, "Reaper", Air, 40, 850, 38, 420},
    // On land and water: many, and they shoot at whoever has his hands full. What flies is what a stage is about: it hits harder
    {3310, "GunTurret", Land, 2, 220, 6, 0, stays},
    {3320, "MissileTurret", Land, 3, 280, 6, 0, stays},
    {3330, "FlakTower", Land, 3, 380, 6, 0, stays},
    {3340, "Tank", Land, 2, 260, 6},
    {3350, "RocketTruck", Land, 2, 200, 6},
    {3360, "PatrolBoat", Land, 2, 220, 6},
    {3370, "Frigate", Land, 8, 900, 7, 250},
    {3380, "Crab", Land, 10, 1000, 8},
    {3390, "Warden", Land, 10, 1300, 8, 0, stays},
    {3510, "Hauler", Land, 8, 450, 3, 250},
    {3520, "Beacon", Land, 3, 440, 5, 0, stays},
    // Bosses
    {3910, "Leviathan", Boss, 40, 1400, 54, 360},
    {3920, "Scorpion", Boss, 40, 1500, 43, 340},
    {3930, "Aurora", Boss, 40, 1700, 38, 340},
    {3940, "Overseer", Boss, 40, 1700, 42, 560},
    {3950, "Gemini", Boss, 40, 1350, 36, 480},
    {3960, "Citadel", Boss, 40, 1700, 42, 300},
};

constexpr int32_t fighterBody = 1, companion = 2;  // the player's; what they are worth comes from the hangar

void AddLevels(std::vector<UnitData::EntityLevel>& rows, int32_t id, double hp, double attack) {
    for (int i = 0; i < enemyLevels; ++i) rows.push_back({id, i + 1, int64_t(hp * enemyHp.At(i)), int32_t(attack * enemyAttack.At(i)), 0});
}

}  // namespace

const std::vector<Enemy>& AllEnemies() { return enemies; }

const Enemy& EnemyCalled(std::string_view unit, int line) {
    for (const Enemy& enemy : enemies)
        if (enemy.unit == unit) return enemy;
    const std::string place = line ? "tools/tables/Campaign.cpp:" + std::to_string(line) + ": " : "";
    throw std::invalid_argument(place + "there is no enemy " + Quoted(unit) + " in Enemies.cpp" + DidYouMean(unit, enemies, &Enemy::unit));
}

void MakeEnemies() {
    std::vector<UnitData::EntityProperty> properties{{fighterBody, 1}, {companion, 1}};
    std::vector<UnitData::EntityLevel> levels{{fighterBody, 1, 100, 0, 0}, {companion, 1, 1, 0, 0}};
    for (const Enemy& enemy : enemies) {
        properties.push_back({enemy.id, enemy.dropWeight});
        AddLevels(levels, enemy.id, enemy.hp, enemy.attack);
        if (enemy.partHp == 0) continue;
        properties.push_back({enemy.id + 1, enemy.dropWeight / 4});
        AddLevels(levels, enemy.id + 1, enemy.partHp, enemy.attack);
    }
    Save("entity_property", properties);
    Save("entity_property_levels", levels);
}

}  // namespace Tables
