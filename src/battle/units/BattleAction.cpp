#include "battle/units/BattleAction.hpp"

namespace Kestrune::Obj {

bool BattleAction::IsValid() const {
    return (useEffect && effectPrefab) || !soundClip.empty() || IsAnimationValid() || useCameraShake || activeObject || useTapticEngine || deactiveObject;
}

bool IdleBattleAction::IsValid() const { return (useEffect && effectPrefab) || IsAnimationValid(); }

}  // namespace Kestrune::Obj
