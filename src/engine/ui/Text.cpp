#include "engine/ui/Text.hpp"

#include <cmath>

#include "engine/ui/Canvas.hpp"

namespace Engine {

COMPONENT(Text, Graphic)

TextStyle Text::Style() const {
    TextStyle style;
    style.size = fontSize;
    style.minSize = bestFit;
    style.bold = bold;
    style.wrap = wrap;
    style.richText = richText;
    style.lineSpacing = lineSpacing;
    style.alignment = alignment;
    style.box = rect().size();
    return style;
}

const TextLayout& Text::layout() const {
    layout_.Update(text, Style());
    return layout_;
}

float Text::preferredWidth() const {
    TextStyle style = Style();
    style.wrap = false;
    style.minSize = 0;
    style.box = Vector2(0);
    unlimited_.Update(text, style);
    return unlimited_.size().x;
}

float Text::preferredHeight() const {
    if (!bestFit) return layout().size().y;
    TextStyle style = Style();
    style.minSize = 0;
    unlimited_.Update(text, style);
    return unlimited_.size().y;
}

LayoutSizes Text::layoutSizes() const {
    LayoutSizes sizes;
    sizes.preferred = {std::ceil(preferredWidth()), std::ceil(preferredHeight())};  // rounded up, so that the last word still fits into its line
    return sizes;
}

Rect Text::Bounds() const {
    if (text.empty()) return {};
    const Rect box = rect(), lines = layout().bounds();
    const float margin = outline + std::max(std::abs(shadow.x), std::abs(shadow.y)) + float(layout_.fontSize()) * 0.15f;
    return {box.x + lines.x - margin, box.yMax() + lines.y - margin, lines.width + 2 * margin, lines.height + 2 * margin};
}

void Text::FillBelow(DrawList& list) {
    const auto faded = [this](Color below) { return below.WithAlpha(below.a * color.a); };
    if (shadow != Vector2(0)) {
        const Color below = faded(shadowColor);
        AddGlyphs(list, shadow, outline, &below);
    }
    if (outline > 0) {
        const Color below = faded(outlineColor);
        AddGlyphs(list, Vector2(0), outline, &below);
    }
}

void Text::Fill(DrawList& list) { AddGlyphs(list, Vector2(0), 0, nullptr); }

// Glyphs are drawn in the screen's own pixels, each beginning at a whole one: that keeps them sharp.
void Text::AddGlyphs(DrawList& list, Vector2 offset, float outlineWidth, const Color* only) const {
    const TextLayout& lines = layout();
    const float unit = Canvas::unitsPerPixel(), pixels = 1 / unit;
    Font::Size& font = lines.font().At(std::max(1, int(std::lround(float(lines.fontSize()) * pixels))), std::round(outlineWidth * pixels * 4) / 4);
    const Vector2 origin = (Vector2(rect().x, rect().yMax()) + offset) * pixels;
    const Vector2 texel = 1.0f / texture()->size();
    const DrawColor own = only ? *only : color;
    for (const TextLayout::Glyph& character : lines.glyphs()) {
        if (!character.id && !character.advance) continue;  // a line's end
        const Font::Glyph& glyph = font.Find(character.id);
        if (!glyph.width) continue;
        const Vector2 pen = origin + character.pen * pixels;
        const float left = (std::round(pen.x) + glyph.left) * unit, right = left + glyph.width * unit;
        const float top = (std::round(pen.y) + glyph.top) * unit, bottom = top - glyph.height * unit;
        const float u0 = glyph.x * texel.x, v0 = glyph.y * texel.y, u1 = (glyph.x + glyph.width) * texel.x, v1 = (glyph.y + glyph.height) * texel.y;
        const DrawColor tagged = only || character.color < 0 ? own : DrawColor(lines.colors()[size_t(character.color)].WithAlpha(color.a));
        list.AddRect({left, bottom}, {right, top}, {u0, v1, u1, v0}, tagged);
    }
}

}  // namespace Engine
