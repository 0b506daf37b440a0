// A named part of a picture. Sheets are made by the art tools: assets/art/<Sheet>.png with <Sheet>.json beside it.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/graphics/Texture.hpp"

namespace Engine {

struct Sprite {
    // "ui/round": the sprite "round" of the sheet art/ui. A picture that is no sheet is one sprite: "backdrop".
    static std::shared_ptr<const Sprite> Load(std::string_view name);
    static std::shared_ptr<const Sprite> Whole(std::shared_ptr<const Texture> texture);
    static std::vector<std::string> Names();

    std::string name;
    std::shared_ptr<const Texture> texture;
    Rect rect;                  // in the picture's pixels, from its upper left corner
    Vector4 border{0};          // left, bottom, right, top: parts that keep their size when a panel is stretched
    Vector2 pivot{0.5f};        // from the lower left corner, 0 to 1
    float pixelsPerUnit = 100;  // in the world; the interface has its own scale

    Vector2 size() const { return rect.size(); }
    // Where the sprite lies in the texture: x, y of its lower left corner, then of its upper right one.
    Vector4 uv() const { return {rect.x / texture->width(), rect.yMax() / texture->height(), rect.xMax() / texture->width(), rect.y / texture->height()}; }
};

class SpriteSheet {
public:
    static std::shared_ptr<const SpriteSheet> Load(std::string_view name);  // "ui"; null if there is none

    const std::string& name() const { return name_; }
    std::shared_ptr<const Sprite> Find(std::string_view sprite) const;  // null if there is none
    const std::vector<std::shared_ptr<const Sprite>>& sprites() const { return sprites_; }

private:
    std::string name_;
    std::vector<std::shared_ptr<const Sprite>> sprites_;  // by name
};

}  // namespace Engine
