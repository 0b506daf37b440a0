// Painted grounds and skies: fields of irregular triangles whose colours follow a function of the place.
// Used for the loading picture, the events, the sky and the level map.
#pragma once
#include <functional>

#include "Canvas.hpp"

namespace Art {

// The same number between 0 and 1 for the same place, always.
float Chance(int x, int y, int kind = 0);
// Soft hills between 0 and 1; about one unit from hill to valley.
float Hills(glm::vec2 at);

struct Field {
    glm::vec2 low, high;     // what is covered
    glm::vec2 cell{60, 60};  // a triangle's usual size
    int kind = 0;            // another number, another pattern
    int wrapColumns = 0;     // above 0: the pattern repeats after so many columns
    float unrest = 0.05f;    // how much neighbouring triangles differ in brightness
};
void PaintField(Canvas& canvas, const Field& field, const std::function<Paint(glm::vec2)>& colourAt);

// A colour between several, from the lowest stop to the highest.
struct Stop {
    float at;
    Paint paint;
};
Paint Between(const std::vector<Stop>& stops, float at);

}  // namespace Art
