// Sheet "Bullets". All of them are made the same way: a white heart (what hits), a solid saturated ring and a small
// glow. The enemies' are warm, the player's are cold, and neither green nor gold: those are the pickups'.
#include "Drawing.hpp"
#include "Sheets.hpp"

namespace Art {

namespace {

using glm::vec2;

constexpr int kCell = 64;

struct Hue {
    std::string name;
    Colour colour;
};
const Hue kEnemyHues[] = {{"red", Colour::Hex(0xff1f4b)}, {"orange", Colour::Hex(0xff6a00)}, {"pink", Colour::Hex(0xf021a8)}};
const Hue kPlayerHues[] = {{"blue", Colour::Hex(0x1e8cff)}, {"cyan", Colour::Hex(0x00c4ea)}, {"violet", Colour::Hex(0x6a5cff)}};

// From the edge inwards: a dark line that holds on bright ground, the ring, the heart.
Colour Inside(float distance, Colour hue, float ring) {
    float depth = -distance;
    Colour colour = Mix(hue.Lit(0.55f), hue, Smooth(0.01f, 0.07f, depth));
    colour = Mix(colour, hue.Lit(1.25f), Smooth(ring * 0.5f, ring, depth));
    return Mix(colour, {}, Smooth(ring - 0.02f, ring + 0.05f, depth));
}

Picture Bullet(const Field& shape, Colour hue, float ring = 0.17f) {
    return Drawing(kCell).Glow(shape, hue.Faded(0.55f), 0.3f).Shade(shape, [&](vec2 p) { return Inside(shape(p), hue, ring); }).Develop();
}

// Two rings: larger and slower ones.
Picture Orb(Colour hue) {
    Drawing drawing(kCell);
    Field outer = Disc(0.74f), inner = Disc(0.5f);
    drawing.Glow(outer, hue.Faded(0.5f), 0.22f).Shade(outer, [&](vec2 p) { return Inside(outer(p), hue.Lit(0.8f), 1); });
    return drawing.Fill(Hollow(outer, 0.05f), hue.Lit(1.6f)).Shade(inner, [&](vec2 p) { return Inside(inner(p), hue.Lit(1.1f), 0.14f); }).Develop();
}

// Burning gas: no ring and no white heart, so that nobody takes it for a shot to dodge.
Picture Flame(Colour hue) {
    Field flame = Joined(Disc(0.42f, {0, 0.24f}), Capsule({0, 0.1f}, {0, -0.78f}, 0.05f), 0.6f);
    return Drawing(kCell).Glow(flame, hue.Faded(0.8f), 0.3f).Shade(flame, [&](vec2 p) { return Mix(hue, hue.Lit(1.7f), Smooth(0.04f, 0.4f, -flame(p))); }).Develop();
}

// A piece of a beam: the same at all heights, so that it can be drawn out to any length.
Picture Beam(Colour hue) {
    Field beam = [](vec2 p) { return std::abs(p.x) - 0.6f; };
    return Drawing(kCell).Glow(beam, hue.Faded(0.5f), 0.36f).Shade(beam, [&](vec2 p) { return Inside(beam(p), hue, 0.2f); }).Develop();
}

// Closes a beam above; turned round, below.
Picture BeamEnd(Colour hue) {
    Field end = [](vec2 p) { return (p.y > 0 ? glm::length(p) : std::abs(p.x)) - 0.6f; };
    return Drawing(kCell).Glow(end, hue.Faded(0.5f), 0.36f).Shade(end, [&](vec2 p) { return Inside(end(p), hue, 0.2f); }).Develop();
}

// What a homing missile leaves behind: bright above, gone below.
Picture Trail(Colour hue) {
    return Drawing(kCell / 2, kCell * 2)
        .Shade([&](vec2 p) {
            float age = Smooth(3.9f, -3.6f, p.y), width = 0.75f - 0.5f * age;
            float across = std::abs(p.x) / width, body = 1 - Smooth(0.35f, 1.1f, across);
            return Mix(Colour{}, hue, Smooth(0.05f, 0.5f, across + age)).Faded(body * (1 - age) * (1 - age) * Smooth(4, 3.7f, p.y));
        })
        .Develop();
}

Field Missile() {
    return Rounded(Polygon({{0, 0.72f},
                            {0.22f, 0.36f},
                            {0.24f, -0.16f},
                            {0.5f, -0.5f},
                            {0.5f, -0.68f},
                            {0.16f, -0.52f},
                            {-0.16f, -0.52f},
                            {-0.5f, -0.68f},
                            {-0.5f, -0.5f},
                            {-0.24f, -0.16f},
                            {-0.22f, 0.36f}}),
                   0.07f);
}

void AddSide(Sheet& sheet, const std::string& side, const Hue& hue) {
    auto add = [&](const std::string& shape, Picture picture) { sheet.Add(side + "_" + shape + "_" + hue.name, std::move(picture)); };
    Colour c = hue.colour;
    add("round", Bullet(Disc(0.6f), c, 0.2f));
    add("orb", Orb(c));
    add("long", Bullet(Capsule({0, -0.42f}, {0, 0.42f}, 0.32f), c, 0.14f));
    add("needle", Bullet(Rounded(Lens(0.17f, 0.76f), 0.05f), c, 0.1f));
    add("star", Bullet(Rounded(Polygon(Star(5, 0.66f, 0.36f)), 0.1f), c, 0.2f));
    add("missile", Bullet(Missile(), c, 0.13f));
    add("laser", Beam(c));
    add("laser_end", BeamEnd(c));
    add("trail", Trail(c));
}

}  // namespace

void DrawBullets(Sheet& sheet) {
    for (const Hue& hue : kEnemyHues) {
        AddSide(sheet, "enemy", hue);
        sheet.Add("enemy_drop_" + hue.name, Bullet(Joined(Disc(0.42f, {0, 0.2f}), Capsule({0, 0}, {0, -0.72f}, 0.04f), 0.5f), hue.colour, 0.16f));
    }
    for (const Hue& hue : kPlayerHues) {
        AddSide(sheet, "player", hue);
        Field crescent = Without(Disc(0.72f, {0, -0.26f}), Disc(0.8f, {0, -0.74f}));
        sheet.Add("player_wave_" + hue.name, Bullet(Rounded(crescent, 0.03f), hue.colour, 0.11f));
        sheet.Add("player_flame_" + hue.name, Flame(hue.colour));
    }
}

}  // namespace Art
