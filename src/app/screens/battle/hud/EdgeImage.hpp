// A stretched picture of which only the edges are drawn: over a fight, where a clear middle would cost as much as the ground.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Image.hpp"

namespace Kestrune::UI {

class EdgeImage : public Image {
public:
    Vector2 edge{0.2f, 0.12f};  // how wide those at the sides are, and how high the others, of the whole
    FIELDS_OF(Image, edge)

    void Fill(DrawList& list) override;
};

}  // namespace Kestrune::UI
