// A player's fingers, for tests. They go the way of real ones: whatever covers an object takes the touch.
//   Tap("ConfirmBtn");   Drag("List", {0, 300});   Drag("Volume/Handle", {100, 0}, 5);
#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

#include "PassTime.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/ui/Canvas.hpp"

// The middle of an active object, in canvas units. "Row/Button": a Button below the first Row.
inline Engine::Vector2 MiddleOf(std::string_view path) {
    const size_t slash = path.find('/');
    const Engine::SceneObject* object = Engine::Scene::FindObject(path.substr(0, slash));
    const Engine::Transform* found = !object ? nullptr : slash == path.npos ? &object->transform() : object->transform().Find(path.substr(slash + 1));
    if (!found || !found->asRect() || !found->object().activeInHierarchy()) throw std::runtime_error("nobody can touch " + std::string(path));
    return found->PointToWorld(Engine::Vector3(found->asRect()->rect().center(), 0));
}

inline void PressAt(Engine::Vector2 point, int64_t finger = 1) {
    Engine::Input::Press(finger, Engine::Canvas::CanvasToScreen(point));
    Engine::FrameLoop::Step();
}

inline void MoveTo(Engine::Vector2 point, int64_t finger = 1) {
    Engine::Input::Move(finger, Engine::Canvas::CanvasToScreen(point));
    Engine::FrameLoop::Step();
}

inline void Release(int64_t finger = 1) {
    Engine::Input::Release(finger);
    Engine::FrameLoop::Step();
}

inline void TapAt(Engine::Vector2 point) {
    PressAt(point);
    Release();
}

// The phone's own key, or Escape.
inline void PressBack() {
    Engine::Input::PressKey(Engine::Key::Back);
    Engine::FrameLoop::Step();
    Engine::Input::ReleaseKey(Engine::Key::Back);
}

inline void Tap(std::string_view path) { TapAt(MiddleOf(path)); }

// In even steps, one a frame. A finger that rests before it is lifted doesn't fling.
inline void Drag(std::string_view path, Engine::Vector2 way, int frames = 10, int restingFrames = 0) {
    const Engine::Vector2 start = MiddleOf(path);
    PressAt(start);
    for (int i = 1; i <= frames; ++i) MoveTo(start + way * (float(i) / float(frames)));
    PassFrames(restingFrames);
    Release();
}
