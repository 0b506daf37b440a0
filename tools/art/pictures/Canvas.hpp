// Flat drawing: filled shapes, strokes and lettering, over cairo.
// Coordinates are those of the caller's choice, y up: Canvas(96, 96, 1) spans -1 to 1 both ways.
#pragma once
#include <cairo.h>

#include <glm/gtc/constants.hpp>
#include <memory>
#include <string>

#include "Picture.hpp"
#include "Solid.hpp"

namespace Art {

class Canvas {
public:
    // span: how many units fit from the middle to the nearer edge; 0: pixels from the lower left corner.
    Canvas(int width, int height, float span = 0);

    Canvas& Colour(Paint paint, float alpha = 1);
    Canvas& Fade(glm::vec2 start, Paint from, glm::vec2 end, Paint to, float fromAlpha = 1, float toAlpha = 1);
    Canvas& Erase(bool on = true);  // what is drawn next cuts a hole

    Canvas& Fill(const Outline& outline);
    Canvas& Line(const Outline& points, float width, bool closed = false);
    Canvas& Disc(glm::vec2 middle, float radius);
    Canvas& Arc(glm::vec2 middle, float radius, float fromDegrees, float toDegrees, float width);
    Canvas& Box(float left, float bottom, float right, float top, float corner = 0);
    Canvas& Everything();

    Canvas& Draw(const Picture& picture, glm::vec2 middle, float scale = 1, float alpha = 1);  // scale: canvas pixels for one pixel of the picture

    // Bold lettering; the point is the middle of the text's baseline.
    Canvas& Text(const std::string& text, glm::vec2 at, float height);
    float TextWidth(const std::string& text, float height);
    Canvas& TextOutline(const std::string& text, glm::vec2 at, float height, float width);

    Picture Develop() const;

private:
    void Trace(const Outline& points, bool closed);
    void StartText(const std::string& text, glm::vec2 at, float height);

    std::shared_ptr<cairo_surface_t> surface_;
    std::shared_ptr<cairo_t> cairo_;
    float pixelsPerUnit_ = 1;
};

}  // namespace Art
