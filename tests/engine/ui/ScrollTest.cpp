// How scroll areas feel: frame by frame, with a finger that moves evenly.
#include "engine/ui/ScrollRect.hpp"

#include "InterfaceTest.hpp"
#include "engine/ui/Button.hpp"

using namespace Engine;

namespace {

class ScrollTest : public InterfaceTest {
protected:
    ScrollTest() { scroll = &AddArea("Area", {500, 1000}, {500, 3000}); }

    ScrollRect& AddArea(const std::string& name, Vector2 size, Vector2 contentSize, Transform* parent = nullptr) {
        Image& view = AddImage(name, size, {0, 0}, parent);
        ScrollRect& area = view.object().Add<ScrollRect>();
        RectTransform& content = Add(name + "Content", contentSize, {0, 0}, &view.transform());
        content.SetAnchors({0, 1}, {0, 1});
        content.SetPivot({0, 1});
        content.SetAnchoredPosition({0, 0});
        area.content = &content;
        area.onValueChanged.AddListener([this](Vector2) { ++changes; });
        return area;
    }
    float Offset() const { return scroll->content->anchoredPosition().y; }
    bool Settles() {
        for (int frame = 0; frame < 600; ++frame) {
            const float before = Offset();
            PassFrames(1);
            if (Offset() == before) return true;
        }
        return false;
    }

    Ref<ScrollRect> scroll;
    int changes = 0;
};

TEST_F(ScrollTest, ThePositionIsAFractionFromTheBottomUp) {
    scroll->horizontal = true;
    scroll->content->SetSize({900, 3000});
    EXPECT_EQ(scroll->normalizedPosition(), Vector2(0, 1));
    float offsetInListener = -1;
    scroll->onValueChanged.AddListener([&](Vector2) { offsetInListener = Offset(); });
    scroll->SetNormalizedPosition({0.5f, 0.25f});
    EXPECT_EQ(scroll->content->anchoredPosition(), Vector2(-200, 1500));
    EXPECT_EQ(offsetInListener, 1500) << "the content has moved before listeners hear of it";
    scroll->SetNormalizedPosition({0.5f, 0.25f});
    PassFrames(3);
    EXPECT_EQ(changes, 1) << "only real changes are told";
    scroll->SetVerticalNormalizedPosition(0);
    EXPECT_EQ(scroll->content->anchoredPosition(), Vector2(-200, 2000));
}

TEST_F(ScrollTest, ContentFollowsTheFinger) {
    PressAt({0, 0});
    MoveTo({0, 30});  // now it is a drag
    const float start = Offset();
    for (float y : {50.0f, 130.0f, 131.0f, 90.0f}) {
        MoveTo({0, y});
        EXPECT_FLOAT_EQ(Offset() - start, y - 30);
    }
    Release();
}

TEST_F(ScrollTest, GlidesOnAfterAFlingAndStandsStillAfterARest) {
    Drag("Area", {0, 300}, 10, 10);
    const float rested = Offset();
    PassFrames(30);
    EXPECT_EQ(Offset(), rested);

    Drag("Area", {0, 300}, 10);  // 1800 units a second
    const float flung = Offset();
    EXPECT_NEAR(scroll->velocity().y, 1800, 100);
    PassFrames(6);
    EXPECT_NEAR(Offset() - flung, 160, 25);
    EXPECT_TRUE(Settles());
    EXPECT_NEAR(Offset() - flung, 900, 60) << "a fling goes half as far as its speed";
}

// It sees a quick flick in one or two frames.
TEST_F(ScrollTest, ASlowPhoneIsFlungToo) {
    constexpr double frame = 1 / 20.0;
    const auto flick = [&](int restingFrames) {
        scroll->SetNormalizedPosition({0, 1});
        Input::Press(1, Canvas::CanvasToScreen({0, 0}));
        FrameLoop::Step(frame);
        for (float y : {50.0f, 100.0f, 200.0f}) Input::Move(1, Canvas::CanvasToScreen({0, y}));
        PassFrames(restingFrames, frame);
        Input::Release(1);
        FrameLoop::Step(frame);
    };
    flick(0);
    EXPECT_GT(Offset(), 200);
    EXPECT_NEAR(scroll->velocity().y, 4000, 500);
    flick(4);
    EXPECT_EQ(Offset(), 200);
}

TEST_F(ScrollTest, EndsGiveWayAndSpringBack) {
    PressAt({0, 0});
    for (float y = -30; y >= -430; y -= 40) MoveTo({0, y});
    const float pulled = -Offset();
    EXPECT_GT(pulled, 100);
    EXPECT_LT(pulled, 250) << "less than the finger has moved";
    Release();
    float highest = -pulled;
    for (int frame = 0; frame < 60; ++frame) {
        PassFrames(1);
        highest = std::max(highest, Offset());
    }
    EXPECT_EQ(Offset(), 0);
    EXPECT_LE(highest, 0) << "without overshoot";

    scroll->elastic = false;
    Drag("Area", {0, -300});
    EXPECT_EQ(Offset(), 0);
}

TEST_F(ScrollTest, ATouchStopsTheGlideAndIsNoClick) {
    int clicks = 0;
    Button& row = AddImage("Row", {500, 3000}, {0, 0}, &scroll->content->transform()).object().Add<Button>();
    row.onClick.AddListener([&] { ++clicks; });
    Drag("Area", {0, 400}, 6);
    PassFrames(3);
    PressAt({0, 0});
    const float caught = Offset();
    PassFrames(5);
    EXPECT_EQ(Offset(), caught);
    Release();
    EXPECT_EQ(clicks, 0);
    TapAt({0, 0});
    EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollTest, AreasThatCantMoveThatWayLeaveTheDragToTheNextOne) {
    ScrollRect& pages = AddArea("Pages", {500, 200}, {1500, 200}, &scroll->content->transform());
    pages.horizontal = true;
    pages.vertical = false;
    Drag("Pages", {-100, 10}, 10, 10);
    EXPECT_LT(pages.content->anchoredPosition().x, -50);
    EXPECT_EQ(Offset(), 0);
    Drag("Pages", {10, 100}, 10, 10);
    EXPECT_GT(Offset(), 50);

    pages.content->SetSize({400, 200});
    pages.SetNormalizedPosition({1, 1});
    EXPECT_EQ(pages.normalizedPosition(), Vector2(0, 1)) << "nothing is hidden";
}

TEST_F(ScrollTest, TheWheelMovesItAndStopsAtTheEnds) {
    Input::MoveMouse(Canvas::CanvasToScreen({0, 0}));
    Input::TurnWheel({0, -2});
    PassFrames(1);
    EXPECT_GT(Offset(), 100);
    Input::TurnWheel({0, 50});
    PassFrames(2);
    EXPECT_EQ(Offset(), 0);
}

TEST_F(ScrollTest, GameTimeDoesntMatter) {
    Time::SetTimeScale(0);
    Drag("Area", {0, 300}, 10);
    const float flung = Offset();
    PassFrames(10);
    EXPECT_GT(Offset(), flung + 100) << "the pause menu has lists too";
}

}  // namespace
