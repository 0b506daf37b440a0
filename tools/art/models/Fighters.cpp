// The player's fighters: light grey hulls, each with an outline and an accent colour of its own.
//   Fighter01 Kestrel   a delta with twin fins          Fighter05 Halo     a needle in a ring wing
//   Fighter02 Swift     wings swept forward             Fighter06 Trident  three prongs
//   Fighter03 Bastion   two hulls and a broad wing      Fighter07 Wraith   a sickle with loose tips; its phantom: Fighter07Ghost
//   Fighter04 Manta     a ray with a long tail          Fighter08 Banshee  folded blades; spread ones: Fighter08Berserker
#include <cmath>

#include "Models.hpp"
#include "Parts.hpp"

namespace Art {

using glm::vec3;

namespace {

Livery PlayerLivery(uint32_t accent, uint32_t glass = 0x2a8fd0) {
    return {.hull = Rgb(0xa8b2c6), .accent = Rgb(accent), .dark = Rgb(0x39435a), .glass = Rgb(glass), .lamp = Rgb(0x9fe8ff, 1)};
}

// Where weapons sit; the left side mirrors the right one.
struct Mounts {
    vec3 nose, gun, missile;
    std::vector<vec3> engines;  // one in the middle, or the right one of a pair
};

void AddMounts(Node& root, const Mounts& mounts) {
    root.AddPoint("GunCenter", mounts.nose);
    root.AddPoint("LaserCenter", mounts.nose + vec3(0, 0, .1f));
    root.AddPoint("BombCenter", {0, -.1f, .2f});
    root.AddPoints("Gun", mounts.gun);
    root.AddPoints("Missile", mounts.missile);
    for (vec3 engine : mounts.engines) {
        if (engine.x == 0) root.AddPoint("EngineCenter", engine);
        else root.AddPoints("Engine", engine);
    }
    root.AddPoints("Armor", {1.55f, 0, .25f});
    root.AddPoints("Drone", {2.35f, 0, -.5f});
    const vec3 pets[] = {{1.1f, .2f, -1.3f}, {1.8f, .2f, -1.1f}, {2.5f, .2f, -1.4f}, {.5f, .2f, -1.95f}};
    for (int i = 0; i < 4; i++) root.AddPoints("Pet" + std::to_string(i + 1), pets[i]);
}

Node Assembled(const char* name, const Node& hull, const Mounts& mounts) {
    Node root{.name = name};
    root.Add(hull);
    AddMounts(root, mounts);
    return root;
}

Node MakeKestrel() {
    const Livery livery = PlayerLivery(0xe0402c);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{1.45f, -.03f, .02f, .015f, .015f},
               {1.1f, 0, .1f, .08f, .06f},
               {.62f, 0, .19f, .15f, .11f},
               {.1f, .01f, .26f, .2f, .14f},
               {-.45f, .01f, .27f, .2f, .14f},
               {-.92f, .01f, .18f, .15f, .11f}},
              livery.Body("amlms"));
    AddCanopy(mesh, livery, {0, .14f, .4f}, .85f, .12f, .13f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing({{.16f, .02f, .62f, -.62f, .13f}, {.62f, -.02f, .02f, -.66f, .09f}, {.84f, -.04f, -.18f, -.69f, .065f}, {1.3f, -.1f, -.56f, -.84f, .02f}},
                   livery.Wing("sal"));
        right.Wing({{.3f, .14f, -.42f, -.92f, .03f}, {.56f, .5f, -.86f, -1.14f, .012f}}, livery.Wing("a"));
        right.Loft(Sections::crate, {{.3f, .02f, .1f, .12f, .08f, .34f}, {.2f, .02f, .13f, .14f, .1f, .34f}, {-.3f, .02f, .12f, .13f, .1f, .34f}},
                   [&](int part, int side) { return part == 0 || side == 3 ? livery.dark : livery.hull * .92f; });
        AddEngine(right, livery, {{.34f, .02f, -1.02f}, .13f, .8f});
        AddBarrel(right, livery, {.84f, -.03f, .42f}, .62f, .03f);
    });
    return Assembled("Fighter01", hull, {.nose = {0, 0, 1.45f}, .gun = {.84f, 0, .45f}, .missile = {.6f, -.1f, .1f}, .engines = {{.34f, .02f, -1.05f}}});
}

Node MakeSwift() {
    const Livery livery = PlayerLivery(0x2f7df0, 0xffb347);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{1.5f, 0, .015f, .01f, .01f},
               {1.0f, 0, .1f, .09f, .06f},
               {.4f, .01f, .17f, .16f, .1f},
               {-.2f, .01f, .22f, .19f, .13f},
               {-.8f, .01f, .2f, .16f, .12f},
               {-1.0f, .01f, .14f, .12f, .1f}},
              livery.Body("lalms"));
    AddCanopy(mesh, livery, {0, .14f, .62f}, .7f, .09f, .12f);
    AddEngine(mesh, livery, {{0, .04f, -1.25f}, .18f, .75f});
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing({{.14f, .03f, .02f, -.85f, .12f}, {.55f, .01f, .1f, -.5f, .08f}, {1.0f, -.02f, .42f, -.02f, .05f}, {1.32f, -.04f, .82f, .5f, .02f}},
                   livery.Wing("sla"));
        right.Wing({{.1f, .06f, .82f, .5f, .03f}, {.46f, .1f, .6f, .42f, .012f}}, livery.Wing("a"));
        right.Wing({{.12f, .12f, -.7f, -1.1f, .03f}, {.5f, .42f, -1.12f, -1.36f, .012f}}, livery.Wing("a"));
        AddBarrel(right, livery, {.55f, -.02f, .55f}, .5f, .03f);
    });
    return Assembled("Fighter02", hull, {.nose = {0, 0, 1.5f}, .gun = {.55f, 0, .58f}, .missile = {.85f, -.08f, .35f}, .engines = {{0, .04f, -1.28f}}});
}

Node MakeBastion() {
    const Livery livery = PlayerLivery(0xf2a81d);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{.86f, 0, .05f, .05f, .04f}, {.64f, 0, .17f, .14f, .1f}, {.15f, .02f, .25f, .22f, .13f}, {-.35f, .02f, .23f, .18f, .12f}, {-.7f, .02f, .08f, .06f, .05f}},
              livery.Body("alms"));
    AddCanopy(mesh, livery, {0, .19f, .24f}, .66f, .14f, .14f);
    mesh.Wing({{-.7f, .1f, -1.0f, -1.3f, .04f}, {-.25f, .1f, -.96f, -1.3f, .05f}, {.25f, .1f, -.96f, -1.3f, .05f}, {.7f, .1f, -1.0f, -1.3f, .04f}}, livery.Wing("sls"));
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing({{.1f, .04f, .34f, -.34f, .1f},
                    {.62f, .03f, .3f, -.34f, .1f},
                    {.96f, .01f, .22f, -.36f, .08f},
                    {1.12f, 0, .18f, -.36f, .07f},
                    {1.24f, 0, .15f, -.36f, .06f},
                    {1.46f, .02f, -.1f, -.42f, .03f}},
                   livery.Wing("slalm"));
        right.Loft(Sections::crate,
                   {{1.06f, 0, .1f, .1f, .08f, .7f},
                    {1.0f, 0, .15f, .14f, .1f, .7f},
                    {.84f, 0, .165f, .155f, .11f, .7f},
                    {.35f, .01f, .18f, .19f, .12f, .7f},
                    {.22f, .01f, .18f, .19f, .12f, .7f},
                    {-.5f, .01f, .15f, .16f, .11f, .7f},
                    {-.95f, .02f, .1f, .11f, .08f, .7f},
                    {-1.22f, .03f, .08f, .09f, .07f, .7f}},
                   livery.Body("dalamsd"));
        right.Loft(Sections::crate, {{.62f, .15f, .06f, .08f, .05f, .7f}, {.5f, .15f, .09f, .1f, .05f, .7f}, {-.05f, .15f, .07f, .05f, .05f, .7f}}, livery.Body("ds"));
        right.Loft(Sections::round, {{-1.2f, .03f, .06f, .06f, .06f, .7f}, {-1.24f, .03f, .05f, .05f, .05f, .7f}}, Plain(livery.lamp));
        right.Wing({{.7f, .1f, -.86f, -1.24f, .03f}, {.84f, .52f, -1.12f, -1.4f, .012f}}, livery.Wing("a"));
        AddBarrel(right, livery, {.62f, .02f, 1.4f}, .5f, .045f);
        AddBarrel(right, livery, {.78f, .02f, 1.4f}, .5f, .045f);
    });
    return Assembled("Fighter03", hull, {.nose = {0, 0, .9f}, .gun = {.7f, 0, 1.42f}, .missile = {1.12f, -.08f, .2f}, .engines = {{.7f, .03f, -1.26f}}});
}

Node MakeManta() {
    const Livery livery = PlayerLivery(0x27b57a);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    AddCanopy(mesh, livery, {0, .2f, .5f}, .6f, .14f, .12f);
    mesh.Loft(Sections::diamond, {{-.5f, .08f, .1f, .1f, .06f}, {-1.0f, .08f, .05f, .05f, .04f}, {-1.62f, .08f, .012f, .012f, .01f}}, livery.Body("sa"));
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing({{0, .02f, .86f, -.75f, .22f},
                    {.28f, .02f, .92f, -.62f, .2f},
                    {.62f, .03f, .62f, -.64f, .14f},
                    {.98f, .06f, .18f, -.52f, .08f},
                    {1.26f, .1f, -.32f, -.66f, .04f},
                    {1.42f, .14f, -.82f, -.94f, .01f}},
                   livery.Wing("lmsal"));
        right.Sweep({{{.2f, .02f, .7f}, .1f, .08f}, {{.34f, .02f, .98f}, .11f, .07f}, {{.34f, .02f, 1.22f}, .08f, .05f}, {{.2f, .02f, 1.5f}, .012f, .012f}},
                    livery.Wing("lsa"));
        for (int i = 0; i < 3; i++) {  // gills
            const float x = .42f + .13f * float(i), y = .17f - .035f * float(i), z = .3f - .12f * float(i);
            right.Sweep({{{x, y, z}, .02f, .03f}, {{x - .05f, y + .01f, z - .16f}, .035f, .035f}, {{x - .06f, y, z - .34f}, .01f, .01f}}, livery.Wing("d"));
        }
        right.Wing({{.16f, .14f, -.42f, -.8f, .03f}, {.34f, .4f, -.7f, -.96f, .012f}}, livery.Wing("a"));
        AddEngine(right, livery, {{.36f, .06f, -.84f}, .11f, .4f});
    });
    return Assembled("Fighter04", hull, {.nose = {0, 0, .95f}, .gun = {.3f, 0, 1.42f}, .missile = {.8f, -.06f, .42f}, .engines = {{.36f, .06f, -.86f}}});
}

// The ring wing is broad at the sides, slim ahead, and open behind, where the engine is.
std::vector<Joint> RingWing() {
    std::vector<Joint> joints;
    for (int i = 0; i <= 14; i++) {
        const float degrees = -154 + 22 * float(i), angle = glm::radians(degrees), sideways = std::abs(std::sin(angle));
        joints.push_back({{1.12f * std::sin(angle), .02f, -.1f + 1.05f * std::cos(angle)}, .07f + .13f * sideways * sideways, .05f + .04f * sideways});
    }
    return joints;
}

Node MakeHalo() {
    const Livery livery = PlayerLivery(0x18b8c6, 0xff8a5c);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{1.6f, 0, .015f, .01f, .01f},
               {1.08f, 0, .11f, .1f, .07f},
               {.9f, 0, .14f, .13f, .09f},
               {.3f, .01f, .19f, .18f, .12f},
               {-.5f, .01f, .2f, .18f, .13f},
               {-1.0f, .01f, .13f, .12f, .09f}},
              livery.Body("aslms"));
    AddCanopy(mesh, livery, {0, .14f, .45f}, .75f, .1f, .13f);
    AddEngine(mesh, livery, {{0, .02f, -1.34f}, .18f, .65f});
    mesh.Sweep(RingWing(), livery.Wing("alsaallllaasla"));
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing({{.12f, .02f, .28f, -.34f, .08f}, {.55f, .02f, .14f, -.26f, .06f}, {1.0f, .02f, .1f, -.3f, .06f}}, livery.Wing("sm"));
        right.Wing({{1.14f, .06f, .16f, -.5f, .04f}, {1.4f, .36f, -.36f, -.74f, .012f}}, livery.Wing("a"));
        right.Loft(Sections::barrel, {{.95f, .02f, .05f, .05f, .05f, .62f}, {.82f, .02f, .09f, .09f, .08f, .62f}, {.55f, .02f, .06f, .06f, .06f, .62f}},
                   livery.Body("ds"));
        AddBarrel(right, livery, {.62f, .02f, 1.2f}, .4f, .045f);
    });
    return Assembled("Fighter05", hull, {.nose = {0, 0, 1.6f}, .gun = {.62f, 0, 1.22f}, .missile = {1.1f, -.06f, .3f}, .engines = {{0, .02f, -1.36f}}});
}

Node MakeTrident() {
    const Livery livery = PlayerLivery(0xe8559a, 0x58d0c0);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::crate,
              {{.95f, 0, .04f, .03f, .03f}, {.6f, 0, .13f, .12f, .08f}, {0, .01f, .2f, .2f, .13f}, {-.5f, .01f, .26f, .2f, .14f}, {-.9f, .01f, .2f, .14f, .1f}},
              livery.Body("alms"));
    AddCanopy(mesh, livery, {0, .18f, .12f}, .6f, .12f, .13f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing({{.15f, .02f, -.1f, -.86f, .12f}, {.62f, .02f, -.28f, -.8f, .1f}, {.98f, .02f, -.1f, -.7f, .09f}}, livery.Wing("sm"));
        right.Sweep({{{1.0f, .02f, -.86f}, .05f, .05f},
                     {{1.04f, .02f, -.45f}, .16f, .12f},
                     {{1.06f, .02f, .25f}, .15f, .12f},
                     {{.98f, .02f, .95f}, .09f, .08f},
                     {{.84f, .02f, 1.45f}, .012f, .012f}},
                    livery.Wing("slal"));
        right.Wing({{1.0f, .08f, -.3f, -.8f, .03f}, {1.3f, .36f, -.74f, -1.06f, .012f}}, livery.Wing("a"));
        AddEngine(right, livery, {{.45f, .02f, -1.02f}, .14f, .5f});
        AddBarrel(right, livery, {.3f, -.02f, .72f}, .75f, .035f);
    });
    return Assembled("Fighter06", hull, {.nose = {0, 0, .98f}, .gun = {.84f, 0, 1.48f}, .missile = {.3f, -.02f, .75f}, .engines = {{.45f, .02f, -1.04f}}});
}

Node MakeWraith() {
    const Livery livery = PlayerLivery(0x8a5cf0, 0x5230c8);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{1.35f, 0, .015f, .01f, .01f}, {.92f, 0, .13f, .1f, .07f}, {.3f, .01f, .22f, .18f, .11f}, {-.3f, .01f, .18f, .15f, .1f}, {-.85f, .01f, .05f, .05f, .04f}},
              livery.Body("alms"));
    AddCanopy(mesh, livery, {0, .13f, .42f}, .85f, .11f, .12f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Sweep({{{.05f, .02f, .42f}, .24f, .11f},
                     {{.45f, .02f, .4f}, .25f, .1f},
                     {{.86f, .03f, .14f}, .24f, .08f},
                     {{1.1f, .04f, -.26f}, .18f, .06f},
                     {{1.14f, .05f, -.56f}, .07f, .03f}},
                    livery.Wing("slal"));
        right.Sweep({{{1.16f, .06f, -.6f}, .05f, .03f}, {{1.2f, .06f, -.82f}, .13f, .05f}, {{1.02f, .06f, -1.5f}, .01f, .01f}}, livery.Wing("la"));
        right.Sweep({{{.62f, .03f, -.1f}, .03f, .03f}, {{.72f, .03f, -.32f}, .08f, .04f}, {{.62f, .03f, -.85f}, .01f, .01f}}, livery.Wing("sa"));
        right.Wing({{.06f, .1f, -.4f, -.8f, .04f}, {.34f, .26f, -.98f, -1.32f, .012f}}, livery.Wing("a"));
        AddEngine(right, livery, {{.27f, 0, -.74f}, .11f, .85f});
        AddBarrel(right, livery, {.5f, .0f, .95f}, .4f, .04f);
    });
    return Assembled("Fighter07", hull, {.nose = {0, 0, 1.35f}, .gun = {.5f, 0, .98f}, .missile = {.86f, -.04f, .3f}, .engines = {{.27f, 0, -.76f}}});
}

// The same shape in pale light: brighter where it looks up, so that its facets still read.
void TurnGhostly(Node& node) {
    node.mesh = node.mesh.Repainted([](const Mesh::Triangle& triangle) {
        const float painted = (triangle.paint.r + triangle.paint.g + triangle.paint.b) / 3;
        const float light = painted * (.55f + .45f * triangle.normal.y - .4f * triangle.normal.x);
        return Mix(Rgb(0x3d2a9c, 1), Rgb(0xd9ccff, 1), glm::clamp(light * 1.3f, 0.0f, 1.0f));
    });
    for (Node& child : node.children) TurnGhostly(child);
}

Node MakeWraithGhost() {
    Node ghost = MakeWraith();
    ghost.name = "Fighter07Ghost";
    TurnGhostly(ghost);
    return ghost;
}

// Where a moving part of the Banshee is in each of its forms.
struct Pose {
    vec3 pos, euler;
};

// One model in two poses. In both files the parts have the same names, and the points "<Part>Other"
// give each part's place in the other form: an animation moves between the two. Spread, the blades glow.
Node MakeBanshee(bool berserker) {
    Livery livery = PlayerLivery(0xd01f3c, 0xffd36b);
    livery.hull = Rgb(0x8f99ae);
    const Paint rage = Rgb(0xff3048, 1);
    Node root{.name = berserker ? "Fighter08Berserker" : "Fighter08"};

    Node& hull = root.Add({.name = "Hull"});
    hull.mesh.Loft(Sections::hull,
                   {{1.4f, 0, .015f, .01f, .01f},
                    {.98f, 0, .12f, .1f, .07f},
                    {.84f, 0, .14f, .11f, .08f},
                    {.3f, .01f, .2f, .14f, .11f},
                    {-.5f, .01f, .21f, .14f, .12f},
                    {-1.0f, .01f, .13f, .1f, .09f}},
                   livery.Body("aslms"));
    AddCanopy(hull.mesh, livery, {0, .1f, .62f}, .6f, .1f, .12f);
    hull.mesh.Loft(Sections::diamond, {{.22f, .12f, .03f, .05f, .02f}, {-.1f, .13f, .16f, .12f, .02f}, {-.8f, .12f, .03f, .05f, .02f}}, Plain(rage));
    AddBoth(hull.mesh, [&](Mesh& right) { AddEngine(right, livery, {{.2f, 0, -1.15f}, .13f, .6f}); });

    const auto addPart = [&](const std::string& name, const Mesh& right, const Pose& folded, const Pose& spread) {
        const Pose &here = berserker ? spread : folded, &other = berserker ? folded : spread;
        AddPair(root, name, here.pos, right, here.euler);
        root.AddPoint(name + "LeftOther", other.pos * vec3(-1, 1, 1), other.euler * vec3(1, -1, -1));
        root.AddPoint(name + "RightOther", other.pos, other.euler);
    };
    // Blades are built pointing right from their hinge; a positive yaw folds them back.
    Livery edge = livery;
    edge.lamp = rage;
    const Mesh blade = Built([&](Mesh& mesh) {
        mesh.Wing({{-.08f, 0, .16f, -.3f, .08f}, {.35f, 0, .2f, -.28f, .07f}, {.8f, 0, .14f, -.16f, .05f}, {1.4f, 0, .2f, .14f, .01f}},
                  edge.Wing(berserker ? "sao" : "sla"));
    });
    const Mesh talon = Built([&](Mesh& mesh) {
        mesh.Wing({{-.06f, 0, .12f, -.22f, .06f}, {.4f, 0, .06f, -.22f, .05f}, {.98f, 0, -.22f, -.28f, .01f}}, edge.Wing(berserker ? "ao" : "sa"));
    });
    const Mesh cowl = Built([&](Mesh& mesh) {
        mesh.Wing({{-.14f, .02f, .34f, -.84f, .03f}, {-.02f, .09f, .36f, -.8f, .03f}, {.16f, -.04f, .16f, -.6f, .02f}}, livery.Wing("am"));
    });
    addPart("Blade", blade, {{.16f, .05f, .36f}, {0, 60, 0}}, {{.3f, .08f, .2f}, {0, -34, 6}});
    addPart("Talon", talon, {{.16f, -.02f, -.3f}, {0, 46, 0}}, {{.28f, 0, -.48f}, {0, 32, -6}});
    addPart("Cowl", cowl, {{.14f, .14f, -.05f}, {0, 0, 0}}, {{.36f, .16f, -.1f}, {0, 10, 24}});
    AddMounts(root, {.nose = {0, 0, 1.4f}, .gun = {.45f, 0, .6f}, .missile = {.4f, -.06f, .1f}, .engines = {{.2f, 0, -1.18f}}});
    return root;
}

}  // namespace

std::vector<Node> MakeFighters() {
    return {MakeKestrel(), MakeSwift(), MakeBastion(), MakeManta(), MakeHalo(), MakeTrident(), MakeWraith(), MakeWraithGhost(), MakeBanshee(false), MakeBanshee(true)};
}

}  // namespace Art
