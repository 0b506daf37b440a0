/*
 * Carries out the side effects of an action at once and remembers only two things about them: the
 * time left of the shake and the last effect shown.
 */
#include "battle/units/BattleActionExecuter.hpp"

#include "battle/units/BattleUnit.hpp"

namespace Kestrune::Obj {

void BattleActionExecuter::Init(BattleUnit* ownerUnit, Ref<IEffectPlayer> effectPlayer, Transform* defaultEffectAnchor) {
    _ownerUnit = ownerUnit;
    _effectPlayer = std::move(effectPlayer);
    _defaultEffectAnchor = defaultEffectAnchor;
}

void BattleActionExecuter::ExecuteAction(const BattleAction& action) {
    // Comes before the check of the player, so objects are switched even when there is nothing to
    // show effects with.
    action.SwitchObjects(true);
    if (!_effectPlayer) return;

    if (action.useCameraShake) {
        _effectPlayer->CameraShake(action.cameraShakeDuration, action.cameraShakeLevel);
        camShakeTimeLeft = action.cameraShakeDuration;
    }
    if (action.useEffect && action.effectPrefab) {
        Transform* anchor = action.effectAnchor ? action.effectAnchor.get() : _defaultEffectAnchor.get();
        const BattleEffect* effect = action.effectPrefab.get();
        // The new effect takes the place of the remembered one, and isEffectAlive answers for the
        // new one from here on. The earlier effect isn't stopped.
        curEffect = _ownerUnit->isLandUnit() ? _effectPlayer->PlayLandEffect(effect, anchor, false) : _effectPlayer->PlayEffect(effect, anchor, false);
    }
    if (!action.soundClip.empty()) _effectPlayer->PlaySingleSoundByClipName(action.soundClip, true);
    if (action.useTapticEngine) _effectPlayer->TapticEngineImpact(action.tapticImpact);
}

void BattleActionExecuter::Update(float deltaTime) { camShakeTimeLeft = std::max(0.0f, camShakeTimeLeft - deltaTime); }

// Only forgets the effect; Stop isn't called on it.
void BattleActionExecuter::Reset() {
    camShakeTimeLeft = 0;
    curEffect = nullptr;
}

}  // namespace Kestrune::Obj
