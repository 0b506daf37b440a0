/*
 * Recolours a text's vertices with a gradient between two colours, over the whole text or over
 * groups of equal size. For each group it first measures the bounding box, then mixes the colours
 * by where each vertex lies in it.
 */
#include "ui/graphics/GradientText.hpp"

namespace Kestrune::UI {

COMPONENT(GradientText, MeshEffect)

void GradientText::Modify(std::vector<DrawVertex>& triangles) {
    const std::span<DrawVertex> all(triangles);
    if (m_Whole == Whole::Whole) return ColorGroup(all);
    // Without a positive m_Everyword the length lies past the end, so the loop doesn't run and the
    // colours stay. With 6 and 20 vertices, three groups are coloured and the last two vertices
    // stay as they are.
    const size_t length = m_Everyword > 0 ? size_t(m_Everyword) : all.size() + 1;
    for (size_t start = 0; start + length <= all.size(); start += length) ColorGroup(all.subspan(start, length));
}

void GradientText::ColorGroup(std::span<DrawVertex> group) const {
    if (group.empty()) return;
    Vector2 low = group.front().position, high = low;
    for (const DrawVertex& vertex : group) {
        low = glm::min(low, Vector2(vertex.position));
        high = glm::max(high, Vector2(vertex.position));
    }
    const auto mix = [](float one, float two, float share) { return one + (two - one) * share; };
    for (DrawVertex& vertex : group) {
        const float share = ShareAt(vertex.position, low, high);
        vertex.color =
            Color{mix(OneColor.r, TwoColor.r, share), mix(OneColor.g, TwoColor.g, share), mix(OneColor.b, TwoColor.b, share), mix(OneColor.a, TwoColor.a, share)};
    }
}

// 0 where OneColor is, 1 where TwoColor is; 0 for a space, which has no extent.
float GradientText::ShareAt(Vector2 place, Vector2 low, Vector2 high) const {
    // y grows upwards here, so the way down from the top is measured from high.y.
    const Vector2 size = high - low, fromTopLeft(place.x - low.x, high.y - place.y);
    const auto share = [](float way, float length) { return length > 0 ? Clamp01(way / length) : 0; };
    switch (m_GradientType) {
        case GradientType::TopToDown: return share(fromTopLeft.y, size.y);
        case GradientType::DownToTop: return share(size.y - fromTopLeft.y, size.y);
        case GradientType::LeftToRight: return share(fromTopLeft.x, size.x);
        case GradientType::RightToLeft: return share(size.x - fromTopLeft.x, size.x);
        // In a box 30 wide and 10 high, the top left gives 0, the top right 30 / 40 = 0.75 and the
        // bottom right 1.
        case GradientType::LeftSlope: return share(fromTopLeft.x + fromTopLeft.y, size.x + size.y);
        case GradientType::RightSlope: return share(size.x - fromTopLeft.x + fromTopLeft.y, size.x + size.y);
    }
    return 0;
}

}  // namespace Kestrune::UI
