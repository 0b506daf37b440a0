/*
 * Checks the eases as plain functions, then tweens and sequences that move, turn and fade a box
 * over frames of 0.05 s. A tween is set up by chained calls and runs by itself as frames pass; the
 * value returned is a handle to hold, restart or ask about it. Callbacks append to one text, so a
 * comparison shows both which were called and in what order. Running tweens are shared by all
 * tests, so the fixture kills them before it unloads the scene.
 */
#include "PassTime.hpp"
#include "engine/animation/Tween.hpp"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/CanvasGroup.hpp"

namespace {

using namespace Engine;
using testing::HasSubstr;

class TweenTest : public testing::Test {
protected:
    TweenTest() : box(SceneObject::Create("box").transform()) {}
    ~TweenTest() override {
        // An endless tween would otherwise run on into the next test.
        Tween::KillAll();
        Time::SetTimeScale(1);
        Scene::UnloadAll();
    }
    static void PassFrames(int frames) { ::PassFrames(frames, 0.05); }
    // The callback writes into this fixture, so no tween that holds it may outlive the test.
    Callback<> Note(std::string text) {
        return [this, text] { heard += text; };
    }
    float x() const { return box.localPosition().x; }

    Transform& box;
    std::string heard;
    LogCapture log;
};

TEST(Ease, BeginsAtNothingAndEndsAtAll) {
    // Goes through the names of the enum, so a newly added ease is tested without a change here.
    for (const auto& [name, value] : NamesOf<Ease>().all()) {
        EXPECT_NEAR(Apply(Ease(value), 0), 0, 0.001f) << name;
        EXPECT_NEAR(Apply(Ease(value), 1), 1, 0.001f) << name;
    }
    struct Case {
        Ease ease;
        float quarter, half;
    };
    // Examples: InQuad at a quarter is 0.25 * 0.25 = 0.0625, OutCubic 1 - 0.75 * 0.75 * 0.75 =
    // 0.578. The Back and Elastic eases leave the range from 0 to 1 on the way, so users of Apply
    // must bear values outside it.
    for (const auto& [ease, quarter, half] : std::initializer_list<Case>{{Ease::Linear, 0.25f, 0.5f},
                                                                         {Ease::InQuad, 0.0625f, 0.25f},
                                                                         {Ease::OutCubic, 0.578f, 0.875f},
                                                                         {Ease::InOutQuad, 0.125f, 0.5f},
                                                                         {Ease::OutSine, 0.3827f, 0.7071f},
                                                                         {Ease::InExpo, 0.0055f, 0.03125f},
                                                                         {Ease::OutBack, 0.8174f, 1.0877f},
                                                                         {Ease::InOutBack, -0.0997f, 0.5f},
                                                                         {Ease::OutBounce, 0.4727f, 0.7656f},
                                                                         {Ease::OutElastic, 0.9116f, 1.0156f}}) {
        EXPECT_NEAR(Apply(ease, 0.25f), quarter, 0.001f) << NameOf(ease);
        EXPECT_NEAR(Apply(ease, 0.5f), half, 0.001f) << NameOf(ease);
    }
}

TEST_F(TweenTest, MovesTurnsAndFades) {
    box.SetLocalPosition({0, 7, 0});
    SpriteRenderer& sprite = box.object().Add<SpriteRenderer>();
    CanvasGroup& group = SceneObject::CreateRect("group").Add<CanvasGroup>();
    Tween::LocalMoveX(box, 10, 1).SetEase(Ease::Linear);
    // A curve can serve as the ease. This one returns to 0, so the scale reaches 3 half way and
    // ends where it began, at 1.
    Tween::Scale(box, 3, 1).SetEase(Curve({{0, 0}, {0.5f, 1}, {1, 0}}));
    // Makes two full turns, where a plain Rotate would take the shorter way and not move at all.
    // Half way is 360 degrees, which reads as 0.
    Tween::RotateThrough(box, {0, 0, 720}, 1).SetEase(Ease::Linear);
    Tween::Fade(sprite, 0, 0.5f).SetEase(Ease::Linear);
    Tween::Fade(group, 0, 1);
    PassFrames(10);
    box.SetLocalPosition({x(), 9, 0});  // the other sides are left alone
    EXPECT_NEAR(x(), 5, 0.001f);
    EXPECT_NEAR(box.localScale().x, 3, 0.001f);
    EXPECT_NEAR(box.localEuler().z, 0, 0.1f);
    EXPECT_EQ(sprite.color.a, 0);
    // OutQuad gives 0.75 at the half, so 1 - 0.75 = 0.25 is left.
    EXPECT_NEAR(group.alpha, 0.25f, 0.001f);  // the usual ease is OutQuad
    PassFrames(11);
    EXPECT_EQ(box.localPosition(), Vector3(10, 9, 0));
    EXPECT_NEAR(box.localScale().x, 1, 0.001f);
    EXPECT_EQ(group.alpha, 0);
}

TEST_F(TweenTest, TurnsTheShorterWay) {
    box.SetLocalEuler({0, 350, 0});
    Tween::Rotate(box, {0, 20, 0}, 1).SetEase(Ease::Linear);
    PassFrames(10);
    // From 350 to 20 is 30 degrees forward, and half of that is 365, read as 5. The long way would
    // pass through 185.
    EXPECT_NEAR(box.localEuler().y, 5, 0.1f);
}

TEST_F(TweenTest, ReadsItsStartWhenTheDelayIsOver) {
    Tween::LocalMoveX(box, 10, 0.5f).SetDelay(0.5f).SetEase(Ease::Linear);
    PassFrames(5);
    // Moved while the delay still runs, so the tween starts from 20: half of the way to 10 is 15.
    box.SetLocalPosition({20, 0, 0});
    PassFrames(5);
    EXPECT_EQ(x(), 20);
    PassFrames(5);
    EXPECT_NEAR(x(), 15, 0.001f);
}

TEST_F(TweenTest, FromTweensShowTheirStartAtOnce) {
    box.SetLocalScale(Vector3(2));
    // From without a value swaps the ends: 0.5 becomes the start and the present scale of 2 the
    // goal.
    Tween::Scale(box, 0.5f, 0.5f).From().SetDelay(0.5f).SetEase(Ease::Linear);
    EXPECT_EQ(box.localScale().x, 0.5f);
    PassFrames(10);
    EXPECT_EQ(box.localScale().x, 0.5f);
    PassFrames(11);
    EXPECT_EQ(box.localScale().x, 2);
    // With a value, From sets only the start; the goal stays 1, so half way is 0.
    Tween::LocalMoveX(box, 1, 1).From(-1).SetEase(Ease::Linear);
    EXPECT_EQ(x(), -1);
    PassFrames(10);
    EXPECT_NEAR(x(), 0, 0.001f);
}

TEST_F(TweenTest, Loops) {
    std::vector<float> values;
    // Three rounds there, back and there again, so the last value is 4. The end is told once, not
    // after each round.
    Tween::Value(0, 4, 0.2f, [&](float value) { values.push_back(value); }).SetEase(Ease::Linear).SetLoops(3, LoopType::Yoyo).OnComplete(Note("end"));
    PassFrames(15);
    EXPECT_EQ(heard, "end");
    EXPECT_NEAR(values.back(), 4, 0.001f);
    // Skips the first climb, which takes four frames, so that a low value can only come from the
    // way back.
    EXPECT_NEAR(*std::min_element(values.begin() + 4, values.end()), 0, 0.001f);

    Tween endless = Tween::LocalMoveX(box, 4, 0.2f).SetEase(Ease::Linear).SetLoops(-1);
    // 20.1 s are 100 rounds of 0.2 s and half of another, so x is 2.
    PassFrames(402);
    EXPECT_NEAR(x(), 2, 0.01f);
    EXPECT_TRUE(endless.isPlaying());
}

TEST_F(TweenTest, CanBeHeldTurnedBackAndKilled) {
    Tween tween = Tween::LocalMoveX(box, 10, 1).SetEase(Ease::Linear).OnComplete(Note("end"));
    PassFrames(5);
    tween.Pause();
    // Time spent paused does not count.
    PassFrames(5);
    EXPECT_NEAR(x(), 2.5f, 0.001f);
    tween.Play();
    PassFrames(5);
    EXPECT_NEAR(x(), 5, 0.001f);
    // Goes back to the start that was read before, so two frames later x is 1 and not further on
    // from 5.
    tween.Restart();
    PassFrames(2);
    EXPECT_NEAR(x(), 1, 0.001f);
    SpriteRenderer& sprite = box.object().Add<SpriteRenderer>();
    const Tween fade = Tween::Fade(sprite, 0, 1);
    // The fade sits on the same object but its target is the sprite, so it lives on. A killed
    // tween does not call OnComplete.
    Tween::KillAll(box);  // this component's only
    EXPECT_FALSE(tween.isAlive());
    EXPECT_TRUE(fade.isAlive());
    PassFrames(30);
    EXPECT_NEAR(x(), 1, 0.001f);
    EXPECT_EQ(heard, "");
    tween.Restart();  // nothing is left of it
    EXPECT_FALSE(tween.isAlive());
}

TEST_F(TweenTest, EndsWithItsTargetWithoutAWord) {
    Tween::LocalMoveX(box, 10, 0.2f).OnComplete(Note("move"));
    // A plain value has no target, so SetOwner ties its life to the box.
    Tween::Value(0, 1, 0.2f, {}).SetOwner(box).OnComplete(Note("value"));
    Sequence().Append(Tween::LocalMoveY(box, 10, 0.1f)).AppendCallback(Note("sequence"));
    PassFrames(1);
    Destroy(&box.object());
    PassFrames(10);
    EXPECT_EQ(heard, "");
    EXPECT_EQ(log.errors(), "");
}

TEST_F(TweenTest, RunsOnInactiveObjectsAndOnTheTimeItIsGiven) {
    box.object().SetActive(false);
    Time::SetTimeScale(0);
    // On scaled time this one never advances, so x stays 0 while the unscaled one below arrives.
    Tween::LocalMoveX(box, 10, 0.1f);
    Tween::LocalMoveY(box, 10, 0.1f).SetUnscaled();
    PassFrames(3);
    EXPECT_EQ(box.localPosition(), Vector3(0, 10, 0));
}

TEST_F(TweenTest, ACallbackThatThrowsIsLogged) {
    // A step that throws does not end the tween, so OnComplete still comes.
    Tween::Value(0, 1, 0.1f, [](float) { throw std::runtime_error("slipped"); }).OnComplete(Note("end"));
    Tween::Call(0.1f, [] { throw std::runtime_error("fell"); });
    PassFrames(3);
    EXPECT_THAT(log.errors(), HasSubstr("slipped"));
    EXPECT_THAT(log.errors(), HasSubstr("fell"));
    EXPECT_EQ(heard, "end");
}

TEST_F(TweenTest, SequencesRunOneAfterTheOther) {
    Sequence sequence;
    // After the delay x moves from 0.1 to 0.3 s with y beside it until 0.2 s, the pause lasts
    // until 0.5 s, and x is home at 0.7 s. Join starts together with the tween appended before it,
    // and the interval counts from the end of the longer one.
    sequence.Append(Tween::LocalMoveX(box, 10, 0.2f).SetEase(Ease::Linear).OnComplete(Note("there ")))
        .Join(Tween::LocalMoveY(box, 4, 0.1f))
        .AppendInterval(0.2f)
        .AppendCallback(Note("waited "))
        .Append(Tween::LocalMoveX(box, 0, 0.2f).SetEase(Ease::Linear))
        .OnComplete(Note("home"))
        .SetDelay(0.1f);
    PassFrames(2);
    EXPECT_EQ(x(), 0);
    PassFrames(2);
    EXPECT_NEAR(x(), 5, 0.001f);
    EXPECT_EQ(box.localPosition().y, 4);
    PassFrames(3);
    EXPECT_EQ(heard, "there ");
    EXPECT_EQ(x(), 10);
    // 0.6 s in all, half of the way home.
    PassFrames(5);
    EXPECT_EQ(heard, "there waited ");
    EXPECT_NEAR(x(), 5, 0.01f);
    PassFrames(3);
    EXPECT_EQ(heard, "there waited home");
    EXPECT_FALSE(sequence.isAlive());
}

TEST_F(TweenTest, SequencesLoopBackAndForth) {
    Sequence sequence;
    // The second tween starts from the 10 where the first one ends, so it covers 20 in the same
    // time and moves twice as fast.
    sequence.Append(Tween::LocalMoveX(box, 10, 0.2f).SetEase(Ease::Linear)).AppendCallback(Note("|")).Append(Tween::LocalMoveX(box, 30, 0.2f).SetEase(Ease::Linear));
    sequence.SetLoops(3, LoopType::Yoyo);
    std::vector<int> places;
    for (int i = 0; i < 24; ++i) {
        PassFrames(1);
        // Doubled, because the first tween moves 2.5 in a frame and would not give whole numbers.
        places.push_back(int(std::lround(x() * 2)));
    }
    // Eight frames out and eight back. On the way back the parts run in reverse order, each at its
    // own pace.
    EXPECT_THAT(std::vector<int>(places.begin(), places.begin() + 16), testing::ElementsAre(5, 10, 15, 20, 30, 40, 50, 60, 50, 40, 30, 20, 15, 10, 5, 0));
    EXPECT_EQ(places[23], 60);
    Sequence again;
    // Three rounds of two frames each. The callback at the end of the sequence is called once in
    // each round.
    again.Append(Tween::LocalMoveX(box, 0, 0.1f).From(8).SetEase(Ease::Linear)).AppendCallback(Note(".")).SetLoops(3);
    PassFrames(7);
    // Cuts off the bars noted by the first sequence.
    EXPECT_EQ(heard.substr(heard.find('.')), "...");
}

}  // namespace
