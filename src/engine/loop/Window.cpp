#include "engine/loop/Window.hpp"

#include <SDL.h>

#include <cstdlib>
#include <string>
#include <utility>

#include "engine/core/Log.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/input/Input.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Screen.hpp"

namespace Engine {

namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool isHidden = false;
bool isAway = false;

bool Fail(const std::string& what) {
    Log::Error(what + ": " + SDL_GetError());
    Window::Close();
    return false;
}

// 9:19.5, the shape of most phones, in nine tenths of the display's height.
Vector2 PhoneSize() {
    SDL_Rect usable{0, 0, 1080, 1920};
    SDL_GetDisplayUsableBounds(0, &usable);
    const float height = float(usable.h) * 0.9f;
    return {std::round(height * 9 / 19.5f), std::round(height)};
}

void TellSize() {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    Screen::Set({width, height});
}

// Without a display SDL takes a driver that shows nothing: a failure, unless the user asked for that driver.
bool IsInvisible() {
    const std::string driver = SDL_GetCurrentVideoDriver();
    if (SDL_GetHint(SDL_HINT_VIDEODRIVER) || (driver != "offscreen" && driver != "dummy")) return false;
    SDL_SetError("none answers");
    return true;
}

// If the mouse button is let go while the window is minimised, SDL doesn't see that: it takes the button for held and wouldn't
// report the next press.
void FindMissedPress() {
    static bool isLetGo = false;
    const bool seemsHeld = SDL_GetMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK;
    if (!seemsHeld || Input::IsHeld(MouseButton::Left)) {
        isLetGo = false;
        return;
    }
    const bool isHeld = SDL_GetGlobalMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK;
    if (isHeld && isLetGo && SDL_GetMouseFocus() == window) Input::PressMouse(MouseButton::Left);
    isLetGo = !isHeld;
}

void AskForContext() {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // the game draws into a texture of its own
}

}  // namespace

bool Window::HasDisplay() {
#if defined(__linux__) && !defined(__ANDROID__)
    const auto isSet = [](const char* name) {
        const char* value = std::getenv(name);
        return value && *value;
    };
    return isSet("DISPLAY") || isSet("WAYLAND_DISPLAY");
#else
    return true;
#endif
}

void Window::ShowNotice(const char* title, const char* text) { SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title, text, nullptr); }

bool Window::Open(const char* title, Vector2 size, bool hidden, int samples) {
    Close();
    isHidden = hidden;
    if (hidden) {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // otherwise SDL turns Ctrl+C into an event, which nobody reads here
    }
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");  // otherwise a phone that was laid down shines until its battery is empty
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) || (!hidden && IsInvisible())) return Fail("the display can't be opened");
    AskForContext();
    if (size.x < 1 || size.y < 1) size = PhoneSize();
    const Uint32 flags = SDL_WINDOW_OPENGL | (hidden ? SDL_WINDOW_HIDDEN : SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(size.x), int(size.y), flags);
    if (!window) return Fail("the window can't be opened");
    context = SDL_GL_CreateContext(window);
    if (!context) return Fail("OpenGL ES 3 is missing");
    if (hidden) Screen::Set(size);
    else TellSize();
    return Graphics::Open(samples) || Fail("the graphics card can't be used");
}

void Window::Close() {
    Graphics::Close();
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
    if (window) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    context = nullptr;
    window = nullptr;
}

// The desktop plays the phone: a minimised window is a game that was sent to the background.
void Window::SetAway(bool away) {
    if (std::exchange(isAway, away) == away) return;
    FrameLoop::NotifyPause(away);
}

bool Window::ReadEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event) || (isAway && SDL_WaitEvent(&event))) {
        switch (event.type) {
            case SDL_QUIT: return false;
            case SDL_APP_DIDENTERBACKGROUND: SetAway(true); break;
            case SDL_APP_WILLENTERFOREGROUND: SetAway(false); break;
            case SDL_WINDOWEVENT:
                if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) TellSize();
                if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) SetAway(true);
                if (event.window.event == SDL_WINDOWEVENT_RESTORED) SetAway(false);
                break;
            default: break;
        }
        Input::Feed(event);
    }
    FindMissedPress();
    return !Platform::wantsToQuit;
}

void Window::Present() {
    if (isHidden || !Graphics::TakeNewFrame()) return;
    const int interval = FrameLoop::targetFrameRate > 0 ? 1 : 0;  // a loading screen in a hurry doesn't wait for the display
    if (SDL_GL_GetSwapInterval() != interval) SDL_GL_SetSwapInterval(interval);
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    Graphics::frame()->CopyToWindow(width, height);
    SDL_GL_SwapWindow(window);
}

double Window::refreshRate() {
    SDL_DisplayMode mode{};
    return window && SDL_GetWindowDisplayMode(window, &mode) == 0 ? mode.refresh_rate : 0;
}

}  // namespace Engine
