// Flat shapes as polygons, anticlockwise, y up, about one unit from the middle to the edge.
// Icons, glyphs and the textures of pickups and particles are cut from them.
#pragma once
#include <array>
#include <glm/glm.hpp>
#include <vector>

namespace Art {

using Outline = std::vector<glm::vec2>;

Outline Regular(int corners, float radius = 1, float turnDegrees = 0);
Outline Star(int points, float outer = 1, float inner = 0.45f);
Outline Rectangle(float width, float height, float cutCorner = 0);
Outline Heart();
Outline Bolt();
Outline Arrow();    // points up
Outline Chevron();  // points up
Outline Cross(float armWidth = 0.62f);
Outline Shield();
Outline Drop();
Outline Flame();
Outline Gear(int teeth = 8);
Outline Crescent();
Outline Jet();  // a fighter from above, its nose up
Outline Jigsaw();
Outline Gun();
Outline Rocket();
Outline Wing();                                      // the right one, its root at x = 0
Outline Arch(float inner = 0.55f, int corners = 8);  // open at the bottom

Outline Scaled(Outline outline, float x, float y);
Outline Moved(Outline outline, glm::vec2 by);
Outline Turned(Outline outline, float degrees);

// The outline moved inwards by a distance, with the same corners.
Outline Inset(const Outline& outline, float distance);

// Corner numbers of the triangles that fill the outline.
std::vector<std::array<size_t, 3>> Triangles(const Outline& outline);

}  // namespace Art
