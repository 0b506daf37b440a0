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
void Screen(Canvas& c) { c.Box(-0.88f, -0.62f, 0.88f, 0.62f, 0.18f).Erase().Fill({{-0.24f, -0.36f}, {0.42f, 0}, {-0.24f, 0.36f}}).Erase(false); }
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
    {"more",
     [](Canvas& c) {
         for (float x : {-0.6f, 0.0f, 0.6f}) c.Disc({x, 0}, 0.17f);
     }},
    {"arrow_down", [](Canvas& c) { c.Fill(Turned(Small(Arrow(), 0.88f), 180)); }},
    {"arrow_right", [](Canvas& c) { c.Fill(Turned(Small(Arrow(), 0.88f), -90)); }},
    {"up",
     [](Canvas& c) {
         c.Fill(Small(Chevron(), 0.86f, {0, 0.34f})).Fill(Small(Chevron(), 0.86f, {0, -0.3f}));
     }},
    // doing things
    {"plus",
     [](Canvas& c) {
         c.Line({{-0.68f, 0}, {0.68f, 0}}, 0.28f).Line({{0, -0.68f}, {0, 0.68f}}, 0.28f);
     }},
    {"check",
     [](Canvas& c) {
         c.Line({{-0.66f, 0}, {-0.2f, -0.48f}, {0.68f, 0.5f}}, 0.28f);
     }},
    {"pause", [](Canvas& c) { c.Box(-0.56f, -0.7f, -0.16f, 0.7f, 0.1f).Box(0.16f, -0.7f, 0.56f, 0.7f, 0.1f); }, false},
    {"refresh",
     [](Canvas& c) {
         c.Arc({0, 0}, 0.6f, 60, 330, kPen).Fill({{0.14f, 0.26f}, {0.2f, 0.92f}, {0.74f, 0.52f}});
     }},
    {"sort",
     [](Canvas& c) {
         c.Line({{-0.74f, 0.52f}, {0.74f, 0.52f}}, kPen).Line({{-0.74f, 0}, {0.3f, 0}}, kPen).Line({{-0.74f, -0.52f}, {-0.1f, -0.52f}}, kPen);
     }},
    {"copy",
     [](Canvas& c) {
         c.Line({{-0.26f, 0.76f}, {0.7f, 0.76f}, {0.7f, -0.28f}}, kPen * 0.9f).Box(-0.74f, -0.82f, 0.4f, 0.46f, 0.12f);
     }},
    {"merge",
     [](Canvas& c) {
         c.Line({{-0.62f, 0.72f}, {-0.62f, 0.3f}, {0, -0.1f}, {0.62f, 0.3f}, {0.62f, 0.72f}}, kPen)
             .Line({{0, -0.1f}, {0, -0.4f}}, kPen)
             .Fill({{-0.36f, -0.36f}, {0, -0.88f}, {0.36f, -0.36f}});
     }},
    // states and settings
    {"lock", [](Canvas& c) { Padlock(c, 0); }},
    {"info",
     [](Canvas& c) {
         c.Disc({0, 0}, 0.84f).Erase().Disc({0, 0.42f}, 0.14f).Line({{0, 0.08f}, {0, -0.44f}}, 0.22f).Erase(false);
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
    {"music", Note},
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
    {"clock", Clock},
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
    {"no_ads", [](Canvas& c) { Screen(c), StruckOut(c); }, false},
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
    {"trophy",
     [](Canvas& c) {
         c.Arc({0, 0.34f}, 0.64f, 180, 360, 0.14f)
             .Fill({{-0.5f, 0.8f}, {-0.42f, 0.1f}, {0, -0.24f}, {0.42f, 0.1f}, {0.5f, 0.8f}})
             .Line({{0, -0.2f}, {0, -0.6f}}, kPen)
             .Line({{-0.36f, -0.74f}, {0.36f, -0.74f}}, kPen);
     }, false},
    {"medal",
     [](Canvas& c) {
         c.Fill({{-0.6f, 0.88f}, {-0.2f, 0.88f}, {0.1f, 0.1f}, {-0.26f, 0.1f}})
             .Fill({{0.6f, 0.88f}, {0.2f, 0.88f}, {-0.1f, 0.1f}, {0.26f, 0.1f}})
             .Disc({0, -0.34f}, 0.54f)
             .Erase()
             .Fill(Small(Star(5), 0.32f, {0, -0.35f}))
             .Erase(false);
     }, false},
    {"flag",
     [](Canvas& c) {
         c.Line({{-0.56f, -0.84f}, {-0.56f, 0.8f}}, kPen).Fill({{-0.5f, 0.86f}, {0.76f, 0.56f}, {0.4f, 0.28f}, {0.76f, -0.06f}, {-0.5f, -0.06f}});
     }, false},
    // what things are worth
    {"star",
     [](Canvas& c) {
         c.Fill(Small(Star(5), 0.98f, {0, -0.08f}));
     }},
    {"diamond",
     [](Canvas& c) {
         c.Fill({{0, -0.84f}, {0.88f, 0.22f}, {0.5f, 0.7f}, {-0.5f, 0.7f}, {-0.88f, 0.22f}})
             .Erase()
             .Line({{-0.8f, 0.2f}, {0.8f, 0.2f}}, 0.08f)
             .Line({{-0.3f, 0.24f}, {0, -0.7f}, {0.3f, 0.24f}}, 0.08f)
             .Erase(false);
     }, false},
    {"energy", [](Canvas& c) { c.Fill(Small(Bolt(), 0.92f)); }, false},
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
    {"defence", [](Canvas& c) { c.Fill(Small(Shield(), 0.9f)); }, false},
    {"critical",
     [](Canvas& c) {
         c.Arc({0, 0}, 0.54f, 0, 360, 0.17f).Disc({0, 0}, 0.16f);
         for (int i = 0; i < 4; i++) c.Line(Turned({{0.56f, 0}, {0.84f, 0}}, 90 * float(i)), 0.17f);
     }, false},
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
     }, false},
    // the fighter and what it carries
    {"jet", [](Canvas& c) { c.Fill(Small(Jet(), 0.96f)); }},
    {"gun", Gun, false},
    {"assistant",
     [](Canvas& c) {
         c.Box(-0.2f, -0.85f, 0.2f, 0.2f, 0.1f)
             .Box(-0.1f, 0.1f, 0.1f, 0.85f, 0.05f)
             .Fill({{-0.26f, -0.1f}, {-0.26f, -0.6f}, {-0.86f, -0.7f}, {-0.86f, -0.5f}})
             .Fill({{0.26f, -0.1f}, {0.26f, -0.6f}, {0.86f, -0.7f}, {0.86f, -0.5f}});
     }, false},
    {"missile", Rocket, false},
    {"drone",
     [](Canvas& c) {
         c.Disc({0, 0}, 0.34f).Line({{-0.56f, 0.56f}, {0.56f, -0.56f}}, 0.14f).Line({{-0.56f, -0.56f}, {0.56f, 0.56f}}, 0.14f);
         for (int i = 0; i < 4; i++) c.Arc(vec2(i % 2 ? 0.6f : -0.6f, i / 2 ? 0.6f : -0.6f), 0.24f, 0, 360, 0.12f);
     }, false},
    {"armour", [](Canvas& c) { c.Line(Small(Shield(), 0.84f), 0.15f, true).Fill(Small(Shield(), 0.5f)); }},
    {"ultimate",
     [](Canvas& c) {
         c.Fill(Small(Star(8, 1, 0.5f), 0.92f)).Erase().Disc({0, 0}, 0.24f).Erase(false);
     }},
    {"gem", [](Canvas& c) { c.Fill(Small(Regular(6), 0.88f)).Erase().Line(Small(Regular(6), 0.46f), 0.09f, true).Erase(false); }, false},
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
