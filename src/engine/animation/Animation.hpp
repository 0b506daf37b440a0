// Plays clips on its object and the objects below. A clip's name is the last part of its path: Play("MantisEnter").
// Only one clip plays at a time. Poses are written after all updates of the frame, and a clip's messages go to the nearest
// component, on this object or above it, that takes them.
#pragma once
#include <deque>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/ClipPose.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class Animation : public Component {
public:
    // One clip as this component plays it.
    class State {
    public:
        State(std::string name, std::shared_ptr<const Clip> clip, SceneObject& object) : name_(std::move(name)), pose_(std::move(clip), object) {}

        float time = 0;
        float speed = 1;       // -1 plays backwards, from wherever the time stands
        bool enabled = false;  // whether the clip is playing

        const std::string& name() const { return name_; }
        const Clip& clip() const { return pose_.clip(); }
        float length() const { return clip().length; }
        void SetNormalizedTime(float share) { time = share * length(); }

    private:
        friend class Animation;
        std::string name_;
        ClipPose pose_;
    };

    std::shared_ptr<const Clip> clip;  // what Play() plays
    bool playAutomatically = false;    // whenever the object becomes active
    bool unscaledTime = false;         // goes on while the game is paused
    FIELDS(clip, clips, playAutomatically, unscaledTime)
    OPTIONAL(clip)

    void Play();                       // does nothing without a default clip
    bool Play(std::string_view name);  // stops the other clips; a clip that plays already goes on; false, and logged, if there is no such clip
    void Stop();                       // all clips; the objects keep their pose
    void Rewind();                     // all clips to their beginning, whether they play or not
    void ResetPose();                  // stops, and writes the first pose of every clip now
    void Sample();                     // writes the pose of the playing clips now
    bool isPlaying() const;            // false once a clip has ended
    bool isPlaying(std::string_view name) const;

    State* Find(std::string_view name);
    std::deque<State>& states();                                               // in the order in which they were set up
    State& AddClip(std::shared_ptr<const Clip> added, std::string name = {});  // another clip of that name is replaced

    static void UpdateAll();  // called by the frame loop

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override { states(); }
    void OnEnable() override;
    void OnDisable() override;
    void CheckTemplate(FilePlace) override;

private:
    void Advance(float seconds);
    void Advance(State& state, float seconds);

    std::vector<std::shared_ptr<const Clip>> clips;
    std::deque<State> states_;  // a deque, because Find gives out pointers into it
    bool isSetUp_ = false;
};

}  // namespace Engine
