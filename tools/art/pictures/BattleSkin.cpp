// Sheet "BattleUI": what only the battle's screens need beside the common skin: cards cut like gems, slanted bars,
// warning stripes and the emblems of victory and defeat. Greys are tinted by templates; emblems are painted.
#include <algorithm>
#include <cmath>

#include "Canvas.hpp"
#include "Pictures.hpp"

namespace Art {

using glm::vec2;

namespace {

Paint Grey(float brightness) { return {brightness, brightness, brightness}; }

// The same number for the same place, between 0 and 1: facets that look cut by hand.
float Chance(int place) {
    const float value = std::sin(float(place) * 12.9898f + 4.1f) * 43758.5453f;
    return value - std::floor(value);
}

// --- Cards ---------------------------------------------------------------------------------------------

constexpr float kCorner = 34;

// How far inside a rectangle with round corners a point lies; negative outside.
float Depth(vec2 point, vec2 size, float corner) {
    const vec2 q = glm::abs(point - size / 2.0f) - size / 2.0f + corner;
    return corner - glm::length(glm::max(q, 0.0f)) - std::min(std::max(q.x, q.y), 0.0f);
}

// A tile in the evening light like those of the common skin: dark rim, lip below, bright upper edge. Templates tint it.
Picture CardBody() {
    constexpr float kWidth = 112, kHeight = 144, kRim = 4, kLip = 10;
    Canvas canvas(kWidth, kHeight);
    canvas.Colour(Rgb(0x10133a)).Box(0, 0, kWidth, kHeight, kCorner);
    canvas.Colour(Grey(0.5f)).Box(kRim, kRim, kWidth - kRim, kHeight - kRim, kCorner - kRim);
    canvas.Colour(Grey(1)).Box(kRim, kRim + kLip, kWidth - kRim, kHeight - kRim, kCorner - kRim);
    canvas.Fade({0, kHeight - 40}, Grey(0.92f), {0, 40}, Grey(0.7f)).Box(kRim, kRim + kLip, kWidth - kRim, kHeight - kRim - 3, kCorner - kRim - 1);
    return canvas.Develop();
}

Picture CardRim() {  // round a chosen card
    Canvas canvas(112, 112);
    canvas.Fade({0, 112}, Grey(1), {0, 0}, Grey(0.84f)).Box(0, 0, 112, 112, kCorner + 4);
    canvas.Erase().Box(9, 9, 103, 103, kCorner - 5);
    return canvas.Develop();
}

Picture CardGlow() {  // the light that a chosen card throws
    constexpr int kReach = 48, kSize = 112 + 2 * kReach;
    Picture glow(kSize, kSize);
    for (int y = 0; y < kSize; y++) {
        for (int x = 0; x < kSize; x++) {
            const float off = -Depth(vec2(float(x - kReach), float(y - kReach)) + 0.5f, vec2(112), kCorner);
            const float strength = off < 0 ? 1 : std::pow(std::max(1 - off / float(kReach), 0.0f), 2.2f);
            glow.At(x, y) = {255, 255, 255, uint8_t(strength * 255)};
        }
    }
    return glow;
}

// The upper part of a card, cut into facets round the thing that it shows; its lower edge slopes like a wing's.
Picture CardFace() {
    constexpr int kWidth = 312, kHeight = 240;
    const vec2 heart(156, 128), size(kWidth, kHeight);
    const auto edge = [](float x) { return 6 + x * 0.1f; };  // the sloping one
    std::vector<vec2> rim{{0, edge(0)}, {80, edge(80)}, {164, edge(164)}, {246, edge(246)}, {312, edge(312)}, {312, 134},
                          {312, 240},   {218, 240},     {134, 240},       {56, 240},        {0, 240},         {0, 104}};
    std::vector<vec2> middle;
    for (size_t i = 0; i < rim.size(); i++) middle.push_back(heart + (rim[i] + rim[(i + 1) % rim.size()] - 2.0f * heart) / 2.0f * (0.5f + 0.12f * Chance(int(i))));
    Canvas canvas(kWidth, kHeight);
    canvas.Colour(Grey(0.7f)).Fill(rim);
    const vec2 light = glm::normalize(vec2(-0.45f, 1));
    const auto facet = [&](vec2 a, vec2 b, vec2 c, float base, int place) {
        const vec2 out = (a + b + c) / 3.0f - heart;
        const float lit = glm::dot(out / std::max(glm::length(out), 1.0f), light);
        canvas.Colour(Grey(std::clamp(base + 0.14f * lit + 0.09f * (Chance(place) - 0.5f), 0.0f, 1.0f))).Fill({a, b, c}).Line({a, b, c}, 0.7f, true);
    };
    for (size_t i = 0; i < rim.size(); i++) {
        const size_t next = (i + 1) % rim.size();
        facet(rim[i], rim[next], middle[i], 0.66f, int(i));
        facet(middle[i], rim[next], middle[next], 0.72f, int(i) + 40);
        facet(heart, middle[i], middle[next], 0.88f, int(i) + 80);
    }
    canvas.Colour(Grey(1)).Line({{-4, edge(-4)}, {316, edge(316)}}, 5);
    Picture face = canvas.Develop();
    for (int y = 0; y < kHeight; y++) {  // fits into the round corners above
        for (int x = 0; x < kWidth; x++) {
            const float depth = Depth(vec2(float(x), float(y)) + 0.5f, size + vec2(0, 100), kCorner - 4);
            face.At(x, y).a = uint8_t(float(face.At(x, y).a) * std::clamp(depth + 0.5f, 0.0f, 1.0f));
        }
    }
    return face;
}

// --- Bars with slanted ends ------------------------------------------------------------------------------

Outline Slanted(float width, float height, float slant, float inset) {
    const float k = slant / height, i = inset, side = i * std::sqrt(1 + k * k);
    return {{side + k * i, i}, {width - slant - side + k * i, i}, {width - side - k * i, height - i}, {slant + side - k * i, height - i}};
}

Picture Gauge() {  // what a bar runs in
    Canvas canvas(80, 40);
    canvas.Colour(Rgb(0x0d1138), 0.92f).Fill(Slanted(80, 40, 16, 0));
    return canvas.Colour(Rgb(0x10143e)).Fill(Slanted(80, 40, 16, 4)).Develop();
}

Picture GaugeFill() {
    Canvas canvas(64, 28);
    canvas.Fade({0, 28}, Grey(0.94f), {0, 0}, Grey(0.74f)).Fill(Slanted(64, 28, 11.2f, 0));
    return canvas.Colour(Grey(1), 0.6f).Fill({{7.6f, 19}, {60.4f, 19}, {64, 28}, {11.2f, 28}}).Develop();
}

// --- Stripes and rings -------------------------------------------------------------------------------------

Picture Hazard() {  // repeats from left to right
    Canvas canvas(384, 24);
    for (float x = -48; x < 384; x += 48) canvas.Colour(Grey(1)).Fill({{x, 0}, {x + 24, 0}, {x + 48, 24}, {x + 24, 24}});
    return canvas.Develop();
}

Picture Dial(int size, float width) {  // the filled part shows how soon
    Canvas canvas(size, size);
    return canvas.Colour(Grey(1)).Arc(vec2(float(size) / 2), float(size) / 2 - 4 - width / 2, 0, 360, width).Develop();
}

// --- Emblems ---------------------------------------------------------------------------------------------

Picture Victory() {
    Solid emblem = Plate(Scaled(Shield(), 1.05f, 1.1f), 0.5f, 0.14f, kGold, Darker(kGold));
    emblem.Add(Plate(Scaled(Shield(), 0.8f, 0.84f), 0.2f, 0.06f, kBlue, Darker(kBlue)), {.at = {0, 0.02f, 0.28f}});
    emblem.Add(Pyramid(Star(5, 0.72f, 0.36f), 0.26f, 0.16f, kGold, kGold), {.at = {0, 0.08f, 0.46f}});
    emblem.AddMirrored(Plate(Wing(), 0.24f, 0.07f, kWhite, kIron), {.at = {0.7f, 0.25f, -0.12f}, .turn = {0, 0, 10}, .scale = {2.1f, 1.7f, 1}});
    emblem.AddMirrored(Plate(Wing(), 0.2f, 0.07f, kGold, Darker(kGold)), {.at = {0.62f, -0.18f, -0.3f}, .turn = {0, 0, -8}, .scale = {1.5f, 1.25f, 1}});
    return Trimmed(Portrait(emblem, {.size = 860, .turn = {8, 0, 0}, .rim = 0.007f}));
}

Picture Defeat() {
    const Paint plate = Rgb(0x5a6577), side = Rgb(0x333c4b), feather = Rgb(0x8a94a6);
    Solid emblem;
    // Two halves of a shield that have come apart.
    const Outline left{{-0.12f, -1}, {0.08f, -0.42f}, {-0.16f, -0.1f}, {0.12f, 0.3f}, {-0.08f, 0.86f}, {-0.82f, 0.72f}, {-0.86f, -0.05f}, {-0.55f, -0.62f}};
    const Outline right{{0.02f, -1}, {0.6f, -0.58f}, {0.88f, -0.05f}, {0.84f, 0.72f}, {0.06f, 0.86f}, {0.26f, 0.3f}, {-0.02f, -0.1f}, {0.22f, -0.42f}};
    emblem.Add(Plate(left, 0.46f, 0.1f, plate, side), {.at = {-0.1f, 0, 0}, .turn = {0, 0, 5}});
    emblem.Add(Plate(right, 0.46f, 0.1f, plate, side), {.at = {0.1f, -0.05f, 0}, .turn = {0, 0, -6}});
    emblem.AddMirrored(Plate(Wing(), 0.24f, 0.07f, feather, side), {.at = {0.72f, 0.1f, -0.12f}, .turn = {0, 0, -24}, .scale = {1.9f, 1.5f, 1}});
    return Trimmed(Portrait(emblem, {.size = 760, .turn = {8, 0, 0}, .rim = 0.007f}));
}

// A present that has flown in by itself.
Picture Surprise() {
    const Paint paper = kPurple, ribbon = kGold;
    Solid emblem = Box({1.7f, 1.15f, 1.3f}, 0.08f, paper, paper);
    emblem.Add(Box({1.94f, 0.42f, 1.5f}, 0.08f, Lighter(paper, 0.16f)), {.at = {0, 0.72f, 0}});
    emblem.Add(Box({0.42f, 1.2f, 1.38f}, 0.03f, ribbon)).Add(Box({0.42f, 0.46f, 1.58f}, 0.03f, ribbon), {.at = {0, 0.72f, 0}});
    emblem.AddMirrored(Plate({{0, 0}, {0.78f, 0.06f}, {0.86f, 0.56f}, {0.32f, 0.66f}}, 0.34f, 0.1f, ribbon, Darker(ribbon)), {.at = {0, 0.92f, 0.1f}});
    emblem.AddMirrored(Plate(Wing(), 0.24f, 0.07f, kWhite, kIron), {.at = {0.78f, 0.2f, -0.3f}, .turn = {0, 0, 8}, .scale = {2.1f, 1.7f, 1}});
    return Trimmed(Portrait(emblem, {.size = 760, .turn = {16, 0, 0}, .rim = 0.007f}));
}

}  // namespace

void DrawBattleSkin(Sheet& sheet) {
    sheet.Add("card", CardBody(), {38, 48, 38, 42});
    sheet.Add("card_rim", CardRim(), {42, 42, 42, 42});
    sheet.Add("card_glow", CardGlow(), {88, 88, 88, 88});
    sheet.Add("card_face", CardFace());
    sheet.Add("gauge", Gauge(), {24, 0, 24, 0});
    sheet.Add("gauge_fill", GaugeFill(), {18, 0, 18, 0});
    sheet.Add("hazard", Hazard());
    sheet.Add("dial", Dial(176, 13));   // round a skill button
    sheet.Add("clock", Dial(460, 30));  // round a countdown
    sheet.Add("victory", Victory());
    sheet.Add("defeat", Defeat());
    sheet.Add("surprise", Surprise());
}

}  // namespace Art
