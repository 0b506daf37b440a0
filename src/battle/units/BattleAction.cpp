/*
 * Switches an action's objects and decides whether the action holds anything that makes it run.
 */
#include "battle/units/BattleAction.hpp"

namespace Kestrune::Obj {

void BattleAction::SwitchObjects(bool isDone) const {
    // This list goes first, so an object in both lists ends up off for true and on for false.
    for (const Ref<Transform>& part : activeObjects)
        if (part) part->object().SetActive(isDone);
    for (const Ref<Transform>& part : deactiveObjects)
        if (part) part->object().SetActive(!isDone);
}

bool BattleAction::IsValid() const {
    // An effect counts only with both its flag and its prefab.
    return (useEffect && effectPrefab) || !soundClip.empty() || IsAnimationValid() || useCameraShake || activeObject || useTapticEngine || deactiveObject;
}

bool IdleBattleAction::IsValid() const { return (useEffect && effectPrefab) || IsAnimationValid(); }

}  // namespace Kestrune::Obj
