/*
 * Plays clips written as JSON on a small prefab and checks, after a counted number of 0.05 s
 * frames, what they wrote to transforms, rectangles and component fields and which messages they
 * sent. The usual path is to write clip and prefab into the asset folder, forget the loaded
 * templates, clone the prefab, call Play and let frames pass. Puppet is both the target of the
 * tracks and the receiver of the messages, and it records what reaches it. Mistakes in a clip show
 * up only in the captured log, so tests of good clips end by checking that it is empty. Templates,
 * scene and time scale are shared by all tests, and the fixture puts them back.
 */
#include "PassTime.hpp"
#include "engine/animation/Animation.hpp"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AssetFolder.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/RectTransform.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"

namespace {

using namespace Engine;
using testing::HasSubstr;

// A struct inside a component, so that a track can name a field one level deeper, as in
// Puppet.dial.y.
struct Dial {
    float x = 0, y = 0;
    FIELDS(x, y)
};

ENUM(Mood, Calm, Angry)

class Puppet : public Component {
public:
    // Counts calls, which shows that several tracks on one component lead to a single call in a
    // frame.
    void OnAnimated() override { ++written; }
    void Cheer() { heard += "cheer "; }
    void Say(std::string text) { heard += text + ' '; }
    // Destroys the object whose clip is just sending this message.
    void Leave() { Destroy(&object()); }
    void Break() { throw std::runtime_error("a string snapped"); }

    float height = 0;
    int steps = 0;
    bool isOpen = false;
    Color color;
    Dial dial;
    Mood mood = Mood::Calm;
    std::string face;
    // Tracks find fields by the names listed here. The two records, written and heard, are not
    // among them.
    FIELDS(height, steps, isOpen, color, dial, mood, face)
    MESSAGES(Cheer, Say, Leave, Break)
    int written = 0;
    std::string heard;
};
COMPONENT(Puppet, Component)

class AnimationTest : public testing::Test {
protected:
    // Templates outlive a test, while the asset folder they were read from does not.
    AnimationTest() { Template::Forget(); }
    ~AnimationTest() override {
        Time::SetTimeScale(1);
        Scene::UnloadAll();
        Template::Forget();
    }

    // A puppet with an arm, and one clip "Wave" of one second.
    Animation& MakePuppet(const std::string& clip, const std::string& more = "") {
        assets.Write("clips/puppet/Wave.jsonc", clip);
        // The text in more lands inside the Animation's braces, right after the clip's name, so it
        // has to begin with a comma.
        assets.Write("prefabs/Puppet.jsonc", R"({ "Puppet": {}, "/Arm": { "Puppet": {} }, "Animation": { "clip": "puppet/Wave")" + more + "} }");
        // A test may call this repeatedly with new text under the same names, so the template
        // loaded before must go first.
        Template::Forget();
        puppet = &Clone(*Template::Find<Puppet>("Puppet"));
        arm = puppet->transform().Find("Arm")->Get<Puppet>();
        return *puppet->Get<Animation>();
    }
    // Twenty frames make one second. Tests that want a clip of one second to be over pass 21, so
    // that rounding cannot leave it just short of its end.
    static void PassFrames(int frames) { ::PassFrames(frames, 0.05); }

    AssetFolder assets;
    LogCapture log;
    // A Ref turns false once its component is destroyed, which a test can check where a plain
    // pointer would dangle.
    Ref<Puppet> puppet, arm;
};

TEST_F(AnimationTest, WritesPlacesAndFields) {
    Animation& animation = MakePuppet(R"({ "length": 1, "tracks": {
        "pos": [[0, [0, 0, 0]], [1, [10, 0, 20]]], "scale": [[0, 1], [1, 3]], "rotate": [[0, [0, 0, 0]], [1, [0, 90, 0]]],
        "/Arm.active": [[0, false], [0.5, true]],
        "/Arm.Puppet.height": [[0, 0], [0.5, 1, "InQuad"], [1, 0]],
        "Puppet.steps": [[0, 0], [1, 10]], "Puppet.isOpen": [[0, false], [0.7, true]], "Puppet.color": [[0, "#000000"], [1, "#ffffff"]],
        "Puppet.dial.y": [[0, 5]], "Puppet.mood": [[0, "Calm"], [0.5, "Angry"]], "Puppet.face": [[0, "sad"], [0.9, "glad"]] } })");
    EXPECT_FALSE(animation.isPlaying());
    animation.Play();
    // A quarter of the way: z is 20 * 0.25 = 5, the scale 1 + 2 * 0.25 = 1.5 and the yaw 90 * 0.25
    // = 22.5.
    PassFrames(5);
    EXPECT_NEAR(puppet->transform().localPosition().z, 5, 0.001f);
    EXPECT_NEAR(puppet->transform().localScale().y, 1.5f, 0.001f);
    EXPECT_NEAR(puppet->transform().localEuler().y, 22.5f, 0.01f);
    // The arm is switched off by its own track, yet its height below is still written.
    EXPECT_FALSE(arm->object().activeSelf());
    // An ease shapes the way to the key that names it. At 0.25 s of 0.5 s InQuad gives 0.5 * 0.5 =
    // 0.25.
    EXPECT_NEAR(arm->height, 0.25f, 0.001f);
    // Whole numbers are blended and then cut: 2.5 becomes 2.
    EXPECT_EQ(puppet->steps, 2);
    EXPECT_FALSE(puppet->isOpen);
    EXPECT_NEAR(puppet->color.g, 0.25f, 0.001f);
    EXPECT_EQ(puppet->dial.y, 5);
    EXPECT_EQ(puppet->mood, Mood::Calm);
    EXPECT_EQ(puppet->written, 5);  // once a frame
    // Now at 0.75 s. Switches, enums and texts do not blend but change at their key, so the one at
    // 0.7 has come and the face at 0.9 has not.
    PassFrames(10);
    EXPECT_TRUE(arm->object().activeSelf());
    EXPECT_TRUE(puppet->isOpen);
    EXPECT_EQ(puppet->mood, Mood::Angry);
    EXPECT_EQ(puppet->face, "sad");
    EXPECT_TRUE(animation.isPlaying());
    PassFrames(6);
    EXPECT_FALSE(animation.isPlaying());
    EXPECT_EQ(puppet->transform().localPosition(), Vector3(10, 0, 20));
    EXPECT_EQ(puppet->face, "glad");
    EXPECT_EQ(log.errors(), "");
}

TEST_F(AnimationTest, RectanglesMoveFromWhereTheyHang) {
    assets.Write("clips/Slide.jsonc",
                 R"({ "length": 1, "tracks": { "/Bar.pos": [[0, [-600, 0]], [1, [0, 0]]], "/Bar.size": [[0, [0, 10]], [1, [200, 10]]], "/Back.pos": [[0, [0, 40]]] } })");
    assets.Write("prefabs/Panel.jsonc", R"({ "size": 400, "Animation": { "clip": "Slide", "playAutomatically": true },
        "/Bar": { "at": "top", "size": [100, 10] }, "/Back": { "at": "fill", "margin": [100, 0, 0, 0] } })");
    SceneObject& panel = Clone(*Template::Find("Panel"));
    const RectTransform &bar = *panel.child(0).transform().asRect(), &back = *panel.child(1).transform().asRect();
    PassFrames(10);
    // Half way from -600 to 0. The track's place is an offset from where the layout hangs the
    // rectangle.
    EXPECT_NEAR(bar.anchoredPosition().x, -300, 0.1f);
    // The track says 0, measured from the top edge, which lies 200 above the middle of a panel 400
    // high.
    EXPECT_EQ(bar.localPosition().y, 200);
    EXPECT_NEAR(bar.size().x, 100, 0.1f);
    EXPECT_EQ(back.size(), Vector2(300, 400));
    // With 100 kept free on the left the rectangle is 300 wide and its middle lies at x = 50; the
    // track adds 40 to y.
    EXPECT_EQ(back.localPosition(), Vector3(50, 40, 0));
    EXPECT_EQ(log.errors(), "");
}

TEST_F(AnimationTest, PlaysBackwardsStopsAndBeginsAnew) {
    Animation& animation = MakePuppet(R"({ "length": 1, "tracks": { "Puppet.height": [[0, 0], [1, 1]] } })");
    Animation::State& state = *animation.Find("Wave");
    animation.Play();
    PassFrames(4);
    animation.Play("Wave");  // goes on
    PassFrames(1);
    EXPECT_NEAR(puppet->height, 0.25f, 0.001f);
    // A speed of 0 holds the clip without ending it, so the next speed goes on from 0.25 s.
    state.speed = 0;
    PassFrames(3);
    EXPECT_NEAR(puppet->height, 0.25f, 0.001f);
    state.speed = -1;
    PassFrames(2);
    EXPECT_NEAR(puppet->height, 0.15f, 0.001f);
    // Only 0.15 s are left on the way back, so the clip stops at 0 and does not go below it.
    PassFrames(4);
    EXPECT_EQ(puppet->height, 0);
    EXPECT_FALSE(animation.isPlaying());
    animation.Play();  // from the end, as it runs backwards
    PassFrames(2);
    EXPECT_NEAR(puppet->height, 0.9f, 0.001f);
    // Stop leaves the last written value in place, but the next Play begins anew: one frame later
    // the height is 0.05.
    animation.Stop();
    PassFrames(2);
    EXPECT_NEAR(puppet->height, 0.9f, 0.001f);
    state.speed = 1;
    animation.Play();
    PassFrames(1);
    EXPECT_NEAR(puppet->height, 0.05f, 0.001f);
    EXPECT_FALSE(animation.Play("Bow"));
    EXPECT_THAT(log.errors(), HasSubstr("has no clip \"Bow\""));
}

TEST_F(AnimationTest, TakesAPoseAtOnce) {
    Animation& animation = MakePuppet(R"({ "length": 2, "tracks": { "Puppet.height": [[0, 3], [2, 8]] } })");
    for (const float end : {1.0f, 0.0f}) {
        for (Animation::State& state : animation.states()) {
            animation.Play(state.name());
            // The time is a share of the length, so 1 means 2 s here. Sample then writes the pose
            // without a frame passing.
            state.SetNormalizedTime(end);
            animation.Sample();
            EXPECT_EQ(puppet->height, end ? 8 : 3);
            // A disabled state no longer counts as playing and writes nothing, so the pose
            // survives the next frame.
            state.enabled = false;
        }
        PassFrames(1);
        EXPECT_FALSE(animation.isPlaying());
        EXPECT_EQ(puppet->height, end ? 8 : 3);
    }
}

TEST_F(AnimationTest, OneClipStopsTheOthersAndMoreCanBeAdded) {
    assets.Write("clips/puppet/Bow.jsonc", R"({ "length": 1, "loop": true, "tracks": { "Puppet.dial.x": [[0, 0], [1, 1]] } })");
    assets.Write("clips/Jump.jsonc", R"({ "length": 1, "tracks": { "Puppet.steps": [[0, 4]] } })");
    Animation& animation = MakePuppet(R"({ "length": 1, "tracks": { "Puppet.height": [[0, 1]] } })", R"(, "clips": ["puppet/Bow"])");
    animation.Play();
    animation.Play("Bow");
    PassFrames(25);
    // Wave would write 1 in its very first frame, so 0 shows that Bow stopped it before that.
    EXPECT_EQ(puppet->height, 0);
    EXPECT_NEAR(puppet->dial.x, 0.25f, 0.001f);  // it loops
    EXPECT_TRUE(animation.isPlaying("Bow"));
    // The clip is played by the name given here, not by that of its file.
    animation.AddClip(Clip::Load("Jump"), "Leap");
    EXPECT_TRUE(animation.Play("Leap"));
    PassFrames(1);
    EXPECT_EQ(puppet->steps, 4);
    EXPECT_EQ(animation.states().size(), 3u);
}

TEST_F(AnimationTest, StandsStillWithTheGameUnlessItIsAskedNotTo) {
    Animation& animation = MakePuppet(R"({ "length": 1, "tracks": { "Puppet.height": [[0, 0], [1, 1]] } })", R"(, "playAutomatically": true)");
    Time::SetTimeScale(0);
    PassFrames(2);
    EXPECT_EQ(puppet->height, 0);
    animation.unscaledTime = true;
    // The frames spent at time scale 0 are not made up for: two frames give 0.1.
    PassFrames(2);
    EXPECT_NEAR(puppet->height, 0.1f, 0.001f);
}

TEST_F(AnimationTest, SendsMessagesToTheNearestWhoReceivesThem) {
    // The events are not listed in order of time, but they are sent in that order. An argument
    // that is an object reaches Say as compact JSON text.
    Animation& animation = MakePuppet(R"({ "length": 1, "events": [[0.5, "Say", { "loud": true, "times": 2 }], [0, "Cheer"], [0.5, "Break"], [1, "Say", "bye"]] })");
    animation.Play();
    PassFrames(1);
    EXPECT_EQ(puppet->heard, "cheer ");
    PassFrames(10);
    EXPECT_EQ(puppet->heard, R"(cheer {"loud":true,"times":2} )");
    // The exception is logged and the clip goes on, as the message at 1 s still arrives.
    EXPECT_THAT(log.errors(), HasSubstr("a string snapped"));
    PassFrames(10);
    EXPECT_EQ(puppet->heard, R"(cheer {"loud":true,"times":2} bye )");
    puppet->heard.clear();
    animation.Find("Wave")->speed = -1;
    // Backwards the clip begins at its end, so the messages come in reverse, the one at 1 s first.
    animation.Play();
    PassFrames(21);
    EXPECT_EQ(puppet->heard, R"(bye {"loud":true,"times":2} cheer )");
}

TEST_F(AnimationTest, MessagesOfALoopComeOnceARound) {
    Animation& animation = MakePuppet(R"({ "length": 0.5, "loop": true, "events": [[0, "Say", "a"], [0.3, "Say", "b"], [0.5, "Say", "c"]] })");
    animation.Play();
    // 1.25 s are two rounds and a half. The end of one round and the start of the next fall
    // together, and c comes before a. The third b would be due at 1.3 s.
    PassFrames(25);
    EXPECT_EQ(puppet->heard, "a b c a b c a ");
}

TEST_F(AnimationTest, AMessageMayDestroyTheObject) {
    // Both messages are due at 0.1 s, so the object is destroyed while another message and the
    // rest of the track are still to come. None of that may log an error.
    MakePuppet(R"({ "length": 1, "events": [[0.1, "Leave"], [0.1, "Cheer"]], "tracks": { "Puppet.height": [[0, 0], [1, 1]] } })").Play();
    PassFrames(5);
    EXPECT_FALSE(puppet);
    EXPECT_EQ(log.errors(), "");
}

TEST_F(AnimationTest, TellsWhatAClipGetsWrong) {
    struct Case {
        const char* clip;
        const char* message;
    };
    for (const auto& [clip, message] : std::initializer_list<Case>{
             {R"({ "tracks": {} })", "a clip needs a \"length\""},
             {R"({ "length": 1, "trakcs": {} })", "unknown \"trakcs\"; did you mean tracks?"},
             {R"({ "length": 1, "tracks": { "scale": [[0, 1], [2, 3]] } })", "\"scale\" goes on to 2 s, the clip ends at 1 s"},
             {R"({ "length": 1, "tracks": { "scale": [[0.5, 1], [0.2, 3]] } })", "\"scale\": times must rise"},
             {R"({ "length": 1, "tracks": { "scale": [[0, 1], [1, "#ff0000"]] } })", "\"scale\": all values must be of one kind"},
             {R"({ "length": 1, "tracks": { "scale": [[0, 1], [1, 3, "OutQad"]] } })", "\"OutQad\" is no ease; did you mean OutQuad?"},
             {R"({ "length": 1, "tracks": { "scale": [5] } })", "\"scale\": expected [time, value] or [time, value, ease], found 5"},
             {R"({ "length": 1, "tracks": { "scall": [[0, 1]] } })",
              "\"scall\": expected Component.field, or one of pos, rotate, scale, size, active; did you mean scale?"},
             {R"({ "length": 1, "tracks": { "/Leg.scale": [[0, 1]] } })", "no object \"/Leg\" below"},
             {R"({ "length": 1, "tracks": { "/Arm.Lamp.power": [[0, 1]] } })", "Arm has no Lamp"},
             {R"({ "length": 1, "tracks": { "Puppet.hight": [[0, 1]] } })", "Puppet has no \"hight\"; did you mean height?"},
             {R"({ "length": 1, "tracks": { "Puppet.color": [[0, [1, 2]]] } })", "\"Puppet.color\": expected 4 numbers"},
             {R"({ "length": 1, "events": [[3, "Cheer"]] })", "the event at 3 s comes after the clip's end at 1 s"},
             {R"({ "length": 1, "events": [[0, "Chear"]] })", "nobody at or above / receives \"Chear\""},
             {R"({ "length": 1, "events": ["Cheer"] })", "expected [time, message] or [time, message, argument], found \"Cheer\""},
         }) {
        // Without this, the message of an earlier case would be counted again below.
        log.Clear();
        MakePuppet(clip).Play();
        // Several frames, so that a mistake reported anew in each frame would break the count of
        // one line.
        PassFrames(3);
        // The 1 is the line in the clip's file, as each clip is written on a single line.
        EXPECT_THAT(log.errors(), HasSubstr("clips/puppet/Wave.jsonc:1: ")) << clip;
        EXPECT_THAT(log.errors(), HasSubstr(message)) << clip;
        EXPECT_EQ(std::count(log.errors().begin(), log.errors().end(), '\n'), 1) << clip << " gives " << log.errors();
    }
}

}  // namespace
