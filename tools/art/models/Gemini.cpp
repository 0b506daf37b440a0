// The ice world's second boss: two crescents, one white and one black, round one heart.
//   WingLeft, WingRight; HullLeft, HullRight with their halves of the bridge; the heart is the body
#include <cmath>

#include "Families.hpp"
#include "Models.hpp"

namespace Art {

using glm::vec2;
using glm::vec3;

namespace {

struct Twin {
    Paint hull, shade, dark;
};
const Twin white{Rgb(0xe3e9f2), Rgb(0xb4c2d6), Rgb(0x55657e)};
const Twin black{Rgb(0x343a4b), Rgb(0x4d556b), Rgb(0x14161f)};

// A crystal in the colours of a twin; its tip stays lime.
Mesh Coloured(const Mesh& crystals, const Twin& twin) {
    return crystals.Repainted([&](const Mesh::Triangle& triangle) {
        const Paint& paint = triangle.paint;
        if (paint.glow > 0 || paint.r > .45f) return paint;
        return paint.g < .25f ? twin.dark : twin.hull * (paint.g / shardLivery.hull.g);
    });
}

// The outline of a crescent: from tip to tip along the outer rim, and back along the inner one.
std::vector<vec2> Crescent(float firstAngle, float lastAngle, float radius, float thickness, vec3 pivot = vec3(0)) {
    constexpr int steps = 8;
    std::vector<vec2> points;
    const auto add = [&](float t, float inset) {
        const vec3 at = OnCircle(std::lerp(firstAngle, lastAngle, t), radius - inset) - pivot;
        points.push_back({at.x, at.z});
    };
    for (int i = 0; i <= steps; i++) add(float(i) / steps, 0);
    for (int i = steps - 1; i > 0; i--) add(float(i) / steps, thickness * std::pow(std::sin(float(i) / steps * 3.14159f), .8f));
    return points;
}

Painter Plated(Paint top, Paint edge, Paint flank) {
    return [=](int, int side) { return side == 0 ? top : side == 1 ? edge : flank; };
}

Mesh MakeHull(const Twin& twin, vec3 pivot) {
    return Built([&](Mesh& mesh) {
        mesh.Slab(Crescent(14, 166, 4.35f, 1.95f, pivot), -.42f, .3f, .12f, Plated(twin.hull, shardLivery.lamp, twin.dark));
        mesh.Slab(Crescent(34, 146, 4.0f, 1.2f, pivot), .2f, .56f, .12f, Plated(twin.shade, twin.hull, twin.dark));
        // Ribs across its back, and a row of lamps between them.
        for (float degrees : {52.0f, 71.0f, 90.0f, 109.0f, 128.0f}) {
            mesh.Add(Built([&](Mesh& rib) {
                         rib.Slab({{-.09f, .62f}, {.09f, .62f}, {.06f, -.5f}, {-.06f, -.5f}}, 0, .16f, .03f, Plated(twin.hull, twin.shade, twin.dark));
                     }),
                     Placed(OnCircle(degrees, 3.42f, .5f) - pivot, {0, degrees, 0}));
        }
        for (float degrees : {61.5f, 80.5f, 99.5f, 118.5f}) {
            mesh.Add(Built([&](Mesh& lamp) { AddLamp(lamp, shardLivery.lamp, vec3(0), .46f, .1f, .08f); }),
                     Placed(OnCircle(degrees, 3.45f, .56f) - pivot, {0, degrees + 90, 0}));
        }
        // Its half of the bridge, and a gun on the horn that points ahead.
        for (float z : {.55f, -.55f})
            mesh.Sweep({{vec3(2.75f, .05f, z * 1.5f) - pivot, .2f, .16f}, {vec3(1.7f, .1f, z) - pivot, .15f, .12f}, {vec3(.95f, .05f, z * .7f) - pivot, .13f, .1f}},
                       [&](int part, int side) { return side >= 2   ? twin.dark
                                                        : part == 1 ? shardLivery.lamp
                                                                    : twin.shade; });
        const vec3 muzzle = vec3(1.62f, .1f, 4.75f) - pivot;
        mesh.Loft(Sections::barrel,
                  {{muzzle.z, muzzle.y, .1f, .1f, .1f, muzzle.x},
                   {muzzle.z - .25f, muzzle.y, .1f, .1f, .1f, muzzle.x},
                   {muzzle.z - 1.2f, muzzle.y, .14f, .14f, .14f, muzzle.x}},
                  Plain(twin.dark));
    });
}

// Blades that spread outwards from the crescent's back.
Mesh MakeBlades(const Twin& twin) {
    return Coloured(Built([](Mesh& mesh) {
                        const float angles[] = {38, 62, 86, 110, 134}, lengths[] = {3.2f, 3.1f, 2.8f, 2.5f, 2.3f};
                        for (int i = 0; i < 5; i++) {
                            const vec3 root(0, 0, .95f - .46f * float(i));
                            AddCrystal(mesh, {root, root + OnCircle(angles[i], lengths[i], .12f), .34f, .2f, .38f});
                        }
                    }),
                    twin);
}

}  // namespace

Node MakeGemini() {
    Node root{.name = "Gemini"};
    Mesh& heart = root.Add({.name = "Hull"}).mesh;
    AddHeart(heart, .95f);
    for (int i = 0; i < 6; i++) {
        const float angle = 60.0f * float(i) + 30;
        Mesh thorn;
        AddCrystal(thorn, {OnCircle(angle, .9f, .05f), OnCircle(angle, i == 0 || i == 5 ? 2.2f : i == 2 || i == 3 ? 2.0f : 1.55f, .05f), .2f, .15f, .3f});
        heart.Add(Coloured(thorn, i < 3 ? black : white));
    }
    // Two small crescents, which come out of it once it is alone and chase each other round it.
    Mesh& ring = root.Add({.name = "Ring", .pos = {0, .1f, 0}}).mesh;
    for (const Twin* twin : {&white, &black}) {
        const float turn = twin == &white ? 0.0f : 180.0f;
        ring.Slab(Crescent(turn, turn + 162, 2.75f, 1.05f), -.2f, .2f, .1f, Plated(twin->hull, shardLivery.lamp, twin->dark));
        ring.Slab(Crescent(turn + 28, turn + 134, 2.5f, .6f), .1f, .34f, .08f, Plated(twin->shade, twin->hull, twin->dark));
        Mesh spikes;
        for (const float angle : {40.0f, 70.0f, 100.0f}) AddCrystal(spikes, {OnCircle(turn + angle, 2.6f), OnCircle(turn + angle + 14, 3.7f), .24f, .15f, .3f});
        ring.Add(Coloured(spikes, *twin));
    }
    const vec3 hull(2.2f, 0, 0), wing(4.05f, .1f, -.1f);
    const auto addBoth = [&](const std::string& name, vec3 pivot, const auto& make, float reach) {
        AddBreakable(root, name + "Left", pivot * vec3(-1, 1, 1), make(white).Mirrored(), reach);
        AddBreakable(root, name + "Right", pivot, make(black), reach);
    };
    addBoth(
        "Wing", wing, [](const Twin& twin) { return MakeBlades(twin); }, .6f);
    addBoth(
        "Hull", hull, [&](const Twin& twin) { return MakeHull(twin, hull); }, 1.1f);
    root.AddPoints("GunHull", {1.62f, .1f, 4.85f});
    root.AddPoints("GunWing", wing + OnCircle(38, 3.0f, .1f));
    root.AddPoint("Core", {0, .6f, 0});
    root.AddPoint("HpAnchor", {0, .8f, -4.6f});
    return root;
}

}  // namespace Art
