/*
 * Stretches a rectangle over its parent and turns a scroll area's relative position into a
 * distance.
 */
#include "toolkit/views/TransformExtension.hpp"

namespace Tillgrove::Common {

void TransformExtension::ToFull(RectTransform& transform) {
    transform.SetAnchors(Vector2(0), Vector2(1));
    transform.SetOffsetMin(Vector2(0));
    transform.SetOffsetMax(Vector2(0));
}

Vector2 TransformExtension::CalcScrollPostion(const ScrollRect& scrollRect) {
    const Vector2 position = scrollRect.normalizedPosition(), hidden = scrollRect.hiddenSize();
    // The vertical position counts from the bottom: 0.75 with 800 hidden gives 200.
    return glm::clamp(Vector2(position.x, 1 - position.y) * hidden, Vector2(0), hidden);
}

}  // namespace Tillgrove::Common
