/*
 * Draws the outlines of colliders as lines over the frame, seen through the main camera. Outline
 * turns a shape into a closed row of points, and BandLook adds them as quads to one list, which
 * Graphics::Draw then shows. It has to run after the cameras, whose drawing starts by clearing the
 * frame.
 */
#include "engine/graphics/HitBoxes.hpp"

#include <array>
#include <cmath>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/graphics/LineRenderer.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/physics/Physics.hpp"

namespace Engine {

bool HitBoxes::isShown = false;

namespace {

// Seen from above, where all hits happen: a box by its outline, a capsule by its two round ends and its sides.
std::vector<Vector3> Outline(const Shape& shape) {
    std::vector<Vector3> points;
    if (shape.kind == Shape::Kind::Box) {
        const Vector3 x = shape.axes[0] * shape.halfSize.x, z = shape.axes[2] * shape.halfSize.z;
        points = {shape.center - x - z, shape.center - x + z, shape.center + x + z, shape.center + x - z};
    } else {
        const Vector3 along = shape.halfLine;
        const Vector3 flat = Normalize(Vector3(along.x, 0, along.z));
        // A capsule that stands upright has no flat direction, so any will do for its circle.
        const Vector3 out = flat == Vector3(0) ? forward : flat, side = glm::cross(up, out);
        constexpr int corners = 24;
        for (int i = 0; i < corners; ++i) {
            // The half step keeps corners away from the ends' borders: they lie at 7.5, 22.5 ...
            // 82.5, 97.5 degrees, 12 for each end.
            const float turn = (float(i) + 0.5f) * 6.2831853f / corners;
            points.push_back(shape.center + along * Sign(std::cos(turn)) + (out * std::cos(turn) + side * std::sin(turn)) * shape.radius);
        }
    }
    points.push_back(points.front());
    return points;
}

}  // namespace

void HitBoxes::Draw() {
    static DrawList list;
    // Chosen by layer, starting over after the sixth: layer 7 gets colour 1.
    static const std::array<Color, 6> colors{{{0.3f, 1, 0.4f}, {1, 0.35f, 0.3f}, {0.3f, 0.8f, 1}, {1, 0.8f, 0.2f}, {0.9f, 0.5f, 1}, {1, 1, 1}}};
    const Camera* camera = Camera::Main();
    if (!camera) return;
    list.Clear();
    BandLook look;
    look.width = 0.05f;
    Physics::ForEach(
        [&](const Collider& collider) { look.Draw(list, camera->view(), Outline(collider.WorldShape()), 1, colors[size_t(collider.object().layer) % colors.size()]); });
    Graphics::Draw(list, camera->view().worldToClip);
}

}  // namespace Engine
