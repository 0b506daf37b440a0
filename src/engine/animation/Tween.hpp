// Values that run to a goal by themselves:
//   Tween::Scale(box, 1.2f, 0.3f).SetEase(Ease::OutBack).OnComplete(this, &Box::Open);
//   Sequence().Append(Tween::Fade(text, 1, 0.2f)).AppendInterval(1).Append(Tween::Fade(text, 0, 0.4f));
// They run in the game's time, also on inactive objects, and end without a word when their target is destroyed.
// What is returned is a handle: copy it, keep it to stop the tween, or drop it. Once the tween has ended it does nothing.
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
    static Tween Fade(Component& target, float to, float seconds);             // the alpha of its colour, or of a group
    static Tween Change(Property target, Vector4 to, float seconds);
    static Tween Value(float from, float to, float seconds, Callback<float> step);
    static Tween Call(float seconds, Callback<> call);  // later

    // --- How ----------------------------------------------------------------------------------------------
    // Begins at a given value and ends at the given one; without a value it runs from the given one back to the present one.
    // The start is applied at once, also when there is a delay.
    Tween& From();
    Tween& From(Vector3 start) { return From(Vector4(start, 0)); }
    Tween& From(float start) { return From(Vector4(start)); }
    Tween& From(Vector4 start);

    Tween& SetEase(Ease ease);
    Tween& SetEase(const Curve& curve);  // of the way, over the time: both from 0 to 1
    Tween& SetDelay(float seconds);
    Tween& SetLoops(int count, LoopType type = LoopType::Restart);
    Tween& SetUnscaled(bool unscaled = true);  // goes on while the game is paused
    Tween& SetOwner(const Tracked& owner);     // ends with it, like with its target; for values and sequences
    Tween& OnComplete(Callback<> call);        // not when it is killed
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

    static void KillAll(const Component& target);  // all that change this component, or are owned by it
    static void KillAll(const SceneObject& target);
    static void KillAll();
    static void UpdateAll();  // called by the frame loop

protected:
    friend class Sequence;
    explicit Tween(RunningTween* tween);
    Ref<RunningTween> tween_;
};

// Tweens one after the other. Everything set on it counts for the whole.
class Sequence : public Tween {
public:
    Sequence();
    Sequence& Append(const Tween& tween);  // after all that is there; it belongs to the sequence from now on
    Sequence& Join(const Tween& tween);    // together with what was appended last
    Sequence& AppendInterval(float seconds);
    Sequence& AppendCallback(Callback<> call);
};

}  // namespace Engine
