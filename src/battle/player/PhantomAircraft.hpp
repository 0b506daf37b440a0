// A copy of the fighter that flies mirrored for a while, with its weapons and a share of its attack.
#pragma once
#include "battle/player/PlayerAircraft.hpp"

namespace Kestrune::Obj {

class PhantomAircraft : public PlayerAircraft, public ISubBattleUnit {
public:
    void InitAircraft(PlayerAircraft* owner, const PhantomSkillConfig* skillConfig);
    void PositionThis();

    void UpdateState(float deltaTime) override;
    void Clear() override;

    void OnOwnerAttributeChanged() override;
    void OnOwnerEmittingPresetChanged(EmittingPartType partType) override;
    void OnOwnerShooterBuffChanged(EmittingPartType partType) override;
    void OnOwnerSpecialBuffChanged() override;

    Ref<PlayerAircraft> owner;

protected:
    void ToRevival() override { SetState(BattleUnitState::Destroying); }

private:
    float timer = 0, duration = 0;     // seconds of battle
    BattleAttribute phantomAttribute;  // only its share of the attack
};

}  // namespace Kestrune::Obj
