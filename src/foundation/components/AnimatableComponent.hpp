// Values that a clip drives and that code reads: the bars of the settle screens fill by them.
#pragma once
#include "config/Names.hpp"
#include "engine/core/Event.hpp"
#include "engine/core/Math.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune {

class AnimatableComponent : public Component {
public:
    Event<> onApplyAnimationProperties;  // a clip has written values, or sent "ShowRewardItem"
    float valueA = 0, valueB = 0, valueC = 0, valueD = 0;
    Vector4 valobjX{0}, valobjY{0}, valobjZ{0}, valobjW{0};
    FIELDS(onApplyAnimationProperties, valueA, valueB, valueC, valueD, valobjX, valobjY, valobjZ, valobjW)
    MESSAGES(ShowRewardItem)

    void ShowRewardItem() { onApplyAnimationProperties.Invoke(); }
    void OnAnimated() override { onApplyAnimationProperties.Invoke(); }
};

}  // namespace Kestrune
