// A shot that jumps from the part that it hit to the next nearest one. While it jumps it neither turns nor ages.
#pragma once
#include <vector>

#include "battle/bullets/BattleBullet.hpp"

namespace Kestrune::Obj {

class RefractBullet : public BattleBullet {
public:
    void AddRefract(IBattleEntity* sourceEntity, IBattleEntity* nextEntity, bool lockTarget);
    void AfterHit(BattleEntity& hit, const ShooterBuff& buff) override;
    bool isRefractBullet() const override { return true; }
    int32_t refractCount() const { return mRefractCount; }  // jumps so far
    bool refracting() const { return mRefracting; }
    IBattleEntity* sourceEntity() const { return mSourceEntity.get(); }
    IBattleEntity* nextEntity() const { return mNextEntity.get(); }
    const std::vector<Ref<IBattleEntity>>& refractedEntities() const { return mRefractedEntities; }  // the parts from which it jumped, in order
    IBattleEntity* lastRefractedEntity() const { return mRefractedEntities.empty() ? nullptr : mRefractedEntities.back().get(); }

    void UpdateMove(float deltaTime) override;
    void OnRelease() override;

private:
    bool JumpOn(BattleEntity& hit, const ShooterBuff& buff);

    int32_t mRefractCount = 0;
    bool mRefracting = false;
    bool lockTarget = true;  // set, but never read
    Leased<IBattleEntity> mSourceEntity, mNextEntity;
    std::vector<Ref<IBattleEntity>> mRefractedEntities;
    std::vector<Ref<IBattleEntity>> refractExcludes;  // scratch
    float refractedSpeed = 0;
    float refractedDistance = 0;  // of the present jump
    Vector3 fromPos{0};           // the place of the part from which it jumps; stays where that part died
};

}  // namespace Kestrune::Obj
