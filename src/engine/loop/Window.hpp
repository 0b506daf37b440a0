// The game's window, of a phone's shape. Without a display it can be opened hidden, to take pictures of frames.
#pragma once
#include "engine/core/Math.hpp"

namespace Engine {

class Window {
public:
    static bool HasDisplay();
    static void ShowNotice(const char* title, const char* text);  // without the game's window; waits until it is closed

    // size 0: as high as the screen allows, with a phone's proportions. A hidden one has exactly the wanted size.
    // False, and logged, if there is no display or no graphics card.
    // samples: 4 smooths the edges of meshes, 0 is quick.
    static bool Open(const char* title, Vector2 size = Vector2(0), bool hidden = false, int samples = 4);
    static void Close();

    // Hands what happened since the last time to Input, Screen and FrameLoop; false once the player closed the window.
    // While the game is in the background, this function waits.
    static bool ReadEvents();
    static void Present();        // shows the last frame, if there is a new one; waits for the display
    static double refreshRate();  // pictures a second; 0 if unknown

private:
    static void SetAway(bool away);
};

}  // namespace Engine
