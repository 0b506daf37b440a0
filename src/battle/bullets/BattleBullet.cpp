#include "battle/bullets/BattleBullet.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleBullet, BattleBulletBase)

float BattleBullet::BranchAtk(UnitBranch branch) const { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::BranchAtk");
}
int32_t BattleBullet::lastCollidedObjectId() const { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::lastCollidedObjectId");
}
void BattleBullet::SetLayer(int32_t layer) { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::SetLayer");
}
void BattleBullet::SetLength(float length) { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::SetLength");
}
void BattleBullet::RemoveThis() { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::RemoveThis");
}
void BattleBullet::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::Awake");
}
void BattleBullet::OnRetrieve() { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::OnRetrieve");
}
void BattleBullet::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::OnRelease");
}
void BattleBullet::OnTriggerEnter(Collider& collider) { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::OnTriggerEnter");
}
void BattleBullet::CheckTemplate(FilePlace place) { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::CheckTemplate");
}
void BattleBullet::AfterShot() { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::AfterShot");
}
void BattleBullet::UpdateForRemoving(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::UpdateForRemoving");
}
void BattleBullet::UpdateForLife() { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::UpdateForLife");
}
void BattleBullet::ReleaseCloseEffect() { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::ReleaseCloseEffect");
}
BattleUnit* BattleBullet::FiringUnit() const { /* NOT BUILT YET */
    throw std::logic_error("BattleBullet::FiringUnit");
}

}  // namespace Kestrune::Obj
