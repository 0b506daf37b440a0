// The colours of the game's things, and the parts that several icons share.
#pragma once
#include <string>

#include "Portrait.hpp"
#include "Sheet.hpp"

namespace Art {

inline const Paint kSteel = Rgb(0xaebad0), kIron = Rgb(0x6c7a94), kDark = Rgb(0x39435a), kBlack = Rgb(0x232b3d);
inline const Paint kRed = Rgb(0xe0402c), kOrange = Rgb(0xf58a2a), kGold = Rgb(0xf7b733), kBronze = Rgb(0xc47f45), kGreen = Rgb(0x45b85c);
inline const Paint kTeal = Rgb(0x27b5a8), kCyan = Rgb(0x41c7f2), kBlue = Rgb(0x3186e6), kPurple = Rgb(0x8d5be0), kPink = Rgb(0xee5c9c), kWhite = Rgb(0xe8edf6);
inline const Paint kCyanLight = Rgb(0x8fefff, 1), kRedLight = Rgb(0xff6a4a, 1), kGoldLight = Rgb(0xffe08a, 1), kPurpleLight = Rgb(0xd9a8ff, 1),
                   kGreenLight = Rgb(0x9dffb0, 1);

// A picture in a table: its name in the sheet, the thing and how it is seen.
struct Icon {
    std::string name;
    Solid solid;
    Look look;
};
void AddIcons(Sheet& sheet, const std::vector<Icon>& icons);

// A small sign in the lower right corner of an icon: what happens to the thing.
Picture WithMark(const Picture& icon, const Picture& mark, float scale = 0.46f);
Picture Greyed(Picture picture, float brightness = 0.75f);
Picture Trimmed(const Picture& picture);  // without empty margins

// A flat emblem laid on the front of something.
Solid Emblem(const Outline& outline, float size, Paint paint, float thickness = 0.16f);

Solid Cut(float width, float height, Paint paint, int sides = 8);  // a brilliant: flat table, point below
Solid Battery(Paint cell);
Solid Sword(Paint blade, Paint grip);
Solid Magnet();
Solid Skull(Paint bone);
Solid Bullet(Paint glow);                                  // along y
Solid EquipmentPiece(const std::string& name);             // a thing of sheet EquipComp
Solid SkillThing(const std::string& name);                 // a thing of sheet BattleRewardIcon, without its mark
Solid Boss(int number);                                    // 1 to 4, their noses up
Solid TreasureChest(const Solid& content);                 // open and full of the content
Solid Fighter(int number);                                 // the player's fighters, 1 to 8, their noses up
Solid Heap(const Solid& thing, int count, float spacing);  // one row on the ground, one above it...
Solid Coin(Paint metal, const Outline& relief, Paint reliefPaint);
Solid Padlock(Paint body);
Solid Key(Paint metal, int teeth, const Outline& bow, Paint stone);
Solid Missile(Paint hull, Paint accent, float radius = 0.32f, int fins = 4);  // along y, its nose up
Solid Card(Paint face, Paint border);

}  // namespace Art
