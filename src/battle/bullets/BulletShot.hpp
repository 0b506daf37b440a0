// What an emitter has worked out for one bullet. All else that the bullet needs stands in the emitter's entry.
#pragma once
#include <memory>

#include "battle/IBattleEntity.hpp"
#include "battle/patterns/EmittingUtil.hpp"
#include "engine/core/Ref.hpp"

namespace Kestrune::BattleCore {

struct BulletShot {
    std::shared_ptr<Emitter> parentEmitter;
    float speed = 0;
    float angle = 0;             // relative to where the emit point looks, if inheritAngle
    float fixedSpeedOffset = 0;  // drift along the way the map scrolls
    EmittingUtil::AXIS axisMove = EmittingUtil::AXIS::X_AND_Z;
    bool inheritAngle = false;

    bool homing = false;
    Ref<IBattleEntity> homingTarget = nullptr;
    bool sinWave = false;
    bool locking = false;
    Ref<IBattleEntity> lockBattleEntity = nullptr;  // without one, a locking bullet is removed at once
};

}  // namespace Kestrune::BattleCore
