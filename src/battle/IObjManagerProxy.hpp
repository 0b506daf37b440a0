// The stage's registers of units, effects and bullets, behind one door.
#pragma once
#include <cstdint>
#include <vector>

#include "battle/Names.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune::BattleCore {

class IBattleUnitManager {
public:
    virtual ~IBattleUnitManager() = default;
    virtual void AddUnit(BattleUnit* unit) = 0;
    virtual void RemoveUnit(BattleUnit* unit) = 0;  // clears it and gives it back to its pool
    virtual bool IsBattleUnitInScreen(BattleUnit* unit, bool ignoreAxisX, bool forEnter) const = 0;
    virtual Camera* stageCamera() const = 0;
    virtual Transform* GetUnitLandRoot() const = 0;  // moves with the ground
    // The entity nearest to the center that can be aimed at, on units of that layer. Of equally near ones, the first registered.
    virtual IBattleEntity* GetClosestTarget(int32_t targetLayer, Vector3 center, float findRange, const std::vector<Ref<IBattleEntity>>* excludes) const = 0;
    virtual PlayerAircraft* CurPlayer() const = 0;
};

class IEffectManager {
public:
    virtual ~IEffectManager() = default;
    virtual void AddEffect(BattleEffect* effect) = 0;     // plays it, and advances it from now on
    virtual void RemoveEffect(BattleEffect* effect) = 0;  // its closing effect follows only if its time had run out
    virtual Transform* GetEffectLandRoot() const = 0;
};

// Bullets are registered with the BulletUpdater; nobody in the battle calls these.
class IBulletManager {
public:
    virtual ~IBulletManager() = default;
    virtual void AddBullet(BattleBullet* bullet) = 0;
    virtual void RemoveBullet(BattleBullet* bullet) = 0;
};

class IObjManagerProxy : public IBattleUnitManager, public IEffectManager, public IBulletManager {};

}  // namespace Kestrune::BattleCore
