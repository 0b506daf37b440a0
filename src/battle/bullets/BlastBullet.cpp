#include "battle/bullets/BlastBullet.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BlastBullet, BattleBullet)

void BlastBullet::Blast() { /* NOT BUILT YET */
    throw std::logic_error("BlastBullet::Blast");
}
void BlastBullet::UpdateMove(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BlastBullet::UpdateMove");
}
void BlastBullet::OnRetrieve() { /* NOT BUILT YET */
    throw std::logic_error("BlastBullet::OnRetrieve");
}
void BlastBullet::OnRelease() { /* NOT BUILT YET */
    throw std::logic_error("BlastBullet::OnRelease");
}
void BlastBullet::OnFinish() { /* NOT BUILT YET */
    throw std::logic_error("BlastBullet::OnFinish");
}
void BlastBullet::StopBlast() { /* NOT BUILT YET */
    throw std::logic_error("BlastBullet::StopBlast");
}

}  // namespace Kestrune::Obj
