#include "battle/patterns/StandardEmitter.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::BattleCore {

void StandardEmitter::Shot() { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::Shot");
}
void StandardEmitter::Update() { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::Update");
}
void StandardEmitter::FireWarning() { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::FireWarning");
}
void StandardEmitter::Clear() { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::Clear");
}
float StandardEmitter::GetEmitAngle() const { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::GetEmitAngle");
}
void StandardEmitter::UpdateWarning(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::UpdateWarning");
}
void StandardEmitter::UpdateForSingleWay() { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::UpdateForSingleWay");
}
void StandardEmitter::UpdateForMultiWay() { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::UpdateForMultiWay");
}
void StandardEmitter::FireBullet(BattleBullet& bullet, int32_t shotIndex, int32_t wayIndex, Course course) { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::FireBullet");
}
void StandardEmitter::Shift(Course& course, int32_t shotIndex) const { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::Shift");
}
void StandardEmitter::Spread(Course& course) const { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::Spread");
}
void StandardEmitter::SetMotion(BulletShot& shot, BattleBullet& bullet) { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::SetMotion");
}
void StandardEmitter::Restrict(BattleBullet& bullet) { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::Restrict");
}
void StandardEmitter::FinishVolley() { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::FinishVolley");
}
float StandardEmitter::GetBulletFixedSpeedOffset() const { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::GetBulletFixedSpeedOffset");
}
float StandardEmitter::Wave(float speed) { /* NOT BUILT YET */
    throw std::logic_error("StandardEmitter::Wave");
}

}  // namespace Kestrune::BattleCore
