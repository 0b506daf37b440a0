/*
 * Passes pausing and clearing on to the two updaters that hold the patterns and the bullets; it
 * keeps no list of its own. Both updaters must exist before any of these calls except
 * RemoveBullet.
 */
#include "stage/managers/BulletManager.hpp"

#include "battle/bullets/BattleBullet.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/EmittingSystem.hpp"
#include "battle/patterns/EmittingUpdater.hpp"

namespace Kestrune {

COMPONENT(BulletManager, Component)

namespace {

// A visit may also end others in the list, so the list is checked anew each time.
template <class T, class F>
void ForEachBackwards(const std::vector<T*>& list, F&& visit) {
    // If the visit to index 4 of five bullets ends three others as well, one is left: indexes 3, 2
    // and 1 fail the check below, and 0 is still visited.
    for (size_t i = list.size(); i-- > 0;)
        if (i < list.size() && list[i]) visit(*list[i]);
}

}  // namespace

void BulletManager::SetPause(bool pause) {
    isPause = pause;
    EmittingUpdater::instance()->SetPause(pause);
    BulletUpdater::instance()->SetPause(pause);
}

void BulletManager::RemoveBullet(BattleBullet* bullet) { bullet->RemoveThis(); }

void BulletManager::ClearAllBullets() {
    ForEachBackwards(EmittingUpdater::instance()->emittingSysList(), [](EmittingSystem& system) { system.Clear(); });
    ForEachBackwards(BulletUpdater::instance()->activeBulletList(), [](BattleBulletBase& bullet) { bullet.RemoveThis(); });
}

void BulletManager::ClearBullets(Vector3 center, float radius) {
    ForEachBackwards(BulletUpdater::instance()->activeBulletList(), [&](BattleBulletBase& bullet) {
        // A bullet exactly at the radius goes too.
        if (glm::distance(bullet.transform().position(), center) <= radius) bullet.RemoveThis();
    });
}

void BulletManager::Clear() {
    ClearAllBullets();
    // Catches the bullets that are still listed after RemoveThis and ends them at once.
    ForEachBackwards(BulletUpdater::instance()->activeBulletList(), [](BattleBulletBase& bullet) { bullet.RemoveThisImmediate(); });
    EmittingUpdater::instance()->Clear();
}

}  // namespace Kestrune
