// The level map: four worlds as islands that float in the evening sky, and the sky that they float in.
#include <algorithm>
#include <cmath>
#include <functional>

#include "Landscape.hpp"
#include "Pictures.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

constexpr int kRings = 8, kSectors = 6 * kRings;  // a ring has six corners more than the one inside it

struct World {
    const char* name;
    std::function<float(vec2)> height;        // above the water, by a place within the unit circle
    std::function<Paint(vec2, float)> paint;  // by place and height
    Paint rock;
    std::function<void(Solid&, const World&)> build;  // what stands on it
};

// An island's rim wanders; its inside is a net of triangles over the height, its underside hangs down in ragged rock.
Solid Island(const World& world) {
    Solid island;
    const auto place = [&](int ring, int corner) {
        const int corners = std::max(6 * ring, 1), number = corner % corners;
        const float turn = float(number) / float(corners) * 2 * glm::pi<float>();
        const float shift = ring < kRings ? (Chance(number, ring, 40) - 0.5f) * 0.07f : 0,
                    rim = 1 + 0.05f * std::sin(3 * turn + 1) + 0.035f * std::sin(8 * turn) + 0.02f * std::sin(17 * turn);
        const vec2 at = vec2(std::sin(turn) * 1.16f, std::cos(turn) * 0.92f) * (float(ring) / kRings + shift) * rim;
        return vec3(at.x, std::max(world.height(at), 0.0f), at.y);
    };
    island.middle = {0, -50, 0};
    const auto ground = [&](vec3 a, vec3 b, vec3 c) {
        const vec3 middle = (a + b + c) / 3.0f;
        const Paint paint = world.paint({middle.x, middle.z}, std::min({a.y, b.y, c.y}) <= 0 && middle.y < 0.02f ? 0 : middle.y);
        island.Tri(a, b, c, paint * (0.68f + 0.14f * Chance(int(middle.x * 900), int(middle.z * 900), 42)));  // the evening sun is strong
    };
    for (int ring = 0; ring < kRings; ring++) {
        for (int sixth = 0; sixth < 6; sixth++) {
            for (int i = 0; i <= ring; i++) {
                const int inner = sixth * ring + i, outer = sixth * (ring + 1) + i;
                ground(place(ring, inner), place(ring + 1, outer), place(ring + 1, outer + 1));
                if (i < ring) ground(place(ring, inner), place(ring + 1, outer + 1), place(ring, inner + 1));
            }
        }
    }
    const struct {
        float reach, depth, ragged;
    } below[] = {{1, 0, 0}, {0.97f, 0.13f, 0.05f}, {0.78f, 0.34f, 0.16f}, {0.52f, 0.56f, 0.24f}, {0.26f, 0.8f, 0.3f}, {0, 1.02f, 0}};
    const auto hang = [&](int level, int sector) {
        vec3 edge = place(kRings, sector);
        const auto [reach, depth, ragged] = below[level];
        return vec3(edge.x * reach, level ? -depth - ragged * (Chance(sector % kSectors, level, 43) - 0.5f) : edge.y, edge.z * reach);
    };
    island.middle = {0, -0.2f, 0};
    for (int level = 0; level < 5; level++) {
        for (int sector = 0; sector < kSectors; sector++) {
            const Paint rock = (level ? world.rock : Lighter(world.rock, 0.16f)) * (1.06f - 0.1f * float(level) + 0.1f * Chance(sector, level, 44));
            island.Quad(hang(level, sector), hang(level, sector + 1), hang(level + 1, sector + 1), hang(level + 1, sector), rock);
        }
    }
    world.build(island, world);
    return island;
}

// The same thing at many places: only where `fits` agrees, and never on the stages' clearings.
constexpr vec2 kClearings[] = {{-0.46f, 0.3f}, {0.48f, -0.12f}};
void Scatter(Solid& island, const World& world, int kind, float density, const std::function<bool(vec2, float)>& fits, const std::function<Solid(float chance)>& thing) {
    for (int x = -9; x <= 9; x++) {
        for (int z = -8; z <= 8; z++) {
            if (Chance(x, z, kind) > density) continue;
            const vec2 at = (vec2(float(x), float(z)) + vec2(Chance(x, z, kind + 1), Chance(x, z, kind + 2)) - 0.5f) * 0.115f;
            const bool isFree = std::ranges::all_of(kClearings, [&](vec2 clearing) { return glm::length((at - clearing) * vec2(1, 1.25f)) > 0.31f; });
            const float height = world.height(at);
            if (glm::length(at / vec2(1.08f, 0.84f)) > 0.92f || !isFree || !fits(at, height)) continue;
            island.Add(thing(Chance(x, z, kind + 3)), {.at = {at.x, std::max(height, 0.0f) - 0.01f, at.y}, .turn = {0, 360 * Chance(x, z, kind + 4), 0}});
        }
    }
}

float Hill(vec2 at, vec2 top, float radius, float height) { return height * std::pow(std::max(1 - glm::length(at - top) / radius, 0.0f), 1.3f); }

// --- The four worlds --------------------------------------------------------------------------------

Solid Tree(float chance) {
    const Paint leaf = Mix(Rgb(0x2f9a58), Rgb(0x7cc455), chance);
    const float size = 0.75f + 0.5f * chance;
    return Lathe({{0.012f, 0, Rgb(0x7a4f38)}, {0.012f, 0.04f, leaf}, {0.062f * size, 0.045f, leaf}, {0.0f, 0.2f * size, leaf}}, 6);
}

Solid Lighthouse() {
    Solid tower = Lathe({{0.07f, 0, kWhite}, {0.06f, 0.12f, kRed}, {0.054f, 0.2f, kWhite}, {0.048f, 0.28f, kRed}, {0.042f, 0.35f, kBlack}, {0.06f, 0.36f, kBlack}}, 8);
    return tower.Add(Lathe({{0.036f, 0.37f, kGoldLight}, {0.036f, 0.43f, kRed}, {0.055f, 0.435f, kRed}, {0, 0.5f, kRed}}, 8));
}

Solid Mesa(float chance) {
    const Paint clay = Mix(Rgb(0xb4532f), Rgb(0xd5783f), chance);
    const float size = 0.6f + 0.8f * chance;
    return Lathe({{0.11f * size, 0, clay},
                  {0.09f * size, 0.1f * size, Lighter(clay, 0.2f)},
                  {0.088f * size, 0.14f * size, clay},
                  {0.07f * size, 0.27f * size, Lighter(clay, 0.3f)}},
                 7, 40 * chance);
}

Solid Cactus(float) {
    const Paint green = Rgb(0x3f9a62);
    Solid cactus = Lathe({{0.016f, 0, green}, {0.018f, 0.1f, green}, {0, 0.13f, green}}, 6);
    return cactus.Add(Tube(0.011f, 0.05f, green, 5), {.at = {0.035f, 0.08f, 0}}).Add(Tube(0.01f, 0.03f, green, 5), {.at = {0.02f, 0.06f, 0}, .turn = {0, 0, 90}});
}

Solid Peak(float chance) {
    const float size = 0.7f + 0.9f * chance;
    return Lathe(
        {{0.13f * size, 0, Rgb(0x7f9bd0)}, {0.085f * size, 0.13f * size, Rgb(0xdcebfb)}, {0.045f * size, 0.26f * size, Rgb(0xffffff)}, {0, 0.38f * size, Rgb(0xffffff)}},
        6, 50 * chance);
}

Solid Crystal(float chance) {
    const Paint ice = Rgb(0x7fe6ff, 0.75f);
    Solid group = Lathe({{0.02f, 0, ice}, {0.032f, 0.1f, ice}, {0, 0.2f + 0.1f * chance, ice}}, 5);
    return group.Add(Lathe({{0.014f, 0, ice}, {0.022f, 0.06f, ice}, {0, 0.13f, ice}}, 5), {.at = {0.04f, 0, 0.01f}, .turn = {0, 0, -24}});
}

Solid Tower(float chance) {
    const float width = 0.045f + 0.03f * std::fmod(chance * 7, 1.0f), high = 0.1f + 0.5f * chance * chance;
    const Paint wall = Mix(Rgb(0x4a57a8), Rgb(0x7381d6), std::fmod(chance * 5, 1.0f)), lamp = chance > 0.6f ? Rgb(0xffd88a, 1) : Rgb(0x8fe8ff, 1);
    Solid tower;
    tower.Mesh::Box({0, high / 2, 0}, {width * 2, high, width * 2}, Plain(wall));
    for (float y = 0.05f; y < high - 0.03f; y += 0.05f)
        tower.Mesh::Box({0, y, 0}, {width * 2 + 0.006f, 0.014f, width * 1.5f}, Plain(lamp)),
            tower.Mesh::Box({0, y, 0}, {width * 1.5f, 0.014f, width * 2 + 0.006f}, Plain(lamp));
    if (chance > 0.85f) tower.Add(Lathe({{0.008f, high, kIron}, {0, high + 0.16f, kRedLight}}, 4));
    return tower;
}

const Paint kShallow = Rgb(0x4fd0dc), kDeep = Rgb(0x2388c4);

std::vector<World> Worlds() {
    return {
        {"coast",
         [](vec2 at) {
             return 0.06f + Hill(at, {0.1f, -0.62f}, 0.5f, 0.34f) - Hill(at, {0.08f, 0.52f}, 0.62f, 0.34f);
         },
         [](vec2, float height) { return height <= 0.004f  ? kShallow
                                         : height < 0.055f ? Rgb(0xf5dc9a)
                                         : height < 0.17f  ? Rgb(0x7ecb5c)
                                                           : Rgb(0x4fa957); }, Rgb(0x7a5a8e),
         [](Solid& island, const World& world) {
             Scatter(
                 island, world, 50, 0.34f, [](vec2, float height) { return height > 0.055f; }, Tree);
             island.Add(Lighthouse(), {.at = {0.84f, 0.04f, 0.18f}, .scale = vec3(1.15f)});
         }},
        {"desert",
         [](vec2 at) {
             return 0.07f + 0.05f * std::sin(at.x * 7 + at.y * 5) * std::max(0.0f, 1 - glm::length(at)) + Hill(at, {-0.2f, -0.6f}, 0.5f, 0.2f);
         },
         [](vec2 at, float height) {
             return glm::length((at - vec2(0.1f, 0.5f)) * vec2(1, 1.4f)) < 0.2f ? kShallow : Mix(Rgb(0xe79a4c), Rgb(0xffd382), std::clamp(height * 7 - 0.1f, 0.0f, 1.0f));
         },
         Rgb(0x8c4f5c),
         [](Solid& island, const World& world) {
             const auto atBack = [](vec2 at, float) { return at.y < -0.22f; };
             Scatter(island, world, 60, 0.3f, atBack, Mesa);
             Scatter(
                 island, world, 66, 0.14f, [](vec2 at, float) { return at.y > -0.2f && glm::length(at - vec2(0.1f, 0.5f)) > 0.26f; }, Cactus);
         }},
        {"ice",
         [](vec2 at) {
             return 0.06f + Hill(at, {0.05f, -0.6f}, 0.6f, 0.26f) - Hill(at, {0.12f, 0.48f}, 0.4f, 0.24f);
         },
         [](vec2, float height) { return height <= 0.004f ? Rgb(0x57b3ea) : Mix(Rgb(0xbcd3f2), Rgb(0xffffff), std::clamp(height * 8, 0.0f, 1.0f)); }, Rgb(0x5f6fb4),
         [](Solid& island, const World& world) {
             Scatter(
                 island, world, 70, 0.36f, [](vec2 at, float) { return at.y < -0.25f; }, Peak);
             Scatter(
                 island, world, 76, 0.12f, [](vec2 at, float height) { return at.y > -0.2f && height > 0.02f; }, Crystal);
         }},
        {"city", [](vec2) { return 0.05f; }, [](vec2 at, float) { return Mix(Rgb(0x454fa0), Rgb(0x6a5fc0), Hills(at * 3.0f + 9.0f)); }, Rgb(0x4a4a8c),
         [](Solid& island, const World& world) {
             Scatter(
                 island, world, 80, 0.62f, [](vec2 at, float) { return at.y < 0.1f; }, [](float chance) { return Tower(0.25f + 0.75f * chance); });
             Scatter(
                 island, world, 86, 0.3f, [](vec2 at, float) { return at.y >= 0.1f; }, [](float chance) { return Tower(0.4f * chance); });
         }},
    };
}

}  // namespace

namespace {

// Puffs on a level floor, so light that they hardly have a shaded side.
Solid Cloud(int kind) {
    Solid cloud;
    for (int i = 0; i < 11; i++) {
        const float along = float(i) / 5 - 1, size = (0.46f - 0.32f * std::abs(along)) * (0.7f + 0.6f * Chance(i, 0, kind));
        cloud.Add(Ball(size, Rgb(0xf3d3ee, 0.72f), 8),
                  {.at = {along * 1.3f, size * 0.42f, 0.25f * (Chance(i, 1, kind) - 0.5f)}, .turn = {0, 90 * Chance(i, 3, kind), 0}, .scale = {1.3f, 0.62f, 1}});
    }
    return cloud;
}

}  // namespace

// The sky behind all screens outside the battle: night above, the last light at the horizon. Half as large as it is shown: it is
// calm, and among the first that a player waits for.
void DrawSky(Sheet& sheet) {
    constexpr int kWide = 540, kHigh = 960;
    const std::vector<Stop> evening = {{0, Rgb(0x3c2f74)},     {0.14f, Rgb(0x8a4b93)}, {0.27f, Rgb(0xe98484)}, {0.36f, Rgb(0xc66e98)},
                                       {0.48f, Rgb(0x84529e)}, {0.64f, Rgb(0x4a4092)}, {0.82f, Rgb(0x282d6c)}, {1, Rgb(0x171c4a)}};
    Canvas canvas(kWide, kHigh);
    PaintField(canvas, {.low = {0, 0}, .high = {kWide, kHigh}, .cell = {75, 56}, .kind = 130, .unrest = 0.045f},
               [&](vec2 at) { return Between(evening, (at.y + 30 * std::sin(at.x / 130)) / kHigh); });
    for (int i = 0; i < 70; i++) {
        const vec2 at(Chance(i, 0, 131) * kWide, kHigh * (1 - 0.6f * Chance(i, 1, 131) * Chance(i, 1, 131)));
        canvas.Colour(kWhite, 0.25f + 0.5f * Chance(i, 2, 131)).Fill(Moved(Scaled(Star(4, 1, 0.3f), 1 + 2 * Chance(i, 3, 131), 1 + 2 * Chance(i, 3, 131)), at));
    }
    sheet.Add("evening", canvas.Develop());
}

void DrawMap(Sheet& sheet) {
    for (const World& world : Worlds()) sheet.Add(world.name, Trimmed(Portrait(Island(world), {.size = 960, .turn = {33, 0, 0}, .margin = 0.005f, .rim = 0})));
    for (int i = 1; i <= 3; i++) sheet.Add("cloud_" + std::to_string(i), Trimmed(Portrait(Cloud(140 + i), {.size = 560, .turn = {8, 0, 0}, .margin = 0.01f, .rim = 0})));
}

}  // namespace Art
