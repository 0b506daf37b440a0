/*
 * Binds a clip's tracks to properties reached from one object, writes the values of a given time
 * into them, and passes on the messages that fall between two times. Addresses are resolved once,
 * at construction; from then on targets and tracks go by the same index. A receiver is looked up
 * anew for each message, and as it may destroy the object or the pose itself, sending works on
 * copies held outside the pose.
 */
#include "engine/animation/ClipPose.hpp"

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/scene/ComponentLists.hpp"
#include "engine/scene/ObjectPath.hpp"

namespace Engine {

namespace {

// The nearest component, on this object or above it, that lists the message.
Component* FindReceiver(SceneObject& object, std::string_view message) {
    for (SceneObject* at = &object; at; at = at->parent())
        for (Component* component : at->components())
            if (component->classInfo().FindMessage(message)) return component;
    return nullptr;
}

}  // namespace

ClipPose::ClipPose(std::shared_ptr<const Clip> clip, SceneObject& object) : clip_(std::move(clip)), object_(&object) {
    for (const Clip::Track& track : clip_->tracks) {
        const Property target = Property::At(object, track.address);
        // A track that doesn't fit still gets an empty target, which keeps the indexes in step
        // with the clip's tracks.
        targets_.push_back(target && target.Takes(track.count) ? target : Property());
        Component* owner = targets_.back().owner();
        if (owner && owner->classInfo().Uses(Hook::OnAnimated) && !Contains(listeners_, owner)) listeners_.push_back(owner);
    }
}

std::vector<Vector4> ClipPose::Read() const {
    std::vector<Vector4> values;
    for (const Property& target : targets_) values.push_back(target.Get());
    return values;
}

void ClipPose::Apply(float time, float share, const std::vector<Vector4>& before) const {
    const float length = clip_->length;
    // A looping time may lie outside the clip: with a length of 1.6, 3.5 becomes 0.3 and -0.4
    // becomes 1.2.
    if (clip_->isLooping) time -= std::floor(time / length) * length;
    for (size_t i = 0; i < targets_.size(); ++i) {
        Property target = targets_[i];
        const Clip::Track& track = clip_->tracks[i];
        if (!target) continue;
        // Values without numbers and those that switch can't be blended, so they are written
        // whatever the share. For the others, a share of 0.25 between 2 before and 6 in the clip
        // gives 3; before has to hold one value per target, as Read returns them.
        if (track.count == 0) target.Set(track.KeyAt(time).text);
        else if (share >= 1 || track.switches) target.Set(track.Evaluate(time));
        else target.Set(before[i] + (track.Evaluate(time) - before[i]) * share);
    }
    // Listeners are told last, when the whole pose is written.
    for (const Ref<Component>& listener : listeners_)
        if (listener) ComponentLists::Guarded(*listener, "OnAnimated", [](Component& c) { c.OnAnimated(); });
}

void ClipPose::SendEvents(float from, float to) const {
    const std::shared_ptr<const Clip> clip = clip_;  // a receiver may throw this pose away
    const Ref<SceneObject> object = object_;
    if (!clip->isLooping) return SendEvents(*clip, object, from, to);
    const float length = clip->length, lap = std::floor(from / length) * length, lastLap = std::floor(to / length) * length;
    // A step over the loop's end is sent in two parts: at length 1.6, from 1.5 to 1.7 is 1.5 to
    // 1.6 and then 0 to 0.1; the way back is 0.1 to 0 and then 1.6 to 1.5. Whole laps skipped in
    // between send nothing.
    if (lap != lastLap) {
        SendEvents(*clip, object, from - lap, to > from ? length : 0);
        from = to > from ? lastLap : lastLap + length;
    }
    SendEvents(*clip, object, from - lastLap, to - lastLap);
}

// Sends the messages after `from` and up to `to`; when the clip begins, also those at its very start.
void ClipPose::SendEvents(const Clip& clip, const Ref<SceneObject>& object, float from, float to) {
    if (from == to) return;
    const bool isForward = to > from;
    const float start = isForward ? 0 : clip.length;
    for (size_t i = 0; i < clip.events.size() && object; ++i) {
        // Backwards, the list is walked from its end, so messages go out in the order in which
        // they are passed.
        const Clip::Event& event = clip.events[isForward ? i : clip.events.size() - 1 - i];
        // The step's end counts and its beginning doesn't: a message at 1.2 goes out between 1.0
        // and 1.2 and not again between 1.2 and 1.4.
        const bool isLater = isForward ? event.time > from : event.time < from;
        const bool hasCome = isForward ? event.time <= to : event.time >= to;
        if (!hasCome || !(isLater || (event.time == from && from == start))) continue;
        Component* receiver = FindReceiver(*object, event.message);
        if (!receiver) continue;
        const Message& message = *receiver->classInfo().FindMessage(event.message);
        ComponentLists::Guarded(*receiver, event.message, [&](Component& c) { message.call(c, event.argument); });
    }
}

void ClipPose::Check(const Clip& clip, SceneObject& object) {
    for (const Clip::Track& track : clip.tracks) {
        std::string why;
        const Property target = Property::At(object, track.address, &why);
        // A property whose count() is 0 needs a track that isn't made of numbers.
        if (target && !target.Takes(track.count)) why = target.count() ? Format("expected {0} numbers", target.count()) : "expected a text";
        if (!why.empty()) ReportMistake({clip.file(), track.line}, Quoted(track.address) + ": " + why);
    }
    for (const Clip::Event& event : clip.events)
        if (!FindReceiver(object, event.message))
            ReportMistake({clip.file(), event.line}, Format("nobody at or above {0} receives \"{1}\"", PathOf(object.transform()), event.message));
}

}  // namespace Engine
