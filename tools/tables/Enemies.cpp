// The values of enemies at every level.
#include "Enemies.hpp"

#include <stdexcept>

#include "Curves.hpp"
#include "Table.hpp"
#include "Tables.hpp"
#include "config/UnitData.hpp"

namespace Tables {

namespace {

using enum UnitBranch;

const std::vector<Enemy> enemies{
    // Wasps
    {3010, "Midge", Air, 1, 60, 40},
    {3020, "Hornet", Air, 1, 110, 45},
    {3030, "Sickle", Air, 2, 160, 50},
    {3040, "Mantis", Air, 4, 520, 55, 160},
    {3050, "Moth", Air, 5, 700, 55},
    {3060, "Stag", Air, 12, 2600, 65, 700},
    // Hammers
    {3110, "Rivet", Air, 1, 80, 40},
    {3120, "Wedge", Air, 1, 150, 50},
    {3130, "Mallet", Air, 5, 800, 60, 260},
    {3140, "Bulwark", Air, 6, 1100, 55, 350},
    {3150, "Foundry", Air, 14, 3400, 65, 900},
    // Shards
    {3210, "Splinter", Air, 1, 70, 45},
    {3220, "Mote", Air, 1, 130, 45},
    {3230, "Prism", Air, 5, 650, 60},
    {3240, "Lancet", Air, 5, 750, 65, 220},
    {3250, "Diadem", Air, 14, 3000, 70, 800},
    // On land and water
    {3310, "GunTurret", Land, 2, 300, 50},
    {3320, "MissileTurret", Land, 3, 380, 60},
    {3330, "FlakTower", Land, 3, 520, 55},
    {3340, "Tank", Land, 2, 350, 55},
    {3350, "RocketTruck", Land, 2, 260, 60},
    {3360, "PatrolBoat", Land, 2, 300, 50},
    {3370, "Frigate", Land, 8, 1800, 60, 500},
    {3380, "Crab", Land, 10, 2400, 65, 600},
    // Bosses
    {3910, "Leviathan", Boss, 40, 12000, 75, 3000},
    {3920, "Scorpion", Boss, 40, 13000, 80, 2600},
    {3930, "Aurora", Boss, 40, 12500, 85, 2400},
    {3940, "Overseer", Boss, 40, 15000, 85, 3200},
};

constexpr int32_t fighterBody = 1, companion = 2;  // the player's; what they are worth comes from the hangar

void AddLevels(std::vector<UnitData::EntityLevel>& rows, int32_t id, double hp, double attack) {
    for (int i = 0; i < enemyLevels; ++i) rows.push_back({id, i + 1, int64_t(hp * enemyHp.At(i)), int32_t(attack * enemyAttack.At(i)), 0});
}

}  // namespace

const Enemy& EnemyCalled(std::string_view unit) {
    for (const Enemy& enemy : enemies)
        if (enemy.unit == unit) return enemy;
    throw std::invalid_argument("there is no enemy called " + std::string(unit));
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
