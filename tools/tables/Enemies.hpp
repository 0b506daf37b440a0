// Whom a fighter meets. The id is that of the unit's kind, by which missions count what flies, and of its body's values;
// id + 1 are the values of the parts that break off it.
#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

#include "config/tables/BattleAttribute.hpp"

namespace Tables {

struct Enemy {
    int32_t id;
    const char* unit;  // its template
    KRConfig::UnitBranch branch;
    int32_t dropWeight;  // its share in a wave's drops
    double hp, attack;   // at level 1
    double partHp = 0;   // 0: it has no parts
    bool stays = false;  // on the ground: where it stands, though a way leads on
};

constexpr int32_t anyBoss = 3900;  // missions count all bosses as one kind

const std::vector<Enemy>& AllEnemies();
const Enemy& EnemyCalled(std::string_view unit);

}  // namespace Tables
