// Controls made by code alone, small components for templates, the order of pop-ups, and effects of views.
#include <gmock/gmock.h>

#include "engine/ui/InterfaceTest.hpp"
#include "engine/ui/Text.hpp"
#include "toolkit/views/PopupSorter.hpp"
#include "toolkit/views/SimpleViewEffect.hpp"
#include "toolkit/views/ViewAnimationEffect.hpp"
#include "toolkit/widgets/ButtonPlus.hpp"
#include "toolkit/widgets/CanvasParticle.hpp"
#include "toolkit/widgets/CustomGridLayoutGroup.hpp"
#include "toolkit/widgets/SafeAreaFitter.hpp"
#include "toolkit/widgets/UIControls.hpp"

using namespace Kestrune;
using namespace Tillgrove::UI;
using testing::ElementsAre;

namespace {

using WidgetsTest = InterfaceTest;

TEST_F(WidgetsTest, AListMadeByCodeWorksLikeADrawnOne) {
    UIListView& list = UIControls::CreateUIListView({});
    UIControls::SetParentAndAlign(list.object(), &canvas->object());
    EXPECT_EQ(Scene::FindObject("ItemTemplate")->transform().parent()->name(), "ItemPanel");
    list.Init();
    for (int i = 0; i < 20; ++i) list.AddItem("Row " + std::to_string(i), nullptr, i != 1);
    PassFrames(1);
    EXPECT_THAT(list.InViewItemIndices(), ElementsAre(0, 1, 2, 3, 4, 5));
    EXPECT_EQ(list.ItemToView(2)->FindBelow<Text>()->text, "Row 2");
    PassFrames(30);
    EXPECT_EQ(list.ItemToView(1)->Alpha(), 0.5f);
    Tap("ItemTemplate_Row 2");
    Tap("ItemTemplate_Row 1");
    EXPECT_EQ(list.SelectedIndex(), 2);
    EXPECT_EQ(Scene::FindObject("ItemTemplate"), nullptr) << "what rows are copied from doesn't show";
}

TEST_F(WidgetsTest, PopupsKeepTheirOrderAboveAllOthers) {
    Transform& layer = Add("Layer", {100, 100});
    const auto add = [&](const char* name) -> Transform& { return Add(name, {10, 10}, {0, 0}, &layer); };
    Transform &late = add("late"), &widget = add("widget"), &first = add("first"), &second = add("second");
    add("other");
    PopupSorter sorter(layer);
    sorter.RegisterChild(widget, PopupSortingLayer::Widget);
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
    Destroy(&first.object());
    sorter.RegisterChild(widget, PopupSortingLayer::MaskLow);
    EXPECT_THAT(order(), ElementsAre("other", "widget", "second", "late"));
    widget.SetParent(&late);
    sorter.RegisterChild(widget, PopupSortingLayer::MaskLow);
    EXPECT_THAT(order(), ElementsAre("other", "widget", "second", "late")) << "it has been brought back";
    EXPECT_EQ(sorter.GetChildCount(PopupSortingLayer::Dialog), 2);
}

TEST_F(WidgetsTest, AnEffectCallsBackWhateverHappens) {
    SimpleViewEffect& effect = Add("View", {100, 100}).object().Add<SimpleViewEffect>();
    int done = 0;
    effect.PlayTransitionAnim("enter", [&] { ++done; });
    EXPECT_EQ(done, 1) << "it has no such effect";
    effect.SetScreenDefault();
    effect.transform().SetLocalPosition({20, 0, 0});
    effect.PlayTransitionAnim("enter", [&] { ++done; });
    EXPECT_NEAR(effect.transform().localPosition().x, 1100, 0.1f);
    PassFrames(20);
    EXPECT_EQ(effect.transform().localPosition().x, 0);
    EXPECT_EQ(done, 2);
    effect.SetWindowDefault();
    effect.PlayTransitionAnim("exit", [&] { ++done; });
    Destroy(&effect.object());
    PassFrames(20);
    EXPECT_EQ(done, 3);

    Animation& animation = Add("Animated", {100, 100}).object().Add<Animation>();
    ViewAnimationEffect& clips = animation.object().Add<ViewAnimationEffect>();
    clips.PlayTransitionAnim("enter", [&] { ++done; });
    EXPECT_EQ(done, 4);
    EXPECT_THAT(log.errors(), testing::HasSubstr("The animation reference is null."));
    log.Clear();
}

TEST_F(WidgetsTest, AGridAlignsItsLastLineByItself) {
    struct Case {
        const char* fields;
        int count;
        Vector2 last;
    };
    for (const Case& c : {Case{R"({ "childAlignment": "UpperCenter" })", 6, {250, -150}}, Case{R"({ "childAlignment": "UpperCenter" })", 8, {350, -150}},
                          Case{R"({ "childAlignment": "UpperRight" })", 6, {350, -150}}, Case{R"({ "startCorner": "UpperRight" })", 6, {250, -150}},
                          Case{R"({ "startCorner": "UpperRight", "childAlignment": "UpperCenter" })", 6, {150, -150}}}) {
        CustomGridLayoutGroup& grid = Add("Grid", {400, 400}).object().Add<CustomGridLayoutGroup>();
        Set(grid, R"({ "columns": 4 })");
        Set(grid, c.fields);
        for (int i = 0; i < c.count; ++i) Add("Cell", {10, 10}, {0, 0}, &grid.transform());
        Layout::Rebuild(*grid.transform().asRect());
        EXPECT_EQ(grid.transform().child(size_t(c.count - 1)).asRect()->anchoredPosition(), c.last) << c.fields << c.count;
    }
}

TEST_F(WidgetsTest, ChosenElementsReachTheBottomOfTheScreen) {
    RectTransform& container = Add("Container", {100, 100});
    container.object().SetActive(false);  // a screen that shows later
    RectTransform& bar = Add("Bar", {1080, 100}, {0, 0}, &container);
    bar.SetAnchors({0, 0}, {1, 0});
    bar.SetPivot({0.5f, 0});
    bar.SetOffsetMin({0, 0});
    bar.SetOffsetMax({0, 100});
    SafeAreaFitter& fitter = Add("Fitter", {10, 10}).object().Add<SafeAreaFitter>();
    *static_cast<Ref<RectTransform>*>(fitter.classInfo().record->Find("m_SafeAreaContainer")->In(&fitter)) = &container;
    static_cast<std::vector<Ref<RectTransform>>*>(fitter.classInfo().record->Find("m_BtmExcludeTransforms")->In(&fitter))->push_back(&bar);
    Screen::Set({1080, 2340}, {0, 90, 1080, 2190});
    PassFrames(1);
    EXPECT_EQ(container.size().y, 2190);
    EXPECT_EQ(bar.PointToWorld({0, bar.rect().y, 0}).y, -1170);
    EXPECT_EQ(bar.size().y, 160);
    Screen::Set({1080, 2340});
    EXPECT_EQ(container.size().y, 2190) << "it fits once";
}

TEST_F(WidgetsTest, ASecondTapRightAfterTheFirstIsNone) {
    UIButton& button = AddImage("Ok", {100, 100}).object().Add<UIButton>();
    int clicks = 0;
    button.onClick.AddListener([&](UIButton& pressed) { clicks += &pressed == &button; });
    Tap("Ok");
    PassFrames(6);
    Tap("Ok");
    EXPECT_EQ(clicks, 1);
    PassFrames(20);
    Tap("Ok");
    button.OnSubmit();
    EXPECT_EQ(clicks, 3);
    EXPECT_EQ(button.currentState(), Selectable::State::Pressed);
    PassFrames(10);
    EXPECT_NE(button.currentState(), Selectable::State::Pressed);
}

TEST_F(WidgetsTest, OfNestedEffectsTheUpperOneSaysHowLargeTheyAre) {
    CanvasParticle& upper = Add("Upper", {10, 10}).object().Add<CanvasParticle>();
    CanvasParticle& lower = Add("Lower", {10, 10}, {0, 0}, &upper.transform()).object().Add<CanvasParticle>();
    lower.SetScale(5);
    upper.SetScale(100);
    EXPECT_EQ(lower.scale(), 100);
    EXPECT_NEAR(lower.transform().scale().x, 100, 0.01f);
    lower.SetIgnoreParent(true);
    EXPECT_EQ(lower.scale(), 5);
    upper.SetScale(50);
    EXPECT_NEAR(lower.transform().scale().x, 5, 0.01f);
}

TEST_F(WidgetsTest, AButtonSaysWhichOneItIs) {
    ButtonPlus& button = AddImage("Enter", {100, 100}).object().Add<ButtonPlus>();
    button.SetId(3);
    std::string told;
    button.onPointerDown.AddListener([&] { told += "down "; });
    button.onClick2.AddListener([&](int32_t id) { told += std::to_string(id) + " "; });
    Tap("Enter");
    PressAt({0, 0});
    MoveTo({0, 500});
    Release();
    EXPECT_EQ(told, "down 3 down ");
}

}  // namespace
