/*
 * Measures each frame in three ways, stored in the order of EmittingUtil::TIME because now() uses
 * that as its index, then drives bullets and patterns with the chosen step.
 */
#include "battle/patterns/GameTimer.hpp"

#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"

namespace Kestrune::BattleCore {

COMPONENT(GameTimer, Component)

void GameTimer::Update() {
    UpdateTimes();
    const float step = deltaTime();
    if (BulletUpdater* bullets = BulletUpdater::instance()) bullets->UpdateBullets(step);
    if (EmittingUpdater* patterns = EmittingUpdater::instance()) patterns->UpdateShots(step);
}

void GameTimer::UpdateTimes() {
    const auto refreshRate = float(FrameLoop::targetFrameRate);
    // The third step lasts one refresh: at 120 frames per second it is 60 / 120 * 1/60 = 1/120 s,
    // and without a target rate it is 0.
    const float steps[] = {Time::deltaTime(), Time::unscaledDeltaTime(), refreshRate > 0 ? 60 / refreshRate * FIXED_DELTA_TIME_BASE : 0};
    for (size_t i = 0; i < std::size(m_times); ++i) {
        Measured& measured = m_times[i];
        measured.delta = steps[i];
        measured.frames = steps[i] / FIXED_DELTA_TIME_BASE;
        // The deltas are still measured during a pause; their getters hide them.
        if (!m_pausing) measured.totalFrames += measured.frames;
    }
}

}  // namespace Kestrune::BattleCore
