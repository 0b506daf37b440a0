#include "Families.hpp"

#include <cmath>

namespace Art {

using glm::vec3;

const Livery waspLivery{.hull = Rgb(0x7a55a6), .accent = Rgb(0xf5a52c), .dark = Rgb(0x2c2140), .glass = Rgb(0xff5a70, 1), .lamp = Rgb(0xffa64d, 1)};
const Livery hammerLivery{.hull = Rgb(0xa64430), .accent = Rgb(0xf3e3bd), .dark = Rgb(0x35262a), .glass = Rgb(0xffc24a, 1), .lamp = Rgb(0xff9a2e, 1)};
const Livery shardLivery{.hull = Rgb(0x2a8a66), .accent = Rgb(0xb4e63c), .dark = Rgb(0x12332f), .glass = Rgb(0xd6ff6a, 1), .lamp = Rgb(0xc8ff4a, 1)};

const Livery patrolLivery{.hull = Rgb(0x3d4253), .accent = Rgb(0xc08cff), .dark = Rgb(0x191b25), .glass = Rgb(0xe6c8ff, 1), .lamp = Rgb(0xb774ff, 1)};

Painter EdgedPlate(Paint top, Paint edge) {
    return [=](int, int side) { return side == 0 ? top : side == 1 ? edge : patrolLivery.dark; };
}

void AddEyes(Mesh& mesh, vec3 right, float length, float width) {
    AddBoth(mesh, [&](Mesh& eye) { AddLamp(eye, waspLivery.glass, right, length, width, width * .7f); });
}

// A round duct, open at the top, with a dark ground inside. Blades come as a part of their own where they shall turn.
void AddDuct(Mesh& mesh, vec3 at, float radius, Paint rim) {
    const float r = radius;
    const int corners = r < .3f ? 6 : 8;
    const Mesh duct = Built([&](Mesh& ring) {
        ring.Lathe({{r * .8f, -r * .1f}, {r * .84f, r * .3f}, {r, r * .24f}, {r * .95f, -r * .3f}, {0, -r * .3f}}, corners, [&](int part, int) {
            return part == 0 || part == 3 ? hammerLivery.dark : part == 1 ? rim : hammerLivery.hull * .75f;
        });
        ring.Lathe({{0, -r * .08f}, {r * .8f, -r * .1f}}, corners, Plain(hammerLivery.dark * .8f));
    });
    mesh.Add(duct, Placed(at));
}

Mesh MakeBlades(float radius, int count) {
    Mesh blades;
    const Mesh blade = Built([&](Mesh& mesh) {
        mesh.middle = {0, -1, 0};
        const float r = radius * .78f;
        mesh.Quad({-.02f, .04f, 0}, {.1f * radius, 0, 0}, {.3f * radius, 0, r}, {-.08f * radius, .05f, r}, hammerLivery.hull * 1.15f);
    });
    for (int i = 0; i < count; i++) blades.Add(blade, Placed(vec3(0), {0, 360.0f * float(i) / float(count), 0}));
    blades.Lathe({{0, .08f * radius}, {.16f * radius, .05f * radius}, {.18f * radius, -.05f}}, radius < .3f ? 4 : 6, Plain(hammerLivery.accent));
    return blades;
}

void AddFanPair(Node& root, Mesh& hull, const std::string& name, vec3 right, float radius) {
    AddBoth(hull, [&](Mesh& mesh) { AddDuct(mesh, right, radius, hammerLivery.accent); });
    AddPair(root, name, right, MakeBlades(radius, 4));
}

// Slanted stripes across a plate.
void AddStripes(Mesh& mesh, vec3 from, vec3 step, int count, float length, Paint paint) {
    const float w = .045f;
    mesh.middle = from - vec3(0, 9, 0);
    for (int i = 0; i < count; i++) {
        const vec3 at = from + step * float(i), slant = vec3(.4f * length, 0, length);
        mesh.Quad(at - vec3(w, 0, 0), at + vec3(w, 0, 0), at + slant + vec3(w, 0, 0), at + slant - vec3(w, 0, 0), paint);
    }
}

// A pointed crystal; the last part before the second tip shows the accent colour when wanted.
void AddCrystal(Mesh& mesh, const Crystal& crystal, bool tipped) {
    const auto at = [&](float t) { return glm::mix(crystal.from, crystal.to, t); };
    const float b = crystal.belly, tip = b + (1 - b) * .6f;
    mesh.Sweep({{at(0), .01f, .01f}, {at(b), crystal.width, crystal.height}, {at(tip), crystal.width * .5f, crystal.height * .5f}, {at(1), .006f, .006f}},
               [&](int part, int side) {
                   if (side >= 2) return shardLivery.dark;
                   const Paint paint = part == 2 && tipped ? shardLivery.accent : shardLivery.hull;
                   return paint * (side == 0 ? .72f : part == 0 ? 1.22f : 1.05f);
               });
}

// The heart that all shards of a machine float round: a lamp with a dark socket.
void AddHeart(Mesh& mesh, float radius) {
    const float r = radius;
    mesh.Lathe({{0, r * .9f}, {r * .62f, r * .35f}, {r, 0}}, 6,
               [](int part, int side) { return part == 0 ? shardLivery.lamp * (side % 2 ? 1 : .85f) : shardLivery.hull * (side % 2 ? 1.1f : .8f); });
    mesh.Lathe({{r, 0}, {r * .5f, -r * .5f}, {0, -r * .7f}}, 6, Plain(shardLivery.dark));
}

vec3 OnCircle(float degrees, float radius, float height) {
    const float angle = glm::radians(degrees);
    return {std::sin(angle) * radius, height, std::cos(angle) * radius};
}

}  // namespace Art
