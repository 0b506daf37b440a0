#include "battle/bullets/RefractBullet.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(RefractBullet, BattleBullet)

void RefractBullet::AddRefract(IBattleEntity* sourceEntity, IBattleEntity* nextEntity, bool lockTarget) { /* NOT BUILT YET */
    throw std::logic_error("RefractBullet::AddRefract");
}
void RefractBullet::UpdateMove(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("RefractBullet::UpdateMove");
}
void RefractBullet::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("RefractBullet::OnRelease");
}

}  // namespace Kestrune::Obj
