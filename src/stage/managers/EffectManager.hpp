// Keeps the effects that show, steps them and gives them back to their pool when they have ended. It starts paused.
#pragma once
#include <vector>

#include "battle/units/BattleEffect.hpp"

namespace Kestrune {

class EffectManager : public Component {
public:
    void Init() {}
    void SetPause(bool pause) { isPause = pause; }
    void UpdateState(float deltaTime, float landMileage);
    void AddEffect(BattleEffect* effect);
    void RemoveEffect(BattleEffect* effect);
    void Clear();
    Transform* GetLandRoot() const { return landRoot.get(); }
    const std::vector<Ref<BattleEffect>>& effects() const { return curEffectList; }

private:
    void ShowCloseEffect(BattleEffect& ended);

    Ref<Transform> landRoot;  // effects on the ground move with it
    FIELDS(landRoot)
    std::vector<Ref<BattleEffect>> curEffectList;
    bool isPause = true;
};

}  // namespace Kestrune
