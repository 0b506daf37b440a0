// Everything that make-pictures draws, one function a sheet; main.cpp calls them all.
#pragma once
#include "Parts.hpp"

namespace Art {

void DrawSkin(Sheet& sheet);
Picture FreeButton();  // as the common skin has it
Picture PaleButton();  // bears dark letters, also in grey
void DrawItems(Sheet& sheet);
void DrawBattleSkin(Sheet& sheet);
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
void DrawEvents(Sheet& sheet);
void DrawTutorial(Sheet& sheet);
void DrawStageButtons(Sheet& sheet);
void DrawMap(Sheet& sheet);
void DrawSky(Sheet& sheet);
void DrawStart(Sheet& sheet);
void DrawTableKey(Sheet& sheet);

}  // namespace Art
