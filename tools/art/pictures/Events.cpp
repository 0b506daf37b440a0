// The events' pictures, and the large things that popups of the main menu show.
#include <algorithm>
#include <cmath>
#include <functional>

#include "Landscape.hpp"
#include "Pictures.hpp"

namespace Art {

using glm::vec2;

namespace {

Solid Crystal(float height, float width, Paint paint) {
    return Lathe({{width * 0.6f, 0, Darker(paint, 0.15f)}, {width, height * 0.62f, paint}, {0.01f, height, Lighter(paint, 0.35f)}}, 5);
}

// A rock that floats in the air, with crystals as high as trees.
Solid CrystalRock() {
    const Paint rock = Rgb(0x6b4a8c), ground = Rgb(0xb98ae0);
    Solid island =
        Lathe({{0.05f, -1.25f, rock}, {0.5f, -0.75f, rock}, {1.05f, -0.3f, Lighter(rock, 0.15f)}, {1.5f, 0, ground}, {1.2f, 0.08f, ground}, {0, 0.1f, ground}}, 11, 8);
    const struct {
        vec2 at;
        float height, width, lean;
        Paint paint;
    } stones[] = {{{0, -0.3f}, 2, 0.36f, 4, kPink},          {{-0.62f, -0.1f}, 1.35f, 0.28f, 16, kPurple}, {{0.6f, -0.2f}, 1.5f, 0.28f, -14, kCyan},
                  {{-0.2f, 0.45f}, 0.8f, 0.2f, 10, kCyan},   {{0.4f, 0.5f}, 0.95f, 0.22f, -20, kPink},     {{-1, 0.35f}, 0.6f, 0.16f, 24, kPink},
                  {{1.02f, 0.3f}, 0.7f, 0.17f, -26, kPurple}};
    for (const auto& stone : stones) island.Add(Crystal(stone.height, stone.width, stone.paint), {.at = {stone.at.x, 0.04f, stone.at.y}, .turn = {6, 0, stone.lean}});
    return island;
}

Solid Crate() {
    Solid crate = Box({1.5f, 1.3f, 1.3f}, 0.07f, Rgb(0x2f9a8c), Rgb(0x247a72));
    crate.AddMirrored(Box({0.2f, 1.4f, 1.4f}, 0.04f, kSteel), {.at = {0.58f, 0, 0}});
    return crate.Add(Emblem(Gear(), 0.44f, kGold, 0.16f), {.at = {0, 0, 0.68f}});
}

struct Event {
    const char* name;
    int height;
    std::vector<Stop> sky;  // by a part of the height
    Paint cloud;
};

// A card's upper part: its corners are those of the panel that it lies on.
Picture Head(const Event& event, int kind, const std::function<void(Canvas&)>& draw) {
    constexpr int kWide = 1000;
    constexpr float kCorner = 36;
    const float high = float(event.height);
    Canvas canvas(kWide, event.height);
    PaintField(canvas, {.low = {0, 0}, .high = {kWide, high}, .cell = {104, 70}, .kind = 160 + kind, .unrest = 0.05f},
               [&](vec2 at) { return Between(event.sky, (at.y + 24 * std::sin(at.x / 150)) / high); });
    for (int i = 0; i < 3; i++) {
        const vec2 at(kWide * (0.1f + 0.36f * float(i)), high * (0.16f + 0.2f * Chance(i, kind, 161)));
        for (int streak = 0; streak < 2; streak++) {
            const float half = 150 - 50 * float(streak), y = at.y + 16 * float(streak);
            canvas.Colour(event.cloud, 0.55f)
                .Fill({{at.x - half, y}, {at.x + half * 0.3f, y - 9}, {at.x + half, y}, {at.x + half * 0.2f, y + 10}, {at.x - half * 0.5f, y + 8}});
        }
    }
    draw(canvas);
    canvas.Fade({0, 0}, Rgb(0x10123a), {620, 0}, Rgb(0x10123a), 0.72f, 0).Box(0, 0, 620, high);  // a quiet left side for the name
    Picture picture = canvas.Develop();
    for (int y = 0; y < int(kCorner); y++) {
        for (int x = 0; x < kWide; x++) {
            const vec2 in(std::min(float(x) + 0.5f, kWide - float(x) - 0.5f), float(y) + 0.5f);
            const float depth = in.x < kCorner ? kCorner - glm::length(vec2(kCorner) - in) : in.y;  // below the rounded edge
            Pixel& pixel = picture.At(x, y);
            if (depth < 3 && in.y < kCorner * 0.7f)
                pixel = {uint8_t(128 + pixel.r / 2), uint8_t(128 + pixel.g / 2), uint8_t(128 + pixel.b / 2), pixel.a};  // lit from above
            pixel.a = uint8_t(float(pixel.a) * std::clamp(depth + 0.5f, 0.0f, 1.0f));
        }
    }
    return picture;
}

Solid Ticket() {
    Outline outline{{-1.3f, -0.72f}, {1.3f, -0.72f}};
    for (int i = -3; i <= 3; i++) outline.push_back({1.3f - 0.24f * std::cos(float(i) * 0.5f), 0.24f * std::sin(float(i) * 0.5f)});
    outline.push_back({1.3f, 0.72f}), outline.push_back({-1.3f, 0.72f});
    for (int i = -3; i <= 3; i++) outline.push_back({-1.3f + 0.24f * std::cos(float(i) * 0.5f), -0.24f * std::sin(float(i) * 0.5f)});
    Solid ticket = Plate(outline, 0.2f, 0.05f, kGold, Darker(kGold));
    ticket.Add(Plate(Rectangle(1.5f, 1, 0.08f), 0.06f, 0.02f, kOrange, kOrange), {.at = {0, 0, 0.09f}});
    return ticket.Add(Emblem(Jet(), 0.44f, kWhite, 0.14f), {.at = {0, 0, 0.15f}, .turn = {0, 0, -90}});
}

Solid Clock() {
    Solid clock = Plate(Regular(16, 1), 0.4f, 0.1f, kWhite, kSteel);
    clock.Add(Torus(1, 0.16f, kBlue, 20), {.at = {0, 0, 0.14f}}).Add(Box({0.13f, 0.72f, 0.08f}, 0.02f, kDark), {.at = {0, 0.3f, 0.26f}});
    clock.Add(Box({0.12f, 0.5f, 0.08f}, 0.02f, kRed), {.at = {0.2f, -0.1f, 0.3f}, .turn = {0, 0, -118}}).Add(Ball(0.12f, kGold, 8), {.at = {0, 0, 0.3f}});
    for (int i = 0; i < 12; i += 3)
        clock.Add(Box({0.1f, 0.2f, 0.06f}, 0.01f, kIron), {.at = {Turned({{0, 0.74f}}, 30 * float(i))[0], 0.22f}, .turn = {0, 0, 30 * float(i)}});
    clock.AddMirrored(Ball(0.24f, kGold, 8), {.at = {0.72f, 0.86f, 0}});
    return clock.AddMirrored(Box({0.2f, 0.4f, 0.2f}, 0.04f, kIron), {.at = {0.66f, -1, 0}, .turn = {0, 0, 28}});
}

}  // namespace

void DrawEvents(Sheet& sheet) {
    const Event infinite{"event_infinite", 340, {{0, Rgb(0xffb37e)}, {0.3f, Rgb(0xe67c92)}, {0.6f, Rgb(0x8b59b4)}, {1, Rgb(0x34358c)}}, Rgb(0xffd9c0)};
    const Event gems{"event_gems", 230, {{0, Rgb(0xf3a6d8)}, {0.5f, Rgb(0xa565cc)}, {1, Rgb(0x4d3a9a)}}, Rgb(0xffd6f2)};
    const Event modules{"event_modules", 230, {{0, Rgb(0x8fe0c8)}, {0.5f, Rgb(0x3f9aa6)}, {1, Rgb(0x26527e)}}, Rgb(0xd8fff0)};
    sheet.Add(infinite.name, Head(infinite, 0, [](Canvas& canvas) {
                  const vec2 far(770, 214);  // the gates lead there, into the light
                  for (int i = 0; i < 14; i++) canvas.Colour(Rgb(0xffe9b0), 0.06f).Disc(far, 190 - 13 * float(i));
                  for (int i = 4; i >= 0; i--) {
                      const float size = 34 * std::pow(1.62f, float(i));
                      const vec2 at = far + vec2(10, -14) * (std::pow(1.5f, float(i)) - 1);
                      canvas.Colour(Rgb(0xfff0c0), 0.25f).Arc(at, size, 0, 360, size * 0.2f).Colour(Rgb(0xfff6dc), 0.9f).Arc(at, size, 0, 360, size * 0.06f);
                  }
                  canvas.Draw(Portrait(Fighter(1), {.size = 330, .turn = {-56, -12, 8}, .rim = 0.01f}), {800, 128});
              }));
    sheet.Add(gems.name, Head(gems, 1, [](Canvas& canvas) {
                  canvas.Draw(Portrait(CrystalRock(), {.size = 130, .turn = {16, 30, 0}, .rim = 0}), {560, 150}, 1, 0.7f);
                  canvas.Draw(Portrait(CrystalRock(), {.size = 290, .turn = {16, -14, 0}, .rim = 0.01f}), {800, 112});
              }));
    sheet.Add(modules.name, Head(modules, 2, [](Canvas& canvas) {
                  const Picture crate = Portrait(Crate(), {.size = 110, .turn = {18, -26, 0}, .rim = 0.016f});
                  const Picture carrier = Portrait(Boss(1), {.size = 330, .turn = {-66, 22, 12}, .rim = 0.01f});
                  canvas.Draw(carrier, {560, 178}, 0.42f, 0.8f);
                  canvas.Colour(kDark)
                      .Line({{742, 130}, {716, 70}}, 4)
                      .Line({{830, 120}, {850, 60}}, 4)
                      .Draw(crate, {712, 44})
                      .Draw(crate, {854, 42})
                      .Draw(carrier, {796, 142});
              }));
    const Look large{.size = 240, .turn = {12, -18, 0}};
    AddIcons(sheet, {{"ticket", Ticket(), {.size = 240, .turn = {8, -16, 14}}},
                     {"clock", Clock(), large},
                     {"energy_few", Battery(kGreen), {.size = 240, .turn = {14, -20, -12}}},
                     {"energy_many", Heap(Battery(kGreen), 3, 1.4f), {.size = 240, .turn = {14, 10, 0}}},
                     {"rocket", Missile(kWhite, kRed, 0.42f), {.size = 240, .turn = {30, 0, -36}}}});
}

}  // namespace Art
