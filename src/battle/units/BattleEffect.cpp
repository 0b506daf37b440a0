/*
 * Runs an effect's particles, animation and clock: Play starts them together, UpdateState moves
 * the clock on, and IsAlive asks the particles or, without them, the clock.
 */
#include "battle/units/BattleEffect.hpp"

#include "engine/animation/Animation.hpp"
#include "engine/graphics/ParticleSystem.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleEffect, ReusableMono)

void BattleEffect::Play(float overridedDuration) {
    PlayParticle(true);
    PlayLegacyAnimation();
    this->overridedDuration = overridedDuration;
    timer = 0;
    isFinished = false;
}

void BattleEffect::UpdateState(float deltaTime) {
    // Endless effects and those that last as long as their particles have no time to run out, so
    // isFinished stays false for them.
    if (duration() <= 0) return;
    timer += deltaTime;
    if (timer < duration()) return;
    timer = duration();
    isFinished = true;
}

bool BattleEffect::IsAlive() const {
    // With particles the clock isn't asked: the effect lives while at least one root does.
    if (m_RootParticle) return std::any_of(m_RootParticles.begin(), m_RootParticles.end(), [](const Ref<ParticleSystem>& root) { return root && root->IsAlive(); });
    // With a duration of 0 and no particles this is false from the start, as 0 < 0 fails.
    return duration() < 0 || timer < duration();
}

void BattleEffect::Stop() {
    for (const Ref<ParticleSystem>& root : m_RootParticles)
        if (root) root->Stop();
    if (m_Animation && m_Animation->isPlaying()) m_Animation->Stop();
    timer = 0;
}

// An effect that was cut off in the middle begins anew the next time.
void BattleEffect::Clear() {
    if (m_Animation && m_Animation->isPlaying()) m_Animation->ResetPose();
    timer = 0;
    // Otherwise the next duration() would still give the time of the last use.
    overridedDuration = 0;
    isFinished = false;
}

}  // namespace Kestrune::Obj
