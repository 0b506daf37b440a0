// The tables that follow curves, one function a theme; MakeTables.cpp calls them all.
#pragma once

namespace Tables {

void MakeFighters();
void MakeEquipment();
void MakeGrowth();
void MakeEnemies();
void MakeCards();
void MakeDrops();
void MakeStages();

}  // namespace Tables
