// The patterns' clock. In each frame it first moves all bullets, then lets all patterns fire, so a new bullet makes its first
// move in the next frame. It runs after the stage's own update, which sets how fast the map scrolls.
// Its frames are a sixtieth of a second long; waves in patterns count them.
#pragma once
#include "battle/patterns/EmittingUtil.hpp"
#include "foundation/pools/SingletonMono.hpp"

namespace Kestrune::BattleCore {

class GameTimer : public SingletonMono<GameTimer> {
public:
    static constexpr float FIXED_DELTA_TIME_BASE = 1.0f / 60;
    static constexpr int updateOrder = -10;  // after the stage controllers, before all others

    // While the clock is paused these are 0, except for the total.
    float deltaTime() const { return m_pausing ? 0 : now().delta; }
    float deltaFrameCount() const { return m_pausing ? 0 : now().frames; }
    float totalFrameCount() const { return now().totalFrames; }

    EmittingUtil::TIME deltaTimeType() const { return m_deltaTimeType; }
    void SetDeltaTimeType(EmittingUtil::TIME type) { m_deltaTimeType = type; }

    void Pause() { m_pausing = true; }
    void Resume() { m_pausing = false; }
    bool pausing() const { return m_pausing; }

    // --- Hooks ---------------------------------------------------------------------------------------
    void DoAwake() override { UpdateTimes(); }
    void Update() override;

private:
    struct Measured {
        float delta = 0;
        float frames = 0;  // delta in pattern frames
        float totalFrames = 0;
    };
    const Measured& now() const { return m_times[int(m_deltaTimeType)]; }
    void UpdateTimes();

    EmittingUtil::TIME m_deltaTimeType = EmittingUtil::TIME::DELTA_TIME;
    Measured m_times[3];  // scaled, unscaled, and one refresh of the display
    bool m_pausing = false;
    FIELDS(m_deltaTimeType)
};

}  // namespace Kestrune::BattleCore
