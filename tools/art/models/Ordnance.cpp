// Missiles and bombs, the player's in cold colours and the enemies' in warm ones, and the capsules that carry items.
#include <cmath>

#include "Models.hpp"
#include "Parts.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Livery ours{.hull = Rgb(0xadb7ca), .accent = Rgb(0x2f8fe8), .dark = Rgb(0x39435a), .glass = Rgb(0x7fe4ff, 1), .lamp = Rgb(0x9fe8ff, 1)};
const Livery theirs{.hull = Rgb(0x8a4a3c), .accent = Rgb(0xffb02e), .dark = Rgb(0x35262a), .glass = Rgb(0xffd05a, 1), .lamp = Rgb(0xff8a2e, 1)};

struct Missile {
    float length = .7f, radius = .07f;
    float fins = .12f;     // how far they stand out
    bool canards = false;  // small fins in front: it steers
};

// Points forward, with its middle at the origin and its engine point at the end.
Node MakeMissile(const std::string& name, const Livery& livery, const Missile& missile) {
    const float half = missile.length / 2, r = missile.radius;
    Node root{.name = name};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(
        Sections::barrel,
        {{half, 0, .006f, .006f, .006f}, {half - r * 2.6f, 0, r, r, r}, {half - r * 4, 0, r, r, r}, {-half + r * 2, 0, r, r, r}, {-half, 0, r * .7f, r * .7f, r * .7f}},
        livery.Body("aald"));
    hull.Loft(Sections::diamond, {{-half + .01f, 0, r * .6f, r * .6f, r * .6f}, {-half - .02f, 0, r * .4f, r * .4f, r * .4f}}, Plain(livery.lamp));
    const float reach = r * .6f + missile.fins;
    AddBoth(hull, [&](Mesh& right) {
        right.Wing({{r * .6f, 0, -half + r * 4.2f, -half + r * .4f, r * .35f}, {reach, 0, -half + r * 1.6f, -half - r * .3f, .008f}}, livery.Wing("a"));
        if (missile.canards)
            right.Wing({{r * .6f, 0, half - r * 3.2f, half - r * 5, r * .25f}, {reach * .8f, 0, half - r * 5, half - r * 5.8f, .008f}}, livery.Wing("a"));
    });
    hull.Wing({{-.005f, r * .6f, -half + r * 4.2f, -half + r * .4f, .004f}, {.005f, reach, -half + r * 1.6f, -half - r * .3f, .004f}}, livery.Wing("a"));
    root.AddPoint("EngineCenter", {0, 0, -half - .02f});
    return root;
}

Node MakeBomb(const std::string& name, const Livery& livery, float radius) {
    const float r = radius;
    Node root{.name = name};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(Sections::round,
              {{r * 1.5f, 0, r * .1f, r * .1f, r * .1f},
               {r * 1.05f, 0, r * .75f, r * .75f, r * .75f},
               {r * .3f, 0, r, r, r},
               {0, 0, r, r, r},
               {-r * 1.1f, 0, r * .5f, r * .5f, r * .5f},
               {-r * 1.5f, 0, r * .4f, r * .4f, r * .4f}},
              livery.Body("alalm"));
    for (int i = 0; i < 4; i++) {
        const Mesh fin = Built([&](Mesh& mesh) {
            mesh.Wing({{r * .3f, 0, -r * .8f, -r * 1.7f, r * .08f}, {r * .95f, 0, -r * 1.35f, -r * 1.8f, r * .03f}}, livery.Wing("a"));
        });
        hull.Add(fin, Placed(vec3(0), {0, 0, 45 + 90.0f * float(i)}));
    }
    root.AddPoint("EngineCenter", {0, 0, -r * 1.6f});
    return root;
}

// The charge of the ultimate attack: a glowing heart held by four claws.
Node MakeUltimateBomb() {
    Node root{.name = "UltimateBomb"};
    root.Add({.name = "Heart"}).mesh.Lathe({{0, .26f}, {.2f, .16f}, {.27f, 0}, {.2f, -.16f}, {0, -.26f}}, 8, [](int part, int side) {
        return ours.glass * ((part + side) % 2 ? 1 : .8f);
    });
    Mesh& claws = root.Add({.name = "Claws"}).mesh;
    for (int i = 0; i < 4; i++) {
        const Mesh claw = Built([](Mesh& mesh) {
            mesh.Sweep(
                {{{0, 0, .56f}, .01f, .01f}, {{.3f, 0, .36f}, .06f, .07f}, {{.4f, 0, 0}, .08f, .09f}, {{.26f, 0, -.36f}, .06f, .07f}, {{.06f, 0, -.52f}, .03f, .03f}},
                ours.Wing("alms"));
        });
        claws.Add(claw, Placed(vec3(0), {0, 0, 45 + 90.0f * float(i)}));
    }
    return root;
}

std::vector<vec2> Star(int points, float outer, float inner) {
    std::vector<vec2> outline;
    for (int i = 0; i < 2 * points; i++) {
        const float angle = glm::radians(180.0f * float(i) / float(points)), radius = i % 2 ? inner : outer;
        outline.push_back({std::sin(angle) * radius, std::cos(angle) * radius});
    }
    return outline;
}

// A flat capsule with a coloured rim and a glowing sign on top; it turns slowly and is read from above.
Node MakeItem(const std::string& name, uint32_t colour, std::vector<std::vector<vec2>> sign) {
    Node root{.name = name};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    const Paint rim = Rgb(colour);
    hull.Lathe({{0, .09f}, {.3f, .09f}, {.33f, .14f}, {.42f, .06f}, {.42f, -.06f}, {.3f, -.14f}, {0, -.14f}}, 8, [&](int part, int) {
        return part == 0 ? Mix(Rgb(0x1c2536), rim, .12f) : part < 3 ? rim : rim * .55f;
    });
    for (const std::vector<vec2>& outline : sign)
        hull.Slab(outline, .08f, .15f, .015f, [&](int, int side) { return side == 0 ? Mix(Rgb(colour, 1), Rgb(0xffffff, 1), .65f) : rim; });
    return root;
}

std::vector<Node> MakeItems() {
    const std::vector<vec2> cross{{-.07f, .22f}, {.07f, .22f},   {.07f, .07f},   {.22f, .07f},   {.22f, -.07f}, {.07f, -.07f},
                                  {.07f, -.22f}, {-.07f, -.22f}, {-.07f, -.07f}, {-.22f, -.07f}, {-.22f, .07f}, {-.07f, .07f}};
    const std::vector<vec2> crest{{0, .23f}, {.19f, .14f}, {.17f, -.06f}, {0, -.23f}, {-.17f, -.06f}, {-.19f, .14f}};
    const auto chevron = [](float z) {
        return std::vector<vec2>{{0, z + .12f}, {.18f, z - .04f}, {.18f, z - .13f}, {0, z + .03f}, {-.18f, z - .13f}, {-.18f, z - .04f}};
    };
    const std::vector<vec2> bolt{{.06f, .24f}, {-.13f, -.03f}, {-.01f, -.03f}, {-.06f, -.24f}, {.13f, .04f}, {.01f, .04f}};
    return {MakeItem("ItemHeal", 0x46c96a, {cross}),
            MakeItem("ItemShield", 0x3f9cf0, {crest}),
            MakeItem("ItemPower", 0xf08a2e, {chevron(.1f), chevron(-.06f)}),
            MakeItem("ItemEnergy", 0xa86cf2, {bolt}),
            MakeItem("ItemBomb", 0xe84a5a, {Star(8, .23f, .13f)}),
            MakeItem("ItemStar", 0xf5c93a, {Star(5, .24f, .11f)})};
}

Node MakeItemCrate() {
    Node root{.name = "ItemCrate"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{-.36f, .36f}, {.36f, .36f}, {.36f, -.36f}, {-.36f, -.36f}}, -.25f, .25f, .07f, ours.Plate(ours.Tone('m')));
    for (float x : {-.2f, .2f}) hull.Slab({{x - .05f, .38f}, {x + .05f, .38f}, {x + .05f, -.38f}, {x - .05f, -.38f}}, -.26f, .28f, .04f, ours.Plate(ours.accent));
    hull.Box({0, .25f, 0}, {.16f, .08f, .16f}, Plain(ours.glass));
    return root;
}

}  // namespace

std::vector<Node> MakeOrdnance() {
    std::vector<Node> models{MakeMissile("MissileLight", ours, {}),
                             MakeMissile("MissileHoming", ours, {.length = .85f, .radius = .075f, .fins = .16f, .canards = true}),
                             MakeMissile("MissileHeavy", ours, {.length = 1.2f, .radius = .12f, .fins = .18f}),
                             MakeMissile("EnemyMissile", theirs, {.length = .8f, .radius = .09f, .fins = .15f}),
                             MakeMissile("EnemyTorpedo", theirs, {.length = 1.3f, .radius = .15f, .fins = .2f, .canards = true}),
                             MakeBomb("Bomb", ours, .2f),
                             MakeBomb("EnemyBomb", theirs, .24f),
                             MakeUltimateBomb(),
                             MakeItemCrate()};
    for (Node& item : MakeItems()) models.push_back(std::move(item));
    return models;
}

}  // namespace Art
