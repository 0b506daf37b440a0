// The level map's ground, the little route map between segments, and the banners of the activities.
#include <algorithm>
#include <array>
#include <cmath>

#include "Landscape.hpp"
#include "Pictures.hpp"

namespace Art {

using glm::vec2;

namespace {

constexpr int kPiece = 960;  // four pieces stand one above the other and join without a seam
constexpr float kCell = 48;

// A world seen from above: what lies low, and what lies higher and higher.
struct World {
    const char* name;
    std::vector<Stop> ground;
};
const std::array<World, 4> kWorlds = {{
    {"coast", {{0.3f, Rgb(0x1d5470)}, {0.43f, Rgb(0x2f7f8f)}, {0.44f, Rgb(0xc2ad7e)}, {0.48f, Rgb(0x9fa068)}, {0.56f, Rgb(0x5d8a4a)}, {0.7f, Rgb(0x45703f)}}},
    {"desert", {{0.3f, Rgb(0x8a5a3c)}, {0.42f, Rgb(0xb07a4a)}, {0.5f, Rgb(0xcf9a5c)}, {0.6f, Rgb(0xd9ad6e)}, {0.68f, Rgb(0x9a6547)}}},
    {"ice", {{0.3f, Rgb(0x2c5f86)}, {0.4f, Rgb(0x5d95b5)}, {0.41f, Rgb(0xb5cbdc)}, {0.55f, Rgb(0xd5e0ea)}, {0.7f, Rgb(0x9fb2c8)}}},
    {"city", {{0.3f, Rgb(0x141d33)}, {0.45f, Rgb(0x1e2a45)}, {0.6f, Rgb(0x2a3856)}, {0.7f, Rgb(0x34436a)}}},
}};

// Height of the whole map at a place; worlds fade into each other at wandering borders.
Paint GroundAt(vec2 at) {
    float height = Hills(at / 260.0f + vec2(3, 40));
    float along = at.y / kPiece + (Hills(at / 170.0f + 80.0f) - 0.5f) * 0.3f - 0.5f;
    int below = std::clamp(int(std::floor(along)), 0, 3), above = std::min(below + 1, 3);
    float blend = std::clamp((along - float(below) - 0.5f) * 7 + 0.5f, 0.0f, 1.0f);
    Paint ground = Mix(Between(kWorlds[size_t(below)].ground, height), Between(kWorlds[size_t(above)].ground, height), along < 0 ? 0 : blend);
    return Mix(ground, Rgb(0x142338), 0.4f);  // calm, so that the stages stand out
}

float CityAt(vec2 at) { return std::clamp((at.y / kPiece - 3.1f) * 6, 0.0f, 1.0f); }

// A tree or a rock with its shadow to the lower right.
void PaintLump(Canvas& canvas, vec2 at, float size, Paint paint) {
    canvas.Colour(kBlack, 0.3f).Fill(Moved(Scaled(Regular(5), size, size), at + vec2(6, -7)));
    canvas.Colour(paint * 0.78f).Fill(Moved(Scaled(Regular(5), size, size), at));
    canvas.Colour(paint * 1.15f).Fill({at, at + vec2(0, size), at + vec2(-size * 0.95f, size * 0.3f), at + vec2(-size * 0.6f, -size * 0.8f)});
}

// A house block: roof, front and a few lit windows.
void PaintBlock(Canvas& canvas, vec2 at, vec2 half, float height, int seed) {
    const Paint roof = Mix(Rgb(0x3b4a74), Rgb(0x55689c), Chance(seed, 0, 80));
    canvas.Colour(kBlack, 0.35f).Box(at.x - half.x + 8, at.y - half.y - 9, at.x + half.x + 8, at.y + half.y - 6);
    canvas.Colour(roof * 0.62f)
        .Box(at.x - half.x, at.y - half.y, at.x + half.x, at.y + half.y)
        .Colour(roof)
        .Box(at.x - half.x, at.y - half.y + height, at.x + half.x, at.y + half.y);
    canvas.Colour(roof * 1.2f).Fill({at + vec2(-half.x, half.y), at + vec2(-half.x, -half.y + height), at + vec2(half.x * 0.3f, half.y)});
    for (float x = at.x - half.x + 4; x < at.x + half.x - 5; x += 8) {
        if (Chance(seed, int(x), 81) > 0.45f) canvas.Colour(Rgb(0xf2bd6a)).Box(x, at.y - half.y + 3, x + 4, at.y - half.y + height - 3);
    }
}

void PaintThings(Canvas& canvas, float from) {
    for (int row = int((from + kPiece) / 40) + 1; row >= int(from / 40) - 1; row--) {
        for (int column = 0; column < kPiece / 40; column++) {
            vec2 at((float(column) + Chance(column, row, 70)) * 40, (float(row) + Chance(column, row, 71)) * 40);
            if (Chance(column, row, 73) > 0.34f || Hills(at / 260.0f + vec2(3, 40)) < 0.5f || CityAt(at) > 0.1f) continue;
            const Paint paints[] = {Rgb(0x2f5a3a), Rgb(0x8a5f45), Rgb(0x7d97b0), Rgb(0x46588a)};
            PaintLump(canvas, at - vec2(0, from), 9 + 9 * Chance(column, row, 72), paints[std::clamp(int(at.y / kPiece), 0, 3)]);
        }
    }
}

// Streets with lamps between blocks of houses; here and there a dark park.
void PaintCity(Canvas& canvas, float from) {
    constexpr float kStreet = 96;
    for (int row = int((from + kPiece) / kStreet) + 1; row >= int(from / kStreet) - 1; row--) {
        for (int column = 0; column < int(kPiece / kStreet); column++) {
            vec2 corner(float(column) * kStreet, float(row) * kStreet);
            if (CityAt(corner) < 0.6f) continue;
            for (int lamp = 0; lamp < 4; lamp++) {
                canvas.Colour(Rgb(0xe0a050), 0.7f)
                    .Disc(corner - vec2(0, from) + vec2(8, 24 * float(lamp)), 2.2f)
                    .Disc(corner - vec2(0, from) + vec2(24 * float(lamp), 8), 2.2f);
            }
            if (Chance(column, row, 82) < 0.22f) continue;
            vec2 half(18 + 18 * Chance(column, row, 83), 18 + 18 * Chance(column, row, 84));
            PaintBlock(canvas, corner - vec2(0, from) + kStreet * 0.55f, half, 12 + 10 * Chance(column, row, 85), column * 31 + row);
        }
    }
}

}  // namespace

void DrawMap(Sheet& sheet) {
    for (size_t i = 0; i < kWorlds.size(); i++) {
        float from = float(i) * kPiece;
        Canvas canvas(kPiece, kPiece);
        canvas.MoveBy({0, -from});
        PaintField(canvas, {.low = {0, from}, .high = {kPiece, from + kPiece}, .cell = {kCell, kCell}, .kind = 20}, GroundAt);
        canvas.MoveBy({0, from});
        PaintCity(canvas, from);
        PaintThings(canvas, from);
        sheet.Add(kWorlds[i].name, canvas.Develop());
    }
}

// A strip that repeats from left to right: the way through the segments of an endless battle.
Picture RouteMap() {
    constexpr int kRoute = 720;
    Canvas canvas(kRoute, 240);
    PaintField(canvas, {.low = {0, 0}, .high = {kRoute, 240}, .cell = {48, 40}, .kind = 30, .wrapColumns = kRoute / 48}, [](vec2 at) {
        float turn = 2 * glm::pi<float>() * at.x / kRoute, height = 0.5f + 0.16f * std::sin(turn * 2 + at.y / 50) + 0.1f * std::cos(turn * 3 - at.y / 36);
        return Mix(Between(kWorlds[0].ground, height), Rgb(0x142338), 0.35f);
    });
    return canvas.Develop();
}

namespace {

struct Banner {
    const char* name;
    std::array<Paint, 3> sky;  // from the horizon up
    Paint ground, light, shade;
    Solid hero;
    glm::vec3 turn;
};

Picture Draw(const Banner& banner, int kind) {
    constexpr int kWide = 960, kHigh = 300;
    Canvas canvas(kWide, kHigh);
    PaintField(canvas, {.low = {0, 80}, .high = {kWide, kHigh}, .cell = {70, 48}, .kind = 100 + kind}, [&](vec2 at) {
        return Between({{90, banner.sky[0]}, {180, banner.sky[1]}, {300, banner.sky[2]}}, at.y - (at.x - 480) * 0.08f);
    });
    PaintRange(canvas, {.left = -40,
                        .right = 1000,
                        .foot = 84,
                        .height = 130,
                        .peakWidth = 80,
                        .light = banner.light,
                        .shade = banner.shade,
                        .haze = Mix(banner.light, banner.sky[0], 0.25f),
                        .kind = 110 + kind});
    PaintField(canvas, {.low = {0, -20}, .high = {kWide, 40}, .cell = {70, 30}, .kind = 120 + kind},
               [&](vec2 at) { return Mix(banner.ground, banner.light, std::clamp(at.y / 140, 0.0f, 1.0f)); });
    canvas.Draw(Portrait(banner.hero, {.size = 290, .turn = banner.turn, .rim = 0.012f}), {780, 150});
    return canvas.Fade({0, 0}, kBlack, {640, 0}, kBlack, 0.75f, 0).Box(0, 0, 640, kHigh).Develop();  // a quiet left side for the title
}

}  // namespace

void DrawBanners(Sheet& sheet) {
    const Banner banners[] = {
        {"stars", {Rgb(0xffc27a), Rgb(0xd9727a), Rgb(0x4a4580)}, Rgb(0x5b3a52), Rgb(0xb06a70), Rgb(0x6a4a6a), SkillThing("star_gain"), {10, -20, 0}},
        {"modules", {Rgb(0x8fd6c0), Rgb(0x3f8f96), Rgb(0x1c4058)}, Rgb(0x1d4a44), Rgb(0x4f9a7c), Rgb(0x2a6660), EquipmentPiece("main_4"), {34, 0, -42}},
        {"gems", {Rgb(0xe9a0d8), Rgb(0x8a55b0), Rgb(0x33285f)}, Rgb(0x3f2a5c), Rgb(0x9a62b4), Rgb(0x5a3c82), Cut(2, 2, kPink, 6), {26, 10, 0}},
        {"boss", {Rgb(0xff9a5a), Rgb(0xb03a40), Rgb(0x3a1a30)}, Rgb(0x3c1c28), Rgb(0x8c3a3c), Rgb(0x55242f), Boss(2), {-30, 0, 160}},
        {"infinite", {Rgb(0x9fd8ff), Rgb(0x4a7fd0), Rgb(0x1a2c66)}, Rgb(0x1b3358), Rgb(0x6a94cc), Rgb(0x3a5a94), Fighter(6), {-34, 0, -30}},
    };
    for (int i = 0; i < int(std::size(banners)); i++) sheet.Add(banners[i].name, Draw(banners[i], i));
}

}  // namespace Art
