// Enemies on land and water, warm grey with orange marks. Their origin lies on the ground. Turrets turn on their own
// node, and "Wreck" takes the place of the whole unit.
//   turrets: GunTurret, MissileTurret, FlakTower, Beacon   vehicles: Tank, RocketTruck, Hauler   boats: PatrolBoat, Frigate   walker: Crab
#include <cmath>

#include "Models.hpp"
#include "Parts.hpp"

namespace Art {

using glm::vec3;

namespace {

const Livery livery{.hull = Rgb(0xa8a48f), .accent = Rgb(0xf0672c), .dark = Rgb(0x3a3b3f), .glass = Rgb(0xff5040, 1), .lamp = Rgb(0xff6a3a, 1)};

// An octagonal mount of concrete with a coloured rim.
void AddMount(Mesh& mesh, float radius, float height) {
    mesh.Lathe({{0, height}, {radius * .78f, height}, {radius * .84f, height * .9f}, {radius, height * .35f}, {radius * 1.05f, 0}}, 8, [](int part, int side) {
        return part == 0 ? livery.Tone('s') : part == 1 ? livery.accent : livery.hull * (side % 2 ? .95f : .82f);
    });
}

Node MakeGunTurret() {
    Node root{.name = "GunTurret"};
    AddMount(root.Add({.name = "Base"}).mesh, .95f, .3f);
    Node& turret = root.Add({.name = "Turret", .pos = {0, .3f, 0}});
    turret.mesh.Slab({{-.42f, .4f}, {.42f, .4f}, {.52f, .1f}, {.42f, -.55f}, {-.42f, -.55f}, {-.52f, .1f}}, 0, .4f, .12f, livery.Plate());
    AddLamp(turret.mesh, livery.glass, {0, .4f, -.2f}, .3f, .08f, .06f);
    AddBoth(turret.mesh, [](Mesh& right) { AddBarrel(right, livery, {.22f, .2f, 1.3f}, 1.0f, .09f); });
    turret.AddPoints("Gun", {.22f, .2f, 1.35f});
    AddWreck(root, 1.2f);
    root.AddPoint("HpAnchor", {0, .5f, -1.2f});
    return root;
}

Node MakeMissileTurret() {
    Node root{.name = "MissileTurret"};
    Mesh& base = root.Add({.name = "Base"}).mesh;
    base.Slab({{-.85f, .6f}, {-.6f, .85f}, {.6f, .85f}, {.85f, .6f}, {.85f, -.6f}, {.6f, -.85f}, {-.6f, -.85f}, {-.85f, -.6f}}, 0, .3f, .1f, livery.Plate());
    Node& turret = root.Add({.name = "Turret", .pos = {0, .3f, 0}});
    turret.mesh.Loft(Sections::crate, {{.3f, .2f, .16f, .22f, .2f}, {-.4f, .2f, .2f, .26f, .2f}}, livery.Body("a"));
    AddBoth(turret.mesh, [](Mesh& right) {
        right.Slab({{.24f, .5f}, {.78f, .5f}, {.78f, -.5f}, {.24f, -.5f}}, .08f, .5f, .05f, livery.Plate(livery.Tone('m')));
        for (float x : {.38f, .64f})
            right.Loft(Sections::barrel, {{.78f, .3f, .01f, .01f, .01f, x}, {.56f, .3f, .1f, .1f, .1f, x}, {.4f, .3f, .1f, .1f, .1f, x}}, Plain(livery.accent));
        right.Slab({{.3f, -.05f}, {.72f, -.05f}, {.72f, -.2f}, {.3f, -.2f}}, .4f, .52f, .01f, livery.Plate(livery.accent));
    });
    turret.AddPoints("Missile", {.51f, .3f, .85f});
    AddWreck(root, 1.1f);
    root.AddPoint("HpAnchor", {0, .5f, -1.1f});
    return root;
}

Node MakeFlakTower() {
    Node root{.name = "FlakTower"};
    Mesh& base = root.Add({.name = "Base"}).mesh;
    base.Lathe({{0, .95f}, {.6f, .95f}, {.68f, .85f}, {.72f, .3f}, {1.0f, 0}}, 6, [](int part, int side) {
        return part == 0 ? livery.Tone('s') : part == 1 ? livery.accent : livery.hull * (side % 2 ? .95f : .8f);
    });
    Node& turret = root.Add({.name = "Turret", .pos = {0, .95f, 0}});
    turret.mesh.Lathe({{0, .3f}, {.24f, .3f}, {.36f, 0}}, 6, [](int part, int) { return part == 0 ? livery.hull : livery.Tone('m'); });
    AddBoth(turret.mesh, [](Mesh& right) {
        for (float x : {.12f, .32f}) AddBarrel(right, livery, {x, .15f, x < .2f ? 1.15f : 1.0f}, .95f, .055f);
    });
    turret.AddPoints("Gun", {.22f, .15f, 1.15f});
    Node& radar = root.Add({.name = "Radar", .pos = {0, 1.25f, -.1f}});
    radar.mesh.Sweep({{{-.5f, .12f, .1f}, .03f, .1f}, {{0, .12f, -.06f}, .05f, .14f}, {{.5f, .12f, .1f}, .03f, .1f}}, livery.Wing("a"));
    AddWreck(root, 1.1f);
    root.AddPoint("HpAnchor", {0, .8f, -1.2f});
    return root;
}

Node MakeTank() {
    Node root{.name = "Tank"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{-.5f, 1.05f}, {.5f, 1.05f}, {.62f, .8f}, {.62f, -.95f}, {.5f, -1.1f}, {-.5f, -1.1f}, {-.62f, -.95f}, {-.62f, .8f}}, .18f, .5f, .12f,
              livery.Plate(livery.Tone('m')));
    AddBoth(hull, [](Mesh& right) {
        right.Slab({{.54f, 1.1f}, {.86f, 1.1f}, {.86f, -1.12f}, {.54f, -1.12f}}, 0, .38f, .08f, livery.Plate(livery.dark * 1.1f));
        right.Slab({{.56f, .7f}, {.9f, .7f}, {.9f, -.6f}, {.56f, -.6f}}, .3f, .46f, .05f, livery.Plate(livery.hull));
        right.Box({.3f, .52f, -.85f}, {.3f, .06f, .3f}, Plain(livery.dark));
    });
    root.Add({.name = "Cleats", .pos = {0, .38f, 0}, .mesh = Built([](Mesh& mesh) {  // of its tracks: they move on by one cleat, again and again
                                                         for (int i = 0; i < 13; i++)
                                                             AddBoth(mesh, [i](Mesh& right) {
                                                                 right.Box({.7f, 0, .16f * float(i - 7)}, {.32f, .03f, .07f}, Plain(livery.dark * 2.1f));
                                                             });
                                                     })});
    Node& turret = root.Add({.name = "Turret", .pos = {0, .5f, -.05f}});
    turret.mesh.Slab({{-.3f, .5f}, {.3f, .5f}, {.46f, .15f}, {.4f, -.5f}, {-.4f, -.5f}, {-.46f, .15f}}, 0, .32f, .1f, livery.Plate());
    turret.mesh.Slab({{-.2f, -.16f}, {.2f, -.16f}, {.2f, -.36f}, {-.2f, -.36f}}, .25f, .38f, .03f, livery.Plate(livery.accent));
    AddBarrel(turret.mesh, livery, {0, .17f, 1.5f}, 1.1f, .09f);
    turret.AddPoint("GunCenter", {0, .17f, 1.55f});
    AddWreck(root, 1.3f);
    root.AddPoint("HpAnchor", {0, .6f, -1.4f});
    return root;
}

Node MakeRocketTruck() {
    Node root{.name = "RocketTruck"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{-.5f, 1.35f}, {.5f, 1.35f}, {.5f, .75f}, {-.5f, .75f}}, .2f, .72f, .12f, livery.Plate());
    hull.Slab({{-.4f, 1.2f}, {.4f, 1.2f}, {.4f, 1.05f}, {-.4f, 1.05f}}, .6f, .74f, .02f, livery.Plate(livery.dark));
    hull.Slab({{-.46f, .72f}, {.46f, .72f}, {.46f, -1.35f}, {-.46f, -1.35f}}, .2f, .4f, .04f, livery.Plate(livery.Tone('s')));
    AddBoth(hull, [](Mesh& right) {
        for (float z : {1.0f, -.15f, -.6f, -1.05f})
            right.Slab({{.42f, z + .2f}, {.62f, z + .2f}, {.62f, z - .2f}, {.42f, z - .2f}}, 0, .38f, .1f, livery.Plate(livery.dark));
    });
    Node& rack = root.Add({.name = "Rack", .pos = {0, .45f, -.55f}, .euler = {-12, 0, 0}});
    rack.mesh.Box({0, .16f, -.05f}, {1.0f, .26f, 1.3f}, livery.Plate(livery.Tone('m')));
    for (int i = 0; i < 4; i++) {
        const float x = -.36f + .24f * float(i);
        rack.mesh.Loft(Sections::barrel, {{.98f, .32f, .01f, .01f, .01f, x}, {.72f, .32f, .09f, .09f, .09f, x}, {-.68f, .32f, .09f, .09f, .09f, x}},
                       [](int part, int side) { return part == 0 ? livery.accent : livery.hull * (side == 0 ? 1 : .8f); });
    }
    rack.AddPoints("Missile", {.24f, .32f, 1.0f});
    AddWreck(root, 1.4f);
    root.AddPoint("HpAnchor", {0, .6f, -1.6f});
    return root;
}

// A boat's hull with a sharp bow and a flat deck.
void AddBoatHull(Mesh& mesh, float length, float width, float height) {
    const float l = length / 2, w = width / 2;
    mesh.Slab(
        {{0, l}, {w * .62f, l * .55f}, {w, l * .05f}, {w * .92f, -l * .9f}, {w * .7f, -l}, {-w * .7f, -l}, {-w * .92f, -l * .9f}, {-w, l * .05f}, {-w * .62f, l * .55f}},
        -.05f, height, .1f, [](int, int side) { return side == 0   ? livery.Tone('s')
                                                       : side == 1 ? livery.accent
                                                                   : livery.hull; });
}

// What a boat of that length leaves behind it: foam from its bow, and from its screw.
Mesh MakeWake(float length) {
    const Painter foam = Plain(Rgb(0xa9d6d2, .3f));
    const float bow = length * .3f, end = -length * 1.15f;
    Mesh wake;
    AddBoth(wake, [&](Mesh& right) { right.Sweep({{{.3f, 0, bow}, .03f, .01f}, {{length * .28f, 0, -length * .4f}, .09f, .01f}, {{length * .5f, 0, end}, .01f, .01f}}, foam); });
    wake.Sweep({{{0, 0, -length * .45f}, .22f, .01f}, {{0, 0, -length * .8f}, .13f, .01f}, {{0, 0, end}, .01f, .01f}}, foam);
    return wake;
}

Node MakePatrolBoat() {
    Node root{.name = "PatrolBoat"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    AddBoatHull(hull, 3.0f, 1.0f, .35f);
    hull.Slab({{-.2f, .3f}, {.2f, .3f}, {.32f, .05f}, {.3f, -.75f}, {-.3f, -.75f}, {-.32f, .05f}}, .3f, .68f, .12f, livery.Plate());
    hull.Slab({{-.2f, .24f}, {.2f, .24f}, {.26f, .08f}, {-.26f, .08f}}, .6f, .7f, .02f, livery.Plate(livery.dark));
    hull.Slab({{-.3f, -1.0f}, {.3f, -1.0f}, {.3f, -1.35f}, {-.3f, -1.35f}}, .3f, .5f, .05f, livery.Plate(livery.dark));
    Node& turret = root.Add({.name = "Turret", .pos = {0, .35f, .68f}});
    turret.mesh.Lathe({{0, .24f}, {.16f, .24f}, {.25f, 0}}, 6, [](int part, int) { return part == 0 ? livery.accent : livery.hull; });
    AddBarrel(turret.mesh, livery, {0, .12f, .7f}, .55f, .06f);
    turret.AddPoint("GunCenter", {0, .12f, .75f});
    root.Add({.name = "Wake", .pos = {0, .03f, 0}, .mesh = MakeWake(3)});
    AddWreck(root, 1.5f);
    root.AddPoint("HpAnchor", {0, .6f, -1.7f});
    return root;
}

Node MakeFrigate() {
    Node root{.name = "Frigate"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    AddBoatHull(hull, 5.6f, 1.5f, .45f);
    hull.Slab({{-.3f, .8f}, {.3f, .8f}, {.48f, .4f}, {.48f, -.9f}, {-.48f, -.9f}, {-.48f, .4f}}, .4f, .8f, .1f, livery.Plate(livery.Tone('m')));
    hull.Slab({{-.22f, .62f}, {.22f, .62f}, {.34f, .3f}, {.3f, -.2f}, {-.3f, -.2f}, {-.34f, .3f}}, .75f, 1.15f, .1f, livery.Plate());
    hull.Slab({{-.22f, .56f}, {.22f, .56f}, {.3f, .36f}, {-.3f, .36f}}, 1.0f, 1.17f, .02f, livery.Plate(livery.dark));
    hull.Slab({{-.18f, -.4f}, {.18f, -.4f}, {.18f, -.75f}, {-.18f, -.75f}}, .75f, 1.2f, .08f, livery.Plate(livery.accent));
    AddBoth(hull, [](Mesh& right) { right.Box({.5f, .5f, -1.25f}, {.16f, .16f, .5f}, livery.Plate(livery.accent)); });
    const Mesh gun = Built([](Mesh& mesh) {
        mesh.Slab({{-.24f, .28f}, {.24f, .28f}, {.32f, 0}, {.26f, -.32f}, {-.26f, -.32f}, {-.32f, 0}}, 0, .28f, .08f, livery.Plate());
        for (float x : {-.11f, .11f}) AddBarrel(mesh, livery, {x, .14f, .9f}, .7f, .06f);
    });
    const auto addTurret = [&](const std::string& name, vec3 at, float yaw) {
        Node& turret = root.Add({.name = name, .pos = at, .euler = {0, yaw, 0}, .mesh = gun});
        turret.AddPoint(name + "Gun", {0, .14f, .95f});
    };
    addTurret("TurretFront", {0, .45f, 1.5f}, 0);
    addTurret("TurretBack", {0, .45f, -1.75f}, 180);
    AddWreck(root, 2.4f);
    root.AddPoint("HpAnchor", {0, .9f, -3.0f});
    return root;
}

// Four legs of three bones. A leg lies in the plane of its hip's z axis; bones are siblings, so that each can be
// shown alone, and turn about their joints. In rest no bone is turned against its hip.
constexpr vec3 knee{0, .62f, .75f}, ankle{0, -.62f, 1.45f};

void AddLeg(Node& root, const std::string& where, vec3 hip, float yaw) {
    const glm::mat4 turned = Placed(hip, {0, yaw, 0});
    const auto add = [&](const std::string& bone, vec3 joint, const Mesh& mesh) {
        root.Add({.name = bone + where, .pos = vec3(turned * glm::vec4(joint, 1)), .euler = {0, yaw, 0}, .mesh = mesh});
    };
    add("Hip", vec3(0), Built([](Mesh& mesh) { mesh.Lathe({{0, .2f}, {.2f, .16f}, {.26f, -.05f}, {.16f, -.2f}}, 6, livery.Plate(livery.dark)); }));
    add("Thigh", vec3(0), Built([](Mesh& mesh) { mesh.Sweep({{{0, 0, .05f}, .12f, .12f}, {knee * .55f, .2f, .17f}, {knee, .13f, .14f}}, livery.Wing("ml")); }));
    const vec3 shin = ankle - knee;
    add("Shin", knee, Built([&](Mesh& mesh) { mesh.Sweep({{{0, .12f, -.06f}, .1f, .12f}, {shin * .25f, .19f, .17f}, {shin, .07f, .07f}}, livery.Wing("al")); }));
    add("Foot", ankle, Built([](Mesh& mesh) {
            mesh.Lathe({{.07f, .05f}, {.14f, -.12f}, {.3f, -.3f}, {.3f, -.34f}}, 6, [](int part, int) { return part == 2 ? livery.dark : livery.Tone('s'); });
        }));
    root.AddPoint("Rest" + where, vec3(turned * glm::vec4(ankle, 1)));
    root.AddPoint("Pole" + where, vec3(turned * glm::vec4(knee + vec3(0, 2, .5f), 1)));
}

Node MakeCrab() {
    Node root{.name = "Crab"};
    const vec3 body(0, .95f, 0);
    Mesh& hull = root.Add({.name = "Body", .pos = body}).mesh;
    hull.Slab({{-.5f, .95f}, {.5f, .95f}, {.95f, .45f}, {.95f, -.5f}, {.55f, -.95f}, {-.55f, -.95f}, {-.95f, -.5f}, {-.95f, .45f}}, -.22f, .3f, .2f, livery.Plate());
    hull.Slab({{-.35f, -.45f}, {.35f, -.45f}, {.3f, -.8f}, {-.3f, -.8f}}, .2f, .36f, .04f, livery.Plate(livery.dark));
    AddBoth(hull, [](Mesh& right) {
        AddLamp(right, livery.glass, {.25f, .2f, .88f}, .2f, .08f, .07f);
        right.Slab({{.5f, .3f}, {.72f, .2f}, {.72f, -.4f}, {.5f, -.45f}}, .2f, .35f, .03f, livery.Plate(livery.accent));
    });
    for (const auto& [where, x, z] :
         {std::tuple("FrontLeft", -1.0f, 1.0f), std::tuple("FrontRight", 1.0f, 1.0f), std::tuple("BackLeft", -1.0f, -1.0f), std::tuple("BackRight", 1.0f, -1.0f)})
        AddLeg(root, where, body + vec3(.72f * x, 0, .55f * z), glm::degrees(std::atan2(x, z * .8f)));
    Node& turret = root.Add({.name = "Turret", .pos = body + vec3(0, .3f, 0)});
    turret.mesh.Lathe({{0, .34f}, {.24f, .32f}, {.42f, .1f}, {.44f, 0}}, 8, [](int part, int) {
        return part == 0 ? livery.accent : part == 1 ? livery.hull : livery.Tone('s');
    });
    for (float x : {-.16f, .16f}) AddBarrel(turret.mesh, livery, {x, .16f, 1.3f}, 1.0f, .08f);
    turret.AddPoints("Gun", {.16f, .16f, 1.35f});
    // Its claws turn with the turret, about the same axis.
    root.Add({.name = "Claws",
              .pos = body,
              .mesh = Built([](Mesh& mesh) {
                  AddBoth(mesh, [](Mesh& right) {
                      right.Sweep({{{.5f, .05f, .7f}, .13f, .12f}, {{.95f, .12f, 1.05f}, .12f, .12f}, {{.85f, .1f, 1.45f}, .16f, .13f}}, livery.Wing("ml"));
                      right.Sweep({{{.95f, .1f, 1.45f}, .13f, .1f}, {{1.02f, .1f, 1.85f}, .1f, .08f}, {{.72f, .08f, 2.2f}, .01f, .01f}}, livery.Wing("a"));
                      right.Sweep({{{.76f, .1f, 1.45f}, .1f, .09f}, {{.62f, .1f, 1.78f}, .07f, .06f}, {{.62f, .08f, 2.08f}, .01f, .01f}}, livery.Wing("l"));
                  });
              })});
    // What lifts a leg: a cylinder, and the rod that comes out of it. Both lie along z.
    root.Add({.name = "Piston", .mesh = Built([](Mesh& mesh) {
                                    mesh.Loft(Sections::barrel, {{-.04f, 0, .1f, .1f, .1f}, {.46f, 0, .09f, .09f, .09f}}, Plain(livery.accent));
                                })});
    root.Add({.name = "Rod", .mesh = Built([](Mesh& mesh) {
                                 mesh.Loft(Sections::barrel, {{0, 0, .045f, .045f, .045f}, {.8f, 0, .045f, .045f, .045f}}, Plain(Rgb(0xe8ecf0)));
                             })});
    AddWreck(root, 1.7f);
    root.AddPoint("HpAnchor", {0, 1.3f, -1.4f});
    return root;
}

// A pair of wheels on each side.
void AddWheels(Mesh& mesh, std::initializer_list<float> places) {
    AddBoth(mesh, [&](Mesh& right) {
        for (float z : places) right.Slab({{.42f, z + .2f}, {.62f, z + .2f}, {.62f, z - .2f}, {.42f, z - .2f}}, 0, .38f, .1f, livery.Plate(livery.dark));
    });
}

// A road train: a cab with a turret, a wagon with crates and one with a rocket under a net.
Node MakeHauler() {
    Node root{.name = "Hauler"};
    Mesh& cab = root.Add({.name = "Hull"}).mesh;
    cab.Slab({{-.42f, 1.2f}, {.42f, 1.2f}, {.56f, .95f}, {.56f, .2f}, {-.56f, .2f}, {-.56f, .95f}}, .2f, .78f, .14f, livery.Plate());
    cab.Slab({{-.4f, 1.06f}, {.4f, 1.06f}, {.44f, .84f}, {-.44f, .84f}}, .66f, .81f, .02f, livery.Plate(livery.dark));
    cab.Slab({{-.5f, .2f}, {.5f, .2f}, {.5f, -1.0f}, {-.5f, -1.0f}}, .2f, .5f, .05f, livery.Plate(livery.Tone('m')));
    cab.Slab({{-.56f, 1.42f}, {.56f, 1.42f}, {.62f, 1.2f}, {-.62f, 1.2f}}, .1f, .4f, .05f, livery.Plate(livery.accent));
    AddWheels(cab, {.8f, -.25f, -.72f});
    AddBoth(cab, [](Mesh& right) { AddLamp(right, livery.glass, {.34f, .42f, 1.36f}, .2f, .09f, .05f); });
    Node& turret = root.Add({.name = "Turret", .pos = {0, .5f, -.42f}});
    turret.mesh.Lathe({{0, .36f}, {.22f, .36f}, {.38f, .12f}, {.4f, 0}}, 8, [](int part, int) {
        return part == 0 ? livery.accent : part == 1 ? livery.hull : livery.Tone('s');
    });
    for (float x : {-.13f, .13f}) AddBarrel(turret.mesh, livery, {x, .2f, 1.0f}, .75f, .06f);
    turret.AddPoint("GunCenter", {0, .2f, 1.05f});

    const auto bed = [](Mesh& mesh) {
        mesh.Slab({{-.52f, .95f}, {.52f, .95f}, {.52f, -.95f}, {-.52f, -.95f}}, .2f, .42f, .05f, livery.Plate(livery.Tone('s')));
        mesh.Box({0, .28f, 1.12f}, {.12f, .1f, .4f}, Plain(livery.dark));
        AddWheels(mesh, {.45f, -.1f, -.65f});
    };
    AddBreakable(root, "WagonFront", {0, 0, -2.25f}, Built([&](Mesh& mesh) {
                     bed(mesh);
                     const Paint wood = Rgb(0xb8823e), blue = Rgb(0x54748a);
                     const auto crate = [&](vec3 at, vec3 size, Paint paint) {
                         mesh.Box(at, size, livery.Plate(paint));
                         mesh.Box(at + vec3(0, size.y / 2, 0), {size.x, .03f, .07f}, Plain(paint * .6f));
                     };
                     crate({-.24f, .66f, .56f}, {.44f, .5f, .6f}, wood);
                     crate({.25f, .6f, .6f}, {.42f, .38f, .5f}, blue);
                     crate({.2f, .7f, -.08f}, {.56f, .58f, .62f}, wood * 1.12f);
                     crate({-.3f, .58f, -.06f}, {.3f, .34f, .5f}, livery.accent);
                     crate({-.05f, .64f, -.66f}, {.82f, .46f, .42f}, wood * .88f);
                 }),
                 .8f);
    AddBreakable(root, "WagonBack", {0, 0, -4.55f}, Built([&](Mesh& mesh) {
                     bed(mesh);
                     mesh.Loft(Sections::round,
                               {{1.25f, .66f, .01f, .01f, .01f},
                                {.85f, .66f, .22f, .22f, .22f},
                                {.45f, .66f, .27f, .27f, .27f},
                                {-.8f, .66f, .27f, .27f, .27f},
                                {-.95f, .66f, .2f, .2f, .2f}},
                               [](int part, int side) { return part < 2 ? livery.accent * (side % 2 ? 1.0f : .85f) : livery.hull * (side == 0 ? 1.2f : .9f); });
                     AddBoth(mesh, [](Mesh& right) { right.Wing({{.2f, .66f, -.5f, -.95f, .03f}, {.52f, .66f, -.78f, -1.05f, .01f}}, livery.Wing("a")); });
                     // The straps that hold it.
                     for (float z : {.3f, -.3f})
                         mesh.Sweep({{{-.48f, .42f, z}, .05f, .03f}, {{-.28f, .9f, z}, .05f, .03f}, {{.28f, .9f, z}, .05f, .03f}, {{.48f, .42f, z}, .05f, .03f}},
                                    Plain(livery.dark));
                 }),
                 .8f);
    root.Add({.name = "Wreck", .mesh = Built([&](Mesh& mesh) { mesh.Add(Wrecked(cab, .95f), Placed(vec3(0), {3, 4, -5}, {1, .6f, 1})); })});
    root.AddPoint("HpAnchor", {0, .8f, -5.8f});
    return root;
}

// A lamp on a tower. The cone of its light is a part of its own, for a see-through material.
Node MakeBeacon() {
    Node root{.name = "Beacon"};
    Mesh& base = root.Add({.name = "Base"}).mesh;
    AddMount(base, .86f, .24f);
    base.Lathe({{0, 1.2f}, {.44f, 1.2f}, {.46f, 1.1f}, {.5f, .85f}, {.55f, .6f}, {.62f, .24f}}, 8, [](int part, int side) {
        return part == 0 ? livery.dark : part == 1 || part == 3 ? livery.accent * (side % 2 ? 1.0f : .86f) : Rgb(0xe2dfd2) * (side % 2 ? 1.0f : .86f);
    });
    Node& turret = root.Add({.name = "Turret", .pos = {0, 1.2f, 0}});
    turret.mesh.Lathe({{0, .5f}, {.2f, .42f}, {.36f, .34f}, {.3f, .3f}}, 8, [](int part, int) { return part == 2 ? livery.dark : livery.accent; });
    turret.mesh.Lathe({{.27f, .32f}, {.27f, .04f}}, 8, [](int, int side) { return side % 4 == 0 ? Rgb(0xfff2b0, 1) : Rgb(0xffc24a, 1); });
    // A housing that hides the lamp but for the side to which it shines.
    turret.mesh.Slab({{-.34f, .12f}, {-.42f, -.2f}, {-.2f, -.46f}, {.2f, -.46f}, {.42f, -.2f}, {.34f, .12f}, {.2f, .0f}, {-.2f, .0f}}, 0, .44f, .08f, livery.Plate());
    turret.mesh.Loft(Sections::round, {{.62f, .2f, .3f, .26f, .22f}, {.2f, .2f, .2f, .18f, .16f}},
                     [](int part, int side) { return part == 0 && side != 3 ? livery.hull : Rgb(0xfff0a8, 1); });
    turret.AddPoint("GunCenter", {0, .2f, .7f});
    root.Add({.name = "Cone", .pos = {0, .2f, 0}, .mesh = Built([](Mesh& mesh) {
                                                      mesh.middle = {0, -9, 0};
                                                      const Paint light = Rgb(0xffe28a, 1);
                                                      const auto at = [](float degrees, float reach) {
                                                          return vec3(std::sin(glm::radians(degrees)) * reach, 0, std::cos(glm::radians(degrees)) * reach);
                                                      };
                                                      for (int i = -3; i < 3; i++)
                                                          mesh.Quad(at(4.5f * float(i), .5f), at(4.5f * float(i), 4.6f), at(4.5f * float(i + 1), 4.6f),
                                                                    at(4.5f * float(i + 1), .5f), light);
                                                  })});
    root.Add({.name = "Wreck", .mesh = Built([&](Mesh& mesh) { mesh.Add(Wrecked(base, .95f), Placed(vec3(0), {3, 4, -5}, {1, .55f, 1})); })});
    root.AddPoint("HpAnchor", {0, 1.3f, -1.2f});
    return root;
}

}  // namespace

std::vector<Node> MakeGroundUnits() {
    return {MakeGunTurret(),  MakeMissileTurret(), MakeFlakTower(), MakeTank(),   MakeRocketTruck(),
            MakePatrolBoat(), MakeFrigate(),       MakeCrab(),      MakeHauler(), MakeBeacon()};
}

}  // namespace Art
