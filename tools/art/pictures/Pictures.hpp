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
void DrawFighters(Sheet& sheet);
void DrawTalents(Sheet& sheet);
void DrawGifts(Sheet& sheet);
void DrawLottery(Sheet& sheet);
void DrawShop(Sheet& sheet);
void DrawBattleShop(Sheet& sheet);
void DrawMainMenu(Sheet& sheet);
void DrawTutorial(Sheet& sheet);
void DrawStageButtons(Sheet& sheet);
void DrawMap(Sheet& sheet);
Picture RouteMap();  // repeats from left to right
void DrawBanners(Sheet& sheet);
void DrawLoadingPicture(Sheet& sheet);
void DrawLogo(Sheet& sheet);
void DrawTableKey(Sheet& sheet);

}  // namespace Art
