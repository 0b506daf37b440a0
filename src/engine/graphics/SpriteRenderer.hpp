// A flat picture in the world: bullets, pickups, marks on the ground. Thousands of one sheet are drawn in one call.
#pragma once
#include "engine/graphics/Renderer.hpp"
#include "engine/graphics/Sprite.hpp"

namespace Engine {

class SpriteRenderer : public Renderer {
public:
    MEMBER_ENUM(Facing,
                Camera,  // turned to the camera; its top points where the object looks
                Up,      // lies flat, its top towards the object's forward direction
                Own)     // in the object's x and y, as in the interface

    std::shared_ptr<const Sprite> sprite;
    Color color;
    float glow = 0;  // 1: light only, 0: paint only
    Facing facing = Facing::Camera;
    Vector2 size{0};  // in the world; 0: the sprite's own, 100 pixels a unit
    FIELDS(sprite, color, glow, facing, size, material, sortingLayer, sortingOrder)
    OPTIONAL(sprite, material)

    Sphere Bounds() const override;
    void Draw(DrawList& list, const View& view) override;
    const std::shared_ptr<const Texture>& texture() const override;

private:
    Vector2 LocalSize() const;
};

}  // namespace Engine
