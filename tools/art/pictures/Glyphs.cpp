#include "Glyphs.hpp"

#include <algorithm>
#include <stdexcept>

namespace Art {

using glm::vec2;

namespace {

constexpr float kPen = 0.2f;  // every line's width

Outline Small(const Outline& outline, float size, vec2 at = {0, 0}) { return Moved(Scaled(outline, size, size), at); }

void Clock(Canvas& c) { c.Arc({0, 0}, 0.72f, 0, 360, kPen).Line({{0, 0.38f}, {0, 0}, {0.3f, -0.18f}}, kPen); }
void Speaker(Canvas& c) { c.Fill({{-0.85f, -0.28f}, {-0.5f, -0.28f}, {-0.05f, -0.7f}, {-0.05f, 0.7f}, {-0.5f, 0.28f}, {-0.85f, 0.28f}}); }
void Note(Canvas& c) {
    c.Disc({-0.42f, -0.55f}, 0.26f)
        .Disc({0.5f, -0.38f}, 0.26f)
        .Line({{-0.26f, -0.5f}, {-0.26f, 0.55f}, {0.66f, 0.75f}, {0.66f, -0.35f}}, kPen)
        .Line({{-0.26f, 0.5f}, {0.66f, 0.7f}}, 0.3f);
}
void StruckOut(Canvas& c) { c.Erase().Line({{-0.62f, 0.78f}, {0.86f, -0.7f}}, kPen * 1.2f).Erase(false).Line({{-0.78f, 0.7f}, {0.7f, -0.78f}}, kPen * 0.9f); }
void Padlock(Canvas& c, float shackle) {
    c.Arc({shackle, 0.2f}, 0.4f, 0, 180, kPen).Line({{shackle - 0.4f, 0.2f}, {shackle - 0.4f, 0}}, kPen);
    if (shackle == 0) c.Line({{0.4f, 0.2f}, {0.4f, 0}}, kPen);
    c.Box(-0.66f, -0.85f, 0.66f, 0.12f, 0.14f).Erase().Disc({0, -0.3f}, 0.14f).Line({{0, -0.35f}, {0, -0.55f}}, 0.12f).Erase(false);
}
void Person(Canvas& c, vec2 at, float size) {
    c.Disc(at + vec2(0, 0.38f) * size, 0.36f * size);
    c.Fill({at + vec2(-0.7f, -0.8f) * size, at + vec2(0.7f, -0.8f) * size, at + vec2(0.58f, -0.28f) * size, at + vec2(0.3f, -0.08f) * size,
            at + vec2(-0.3f, -0.08f) * size, at + vec2(-0.58f, -0.28f) * size});
}
void Screen(Canvas& c) { c.Box(-0.88f, -0.62f, 0.88f, 0.62f, 0.18f).Erase().Fill({{-0.24f, -0.36f}, {0.42f, 0}, {-0.24f, 0.36f}}).Erase(false); }
void Sheaf(Canvas& c) {
    c.Box(-0.66f, -0.85f, 0.66f, 0.7f, 0.12f).Erase().Box(-0.36f, 0.52f, 0.36f, 0.86f, 0.08f).Erase(false).Box(-0.26f, 0.6f, 0.26f, 0.88f, 0.08f).Erase();
}
void Gun(Canvas& c) { c.Box(-0.5f, -0.85f, 0.5f, -0.05f, 0.12f).Box(-0.36f, -0.1f, -0.1f, 0.85f, 0.06f).Box(0.1f, -0.1f, 0.36f, 0.85f, 0.06f); }
void Rocket(Canvas& c) {
    c.Fill({{-0.24f, -0.55f}, {0.24f, -0.55f}, {0.24f, 0.4f}, {0, 0.95f}, {-0.24f, 0.4f}});
    c.Fill({{-0.3f, -0.5f}, {-0.3f, 0.02f}, {-0.66f, -0.35f}, {-0.66f, -0.72f}}).Fill({{0.3f, -0.5f}, {0.3f, 0.02f}, {0.66f, -0.35f}, {0.66f, -0.72f}});
    c.Fill({{-0.16f, -0.66f}, {0.16f, -0.66f}, {0, -0.98f}});
}

}  // namespace

const std::vector<Glyph> kGlyphs = {
    // moving about
    {"close",
     [](Canvas& c) {
         c.Line({{-0.58f, -0.58f}, {0.58f, 0.58f}}, 0.26f).Line({{-0.58f, 0.58f}, {0.58f, -0.58f}}, 0.26f);
     }},
    {"back",
     [](Canvas& c) {
         c.Line({{-0.1f, 0.62f}, {-0.72f, 0}, {-0.1f, -0.62f}}, 0.26f).Line({{-0.68f, 0}, {0.72f, 0}}, 0.26f);
     }},
    {"home",
     [](Canvas& c) {
         c.Line({{-0.8f, 0}, {0, 0.72f}, {0.8f, 0}}, kPen)
             .Fill({{-0.56f, -0.8f}, {0.56f, -0.8f}, {0.56f, 0}, {0, 0.5f}, {-0.56f, 0}})
             .Erase()
             .Box(-0.17f, -0.9f, 0.17f, -0.28f)
             .Erase(false);
     }},
    {"menu",
     [](Canvas& c) {
         for (float y : {-0.52f, 0.0f, 0.52f}) c.Line({{-0.66f, y}, {0.66f, y}}, kPen);
     }},
    {"more",
     [](Canvas& c) {
         for (float x : {-0.6f, 0.0f, 0.6f}) c.Disc({x, 0}, 0.17f);
     }},
    {"exit",
     [](Canvas& c) {
         c.Line({{0, 0.76f}, {-0.7f, 0.76f}, {-0.7f, -0.76f}, {0, -0.76f}}, kPen)
             .Line({{-0.2f, 0}, {0.76f, 0}}, kPen)
             .Line({{0.42f, 0.36f}, {0.78f, 0}, {0.42f, -0.36f}}, kPen);
     }},
    {"arrow_up", [](Canvas& c) { c.Fill(Small(Arrow(), 0.88f)); }},
    {"arrow_down", [](Canvas& c) { c.Fill(Turned(Small(Arrow(), 0.88f), 180)); }},
    {"arrow_left", [](Canvas& c) { c.Fill(Turned(Small(Arrow(), 0.88f), 90)); }},
    {"arrow_right", [](Canvas& c) { c.Fill(Turned(Small(Arrow(), 0.88f), -90)); }},
    {"next",
     [](Canvas& c) {
         c.Line({{-0.26f, 0.62f}, {0.36f, 0}, {-0.26f, -0.62f}}, 0.28f);
     }},
    {"previous",
     [](Canvas& c) {
         c.Line({{0.26f, 0.62f}, {-0.36f, 0}, {0.26f, -0.62f}}, 0.28f);
     }},
    {"open",
     [](Canvas& c) {
         c.Line({{-0.62f, 0.26f}, {0, -0.36f}, {0.62f, 0.26f}}, 0.28f);
     }},
    {"up",
     [](Canvas& c) {
         c.Fill(Small(Chevron(), 0.86f, {0, 0.34f})).Fill(Small(Chevron(), 0.86f, {0, -0.3f}));
     }},
    // doing things
    {"plus",
     [](Canvas& c) {
         c.Line({{-0.68f, 0}, {0.68f, 0}}, 0.28f).Line({{0, -0.68f}, {0, 0.68f}}, 0.28f);
     }},
    {"minus",
     [](Canvas& c) {
         c.Line({{-0.68f, 0}, {0.68f, 0}}, 0.28f);
     }},
    {"check",
     [](Canvas& c) {
         c.Line({{-0.66f, 0}, {-0.2f, -0.48f}, {0.68f, 0.5f}}, 0.28f);
     }},
    {"play",
     [](Canvas& c) {
         c.Fill({{-0.5f, -0.74f}, {0.78f, 0}, {-0.5f, 0.74f}}).Line({{-0.5f, -0.74f}, {0.78f, 0}, {-0.5f, 0.74f}}, 0.12f, true);
     }},
    {"pause", [](Canvas& c) { c.Box(-0.56f, -0.7f, -0.16f, 0.7f, 0.1f).Box(0.16f, -0.7f, 0.56f, 0.7f, 0.1f); }},
    {"fast",
     [](Canvas& c) {
         for (float x : {-0.42f, 0.36f}) c.Fill({{x - 0.36f, -0.58f}, {x + 0.46f, 0}, {x - 0.36f, 0.58f}});
     }},
    {"refresh",
     [](Canvas& c) {
         c.Arc({0, 0}, 0.6f, 60, 330, kPen).Fill({{0.14f, 0.26f}, {0.2f, 0.92f}, {0.74f, 0.52f}});
     }},
    {"swap",
     [](Canvas& c) {
         c.Line({{-0.7f, 0.3f}, {0.5f, 0.3f}}, kPen)
             .Fill({{0.34f, 0.02f}, {0.86f, 0.3f}, {0.34f, 0.6f}})
             .Line({{0.7f, -0.32f}, {-0.5f, -0.32f}}, kPen)
             .Fill({{-0.34f, -0.02f}, {-0.86f, -0.32f}, {-0.34f, -0.62f}});
     }},
    {"sort",
     [](Canvas& c) {
         c.Line({{-0.74f, 0.52f}, {0.74f, 0.52f}}, kPen).Line({{-0.74f, 0}, {0.3f, 0}}, kPen).Line({{-0.74f, -0.52f}, {-0.1f, -0.52f}}, kPen);
     }},
    {"search",
     [](Canvas& c) {
         c.Arc({-0.16f, 0.16f}, 0.5f, 0, 360, kPen).Line({{0.24f, -0.24f}, {0.72f, -0.72f}}, 0.26f);
     }},
    {"copy",
     [](Canvas& c) {
         c.Line({{-0.26f, 0.76f}, {0.7f, 0.76f}, {0.7f, -0.28f}}, kPen * 0.9f).Box(-0.74f, -0.82f, 0.4f, 0.46f, 0.12f);
     }},
    {"edit",
     [](Canvas& c) {
         c.Fill({{-0.78f, -0.78f}, {-0.36f, -0.68f}, {0.48f, 0.16f}, {0.16f, 0.48f}, {-0.68f, -0.36f}})
             .Fill({{0.26f, 0.58f}, {0.58f, 0.26f}, {0.82f, 0.5f}, {0.5f, 0.82f}});
     }},
    {"trash",
     [](Canvas& c) {
         c.Fill({{-0.5f, -0.84f}, {0.5f, -0.84f}, {0.6f, 0.34f}, {-0.6f, 0.34f}}).Line({{-0.7f, 0.54f}, {0.7f, 0.54f}}, kPen).Line({{-0.2f, 0.74f}, {0.2f, 0.74f}}, kPen);
     }},
    {"merge",
     [](Canvas& c) {
         c.Line({{-0.62f, 0.72f}, {-0.62f, 0.3f}, {0, -0.1f}, {0.62f, 0.3f}, {0.62f, 0.72f}}, kPen)
             .Line({{0, -0.1f}, {0, -0.4f}}, kPen)
             .Fill({{-0.36f, -0.36f}, {0, -0.88f}, {0.36f, -0.36f}});
     }},
    {"split",
     [](Canvas& c) {
         c.Line({{-0.62f, -0.4f}, {-0.62f, -0.1f}, {0, 0.3f}, {0.62f, -0.1f}, {0.62f, -0.4f}}, kPen)
             .Line({{0, 0.3f}, {0, 0.76f}}, kPen)
             .Fill({{-0.92f, -0.34f}, {-0.62f, -0.84f}, {-0.32f, -0.34f}})
             .Fill({{0.92f, -0.34f}, {0.62f, -0.84f}, {0.32f, -0.34f}});
     }},
    {"download",
     [](Canvas& c) {
         c.Line({{0, 0.72f}, {0, 0}}, kPen)
             .Fill({{-0.42f, 0.06f}, {0, -0.42f}, {0.42f, 0.06f}})
             .Line({{-0.72f, -0.3f}, {-0.72f, -0.72f}, {0.72f, -0.72f}, {0.72f, -0.3f}}, kPen);
     }},
    {"cloud",
     [](Canvas& c) {
         c.Disc({-0.4f, -0.1f}, 0.4f).Disc({0.08f, 0.18f}, 0.48f).Disc({0.5f, -0.12f}, 0.36f).Box(-0.5f, -0.5f, 0.6f, 0);
     }},
    // states and settings
    {"lock", [](Canvas& c) { Padlock(c, 0); }},
    {"unlock", [](Canvas& c) { Padlock(c, 0.46f); }},
    {"info",
     [](Canvas& c) {
         c.Disc({0, 0}, 0.84f).Erase().Disc({0, 0.42f}, 0.14f).Line({{0, 0.08f}, {0, -0.44f}}, 0.22f).Erase(false);
     }},
    {"help",
     [](Canvas& c) {
         c.Disc({0, 0}, 0.84f).Erase().Arc({0, 0.2f}, 0.27f, -45, 180, 0.17f).Line({{0.19f, 0.01f}, {0, -0.18f}}, 0.17f).Disc({0, -0.5f}, 0.12f).Erase(false);
     }},
    {"warning",
     [](Canvas& c) {
         c.Line({{-0.74f, -0.62f}, {0.74f, -0.62f}, {0, 0.7f}}, 0.24f, true)
             .Fill({{-0.74f, -0.62f}, {0.74f, -0.62f}, {0, 0.7f}})
             .Erase()
             .Line({{0, 0.24f}, {0, -0.14f}}, 0.18f)
             .Disc({0, -0.44f}, 0.11f)
             .Erase(false);
     }},
    {"gear",
     [](Canvas& c) {
         c.Fill(Small(Gear(), 0.9f)).Erase().Disc({0, 0}, 0.3f).Erase(false);
     }},
    {"sound",
     [](Canvas& c) {
         Speaker(c), c.Arc({-0.05f, 0}, 0.42f, -45, 45, kPen * 0.85f).Arc({-0.05f, 0}, 0.78f, -45, 45, kPen * 0.85f);
     }},
    {"sound_off",
     [](Canvas& c) {
         Speaker(c), c.Line({{0.26f, 0.28f}, {0.8f, -0.28f}}, kPen).Line({{0.26f, -0.28f}, {0.8f, 0.28f}}, kPen);
     }},
    {"music", Note},
    {"music_off", [](Canvas& c) { Note(c), StruckOut(c); }},
    {"vibration",
     [](Canvas& c) {
         c.Box(-0.36f, -0.74f, 0.36f, 0.74f, 0.14f)
             .Erase()
             .Box(-0.2f, -0.44f, 0.2f, 0.54f)
             .Erase(false)
             .Line({{-0.62f, 0.4f}, {-0.62f, -0.4f}}, kPen * 0.8f)
             .Line({{0.62f, 0.4f}, {0.62f, -0.4f}}, kPen * 0.8f)
             .Line({{-0.88f, 0.2f}, {-0.88f, -0.2f}}, kPen * 0.8f)
             .Line({{0.88f, 0.2f}, {0.88f, -0.2f}}, kPen * 0.8f);
     }},
    {"globe",
     [](Canvas& c) {
         c.Arc({0, 0}, 0.76f, 0, 360, 0.16f)
             .Line({{-0.74f, 0}, {0.74f, 0}}, 0.13f)
             .Line({{0, -0.74f}, {0, 0.74f}}, 0.13f)
             .Arc({-0.62f, 0}, 0.98f, -50, 50, 0.13f)
             .Arc({0.62f, 0}, 0.98f, 130, 230, 0.13f);
     }},
    {"chat",
     [](Canvas& c) {
         c.Box(-0.84f, -0.4f, 0.84f, 0.72f, 0.26f)
             .Fill({{-0.5f, -0.3f}, {0, -0.3f}, {-0.5f, -0.84f}})
             .Erase()
             .Disc({-0.4f, 0.16f}, 0.1f)
             .Disc({0, 0.16f}, 0.1f)
             .Disc({0.4f, 0.16f}, 0.1f)
             .Erase(false);
     }},
    {"mail",
     [](Canvas& c) {
         c.Box(-0.86f, -0.58f, 0.86f, 0.58f, 0.12f).Erase().Line({{-0.7f, 0.42f}, {0, -0.1f}, {0.7f, 0.42f}}, 0.13f).Erase(false);
     }},
    {"user",
     [](Canvas& c) {
         Person(c, {0, 0}, 1);
     }},
    {"clock", Clock},
    {"calendar",
     [](Canvas& c) {
         c.Box(-0.76f, -0.78f, 0.76f, 0.62f, 0.14f)
             .Line({{-0.4f, 0.5f}, {-0.4f, 0.8f}}, kPen)
             .Line({{0.4f, 0.5f}, {0.4f, 0.8f}}, kPen)
             .Erase()
             .Box(-0.56f, -0.58f, 0.56f, 0.18f)
             .Erase(false)
             .Box(-0.38f, -0.4f, -0.06f, -0.06f)
             .Box(0.08f, -0.4f, 0.4f, -0.06f);
     }},
    {"eye",
     [](Canvas& c) {
         c.Fill({{-0.9f, 0}, {-0.5f, -0.4f}, {0, -0.54f}, {0.5f, -0.4f}, {0.9f, 0}, {0.5f, 0.4f}, {0, 0.54f}, {-0.5f, 0.4f}})
             .Erase()
             .Disc({0, 0}, 0.32f)
             .Erase(false)
             .Disc({0, 0}, 0.16f);
     }},
    {"hand",
     [](Canvas& c) {
         c.Line({{-0.16f, 0.7f}, {-0.16f, -0.2f}}, 0.28f)
             .Fill({{-0.3f, 0}, {0.72f, -0.02f}, {0.66f, -0.6f}, {0.42f, -0.92f}, {-0.2f, -0.92f}, {-0.74f, -0.28f}, {-0.6f, -0.14f}, {-0.3f, -0.32f}})
             .Line({{0.14f, 0}, {0.14f, 0.14f}}, 0.26f)
             .Line({{0.42f, 0}, {0.42f, 0.08f}}, 0.26f)
             .Line({{0.62f, -0.1f}, {0.62f, -0.02f}}, 0.2f);
     }},
    // offers
    {"video", Screen},
    {"no_ads", [](Canvas& c) { Screen(c), StruckOut(c); }},
    {"gift",
     [](Canvas& c) {
         c.Box(-0.66f, -0.84f, 0.66f, 0.1f, 0.06f)
             .Box(-0.8f, 0.12f, 0.8f, 0.44f, 0.06f)
             .Arc({-0.26f, 0.62f}, 0.2f, 0, 360, 0.13f)
             .Arc({0.26f, 0.62f}, 0.2f, 0, 360, 0.13f)
             .Erase()
             .Box(-0.1f, -0.84f, 0.1f, 0.44f)
             .Erase(false);
     }},
    {"cart",
     [](Canvas& c) {
         c.Line({{-0.86f, 0.62f}, {-0.56f, 0.62f}, {-0.32f, -0.22f}}, kPen)
             .Fill({{-0.52f, 0.44f}, {0.84f, 0.44f}, {0.62f, -0.26f}, {-0.32f, -0.26f}})
             .Disc({-0.2f, -0.6f}, 0.18f)
             .Disc({0.46f, -0.6f}, 0.18f);
     }},
    {"trophy",
     [](Canvas& c) {
         c.Arc({0, 0.34f}, 0.64f, 180, 360, 0.14f)
             .Fill({{-0.5f, 0.8f}, {-0.42f, 0.1f}, {0, -0.24f}, {0.42f, 0.1f}, {0.5f, 0.8f}})
             .Line({{0, -0.2f}, {0, -0.6f}}, kPen)
             .Line({{-0.36f, -0.74f}, {0.36f, -0.74f}}, kPen);
     }},
    {"medal",
     [](Canvas& c) {
         c.Fill({{-0.6f, 0.88f}, {-0.2f, 0.88f}, {0.1f, 0.1f}, {-0.26f, 0.1f}})
             .Fill({{0.6f, 0.88f}, {0.2f, 0.88f}, {-0.1f, 0.1f}, {0.26f, 0.1f}})
             .Disc({0, -0.34f}, 0.54f)
             .Erase()
             .Fill(Small(Star(5), 0.32f, {0, -0.35f}))
             .Erase(false);
     }},
    {"list",
     [](Canvas& c) {
         Sheaf(c), c.Line({{-0.36f, 0.16f}, {0.36f, 0.16f}}, 0.14f)
                       .Line({{-0.36f, -0.18f}, {0.36f, -0.18f}}, 0.14f)
                       .Line({{-0.36f, -0.52f}, {0.1f, -0.52f}}, 0.14f)
                       .Erase(false);
     }},
    {"map",
     [](Canvas& c) {
         c.Fill({{-0.86f, -0.5f}, {-0.32f, -0.74f}, {-0.32f, 0.5f}, {-0.86f, 0.74f}})
             .Fill({{-0.24f, -0.74f}, {0.24f, -0.5f}, {0.24f, 0.74f}, {-0.24f, 0.5f}})
             .Fill({{0.32f, -0.5f}, {0.86f, -0.74f}, {0.86f, 0.5f}, {0.32f, 0.74f}});
     }},
    {"flag",
     [](Canvas& c) {
         c.Line({{-0.56f, -0.84f}, {-0.56f, 0.8f}}, kPen).Fill({{-0.5f, 0.86f}, {0.76f, 0.56f}, {0.4f, 0.28f}, {0.76f, -0.06f}, {-0.5f, -0.06f}});
     }},
    {"key",
     [](Canvas& c) {
         c.Arc({-0.4f, 0.4f}, 0.34f, 0, 360, 0.22f)
             .Line({{-0.14f, 0.14f}, {0.7f, -0.7f}}, kPen)
             .Line({{0.4f, -0.4f}, {0.64f, -0.16f}}, kPen)
             .Line({{0.66f, -0.66f}, {0.86f, -0.46f}}, kPen);
     }},
    // what things are worth
    {"star",
     [](Canvas& c) {
         c.Fill(Small(Star(5), 0.98f, {0, -0.08f}));
     }},
    {"star_empty",
     [](Canvas& c) {
         c.Line(Small(Star(5), 0.82f, {0, -0.06f}), 0.13f, true);
     }},
    {"heart", [](Canvas& c) { c.Fill(Small(Heart(), 0.86f)); }},
    {"diamond",
     [](Canvas& c) {
         c.Fill({{0, -0.84f}, {0.88f, 0.22f}, {0.5f, 0.7f}, {-0.5f, 0.7f}, {-0.88f, 0.22f}})
             .Erase()
             .Line({{-0.8f, 0.2f}, {0.8f, 0.2f}}, 0.08f)
             .Line({{-0.3f, 0.24f}, {0, -0.7f}, {0.3f, 0.24f}}, 0.08f)
             .Erase(false);
     }},
    {"energy", [](Canvas& c) { c.Fill(Small(Bolt(), 0.92f)); }},
    {"hp",
     [](Canvas& c) {
         c.Fill(Small(Heart(), 0.9f)).Erase().Fill(Small(Cross(0.7f), 0.34f, {0, 0.1f})).Erase(false);
     }},
    {"attack",
     [](Canvas& c) {
         c.Fill({{0.86f, 0.86f}, {0.42f, 0.74f}, {-0.42f, -0.1f}, {-0.1f, -0.42f}, {0.74f, 0.42f}})
             .Line({{-0.62f, 0}, {0, -0.62f}}, kPen)
             .Line({{-0.36f, -0.36f}, {-0.7f, -0.7f}}, 0.24f);
     }},
    {"defence", [](Canvas& c) { c.Fill(Small(Shield(), 0.9f)); }},
    {"critical",
     [](Canvas& c) {
         c.Arc({0, 0}, 0.54f, 0, 360, 0.17f).Disc({0, 0}, 0.16f);
         for (int i = 0; i < 4; i++) c.Line(Turned({{0.56f, 0}, {0.84f, 0}}, 90 * float(i)), 0.17f);
     }},
    {"speed",
     [](Canvas& c) {
         for (float x : {-0.54f, 0.02f, 0.58f}) c.Line({{x - 0.2f, 0.56f}, {x + 0.22f, 0}, {x - 0.2f, -0.56f}}, 0.22f);
     }},
    {"skull",
     [](Canvas& c) {
         c.Disc({0, 0.2f}, 0.66f)
             .Box(-0.36f, -0.78f, 0.36f, 0, 0.1f)
             .Erase()
             .Disc({-0.27f, 0.12f}, 0.18f)
             .Disc({0.27f, 0.12f}, 0.18f)
             .Fill({{-0.09f, -0.28f}, {0.09f, -0.28f}, {0, -0.08f}})
             .Line({{-0.13f, -0.74f}, {-0.13f, -0.54f}}, 0.07f)
             .Line({{0.13f, -0.74f}, {0.13f, -0.54f}}, 0.07f)
             .Erase(false);
     }},
    {"crown",
     [](Canvas& c) {
         c.Fill({{-0.66f, -0.4f}, {0.66f, -0.4f}, {0.86f, 0.56f}, {0.36f, 0.12f}, {0, 0.76f}, {-0.36f, 0.12f}, {-0.86f, 0.56f}})
             .Line({{-0.58f, -0.66f}, {0.58f, -0.66f}}, 0.18f);
     }},
    {"chest",
     [](Canvas& c) {
         c.Fill({{-0.8f, 0.1f}, {0.8f, 0.1f}, {0.66f, 0.64f}, {-0.66f, 0.64f}})
             .Box(-0.8f, -0.66f, 0.8f, 0, 0.06f)
             .Erase()
             .Box(-0.16f, -0.2f, 0.16f, 0.22f, 0.05f)
             .Erase(false)
             .Disc({0, 0.02f}, 0.09f);
     }},
    // the fighter and what it carries
    {"jet", [](Canvas& c) { c.Fill(Small(Jet(), 0.96f)); }},
    {"gun", Gun},
    {"assistant",
     [](Canvas& c) {
         c.Box(-0.2f, -0.85f, 0.2f, 0.2f, 0.1f)
             .Box(-0.1f, 0.1f, 0.1f, 0.85f, 0.05f)
             .Fill({{-0.26f, -0.1f}, {-0.26f, -0.6f}, {-0.86f, -0.7f}, {-0.86f, -0.5f}})
             .Fill({{0.26f, -0.1f}, {0.26f, -0.6f}, {0.86f, -0.7f}, {0.86f, -0.5f}});
     }},
    {"missile", Rocket},
    {"drone",
     [](Canvas& c) {
         c.Disc({0, 0}, 0.34f).Line({{-0.56f, 0.56f}, {0.56f, -0.56f}}, 0.14f).Line({{-0.56f, -0.56f}, {0.56f, 0.56f}}, 0.14f);
         for (int i = 0; i < 4; i++) c.Arc(vec2(i % 2 ? 0.6f : -0.6f, i / 2 ? 0.6f : -0.6f), 0.24f, 0, 360, 0.12f);
     }},
    {"armour", [](Canvas& c) { c.Line(Small(Shield(), 0.84f), 0.15f, true).Fill(Small(Shield(), 0.5f)); }},
    {"ultimate",
     [](Canvas& c) {
         c.Fill(Small(Star(8, 1, 0.5f), 0.92f)).Erase().Disc({0, 0}, 0.24f).Erase(false);
     }},
    {"gem", [](Canvas& c) { c.Fill(Small(Regular(6), 0.88f)).Erase().Line(Small(Regular(6), 0.46f), 0.09f, true).Erase(false); }},
};

Picture DrawGlyph(const std::string& name, int size, Paint paint) {
    auto glyph = std::ranges::find(kGlyphs, name, &Glyph::name);
    if (glyph == kGlyphs.end()) throw std::runtime_error("no glyph is called " + name);
    Canvas canvas(size, size, 1);
    canvas.Colour(paint);
    glyph->draw(canvas);
    return canvas.Develop();
}

}  // namespace Art
