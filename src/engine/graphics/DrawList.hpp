// Coloured, textured quads in drawing order: what the interface and all flat effects hand to the graphics card.
// Tests read them without a card. Cleared and filled anew each frame; its memory stays.
#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/graphics/Material.hpp"
#include "engine/graphics/Texture.hpp"

namespace Engine {

// Colour times opacity, a byte each. With an opacity of 0 the colour is light that is added to what lies below.
struct DrawColor {
    uint8_t r = 255, g = 255, b = 255, a = 255;

    DrawColor() = default;
    DrawColor(Color color, float glow = 0);  // glow 1: light only, 0: paint only
    bool operator==(const DrawColor&) const = default;
};

struct DrawVertex {
    Vector3 position;
    Vector2 uv;  // (0, 0) is the texture's upper left corner
    DrawColor color;
};

class DrawList {
public:
    struct Batch {
        std::shared_ptr<const Texture> texture;    // null: plain colour
        std::shared_ptr<const Material> material;  // null: the usual look
        bool isClipped = false;
        Rect clip;  // in the space of the positions
        uint32_t firstQuad = 0, quadCount = 0;
    };

    void Clear();

    // What the next quads are drawn with. A batch begins only where something really differs.
    void Use(const std::shared_ptr<const Texture>& texture, const std::shared_ptr<const Material>& material = nullptr);
    void Clip(const Rect& clip);
    void StopClipping();
    void BeginBatch() { changed_ = mustBegin_ = true; }  // the next quads get a batch of their own: something else is drawn before them

    // Corners in the order lower left, upper left, upper right, lower right (or any other way round).
    void AddQuad(const DrawVertex& a, const DrawVertex& b, const DrawVertex& c, const DrawVertex& d);
    void AddTriangle(const DrawVertex& a, const DrawVertex& b, const DrawVertex& c) { AddQuad(a, b, c, c); }
    // An upright picture between its lower left and its upper right corner. uv: where the texture has the first, then the second.
    void AddRect(Vector2 low, Vector2 high, Vector4 uv, DrawColor color);
    void AddRect(const Rect& rect, Vector4 uv, DrawColor color) { AddRect({rect.x, rect.y}, {rect.xMax(), rect.yMax()}, uv, color); }
    // Four vertices to fill in; valid until the next call.
    DrawVertex* AddQuad() { return AddQuads(1); }
    DrawVertex* AddQuads(size_t count);

    const std::vector<Batch>& batches() const { return batches_; }
    const std::vector<DrawVertex>& vertices() const { return vertices_; }  // four a quad
    size_t quadCount() const { return vertices_.size() / 4; }

private:
    Batch& BatchToFill();

    std::vector<Batch> batches_;
    std::vector<DrawVertex> vertices_;
    Batch next_;
    bool changed_ = true, mustBegin_ = false;
};

}  // namespace Engine
