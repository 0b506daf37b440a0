// Enemy aircraft, fourth family: the night patrol of the city, matt black plates with thin lit edges.
//   small: Heron   medium: Aegis, Yoke   large: Roost   and the thief that serves everywhere: Magpie
#include <cmath>

#include "Families.hpp"
#include "Models.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

const Livery& livery = patrolLivery;

Node MakeHeron() {
    Node root{.name = "Heron"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{0, .95f}, {.3f, .55f}, {.42f, -.1f}, {.3f, -.9f}, {0, -1.2f}, {-.3f, -.9f}, {-.42f, -.1f}, {-.3f, .55f}}, -.16f, .24f, .08f, EdgedPlate(livery.hull));
    hull.Loft(Sections::hull, {{.5f, .2f, .05f, .05f, .02f}, {.2f, .2f, .15f, .16f, .02f}, {-.35f, .2f, .1f, .08f, .02f}}, Plain(livery.glass));
    AddBoth(hull, [](Mesh& right) { AddEngine(right, livery, {{.2f, 0, -1.35f}, .12f, .5f}); });
    // The neck: a barrel longer than the rest of the bird. It runs back when it fires.
    root.Add({.name = "Barrel",
              .pos = {0, .05f, .6f},
              .mesh = Built([](Mesh& mesh) {
                  mesh.Loft(Sections::barrel, {{.5f, 0, .15f, .15f, .12f}, {-.2f, 0, .18f, .18f, .14f}}, livery.Body("m"));
                  mesh.Loft(Sections::barrel, {{2.3f, 0, .065f, .065f, .065f}, {.45f, 0, .09f, .09f, .09f}}, Plain(livery.hull * 1.25f));
                  mesh.Loft(Sections::barrel, {{2.6f, 0, .12f, .1f, .1f}, {2.15f, 0, .12f, .1f, .1f}}, Plain(livery.dark * 1.5f));
                  for (float z : {.75f, 1.2f, 1.65f}) mesh.Loft(Sections::barrel, {{z + .06f, 0, .13f, .13f, .1f}, {z - .06f, 0, .13f, .13f, .1f}}, Plain(livery.lamp));
              })});
    AddPair(
        root, "Wing", {.3f, .05f, .1f}, Built([](Mesh& right) {
            right.Slab({{0, .3f}, {.5f, .1f}, {1.2f, -1.2f}, {1.24f, -2.0f}, {.85f, -1.5f}, {.3f, -.75f}, {0, -.6f}}, -.05f, .08f, .05f, EdgedPlate(livery.Tone('m')));
            right.Slab({{.2f, -.05f}, {.42f, -.1f}, {.85f, -1.0f}, {.72f, -1.1f}}, .06f, .13f, .02f, livery.Plate(livery.Tone('s')));
        }));
    root.AddPoint("GunCenter", {0, .05f, 3.25f});
    root.AddPoint("EngineCenter", {0, 0, -1.4f});
    root.AddPoint("HpAnchor", {0, .3f, -2.2f});
    return root;
}

// A curved plate, made of five shields; its middle bulges towards the fighter.
Mesh MakeAegisPlate(vec3 pivot) {
    return Built([&](Mesh& mesh) {
        const vec3 centre(0, 0, -2.9f);
        const auto at = [&](float degrees, float radius) {
            const vec3 place = centre + OnCircle(degrees, radius) - pivot;
            return vec2(place.x, place.z);
        };
        for (int i = -2; i <= 2; i++) {
            const float middle = 17.0f * float(i), half = 7.9f, front = i == 0 ? 4.72f : 4.6f;
            mesh.Slab({at(middle - half, front), at(middle, front + .12f), at(middle + half, front), at(middle + half, 3.85f), at(middle - half, 3.85f)}, -.34f, .3f,
                      .09f, EdgedPlate(i % 2 ? livery.Tone('m') : livery.hull));
            mesh.Slab({at(middle - 3.2f, front - .14f), at(middle + 3.2f, front - .14f), at(middle + 2.2f, 4.1f), at(middle - 2.2f, 4.1f)}, .25f, .36f, .03f,
                      livery.Plate(livery.Tone('s')));
        }
        // The rail that holds the shields.
        mesh.Slab({at(-40, 4.0f), at(-20, 4.0f), at(0, 4.0f), at(20, 4.0f), at(40, 4.0f), at(40, 3.7f), at(20, 3.7f), at(0, 3.7f), at(-20, 3.7f), at(-40, 3.7f)}, -.2f,
                  .18f, .04f, livery.Plate(livery.dark * 1.6f));
    });
}

Node MakeAegis() {
    Node root{.name = "Aegis"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Lathe({{0, .4f}, {.3f, .38f}, {.52f, .2f}, {.6f, 0}, {.35f, -.25f}, {0, -.3f}}, 8, [](int part, int side) {
        return part == 0 ? livery.lamp : part == 1 ? livery.hull * (side % 2 ? 1.1f : .9f) : part == 2 ? livery.Tone('s') : livery.dark;
    });
    AddBoth(hull, [](Mesh& right) {
        right.Sweep({{{.3f, 0, .25f}, .09f, .09f}, {{.75f, .02f, .5f}, .09f, .09f}, {{.5f, .02f, .95f}, .09f, .09f}}, livery.Wing("s"));
        right.Slab({{.4f, .05f}, {1.0f, -.35f}, {1.1f, -.8f}, {.4f, -.5f}}, -.06f, .08f, .05f, EdgedPlate(livery.Tone('m')));
        AddEngine(right, livery, {{.26f, 0, -.95f}, .13f, .5f});
    });
    AddBarrel(hull, livery, {0, .02f, .95f}, .5f, .08f);
    const vec3 pivot(0, 0, 1.1f);
    AddBreakable(root, "Plate", pivot, MakeAegisPlate(pivot), .9f);
    root.AddPoint("GunCenter", {0, 0, 1.0f});
    root.AddPoint("EngineCenter", {0, 0, -1.0f});
    root.AddPoint("HpAnchor", {0, .4f, -1.5f});
    return root;
}

Node MakeYoke() {
    Node root{.name = "Yoke"};
    Mesh& arc = root.Add({.name = "Hull"}).mesh;
    arc.Sweep({{{-2.75f, 0, 0}, .14f, .12f},
               {{-2.0f, .06f, -.75f}, .13f, .1f},
               {{-1.0f, .1f, -1.15f}, .13f, .1f},
               {{0, .12f, -1.28f}, .16f, .12f},
               {{1.0f, .1f, -1.15f}, .13f, .1f},
               {{2.0f, .06f, -.75f}, .13f, .1f},
               {{2.75f, 0, 0}, .14f, .12f}},
              [](int part, int side) { return side >= 2                ? livery.dark
                                              : part == 2 || part == 3 ? livery.lamp
                                                                       : livery.hull * (side == 0 ? .9f : 1.15f); });
    arc.Slab({{0, -.95f}, {.32f, -1.2f}, {.2f, -1.7f}, {0, -1.85f}, {-.2f, -1.7f}, {-.32f, -1.2f}}, -.05f, .28f, .07f, EdgedPlate(livery.hull));
    const Mesh pod = Built([](Mesh& mesh) {
        mesh.Slab({{0, 1.05f}, {.5f, .62f}, {.72f, 0}, {.55f, -.7f}, {0, -1.0f}, {-.55f, -.7f}, {-.72f, 0}, {-.5f, .62f}}, -.26f, .26f, .11f, EdgedPlate(livery.hull));
        mesh.Lathe({{0, .58f}, {.24f, .54f}, {.4f, .34f}, {.44f, .2f}}, 8, [](int part, int side) {
            return part == 0 ? livery.lamp : part == 1 ? livery.accent * (side % 2 ? 1 : .85f) : livery.Tone('s');
        });
        AddBoth(mesh, [](Mesh& right) {
            right.Slab({{.5f, .35f}, {.95f, -.1f}, {1.02f, -.75f}, {.62f, -.45f}}, -.1f, .1f, .05f, EdgedPlate(livery.Tone('m')));
            AddBarrel(right, livery, {.3f, 0, 1.3f}, .6f, .08f);
        });
        AddEngine(mesh, livery, {{0, 0, -1.3f}, .17f, .5f});
    });
    AddBreakablePair(root, "Pod", {2.95f, 0, .25f}, pod, .5f);
    // What comes out of the survivor: vents that glow.
    root.Add({.name = "Rage", .mesh = Built([](Mesh& mesh) {
                                  for (float degrees : {35.0f, 80.0f, 125.0f, -35.0f, -80.0f, -125.0f})
                                      mesh.Sweep({{OnCircle(degrees, .55f, .12f), .14f, .1f},
                                                  {OnCircle(degrees, .9f, .12f), .12f, .09f},
                                                  {OnCircle(degrees + (degrees > 0 ? 9.0f : -9.0f), 1.4f, .1f), .01f, .01f}},
                                                 Plain(Rgb(0xff3a2a, 1)));
                              })});
    root.AddPoints("Gun", {2.95f, 0, 1.6f});
    root.AddPoint("HpAnchor", {0, .4f, -2.1f});
    return root;
}

Node MakeMagpie() {
    const Livery bird{.hull = Rgb(0x343a4a), .accent = Rgb(0xffc93c), .dark = Rgb(0x1b1e28), .glass = Rgb(0xffd75a, 1), .lamp = Rgb(0xffb43a, 1)};
    const Paint white = Rgb(0xdfe6f0);
    Node root{.name = "Magpie"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Loft(
        Sections::hull,
        {{1.05f, -.02f, .01f, .01f, .01f}, {.78f, .02f, .1f, .07f, .06f}, {.45f, .05f, .2f, .17f, .12f}, {-.05f, .04f, .24f, .18f, .14f}, {-.5f, .02f, .13f, .11f, .08f}},
        [&](int part, int side) {
            const Paint paint = part == 0 ? bird.accent : part == 2 ? white : bird.hull;
            return side == 3 ? bird.dark : side == 2 ? paint * .7f : paint;
        });
    AddEyes(hull, {.11f, .16f, .52f}, .16f, .04f);
    // The long tail of a magpie, with a bright edge.
    hull.Wing({{-.13f, .03f, -.35f, -1.05f, .02f}, {0, .05f, -.3f, -1.5f, .05f}, {.13f, .03f, -.35f, -1.05f, .02f}}, [&](int, int side) {
        return side >= 2 ? bird.dark : side == 0 ? white : bird.hull;
    });
    AddPair(root, "Wing", {.16f, .08f, .12f}, Built([&](Mesh& right) {
                right.Wing({{0, 0, .26f, -.3f, .06f}, {.34f, .03f, .22f, -.4f, .05f}, {.62f, .04f, -.02f, -.5f, .03f}, {.92f, .04f, -.5f, -.72f, .008f}},
                           [&](int part, int side) {
                               const Paint paint = part == 0 ? white : part == 2 ? bird.accent : bird.hull;
                               return side >= 2 ? bird.dark : paint * (side == 0 ? .85f : 1);
                           });
            }));
    // The loot: a bag on two cords, so full that it doesn't close.
    root.Add({.name = "Bag",
              .pos = {0, -.02f, -.45f},
              .mesh = Built([&](Mesh& mesh) {
                  AddBoth(mesh, [&](Mesh& right) { right.Sweep({{{.16f, 0, .1f}, .02f, .02f}, {{.1f, 0, -.5f}, .02f, .02f}}, Plain(white * .8f)); });
                  Mesh sack;
                  sack.Lathe({{0, .3f}, {.2f, .3f}, {.36f, .12f}, {.4f, -.1f}, {.26f, -.32f}, {0, -.36f}}, 8, [&](int part, int side) {
                      return part == 0 ? Rgb(0xfff0a0, 1) : part == 1 ? bird.accent * (side % 2 ? 1.0f : .84f) : bird.accent * (side % 2 ? .8f : .66f);
                  });
                  mesh.Add(sack, Placed({0, 0, -.82f}));
                  for (const vec3 at : {vec3(.09f, .33f, -.76f), vec3(-.1f, .34f, -.88f), vec3(.03f, .36f, -.92f)})
                      mesh.Add(Built([&](Mesh& coin) { coin.Lathe({{0, .05f}, {.1f, .03f}, {.1f, -.05f}}, 6, Plain(Rgb(0xffdf5c, 1))); }), Placed(at));
              })});
    root.AddPoint("GunCenter", {0, 0, -.5f});
    root.AddPoint("EngineCenter", {0, 0, -.5f});
    return root;
}

// A deck with a hatch in each corner. Lids slide apart; below them it is light.
Node MakeRoost() {
    Node root{.name = "Roost"};
    Mesh& hull = root.Add({.name = "Hull"}).mesh;
    hull.Slab({{0, 3.4f},
               {.75f, 2.9f},
               {1.1f, 1.2f},
               {1.5f, 0},
               {1.1f, -1.5f},
               {.9f, -2.7f},
               {0, -3.0f},
               {-.9f, -2.7f},
               {-1.1f, -1.5f},
               {-1.5f, 0},
               {-1.1f, 1.2f},
               {-.75f, 2.9f}},
              -.32f, .2f, .12f, EdgedPlate(livery.hull));
    // The runway, and the tower beside it.
    hull.Slab({{-.34f, 2.7f}, {.34f, 2.7f}, {.34f, -2.4f}, {-.34f, -2.4f}}, .15f, .24f, .02f, livery.Plate(livery.dark * 1.35f));
    for (int i = 0; i < 5; i++) AddLamp(hull, livery.lamp, {0, .24f, 2.2f - .95f * float(i)}, .5f, .05f, .03f);
    hull.Slab({{.5f, .55f}, {.95f, .4f}, {.95f, -.5f}, {.5f, -.7f}}, .15f, .62f, .1f, EdgedPlate(livery.Tone('m')));
    hull.Slab({{.58f, .4f}, {.88f, .3f}, {.88f, .1f}, {.58f, .14f}}, .5f, .68f, .03f, livery.Plate(livery.glass));
    AddBoth(hull, [](Mesh& right) {
        for (float z : {1.55f, -1.5f})
            right.Slab({{.8f, z + .32f}, {1.9f, z + .26f}, {1.9f, z - .26f}, {.8f, z - .32f}}, -.2f, .1f, .06f, livery.Plate(livery.Tone('s')));
        AddEngine(right, livery, {{.45f, -.05f, -3.3f}, .24f, .8f});
    });
    AddBarrel(hull, livery, {0, 0, 3.9f}, .8f, .12f);
    const Mesh pad = Built([](Mesh& mesh) {
        mesh.Slab({{-.95f, .7f}, {-.6f, 1.05f}, {.6f, 1.05f}, {1.05f, .6f}, {1.05f, -.6f}, {.6f, -1.05f}, {-.6f, -1.05f}, {-.95f, -.7f}}, -.3f, .16f, .1f,
                  EdgedPlate(livery.hull));
        // The shaft below the lids.
        mesh.Slab({{-.62f, .68f}, {.68f, .68f}, {.68f, -.68f}, {-.62f, -.68f}}, .1f, .2f, .02f, livery.Plate(livery.dark));
        mesh.Slab({{-.5f, .56f}, {.56f, .56f}, {.56f, -.56f}, {-.5f, -.56f}}, .12f, .21f, .01f, Plain(Rgb(0xffb46a, 1)));
        mesh.Slab({{-.24f, .24f}, {.03f, .5f}, {.3f, .24f}, {.12f, -.4f}, {-.06f, -.4f}}, .15f, .24f, .02f, Plain(livery.dark));
    });
    AddBreakablePair(root, "HatchFront", {2.35f, 0, 1.55f}, pad, .6f);
    AddBreakablePair(root, "HatchBack", {2.35f, 0, -1.5f}, pad, .6f);
    root.Add({.name = "Lid", .mesh = Built([](Mesh& mesh) {
                                 mesh.Slab({{0, .7f}, {.66f, .7f}, {.66f, -.7f}, {0, -.7f}}, .2f, .3f, .05f, livery.Plate(livery.Tone('m')));
                                 mesh.Slab({{.1f, .5f}, {.2f, .5f}, {.2f, -.5f}, {.1f, -.5f}}, .28f, .32f, .01f, livery.Plate(livery.accent));
                             })});
    root.AddPoint("GunCenter", {0, 0, 4.0f});
    root.AddPoints("GunFront", {2.35f, .2f, 1.55f});
    root.AddPoints("GunBack", {2.35f, .2f, -1.5f});
    root.AddPoints("Engine", {.45f, -.05f, -3.4f});
    root.AddPoint("HpAnchor", {0, .5f, -3.6f});
    return root;
}

}  // namespace

std::vector<Node> MakePatrol() { return {MakeHeron(), MakeAegis(), MakeYoke(), MakeRoost(), MakeMagpie()}; }

}  // namespace Art
