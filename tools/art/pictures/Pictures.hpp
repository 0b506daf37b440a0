// Everything that make-pictures draws, one function a sheet; main.cpp calls them all.
#pragma once
#include "Parts.hpp"

namespace Art {

void DrawSkin(Sheet& sheet);
void DrawItems(Sheet& sheet);
void DrawEquipment(Sheet& sheet);
void DrawSkillCards(Sheet& sheet);
void DrawGems(Sheet& sheet);
void DrawChests(Sheet& sheet);

}  // namespace Art
