// What a player sees first: the squadron above the clouds, on its way to the giant in front of the sun.
// The loading screen puts it together from these pieces and moves them against each other.
#include <algorithm>
#include <cmath>
#include <functional>

#include "Landscape.hpp"
#include "Pictures.hpp"

namespace Art {

using glm::vec2;

namespace {

// The letters of the game's name, one unit wide and 1.4 high, cut from plates.
const std::vector<Outline> kNameLetters = {
    {{0, 0},
     {0.85f, 0},
     {1, 0.15f},
     {1, 0.86f},
     {0.32f, 0.86f},
     {0.32f, 1.08f},
     {1, 1.08f},
     {1, 1.4f},
     {0.15f, 1.4f},
     {0, 1.25f},
     {0, 0.54f},
     {0.68f, 0.54f},
     {0.68f, 0.32f},
     {0, 0.32f}},
    {{0, 0}, {0.32f, 0}, {0.32f, 0.5f}, {0.64f, 0}, {1.04f, 0}, {0.56f, 0.74f}, {1, 1.4f}, {0.62f, 1.4f}, {0.32f, 0.94f}, {0.32f, 1.4f}, {0, 1.4f}},
    {{0.36f, 0}, {0.68f, 0}, {0.68f, 0.6f}, {1.06f, 1.4f}, {0.7f, 1.4f}, {0.52f, 0.98f}, {0.34f, 1.4f}, {-0.02f, 1.4f}, {0.36f, 0.6f}},
    {{0, 0}, {0.9f, 0}, {0.9f, 0.32f}, {0.32f, 0.32f}, {0.32f, 1.4f}, {0, 1.4f}},
    {{0, 0}, {0.34f, 0}, {0.55f, 0.8f}, {0.76f, 0}, {1.1f, 0}, {0.7f, 1.55f}, {0.4f, 1.55f}},
    {{0, 0}, {0.32f, 0}, {0.32f, 0.78f}, {0.74f, 0}, {1.06f, 0}, {1.06f, 1.4f}, {0.74f, 1.4f}, {0.74f, 0.62f}, {0.32f, 1.4f}, {0, 1.4f}},
    {{0.15f, 0}, {1, 0}, {1, 0.32f}, {0.32f, 0.32f}, {0.32f, 1.08f}, {1, 1.08f}, {1, 1.4f}, {0.15f, 1.4f}, {0, 1.25f}, {0, 0.15f}},
    {{0, 0},
     {0.95f, 0},
     {0.95f, 0.32f},
     {0.32f, 0.32f},
     {0.32f, 0.54f},
     {0.85f, 0.54f},
     {0.85f, 0.86f},
     {0.32f, 0.86f},
     {0.32f, 1.08f},
     {0.95f, 1.08f},
     {0.95f, 1.4f},
     {0, 1.4f}}};

// Air lies between the viewer and a distant thing: it takes the sky's colour, most of all at its foot. What glows stays as it is.
Picture Distant(Picture picture, Paint top, Paint foot, float amount) {
    for (int y = 0; y < picture.height; y++) {
        const Paint air = Mix(top, foot, float(y) / float(picture.height));
        for (int x = 0; x < picture.width; x++) {
            Pixel& pixel = picture.At(x, y);
            const bool glows = pixel.r > 215 && pixel.b < 110 && pixel.r > pixel.b * 3;
            const Paint seen = Mix(Paint{float(pixel.r) / 255, float(pixel.g) / 255, float(pixel.b) / 255}, air, glows ? 0 : amount);
            pixel = {uint8_t(seen.r * 255), uint8_t(seen.g * 255), uint8_t(seen.b * 255), pixel.a};
        }
    }
    return picture;
}

// Puffs heaped on each other, nearly white, so that each layer can have a tint of its own. Their foot is lost in the haze.
Picture CloudBank(int kind) {
    Solid bank;
    for (int i = 0; i < 46; i++) {
        const float along = 2 * Chance(i, 0, kind) - 1, room = 1 - along * along, up = room * Chance(i, 1, kind);
        const float size = 0.16f + 0.26f * room * (1 - 0.5f * up) * (0.6f + 0.4f * Chance(i, 2, kind));
        bank.Add(Ball(size, Rgb(0xffffff, 0.76f), 12), {.at = {along * 1.45f, up * 0.62f, 0.4f * (0.5f - up) + 0.2f * Chance(i, 3, kind)},
                                                        .turn = {360 * Chance(i, 4, kind), 360 * Chance(i, 5, kind), 360 * Chance(i, 6, kind)}});
    }
    Picture picture = Trimmed(Portrait(bank, {.size = 540, .turn = {4, 0, 0}, .margin = 0.005f, .rim = 0}));
    for (int y = 0; y < picture.height; y++) {
        const float depth = float(y) / float(picture.height), light = 1 - 0.2f * depth, here = std::clamp((1 - depth) * 2.6f, 0.0f, 1.0f);
        for (int x = 0; x < picture.width; x++) {
            Pixel& pixel = picture.At(x, y);
            pixel = {uint8_t(float(pixel.r) * light), uint8_t(float(pixel.g) * light), uint8_t(float(pixel.b) * (light + 0.06f * depth)), uint8_t(float(pixel.a) * here)};
        }
    }
    return picture;
}

// Light to be added: white at the engine's mouth, blue where it ends.
Picture EngineFlame() {
    Picture flame(96, 320);
    for (int y = 0; y < flame.height; y++) {
        const float along = (float(y) + 0.5f) / float(flame.height), half = 0.2f + 0.62f * std::pow(along, 0.25f) * std::pow(1 - along, 0.6f) * 1.35f;
        for (int x = 0; x < flame.width; x++) {
            const float across = std::abs((float(x) + 0.5f) / 48 - 1) / half;
            const float heat = std::exp(-3.2f * across * across) * std::pow(1 - along, 1.1f) * std::min(along * 18, 1.0f);
            const Paint paint = Mix(Rgb(0x2a7bff), Rgb(0xe8fbff), std::clamp(heat * 1.5f - 0.25f, 0.0f, 1.0f));
            flame.At(x, y) = {uint8_t(paint.r * 255), uint8_t(paint.g * 255), uint8_t(paint.b * 255), uint8_t(std::clamp(heat * 1.25f, 0.0f, 1.0f) * 255)};
        }
    }
    return flame;
}

// Lettering in layers: a dark rim for any ground, a blue depth below, bright edges, and a face with the evening's light.
struct Lettering {
    std::function<void(Canvas&, vec2 shift, float inset)> fill;
    std::function<void(Canvas&, vec2 shift, float width)> rim;
    float foot, top;  // from where to where the light falls
    Paint high = Rgb(0xffffff), low = Rgb(0xa9bcf5), depth = Rgb(0x3548c0);
};
void DrawLettering(Canvas& canvas, const Lettering& letters) {
    constexpr float kDepth = 17;
    canvas.Colour(Rgb(0x15123f));
    for (float down = 0; down <= kDepth + 8; down += 7) letters.rim(canvas, {0, -down}, 26);
    for (float down = kDepth; down > 0; down--) letters.fill(canvas.Colour(Mix(letters.depth, Rgb(0x1f2475), down / kDepth)), {0, -down}, 0);
    letters.fill(canvas.Fade({0, letters.foot}, Lighter(letters.low, 0.35f), {0, letters.top}, Rgb(0xffffff)), {0, 0}, 0);
    const float middle = glm::mix(letters.foot, letters.top, 0.46f);
    letters.fill(canvas.Fade({0, middle}, letters.low, {0, middle + 3}, letters.high), {0, 0}, 8);
}

// The lance that carries the name, its blade on the right.
void DrawLance(Canvas& canvas, vec2 from, vec2 to, float size) {
    const vec2 along = glm::normalize(to - from), up(-along.y, along.x), neck = to - along * (size * 3.4f);
    const Outline shaft = {from, neck - up * (size * 0.28f), neck + up * (size * 0.28f)}, lower = {neck, neck + along * (size * 0.9f) - up * size, to},
                  upper = {neck, to, neck + along * (size * 0.9f) + up * size};
    for (const Outline& part : {shaft, lower, upper}) canvas.Colour(Rgb(0x15123f)).Line(part, 26, true);
    canvas.Fade(from, Rgb(0xff8a2c), neck, Rgb(0xffd25a)).Fill(shaft).Colour(Rgb(0xe8871c)).Fill(lower).Colour(Rgb(0xffe27a)).Fill(upper);
}

// In two lines, so that it fills the width of a phone.
Picture EnglishName() {
    constexpr float kSize = 126;
    Canvas canvas(884, 540);
    DrawLance(canvas, {17, 34}, {868, 66}, 34);
    const struct {
        size_t first, last;
        vec2 at;
    } lines[] = {{0, 3, {246, 332}}, {3, 8, {82, 122}}};
    for (const auto& [first, last, start] : lines) {
        std::vector<Outline> white, gold;
        float x = start.x;
        for (size_t i = first; i < last; i++) {
            Outline letter = kNameLetters[i];
            for (vec2& corner : letter) corner = vec2(x, start.y) + vec2(corner.x + corner.y * 0.16f, corner.y) * kSize;
            (i == 4 ? gold : white).push_back(letter);
            x += kSize * (i == 2 || i == 3 || i == 4 ? 1.1f : 1.16f);
        }
        for (const auto* part : {&white, &gold}) {
            if (part->empty()) continue;
            Lettering letters{.fill =
                                  [part](Canvas& on, vec2 shift, float inset) {
                                      for (const Outline& letter : *part) on.Fill(Moved(inset > 0 ? Inset(letter, inset) : letter, shift));
                                  },
                              .rim =
                                  [part](Canvas& on, vec2 shift, float width) {
                                      for (const Outline& letter : *part) on.Line(Moved(letter, shift), width, true);
                                  },
                              .foot = start.y,
                              .top = start.y + kSize * 1.4f};
            if (part == &gold) letters.high = Rgb(0xffd84f), letters.low = Rgb(0xff9a24), letters.depth = Rgb(0xb84c10);
            DrawLettering(canvas, letters);
        }
    }
    return Trimmed(canvas.Develop());
}

Picture ChineseName() {
    const std::string name = "天穹之矛";
    const vec2 at(442, 130);
    constexpr float kHeight = 202;
    Canvas canvas(884, 350);
    DrawLance(canvas, {17, 38}, {868, 70}, 34);
    DrawLettering(canvas, {.fill = [&](Canvas& on, vec2 shift, float) { on.Text(name, at + shift, kHeight); },
                           .rim = [&](Canvas& on, vec2 shift, float width) { on.TextOutline(name, at + shift, kHeight, width); },
                           .foot = at.y - 20,
                           .top = at.y + 170});
    return Trimmed(canvas.Develop());
}

}  // namespace

void DrawStart(Sheet& sheet) {
    const Paint high = Rgb(0x4a2a6a), low = Rgb(0x9a3f5c);
    sheet.Add("giant", Distant(Trimmed(Portrait(Boss(4), {.size = 640, .turn = {-14, 20, 0}, .margin = 0.005f, .rim = 0})), high, low, 0.62f));
    sheet.Add("leader", Trimmed(Portrait(Fighter(1), {.size = 740, .turn = {-58, 22, -18}, .margin = 0.005f, .rim = 0.004f})));
    sheet.Add("wing_left", Trimmed(Portrait(Fighter(2), {.size = 240, .turn = {-54, 26, -24}, .margin = 0.01f, .rim = 0.006f})));
    sheet.Add("wing_right", Trimmed(Portrait(Fighter(3), {.size = 240, .turn = {-54, -16, 10}, .margin = 0.01f, .rim = 0.006f})));
    for (int i = 1; i <= 3; i++) sheet.Add("clouds_" + std::to_string(i), CloudBank(150 + i));
    sheet.Add("flame", EngineFlame());
    Canvas age(96, 112);  // from which age on the game is meant for
    age.Colour(kWhite).Box(0, 0, 96, 112, 16).Colour(kGreen).Box(6, 6, 90, 106, 12);
    sheet.Add("age", age.Colour(kWhite).Text("8+", {48, 38}, 52).Develop());
    sheet.Add("name_en", EnglishName());
    sheet.Add("name_cn", ChineseName());
}

}  // namespace Art
