// Every model of the game, by theme. The name of a root node is the name of its file.
// A part that breaks off has a sibling "<Part>Wreck", which the game shows in its place.
#pragma once
#include <vector>

#include "Model.hpp"

namespace Art {

std::vector<Node> MakeFighters();
std::vector<Node> MakeCompanions();  // drones, armour, satellite, shield, pets
std::vector<Node> MakeWasps();       // enemy aircraft: curved claws
std::vector<Node> MakeHammers();     // enemy aircraft: slabs and pipes
std::vector<Node> MakeShards();      // enemy aircraft: floating crystals
std::vector<Node> MakePatrol();      // enemy aircraft: black plates with lit edges
std::vector<Node> MakeGroundUnits();
std::vector<Node> MakeBosses();
Node MakeGemini();
Node MakeCitadel();
std::vector<Node> MakeHangar();  // what the fighters stand on outside the battle

struct ModelGroup {
    const char* name;
    bool isEnemy;
    std::vector<Node> models;
};
std::vector<ModelGroup> MakeAllModels();

}  // namespace Art
