// Steps all patterns that play, the newest first, and knows whom they aim at.
// Units that are parked leave their systems registered here, hundreds of them: an idle one costs a look at two flags.
#pragma once
#include <vector>

#include "battle/IBattleEntity.hpp"
#include "foundation/pools/SingletonMono.hpp"

namespace Kestrune::BattleCore {

class EmittingUpdater : public SingletonMono<EmittingUpdater> {
public:
    void AddShot(EmittingSystem* emittingSys);  // ignored if the system is there already
    void RemoveShot(EmittingSystem* emittingSys);
    void UpdateShots(float deltaTime);  // called by the clock

    Ref<IBattleEntity> player;                                                  // whom enemies aim at
    const Ref<IBattleEntity>& GetHomingEnemy() const { return m_HomingEnemy; }  // whom the player's homing bullets follow
    void SetHomingEnemy(IBattleEntity* entity) { m_HomingEnemy = entity; }

    bool isPause = false;
    void SetPause(bool pause) { isPause = pause; }
    void Clear();  // aims at nobody

    bool precisionAim() const { return m_PrecisionAim; }
    void SetPrecisionAim(bool value) { m_PrecisionAim = value; }

    // The systems in the order of registration. Those that left during a walk are null until it ends.
    const std::vector<EmittingSystem*>& emittingSysList() const { return m_emittingSysList; }
    size_t activeEmittingSysCount() const;

    void DoAwake() override;

private:
    bool Knows(const EmittingSystem& emittingSys) const;
    void CloseHoles();

    bool m_PrecisionAim = false;                     // aims with both ends brought into the bullets' plane
    std::vector<EmittingSystem*> m_emittingSysList;  // each knows its index
    bool isWalking = false;
    bool hasHoles = false;
    Ref<IBattleEntity> m_HomingEnemy;
    FIELDS(m_PrecisionAim)
};

}  // namespace Kestrune::BattleCore
