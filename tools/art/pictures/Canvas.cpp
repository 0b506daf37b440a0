#include "Canvas.hpp"

#include <algorithm>

namespace Art {

using glm::vec2;

Canvas::Canvas(int width, int height, float span)
    : surface_(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy), cairo_(cairo_create(surface_.get()), cairo_destroy) {
    if (span > 0) {
        pixelsPerUnit_ = float(std::min(width, height)) / 2 / span;
        cairo_translate(cairo_.get(), width / 2.0, height / 2.0);
    } else {
        cairo_translate(cairo_.get(), 0, height);
    }
    cairo_scale(cairo_.get(), pixelsPerUnit_, -pixelsPerUnit_);
    cairo_set_line_cap(cairo_.get(), CAIRO_LINE_CAP_ROUND);
    cairo_set_line_join(cairo_.get(), CAIRO_LINE_JOIN_ROUND);
    cairo_select_font_face(cairo_.get(), "Noto Sans CJK SC", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_BOLD);
}

Canvas& Canvas::Colour(Paint paint, float alpha) {
    cairo_set_source_rgba(cairo_.get(), paint.r, paint.g, paint.b, alpha);
    return *this;
}

Canvas& Canvas::Fade(vec2 start, Paint from, vec2 end, Paint to, float fromAlpha, float toAlpha) {
    std::unique_ptr<cairo_pattern_t, decltype(&cairo_pattern_destroy)> fade(cairo_pattern_create_linear(start.x, start.y, end.x, end.y), cairo_pattern_destroy);
    cairo_pattern_add_color_stop_rgba(fade.get(), 0, from.r, from.g, from.b, fromAlpha);
    cairo_pattern_add_color_stop_rgba(fade.get(), 1, to.r, to.g, to.b, toAlpha);
    cairo_set_source(cairo_.get(), fade.get());
    return *this;
}

Canvas& Canvas::Erase(bool on) {
    cairo_set_operator(cairo_.get(), on ? CAIRO_OPERATOR_DEST_OUT : CAIRO_OPERATOR_OVER);
    return *this;
}

void Canvas::Trace(const Outline& points, bool closed) {
    cairo_new_path(cairo_.get());
    for (vec2 point : points) cairo_line_to(cairo_.get(), point.x, point.y);
    if (closed) cairo_close_path(cairo_.get());
}

Canvas& Canvas::Fill(const Outline& outline) {
    Trace(outline, true);
    cairo_fill(cairo_.get());
    return *this;
}

Canvas& Canvas::Line(const Outline& points, float width, bool closed) {
    Trace(points, closed);
    cairo_set_line_width(cairo_.get(), width);
    cairo_stroke(cairo_.get());
    return *this;
}

Canvas& Canvas::Disc(vec2 middle, float radius) {
    cairo_new_path(cairo_.get());
    cairo_arc(cairo_.get(), middle.x, middle.y, radius, 0, 2 * glm::pi<double>());
    cairo_fill(cairo_.get());
    return *this;
}

Canvas& Canvas::Arc(vec2 middle, float radius, float fromDegrees, float toDegrees, float width) {
    cairo_new_path(cairo_.get());
    cairo_arc(cairo_.get(), middle.x, middle.y, radius, glm::radians(double(fromDegrees)), glm::radians(double(toDegrees)));
    cairo_set_line_width(cairo_.get(), width);
    cairo_stroke(cairo_.get());
    return *this;
}

Canvas& Canvas::Box(float left, float bottom, float right, float top, float corner) {
    const double quarter = glm::half_pi<double>();
    cairo_new_path(cairo_.get());
    cairo_arc(cairo_.get(), right - corner, top - corner, corner, 0, quarter);
    cairo_arc(cairo_.get(), left + corner, top - corner, corner, quarter, 2 * quarter);
    cairo_arc(cairo_.get(), left + corner, bottom + corner, corner, 2 * quarter, 3 * quarter);
    cairo_arc(cairo_.get(), right - corner, bottom + corner, corner, 3 * quarter, 4 * quarter);
    cairo_close_path(cairo_.get());
    cairo_fill(cairo_.get());
    return *this;
}

Canvas& Canvas::Everything() {
    cairo_paint(cairo_.get());
    return *this;
}

Canvas& Canvas::Draw(const Picture& picture, vec2 middle, float scale, float alpha) {
    std::vector<uint32_t> pixels;
    for (const Pixel& p : picture.pixels) {
        auto times = [&](uint8_t colour) { return uint32_t(colour) * p.a / 255; };
        pixels.push_back(uint32_t(p.a) << 24 | times(p.r) << 16 | times(p.g) << 8 | times(p.b));
    }
    std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> source(
        cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels.data()), CAIRO_FORMAT_ARGB32, picture.width, picture.height, picture.width * 4),
        cairo_surface_destroy);
    cairo_save(cairo_.get());
    cairo_translate(cairo_.get(), middle.x, middle.y);
    cairo_scale(cairo_.get(), scale / pixelsPerUnit_, -scale / pixelsPerUnit_);
    cairo_set_source_surface(cairo_.get(), source.get(), -picture.width / 2.0, -picture.height / 2.0);
    cairo_pattern_set_filter(cairo_get_source(cairo_.get()), CAIRO_FILTER_GOOD);
    cairo_paint_with_alpha(cairo_.get(), alpha);
    cairo_restore(cairo_.get());
    return *this;
}

float Canvas::TextWidth(const std::string& text, float height) {
    cairo_text_extents_t extents;
    cairo_set_font_size(cairo_.get(), height);
    cairo_text_extents(cairo_.get(), text.c_str(), &extents);
    return float(extents.x_advance);
}

void Canvas::StartText(const std::string& text, vec2 at, float height) {
    cairo_matrix_t upright;
    cairo_matrix_init(&upright, height, 0, 0, -height, 0, 0);
    float width = TextWidth(text, height);
    cairo_set_font_matrix(cairo_.get(), &upright);
    cairo_new_path(cairo_.get());
    cairo_move_to(cairo_.get(), at.x - width / 2, at.y);
    cairo_text_path(cairo_.get(), text.c_str());
}

Canvas& Canvas::Text(const std::string& text, vec2 at, float height) {
    StartText(text, at, height);
    cairo_fill(cairo_.get());
    return *this;
}

Canvas& Canvas::TextOutline(const std::string& text, vec2 at, float height, float width) {
    StartText(text, at, height);
    cairo_set_line_width(cairo_.get(), width);
    cairo_stroke(cairo_.get());
    return *this;
}

Picture Canvas::Develop() const {
    cairo_surface_flush(surface_.get());
    Picture picture(cairo_image_surface_get_width(surface_.get()), cairo_image_surface_get_height(surface_.get()));
    const unsigned char* data = cairo_image_surface_get_data(surface_.get());
    int stride = cairo_image_surface_get_stride(surface_.get());
    for (int y = 0; y < picture.height; y++) {
        const auto* row = reinterpret_cast<const uint32_t*>(data + y * stride);
        for (int x = 0; x < picture.width; x++) {
            uint32_t alpha = row[x] >> 24;
            if (!alpha) continue;
            auto straight = [&](int shift) { return uint8_t(std::min((row[x] >> shift & 255) * 255 / alpha, 255u)); };
            picture.At(x, y) = {straight(16), straight(8), straight(0), uint8_t(alpha)};
        }
    }
    return picture;
}

}  // namespace Art
