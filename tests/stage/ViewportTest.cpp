// How the finger steers, how the game slows down without one, and how the camera follows.
#include "StageTest.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Image.hpp"
#include "stage/viewport/BattleViewportController.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr float second60 = 1 / 60.0f;

// The game's camera: its lower edge looks straight down at z 0, its upper one at z 9.657 in the battle's plane.
class ViewportTest : public StageTest {
protected:
    ViewportTest() {
        Input::Reset();
        Time::Reset();
        Screen::Set({1080, 1920});
        camera = stage->camera.get();
        // The pitch of 68 and half the field of 44 put the view's edges at 90 and 46 degrees below
        // the horizon. From a height of 10 the upper edge meets the plane at 10 / tan 46 = 9.657.
        camera->transform().SetPositionAndRotation({0, 10, 0}, FromEuler({68, 0, 0}));
        camera->fieldOfView = 44;
        fighter = EnterFighter({0, 0, 3});
        view = &SceneObject::Create("Viewport").Add<BattleViewportController>();
        view->Init(stage.get(), camera, nullptr, Plane{}, -10);
        view->SetPlayer(fighter);
    }
    ~ViewportTest() override {
        Input::Reset();
        Time::Reset();
    }

    // The loop steps first, so that touches and time are up to date when the view reads them in
    // its own update. With 0 frames nothing happens.
    void PassFrames(int frames, float seconds = second60) {
        for (; frames > 0; --frames) {
            FrameLoop::Step(seconds);
            view->UpdateState(seconds);
        }
    }
    void Press(Vector2 pixels) {
        Input::Press(1, pixels);
        PassFrames(1);
    }
    void MoveTo(Vector2 pixels) {
        Input::Move(1, pixels);
        PassFrames(1);
    }
    void Release() {
        Input::Release(1);
        PassFrames(1);
    }
    Vector3 At() const { return fighter->transform().position(); }
    Vector3 Below(Vector2 pixels) const { return *Plane{}.Hit(camera->ScreenRay(pixels)); }  // in the battle's plane
    float CameraX() const { return camera->transform().position().x; }

    Camera* camera;
    PlayerAircraft* fighter;
    BattleViewportController* view;
};

TEST_F(ViewportTest, TheFighterKeepsItsOffsetFromTheFinger) {
    const Vector2 finger(800, 300), way(0, 400);
    const Vector3 before = At();
    Press(finger);
    EXPECT_TRUE(Near(At(), before, 0.001f)) << "it doesn't jump to the finger";
    // The offset between the fighter and the point under the finger is taken once, at the press.
    // Ten moves of 40 pixels must carry it along unchanged, so the goal is the finger's last point
    // plus that offset. The fighter follows softly and gets 12 frames to arrive.
    const Vector3 offset = before - Below(finger);
    MoveTo(finger + way * 0.1f);
    EXPECT_GT(At().z, before.z) << "in the same frame";
    for (int i = 2; i <= 10; ++i) MoveTo(finger + way * (float(i) / 10));
    EXPECT_TRUE(Near(view->playerTargetPos, Below(finger + way) + offset, 0.001f));
    PassFrames(12);
    EXPECT_TRUE(Near(At(), Below(finger + way) + offset, 0.02f)) << "0.2 s after the finger has stopped";

    Release();
    const Vector3 left = At();
    Press({100, 100});
    PassFrames(12);
    EXPECT_TRUE(Near(At(), left, 0.02f)) << "another touch, another offset";
}

TEST_F(ViewportTest, ItCannotBeDraggedOutOfView) {
    const Vector2 ends = view->CalcLimitPosAxisY(Vector3(0));
    EXPECT_NEAR(ends.x, 0, 0.001f);
    EXPECT_NEAR(ends.y, 9.657f, 0.001f);
    // The half width is what the camera sees plus the 0.97 that it can travel to the side. The
    // lower edge is 10 * cos 22 = 9.272 deep; times tan 22 and 1080 / 1920 that gives 2.107, so
    // 3.077 in all. The upper edge is 12.889 deep, which gives 2.929 and 3.899.
    const float upper = view->CalcLimitPosAxisX({0, 0, ends.y}), lower = view->CalcLimitPosAxisX({0, 0, ends.x});
    EXPECT_NEAR(lower, 3.077f, 0.001f);
    EXPECT_NEAR(upper, 3.899f, 0.001f) << "the view is a trapezoid";
    // Ways that lead far off the screen, towards one corner after another. The target has to stop
    // in the corner within the frame of the move, while the fighter gets 120 frames, 2 s, to
    // arrive there.
    const struct {
        Vector2 way;
        Vector3 corner;
    } cases[] = {{{-9000, 1900}, {-upper, 0, ends.y}}, {{9000, 1900}, {upper, 0, ends.y}}, {{9000, -6000}, {lower, 0, ends.x}}, {{-9000, -6000}, {-lower, 0, ends.x}}};
    for (const auto& [way, corner] : cases) {
        Press({540, 960});
        MoveTo(Vector2(540, 960) + way);
        EXPECT_TRUE(Near(view->playerTargetPos, corner, 0.01f)) << way.x << ' ' << way.y;
        PassFrames(120);
        EXPECT_TRUE(Near(At(), corner, 0.02f));
        Release();
    }
}

TEST_F(ViewportTest, ATouchThatBeganOnAControlNeverSteers) {
    Canvas& canvas = SceneObject::CreateRect("Canvas").Add<Canvas>();
    RectTransform& button = *SceneObject::CreateRect("Button", &canvas.transform()).transform().asRect();
    button.SetSize({200, 200});
    button.object().Add<Image>();
    const Vector3 before = At();
    // The button lies in the middle of the screen, under this touch. What counts is where a touch
    // began: leaving the button doesn't set it free, and one from outside goes on steering when it
    // reaches the button.
    Press({540, 960});
    MoveTo({540, 1500});
    PassFrames(12);
    EXPECT_EQ(At(), before);
    Release();
    Press({540, 1500});
    MoveTo({540, 960});
    EXPECT_LT(At().z, before.z) << "one that only passes over it does";
}

TEST_F(ViewportTest, OnlyTheOldestFingerSteers) {
    Canvas& canvas = SceneObject::CreateRect("Canvas").Add<Canvas>();
    RectTransform& button = *SceneObject::CreateRect("Button", &canvas.transform()).transform().asRect();
    button.SetSize({200, 200});
    button.object().Add<Image>();
    // Finger 2 goes down first and on the button, so finger 1, though on free ground, has nothing
    // to steer until the older one is lifted.
    Input::Press(2, {540, 960});
    PassFrames(1);
    Vector3 before = At();
    Press({200, 300});
    MoveTo({300, 300});
    PassFrames(12);
    EXPECT_EQ(At(), before) << "it holds a control";
    Input::Release(2);
    PassFrames(2);
    MoveTo({400, 300});
    PassFrames(12);
    EXPECT_GT(At().x, before.x + 0.2f) << "now the other one is the oldest";

    Input::Press(3, {900, 300});
    PassFrames(120);  // the camera comes to rest
    before = At();
    // Lifting finger 1 hands over to finger 3, far to its right. A new offset is needed at that
    // moment, or the fighter would rush over to the new finger.
    Release();
    PassFrames(12);
    EXPECT_TRUE(Near(At(), before, 0.02f)) << "the next one takes over from where it is";
}

// --- Slow motion -------------------------------------------------------------------------------------------

class SlowMotionTest : public ViewportTest {
protected:
    SlowMotionTest() {
        view->onTimescaleStateChanged.AddListener([this](bool isSlow) { changes.push_back(isSlow); });
    }
    // One frame of an eighth of a second.
    float NextScale() {
        // Calls the view alone, so that one call moves the scale by one step: 2 a second times
        // 0.125 s is 0.25. From 1 that gives 0.75, 0.5 and 0.25, then the floor of 0.1; the way
        // back is 0.35, 0.6, 0.85 and 1.
        view->UpdateState(0.125f);
        return float(Time::timeScale());
    }
    std::vector<bool> changes;
};

TEST_F(SlowMotionTest, ALiftedFingerSlowsTheGameDown) {
    PassFrames(5);
    EXPECT_THAT(changes, IsEmpty()) << "not before the first touch";
    Press({500, 500});
    Release();
    EXPECT_THAT(changes, ElementsAre(true));
    for (const float scale : {0.75f, 0.5f, 0.25f, 0.1f, 0.1f}) EXPECT_FLOAT_EQ(NextScale(), scale);

    Input::Press(1, {500, 500});
    // The loop steps without the view, so the next call is the first in which the view sees the
    // finger. That call leaves the scale at 0.1; the climb starts with the one after.
    FrameLoop::Step();
    EXPECT_FLOAT_EQ(NextScale(), 0.1f);
    for (const float scale : {0.35f, 0.6f, 0.85f, 1.0f, 1.0f}) EXPECT_FLOAT_EQ(NextScale(), scale);
    EXPECT_THAT(changes, ElementsAre(true, false));
}

TEST_F(SlowMotionTest, IsSteeredOutOfAsQuicklyAsWithout) {
    // A dodge of 12 moves of 30 pixels, after the finger has been away for the given number of
    // frames. With 0 frames the game hardly slows down, which gives the usual way; 180 frames, 3
    // s, are ample for full slow motion.
    const auto dodge = [this](int restingFrames) {
        Press({300, 300});
        Release();
        PassFrames(restingFrames, restingFrames ? second60 : 0);
        Press({300, 300});
        const float from = At().x;
        for (int i = 1; i <= 12; ++i) MoveTo({300.0f + 30 * float(i), 300});
        const float way = At().x - from;
        Release();
        return way;
    };
    const float usual = dodge(0);
    EXPECT_GT(usual, 1);
    PassFrames(120);
    fighter->transform().SetPosition({0, 0, 3});
    EXPECT_NEAR(dodge(180), usual, 0.1f * usual);
}

TEST_F(SlowMotionTest, OnlyTheFightIsSlow) {
    Press({500, 500});
    Release();
    EXPECT_FLOAT_EQ(NextScale(), 0.75f);
    stage->state = StageState::WaveClearing;
    EXPECT_FLOAT_EQ(NextScale(), 1) << "at once";
    // workTimeScale is the normal pace: outside the fight the view takes it over without a ramp,
    // and ResetTimeScale restores it even from 0 without waiting for an update.
    view->workTimeScale = 2;
    EXPECT_FLOAT_EQ(NextScale(), 2);
    Time::SetTimeScale(0);
    view->ResetTimeScale();
    EXPECT_EQ(Time::timeScale(), 2);
}

TEST_F(SlowMotionTest, NotWhileTheFighterComesInOrUsesItsUltimateSkill) {
    Press({500, 500});
    // Set after the press, because a press clears the flag, as the next one shows.
    view->initEnterBattleFlag = true;
    Release();
    PassFrames(5);
    EXPECT_THAT(changes, IsEmpty());
    Press({500, 500});
    EXPECT_FALSE(view->initEnterBattleFlag);
    Release();
    EXPECT_THAT(changes, ElementsAre(true));
    fighter->isUltimateSkillReleasing = true;
    PassFrames(5);
    EXPECT_THAT(changes, ElementsAre(true, false));
}

// --- The camera --------------------------------------------------------------------------------------------

TEST_F(ViewportTest, TheCameraFollowsToTheSides) {
    const float edge = view->CalcLimitPosAxisX({0, 0, 3});
    for (const float side : {-1.0f, 1.0f, 0.0f}) {
        const Vector3 place(side * edge, 0, 3);
        fighter->transform().SetPosition(place);
        // The target is moved with the fighter; otherwise the view would pull him back to the old
        // one while the camera settles.
        view->playerTargetPos = place;
        const float before = CameraX();
        PassFrames(1);
        EXPECT_LT(std::abs(CameraX() - before), 9 * second60) << "softly";
        PassFrames(180);
        EXPECT_NEAR(CameraX(), side * 0.97f, 0.005f);
    }
    view->cameraParam.useSmooth = false;
    view->playerTargetPos = {edge, 0, 3};
    fighter->transform().SetPosition({edge, 0, 3});
    PassFrames(1);
    EXPECT_NEAR(CameraX(), 0.97f, 0.001f);
}

TEST_F(ViewportTest, ANarrowScreenLetsTheCameraGoFurther) {
    const struct {
        Vector2 screen;
        float travel, halfView;
    } cases[] = {{{1080, 1920}, 0.97f, 2.451f}, {{720, 1920}, 2.232f, 1.634f}, {{1920, 1920}, 0.97f, 4.357f}};
    camera->transform().SetPosition({0.5f, 10, 0});  // it is under way when the screen changes
    for (const auto& [screen, travel, halfView] : cases) {
        Screen::Set(screen);
        // No time passes, so the limits must follow the screen at once, and they stay equal to
        // both sides although the camera is at x 0.5. At 1080 by 1920 they are 0.97 + 2.451 =
        // 3.421, and a tenth more or less decides whether a point counts as inside.
        view->UpdateState(0);
        EXPECT_NEAR(view->itemLimitMax, travel + halfView, 0.002f);
        EXPECT_NEAR(view->itemLimitMin, -travel - halfView, 0.002f);
        EXPECT_TRUE(Near(view->tileViewBtm, {0, -10, 0}, 0.001f));
        EXPECT_TRUE(view->IsInBattleFrustum({travel + halfView - 0.1f, 0, 4.04f}));
        EXPECT_FALSE(view->IsInBattleFrustum({travel + halfView + 0.1f, 0, 4.04f}));
    }
}

}  // namespace
