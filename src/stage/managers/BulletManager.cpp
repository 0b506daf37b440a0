#include "stage/managers/BulletManager.hpp"

#include "battle/bullets/BattleBullet.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/EmittingSystem.hpp"
#include "battle/patterns/EmittingUpdater.hpp"

namespace Kestrune {

COMPONENT(BulletManager, Component)

using BattleCore::BulletUpdater;
using BattleCore::EmittingUpdater;

namespace {

// Any call may end more bullets than its own.
template <class F>
void ForEachBulletBackwards(F&& visit) {
    const auto& bullets = BulletUpdater::instance()->activeBulletList();
    for (size_t i = bullets.size(); i-- > 0;)
        if (i < bullets.size() && bullets[i]) visit(*bullets[i]);
}

}  // namespace

void BulletManager::SetPause(bool pause) {
    isPause = pause;
    EmittingUpdater::instance()->SetPause(pause);
    BulletUpdater::instance()->SetPause(pause);
}

void BulletManager::RemoveBullet(BattleBullet* bullet) { bullet->RemoveThis(); }

void BulletManager::ClearAllBullets() {
    const auto& systems = EmittingUpdater::instance()->emittingSysList();
    for (size_t i = systems.size(); i-- > 0;)
        if (i < systems.size() && systems[i]) systems[i]->Clear();
    ForEachBulletBackwards([](BattleBulletBase& bullet) { bullet.RemoveThis(); });
}

void BulletManager::ClearBullets(Vector3 center, float radius) {
    ForEachBulletBackwards([&](BattleBulletBase& bullet) {
        if (glm::distance(bullet.transform().position(), center) <= radius) bullet.RemoveThis();
    });
}

void BulletManager::Clear() { EmittingUpdater::instance()->Clear(); }

}  // namespace Kestrune
