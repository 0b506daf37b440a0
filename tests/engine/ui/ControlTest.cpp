// Buttons, toggles, sliders, typing fields and drop-down lists, as a player uses them.
#include "InterfaceTest.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/Dropdown.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/LayoutGroup.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Toggle.hpp"

using namespace Engine;

namespace {

// Builds controls in code on the canvas of the fixture, drives them with simulated touches, keys
// and frames, and compares their values, their listeners' reports and the parts they show.
// AddControl puts a control on the same object as a new image, and the typing tests extend this
// with a ready field and helpers for the keyboard. Places count from the middle of the screen.
// Whatever a control shows through another object, such as a tint, a text or a laid out list, may
// need a frame to pass before it can be checked.
class ControlTest : public InterfaceTest {
protected:
    template <class T>
    T& AddControl(std::string name, Vector2 size, Vector2 position = Vector2(0), Transform* parent = nullptr) {
        // The image is there before the control, on the same object, so a test can fetch it with
        // Get<Image>().
        return AddImage(std::move(name), size, position, parent).object().template Add<T>();
    }
};

TEST_F(ControlTest, AButtonShowsItsStateOnItsGraphic) {
    Button& button = AddControl<Button>("Fire", {200, 100});
    Image& image = *button.Get<Image>();
    image.color = {1, 0, 0};
    button.colors.fadeDuration = 0.1f;
    // With the scale at 0 scaled time stands still, so the fades below only go on if the button
    // counts unscaled time.
    Time::SetTimeScale(0);  // the pause menu has buttons too
    PressAt({0, 0});
    // Three frames have to fall short of the fade's 0.1 s, and the nine in all have to cover it;
    // another frame length in PassFrames would upset both checks.
    PassFrames(3);
    EXPECT_LT(image.tint().r, 0.95f);
    EXPECT_GT(image.tint().r, button.colors.pressedColor.r) << "half-way";
    PassFrames(6);
    EXPECT_EQ(image.tint(), button.colors.pressedColor);
    EXPECT_EQ(image.color, Color(1, 0, 0)) << "its own colour stays";
    Release();
    PassFrames(10);
    EXPECT_EQ(image.tint(), Color::white);

    // The group sits on the canvas, above the button, so the button has to look up the tree for
    // it. IsInteractable() answers without a frame in between; only the tint needs time to fade.
    CanvasGroup& group = canvas->object().Add<CanvasGroup>();
    group.SetInteractable(false);
    EXPECT_FALSE(button.IsInteractable());
    PassFrames(10);
    EXPECT_EQ(image.tint(), button.colors.disabledColor);

    Image& other = AddImage("Other", {10, 10});
    button.targetGraphic = &other;
    PassFrames(1);
    EXPECT_EQ(image.tint(), Color::white) << "the old one is released";
    EXPECT_EQ(other.tint(), button.colors.disabledColor) << "the new one takes over at once";
}

TEST_F(ControlTest, AButtonHandsItsSoundOn) {
    std::string played;
    // The handler is static and holds a reference to the local string, so it must be taken away
    // before the test returns, or a later click would write to a dead variable. Names are
    // appended, so a sound played twice would show as "taptap".
    Button::playSound = [&](const std::shared_ptr<SoundClip>& sound) { played += sound->name(); };
    Button& button = AddControl<Button>("Fire", {200, 100});
    button.clickSound = std::make_shared<SoundClip>("tap", 0.1f);
    Tap("Fire");
    EXPECT_EQ(played, "tap");
    Button::playSound = nullptr;
}

TEST_F(ControlTest, OneToggleOfAGroupIsOn) {
    std::string told;
    ToggleGroup& group = canvas->object().Add<ToggleGroup>();
    std::vector<Toggle*> tabs;
    for (const char* name : {"A", "B", "C"}) {
        // The size is read before the new toggle is added, which gives x = -200, 0 and 200. With a
        // width of 100 the toggles don't overlap and each tap meets one of them.
        tabs.push_back(&AddControl<Toggle>(name, {100, 100}, {float(tabs.size()) * 200 - 200, 0}));
        tabs.back()->SetGroup(&group);
        // The name is captured by value, as the loop's variable changes with each round, while all
        // three listeners share one string. That string records their order too: A reports its "-"
        // before B reports its "+".
        tabs.back()->onValueChanged.AddListener([&told, name](bool on) { told += std::string(name) + (on ? "+" : "-"); });
    }
    Tap("A");
    Tap("B");
    // B is already on and the group doesn't allow switching off, so this tap reports nothing. The
    // same tap leaves the group without a selection once allowSwitchOff is set.
    Tap("B");
    EXPECT_EQ(told, "A+A-B+");
    EXPECT_EQ(group.selected(), tabs[1]);
    group.allowSwitchOff = true;
    Tap("B");
    EXPECT_EQ(group.selected(), nullptr);
    tabs[2]->SetIsOn(false);
    EXPECT_EQ(told, "A+A-B+B-") << "nothing has changed";
}

TEST_F(ControlTest, ASliderFollowsTheFingerWithinItsRange) {
    Slider& slider = AddControl<Slider>("Volume", {400, 60});
    slider.handle = &Add("Handle", {40, 40}, {0, 0}, &slider.transform());
    slider.fillImage = &AddImage("Fill", {400, 40}, {0, 0}, &slider.transform());
    slider.fillImage->type = Image::Type::Filled;
    // The fill lies over the slider's own image; as it is no raycast target, touches go past it.
    slider.fillImage->raycastTarget = false;
    int changes = 0;
    slider.onValueChanged.AddListener([&](float) { ++changes; });
    slider.SetRange(0, 10);
    // The whole width of 400 counts, not the width less the handle: (100 + 200) / 400 = 0.75,
    // which is 7.5 in a range from 0 to 10.
    TapAt({100, 0});
    EXPECT_FLOAT_EQ(slider.value(), 7.5f);
    EXPECT_FLOAT_EQ(slider.fillImage->fillAmount, 0.75f);
    // The first tap has made one change. Pressing at the same place gives 7.5 again and reports
    // nothing, moving to the right edge gives 10 and the second change, and moving on beyond it
    // stays at 10.
    PressAt({100, 0});
    MoveTo({400, 50});
    MoveTo({900, 300});
    Release();
    EXPECT_EQ(slider.value(), 10);
    EXPECT_EQ(changes, 2) << "told of real changes only";
    // A value that isn't a number ends as 0, here the lower end of the range.
    slider.SetValue(std::nanf(""));
    EXPECT_EQ(slider.value(), 0);
    slider.handle = nullptr;
    // With a handle this touch would give 7.5 again.
    TapAt({100, 0});
    EXPECT_EQ(slider.value(), 0) << "without a handle it only shows its value";
}

// --- Typing --------------------------------------------------------------------------------------------

class InputFieldTest : public ControlTest {
protected:
    // The text measures 380 x 60 in the middle of the field, so its edges lie 190 and 30 units
    // from there. The caret tests below count with these numbers and have to change along with the
    // sizes.
    InputFieldTest() {
        field = &AddControl<InputField>("Name", {400, 80});
        field->textComponent = &Add("Text", {380, 60}, {0, 0}, &field->transform()).object().Add<Text>();
        field->textComponent->raycastTarget = false;
        field->textComponent->alignment = Alignment::MiddleLeft;
    }
    // The modifier goes down before the key and comes up after it, so that the key is seen
    // together with it. One frame passes while the keys are down and one after their release,
    // which makes the next Press a new stroke.
    void Press(Key key, Key with = Key::None) {
        if (with != Key::None) Input::PressKey(with);
        Input::PressKey(key);
        PassFrames(1);
        Input::ReleaseKey(key);
        if (with != Key::None) Input::ReleaseKey(with);
        PassFrames(1);
    }
    // This doesn't select the field; without a Tap before it the text goes nowhere.
    void Type(std::string_view text) {
        Input::Type(text);
        PassFrames(1);
    }
    Ref<InputField> field;
};

TEST_F(InputFieldTest, EditsCharactersNotBytes) {
    Type("lost");
    EXPECT_EQ(field->text(), "") << "it isn't selected yet";
    Tap("Name");
    Type("飞行员A");
    // The caret goes between 员 and A, so Backspace removes 员, three bytes in UTF-8, as one
    // character, and é takes its place.
    Press(Key::Left);
    Press(Key::Backspace);
    Type("é");
    EXPECT_EQ(field->text(), "飞行éA");
    // Two steps to the left with Shift select é and 行, the two characters that x then replaces.
    Press(Key::Left, Key::LeftShift);
    Press(Key::Left, Key::LeftShift);
    Type("x");
    EXPECT_EQ(field->text(), "飞xA") << "what was selected is replaced";
    Press(Key::Home);
    Press(Key::Delete);
    EXPECT_EQ(field->text(), "xA");
}

TEST_F(InputFieldTest, KeepsToItsLimits) {
    field->characterLimit = 4;
    Tap("Name");
    // The line break is dropped without using up a place, as the field has a single line. Of the
    // five characters left the first four are kept, though they take twelve bytes.
    Type("王牌\n飞行员");
    EXPECT_EQ(field->text(), "王牌飞行");
    field->readOnly = true;
    Type("x");
    // The x would be refused by the limit as well; it is Backspace that shows readOnly at work.
    Press(Key::Backspace);
    EXPECT_EQ(field->text(), "王牌飞行");
    field->readOnly = false;
    field->password = true;
    PassFrames(1);
    EXPECT_EQ(field->textComponent->text, "••••");
}

TEST_F(InputFieldTest, ShowsWhatAnInputMethodIsComposing) {
    Tap("Name");
    Type("我");
    // The composed letters appear in the shown text only, and text() keeps what has been typed for
    // good. The Type below ends the composing, and its character takes the place of "fei".
    Input::Compose("fei");
    PassFrames(1);
    EXPECT_EQ(field->textComponent->text, "我fei");
    EXPECT_EQ(field->text(), "我");
    Press(Key::Backspace);
    EXPECT_EQ(field->text(), "我") << "the key belongs to the input method";
    Type("飞");
    EXPECT_EQ(field->textComponent->text, "我飞");
}

TEST_F(InputFieldTest, ALongLineMovesSoThatTheCaretStaysInSight) {
    const auto caret = [this] {  // from the field's middle
        const Rect mark = Scene::FindObject("Marks")->Get<TextMarks>()->marks.at(0);
        // The marks are measured from the left edge of the text, which lies 190 to the left of the
        // text's own middle. Adding the text's position takes its scrolling into account.
        return field->textComponent->transform().localPosition().x - 190 + mark.center().x;
    };
    Tap("Name");
    // The line is 408 units long in a space of 380, so the text has to move about 28 to the left
    // to keep the caret at the right edge, 190.
    Type("十二个汉字比这一行长得多");  // 12 x 34 units
    EXPECT_EQ(field->textComponent->layout().lines().size(), 1u);
    EXPECT_NEAR(caret(), 190, 1);
    Press(Key::Left);
    EXPECT_NEAR(caret(), 190 - 34, 1) << "the text stands still while the caret is in sight";
    Press(Key::Home);
    EXPECT_NEAR(caret(), -190, 1);
    // End moves the text to the left once more, so that there is something to undo when the touch
    // outside ends the typing.
    Press(Key::End);
    TapAt({0, 500});
    EXPECT_EQ(field->textComponent->transform().localPosition().x, 0) << "afterwards its beginning shows";
}

TEST_F(InputFieldTest, ALongTextMovesUpSoThatTheCaretStaysInSight) {
    field->multiLine = true;
    field->textComponent->alignment = Alignment::UpperLeft;
    const auto caret = [this] {  // its line's upper and lower edge, from the field's middle
        const Rect mark = Scene::FindObject("Marks")->Get<TextMarks>()->marks.at(0);
        const float top = field->textComponent->transform().localPosition().y + 30;
        return std::pair(top + mark.yMax(), top + mark.y);
    };
    Tap("Name");
    for (int line = 0; line < 9; ++line) {
        // Each break leaves the caret on a new, empty line below, the one most likely to slip out
        // of sight. The limits are the text's edges at 30 and -30 with one unit to spare.
        Type("a line\n");
        EXPECT_LE(caret().first, 31) << line;
        EXPECT_GE(caret().second, -31) << line;
    }
    Press(Key::Home);
    EXPECT_NEAR(caret().first, 30, 1);
}

TEST_F(InputFieldTest, EndsWithEnterOrATouchBesideIt) {
    int ends = 0;
    field->onEndEdit.AddListener([&](const std::string&) { ++ends; });
    Tap("Name");
    Press(Key::Enter);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(Input::isTyping());
    Tap("Name");
    TapAt({0, 500});
    EXPECT_EQ(ends, 2);
}

// --- Drop-down lists -------------------------------------------------------------------------------------

TEST_F(ControlTest, ADropdownOpensChoosesAndCloses) {
    Dropdown& dropdown = AddControl<Dropdown>("Language", {300, 80});
    dropdown.captionText = &Add("Caption", {300, 80}, {0, 0}, &dropdown.transform()).object().Add<Text>();
    dropdown.captionText->raycastTarget = false;
    dropdown.list = &AddImage("List", {300, 300}, {0, -200}, &dropdown.transform()).rectTransform();
    dropdown.list->object().Add<VerticalLayoutGroup>();
    dropdown.item = &AddControl<Button>("Item", {300, 80}, {0, 0}, dropdown.list.get()).Get<Image>()->rectTransform();
    Add("Label", {300, 80}, {0, 0}, dropdown.item.get()).object().Add<Text>().raycastTarget = false;
    // The list with its item is only a template: the dropdown shows a copy of it, found below as
    // "List(Clone)", so the template itself stays hidden.
    dropdown.list->object().SetActive(false);
    int told = -1;
    dropdown.onValueChanged.AddListener([&](int value) { told = value; });
    dropdown.SetOptions({"English", "简体中文", "繁體中文"});
    // Setting the value in code changes the caption but tells no listener; -1 is no valid choice
    // and shows that none was called.
    dropdown.SetValue(1);
    EXPECT_EQ(told, -1) << "the player has chosen nothing yet";
    EXPECT_EQ(dropdown.captionText->text, "简体中文");

    AddImage("InFront", {1000, 1000});
    TapAt({0, 0});
    EXPECT_FALSE(dropdown.isOpen()) << "something lies over it";
    Destroy(Scene::FindObject("InFront"));
    Tap("Language");
    ASSERT_TRUE(dropdown.isOpen());
    // The options get their places from the layout group, which needs a frame before they can be
    // touched.
    PassFrames(1);
    // The list is 300 high around -200, so its upper edge is at -50. Two options of 80 and half of
    // the third lead to -250, the middle of option 2.
    TapAt({0, -50 - 80 * 2 - 40});
    EXPECT_EQ(told, 2);
    EXPECT_FALSE(dropdown.isOpen());
    Tap("Language");
    Tap("Blocker");
    EXPECT_TRUE(dropdown.isOpen()) << "the second of two quick taps leaves it open";
    // After this pause a touch outside counts as a new one and closes the list. The choice of 2
    // made earlier is kept.
    PassSeconds(0.2f);
    TapAt({0, 700});
    EXPECT_FALSE(dropdown.isOpen()) << "a touch beside the list closes it";
    EXPECT_EQ(dropdown.value(), 2);

    dropdown.item = &AddImage("Elsewhere", {10, 10}).rectTransform();
    Tap("Language");
    EXPECT_FALSE(dropdown.isOpen() || Scene::FindObject("Blocker")) << "a list without its item would leave the screen blocked";
    dropdown.item = dropdown.list->Find("Item")->asRect();

    // Opened downwards the list would reach to -900 - 200 - 150 = -1250, beyond the lower end of
    // the screen at -960. So it is mirrored to the other side: -900 + 200 = -700.
    dropdown.transform().asRect()->SetAnchoredPosition({0, -900});
    Tap("Language");
    EXPECT_EQ(Scene::FindObject("List(Clone)")->transform().position().y, -700) << "there is more room above";
}

}  // namespace
