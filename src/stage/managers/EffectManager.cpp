#include "stage/managers/EffectManager.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(EffectManager, Component)

void EffectManager::UpdateState(float deltaTime, float landMileage) { /* NOT BUILT YET */
    throw std::logic_error("EffectManager::UpdateState");
}
void EffectManager::AddEffect(BattleEffect* effect) { /* NOT BUILT YET */
    throw std::logic_error("EffectManager::AddEffect");
}
void EffectManager::RemoveEffect(BattleEffect* effect) { /* NOT BUILT YET */
    throw std::logic_error("EffectManager::RemoveEffect");
}
void EffectManager::Clear() { /* NOT BUILT YET */
    throw std::logic_error("EffectManager::Clear");
}
void EffectManager::ShowCloseEffect(BattleEffect& ended) { /* NOT BUILT YET */
    throw std::logic_error("EffectManager::ShowCloseEffect");
}

}  // namespace Kestrune
