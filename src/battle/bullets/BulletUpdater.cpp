#include "battle/bullets/BulletUpdater.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

COMPONENT(BulletUpdater, Component)

void BulletUpdater::AddBullet(BattleBulletBase* bullet) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::AddBullet");
}
void BulletUpdater::RemoveBullet(BattleBulletBase* bullet) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::RemoveBullet");
}
void BulletUpdater::UpdateBullets(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::UpdateBullets");
}
void BulletUpdater::AddBulletForChain(BattleBulletBase* bullet) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::AddBulletForChain");
}
void BulletUpdater::ClearChain(int32_t emitterId) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::ClearChain");
}
Quaternion BulletUpdater::GetAllInLineRotation(int32_t emitterId, int32_t wayIndex, int32_t loopIndex) const { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::GetAllInLineRotation");
}
Vector3 BulletUpdater::GetPosInBulletPlane(Vector3 worldPos) const { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::GetPosInBulletPlane");
}
size_t BulletUpdater::activeBulletCount() const { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::activeBulletCount");
}
void BulletUpdater::DoAwake() { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::DoAwake");
}
bool BulletUpdater::View::Holds(Vector3 position, const Rect& activeRange) const { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::View::Holds");
}
void BulletUpdater::MoveBullets(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::MoveBullets");
}
void BulletUpdater::CloseHoles() { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::CloseHoles");
}
void BulletUpdater::TrimGroups() { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::TrimGroups");
}
void BulletUpdater::UpdateForAllInLine() { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::UpdateForAllInLine");
}
void BulletUpdater::UpdateChain() { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::UpdateChain");
}
void BulletUpdater::DrawChain(Group& group, Emitter& emitter) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::DrawChain");
}
LineRenderer* BulletUpdater::TakeLine(const PrefabName<LineRenderer>& prefab) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::TakeLine");
}
void BulletUpdater::FreeLines(Group& group, size_t keep) { /* NOT BUILT YET */
    throw std::logic_error("BulletUpdater::FreeLines");
}

}  // namespace Kestrune::BattleCore
