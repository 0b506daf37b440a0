#include "engine/ui/RectMask.hpp"

namespace Engine {

COMPONENT(RectMask, Component)

}  // namespace Engine
