// The ice: snowfields that break off into a dark sea full of floes, and the few who hold out there.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "Buildings.hpp"
#include "Plants.hpp"
#include "Tile.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Paint snow = Rgb(0xa2a9b1), blueSnow = Rgb(0x8698ac), ice = Rgb(0x6d9ab3), deepIce = Rgb(0x486d88), rock = Rgb(0x5a6474), steel = Rgb(0x8d96a3),
            dark = Rgb(0x465064);

// A channel of open water between two shelves of ice, whose edge is a cliff.
float InlandOfIce(vec2 at, const Noise& noise) {
    const float left = -5 + 7 * (noise(at, 8) - .5f) + 3 * (noise(at, 3) - .5f), right = 6 + 7 * (noise(at + vec2(90, 0), 8) - .5f) + 3 * (noise(at, 3) - .5f);
    return std::max(left - at.x, at.x - right);
}

float HeightOfIce(vec2 at, const Noise& noise) {
    const float inland = InlandOfIce(at, noise);
    if (inland < 0) return inland * .5f;
    return 1.3f * glm::smoothstep(0.0f, .9f, inland) + glm::smoothstep(2.0f, 7.0f, inland) * 8 * std::max(0.0f, noise(at, 6) - .4f) +
           .3f * noise(at, 3) * std::min(inland, 1.0f);
}

Paint PaintLand(const Patch& patch) {
    if (patch.height < 1 && patch.drop > .7f) return Mix(ice, deepIce, patch.noise(patch.at, 2));
    if (patch.drop > 1.5f) return rock;
    return Mix(snow, blueSnow, glm::smoothstep(.35f, .7f, patch.noise(patch.at + vec2(20, 0), 5)));
}

Paint PaintSea(float depth, const Patch&) {
    if (depth < 0) return Rgb(0x8fc0d2);
    return Mix(Rgb(0x3b7f9c), Rgb(0x173f5e), glm::smoothstep(0.0f, 1.4f, depth));
}

Mesh MakeFloe(Dice& dice, float radius) {
    std::vector<vec2> outline;
    const int corners = 5 + dice.Below(3);
    for (int i = 0; i < corners; i++) {
        const float angle = (float(i) + dice.Between(-.25f, .25f)) * 2 * std::numbers::pi_v<float> / float(corners);
        outline.push_back(radius * dice.Between(.75f, 1.1f) * vec2(std::sin(angle), std::cos(angle)));
    }
    Mesh floe;
    floe.Slab(outline, 0, .22f, .1f, [](int, int side) { return side == 0 ? snow * .97f : side == 1 ? snow * .85f : ice; });
    return floe;
}

Mesh MakeSnowPine(Dice& dice) {
    const float height = dice.Between(1.2f, 1.9f), radius = dice.Between(.38f, .5f);
    Mesh pine;
    pine.Lathe({{0, height * .72f}, {radius, .1f}}, 5, Plain(Rgb(0x3d5f63) * dice.Between(.85f, 1.15f)));
    pine.Lathe({{0, height}, {radius * .6f, height * .45f}}, 5, Plain(Mix(Rgb(0x5d7f86), snow, dice.Between(.2f, .8f))));
    return pine;
}

void Freeze(Tile& tile, int pines, int floes = 80) {
    for (int i = 0; i < floes; i++) {
        const vec2 at(tile.dice.Between(-9, 10), tile.dice.Between(.5f, tileLength - .5f));
        const float radius = tile.dice.Between(.3f, 1.3f);
        const bool isOpen = tile.IsWater(at) && tile.IsWater(at + vec2(radius, 0)) && tile.IsWater(at - vec2(radius, 0));
        if (isOpen && tile.IsFree(at, radius * .8f)) tile.Put(MakeFloe(tile.dice, radius), at);
    }
    const auto woods = [&](vec2 at, float height) { return height > 1 && tile.noise(at + vec2(40, 0), 5) > .52f; };
    tile.Scatter(pines, .1f, woods, [&] { return MakeSnowPine(tile.dice); });
    const auto slopes = [&](vec2, float height) { return height > 1.2f; };
    tile.Scatter(12, .3f, slopes, [&] { return MakeRock(tile.dice, rock, tile.dice.Between(.4f, .9f)); });
}

// A cleft in the ice: dark blue, with a lit edge.
void AddCrevasse(Tile& tile, vec2 from, vec2 to, float width) {
    const vec2 along = to - from, aside = glm::normalize(vec2(along.y, -along.x)) * width, bend = from + along * .45f + aside * .8f;
    const vec2 edge = aside * .35f;
    tile.Stain({from, bend + aside + edge, to, bend - aside - edge}, snow * 1.08f);
    tile.Stain({glm::mix(from, to, .04f), bend + aside, glm::mix(from, to, .96f), bend - aside}, deepIce);
    tile.Stain({glm::mix(from, to, .2f), bend + aside * .4f, glm::mix(from, to, .8f), bend - aside * .6f}, deepIce * .6f);
    for (float way : {.2f, .5f, .8f}) tile.Reserve(glm::mix(from, to, way), width * 2);
}

Mesh MakeDome(float radius, Paint paint) {
    Mesh dome;
    dome.Lathe({{0, radius * .85f}, {radius * .55f, radius * .7f}, {radius * .95f, radius * .3f}, {radius, -.2f}}, 8,
               [&](int part, int side) { return paint * (1.05f - .06f * float((part + side) % 3)); });
    return dome;
}

Mesh MakeCabin(Paint paint) {
    Mesh cabin;
    cabin.Box({0, .6f, 0}, {1.2f, .8f, 2.6f}, [&](int, int side) { return side == 0 ? paint : paint * .8f; });
    AddPlate(cabin, {0, 1.03f, 0}, {.5f, 2.6f}, snow);
    for (float z : {-.8f, 0.0f, .8f}) {
        cabin.Box({-.58f, .65f, z}, {.1f, .25f, .3f}, Plain(Rgb(0xd8cf9a, 1)));
        AddPlate(cabin, {.42f, 1.04f, z}, {.16f, .3f}, Rgb(0xe0c88c, 1));
    }
    return cabin;
}

// In the blue hour somebody has lit the lamps. They shine on the snow around them.
void LightLamps(Tile& tile, std::initializer_list<vec2> places) {
    const Paint light = Rgb(0xe0bc84);
    Mesh lamp;
    lamp.Box({0, .5f, 0}, {.08f, 1, .08f}, Plain(dark));
    AddPlate(lamp, {0, 1.05f, 0}, {.22f, .22f}, Rgb(0xf0dcae, 1));
    for (vec2 at : places) {
        tile.ShineRound(at, 1.7f, 8, light, .22f);
        tile.ShineRound(at, .9f, 7, light, .35f);
        tile.PutAt(lamp, {at.x, tile.HeightAt(at), at.y});
    }
}

void FurnishStation(Tile& tile) {
    tile.PutAt(MakeDome(1.7f, Rgb(0x98a6b8)), {-8, 1.2f, 15});
    tile.Put(MakeDome(1.1f, Rgb(0x8496ab)), {-5.6f, 17.4f});
    for (float z : {5.0f, 8.0f, 11.0f}) tile.Put(MakeCabin(z == 8 ? Rgb(0x4f7386) : Rgb(0x7c5650)), {-7.5f, z}, 90);
    tile.Put(MakeRadarFoot(), {-11, 18});
    tile.Attach("Dish", {-11, 18}, radarHeight);
    tile.Stain({{-2, 2}, {2, 2}, {2, 22}, {-2, 22}}, Rgb(0x6f8196));
    for (float z = 3; z < 21; z += 2.4f) tile.Stain({{-.1f, z}, {.1f, z}, {.1f, z + 1.2f}, {-.1f, z + 1.2f}}, Rgb(0xb9c3cf));
    tile.Reserve({0, 5}, 3.5f);
    tile.Reserve({0, 12}, 4.5f);
    tile.Reserve({0, 19}, 3.5f);
    tile.PutAll(MakeTank(.8f, 1, Rgb(0x8b6a5c)), {{5, 6}, {5, 8}, {6.9f, 7}});
    tile.PutAll(MakeHall({2.8f, 1.7f, 2.6f}, Rgb(0x8593a6), Rgb(0x52708a)), {{6.4f, 12}, {6.4f, 15.4f}}, 90);
    for (float z : {11.8f, 15.4f}) tile.Put(MakeAirliner(), {3.6f, z}, -100, .75f);
    LightLamps(tile, {{-5.4f, 6.5f}, {-5.4f, 9.5f}, {3.4f, 13.6f}, {5, 9.4f}, {-3, 3}, {-3, 20.6f}});
    Freeze(tile, 120);
}

// A thin white line with a bend.
void AddCrack(Tile& tile, vec2 from, vec2 to) {
    const vec2 along = to - from, aside = vec2(along.y, -along.x), bend = from + along * .5f + aside * tile.dice.Between(-.25f, .25f), half = aside * .012f;
    tile.Stain({from - half, from + half, bend + half, bend - half}, Rgb(0x9dbccd));
    tile.Stain({bend - half, bend + half, to}, Rgb(0x9dbccd));
    tile.Stain({bend - half, bend + half, bend + aside * .5f + along * .2f}, Rgb(0x9dbccd));
}

// A frozen lake with cracks, and cabins in the woods around it.
void FurnishLake(Tile& tile) {
    const vec2 lake(5.5f, 12);
    tile.Round(lake, 4.3f, 9, [](Paint) { return snow * 1.05f; });
    tile.Round(lake, 4, 9, [](Paint) { return Rgb(0x5f8fae); });
    for (float angle : {.3f, 1.5f, 2.2f, 3.7f, 5.1f}) AddCrack(tile, lake, lake + 3.8f * vec2(std::sin(angle), std::cos(angle)));
    tile.Reserve(lake, 4.3f);
    for (vec2 at : {vec2(-8, 8), vec2(-5.6f, 10.5f), vec2(-8.6f, 13.5f), vec2(10.8f, 9)}) tile.Put(MakeCabin(Rgb(0x6d5b50)), at, tile.dice.Between(0, 90));
    LightLamps(tile, {{-7, 10.4f}, {-7, 12.2f}, {9, 10.4f}, {1.2f, 15}});
    Freeze(tile, 110, 24);
}

void FurnishGlacier(Tile& tile) {
    for (int i = 0; i < 7; i++) {
        const float z = 4.5f + float(i) * 2.4f, x = tile.dice.Between(-9, -1);
        AddCrevasse(tile, {x, z}, {x + tile.dice.Between(4, 9), z + tile.dice.Between(.5f, 2)}, tile.dice.Between(.2f, .4f));
    }
    Freeze(tile, 60);
}

// A ship that kept its way open, and one that didn't.
void FurnishPackIce(Tile& tile) {
    tile.Put(MakeFreighter(Rgb(0x74504a)), {1.4f, 9}, 12);
    Mesh stuck;
    stuck.Add(MakeFreighter(Rgb(0x5d564f)), Placed({0, -.3f, 0}, {6, 0, -14}));
    tile.Put(stuck, {-2.6f, 17.6f}, 130);
    Freeze(tile, 120, 140);
}

// Large dishes listen on the heights, joined by a track that the snowploughs keep open.
void FurnishObservatory(Tile& tile) {
    tile.Road({{-22, 8}, {-12, 7}, {-6.6f, 10}, {-7, 15}, {-12, 19}, {-22, 20}}, .9f, Rgb(0x707c8c));
    for (vec2 at : {vec2(-9, 4), vec2(-9.8f, 12), vec2(-8, 18.5f), vec2(8.4f, 8)}) tile.Put(MakeRadar(), at, -12, 1.7f);
    tile.PutAll(MakeCabin(Rgb(0x4f7386)), {{8.6f, 16}, {11, 14}}, 70);
    LightLamps(tile, {{-6.4f, 12.4f}, {-6.6f, 16.6f}, {9.6f, 13.6f}});
    Freeze(tile, 110, 50);
}

// A dam across the fjord.
void FurnishDam(Tile& tile) {
    const Paint wall = Rgb(0x8690a0);
    Mesh dam;
    dam.Box({0, .9f, 0}, {15, 2.8f, 1.5f}, [&](int, int side) { return side == 0 ? Rgb(0x5f6a7c) : wall; });
    for (float side : {-.7f, .7f}) dam.Box({0, 2.4f, side}, {15, .25f, .15f}, Plain(wall * 1.1f));
    for (float x = -5; x < 6; x += 2.5f) dam.Box({x, .8f, -.95f}, {.5f, 2.6f, .6f}, Plain(wall * .9f));
    tile.PutAt(dam, {.5f, 0, 12});
    for (float x : {-6.2f, 7.2f}) {
        tile.PutAt(MakeTower(1.5f, 3.8f, wall, Rgb(0x52708a)), {x, 0, 12});
        tile.PutAt(MakeDome(.8f, Rgb(0x9fb0c2)), {x, 3.6f, 12});
    }
    Freeze(tile, 90);
}

// Nobody had counted on such a winter: a carrier in the pack ice, and the camp of those who wait.
void FurnishIcebound(Tile& tile) {
    const vec2 berth(.6f, 12);
    tile.Round(berth, 8.6f, 10, [](Paint paint) { return Mix(paint, Rgb(0x7fa0b8), .45f); });
    for (float angle : {.4f, 1.3f, 2.0f, 3.0f, 3.9f, 4.7f, 5.7f}) {
        const vec2 out(std::sin(angle), std::cos(angle));
        AddCrack(tile, berth + 2.2f * out, berth + 8.2f * out);
    }
    Mesh ship;
    ship.Add(MakeCarrier().Repainted([](const Mesh::Triangle& facet) { return Mix(facet.paint, snow, facet.normal.y > .6f ? .5f : .2f); }),
             Placed({0, -.35f, 0}, {2, 0, -6}));
    tile.Put(ship, berth, 11);
    for (int i = 0; i < 16; i++) {  // what the hull has pushed up
        const float side = i % 2 ? 3.2f : -3, along = float(i) * 1.1f - 8.5f;
        const vec2 at = berth + vec2(side + along * .19f + tile.dice.Between(-.3f, .3f), along);
        tile.Put(MakeRock(tile.dice, Rgb(0x9db8c8), tile.dice.Between(.4f, .8f)), at);
    }
    tile.PutAll(MakeDome(.7f, Rgb(0x8b6a5c)), {{6.4f, 8}, {7.9f, 9}, {6.6f, 10.2f}});
    tile.Reserve(berth, 7);
    LightLamps(tile, {{5.4f, 9.4f}, {7.4f, 11}, {4.6f, 15}, {-4, 8.4f}});
    Freeze(tile, 110, 20);
}

// A submarine has come up through the ice.
void FurnishSubmarine(Tile& tile) {
    const vec2 hole(1, 12);
    const Paint hull = Rgb(0x39465a);
    tile.Stain({hole + vec2(-2.1f, -5), hole + vec2(-2.6f, 2.6f), hole + vec2(-.6f, 6.4f), hole + vec2(1.6f, 5), hole + vec2(2.4f, -1), hole + vec2(1.3f, -6)},
               Rgb(0x9db8c8));
    tile.Stain({hole + vec2(-1.8f, -4.7f), hole + vec2(-2.2f, 2.5f), hole + vec2(-.5f, 6), hole + vec2(1.3f, 4.7f), hole + vec2(2.1f, -1), hole + vec2(1.1f, -5.6f)},
               Rgb(0x1d4a6a));
    Mesh submarine;
    submarine.Loft(Sections::round,
                   {{-5, .1f, .12f, .12f, .1f}, {-3.2f, .1f, .75f, .6f, .3f}, {2.6f, .1f, .95f, .75f, .3f}, {4.2f, .1f, .7f, .55f, .3f}, {4.9f, .1f, .2f, .15f, .1f}},
                   [&](int part, int side) { return hull * (side == 0 ? 1.15f : 1.0f - .05f * float(part % 2)); });
    submarine.Slab({{0, 2.3f}, {.36f, 1.5f}, {.3f, .2f}, {0, -.3f}, {-.3f, .2f}, {-.36f, 1.5f}}, .5f, 1.7f, .06f,
                   [&](int, int side) { return hull * (side == 0 ? 1.5f : 1.1f); });
    submarine.Box({0, 1.3f, 1.3f}, {2, .1f, .5f}, Plain(hull * 1.3f));
    submarine.Box({0, .4f, -4.4f}, {2.2f, .1f, .6f}, Plain(hull * 1.2f));
    submarine.Box({0, .7f, -4.4f}, {.1f, 1.2f, .7f}, Plain(hull * 1.2f));
    submarine.Box({0, 2, 1}, {.08f, .9f, .08f}, Plain(steel));
    tile.Put(submarine, hole, 6);
    for (int i = 0; i < 14; i++) {
        const float angle = float(i) * .449f + .2f;
        const vec2 at = hole + vec2(2.7f * std::sin(angle), 6.4f * std::cos(angle));
        Mesh block;
        block.Add(MakeFloe(tile.dice, tile.dice.Between(.5f, .9f)), Placed({0, .15f, 0}, {tile.dice.Between(-16, 16), 0, tile.dice.Between(-16, 16)}));
        tile.Put(block, at, tile.dice.Between(0, 360));
    }
    for (vec2 to : {vec2(-7, 7), vec2(-6.4f, 15), vec2(7.6f, 9), vec2(7, 17)}) AddCrack(tile, glm::mix(hole, to, .42f), to);
    tile.Reserve(hole, 6);
    tile.PutAll(MakeTank(.5f, .6f, Rgb(0x8b6a5c)), {{4.8f, 12.4f}, {5.6f, 13.2f}});
    LightLamps(tile, {{4.4f, 11.2f}, {-3, 8.6f}, {4.6f, 15.6f}});
    Freeze(tile, 110, 20);
}

// Somebody grows tomatoes here. At this hour the glass is the brightest thing for miles.
Mesh MakeGreenhouse() {
    const Paint frame = Rgb(0x6f8296);
    const auto glass = [](int part, int) { return Mix(Rgb(0xc9b47c, .75f), Rgb(0x86a06c, .6f), part % 2 ? .7f : .2f); };
    Mesh house;
    for (int pane = 0; pane < 5; pane++) {
        const float z = -2.4f + float(pane) * 1.2f;
        house.middle = {0, 0, z};
        for (float side : {-1.0f, 1.0f}) {
            house.Quad({side * .9f, .6f, z - .54f}, {0, 1.15f, z - .54f}, {0, 1.15f, z + .54f}, {side * .9f, .6f, z + .54f}, glass(pane + (side > 0), 0));
            house.Quad({side * .92f, 0, z - .54f}, {side * .9f, .6f, z - .54f}, {side * .9f, .6f, z + .54f}, {side * .92f, 0, z + .54f}, glass(1, 0) * .7f);
        }
    }
    house.Box({0, 1.16f, 0}, {.1f, .06f, 6}, Plain(frame));
    for (float end : {-3.03f, 3.03f}) house.Box({0, .4f, end}, {1.8f, .8f, .06f}, Plain(frame));
    return house;
}

void FurnishGreenhouses(Tile& tile) {
    for (float x : {-10.6f, -8.2f, -5.8f})
        for (float z : {8.4f, 15.4f}) {
            tile.Round({x, z}, 2.4f, 8, [](Paint paint) { return Mix(paint, Rgb(0xe0bc84), .12f); });
            tile.Put(MakeGreenhouse(), {x, z});
        }
    tile.PutAll(MakeCabin(Rgb(0x4f7386)), {{9, 9}, {9, 12}}, 90);
    tile.Put(MakeTank(.9f, 1.3f, Rgb(0x8593a6)), {11.4f, 10.5f});
    tile.Attach("Steam", {11.4f, 10.5f}, 1.4f);
    LightLamps(tile, {{-7, 11.9f}, {7.2f, 10.5f}});
    Freeze(tile, 120);
}

// Warm water has built terraces on the slope: one pool flows into the next.
void FurnishSprings(Tile& tile) {
    const Paint rim = Rgb(0xa8aca6), pool = Rgb(0x4f949c);
    constexpr struct {
        vec2 at;
        float radius;
    } pools[] = {{{-10.4f, 15.2f}, 1.6f}, {{-6.9f, 14.3f}, 1.4f}, {{-8.8f, 11.6f}, 1.3f}, {{-5.6f, 11}, 1.1f}, {{8.8f, 15.6f}, 1.4f}, {{11.6f, 13.8f}, 1}};
    for (const auto& [at, radius] : pools) tile.Round(at, radius + .35f, 8, [&](Paint) { return rim; });
    for (const auto& [at, radius] : pools) {
        tile.Round(at, radius, 8, [&](Paint) { return pool; });
        tile.Round(at, radius * .55f, 7, [&](Paint) { return pool * .8f; });
        tile.Reserve(at, radius + .3f);
        tile.Attach("Steam", at, .1f);
    }
    tile.PutAll(MakeCabin(Rgb(0x7c5650)), {{-8.8f, 7.6f}, {9.4f, 10.6f}}, 64);
    tile.Put(MakePier(2), {7.2f, 7}, -90);
    tile.Put(MakeBoat(tile.dice), {4.6f, 8.9f}, 70);
    LightLamps(tile, {{-7.4f, 9.4f}, {8, 9}, {8, 7}});
    Freeze(tile, 130, 50);
}

void FurnishFloes(Tile& tile) {
    for (vec2 at : {vec2(-7, 9), vec2(8.5f, 14.5f), vec2(-5.5f, 17)})
        if (tile.IsWater(at)) tile.Put(MakeRock(tile.dice, Rgb(0x8eabc0), tile.dice.Between(1.3f, 1.9f)), at);
    Freeze(tile, 60, 110);
}

}  // namespace

World MakeIce() {
    return {.name = "Ice",
            .height = HeightOfIce,
            .crease = [](vec2 at, float height, const Noise& noise) { return height > 1 ? InlandOfIce(at, noise) - 1 : height; },
            .land = PaintLand,
            .water = PaintSea,
            .foundation = Rgb(0x848fa1),
            .driest = 1.3f,
            .tiles = {
                {.name = "First",
                 .levels = {{{0, 12}, {10, 9}, 1.2f, 1.5f}},
                 .places = {{{6, 19.5f}}, {{9, 4.5f}}, {{10.5f, 10}}, {{10.5f, 15.5f}}, {{-4.2f, 13}}, {{-11.5f, 8}}},
                 .furnish = FurnishStation},
                {.name = "A",
                 .hills = {{{7, 12}, {7, 9}, 3, .7f}, {{-8, 12}, {6, 7}, 2}},
                 .levels = {{{5.5f, 12}, {4.2f, 4.2f}, 1.3f, 1.5f}},
                 .places = {{{-5, 5}}, {{-5.5f, 17}}, {{9, 5}}, {{10, 20}}, {{-10.5f, 18.5f}}, {{14, 15}}},
                 .moorings = {{{-1, 18}}},
                 .furnish = FurnishLake},
                {.name = "B",
                 .hills = {{{0, 12}, {11, 9}, 4, .6f}},
                 .places = {{{-8, 7}}, {{7, 9}}, {{-8, 16.5f}}, {{7, 16}}, {{11.5f, 12.5f}}, {{-12, 12}}},
                 .furnish = FurnishGlacier},
                {.name = "C",
                 .hills = {{{-9, 14}, {5, 7}, -4}},
                 .places = {{{-8, 5}}, {{9, 7}}, {{9.5f, 15}}, {{10.5f, 20}}, {{12.5f, 11}}, {{-11.5f, 9.5f}}},
                 .moorings = {{{-3, 11}}, {{3, 18}}},
                 .furnish = FurnishPackIce},
                {.name = "D",
                 .hills = {{{-9, 11}, {7, 8}, 1.5f}, {{4, 13}, {4, 5}, 3, .5f}},
                 .places = {{{3.5f, 13}}, {{-5, 6}}, {{11, 19}}, {{11.5f, 4.6f}}, {{-3.8f, 19}}, {{-13, 11}}},
                 .moorings = {{{0, 4.5f}}, {{0, 19.5f}}},
                 .furnish = FurnishObservatory},
                {.name = "E",
                 .levels = {{{.6f, 12}, {8, 7.4f}, 1.2f, 3}},
                 .places = {{{-6.4f, 5.6f}}, {{-7, 17.5f}}, {{8.6f, 5}}, {{8, 18}}, {{-10, 11.5f}}, {{12, 12}}},
                 .furnish = FurnishIcebound},
                {.name = "F",
                 .levels = {{{1, 12}, {7.6f, 7}, 1.2f, 3}},
                 .places = {{{-6, 10}}, {{-7.6f, 17.6f}}, {{7.4f, 6}}, {{8.6f, 14.4f}}, {{-9.4f, 5}}, {{11, 20}}},
                 .furnish = FurnishSubmarine},
                {.name = "G",
                 .hills = {{{-8, 12.6f}, {6, 7}, 2.4f, .5f}, {{9.4f, 14.6f}, {4, 4}, 2, .6f}},
                 .places = {{{-5.6f, 4.6f}}, {{-9.4f, 18.8f}}, {{9.4f, 5}}, {{8.6f, 20.4f}}, {{-13.6f, 13}}, {{13.6f, 9.4f}}},
                 .moorings = {{{0, 14.6f}}, {{1, 20}}},
                 .furnish = FurnishSprings},
                {.name = "H",
                 .levels = {{{-8.4f, 12}, {3.8f, 7}, 1.3f, 1.5f}, {{10, 10.5f}, {2.4f, 3}, 1.3f, 1.5f}},
                 .places = {{{-7, 3}}, {{-6.4f, 21}}, {{9.6f, 5}}, {{9.6f, 17}}, {{-14, 12}}, {{13, 20}}},
                 .moorings = {{{1, 8}}, {{1, 17}}},
                 .furnish = FurnishGreenhouses},
                {.name = "BossEntry",
                 .places = {{{-8, 6}}, {{9, 7}}, {{-8, 18}}, {{9.5f, 18}}, {{-11.5f, 12}}, {{12.5f, 12.5f}}},
                 .moorings = {{{0, 6}}, {{1, 18}}},
                 .furnish = FurnishDam},
                {.name = "BossLoop",
                 .hills = {{{-9, 12}, {9, 12}, -5}, {{10, 12}, {9, 12}, -5}},
                 .places = {{{-12, 5}}, {{12.5f, 5}}, {{-12.5f, 19}}, {{12.5f, 19.5f}}, {{-9, 12}}, {{10, 11}}},
                 .moorings = {{{-4, 6}}, {{4, 8}}, {{-2, 14}}, {{4, 19}}},
                 .furnish = FurnishFloes},
                {.name = "BossLoop2",
                 .hills = {{{10, 12}, {9, 12}, -5}, {{-6, 12}, {9, 8}, 3, .6f}},
                 .places = {{{-12, 4.4f}}, {{12.5f, 5}}, {{-12, 19.6f}}, {{12.5f, 19.5f}}, {{-11.6f, 12}}, {{13, 12}}},
                 .moorings = {{{5, 7}}, {{6, 16}}},
                 .fields = {{{-5, 12}}},
                 .furnish = FurnishFloes},
            }};
}

}  // namespace Art
