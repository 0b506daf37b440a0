/*
 * Builds the picture's frame from four quads that share one mapping of position to texture, so the
 * strips line up as parts of one picture.
 */
#include "app/screens/battle/hud/EdgeImage.hpp"

#include "engine/graphics/DrawList.hpp"

namespace Kestrune::UI {

COMPONENT(EdgeImage, Image)

void EdgeImage::Fill(DrawList& list) {
    const Rect box = rect();
    const Vector4 uv = shownSprite()->uv();
    const auto corner = [&](float x, float y) {
        return DrawVertex{{box.x + x * box.width, box.y + y * box.height, 0}, {glm::mix(uv.x, uv.z, x), glm::mix(uv.y, uv.w, y)}, color};
    };
    const auto part = [&](Vector2 low, Vector2 high) { list.AddQuad(corner(low.x, low.y), corner(low.x, high.y), corner(high.x, high.y), corner(high.x, low.y)); };
    part({0, 0}, {edge.x, 1});
    part({1 - edge.x, 0}, {1, 1});
    // The side strips own the corners, so nothing is drawn twice: with edge {0.2, 0.12} this strip
    // spans x 0.2 to 0.8 and y 0 to 0.12.
    part({edge.x, 0}, {1 - edge.x, edge.y});
    part({edge.x, 1 - edge.y}, {1 - edge.x, 1});
}

}  // namespace Kestrune::UI
