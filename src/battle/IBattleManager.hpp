// The running stage as battle objects see it. The stage controller is one, and so is the controller of the test scenes.
// Whoever implements this or one of the other three services is a component, or derives from Tracked: units keep Refs to them.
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
    virtual void RemoveUnit(BattleUnit* unit) = 0;  // one that isn't there is ignored
};

class IBattleManager : public IBattleUnitList {
public:
    virtual int32_t GenerateObjectUniqueId() = 0;  // from 1, never the same again: tells a pooled object's lives apart

    virtual bool IsInBattleFrustum(Vector3 wpos) const = 0;
    virtual float CalcLimitPosAxisX(Vector3 wpos) const = 0;
    virtual Vector2 CalcLimitPosAxisY(Vector3 wpos) const = 0;
    virtual Light* GetMainLight() const = 0;  // may be null

    // Texts that clips of a unit send: an AnimationMessage, a FeedbackEffect.
    virtual void HandleAnimationEvent(BattleUnit* unit, const std::string& evtParam) = 0;
    virtual void HandleFeedbackEffectEvent(BattleUnit* unit, const std::string& evtParam) = 0;

    virtual bool IsPaused() const = 0;
    virtual StageState GetCurrState() const = 0;
    virtual bool IsBattlingState() const = 0;  // fighting goes on
    virtual bool IsFlyingState() const = 0;    // the finger steers
    virtual bool CanMoveCamera() const = 0;
    virtual bool CanSwitchTimeScale() const = 0;

    virtual PlayerAircraft* GetPlayerAircraft() const = 0;
    virtual RewardSource currRewardSource() const = 0;
    virtual float combatPowerRatio() const = 0;  // scales all damage; never 0
};

}  // namespace Kestrune::BattleCore
