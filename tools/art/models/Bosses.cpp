// The bosses: one for each world here, and two in files of their own. Their parts break off one by one, and each leaves a wreck.
//   coast   Leviathan  a flying battleship: WingLeft, WingRight, TurretFront, TurretBack, Hatch over the furnace
//   desert  Scorpion   ClawLeft, ClawRight (and their Pincers, which close and go down with them), Tail, ShellLeft, ShellRight over the heart
//   ice     Aurora     a crystal seraph: WingUpper and WingLower on both sides, Crest; its Halo turns
//   city    Overseer   an eye in a fortress: ArcFront and ArcBack on both sides, LidLeft, LidRight over the eye
#include <cmath>

#include "Families.hpp"
#include "Models.hpp"

namespace Art {

using glm::vec3;

namespace {

// Three barrels in a round mount.
Mesh MakeBigTurret(const Livery& livery, float radius) {
    return Built([&](Mesh& mesh) {
        const float r = radius;
        mesh.Lathe({{r * 1.05f, .12f}, {r * 1.15f, 0}}, 8, Plain(livery.dark));
        mesh.Slab({{-r * .7f, r * .9f}, {r * .7f, r * .9f}, {r, r * .3f}, {r * .8f, -r}, {-r * .8f, -r}, {-r, r * .3f}}, .08f, r * .95f, r * .22f, livery.Plate());
        mesh.Slab({{-r * .3f, -r * .35f}, {r * .3f, -r * .35f}, {r * .3f, -r * .7f}, {-r * .3f, -r * .7f}}, r * .8f, r * 1.05f, .03f, livery.Plate(livery.accent));
        for (float x : {-.45f, 0.0f, .45f}) AddBarrel(mesh, livery, {x * r, r * .45f, r * 2.5f}, r * 1.7f, r * .16f);
    });
}

Mesh MakeLeviathanHull() {
    const Livery& livery = hammerLivery;
    return Built([&](Mesh& hull) {
        hull.Slab({{0, 3.5f},
                   {.55f, 2.9f},
                   {1.0f, 1.7f},
                   {1.15f, -1.6f},
                   {.8f, -2.7f},
                   {.45f, -3.0f},
                   {-.45f, -3.0f},
                   {-.8f, -2.7f},
                   {-1.15f, -1.6f},
                   {-1.0f, 1.7f},
                   {-.55f, 2.9f}},
                  -.5f, .3f, .18f, livery.Plate(livery.Tone('m')));
        hull.Slab({{0, 3.7f}, {.62f, 2.95f}, {.4f, 2.75f}, {0, 3.2f}, {-.4f, 2.75f}, {-.62f, 2.95f}}, -.3f, .36f, .08f, livery.Plate(livery.accent));
        hull.Slab({{0, 2.75f}, {.4f, 2.3f}, {.74f, 1.5f}, {.86f, -1.5f}, {.6f, -2.3f}, {-.6f, -2.3f}, {-.86f, -1.5f}, {-.74f, 1.5f}, {-.4f, 2.3f}}, .2f, .34f, .03f,
                  livery.Plate(livery.Tone('s')));
        hull.Slab({{-.5f, .95f}, {.5f, .95f}, {.78f, .5f}, {.78f, -.95f}, {.5f, -1.25f}, {-.5f, -1.25f}, {-.78f, -.95f}, {-.78f, .5f}}, .25f, .62f, .14f, livery.Plate());
        // The furnace, bare once the hatch is gone.
        hull.Slab({{-.46f, .5f}, {.46f, .5f}, {.46f, -.75f}, {-.46f, -.75f}}, .5f, .66f, .04f, livery.Plate(livery.dark));
        for (int i = 0; i < 4; i++) hull.Box({0, .67f, .34f - .3f * float(i)}, {.74f, .06f, .17f}, Plain(livery.lamp));
        AddStripes(hull, {-.34f, .345f, 1.15f}, {.24f, 0, 0}, 3, .3f, livery.accent);
        AddBoth(hull, [&](Mesh& right) {
            right.Slab({{.86f, 1.4f}, {1.3f, 1.0f}, {1.3f, -.9f}, {.95f, -1.3f}}, -.35f, .2f, .1f, livery.Plate(livery.Tone('s')));
            right.Slab({{.3f, -2.0f}, {.62f, -2.2f}, {.6f, -2.65f}, {.3f, -2.75f}}, .2f, .75f, .1f, livery.Plate(livery.accent));
            right.Slab({{.55f, 2.45f}, {.72f, 2.2f}, {.86f, 1.7f}, {.7f, 1.7f}}, .2f, .36f, .03f, livery.Plate(livery.accent));
            AddLamp(right, livery.lamp, {.95f, .21f, .35f}, .5f, .08f, .05f);
            AddLamp(right, livery.lamp, {.98f, .21f, -.45f}, .5f, .08f, .05f);
            AddEngine(right, livery, {{.32f, -.05f, -3.5f}, .3f, 1.0f});
        });
    });
}

// Built from its root outwards; its fans turn, and go down with it.
Mesh MakeLeviathanWing() {
    const Livery& livery = hammerLivery;
    return Built([&](Mesh& right) {
        right.Slab({{-.1f, .75f}, {1.0f, .62f}, {2.9f, -.1f}, {3.1f, -.35f}, {3.1f, -.95f}, {2.8f, -1.05f}, {1.0f, -.9f}, {-.1f, -1.0f}}, -.26f, .14f, .1f,
                   livery.Plate());
        right.Slab({{1.9f, .2f}, {2.7f, -.1f}, {2.75f, .02f}, {1.9f, .36f}}, -.2f, .18f, .04f, livery.Plate(livery.Tone('s')));
        AddStripes(right, {.22f, .265f, -.45f}, {0, 0, .24f}, 3, .16f, livery.accent);
        right.Slab({{2.75f, .25f}, {3.2f, .1f}, {3.3f, -.5f}, {3.2f, -1.45f}, {2.85f, -1.5f}}, -.3f, .24f, .08f, livery.Plate(livery.accent));
        right.Slab({{.15f, .4f}, {.5f, .36f}, {.5f, -.6f}, {.15f, -.62f}}, .1f, .26f, .04f, livery.Plate(livery.Tone('s')));
        AddDuct(right, {1.12f, .24f, -.18f}, .66f, livery.accent);
        AddDuct(right, {2.28f, .22f, -.45f}, .5f, livery.accent);
        for (float x : {.3f, .62f}) AddBarrel(right, livery, {x, -.02f, 1.45f}, .9f, .08f);
        AddBarrel(right, livery, {1.75f, -.02f, 1.0f}, .9f, .08f);
    });
}

Node MakeLeviathan() {
    const Livery& livery = hammerLivery;
    Node root{.name = "Leviathan"};
    root.Add({.name = "Hull", .mesh = MakeLeviathanHull()});
    AddBreakablePair(root, "Wing", {1.2f, 0, .1f}, MakeLeviathanWing(), .85f);
    AddPair(root, "FanInner", {2.32f, .24f, -.08f}, MakeBlades(.66f, 3));
    AddPair(root, "FanOuter", {3.48f, .22f, -.35f}, MakeBlades(.5f, 3));
    AddBreakable(root, "TurretFront", {0, .3f, 2.0f}, MakeBigTurret(livery, .44f), .4f);
    AddBreakable(root, "TurretBack", {0, .3f, -1.75f}, MakeBigTurret(livery, .44f), .4f);
    AddBreakable(
        root, "Hatch", {0, .62f, -.12f}, Built([&](Mesh& mesh) {
            mesh.Slab({{-.42f, .8f}, {.42f, .8f}, {.64f, .5f}, {.64f, -.6f}, {.42f, -.85f}, {-.42f, -.85f}, {-.64f, -.6f}, {-.64f, .5f}}, 0, .3f, .14f, livery.Plate());
            AddStripes(mesh, {-.36f, .31f, -.3f}, {.24f, 0, 0}, 3, .6f, livery.accent);
        }),
        .3f);
    root.AddPoint("GunCenter", {0, .1f, 3.7f});
    root.AddPoint("GunFront", {0, .5f, 3.1f});
    root.AddPoint("GunBack", {0, .5f, -.65f});
    root.AddPoint("Core", {0, .7f, -.12f});
    root.AddPoints("Gun", {1.66f, 0, 1.6f});
    root.AddPoints("GunOuter", {2.95f, 0, 1.15f});
    root.AddPoints("Engine", {.32f, -.05f, -3.55f});
    root.AddPoint("HpAnchor", {0, .8f, -3.8f});
    return root;
}

Mesh MakeScorpionBody() {
    const Livery& livery = waspLivery;
    return Built([&](Mesh& body) {
        body.Loft(Sections::hull, {{1.75f, 0, .35f, .12f, .12f}, {1.45f, .05f, .75f, .3f, .25f}, {.95f, .05f, .9f, .36f, .3f}, {.7f, .05f, .7f, .3f, .25f}},
                  livery.Body("alm"));
        // The heart under the shells.
        body.Loft(Sections::hull, {{.8f, .02f, .7f, .26f, .25f}, {.3f, .02f, 1.0f, .3f, .3f}, {-.7f, .02f, .95f, .3f, .3f}, {-1.3f, 0, .6f, .22f, .22f}},
                  livery.Body("d"));
        for (int i = 0; i < 4; i++) AddLamp(body, livery.lamp, {0, .36f, .5f - .42f * float(i)}, .4f, .42f - .05f * float(i), .08f);
        for (int i = 0; i < 3; i++) {
            const float z = -1.2f - .42f * float(i), width = .66f - .12f * float(i);
            body.Loft(Sections::hull, {{z + .12f, .03f, width * .8f, .2f, .18f}, {z, .04f, width, .28f, .2f}, {z - .32f, .03f, width * .8f, .2f, .18f}},
                      livery.Body(i % 2 ? "al" : "lm"));
        }
        AddEyes(body, {.3f, .28f, 1.3f}, .36f, .12f);
        AddEyes(body, {.58f, .22f, 1.15f}, .24f, .08f);
        AddBoth(body, [&](Mesh& right) {
            for (int i = 0; i < 4; i++) {
                const float z = .75f - .55f * float(i), lean = .55f - .5f * float(i);
                right.Sweep({{{.75f, -.05f, z}, .15f, .12f},
                             {{1.8f, .3f, z + lean * .7f}, .17f, .13f},
                             {{2.7f, .05f, z + lean * 1.6f}, .13f, .1f},
                             {{3.3f, -.4f, z + lean * 2.5f}, .012f, .012f}},
                            livery.Wing("smla"));
            }
        });
    });
}

Mesh MakeScorpionTail() {
    const Livery& livery = waspLivery;
    return Built([&](Mesh& tail) {
        const vec3 path[] = {{0, 0, .1f}, {0, .15f, -.55f}, {0, .6f, -1.15f}, {0, 1.25f, -1.35f}, {0, 1.85f, -1.0f}, {0, 2.1f, -.4f}};
        for (int i = 0; i + 1 < 6; i++) {
            const float size = .4f - .035f * float(i);
            const vec3 from = path[i], to = path[i + 1];
            tail.Sweep({{from, size * .6f, size * .6f}, {glm::mix(from, to, .35f), size, size * .9f}, {to, size * .6f, size * .6f}}, livery.Wing(i % 2 ? "ml" : "sm"));
        }
        tail.Sweep({{{0, 2.1f, -.45f}, .2f, .2f}, {{0, 2.15f, -.1f}, .36f, .34f}, {{0, 2.0f, .35f}, .18f, .18f}, {{0, 1.55f, .85f}, .012f, .012f}}, livery.Wing("aaa"));
        AddLamp(tail, livery.glass, {0, 2.46f, -.1f}, .5f, .13f, .08f);
    });
}

Node MakeScorpion() {
    const Livery& livery = waspLivery;
    Node root{.name = "Scorpion"};
    root.Add({.name = "Hull", .mesh = MakeScorpionBody()});
    const Mesh claw = Built([&](Mesh& right) {
        right.Sweep({{{-.15f, 0, -.15f}, .26f, .22f}, {{.95f, .15f, -.05f}, .3f, .24f}, {{1.85f, .12f, .35f}, .26f, .22f}}, livery.Wing("sm"));
        right.Sweep({{{1.7f, .12f, .15f}, .22f, .22f},
                     {{2.3f, .12f, .8f}, .56f, .34f},
                     {{2.4f, .08f, 1.7f}, .46f, .26f},
                     {{2.15f, 0, 2.5f}, .27f, .16f},
                     {{1.55f, -.05f, 3.15f}, .012f, .012f}},
                    livery.Wing("mlla"));
        for (float z : {1.6f, 2.1f}) right.Sweep({{{2.0f, .04f, z}, .14f, .1f}, {{1.55f, 0, z + .24f}, .012f, .012f}}, livery.Wing("a"));
        right.Sweep({{{2.65f, .2f, 1.1f}, .14f, .12f}, {{3.1f, .25f, .75f}, .012f, .012f}}, livery.Wing("a"));
    });
    const Mesh pincer = Built([&](Mesh& right) {
        right.Sweep({{{.05f, 0, -.15f}, .18f, .18f}, {{-.3f, .02f, .5f}, .27f, .19f}, {{-.32f, 0, 1.15f}, .16f, .12f}, {{.05f, -.04f, 1.75f}, .012f, .012f}},
                    livery.Wing("mla"));
    });
    const vec3 pincerAt(2.55f, .16f, 2.05f);
    const Mesh shell = Built([&](Mesh& right) {
        right.Wing({{-.55f, .05f, .05f, -1.85f, .04f}, {-.3f, .2f, .2f, -1.95f, .14f}, {.2f, .14f, .12f, -1.8f, .15f}, {.62f, -.06f, -.2f, -1.35f, .06f}},
                   livery.Wing("alm"));
        for (float z : {-.35f, -.85f, -1.3f}) right.Sweep({{{.05f, .25f, z + .12f}, .1f, .06f}, {{.12f, .52f, z - .22f}, .012f, .012f}}, livery.Wing("a"));
    });
    AddBreakablePair(root, "Claw", {.8f, .05f, 1.2f}, claw, .85f);
    root.Add({.name = "ClawLeftPincer", .pos = pincerAt * vec3(-1, 1, 1), .mesh = pincer.Mirrored()});
    root.Add({.name = "ClawRightPincer", .pos = pincerAt, .mesh = pincer});
    AddBreakablePair(root, "Shell", {.56f, .38f, .65f}, shell, .5f);
    AddBreakable(root, "Tail", {0, .05f, -2.2f}, MakeScorpionTail(), .8f);
    root.AddPoint("GunCenter", {0, 0, 1.8f});
    root.AddPoints("Gun", {2.4f, 0, 4.3f});
    root.AddPoint("Sting", {0, 1.6f, -1.35f});
    root.AddPoint("Core", {0, .5f, 0});
    root.AddPoint("HpAnchor", {0, .8f, -3.6f});
    return root;
}

// A fan of crystals that spread from one joint; angles on the circle, 0 ahead.
Mesh MakeCrystalWing(int count, float firstAngle, float lastAngle, float longest, float shortest) {
    return Built([&](Mesh& right) {
        for (int i = 0; i < count; i++) {
            const float t = float(i) / float(count - 1), angle = std::lerp(firstAngle, lastAngle, t), length = std::lerp(longest, shortest, t);
            AddCrystal(right, {OnCircle(angle, .15f), OnCircle(angle, length, .25f - .2f * t), .3f - .06f * t, .2f, .45f});
            AddCrystal(right, {OnCircle(angle + 6, .3f, .2f), OnCircle(angle + 4, length * .55f, .32f), .13f, .1f, .4f}, false);
        }
    });
}

Node MakeAurora() {
    const Livery& livery = shardLivery;
    Node root{.name = "Aurora"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    AddHeart(hull, .85f);
    AddCrystal(hull, {{0, 0, -.7f}, {0, -.1f, -3.2f}, .42f, .3f, .3f});
    AddBoth(hull, [&](Mesh& right) {
        AddCrystal(right, {{.35f, 0, -.75f}, {.95f, -.05f, -2.5f}, .24f, .18f, .35f});
        AddCrystal(right, {{.5f, .1f, .6f}, {.95f, .1f, 1.5f}, .2f, .16f, .4f});
        AddLamp(right, livery.lamp, {.35f, .1f, .95f}, .3f, .07f, .05f);
    });
    Mesh& halo = root.Add({.name = "Halo", .pos = {0, .55f, 0}}).mesh;
    for (int i = 0; i < 8; i++) {
        const float angle = 45.0f * float(i);
        AddCrystal(halo, {OnCircle(angle - 17, 1.28f), OnCircle(angle + 17, 1.28f), .11f, .09f, .5f}, false);
    }
    AddBreakable(root, "Crest", {0, .1f, .85f}, Built([](Mesh& mesh) {
                     AddCrystal(mesh, {{0, 0, 0}, {0, 0, 2.5f}, .36f, .28f, .35f});
                     AddBoth(mesh, [](Mesh& right) { AddCrystal(right, {{.22f, 0, .3f}, {.55f, 0, 1.5f}, .17f, .13f, .4f}); });
                 }),
                 .5f);
    AddBreakablePair(root, "WingUpper", {.85f, .05f, .35f}, MakeCrystalWing(5, 48, 96, 3.7f, 2.6f), .9f);
    AddBreakablePair(root, "WingLower", {.75f, 0, -.45f}, MakeCrystalWing(4, 112, 150, 2.7f, 2.0f), .8f);
    root.AddPoint("GunCenter", {0, 0, 3.4f});
    root.AddPoints("Gun", {3.0f, .1f, 2.1f});
    root.AddPoints("GunBack", {2.9f, 0, -1.5f});
    root.AddPoint("Core", {0, .6f, 0});
    root.AddPoint("EngineCenter", {0, 0, -2.6f});
    root.AddPoint("HpAnchor", {0, .8f, -3.5f});
    return root;
}

const Livery overseerLivery{.hull = Rgb(0xa88c58), .accent = Rgb(0xc22a44), .dark = Rgb(0x2b2733), .glass = Rgb(0xff4a5e, 1), .lamp = Rgb(0xff4a5e, 1)};

// A quarter of the outer wall, with a gun nest in its middle; `pivot` is where it hangs.
Mesh MakeOverseerArc(float degrees, vec3 pivot) {
    const Livery& livery = overseerLivery;
    return Built([&](Mesh& arc) {
        std::vector<glm::vec2> outline;
        const auto add = [&](float angle, float radius) {
            const vec3 at = OnCircle(degrees + angle, radius) - pivot;
            outline.push_back({at.x, at.z});
        };
        for (float angle : {-36.0f, -18.0f, 0.0f, 18.0f, 36.0f}) add(angle, angle == 0 ? 3.85f : 3.7f);
        for (float angle : {33.0f, 16.0f, -16.0f, -33.0f}) add(angle, 2.75f);
        arc.Slab(outline, -.35f, .3f, .16f, livery.Plate());
        for (float angle : {-24.0f, 24.0f}) {
            const glm::mat4 place = Placed(OnCircle(degrees + angle, 3.25f, .28f) - pivot, {0, degrees + angle, 0});
            arc.Add(Built([&](Mesh& mesh) {
                        mesh.Slab({{-.42f, .12f}, {.42f, .12f}, {.42f, -.12f}, {-.42f, -.12f}}, 0, .1f, .03f, livery.Plate(livery.accent));
                    }),
                    place);
            arc.Add(Built([&](Mesh& mesh) {
                        AddCrystal(mesh, {{0, 0, .35f}, {0, 0, 1.05f}, .2f, .16f, .3f}, false);
                    }).Repainted([&](const Mesh::Triangle& t) { return t.normal.y > 0 ? livery.Tone('s') : livery.dark; }),
                    place * Placed({0, -.28f, 0}));
        }
        const Mesh nest = Built([&](Mesh& mesh) {
            mesh.Lathe({{0, .42f}, {.2f, .4f}, {.42f, .16f}, {.46f, 0}}, 8, [&](int part, int) {
                return part == 0 ? livery.lamp : part == 1 ? livery.accent : livery.Tone('s');
            });
        });
        arc.Add(nest, Placed(OnCircle(degrees, 3.25f, .28f) - pivot));
        for (float x : {-.16f, .16f}) AddBarrel(arc, livery, OnCircle(degrees, 3.25f, .42f) - pivot + vec3(x, 0, 1.15f), .85f, .09f);
    });
}

Mesh MakeOverseerBody() {
    const Livery& livery = overseerLivery;
    return Built([&](Mesh& hull) {
        hull.Lathe({{1.25f, .3f}, {1.5f, .55f}, {1.95f, .35f}, {2.1f, -.1f}, {1.4f, -.6f}, {0, -.7f}}, 12, [&](int part, int side) {
            if (part == 0 || part >= 3) return livery.dark;
            return part == 1 && side % 3 == 1 ? livery.accent : livery.hull * (side % 2 ? 1 : .82f);
        });
        // The eye: a glowing iris, darker towards its rim.
        hull.Lathe({{0, .62f}, {.4f, .59f}, {.8f, .48f}, {1.1f, .34f}, {1.3f, .25f}}, 12, [&](int part, int side) {
            const Paint rays[] = {Rgb(0xffc46a, 1), Rgb(0xff5a4a, 1), Rgb(0xc0203c, 1), livery.dark};
            return rays[part] * (side % 2 || part == 0 ? 1 : .82f);
        });
        for (float degrees : {45.0f, 135.0f, 225.0f, 315.0f})
            hull.Add(Built([&](Mesh& mesh) {
                         mesh.Slab({{-.28f, 2.85f}, {.28f, 2.85f}, {.4f, 1.8f}, {-.4f, 1.8f}}, -.3f, .05f, .08f, livery.Plate(livery.dark * 1.4f));
                     }),
                     Placed(vec3(0), {0, degrees, 0}));
        for (float degrees : {0.0f, 90.0f, 180.0f, 270.0f}) {
            const Mesh strut = Built([&](Mesh& mesh) {
                mesh.Slab({{-.3f, 3.3f}, {.3f, 3.3f}, {.42f, 1.8f}, {-.42f, 1.8f}}, -.25f, .15f, .08f, livery.Plate(livery.Tone('s')));
                mesh.Slab({{-.24f, 4.1f}, {0, 4.5f}, {.24f, 4.1f}, {.36f, 3.0f}, {-.36f, 3.0f}}, -.22f, .26f, .1f, livery.Plate(livery.accent));
                AddLamp(mesh, livery.lamp, {0, .17f, 2.4f}, .7f, .09f, .05f);
            });
            hull.Add(strut, Placed(vec3(0), {0, degrees, 0}));
        }
    });
}

Node MakeOverseer() {
    const Livery& livery = overseerLivery;
    Node root{.name = "Overseer"};
    root.Add({.name = "Hull", .mesh = MakeOverseerBody()});
    root.Add({.name = "Pupil",
              .pos = {0, .58f, 0},
              .mesh = Built([](Mesh& mesh) {  // a slit that turns to the fighter
                  mesh.Loft(Sections::diamond, {{.62f, -.02f, .02f, .05f, .02f}, {0, .04f, .13f, .06f, .02f}, {-.62f, -.02f, .02f, .05f, .02f}}, Plain(Rgb(0x1c1016)));
              })});
    for (const auto& [name, degrees] : {std::pair("ArcFront", 45.0f), std::pair("ArcBack", 135.0f)}) {
        const vec3 pivot = OnCircle(degrees, 2.7f);
        AddBreakable(root, name + std::string("Right"), pivot, MakeOverseerArc(degrees, pivot), .75f);
        AddBreakable(root, name + std::string("Left"), pivot * vec3(-1, 1, 1), MakeOverseerArc(-degrees, pivot * vec3(-1, 1, 1)), .75f);
    }
    AddBreakablePair(
        root, "Lid", {1.3f, .45f, 0}, Built([&](Mesh& right) {
            right.Slab(
                {{-1.25f, 1.22f}, {-.75f, 1.1f}, {-.28f, .68f}, {-.08f, 0}, {-.28f, -.68f}, {-.75f, -1.1f}, {-1.25f, -1.22f}, {-.98f, -.62f}, {-.86f, 0}, {-.98f, .62f}},
                -.1f, .28f, .1f, livery.Plate(livery.Tone('s')));
            right.Slab({{-.5f, .45f}, {-.3f, 0}, {-.5f, -.45f}, {-.62f, 0}}, .2f, .34f, .03f, livery.Plate(livery.accent));
        }),
        .45f);
    root.AddPoint("GunCenter", {0, .1f, 4.5f});
    root.AddPoint("Core", {0, .7f, 0});
    root.AddPoints("Gun", OnCircle(45, 3.25f, .3f) + vec3(0, 0, 1.2f));
    root.AddPoints("GunBack", OnCircle(135, 3.25f, .3f) + vec3(0, 0, 1.2f));
    root.AddPoint("HpAnchor", {0, .8f, -4.8f});
    return root;
}

}  // namespace

std::vector<Node> MakeBosses() { return {MakeLeviathan(), MakeScorpion(), MakeAurora(), MakeOverseer(), MakeGemini(), MakeCitadel()}; }

}  // namespace Art
