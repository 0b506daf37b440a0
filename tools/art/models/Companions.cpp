// What flies with the player: drones, armour plates, satellite, shield and pets. Light grey and azure like the fighters' gear.
#include <cmath>

#include "Models.hpp"
#include "Parts.hpp"

namespace Art {

using glm::vec3;

namespace {

const Livery livery{.hull = Rgb(0xadb7ca), .accent = Rgb(0x2f9be8), .dark = Rgb(0x39435a), .glass = Rgb(0x7fe4ff, 1), .lamp = Rgb(0x9fe8ff, 1)};

Node MakeDroneVulcan() {
    Node root{.name = "DroneVulcan"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(Sections::hull, {{.36f, 0, .04f, .03f, .03f}, {.2f, 0, .13f, .11f, .08f}, {-.16f, 0, .14f, .12f, .08f}, {-.34f, 0, .08f, .07f, .05f}}, livery.Body("alm"));
    AddBoth(hull, [](Mesh& right) {
        right.Wing({{.1f, .02f, .12f, -.22f, .05f}, {.3f, 0, .02f, -.22f, .04f}, {.46f, .06f, -.16f, -.34f, .012f}}, livery.Wing("la"));
        right.Loft(Sections::barrel, {{.3f, -.01f, .06f, .06f, .05f, .28f}, {-.12f, -.01f, .07f, .07f, .05f, .28f}, {-.26f, -.01f, .04f, .04f, .03f, .28f}},
                   livery.Body("m"));
        AddBarrel(right, livery, {.28f, -.01f, .52f}, .24f, .035f);
    });
    AddLamp(hull, livery.lamp, {0, .03f, -.34f}, .1f, .07f, .03f);
    root.AddPoints("Gun", {.28f, 0, .55f});
    root.AddPoint("EngineCenter", {0, .02f, -.38f});
    return root;
}

Node MakeDroneBeam() {
    Node root{.name = "DroneBeam"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Lathe({{0, .16f}, {.12f, .1f}, {.2f, 0}, {.12f, -.1f}, {0, -.12f}}, 8, [](int part, int side) {
        return part == 0 ? livery.glass : part == 3 ? livery.dark : livery.hull * (side % 2 ? 1 : .84f);
    });
    AddBoth(hull, [](Mesh& right) {
        right.Sweep({{{.14f, 0, -.34f}, .03f, .03f}, {{.26f, 0, -.12f}, .08f, .07f}, {{.26f, 0, .2f}, .07f, .06f}, {{.12f, 0, .58f}, .012f, .012f}}, livery.Wing("mla"));
    });
    root.AddPoint("LaserCenter", {0, 0, .4f});
    root.AddPoint("GunCenter", {0, 0, .4f});
    root.AddPoint("EngineCenter", {0, 0, -.25f});
    return root;
}

Node MakeDroneRocket() {
    Node root{.name = "DroneRocket"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(Sections::crate, {{.26f, 0, .08f, .07f, .06f}, {.12f, 0, .14f, .13f, .08f}, {-.28f, 0, .14f, .13f, .08f}, {-.36f, 0, .08f, .08f, .06f}},
              livery.Body("alm"));
    AddBoth(hull, [](Mesh& right) {
        right.Wing({{.08f, 0, .08f, -.2f, .05f}, {.24f, 0, .04f, -.18f, .04f}}, livery.Wing("s"));
        right.Loft(Sections::crate, {{.24f, .01f, .12f, .11f, .09f, .31f}, {-.26f, .01f, .12f, .11f, .09f, .31f}}, livery.Body("m"));
        right.Slab({{.2f, .05f}, {.42f, .05f}, {.42f, -.04f}, {.2f, -.04f}}, .1f, .135f, 0, livery.Plate(livery.accent));
        for (float x : {.26f, .36f})
            right.Loft(Sections::diamond, {{.42f, .02f, .008f, .008f, .008f, x}, {.3f, .02f, .045f, .045f, .045f, x}, {.2f, .02f, .045f, .045f, .045f, x}},
                       Plain(livery.accent));
    });
    root.AddPoints("Missile", {.31f, .02f, .45f});
    root.AddPoint("GunCenter", {0, 0, .3f});
    root.AddPoint("EngineCenter", {0, .02f, -.38f});
    return root;
}

Node MakeDroneArc() {
    Node root{.name = "DroneArc"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(Sections::diamond, {{.3f, 0, .02f, .02f, .02f}, {.02f, 0, .13f, .13f, .1f}, {-.3f, 0, .02f, .02f, .02f}}, Plain(livery.glass));
    std::vector<Joint> hoop;
    for (int i = 0; i < 10; i++) {
        const float angle = glm::radians(36.0f * (float(i) + .5f));
        hoop.push_back({{std::sin(angle) * .36f, 0, std::cos(angle) * .36f}, .07f, .06f});
    }
    root.Add({.name = "Hoop"}).mesh.Sweep(hoop, livery.Wing("lmamllmaml"), true);
    root.AddPoint("GunCenter", {0, 0, .45f});
    root.AddPoint("EngineCenter", {0, 0, -.4f});
    return root;
}

// Armour comes as a pair; each plate is built about its own middle, for the points ArmorLeft and ArmorRight.
Node MakeArmor(const std::string& name, const Mesh& right) {
    Node root{.name = name};
    const Mesh sized = Built([&](Mesh& mesh) { mesh.Add(right, Placed(vec3(0), vec3(0), vec3(1.3f, 1.2f, 1.15f))); });
    AddPair(root, "Plate", {1.55f, 0, .25f}, sized);
    root.AddPoints("Gun", {1.55f, 0, .75f});
    return root;
}

Node MakeArmorPlate() {
    return MakeArmor("ArmorPlate", Built([](Mesh& right) {
                         right.Slab({{-.12f, .5f}, {.08f, .38f}, {.17f, 0}, {.1f, -.4f}, {-.06f, -.52f}, {.02f, 0}}, -.12f, .14f, .05f, livery.Plate());
                         right.Slab({{.03f, .18f}, {.13f, .1f}, {.13f, -.12f}, {.04f, -.18f}}, .1f, .17f, .02f, livery.Plate(livery.accent));
                     }));
}

Node MakeArmorSpike() {
    return MakeArmor("ArmorSpike", Built([](Mesh& right) {
                         right.Sweep({{{-.04f, 0, -.48f}, .03f, .03f}, {{.06f, 0, -.12f}, .12f, .12f}, {{.04f, 0, .25f}, .09f, .09f}, {{-.08f, 0, .68f}, .01f, .01f}},
                                     livery.Wing("mla"));
                         right.Sweep({{{.1f, 0, -.05f}, .06f, .06f}, {{.34f, 0, .16f}, .008f, .008f}}, livery.Wing("a"));
                         right.Sweep({{{.08f, 0, -.25f}, .05f, .05f}, {{.28f, 0, -.12f}, .008f, .008f}}, livery.Wing("a"));
                     }));
}

Node MakeArmorTower() {
    return MakeArmor("ArmorTower", Built([](Mesh& right) {
                         right.Slab({{-.1f, .4f}, {.1f, .4f}, {.18f, .2f}, {.18f, -.25f}, {.08f, -.42f}, {-.08f, -.42f}, {-.14f, -.25f}, {-.14f, .2f}}, -.12f, .12f, .06f,
                                    livery.Plate(livery.Tone('m')));
                         right.Lathe({{0, .24f}, {.07f, .22f}, {.12f, .1f}}, 6, [](int part, int) { return part == 0 ? livery.glass : livery.accent; });
                         AddBarrel(right, livery, {.02f, .02f, .74f}, .4f, .04f);
                     }));
}

Node MakeSatellite() {
    Node root{.name = "Satellite"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Lathe({{0, .16f}, {.1f, .08f}, {.15f, 0}, {.08f, -.1f}, {0, -.12f}}, 6, [](int part, int side) {
        return part == 0 ? livery.glass : part == 3 ? livery.dark : livery.hull * (side % 2 ? 1 : .84f);
    });
    for (int i = 0; i < 3; i++) {
        const Mesh vane = Built([](Mesh& mesh) {
            mesh.Sweep({{{0, 0, .14f}, .04f, .03f}, {{.03f, 0, .26f}, .1f, .03f}, {{-.05f, 0, .5f}, .01f, .01f}}, livery.Wing("la"));
        });
        hull.Add(vane, Placed(vec3(0), {0, 120.0f * float(i), 0}));
    }
    return root;
}

Mesh MakeShieldRing(Paint paint) {
    std::vector<Joint> hoop;
    for (int i = 0; i < 24; i++) {
        const float angle = glm::radians(15.0f * (float(i) + .5f));
        hoop.push_back({{std::sin(angle) * 1.8f, 0, std::cos(angle) * 1.8f}, i % 6 < 3 ? .07f : .035f, .05f});
    }
    return Built([&](Mesh& mesh) {
        mesh.Sweep(
            hoop, [&](int part, int side) { return paint * ((part % 6 < 3 ? 1 : .7f) * (side % 2 ? 1 : .85f)); }, true);
    });
}

// Hexagons on a dome, each in a tone of its own, with gaps between them; the game draws them half transparent.
Mesh MakeShieldDome(Paint paint) {
    constexpr float radius = 1.72f, step = .37f, size = .92f * step / 1.732f;
    const auto onDome = [](float x, float z) {  // bends a flat pattern over the dome
        const float flat = std::sqrt(x * x + z * z), down = flat / radius;
        const float scale = flat > 0 ? radius * std::sin(down) / flat : 1;
        return vec3(x * scale, radius * std::cos(down), z * scale);
    };
    Mesh dome;
    for (int row = -7; row <= 7; row++)
        for (int column = -7; column <= 7; column++) {
            const float x = (float(column) + (row % 2 ? .5f : 0)) * step, z = float(row) * step * .866f;
            if (x * x + z * z > 2.5f * 2.5f) continue;
            const Paint tone = paint * (.6f + .4f * float((row * 7 + column * 11 + 140) % 9) / 8);
            for (int i = 0; i < 4; i++) {
                const auto corner = [&](int index) {
                    const float angle = glm::radians(60.0f * float(index % 6));
                    return onDome(x + std::sin(angle) * size, z + std::cos(angle) * size);
                };
                dome.Tri(corner(0), corner(i + 1), corner(i + 2), tone);
            }
        }
    return dome;
}

Node MakeShield() {
    Node root{.name = "Shield"};
    root.Add({.name = "Ring", .mesh = MakeShieldRing(Rgb(0x6fd8ff, 1))});
    root.Add({.name = "Dome", .mesh = MakeShieldDome(Rgb(0x3fa8f0, 1))});
    return root;
}

// The shield's look while it runs out.
Node MakeShieldWarning() {
    Node root{.name = "ShieldWarning"};
    root.Add({.name = "Ring", .mesh = MakeShieldRing(Rgb(0xff7a6a, 1))});
    root.Add({.name = "Dome", .mesh = MakeShieldDome(Rgb(0xe0483c, 1))});
    return root;
}

void AddPetPoints(Node& root, float nose, float tail) {
    root.AddPoint("GunCenter", {0, 0, nose});
    root.AddPoint("EngineCenter", {0, 0, tail});
}

Node MakePetFalcon() {
    const Livery feathers{.hull = Rgb(0xc9a06a), .accent = Rgb(0xf6efe0), .dark = Rgb(0x4a3526), .glass = Rgb(0xffd23f), .lamp = Rgb(0x9fe8ff, 1)};
    Node root{.name = "PetFalcon"};
    Mesh& body = root.Add({.name = "Body"}).mesh;
    body.Loft(Sections::hull, {{.5f, .01f, .01f, .01f, .02f}, {.4f, .04f, .045f, .04f, .04f}}, Plain(feathers.glass));
    body.Loft(
        Sections::hull,
        {{.42f, .04f, .05f, .05f, .05f}, {.3f, .05f, .1f, .09f, .08f}, {.16f, .03f, .08f, .07f, .07f}, {-.02f, .02f, .13f, .12f, .1f}, {-.34f, .01f, .05f, .05f, .04f}},
        feathers.Body("aalm"));
    body.Slab({{-.04f, -.28f}, {.04f, -.28f}, {.15f, -.62f}, {.05f, -.56f}, {0, -.66f}, {-.05f, -.56f}, {-.15f, -.62f}}, 0, .04f, .01f, feathers.Plate(feathers.accent));
    AddBoth(body, [&](Mesh& right) { AddLamp(right, feathers.lamp, {.05f, .1f, .33f}, .07f, .03f, .03f); });
    AddPair(root, "Wing", {.1f, .06f, .04f}, Built([&](Mesh& right) {
                right.Wing({{-.03f, 0, .12f, -.16f, .04f}, {.26f, .04f, .2f, -.12f, .03f}, {.5f, .04f, .08f, -.16f, .02f}, {.68f, .02f, -.2f, -.34f, .008f}},
                           feathers.Wing("lma"));
            }));
    AddPetPoints(root, .5f, -.5f);
    return root;
}

Node MakePetKoi() {
    const Livery scales{.hull = Rgb(0xf4f0ea), .accent = Rgb(0xf0602e), .dark = Rgb(0x8a9ab0), .glass = Rgb(0x1d2433), .lamp = Rgb(0x9fe8ff, 1)};
    Node root{.name = "PetKoi"};
    Mesh& body = root.Add({.name = "Body"}).mesh;
    body.Loft(Sections::hull,
              {{.52f, 0, .04f, .03f, .03f}, {.4f, .01f, .11f, .1f, .08f}, {.16f, .02f, .15f, .15f, .1f}, {-.1f, .01f, .11f, .11f, .08f}, {-.28f, 0, .05f, .06f, .05f}},
              scales.Body("laal"));
    body.Wing({{0, .12f, .2f, -.12f, .02f}, {.01f, .26f, -.02f, -.18f, .008f}}, scales.Wing("a"));
    AddBoth(body, [&](Mesh& right) {
        AddLamp(right, scales.glass, {.07f, .085f, .38f}, .07f, .03f, .02f);
        right.Sweep({{{.05f, -.02f, .46f}, .015f, .015f}, {{.16f, -.02f, .56f}, .006f, .006f}}, scales.Wing("a"));
    });
    AddPair(root, "Fin", {.11f, -.01f, .2f}, Built([&](Mesh& right) {
                right.Wing({{-.02f, 0, .06f, -.06f, .02f}, {.2f, .02f, .02f, -.2f, .015f}, {.34f, .02f, -.14f, -.26f, .006f}}, scales.Wing("la"));
            }));
    root.Add({.name = "Tail",
              .pos = {0, 0, -.26f},
              .mesh = Built([&](Mesh& tail) {
                  AddBoth(tail, [&](Mesh& right) {
                      right.Wing({{0, .01f, .04f, -.16f, .03f}, {.12f, .03f, -.1f, -.38f, .02f}, {.24f, .03f, -.3f, -.5f, .006f}}, scales.Wing("la"));
                  });
              })});
    AddPetPoints(root, .55f, -.3f);
    return root;
}

Node MakePetDragon() {
    const Livery scales{.hull = Rgb(0x4fb08a), .accent = Rgb(0xf7d98a), .dark = Rgb(0x24504a), .glass = Rgb(0xffe86a, 1), .lamp = Rgb(0xffe86a, 1)};
    Node root{.name = "PetDragon"};
    Mesh& body = root.Add({.name = "Body"}).mesh;
    body.Sweep({{{0, .04f, .56f}, .03f, .03f},
                {{0, .06f, .44f}, .09f, .07f},
                {{0, .05f, .3f}, .05f, .05f},
                {{.02f, .02f, .16f}, .08f, .08f},
                {{0, 0, -.06f}, .12f, .11f},
                {{-.02f, 0, -.26f}, .06f, .06f}},
               scales.Wing("llmlm"));
    AddBoth(body, [&](Mesh& right) {
        AddLamp(right, scales.glass, {.05f, .1f, .46f}, .06f, .025f, .03f);
        right.Sweep({{{.05f, .09f, .4f}, .02f, .02f}, {{.12f, .14f, .24f}, .006f, .006f}}, scales.Wing("a"));
    });
    for (float z : {.2f, .06f, -.08f}) body.Wing({{-.01f, .08f, z + .05f, z - .05f, .02f}, {.01f, .19f, z - .04f, z - .07f, .006f}}, scales.Wing("a"));
    AddPair(root, "Wing", {.09f, .05f, .08f}, Built([&](Mesh& right) {
                right.Sweep({{{-.03f, 0, 0}, .03f, .03f}, {{.24f, .06f, .14f}, .025f, .025f}, {{.56f, .04f, -.02f}, .006f, .006f}}, scales.Wing("l"));
                right.Slab({{0, .0f}, {.24f, .13f}, {.56f, -.03f}, {.5f, -.24f}, {.38f, -.16f}, {.3f, -.32f}, {.18f, -.18f}, {.06f, -.26f}}, .015f, .04f, .005f,
                           scales.Plate(scales.accent));
            }));
    root.Add({.name = "Tail", .pos = {-.02f, 0, -.24f}, .mesh = Built([&](Mesh& tail) {
                                                            tail.Sweep({{{0, 0, .03f}, .06f, .06f},
                                                                        {{.06f, 0, -.18f}, .04f, .04f},
                                                                        {{-.02f, 0, -.36f}, .02f, .02f},
                                                                        {{-.06f, 0, -.42f}, .07f, .02f},
                                                                        {{-.1f, 0, -.54f}, .006f, .006f}},
                                                                       scales.Wing("lmaa"));
                                                        })});
    AddPetPoints(root, .6f, -.3f);
    return root;
}

}  // namespace

std::vector<Node> MakeCompanions() {
    return {MakeDroneVulcan(), MakeDroneBeam(), MakeDroneRocket(),   MakeDroneArc(),  MakeArmorPlate(), MakeArmorSpike(), MakeArmorTower(),
            MakeSatellite(),   MakeShield(),    MakeShieldWarning(), MakePetFalcon(), MakePetKoi(),     MakePetDragon()};
}

}  // namespace Art
