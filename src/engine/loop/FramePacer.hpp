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

    // Waits until the next step is due and says how long it is. Steps are even: what a late frame has lost is made up
    // at once, and small differences of the display's clock only now and then.
    double WaitForStep();

private:
    double last_, due_, owed_ = 0;
    double lastShown_ = 0;
};

}  // namespace Engine
