// The player's fighters: light grey hulls, each with an outline and an accent colour of its own.
//   Fighter01 Kestrel   a delta with twin fins          Fighter05 Halo     a needle in a ring wing
//   Fighter02 Swift     wings swept forward             Fighter06 Trident  three prongs
//   Fighter03 Bastion   two hulls and a broad wing      Fighter07 Wraith   a sickle with loose tips; its phantom: Fighter07Ghost
//   Fighter04 Manta     a ray with a long tail          Fighter08 Banshee  folded blades; spread ones: Fighter08Berserker
#include "Models.hpp"
#include "Parts.hpp"

namespace Art {

using glm::vec3;

namespace {

Livery PlayerLivery(uint32_t accent, uint32_t glass = 0x2a8fd0) {
    return {.hull = Rgb(0xadb7ca), .accent = Rgb(accent), .dark = Rgb(0x39435a), .glass = Rgb(glass), .lamp = Rgb(0x9fe8ff, 1)};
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
    root.AddPoints("Drone", {2.1f, 0, -.35f});
    const vec3 pets[] = {{1.1f, .2f, -1.3f}, {1.8f, .2f, -1.1f}, {2.4f, .2f, -.6f}, {.55f, .2f, -1.8f}};
    for (int i = 0; i < 4; i++) root.AddPoints("Pet" + std::to_string(i + 1), pets[i]);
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
    Node root{.name = "Fighter01"};
    root.Add(hull);
    AddMounts(root, {.nose = {0, 0, 1.45f}, .gun = {.84f, 0, .45f}, .missile = {.6f, -.1f, .1f}, .engines = {{.34f, .02f, -1.05f}}});
    return root;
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
    Node root{.name = "Fighter02"};
    root.Add(hull);
    AddMounts(root, {.nose = {0, 0, 1.5f}, .gun = {.55f, 0, .58f}, .missile = {.85f, -.08f, .35f}, .engines = {{0, .04f, -1.28f}}});
    return root;
}

Node MakeBastion() {
    const Livery livery = PlayerLivery(0xf2a81d);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{.78f, 0, .06f, .05f, .04f}, {.62f, 0, .17f, .14f, .1f}, {.15f, .02f, .24f, .22f, .13f}, {-.35f, .02f, .22f, .18f, .12f}, {-.62f, .02f, .08f, .06f, .05f}},
              livery.Body("alms"));
    AddCanopy(mesh, livery, {0, .19f, .22f}, .62f, .14f, .14f);
    mesh.Wing({{-.7f, .1f, -1.0f, -1.28f, .04f}, {0, .1f, -.96f, -1.28f, .05f}, {.7f, .1f, -1.0f, -1.28f, .04f}}, livery.Wing("m"));
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing(
            {{.1f, .04f, .32f, -.3f, .1f}, {.7f, .03f, .28f, -.3f, .1f}, {1.0f, .01f, .24f, -.3f, .08f}, {1.2f, 0, .2f, -.3f, .06f}, {1.42f, 0, .04f, -.26f, .03f}},
            livery.Wing("slal"));
        right.Loft(Sections::crate,
                   {{1.12f, 0, .07f, .06f, .05f, .7f},
                    {1.0f, 0, .14f, .13f, .1f, .7f},
                    {.3f, .01f, .17f, .17f, .12f, .7f},
                    {-.45f, .01f, .15f, .15f, .11f, .7f},
                    {-1.05f, .02f, .09f, .1f, .07f, .7f},
                    {-1.3f, .03f, .06f, .07f, .05f, .7f}},
                   livery.Body("alsla"));
        right.Wing({{.7f, .1f, -.95f, -1.3f, .03f}, {.82f, .5f, -1.14f, -1.4f, .012f}}, livery.Wing("a"));
        AddEngine(right, livery, {{.36f, 0, -.62f}, .1f, .45f});
        AddBarrel(right, livery, {.62f, .02f, 1.4f}, .5f, .035f);
        AddBarrel(right, livery, {.78f, .02f, 1.4f}, .5f, .035f);
    });
    Node root{.name = "Fighter03"};
    root.Add(hull);
    AddMounts(root, {.nose = {0, 0, .85f}, .gun = {.7f, 0, 1.42f}, .missile = {1.12f, -.08f, .2f}, .engines = {{.36f, 0, -.65f}}});
    return root;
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
        right.Sweep({{{.24f, .02f, .82f}, .08f, .07f}, {{.36f, .02f, 1.12f}, .06f, .05f}, {{.28f, .02f, 1.4f}, .012f, .012f}}, livery.Wing("la"));
        right.Wing({{.16f, .14f, -.42f, -.8f, .03f}, {.34f, .4f, -.7f, -.96f, .012f}}, livery.Wing("a"));
        AddEngine(right, livery, {{.36f, .06f, -.84f}, .11f, .4f});
    });
    Node root{.name = "Fighter04"};
    root.Add(hull);
    AddMounts(root, {.nose = {0, 0, .95f}, .gun = {.3f, 0, 1.42f}, .missile = {.8f, -.06f, .42f}, .engines = {{.36f, .06f, -.86f}}});
    return root;
}

// A level hoop with flat corners.
std::vector<Joint> Hoop(vec3 middle, float radius, int corners, float width, float height) {
    std::vector<Joint> joints;
    for (int i = 0; i < corners; i++) {
        const float angle = (float(i) + .5f) * glm::radians(360.0f) / float(corners);
        joints.push_back({middle + vec3(std::sin(angle), 0, std::cos(angle)) * radius, width, height});
    }
    return joints;
}

Node MakeHalo() {
    const Livery livery = PlayerLivery(0x18c3cf, 0xff8a5c);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{1.55f, 0, .015f, .01f, .01f}, {1.0f, 0, .1f, .1f, .07f}, {.3f, .01f, .17f, .17f, .12f}, {-.5f, .01f, .2f, .18f, .13f}, {-1.05f, .01f, .13f, .12f, .09f}},
              livery.Body("alms"));
    AddCanopy(mesh, livery, {0, .13f, .5f}, .75f, .09f, .12f);
    AddEngine(mesh, livery, {{0, .02f, -1.28f}, .16f, .6f});
    const std::vector<Joint> ring = Hoop({0, .02f, -.12f}, 1.12f, 12, .13f, .08f);
    mesh.Sweep(ring, livery.Wing("mlallmmlallm"), true);
    AddBoth(mesh, [&](Mesh& right) {
        right.Wing({{.1f, .02f, .2f, -.4f, .07f}, {1.06f, .02f, -.02f, -.3f, .05f}}, livery.Wing("s"));
        right.Wing({{1.08f, .05f, .2f, -.5f, .04f}, {1.3f, .34f, -.28f, -.62f, .012f}}, livery.Wing("a"));
        AddBarrel(right, livery, {.62f, .02f, 1.1f}, .4f, .035f);
    });
    Node root{.name = "Fighter05"};
    root.Add(hull);
    AddMounts(root, {.nose = {0, 0, 1.55f}, .gun = {.62f, 0, 1.12f}, .missile = {1.1f, -.06f, .3f}, .engines = {{0, .02f, -1.3f}}});
    return root;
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
    Node root{.name = "Fighter06"};
    root.Add(hull);
    AddMounts(root, {.nose = {0, 0, .98f}, .gun = {.84f, 0, 1.48f}, .missile = {.3f, -.02f, .75f}, .engines = {{.45f, .02f, -1.04f}}});
    return root;
}

Node MakeWraith() {
    const Livery livery = PlayerLivery(0x8a5cf0, 0xd8c4ff);
    Node hull{.name = "Hull"};
    Mesh& mesh = hull.mesh;
    mesh.Loft(Sections::hull,
              {{1.3f, 0, .015f, .01f, .01f}, {.9f, 0, .12f, .1f, .07f}, {.3f, .01f, .2f, .17f, .11f}, {-.3f, .01f, .16f, .14f, .1f}, {-.75f, .01f, .06f, .05f, .04f}},
              livery.Body("alms"));
    AddCanopy(mesh, livery, {0, .12f, .42f}, .8f, .1f, .11f);
    AddBoth(mesh, [&](Mesh& right) {
        right.Sweep({{{.08f, .02f, .5f}, .2f, .1f},
                     {{.5f, .02f, .42f}, .17f, .09f},
                     {{.86f, .03f, .1f}, .14f, .07f},
                     {{1.04f, .04f, -.34f}, .1f, .05f},
                     {{1.06f, .05f, -.62f}, .05f, .03f}},
                    livery.Wing("slal"));
        right.Sweep({{{1.1f, .06f, -.62f}, .05f, .03f}, {{1.12f, .06f, -.8f}, .09f, .04f}, {{1.02f, .06f, -1.35f}, .01f, .01f}}, livery.Wing("a"));
        right.Wing({{.08f, .08f, -.35f, -.75f, .04f}, {.42f, .2f, -.98f, -1.3f, .012f}}, livery.Wing("a"));
        AddEngine(right, livery, {{.26f, 0, -.62f}, .1f, .75f});
        AddBarrel(right, livery, {.5f, .0f, .85f}, .4f, .03f);
    });
    Node root{.name = "Fighter07"};
    root.Add(hull);
    AddMounts(root, {.nose = {0, 0, 1.3f}, .gun = {.5f, 0, .88f}, .missile = {.86f, -.04f, .3f}, .engines = {{.26f, 0, -.64f}}});
    return root;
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
// give each part's place in the other form: an animation moves between the two.
Node MakeBanshee(bool berserker) {
    Livery livery = PlayerLivery(0xd01f3c, 0xffd36b);
    livery.hull = Rgb(0x8f99ae);
    const Paint rage = Rgb(0xff3b4e, 1);
    Node root{.name = berserker ? "Fighter08Berserker" : "Fighter08"};

    Node& hull = root.Add({.name = "Hull"});
    hull.mesh.Loft(
        Sections::hull,
        {{1.35f, 0, .015f, .01f, .01f}, {.95f, 0, .12f, .1f, .07f}, {.3f, .01f, .18f, .14f, .11f}, {-.5f, .01f, .2f, .14f, .12f}, {-1.0f, .01f, .13f, .1f, .09f}},
        livery.Body("alms"));
    AddCanopy(hull.mesh, livery, {0, .1f, .68f}, .6f, .09f, .11f);
    hull.mesh.Loft(Sections::diamond, {{.25f, .12f, .03f, .05f, .02f}, {-.1f, .13f, .13f, .1f, .02f}, {-.75f, .12f, .03f, .05f, .02f}}, Plain(rage));
    AddBoth(hull.mesh, [&](Mesh& right) { AddEngine(right, livery, {{.2f, 0, -1.12f}, .12f, .6f}); });

    const auto addPart = [&](const std::string& name, const Mesh& right, const Pose& folded, const Pose& spread) {
        const Pose &here = berserker ? spread : folded, &other = berserker ? folded : spread;
        AddPair(root, name, here.pos, right, here.euler);
        root.AddPoint(name + "LeftOther", other.pos * vec3(-1, 1, 1), other.euler * vec3(1, -1, -1));
        root.AddPoint(name + "RightOther", other.pos, other.euler);
    };
    // Blades are built pointing forward from their hinge.
    const Mesh blade = Built([&](Mesh& mesh) {
        mesh.Sweep({{{0, 0, -.12f}, .09f, .07f}, {{.03f, 0, .15f}, .17f, .09f}, {{.12f, 0, .7f}, .16f, .06f}, {{-.06f, 0, 1.4f}, .01f, .01f}}, livery.Wing("msla"));
    });
    const Mesh talon = Built([&](Mesh& mesh) {
        mesh.Sweep({{{0, 0, -.1f}, .06f, .05f}, {{.02f, 0, .15f}, .12f, .07f}, {{.1f, 0, .5f}, .1f, .05f}, {{-.04f, 0, .95f}, .01f, .01f}}, livery.Wing("maa"));
    });
    const Mesh cowl = Built([&](Mesh& mesh) {
        mesh.Loft(Sections::hull, {{.38f, 0, .03f, .03f, .02f}, {.15f, 0, .12f, .1f, .03f}, {-.5f, 0, .12f, .1f, .03f}, {-.85f, 0, .03f, .03f, .02f}},
                  livery.Body("sas"));
    });
    addPart("Blade", blade, {{.26f, .04f, .3f}, {0, 158, 0}}, {{.34f, .06f, .2f}, {0, 62, -8}});
    addPart("Talon", talon, {{.22f, -.04f, -.35f}, {0, 150, 0}}, {{.32f, -.02f, -.5f}, {0, 118, 6}});
    addPart("Cowl", cowl, {{.09f, .14f, -.05f}, {0, 0, 0}}, {{.3f, .12f, -.08f}, {0, 12, -30}});
    AddMounts(root, {.nose = {0, 0, 1.35f}, .gun = {.45f, 0, .6f}, .missile = {.4f, -.06f, .1f}, .engines = {{.2f, 0, -1.15f}}});
    return root;
}

}  // namespace

std::vector<Node> MakeFighters() {
    return {MakeKestrel(), MakeSwift(), MakeBastion(), MakeManta(), MakeHalo(), MakeTrident(), MakeWraith(), MakeWraithGhost(), MakeBanshee(false), MakeBanshee(true)};
}

}  // namespace Art
