// Connects a clip's tracks with the fields that they change. Animation and StateMachine play clips with it.
#pragma once
#include <memory>
#include <vector>

#include "engine/animation/Clip.hpp"
#include "engine/animation/Property.hpp"

namespace Engine {

class ClipPose {
public:
    ClipPose(std::shared_ptr<const Clip> clip, SceneObject& object);

    const Clip& clip() const { return *clip_; }
    std::vector<Vector4> Read() const;  // the present values, one a track
    // Writes the clip's values at a time, which may lie beyond the length of a clip that loops. A share below 1 mixes them with
    // the values in `before`, which come from Read.
    void Apply(float time, float share = 1, const std::vector<Vector4>& before = {}) const;
    // Sends the clip's messages between two times, also when it plays backwards.
    void SendEvents(float from, float to) const;

    static void Check(const Clip& clip, SceneObject& object);  // reports tracks and messages that would reach nothing

private:
    static void SendEvents(const Clip& clip, const Ref<SceneObject>& object, float from, float to);

    std::shared_ptr<const Clip> clip_;
    Ref<SceneObject> object_;
    std::vector<Property> targets_;          // one a track
    std::vector<Ref<Component>> listeners_;  // their OnAnimated is called when the clip has written their fields
};

}  // namespace Engine
