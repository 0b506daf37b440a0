// Sheet "Bullets". All of them are made the same way: a white heart (what hits), a solid saturated ring and a small
// glow. The enemies' are warm, the player's are cold, and neither green nor gold: those are the pickups'. Who can't tell red
// from the desert, or pink from the ice, sees the enemies' by their black outline.
#include "Drawing.hpp"
#include "Sheets.hpp"

namespace Art {

namespace {

using glm::vec2;

constexpr int kCell = 64;

struct Hue {
    std::string name;
    Colour colour;
    float outline = 0;  // how wide a black line goes round it
};
constexpr float kOutline = 0.1f;
const Hue kEnemyHues[] = {{"red", Colour::Hex(0xff1f4b), kOutline}, {"orange", Colour::Hex(0xff6a00), kOutline}, {"pink", Colour::Hex(0xf021a8), kOutline}};
const Hue kPlayerHues[] = {{"blue", Colour::Hex(0x1e8cff)}, {"cyan", Colour::Hex(0x00c4ea)}, {"violet", Colour::Hex(0x6a5cff)}};

// From the edge inwards: a dark line that holds on bright ground, the ring, the heart.
Colour Inside(float distance, Colour hue, float ring) {
    float depth = -distance;
    Colour colour = Mix(hue.Lit(0.55f), hue, Smooth(0.01f, 0.07f, depth));
    colour = Mix(colour, hue.Lit(1.25f), Smooth(ring * 0.5f, ring, depth));
    return Mix(colour, {}, Smooth(ring - 0.02f, ring + 0.05f, depth));
}

const Colour kBlack = Colour::Hex(0x14040a);

// Its glow and its outline, which the rest is drawn upon.
Drawing Around(const Field& shape, const Hue& hue, float light, float reach) {
    const Field whole = Rounded(shape, hue.outline);
    Drawing drawing(kCell);
    drawing.Glow(whole, hue.colour.Faded(light), reach - hue.outline);
    return hue.outline > 0 ? drawing.Fill(whole, kBlack) : drawing;
}

Picture Bullet(const Field& shape, const Hue& hue, float ring) {
    return Around(shape, hue, 0.55f, 0.3f).Shade(shape, [&](vec2 p) { return Inside(shape(p), hue.colour, ring); }).Develop();
}

// Two rings: larger and slower ones.
Picture Orb(const Hue& hue) {
    const Colour colour = hue.colour;
    Field outer = Disc(0.74f), inner = Disc(0.5f);
    Drawing drawing = Around(outer, hue, 0.5f, 0.22f);
    drawing.Shade(outer, [&](vec2 p) { return Inside(outer(p), colour.Lit(0.8f), 1); });
    return drawing.Fill(Hollow(outer, 0.05f), colour.Lit(1.6f)).Shade(inner, [&](vec2 p) { return Inside(inner(p), colour.Lit(1.1f), 0.14f); }).Develop();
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

// Lies where something is about to come from.
Picture Mark(Colour hue) {
    Field ring = Hollow(Disc(0.82f), 0.13f);
    return Drawing(kCell * 2).Glow(ring, hue.Faded(0.4f), 0.14f).Fill(Rounded(ring, 0.05f), kBlack.Faded(0.8f)).Fill(ring, hue.Lit(1.5f)).Develop();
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
    add("round", Bullet(Disc(0.6f), hue, 0.2f));
    add("orb", Orb(hue));
    add("long", Bullet(Capsule({0, -0.42f}, {0, 0.42f}, 0.32f), hue, 0.14f));
    add("needle", Bullet(Rounded(Lens(0.17f, 0.76f), 0.05f), hue, 0.1f));
    add("star", Bullet(Rounded(Polygon(Star(5, 0.66f, 0.36f)), 0.1f), hue, 0.2f));
    add("missile", Bullet(Missile(), hue, 0.13f));
    add("laser", Beam(c));
    add("laser_end", BeamEnd(c));
    add("trail", Trail(c));
}

}  // namespace

void DrawBullets(Sheet& sheet) {
    sheet.Add("enemy_mark", Mark(kEnemyHues[0].colour));
    for (const Hue& hue : kEnemyHues) {
        AddSide(sheet, "enemy", hue);
        sheet.Add("enemy_drop_" + hue.name, Bullet(Joined(Disc(0.42f, {0, 0.2f}), Capsule({0, 0}, {0, -0.72f}, 0.04f), 0.5f), hue, 0.16f));
    }
    for (const Hue& hue : kPlayerHues) {
        AddSide(sheet, "player", hue);
        Field crescent = Without(Disc(0.72f, {0, -0.26f}), Disc(0.8f, {0, -0.74f}));
        sheet.Add("player_wave_" + hue.name, Bullet(Rounded(crescent, 0.03f), hue, 0.11f));
        sheet.Add("player_flame_" + hue.name, Flame(hue.colour));
    }
}

}  // namespace Art
