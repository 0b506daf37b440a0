// Who is touched, who hears of it, and what makes a click.
#include "engine/ui/Pointer.hpp"

#include "InterfaceTest.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/RectMask.hpp"
#include "engine/ui/ScrollRect.hpp"

using namespace Engine;

namespace {

std::string heard;

// Notes every event that reaches its object.
struct Ear : Component, PointerDownHandler, PointerUpHandler, ClickHandler, PointerEnterHandler, PointerExitHandler {
    void OnPointerDown(PointerEvent&) override { heard += name() + " down, "; }
    void OnPointerUp(PointerEvent&) override { heard += name() + " up, "; }
    void OnPointerClick(PointerEvent&) override { heard += name() + " click, "; }
    void OnPointerEnter(PointerEvent&) override { heard += name() + " enter, "; }
    void OnPointerExit(PointerEvent&) override { heard += name() + " exit, "; }
};

struct Grip : Component, DragHandler {
    void OnBeginDrag(PointerEvent&) override { heard += name() + " begin, "; }
    void OnEndDrag(PointerEvent&) override { heard += name() + " end, "; }
};

class PointerTest : public InterfaceTest {
protected:
    PointerTest() { heard.clear(); }

    Button& AddButton(std::string name, Vector2 size, Vector2 position = Vector2(0), Transform* parent = nullptr) {
        Button& button = AddImage(name, size, position, parent).object().Add<Button>();
        button.onClick.AddListener([name] { heard += name + ", "; });
        return button;
    }
    std::string HitAt(Vector2 point) {
        const Graphic* hit = Pointer::Hit(Canvas::CanvasToScreen(point));
        return hit ? hit->name() : "";
    }
};

TEST_F(PointerTest, TheTopmostGraphicThatWantsTouchesIsHit) {
    AddImage("Below", {400, 400});
    Image& above = AddImage("Above", {200, 200});
    const auto expect = [this](const char* what, const char* name) { EXPECT_EQ(HitAt({50, 50}), name) << what; };
    expect("later siblings cover earlier ones", "Above");
    EXPECT_EQ(HitAt({150, 0}), "Below") << "beside it";
    EXPECT_EQ(HitAt({250, 0}), "");
    above.color = Color::clear;
    expect("transparent ones catch touches too", "Above");
    above.raycastTarget = false;
    expect("it lets touches through", "Below");
    above.raycastTarget = true;
    above.transform().SetAsFirstSibling();
    expect("the order has changed", "Below");
    above.transform().SetAsLastSibling();
    CanvasGroup& group = above.object().Add<CanvasGroup>();
    group.SetBlocksRaycasts(false);
    expect("its group lets touches through", "Below");
    group.SetBlocksRaycasts(true);
    above.object().SetActive(false);
    expect("it is inactive", "Below");
    above.object().SetActive(true);
    above.transform().SetLocalScale({1, 1, 0});
    expect("an animation took its depth", "Above");
    above.transform().SetLocalScale({0, 1, 1});
    expect("it has no width", "Below");
}

TEST_F(PointerTest, CanvasesAreOrderedClosedAndHiddenOnTheirOwn) {
    RectTransform& low = Add("Low", {400, 400});
    Canvas& inner = low.object().Add<Canvas>();
    AddImage("Inside", {200, 200}, {0, 0}, &low);
    AddImage("Later", {200, 200});
    EXPECT_EQ(HitAt({0, 0}), "Later");
    inner.sortingOrder = 5;
    EXPECT_EQ(HitAt({0, 0}), "Later") << "its order counts only when it overrides the tree's";
    inner.overrideSorting = true;
    EXPECT_EQ(HitAt({0, 0}), "Inside");
    inner.touchable = false;
    EXPECT_EQ(HitAt({0, 0}), "Later");
    inner.touchable = true;
    inner.SetEnabled(false);
    EXPECT_EQ(HitAt({0, 0}), "Later");
    inner.SetEnabled(true);
    canvas->touchable = false;
    EXPECT_EQ(HitAt({0, 0}), "") << "a closed canvas closes those inside it";
}

TEST_F(PointerTest, ClippedPartsCantBeTouched) {
    RectTransform& view = Add("View", {200, 200});
    view.object().Add<RectMask>();
    AddImage("Content", {200, 600}, {0, 0}, &view);
    EXPECT_EQ(HitAt({0, 90}), "Content");
    EXPECT_EQ(HitAt({0, 110}), "");
}

TEST_F(PointerTest, EventsGoToTheNearestWhoHandlesThem) {
    RectTransform& row = Add("Row", {600, 100});
    row.object().Add<Ear>();
    AddImage("Icon", {80, 80}, {-200, 0}, &row);
    AddButton("Upgrade", {150, 80}, {200, 0}, &row);
    Tap("Icon");
    EXPECT_EQ(heard, "Row enter, Row down, Row up, Row click, Row exit, ");
    heard.clear();
    Tap("Upgrade");
    EXPECT_EQ(heard, "Row enter, Upgrade, Row exit, ") << "the button takes the click away from its row";
}

TEST_F(PointerTest, AClickIsPressedAndReleasedOnTheSameObject) {
    Button& button = AddButton("Fire", {200, 100});
    AddButton("Other", {200, 100}, {0, 200});
    PressAt({0, 0});
    MoveTo({0, 200});
    Release();
    EXPECT_EQ(heard, "") << "released over another one";
    PressAt({0, 0});
    MoveTo({0, 300});
    MoveTo({20, 20});
    Release();
    EXPECT_EQ(heard, "Fire, ") << "it came back";

    heard.clear();
    button.interactable = false;
    Tap("Fire");
    EXPECT_EQ(heard, "");
    button.interactable = true;
    PressAt({0, 0});
    button.object().SetActive(false);
    Release();
    EXPECT_EQ(heard, "") << "it was gone when the finger was lifted";
    button.object().SetActive(true);
    PressAt({0, 0});
    Input::Cancel(1);
    PassFrames(1);
    EXPECT_EQ(heard, "") << "the system took the touch away";
    EXPECT_EQ(button.currentState(), Selectable::State::Normal);
}

TEST_F(PointerTest, AButtonThatShrinksUnderTheFingerIsClickedAtItsRimToo) {
    Button& button = AddButton("Fire", {1000, 100});
    const auto pressRim = [&] {
        button.transform().SetLocalScale(Vector3(1));
        PressAt({-498, 48});
        button.transform().SetLocalScale(Vector3(0.95f));
    };
    pressRim();
    Release();
    EXPECT_EQ(heard, "Fire, ");
    pressRim();
    MoveTo({-530, 48});
    Release();
    EXPECT_EQ(heard, "Fire, ") << "the finger left it";
    pressRim();
    AddImage("Window", {1080, 1000});
    Release();
    EXPECT_EQ(heard, "Fire, ") << "something came above it";
}

TEST_F(PointerTest, AQuickTapBetweenTwoFramesIsAClick) {
    AddButton("Fire", {200, 100});
    Input::Press(1, Canvas::CanvasToScreen({0, 0}));
    Input::Release(1);
    PassFrames(2);
    EXPECT_EQ(heard, "Fire, ");
}

TEST_F(PointerTest, TwoFingersPressTwoButtons) {
    AddButton("A", {200, 100}, {0, 200});
    AddButton("B", {200, 100});
    PressAt({0, 200}, 1);
    PressAt({0, 0}, 2);
    Release(1);
    Release(2);
    EXPECT_EQ(heard, "A, B, ");
}

TEST_F(PointerTest, ATapWithTwoFingersIsOneTap) {
    AddButton("Take", {200, 100});
    AddButton("Double", {200, 100}, {0, 200});
    PressAt({0, 0}, 1);
    PressAt({0, 200}, 2);
    Input::Release(1);
    Input::Release(2);
    PassFrames(2);
    EXPECT_EQ(heard, "Take, ") << "two buttons at once";
    PressAt({-20, 0}, 1);
    PressAt({20, 0}, 2);
    Release(1);
    Release(2);
    EXPECT_EQ(heard, "Take, Take, ") << "one button, and not quite at once";
}

TEST_F(PointerTest, APressThatBecomesADragIsNoClick) {
    RectTransform& area = Add("Area", {600, 600});
    area.object().Add<Grip>();
    AddButton("Row", {400, 100}, {0, 0}, &area);
    Drag("Row", {0, 15});
    EXPECT_EQ(heard, "Row, ") << "no finger is held perfectly still";
    heard.clear();
    Drag("Row", {0, 40});
    EXPECT_EQ(heard, "Area begin, Area end, ");
}

TEST_F(PointerTest, ListenersMayDestroyWhatWasTouched) {
    Button& button = AddButton("Close", {200, 100});
    button.object().Add<Ear>();
    button.onClick.AddListener([&button] { Destroy(&button.object()); });
    Tap("Close");
    PassFrames(1);
    EXPECT_EQ(heard, "Close enter, Close down, Close up, Close, ");
}

TEST_F(PointerTest, TheMouseIsAFinger) {
    Button& button = AddButton("Fire", {200, 100});
    Input::MoveMouse(Canvas::CanvasToScreen({0, 0}));
    PassFrames(1);
    EXPECT_EQ(button.currentState(), Selectable::State::Highlighted);
    Input::PressMouse(MouseButton::Left);
    PassFrames(1);
    EXPECT_EQ(button.currentState(), Selectable::State::Pressed);
    Input::ReleaseMouse(MouseButton::Left);
    PassFrames(1);
    EXPECT_EQ(heard, "Fire, ");
    Input::MoveMouse({1, 1});
    PassFrames(1);
    EXPECT_EQ(button.currentState(), Selectable::State::Normal);
}

}  // namespace
