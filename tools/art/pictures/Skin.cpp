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

// A surface that things stand on: the evening light falls on its upper edge and fades down to a dark lip.
struct Surface {
    int width = 96, height = 128;
    float corner = 36, lip = 8;
    float top = 0.93f, foot = 0.76f;  // brightness of the face
    float light = 3;                  // width of the lit edge
};
Picture Draw(const Surface& look) {
    const Shape body = Whole(look.width, look.height, look.corner), face = body.Up(look.lip);
    return Plot(look.width, look.height, [=](vec2 p) {
        if (!body.Holds(p)) return Tone{};
        if (!face.Holds(p)) return Grey(look.foot * 0.6f);
        if (look.light > 0 && !face.Holds(p + vec2(0, look.light))) return Grey(1);
        return Grey(glm::mix(look.foot, look.top, Ramp(p.y, look.corner, float(look.height) - look.corner)));
    });
}

// A thing to press, painted: a dark rim that parts it from any ground, a thick lip, and a face in the light.
// Pressed, the face sinks and the lip goes.
struct Key {
    Paint top, foot, lip;
    bool isPressed = false;
};
Picture Draw(const Key& key) {
    constexpr int kWide = 96, kHigh = 120;
    constexpr float kRim = 4, kLip = 11, kTravel = 8;
    Shape rim = Whole(kWide, kHigh, 32);
    if (key.isPressed) rim.high.y -= kTravel;
    const Shape body = rim.In(kRim), face = body.Up(key.isPressed ? kLip - kTravel : kLip);
    return Plot(kWide, kHigh, [=](vec2 p) {
        if (!rim.Holds(p)) return Tone{};
        if (!body.Holds(p)) return Tone{Mix(Rgb(0x0e1030), key.lip, 0.25f), 0.9f};
        if (!face.Holds(p)) return Tone{key.lip, 1};
        const Paint paint = Mix(key.foot, key.top, Smooth(Ramp(p.y, 30, 92)));
        if (!key.isPressed && !face.Holds(p + vec2(0, 4))) return Tone{Lighter(key.top, 0.6f), 1};
        return Tone{key.isPressed ? paint * 0.9f : paint, 1};
    });
}
const Key kFree{Rgb(0x7fe57c), Rgb(0x2db45c), Rgb(0x17763f)}, kPale{Rgb(0xe2e8ff), Rgb(0xaebaf8), Rgb(0x5f6cbc)};
const Border kKeyBorder{36, 50, 36, 44};
void AddKey(Sheet& sheet, const std::string& name, Key key) {
    sheet.Add(name, Draw(key), kKeyBorder);
    key.isPressed = true;
    sheet.Add(name + "_pressed", Draw(key), kKeyBorder);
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
    sheet.Add("round", Draw(Raised{}), {32, 32, 32, 32});
    sheet.Add("panel", Draw(Surface{}), {40, 44, 40, 40});
    sheet.Add("card", Draw(Surface{.width = 80, .height = 104, .corner = 26, .lip = 6, .top = 0.94f, .foot = 0.8f}), {30, 34, 30, 30});
    AddKey(sheet, "button_main", {Rgb(0xffd54d), Rgb(0xff9f1c), Rgb(0xc4590c)});
    AddKey(sheet, "button_free", kFree);
    AddKey(sheet, "button_quiet", {Rgb(0x7f8ff0), Rgb(0x5563cc), Rgb(0x323c92)});
    sheet.Add("button_off", Draw(Key{Rgb(0x878db0), Rgb(0x6b7196), Rgb(0x454a6c)}), kKeyBorder);
    sheet.Add("tab_selected", OnlyTop({.width = 80, .height = 96, .corner = 26, .face = 1, .fall = 0.5f, .light = 5}), {30, 16, 30, 34});
    sheet.Add("slot", Sunken(80, 80, 20), {28, 28, 28, 28});
    sheet.Add("field", Sunken(64, 64, 14, 0.5f), {22, 22, 22, 22});
    sheet.Add("pill", Draw(Raised{.width = 128, .height = 128, .corner = 64, .lip = 0, .face = 1, .fall = 0, .light = 0}), {63, 63, 63, 63});
    sheet.Add("bar", Sunken(32, 32, 16, 0.62f), {15, 15, 15, 15});
    sheet.Add("bar_fill", Draw(Raised{.width = 32, .height = 32, .corner = 16, .lip = 0, .face = 0.96f, .fall = 0.2f, .light = 4}), {15, 15, 15, 15});
    sheet.Add("knob", Draw(Raised{.width = 64, .height = 64, .corner = 32, .lip = 5, .face = 1, .fall = 0.12f}));
    sheet.Add("toggle", Sunken(120, 64, 32, 0.7f), {32, 31, 32, 31});
}

// Five frames for five rarities: each a lit tile of its colour; the two rarest have a sheen, the rarest a golden line.
Picture RarityFrame(int rarity) {
    const struct {
        Paint line, top, foot;
    } looks[] = {{Rgb(0xa9b4d6), Rgb(0x6f7ba6), Rgb(0x454f7c)},
                 {Rgb(0x7fe08a), Rgb(0x38a765), Rgb(0x1c6a50)},
                 {Rgb(0x7cc6ff), Rgb(0x2f86e0), Rgb(0x214a9f)},
                 {Rgb(0xdda3ff), Rgb(0x9a55e0), Rgb(0x562a9c)},
                 {Rgb(0xffe08a), Rgb(0xf59a2b), Rgb(0xa5491f)}};
    constexpr int kSize = 192;
    const auto look = looks[rarity - 1];
    const Shape rim = Whole(kSize, kSize, 30), body = rim.In(3), face = body.In(5);
    return Plot(kSize, kSize, [=](vec2 p) {
        if (!rim.Holds(p)) return Tone{};
        if (!body.Holds(p)) return Tone{Rgb(0x10133a), 0.85f};
        if (!face.Holds(p)) return Tone{Mix(Darker(look.line, 0.35f), look.line, p.y / kSize), 1};
        Paint paint = Mix(look.foot, look.top, Smooth(Ramp(p.y, 30, 180)));
        if (!face.Holds(p + vec2(0, 4))) paint = Darker(paint, 0.4f);  // lies a little below its edge
        if (rarity >= 4) {
            const float across = p.x + p.y - float(kSize);  // a band of light from corner to corner
            if (std::abs(across - 30) < 24 || std::abs(across + 22) < 10) paint = Lighter(paint, 0.13f);
        }
        return Tone{paint, 1};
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

// A title's band: its notched ends hang lower and lie behind it.
Picture Ribbon() {
    constexpr float kWide = 200, kHigh = 112, kDrop = 16, kTail = 40;
    return Plot(int(kWide), int(kHigh), [=](vec2 p) {
        const float end = std::min(p.x, kWide - p.x);
        const bool onBand = end >= kTail && p.y >= kDrop;
        if (onBand) {
            if (p.y > kHigh - 4) return Grey(1);
            return Grey(p.y < kDrop + 7 ? 0.62f : 0.82f + 0.14f * Smooth(Ramp(p.y, kDrop, kHigh)));
        }
        if (end >= kTail && end < kTail + 22 && p.y >= kDrop - (kTail + 22 - end) * 0.75f) return Grey(0.34f);  // the fold
        const float notch = 26 - std::abs(p.y - (kHigh - kDrop) / 2) * 0.55f;
        if (end < notch || end >= kTail + 22 || p.y > kHigh - kDrop || (end >= kTail && p.y < kDrop)) return Tone{};
        return Grey(p.y > kHigh - kDrop - 4 ? 0.74f : 0.5f + 0.12f * p.y / kHigh);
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
    sheet.Add("halo", Plot(112, 112, [=](vec2 p) { return Grey(1, std::pow(1 - std::min(std::abs(core.Depth(p)) / 26, 1.0f), 2.0f)); }), {48, 48, 48, 48});
    sheet.Add("scroll_top", Plot(16, 64, [](vec2 p) { return Grey(0, 0.8f * Smooth(p.y / 64)); }), {4, 0, 4, 0});
    sheet.Add("fade_top", Plot(16, 64, [](vec2 p) { return Grey(1, Smooth(p.y / 64)); }), {4, 0, 4, 0});  // white ones take any colour
    sheet.Add("fade_bottom", Plot(16, 64, [](vec2 p) { return Grey(1, Smooth(1 - p.y / 64)); }), {4, 0, 4, 0});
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

Picture FreeButton() { return Draw(kFree); }
Picture PaleButton() { return Draw(kPale); }

void DrawSkin(Sheet& sheet) {
    AddBoxes(sheet);
    AddLights(sheet);
    for (int rarity = 1; rarity <= 5; rarity++) sheet.Add("frame_" + std::to_string(rarity), RarityFrame(rarity));  // for squares, scaled as a whole
    sheet.Add("badge", Badge());
    sheet.Add("ribbon", Ribbon(), {66, 28, 66, 20});
    sheet.Add("bubble_tail", BubbleTail());
    for (const Glyph& glyph : kGlyphs)
        if (glyph.isInSkin) sheet.Add(glyph.name, DrawGlyph(glyph.name));
}

}  // namespace Art
