// The gallery's page of the view manager, touched as a player would.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "Fingers.hpp"
#include "engine/core/Time.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Image.hpp"
#include "toolkit/views/UIManager.hpp"

using namespace Engine;
using namespace Tillgrove::UI;
using testing::ElementsAre;

namespace {

// Lies beside a view and wants to know of the back key too.
struct BackCounter : Component {
    void OnAndroidBack() { ++count; }
    int count = 0;
    MESSAGES(OnAndroidBack)
};
COMPONENT(BackCounter, Component)

class ViewsPageTest : public testing::Test {
protected:
    ViewsPageTest() {
        Input::Reset();
        Time::Reset();
        FrameLoop::SetDrawing(false);
        LoadScene("GalleryViews");
        PassSeconds(1);
        manager = UIManager::Main();
    }
    ~ViewsPageTest() override {
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
    }
    static void Back() {
        Input::PressKey(Key::Escape);
        FrameLoop::Step();
        Input::ReleaseKey(Key::Escape);
        PassSeconds(1);
    }
    // What lies in the popup layer, from below.
    std::vector<std::string> Layers() const {
        std::vector<std::string> names;
        for (const Transform* child : Scene::FindObject("PopupLayer")->transform().children())
            if (const Canvas* canvas = child->object().Get<Canvas>(); !canvas || canvas->enabled())
                names.push_back(child->object().name().substr(0, child->object().name().find('_')));
        return names;
    }

    Ref<UIManager> manager;
    LogCapture log;
};

TEST_F(ViewsPageTest, ScreensChangeOnceForTwoTaps) {
    EXPECT_TRUE(manager->Initialized());
    EXPECT_EQ(manager->CurrentScreen()->TemplateName(), "Home");
    const Vector2 next = MiddleOf("NextBtn");
    TapAt(next);
    TapAt(next);
    EXPECT_EQ(manager->GoToScreen("Home"), "") << "one change at a time";
    PassSeconds(1);
    EXPECT_EQ(manager->CurrentScreen()->TemplateName(), "Hangar");
    EXPECT_EQ(manager->PrevScreenTemplateName(), "Home");
    EXPECT_THROW(manager->GoToScreen("Nowhere"), std::invalid_argument);
    EXPECT_TRUE(manager->IsInteractable()) << "an unknown screen blocks nothing";
    TapAt(next);
    PassSeconds(1);
    EXPECT_EQ(manager->CurrentScreen()->TemplateName(), "Home");
}

TEST_F(ViewsPageTest, TheOverlayFollowsTheTopmostWindow) {
    Tap("WidgetBtn");
    PassSeconds(1);
    Tap("WindowBtn");
    PassSeconds(1);
    EXPECT_THAT(Layers(), ElementsAre("ViewOverlay(Clone)", "Window", "Widget"));
    Tap(manager->GetTopWindow()->ViewName() + "/Box/Buttons/WindowBtn");
    PassSeconds(1);
    EXPECT_THAT(Layers(), ElementsAre("Window", "ViewOverlay(Clone)", "Window", "Widget"));
    WindowView& top = dynamic_cast<WindowView&>(*manager->GetTopWindow());
    top.onBeginClose.AddListener([&](int) { top.CancelClose(); });
    Back();
    EXPECT_EQ(manager->GetWindowCount(), 2) << "somebody objected";
    top.onBeginClose.RemoveAllListeners();
    Back();
    EXPECT_THAT(Layers(), ElementsAre("ViewOverlay(Clone)", "Window", "Widget"));
    manager->PopupWindow("Window");
    manager->CloseAllWindow();
    EXPECT_EQ(manager->PopupWindow("Window"), "");
    PassSeconds(2);
    EXPECT_THAT(Layers(), ElementsAre("Widget"));
    EXPECT_TRUE(manager->IsInteractable());

    const std::string lower = manager->PopupWindow("Window"), upper = manager->PopupWindow("Window");
    PassSeconds(1);
    manager->CloseWindow(lower);
    manager->CloseWindow(upper);
    manager->CloseWindow(upper);
    PassSeconds(1);
    EXPECT_THAT(Layers(), ElementsAre("Widget")) << "two at once";
    EXPECT_TRUE(manager->IsInteractable());
}

TEST_F(ViewsPageTest, TheBackKeyReachesAllComponentsOfTheTopmostView) {
    const auto& onScreen = manager->CurrentScreen()->object().Add<BackCounter>();
    Back();
    EXPECT_EQ(onScreen.count, 1);
    manager->PopupWindow("Window");
    PassSeconds(1);
    const Ref<WindowView> window = dynamic_cast<WindowView*>(manager->GetTopWindow());
    int told = 0;
    window->onClose.AddListener([&, &beside = window->object().Add<BackCounter>()](int) { told = beside.count; });
    Back();
    EXPECT_FALSE(window) << "it closes all the same";
    EXPECT_EQ(told, 1);
    EXPECT_EQ(onScreen.count, 1);
}

TEST_F(ViewsPageTest, AKeptWindowIsNeverOpenTwice) {
    for (ViewTemplate& known : manager->ViewTemplates()) known.cache |= known.name == "Window";
    const std::string window = manager->PopupWindow("Window");
    EXPECT_EQ(manager->PopupWindow("Window"), window);
    PassSeconds(1);
    EXPECT_EQ(manager->GetWindowCount(), 1);
    manager->CloseWindowNormalEffect(window);
    EXPECT_EQ(manager->PopupWindow("Window"), "") << "it is on its way out";
    PassSeconds(1);
    EXPECT_THAT(Layers(), ElementsAre());
    EXPECT_EQ(manager->PopupWindow("Window"), window) << "it was kept";
    EXPECT_EQ(manager->GetTopWindow()->Alpha(), 1) << "it had faded away";
}

TEST_F(ViewsPageTest, AWindowTakesInAPart) {
    manager->PopupWindow("Window");
    PassSeconds(1);
    Tap("PartBtn");
    const Ref<SceneObject> part = &manager->GetTopWindow()->transform().FindDescendant("Part")->child(0).object();
    EXPECT_EQ(part->transform().asRect()->size(), Vector2(760, 90));
    PassSeconds(0.4f);
    Tap("PartBtn");
    EXPECT_FALSE(part);
}

TEST_F(ViewsPageTest, AKeptPartThatIsAddedAgainHearsEachClickOnce) {
    for (ViewTemplate& known : manager->ViewTemplates()) known.cache = true;
    Transform& layer = *manager->GetLayer(UIManager::LayerName::Popup);
    UIView& part = manager->AddView<UIView>(layer, "Window");
    EXPECT_EQ(part.LoadCount(), 0) << "whoever adds it loads it";
    part.OnLoad({});
    EXPECT_EQ(&manager->AddView<UIView>(layer, "Window"), &part);
    part.OnLoad({});
    EXPECT_EQ(part.transform().FindDescendant("WindowBtn")->Get<UIButton>()->onClick.ListenerCount(), 1u);
}

TEST_F(ViewsPageTest, TemplatesThatLieInTheSceneDontShow) {
    AssetFolder assets;
    assets.Write("prefabs/Own.jsonc", R"({ "Canvas": {}, "UIManager": { "m_MessageTemplate": "/Notice" }, "/Notice": { "MessageView": {} } })");
    UIManager& own = *Clone(*Template::Find("Own")).Get<UIManager>();
    const SceneObject& notice = own.transform().Find("Notice")->object();
    EXPECT_TRUE(notice.activeInHierarchy());
    own.InitAsync();
    EXPECT_FALSE(notice.activeInHierarchy());
    own.PopupMessage("Supplies are on their way");
    PassSeconds(0.1f);
    ASSERT_TRUE(own.GetTopMessage());
    EXPECT_TRUE(own.GetTopMessage()->object().activeInHierarchy());
}

TEST_F(ViewsPageTest, ATemplateWithoutAViewKeepsNobodyWaiting) {
    auto& own = SceneObject::CreateRect("Own", nullptr).Add<UIManager>();
    own.ViewTemplates() = {{"Empty", nullptr, ViewType::Screen, true}};
    own.InitAsync();
    PassSeconds(0.1f);
    EXPECT_TRUE(own.Initialized());
    EXPECT_THROW(own.GoToScreen("Empty"), std::invalid_argument);
}

TEST_F(ViewsPageTest, ViewsAreFoundByNameOrderAndKind) {
    const std::string lower = manager->PopupWindow("Window"), upper = manager->PopupWindow("Window"), widget = manager->AddWidget("Widget");
    PassSeconds(1);
    EXPECT_EQ(manager->GetWindow(0)->ViewName(), lower);
    EXPECT_EQ(manager->GetWindow(upper), manager->GetWindow(1));
    EXPECT_EQ(manager->GetWindow(2), nullptr);
    EXPECT_EQ(manager->GetWidget(0)->ViewName(), widget);
    manager->CloseAllWindow();
    PassSeconds(1);
    const std::string next = manager->GoToScreen("Hangar");
    EXPECT_EQ(manager->GetScreen(next)->TemplateName(), "Hangar") << "it is on its way";
    EXPECT_THAT(manager->GetUIViews<ScreenView>(), ElementsAre(manager->CurrentScreen(), manager->GetScreen(next)));
    EXPECT_EQ(manager->GetScreen("Hangar"), nullptr);
    EXPECT_EQ(manager->GetLayer(UIManager::LayerName::Popup)->name(), "PopupLayer");
}

TEST_F(ViewsPageTest, ItStaysBlockedWhileAnybodyNeedsThat) {
    ++manager->disableFlag;
    manager->GoToScreen("Hangar");
    PassSeconds(1);
    EXPECT_FALSE(manager->CurrentScreen()->IsInteractable());
    --manager->disableFlag;
    manager->TrySetEnable();
    EXPECT_TRUE(manager->CurrentScreen()->IsInteractable());
}

TEST_F(ViewsPageTest, NoticesWaitForEachOther) {
    manager->PopupMessage("one");
    PassSeconds(0.1f);
    manager->PopupMessage("two");
    PassSeconds(1);
    EXPECT_THAT(Layers(), ElementsAre("Message"));
    const std::string first = manager->GetTopMessage()->ViewName();
    PassSeconds(3.5f);
    ASSERT_TRUE(manager->GetTopMessage());
    EXPECT_NE(manager->GetTopMessage()->ViewName(), first);
    PassSeconds(4);
    EXPECT_EQ(manager->GetTopMessage(), nullptr);
}

TEST_F(ViewsPageTest, WaitingCanBeCancelledAfterAWhile) {
    int cancelled = 0;
    manager->ShowLoadingBar(2).onCanceled = [&] { ++cancelled; };
    FrameLoop::Step();
    TapAt({0, 0});
    EXPECT_TRUE(manager->LoadingBarShown());
    UILoadingBar& bar = manager->ShowLoadingBar(2);
    EXPECT_EQ(Layers().size(), 1u) << "the second one is the first";
    bar.onCanceled = [&] { ++cancelled; };
    PassSeconds(2.1f);
    TapAt({0, 0});
    EXPECT_EQ(cancelled, 1);
    EXPECT_FALSE(manager->LoadingBarShown());
    manager->ShowLoadingBar(0, true).onCanceled = [&] { ++cancelled; };
    Back();
    EXPECT_EQ(cancelled, 2);
}

TEST_F(ViewsPageTest, ButtonsAreHeardByTheirNames) {
    for (const auto& [name, message] : {std::pair("btn_close", "OnBtnCloseClick"), std::pair("BtnClose", "OnBtnCloseClick"), std::pair("confirmBtn", "OnBtnConfirmClick"),
                                        std::pair("OKBTN", "OnBtnOKBTNClick"), std::pair("Btn", ""), std::pair("x", "OnBtnXClick")})
        EXPECT_EQ(UIView::MessageFor(name), message);
}

}  // namespace
