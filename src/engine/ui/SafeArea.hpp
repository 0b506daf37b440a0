// Stretches its rectangle over what neither a notch nor rounded corners nor the system's bar covers.
// Its parent has to fill the canvas.
#pragma once
#include "engine/scene/Component.hpp"

namespace Engine {

class SafeArea : public Component {
public:
    static constexpr bool needsRect = true;

    FIELDS()

    void OnEnable() override;
    void OnDisable() override;

    void Fit();  // does so by itself while it is enabled
};

}  // namespace Engine
