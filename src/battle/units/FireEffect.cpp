/*
 * An effect or animation counts only when switched on; a sound needs just its name.
 */
#include "battle/units/FireEffect.hpp"

#include "battle/units/BattleEffect.hpp"

namespace Kestrune::Obj {

bool FireEffect::IsValid() const { return (useEffect && effectPrefab) || !soundClip.empty() || (playAnimation && IsAnimationValid()); }

}  // namespace Kestrune::Obj
