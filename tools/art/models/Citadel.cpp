// The city's second boss: a fortress that flies, seen from above its deck.
//   TurretFront, TurretBack on both sides; HangarLeft, HangarRight, whose Door slides open; Tower with its Lamp;
//   CoverLeft and CoverRight lie over the reactor, which is the body's
#include <cmath>

#include "Families.hpp"
#include "Models.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Livery& livery = patrolLivery;
const Paint fire = Rgb(0xffb04a, 1);

constexpr vec3 turretFront{5.35f, .3f, 2.9f}, turretBack{5.35f, .3f, -3.5f}, hangar{2.95f, .3f, -.35f}, tower{0, .35f, -3.4f}, reactor{0, .1f, 1.6f};

// What the deck's outline and its markings are made of, right side first.
std::vector<vec2> Mirrored(std::initializer_list<vec2> right) {
    std::vector<vec2> outline(right);
    for (size_t i = right.size(); i-- > 0;)
        if (outline[i].x != 0) outline.push_back({-outline[i].x, outline[i].y});
    return outline;
}

Mesh MakeDeck() {
    return Built([](Mesh& deck) {
        deck.Slab(
            Mirrored(
                {{0, 7.2f}, {1.0f, 6.5f}, {1.7f, 4.6f}, {4.0f, 3.6f}, {4.4f, 1.6f}, {4.75f, 0}, {4.4f, -2.2f}, {4.2f, -4.5f}, {2.4f, -5.5f}, {1.9f, -6.3f}, {0, -6.5f}}),
            -.6f, .2f, .16f, EdgedPlate(livery.hull));
        // A raised spine from the bow to the stern, open where the reactor lies.
        deck.Slab(Mirrored({{0, 6.3f}, {.65f, 5.8f}, {1.15f, 3.6f}, {0, 3.6f}}), .15f, .4f, .08f, livery.Plate(livery.Tone('m')));
        deck.Slab(Mirrored({{0, -.5f}, {1.3f, -.5f}, {1.5f, -2.0f}, {1.4f, -5.3f}, {0, -5.7f}}), .15f, .4f, .08f, livery.Plate(livery.Tone('m')));
        // The shaft of the reactor.
        deck.Lathe({{1.75f, .2f}, {1.95f, .42f}, {2.1f, .2f}}, 12, [](int part, int side) { return part == 0 ? livery.dark : livery.hull * (side % 2 ? 1.0f : .8f); });
    });
}

Mesh MakeReactor() {
    return Built([](Mesh& core) {
        core.Lathe({{0, .36f}, {.5f, .32f}, {.86f, .16f}, {1.08f, .1f}, {1.35f, .06f}, {1.75f, .2f}}, 12, [](int part, int side) {
            const Paint rings[] = {Rgb(0xfff0c0, 1), Rgb(0xffc25a, 1), Rgb(0xff8a3a, 1), livery.dark, Rgb(0x4a3038)};
            return rings[part] * (side % 2 || part == 0 ? 1 : .84f);
        });
        for (int i = 0; i < 6; i++)  // rods that reach into the glow
            core.Add(Built([](Mesh& rod) {
                         rod.Slab({{-.13f, 1.7f}, {.13f, 1.7f}, {.08f, .85f}, {-.08f, .85f}}, .1f, .4f, .04f, livery.Plate(livery.hull));
                     }),
                     Placed(vec3(0), {0, 60.0f * float(i) + 30, 0}));
    });
}

Mesh MakeCitadelHull() {
    return Built([](Mesh& mesh) {
        mesh.Add(MakeDeck());
        AddBoth(mesh, [](Mesh& right) {
            // Bastions in the corners, each on an arm.
            for (const vec3 at : {turretFront, turretBack}) {
                right.Slab({{3.6f, at.z + .55f}, {at.x, at.z + .45f}, {at.x, at.z - .45f}, {3.6f, at.z - .55f}}, -.4f, .12f, .08f, livery.Plate(livery.Tone('s')));
                Mesh bastion;
                bastion.Lathe({{0, .3f}, {1.2f, .3f}, {1.34f, .2f}, {1.4f, -.2f}, {.9f, -.5f}}, 8, [](int part, int side) {
                    return part == 0 ? livery.Tone('s') : part == 1 ? livery.lamp : livery.dark * (side % 2 ? 1.4f : 1.1f);
                });
                right.Add(bastion, Placed({at.x, 0, at.z}, {0, 22.5f, 0}));
            }
            for (int i = 0; i < 5; i++) right.Box({.62f + .5f * float(i), .22f, 4.05f - .16f * float(i)}, {.26f, .05f, .2f}, Plain(livery.lamp));  // lights along the bow
            for (int i = 0; i < 3; i++)
                right.Slab({{3.7f, 1.9f - 1.9f * float(i)}, {4.15f, 1.8f - 1.9f * float(i)}, {4.15f, 1.2f - 1.9f * float(i)}, {3.7f, 1.3f - 1.9f * float(i)}}, .15f, .42f,
                           .06f, livery.Plate(livery.Tone('m')));
            right.Slab({{2.0f, 3.3f}, {3.3f, 2.8f}, {3.3f, 2.2f}, {2.3f, 2.2f}}, .15f, .36f, .06f, livery.Plate(livery.Tone('s')));
            right.Slab({{2.1f, -3.3f}, {3.7f, -3.0f}, {3.5f, -4.3f}, {2.3f, -4.9f}}, .15f, .36f, .06f, livery.Plate(livery.Tone('s')));
            AddEngine(right, livery, {{.75f, -.2f, -7.3f}, .45f, 1.3f});
            AddEngine(right, livery, {{2.6f, -.2f, -6.5f}, .38f, 1.2f});
        });
        for (float x : {-.2f, .2f}) AddBarrel(mesh, livery, {x, -.1f, 7.9f}, 1.2f, .11f);
        for (int i = 0; i < 3; i++) AddLamp(mesh, livery.lamp, {0, .4f, 5.6f - .65f * float(i)}, .42f, .07f, .04f);
        // What a fortress needs: small domes along its rim, pipes to the engines, a painted arrow on the foredeck.
        AddBoth(mesh, [](Mesh& right) {
            Mesh dome;
            dome.Lathe({{0, .34f}, {.2f, .3f}, {.32f, .14f}, {.34f, 0}}, 8,
                       [](int part, int side) { return part == 0 ? livery.lamp : livery.hull * (side % 2 ? 1.25f : 1.0f); });
            for (const vec3 at : {vec3(1.35f, .2f, 5.0f), vec3(4.1f, .2f, -1.35f), vec3(2.05f, .2f, -5.2f)}) right.Add(dome, Placed(at));
            right.Sweep({{{1.62f, .45f, -2.2f}, .1f, .1f}, {{1.9f, .45f, -3.0f}, .1f, .1f}, {{1.9f, .45f, -4.6f}, .1f, .1f}, {{1.4f, .4f, -5.6f}, .1f, .1f}},
                        livery.Wing("m"));
            right.Slab({{.2f, 3.75f}, {1.0f, 3.75f}, {1.0f, 3.62f}, {.2f, 3.62f}}, .3f, .43f, .01f, livery.Plate(livery.accent));
        });
    });
}

Mesh MakeDeckTurret() {
    return Built([](Mesh& mesh) {
        mesh.Slab({{-.5f, .75f}, {.5f, .75f}, {.8f, .2f}, {.62f, -.75f}, {-.62f, -.75f}, {-.8f, .2f}}, 0, .52f, .13f, EdgedPlate(livery.hull * 1.15f));
        mesh.Slab({{-.3f, -.2f}, {.3f, -.2f}, {.26f, -.56f}, {-.26f, -.56f}}, .45f, .64f, .04f, livery.Plate(livery.accent));
        for (float x : {-.32f, .32f}) AddBarrel(mesh, livery, {x, .26f, 2.0f}, 1.5f, .13f);
    });
}

// A bay that one looks into: lit from inside, with two aircraft waiting. The door is a part of its own.
Mesh MakeBay() {
    return Built([](Mesh& mesh) {
        mesh.Slab({{-1.0f, 1.85f}, {.95f, 1.7f}, {1.15f, 0}, {.95f, -1.8f}, {-1.0f, -1.8f}}, -.15f, .16f, .09f, EdgedPlate(livery.Tone('m')));
        mesh.Slab({{-.78f, 1.5f}, {.78f, 1.5f}, {.78f, -1.5f}, {-.78f, -1.5f}}, .1f, .17f, .01f, Plain(fire * .9f));
        for (float z : {1.1f, .37f, -.37f, -1.1f}) mesh.Box({0, .17f, z + .36f}, {1.5f, .02f, .05f}, Plain(Rgb(0x8a4a2a)));
        for (float z : {.72f, -.75f})
            mesh.Slab({{0, z + .5f},
                       {.16f, z + .1f},
                       {.56f, z - .2f},
                       {.5f, z - .36f},
                       {.14f, z - .26f},
                       {0, z - .42f},
                       {-.14f, z - .26f},
                       {-.5f, z - .36f},
                       {-.56f, z - .2f},
                       {-.16f, z + .1f}},
                      .16f, .24f, .03f, livery.Plate(livery.dark * 1.5f));
    });
}

Mesh MakeTower() {
    return Built([](Mesh& mesh) {
        mesh.Slab({{-.6f, 1.35f}, {.6f, 1.35f}, {1.05f, .7f}, {1.05f, -.9f}, {.6f, -1.4f}, {-.6f, -1.4f}, {-1.05f, -.9f}, {-1.05f, .7f}}, 0, .7f, .14f,
                  EdgedPlate(livery.hull * 1.1f));
        mesh.Slab({{-.42f, .95f}, {.42f, .95f}, {.7f, .45f}, {.7f, -.6f}, {.4f, -.95f}, {-.4f, -.95f}, {-.7f, -.6f}, {-.7f, .45f}}, .6f, 1.15f, .12f,
                  livery.Plate(livery.Tone('m')));
        mesh.Slab({{-.34f, .98f}, {.34f, .98f}, {.6f, .56f}, {.44f, .46f}, {.26f, .76f}, {-.26f, .76f}, {-.44f, .46f}, {-.6f, .56f}}, .9f, 1.2f, .03f,
                  livery.Plate(livery.glass));
        AddBoth(mesh, [](Mesh& right) { right.Sweep({{{.7f, .6f, -.7f}, .05f, .05f}, {{1.5f, .75f, -1.2f}, .02f, .02f}}, livery.Wing("a")); });
    });
}

}  // namespace

Node MakeCitadel() {
    Node root{.name = "Citadel"};
    root.Add({.name = "Hull", .mesh = MakeCitadelHull()});
    root.Add({.name = "Reactor", .pos = reactor, .mesh = MakeReactor()});
    AddBreakablePair(root, "TurretFront", turretFront, MakeDeckTurret(), .6f);
    AddBreakablePair(root, "TurretBack", turretBack, MakeDeckTurret(), .6f);
    AddBreakablePair(root, "Hangar", hangar, MakeBay(), 1.0f);
    root.Add({.name = "Door", .mesh = Built([](Mesh& mesh) {  // one half of it
                                  mesh.Slab({{-.86f, 1.58f}, {.86f, 1.58f}, {.86f, 0}, {-.86f, 0}}, .2f, .34f, .07f, livery.Plate(livery.hull));
                                  AddStripes(mesh, {-.62f, .345f, .5f}, {.34f, 0, 0}, 4, .5f, livery.accent);
                              })});
    AddBreakable(root, "Tower", tower, MakeTower(), .7f);
    root.Add({.name = "Lamp",
              .pos = tower + vec3(0, 1.15f, -.1f),
              .mesh = Built([](Mesh& mesh) {
                  mesh.Lathe({{0, .42f}, {.2f, .38f}, {.3f, .1f}, {.34f, 0}}, 8, [](int part, int) {
                      return part == 0 ? livery.accent : part == 1 ? livery.glass : livery.dark;
                  });
                  for (float degrees : {0.0f, 90.0f, 180.0f, 270.0f})
                      mesh.Add(Built([](Mesh& arm) {
                                   arm.Slab({{-.1f, .95f}, {.1f, .95f}, {.14f, .2f}, {-.14f, .2f}}, .06f, .22f, .04f, livery.Plate(livery.glass));
                               }),
                               Placed(vec3(0), {0, degrees, 0}));
              })});
    const Mesh cover = Built([](Mesh& right) {
        std::vector<vec2> outline{{0, 1.86f}};
        for (float degrees : {30.0f, 60.0f, 90.0f, 120.0f, 150.0f}) outline.push_back({OnCircle(degrees, 1.86f).x, OnCircle(degrees, 1.86f).z});
        outline.push_back({0, -1.86f});
        right.Slab(outline, .3f, .5f, .09f, livery.Plate(livery.hull * 1.05f));
        for (float z : {.8f, 0.0f, -.8f})
            right.Slab({{.25f, z + .16f}, {1.25f, z + .1f}, {1.25f, z - .1f}, {.25f, z - .16f}}, .45f, .56f, .03f, livery.Plate(livery.Tone('s')));
    });
    AddPair(root, "Cover", reactor, cover);
    root.AddPoint("GunCenter", {0, 0, 8.0f});
    root.AddPoint("Core", reactor + vec3(0, .4f, 0));
    root.AddPoints("Engine", {.75f, -.2f, -7.4f});
    root.AddPoint("HpAnchor", {0, .8f, -7.0f});
    return root;
}

}  // namespace Art
