// Runs what an action does besides its animation: switches objects, shows an effect, shakes, sounds.
#pragma once
#include "battle/units/BattleAction.hpp"
#include "battle/units/BattleEffect.hpp"
#include "foundation/pools/Leased.hpp"

namespace Kestrune::Obj {

class BattleActionExecuter {
public:
    void Init(BattleUnit* ownerUnit, Ref<IEffectPlayer> effectPlayer, Transform* defaultEffectAnchor);
    void ExecuteAction(const BattleAction& action);
    void Update(float deltaTime);
    void Reset();
    void StopAndReset() { Reset(); }
    bool isEffectAlive() const { return curEffect && curEffect->IsAlive(); }

private:
    Ref<Transform> _defaultEffectAnchor;
    Ref<BattleUnit> _ownerUnit;
    Ref<IEffectPlayer> _effectPlayer;
    float camShakeTimeLeft = 0;
    Leased<BattleEffect> curEffect;  // the last effect that an action has shown
};

}  // namespace Kestrune::Obj
