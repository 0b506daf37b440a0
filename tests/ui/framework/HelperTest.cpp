// Small components that templates carry.
#include <gmock/gmock.h>

#include "engine/ui/InterfaceTest.hpp"
#include "ui/framework/graphics/CanvasParticle.hpp"
#include "ui/framework/graphics/GradientText.hpp"
#include "ui/framework/widgets/CustomGridLayoutGroup.hpp"
#include "ui/framework/widgets/SafeAreaFitter.hpp"
#include "ui/framework/widgets/UIButton.hpp"
#include "ui/framework/widgets/UIRotationAnimation.hpp"

using namespace Kestrune;
using Tillgrove::UI::UIButton;
using Tillgrove::UI::UIRotationAnimation;

namespace {

// Tries small components one by one: a grid, a fitter for the safe area, a colour gradient, a
// button, a turning sign and nested particles. Fields are mostly filled by name through the class
// record, as a template would do it, and then a layout pass, some frames or a direct call brings
// out the result that is compared.
class HelperTest : public InterfaceTest {
protected:
    // Fields as a template sets them.
    static void Set(Component& component, const char* fields) {
        std::vector<ReadProblem> problems;
        // Only the fields named in the JSON are meant to change, so calls can be added up: the
        // grid below gets its columns first and its alignment after. Any problem in reading fails
        // the test.
        ReadRecord(&component, *component.classInfo().record, ParseJson(fields), problems);
        EXPECT_TRUE(problems.empty());
    }
    // The field is found by name and cast without a check, so T must be exactly the type the field
    // refers to.
    template <class T>
    static void Bind(Component& component, const char* field, T* target) {
        *static_cast<Ref<T>*>(component.classInfo().record->Find(field)->In(&component)) = target;
    }
};

TEST_F(HelperTest, AGridAlignsItsLastLineByItself) {
    struct Case {
        const char* fields;
        int count;
        Vector2 last;
    };
    // Cells are 100 wide in a grid of 400. With 6 cells the second line holds two: centred they
    // lie at 150 and 250, at the right at 250 and 350. With 8 the line is full and ends at 350.
    // Starting from the right corner the two fill 150 first and then 50.
    for (const Case& c : {Case{R"({ "childAlignment": "UpperCenter" })", 6, {250, -150}}, Case{R"({ "childAlignment": "UpperCenter" })", 8, {350, -150}},
                          Case{R"({ "childAlignment": "UpperRight" })", 6, {350, -150}}, Case{R"({ "startCorner": "UpperRight" })", 6, {50, -150}}}) {
        CustomGridLayoutGroup& grid = Add("Grid", {400, 400}).object().Add<CustomGridLayoutGroup>();
        Set(grid, R"({ "columns": 4 })");
        Set(grid, c.fields);
        for (int i = 0; i < c.count; ++i) Add("Cell", {10, 10}, {0, 0}, &grid.transform());
        Layout::Rebuild(*grid.transform().asRect());
        EXPECT_EQ(grid.transform().child(size_t(c.count - 1)).asRect()->anchoredPosition(), c.last) << c.fields << c.count;
    }
}

TEST_F(HelperTest, ChosenElementsReachTheBottomOfTheScreen) {
    RectTransform& container = Add("Container", {100, 100});
    RectTransform& bar = Add("Bar", {1080, 100}, {0, 0}, &container);
    bar.SetAnchors({0, 0}, {1, 0});
    bar.SetPivot({0.5f, 0});
    bar.SetOffsetMin({0, 0});
    bar.SetOffsetMax({0, 100});
    SafeAreaFitter& fitter = Add("Fitter", {10, 10}).object().Add<SafeAreaFitter>();
    Bind(fitter, "m_SafeAreaContainer", &container);
    static_cast<std::vector<Ref<RectTransform>>*>(fitter.classInfo().record->Find("m_BtmExcludeTransforms")->In(&fitter))->push_back(&bar);
    // The safe area begins 90 below the top and is 2190 high, which leaves 2340 - 90 - 2190 = 60
    // at the bottom. The bar grows by these 60 to 160, and its lower edge reaches -1170, half the
    // screen's height below the middle.
    Screen::Set({1080, 2340}, {0, 90, 1080, 2190});
    Step();
    EXPECT_EQ(container.size().y, 2190);
    EXPECT_EQ(bar.PointToWorld({0, bar.rect().y, 0}).y, -1170);
    EXPECT_EQ(bar.size().y, 160);
    // Without margins the bar must return to its first height, so what was added may not pile up.
    // The check follows without a frame between.
    Screen::Set({1080, 2340});
    EXPECT_EQ(bar.size().y, 100) << "the phone was turned round";
}

TEST_F(HelperTest, EveryCharacterRunsFromOneColourToTheOther) {
    GradientText& gradient = Add("Power", {100, 50}).object().Add<GradientText>();
    const auto colorAt = [&](std::vector<Vector2> places, size_t index) {
        std::vector<DrawVertex> vertices;
        for (const Vector2 place : places) vertices.push_back({Vector3(place, 0), {}, Color(0.5f, 0.5f, 0.5f)});
        gradient.Modify(vertices);
        return int(vertices[index].color.r);
    };
    // A letter is six corners, two triangles: index 1 is the upper left, 0 the lower left and 4
    // the lower right. The six corners of the space all lie at one point, so a division by its
    // height would be a division by zero.
    const std::vector<Vector2> letter{{0, 0}, {0, 10}, {10, 10}, {10, 10}, {10, 0}, {0, 0}}, space(6);
    EXPECT_EQ(colorAt(letter, 1), 255);
    EXPECT_EQ(colorAt(letter, 0), 0);
    EXPECT_EQ(colorAt(space, 3), 255) << "a space has no height";
    Set(gradient, R"({ "m_GradientType": "LeftSlope" })");
    EXPECT_EQ(colorAt(letter, 1), 255);
    EXPECT_EQ(colorAt(letter, 4), 0);
    // A group now takes 12 corners and the letter has only 6, so the grey of 0.5 stays, which is
    // 128 of 255.
    Set(gradient, R"({ "m_Everyword": 12 })");
    EXPECT_EQ(colorAt(letter, 1), 128) << "half a group keeps its colours";
}

TEST_F(HelperTest, ASecondTapRightAfterTheFirstIsNone) {
    UIButton& button = AddImage("Ok", {100, 100}).object().Add<UIButton>();
    int clicks = 0;
    // Counts a click only if the listener is handed the very button that was tapped.
    button.onClick.AddListener([&](UIButton& pressed) { clicks += &pressed == &button; });
    Tap("Ok");
    Step(6);
    Tap("Ok");
    EXPECT_EQ(clicks, 1);
    Step(20);
    Tap("Ok");
    // Submitting right after a tap isn't held back as a second tap would be: the tap makes two
    // clicks and this one three.
    button.OnSubmit();
    EXPECT_EQ(clicks, 3);
    EXPECT_EQ(button.currentState(), Selectable::State::Pressed);
    Step(10);
    EXPECT_NE(button.currentState(), Selectable::State::Pressed);
}

TEST_F(HelperTest, AWaitingSignTurnsAndRests) {
    UIRotationAnimation& turning = AddImage("Sign", {100, 100}).object().Add<UIRotationAnimation>();
    Set(turning, R"({ "m_Speed": 30, "m_Loop": true, "m_LoopInterval": 0.5, "m_RotateOnStart": true })");
    UIRotationAnimation& slanted = AddImage("Slanted", {100, 100}).object().Add<UIRotationAnimation>();
    Set(slanted, R"({ "m_Speed": 10, "m_RotateOnStart": true })");
    // Turning goes on from the angle the object has: 90 less three steps of 10 gives 60.
    slanted.transform().SetLocalEuler({0, 0, 90});
    Step(3);
    EXPECT_NEAR(slanted.transform().localEuler().z, 60, 0.1f);
    EXPECT_NEAR(turning.transform().localEuler().z, 270, 0.1f);
    // Twelve steps of 30 make a full turn of 360, after which the sign rests for its interval
    // before it begins again.
    Step(9);
    EXPECT_FALSE(turning.isRotating());
    EXPECT_NEAR(turning.transform().localEuler().z, 0, 0.1f);
    Step(32);
    EXPECT_TRUE(turning.isRotating());
    turning.StopRotate(true);
    Step(60);
    EXPECT_FALSE(turning.isRotating());
}

TEST_F(HelperTest, OfNestedEffectsTheUpperOneSaysHowLargeTheyAre) {
    CanvasParticle& upper = Add("Upper", {10, 10}).object().Add<CanvasParticle>();
    CanvasParticle& lower = Add("Lower", {10, 10}, {0, 0}, &upper.transform()).object().Add<CanvasParticle>();
    lower.SetScale(5);
    upper.SetScale(100);
    // The upper effect overrules the 5 of the lower one but doesn't erase it: it returns as soon
    // as the parent is ignored.
    EXPECT_EQ(lower.scale(), 100);
    EXPECT_NEAR(lower.transform().scale().x, 100, 0.01f);
    lower.SetIgnoreParent(true);
    EXPECT_EQ(lower.scale(), 5);
    upper.SetScale(50);
    EXPECT_NEAR(lower.transform().scale().x, 5, 0.01f);
}

}  // namespace
