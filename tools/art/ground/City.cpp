// The city at night: dark blocks with lit windows along a river. Its lights are pale yellow, cyan and white, unlike all bullets.
#include <algorithm>
#include <array>
#include <cmath>
#include <optional>

#include "Buildings.hpp"
#include "Plants.hpp"
#include "Tile.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Paint asphalt = Rgb(0x272d3f), pavement = Rgb(0x3b4358), lane = Rgb(0x7f8796), lawn = Rgb(0x2f5248), concrete = Rgb(0x4a5268);
const Paint warmLight = Rgb(0xd9c684, 1), coldLight = Rgb(0x8fc4d8, 1), whiteLight = Rgb(0xd5dbe0, 1), neon = Rgb(0x3fb5c4, 1), lamplight = Rgb(0x6f6b5c);
constexpr float leftBank = 4.2f, rightBank = 9;

float InlandOfCity(vec2 at) { return std::max(leftBank - at.x, at.x - rightBank); }
float HeightOfCity(vec2 at, const Noise&) { return std::clamp(InlandOfCity(at), -1.5f, .06f); }

Paint PaintRiver(float depth, const Patch& patch) {
    if (depth < 0) return Rgb(0x3f6f86);
    return Mix(Rgb(0x1d4360), Rgb(0x15324c), patch.noise(patch.at, 3));
}

struct Area {
    vec2 low, high;
    vec2 Size() const { return high - low; }
    vec2 Middle() const { return (low + high) / 2.0f; }
};

void Pave(Tile& tile, const Area& area, Paint paint) { tile.Stain({area.low, {area.low.x, area.high.y}, area.high, {area.high.x, area.low.y}}, paint); }

const Spot* PlaceIn(const Tile& tile, const Area& area) {
    const auto lies = [&](const Spot& spot) { return glm::all(glm::greaterThan(spot.at, area.low)) && glm::all(glm::lessThan(spot.at, area.high)); };
    const auto place = std::ranges::find_if(tile.plan().places, lies);
    return place == tile.plan().places.end() ? nullptr : &*place;
}

// Rows of lit windows on a wall that runs from a to b at the origin's height.
void AddWindows(Mesh& mesh, Dice& dice, vec3 a, vec3 b, float height, Paint light) {
    constexpr float storey = .75f, lit = .26f;
    const vec3 along = b - a, out = glm::normalize(vec3(along.z, 0, -along.x)) * .02f;
    for (float y = .35f; y + lit < height; y += storey) {
        const float from = dice.Between(.06f, .5f), to = std::min(.94f, from + dice.Between(.2f, .8f));
        const vec3 low = out + vec3(0, y, 0), high = low + vec3(0, lit, 0);
        const Paint paint = light * dice.Between(.5f, 1);
        mesh.Facet(a + along * from + low, a + along * from + high, a + along * to + high, paint);
        mesh.Facet(a + along * from + low, a + along * to + high, a + along * to + low, paint);
    }
}

void AddRoof(Mesh& mesh, Dice& dice, vec2 size, float height) {
    const Paint roofs[] = {Rgb(0x333c55), Rgb(0x3f4660), Rgb(0x3b3a4e), Rgb(0x45454c), Rgb(0x2f4250)};
    const Paint roof = roofs[dice.Below(5)] * dice.Between(.9f, 1.15f), edge = dice.Chance(.5f) ? neon * .75f : Rgb(0x7fb089, 1) * .7f;
    AddPlate(mesh, {0, height + .02f, 0}, size - .22f, roof);
    const vec3 place(dice.Between(-.2f, .2f) * size.x, height, dice.Between(-.2f, .2f) * size.y);
    switch (dice.Below(9)) {
        case 0: AddPlate(mesh, place + vec3(0, .05f, 0), size * .4f, warmLight * .75f); break;  // a skylight
        case 1:                                                                                 // lit edges
            for (float side : {-1.0f, 1.0f}) {
                AddPlate(mesh, {side * (size.x / 2 - .05f), height + .04f, 0}, {.08f, size.y}, edge);
                AddPlate(mesh, {0, height + .04f, side * (size.y / 2 - .05f)}, {size.x, .08f}, edge);
            }
            break;
        case 2: AddPlate(mesh, {0, height + .05f, 0}, size * .55f, lawn); break;
        default: mesh.Box(place + vec3(0, .15f, 0), {size.x * .35f, .4f, size.y * .3f}, Plain(roof * 1.25f)); break;
    }
}

// `inwards` is the side that the camera sees: 1 for the right wall, -1 for the left one. Only wide screens show the far ones.
Mesh MakeHighrise(Dice& dice, vec3 size, float inwards, bool isFar = false) {
    const Paint walls[] = {Rgb(0x323c55), Rgb(0x46506a), Rgb(0x45425c), Rgb(0x4b4a52), Rgb(0x344a58)};
    const Paint wall = walls[dice.Below(5)], light = dice.Chance(.7f) ? warmLight : coldLight;
    const vec3 half = size / 2.0f;
    Mesh house;
    house.Box({0, half.y, 0}, size, [&](int, int side) { return wall * (side == 0 ? 1.2f : 1.0f); });
    AddWindows(house, dice, {-half.x, 0, -half.z}, {half.x, 0, -half.z}, size.y, light);
    if (isFar) {
        AddPlate(house, {0, size.y + .02f, 0}, {size.x - .22f, size.z - .22f}, wall * .9f);
        return house;
    }
    if (inwards > 0) AddWindows(house, dice, {half.x, 0, -half.z}, {half.x, 0, half.z}, size.y, light);
    else AddWindows(house, dice, {-half.x, 0, half.z}, {-half.x, 0, -half.z}, size.y, light);
    AddRoof(house, dice, {size.x, size.z}, size.y);
    return house;
}

Mesh MakeRoundTower(Dice& dice, float radius, float height) {
    const Paint wall = Rgb(0x3c4762) * dice.Between(.85f, 1.15f);
    Mesh tower;
    tower.Lathe({{radius * .85f, height}, {radius, height - .2f}, {radius, 0}}, 8,
                [&](int part, int side) { return wall * (part ? .9f + .1f * float(side % 2) : 1.3f); });
    tower.Lathe({{0, height - .1f}, {radius * .85f, height - .1f}}, 8, Plain(wall * .8f));
    for (float y = height - .6f; y > .5f; y -= 2) tower.Lathe({{radius + .02f, y}, {radius + .02f, y - .22f}}, 8, Plain(coldLight * .65f));
    return tower;
}

void PlantGarden(Tile& tile, const Area& area) {
    Pave(tile, area, lawn);
    const vec2 size = area.Size();
    for (int i = 0; i < int(size.x * size.y * .7f); i++) {
        const vec2 at = area.low + vec2(tile.dice.Between(.1f, .9f), tile.dice.Between(.1f, .9f)) * size;
        if (tile.IsFree(at, .1f)) tile.Put(MakeShrub(tile.dice, Rgb(0x3a6a55)), at, tile.dice.Between(0, 360), 1.7f);
    }
}

// An open square with lamps and a few trees at its corners.
void LayPlaza(Tile& tile, const Area& area) {
    Pave(tile, area, Mix(pavement, lamplight, .25f));
    Mesh lamp;
    AddPlate(lamp, {0, .7f, 0}, {.16f, .16f}, warmLight);
    const vec2 inset(.3f);
    for (vec2 corner : {area.low + inset, area.high - inset, vec2(area.low.x + .3f, area.high.y - .3f), vec2(area.high.x - .3f, area.low.y + .3f)}) {
        tile.Put(lamp, corner);
        const vec2 tree = glm::mix(corner, area.Middle(), .12f) + vec2(.5f, 0);
        if (tile.IsFree(tree, .2f)) tile.Put(MakeShrub(tile.dice, Rgb(0x3a6a55)), tree, tile.dice.Between(0, 360), 1.4f);
    }
}

// Where to divide an area: anywhere near its middle, but beside a place for a ground unit. None when it is small enough.
std::optional<float> CutOf(Tile& tile, const Area& area, int axis, const Spot* place) {
    constexpr float largestLot = 3.6f, smallestLot = 1.3f, squareRadius = 1.7f;
    const float low = area.low[axis], high = area.high[axis];
    if (!place) return high - low > largestLot ? std::optional(std::lerp(low, high, tile.dice.Between(.4f, .6f))) : std::nullopt;
    for (float cut : {place->at[axis] - squareRadius, place->at[axis] + squareRadius})
        if (cut - low > smallestLot && high - cut > smallestLot) return cut;
    return std::nullopt;
}

// Divides a block into lots, until each is as small as a house.
void Build(Tile& tile, const Area& area, float height) {
    constexpr float alley = .3f;
    const vec2 size = area.Size();
    const Spot* place = PlaceIn(tile, area);
    const int longer = size.x > size.y ? 0 : 1;
    for (int axis : {longer, 1 - longer})
        if (const std::optional<float> cut = CutOf(tile, area, axis, place)) {
            Area first = area, second = area;
            first.high[axis] = *cut - alley / 2;
            second.low[axis] = *cut + alley / 2;
            Build(tile, first, height);
            Build(tile, second, height);
            return;
        }
    if (place) return LayPlaza(tile, area);
    if (tile.dice.Chance(.12f)) return PlantGarden(tile, area);
    const vec2 at = area.Middle();
    if (std::abs(size.x - size.y) < .6f && tile.dice.Chance(.2f)) return tile.Put(MakeRoundTower(tile.dice, size.x * .48f, height * 1.3f), at);
    tile.Put(MakeHighrise(tile.dice, {size.x, height * tile.dice.Between(.5f, 1.4f), size.y}, at.x < 0 ? 1.0f : -1.0f, std::abs(at.x) > 14.5f), at);
}

void BuildBlock(Tile& tile, const Area& area, float height) {
    Pave(tile, area, pavement);
    Build(tile, {area.low + .35f, area.high - .35f}, height);
}

void LightStreet(Tile& tile, vec2 from, vec2 to) {
    const float length = glm::distance(from, to);
    Mesh lamp;
    AddPlate(lamp, {0, .8f, 0}, {.2f, .2f}, whiteLight);
    for (float way = 1.5f; way < length; way += 3.4f) {
        const vec2 at = glm::mix(from, to, way / length);
        tile.ShineRound(at, 1.3f, 10, warmLight, .1f);
        tile.ShineRound(at, .75f, 8, warmLight, .16f);
        tile.Put(lamp, at);
    }
}

void DriveCars(Tile& tile, vec2 from, vec2 to, int count) {
    const vec2 along = glm::normalize(to - from);
    const float yaw = glm::degrees(std::atan2(along.x, along.y));
    for (int i = 0; i < count; i++) {
        const Paint paint = Mix(Rgb(0x5a6478), Rgb(0x8c95a5), tile.dice.Between(0, 1));
        Mesh car;
        car.Box({0, .15f, 0}, {.34f, .26f, .74f}, Plain(paint));
        AddPlate(car, {0, .1f, .5f}, {.3f, .2f}, warmLight);
        tile.Put(car, glm::mix(from, to, (float(i) + tile.dice.Between(.1f, .9f)) / float(count)), yaw);
    }
}

constexpr std::array avenues{-12.6f, -2.6f, 10.1f};
constexpr float streetWidth = 1.8f;

// All tiles share the avenues, which lead on from tile to tile. Streets cross them at `crossings`.
void LayStreets(Tile& tile, std::initializer_list<float> crossings) {
    for (float x : avenues) {
        Pave(tile, {{x - streetWidth / 2, 0}, {x + streetWidth / 2, tileLength}}, asphalt);
        for (float z = .4f; z < tileLength; z += 2) Pave(tile, {{x - .04f, z}, {x + .04f, z + 1}}, lane);
    }
    for (float z : crossings) tile.PutAt(MakeBridge(rightBank - leftBank + .6f, 1.5f), {(leftBank + rightBank) / 2, .15f, z});
}

// Lamps along both quays, and what the water gives back of them.
void LightQuays(Tile& tile) {
    Mesh lamp;
    AddPlate(lamp, {0, .5f, 0}, {.14f, .14f}, warmLight);
    for (float z = 1.7f; z < tileLength; z += 3.4f)
        for (float side : {1.0f, -1.0f}) {
            const float bank = side > 0 ? leftBank : rightBank;
            if (tile.IsWater({bank - side * .3f, z}) || !tile.IsWater({bank + side * .6f, z})) continue;
            tile.Put(lamp, {bank - side * .25f, z});
            const float near = bank + side * .45f, far = bank + side * 1.3f;
            tile.Shine({{near, z - .16f}, {near, z + .16f}, {far, z + .1f}, {far, z - .1f}}, warmLight, .22f);
        }
}

void LightStreets(Tile& tile) {
    LightQuays(tile);
    for (float x : avenues) {
        LightStreet(tile, {x + streetWidth / 2, 0}, {x + streetWidth / 2, tileLength});
        if (x == avenues[1]) continue;  // closed: the convoys' way
        DriveCars(tile, {x + .45f, 1}, {x + .45f, 23}, 2);
        DriveCars(tile, {x - .45f, 23}, {x - .45f, 1}, 2);
    }
}

// The blocks between the avenues, from left to right.
Area FarLeft(float near, float far) { return {{-20, near}, {-13.6f, far}}; }
Area Left(float near, float far) { return {{-11.6f, near}, {-3.6f, far}}; }
Area Riverside(float near, float far) { return {{-1.6f, near}, {3.9f, far}}; }
Area Right(float near, float far) { return {{11.1f, near}, {20, far}}; }

void FurnishAirport(Tile& tile) {
    LayStreets(tile, {});
    const Paint runway = Rgb(0x343b4d), edge = Rgb(0x5fa8e8, 1);
    Pave(tile, {{-1.6f, .5f}, {1.6f, 23.5f}}, runway);
    Mesh lights;
    for (float z = 1.5f; z < 23; z += 2.1f) {
        for (float x : {-1.45f, 1.45f}) AddPlate(lights, {x, .12f, z}, {.14f, .14f}, edge);
        AddPlate(lights, {0, .1f, z}, {.1f, .9f}, whiteLight * .8f);
    }
    tile.Put(lights, {0, 0});
    Pave(tile, Left(2, 22), concrete);
    tile.Put(MakeHighrise(tile.dice, {2.2f, 1.6f, 11}, 1), {-10, 12});
    tile.Put(MakeTower(.6f, 3.6f, Rgb(0x4a5570), coldLight), {-9.6f, 19.4f});
    for (float z : {8.0f, 12.0f, 16.0f}) tile.Put(MakeAirliner(), {-6.8f, z}, -90);
    Pave(tile, {{2, .3f}, {3.9f, 23.7f}}, lawn * .9f);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(.3f, 23.7f), 3);
    LightStreets(tile);
}

Mesh MakeStadium() {
    const Paint seats = Rgb(0x4b5673), shell = Rgb(0x5a6786);
    Mesh ring, stadium;
    ring.Lathe({{2.1f, .3f}, {3.1f, 1.5f}, {3.3f, 1.55f}, {3.5f, 0}}, 12, [&](int part, int side) { return part == 0 ? seats * (side % 2 ? .85f : 1.1f) : shell; });
    ring.Lathe({{3.2f, 1.6f}, {3.3f, 1.58f}}, 12, Plain(whiteLight * .8f));
    stadium.Add(ring, Placed(vec3(0), vec3(0), {1, 1, 1.3f}));
    AddPlate(stadium, {0, .2f, 0}, {3.2f, 4.6f}, Rgb(0x4f9a6a, .35f));
    AddPlate(stadium, {0, .24f, 0}, {3.2f, .07f}, whiteLight * .8f);
    return stadium;
}

void FurnishStadium(Tile& tile) {
    LayStreets(tile, {12});
    Pave(tile, Left(1, 11), pavement);
    tile.Put(MakeStadium(), {-7.6f, 6});
    BuildBlock(tile, Left(13, 23.7f), 4);
    PlantGarden(tile, Riverside(.3f, 11));
    BuildBlock(tile, Riverside(13, 23.7f), 2.5f);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 3);
    BuildBlock(tile, Right(.3f, 11), 3);
    BuildBlock(tile, Right(13, 23.7f), 4);
    LightStreets(tile);
}

void FurnishDowntown(Tile& tile) {
    LayStreets(tile, {8});
    BuildBlock(tile, Left(.3f, 7), 4);
    BuildBlock(tile, Left(9, 23.7f), 5);
    BuildBlock(tile, Riverside(.3f, 7), 3);
    BuildBlock(tile, Riverside(9, 23.7f), 3.5f);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 3);
    BuildBlock(tile, Right(.3f, 23.7f), 4);
    LightStreets(tile);
}

void FurnishHarbour(Tile& tile) {
    LayStreets(tile, {});
    const Paint boxes[] = {Rgb(0x3f6478), Rgb(0x5c5f78), Rgb(0x4a7068), Rgb(0x6a6658)};
    Pave(tile, {{-1.6f, .3f}, {0, 23.7f}}, concrete);
    Pave(tile, Riverside(.3f, 2.8f), concrete);
    Pave(tile, Riverside(21.2f, 23.7f), concrete);
    for (float z = 2; z < 22; z += 1.3f)
        for (float x : {-1.1f}) {
            if (tile.dice.Chance(.15f)) continue;
            const float height = .45f * float(1 + tile.dice.Below(3));
            Mesh box;
            box.Box({0, height / 2, 0}, {.85f, height, 1.15f}, Plain(boxes[tile.dice.Below(4)]));
            tile.Put(box, {x, z});
        }
    for (float z : {5.0f, 11.0f, 17.0f}) tile.PutAt(MakeCrane(), {-.6f, .1f, z});
    tile.Put(MakeFreighter(Rgb(0x46506a)), {2, 9.5f}, 0);
    tile.Put(MakeFreighter(Rgb(0x3f5a68)), {7, 15}, 180);
    BuildBlock(tile, Left(.3f, 11), 2);
    BuildBlock(tile, Left(12, 23.7f), 3);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(.3f, 23.7f), 3);
    LightStreets(tile);
}

// Trains wait under long roofs with a lit ridge.
void FurnishStation(Tile& tile) {
    LayStreets(tile, {5, 19});
    const Paint gravel = Rgb(0x343a4a), rail = Rgb(0x737d90);
    const Area yard = Left(.3f, 23.7f);
    Pave(tile, yard, gravel);
    for (int track = 0; track < 5; track++) {
        const float x = yard.low.x + .9f + float(track) * 1.55f;
        Pave(tile, {{x - .06f, .3f}, {x + .06f, 23.7f}}, rail);
        Mesh car;
        car.Box({0, .35f, 0}, {.62f, .6f, 2.6f}, [&](int, int side) { return Rgb(track % 2 ? 0x50688a : 0x5d6a70) * (side == 0 ? 1.2f : .9f); });
        AddPlate(car, {0, .67f, 0}, {.12f, 2.2f}, warmLight * .8f);
        if (track == 2) {
            tile.Attach("Train", {x, 6}, 0);
            continue;
        }
        const int first = tile.dice.Below(3), last = first + 2 + tile.dice.Below(3);
        for (int i = first; i < last; i++) tile.PutAt(car, {x, 0, 2.2f + float(i) * 2.8f});
    }
    for (float x : {-9.2f, -6.1f}) {
        Mesh roof;
        roof.Add(MakeHall({1.3f, 1.6f, 9}, Rgb(0x3c4660), Rgb(0x465273)));
        AddPlate(roof, {0, 1.56f, 0}, {.3f, 8.4f}, whiteLight * .75f);
        tile.PutAt(roof, {x, .4f, 15});
    }
    BuildBlock(tile, Riverside(.3f, 4), 2);
    BuildBlock(tile, Riverside(6, 18), 3);
    BuildBlock(tile, Riverside(20, 23.7f), 2);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(.3f, 23.7f), 3);
    LightStreets(tile);
}

// Two towers with a bridge between their tops: everybody flies through below.
void RaiseGate(Tile& tile, float z) {
    constexpr float height = 7, middle = -2.6f, apart = 4.2f;
    for (float side : {-1.0f, 1.0f}) {
        tile.Put(MakeHighrise(tile.dice, {3.2f, height, 3.4f}, -side), {middle + side * apart, z});
        tile.PutAt(MakeHighrise(tile.dice, {2, 1.6f, 2.2f}, -side), {middle + side * apart, height, z});
    }
    const float length = 2 * apart - 3;
    Mesh bridge;
    bridge.Box({0, 0, 0}, {length, .8f, 1.3f}, [](int, int side) { return Rgb(0x56627f) * (side == 0 ? 1.0f : .8f); });
    AddWindows(bridge, tile.dice, {-length / 2, -.5f, -.65f}, {length / 2, -.5f, -.65f}, .7f, coldLight);
    for (float side : {-.55f, .55f}) AddPlate(bridge, {0, .43f, side}, {length, .1f}, neon * .75f);
    tile.PutAt(bridge, {middle, height - 1.3f, z});
}

Mesh MakeCoolingTower() {
    Mesh tower;
    tower.Lathe({{1.35f, 3.9f}, {1.45f, 3.9f}, {1.25f, 2.6f}, {2, 0}}, 10,
                [](int part, int side) { return Rgb(0x5b6780) * (part == 0 ? 1.3f : .9f + .08f * float(side % 2)); });
    tower.Lathe({{0, 2.6f}, {1.35f, 3.9f}}, 10, Plain(Rgb(0x252c40)));
    for (int i = 0; i < 4; i++) {
        const float angle = float(i) * 1.57f + .8f;
        AddPlate(tower, {1.42f * std::sin(angle), 3.95f, 1.42f * std::cos(angle)}, {.2f, .2f}, whiteLight);
    }
    return tower;
}

void FurnishGate(Tile& tile) {
    LayStreets(tile, {4});
    RaiseGate(tile, 14);
    Pave(tile, Left(.3f, 23.7f), concrete);
    for (vec2 at : {vec2(-9.4f, 8), vec2(-6, 9), vec2(-9.6f, 19.4f)}) {
        tile.Put(MakeCoolingTower(), at);
        tile.Attach("Steam", at, 3.8f);
    }
    BuildBlock(tile, Riverside(5.5f, 11.8f), 2);
    BuildBlock(tile, Riverside(16.2f, 23.7f), 2.5f);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(.3f, 11), 3);
    BuildBlock(tile, Right(17, 23.7f), 3);
    LightStreets(tile);
}

// A column with a light on top, in the middle of a star of flower beds and a ring of lamps.
void FurnishStarSquare(Tile& tile) {
    LayStreets(tile, {12});
    const vec2 middle(-7.6f, 12);
    Pave(tile, Left(.3f, 23.7f), pavement);
    tile.Round(middle, 3.8f, 16, [](Paint) { return asphalt; });
    tile.Round(middle, 2.7f, 16, [](Paint) { return Mix(pavement, lamplight, .35f); });
    for (int i = 0; i < 8; i++) {
        const float angle = float(i) * .7854f + .39f;
        const vec2 out(std::sin(angle), std::cos(angle)), aside(out.y, -out.x);
        tile.Stain({middle + out * .8f, middle + out * 1.7f + aside * .35f, middle + out * 2.5f, middle + out * 1.7f - aside * .35f}, lawn * 1.3f);
        Mesh lamp;
        AddPlate(lamp, {0, .7f, 0}, {.16f, .16f}, warmLight);
        tile.Put(lamp, middle + out * 3.25f);
    }
    Mesh column;
    column.Lathe({{.3f, 4.6f}, {.34f, .7f}, {.9f, .6f}, {1, 0}}, 8, [](int part, int side) { return Rgb(0x6d7a96) * (part == 1 ? 1.2f : .9f + .06f * float(side % 2)); });
    column.Lathe({{0, 5.4f}, {.22f, 5}, {.3f, 4.6f}}, 6, Plain(warmLight * .9f));
    tile.Put(column, middle);
    tile.Reserve(middle, 3.9f);
    Build(tile, {{-11.2f, .7f}, {-4, 7.4f}}, 3.5f);
    Build(tile, {{-11.2f, 16.6f}, {-4, 23.3f}}, 3.5f);
    BuildBlock(tile, Riverside(.3f, 11), 3);
    PlantGarden(tile, Riverside(13, 23.7f));
    BuildBlock(tile, FarLeft(.3f, 23.7f), 3);
    BuildBlock(tile, Right(.3f, 11), 3);
    BuildBlock(tile, Right(13, 23.7f), 4);
    LightStreets(tile);
}

// Nave and transept with lit windows, and two towers in front.
Mesh MakeCathedral() {
    const Paint stone = Rgb(0x565f78), roof = Rgb(0x3d5560), glass = Rgb(0xb89a68, .9f);
    Mesh church;
    church.Add(MakeHouse({2.6f, 3.4f, 8}, stone, roof));
    church.Add(MakeHouse({2.4f, 3.2f, 6.4f}, stone, roof), Placed({0, 0, 1.2f}, {0, 90, 0}));
    church.Lathe({{0, 2.6f}, {1.25f, 1.8f}, {1.3f, 0}}, 8, [&](int part, int side) { return part ? stone * (.9f + .05f * float(side % 2)) : roof; });
    for (float side : {-1.0f, 1.0f}) {
        church.Box({side * 1.25f, 2.3f, -4}, {1.1f, 4.8f, 1.1f}, Plain(stone * 1.08f));
        church.Lathe({{0, 7}, {.75f, 4.7f}}, 4, Plain(roof * 1.1f));
        for (float z = -2.6f; z < 3.6f; z += 1.2f) church.Box({side * 1.32f, 1, z}, {.06f, .9f, .35f}, Plain(glass * .8f));
    }
    church.Lathe({{0, 5.6f}, {.42f, 3.2f}}, 6, Plain(roof * 1.2f));
    for (float side : {-1.0f, 1.0f}) {  // lit slits in the roofs
        AddPlate(church, {side * .75f, 2.7f, .6f}, {.12f, 6}, glass);
        AddPlate(church, {side * 1.9f, 2.45f, 1.9f}, {1.6f, .12f}, glass);
    }
    AddPlate(church, {0, .06f, -5}, {1.4f, .7f}, glass * .6f);
    return church;
}

void FurnishCathedral(Tile& tile) {
    LayStreets(tile, {6, 18});
    const Area square = Left(5, 19);
    Pave(tile, square, Mix(pavement, lamplight, .2f));
    Mesh lamp;
    AddPlate(lamp, {0, .7f, 0}, {.16f, .16f}, warmLight);
    for (float x : {square.low.x + .4f, square.high.x - .4f})
        for (float z = 5.6f; z < 19; z += 2.6f) tile.Put(lamp, {x, z});
    tile.Put(MakeCathedral(), {-7.6f, 12.4f});
    BuildBlock(tile, Left(.3f, 4.4f), 2);
    BuildBlock(tile, Left(19.6f, 23.7f), 2);
    BuildBlock(tile, Riverside(.3f, 5), 2);
    BuildBlock(tile, Riverside(7, 17), 2);
    BuildBlock(tile, Riverside(19, 23.7f), 2);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(.3f, 5), 2);
    BuildBlock(tile, Right(7, 17), 3);
    BuildBlock(tile, Right(19, 23.7f), 2);
    LightStreets(tile);
}

Mesh MakeWheelStand() {
    Mesh stand;
    for (float side : {-1.0f, 1.0f}) stand.Sweep({{{side * 1.3f, 0, 1}, .12f, .12f}, {{0, 3.2f, .1f}, .1f, .1f}}, Plain(Rgb(0x74829e)));
    return stand;
}

void FurnishFair(Tile& tile) {
    LayStreets(tile, {4});
    const Area fair = Left(6, 18);
    Pave(tile, fair, lawn * .9f);
    tile.Road({{-11, 8}, {-7.6f, 9.4f}, {-4, 8}}, .9f, pavement);
    tile.Road({{-7.6f, 9.4f}, {-7.4f, 17.6f}}, .9f, pavement);
    tile.Put(MakeWheelStand(), {-7.6f, 13.4f});
    tile.Reserve({-7.6f, 13.4f}, 3.4f);
    tile.Attach("FerrisWheel", {-7.6f, 13.4f}, 3.2f);
    Mesh carousel;
    carousel.Lathe({{0, 1.7f}, {1.2f, 1}, {1.25f, .85f}}, 10, [](int part, int side) { return part ? warmLight * .8f : side % 2 ? Rgb(0x6f7f8e) : Rgb(0x46566e); });
    carousel.Lathe({{.3f, 1}, {.3f, 0}}, 5, Plain(Rgb(0x56627f)));
    tile.PutAll(carousel, {{-10, 16.2f}, {-5, 16.4f}});
    const Paint cloths[] = {Rgb(0x5f7390), Rgb(0x6e6a84), Rgb(0x557a7c)};
    for (int i = 0; i < 9; i++) {
        Mesh stall;
        stall.Box({0, .3f, 0}, {.7f, .55f, .6f}, Plain(cloths[i % 3]));
        AddPlate(stall, {0, .6f, 0}, {.4f, .2f}, warmLight * .7f);
        tile.Put(stall, {-11 + float(i) * .85f, 7});
    }
    BuildBlock(tile, Left(.3f, 3), 2);
    BuildBlock(tile, Left(18.6f, 23.7f), 3);
    PlantGarden(tile, Riverside(5, 23.7f));
    BuildBlock(tile, Riverside(.3f, 3), 2);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(.3f, 23.7f), 3);
    LightStreets(tile);
}

// Glass over the halls of a museum, lit from below, between basins of still water.
Mesh MakeGlassPyramid(float width) {
    const Paint glass = Rgb(0x5f8fa6, .75f), ridge = Rgb(0x9fb8c8, .8f);
    const float half = width / 2, height = width * .55f;
    Mesh pyramid;
    for (float side : {-1.0f, 1.0f}) {
        pyramid.Tri({-half, 0, side * half}, {half, 0, side * half}, {0, height, 0}, glass * (side < 0 ? .95f : .7f));
        pyramid.Tri({side * half, 0, -half}, {side * half, 0, half}, {0, height, 0}, glass * (side < 0 ? .85f : .6f));
        for (float end : {-1.0f, 1.0f}) pyramid.Sweep({{{side * half, 0, end * half}, .05f, .05f}, {{0, height, 0}, .05f, .05f}}, Plain(ridge * .8f));
    }
    return pyramid;
}

void FurnishMuseum(Tile& tile) {
    LayStreets(tile, {3, 21});
    const Area quay = Riverside(5, 19);
    const Paint basin = Rgb(0x1f4a66);
    Pave(tile, quay, Mix(pavement, lamplight, .3f));
    const vec2 middle = quay.Middle();
    for (float side : {-1.0f, 1.0f}) {
        tile.Stain({middle + vec2(-2.3f, side * 2.3f), middle + vec2(2.3f, side * 2.3f), middle + vec2(0, side * 4.2f)}, basin);
        tile.Put(MakeGlassPyramid(1.1f), middle + vec2(-1.9f, side * 3.9f));
        tile.Put(MakeGlassPyramid(1.1f), middle + vec2(1.9f, side * 3.9f));
    }
    tile.Put(MakeGlassPyramid(3.8f), middle);
    Mesh lamp;
    AddPlate(lamp, {0, .6f, 0}, {.15f, .15f}, warmLight);
    for (float z = 5.6f; z < 19; z += 1.9f) tile.Put(lamp, {quay.high.x - .3f, z});
    BuildBlock(tile, Left(.3f, 2), 2);
    BuildBlock(tile, Left(4, 20), 3);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(4, 20), 3);
    LightStreets(tile);
}

void FurnishQuarter(Tile& tile) {
    LayStreets(tile, {});
    PlantGarden(tile, Riverside(.3f, 23.7f));
    BuildBlock(tile, Left(.3f, 23.7f), 2);
    BuildBlock(tile, FarLeft(.3f, 23.7f), 2);
    BuildBlock(tile, Right(.3f, 23.7f), 2);
    LightStreets(tile);
}

}  // namespace

World MakeCity() {
    return {.name = "City",
            .height = HeightOfCity,
            .crease = [](vec2 at, float, const Noise&) { return InlandOfCity(at); },
            .land = [](const Patch&) { return asphalt; },
            .water = PaintRiver,
            .foundation = concrete,
            .highway = Highway{.x = avenues[1], .height = .06f, .width = streetWidth},
            .fineness = {.columns = 16, .rows = 8, .isRegular = true},
            .isNight = true,
            .tiles =
                {
                    {.name = "First", .places = {{{-5.5f, 4}}, {{-5.5f, 20}}, {{-9.8f, 4}}, {{13, 5}}, {{13, 12}}, {{13, 19}}}, .furnish = FurnishAirport},
                    {.name = "A",
                     .places = {{{-9.8f, 16}}, {{1, 17}}, {{-5, 21.5f}}, {{13, 6}}, {{13, 17}}, {{-5.4f, 15}}},
                     .moorings = {{{6.6f, 5}}, {{6.6f, 19}}},
                     .furnish = FurnishStadium},
                    {.name = "B",
                     .places = {{{-9, 4}}, {{1.2f, 13}}, {{-5.6f, 18}}, {{13, 14}}, {{13, 5}}, {{1, 20}}},
                     .moorings = {{{6.6f, 14}}},
                     .furnish = FurnishDowntown},
                    {.name = "C",
                     .levels = {{{2.1f, 12}, {2.15f, 9.05f}, -1, .01f}},
                     .places = {{{-9, 6}}, {{-6, 15}}, {{13, 18}}, {{13, 6}}, {{-5.5f, 3.5f}}, {{-9.5f, 20.5f}}},
                     .moorings = {{{5, 5}}, {{2.5f, 18}}},
                     .furnish = FurnishHarbour},
                    {.name = "D",
                     .places = {{{1.2f, 9}}, {{13, 6}}, {{13, 17}}, {{1.2f, 15}}, {{1.2f, 21.8f}}, {{13, 21.5f}}},
                     .moorings = {{{6.6f, 12}}},
                     .furnish = FurnishStation},
                    {.name = "E",
                     .places = {{{-9.4f, 3}}, {{-5.8f, 20.6f}}, {{1.2f, 18}}, {{13, 6}}, {{13, 18}}, {{1.2f, 6}}},
                     .moorings = {{{6.6f, 6}}, {{6.6f, 19}}},
                     .furnish = FurnishStarSquare},
                    {.name = "F",
                     .places = {{{1.2f, 12}}, {{-5.2f, 7.6f}}, {{-10, 7.6f}}, {{13, 12}}, {{1.2f, 21.4f}}, {{13, 21.4f}}},
                     .moorings = {{{6.6f, 12}}},
                     .furnish = FurnishCathedral},
                    {.name = "G",
                     .places = {{{1.2f, 8}}, {{1.2f, 16}}, {{-9, 21}}, {{13, 7}}, {{13, 17}}, {{-5.4f, 21}}},
                     .moorings = {{{6.6f, 9}}, {{6.6f, 18}}},
                     .furnish = FurnishFair},
                    {.name = "H",
                     .places = {{{-9.4f, 7}}, {{-5.6f, 17}}, {{-9.4f, 17}}, {{13, 8}}, {{13, 16}}, {{-5.6f, 7}}},
                     .moorings = {{{6.6f, 8}}, {{6.6f, 16}}},
                     .furnish = FurnishMuseum},
                    {.name = "BossEntry",
                     .places = {{{-9.5f, 4}}, {{-5.6f, 5}}, {{-5.4f, 19}}, {{13, 20}}, {{1.2f, 20}}, {{13, 5}}},
                     .moorings = {{{6.6f, 8}}, {{6.6f, 19}}},
                     .furnish = FurnishGate},
                    {.name = "BossLoop",
                     .places = {{{1.2f, 6}}, {{1.2f, 18}}, {{-9, 12}}, {{1.2f, 12}}, {{13, 5}}, {{13, 18}}},
                     .moorings = {{{6.6f, 6}}, {{6.6f, 16}}},
                     .furnish = FurnishQuarter},
                    {.name = "BossLoop2",
                     .places = {{{1.2f, 4}}, {{1.2f, 20}}, {{-9, 6}}, {{-6, 18}}, {{13, 8}}, {{13, 20}}},
                     .moorings = {{{6.6f, 11}}},
                     .furnish = FurnishQuarter},
                }};
}

}  // namespace Art
