// A drone that flies beside the fighter, with a weapon of its own and a part of the fighter's strength.
#pragma once
#include "battle/ISubBattleUnit.hpp"
#include "battle/units/SkyObject.hpp"

namespace Kestrune::Obj {

class UAV : public SkyObject, public ISubBattleUnit {
public:
    void Init(PlayerAircraft* player, EmittingPartType side, std::shared_ptr<EmittingSystemPreset> emittingPreset);  // takes over the fighter's strength too
    void ResetPos();
    void MoveToPosition();  // to be called after its own update

    const BattleAttribute& GetAttribute() override;
    void Clear() override;

    void OnOwnerAttributeChanged() override;

protected:
    void ToRevival() override {}  // stays as it is until the fighter gives it another state

private:
    static constexpr float smoothTime = 0.25f;

    Ref<PlayerAircraft> ownerPlayer;
    Ref<Transform> dummyTrans;            // what it follows
    BattleAttribute ownerSkillAttribute;  // the strength that it has from the fighter
    BattleAttribute allAttribute;         // filled by GetAttribute
    Vector3 curVelocity{0};
};

}  // namespace Kestrune::Obj
