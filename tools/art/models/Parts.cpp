#include "Parts.hpp"

#include <algorithm>
#include <cmath>

namespace Art {

using glm::vec3;

Paint Livery::Tone(char letter) const {
    switch (letter) {
        case 'm': return hull * .84f;
        case 's': return Mix(hull, dark, .5f);
        case 'a': return accent;
        case 'd': return dark;
        case 'g': return glass;
        case 'o': return lamp;
        default: return hull;
    }
}

namespace {

char LetterOf(const std::string& pattern, int part) { return pattern[std::min(size_t(part), pattern.size() - 1)]; }

}  // namespace

Painter Livery::Body(std::string_view pattern) const {
    return [colours = *this, pattern = std::string(pattern)](int part, int side) {
        const char letter = LetterOf(pattern, part);
        const Paint paint = colours.Tone(letter);
        if (letter == 'o' || side == 0) return paint;
        return side == 3 ? colours.dark : side == 2 ? Mix(paint, colours.dark, .55f) : paint * .93f;
    };
}

Painter Livery::Wing(std::string_view pattern) const {
    return [colours = *this, pattern = std::string(pattern)](int part, int side) {
        const char letter = LetterOf(pattern, part);
        const Paint paint = colours.Tone(letter);
        if (letter == 'o') return paint;
        return side >= 2 ? colours.dark : paint * (side == 0 ? .8f : 1);
    };
}

Painter Livery::Plate(Paint top) const {
    return [top, base = dark](int, int side) { return side == 0 ? top : side == 1 ? top * .8f : side == 2 ? Mix(top, base, .6f) : base; };
}

void AddCanopy(Mesh& mesh, const Livery& livery, vec3 middle, float length, float width, float height) {
    const float half = length / 2, z = middle.z, y = middle.y, x = middle.x;
    mesh.Loft(Sections::hull,
              {{z + half, y, width * .15f, height * .05f, .01f, x},
               {z + half * .3f, y, width * .85f, height * .8f, .02f, x},
               {z - half * .25f, y, width, height, .02f, x},
               {z - half, y, width * .3f, height * .2f, .01f, x}},
              [&](int part, int) {
                  return livery.glass * (part == 0 ? 1.3f : part == 1 ? 1.0f : .75f);
              });
}

void AddBarrel(Mesh& mesh, const Livery& livery, vec3 muzzle, float length, float radius) {
    const auto ring = [&](float back, float scale) { return Ring{muzzle.z - back, muzzle.y, radius * scale, radius * scale, radius * scale, muzzle.x}; };
    mesh.Loft(Sections::diamond, {ring(0, 1.25f), ring(length * .18f, 1.25f), ring(length * .22f, .8f), ring(length, 1)}, Plain(livery.dark * 1.25f));
}

void AddEngine(Mesh& mesh, const Livery& livery, const Engine& engine) {
    const auto ring = [&](float forward, float scale) {
        const float r = engine.radius * scale;
        return Ring{engine.at.z + forward, engine.at.y, r, r, r * .85f, engine.at.x};
    };
    const float l = engine.length;
    mesh.Loft(Sections::round, {ring(l, .7f), ring(l * .93f, 1), ring(l * .3f, 1.05f), ring(l * .16f, .95f), ring(0, .7f)}, [&](int part, int side) {
        if (part == 0 || part == 3 || side == 3) return livery.dark;
        return livery.hull * (part == 2 ? .7f : side == 2 ? .75f : .93f);
    });
    mesh.Loft(Sections::round, {ring(.01f, .55f), ring(-.015f, .5f)}, Plain(livery.lamp));
}

void AddLamp(Mesh& mesh, Paint lamp, vec3 at, float length, float width, float height) {
    const auto ring = [&](float z, float scale) { return Ring{at.z + z, at.y, width * scale, height, .01f, at.x}; };
    mesh.Loft(Sections::diamond, {ring(length / 2, .2f), ring(length * .1f, 1), ring(-length / 2, .2f)}, Plain(lamp));
}

void AddPair(Node& root, const std::string& name, vec3 pivot, const Mesh& right, vec3 euler) {
    root.Add({.name = name + "Left", .pos = pivot * vec3(-1, 1, 1), .euler = euler * vec3(1, -1, -1), .mesh = right.Mirrored()});
    root.Add({.name = name + "Right", .pos = pivot, .euler = euler, .mesh = right});
}

namespace {

// 0 to 1, the same for the same place: facets that share a corner stay together.
float Noise(vec3 at, uint32_t seed = 0) {
    uint32_t hash = seed * 2654435761u;
    for (float value : {at.x, at.y, at.z}) hash = (hash ^ uint32_t(std::lround(value * 500))) * 1274126177u + 374761393u;
    hash ^= hash >> 15;
    return float(hash * 2246822519u >> 8) / float(1 << 24);
}

}  // namespace

Mesh Wrecked(const Mesh& part, float reach) {
    const auto torn = [&](vec3 corner) {
        const float limit = reach * (.75f + .5f * Noise(corner)), distance = glm::length(corner);
        const vec3 bent = vec3(Noise(corner, 1), Noise(corner, 2) - .4f, Noise(corner, 3)) * (.12f * reach) - vec3(.05f * reach);
        return corner * std::min(1.0f, limit / std::max(distance, 1e-3f)) + bent;
    };
    Mesh wreck;
    for (const Mesh::Triangle& triangle : part.triangles()) {
        const auto& [a, b, c] = triangle.corners;
        const vec3 middle = (a + b + c) / 3.0f;
        const float soot = .12f + .2f * Noise(middle, 4);
        const bool glows = glm::length(middle) > reach && Noise(middle, 5) > .88f;
        const Paint charred = Mix(Rgb(0x2a2624), triangle.paint * .8f, soot);
        wreck.Facet(torn(a), torn(b), torn(c), glows ? Rgb(0xff7a1e, 1) : Paint{charred.r, charred.g, charred.b});
    }
    return wreck;
}

void AddBreakable(Node& root, const std::string& name, vec3 pivot, const Mesh& mesh, float reach) {
    root.Add({.name = name, .pos = pivot, .mesh = mesh});
    root.Add({.name = name + "Wreck", .pos = pivot, .mesh = Wrecked(mesh, reach)});
}

void AddBreakablePair(Node& root, const std::string& name, vec3 pivot, const Mesh& right, float reach) {
    AddBreakable(root, name + "Left", pivot * vec3(-1, 1, 1), right.Mirrored(), reach);
    AddBreakable(root, name + "Right", pivot, right, reach);
}

void AddWreck(Node& root, float reach) {
    Mesh sunk;  // a burnt-out machine sags
    sunk.Add(Wrecked(root.Merged(), reach), Placed(vec3(0), {3, 4, -5}, {1, .6f, 1}));
    root.Add({.name = "Wreck", .mesh = sunk});
}

}  // namespace Art
