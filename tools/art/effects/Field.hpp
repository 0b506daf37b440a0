// Shapes as distances: a field tells how far a point is from the shape's edge, below 0 inside it.
// With that, edges are smooth, rings and glows of any width follow the shape, and shapes can be joined and cut.
#pragma once
#include <algorithm>
#include <functional>
#include <glm/glm.hpp>

#include "Outline.hpp"

namespace Art {

using Field = std::function<float(glm::vec2)>;

Field Disc(float radius, glm::vec2 middle = {0, 0});
Field Capsule(glm::vec2 from, glm::vec2 to, float radius);
Field Lens(float halfWidth, float halfHeight);  // pointed above and below
Field Polygon(const Outline& outline);          // any simple polygon

Field Rounded(Field field, float by);  // the shape grown by a round brush
Field Hollow(Field field, float width);
Field Joined(Field a, Field b, float smooth = 0);
Field Without(Field a, Field b);
Field Moved(Field field, glm::vec2 by);
Field Turned(Field field, float degrees);  // anticlockwise

}  // namespace Art
