// Draws strips of tiles as the game shows them, with some bullets to judge whether they stand out.
//     show-ground FOLDER [world [tile...]] [bullets]    writes <FOLDER>/<world>.png
// The tiles follow each other as named; without names, each comes once.
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <numbers>
#include <span>
#include <string_view>

#include "GameView.hpp"
#include "World.hpp"

namespace Art {
namespace {

constexpr int width = 720, height = 1280;
constexpr float groundBelow = 13, nearEnd = -12.2f;  // where the camera's lowest ray meets the ground
constexpr float tilesInView = 2.1f;

void DrawBullets(GameView& view) {
    const Paint pink{1, .18f, .35f}, orange{1, .5f, .12f};
    for (int ring = 0; ring < 3; ring++)
        for (int i = 0; i < 14; i++) {
            const float angle = (float(i) / 14 + float(ring) * .02f) * 2 * std::numbers::pi_v<float>, radius = 2 + float(ring) * 1.7f;
            view.DrawBullet(glm::vec2(1.2f, 5) + radius * glm::vec2(std::sin(angle), std::cos(angle)), .3f, ring % 2 ? orange : pink);
        }
}

std::vector<Node> MakeTiles(const World& world, std::span<const std::string_view> names) {
    std::vector<Node> tiles;
    const auto add = [&](const TilePlan& plan) {
        tiles.push_back(MakeTile(world, plan));
        std::printf("%-18s %5zu triangles\n", tiles.back().name.c_str(), CountTriangles(tiles.back()));
    };
    if (names.empty()) std::ranges::for_each(world.tiles, add);
    for (std::string_view name : names) {
        const auto plan = std::ranges::find(world.tiles, name, &TilePlan::name);
        if (plan != world.tiles.end()) add(*plan);
    }
    return tiles;
}

// Pictures side by side, each two tiles further on.
Picture DrawStrip(const std::vector<Node>& tiles, bool withBullets) {
    const int pictures = std::max(1, int(std::ceil(float(tiles.size()) / tilesInView)));
    Picture strip(width * pictures, height);
    for (int i = 0; i < pictures; i++) {
        GameView view(width, height);
        const float way = pictures == 1 ? 0 : float(i) * (float(tiles.size()) - tilesInView) / float(pictures - 1);
        for (size_t tile = 0; tile < tiles.size(); tile++) view.Draw(tiles[tile], {0, -groundBelow, nearEnd + (float(tile) - way) * tileLength});
        if (withBullets) DrawBullets(view);
        const Picture picture = view.Finish();
        for (int y = 0; y < height; y++) std::copy_n(&picture.pixels[size_t(y) * width], width, &strip.At(i * width, y));
    }
    return strip;
}

}  // namespace
}  // namespace Art

int main(int count, char** arguments) {
    std::vector<std::string_view> wanted(arguments + std::min(count, 2), arguments + count);
    const bool withBullets = std::erase(wanted, "bullets") > 0;
    if (count < 2) {
        std::fprintf(stderr, "usage: show-ground FOLDER [world [tile...]] [bullets]\n");
        return 2;
    }
    for (const Art::World& world : Art::MakeAllWorlds()) {
        if (!wanted.empty() && wanted[0] != world.name) continue;
        const std::vector<Art::Node> tiles = Art::MakeTiles(world, std::span(wanted).subspan(std::min<size_t>(wanted.size(), 1)));
        if (!tiles.empty()) Art::SavePng(std::filesystem::path(arguments[1]) / (world.name + ".png"), Art::DrawStrip(tiles, withBullets));
    }
}
