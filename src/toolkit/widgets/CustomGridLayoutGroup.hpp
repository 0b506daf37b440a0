// A grid whose last line is aligned by itself: two cells stand in the middle below rows of four.
#pragma once
#include "config/Names.hpp"
#include "engine/ui/LayoutGroup.hpp"

namespace Kestrune::UI {

class CustomGridLayoutGroup : public GridLayoutGroup {
public:
    FIELDS_OF(GridLayoutGroup)

    void SetLayoutVertical() override;
};

}  // namespace Kestrune::UI
