// Gives the game its steps: sixty a second on every display, or as many as it goes while a loading screen shows.
//     while (Window::ReadEvents()) {
//         FrameLoop::Step(pacer.WaitForStep());
//         Window::Present();
//     }
#pragma once

namespace Engine {

class FramePacer {
public:
    FramePacer();

    // Waits until the next step is due and returns its length in seconds. Small differences of the display's clock don't change
    // the length, until they add up to half a step; a late frame gets a longer step at once.
    double WaitForStep();

private:
    double last_, due_, owed_ = 0;
    double lastShown_ = 0;
};

}  // namespace Engine
