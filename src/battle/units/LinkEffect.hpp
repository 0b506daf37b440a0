// A beam between two moving points: from an emitter to its bullet, or between two entities that a shot jumped between.
// It lies along its own z axis, which is stretched to the distance. An end that is lost stays where it was last seen.
#pragma once
#include <cstdint>

#include "battle/units/BattleEffect.hpp"
#include "foundation/pools/Leased.hpp"

namespace Kestrune::Obj {

class LinkEffect : public BattleEffect {
public:
    MEMBER_ENUM(LinkType, None, EmitterToBullet, BattleEntities)

    void Init(BattleUnit* planeOwner);  // planeOwner: the unit in whose battle plane the beam lies
    void SetTarget(BattleBullet* bullet);
    void SetTargets(IBattleEntity* from, IBattleEntity* to);

    void UpdateState(float deltaTime) override;
    void OnRelease() override;

private:
    void UpdateTargetPos(bool verifyTarget);
    void UpdateEffect();

    static void Follow(const Leased<IBattleEntity>& end, Vector3& pos, bool verifyTarget);

    LinkType linkType = LinkType::None;
    Leased<IBattleEntity> from, to;
    Ref<Transform> emitTransform;
    Leased<BattleBullet> bullet;
    Leased<IBattleEntity> bulletCollidedEntity;  // the first part that the bullet has hit: the beam ends there
    bool hasHit = false;                         // also when that part is gone
    Leased<BattleUnit> planeOwner;
    Vector3 fromPos{0}, toPos{0};
};

}  // namespace Kestrune::Obj
