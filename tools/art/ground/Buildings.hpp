// What people have built and left standing. Things stand on the origin and look towards +z.
#pragma once
#include "Dice.hpp"
#include "Model.hpp"

namespace Art {

// A flat patch that faces up: markings, hatches, skylights.
void AddPlate(Mesh& mesh, glm::vec3 middle, glm::vec2 size, Paint paint);

Mesh MakeHouse(glm::vec3 size, Paint wall, Paint roof);  // a gabled roof along z
Mesh MakeHall(glm::vec3 size, Paint wall, Paint roof);   // a round roof along z
Mesh MakeBlock(glm::vec3 size, Paint wall, Paint roof);  // a flat roof with a parapet and a hatch
Mesh MakeTank(float radius, float height, Paint paint);
Mesh MakeRadar();
constexpr float radarHeight = 1.25f;
Mesh MakeRadarFoot();  // for a dish that turns
Mesh MakeDish();
Mesh MakeLighthouse();
Mesh MakeCrane();
Mesh MakePier(float length);
Mesh MakeBridge(float length, float width);  // along x, its road at the origin's height
Mesh MakeTower(float radius, float height, Paint wall, Paint roof);

Mesh MakeBoat(Dice& dice);
Mesh MakeSailboat(Dice& dice);
Mesh MakeFreighter(Paint hull);
Mesh Rusted(const Mesh& ship);
Mesh MakeCarrier();
Mesh MakeParkedJet();
Mesh MakeAirliner();

}  // namespace Art
