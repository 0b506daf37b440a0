// What grows and lies about. All stand on the origin; sizes vary by the dice.
#pragma once
#include "Dice.hpp"
#include "Model.hpp"

namespace Art {

Mesh MakePine(Dice& dice, Paint needles);
Mesh MakeTree(Dice& dice, Paint leaves);
Mesh MakePalm(Dice& dice);
Mesh MakeRock(Dice& dice, Paint stone, float height = .6f);
Mesh MakeShrub(Dice& dice, Paint leaves);

}  // namespace Art
