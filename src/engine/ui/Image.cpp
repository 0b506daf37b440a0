/*
 * Turns a sprite, or a plain rectangle, into quads and triangles for the draw list. Fill asks
 * DrawnRect for the box, then hands it with the sprite's texture corners to the sliced, the
 * partial or the plain way of drawing. All of them go by shownSprite, so an override changes
 * texture, size and borders together. Texture corners travel as left, bottom, right, top, in step
 * with the sides of the box.
 */
#include "engine/ui/Image.hpp"

#include <array>

#include "engine/ui/Canvas.hpp"

namespace Engine {

COMPONENT(Image, Graphic)
COMPONENT(QuadGraphic, Graphic)

const std::shared_ptr<const Texture>& Image::texture() const { return shownSprite() ? shownSprite()->texture : Graphic::texture(); }

// Needs a shown sprite; its callers check for one first.
float Image::unitsPerPixel() const { return Canvas::referencePixelsPerUnit / shownSprite()->pixelsPerUnit; }

Vector2 Image::nativeSize() const { return shownSprite() ? shownSprite()->size() * unitsPerPixel() : rect().size(); }

void Image::SetNativeSize() { rectTransform().SetSize(nativeSize()); }

LayoutSizes Image::layoutSizes() const {
    LayoutSizes sizes;
    // A sliced image can be stretched to other sizes, so it leaves the preferred size at -1, no
    // opinion, as does one without a sprite.
    if (shownSprite() && type != Type::Sliced) sizes.preferred = nativeSize();
    return sizes;
}

Rect Image::DrawnRect() const {
    const Rect box = rect();
    if (!preserveAspect || !shownSprite() || type == Type::Sliced) return box;
    const Vector2 size = shownSprite()->size();
    // The smaller ratio makes the sprite fit both ways; the pivot shares out the room left over. A
    // 50 x 50 sprite in a 200 x 100 box gets scale 2 and, with pivot.x 0.5, begins 50 from the
    // left.
    const float scale = std::min(box.width / size.x, box.height / size.y);
    const Vector2 pivot = rectTransform().pivot();
    const Vector2 drawn = size * scale;
    return {box.x + (box.width - drawn.x) * pivot.x, box.y + (box.height - drawn.y) * pivot.y, drawn.x, drawn.y};
}

void Image::Fill(DrawList& list) {
    const Rect box = DrawnRect();
    const Vector4 uv = shownSprite() ? shownSprite()->uv() : Vector4(0, 1, 1, 0);
    if (type == Type::Sliced && shownSprite()) FillSliced(list, box, uv);
    else if (type == Type::Filled && fillAmount < 1) FillPart(list, box, uv);
    else list.AddRect(box, uv, color);
}

void Image::FillSliced(DrawList& list, const Rect& box, Vector4 uv) const {
    const Sprite& shown = *shownSprite();
    const Vector4 border = shown.border * unitsPerPixel();  // left, bottom, right, top
    // In a box that is smaller than the borders, the borders shrink evenly.
    const Vector2 room = box.size() / glm::max(Vector2(border.x + border.z, border.y + border.w), Vector2(0.001f));
    // Borders of 20 + 20 in a box 30 wide give 0.75, so each is drawn 15 wide. One factor serves
    // both axes, and it never exceeds 1.
    const float shrink = std::min({room.x, room.y, 1.0f});
    const Vector2 texel = Vector2(uv.z - uv.x, uv.w - uv.y) / shown.size();
    const float x[] = {box.x, box.x + border.x * shrink, box.xMax() - border.z * shrink, box.xMax()};
    const float y[] = {box.y, box.y + border.y * shrink, box.yMax() - border.w * shrink, box.yMax()};
    const float u[] = {uv.x, uv.x + shown.border.x * texel.x, uv.z - shown.border.z * texel.x, uv.z};
    const float v[] = {uv.y, uv.y + shown.border.y * texel.y, uv.w - shown.border.w * texel.y, uv.w};
    const DrawColor own = color;
    for (size_t column = 0; column < 3; ++column)
        for (size_t row = 0; row < 3; ++row) {
            const Rect part{x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]};
            if (part.width > 0.001f && part.height > 0.001f) list.AddRect(part, {u[column], v[row], u[column + 1], v[row + 1]}, own);
        }
}

void Image::FillPart(DrawList& list, const Rect& box, Vector4 uv) const {
    const float amount = Clamp01(fillAmount);
    if (amount <= 0) return;
    Vector4 part(0, 0, 1, 1);  // of the box: left, bottom, right, top
    switch (fillMethod) {
        case FillMethod::FromLeft: part.z = amount; break;
        case FillMethod::FromRight: part.x = 1 - amount; break;
        case FillMethod::FromBottom: part.w = amount; break;
        case FillMethod::FromTop: part.y = 1 - amount; break;
        case FillMethod::Clockwise:
        case FillMethod::Counterclockwise: return FillRound(list, box, uv, amount);
    }
    // Box and texture are cut by the same shares, so the picture is uncovered, not squeezed:
    // FromRight at 0.25 draws the last quarter of both.
    const Vector2 size(uv.z - uv.x, uv.w - uv.y);
    list.AddRect({box.x + part.x * box.width, box.y + part.y * box.height, (part.z - part.x) * box.width, (part.w - part.y) * box.height},
                 {uv.x + part.x * size.x, uv.y + part.y * size.y, uv.x + part.z * size.x, uv.y + part.w * size.y}, color);
}

// A fan of triangles round the middle: from the top over the corners to where the filled part ends.
void Image::FillRound(DrawList& list, const Rect& box, Vector4 uv, float amount) const {
    const bool isClockwise = fillMethod == FillMethod::Clockwise;
    const DrawColor own = color;
    const auto at = [&](Vector2 place) {  // from (-1, -1) to (1, 1)
        if (!isClockwise) place.x = -place.x;
        const Vector2 part = (place + 1.0f) * 0.5f;
        return DrawVertex{{box.x + part.x * box.width, box.y + part.y * box.height, 0}, {LerpUnclamped(uv.x, uv.z, part.x), LerpUnclamped(uv.y, uv.w, part.y)}, own};
    };
    const auto onEdge = [](float share) {
        const float angle = glm::radians(share * 360);
        const Vector2 direction(std::sin(angle), std::cos(angle));
        // Stretches the direction until it meets the edge of the square: an eighth of a turn gives
        // (1, 1).
        return direction / std::max(std::abs(direction.x), std::abs(direction.y));
    };
    // The fan's corners, as shares of the whole turn.
    constexpr std::array<float, 6> corners{0, 0.125f, 0.375f, 0.625f, 0.875f, 1};
    // At amount 0.5 the triangles span 0 to 0.125, 0.125 to 0.375 and 0.375 to 0.5.
    for (size_t i = 0; i + 1 < corners.size() && corners[i] < amount; ++i)
        list.AddTriangle(at(Vector2(0)), at(onEdge(corners[i])), at(onEdge(std::min(corners[i + 1], amount))));
}

// UVRect counts from below, the drawn v from above: a y of 0 and a height of 0.5 give v from 1 to
// 0.5.
void QuadGraphic::Fill(DrawList& list) { list.AddRect(rect(), {UVRect.x, 1 - UVRect.y, UVRect.xMax(), 1 - UVRect.yMax()}, color); }

}  // namespace Engine
