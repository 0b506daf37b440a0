// The enemies. An enemy's id stands for its kind, by which missions count it, and for the values of its body; id + 1 stands for
// the values of the parts that break off.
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
    bool stays = false;  // a ground unit that stays where it stands, even if a way leads on
};

constexpr int32_t anyBoss = 3900;  // missions count all bosses as one kind

const std::vector<Enemy>& AllEnemies();
const Enemy& EnemyCalled(std::string_view unit, int line = 0);  // line: of Campaign.cpp, for the message

}  // namespace Tables
