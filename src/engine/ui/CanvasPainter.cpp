#include "engine/ui/CanvasPainter.hpp"

#include <algorithm>
#include <cmath>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Renderer.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Font.hpp"
#include "engine/ui/Graphic.hpp"

namespace Engine {

namespace {

// A graphic's own space in canvas units; depth doesn't count.
struct Placement {
    Vector2 x, y, origin;

    Placement() : x(1, 0), y(0, 1), origin(0) {}  // renderers are in canvas units already
    explicit Placement(const Graphic& graphic) {
        const Matrix4& matrix = graphic.transform().matrix();
        x = matrix[0];
        y = matrix[1];
        origin = matrix[3];
        if (!graphic.AlignsToPixels() || x != Vector2(1, 0) || y != Vector2(0, 1)) return;
        const float unit = Canvas::unitsPerPixel();
        const Vector2 corner = -Canvas::size() * 0.5f;
        origin = corner + glm::round((origin - corner) / unit) * unit;
    }

    Vector2 Apply(Vector2 point) const { return origin + x * point.x + y * point.y; }

    Rect Apply(const Rect& rect) const {
        const Vector2 center = Apply(rect.center());
        const Vector2 half = (glm::abs(x) * rect.width + glm::abs(y) * rect.height) * 0.5f;
        return {center.x - half.x, center.y - half.y, 2 * half.x, 2 * half.y};
    }
};

bool Contains(const Rect& outer, const Rect& inner) { return inner.x >= outer.x && inner.y >= outer.y && inner.xMax() <= outer.xMax() && inner.yMax() <= outer.yMax(); }

// A colour to multiply vertices with; 256 leaves a byte as it is.
struct Tint {
    uint32_t r, g, b, a;

    Tint(Color color, float alpha) {
        const auto part = [](float value) { return uint32_t(std::lround(Clamp01(value) * 256)); };
        const float opacity = color.a * alpha;
        r = part(color.r * opacity);
        g = part(color.g * opacity);
        b = part(color.b * opacity);
        a = part(opacity);
    }
    bool isWhite() const { return (r & g & b & a) == 256; }
    void Apply(DrawColor& color) const {
        color.r = uint8_t(color.r * r >> 8);
        color.g = uint8_t(color.g * g >> 8);
        color.b = uint8_t(color.b * b >> 8);
        color.a = uint8_t(color.a * a >> 8);
    }
};

Component& PartOf(const CanvasTree::Item& item) { return item.graphic ? static_cast<Component&>(*item.graphic) : *item.renderer; }
const std::shared_ptr<const Texture>& TextureOf(const CanvasTree::Item& item) { return item.graphic ? item.graphic->texture() : item.renderer->texture(); }
const std::shared_ptr<Material>& MaterialOf(const CanvasTree::Item& item) { return item.graphic ? item.graphic->material : item.renderer->material; }

// In canvas units; empty if there is nothing to see.
Rect BoundsOf(const CanvasTree::Item& item, float groupAlpha) {
    if (groupAlpha <= 0) return {};
    if (item.graphic) {
        if (item.graphic->color.a <= 0 || item.graphic->tint().a <= 0) return {};
        const Rect own = item.graphic->Bounds();
        return own.width <= 0 || own.height <= 0 ? Rect{} : Placement(*item.graphic).Apply(own);
    }
    const Sphere sphere = item.renderer->Bounds();
    return sphere.radius < 0 ? Rect{} : Rect{sphere.center.x - sphere.radius, sphere.center.y - sphere.radius, 2 * sphere.radius, 2 * sphere.radius};
}

// Looks at the interface straight from the front, from far away.
View FrontView() {
    constexpr float distance = 100000;
    View view;
    view.position = {0, 0, -distance};
    view.worldToView = MakeMatrix({0, 0, -distance}, noRotation, {1, 1, -1});
    view.projection = Canvas::worldToClip();
    view.Combine();
    return view;
}

}  // namespace

const DrawList& CanvasPainter::Paint(const CanvasTree& tree) {
    // When the texture of the glyphs was full and began anew, what was filled in before has to be filled in again.
    for (int attempt = 0; attempt < 2; ++attempt) {
        const uint32_t glyphs = Font::generation();
        Collect(tree);
        result_.Clear();
        for (const Pile& pile : piles_) {
            const Piece& first = pieces_[size_t(pile.first)];
            result_.Use(*pile.texture, MaterialOf(*first.item));
            if (pile.mask < 0) result_.StopClipping();
            else result_.Clip(tree.masks()[size_t(pile.mask)].clip);
            for (int piece = pile.first; piece >= 0; piece = pieces_[size_t(piece)].next)
                ComponentLists::Guarded(PartOf(*pieces_[size_t(piece)].item), "Fill", [&](Component&) { Fill(tree, pieces_[size_t(piece)]); });
        }
        if (glyphs == Font::generation()) break;
    }
    return result_;
}

// --- Which pieces are visible, and in which batch ------------------------------------------------

void CanvasPainter::Collect(const CanvasTree& tree) {
    pieces_.clear();
    piles_.clear();
    const Vector2 size = Canvas::size();
    const Rect screen{-size.x / 2, -size.y / 2, size.x, size.y};
    for (const CanvasTree::Item& item : tree.items()) {
        const float alpha = tree.AlphaOf(item);
        const Rect bounds = BoundsOf(item, alpha);
        if (bounds.width <= 0 || !bounds.Overlaps(screen)) continue;
        int mask = item.mask;
        if (mask >= 0) {
            const Rect& clip = tree.masks()[size_t(mask)].clip;
            if (!bounds.Overlaps(clip)) continue;
            if (Contains(clip, bounds)) mask = -1;
        }
        AddPiece({&item, bounds, alpha, -1}, mask);
    }
}

void CanvasPainter::AddPiece(const Piece& piece, int mask) {
    const std::shared_ptr<const Texture>& texture = TextureOf(*piece.item);
    const Material* material = MaterialOf(*piece.item).get();
    const int index = int(pieces_.size());
    pieces_.push_back(piece);
    // The lowest fitting pile, unless a pile above it has to stay below this piece: so the frames of a list's rows share one pile,
    // and their icons the next.
    Pile* lowest = nullptr;
    for (size_t i = piles_.size(); i-- > 0;) {
        Pile& pile = piles_[i];
        if (*pile.texture == texture && pile.material == material && pile.mask == mask) lowest = &pile;
        if (Covers(pile, piece.bounds)) break;
    }
    if (lowest) {
        pieces_[size_t(lowest->last)].next = index;
        lowest->last = index;
        lowest->bounds = lowest->bounds.Union(piece.bounds);
        return;
    }
    piles_.push_back({&texture, material, mask, index, index, piece.bounds});
}

bool CanvasPainter::Covers(const Pile& pile, const Rect& bounds) const {
    if (!pile.bounds.Overlaps(bounds)) return false;
    for (int piece = pile.first; piece >= 0; piece = pieces_[size_t(piece)].next)
        if (pieces_[size_t(piece)].bounds.Overlaps(bounds)) return true;
    return false;
}

// --- Filling in ----------------------------------------------------------------------------------

void CanvasPainter::Fill(const CanvasTree& tree, const Piece& piece) {
    const CanvasTree::Item& item = *piece.item;
    own_.Clear();
    if (item.renderer) {
        item.renderer->Draw(own_, FrontView());
        return Append(piece);
    }
    item.graphic->FillBelow(own_);
    if (item.effectCount) {
        Append(piece);
        own_.Clear();
    }
    item.graphic->Fill(own_);
    if (item.effectCount) ApplyEffects(tree, item);
    Append(piece);
}

void CanvasPainter::ApplyEffects(const CanvasTree& tree, const CanvasTree::Item& item) {
    triangles_.clear();
    const std::vector<DrawVertex>& quads = own_.vertices();
    for (size_t i = 0; i + 4 <= quads.size(); i += 4)
        for (const size_t corner : {0, 1, 2, 2, 3, 0}) triangles_.push_back(quads[i + corner]);
    for (uint32_t i = 0; i < item.effectCount; ++i) {
        MeshEffect& effect = *tree.effect(item.firstEffect + i);
        Guard(effect.name(), [&] { effect.Modify(triangles_); });
    }
    own_.Clear();
    for (size_t i = 0; i + 3 <= triangles_.size(); i += 3) own_.AddTriangle(triangles_[i], triangles_[i + 1], triangles_[i + 2]);
}

void CanvasPainter::Append(const Piece& piece) {
    const std::vector<DrawVertex>& vertices = own_.vertices();
    if (vertices.empty()) return;
    const Graphic* graphic = piece.item->graphic;
    const Placement placement = graphic ? Placement(*graphic) : Placement();
    const Tint tint(graphic ? graphic->tint() : Color::white, piece.alpha);
    DrawVertex* to = result_.AddQuads(vertices.size() / 4);
    for (const DrawVertex& vertex : vertices) {
        *to = {Vector3(placement.Apply(vertex.position), 0), vertex.uv, vertex.color};
        if (!tint.isWhite()) tint.Apply(to->color);
        ++to;
    }
}

}  // namespace Engine
