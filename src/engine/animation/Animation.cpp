/*
 * Moves the running clips on once a frame and hands their times to ClipPose, which writes the
 * values and sends the messages. An enabled component enters a file-wide list, UpdateAll walks
 * that list, and each playing state advances its own time. Messages can run game code in the
 * middle of this walk, so components may be switched on or off and clips started or added while it
 * lasts; the loops and the order of steps allow for that.
 */
#include "engine/animation/Animation.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

namespace Engine {

COMPONENT(Animation, Component)

namespace {

std::vector<Ref<Animation>> activeAnimations;  // null: no longer active

}  // namespace

// --- Clips -----------------------------------------------------------------------------------------

std::deque<Animation::State>& Animation::states() {
    // The flag is set first because AddClip comes back here through Find, which would otherwise
    // never end.
    if (std::exchange(isSetUp_, true)) return states_;
    if (clip) AddClip(clip);
    for (const std::shared_ptr<const Clip>& other : clips)
        if (other && other != clip) AddClip(other);
    return states_;
}

Animation::State* Animation::Find(std::string_view name) { return FindBy(states(), &State::name, name); }

Animation::State& Animation::AddClip(std::shared_ptr<const Clip> added, std::string name) {
    if (name.empty()) name = added->name();
    // The state is overwritten in place, so pointers from Find stay valid, but its time, speed and
    // enabled flag start afresh.
    if (State* known = Find(name)) return *known = State(name, std::move(added), object());
    return states_.emplace_back(std::move(name), std::move(added), object());
}

// --- Playing -----------------------------------------------------------------------------------------

void Animation::Play() {
    if (clip) Play(clip->name());
}

bool Animation::Play(std::string_view name) {
    State* wanted = Find(name);
    if (!wanted) {
        Log::Error(Format("\"{0}\" has no clip \"{1}\"", this->name(), name));
        return false;
    }
    for (State& state : states_)
        if (&state != wanted) state.enabled = false;
    // A clip started backwards at its beginning would end at once, so it starts from its end: with
    // speed -1 and length 1.6, time 0 becomes 1.6.
    if (!std::exchange(wanted->enabled, true) && wanted->speed < 0 && wanted->time <= 0) wanted->time = wanted->length();
    return true;
}

void Animation::Stop() {
    for (State& state : states()) state.enabled = false;
    Rewind();
}

void Animation::Rewind() {
    for (State& state : states()) state.time = 0;
}

void Animation::ResetPose() {
    Stop();
    for (State& state : states()) state.pose_.Apply(0);
}

void Animation::Sample() {
    for (State& state : states())
        if (state.enabled) state.pose_.Apply(state.time);
}

bool Animation::isPlaying() const {
    return std::any_of(states_.begin(), states_.end(), [](const State& state) { return state.enabled; });
}

bool Animation::isPlaying(std::string_view name) const {
    return std::any_of(states_.begin(), states_.end(), [name](const State& state) { return state.enabled && state.name() == name; });
}

void Animation::OnEnable() {
    activeAnimations.push_back(this);
    if (!playAutomatically || !clip) return;
    Rewind();
    Play();
    // What the clip hides at first isn't switched on for a moment, which would be heard. All else is left until the clip plays.
    for (State& state : states_)
        if (state.enabled) state.pose_.Apply(0, 0, state.pose_.Read());
}

void Animation::OnDisable() {
    const auto found = std::find(activeAnimations.rbegin(), activeAnimations.rend(), this);  // from the end: most are switched off soon after they were made
    // The slot is emptied, not erased, because UpdateAll may be walking the list by index.
    if (found != activeAnimations.rend()) *found = nullptr;
}

void Animation::UpdateAll() {
    // The count is taken beforehand: a component switched on during the walk is appended and waits
    // for the next frame.
    for (size_t i = 0, count = activeAnimations.size(); i < count; ++i)
        if (Animation* animation = activeAnimations[i].get()) animation->Advance(animation->unscaledTime ? Time::unscaledDeltaTime() : Time::deltaTime());
    std::erase_if(activeAnimations, [](const Ref<Animation>& animation) { return !animation; });
}

void Animation::Advance(float seconds) {
    for (size_t i = 0; i < states_.size() && isActiveAndEnabled(); ++i)
        if (states_[i].enabled) Advance(states_[i], seconds);
}

void Animation::Advance(State& state, float seconds) {
    const float length = state.length(), before = state.time;
    float now = before + seconds * state.speed;
    if (!state.clip().isLooping) {
        now = std::clamp(now, 0.0f, length);
        state.enabled = state.speed >= 0 ? now < length : now > 0;
    }
    // Time and flag are settled before the pose and messages go out, so a receiver that calls Play
    // isn't overruled afterwards. From 1.5 on by 0.2 in a clip of 1.6 s, pose and messages still
    // go up to 1.6 while the stored time is already 0.
    state.time = state.enabled ? now : 0;  // a clip that has ended begins anew the next time
    state.pose_.Apply(now);
    state.pose_.SendEvents(before, now);
}

void Animation::CheckTemplate(FilePlace) {
    for (const State& state : states()) ClipPose::Check(state.clip(), object());
}

}  // namespace Engine
