// Writes the tiles of all worlds and the weather into <assets>/art/ground, and the tiles' templates into <assets>/prefabs/map.
#include <cstdio>
#include <exception>

#include "World.hpp"

int main(int count, char** arguments) {
    if (count != 2) {
        std::fprintf(stderr, "usage: make-ground ASSETS\n");
        return 2;
    }
    try {
        const std::filesystem::path folder = std::filesystem::path(arguments[1]) / "art/ground";
        const std::filesystem::path templates = std::filesystem::path(arguments[1]) / "prefabs/map";
        std::filesystem::create_directories(folder);
        std::filesystem::create_directories(templates);
        size_t models = 0, triangles = 0;
        const auto save = [&](const Art::Node& model) {
            Art::SaveModel(folder / (model.name + ".glb"), model);
            models++;
            triangles += Art::CountTriangles(model);
        };
        for (const Art::World& world : Art::MakeAllWorlds())
            for (const Art::TilePlan& plan : world.tiles) {
                const Art::Node tile = Art::MakeTile(world, plan);
                save(tile);
                Art::SaveTemplate(templates, world, plan, tile);
            }
        for (const Art::Node& weather : Art::MakeWeather()) save(weather);
        for (const Art::Node& thing : Art::MakeMovingThings()) save(thing);
        save(Art::MakeSea());
        std::printf("%zu models, %zu triangles\n", models, triangles);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "make-ground: %s\n", error.what());
        return 1;
    }
}
