/*
 * Switches a component on and off and ends it. SetEnabled leaves the work to
 * SceneObject::WakeAndEnable or to Disable, which bring the component into ComponentLists and out
 * of it. live_ and destroyed_ are flipped before the hooks run, so a hook that calls back in finds
 * the step done and it isn't run twice.
 */
#include "engine/scene/Component.hpp"

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Engine {

Transform& Component::transform() const { return object_->transform(); }

const std::string& Component::name() const { return object_->name(); }

void Component::SetEnabled(bool enabled) {
    if (enabled_ == enabled) return;
    enabled_ = enabled;
    // In a constructor object_ is still null: live_ is false then, so Disable returns at once, and
    // switching on only sets the flag.
    if (!enabled) Disable();
    else if (object_) object_->WakeAndEnable(*this);
}

bool Component::Disable() {
    if (!std::exchange(live_, false)) return false;
    ComponentLists::Remove(*this);
    ComponentLists::Guarded(*this, "OnDisable", [](Component& c) { c.OnDisable(); });
    return true;
}

bool Component::End() {
    if (std::exchange(destroyed_, true)) return false;
    StopAllRoutines();
    Disable();
    // A component whose object was never active had no Awake, so it gets no OnDestroy either.
    if (awake_) ComponentLists::Guarded(*this, "OnDestroy", [](Component& c) { c.OnDestroy(); });
    return true;
}

RoutineRef Component::StartRoutine(Routine routine) {
    if (!object_->activeInHierarchy()) {
        Log::Error(Format("\"{0}\" is inactive: its {1} can't start a routine", name(), class_->name));
        return nullptr;
    }
    hasRoutines_ = true;
    return Scheduler::Start(std::move(routine), this);
}

void Component::StopAllRoutines() {
    if (std::exchange(hasRoutines_, false)) Scheduler::StopAllOf(this);
}

}  // namespace Engine
