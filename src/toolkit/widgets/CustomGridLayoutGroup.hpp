// A grid whose last line is aligned by itself: two cells stand in the middle below rows of four.
#pragma once
#include "engine/ui/LayoutGroup.hpp"
#include "foundation/Names.hpp"

namespace Kestrune::UI {

class CustomGridLayoutGroup : public GridLayoutGroup {
public:
    FIELDS_OF(GridLayoutGroup)

    void SetLayoutVertical() override;
};

}  // namespace Kestrune::UI
