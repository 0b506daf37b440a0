// Small components that templates carry.
#include <gmock/gmock.h>

#include "engine/graphics/Shader.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InterfaceTest.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/components/GreyRim.hpp"
#include "ui/graphics/GradientText.hpp"
#include "ui/widgets/UIRotationAnimation.hpp"

using namespace Kestrune;
using Tillgrove::UI::UIRotationAnimation;

namespace {

using HelperTest = InterfaceTest;

// Tries three small components on objects of the fixture: a colour gradient over text, a turning
// sign and the rim of a greyed button. The gradient is handed vertices directly and needs no
// frame; the other two are watched while frames pass. Set changes their fields from JSON in the
// middle of a test, and what it sets stays for the checks after it.
TEST_F(HelperTest, EveryCharacterRunsFromOneColourToTheOther) {
    GradientText& gradient = Add("Power", {100, 50}).object().Add<GradientText>();
    // Each call starts with fresh half grey vertices, so one check doesn't colour the next. A
    // result of 255 shows that the gradient replaces the colour instead of multiplying it.
    const auto colorAt = [&](std::vector<Vector2> places, size_t index) {
        std::vector<DrawVertex> vertices;
        for (const Vector2 place : places) vertices.push_back({Vector3(place, 0), {}, Color(0.5f, 0.5f, 0.5f)});
        gradient.Modify(vertices);
        return int(vertices[index].color.r);
    };
    // Six vertices make the two triangles of a character. Vertex 1 is its top left corner, 0 its
    // bottom left and 4 its bottom right.
    const std::vector<Vector2> letter{{0, 0}, {0, 10}, {10, 10}, {10, 10}, {10, 0}, {0, 0}}, space(6);
    EXPECT_EQ(colorAt(letter, 1), 255);
    EXPECT_EQ(colorAt(letter, 0), 0);
    EXPECT_EQ(colorAt(space, 3), 255) << "a space has no height";
    Set(gradient, R"({ "m_GradientType": "LeftSlope" })");
    EXPECT_EQ(colorAt(letter, 1), 255);
    EXPECT_EQ(colorAt(letter, 4), 0);
    Set(gradient, R"({ "m_Everyword": 12 })");
    // Six vertices are only half of a group of 12, so the grey of 0.5 stays, which is 128 of 255.
    EXPECT_EQ(colorAt(letter, 1), 128) << "half a group keeps its colours";
}

TEST_F(HelperTest, AWaitingSignTurnsAndRests) {
    UIRotationAnimation& turning = AddImage("Sign", {100, 100}).object().Add<UIRotationAnimation>();
    Set(turning, R"({ "m_Speed": 30, "m_Loop": true, "m_LoopInterval": 0.5, "m_RotateOnStart": true })");
    UIRotationAnimation& slanted = AddImage("Slanted", {100, 100}).object().Add<UIRotationAnimation>();
    Set(slanted, R"({ "m_Speed": 10, "m_RotateOnStart": true })");
    slanted.transform().SetLocalEuler({0, 0, 90});
    PassFrames(3);
    // The speed is taken off the angle in each of these frames: 90 - 3 * 10 is 60, and 0 - 3 * 30
    // is 270 on the circle.
    EXPECT_NEAR(slanted.transform().localEuler().z, 60, 0.1f);
    EXPECT_NEAR(turning.transform().localEuler().z, 270, 0.1f);
    PassFrames(9);
    // After 12 frames of 30 degrees the turn is complete and the pause begins. Being hidden during
    // it must not end the loop.
    EXPECT_FALSE(turning.isRotating());
    EXPECT_NEAR(turning.transform().localEuler().z, 0, 0.1f);
    turning.object().SetActive(false);
    PassFrames(1);
    turning.object().SetActive(true);
    PassFrames(31);
    EXPECT_TRUE(turning.isRotating());
    turning.StopRotate(true);
    // Longer than the pause, so a next turn that was still planned would show.
    PassFrames(60);
    EXPECT_FALSE(turning.isRotating());
}

TEST_F(HelperTest, AGreyButtonHasNoColouredRim) {
    constexpr Color brown{0.5f, 0.2f, 0};
    Transform& place = Add("Button", {100, 100});
    Button& button = place.object().Add<Button>();
    Image& face = place.object().Add<Image>();
    place.object().Add<Kestrune::UI::GreyRim>();
    Text& label = Add("Label", {80, 40}, {0, 0}, &place).object().Add<Text>();
    label.outlineColor = brown;
    // The rim follows the button's state as frames pass, so one has to go by before the colour is
    // compared.
    const auto hasOwnRim = [&] {
        PassFrames(1);
        return label.outlineColor == brown;
    };
    EXPECT_TRUE(hasOwnRim());
    button.interactable = false;
    EXPECT_FALSE(hasOwnRim());
    button.interactable = true;
    EXPECT_TRUE(hasOwnRim());
    face.material = std::make_shared<Material>(Shader::Load("grey"));  // it can be pressed, and says why not
    EXPECT_FALSE(hasOwnRim());
    place.object().SetActive(false);
    // Hiding the button gives the label its colour back at once, although the face is still grey.
    // Calling hasOwnRim here would let a frame pass first.
    EXPECT_EQ(label.outlineColor, brown);
}

}  // namespace
