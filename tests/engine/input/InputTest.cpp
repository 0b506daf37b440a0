// From the window's events to what a frame sees.
#include "engine/input/Input.hpp"

#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/platform/Screen.hpp"

using namespace Engine;

namespace {

// Input and Screen outlive a test, so a key or touch left from one would show in the next; Reset
// stands on both sides. The screen's size turns SDL's fractions into pixels.
class InputTest : public testing::Test {
protected:
    InputTest() {
        Input::Reset();
        Screen::Set({1000, 2000});
    }
    ~InputTest() override { Input::Reset(); }

    // "began 10,20 | moved 30,40": the touches of the next frames, until nothing happens any more.
    static std::string Frames() {
        // The phase is used as an index, so the names must keep the order of TouchPhase.
        constexpr const char* names[] = {"began", "moved", "rests", "ended", "canceled"};
        std::string result;
        // Each Update makes the next frame; events that came too quickly for one frame wait for
        // the following ones.
        for (Input::Update(); !Input::touches().empty(); Input::Update()) {
            if (!result.empty()) result += " | ";
            for (const Touch& touch : Input::touches())
                result += std::string(&touch == &Input::touches()[0] ? "" : ", ") + names[int(touch.phase)] + ' ' + std::to_string(int(touch.position.x)) + ',' +
                          std::to_string(int(touch.position.y));
        }
        return result;
    }
};

TEST_F(InputTest, NoPhaseOfATouchIsLost) {
    Input::Press(1, {10, 20});
    Input::Move(1, {30, 40});
    Input::Move(1, {50, 60});
    Input::Release(1);
    // A touch that begins shows its first place for a whole frame. The two moves come before the
    // release in the next frame, so only their last place is seen.
    EXPECT_EQ(Frames(), "began 10,20 | ended 50,60");

    Input::Press(1, {1, 1});
    Input::Release(1);
    Input::Press(1, {2, 2});  // a quick second tap with the same finger
    Input::Release(1);
    EXPECT_EQ(Frames(), "began 1,1 | ended 1,1 | began 2,2 | ended 2,2");

    Input::Press(1, {1, 1});
    Input::Press(2, {2, 2});
    // The touches haven't been seen yet, so they still begin before they are canceled.
    Input::CancelAll();
    EXPECT_EQ(Frames(), "began 1,1, began 2,2 | canceled 1,1, canceled 2,2");
    Input::Release(7);
    EXPECT_EQ(Frames(), "") << "a finger that nobody knows";
}

TEST_F(InputTest, ReadsTheWindowsEvents) {
    const auto feed = [](uint32_t type, auto fill) {
        // Zeroed, so that a field that fill leaves out isn't random.
        SDL_Event event{};
        event.type = type;
        fill(event);
        Input::Feed(event);
    };
    feed(SDL_FINGERDOWN, [](SDL_Event& event) {
        event.tfinger.fingerId = 3;
        // 0.25 of 1000 is 250; SDL counts y from the top, so 0.1 becomes (1 - 0.1) * 2000 = 1800.
        event.tfinger.x = 0.25f;
        event.tfinger.y = 0.1f;
    });
    feed(SDL_KEYDOWN, [](SDL_Event& event) { event.key.keysym.scancode = SDL_SCANCODE_ESCAPE; });
    feed(SDL_KEYDOWN, [](SDL_Event& event) { event.key.keysym.scancode = SDL_SCANCODE_LEFT; });
    // SDL_NUM_SCANCODES is a count, one past the last valid code, and must be passed over.
    feed(SDL_KEYDOWN, [](SDL_Event& event) { event.key.keysym.scancode = SDL_Scancode(SDL_NUM_SCANCODES); });
    feed(SDL_MOUSEBUTTONDOWN, [](SDL_Event& event) {
        event.button.which = SDL_TOUCH_MOUSEID;
        event.button.button = SDL_BUTTON_LEFT;
    });
    Input::Update();
    ASSERT_EQ(Input::touches().size(), 1u) << "the mouse that SDL makes of a finger doesn't count";
    EXPECT_EQ(Input::touches()[0].position, Vector2(250, 1800)) << "y runs up";
    EXPECT_TRUE(Input::WasBackPressed());
    EXPECT_EQ(Input::Axis("Horizontal"), -1);
    EXPECT_EQ(Input::Axis("Sideways"), 0);
    feed(SDL_FINGERDOWN, [](SDL_Event& event) {
        event.tfinger.fingerId = 4;
        event.tfinger.x = 1;
        event.tfinger.y = 0;
    });
    Input::Update();
    // Being pressed holds for one frame, while being held lasts until a release or the loss of
    // focus.
    EXPECT_FALSE(Input::WasBackPressed());
    EXPECT_TRUE(Rect(0, 0, 1000, 2000).Contains(Input::touches().back().position)) << "its corner belongs to the screen";
    EXPECT_TRUE(Input::IsHeld(Key::Escape));

    feed(SDL_WINDOWEVENT, [](SDL_Event& event) { event.window.event = SDL_WINDOWEVENT_FOCUS_LOST; });
    Input::Update();
    EXPECT_EQ(Input::touches()[0].phase, TouchPhase::Canceled);
    EXPECT_FALSE(Input::IsHeld(Key::Escape)) << "its release would never be told";
}

}  // namespace
