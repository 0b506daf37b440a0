#include "engine/graphics/Window.hpp"

#include <SDL.h>

#include <cstdlib>
#include <string>

#include "engine/core/Log.hpp"
#include "engine/graphics/Graphics.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/FrameLoop.hpp"

namespace Engine {

namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool isHidden = false;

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

bool Window::Open(const char* title, Vector2 size, bool hidden) {
    Close();
    isHidden = hidden;
    if (hidden) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) return Fail("the display can't be opened");
    AskForContext();
    if (size.x < 1 || size.y < 1) size = PhoneSize();
    const Uint32 flags = SDL_WINDOW_OPENGL | (hidden ? SDL_WINDOW_HIDDEN : SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(size.x), int(size.y), flags);
    if (!window) return Fail("the window can't be opened");
    context = SDL_GL_CreateContext(window);
    if (!context) return Fail("OpenGL ES 3 is missing");
    SDL_GL_SetSwapInterval(hidden ? 0 : 1);
    if (hidden) Screen::Set(size);
    else TellSize();
    return Graphics::Open() || Fail("the graphics card can't be used");
}

void Window::Close() {
    Graphics::Close();
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
    if (window) SDL_QuitSubSystem(SDL_INIT_VIDEO);
    context = nullptr;
    window = nullptr;
}

bool Window::ReadEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        if (event.type == SDL_QUIT) return false;
        if (event.type == SDL_WINDOWEVENT) {
            // The desktop plays the phone: a minimised window is a game that was sent to the background.
            if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) TellSize();
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) FrameLoop::NotifyPause(true);
            if (event.window.event == SDL_WINDOWEVENT_RESTORED) FrameLoop::NotifyPause(false);
        }
        Input::Feed(event);
    }
    return !Platform::wantsToQuit;
}

void Window::Present() {
    if (!Graphics::isOpen() || isHidden) return;
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    Graphics::frame()->CopyToWindow(width, height);
    SDL_GL_SwapWindow(window);
}

}  // namespace Engine
