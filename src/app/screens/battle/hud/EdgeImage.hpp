// A stretched picture of which only the edges are drawn. Over a fight, drawing a clear middle would cost as much as the ground.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/Image.hpp"

namespace Kestrune::UI {

class EdgeImage : public Image {
public:
    Vector2 edge{0.2f, 0.12f};  // the width of the side edges and the height of the others, as shares of the picture
    FIELDS_OF(Image, edge)

    void Fill(DrawList& list) override;
};

}  // namespace Kestrune::UI
