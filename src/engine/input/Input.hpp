// What the player does: fingers, the mouse, keys and typed text. The mouse's left button counts as a finger, so that
// a game made for touch plays on a desktop. Positions are in pixels, y up from the screen's lower edge.
//
// The window hands its events to Feed; a test calls Press, Move and so on. Both take effect in the next frame. A touch that
// began and ended between two frames lasts for two frames, so that no quick tap is missed.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.hpp"

union SDL_Event;

namespace Engine {

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };
enum class MouseButton { Left, Right, Middle };

struct Touch {
    int64_t id = 0;
    Vector2 position{0};
    Vector2 delta{0};  // since the last frame
    TouchPhase phase = TouchPhase::Began;
};

// The numbers are those of the keyboard's places (USB usage codes), which SDL uses too.
// clang-format off
enum class Key : uint16_t {
    None = 0,
    A = 4, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit1 = 30, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Digit0,
    Enter = 40, Escape, Backspace, Tab, Space,
    F1 = 58, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Home = 74, PageUp, Delete, End, PageDown, Right, Left, Down, Up,
    LeftControl = 224, LeftShift, LeftAlt, LeftCommand, RightControl, RightShift, RightAlt, RightCommand,
    Back = 270,
    Count = 512
};
// clang-format on

class Input {
public:
    // --- Fingers -------------------------------------------------------------------------------
    static const std::vector<Touch>& touches() { return frame.touches; }  // in the order in which they began
    static const Touch* FindTouch(int64_t id);

    // --- Mouse ---------------------------------------------------------------------------------
    static bool hasMouse() { return frame.hasMouse; }  // a mouse has moved
    static Vector2 mousePosition() { return frame.mouse; }
    static bool IsHeld(MouseButton button) { return frame.buttons >> int(button) & 1; }
    static bool WasPressed(MouseButton button) { return frame.pressedButtons >> int(button) & 1; }
    static Vector2 wheel() { return frame.wheel; }  // notches in this frame; y up

    // --- Keys ----------------------------------------------------------------------------------
    static bool IsHeld(Key key);
    static bool WasPressed(Key key);           // in this frame
    static bool WasPressedOrRepeats(Key key);  // also when a held key repeats
    static bool WasBackPressed() { return WasPressed(Key::Escape) || WasPressed(Key::Back); }
    // -1 to 1: "Horizontal", "Vertical", "LookHorizontal". An unknown name gives 0.
    static float Axis(std::string_view name);

    // --- Typing --------------------------------------------------------------------------------
    // Shows the phone's keyboard; from now on keys make text. area: the field in pixels, which the keyboard leaves free.
    static void StartTyping(const Rect& area);
    static void StopTyping();
    static bool isTyping();
    static const std::string& typedText() { return frame.typed; }            // in this frame, UTF-8
    static const std::string& unfinishedText() { return frame.unfinished; }  // what an input method is still composing

    // --- Where it comes from -------------------------------------------------------------------
    static void Feed(const SDL_Event& event);
    static void Press(int64_t touch, Vector2 position);
    static void Move(int64_t touch, Vector2 position);
    static void Release(int64_t touch);
    static void Cancel(int64_t touch);
    static void MoveMouse(Vector2 position);
    static void PressMouse(MouseButton button);
    static void ReleaseMouse(MouseButton button);
    static void TurnWheel(Vector2 notches);
    static void PressKey(Key key);
    static void ReleaseKey(Key key);
    static void Type(std::string_view text);
    static void Compose(std::string_view text);

    static void CancelAll();  // the game was sent to the background: lets go of everything that is held
    static void Update();     // the frame loop calls it first
    static void Reset();      // between two tests

    static constexpr int64_t mouseTouch = -1;  // the finger that the left button stands for

private:
    struct Frame {
        std::vector<Touch> touches;
        Vector2 mouse{0}, wheel{0};
        bool hasMouse = false;
        uint8_t buttons = 0, pressedButtons = 0;
        std::string typed, unfinished;
    };
    static Frame frame;
};

}  // namespace Engine
