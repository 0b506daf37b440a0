#include "engine/loop/FramePacer.hpp"

#include <SDL_timer.h>

#include <algorithm>
#include <cmath>

#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/loop/Window.hpp"

namespace Engine {

FramePacer::FramePacer() : last_(Clock::Current().Seconds()), due_(last_) {}

double FramePacer::WaitForStep() {
    const bool hurries = FrameLoop::targetFrameRate <= 0;
    const double step = hurries ? 0 : 1.0 / FrameLoop::targetFrameRate;
    double now = Clock::Current().Seconds();

    // A display of about the wanted rate sets the pace by itself, unless its driver doesn't wait for it.
    // For all other displays this function waits until the step is due.
    const bool displaySetsPace = !hurries && std::abs(Window::refreshRate() * step - 1) < 0.05;
    if (due_ - now > (displaySetsPace ? step / 4 : 0)) {
        SDL_Delay(Uint32((due_ - now) * 1000 + 0.5));
        now = Clock::Current().Seconds();
    }
    due_ = displaySetsPace ? now + step : std::max(due_ + step, now);

    // While the game hurries, the display sees only some of its frames.
    const bool shown = !hurries || now - lastShown_ >= 1.0 / 60;
    FrameLoop::SetDrawing(shown);
    if (shown) lastShown_ = now;

    owed_ += now - last_;
    last_ = now;
    const double length = !hurries && std::abs(owed_ - step) < step / 2 ? step : owed_;
    owed_ -= length;
    return length;
}

}  // namespace Engine
