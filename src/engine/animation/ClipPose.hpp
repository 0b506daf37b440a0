// A clip's values bound to the objects that they drive, for whoever plays it.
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
    // Writes the clip's values at a time, which goes on beyond the length of one that loops. With a share below 1 they are mixed with those that Read gave before.
    void Apply(float time, float share = 1, const std::vector<Vector4>& before = {}) const;
    // Sends the messages that lie between two times; backwards too.
    void SendEvents(float from, float to) const;

    static void Check(const Clip& clip, SceneObject& object);  // reports what the clip drives or sends in vain

private:
    static void SendEvents(const Clip& clip, const Ref<SceneObject>& object, float from, float to);

    std::shared_ptr<const Clip> clip_;
    Ref<SceneObject> object_;
    std::vector<Property> targets_;          // one a track
    std::vector<Ref<Component>> listeners_;  // told when the clip has written their fields
};

}  // namespace Engine
