// Touches and the mouse on the interface. The topmost graphic that wants touches is hit; an event goes to the nearest object
// at or above it that has a component for this kind of event. Press and release on the same one are a click,
// unless the press became a drag of something above it.
#pragma once
#include <vector>

#include "engine/core/Math.hpp"
#include "engine/core/Ref.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

class Graphic;

struct PointerEvent {
    int64_t id = 0;  // of the touch
    MouseButton button = MouseButton::Left;
    Vector2 position{0};  // in canvas units
    Vector2 delta{0};     // since the last frame
    Vector2 pressPosition{0};
    Vector2 screenPosition{0};  // in pixels
    Vector2 wheel{0};           // in notches
    bool canClick = true;       // cleared once the press has become something else
    Ref<SceneObject> pressed;   // the object that got the press
    Ref<SceneObject> dragged;   // the object that gets the drag
};

// --- A component takes part by deriving from these ------------------------------------------------

class PointerDownHandler {
public:
    virtual ~PointerDownHandler() = default;
    virtual void OnPointerDown(PointerEvent& event) = 0;
};

class PointerUpHandler {  // wherever the finger is by then
public:
    virtual ~PointerUpHandler() = default;
    virtual void OnPointerUp(PointerEvent& event) = 0;
};

class ClickHandler {
public:
    virtual ~ClickHandler() = default;
    virtual void OnPointerClick(PointerEvent& event) = 0;
};

class PointerEnterHandler {  // also told to all objects above
public:
    virtual ~PointerEnterHandler() = default;
    virtual void OnPointerEnter(PointerEvent& event) = 0;
};

class PointerExitHandler {
public:
    virtual ~PointerExitHandler() = default;
    virtual void OnPointerExit(PointerEvent& event) = 0;
};

class DragHandler {
public:
    virtual ~DragHandler() = default;
    virtual void OnBeginDrag(PointerEvent& event) = 0;  // once the finger has moved far enough
    virtual void OnDrag(PointerEvent&) {}
    virtual void OnEndDrag(PointerEvent& event) = 0;
    // False: the next object above is asked. A component that only follows the drags of another one on its object says false too.
    virtual bool WantsDrag(const PointerEvent&) const { return true; }
    // A finger was put down that may begin a drag.
    virtual void OnDragPossible(PointerEvent&) {}
};

class WheelHandler {
public:
    virtual ~WheelHandler() = default;
    virtual void OnWheel(PointerEvent& event) = 0;
};

class SubmitHandler {  // Enter on the selected object
public:
    virtual ~SubmitHandler() = default;
    virtual void OnSubmit() = 0;
};

class SelectHandler {
public:
    virtual ~SelectHandler() = default;
    virtual void OnSelect() = 0;
    virtual void OnDeselect() = 0;
};

class Pointer {
public:
    // The topmost graphic at a point of the screen that wants touches; null if there is none.
    static Graphic* Hit(Vector2 screenPosition);

    // The object that typed keys go to; null: none. Touching anything else deselects it.
    static SceneObject* selected() { return selected_.get(); }
    static void Select(SceneObject* object);

    // Calls a handler on all components of an object that have it; false if none does.
    template <class Handler, class... Args>
    static bool Send(SceneObject& object, void (Handler::*call)(Args...), std::type_identity_t<Args>... args);

    static void Update();  // called by the frame loop

    static constexpr float dragThreshold = 20;  // canvas units

private:
    static Ref<SceneObject> selected_;
};

template <class Handler, class... Args>
bool Pointer::Send(SceneObject& object, void (Handler::*call)(Args...), std::type_identity_t<Args>... args) {
    bool handled = false;
    // A handler may add or remove components, or destroy the object.
    const Ref<SceneObject> alive = &object;
    for (size_t i = 0; alive && i < object.components().size(); ++i) {
        Component* component = object.components()[i];
        Handler* handler = component->isActiveAndEnabled() ? dynamic_cast<Handler*>(component) : nullptr;
        if (!handler) continue;
        handled = true;
        Guard(object.name(), [&] { (handler->*call)(args...); });
    }
    return handled;
}

}  // namespace Engine
