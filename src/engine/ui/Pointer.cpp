/*
 * Turns the touches, the mouse and the wheel of a frame into calls to handlers on scene objects.
 * What a finger pressed, drags and hovers over is kept in a list from frame to frame: a press
 * picks the candidates, movement may turn it into a drag, and the release decides about the click.
 * Handlers can run any code, even change that list, so a finger is taken out of it while it is
 * worked on and put back afterwards. Events go to handlers by reference, so what they change, such
 * as canClick, counts in later steps.
 */
#include "engine/ui/Pointer.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/CanvasTree.hpp"
#include "engine/ui/Graphic.hpp"

namespace Engine {

Ref<SceneObject> Pointer::selected_;

namespace {

// One finger, or the mouse, from the frame in which it appears until it is gone.
struct Finger {
    PointerEvent event;
    Ref<SceneObject> touched;              // what lay under the press
    Vector3 spot{0};                       // where on it the finger came down
    Ref<SceneObject> clicked;              // the object that gets the click if the finger is released there
    std::vector<Ref<SceneObject>> inside;  // all objects that it is over, from the hit one up
    bool isDown = false;
};

std::vector<Finger> fingers;
bool hasClicked = false;  // in this frame

template <class Handler>
bool Handles(const SceneObject& object) {
    // Disabled components don't count, just as in Send, so the search goes on above an object
    // whose only handler is switched off.
    return std::any_of(object.components().begin(), object.components().end(),
                       [](Component* component) { return component->isActiveAndEnabled() && dynamic_cast<Handler*>(component); });
}

template <class Handler>
SceneObject* NearestHandler(SceneObject* object) {
    while (object && !Handles<Handler>(*object)) object = object->parent();
    return object;
}

SceneObject* ObjectAt(Vector2 screenPosition) {
    Graphic* hit = Pointer::Hit(screenPosition);
    return hit ? &hit->object() : nullptr;
}

// --- Over which objects a finger is --------------------------------------------------------------

void MoveOver(Finger& finger, SceneObject* hit) {
    // The front of the list is the hit object, so an unchanged front means that nobody has to be
    // told.
    if (finger.inside.empty() ? !hit : finger.inside.front() == hit) return;
    std::vector<Ref<SceneObject>> before = std::exchange(finger.inside, {});
    for (SceneObject* object = hit; object; object = object->parent()) finger.inside.emplace_back(object);
    const std::vector<Ref<SceneObject>> now = finger.inside;
    PointerEvent event = finger.event;  // a copy: handlers may change the list of fingers
    // Only the difference is told, exits first. From an icon in button A to button B on the same
    // panel, the icon and A get an exit and B an enter; the panel hears nothing.
    for (const Ref<SceneObject>& object : before)
        if (object && !Contains(now, object.get())) Pointer::Send(*object, &PointerExitHandler::OnPointerExit, event);
    for (const Ref<SceneObject>& object : now)
        if (object && !Contains(before, object.get())) Pointer::Send(*object, &PointerEnterHandler::OnPointerEnter, event);
}

// --- A press, step by step -------------------------------------------------------------------------

void Press(Finger& finger) {
    PointerEvent& event = finger.event;
    event.pressPosition = event.position;
    event.delta = Vector2(0);
    event.canClick = true;
    event.pressed = event.dragged = nullptr;
    finger.isDown = true;
    SceneObject* hit = ObjectAt(event.screenPosition);
    finger.touched = hit;
    if (hit) finger.spot = hit->transform().PointToLocal(Vector3(event.position, 0));
    MoveOver(finger, hit);

    SceneObject* selected = Pointer::selected();
    // The selection survives a press on the selected object or on something below it. This comes
    // before OnPointerDown, so a handler there can still select its own object.
    if (selected && (!hit || !hit->transform().IsAtOrBelow(selected->transform()))) Pointer::Select(nullptr);

    // Every object with a drag handler from the touched one up is told, not just the nearest, so
    // lists inside one another all learn of the finger.
    for (Ref<SceneObject> above = NearestHandler<DragHandler>(finger.touched.get()); above; above = NearestHandler<DragHandler>(above->parent()))
        Pointer::Send(*above, &DragHandler::OnDragPossible, event);
    // The touched object is read again from its Ref, because the handlers called so far may have
    // destroyed it.
    finger.clicked = NearestHandler<ClickHandler>(finger.touched.get());
    event.pressed = NearestHandler<PointerDownHandler>(finger.touched.get());
    if (event.pressed) Pointer::Send(*event.pressed, &PointerDownHandler::OnPointerDown, event);
}

void LetGoOfPressed(Finger& finger) {
    // Cleared before the call, so a press gets one OnPointerUp, even if a drag has already taken
    // it away before the release.
    if (const Ref<SceneObject> pressed = std::exchange(finger.event.pressed, nullptr)) Pointer::Send(*pressed, &PointerUpHandler::OnPointerUp, finger.event);
}

SceneObject* WhoWantsDrag(const Finger& finger) {
    for (SceneObject* object = finger.touched.get(); object; object = object->parent())
        for (Component* component : object->components()) {
            const auto* handler = component->isActiveAndEnabled() ? dynamic_cast<DragHandler*>(component) : nullptr;
            // The first object with a willing component gets the drag; a refusal passes it
            // upwards. Send then calls all drag handlers on that object, including those that
            // refused.
            if (handler && handler->WantsDrag(finger.event)) return object;
        }
    return nullptr;
}

void Drag(Finger& finger) {
    PointerEvent& event = finger.event;
    if (!event.dragged) {
        if (glm::length(event.position - event.pressPosition) < Pointer::dragThreshold) return;
        event.dragged = WhoWantsDrag(finger);
        // Nobody wanted it: dragged stays null, so they are asked again in the next frame, when
        // the finger may have moved another way.
        if (!event.dragged) return;
        // An object that drags what was pressed on itself keeps the press and may still get a
        // click. Otherwise the pressed one is let go before the drag begins.
        if (event.pressed != event.dragged) {
            LetGoOfPressed(finger);
            event.canClick = false;
        }
        Pointer::Send(*event.dragged, &DragHandler::OnBeginDrag, event);
    }
    // Checked again, because OnBeginDrag may have destroyed the object.
    if (event.dragged && event.delta != Vector2(0)) Pointer::Send(*event.dragged, &DragHandler::OnDrag, event);
}

// Two fingers on the same object make one click. There is also only one click a frame, because the player hasn't seen yet what the
// first one did.
void Click(SceneObject& object, PointerEvent& event) {
    if (std::exchange(hasClicked, true)) return;
    for (Finger& other : fingers)
        if (other.clicked == &object) other.clicked = nullptr;
    Pointer::Send(object, &ClickHandler::OnPointerClick, event);
}

// Where a finger counts as lifted. A button shrinks while it is pressed, but who keeps his finger still keeps it on the same spot of the button.
Vector2 PlaceOfRelease(const Finger& finger) {
    const PointerEvent& event = finger.event;
    const bool isStill = finger.touched && glm::distance(event.position, event.pressPosition) <= Pointer::dragThreshold;
    return isStill ? Canvas::CanvasToScreen(finger.touched->transform().PointToWorld(finger.spot)) : event.screenPosition;
}

void Release(Finger& finger, bool mayClick) {
    PointerEvent& event = finger.event;
    finger.isDown = false;
    const Ref<SceneObject> clicked = std::exchange(finger.clicked, nullptr);
    // Decided before OnPointerUp, which may move or resize the object. A cancelled touch never
    // clicks, but its press and drag are still ended below.
    const bool isClick = mayClick && event.canClick && clicked && NearestHandler<ClickHandler>(ObjectAt(PlaceOfRelease(finger))) == clicked.get();
    LetGoOfPressed(finger);
    if (isClick && clicked) Click(*clicked, event);
    if (const Ref<SceneObject> dragged = std::exchange(event.dragged, nullptr)) Pointer::Send(*dragged, &DragHandler::OnEndDrag, event);
}

void MoveTo(PointerEvent& event, Vector2 screenPosition) {
    const Vector2 position = Canvas::ScreenToCanvas(screenPosition);
    event.delta = position - event.position;
    event.position = position;
    event.screenPosition = screenPosition;
}

// --- A frame ---------------------------------------------------------------------------------------

Finger& FingerOf(int64_t id) {
    for (Finger& finger : fingers)
        if (finger.event.id == id) return finger;
    // This may move the whole list, so a reference from an earlier call must not be used
    // afterwards.
    fingers.emplace_back().event.id = id;
    return fingers.back();
}

void UpdateTouch(const Touch& touch) {
    Finger finger = std::move(FingerOf(touch.id));  // handlers may change the list
    MoveTo(finger.event, touch.position);
    const bool isOver = touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Canceled;
    if (touch.phase == TouchPhase::Began) Press(finger);
    else {
        MoveOver(finger, ObjectAt(touch.position));
        if (finger.isDown) Drag(finger);
        // A touch whose beginning wasn't seen here isn't down, so it has nothing to release.
        if (finger.isDown && isOver) Release(finger, touch.phase == TouchPhase::Ended);
    }
    if (isOver && touch.id != Input::mouseTouch) MoveOver(finger, nullptr);  // a finger that is gone isn't over anything
    // Looked up anew, because the list may have changed. The entry left behind still has its id,
    // as moving an integer only copies it.
    FingerOf(touch.id) = std::move(finger);
}

void UpdateMouse() {
    // While the mouse is listed as a touch, UpdateTouch has already dealt with it.
    if (!Input::hasMouse() || Input::FindTouch(Input::mouseTouch)) return;
    Finger finger = std::move(FingerOf(Input::mouseTouch));
    MoveTo(finger.event, Input::mousePosition());
    MoveOver(finger, ObjectAt(Input::mousePosition()));
    FingerOf(Input::mouseTouch) = std::move(finger);
}

void UpdateWheel() {
    if (Input::wheel() == Vector2(0)) return;
    PointerEvent event;
    event.id = Input::mouseTouch;
    MoveTo(event, Input::mousePosition());
    event.wheel = Input::wheel();
    if (SceneObject* target = NearestHandler<WheelHandler>(ObjectAt(Input::mousePosition()))) Pointer::Send(*target, &WheelHandler::OnWheel, event);
}

}  // namespace

// --- What others ask -------------------------------------------------------------------------------

Graphic* Pointer::Hit(Vector2 screenPosition) {
    const CanvasTree& tree = CanvasTree::Current();
    const Vector2 point = Canvas::ScreenToCanvas(screenPosition);
    // From the last item to the first, so the topmost one wins.
    for (size_t i = tree.items().size(); i-- > 0;)
        if (tree.CanBeTouched(tree.items()[i], point)) return tree.items()[i].graphic;
    return nullptr;
}

void Pointer::Select(SceneObject* object) {
    if (selected_ == object) return;
    const Ref<SceneObject> before = selected_;
    // Set before the handlers run, so they see the new selection. If OnDeselect selects something
    // else or destroys the object, the check below skips the outdated OnSelect.
    selected_ = object;
    if (before) Send(*before, &SelectHandler::OnDeselect);
    if (selected_ && selected_ == object) Send(*object, &SelectHandler::OnSelect);
}

void Pointer::Update() {
    hasClicked = false;
    for (size_t i = 0; i < Input::touches().size(); ++i) UpdateTouch(Input::touches()[i]);
    UpdateMouse();
    UpdateWheel();
    // Comes after the touches, so their last phase has been handled. The mouse keeps its entry,
    // and with it the objects that it is over.
    std::erase_if(fingers, [](const Finger& finger) { return !Input::FindTouch(finger.event.id) && finger.event.id != Input::mouseTouch; });
    if (selected_ && Input::WasPressed(Key::Enter)) Send(*selected_, &SubmitHandler::OnSubmit);
}

}  // namespace Engine
