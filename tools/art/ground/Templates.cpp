// What the game makes of a tile: its model, with a place for each unit that may stand or drive there.
#include <algorithm>
#include <fstream>
#include <iomanip>
#include <sstream>
#include <vector>

#include "Tile.hpp"

namespace Art {

namespace {

constexpr float scale = .5f;  // in the game tiles are half as large

// How tables of ground units number the places.
struct Kind {
    std::string_view points;
    const char* block;
    int firstId;
};
constexpr Kind kinds[]{{"Place", "block/Place", 1}, {"Water", "block/Place", 11}, {"Road", "block/WayPlace", 21}, {"Field", "block/FieldPlace", 31}};

// Things of assets/prefabs/map/moving that play once, when the fighter is this near.
constexpr std::pair<std::string_view, float> waiting[]{{"Birds", 3.2f}, {"Searchlight", 4}};

std::string NameOf(const Node& point) { return point.name.substr(0, point.name.find_first_of("0123456789")); }

const Kind* KindOf(const Node& point) {
    const Kind* found = std::ranges::find(kinds, NameOf(point), &Kind::points);
    return found == std::end(kinds) ? nullptr : found;
}

// The boat's course, as points relative to its place.
std::string WayFrom(const Node& mooring) {
    std::ostringstream points;
    points << std::fixed << std::setprecision(2) << "[0, 0, 0]";
    for (const Node& point : mooring.children) points << ", [" << point.pos.x * scale << ", 0, " << point.pos.z * scale << ']';
    return points.str();
}

// The way from a place on the highway down the screen and on through the tile before, as points relative to that place.
std::string WayFrom(const World& world, const TilePlan& plan, glm::vec3 start) {
    constexpr float length = 18, step = 3;
    std::ostringstream points;
    points << std::fixed << std::setprecision(2);
    for (float way = 0; way <= length; way += step)
        points << (way > 0 ? ", [" : "[") << (start.x - HighwayAt(world, plan, start.z - way)) * scale << ", 0, " << way * scale << ']';
    return points.str();
}

// The tile's list of the things that wait for the fighter.
std::string WhatWaits(const Node& tile) {
    std::ostringstream entries;
    for (const Node& point : tile.children)
        for (const auto& [name, distance] : waiting) {
            if (!point.mesh.empty() || NameOf(point) != name) continue;
            entries << (entries.tellp() > 0 ? ",\n    " : "\n    ") << "{ \"m_triggerDistance\": " << distance << ", \"m_archorPoint\": \"/" << point.name
                    << "\", \"m_interactiveAnim\": \"/" << point.name << "\" }";
        }
    return entries.str();
}

}  // namespace

void SaveTemplate(const std::filesystem::path& folder, const World& world, const TilePlan& plan, const Node& tile) {
    std::ofstream file(folder / (tile.name + ".jsonc"));
    file << "// Made by tools/make-art ground.\n{ \"use\": \"map/block/Tile\", \"mesh\": \"ground/" << tile.name << "/Land\"";
    if (plan.IsFirst()) file << ", \"first\": true, \"weight\": 1";
    if (plan.IsBossEntry()) file << ", \"bossEntry\": true";
    if (plan.IsBossLoop()) file << ", \"bossLoop\": true";
    if (const std::string entries = WhatWaits(tile); !entries.empty()) file << ",\n  \"BackgroundTile\": { \"m_interactiveTypeList\": [" << entries << " ] }";
    const auto use = [&](const Node& point, const std::string& block) {
        file << "\"/" << point.name << "\": { \"use\": \"map/" << block << "\", \"pos\": \"ground/" << tile.name << '/' << point.name << '"';
    };
    std::vector<const Node*> places;
    for (const Node& point : tile.children) {
        if (!point.mesh.empty()) continue;
        if (KindOf(point)) {
            places.push_back(&point);
            continue;
        }
        file << ",\n  ";
        use(point, "moving/" + NameOf(point));
        file << " }";
    }
    if (std::ranges::find(tile.children, "Lamplight", &Node::name) != tile.children.end())
        file << ",\n  \"/Lamplight\": { \"use\": \"map/block/Lamplight\", \"mesh\": \"ground/" << tile.name << "/Lamplight\" }";
    if (world.hasSea) file << ",\n  \"/SeaBed\": { \"use\": \"map/block/SeaBed\", \"mesh\": \"ground/" << tile.name << "/Water\" }";
    file << ",\n  \"/Places\": {";
    for (const Node* place : places) {
        const Kind& kind = *KindOf(*place);
        file << (place == places.front() ? "\n    " : ",\n    ");
        const bool canSail = place->children.size() > 1;
        use(*place, canSail ? "block/WayPlace" : kind.block);
        file << ", \"id\": " << kind.firstId + std::stoi(place->name.substr(NameOf(*place).size())) - 1;
        if (canSail) file << ", \"way\": [" << WayFrom(*place) << ']';
        if (NameOf(*place) == "Road") file << ", \"way\": [" << WayFrom(world, plan, place->pos) << ']';
        file << " }";
    }
    file << " } }\n";
}

}  // namespace Art
