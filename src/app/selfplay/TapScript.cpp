#include "app/selfplay/TapScript.hpp"

#include <vector>

#include "app/ReadNumber.hpp"
#include "app/selfplay/Thumb.hpp"
#include "app/selfplay/Touchables.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/core/Trim.hpp"
#include "engine/input/Input.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Pointer.hpp"

namespace Kestrune {

using namespace Engine;

namespace {

constexpr double patience = 60, longPatience = 600;  // seconds
constexpr int64_t finger = 77;

bool failed = false;

std::vector<std::string> Split(std::string_view text, char separator) {
    std::vector<std::string> parts;
    for (size_t end = 0; end != text.npos; text.remove_prefix(end == text.npos ? 0 : end + 1)) {
        end = text.find(separator);
        const std::string_view part = Trim(text.substr(0, end));
        if (!part.empty()) parts.emplace_back(part);
    }
    return parts;
}

bool HasName(const SceneObject& object, std::string_view name) {
    const std::string_view own = object.name();
    return own == name || (own.size() == name.size() + 7 && own.starts_with(name) && own.ends_with("(Clone)"));
}

// Finds a visible object that has the last name, below objects with the names before it.
SceneObject* FindBelow(const SceneObject& from, const std::vector<std::string>& names, size_t next, int& before) {
    if (!from.activeInHierarchy()) return nullptr;
    if (HasName(from, names[next]) && ++next == names.size()) return before-- > 0 ? nullptr : const_cast<SceneObject*>(&from);
    for (size_t i = 0; i < from.childCount(); ++i)
        if (SceneObject* found = FindBelow(from.child(i), names, next, before)) return found;
    return nullptr;
}

SceneObject* FindVisible(std::vector<std::string> names) {
    const size_t mark = names.back().find('#');
    int before = mark == std::string::npos ? 0 : std::atoi(names.back().c_str() + mark + 1) - 1;
    names.back().resize(std::min(mark, names.back().size()));
    for (const Scene* scene : Scene::Loaded())
        for (const Transform* root : scene->roots())
            if (SceneObject* found = FindBelow(root->object(), names, 0, before)) return found;
    for (const Transform* root : Scene::Survivors().roots())
        if (SceneObject* found = FindBelow(root->object(), names, 0, before)) return found;
    return nullptr;
}

// Some places have only a collider. Nothing takes the touch there, so it steers the fighter too.
bool WaitsForTouch(const SceneObject& object) {
    const Collider* collider = object.Get<Collider>();
    return collider && collider->enabled();
}

// Where to touch an object, if nothing covers it.
std::optional<Vector2> TouchPoint(const SceneObject* object) {
    const RectTransform* place = object ? object->transform().asRect() : nullptr;
    if (!place) return std::nullopt;
    const Vector2 point = Canvas::CanvasToScreen(place->PointToWorld(Vector3(place->rect().center(), 0)));
    const Graphic* hit = Pointer::Hit(point);
    if (!hit && WaitsForTouch(*object)) return point;
    return hit && hit->transform().IsAtOrBelow(object->transform()) ? std::optional(point) : std::nullopt;
}

std::runtime_error CannotTouch(const std::string& name) {
    std::string others;
    for (const Touchable& touchable : FindTouchables()) others += (others.empty() ? "; now there are " : ", ") + touchable.name;
    return std::runtime_error("nobody can touch " + name + others);
}

Routine Touch(Vector2 point) {
    Input::Press(finger, point);
    co_await NextFrame();
    Input::Release(finger);
    co_await NextFrame();
}

// isTwice taps like an impatient player: the second touch comes whatever the first one did.
Routine Tap(std::string name, bool isTwice = false) {
    const std::vector<std::string> names = Split(name, '/');
    constexpr int untilSure = 3;  // frames: what has just opened, or will in this frame, takes no touch yet
    int framesSeen = 0;
    for (const double end = Time::unscaledTime() + patience; Time::unscaledTime() < end; co_await NextFrame()) {
        const std::optional<Vector2> point = TouchPoint(FindVisible(names));
        framesSeen = point ? framesSeen + 1 : 0;
        if (framesSeen < untilSure) continue;
        co_await Touch(*point);
        if (isTwice) {
            for (int frame = 0; frame < 5; ++frame) co_await NextFrame();
            co_await Touch(*point);
        }
        co_return;
    }
    throw CannotTouch(name);
}

// Loading doesn't count as waiting, or pictures would show another moment once there is more to load.
Routine WaitFor(float seconds) {
    constexpr int longestLoading = 10'000;  // frames
    for (int loading = 0; seconds > 0; co_await NextFrame())
        if (FrameLoop::targetFrameRate > 0 || ++loading > longestLoading) seconds -= Time::unscaledDeltaTime();
}

Routine WaitUntilSeen(std::string what) {
    const std::vector<std::string> names = Split(what, '/');
    for (const double end = Time::unscaledTime() + patience; !FindVisible(names); co_await NextFrame())
        if (Time::unscaledTime() > end) throw std::runtime_error("nobody sees " + what);
}

// Presses what a player would press, until the named object can be touched.
Routine PlayUntil(std::string name) {
    const std::vector<std::string> names = Split(name, '/');
    Thumb thumb(finger);
    for (const double end = Time::unscaledTime() + longPatience; !TouchPoint(FindVisible(names)); co_await UnscaledSeconds(1)) {
        if (Time::unscaledTime() > end) throw CannotTouch(name);
        thumb.PressNext();
        co_await NextFrame();
        thumb.LetGo();
    }
}

Routine PressBack() {
    Input::PressKey(Key::Back);
    co_await NextFrame();
    Input::ReleaseKey(Key::Back);
}

Routine TakePicture(std::string file) {
    co_await EndOfFrame();
    if (!FrameLoop::SaveScreenshot(file)) throw std::runtime_error("no picture " + file);
}

Routine Do(const std::string& step) {
    const auto rest = [&step](size_t from) { return std::string(Trim(std::string_view(step).substr(from))); };
    if (step.starts_with("wait ")) {
        const std::optional<float> seconds = ReadNumber(rest(5));
        return seconds ? WaitFor(*seconds) : WaitUntilSeen(rest(5));
    }
    if (step.starts_with("shot ")) return TakePicture(rest(5));
    if (step.starts_with("until ")) return PlayUntil(rest(6));
    if (step.starts_with("twice ")) return Tap(rest(6), true);
    return step == "back" ? PressBack() : Tap(step);
}

Routine Run(std::string steps) {
    for (const std::string& step : Split(steps, ';')) {
        if (co_await Do(step) == RoutineEnd::Done) continue;
        failed = true;
        co_return;
    }
}

}  // namespace

TapScript::TapScript(std::string steps) : routine_(Scheduler::Start(Run(std::move(steps)))) {}

bool TapScript::hasFailed() { return failed; }

std::optional<Vector2> TapScript::TouchPoint(std::string_view name) { return Kestrune::TouchPoint(FindVisible(Split(name, '/'))); }

}  // namespace Kestrune
