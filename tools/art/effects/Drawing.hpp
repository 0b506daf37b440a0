// Paints one sprite, layer over layer. The middle is (0, 0), the nearer edges are at 1 and -1, y is up.
#pragma once
#include "Field.hpp"
#include "Picture.hpp"

namespace Art {

struct Colour {
    float r = 1, g = 1, b = 1, a = 1;
    static Colour Hex(uint32_t rgb, float alpha = 1);
    static Colour Grey(float value, float alpha = 1) { return {value, value, value, alpha}; }
    Colour Lit(float brightness) const;  // above 1 towards white
    Colour Faded(float by) const { return {r, g, b, a * by}; }
};
Colour Mix(Colour from, Colour to, float t);

// 0 before `from`, 1 after `to`, smooth between them.
float Smooth(float from, float to, float value);

class Drawing {
public:
    Drawing(int width, int height);
    explicit Drawing(int size) : Drawing(size, size) {}

    Drawing& Fill(const Field& field, Colour colour);
    // The colour of every point; its alpha counts.
    Drawing& Shade(const std::function<Colour(glm::vec2)>& colour);
    // The same, within a shape.
    Drawing& Shade(const Field& field, const std::function<Colour(glm::vec2)>& colour);
    Drawing& Glow(const Field& field, Colour colour, float reach);  // outside of the shape

    Picture Develop() const;

private:
    void Cover(Colour& below, Colour colour) const;

    int width_, height_;
    float pixel_;  // a pixel's size
    std::vector<Colour> points_;
};

}  // namespace Art
