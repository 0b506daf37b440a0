// One frame of the game, always in the same order. The window's loop calls Step sixty times a second;
// tests call it with whatever time they like.
#pragma once
#include <filesystem>

#include "engine/core/Event.hpp"

namespace Engine {

class FrameLoop {
public:
    static void Step(double seconds = 1.0 / 60);

    // With drawing off, a frame costs only the game's own work; layout still happens.
    static void SetDrawing(bool drawing);
    static bool SaveScreenshot(const std::filesystem::path& file);  // of the last frame, drawn or not; false, and logged, if that fails

    // The phone's notices, handed to all components and then to the listeners.
    static void NotifyPause(bool paused);
    static void NotifyQuit();
    static bool isQuitting();
    static Event<bool> onPause;
    static Event<> onQuit;

    static int targetFrameRate;  // 60; loading screens set 0: as fast as it goes
};

}  // namespace Engine
