// The skin that all screens share: boxes, buttons, bars and lights. White and greys, so that a template's
// colour tints them; what is always the same colour (rarity frames, the badge) is painted.
#include <algorithm>
#include <cmath>
#include <functional>

#include "Glyphs.hpp"
#include "Pictures.hpp"

namespace Art {

using glm::vec2;

namespace {

struct Tone {
    Paint paint{1, 1, 1};
    float alpha = 0;
};
Tone Grey(float brightness, float alpha = 1) { return {{brightness, brightness, brightness}, alpha}; }

// Asks for the tone of 16 points in every pixel; y up, in pixels.
Picture Plot(int width, int height, const std::function<Tone(vec2)>& toneAt) {
    constexpr int kSamples = 4;
    Picture picture(width, height);
    for (int y = 0; y < height; y++) {
        for (int x = 0; x < width; x++) {
            glm::vec4 sum(0);
            for (int i = 0; i < kSamples * kSamples; i++) {
                vec2 within((float(i % kSamples) + 0.5f) / kSamples, (float(i / kSamples) + 0.5f) / kSamples);
                Tone tone = toneAt(vec2(float(x), float(height - 1 - y)) + within);
                sum += glm::vec4(tone.paint.r, tone.paint.g, tone.paint.b, 1) * tone.alpha;
            }
            if (sum.a <= 0) continue;
            auto byte = [](float value) { return uint8_t(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
            picture.At(x, y) = {byte(sum.r / sum.a), byte(sum.g / sum.a), byte(sum.b / sum.a), byte(sum.a / (kSamples * kSamples))};
        }
    }
    return picture;
}

// A rectangle with round corners. Depth: how far inside a point lies, in pixels; negative outside.
struct Shape {
    vec2 low, high;
    float corner;

    float Depth(vec2 point) const {
        vec2 half = (high - low) / 2.0f, q = glm::abs(point - (low + high) / 2.0f) - half + corner;
        return corner - glm::length(glm::max(q, 0.0f)) - std::min(std::max(q.x, q.y), 0.0f);
    }
    bool Holds(vec2 point) const { return Depth(point) > 0; }
    Shape In(float by) const { return {low + by, high - by, std::max(corner - by, 0.0f)}; }
    Shape Up(float by) const { return {low + vec2(0, by), high, corner}; }
};
Shape Whole(int width, int height, float corner) { return {{0, 0}, {float(width), float(height)}, corner}; }

float Ramp(float value, float from, float to) { return std::clamp((value - from) / (to - from), 0.0f, 1.0f); }
float Smooth(float t) { return t * t * (3 - 2 * t); }

// A face with light from above: a bright upper edge, a slightly darker foot, and a lip below it.
struct Raised {
    int width = 96, height = 96;
    float corner = 24;
    float lip = 4;                     // how much of the side shows below the face
    float face = 0.94f, fall = 0.06f;  // brightness at the top, and what it loses to the bottom
    float light = 2.5f;                // width of the bright edge
    float alpha = 1;
};
Picture Draw(const Raised& look) {
    Shape body = Whole(look.width, look.height, look.corner), face = body.Up(look.lip);
    return Plot(look.width, look.height, [&](vec2 p) {
        if (!body.Holds(p)) return Tone{};
        if (!face.Holds(p)) return Grey(look.face * 0.62f, look.alpha);
        if (look.light > 0 && !face.Holds(p + vec2(0, look.light))) return Grey(std::min(look.face + 0.1f, 1.0f), look.alpha);
        return Grey(look.face - look.fall * (1 - p.y / float(look.height)), look.alpha);
    });
}

// A hollow for things to lie in: dark upper edge, bright lower one.
Picture Sunken(int width, int height, float corner, float face = 0.62f, float alpha = 1) {
    Shape body = Whole(width, height, corner);
    return Plot(width, height, [=](vec2 p) {
        if (!body.Holds(p)) return Tone{};
        if (!body.Holds(p + vec2(0, 4))) return Grey(face * 0.7f, alpha);
        if (!body.Holds(p - vec2(0, 2))) return Grey(std::min(face * 1.45f, 1.0f), alpha);
        return Grey(face, alpha);
    });
}

// Only the line around a box; inside it a tone of its own.
Picture Outlined(int size, float corner, float line, float inside, float insideAlpha) {
    Shape body = Whole(size, size, corner);
    return Plot(size, size, [=](vec2 p) {
        if (!body.Holds(p)) return Tone{};
        if (!body.In(line).Holds(p)) return Grey(0.82f + 0.18f * p.y / float(size));
        return Grey(inside, insideAlpha);
    });
}

Picture OnlyTop(const Raised& look) {  // square at the bottom, for tabs and title strips
    Raised taller = look;
    taller.height += int(look.corner);
    taller.lip = 0;
    Picture whole = Draw(taller), top(look.width, look.height);
    for (int y = 0; y < look.height; y++) {
        for (int x = 0; x < look.width; x++) top.At(x, y) = whole.At(x, y);
    }
    return top;
}

void AddBoxes(Sheet& sheet) {
    sheet.Add("round", Draw({}), {32, 32, 32, 32});
    sheet.Add("panel", Outlined(96, 26, 3, 0.8f, 1), {32, 32, 32, 32});
    sheet.Add("panel_title", OnlyTop({.height = 64, .corner = 26}), {32, 8, 32, 32});
    sheet.Add("card", Draw({.width = 64, .height = 64, .corner = 14, .lip = 3, .light = 2}), {22, 22, 22, 22});
    sheet.Add("button", Draw({.height = 104, .corner = 26, .lip = 9, .face = 0.96f, .fall = 0.14f, .light = 3}), {34, 40, 34, 34});
    sheet.Add("button_pressed", Draw({.height = 104, .corner = 26, .lip = 3, .face = 0.8f, .fall = 0.05f, .light = 0}), {34, 40, 34, 34});
    sheet.Add("button_disabled", Draw({.height = 104, .corner = 26, .lip = 0, .face = 0.6f, .fall = 0, .light = 0, .alpha = 0.75f}), {34, 40, 34, 34});
    sheet.Add("tab", OnlyTop({.width = 80, .height = 64, .corner = 22, .face = 0.8f}), {28, 8, 28, 30});
    sheet.Add("tab_selected", OnlyTop({.width = 80, .height = 64, .corner = 22, .face = 1, .fall = 0.1f, .light = 5}), {28, 8, 28, 30});
    sheet.Add("slot", Sunken(80, 80, 20), {28, 28, 28, 28});
    sheet.Add("field", Sunken(64, 64, 14, 0.5f), {22, 22, 22, 22});
    sheet.Add("frame", Outlined(80, 20, 5, 0.42f, 1), {28, 28, 28, 28});
    sheet.Add("outline", Outlined(80, 20, 4, 0, 0), {28, 28, 28, 28});
    sheet.Add("pill", Draw({.width = 128, .height = 128, .corner = 64, .lip = 0, .face = 1, .fall = 0, .light = 0}), {63, 63, 63, 63});
    sheet.Add("bar", Sunken(32, 32, 16, 0.62f), {15, 15, 15, 15});
    sheet.Add("bar_fill", Draw({.width = 32, .height = 32, .corner = 16, .lip = 0, .face = 0.96f, .fall = 0.2f, .light = 4}), {15, 15, 15, 15});
    sheet.Add("knob", Draw({.width = 64, .height = 64, .corner = 32, .lip = 5, .face = 1, .fall = 0.12f}));
    sheet.Add("toggle", Sunken(120, 64, 32, 0.7f), {32, 31, 32, 31});
    sheet.Add("box", Sunken(56, 56, 12, 0.6f), {18, 18, 18, 18});
}

// Five frames for five rarities: each has its colour and one more ornament at the corners.
Picture RarityFrame(int rarity) {
    const Paint colours[] = {Rgb(0x8c9bb0), Rgb(0x4fb766), Rgb(0x3f95ee), Rgb(0xa266ee), Rgb(0xffa92e)};
    constexpr int kSize = 128;
    const Paint colour = colours[rarity - 1];
    const Shape body = Whole(kSize, kSize, rarity < 3 ? 22 : 14).In(rarity > 3 ? 5 : 2);
    const float line = rarity < 3 ? 5 : 6;
    return Plot(kSize, kSize, [=](vec2 p) {
        vec2 toCorner = glm::min(p, vec2(kSize) - p);  // 0, 0 at the nearest corner
        float diagonal = toCorner.x + toCorner.y;
        float lightness = 0.3f * p.y / kSize;
        if (rarity >= 4) {  // studs on the corners
            vec2 stud = glm::abs(toCorner - vec2(15));
            float inside = 14 - (stud.x + stud.y);
            if (inside > 0) return Tone{inside > 4 ? Lighter(colour, rarity == 5 ? 0.75f : 0.5f) : Darker(colour, 0.3f), 1};
        }
        if (!body.Holds(p) || (rarity >= 3 && diagonal < 26)) return Tone{};
        bool onLine = !body.In(line).Holds(p) || (rarity >= 3 && diagonal < 26 + line * 1.4f) || (rarity >= 2 && diagonal < 34);
        if (onLine) return Tone{Lighter(colour, lightness), 1};
        if (rarity == 5 && !body.In(line + 4).Holds(p) && body.In(line + 2).Holds(p)) return Tone{colour, 0.8f};
        return Tone{Mix(Rgb(0x121b28), colour, 0.14f + 0.34f * p.y / kSize), 1};
    });
}

Picture Badge() {
    const Shape disc = Whole(48, 48, 24);
    return Plot(48, 48, [=](vec2 p) {
        float depth = disc.Depth(p);
        if (depth <= 0) return Tone{};
        if (depth < 5) return Tone{Rgb(0xffffff), 1};
        return Tone{Mix(Rgb(0xd92f3a), Rgb(0xff5a55), p.y / 48), 1};
    });
}

Picture Ribbon() {  // a title's band with notched ends
    return Plot(160, 80, [](vec2 p) {
        float end = std::min(p.x, 160 - p.x), notch = 18 - std::abs(p.y - 40) * 0.45f;
        if (end < notch) return Tone{};
        return Grey(p.y > 76 ? 1.0f : p.y < 6 ? 0.6f : 0.84f + 0.1f * p.y / 80 - (end < 34 ? 0.2f : 0));
    });
}

// Hangs from a speech bubble, which is a "round" box, and points at who speaks.
Picture BubbleTail() {
    return Plot(48, 28, [](vec2 p) { return Grey(0.9f, std::abs(p.x - 24) < p.y * 0.85f ? 1 : 0); });
}

// Lights and shadows, soft all over.
void AddLights(Sheet& sheet) {
    auto round = [](int size, float power) {
        return Plot(size, size, [=](vec2 p) { return Grey(1, std::pow(std::max(1 - glm::length(p - float(size) / 2) / (float(size) / 2), 0.0f), power)); });
    };
    sheet.Add("glow", round(128, 2));
    sheet.Add("spot", round(256, 1.25f));
    const Shape core = Whole(112, 112, 40).In(28);
    sheet.Add("shadow", Plot(112, 112, [=](vec2 p) { return Grey(0, 0.6f * Smooth(Ramp(core.Depth(p), -28, 8))); }), {48, 48, 48, 48});
    sheet.Add("halo", Plot(112, 112, [=](vec2 p) { return Grey(1, std::pow(1 - std::min(std::abs(core.Depth(p)) / 26, 1.0f), 2.0f)); }), {48, 48, 48, 48});
    sheet.Add("vignette", Plot(128, 128, [](vec2 p) { return Grey(0, 0.85f * Smooth(Ramp(glm::length(p / 64.0f - 1.0f), 0.55f, 1.4f))); }));
    sheet.Add("scroll_top", Plot(16, 64, [](vec2 p) { return Grey(0, 0.8f * Smooth(p.y / 64)); }), {4, 0, 4, 0});
    sheet.Add("scroll_bottom", Plot(16, 64, [](vec2 p) { return Grey(0, 0.8f * Smooth(1 - p.y / 64)); }), {4, 0, 4, 0});
    sheet.Add("fade_right", Plot(64, 16, [](vec2 p) { return Grey(1, 1 - Smooth(p.x / 64)); }), {0, 4, 0, 4});
    sheet.Add("divider", Plot(256, 4, [](vec2 p) { return Grey(1, Smooth(1 - std::abs(p.x / 128 - 1))); }));
    sheet.Add("rays", Plot(384, 384, [](vec2 p) {
                  vec2 q = p / 192.0f - 1.0f;
                  float beam = std::cos(std::atan2(q.y, q.x) * 12), reach = std::max(1 - glm::length(q), 0.0f);
                  return Grey(1, Ramp(beam, -0.12f, 0.12f) * std::pow(reach, 1.3f) * 0.8f);
              }));
    sheet.Add("ring", Plot(192, 192, [](vec2 p) {
                  float off = std::abs(glm::length(p - 96.0f) - 80);
                  return Grey(1, off < 6 ? 1 : 0.5f * std::pow(std::max(1 - (off - 6) / 10, 0.0f), 2.0f));
              }));
    sheet.Add("spinner", Plot(128, 128, [](vec2 p) {
                  vec2 q = p - 64.0f;
                  float turn = std::atan2(q.x, q.y) / (2 * glm::pi<float>()) + 0.5f;
                  return Grey(1, std::abs(glm::length(q) - 50) < 8 ? turn : 0);
              }));
}

}  // namespace

void DrawSkin(Sheet& sheet) {
    AddBoxes(sheet);
    AddLights(sheet);
    for (int rarity = 1; rarity <= 5; rarity++) sheet.Add("frame_" + std::to_string(rarity), RarityFrame(rarity), {44, 44, 44, 44});
    sheet.Add("badge", Badge());
    sheet.Add("ribbon", Ribbon(), {44, 20, 44, 20});
    sheet.Add("bubble_tail", BubbleTail());
    for (const Glyph& glyph : kGlyphs) sheet.Add(glyph.name, DrawGlyph(glyph.name));
}

}  // namespace Art
