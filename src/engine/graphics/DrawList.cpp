/*
 * Collects quads as vertices and groups them into batches that share texture, material and clip
 * rectangle. Use, Clip and StopClipping only note the wanted state in next_; BatchToFill compares
 * it with the last batch once quads really arrive. So switching to another texture and back
 * without drawing costs no batch.
 */
#include "engine/graphics/DrawList.hpp"

namespace Engine {

DrawColor::DrawColor(Color color, float glow) {
    const float opacity = Clamp01(color.a);
    // Rounds to the nearest byte: red 1 at opacity 0.5 gives 127.5 + 0.5 = 128. Alpha is then 128
    // too without glow, and 0 with a glow of 1.
    const auto toByte = [](float value) { return uint8_t(Clamp01(value) * 255 + 0.5f); };
    r = toByte(color.r * opacity);
    g = toByte(color.g * opacity);
    b = toByte(color.b * opacity);
    a = toByte(opacity * (1 - glow));
}

void DrawList::Clear() {
    batches_.clear();
    vertices_.clear();
    next_ = {};
    changed_ = true;
    mustBegin_ = false;
}

void DrawList::Use(const std::shared_ptr<const Texture>& texture, const std::shared_ptr<const Material>& material) {
    if (next_.texture == texture && next_.material == material) return;
    next_.texture = texture;
    next_.material = material;
    changed_ = true;
}

void DrawList::Clip(const Rect& clip) {
    if (next_.isClipped && next_.clip == clip) return;
    next_.isClipped = true;
    next_.clip = clip;
    changed_ = true;
}

void DrawList::StopClipping() {
    if (!next_.isClipped) return;
    next_.isClipped = false;
    // Emptied because batches are compared by clip as well; an old rectangle would split unclipped
    // quads.
    next_.clip = {};
    changed_ = true;
}

DrawList::Batch& DrawList::BatchToFill() {
    if (changed_) {
        changed_ = false;
        const auto isSame = [this](const Batch& batch) {
            return batch.texture == next_.texture && batch.material == next_.material && batch.isClipped == next_.isClipped && batch.clip == next_.clip;
        };
        if (batches_.empty() || mustBegin_ || !isSame(batches_.back())) {
            batches_.push_back(next_);
            // Right only while the new vertices aren't added yet: with 3 quads in the list, the
            // batch starts at quad 3. AddQuads therefore calls this before it resizes.
            batches_.back().firstQuad = uint32_t(quadCount());
        }
        mustBegin_ = false;
    }
    return batches_.back();
}

void DrawList::AddQuad(const DrawVertex& a, const DrawVertex& b, const DrawVertex& c, const DrawVertex& d) {
    DrawVertex* vertex = AddQuads(1);
    vertex[0] = a;
    vertex[1] = b;
    vertex[2] = c;
    vertex[3] = d;
}

void DrawList::AddRect(Vector2 low, Vector2 high, Vector4 uv, DrawColor color) {
    DrawVertex* quad = AddQuad();
    // A uv of (0, 1, 1, 0) shows the whole texture upright, as its rows count from the top.
    quad[0] = {{low.x, low.y, 0}, {uv.x, uv.y}, color};
    quad[1] = {{low.x, high.y, 0}, {uv.x, uv.w}, color};
    quad[2] = {{high.x, high.y, 0}, {uv.z, uv.w}, color};
    quad[3] = {{high.x, low.y, 0}, {uv.z, uv.y}, color};
}

DrawVertex* DrawList::AddQuads(size_t count) {
    BatchToFill().quadCount += uint32_t(count);
    const size_t first = vertices_.size();
    vertices_.resize(first + count * 4);
    return &vertices_[first];
}

}  // namespace Engine
