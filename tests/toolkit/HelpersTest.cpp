// A pool of plain objects, store pages, and questions to the scene and the device.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "PhoneTest.hpp"
#include "engine/core/Random.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Pointer.hpp"
#include "toolkit/helpers/GooglePlayController.hpp"
#include "toolkit/helpers/ObjectPool.hpp"
#include "toolkit/helpers/SceneHelper.hpp"
#include "toolkit/helpers/SetPropertyUtil.hpp"
#include "toolkit/helpers/TapTapController.hpp"
#include "toolkit/views/TransformExtension.hpp"

using namespace Kestrune;
using Tillgrove::Common::TransformExtension;

namespace {

using HelpersTest = PhoneTest;

TEST_F(HelpersTest, TheOneFreeLongestComesNext) {
    int made = 0;
    ObjectPool<int> pool([&made] { return std::make_shared<int>(++made); }, 2);
    EXPECT_EQ(made, 2);
    const auto first = pool.Get(), second = pool.Get(), third = pool.Get();
    EXPECT_EQ(made, 3);
    pool.Release(second);
    pool.Release(first);
    EXPECT_EQ(pool.Get(), second);

    pool.Release(std::make_shared<int>(0));
    EXPECT_NE(log.errors(), "");
    pool.ReleaseToClear(third);
    pool.ReleaseAll();
    EXPECT_EQ(pool.freeCount(), 2u);
}

TEST_F(HelpersTest, StorePages) {
    // Links of this kind are refused, so that the test opens no browser.
    Settings::Override(R"({ "bundleId": "skylance", "store": { "address": "first" }, "secondStore": { "address": "second", "appId": "123456" } })");
    Brenvale::GooglePlay::GooglePlayController::Inst().OpenGooglePlayStore();
    EXPECT_EQ(Calls(), "com.android.vending details?id=skylance");
    Brenvale::TapTap::TapTapController::Inst().OpenTapUpdatePage();
    EXPECT_EQ(Calls(), "com.taptap app?app_id=123456&source=outer|update");
    phone->hasStores = false;
    Brenvale::GooglePlay::GooglePlayController::Inst().OpenGooglePlayStore();
    EXPECT_THAT(log.errors(), testing::HasSubstr("\"first/store/apps/details?id=skylance\""));
    Brenvale::TapTap::TapTapController::Inst().OpenTapWriteReviewPage();
    EXPECT_THAT(log.errors(), testing::HasSubstr("\"second/app/123456/review\""));
    Settings::Override(R"({ "bundleId": "" })");
    log.Clear();
    Brenvale::GooglePlay::GooglePlayController::Inst().OpenGooglePlayStore();
    EXPECT_EQ(log.text(), "");
}

TEST_F(HelpersTest, TheGamesVersionAgainstAnother) {
    Settings::Override(R"({ "version": "1.4.2" })");
    struct Case {
        const char* condition;
        bool holds;
    };
    const Case cases[] = {{">=1.4.2", true}, {">1.4.2", false}, {"<=1.4.2", true},    {"<1.4.10", true},   {">1.3.9", true}, {">=1.5.0", false}, {"1.4.2", true},
                          {"=1.4.2", true},  {"1.4", false},    {">1.beta.0", false}, {">1.3.beta", true}, {"<2", true},     {"", false}};
    for (const Case& c : cases) EXPECT_EQ(SceneHelper::VersionMatching(c.condition), c.holds) << c.condition;
}

TEST_F(HelpersTest, WhereAFingerIs) {
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.Add<Canvas>();
    SceneObject& area = SceneObject::CreateRect("Area", &canvas.transform());
    SceneObject& button = SceneObject::CreateRect("Button", &area.transform());
    button.Add<Image>();
    EXPECT_FALSE(SceneHelper::IsTouchIn(&area.transform()));
    Pointer::Select(&button);
    EXPECT_TRUE(SceneHelper::IsTouchIn(&area.transform()));
    EXPECT_FALSE(SceneHelper::IsTouchIn(nullptr));
    Input::MoveMouse(Canvas::CanvasToScreen(Vector2(0)));
    Input::Update();
    EXPECT_TRUE(SceneHelper::IsPointerOverUIObject());
    Input::MoveMouse(Canvas::CanvasToScreen({400, 0}));
    Input::Update();
    EXPECT_FALSE(SceneHelper::IsPointerOverUIObject());
    Input::Reset();
}

TEST_F(HelpersTest, SmallThings) {
    Random::Script({2, 5});
    EXPECT_EQ(SceneHelper::GetRandom(5, 2) + SceneHelper::GetRandom(2, 5), 7);
    EXPECT_EQ(SceneHelper::String2Unicode("ab"), "\\u0061\\u0062");
    EXPECT_EQ(SceneHelper::String2Unicode("战😀"), "\\u6218\\ud83d\\ude00");
    EXPECT_EQ(SceneHelper::String2Unicode(""), "");
    AssetFolder folder;
    folder.Write("file", "message digest");
    EXPECT_EQ(SceneHelper::GetMD5HashFromFile((Assets::Root() / "file").string()), "f96b697d7cb7938d525a2f31aaf161d0");
    EXPECT_THROW(SceneHelper::GetMD5HashFromFile("no such file"), std::runtime_error);
    using Tillgrove::UI::SetPropertyUtil;
    std::shared_ptr<int> shown;
    const auto next = std::make_shared<int>(1);
    EXPECT_FALSE(SetPropertyUtil::SetClass(shown, {}));
    EXPECT_TRUE(SetPropertyUtil::SetClass(shown, next));
    EXPECT_FALSE(SetPropertyUtil::SetClass(shown, next));
    EXPECT_EQ(shown, next);
    EXPECT_EQ(SceneHelper::GetPlatformName(), "Android");
    EXPECT_GT(SceneHelper::BatteryLevel(), 0);
}

TEST_F(HelpersTest, ObjectsOfViews) {
    SceneObject &parent = SceneObject::CreateRect("Parent"), &child = SceneObject::CreateRect("Child");
    parent.transform().asRect()->SetSize({300, 200});
    RectTransform& rect = *child.transform().asRect();
    rect.SetLocalPosition({50, 50, 8});
    rect.SetLocalScale(Vector3(2));
    TransformExtension::SetParentAndReset(rect, &parent.transform());
    EXPECT_EQ(rect.localScale(), Vector3(1));
    TransformExtension::ToFull(rect);
    EXPECT_EQ(rect.size(), Vector2(300, 200));

    auto& scroll = parent.Add<ScrollRect>();
    scroll.content = &rect;
    EXPECT_EQ(TransformExtension::CalcScrollPostion(scroll), Vector2(0));
    rect.SetAnchors(Vector2(0, 1), Vector2(0, 1));
    rect.SetPivot({0, 1});
    rect.SetSize({300, 1000});
    scroll.SetVerticalNormalizedPosition(0.75f);
    EXPECT_EQ(TransformExtension::CalcScrollPostion(scroll), Vector2(0, 200));
}

TEST_F(HelpersTest, ChildrenByTheirNames) {
    SceneObject &parent = SceneObject::Create("Parent"), &child = SceneObject::Create("Child");
    child.transform().SetPosition({1, 2, 3});
    SceneHelper::AddChildToParent(parent.transform(), child.transform());
    EXPECT_EQ(child.transform().localPosition(), Vector3(0));
    Ref<Canvas> first = SceneHelper::AddTheChildComponent<Canvas>(parent, "Child");
    Canvas* second = SceneHelper::AddTheChildComponent<Canvas>(parent, "Child");
    EXPECT_FALSE(first);
    EXPECT_EQ(SceneHelper::GetTheChildComponent<Canvas>(parent, "Child"), second);
    EXPECT_EQ(SceneHelper::AddTheChildComponent<Canvas>(parent, "Nobody"), nullptr);
}

}  // namespace
