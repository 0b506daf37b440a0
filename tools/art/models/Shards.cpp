// Enemy aircraft, third family: crystals that float in formation round a glowing heart, jade with lime edges.
//   small: Splinter, Mote   medium: Geode, Prism, Lancet   large: Diadem
#include "Families.hpp"
#include "Models.hpp"

namespace Art {

using glm::vec3;

namespace {

const Livery& livery = shardLivery;

Node MakeSplinter() {
    Node hull{.name = "Hull"};
    AddHeart(hull.mesh, .17f);
    Node root{.name = "Splinter"};
    root.Add(hull);
    AddPair(root, "Blade", {.2f, 0, -.1f}, Built([](Mesh& right) {
                AddCrystal(right, {{.1f, 0, -.52f}, {-.1f, 0, 1.02f}, .15f, .13f, .4f});
                AddCrystal(right, {{.14f, .03f, -.02f}, {.52f, .06f, -.68f}, .11f, .08f, .4f});
            }));
    root.AddPoint("GunCenter", {0, 0, .95f});
    root.AddPoint("EngineCenter", {0, 0, -.4f});
    return root;
}

Node MakeMote() {
    Node root{.name = "Mote"};
    AddHeart(root.Add({.name = "Hull"}).mesh, .26f);
    Mesh& orbit = root.Add({.name = "Orbit"}).mesh;
    for (int i = 0; i < 4; i++) {
        const float angle = 90.0f * float(i);
        AddCrystal(orbit, {OnCircle(angle, .34f), OnCircle(angle, .86f), .15f, .1f, .3f});
    }
    root.AddPoint("GunCenter", {0, 0, .3f});
    root.AddPoint("EngineCenter", {0, 0, -.3f});
    return root;
}

// A shell of stubby crystals round a heart, and one of the shards that it breaks into.
Node MakeGeode() {
    Node root{.name = "Geode"};
    AddHeart(root.Add({.name = "Hull"}).mesh, .3f);
    Mesh& shell = root.Add({.name = "Shell"}).mesh;
    for (int i = 0; i < 8; i++) {
        const float angle = 45.0f * float(i);
        AddCrystal(shell, {OnCircle(angle, .3f, .06f), OnCircle(angle + 8, i % 2 ? .95f : 1.12f, .08f), .36f, .26f, .45f});
    }
    for (int i = 0; i < 4; i++) {
        const float angle = 90.0f * float(i) + 20;
        AddCrystal(shell, {OnCircle(angle, .1f, .2f), OnCircle(angle, .62f, .42f), .24f, .2f, .4f});
    }
    AddCrystal(root.Add({.name = "Shard"}).mesh, {{0, 0, -.42f}, {0, 0, .62f}, .26f, .2f, .4f});
    root.AddPoint("GunCenter", {0, 0, .4f});
    return root;
}

Node MakePrism() {
    Node root{.name = "Prism"};
    AddHeart(root.Add({.name = "Hull"}).mesh, .46f);
    Mesh& petals = root.Add({.name = "Petals"}).mesh;
    for (int i = 0; i < 6; i++) {
        const float angle = 60.0f * float(i);
        AddCrystal(petals, {OnCircle(angle, .56f, .04f), OnCircle(angle, 1.42f, .1f), .34f, .16f, .4f});
    }
    Mesh& thorns = root.Add({.name = "Thorns"}).mesh;
    for (int i = 0; i < 6; i++) {
        const float angle = 60.0f * float(i) + 30;
        AddCrystal(thorns, {OnCircle(angle, .62f, -.06f), OnCircle(angle, 1.2f, -.1f), .1f, .08f, .3f});
    }
    root.AddPoint("GunCenter", {0, 0, .5f});
    root.AddPoints("Gun", OnCircle(60, 1.42f));
    root.AddPoint("EngineCenter", {0, 0, -.5f});
    root.AddPoint("HpAnchor", {0, .3f, -1.6f});
    return root;
}

Node MakeLancet() {
    Node root{.name = "Lancet"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    AddCrystal(hull, {{0, 0, -1.3f}, {0, 0, 1.85f}, .26f, .22f, .42f});
    AddLamp(hull, livery.lamp, {0, .2f, -.05f}, .9f, .09f, .06f);
    const Mesh blades = Built([&](Mesh& right) {
        for (int i = 0; i < 4; i++) {
            const float back = .46f * float(i), reach = 1.25f - .2f * float(i);
            AddCrystal(right, {{.04f, 0, .3f - back}, {reach, .08f, -.42f - back * 1.05f}, .17f, .08f, .35f});
        }
    });
    AddBreakablePair(root, "Blades", {.32f, 0, .35f}, blades, .6f);
    root.AddPoint("GunCenter", {0, 0, 1.9f});
    root.AddPoints("Gun", {.5f, 0, .4f});
    root.AddPoint("EngineCenter", {0, 0, -1.3f});
    root.AddPoint("HpAnchor", {0, .3f, -1.7f});
    return root;
}

Node MakeDiadem() {
    Node root{.name = "Diadem"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    AddHeart(hull, .72f);
    for (int i = 0; i < 6; i++) {
        const float angle = 60.0f * float(i);
        AddCrystal(hull, {OnCircle(angle, .8f, .1f), OnCircle(angle, 1.38f, .15f), .17f, .14f, .35f}, false);
    }
    // A broken crown: six long crystals end to end, each with a spike outwards. Those at the sides come off.
    const auto segment = [](float degrees, vec3 pivot) {
        return Built([&](Mesh& mesh) {
            AddCrystal(mesh, {OnCircle(degrees - 34, 2.0f) - pivot, OnCircle(degrees + 34, 2.0f) - pivot, .5f, .34f, .5f}, false);
            for (float side : {-1.0f, 1.0f})
                AddCrystal(mesh, {OnCircle(degrees + 15 * side, 1.9f) - pivot, OnCircle(degrees + 22 * side, 2.6f) - pivot, .16f, .12f, .3f});
            AddCrystal(mesh, {OnCircle(degrees, 1.85f) - pivot, OnCircle(degrees, 2.95f) - pivot, .3f, .2f, .3f});
        });
    };
    for (float degrees : {0.0f, 180.0f}) hull.Add(segment(degrees, vec3(0)));
    for (const auto& [name, degrees] : {std::pair("CrownFront", 60.0f), std::pair("CrownBack", 120.0f)}) {
        const vec3 pivot = OnCircle(degrees, 1.75f);
        AddBreakablePair(root, name, pivot, segment(degrees, pivot), .5f);
    }
    root.AddPoint("GunCenter", {0, 0, 2.6f});
    root.AddPoints("Gun", OnCircle(60, 2.75f));
    root.AddPoints("GunBack", OnCircle(120, 2.75f));
    root.AddPoint("EngineCenter", {0, 0, -2.0f});
    root.AddPoint("HpAnchor", {0, .5f, -2.5f});
    root.Resize(.82f);
    return root;
}

}  // namespace

std::vector<Node> MakeShards() { return {MakeSplinter(), MakeMote(), MakeGeode(), MakePrism(), MakeLancet(), MakeDiadem()}; }

}  // namespace Art
