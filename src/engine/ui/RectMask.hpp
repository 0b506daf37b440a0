// Nothing below shows or can be touched outside this rectangle.
#pragma once
#include "engine/scene/Component.hpp"

namespace Engine {

class RectMask : public Component {
public:
    static constexpr bool needsRect = true;

    FIELDS()
};

}  // namespace Engine
