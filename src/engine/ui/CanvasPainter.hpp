// Turns the interface into quads. Neighbours in the drawing order that use the same picture share a batch; so do others
// with nothing in between that they overlap: a list of rows takes one batch for its panels and one for its texts.
#pragma once
#include <memory>
#include <vector>

#include "engine/graphics/DrawList.hpp"
#include "engine/ui/CanvasTree.hpp"

namespace Engine {

class CanvasPainter {
public:
    const DrawList& Paint(const CanvasTree& tree);

private:
    struct Piece {
        const CanvasTree::Item* item;
        Rect bounds;
        float alpha;
        int next;  // of the same pile; -1: none
    };
    struct Pile {  // becomes a batch
        const std::shared_ptr<const Texture>* texture;
        const Material* material;
        int mask;  // -1: nothing is clipped
        int first, last;
        Rect bounds;
    };

    void Collect(const CanvasTree& tree);
    void AddPiece(const Piece& piece, int mask);
    bool Covers(const Pile& pile, const Rect& bounds) const;
    void Fill(const CanvasTree& tree, const Piece& piece);
    void ApplyEffects(const CanvasTree& tree, const CanvasTree::Item& item);
    void Append(const Piece& piece);

    std::vector<Piece> pieces_;
    std::vector<Pile> piles_;
    std::vector<DrawVertex> triangles_;
    DrawList own_;  // one graphic, in its own space
    DrawList result_;
};

}  // namespace Engine
