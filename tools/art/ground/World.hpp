// How the four worlds describe their ground, and what comes out of it.
#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "Dice.hpp"
#include "Model.hpp"
#include "Surface.hpp"

namespace Art {

class Tile;

// A rise, or with a negative height a hollow: a hill, an island, a bay. Up to `plateau` (0 to 1) of its radius it is level.
struct Hill {
    glm::vec2 at, radius;
    float height;
    float plateau = 0;
};

// A rectangle made level: for quays, airfields and villages. Beyond its edge the ground falls or climbs within `margin`.
struct Level {
    glm::vec2 at, radius;
    float height;
    float margin = 1.6f;
};

// A level, open place for a ground unit; on water for a boat. Yaw 180 looks at the player.
struct Spot {
    glm::vec2 at;
    float yaw = 180;
};

struct TilePlan {
    std::string name;  // the tile's name without the world's before it
    std::vector<Hill> hills{};
    std::vector<Level> levels{};
    std::vector<Spot> places{}, moorings{}, fields{};  // on a field there is room to walk about
    float bend = 0;                                    // how far the world's highway swings aside; long vehicles need wide bends
    glm::vec2 bridge{0};                               // from where to where the highway leaves the ground alone
    void (*furnish)(Tile&);

    bool IsFirst() const { return name == "First"; }
    bool IsBossEntry() const { return name == "BossEntry"; }
    bool IsBossLoop() const { return name.starts_with("BossLoop"); }
};

// A road that runs up the screen through all tiles of a world. Convoys drive on it.
struct Highway {
    float x, height, width;
};

// What a world's painter knows about a facet. `drop` is the height between its highest and its lowest corner.
struct Patch {
    glm::vec2 at;
    float height, drop;
    const Noise& noise;
};

// Directions to the sun in the south-west, at different hours. The light in a map's scene comes from there too.
const glm::vec3 morning = glm::normalize(glm::vec3(-.62f, .54f, -.25f)), noon = glm::normalize(glm::vec3(-.62f, 1.3f, -.25f)),
                afternoon = glm::normalize(glm::vec3(-.62f, .7f, -.25f));

struct World {
    std::string name;
    float (*height)(glm::vec2 at, const Noise& noise);                          // without hills; below 0 is water
    float (*crease)(glm::vec2 at, float height, const Noise& noise) = nullptr;  // see Relief; the shore when left out
    Paint (*land)(const Patch& patch);
    Paint (*water)(float depth, const Patch& patch);
    Paint foundation;                // under ground units
    float driest = .5f;              // the least height of the places for ground units
    glm::vec3 sunlight = afternoon;  // towards the sun; the scene of the map has the same
    std::optional<Highway> highway{};
    Fineness fineness{};
    bool isNight = false;
    bool hasSea = false;  // the map's scene has a surface that moves; the tiles bring what lies below it
    std::vector<TilePlan> tiles;
};

World MakeCoast();
World MakeDesert();
World MakeIce();
World MakeCity();
std::vector<World> MakeAllWorlds();

Node MakeTile(const World& world, const TilePlan& plan);
void SaveTemplate(const std::filesystem::path& folder, const World& world, const TilePlan& plan, const Node& tile);
std::vector<Node> MakeWeather();
Node MakeSea();
std::vector<Node> MakeMovingThings();

}  // namespace Art
