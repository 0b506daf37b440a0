// Controls made by code alone, the order of pop-ups, and effects of views.
#include <gmock/gmock.h>

#include "engine/graphics/Shader.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/InterfaceTest.hpp"
#include "engine/ui/Text.hpp"
#include "foundation/components/GreyRim.hpp"
#include "ui/framework/views/PopupSorter.hpp"
#include "ui/framework/views/SimpleViewEffect.hpp"
#include "ui/framework/views/UIControls.hpp"
#include "ui/framework/views/ViewAnimationEffect.hpp"

using namespace Engine;
using namespace Tillgrove::UI;
using testing::ElementsAre;

namespace {

using ControlsTest = InterfaceTest;

// Builds controls, popups and view effects in code, without templates, and checks them after
// frames have been stepped. The list is judged by its visible rows and taps, the sorter by the
// order of a layer's children, the grey rim by the colour of a label's outline, and the effects by
// how often they call back.
TEST_F(ControlsTest, AListMadeByCodeWorksLikeADrawnOne) {
    UIListView& list = UIControls::CreateUIListView(canvas->object());
    list.Init();
    // Row 1 is the only one added with false, which makes it half transparent and deaf to taps.
    for (int i = 0; i < 20; ++i) list.AddItem("Row " + std::to_string(i), nullptr, i != 1);
    Step();
    EXPECT_THAT(list.InViewItemIndices(), ElementsAre(0, 1, 2, 3, 4, 5));
    EXPECT_EQ(list.ItemToView(2)->FindBelow<Text>()->text, "Row 2");
    Step(30);
    EXPECT_EQ(list.ItemToView(1)->Alpha(), 0.5f);
    Tap("ItemTemplate_Row 2");
    // The row that can't be chosen is tapped last, so an index that is still 2 proves this tap was
    // ignored.
    Tap("ItemTemplate_Row 1");
    EXPECT_EQ(list.SelectedIndex(), 2);
    EXPECT_EQ(Scene::FindObject("ItemTemplate"), nullptr) << "what rows are copied from doesn't show";
}

TEST_F(ControlsTest, PopupsKeepTheirOrderAboveAllOthers) {
    Transform& layer = Add("Layer", {100, 100});
    const auto add = [&](const char* name) -> Transform& { return Add(name, {10, 10}, {0, 0}, &layer); };
    // The children are made in an order that differs from the expected one, so that sorting has
    // something to do. The child "other" is never registered and must end up below all that are.
    Transform &late = add("late"), &widget = add("widget"), &first = add("first"), &second = add("second");
    add("other");
    PopupSorter sorter(layer);
    sorter.RegisterChild(widget, PopupSortingLayer::Widget);
    // The index 5 puts this one behind both dialogs registered after it without an index; those
    // two keep the order of their registration.
    sorter.RegisterChild(late, PopupSortingLayer::Dialog, 5);
    sorter.RegisterChild(first, PopupSortingLayer::Dialog);
    sorter.RegisterChild(second, PopupSortingLayer::Dialog);
    const auto order = [&] {
        sorter.Sort();
        std::vector<std::string> names;
        for (const Transform* child : layer.children()) names.push_back(child->name());
        return names;
    };
    EXPECT_THAT(order(), ElementsAre("other", "first", "second", "late", "widget"));
    sorter.SetLayerNaturalIndex(second, 0);
    EXPECT_THAT(order(), ElementsAre("other", "second", "first", "late", "widget"));
    // The destroyed child is never taken off the sorter, which has to drop it by itself.
    // Registering the widget a second time moves it to the new layer instead of listing it twice.
    Destroy(&first.object());
    sorter.RegisterChild(widget, PopupSortingLayer::MaskLow);
    EXPECT_THAT(order(), ElementsAre("other", "widget", "second", "late"));
    widget.SetParent(&late);
    sorter.RegisterChild(widget, PopupSortingLayer::MaskLow);
    EXPECT_THAT(order(), ElementsAre("other", "widget", "second", "late")) << "it has been brought back";
    // Only "second" and "late" are left: the destroyed dialog no longer counts.
    EXPECT_EQ(sorter.GetChildCount(PopupSortingLayer::Dialog), 2);
}

TEST_F(ControlsTest, AGreyButtonHasNoColouredRim) {
    constexpr Color brown{0.5f, 0.2f, 0};
    Transform& place = Add("Button", {100, 100});
    Button& button = place.object().Add<Button>();
    Image& face = place.object().Add<Image>();
    place.object().Add<Kestrune::UI::GreyRim>();
    Text& label = Add("Label", {80, 40}, {0, 0}, &place).object().Add<Text>();
    label.outlineColor = brown;
    // The frame has to pass before the comparison, since the rim follows the state of the button
    // only then.
    const auto hasOwnRim = [&] { return Step(), label.outlineColor == brown; };
    EXPECT_TRUE(hasOwnRim());
    button.interactable = false;
    EXPECT_FALSE(hasOwnRim());
    button.interactable = true;
    EXPECT_TRUE(hasOwnRim());
    face.material = std::make_shared<Material>(Shader::Load("grey"));  // it can be pressed, and says why not
    EXPECT_FALSE(hasOwnRim());
    // Switching the object off gives the label its colour back, although the grey material is
    // still on the face. No frame is stepped here, so it must happen at once.
    place.object().SetActive(false);
    EXPECT_EQ(label.outlineColor, brown);
}

TEST_F(ControlsTest, AnEffectCallsBackWhateverHappens) {
    SimpleViewEffect& effect = Add("View", {100, 100}).object().Add<SimpleViewEffect>();
    int done = 0;
    effect.PlayTransitionAnim("enter", [&] { ++done; });
    EXPECT_EQ(done, 1) << "it has no such effect";
    effect.SetScreenDefault();
    effect.PlayTransitionAnim("enter", [&] { ++done; });
    // The view jumps to its starting place within the call, before any frame, and then slides from
    // 1080 to 0.
    EXPECT_NEAR(effect.transform().localPosition().x, 1080, 0.1f);
    Step(20);
    EXPECT_EQ(effect.transform().localPosition().x, 0);
    EXPECT_EQ(done, 2);
    effect.SetWindowDefault();
    effect.PlayTransitionAnim("exit", [&] { ++done; });
    // The view is destroyed in the middle of its exit. The callback must come all the same, or
    // whoever waits for the end would wait for good.
    Destroy(&effect.object());
    Step(20);
    EXPECT_EQ(done, 3);

    Animation& animation = Add("Animated", {100, 100}).object().Add<Animation>();
    ViewAnimationEffect& clips = animation.object().Add<ViewAnimationEffect>();
    // No animation was given to the effect, so it logs an error and still calls back at once.
    clips.PlayTransitionAnim("enter", [&] { ++done; });
    EXPECT_EQ(done, 4);
    EXPECT_THAT(log.errors(), testing::HasSubstr("The animation reference is null."));
    log.Clear();
}

}  // namespace
