// What moves on a tile, each a model of its own. assets/prefabs/map/moving has a template for each.
#include <numbers>

#include "Buildings.hpp"
#include "World.hpp"

namespace Art {

using glm::vec3;

namespace {

// The beam of an oil pump; it rocks on the origin.
Mesh MakePumpBeam() {
    const Paint red = Rgb(0x7c5148);
    Mesh beam;
    beam.Sweep({{{0, -.1f, -1.15f}, .12f, .14f}, {{0, 0, 0}, .13f, .18f}, {{0, -.1f, 1.2f}, .11f, .14f}}, Plain(red));
    beam.Box({0, -.2f, 1.3f}, {.24f, .75f, .3f}, Plain(red * 1.15f));
    return beam;
}

// The wheel turns about z.
Mesh MakeFerrisWheel() {
    const Paint frame = Rgb(0x74829e), warmLight = Rgb(0xd9c684, 1), coldLight = Rgb(0x8fc4d8, 1);
    constexpr int cabins = 12;
    constexpr float radius = 3.1f;
    const auto at = [](int i, float out) {
        const float angle = float(i) * 2 * std::numbers::pi_v<float> / cabins;
        return vec3(out * std::sin(angle), out * std::cos(angle), 0);
    };
    Mesh wheel;
    std::vector<Joint> rim;
    for (int i = 0; i < cabins; i++) {
        rim.push_back({at(i, radius), .07f, .07f});
        wheel.Sweep({{at(i, .2f), .03f, .03f}, {at(i, radius), .03f, .03f}}, Plain(frame * .8f));
        wheel.Box(at(i, radius + .28f), {.42f, .42f, .42f}, Plain(i % 2 ? warmLight * .85f : coldLight * .8f));
    }
    wheel.Sweep(rim, Plain(Rgb(0xd5dbe0, 1) * .7f), true);
    return wheel;
}

Mesh MakeTrain() {
    const Paint paint = Rgb(0x50688a);
    Mesh train;
    for (int car = 0; car < 3; car++) {
        const float z = float(car) * 2.8f;
        train.Box({0, .35f, z}, {.62f, .6f, 2.6f}, [&](int, int side) { return paint * (side == 0 ? 1.2f : .9f); });
        AddPlate(train, {0, .67f, z}, {.12f, 2.2f}, Rgb(0xd9c684, 1) * .8f);
    }
    return train;
}

// A few birds that rest together, wings out. An animation that scales them up and down makes them flap.
Mesh MakeFlock(Dice& dice) {
    const Paint white = Rgb(0xf0f2ee), grey = Rgb(0xaab4bc);
    Mesh flock;
    for (int i = 0; i < 7; i++) {
        const vec3 at(dice.Between(-1.5f, 1.5f), 0, dice.Between(-1.3f, 1.3f));
        flock.Sweep({{at + vec3(-.42f, .22f, -.14f), .01f, .01f},
                     {at + vec3(-.18f, .12f, .04f), .08f, .02f},
                     {at, .1f, .05f},
                     {at + vec3(.18f, .12f, .04f), .08f, .02f},
                     {at + vec3(.42f, .22f, -.14f), .01f, .01f}},
                    [&](int part, int) { return part == 0 || part == 3 ? grey : white; });
        flock.Sweep({{at + vec3(0, 0, .2f), .02f, .02f}, {at, .06f, .05f}, {at + vec3(0, 0, -.22f), .03f, .02f}}, Plain(white));
    }
    return flock;
}

}  // namespace

std::vector<Node> MakeMovingThings() {
    Dice dice(SeedOf("Sloop"));
    std::vector<Node> things;
    const auto add = [&](const char* name, Mesh mesh) { things.push_back({.name = name, .mesh = std::move(mesh)}); };
    add("Dish", MakeDish());
    add("PumpBeam", MakePumpBeam());
    add("FerrisWheel", MakeFerrisWheel());
    add("Train", MakeTrain());
    add("Sailboat", MakeSailboat(dice));
    add("Flock", MakeFlock(dice));
    return things;
}

}  // namespace Art
