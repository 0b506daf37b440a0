// Enemy aircraft, second family: flying machinery of slabs, pipes and ducted fans, brick-red hulls and cream stripes.
//   small: Rivet, Wedge, Burr   medium: Mallet, Bulwark, Sower   large: Foundry
#include "Families.hpp"
#include "Models.hpp"

namespace Art {

using glm::vec3;

namespace {

const Livery& livery = hammerLivery;

Node MakeRivet() {
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Slab({{-.16f, -.34f}, {.16f, -.34f}, {.26f, 0}, {.14f, .42f}, {-.14f, .42f}, {-.26f, 0}}, -.1f, .16f, .07f, livery.Plate());
    AddLamp(mesh, livery.lamp, {0, .16f, .1f}, .3f, .07f, .05f);
    AddBarrel(mesh, livery, {0, -.02f, .68f}, .4f, .05f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Sweep({{{.1f, 0, .1f}, .06f, .05f}, {{.42f, 0, .3f}, .05f, .04f}}, livery.Wing("s"));
        right.Sweep({{{.1f, 0, -.1f}, .06f, .05f}, {{.42f, 0, -.34f}, .05f, .04f}}, livery.Wing("s"));
        AddDuct(right, {.5f, .02f, .32f}, .24f, livery.hull);
        AddDuct(right, {.5f, .02f, -.36f}, .24f, livery.accent);
    });
    Node root{.name = "Rivet"};
    root.Add(hull);
    AddPair(root, "FanFront", {.5f, .02f, .32f}, MakeBlades(.24f, 3));
    AddPair(root, "FanBack", {.5f, .02f, -.36f}, MakeBlades(.24f, 3));
    root.AddPoint("GunCenter", {0, 0, .72f});
    root.AddPoint("EngineCenter", {0, 0, -.34f});
    return root;
}

// A pair of flames that flicker behind the engines.
Mesh MakeFlames(float x, float radius, float length) {
    return Built([&](Mesh& mesh) {
        AddBoth(mesh, [&](Mesh& right) {
            right.Loft(Sections::diamond,
                       {{0, 0, radius, radius, radius, x}, {-length * .3f, 0, radius * .9f, radius * .9f, radius * .9f, x}, {-length, 0, .01f, .01f, .01f, x}},
                       [](int part, int) { return part == 0 ? Rgb(0xffe7a0, 1) : Rgb(0xff9a3a, 1); });
        });
    });
}

Node MakeWedge() {
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Slab({{0, .82f}, {.74f, .1f}, {.74f, -.3f}, {.5f, -.34f}, {0, .16f}, {-.5f, -.34f}, {-.74f, -.3f}, {-.74f, .1f}}, -.1f, .14f, .08f, livery.Plate());
    mesh.Slab({{0, .92f}, {.8f, .14f}, {.8f, -.04f}, {0, .68f}, {-.8f, -.04f}, {-.8f, .14f}}, -.12f, .19f, .05f, livery.Plate(livery.accent));
    mesh.Loft(Sections::crate, {{.5f, .02f, .14f, .16f, .08f}, {.2f, .03f, .2f, .22f, .1f}, {-.45f, .02f, .17f, .18f, .1f}}, livery.Body("sm"));
    AddLamp(mesh, livery.lamp, {0, .24f, .16f}, .3f, .08f, .05f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Slab({{.62f, -.1f}, {.78f, -.1f}, {.78f, -.42f}, {.62f, -.36f}}, -.06f, .24f, .04f, livery.Plate(livery.accent));
        AddEngine(right, livery, {{.14f, .03f, -.72f}, .1f, .4f});
    });
    Node root{.name = "Wedge"};
    root.Add(hull);
    root.Add({.name = "Flames", .pos = {0, .03f, -.72f}, .mesh = MakeFlames(.14f, .07f, .42f)});
    root.AddPoint("GunCenter", {0, 0, .96f});
    root.AddPoints("Gun", {.6f, 0, .3f});
    root.AddPoints("Engine", {.14f, .03f, -.74f});
    return root;
}

// A mine that flies: spikes round a shell with painted bands, and a fuse on top that burns down.
Node MakeBurr() {
    Node root{.name = "Burr"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Lathe({{.16f, .3f}, {.3f, .22f}, {.44f, .04f}, {.42f, -.1f}, {.2f, -.26f}}, 10, [](int part, int side) {
        return part == 0 ? livery.dark : part == 1 ? (side % 2 ? livery.accent : livery.hull) : livery.Tone('s');
    });
    for (int i = 0; i < 8; i++) {
        const float angle = 45.0f * float(i) + 22.5f;
        hull.Sweep({{OnCircle(angle, .38f), .1f, .09f}, {OnCircle(angle, .56f), .06f, .05f}, {OnCircle(angle, .78f), .01f, .01f}}, livery.Wing(i % 2 ? "m" : "a"));
    }
    Mesh& fuse = root.Add({.name = "Fuse", .pos = {0, .26f, 0}}).mesh;
    fuse.Lathe({{0, .16f}, {.12f, .12f}, {.19f, 0}}, 8, [](int part, int) { return part == 0 ? Rgb(0xfff2c0, 1) : Rgb(0xff8a30, 1); });
    root.AddPoint("GunCenter", vec3(0));
    return root;
}

Node MakeMallet() {
    Node root{.name = "Mallet"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(Sections::crate, {{1.0f, .02f, .2f, .18f, .14f}, {.4f, .03f, .26f, .25f, .16f}, {-.6f, .03f, .24f, .24f, .15f}, {-1.15f, .02f, .16f, .16f, .12f}},
              livery.Body("sls"));
    hull.Slab({{-.62f, .62f}, {.62f, .62f}, {.7f, .76f}, {.7f, 1.14f}, {.55f, 1.3f}, {-.55f, 1.3f}, {-.7f, 1.14f}, {-.7f, .76f}}, -.16f, .24f, .1f, livery.Plate());
    AddStripes(hull, {-.55f, .245f, .8f}, {.26f, 0, 0}, 4, .32f, livery.accent);
    AddLamp(hull, livery.lamp, {0, .28f, -.1f}, .6f, .1f, .06f);
    hull.Wing({{-.85f, .1f, -.75f, -1.1f, .04f}, {0, .12f, -.6f, -1.1f, .06f}, {.85f, .1f, -.75f, -1.1f, .04f}}, livery.Wing("m"));
    AddBoth(hull, [&](Mesh& right) {
        right.Slab({{.78f, -.62f}, {1.02f, -.72f}, {1.02f, -1.2f}, {.78f, -1.28f}}, 0, .26f, .06f, livery.Plate(livery.accent));
        AddEngine(right, livery, {{.32f, .04f, -1.36f}, .14f, .6f});
    });
    const Mesh head = Built([&](Mesh& right) {
        right.Slab({{0, -.3f}, {.38f, -.36f}, {.62f, -.36f}, {.62f, .42f}, {.38f, .42f}, {0, .34f}}, -.2f, .26f, .08f, livery.Plate(livery.Tone('m')));
        right.Slab({{.44f, -.4f}, {.6f, -.4f}, {.6f, .46f}, {.44f, .46f}}, -.22f, .3f, .04f, livery.Plate(livery.accent));
        AddBarrel(right, livery, {.2f, 0, .78f}, .5f, .06f);
        AddBarrel(right, livery, {.36f, 0, .78f}, .5f, .06f);
    });
    root.Add({.name = "Flames", .pos = {0, .04f, -1.36f}, .mesh = MakeFlames(.32f, .1f, .6f)});
    AddBreakablePair(root, "Head", {.7f, 0, .95f}, head, .34f);
    root.AddPoint("GunCenter", {0, 0, 1.35f});
    root.AddPoints("Gun", {.98f, 0, 1.75f});
    root.AddPoints("Engine", {.32f, .04f, -1.4f});
    root.AddPoint("HpAnchor", {0, .3f, -1.6f});
    return root;
}

Node MakeBulwark() {
    Node root{.name = "Bulwark"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{-.3f, .8f}, {.3f, .8f}, {.42f, .3f}, {.36f, -.9f}, {.18f, -1.1f}, {-.18f, -1.1f}, {-.36f, -.9f}, {-.42f, .3f}}, -.16f, .22f, .1f, livery.Plate());
    hull.Slab({{-.18f, .3f}, {.18f, .3f}, {.18f, -.5f}, {-.18f, -.5f}}, .1f, .34f, .06f, livery.Plate(livery.Tone('s')));
    AddLamp(hull, livery.lamp, {0, .35f, -.1f}, .6f, .09f, .05f);
    AddBoth(hull, [&](Mesh& right) {
        right.Slab({{.3f, .1f}, {.62f, 0}, {.62f, -.4f}, {.3f, -.5f}}, -.08f, .1f, .04f, livery.Plate(livery.Tone('s')));
        right.Slab({{.2f, .95f}, {.34f, .95f}, {.34f, .3f}, {.2f, .3f}}, -.1f, .12f, .03f, livery.Plate(livery.Tone('d')));
        AddEngine(right, livery, {{.2f, 0, -1.26f}, .12f, .4f});
    });
    AddFanPair(root, hull, "Fan", {.95f, .04f, -.22f}, .46f);
    const Mesh shield = Built([&](Mesh& mesh) {
        mesh.Slab({{-1.5f, -.62f},
                   {-1.24f, -.02f},
                   {-.7f, .34f},
                   {0, .46f},
                   {.7f, .34f},
                   {1.24f, -.02f},
                   {1.5f, -.62f},
                   {1.26f, -.66f},
                   {1.02f, -.2f},
                   {.58f, .08f},
                   {0, .18f},
                   {-.58f, .08f},
                   {-1.02f, -.2f},
                   {-1.26f, -.66f}},
                  -.26f, .3f, .07f, livery.Plate(livery.accent));
        AddBoth(mesh, [&](Mesh& right) { right.Slab({{.42f, .14f}, {.7f, .02f}, {.78f, .3f}, {.48f, .41f}}, .1f, .33f, .03f, livery.Plate()); });
    });
    AddBreakable(root, "Shield", {0, 0, .85f}, shield, .7f);
    root.AddPoint("GunCenter", {0, 0, .85f});
    root.AddPoints("Gun", {.27f, 0, 1.0f});
    root.AddPoints("Engine", {.2f, 0, -1.3f});
    root.AddPoint("HpAnchor", {0, .3f, -1.5f});
    return root;
}

Node MakeFoundry() {
    Node root{.name = "Foundry"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{-.75f, 1.8f}, {.75f, 1.8f}, {1.0f, 1.3f}, {1.0f, -1.3f}, {.7f, -1.75f}, {-.7f, -1.75f}, {-1.0f, -1.3f}, {-1.0f, 1.3f}}, -.3f, .25f, .12f, livery.Plate());
    hull.Slab({{-.62f, 1.42f}, {.62f, 1.42f}, {.8f, 1.1f}, {.8f, -1.2f}, {.55f, -1.5f}, {-.55f, -1.5f}, {-.8f, -1.2f}, {-.8f, 1.1f}}, .2f, .28f, .02f,
              livery.Plate(livery.Tone('s')));
    // A ram with teeth.
    hull.Slab({{-.9f, 1.5f}, {-.72f, 2.2f}, {-.44f, 1.85f}, {-.2f, 2.3f}, {.2f, 2.3f}, {.44f, 1.85f}, {.72f, 2.2f}, {.9f, 1.5f}}, -.22f, .32f, .08f,
              livery.Plate(livery.accent));
    // The furnace: a grate over glowing metal, and pipes that lead from it to the chimneys.
    hull.Slab({{-.42f, .8f}, {.42f, .8f}, {.56f, .62f}, {.56f, -.45f}, {.42f, -.62f}, {-.42f, -.62f}, {-.56f, -.45f}, {-.56f, .62f}}, .2f, .46f, .1f, livery.Plate());
    for (int i = 0; i < 4; i++) hull.Box({0, .46f, .52f - .28f * float(i)}, {.72f, .06f, .15f}, Plain(livery.lamp));
    const Mesh chimney = Built([&](Mesh& mesh) {
        mesh.Lathe({{0, .4f}, {.13f, .4f}, {.15f, .6f}, {.22f, .58f}, {.28f, .1f}}, 8, [&](int part, int) {
            return part < 2 ? livery.dark : part == 2 ? livery.accent : livery.Tone('m');
        });
    });
    AddBoth(hull, [&](Mesh& right) {
        right.Add(chimney, Placed({.42f, .1f, -1.12f}));
        right.Sweep({{{.4f, .34f, -.5f}, .08f, .08f}, {{.68f, .34f, -.62f}, .08f, .08f}, {{.68f, .34f, -.95f}, .08f, .08f}, {{.5f, .34f, -1.08f}, .08f, .08f}},
                    livery.Wing("m"));
        for (float z : {1.05f, -1.05f})
            right.Slab({{.8f, z + .2f}, {1.5f, z + .12f}, {1.5f, z - .12f}, {.8f, z - .2f}}, -.14f, .12f, .05f, livery.Plate(livery.Tone('s')));
        right.Slab({{1.02f, .55f}, {1.3f, .5f}, {1.3f, -.5f}, {1.02f, -.55f}}, -.2f, .16f, .06f, livery.Plate(livery.Tone('m')));
        AddStripes(right, {1.06f, .17f, -.4f}, {0, 0, .25f}, 3, .18f, livery.accent);
        AddEngine(right, livery, {{.42f, 0, -2.05f}, .22f, .6f});
    });
    AddFanPair(root, hull, "FanFront", {1.78f, .05f, 1.05f}, .62f);
    AddFanPair(root, hull, "FanBack", {1.78f, .05f, -1.05f}, .62f);
    const Mesh turret = Built([&](Mesh& mesh) {
        mesh.Lathe({{0, .3f}, {.2f, .3f}, {.32f, .12f}, {.34f, 0}}, 8, [&](int part, int) { return part == 0 ? livery.accent : livery.Tone('m'); });
        for (float x : {-.1f, .1f}) AddBarrel(mesh, livery, {x, .14f, .78f}, .6f, .055f);
    });
    AddBreakablePair(root, "Turret", {.68f, .25f, 1.12f}, turret, .3f);
    root.AddPoint("GunCenter", {0, 0, 2.1f});
    root.AddPoints("Gun", {.68f, .3f, 1.95f});
    root.AddPoints("Engine", {.42f, 0, -2.1f});
    root.AddPoint("HpAnchor", {0, .4f, -2.4f});
    return root;
}

// A mine: an iron ball with a lamp and blunt horns.
Mesh MakeMine(float radius) {
    return Built([&](Mesh& mesh) {
        const float r = radius;
        mesh.Lathe({{0, r * .95f}, {r * .35f, r * .85f}, {r * .9f, r * .3f}, {r, 0}}, 6,
                   [](int part, int side) { return part == 0 ? Rgb(0xff6a2e, 1) : livery.dark * (side % 2 ? 1.9f : 1.5f); });
    });
}

Node MakeSower() {
    Node root{.name = "Sower"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{-.42f, 1.5f}, {.42f, 1.5f}, {.6f, 1.1f}, {.62f, -1.1f}, {-.62f, -1.1f}, {-.6f, 1.1f}}, -.2f, .28f, .1f, livery.Plate());
    hull.Slab({{-.3f, 1.42f}, {.3f, 1.42f}, {.4f, 1.05f}, {-.4f, 1.05f}}, .2f, .36f, .04f, livery.Plate(livery.dark));
    AddStripes(hull, {-.44f, .285f, .45f}, {.24f, 0, 0}, 4, .36f, livery.accent);
    hull.Slab({{-.36f, .2f}, {.36f, .2f}, {.36f, -.6f}, {-.36f, -.6f}}, .2f, .42f, .08f, livery.Plate(livery.Tone('s')));
    AddLamp(hull, livery.lamp, {0, .43f, -.2f}, .5f, .12f, .05f);
    AddBoth(hull, [](Mesh& right) {
        // A broad flat wing with an open rack: two rows of mines lie in it.
        right.Slab({{.55f, .95f}, {2.9f, .6f}, {3.15f, .3f}, {3.15f, -.75f}, {2.9f, -.95f}, {.55f, -1.05f}}, -.16f, .08f, .07f, livery.Plate(livery.Tone('m')));
        right.Slab({{.85f, .55f}, {2.75f, .32f}, {2.75f, -.5f}, {.85f, -.55f}}, .05f, .1f, .01f, livery.Plate(livery.dark));
        right.Slab({{2.85f, .68f}, {3.25f, .4f}, {3.25f, -.85f}, {2.85f, -1.05f}}, -.2f, .18f, .06f, livery.Plate(livery.accent));
        right.Slab({{.6f, 1.02f}, {2.85f, .68f}, {2.85f, .5f}, {.6f, .78f}}, .0f, .16f, .04f, livery.Plate());
        const Mesh mine = MakeMine(.2f);
        for (int i = 0; i < 4; i++)
            for (float z : {.2f, -.26f}) right.Add(mine, Placed({1.12f + .46f * float(i), .1f, z - .03f * float(i)}));
        AddEngine(right, livery, {{.34f, .02f, 1.05f - 2.6f}, .15f, .6f});
    });
    // Five chutes along the back edge; a flap lies over each.
    for (int i = -2; i <= 2; i++)
        hull.Slab({{-.24f + 1.05f * float(i), -.95f}, {.24f + 1.05f * float(i), -.95f}, {.2f + 1.05f * float(i), -1.4f}, {-.2f + 1.05f * float(i), -1.4f}}, -.18f, .06f,
                  .03f, livery.Plate(livery.dark * 1.3f));
    root.Add({.name = "Flap", .mesh = Built([](Mesh& mesh) {
                                  mesh.Slab({{-.25f, 0}, {.25f, 0}, {.22f, -.46f}, {-.22f, -.46f}}, .06f, .13f, .03f, livery.Plate(livery.accent));
                              })});
    root.AddPoint("GunCenter", {0, 0, -1.5f});
    root.AddPoints("Engine", {.34f, .02f, -1.6f});
    root.AddPoint("HpAnchor", {0, .4f, -1.7f});
    return root;
}

}  // namespace

std::vector<Node> MakeHammers() { return {MakeRivet(), MakeWedge(), MakeBurr(), MakeMallet(), MakeBulwark(), MakeFoundry(), MakeSower()}; }

}  // namespace Art
