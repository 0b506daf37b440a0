// Lets the game's time pass in a test. Each name says the unit; a fixture whose frames need more, such as a clock that goes on,
// has its own under the same names.
//   LoadScene("Gallery");   PassSeconds(0.5f);   PassFrames(2);   EXPECT_TRUE(PassUntil([&] { return fight.hasWon(); }, 100));
#pragma once
#include <string>

#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"

inline void PassFrames(int frames, double secondsEach = 1.0 / 60) {
    for (; frames > 0; --frames) Engine::FrameLoop::Step(secondsEach);
}

inline void PassSeconds(double seconds) { PassFrames(int(seconds * 60 + 0.5)); }

// False if that takes longer.
template <class Condition>
bool PassUntil(Condition&& isReached, double seconds) {
    for (int frames = int(seconds * 60 + 0.5); frames > 0; --frames) {
        if (isReached()) return true;
        Engine::FrameLoop::Step();
    }
    return false;
}

inline void LoadScene(const std::string& name) {
    const auto loading = Engine::Scene::LoadBeside(name);
    while (!loading->done) Engine::FrameLoop::Step();
}
