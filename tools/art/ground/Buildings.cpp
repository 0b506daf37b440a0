#include "Buildings.hpp"

#include <cmath>

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Paint planks = Rgb(0x8f7a5e), steel = Rgb(0x8d96a3), darkSteel = Rgb(0x4a5364), white = Rgb(0xb6bdc7);

}  // namespace

void AddPlate(Mesh& mesh, vec3 middle, vec2 size, Paint paint) {
    const vec3 right(size.x / 2, 0, 0), ahead(0, 0, size.y / 2);
    mesh.Facet(middle - right - ahead, middle - right + ahead, middle + right + ahead, paint);
    mesh.Facet(middle - right - ahead, middle + right + ahead, middle + right - ahead, paint);
}

Mesh MakeHouse(vec3 size, Paint wall, Paint roof) {
    const vec3 half = size / 2.0f;
    const float eaves = size.y * .55f, overhang = 1.15f;
    Mesh house;
    house.Box({0, eaves / 2 - .2f, 0}, {size.x, eaves + .4f, size.z}, Plain(wall));
    house.middle = {0, 0, 0};
    for (float side : {-1.0f, 1.0f}) {
        const vec3 low(side * half.x * overhang, eaves - .05f, half.z * overhang), ridge(0, size.y, half.z * overhang);
        const vec3 back(1, 1, -1);
        house.Quad(low, ridge, ridge * back, low * back, roof * (side > 0 ? .92f : 1.0f));
        house.Tri({-half.x, eaves, side * half.z}, {half.x, eaves, side * half.z}, {0, size.y, side * half.z}, wall);
    }
    return house;
}

Mesh MakeHall(vec3 size, Paint wall, Paint roof) {
    const vec3 half = size / 2.0f;
    const std::array<vec2, 6> arch{{{-1, -.2f}, {-1, .55f}, {-.5f, .95f}, {.5f, .95f}, {1, .55f}, {1, -.2f}}};
    const auto at = [&](size_t i, float end) { return vec3(arch[i].x * half.x, arch[i].y * size.y, end * half.z); };
    Mesh hall;
    hall.middle = {0, 0, 0};
    for (size_t i = 0; i + 1 < arch.size(); i++)
        for (int part = 0; part < 3; part++) {
            const float near = float(part) * 2 / 3 - 1, far = near + 2.0f / 3;
            hall.Quad(at(i, near), at(i + 1, near), at(i + 1, far), at(i, far), (i == 0 || i == 4 ? wall : roof) * (part == 1 ? .9f : 1.0f));
        }
    for (float end : {-1.0f, 1.0f}) {
        hall.Quad(at(0, end), at(1, end), at(4, end), at(5, end), wall * .8f);
        hall.Quad(at(1, end), at(2, end), at(3, end), at(4, end), wall * .9f);
    }
    return hall;
}

Mesh MakeBlock(vec3 size, Paint wall, Paint roof) {
    const float rim = .12f;
    Mesh block;
    block.Box({0, size.y / 2 - .2f, 0}, {size.x, size.y + .4f, size.z}, [&](int, int side) { return side == 0 ? wall * 1.1f : wall; });
    AddPlate(block, {0, size.y + .03f, 0}, {size.x - 2 * rim, size.z - 2 * rim}, roof);
    block.Box({size.x * .2f, size.y + .12f, -size.z * .15f}, {size.x * .3f, .3f, size.z * .25f}, Plain(wall));
    return block;
}

Mesh MakeTank(float radius, float height, Paint paint) {
    Mesh tank;
    tank.Lathe({{0, height * 1.08f}, {radius, height}, {radius, -.2f}}, 9, [&](int part, int side) { return paint * (part ? .85f : side % 3 ? 1.0f : 1.06f); });
    return tank;
}

Mesh MakeRadarFoot() {
    Mesh foot;
    foot.Box({0, .35f, 0}, {1.5f, .9f, 1.5f}, Plain(steel));
    foot.Lathe({{0, 1.2f}, {.3f, .8f}}, 5, Plain(darkSteel));
    return foot;
}

Mesh MakeDish() {
    Mesh dish, turned;
    dish.Lathe({{0, .05f}, {.5f, .12f}, {1, .42f}}, 8, [](int part, int side) { return white * (part ? 1.0f - .05f * float(side % 2) : .8f); });
    dish.Lathe({{0, .75f}, {.1f, .1f}}, 3, Plain(darkSteel));
    turned.Add(dish, Placed(vec3(0), {-35, 30, 0}));
    return turned;
}

Mesh MakeRadar() {
    Mesh radar = MakeRadarFoot();
    radar.Add(MakeDish(), Placed({0, radarHeight, 0}));
    return radar;
}

Mesh MakeLighthouse() {
    const Paint band = Rgb(0x8c4440);
    Mesh tower;
    tower.Lathe({{.42f, 3.2f}, {.5f, 2.3f}, {.58f, 1.4f}, {.68f, -.3f}}, 7, [&](int part, int) { return part == 1 ? band : white; });
    tower.Lathe({{.62f, 3.25f}, {.62f, 3.15f}}, 7, Plain(darkSteel));
    tower.Lathe({{0, 3.26f}, {.62f, 3.25f}}, 7, Plain(darkSteel));
    tower.Lathe({{.28f, 3.7f}, {.3f, 3.2f}}, 7, Plain(Rgb(0xe8e2b0, 1)));
    tower.Lathe({{0, 4.1f}, {.42f, 3.7f}}, 7, Plain(band));
    return tower;
}

Mesh MakeCrane() {
    const Paint yellow = Rgb(0xb09a4a);
    Mesh crane;
    for (float side : {-.7f, .7f}) {
        crane.Box({side, .9f, 0}, {.16f, 2.2f, .16f}, Plain(yellow));
        crane.Box({side, .9f, 1.1f}, {.16f, 2.2f, .16f}, Plain(yellow));
    }
    crane.Box({0, 2.05f, .55f}, {1.7f, .25f, 1.4f}, Plain(yellow * .9f));
    crane.Box({1.2f, 2.4f, .55f}, {5.2f, .2f, .3f}, Plain(yellow));
    crane.Box({-.3f, 2.6f, .55f}, {.8f, .6f, .7f}, Plain(darkSteel));
    return crane;
}

Mesh MakePier(float length) {
    constexpr float plank = 1.1f;
    Mesh pier;
    for (float z = 0; z < length; z += plank) {
        AddPlate(pier, {0, .42f, z + plank / 2}, {1, plank}, planks * (int(z / plank) % 2 ? .92f : 1.04f));
        pier.Box({-.5f, .2f, z + .1f}, {.14f, .8f, .14f}, Plain(planks * .7f));
        pier.Box({.5f, .2f, z + .1f}, {.14f, .8f, .14f}, Plain(planks * .7f));
    }
    AddPlate(pier, {0, .42f, length + .6f}, {2.6f, 1.4f}, planks);
    return pier;
}

Mesh MakeBridge(float length, float width) {
    const Paint asphalt = Rgb(0x6a6f78);
    Mesh bridge;
    bridge.Box({0, -.1f, 0}, {length, .2f, width}, [&](int, int side) { return side == 0 ? asphalt : steel * .8f; });
    for (float side : {-1.0f, 1.0f}) {
        const float z = side * (width / 2 + .05f);
        bridge.Box({0, .1f, z}, {length, .3f, .12f}, Plain(steel));
        const int arches = std::max(1, int(length / 7));
        for (int i = 0; i < arches; i++) {
            const float span = length / float(arches), middle = (float(i) + .5f) * span - length / 2;
            std::vector<Joint> arch;
            for (int k = 0; k <= 6; k++) {
                const float way = float(k) / 3 - 1;
                arch.push_back({{middle + way * span / 2, 1.7f * (1 - way * way), z}, .09f, .12f});
            }
            bridge.Sweep(arch, Plain(white));
        }
    }
    for (float x = -length / 2 + .8f; x < length / 2 - .5f; x += 1.6f) AddPlate(bridge, {x, .03f, 0}, {.7f, .08f}, white);
    return bridge;
}

Mesh MakeTower(float radius, float height, Paint wall, Paint roof) {
    Mesh tower;
    tower.Lathe({{radius * .8f, height - .15f}, {radius, height - .1f}, {radius, height - .5f}, {radius * .9f, height - .7f}, {radius * 1.05f, -.4f}}, 8,
                [&](int part, int side) {
                    return wall * (part == 1 ? 1.1f : part == 2 ? .75f : 1.0f - .05f * float(side % 2));
                });
    tower.Lathe({{0, height - .14f}, {radius * .8f, height - .15f}}, 8, Plain(roof));
    return tower;
}

Mesh MakeBoat(Dice& dice) {
    const Paint hulls[] = {Rgb(0xb9c0c8), Rgb(0x4f7590), Rgb(0x7f6a52), Rgb(0x5d7a66)};
    const Paint hull = hulls[dice.Below(4)];
    Mesh boat;
    boat.Slab({{0, 1.1f}, {.36f, .4f}, {.34f, -.8f}, {-.34f, -.8f}, {-.36f, .4f}}, -.1f, .26f, .07f, [&](int, int side) { return side == 0 ? planks : hull; });
    boat.Box({0, .4f, -.2f}, {.4f, .4f, .55f}, [&](int, int side) { return side == 0 ? white : darkSteel; });
    return boat;
}

Mesh MakeSailboat(Dice& dice) {
    const float sway = dice.Between(-.35f, .35f);
    Mesh boat;
    boat.Slab({{0, .9f}, {.28f, .2f}, {.22f, -.7f}, {-.22f, -.7f}, {-.28f, .2f}}, -.1f, .18f, .05f, [](int, int side) { return side == 0 ? planks : white; });
    boat.middle = {0, -9, 0};
    boat.Tri({0, .3f, .2f}, {0, 1.7f, .1f}, {sway, .3f, -.8f}, Rgb(0xd2d3cf));
    boat.Tri({0, .3f, .3f}, {0, 1.4f, .15f}, {-sway * .6f, .25f, .85f}, Rgb(0xbfc6cc));
    return boat;
}

Mesh MakeFreighter(Paint hull) {
    const Paint boxes[] = {Rgb(0x55808c), Rgb(0x8a6a50), Rgb(0x7d8a5c), Rgb(0x5c6a8c)};
    Mesh ship;
    ship.Slab({{0, 4.6f}, {.75f, 3.5f}, {1.05f, 2}, {1.05f, -3.6f}, {.8f, -4.2f}, {-.8f, -4.2f}, {-1.05f, -3.6f}, {-1.05f, 2}, {-.75f, 3.5f}}, -.4f, .8f, .1f,
              [&](int, int side) { return side == 0 ? Rgb(0x7a5f56) : hull; });
    for (int row = 0; row < 4; row++)
        for (int column = 0; column < 2; column++)
            ship.Box({float(column) * .92f - .46f, .8f + (row % 2 + column ? .35f : .2f), 2.1f - float(row) * 1.1f}, {.86f, (row % 2 + column) ? .7f : .4f, 1},
                     Plain(boxes[(row * 3 + column) % 4]));
    ship.Box({0, 1.35f, -3.1f}, {1.7f, 1.5f, .9f}, Plain(white));
    ship.Box({0, 2.2f, -2.95f}, {2, .3f, .5f}, Plain(darkSteel));
    ship.Box({0, 2.2f, -3.5f}, {.4f, .6f, .35f}, Plain(Rgb(0x4f7590)));
    return ship;
}

Mesh Rusted(const Mesh& ship) {
    return ship.Repainted([](const Mesh::Triangle& facet) { return Mix(facet.paint, Rgb(0x6e4f3c), .6f); });
}

Mesh MakeParkedJet() {
    Mesh jet;
    jet.middle = {0, -1, 0};
    const Paint grey = Rgb(0xa9b2c0);
    jet.Tri({0, .12f, .75f}, {.5f, .05f, -.4f}, {0, .2f, -.4f}, grey);
    jet.Tri({0, .12f, .75f}, {-.5f, .05f, -.4f}, {0, .2f, -.4f}, grey * .85f);
    jet.Tri({0, .4f, -.6f}, {0, .15f, -.1f}, {.05f, .1f, -.6f}, darkSteel);
    return jet;
}

Mesh MakeAirliner() {
    const Paint body = Rgb(0xaab4c2), wing = Rgb(0x8a95a8), mark = Rgb(0x4f7fa0);
    Mesh plane, half;
    plane.Loft(Sections::barrel, {{1.9f, .4f, .05f, .05f, .05f}, {1.4f, .4f, .22f, .22f, .2f}, {-.9f, .4f, .22f, .22f, .2f}, {-1.9f, .5f, .05f, .05f, .05f}},
               [&](int part, int side) { return part == 2  ? mark
                                                : side < 2 ? body
                                                           : body * .75f; });
    half.Wing({{.15f, .35f, .55f, -.25f, .05f}, {1.7f, .45f, -.55f, -.8f, .02f}}, Plain(wing));
    half.Wing({{.05f, .5f, -1.35f, -1.75f, .03f}, {.65f, .55f, -1.75f, -1.9f, .01f}}, Plain(wing));
    plane.AddMirrored(half);
    plane.middle = {9, 0, 0};
    plane.Tri({0, .5f, -1.2f}, {0, 1.1f, -1.9f}, {0, .5f, -1.85f}, mark);
    plane.middle = {-9, 0, 0};
    plane.Tri({0, .5f, -1.2f}, {0, 1.1f, -1.9f}, {0, .5f, -1.85f}, mark);
    return plane;
}

Mesh MakeCarrier() {
    const Paint deck = Rgb(0x59616c), line = Rgb(0xb8bdc2), hull = Rgb(0x6f7988);
    constexpr float top = 1.3f, mark = top + .04f;
    Mesh ship;
    ship.Slab({{-.5f, 9}, {1.5f, 9}, {2, 8}, {2.1f, -7.2f}, {1.7f, -8.4f}, {-1.6f, -8.4f}, {-2, -7.4f}, {-2.9f, -3}, {-2.9f, 3.6f}, {-1.9f, 5.2f}}, -.5f, top, .12f,
              [&](int, int side) { return side == 0 ? deck : hull; });
    for (float z = -7.4f; z < 8; z += 1.5f) AddPlate(ship, {.15f, mark, z}, {.12f, .9f}, line);
    AddPlate(ship, {1.15f, mark, 0}, {.07f, 15}, line * .85f);
    AddPlate(ship, {-.85f, mark, 0}, {.07f, 15}, line * .85f);
    for (float z : {-2.6f, -3.1f, -3.6f}) AddPlate(ship, {.15f, mark, z}, {1.9f, .05f}, line * .7f);
    ship.Box({1.62f, top + .7f, .8f}, {.75f, 1.4f, 2.6f}, Plain(steel));
    ship.Box({1.62f, top + 1.6f, 1.2f}, {.6f, .5f, 1.2f}, Plain(darkSteel));
    ship.Box({1.62f, top + 2.1f, .6f}, {.1f, 1.4f, .1f}, Plain(white));
    ship.Box({1.62f, top + 2.2f, .6f}, {.8f, .1f, .3f}, Plain(white));
    for (int i = 0; i < 4; i++) ship.Add(MakeParkedJet(), Placed({-2.1f, top + .03f, -2.4f + float(i) * 1.35f}, {0, 60, 0}));
    for (float z : {-4.4f, -5.7f}) ship.Add(MakeParkedJet(), Placed({1.55f, top + .03f, z}, {0, -30, 0}));
    return ship;
}

}  // namespace Art
