// A line of several points in the interface.
#pragma once
#include <vector>

#include "engine/ui/Graphic.hpp"

namespace Engine {

class LineGraphic : public Graphic {
public:
    LineGraphic() { raycastTarget = false; }

    std::vector<Vector2> points;  // in its own space
    float width = 4;
    bool closed = false;  // the last point is joined to the first
    FIELDS_OF(Graphic, points, width, closed)

    Rect Bounds() const override;
    void Fill(DrawList& list) override;
};

}  // namespace Engine
