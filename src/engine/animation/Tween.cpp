/*
 * Moves values over time, alone or in sequences. A started tween is owned by the list `running`,
 * and handles only refer to it. UpdateAll gives the frame's seconds to Advance, which calls Seek;
 * Seek turns the time into a lap and a time within it, and Show writes the value. Append and Join
 * move a tween from the list into a SequenceTween, which then moves it by Seek alone. Ending a
 * tween only sets hasEnded, and UpdateAll frees it after its walk.
 */
#include "engine/animation/Tween.hpp"

#include <algorithm>
#include <memory>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/scene/ComponentLists.hpp"

namespace Engine {

// --- What runs -----------------------------------------------------------------------------------------

class RunningTween : public Tracked {
public:
    explicit RunningTween(float seconds) : duration(std::max(0.0f, seconds)) {}

    float duration, delay = 0;
    int loops = 1;
    LoopType loopType = LoopType::Restart;
    bool isUnscaled = false, isPaused = false, hasEnded = false;
    Callback<> onComplete;
    Ref<const Tracked> owner;
    // Tells a tween that never had an owner from one whose owner is gone, as `owner` is null in
    // both cases.
    bool hasOwner = false;

    // A double, because endless loops give sums too large for a float to count seconds in. A delay
    // of 0.5 and 3 loops of 2 seconds make 6.5.
    double total() const { return delay + double(duration) * loops; }
    bool IsOrphan() const { return hasEnded || (hasOwner && !owner) || HasLostTarget(); }

    void Advance(float seconds) {
        time_ += seconds;
        Seek(time_);
        // A callback inside Seek may have killed the tween, and then onComplete must not be
        // called.
        if (hasEnded || time_ < total()) return;
        hasEnded = true;
        Guard("tween's end", [this] { onComplete(); });
    }

    // Shows the state at a time since the beginning. The tweens in a sequence are moved only by this function.
    void Seek(double time) {
        // Nothing is shown during the first delay. Once the tween has begun, a time within the
        // delay shows the start value, which a sequence running backwards relies on.
        if (IsOrphan() || (time < delay && !hasBegun_)) return;
        if (!std::exchange(hasBegun_, true)) Begin();
        const double played = std::max(0.0, time - delay);
        // With 3 loops of 2 seconds, 5 played seconds are lap 2 and 1 second into it. At 6 the lap
        // is held at 2 and `into` becomes 2, so the exact end is shown and not the start of a
        // fourth lap.
        const int lap = duration > 0 ? int(std::min(played / duration, double(loops - 1))) : loops - 1;
        if (lap > lap_) {
            // Frames rarely hit the end of a lap, so it is shown before the next lap starts: time
            // 0 after a backward lap, otherwise the full duration. In a sequence this also makes
            // the callbacks near the end run.
            Show(IsBackwards(lap_) ? 0 : duration);
            if (loopType == LoopType::Restart) Rewind();
        }
        lap_ = lap;
        const float into = duration > 0 ? float(std::min(played - double(lap) * duration, double(duration))) : 0;
        Show(IsBackwards(lap) ? duration - into : into);
    }

    // Leaves hasBegun_ set, so that Begin doesn't read a new start value. It leaves hasEnded alone
    // too: a tween that has ended stays ended.
    void Restart() {
        time_ = 0;
        lap_ = 0;
        isPaused = false;
        Rewind();
    }

    virtual void StartFrom(const Vector4*) {}
    virtual void SetEase(Ease, const Curve*) {}
    virtual void Kill(const Component& target) { hasEnded |= hasOwner && owner == &target; }

protected:
    virtual bool HasLostTarget() const { return false; }
    virtual void Begin() {}
    virtual void Rewind() {}
    virtual void Show(float time) = 0;  // within one loop

private:
    bool IsBackwards(int lap) const { return loopType == LoopType::Yoyo && lap % 2; }

    double time_ = 0;
    int lap_ = 0;
    bool hasBegun_ = false;
};

namespace {

std::vector<std::unique_ptr<RunningTween>> running;  // null: moved into a sequence

RunningTween* Start(std::unique_ptr<RunningTween> tween) { return running.emplace_back(std::move(tween)).get(); }

class EasedTween : public RunningTween {
public:
    using RunningTween::RunningTween;
    void SetEase(Ease ease, const Curve* curve) override {
        ease_ = ease;
        // The curve is copied, so the caller's may go away. Setting a plain ease drops an earlier
        // curve, which would otherwise win in Eased.
        curve_ = curve ? std::make_unique<Curve>(*curve) : nullptr;
    }

protected:
    float Eased(float time) const {
        // A tween without duration is at its goal at once, and nothing is divided by 0.
        const float share = duration > 0 ? time / duration : 1;
        return curve_ ? curve_->Evaluate(share) : Apply(ease_, share);
    }

private:
    Ease ease_ = Tween::defaultEase;
    std::unique_ptr<Curve> curve_;
};

// Moves up to four numbers of a property. Bit i of parts_ stands for number i, so 1 is the first,
// 8 the fourth and 15 all of them.
class PropertyTween : public EasedTween {
public:
    enum class Way { Straight, ShorterTurn };

    // parts: which of the value's numbers are changed, a bit for each
    PropertyTween(Property target, Vector4 to, float seconds, uint32_t parts = 15, Way way = Way::Straight)
        : EasedTween(seconds), target_(target), to_(to), parts_(parts), way_(way) {}

    void StartFrom(const Vector4* start) override {
        // Without a start, the goal and the present value change places: at 5 with a goal of 8,
        // the tween jumps to 8 and runs back to 5. hasStart_ then keeps Begin from reading another
        // start.
        from_ = start ? *start : to_;
        if (!start) to_ = target_.Get();
        hasStart_ = true;
        Write(from_);
    }

    void Kill(const Component& target) override {
        EasedTween::Kill(target);
        hasEnded |= target_.owner() == &target;
    }

protected:
    bool HasLostTarget() const override { return !target_; }

    void Begin() override {
        if (!hasStart_) from_ = target_.Get();
        // Puts the goal on the nearer side of the start: from 350 to 10 the difference is 20, so
        // the goal becomes 370 and the angle doesn't run back through 180.
        if (way_ == Way::ShorterTurn)
            for (int i = 0; i < 3; ++i) to_[i] = from_[i] + DeltaAngle(from_[i], to_[i]);
    }

    void Show(float time) override { Write(from_ + (to_ - from_) * Eased(time)); }

private:
    void Write(Vector4 value) {
        // The other numbers are read anew at each write, so that LocalMoveX and LocalMoveY can run
        // on the same position together.
        if (parts_ != 15) {
            const Vector4 present = target_.Get();
            for (int i = 0; i < 4; ++i)
                if (!(parts_ >> i & 1)) value[i] = present[i];
        }
        target_.Set(value);
        Component* owner = target_.owner();
        if (owner && owner->classInfo().Uses(Hook::OnAnimated)) ComponentLists::Guarded(*owner, "OnAnimated", [](Component& c) { c.OnAnimated(); });
    }

    Property target_;
    Vector4 from_{0}, to_;
    uint32_t parts_;
    Way way_;
    bool hasStart_ = false;
};

class ValueTween : public EasedTween {
public:
    ValueTween(float from, float to, float seconds, Callback<float> step) : EasedTween(seconds), from_(from), to_(to), step_(std::move(step)) {}

protected:
    void Show(float time) override {
        Guard("tween's step", [&] { step_(from_ + (to_ - from_) * Eased(time)); });
    }

private:
    float from_, to_;
    Callback<float> step_;
};

class SequenceTween : public RunningTween {
public:
    SequenceTween() : RunningTween(0) {}

    void Add(std::unique_ptr<RunningTween> tween, bool joins) {
        const float start = joins ? lastStart_ : duration;
        // Null when the tween has left the list of running ones, for example into another
        // sequence.
        if (!tween) return;
        // Worked out once, so a tween's delay and loops must be set before it is added. Tweens of
        // 0.3 and 0.5 seconds that both start at 0 make a duration of 0.5, where the next appended
        // one begins.
        const float end = start + float(tween->total());
        steps_.push_back({start, end, std::move(tween), {}});
        lastStart_ = start;
        duration = std::max(duration, end);
    }
    void Add(Callback<> call) {
        steps_.push_back({duration, duration, nullptr, std::move(call)});
        lastStart_ = duration;
    }
    void AddInterval(float seconds) {
        // A tween joined after this starts together with the interval, not at its end.
        lastStart_ = duration;
        duration += seconds;
    }

    void Kill(const Component& target) override {
        RunningTween::Kill(target);
        for (const Step& step : steps_)
            if (step.tween) step.tween->Kill(target);
    }

protected:
    // A sequence ends when it had targets and all of them are gone.
    bool HasLostTarget() const override {
        // A step that has played to its end is no orphan, because Seek doesn't set hasEnded there;
        // this lets loops and backward laps play it again. A sequence of only callbacks and
        // intervals has no target to lose.
        const auto hasTween = [](const Step& step) { return step.tween != nullptr; };
        return std::any_of(steps_.begin(), steps_.end(), hasTween) &&
               std::all_of(steps_.begin(), steps_.end(), [](const Step& step) { return !step.tween || step.tween->IsOrphan(); });
    }

    void Rewind() override {
        // Lies before 0, so that the next Show also passes a callback placed at the very start.
        shown_ = -1;
        for (const Step& step : steps_)
            if (step.tween) step.tween->Restart();
    }

    void Show(float time) override {
        const float before = std::exchange(shown_, time);
        // Backwards the steps go in reverse, so that of two steps on one value the earlier writes
        // last. From 1.5 back to 0.5, a step from 1 to 2 is put at its start, then one from 0 to 1
        // at 0.5. Callbacks run only forwards. hasEnded is tested at each step because a callback
        // may kill the sequence.
        if (time >= before)
            for (size_t i = 0; i < steps_.size() && !hasEnded; ++i) ShowStep(i, before, time);
        else
            for (size_t i = steps_.size(); i-- > 0 && !hasEnded;)
                if (steps_[i].tween && steps_[i].start <= before && steps_[i].end >= time) steps_[i].tween->Seek(std::max(0.0f, time - steps_[i].start));
    }

private:
    struct Step {
        float start, end;
        std::unique_ptr<RunningTween> tween;
        Callback<> call;
    };

    void ShowStep(size_t index, float before, float time) {
        const Step& step = steps_[index];
        if (step.start > time || step.end < before) return;
        if (step.tween) {
            step.tween->Seek(std::min(time, step.end) - step.start);
            // Called only by the Show that passes the end: with an end at 1, going from 0.9 to 1.1
            // calls it, going on from 1.1 doesn't. The callback is copied because it may add
            // steps, which can move the list in memory.
            if (step.end <= time && step.end > before && !step.tween->IsOrphan()) Guard("tween's end", [call = step.tween->onComplete] { call(); });
            return;
        }
        if (step.start > before) Guard("sequence's callback", [call = step.call] { call(); });
    }

    std::vector<Step> steps_;
    float lastStart_ = 0;
    float shown_ = -1;
};

}  // namespace

// --- Making them ---------------------------------------------------------------------------------------

Tween::Tween(RunningTween* tween) : tween_(tween) {}

Tween Tween::Change(Property target, Vector4 to, float seconds) { return Tween(Start(std::make_unique<PropertyTween>(target, to, seconds))); }

namespace {

std::unique_ptr<RunningTween> ChangeParts(Property target, float to, float seconds, uint32_t parts) {
    // The goal fills all four numbers, and the mask picks those that are written.
    return std::make_unique<PropertyTween>(target, Vector4(to), seconds, parts);
}

}  // namespace

Tween Tween::Move(Transform& target, Vector3 to, float seconds) { return Change(Property::Position(target), Vector4(to, 0), seconds); }
Tween Tween::LocalMove(Transform& target, Vector3 to, float seconds) { return Change(Property::LocalPosition(target), Vector4(to, 0), seconds); }
Tween Tween::LocalMoveX(Transform& target, float to, float seconds) { return Tween(Start(ChangeParts(Property::LocalPosition(target), to, seconds, 1))); }
Tween Tween::LocalMoveY(Transform& target, float to, float seconds) { return Tween(Start(ChangeParts(Property::LocalPosition(target), to, seconds, 2))); }
Tween Tween::Scale(Transform& target, Vector3 to, float seconds) { return Change(Property::Scale(target), Vector4(to, 0), seconds); }
Tween Tween::ScaleX(Transform& target, float to, float seconds) { return Tween(Start(ChangeParts(Property::Scale(target), to, seconds, 1))); }
Tween Tween::RotateThrough(Transform& target, Vector3 to, float seconds) { return Change(Property::Angles(target), Vector4(to, 0), seconds); }

Tween Tween::Rotate(Transform& target, Vector3 to, float seconds) {
    return Tween(Start(std::make_unique<PropertyTween>(Property::Angles(target), Vector4(to, 0), seconds, 15, PropertyTween::Way::ShorterTurn)));
}

Tween Tween::Fade(Component& target, float to, float seconds) {
    const Property color = Property::Of(target, "color"), alpha = Property::Of(target, "alpha");
    // A colour of four numbers comes before an alpha, and bit 8 leaves its first three alone. With
    // neither, the caller gets an empty handle, whose settings do nothing.
    if (color.count() == 4) return Tween(Start(ChangeParts(color, to, seconds, 8)));
    if (alpha.count() == 1) return Change(alpha, Vector4(to), seconds);
    Log::Error(Format("tween: {0} has no colour and no alpha", target.classInfo().name));
    return {};
}

Tween Tween::Value(float from, float to, float seconds, Callback<float> step) { return Tween(Start(std::make_unique<ValueTween>(from, to, seconds, std::move(step)))); }

// The tween only measures the time. As the call is its onComplete, Kill cancels it and another
// OnComplete replaces it.
Tween Tween::Call(float seconds, Callback<> call) { return Value(0, 1, seconds, {}).OnComplete(std::move(call)); }

// --- Settings --------------------------------------------------------------------------------------------

Tween& Tween::From() {
    if (tween_) tween_->StartFrom(nullptr);
    return *this;
}

Tween& Tween::From(Vector4 start) {
    if (tween_) tween_->StartFrom(&start);
    return *this;
}

Tween& Tween::SetEase(Ease ease) {
    if (tween_) tween_->SetEase(ease, nullptr);
    return *this;
}

Tween& Tween::SetEase(const Curve& curve) {
    if (tween_) tween_->SetEase(defaultEase, &curve);
    return *this;
}

Tween& Tween::SetDelay(float seconds) {
    if (tween_) tween_->delay = seconds;
    return *this;
}

Tween& Tween::SetLoops(int count, LoopType type) {
    if (!tween_) return *this;
    // A count of -1 gives endless, and 0 gives 1, so there is at least one lap.
    tween_->loops = count < 0 ? endless : std::max(count, 1);
    tween_->loopType = type;
    return *this;
}

Tween& Tween::SetUnscaled(bool unscaled) {
    if (tween_) tween_->isUnscaled = unscaled;
    return *this;
}

Tween& Tween::SetOwner(const Tracked& owner) {
    if (!tween_) return *this;
    tween_->owner = &owner;
    tween_->hasOwner = true;
    return *this;
}

Tween& Tween::OnComplete(Callback<> call) {
    if (tween_) tween_->onComplete = std::move(call);
    return *this;
}

// --- Afterwards --------------------------------------------------------------------------------------------

bool Tween::isAlive() const { return tween_ && !tween_->IsOrphan(); }
bool Tween::isPlaying() const { return isAlive() && !tween_->isPaused; }

void Tween::Pause() {
    if (tween_) tween_->isPaused = true;
}

void Tween::Play() {
    if (tween_) tween_->isPaused = false;
}

void Tween::Restart() {
    if (tween_) tween_->Restart();
}

void Tween::Kill() {
    // Only marked, since the call may come from the tween's own callback; it is freed later.
    if (tween_) tween_->hasEnded = true;
}

void Tween::KillAll(const Component& target) {
    for (const std::unique_ptr<RunningTween>& tween : running)
        if (tween) tween->Kill(target);
}

void Tween::KillAll(const SceneObject& target) {
    for (const Component* component : target.components()) KillAll(*component);
}

void Tween::KillAll() {
    for (const std::unique_ptr<RunningTween>& tween : running)
        if (tween) tween->hasEnded = true;
}

void Tween::UpdateAll() {
    // Tweens started by callbacks lie beyond count and first move in the next frame.
    for (size_t i = 0, count = running.size(); i < count; ++i) {
        RunningTween* tween = running[i].get();  // the list may grow meanwhile, but the tween stays where it is
        if (tween && !tween->isPaused && !tween->IsOrphan()) tween->Advance(tween->isUnscaled ? Time::unscaledDeltaTime() : Time::deltaTime());
    }
    std::vector<std::unique_ptr<RunningTween>> ended;  // freed after the walk: what their callbacks hold may start or end others
    for (std::unique_ptr<RunningTween>& tween : running)
        if (tween && tween->IsOrphan()) ended.push_back(std::move(tween));
    // Removes the places emptied just now and those that Take left behind.
    std::erase(running, nullptr);
}

// --- Sequences -----------------------------------------------------------------------------------------------

namespace {

// Takes a tween out of the list of running ones: from now on its sequence moves it.
std::unique_ptr<RunningTween> Take(const RunningTween* tween) {
    // The place stays in the list as null, so that indices still hold if UpdateAll is in the
    // middle of its walk.
    for (std::unique_ptr<RunningTween>& known : running)
        if (known.get() == tween) return std::move(known);
    return nullptr;
}

}  // namespace

// The sequence is a running tween from here on. While empty its total is 0, so without a delay or
// pause the next UpdateAll ends it: steps belong in before that.
Sequence::Sequence() : Tween(Start(std::make_unique<SequenceTween>())) {}

Sequence& Sequence::Append(const Tween& tween) {
    // The cast relies on the constructor above, which gives a Sequence its SequenceTween.
    if (tween_ && tween.tween_) static_cast<SequenceTween&>(*tween_).Add(Take(tween.tween_.get()), false);
    return *this;
}

Sequence& Sequence::Join(const Tween& tween) {
    if (tween_ && tween.tween_) static_cast<SequenceTween&>(*tween_).Add(Take(tween.tween_.get()), true);
    return *this;
}

Sequence& Sequence::AppendInterval(float seconds) {
    if (tween_) static_cast<SequenceTween&>(*tween_).AddInterval(seconds);
    return *this;
}

Sequence& Sequence::AppendCallback(Callback<> call) {
    if (tween_) static_cast<SequenceTween&>(*tween_).Add(std::move(call));
    return *this;
}

}  // namespace Engine
