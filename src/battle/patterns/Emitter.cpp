#include "battle/patterns/Emitter.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

void Emitter::FinishedShot() { /* NOT BUILT YET */
    throw std::logic_error("Emitter::FinishedShot");
}
Transform* Emitter::emitTransform() { /* NOT BUILT YET */
    throw std::logic_error("Emitter::emitTransform");
}
BattleBullet* Emitter::GetBullet(Vector3 position, bool forceInstantiate) { /* NOT BUILT YET */
    throw std::logic_error("Emitter::GetBullet");
}

}  // namespace Kestrune::BattleCore
