// Everything that make-pictures draws, one function a sheet; main.cpp calls them all.
#pragma once
#include "Parts.hpp"

namespace Art {

void DrawSkin(Sheet& sheet);
void DrawEquipment(Sheet& sheet);

}  // namespace Art
