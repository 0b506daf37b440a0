// Tweens move a value to a goal over some time:
//   Tween::Scale(box, 1.2f, 0.3f).SetEase(Ease::OutBack).OnComplete(this, &Box::Open);
//   Sequence().Append(Tween::Fade(text, 1, 0.2f)).AppendInterval(1).Append(Tween::Fade(text, 0, 0.4f));
// They run in the game's time, also on inactive objects, and end silently when their target is destroyed.
// A Tween is only a handle: keep it to stop the running tween, or drop it. Once the tween has ended, the handle does nothing.
#pragma once
#include "engine/animation/Curve.hpp"
#include "engine/animation/Ease.hpp"
#include "engine/animation/Property.hpp"
#include "engine/core/Callback.hpp"
#include "engine/core/Ref.hpp"

namespace Engine {

class RunningTween;

enum class LoopType : int32_t { Restart, Yoyo };  // Yoyo runs back and forth; each way is a loop

class Tween {
public:
    static constexpr Ease defaultEase = Ease::OutQuad;
    static constexpr int endless = INT32_MAX;

    Tween() = default;

    // --- What to change, to which value, in how many seconds --------------------------------------------
    // The start value is read when the tween begins, after its delay.
    static Tween Move(Transform& target, Vector3 to, float seconds);
    static Tween LocalMove(Transform& target, Vector3 to, float seconds);
    static Tween LocalMoveX(Transform& target, float to, float seconds);
    static Tween LocalMoveY(Transform& target, float to, float seconds);
    static Tween Scale(Transform& target, Vector3 to, float seconds);
    static Tween Scale(Transform& target, float to, float seconds) { return Scale(target, Vector3(to), seconds); }
    static Tween ScaleX(Transform& target, float to, float seconds);
    static Tween Rotate(Transform& target, Vector3 to, float seconds);         // local angles, the shorter way
    static Tween RotateThrough(Transform& target, Vector3 to, float seconds);  // number by number: 720 turns twice
    static Tween Fade(Component& target, float to, float seconds);             // the alpha of the target's colour, or of a CanvasGroup
    static Tween Change(Property target, Vector4 to, float seconds);
    static Tween Value(float from, float to, float seconds, Callback<float> step);
    static Tween Call(float seconds, Callback<> call);  // after this time

    // --- How ----------------------------------------------------------------------------------------------
    // From(start) runs from `start` to the tween's goal; From() runs from the goal back to the present value.
    // The start value is written at once, also when there is a delay.
    Tween& From();
    Tween& From(Vector3 start) { return From(Vector4(start, 0)); }
    Tween& From(float start) { return From(Vector4(start)); }
    Tween& From(Vector4 start);

    Tween& SetEase(Ease ease);
    Tween& SetEase(const Curve& curve);  // the share of the way over the share of the time, both from 0 to 1
    Tween& SetDelay(float seconds);
    Tween& SetLoops(int count, LoopType type = LoopType::Restart);
    Tween& SetUnscaled(bool unscaled = true);  // goes on while the game is paused
    Tween& SetOwner(const Tracked& owner);     // the tween ends when the owner is destroyed; for values and sequences, which have no target
    Tween& OnComplete(Callback<> call);        // not called when the tween is killed
    template <class T, class C>
    Tween& OnComplete(T* object, void (C::*function)()) {
        return OnComplete(Callback<>(object, function));
    }

    // --- Afterwards ------------------------------------------------------------------------------------------
    bool isAlive() const;
    bool isPlaying() const;
    void Pause();
    void Play();
    void Restart();  // from its first start value, with its delay
    void Kill();     // the value stays where it is

    static void KillAll(const Component& target);  // all tweens that change this component or are owned by it
    static void KillAll(const SceneObject& target);
    static void KillAll();
    static void UpdateAll();  // called by the frame loop

protected:
    friend class Sequence;
    explicit Tween(RunningTween* tween);
    Ref<RunningTween> tween_;
};

// Runs tweens one after the other. Its settings, such as delay and loops, count for the whole; SetEase does nothing here.
class Sequence : public Tween {
public:
    Sequence();
    Sequence& Append(const Tween& tween);  // after everything added so far; from now on the sequence runs this tween
    Sequence& Join(const Tween& tween);    // together with what was appended last
    Sequence& AppendInterval(float seconds);
    Sequence& AppendCallback(Callback<> call);
};

}  // namespace Engine
