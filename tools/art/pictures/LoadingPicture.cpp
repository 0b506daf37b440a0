// What a player sees first: the loading picture, the game's name in two scripts, and its emblem.
#include <algorithm>
#include <cmath>

#include "Landscape.hpp"
#include "Pictures.hpp"

namespace Art {

using glm::vec2;

namespace {

constexpr int kWidth = 1080, kHeight = 1920;
constexpr float kHorizon = 800;

void PaintSky(Canvas& canvas, vec2 sun) {
    const std::vector<Stop> sky = {{kHorizon, Rgb(0xffc27a)},       {kHorizon + 130, Rgb(0xf08a6a)}, {kHorizon + 330, Rgb(0xa8597f)},
                                   {kHorizon + 600, Rgb(0x4a4580)}, {kHorizon + 850, Rgb(0x1f2c58)}, {kHeight, Rgb(0x0f1a33)}};
    PaintField(canvas, {.low = {0, kHorizon - 60}, .high = {kWidth, kHeight}, .cell = {110, 84}, .kind = 10}, [&](vec2 at) {
        float near = std::max(1 - glm::length(at - sun) / 520, 0.0f);
        return Mix(Between(sky, at.y), Rgb(0xffe3ae), near * near * 0.8f);
    });
    for (float radius : {150.0f, 118.0f, 88.0f}) canvas.Colour(Rgb(0xfff1cf), radius < 100 ? 1 : 0.25f).Fill(Moved(Regular(14, radius), sun));
}

// Long streaks over each other, lit from below where the sun is.
void PaintCloud(Canvas& canvas, vec2 at, float size, Paint light, Paint shade) {
    const vec2 streaks[] = {{0, 0}, {0.5f, 0.085f}, {-0.35f, 0.14f}};
    for (int i = 0; i < 3; i++) {
        vec2 middle = at + streaks[i] * size;
        float half = size * (1 - 0.25f * float(i)), thick = size * 0.075f;
        canvas.Colour(shade).Fill({middle - vec2(half, 0), middle + vec2(half * 0.2f, -thick * 0.6f), middle + vec2(half, 0), middle + vec2(half * 0.3f, thick),
                                   middle + vec2(-half * 0.4f, thick * 0.8f)});
        canvas.Colour(light).Fill({middle - vec2(half, 0), middle + vec2(half * 0.2f, -thick * 0.6f), middle + vec2(half, 0), middle + vec2(half * 0.1f, thick * 0.25f)});
    }
}

void PaintSea(Canvas& canvas, float sunX) {
    const std::vector<Stop> sea = {{0, Rgb(0x081322)}, {250, Rgb(0x0e2a42)}, {560, Rgb(0x235470)}, {740, Rgb(0x6f7590)}, {kHorizon, Rgb(0xc98d8e)}};
    // Bands grow towards the viewer.
    for (float top = kHorizon, depth = 13; top > 0; top -= depth * 2, depth = std::min(depth * 1.28f, 62.0f)) {
        PaintField(canvas, {.low = {0, top - depth * 2}, .high = {kWidth, top - depth}, .cell = {depth * 2.6f, depth}, .kind = int(depth * 10), .unrest = 0.07f},
                   [&](vec2 at) {
                       float near = at.y / kHorizon, path = std::max(1 - std::abs(at.x - sunX) / (70 + (kHorizon - at.y) * 0.3f), 0.0f);
                       return Mix(Between(sea, at.y), Rgb(0xffcf8f), path * near * near * 0.75f);
                   });
    }
}

// The fighter flies into the picture, its engines lit.
Solid Flying(int number, const std::vector<vec2>& engines, float length) {
    Solid fighter = Fighter(number);
    for (vec2 at : engines) {
        fighter.Add(Lathe({{0.01f, -length, Rgb(0x2f7fb4, 1)},
                           {0.08f, -length * 0.6f, Rgb(0x45b4ea, 1)},
                           {0.13f, -length * 0.28f, Rgb(0x8fe6ff, 1)},
                           {0.15f, -0.12f, Rgb(0xffffff, 1)},
                           {0.08f, 0.1f, Rgb(0xffffff, 1)}},
                          8),
                    {.at = {at.x, at.y, 0}});
    }
    return fighter;
}

Picture PaintLoading() {
    const vec2 sun(330, kHorizon + 90);
    Canvas canvas(kWidth, kHeight);
    PaintSky(canvas, sun);
    PaintCloud(canvas, {820, 1290}, 190, Rgb(0xe8a08c), Rgb(0x8d5a86));
    PaintCloud(canvas, {170, 1130}, 150, Rgb(0xffc79a), Rgb(0xc27a86));
    PaintCloud(canvas, {980, 1060}, 130, Rgb(0xffbf94), Rgb(0xb87088));
    PaintRange(canvas, {.left = 480,
                        .right = 1200,
                        .foot = kHorizon - 4,
                        .height = 210,
                        .peakWidth = 74,
                        .light = Rgb(0xb06a80),
                        .shade = Rgb(0x6a4a74),
                        .haze = Rgb(0xe59a80),
                        .kind = 5});
    PaintRange(canvas, {.left = -60,
                        .right = 170,
                        .foot = kHorizon - 4,
                        .height = 110,
                        .peakWidth = 56,
                        .light = Rgb(0x9c607c),
                        .shade = Rgb(0x5d4470),
                        .haze = Rgb(0xe59a80),
                        .kind = 8});
    PaintSea(canvas, sun.x);
    Picture wingman = Portrait(Flying(2, {{-0.2f, -1.1f}, {0.2f, -1.1f}}, 2.2f), {.size = 210, .turn = {-52, 14, -16}, .rim = 0});
    canvas.Draw(wingman, {240, 1010}).Draw(wingman, {860, 960}, 0.8f);
    Picture leader = Portrait(Flying(1, {{-0.27f, -1.2f}, {0.27f, -1.2f}}, 2.6f), {.size = 900, .turn = {-46, 16, -14}, .rim = 0});
    return canvas.Draw(leader, {560, 640}).Develop();
}

// The letters of the game's name, one unit wide and 1.4 high, cut from plates.
const std::vector<Outline> kLetters = {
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

Outline Slanted(Outline outline) {
    for (vec2& corner : outline) corner.x += corner.y * 0.2f;
    return outline;
}

// Runs under the name from end to end, its blade on the right.
Solid Lance(float length) {
    Solid lance = Pyramid({{-length / 2, 0}, {length / 2 - 1.5f, -0.1f}, {length / 2 - 1.5f, 0.1f}}, 0.08f, 0.06f, kOrange, kOrange);
    lance.Add(Pyramid({{-0.85f, 0}, {-0.35f, -0.32f}, {1.3f, 0}, {-0.35f, 0.32f}}, 0.16f, 0.06f, kGold, kOrange), {.at = {length / 2 - 0.9f, 0, 0}});
    return lance;
}

Picture EnglishLogo() {
    Solid logo;
    float x = 0;
    for (size_t i = 0; i < kLetters.size(); i++) {
        bool blade = i == 4;
        logo.Add(Plate(Slanted(kLetters[i]), 0.5f, 0.07f, blade ? kOrange : kWhite, blade ? Darker(kOrange) : kBlue), {.at = {x, 0, 0}});
        x += i == 2 || i == 3 || i == 4 ? 1.12f : 1.22f;
    }
    logo.Add(Lance(x + 1.4f), {.at = {x / 2 + 0.2f, -0.42f, 0}});
    return Trimmed(Portrait(logo, {.size = 900, .turn = {10, -5, 3}, .rim = 0.009f}));
}

// Lettering from the font gets its depth from copies that sink away below it.
Picture ChineseLogo() {
    const std::string name = "天穹之矛";
    Canvas canvas(900, 340);
    const vec2 at(450, 110);
    const float height = 196;
    canvas.Colour(kBlack).TextOutline(name, at, height, 24).TextOutline(name, at - vec2(0, 16), height, 24);
    for (int depth = 16; depth > 0; depth--) canvas.Colour(Darker(kBlue, 0.03f * float(depth))).Text(name, at - vec2(0, float(depth)), height);
    canvas.Fade({0, at.y + 66}, Rgb(0xb9c6dd), {0, at.y + 68}, kWhite).Text(name, at, height);
    canvas.Draw(Trimmed(Portrait(Lance(11), {.size = 900, .turn = {10, -5, 2}, .rim = 0.009f})), {450, 50});
    return Trimmed(canvas.Develop());
}

// The picture on the phone's home screen.
Picture AppIcon() {
    Canvas canvas(256, 256);
    PaintField(canvas, {.low = {0, 0}, .high = {256, 256}, .cell = {52, 44}, .kind = 60}, [](vec2 at) {
        return Between({{0, Rgb(0xffb36b)}, {70, Rgb(0xd9657a)}, {150, Rgb(0x4a4a90)}, {256, Rgb(0x16234a)}}, at.y + at.x * 0.15f);
    });
    return canvas.Draw(Portrait(Flying(1, {{-0.27f, -1.2f}, {0.27f, -1.2f}}, 1.6f), {.size = 236, .turn = {-30, 0, -30}}), {128, 128}).Develop();
}

}  // namespace

void DrawLoadingPicture(Sheet& sheet) { sheet.Add("LoadingBg", PaintLoading()); }

void DrawLogo(Sheet& sheet) {
    sheet.Add("LogoEn", EnglishLogo());
    sheet.Add("LogoTc", ChineseLogo());
    sheet.Add("AppIcon", AppIcon());
    Canvas age(96, 112);  // from which age on the game is meant for
    age.Colour(kWhite).Box(0, 0, 96, 112, 16).Colour(kGreen).Box(6, 6, 90, 106, 12);
    sheet.Add("Age", age.Colour(kWhite).Text("8+", {48, 38}, 52).Develop());
}

// Four by four pixels; their reds are the key that mixes the texts of tables.
void DrawTableKey(Sheet& sheet) {
    Picture key(4, 4);
    for (int i = 0; i < 16; i++) key.pixels[size_t(i)] = {uint8_t(40 + 80 * Chance(i, 0, 200)), uint8_t(255 * Chance(i, 1, 200)), uint8_t(255 * Chance(i, 2, 200)), 255};
    sheet.Add("DK", key);
}

}  // namespace Art
