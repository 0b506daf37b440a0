// Sheet "Pickups": badges with a sign, in a thick dark outline. A bullet has a white heart, so nothing here is white, and the
// signs of coins are dark. Green hexagons help at once, gold ones are treasure, squares are things to keep: dark plates in the
// colour that their kind has in the hangar.
#include "Drawing.hpp"
#include "Sheets.hpp"

namespace Art {

namespace {

using glm::vec2;

constexpr int kSize = 96;
const Colour kDark = Colour::Hex(0x0e1a2e);

struct Badge {
    Outline outline;
    Colour rim, shade, face, sign;
};
const Badge kHelp = {Regular(6, 0.86f), Colour::Hex(0x7af0a2), Colour::Hex(0x158a48), Colour::Hex(0x1c9a52), Colour::Hex(0xb8f7cd)};
const Badge kTreasure = {Regular(8, 0.84f, 22.5f), Colour::Hex(0xffe27a), Colour::Hex(0xc47608), Colour::Hex(0xf2b02a), Colour::Hex(0x7c4304)};
Badge Thing(uint32_t colour) {
    const Colour frame = Colour::Hex(colour), plate = Colour::Hex(0x243352);
    return {Rectangle(1.46f, 1.46f, 0.2f), Mix(frame, Colour::Hex(0xffffff), 0.25f), frame.Lit(0.6f), Mix(plate, frame, 0.12f), Mix(frame, Colour::Hex(0xffe9c8), 0.35f)};
}

// The rim has one facet an edge, lit from the upper left.
void DrawRim(Drawing& drawing, const Badge& badge) {
    for (size_t i = 0; i < badge.outline.size(); i++) {
        vec2 a = badge.outline[i], b = badge.outline[(i + 1) % badge.outline.size()], out = glm::normalize(vec2(b.y - a.y, a.x - b.x));
        float light = 0.55f + 0.45f * glm::dot(out, glm::normalize(vec2(-0.5f, 0.85f)));
        drawing.Fill(Rounded(Polygon({a, b, {0, 0}}), 0.01f), Mix(badge.shade, badge.rim, light));
    }
}

Drawing Blank(const Badge& badge) {
    Drawing drawing(kSize);
    Field whole = Polygon(badge.outline), inner = Rounded(whole, -0.13f);
    drawing.Fill(Rounded(whole, 0.1f), kDark);
    DrawRim(drawing, badge);
    return drawing.Shade(inner, [&](vec2 p) { return badge.face.Lit(1 + 0.14f * p.y); });
}

Picture Draw(const Badge& badge, const Field& sign, Colour colour) {
    return Blank(badge).Fill(Moved(Rounded(sign, 0.03f), {0.02f, -0.05f}), badge.face.Lit(0.55f)).Fill(sign, colour).Develop();
}
Picture Draw(const Badge& badge, const Field& sign) { return Draw(badge, sign, badge.sign); }

// A cut stone: its table is brighter than its sides.
Picture Stone(const Outline& outline, uint32_t hex) {
    const Badge badge = Thing(hex);
    const Colour colour = Colour::Hex(hex);
    Drawing drawing = Blank(badge);
    drawing.Fill(Moved(Rounded(Polygon(outline), 0.03f), {0.02f, -0.05f}), badge.face.Lit(0.55f));
    for (size_t i = 0; i < outline.size(); i++) {
        vec2 a = outline[i], b = outline[(i + 1) % outline.size()], out = glm::normalize(vec2(b.y - a.y, a.x - b.x));
        drawing.Fill(Rounded(Polygon({a, b, {0, 0.1f}}), 0.01f), colour.Lit(0.95f + 0.4f * glm::dot(out, vec2(-0.5f, 0.85f))));
    }
    return drawing.Fill(Polygon(Moved(Scaled(outline, 0.5f, 0.5f), {0, 0.08f})), colour.Lit(1.35f)).Develop();
}

Field Sign(const Outline& outline, float size = 0.5f, vec2 at = {0, 0}) { return Rounded(Polygon(Moved(Scaled(outline, size, size), at)), 0.02f); }

Field Key() {
    Field bow = Hollow(Disc(0.19f, {0, 0.3f}), 0.13f), shaft = Capsule({0, 0.1f}, {0, -0.46f}, 0.065f);
    Field teeth = Joined(Capsule({0, -0.44f}, {0.2f, -0.44f}, 0.06f), Capsule({0, -0.24f}, {0.16f, -0.24f}, 0.06f));
    return Turned(Joined(Joined(bow, shaft), teeth), -35);
}

Field Parcel() {
    Field box = Polygon(Rectangle(0.86f, 0.78f, 0.06f)), cross = Joined(Capsule({0, -0.6f}, {0, 0.6f}, 0.05f), Capsule({-0.6f, 0.12f}, {0.6f, 0.12f}, 0.05f));
    return Without(box, cross);
}

// A barrel on its mount; `x` for those that come in pairs.
Field Barrel(float x, float width) {
    Field barrel = Polygon(Moved(Rectangle(width * 0.45f, 0.84f, 0.03f), {x, 0.08f})), mount = Polygon(Moved(Rectangle(width, 0.4f, 0.08f), {x, -0.28f}));
    Field muzzle = Polygon(Moved(Rectangle(width * 0.65f, 0.14f, 0.03f), {x, 0.44f}));
    return Joined(Joined(barrel, mount), muzzle);
}

// Four rotors on crossed arms.
Field Drone() {
    Field drone = Polygon(Regular(6, 0.2f));
    for (vec2 rotor : {vec2(-0.34f, 0.32f), vec2(0.34f, 0.32f), vec2(-0.34f, -0.32f), vec2(0.34f, -0.32f)}) {
        drone = Joined(drone, Joined(Capsule({0, 0}, rotor, 0.05f), Disc(0.17f, rotor)));
    }
    return drone;
}

}  // namespace

void DrawPickups(Sheet& sheet) {
    sheet.Add("heal", Draw(kHelp, Sign(Cross(0.66f), 0.47f)));
    sheet.Add("power", Draw(kHelp, Joined(Sign(Chevron(), 0.46f, {0, 0.26f}), Sign(Chevron(), 0.46f, {0, -0.16f}))));
    sheet.Add("energy", Draw(kHelp, Sign(Bolt(), 0.56f)));
    sheet.Add("shield", Draw(kHelp, Sign(Shield(), 0.52f)));
    sheet.Add("exp", Draw(kHelp, Sign(Arrow(), 0.48f)));

    sheet.Add("star", Draw(kTreasure, Sign(Star(5, 1, 0.48f), 0.58f)));
    sheet.Add("battle_star", Draw(kTreasure, Sign(Star(5, 1, 0.48f), 0.58f), Colour::Hex(0x2457c8)));
    sheet.Add("coin", Draw(kTreasure, Joined(Hollow(Disc(0.42f), 0.1f), Polygon(Rectangle(0.17f, 0.42f, 0.04f)))));
    sheet.Add("player_exp", Draw(kTreasure, Sign(Jet(), 0.54f)));
    sheet.Add("reward", Draw(kTreasure, Parcel()));
    sheet.Add("key", Draw(kTreasure, Key()));

    sheet.Add("diamond", Stone({{0, -0.52f}, {0.52f, 0.12f}, {0.3f, 0.44f}, {-0.3f, 0.44f}, {-0.52f, 0.12f}}, 0x28c4d8));
    sheet.Add("gem", Stone(Regular(6, 0.5f), 0xe868a8));
    sheet.Add("gun", Draw(Thing(0xe0402c), Barrel(0, 0.46f)));
    sheet.Add("side_gun", Draw(Thing(0xf7b733), Joined(Barrel(-0.27f, 0.36f), Barrel(0.27f, 0.36f))));
    sheet.Add("missile", Draw(Thing(0xf58a2a), Sign(Rocket(), 0.54f)));
    sheet.Add("armor", Draw(Thing(0x45b85c), Sign(Shield(), 0.54f)));
    sheet.Add("drone", Draw(Thing(0x41c7f2), Drone()));
    sheet.Add("ultimate", Draw(Thing(0x8d5be0), Sign(Star(8, 1, 0.5f), 0.56f)));
    sheet.Add("equipment", Draw(Thing(0x5ab4e8), Without(Sign(Gear(8), 0.54f), Disc(0.18f))));
    sheet.Add("fighter_piece", Draw(Thing(0x27b5a8), Sign(Jigsaw(), 0.48f)));
    sheet.Add("fighter_module", Draw(Thing(0x3186e6), Sign(Jet(), 0.56f)));
    sheet.Add("fighter_star_module", Draw(Thing(0x3186e6), Sign(Star(5, 1, 0.48f), 0.56f), Colour::Hex(0xffc94d)));
    sheet.Add("crate", Draw(Thing(0xc47f45), Parcel()));
}

}  // namespace Art
