// Where rectangles lie, and what happens to them when something above changes.
#include "engine/scene/RectTransform.hpp"

#include <gmock/gmock.h>

#include "InterfaceTest.hpp"

using namespace Engine;

namespace {

class RectTransformTest : public InterfaceTest {};

struct Placed {
    const char* name;
    Vector2 anchorMin, anchorMax, pivot, position, delta;  // in a parent of 400 x 200 with its pivot in the middle
    Vector2 size, local, offsetMin, offsetMax;
};

TEST_F(RectTransformTest, LiesBetweenItsAnchors) {
    RectTransform& parent = Add("Parent", {400, 200});
    const Placed cases[] = {
        {"centre", {0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0.5f}, {10, -20}, {100, 50}, {100, 50}, {10, -20}, {-40, -45}, {60, 5}},
        {"top left", {0, 1}, {0, 1}, {0, 1}, {8, -6}, {100, 50}, {100, 50}, {-192, 94}, {8, -56}, {108, -6}},
        {"stretched", {0, 0}, {1, 1}, {0.5f, 0.5f}, {5, 0}, {-30, -40}, {370, 160}, {5, 0}, {-10 + 30, 20}, {-10, -20}},
        {"wide, pivot below", {0, 0.5f}, {1, 0.5f}, {0.25f, 0}, {0, 10}, {-100, 60}, {300, 60}, {-100, 10}, {25, 10}, {-75, 70}},
    };
    for (const Placed& wanted : cases) {
        SCOPED_TRACE(wanted.name);
        RectTransform& rect = Add("Child", {1, 1}, {0, 0}, &parent);
        rect.SetAnchors(wanted.anchorMin, wanted.anchorMax);
        rect.SetPivot(wanted.pivot);
        rect.SetAnchoredPosition(wanted.position);
        rect.SetSizeDelta(wanted.delta);
        EXPECT_EQ(rect.size(), wanted.size);
        EXPECT_EQ(Vector2(rect.localPosition()), wanted.local);
        EXPECT_EQ(rect.offsetMin(), wanted.offsetMin);
        EXPECT_EQ(rect.offsetMax(), wanted.offsetMax);

        // Written back one by one, everything stays where it is.
        rect.SetOffsetMin(rect.offsetMin());
        rect.SetOffsetMax(rect.offsetMax());
        rect.SetLocalPosition(rect.localPosition());
        EXPECT_EQ(rect.anchoredPosition(), wanted.position);
        EXPECT_EQ(rect.sizeDelta(), wanted.delta);
    }
}

TEST_F(RectTransformTest, FollowsItsParentAtOnceAlsoWhileInactive) {
    RectTransform& parent = Add("Parent", {400, 200});
    RectTransform& child = Add("Child", {0, 0}, {0, 0}, &parent);
    child.SetAnchors({0, 0}, {1, 1});
    child.SetSizeDelta({-40, -20});
    parent.object().SetActive(false);
    parent.SetSize({500, 300});
    EXPECT_EQ(child.size(), Vector2(460, 280));
    parent.SetPivot({0, 0});
    EXPECT_EQ(Vector2(child.localPosition()), Vector2(250, 150)) << "the parent's space begins at its pivot";
}

TEST_F(RectTransformTest, KeepsItsPlaceOrItsValuesUnderAnotherParent) {
    RectTransform& left = Add("Left", {200, 200}, {-300, 0});
    RectTransform& right = Add("Right", {200, 200}, {300, 0});
    RectTransform& child = Add("Child", {50, 50}, {20, 10}, &left);
    child.SetParent(&right, Transform::Keep::World);
    EXPECT_EQ(Vector2(child.position()), Vector2(-280, 10));
    EXPECT_EQ(child.anchoredPosition(), Vector2(-580, 10));
    child.SetParent(&left, Transform::Keep::Local);
    EXPECT_EQ(child.anchoredPosition(), Vector2(-580, 10));
    EXPECT_EQ(left.childCount(), 1u);
}

// --- The canvas and the screen --------------------------------------------------------------------------

struct Shape {
    Vector2 pixels, units;
    Rect safePixels, safeUnits;
};

TEST_F(RectTransformTest, TheCanvasGrowsWithTheScreenAndIsNeverTooSmall) {
    const Shape cases[] = {
        {{1080, 1920}, {1080, 1920}, {}, {-540, -960, 1080, 1920}},
        {{720, 1280}, {1080, 1920}, {0, 40, 720, 1200}, {-540, -900, 1080, 1800}},
        {{1080, 2400}, {1080, 2400}, {0, 100, 1080, 2250}, {-540, -1150, 1080, 2250}},  // y runs down: 100 are missing at the top
        {{1536, 2048}, {1440, 1920}, {}, {-720, -960, 1440, 1920}},
    };
    for (const Shape& shape : cases) {
        SCOPED_TRACE(testing::PrintToString(shape.pixels.x) + " x " + testing::PrintToString(shape.pixels.y));
        Screen::Set(shape.pixels, shape.safePixels);
        EXPECT_EQ(canvas->transform().asRect()->size(), shape.units);
        EXPECT_EQ(Canvas::safeArea(), shape.safeUnits);
        EXPECT_EQ(Canvas::ScreenToCanvas({0, 0}), shape.units * -0.5f);
        EXPECT_EQ(Canvas::CanvasToScreen({0, 0}), shape.pixels * 0.5f);
    }
}

}  // namespace
