// Writes the tables that follow curves into assets/config. Other tables are written by hand.
#include <cstdio>
#include <exception>

#include "Tables.hpp"

int main() {
    try {
        Tables::MakeFighters();
        Tables::MakeEquipment();
        Tables::MakeGrowth();
        Tables::MakeEnemies();
        Tables::MakeCards();
        Tables::MakeDrops();
        Tables::MakeStages();
    } catch (const std::exception& error) {
        std::fprintf(stderr, "make-tables: %s\n", error.what());
        return 1;
    }
}
