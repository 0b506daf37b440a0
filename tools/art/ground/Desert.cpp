// The desert: dunes with sharp crests, table mountains, and what was dug out of the sand or sank into it.
#include <array>
#include <cmath>

#include "Buildings.hpp"
#include "Plants.hpp"
#include "Tile.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Paint paleSand = Rgb(0xbfa673), sand = Rgb(0x9c8156), leeSand = Rgb(0x94784f), gravel = Rgb(0x8d7650), saltPan = Rgb(0xb9ad8c);
const Paint adobe = Rgb(0xb59e7e), asphalt = Rgb(0x625f60), steel = Rgb(0x8d96a3), roadLine = Rgb(0xb8b09c);
constexpr float crest = .6f;  // how far through a dune its crest lies

// Counts the dunes from the lower left: whole numbers are the hollows between them.
float DuneAt(vec2 at, const Noise& noise) { return at.x * .1f + at.y * 3 / tileLength + 1.1f * noise(at, 8) + .25f * noise(at, 3); }

float HeightOfDesert(vec2 at, const Noise& noise) {
    const float dune = DuneAt(at, noise), within = dune - std::floor(dune);
    const float shape = within < crest ? within / crest : (1 - within) / (1 - crest);
    return .5f + shape * 1.7f * glm::smoothstep(.2f, .6f, noise(at + vec2(30, 0), 8)) + .4f * noise(at, 6);
}

float CreaseOfDesert(vec2 at, float, const Noise& noise) {
    const float dune = DuneAt(at, noise), within = dune - std::floor(dune);
    if (within > .4f && within < .85f) return within - crest;
    return within > .5f ? within - 1 : within;
}

Paint PaintLand(const Patch& patch) {
    if (patch.drop > 1.7f || patch.height > 3.6f) {
        const Paint strata[] = {Rgb(0x8a6a4b), Rgb(0x9b7e59), Rgb(0x745b43), Rgb(0xa68e68)};
        return strata[int(patch.height * 1.6f + 8) % 4];
    }
    if (patch.height < .45f) return Rgb(0x77894c);  // only by water
    // Where there are no dunes the wind has left gravel, or a lake its salt.
    const float dunes = glm::smoothstep(.2f, .45f, patch.noise(patch.at + vec2(30, 0), 8)), salt = patch.noise(patch.at + vec2(60, 0), 6);
    const Paint plain = salt > .66f ? saltPan : Mix(gravel, sand, glm::smoothstep(.3f, .65f, salt));
    const float dune = DuneAt(patch.at, patch.noise), within = dune - std::floor(dune);
    const Paint slope = within < crest ? Mix(sand, paleSand, within / crest) : leeSand;
    return Mix(plain, slope, dunes);
}

Paint PaintOasis(float depth, const Patch&) { return depth < 0 ? Rgb(0x9fc4b4) : Mix(Rgb(0x4c9a94), Rgb(0x23647a), glm::smoothstep(0.1f, 1.2f, depth)); }

Mesh MakeCactus(Dice& dice) {
    const Paint green = Rgb(0x5f7d4c) * dice.Between(.9f, 1.1f);
    const float height = dice.Between(.8f, 1.2f);
    Mesh cactus;
    cactus.Lathe({{.05f, height}, {.14f, height * .85f}, {.14f, 0}}, 4, Plain(green));
    cactus.Box({.2f, height * .45f, 0}, {.3f, .12f, .12f}, Plain(green));
    cactus.Box({.32f, height * .6f, 0}, {.12f, .4f, .12f}, Plain(green * 1.1f));
    return cactus;
}

void StrewDesert(Tile& tile, int count) {
    const auto plains = [&](vec2 at, float) { return tile.noise(at + vec2(30, 0), 8) < .4f; };
    tile.Scatter(count, .2f, plains, [&] { return MakeRock(tile.dice, Rgb(0x86705c), tile.dice.Between(.3f, .9f)); });
    tile.Scatter(count / 2, .4f, plains, [&] { return MakeCactus(tile.dice); });
    tile.Scatter(count, .3f, plains, [&] { return MakeShrub(tile.dice, Rgb(0x7d8052)); });
}

// The highway, over which the sand drifts.
void LayRoad(Tile& tile) {
    tile.LayHighway(asphalt, roadLine);
    for (int i = 0; i < 6; i++) {
        const float z = tile.dice.Between(2, 22), length = tile.dice.Between(1.2f, 2.4f), side = i % 2 ? 1.0f : -1.0f, reach = side * tile.dice.Between(.3f, .8f);
        const auto edge = [&](float along) { return vec2(tile.HighwayX(z + along) + side * 1.5f, z + along); };
        tile.Stain({edge(-length), edge(length), edge(length * .5f) - vec2(reach, 0), edge(-length * .2f) - vec2(reach * 1.2f, 0)},
                   [](Paint paint) { return Mix(paint, sand, .8f); });
    }
}

Mesh MakeTent(Paint cloth) {
    Mesh tent;
    tent.Lathe({{0, 1.1f}, {.55f, .7f}, {.95f, 0}}, 6, [&](int part, int side) { return cloth * (side % 2 ? .85f : part ? .95f : 1.05f); });
    return tent;
}

Mesh MakeTruck(Paint cover) {
    Mesh truck;
    truck.Box({0, .35f, -.2f}, {.62f, .5f, 1.1f}, [&](int, int side) { return cover * (side == 0 ? 1.0f : .75f); });
    truck.Box({0, .3f, .6f}, {.56f, .4f, .4f}, Plain(cover * .8f));
    return truck;
}

Mesh MakePumpJack() {
    Mesh pump;
    pump.Box({0, .05f, 0}, {1, .2f, 2.6f}, Plain(Rgb(0x8a8a86)));
    pump.Box({0, .6f, 0}, {.5f, 1.1f, .25f}, Plain(steel * .8f));
    pump.Box({0, .5f, -1.05f}, {.7f, .7f, .4f}, Plain(steel * .65f));
    return pump;
}

Mesh MakeSolarPanel() {
    Mesh panel, table;
    AddPlate(table, vec3(0), {3.6f, 1.1f}, Rgb(0x2f476b));
    for (float x : {-.9f, 0.0f, .9f}) AddPlate(table, {x, .02f, 0}, {.05f, 1.1f}, Rgb(0x70829c));
    panel.Add(table, Placed({0, .5f, 0}, {-20, 0, 0}));
    panel.Box({0, .2f, 0}, {.12f, .6f, .12f}, Plain(steel * .6f));
    return panel;
}

Mesh MakeColumn(float height) {
    Mesh column;
    column.Lathe({{0, height}, {.3f, height}, {.26f, height - .2f}, {.3f, -.2f}}, 6,
                 [](int part, int side) { return adobe * (part ? .9f + .05f * float(side % 2) : 1.08f); });
    return column;
}

// A tapering wall with a painted band, beside a gate.
Mesh MakePylon(vec3 size) {
    const auto ring = [&](float height, float taper) {
        const vec2 half = vec2(size.x, size.z) * taper / 2.0f;
        return std::array{vec3(-half.x, height, -half.y), vec3(-half.x, height, half.y), vec3(half.x, height, half.y), vec3(half.x, height, -half.y)};
    };
    const std::array rings{ring(-.3f, 1.1f), ring(size.y * .72f, .94f), ring(size.y * .84f, .92f), ring(size.y, .9f)};
    const Paint paints[] = {adobe, Rgb(0x4f7f86), adobe * 1.05f};
    Mesh pylon;
    for (size_t level = 0; level + 1 < rings.size(); level++)
        for (size_t i = 0; i < 4; i++) pylon.Quad(rings[level][i], rings[level][(i + 1) % 4], rings[level + 1][(i + 1) % 4], rings[level + 1][i], paints[level]);
    AddPlate(pylon, {0, size.y, 0}, vec2(size.x, size.z) * .9f, adobe * .92f);
    AddPlate(pylon, {0, size.y + .02f, 0}, vec2(size.x, size.z) * .75f, adobe * .75f);
    return pylon;
}

// What is left of something very large.
Mesh MakeSkeleton() {
    const Paint bone = Rgb(0xc9c0a8);
    Mesh skeleton;
    skeleton.Sweep({{{0, .2f, -3.2f}, .08f, .1f}, {{.3f, .4f, -1}, .16f, .16f}, {{.1f, .4f, 1.4f}, .16f, .16f}, {{-.3f, .3f, 2.6f}, .12f, .14f}}, Plain(bone));
    for (int i = 0; i < 5; i++)
        for (float side : {-1.0f, 1.0f}) {
            const float z = -1.9f + float(i) * .85f, width = 1.25f - .12f * std::abs(float(i) - 2);
            skeleton.Sweep({{{.1f, .45f, z}, .09f, .09f}, {{side * width * .8f, 1, z + .1f}, .08f, .08f}, {{side * width, -.1f, z + .2f}, .04f, .04f}},
                           Plain(bone * (side > 0 ? .92f : 1.0f)));
        }
    skeleton.Slab({{-.5f, 2.7f}, {-.75f, 3.5f}, {-.2f, 4.4f}, {.05f, 4.4f}, {.3f, 3.5f}, {.05f, 2.7f}}, -.1f, .55f, .2f, Plain(bone));
    return skeleton;
}

Mesh MakePyramid(float width, int steps) {
    Mesh pyramid;
    for (int i = 0; i < steps; i++) {
        const float size = width * (1 - float(i) / float(steps)), height = width * .42f / float(steps);
        pyramid.Box({0, height * (float(i) + .5f) - .1f, 0}, {size, height + .2f, size}, [&](int, int side) { return adobe * (side == 0 ? .98f : .9f); });
    }
    return pyramid;
}

Mesh MakeStatue() {
    const Paint stone = adobe * .95f;
    Mesh statue;
    statue.Box({0, .3f, 0}, {2, 1, 2.6f}, Plain(stone * .85f));
    statue.Box({0, 1.3f, .5f}, {1.5f, 1.2f, 1.4f}, Plain(stone));           // the lap
    statue.Box({0, 2.3f, -.3f}, {1.5f, 2, .8f}, Plain(stone * 1.05f));      // the trunk
    statue.Lathe({{0, 4.4f}, {.42f, 4.1f}, {.5f, 3.3f}}, 6, Plain(stone));  // the head
    for (float side : {-.85f, .85f}) statue.Box({side, 1.9f, .1f}, {.35f, .4f, 1.5f}, Plain(stone));
    return statue;
}

void FurnishAirfield(Tile& tile) {
    tile.LayHighway(asphalt, roadLine, -1, 2);
    tile.LayHighway(asphalt, roadLine, 22);
    tile.Stain({{-1.4f, 2}, {3.4f, 2}, {3.4f, 22}, {-1.4f, 22}}, asphalt);
    tile.Reserve({1, 6}, 4);
    tile.Reserve({1, 13}, 4);
    tile.Reserve({1, 19}, 4);
    for (float z = 5; z < 20; z += 2.4f) tile.Stain({{.88f, z}, {1.12f, z}, {1.12f, z + 1.2f}, {.88f, z + 1.2f}}, Rgb(0xc8c4b8));
    for (float end : {2.7f, 20.1f})
        for (float x = -.9f; x < 3; x += .7f) tile.Stain({{x, end}, {x + .3f, end}, {x + .3f, end + 1.2f}, {x, end + 1.2f}}, Rgb(0xc8c4b8));
    tile.Road({{-1.4f, 14}, {-4, 14}, {-5, 11}, {-5, 6}}, 1.4f, asphalt);
    for (float z : {5.5f, 9.0f, 12.5f}) tile.Put(MakeHall({2.8f, 1.8f, 2.7f}, adobe, Rgb(0x7d8a7c)), {-7.6f, z}, 90);
    tile.Put(MakeTower(.7f, 2.8f, adobe, Rgb(0x5f7f96)), {-5.4f, 17});
    for (float z : {5.0f, 7.0f, 9.0f}) tile.Put(MakeTent(Rgb(0xa9a287)), {6.4f, z});
    for (float z : {12.0f, 14.0f}) tile.Put(MakeTruck(Rgb(0x7d8060)), {5.4f, z}, 12);
    tile.Put(MakeRadarFoot(), {7.4f, 17});
    tile.Attach("Dish", {7.4f, 17}, radarHeight);
    for (float z : {7.2f, 10.7f}) tile.Put(MakeParkedJet(), {-4, z}, 60, 1.5f);
    StrewDesert(tile, 40);
}

void FurnishOasis(Tile& tile) {
    LayRoad(tile);
    const auto shore = [&](vec2 at, float height) { return height < 1.5f && glm::distance(at, vec2(7.6f, 13)) < 6; };
    tile.Scatter(130, .1f, shore, [&] { return MakePalm(tile.dice); });
    const vec2 houses[] = {{-6, 8}, {-8.4f, 9.4f}, {-6.6f, 11.4f}, {-9.2f, 12.6f}, {-7, 15}, {-9.6f, 6.5f}};
    for (vec2 at : houses)
        tile.Put(MakeBlock({tile.dice.Between(1.3f, 2), tile.dice.Between(.8f, 1.4f), tile.dice.Between(1.3f, 1.9f)}, adobe, adobe * .85f), at,
                 tile.dice.Between(-12, 12));
    tile.PutAll(MakeTent(Rgb(0x8c9aa0)), {{6, 7.6f}, {8, 6.8f}});
    tile.Put(MakeSkeleton(), {-6, 19.4f}, 75);
    StrewDesert(tile, 40);
}

void FurnishCanyon(Tile& tile) {
    LayRoad(tile);
    tile.Put(MakeTruck(Rgb(0x8d8f95)), {3.4f, 17.4f}, 190);
    tile.Put(MakeTruck(Rgb(0x6f8494)), {3.6f, 19.4f}, 175);
    StrewDesert(tile, 70);
}

void FurnishOilField(Tile& tile) {
    LayRoad(tile);
    for (int row = 0; row < 4; row++)
        for (int column = 0; column < 2; column++) tile.Put(MakeSolarPanel(), {5.6f + float(column) * 4, 5 + float(row) * 1.9f}, 0);
    const Paint pipe = Rgb(0x9aa0a4);
    tile.Road({{-7.4f, 13}, {-5, 14.6f}, {-6, 19}}, .22f, pipe);
    tile.Road({{-6, 7}, {-3.6f, 10.4f}, {-5, 14.6f}}, .22f, pipe);
    for (vec2 at : {vec2(-6.4f, 6), vec2(-3.4f, 9), vec2(-8, 12)}) {
        tile.Put(MakePumpJack(), at, 30);
        tile.Attach("PumpBeam", at, 1.35f, 30);
    }
    tile.PutAll(MakeTank(1.1f, 1.3f, Rgb(0xb4b0a6)), {{-5.4f, 20.4f}, {-8, 20.8f}, {-7.2f, 18.2f}});
    StrewDesert(tile, 40);
}

// A sea was here once.
void FurnishShipyard(Tile& tile) {
    LayRoad(tile);
    const auto lay = [&](vec2 at, float yaw, vec3 pose, uint32_t hull) {
        Mesh ship;
        ship.Add(Rusted(MakeFreighter(Rgb(hull))), Placed({0, -.2f, 0}, pose));
        tile.Put(ship, at, yaw, 1.1f);
    };
    lay({-5, 7.4f}, 35, {4, 0, 9}, 0x7a5240);
    lay({6.4f, 12.5f}, -20, {-6, 0, -12}, 0x5f6467);
    lay({-6.4f, 18}, 100, {3, 0, 14}, 0x6f5a48);
    for (vec2 at : {vec2(4.8f, 6.4f), vec2(9, 7.4f), vec2(4.4f, 17.4f)}) tile.Put(MakeBoat(tile.dice), at, tile.dice.Between(0, 360), 1.2f);
    StrewDesert(tile, 40);
}

void FurnishTemple(Tile& tile) {
    const Paint slabs = Rgb(0x8c8170);
    const float middle = tile.HighwayX(0);
    LayRoad(tile);
    tile.Road({{middle, 2}, {middle, 22}}, 3, slabs * .8f);
    for (float z = 2.2f; z < 21; z += 2) tile.Stain({{middle - 1.2f, z}, {middle - 1.2f, z + 1.8f}, {middle + 1.2f, z + 1.8f}, {middle + 1.2f, z}}, slabs);
    for (float side : {-1.0f, 1.0f}) {
        tile.Put(MakePylon({5.2f, 3.6f, 1.9f}), {middle + side * 4.4f, 16});
        tile.Put(MakePylon({3.4f, 1.8f, 1.2f}), {middle + side * 8.4f, 16});
        tile.Put(MakeStatue(), {middle + side * 3.6f, 12.6f}, 180);
        for (float z = 3; z < 11; z += 2) tile.Put(MakeColumn(z == 5 && side > 0 ? .9f : 2.2f), {middle + side * 2.3f, z});
    }
    tile.Put(MakePyramid(5.5f, 5), {-8.6f, 7.4f}, 12);
    tile.Put(MakePyramid(3.6f, 4), {8.6f, 8.6f}, 12);
    StrewDesert(tile, 40);
}

void FurnishDunes(Tile& tile) {
    LayRoad(tile);
    StrewDesert(tile, 50);
}

// Something large fell from the sky here, and people came to look at it.
void FurnishCrater(Tile& tile) {
    LayRoad(tile);
    const vec2 impact(-6.6f, 13);
    tile.Round(impact, 2.4f, 9, [](Paint paint) { return Mix(paint, Rgb(0x4a4048), .5f); });
    for (int i = 0; i < 6; i++) {
        const float angle = float(i) * 1.05f, radius = i ? 1.2f : 0;
        tile.Put(MakeRock(tile.dice, Rgb(0x4c4650), i ? .5f : 1.6f), impact + radius * vec2(std::sin(angle), std::cos(angle)));
    }
    tile.PutAll(MakeTent(Rgb(0x9aa3a8)), {{5, 8.4f}, {6.8f, 7.4f}, {6.6f, 9.6f}});
    tile.Put(MakeRadarFoot(), {7, 13.4f});
    tile.Attach("Dish", {7, 13.4f}, radarHeight);
    tile.Attach("Smoke", impact, .8f);
    tile.Put(MakeTruck(Rgb(0x8d8f95)), {4.4f, 11.6f}, 80);
    StrewDesert(tile, 50);
}

// An airliner that came down long ago, at the end of the furrow that it drew.
void FurnishCrash(Tile& tile) {
    LayRoad(tile);
    tile.Road({{12.6f, 21.6f}, {9.6f, 17}, {7.4f, 12}}, 1.7f, leeSand * .82f);
    const Mesh plane = MakeAirliner().Repainted([](const Mesh::Triangle& facet) { return Mix(facet.paint, Rgb(0x9a8a72), .35f); });
    Mesh wreck;
    wreck.Add(plane, Placed({0, -.5f, 0}, {5, 0, 9}, vec3(2.6f)));
    tile.Put(wreck, {6.9f, 10.4f}, 207);
    for (vec2 at : {vec2(9.6f, 15.4f), vec2(8, 16.6f), vec2(11, 18.2f), vec2(4, 16.4f)}) {
        Mesh part;
        part.Box({0, .1f, 0}, {tile.dice.Between(.4f, .9f), .35f, tile.dice.Between(.5f, 1.2f)}, Plain(Rgb(0x98a0a6)));
        tile.Put(part, at, tile.dice.Between(0, 180));
    }
    const vec2 huts[] = {{-5, 9}, {-7.4f, 10.4f}, {-5.6f, 12}};
    for (vec2 at : huts) tile.Put(MakeBlock({1.5f, .9f, 1.5f}, adobe, adobe * .85f), at, tile.dice.Between(-12, 12));
    StrewDesert(tile, 50);
}

// Round fields, watered by arms that creep about their wells.
void FurnishFields(Tile& tile) {
    LayRoad(tile);
    const Paint crops[] = {Rgb(0x6c7f4a), Rgb(0x84884e), Rgb(0x5c7448), Rgb(0x93875a)};
    constexpr struct {
        vec2 at;
        float radius;
    } fields[] = {{{-6.2f, 7.6f}, 3.4f}, {{-6.8f, 15.4f}, 3.6f}, {{8, 12.4f}, 3.6f}, {{-13.6f, 11.4f}, 3}, {{14.6f, 17.4f}, 2.8f}};
    int number = 0;
    for (const auto& [at, radius] : fields) {
        const Paint crop = crops[number % 4], cut = crops[(number + 1) % 4];
        tile.Round(at, radius, 14, [&](Paint paint) { return Mix(paint, crop, .85f); });
        const float from = float(number++) * 1.3f;
        const auto rim = [&](float angle) { return at + radius * .97f * vec2(std::sin(from + angle), std::cos(from + angle)); };
        tile.Stain({at, rim(0), rim(.45f), rim(.9f), rim(1.35f)}, [&](Paint) { return cut; });
        Mesh arm;
        arm.Box({0, .3f, radius / 2}, {.1f, .08f, radius}, Plain(steel * 1.1f));
        arm.Box({0, .2f, 0}, {.35f, .4f, .35f}, Plain(steel * .8f));
        tile.Put(arm, at, glm::degrees(from));
        tile.Reserve(at, radius);
    }
    tile.Put(MakeHall({2, 1.4f, 3}, adobe, Rgb(0x7d8a7c)), {5.2f, 18.4f}, 0);
    tile.PutAll(MakeTank(.7f, 1.8f, Rgb(0xb4b0a6)), {{7.4f, 18}, {7.4f, 19.6f}});
    StrewDesert(tile, 40);
}

// A river has cut through the rock; the road crosses it on a bridge.
void FurnishGorge(Tile& tile) {
    LayRoad(tile);
    const vec2 gap = tile.plan().bridge;
    tile.PutAt(MakeBridge(gap.y - gap.x + 3.6f, 2.2f), {tile.HighwayX(12), .98f, (gap.x + gap.y) / 2}, 90);
    const auto banks = [&](vec2 at, float height) { return height < 1 && std::abs(at.y - 12) < 5; };
    tile.Scatter(160, .1f, banks, [&] { return MakePalm(tile.dice); });
    tile.Put(MakeTower(.7f, 2.6f, adobe, Rgb(0x7d6a58)), {-3, 19});
    StrewDesert(tile, 60);
}

}  // namespace

World MakeDesert() {
    return {.name = "Desert",
            .height = HeightOfDesert,
            .crease = CreaseOfDesert,
            .land = PaintLand,
            .water = PaintOasis,
            .foundation = Rgb(0x857c6c),
            .sunlight = noon,
            .highway = Highway{.x = 1, .height = .8f, .width = 2.4f},
            .tiles = {
                {.name = "First",
                 .levels = {{{0, 12}, {9, 9}, .7f, 1.5f}},
                 .places = {{{-7.5f, 20.5f}}, {{7, 20.5f}}, {{10, 13}}, {{10, 6}}, {{-11.5f, 9}}, {{-11.5f, 16}}},
                 .furnish = FurnishAirfield},
                {.name = "A",
                 .hills = {{{7.6f, 13}, {4.2f, 3.8f}, -4.2f}},
                 .levels = {{{-8, 11}, {2.5f, 5}, .9f}},
                 .places = {{{-4, 5}}, {{-3.4f, 15.6f}}, {{5.4f, 19.6f}}, {{5, 4}}, {{11, 6.5f}}, {{10.5f, 19.5f}}},
                 .bend = -.3f,
                 .furnish = FurnishOasis},
                {.name = "B",
                 .hills = {{{-8, 15}, {6, 5}, 5, .7f}, {{8, 9}, {6, 5}, 5, .7f}, {{-3, 20}, {2, 2}, 3, .6f}},
                 .places = {{{-8, 8.5f}}, {{-4.2f, 5.4f}}, {{5.4f, 15.4f}}, {{7.6f, 20.5f}}, {{11, 15}}, {{5.4f, 3}}},
                 .bend = -.3f,
                 .furnish = FurnishCanyon},
                {.name = "C",
                 .levels = {{{5, 12}, {4, 8}, .8f, 2}},
                 .places = {{{-9.6f, 8.6f}}, {{-3.2f, 4}}, {{4.8f, 15.4f}}, {{-2.8f, 17}}, {{10.5f, 16}}, {{6, 20}}},
                 .furnish = FurnishOilField},
                {.name = "D", .places = {{{-9.6f, 4.4f}}, {{-9.5f, 13}}, {{9.5f, 18}}, {{7.4f, 3.4f}}, {{-3.4f, 13.6f}}, {{5.4f, 20.6f}}}, .furnish = FurnishShipyard},
                {.name = "E",
                 .hills = {{{-6.6f, 13}, {7.4f, 7}, 3.4f, .45f}, {{-6.6f, 13}, {4.8f, 4.4f}, -3.2f, .4f}},
                 .levels = {{{-6.6f, 13}, {.8f, .8f}, .6f, 2}, {{6.6f, 10}, {2, 3}, .8f, 2}},
                 .places = {{{-4, 4}}, {{5, 3.6f}}, {{5, 16.8f}}, {{10.5f, 10}}, {{10, 19.5f}}, {{-4.6f, 21.6f}}},
                 .bend = .3f,
                 .furnish = FurnishCrater},
                {.name = "F",
                 .levels = {{{7, 11}, {2.4f, 4}, .8f, 2}},
                 .places = {{{-3.6f, 4.6f}}, {{-3.4f, 16}}, {{5.6f, 20.6f}}, {{-9.4f, 6}}, {{-9, 17.5f}}, {{11.4f, 4}}},
                 .bend = -.3f,
                 .furnish = FurnishCrash},
                {.name = "G",
                 .hills = {{{0, 12}, {70, 4.6f}, -5, .3f}, {{-11, 18.4f}, {5, 3}, 4, .7f}, {{11.5f, 5.6f}, {5, 3}, 4, .7f}},
                 .places = {{{-4, 4}}, {{5, 4}}, {{5, 20}}, {{-6.6f, 20.4f}}, {{-9, 4.6f}}, {{10, 19.6f}}},
                 .bridge = {8, 16},
                 .furnish = FurnishGorge},
                {.name = "H",
                 .levels = {{{-6.5f, 11.5f}, {3, 6.4f}, .8f, 2.4f}, {{8, 12.4f}, {3, 3}, .8f, 2.4f}},
                 .places = {{{-3.4f, 3}}, {{5, 6.4f}}, {{-3, 20.6f}}, {{9.6f, 6}}, {{10.6f, 21.4f}}, {{-9, 21.4f}}},
                 .furnish = FurnishFields},
                {.name = "BossEntry",
                 .levels = {{{0, 12}, {8, 8}, .8f, 2}},
                 .places = {{{-5, 3.6f}}, {{6, 4}}, {{-4, 19.5f}}, {{5.5f, 19.5f}}, {{-10, 12.6f}}, {{10, 12.6f}}},
                 .furnish = FurnishTemple},
                {.name = "BossLoop", .places = {{{-7, 6}}, {{7, 9}}, {{-5, 17}}, {{8, 19}}, {{-4, 11.5f}}, {{-10.5f, 12}}}, .bend = 1.4f, .furnish = FurnishDunes},
                {.name = "BossLoop2",
                 .hills = {{{-9, 8}, {5, 4}, 4, .7f}},
                 .places = {{{-5, 4}}, {{5, 5}}, {{-4, 20}}, {{10.6f, 20}}, {{-9, 16}}, {{11.5f, 5}}},
                 .fields = {{{6.8f, 13}}},
                 .bend = -1.4f,
                 .furnish = FurnishDunes},
            }};
}

}  // namespace Art
