// The running stage as battle objects see it: the stage controller, or the controller of a test scene.
// Units keep Refs to this and the other three services, so a class that implements one is a component or derives from Tracked.
#pragma once
#include <cstdint>
#include <string>

#include "battle/Names.hpp"
#include "battle/StageState.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune::BattleCore {

// The units that the present wave waits for.
class IBattleUnitList {
public:
    virtual ~IBattleUnitList() = default;
    virtual void AddUnit(BattleUnit* unit) = 0;
    virtual void RemoveUnit(BattleUnit* unit) = 0;  // ignored if the list doesn't have the unit
};

class IBattleManager : public IBattleUnitList {
public:
    virtual int32_t GenerateObjectUniqueId() = 0;  // counts from 1 and never repeats: tells a pooled object's lives apart

    virtual bool IsInBattleFrustum(Vector3 wpos) const = 0;
    virtual float CalcLimitPosAxisX(Vector3 wpos) const = 0;
    virtual Vector2 CalcLimitPosAxisY(Vector3 wpos) const = 0;
    virtual Light* GetMainLight() const = 0;  // may be null

    // evtParam is the text that a clip of the unit sends: the first takes an AnimationMessage, the second a FeedbackEffect.
    virtual void HandleAnimationEvent(BattleUnit* unit, const std::string& evtParam) = 0;
    virtual void HandleFeedbackEffectEvent(BattleUnit* unit, const std::string& evtParam) = 0;

    virtual bool IsPaused() const = 0;
    virtual StageState GetCurrState() const = 0;
    virtual bool IsBattlingState() const = 0;  // fighting goes on
    virtual bool IsFlyingState() const = 0;    // the finger steers the fighter
    virtual bool CanMoveCamera() const = 0;
    virtual bool CanSwitchTimeScale() const = 0;

    virtual PlayerAircraft* GetPlayerAircraft() const = 0;
    virtual RewardSource currRewardSource() const = 0;
    virtual float combatPowerRatio() const = 0;  // scales all damage; never 0
};

}  // namespace Kestrune::BattleCore
