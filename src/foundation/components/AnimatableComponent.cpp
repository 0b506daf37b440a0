#include "foundation/components/AnimatableComponent.hpp"

namespace Kestrune {

COMPONENT(AnimatableComponent, Component)

}  // namespace Kestrune
