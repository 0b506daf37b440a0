// How a value goes from its start to its end: the usual families, each with a slow start (In), a slow end (Out) or both.
#pragma once
#include "engine/core/Enum.hpp"

namespace Engine {

ENUM(Ease, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart, InQuint, OutQuint, InOutQuint,
     InExpo, OutExpo, InOutExpo, InCirc, OutCirc, InOutCirc, InElastic, OutElastic, InOutElastic, InBack, OutBack, InOutBack, InBounce, OutBounce, InOutBounce)

// While t runs from 0 to 1, so does the result; the back and elastic families swing beyond these ends on the way.
float Apply(Ease ease, float t);

}  // namespace Engine
