// The coast: wooded hills and beaches on both sides of a channel, and people who live from the sea.
#include <cmath>

#include "Buildings.hpp"
#include "Plants.hpp"
#include "Tile.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Paint sand = Rgb(0xc2ad7c), meadow = Rgb(0x6f9e50), grass = Rgb(0x4b7d45), heath = Rgb(0x5c7048), stone = Rgb(0x837b74);
const Paint concrete = Rgb(0x8d9298), asphalt = Rgb(0x6a6f78), wall = Rgb(0xc4bfb0), tiles = Rgb(0x96604c), slate = Rgb(0x5c6b7c);

float HeightOfCoast(vec2 at, const Noise& noise) {
    const float left = -5 + 5 * (noise(at, 8) - .5f) + 2.5f * (noise(at, 3) - .5f);
    const float right = 7 + 5 * (noise(at + vec2(90, 0), 8) - .5f) + 2.5f * (noise(at, 3) - .5f);
    const float inland = std::max(left - at.x, at.x - right);
    if (inland < 0) return inland * .5f;
    return inland * .28f + glm::smoothstep(1.0f, 6.0f, inland) * (6 * noise(at, 6) + 1.5f * noise(at, 2) - 2);
}

Paint PaintLand(const Patch& patch) {
    const float wood = patch.noise(patch.at + vec2(40, 0), 5);
    if (patch.height < .42f) return sand;
    if (patch.drop > 1.3f) return stone;
    if (patch.height < 3) return Mix(Mix(meadow, grass, glm::smoothstep(.35f, .65f, wood)), heath, patch.height / 6);
    return patch.height < 4.2f ? heath : stone * 1.1f;
}

Paint PaintSea(float depth, const Patch&) {
    if (depth < 0) return Rgb(0x9fd0cf);
    return depth < .45f ? Mix(Rgb(0x4fa3a6), Rgb(0x2f7f95), depth / .45f) : Mix(Rgb(0x2b7590), Rgb(0x1d5272), glm::smoothstep(.45f, 2.2f, depth));
}

void GrowWoods(Tile& tile) {
    const auto woods = [&](vec2 at, float height) { return height > .7f && height < 3.6f && tile.noise(at + vec2(40, 0), 5) > .47f; };
    tile.Scatter(240, .1f, woods, [&] { return MakePine(tile.dice, Rgb(0x3d7049)); });
    const auto meadows = [&](vec2, float height) { return height > .6f && height < 3; };
    tile.Scatter(30, .2f, meadows, [&] { return MakeTree(tile.dice, Rgb(0x5f9245)); });
    const auto beach = [&](vec2, float height) { return height < .5f; };
    tile.Scatter(40, .3f, beach, [&] { return MakePalm(tile.dice); });
}

// Ploughed strips in a few tones of green and straw.
void PlantField(Tile& tile, vec2 at, vec2 size, float yaw) {
    const Paint crops[] = {Rgb(0x8f9a52), Rgb(0x6f8f4a), Rgb(0xa8a060), Rgb(0x5d8248)};
    const float angle = glm::radians(yaw);
    const vec2 right(std::cos(angle), -std::sin(angle)), ahead(std::sin(angle), std::cos(angle));
    constexpr int strips = 4;
    const int first = tile.dice.Below(4);
    for (int i = 0; i < strips; i++) {
        const vec2 low = at + right * size.x * (float(i) / strips - .5f), high = low + right * size.x / float(strips), half = ahead * size.y / 2.0f;
        tile.Stain({low - half, low + half, high + half, high - half}, crops[(first + i * 3) % 4]);
    }
    tile.Reserve(at, glm::length(size) * .45f);
}

Mesh MakeSunkenShip() {
    Mesh wreck;
    wreck.Add(Rusted(MakeFreighter(Rgb(0x6d5248))), Placed({0, -.35f, 0}, {-7, 0, 16}));
    return wreck;
}

void FurnishNavalBase(Tile& tile) {
    tile.Put(MakeCarrier(), {.4f, 12});
    tile.Stain({{-11.5f, 4}, {-5.1f, 4}, {-5.1f, 18}, {-11.5f, 18}}, concrete);
    tile.Stain({{-5.9f, 4}, {-5.78f, 4}, {-5.78f, 18}, {-5.9f, 18}}, Rgb(0xc8bf8a));
    for (float z : {6.5f, 9.6f}) tile.Put(MakeHall({2.6f, 1.7f, 2.7f}, wall, slate), {-9.3f, z}, 90);
    tile.PutAll(MakeTank(1, 1.2f, Rgb(0xb4b9bd)), {{-10, 14.2f}, {-10, 16.6f}});
    tile.Put(MakeCrane(), {-6.9f, 12.5f});
    tile.Put(MakeRadarFoot(), {-13.2f, 12});
    tile.Attach("Dish", {-13.2f, 12}, radarHeight);
    for (float z : {5.0f, 8.0f, 16.5f}) tile.Put(MakeBoat(tile.dice), {-3.3f, z}, 5);
    GrowWoods(tile);
}

void FurnishVillage(Tile& tile) {
    tile.Road({{6.8f, 1.5f}, {8.9f, 6}, {8.4f, 11}, {10.5f, 16}, {16, 18}, {22, 17}}, .7f, sand * .85f);
    for (vec2 at : {vec2(10.6f, 7.8f), vec2(6.9f, 9), vec2(10.4f, 10.8f), vec2(7.3f, 13), vec2(8.8f, 17.4f), vec2(7, 4.6f)})
        tile.Put(MakeHouse({1.5f, 1.5f, 2}, wall, tile.dice.Chance(.6f) ? tiles : slate), at, tile.dice.Between(-40, 40), tile.dice.Between(.9f, 1.15f));
    tile.Put(MakePier(4), {5.6f, 11}, -90);
    tile.Put(MakeBoat(tile.dice), {2.4f, 12.9f}, 80);
    tile.Put(MakeBoat(tile.dice), {3.4f, 9.3f}, 100);
    PlantField(tile, {13.2f, 8}, {3.6f, 3}, 8);
    PlantField(tile, {13.4f, 11.8f}, {3.6f, 3}, 8);
    PlantField(tile, {-9.5f, 11}, {4, 3.4f}, -15);
    GrowWoods(tile);
}

void FurnishLighthouse(Tile& tile) {
    tile.Put(MakeLighthouse(), {1.2f, 14});
    tile.Put(MakeHouse({1.1f, 1.1f, 1.5f}, wall, tiles), {2.7f, 12.7f}, 30);
    for (vec2 at : {vec2(-1.8f, 6), vec2(4.2f, 7.6f), vec2(-2.5f, 18.6f)}) tile.Attach("Sailboat", at, 0, tile.dice.Between(0, 360));
    tile.Put(MakeRadarFoot(), {-9.5f, 9});
    tile.Attach("Dish", {-9.5f, 9}, radarHeight);
    tile.Road({{-22, 12}, {-14, 12}, {-10.6f, 10}}, .8f, asphalt);
    GrowWoods(tile);
}

void FurnishBridge(Tile& tile) {
    tile.PutAt(MakeBridge(13, 1.3f), {1, 1.5f, 9});
    tile.Road({{-22, 6}, {-14, 7.5f}, {-9, 9}, {-5, 9}}, 1.2f, asphalt);
    tile.Road({{7, 9}, {11, 9}, {16, 11}, {22, 10}}, 1.2f, asphalt);
    tile.Put(MakeSunkenShip(), {4.2f, 17}, -35);
    tile.Put(MakeBoat(tile.dice), {-1.5f, 14}, 20);
    PlantField(tile, {-9.4f, 13.4f}, {3.4f, 3}, 20);
    GrowWoods(tile);
}

// Straw huts on stilts over a lagoon.
void FurnishLagoon(Tile& tile) {
    const Paint straw = Rgb(0x9c8656);
    Mesh jetty;
    for (float z = 0; z < 9; z += 1) AddPlate(jetty, {0, .4f, z + .5f}, {.6f, 1}, straw * (int(z) % 2 ? .8f : .9f));
    tile.PutAt(jetty, {1.5f, 0, 7});
    Mesh hut;
    hut.Box({0, .35f, 0}, {1.5f, .12f, 1.5f}, Plain(straw * .8f));
    hut.Lathe({{0, 1.6f}, {.9f, .75f}, {.8f, .4f}}, 6, [&](int part, int side) { return part ? wall * .8f : straw * (side % 2 ? 1.0f : 1.12f); });
    for (float z : {7.4f, 10.4f, 13.4f})
        for (float side : {-1.0f, 1.0f}) tile.PutAt(hut, {1.5f + side * 1.3f, 0, z + side * .7f}, 20 * side);
    for (vec2 at : {vec2(-2, 19), vec2(3.6f, 4.6f)}) tile.Attach("Sailboat", at, 0, tile.dice.Between(0, 360));
    GrowWoods(tile);
}

// Two moles leave only a narrow way, watched by forts.
void FurnishGate(Tile& tile) {
    const Paint fort = Rgb(0x8f918c);
    Mesh mole;
    mole.Slab({{-2, -.9f}, {2, -.9f}, {2.6f, 0}, {2, .9f}, {-2, .9f}, {-2.6f, 0}}, -.6f, .6f, .15f, [](int, int side) { return concrete * (side == 0 ? 1.0f : .8f); });
    for (float side : {-1.0f, 1.0f}) {
        const float x = 1 + side * 4.3f;
        tile.PutAt(mole, {1 + side * 4.4f, 0, 12});
        tile.PutAt(MakeTower(1.6f, 2.4f, fort, concrete), {x, .2f, 12});
        tile.PutAt(MakeTower(.8f, 3.3f, fort * 1.05f, slate), {x, .2f, 12});
        tile.Put(MakeBlock({2.2f, 1, 1.5f}, fort, concrete), {x + side * 4, 12});
    }
    Mesh buoy;
    buoy.Lathe({{0, .35f}, {.25f, 0}}, 5, Plain(Rgb(0xb0a868)));
    for (float x = -1; x < 3.4f; x += .7f) tile.Put(buoy, {x, 12});
    GrowWoods(tile);
}

// A freighter is being unloaded.
void FurnishHarbour(Tile& tile) {
    tile.Stain({{5.1f, 3.4f}, {13, 3.4f}, {13, 20.6f}, {5.1f, 20.6f}}, concrete);
    tile.Stain({{7.6f, 3.8f}, {7.72f, 3.8f}, {7.72f, 20.2f}, {7.6f, 20.2f}}, Rgb(0xc8bf8a));
    tile.Put(MakeFreighter(Rgb(0x74504a)), {3.9f, 12.6f}, 0, 1.2f);
    for (float z : {10.0f, 14.6f}) tile.Put(MakeCrane(), {6.7f, z}, 180);
    const Paint boxes[] = {Rgb(0x55808c), Rgb(0x8a6a50), Rgb(0x7d8a5c), Rgb(0x5c6a8c)};
    for (int row = 0; row < 5; row++)
        for (int column = 0; column < 2; column++) {
            if (tile.dice.Chance(.2f)) continue;
            const float height = .5f * float(1 + tile.dice.Below(2));
            Mesh box;
            box.Box({0, height / 2, 0}, {.9f, height, 1.5f}, Plain(boxes[tile.dice.Below(4)]));
            tile.Put(box, {8.5f + float(column) * 1.1f, 8.4f + float(row) * 1.8f});
        }
    tile.PutAll(MakeHall({2.6f, 1.7f, 3}, wall, slate), {{11.7f, 9.2f}, {11.7f, 12.8f}});
    tile.PutAll(MakeTank(1, 1.2f, Rgb(0xb4b9bd)), {{11.2f, 16.4f}, {11.2f, 18.8f}});
    tile.Put(MakePier(2.6f), {-6, 6}, 90);
    tile.Reserve({-2.9f, 6}, 1.3f);  // its head, which boats go round
    for (vec2 at : {vec2(-3.4f, 7.7f), vec2(-4, 4.3f)}) tile.Put(MakeBoat(tile.dice), at, 80);
    GrowWoods(tile);
}

// A ship that ran onto a reef and broke in two.
void FurnishWreck(Tile& tile) {
    const Mesh ship = Rusted(MakeFreighter(Rgb(0x6d5248)));
    Mesh bow, stern;
    bow.Add(ship, Placed({0, -.6f, 0}, {-13, 0, 11}, vec3(1.5f)));
    stern.Add(ship, Placed({0, -.9f, 0}, {11, 0, -9}, vec3(1.5f)));
    tile.Put(bow, {3.2f, 14.4f}, 38);
    tile.Put(stern, {-1.4f, 8}, 22);
    for (int i = 0; i < 16; i++) {
        const vec2 at = vec2(1, 11.5f) + vec2(tile.dice.Between(-6, 6), tile.dice.Between(-6, 6));
        if (tile.IsWater(at) && tile.IsFree(at, .5f)) tile.Put(MakeRock(tile.dice, stone, tile.dice.Between(.35f, .9f)), at);
    }
    tile.Put(MakeBoat(tile.dice), {-4, 13}, 60);
    GrowWoods(tile);
}

// An old fort, built like a star on an island of its own.
void FurnishStarFort(Tile& tile) {
    const Paint fort = Rgb(0x9a9484), court = Rgb(0x7a8a5c);
    const auto star = [](float outer, float inner) {
        std::vector<vec2> outline;
        for (int i = 0; i < 10; i++) {
            const float angle = float(i) * .62832f, radius = i % 2 ? inner : outer;
            outline.push_back(radius * vec2(std::sin(angle), std::cos(angle)));
        }
        return outline;
    };
    Mesh walls;
    walls.Slab(star(4.3f, 2.9f), -.3f, .75f, .18f, [&](int edge, int side) { return side == 0 ? fort : fort * (.8f + .06f * float(edge % 2)); });
    walls.Slab(star(3.5f, 2.3f), .7f, .8f, .02f, [&](int, int side) { return side == 0 ? court : fort * .7f; });
    const vec2 fortress(1, 12);
    tile.PutAt(walls, {fortress.x, .7f, fortress.y});
    for (float angle : {.0f, 2.09f, 4.19f}) {
        const vec2 at = fortress + 1.3f * vec2(std::sin(angle), std::cos(angle));
        tile.PutAt(MakeHouse({1, 1.1f, 1.9f}, wall, slate), {at.x, 1.5f, at.y}, glm::degrees(angle) + 90);
    }
    tile.PutAt(MakeTower(.5f, 2, fort * 1.05f, tiles), {fortress.x, 1.5f, fortress.y});
    tile.Reserve(fortress, 5);
    for (vec2 at : {vec2(-2, 3.6f), vec2(4, 20.4f)}) tile.Attach("Sailboat", at, 0, tile.dice.Between(0, 360));
    PlantField(tile, {-9.6f, 15.2f}, {3.4f, 3}, 10);
    GrowWoods(tile);
}

// Sea water dries in shallow basins, each a little saltier than the one before.
void FurnishSaltWorks(Tile& tile) {
    const Paint brine[] = {Rgb(0x6fa3a8), Rgb(0x8fb0a6), Rgb(0xb3a79c), Rgb(0xbd9f98), Rgb(0xc6c2b8)}, dam = Rgb(0xa89a7c);
    tile.Stain({{6.2f, 3.4f}, {14.4f, 3.4f}, {14.4f, 20.6f}, {6.2f, 20.6f}}, dam);
    for (int row = 0; row < 5; row++)
        for (int column = 0; column < 2; column++) {
            const vec2 low(6.5f + float(column) * 3.95f, 3.7f + float(row) * 3.35f), high = low + vec2(3.7f, 3.1f);
            if (row == 2 && column == 0) continue;  // the yard
            tile.Stain({low, {low.x, high.y}, high, {high.x, low.y}}, brine[(row + column * 2) % 5]);
        }
    Mesh heap;
    heap.Lathe({{0, .8f}, {.5f, .4f}, {.9f, 0}}, 7, [](int part, int side) { return Rgb(0xcfcdc6) * (part ? .95f : 1.0f - .04f * float(side % 2)); });
    tile.PutAll(heap, {{7.4f, 11}, {7.2f, 12.8f}});
    tile.Put(MakeHouse({1.4f, 1.3f, 2}, wall, tiles), {9.2f, 11.9f});
    for (vec2 at : {vec2(-1, 5), vec2(1.6f, 17)}) tile.Attach("Sailboat", at, 0, tile.dice.Between(0, 360));
    PlantField(tile, {-9.6f, 9}, {3.6f, 3.2f}, -12);
    PlantField(tile, {-9.2f, 13}, {3.6f, 3.2f}, -12);
    GrowWoods(tile);
}

void FurnishOpenSea(Tile& tile) {
    for (vec2 reef : {vec2(-8, 15), vec2(9.5f, 8)})
        for (int i = 0; i < 9; i++) {
            const vec2 at = reef + vec2(tile.dice.Between(-3, 3), tile.dice.Between(-2.5f, 2.5f));
            if (tile.IsWater(at) && tile.IsFree(at, .6f)) tile.Put(MakeRock(tile.dice, stone, tile.dice.Between(.4f, 1.2f)), at);
        }
    GrowWoods(tile);
}

}  // namespace

World MakeCoast() {
    return {.name = "Coast",
            .height = HeightOfCoast,
            .land = PaintLand,
            .water = PaintSea,
            .foundation = Rgb(0x9c9784),
            .sunlight = morning,
            .hasSea = true,
            .tiles = {
                {.name = "First",
                 .hills = {{{1, 12}, {8, 13}, -3}},
                 .levels = {{{-9, 11}, {4, 7}, .8f, .6f}},
                 .places = {{{8.5f, 7}}, {{9, 17}}, {{11, 12}}, {{12.5f, 20}}, {{-8, 20.3f}}, {{-12.8f, 20.3f}}},
                 .furnish = FurnishNavalBase},
                {.name = "A",
                 .hills = {{{-4, 8}, {4, 5}, 3}, {{-10, 15}, {6, 7}, 3}},
                 .levels = {{{9.5f, 10}, {3.5f, 7}, .8f, 2}},
                 .places = {{{-4.5f, 7.5f}}, {{-7, 17}}, {{11, 14}}, {{9.5f, 20}}, {{-11, 19.5f}}, {{-8.5f, 5}}},
                 .moorings = {{{1, 6}}, {{0, 18}}},
                 .furnish = FurnishVillage},
                {.name = "B",
                 .hills = {{{1.5f, 13.5f}, {3.6f, 3.6f}, 5}, {{9, 12}, {5, 8}, -4}, {{-9, 9}, {5, 5}, 3}},
                 .places = {{{-7.5f, 6}}, {{-6.5f, 13}}, {{11, 6}}, {{10, 19}}, {{-8, 18.5f}}, {{12.6f, 12.5f}}},
                 .moorings = {{{6, 13}}, {{-2, 11}}},
                 .furnish = FurnishLighthouse},
                {.name = "C",
                 .hills = {{{6, 17}, {4, 4}, 2}, {{-6, 18}, {5, 4}, 2}},
                 .levels = {{{-10, 9}, {4, 1.5f}, 1.5f}, {{12, 9}, {4, 1.5f}, 1.5f}},
                 .places = {{{-6.5f, 5}}, {{-5.5f, 18}}, {{10, 5}}, {{9, 13}}, {{9.5f, 18.5f}}, {{-9.5f, 20}}},
                 .moorings = {{{-1.8f, 19.4f}}},
                 .furnish = FurnishBridge},
                {.name = "D",
                 .hills = {{{-11, 14}, {6, 6}, 2}},
                 .levels = {{{1.5f, 12}, {5, 5.5f}, -.25f, 2.5f}, {{-3.4f, 8.5f}, {.6f, 1}, .45f, 1.4f}, {{5.6f, 15.4f}, {.8f, .6f}, .45f, 1.5f}},
                 .places = {{{-7.5f, 5.5f}}, {{-7, 17}}, {{10, 7}}, {{10, 19}}, {{-9.5f, 11}}, {{11, 13}}},
                 .moorings = {{{-1, 4}}, {{1, 20}}},
                 .furnish = FurnishLagoon},
                {.name = "E",
                 .hills = {{{2, 12}, {6, 12}, -3}, {{-9, 14}, {6, 6}, 2.5f}},
                 .levels = {{{9.4f, 12}, {3.7f, 8.6f}, .8f, .5f}},
                 .places = {{{-7.5f, 9.5f}}, {{-6.8f, 15}}, {{9.2f, 5.6f}}, {{9, 19}}, {{-8.5f, 20}}, {{-9, 4.5f}}},
                 .moorings = {{{-1, 16.5f}}, {{1, 4}}},
                 .furnish = FurnishHarbour},
                {.name = "F",
                 .hills = {{{7, 12}, {5, 9}, -3}, {{-9, 9}, {5, 5}, -2}},
                 .levels = {{{.8f, 11}, {2.6f, 3.6f}, -.3f, 3}},
                 .places = {{{-7, 5.5f}}, {{-7.6f, 16}}, {{11, 5}}, {{10.4f, 19}}, {{-10.5f, 10.5f}}, {{12.5f, 12}}},
                 .moorings = {{{5.6f, 6.6f}}, {{-2, 19}}},
                 .furnish = FurnishWreck},
                {.name = "G",
                 .hills = {{{-4, 12}, {6, 8}, -4}, {{8, 12}, {5, 8}, -4}},
                 .levels = {{{1, 12}, {3.4f, 3.4f}, .7f, 1.7f}},
                 .places = {{{-8.6f, 5.6f}}, {{-10.6f, 11}}, {{10.6f, 5}}, {{11.4f, 18.6f}}, {{-8, 20}}, {{13.6f, 12}}},
                 .moorings = {{{-5.4f, 9}}, {{7.4f, 14}}},
                 .furnish = FurnishStarFort},
                {.name = "H",
                 .levels = {{{10.4f, 12}, {4.2f, 8.8f}, .55f, .7f}, {{-9.4f, 11}, {2.6f, 4.4f}, 1, 2.5f}},
                 .places = {{{-7.4f, 4.6f}}, {{-7, 18}}, {{8.4f, 21.6f}}, {{-12.4f, 19}}, {{-12.6f, 5}}, {{13, 2.4f}}},
                 .moorings = {{{2, 9}}, {{-2, 20}}},
                 .furnish = FurnishSaltWorks},
                {.name = "BossEntry",
                 .places = {{{-8, 6}}, {{9.5f, 6}}, {{-8, 18}}, {{10, 18}}, {{-12.5f, 12}}, {{14, 12}}},
                 .moorings = {{{1, 6}}, {{1, 18}}},
                 .furnish = FurnishGate},
                {.name = "BossLoop",
                 .hills = {{{-8, 12}, {9, 12}, -6}, {{10, 12}, {9, 12}, -6}, {{-8, 15}, {3, 3}, 5}, {{9.5f, 8}, {3, 3}, 5}},
                 .places = {{{-12.5f, 5}}, {{13.5f, 5}}, {{-8, 15}}, {{9.5f, 8}}, {{-13, 19.5f}}, {{13.5f, 19}}},
                 .moorings = {{{-5, 9}}, {{6, 9}}, {{-5, 16}}, {{6, 16}}},
                 .furnish = FurnishOpenSea},
                {.name = "BossLoop2",
                 .hills = {{{-8, 12}, {9, 12}, -6}, {{10, 12}, {9, 12}, -6}, {{6.4f, 15}, {6.4f, 5}, 3.2f, .6f}, {{-7.5f, 7}, {3.4f, 3}, 5}},
                 .places = {{{-13, 5}}, {{13.5f, 4.6f}}, {{-7.5f, 7}}, {{-12.5f, 13}}, {{-13, 20}}, {{13.5f, 20}}},
                 .moorings = {{{0, 8}}, {{-5, 16}}, {{2, 19}}},
                 .fields = {{{6, 15}}},
                 .furnish = FurnishOpenSea},
            }};
}

}  // namespace Art
