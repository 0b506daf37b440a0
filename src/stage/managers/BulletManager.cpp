#include "stage/managers/BulletManager.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(BulletManager, Component)

void BulletManager::SetPause(bool pause) { /* NOT BUILT YET */
    throw std::logic_error("BulletManager::SetPause");
}
void BulletManager::RemoveBullet(BattleBullet* bullet) { /* NOT BUILT YET */
    throw std::logic_error("BulletManager::RemoveBullet");
}
void BulletManager::ClearAllBullets() { /* NOT BUILT YET */
    throw std::logic_error("BulletManager::ClearAllBullets");
}
void BulletManager::ClearBullets(Vector3 center, float radius) { /* NOT BUILT YET */
    throw std::logic_error("BulletManager::ClearBullets");
}
void BulletManager::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BulletManager::Clear");
}

}  // namespace Kestrune
