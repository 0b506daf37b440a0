// A band through a row of points, turned towards the camera: lasers, chains, warning lines, target marks.
#pragma once
#include <vector>

#include "engine/animation/Curve.hpp"
#include "engine/animation/Gradient.hpp"
#include "engine/graphics/Renderer.hpp"
#include "engine/graphics/Sprite.hpp"

namespace Engine {

// How a band looks along its length; lines and trails share it. The picture's lower edge lies at the first point, its
// upper one at the last.
struct BandLook {
    std::shared_ptr<const Sprite> sprite;  // null: plain colour
    float width = 0.1f;
    Curve widthOverLength{1};
    Gradient color;        // over the length
    float glow = 0;        // 1: light only, 0: paint only
    float tileLength = 0;  // the picture is repeated after this length; 0: it is stretched over the whole line
    float tileOffset = 0;  // in pictures; let it grow to make the pictures run along the line
    FIELDS(sprite, width, widthOverLength, color, glow, tileLength, tileOffset)
    OPTIONAL(sprite)

    void Draw(DrawList& list, const View& view, std::span<const Vector3> points, float scale, Color tint) const;
};

class LineRenderer : public Renderer {
public:
    std::vector<Vector3> points;  // fewer than two: nothing is drawn
    bool worldSpace = true;       // false: the points move with the object
    float widthMultiplier = 1;
    BandLook look;
    FIELDS(points, worldSpace, widthMultiplier, look, material, sortingLayer, sortingOrder)
    OPTIONAL(material)

    void SetPointCount(size_t count) { points.resize(count); }

    Sphere Bounds() const override;
    void Draw(DrawList& list, const View& view) override;
    const std::shared_ptr<const Texture>& texture() const override;

private:
    std::vector<Vector3> placed_;
};

}  // namespace Engine
