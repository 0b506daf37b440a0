#include "engine/input/Input.hpp"

#include <SDL2/SDL.h>

#include <algorithm>
#include <bitset>

#include "engine/platform/Screen.hpp"

namespace Engine {

Input::Frame Input::frame;

namespace {

struct TouchEvent {
    int64_t touch;
    TouchPhase phase;
    Vector2 position;
};

struct Axis {
    std::string_view name;
    Key less, more, lessToo, moreToo;
};

constexpr Axis axes[] = {
    {"Horizontal", Key::Left, Key::Right, Key::A, Key::D},
    {"Vertical", Key::Down, Key::Up, Key::S, Key::W},
    {"LookHorizontal", Key::Q, Key::E, Key::PageUp, Key::PageDown},
};

using Keys = std::bitset<size_t(Key::Count)>;

// What came in since the last frame.
std::vector<TouchEvent> waitingTouches;
Vector2 mouse{0}, waitingWheel{0};
bool mouseMoved = false;
uint8_t heldButtons = 0, waitingPressed = 0;
Keys heldKeys, waitingKeys, waitingRepeats, pressedKeys, repeatedKeys;
std::string waitingText, composed;
bool typing = false;

bool Has(const Keys& keys, Key key) { return size_t(key) < keys.size() && keys[size_t(key)]; }

// False if it has to wait: the touch already began or ended in this frame.
bool Apply(const TouchEvent& event, std::vector<Touch>& touches) {
    const auto found = std::find_if(touches.begin(), touches.end(), [&](const Touch& touch) { return touch.id == event.touch; });
    if (event.phase == TouchPhase::Began) {
        if (found != touches.end()) return found->phase == TouchPhase::Moved || found->phase == TouchPhase::Stationary;  // pressed twice: once is enough
        touches.push_back({event.touch, event.position, Vector2(0), TouchPhase::Began});
        return true;
    }
    if (found == touches.end()) return true;
    if (found->phase != TouchPhase::Stationary && found->phase != TouchPhase::Moved) return false;
    if (event.phase == TouchPhase::Moved) {
        found->delta += event.position - found->position;
        found->position = event.position;
    }
    found->phase = event.phase;
    return true;
}

void ApplyTouches(std::vector<Touch>& touches) {
    std::erase_if(touches, [](const Touch& touch) { return touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Canceled; });
    for (Touch& touch : touches) {
        touch.phase = TouchPhase::Stationary;
        touch.delta = Vector2(0);
    }
    // An event that has to wait holds back all later ones of its touch, because the touch's phase doesn't change meanwhile.
    std::erase_if(waitingTouches, [&](const TouchEvent& event) { return Apply(event, touches); });
}

// The upper and the right edge belong to the screen too. A touch there must hit what covers the whole screen, not what lies below
// that and sticks out.
Vector2 OnScreen(Vector2 place) {
    constexpr float halfPixel = 0.5f;
    if (place.x == Screen::width()) place.x -= halfPixel;
    if (place.y == Screen::height()) place.y -= halfPixel;
    return place;
}

Vector2 FromWindow(uint32_t window, float x, float y) {
    int width = 0, height = 0;
    if (SDL_Window* found = SDL_GetWindowFromID(window)) SDL_GetWindowSize(found, &width, &height);
    if (width <= 0 || height <= 0) return OnScreen({x, Screen::height() - y});
    return OnScreen({x / float(width) * Screen::width(), (1 - y / float(height)) * Screen::height()});
}

Vector2 FromFinger(const SDL_TouchFingerEvent& finger) { return OnScreen({finger.x * Screen::width(), (1 - finger.y) * Screen::height()}); }

std::optional<MouseButton> ButtonOf(uint8_t button) {
    switch (button) {
        case SDL_BUTTON_LEFT: return MouseButton::Left;
        case SDL_BUTTON_RIGHT: return MouseButton::Right;
        case SDL_BUTTON_MIDDLE: return MouseButton::Middle;
        default: return {};
    }
}

}  // namespace

// --- Asking ----------------------------------------------------------------------------------

const Touch* Input::FindTouch(int64_t id) {
    for (const Touch& touch : frame.touches)
        if (touch.id == id) return &touch;
    return nullptr;
}

bool Input::IsHeld(Key key) { return Has(heldKeys, key); }
bool Input::WasPressed(Key key) { return Has(pressedKeys, key); }
bool Input::WasPressedOrRepeats(Key key) { return Has(pressedKeys, key) || Has(repeatedKeys, key); }

float Input::Axis(std::string_view name) {
    for (const auto& axis : axes)
        if (axis.name == name) return float(IsHeld(axis.more) || IsHeld(axis.moreToo)) - float(IsHeld(axis.less) || IsHeld(axis.lessToo));
    return 0;
}

// --- Typing ----------------------------------------------------------------------------------

void Input::StartTyping(const Rect& area) {
    typing = true;
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
    const SDL_Rect field{int(area.x), int(Screen::height() - area.yMax()), int(area.width), int(area.height)};
    SDL_SetTextInputRect(&field);
    SDL_StartTextInput();
}

void Input::StopTyping() {
    typing = false;
    composed.clear();
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_StopTextInput();
}

bool Input::isTyping() { return typing; }

// --- Events ----------------------------------------------------------------------------------

void Input::Press(int64_t touch, Vector2 position) { waitingTouches.push_back({touch, TouchPhase::Began, position}); }
void Input::Move(int64_t touch, Vector2 position) { waitingTouches.push_back({touch, TouchPhase::Moved, position}); }
void Input::Release(int64_t touch) { waitingTouches.push_back({touch, TouchPhase::Ended, Vector2(0)}); }
void Input::Cancel(int64_t touch) { waitingTouches.push_back({touch, TouchPhase::Canceled, Vector2(0)}); }

void Input::MoveMouse(Vector2 position) {
    mouse = position;
    mouseMoved = true;
    if (heldButtons & 1) Move(mouseTouch, position);
}

void Input::PressMouse(MouseButton button) {
    heldButtons |= uint8_t(1 << int(button));
    waitingPressed |= uint8_t(1 << int(button));
    if (button == MouseButton::Left) Press(mouseTouch, mouse);
}

void Input::ReleaseMouse(MouseButton button) {
    heldButtons &= uint8_t(~(1 << int(button)));
    if (button == MouseButton::Left) Release(mouseTouch);
}

void Input::TurnWheel(Vector2 notches) { waitingWheel += notches; }

void Input::PressKey(Key key) {
    if (size_t(key) >= size_t(Key::Count)) return;
    (heldKeys[size_t(key)] ? waitingRepeats : waitingKeys).set(size_t(key));
    heldKeys.set(size_t(key));
}

void Input::ReleaseKey(Key key) {
    if (size_t(key) < size_t(Key::Count)) heldKeys.reset(size_t(key));
}

void Input::Type(std::string_view text) {
    composed.clear();
    if (typing) waitingText += text;
}

void Input::Compose(std::string_view text) {
    if (typing) composed = text;
}

void Input::Feed(const SDL_Event& event) {
    switch (event.type) {
        case SDL_FINGERDOWN: return Press(event.tfinger.fingerId, FromFinger(event.tfinger));
        case SDL_FINGERMOTION: return Move(event.tfinger.fingerId, FromFinger(event.tfinger));
        case SDL_FINGERUP: return Release(event.tfinger.fingerId);
        case SDL_MOUSEMOTION:
            if (event.motion.which != SDL_TOUCH_MOUSEID) MoveMouse(FromWindow(event.motion.windowID, float(event.motion.x), float(event.motion.y)));
            return;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            const std::optional<MouseButton> button = ButtonOf(event.button.button);
            if (!button || event.button.which == SDL_TOUCH_MOUSEID) return;
            MoveMouse(FromWindow(event.button.windowID, float(event.button.x), float(event.button.y)));
            return event.type == SDL_MOUSEBUTTONDOWN ? PressMouse(*button) : ReleaseMouse(*button);
        }
        case SDL_MOUSEWHEEL: {
            const float direction = event.wheel.direction == SDL_MOUSEWHEEL_FLIPPED ? -1.0f : 1.0f;
            return TurnWheel(Vector2(event.wheel.preciseX, event.wheel.preciseY) * direction);
        }
        case SDL_KEYDOWN: return PressKey(Key(event.key.keysym.scancode));
        case SDL_KEYUP: return ReleaseKey(Key(event.key.keysym.scancode));
        case SDL_TEXTINPUT: return Type(event.text.text);
        case SDL_TEXTEDITING: return Compose(event.edit.text);
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) CancelAll();
            return;
        case SDL_APP_WILLENTERBACKGROUND: return CancelAll();
        default: return;
    }
}

void Input::CancelAll() {
    for (const Touch& touch : frame.touches) Cancel(touch.id);
    for (size_t i = 0, count = waitingTouches.size(); i < count; ++i)
        if (waitingTouches[i].phase == TouchPhase::Began) Cancel(waitingTouches[i].touch);
    heldButtons = 0;
    heldKeys.reset();
    composed.clear();
}

void Input::Update() {
    ApplyTouches(frame.touches);
    frame.mouse = mouse;
    frame.hasMouse |= mouseMoved;
    frame.wheel = std::exchange(waitingWheel, Vector2(0));
    frame.buttons = heldButtons;
    frame.pressedButtons = std::exchange(waitingPressed, 0);
    pressedKeys = std::exchange(waitingKeys, {});
    repeatedKeys = std::exchange(waitingRepeats, {});
    frame.typed.swap(waitingText);
    waitingText.clear();
    frame.unfinished = composed;
}

void Input::Reset() {
    frame = {};
    waitingTouches.clear();
    mouse = waitingWheel = Vector2(0);
    mouseMoved = typing = false;
    heldButtons = waitingPressed = 0;
    for (Keys* keys : {&heldKeys, &waitingKeys, &waitingRepeats, &pressedKeys, &repeatedKeys}) keys->reset();
    waitingText.clear();
    composed.clear();
}

}  // namespace Engine
