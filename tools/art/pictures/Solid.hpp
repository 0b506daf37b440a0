// Small faceted bodies: the building blocks of all icons of things (guns, gems, chests, coins).
// x right, y up, z towards the viewer. Parts are made by the functions below, joined with Add,
// and photographed by Portrait.hpp, always in the same light.
#pragma once
#include "Model.hpp"
#include "Outline.hpp"

namespace Art {

Paint Darker(Paint paint, float amount = 0.35f);
Paint Lighter(Paint paint, float amount = 0.3f);

// Where a part is put: degrees around x, then y, then z.
struct Pose {
    glm::vec3 at{0};
    glm::vec3 turn{0};
    glm::vec3 scale{1};
};

// A mesh that is put together in one expression.
struct Solid : Mesh {
    Solid& Add(const Mesh& part, const Pose& pose = {});
    Solid& AddMirrored(const Mesh& part, const Pose& pose);  // once as posed and once on the other side of x = 0
};

// A body turned on a lathe around the y axis, from the lowest hoop to the highest.
// Each part has the paint of the hoop at its lower end; few sides make cut gems, more make barrels.
struct Hoop {
    float radius, height;
    Paint paint;
};
Solid Lathe(const std::vector<Hoop>& rings, int sides = 8, float turnDegrees = 0);

// A plate of that outline, its front and back edges broken by a bevel.
Solid Plate(const Outline& outline, float thickness, float bevel, Paint face, Paint side);

// An outline whose front rises to a point in the middle, like a cut stone. Every corner must see the middle.
Solid Pyramid(const Outline& outline, float height, float thickness, Paint face, Paint side);

Solid Box(glm::vec3 size, float bevel, Paint paint);
Solid Box(glm::vec3 size, float bevel, Paint paint, Paint side);
Solid Ball(float radius, Paint paint, int sides = 10);
Solid Tube(float radius, float length, Paint paint, int sides = 8);       // along y, from the middle
Solid Torus(float radius, float thickness, Paint paint, int sides = 16);  // facing the viewer

}  // namespace Art
