// One frame, from the clock to the routines that wait for its end.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AssetFolder.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/animation/Tween.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/physics/Collider.hpp"
#include "engine/physics/Layers.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/LayoutGroup.hpp"

namespace {

using namespace Engine;

// Writes down a word for each call it gets, so the order in a frame can be read from seen.
class Witness : public Component {
public:
    void Start() override { Note("start"); }
    void PhysicsStep() override { Note("physics"); }
    void Update() override { Note("update"); }
    void OnAnimated() override { Note("animated"); }
    void Hear() { Note("message"); }
    void LateUpdate() override { Note("late"); }
    void OnTriggerEnter(Collider&) override { Note("trigger"); }

    Routine Wait() {
        for (;;) {
            co_await NextFrame();
            Note("routine");
            co_await EndOfFrame();
            // The second child moves right of the first only when the layout has run, so this word
            // also tells whether the frame's end comes after it.
            Note(row && row->child(1).localPosition().x > 0 ? "end" : "end before the layout");
        }
    }
    void Note(const std::string& what) { seen.push_back(what); }

    float power = 0;
    FIELDS(power)
    MESSAGES(Hear)
    std::vector<std::string> seen;
    Ref<Transform> row;
};
COMPONENT(Witness, Component)

TEST(Frame, RunsInOrder) {
    AssetFolder assets;
    // The event at 0 calls Hear in the first frame only; with a length of 9 the clip still runs in
    // the second.
    assets.Write("clips/Beat.jsonc", R"({ "length": 9, "tracks": { "Witness.power": [[0, 1]] }, "events": [[0, "Hear"]] })");
    Layers::Clear();
    Layers::Define(1, "Wall");
    Layers::LetMeet(1, 1);

    SceneObject& object = SceneObject::Create("witness");
    Witness& witness = object.Add<Witness>();
    object.layer = 1;
    object.Add<SphereCollider>();
    SceneObject& wall = SceneObject::Create("wall");
    wall.layer = 1;
    // Both spheres lie at the origin in layer 1, which meets itself, so they touch in the first
    // frame.
    wall.Add<SphereCollider>();
    object.Add<Animation>().AddClip(Clip::Load("Beat"));
    object.Get<Animation>()->Play("Beat");
    witness.StartRoutine(witness.Wait());
    Tween::Value(0, 1, 9, [&](float) { witness.Note("tween"); });

    Transform& canvas = SceneObject::CreateRect("canvas").transform();
    canvas.object().Add<Canvas>();
    witness.row = &SceneObject::CreateRect("row", &canvas).transform();
    witness.row->object().Add<HorizontalLayoutGroup>();
    for (const char* name : {"1", "2"}) SceneObject::CreateRect(name, witness.row.get());

    FrameLoop::Step();
    EXPECT_THAT(witness.seen, testing::ElementsAre("start", "physics", "update", "routine", "tween", "animated", "message", "late", "trigger", "end"));
    witness.seen.clear();
    Time::SetTimeScale(0);
    FrameLoop::Step();
    // At time scale 0 the physics step is left out, while updates, routines, tweens and animation
    // are still called. Start, the clip's event and the trigger came once, in the first frame.
    EXPECT_THAT(witness.seen, testing::ElementsAre("update", "routine", "tween", "animated", "late", "end"));
    Time::SetTimeScale(1);
    // Goes first, since the tween's function holds a reference to witness, which UnloadAll takes
    // away.
    Tween::KillAll();
    Scene::UnloadAll();
    Layers::Clear();
    Assets::OnForget().Invoke();
}

}  // namespace
