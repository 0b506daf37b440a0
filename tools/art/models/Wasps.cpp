// Enemy aircraft, first family: insects with curved claws, plum hulls and amber tips.
//   small: Midge, Hornet, Sickle   medium: Mantis, Moth   large: Stag
#include "Families.hpp"
#include "Models.hpp"

namespace Art {

using glm::vec3;

namespace {

const Livery& livery = waspLivery;

Node MakeMidge() {
    Node hull{.name = "Hull"};
    hull.mesh.Loft(
        Sections::barrel,
        {{.86f, -.02f, .008f, .01f, .01f}, {.42f, 0, .05f, .05f, .05f}, {.2f, .01f, .19f, .17f, .13f}, {-.15f, .01f, .21f, .19f, .13f}, {-.55f, 0, .03f, .04f, .03f}},
        livery.Body("aala"));
    AddEyes(hull.mesh, {.11f, .15f, .2f}, .22f, .06f);
    AddBoth(hull.mesh, [&](Mesh& right) { right.Wing({{.1f, .04f, -.2f, -.34f, .03f}, {.42f, .06f, -.42f, -.62f, .012f}}, livery.Wing("s")); });
    Node root{.name = "Midge"};
    root.Add(hull);
    AddPair(
        root, "Wing", {.12f, .08f, 0}, Built([&](Mesh& right) {
            right.Wing({{0, 0, .1f, -.1f, .05f}, {.24f, .04f, .28f, -.26f, .05f}, {.48f, .07f, .2f, -.22f, .03f}, {.62f, .09f, .02f, -.08f, .01f}}, livery.Wing("mla"));
        }));
    root.AddPoint("GunCenter", {0, 0, .88f});
    root.AddPoint("EngineCenter", {0, .02f, -.5f});
    return root;
}

Node MakeHornet() {
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::barrel, {{.72f, 0, .05f, .05f, .04f}, {.52f, .01f, .16f, .13f, .1f}, {.12f, .02f, .18f, .17f, .12f}, {-.08f, .01f, .07f, .06f, .05f}},
              livery.Body("mls"));
    mesh.Loft(
        Sections::barrel,
        {{-.05f, .01f, .08f, .07f, .06f}, {-.24f, .01f, .2f, .17f, .13f}, {-.42f, .01f, .19f, .16f, .12f}, {-.6f, .01f, .13f, .12f, .09f}, {-1.0f, 0, .01f, .01f, .01f}},
        livery.Body("alad"));
    AddEyes(mesh, {.1f, .1f, .52f}, .22f, .05f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Sweep({{{.1f, -.03f, .4f}, .05f, .05f}, {{.34f, -.03f, .6f}, .06f, .05f}, {{.24f, -.03f, .98f}, .01f, .01f}}, livery.Wing("la"));
    });
    Node root{.name = "Hornet"};
    root.Add(hull);
    AddPair(root, "Wing", {.1f, .1f, .2f}, Built([&](Mesh& right) {
                right.Wing({{0, 0, .14f, -.14f, .04f}, {.4f, .06f, -.04f, -.4f, .03f}, {.78f, .1f, -.48f, -.68f, .01f}}, livery.Wing("ls"));
            }));
    root.AddPoint("GunCenter", {0, 0, .78f});
    root.AddPoints("Gun", {.24f, -.03f, 1.0f});
    root.AddPoint("EngineCenter", {0, .05f, -.95f});
    return root;
}

Node MakeSickle() {
    Node hull{.name = "Hull"};
    hull.mesh.Loft(Sections::barrel, {{.5f, 0, .04f, .04f, .04f}, {.25f, .01f, .17f, .15f, .1f}, {-.2f, .01f, .19f, .16f, .1f}, {-.52f, 0, .06f, .06f, .05f}},
                   livery.Body("alm"));
    AddLamp(hull.mesh, livery.glass, {0, .15f, .12f}, .34f, .07f, .05f);
    AddBoth(hull.mesh, [&](Mesh& right) { right.Wing({{.06f, .12f, -.2f, -.5f, .03f}, {.24f, .38f, -.52f, -.72f, .01f}}, livery.Wing("a")); });
    Node root{.name = "Sickle"};
    root.Add(hull);
    AddPair(root, "Blade", {.1f, 0, -.12f}, Built([&](Mesh& right) {
                right.Sweep({{{0, 0, 0}, .16f, .1f},
                             {{.4f, .04f, -.08f}, .15f, .09f},
                             {{.72f, .03f, .2f}, .13f, .07f},
                             {{.74f, 0, .62f}, .08f, .05f},
                             {{.56f, 0, 1.04f}, .01f, .01f}},
                            livery.Wing("lmla"));
            }));
    root.AddPoint("GunCenter", {0, 0, .55f});
    root.AddPoints("Gun", {.66f, 0, .95f});
    root.AddPoint("EngineCenter", {0, .02f, -.55f});
    return root;
}

Node MakeMantis() {
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull, {{1.25f, .02f, .05f, .04f, .04f}, {1.05f, .04f, .26f, .14f, .1f}, {.78f, .04f, .1f, .1f, .08f}}, livery.Body("aa"));
    mesh.Loft(Sections::hull,
              {{.85f, .03f, .09f, .08f, .07f},
               {.5f, .03f, .24f, .22f, .14f},
               {.1f, .03f, .22f, .2f, .14f},
               {-.2f, .03f, .3f, .25f, .17f},
               {-.75f, .02f, .26f, .2f, .15f},
               {-1.45f, 0, .03f, .03f, .03f}},
              livery.Body("lsmla"));
    AddEyes(mesh, {.19f, .12f, 1.04f}, .2f, .07f);
    AddLamp(mesh, livery.lamp, {0, .27f, -.3f}, .5f, .09f, .05f);
    AddBoth(mesh, [&](Mesh& right) { right.Wing({{.12f, .1f, -.4f, -.75f, .05f}, {.65f, .1f, -1.0f, -1.35f, .01f}}, livery.Wing("s")); });
    const Mesh arm = Built([&](Mesh& right) {
        right.Sweep({{{-.08f, 0, 0}, .12f, .1f}, {{.5f, .1f, -.12f}, .13f, .1f}, {{.82f, .1f, -.02f}, .13f, .11f}}, livery.Wing("ml"));
        right.Sweep({{{.76f, .1f, -.1f}, .1f, .1f}, {{.98f, .08f, .3f}, .17f, .11f}, {{.94f, .02f, .78f}, .11f, .07f}, {{.62f, -.02f, 1.24f}, .01f, .01f}},
                    livery.Wing("lla"));
        for (float z : {.35f, .62f}) right.Sweep({{{.86f, .05f, z}, .04f, .04f}, {{.66f, .03f, z + .14f}, .008f, .008f}}, livery.Wing("a"));
    });
    Node root{.name = "Mantis"};
    root.Add(hull);
    AddPair(root, "Wing", {.16f, .14f, 0}, Built([&](Mesh& right) {
                right.Wing({{0, 0, .12f, -.3f, .06f}, {.54f, .06f, -.2f, -.7f, .04f}, {1.04f, .1f, -.85f, -1.1f, .01f}}, livery.Wing("ml"));
            }));
    AddBreakablePair(root, "Arm", {.24f, .03f, .42f}, arm, .55f);
    root.AddPoint("GunCenter", {0, 0, 1.3f});
    root.AddPoints("Gun", {.86f, 0, 1.66f});
    root.AddPoint("EngineCenter", {0, .05f, -1.35f});
    root.AddPoint("HpAnchor", {0, .3f, -1.6f});
    return root;
}

Node MakeMoth() {
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{.85f, .02f, .08f, .07f, .06f},
               {.62f, .04f, .2f, .18f, .12f},
               {.2f, .05f, .28f, .27f, .16f},
               {-.25f, .04f, .22f, .2f, .14f},
               {-.65f, .03f, .19f, .17f, .12f},
               {-1.2f, 0, .03f, .03f, .03f}},
              livery.Body("slsam"));
    AddEyes(mesh, {.13f, .14f, .66f}, .22f, .07f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Sweep({{{.06f, .06f, .75f}, .04f, .03f}, {{.3f, .08f, 1.1f}, .06f, .03f}, {{.62f, .08f, 1.25f}, .01f, .01f}}, livery.Wing("a"));
    });
    // Spots that look like eyes.
    const Mesh spot = Built([&](Mesh& right) {
        right.Lathe({{0, .05f}, {.1f, .04f}, {.11f, -.05f}}, 6, Plain(livery.lamp));
        right.Lathe({{0, .03f}, {.2f, .02f}, {.22f, -.05f}}, 8, Plain(livery.dark));
    });
    Node root{.name = "Moth"};
    root.Add(hull);
    AddPair(
        root, "Wing", {.1f, .06f, 0}, Built([&](Mesh& right) {
            right.Wing(
                {{0, 0, .55f, -.1f, .1f}, {.4f, .02f, .78f, -.22f, .09f}, {.85f, .04f, .8f, -.2f, .07f}, {1.25f, .07f, .62f, -.02f, .04f}, {1.52f, .09f, .3f, .1f, .01f}},
                livery.Wing("mlla"));
            right.Wing({{0, -.04f, -.05f, -.6f, .08f}, {.4f, -.06f, -.15f, -1.0f, .06f}, {.78f, -.06f, -.25f, -1.05f, .04f}, {1.05f, -.06f, -.5f, -.85f, .01f}},
                       livery.Wing("sma"));
            right.Add(spot, Placed({.75f, .11f, .32f}, {0, 0, -4}));
        }));
    root.AddPoint("GunCenter", {0, 0, .9f});
    root.AddPoints("Gun", {.85f, .05f, .85f});
    root.AddPoint("EngineCenter", {0, .04f, -1.15f});
    root.AddPoint("HpAnchor", {0, .3f, -1.4f});
    return root;
}

Node MakeStag() {
    Node root{.name = "Stag"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(Sections::hull, {{1.5f, .02f, .2f, .1f, .1f}, {1.3f, .04f, .5f, .26f, .2f}, {.85f, .05f, .62f, .36f, .25f}, {.6f, .05f, .4f, .3f, .22f}},
              livery.Body("als"));
    hull.Loft(Sections::hull,
              {{.7f, .02f, .6f, .3f, .25f}, {.1f, .02f, .95f, .34f, .3f}, {-.9f, .02f, .88f, .3f, .28f}, {-1.7f, 0, .4f, .18f, .18f}, {-2.1f, 0, .06f, .05f, .05f}},
              livery.Body("dddd"));
    for (int i = 0; i < 4; i++) AddLamp(hull, livery.lamp, {0, .39f - .02f * float(i), .2f - .45f * float(i)}, .36f, .3f - .04f * float(i), .05f);
    AddEyes(hull, {.36f, .24f, 1.12f}, .34f, .1f);
    AddBoth(hull, [&](Mesh& right) {
        for (int i = 0; i < 3; i++) {
            const float z = .55f - .75f * float(i), lean = .35f - .45f * float(i);
            right.Sweep({{{.7f, -.05f, z}, .12f, .09f},
                         {{1.35f, .02f, z + lean * .6f}, .12f, .08f},
                         {{1.75f, -.05f, z + lean * 1.6f}, .08f, .06f},
                         {{1.9f, -.1f, z + lean * 2.8f}, .01f, .01f}},
                        livery.Wing("sma"));
        }
        AddEngine(right, livery, {{.4f, .02f, -2.05f}, .17f, .6f});
    });
    const Mesh horn = Built([&](Mesh& right) {
        right.Sweep({{{-.1f, 0, -.1f}, .2f, .16f},
                     {{.32f, .02f, .3f}, .2f, .15f},
                     {{.5f, .02f, .85f}, .16f, .12f},
                     {{.34f, 0, 1.35f}, .1f, .08f},
                     {{-.02f, 0, 1.62f}, .01f, .01f}},
                    livery.Wing("mlla"));
        right.Sweep({{{.46f, .02f, .75f}, .1f, .08f}, {{.12f, .02f, 1.0f}, .01f, .01f}}, livery.Wing("a"));
    });
    const Mesh wingCase = Built([&](Mesh& right) {
        right.Wing({{-.36f, .05f, .05f, -2.1f, .03f}, {-.1f, .14f, .28f, -2.3f, .12f}, {.32f, .08f, .22f, -2.1f, .12f}, {.66f, -.06f, -.15f, -1.6f, .05f}},
                   livery.Wing("alm"));
    });
    AddBreakablePair(root, "Horn", {.28f, .04f, 1.38f}, horn, .45f);
    AddBreakablePair(root, "Case", {.42f, .38f, .45f}, wingCase, .7f);
    root.AddPoint("GunCenter", {0, 0, 1.55f});
    root.AddPoints("Gun", {.62f, 0, 2.75f});
    root.AddPoints("MissileCase", {.6f, .3f, -.6f});
    root.AddPoints("Engine", {.4f, .02f, -2.1f});
    root.AddPoint("HpAnchor", {0, .4f, -2.5f});
    return root;
}

}  // namespace

std::vector<Node> MakeWasps() { return {MakeMidge(), MakeHornet(), MakeSickle(), MakeMantis(), MakeMoth(), MakeStag()}; }

}  // namespace Art
