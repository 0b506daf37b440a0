// Short forms for places, children, clips and rectangles.
#include <gmock/gmock.h>

#include "AssetFolder.hpp"
#include "engine/core/Time.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/AnimatableComponent.hpp"
#include "foundation/components/ChangeParentEventListener.hpp"
#include "foundation/framework/CanvasUtil.hpp"
#include "foundation/framework/TransformExtension.hpp"
#include "foundation/helpers/ObjExtensions.hpp"
#include "foundation/helpers/TransformExtension.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

class HelperTest : public testing::Test {
protected:
    HelperTest() { FrameLoop::SetDrawing(false); }
    ~HelperTest() override { Scene::UnloadAll(); }

    SceneObject& Make(std::string name, SceneObject* parent = nullptr) { return SceneObject::Create(std::move(name), parent ? &parent->transform() : nullptr); }
};

TEST_F(HelperTest, OneNumberOfAPlaceAtATime) {
    using Place = Kestrune::BattleCore::TransformExtension;
    Transform& place = Make("Place", &Make("Parent")).transform();
    place.parent()->SetPosition({10, 0, 0});
    place.SetLocalPosition({1, 2, 3});
    Place::SetPositionX(place, 5);
    Place::SetLocalPositionZ(place, 9);
    Place::SetLocalScaleY(place, 4);
    EXPECT_EQ(place.localPosition(), Vector3(-5, 2, 9));
    EXPECT_EQ(place.localScale(), Vector3(1, 4, 1));
}

TEST_F(HelperTest, Rectangles) {
    SceneObject& parent = SceneObject::CreateRect("Parent");
    parent.transform().asRect()->SetSize({300, 200});
    SceneObject& made = Tillgrove::Common::CanvasUtil::CreateUIObject("Made", &parent);
    RectTransform& rect = *made.transform().asRect();
    EXPECT_EQ(rect.parent(), &parent.transform());
    rect.SetLocalPosition({50, 50, 8});
    Tillgrove::Common::CanvasUtil::SetParentAndAlign(made, nullptr);
    EXPECT_EQ(rect.parent(), &parent.transform());
    Tillgrove::Common::CanvasUtil::SetParentAndAlign(made, &parent);
    EXPECT_EQ(rect.localPosition(), Vector3(0));
    Tillgrove::Common::TransformExtension::ToFull(rect);
    EXPECT_EQ(rect.size(), Vector2(300, 200));

    auto& scroll = parent.Add<ScrollRect>();
    scroll.content = &rect;
    EXPECT_EQ(Tillgrove::Common::TransformExtension::CalcScrollPostion(scroll), Vector2(0));
    rect.SetAnchors(Vector2(0, 1), Vector2(0, 1));
    rect.SetPivot({0, 1});
    rect.SetSize({300, 1000});
    scroll.SetVerticalNormalizedPosition(0.75f);
    EXPECT_EQ(Tillgrove::Common::TransformExtension::CalcScrollPostion(scroll), Vector2(0, 200));
}

TEST_F(HelperTest, ClipsAtOnceAtTheirEndAndValuesThatTheyDrive) {
    AssetFolder assets;
    assets.Write("clips/fill.jsonc", R"({ "length": 2, "tracks": { "AnimatableComponent.valueA": [[0, 1], [2, 5]] } })");
    assets.Write("prefabs/Bar.jsonc", R"({ "Animation": { "clip": "fill" }, "AnimatableComponent": {} })");
    Template::Forget();
    SceneObject& bar = Clone(*Template::Find("Bar"));
    auto* animation = bar.Get<Animation>();
    auto* values = bar.Get<AnimatableComponent>();
    int applied = 0;
    values->onApplyAnimationProperties.AddListener([&] { ++applied; });

    ObjExtensions::SetToEndSimple(animation);
    EXPECT_EQ(values->valueA, 5);
    FrameLoop::Step();
    EXPECT_EQ(values->valueA, 5);
    EXPECT_FALSE(animation->isPlaying());
    ObjExtensions::Replay(animation);
    EXPECT_EQ(values->valueA, 1);
    applied = 0;
    FrameLoop::Step();
    EXPECT_EQ(applied, 1);
    EXPECT_GT(values->valueA, 1);
    bar.Send("ShowRewardItem");
    EXPECT_EQ(applied, 2);
    ObjExtensions::Replay(nullptr);
    Template::Forget();
}

TEST_F(HelperTest, AWalkerHearsThatItGetsAnotherParent) {
    SceneObject& walker = Make("Walker");
    auto& listener = walker.Add<ChangeParentEventListener>();
    std::string heard;
    listener.BeforeParentChanged = [&] { heard += walker.parent() ? "wrong" : "before "; };
    listener.ParentChanged = [&] { heard += "after " + walker.parent()->name(); };
    walker.transform().SetParent(&Make("Ground").transform());
    EXPECT_EQ(heard, "before after Ground");
}

TEST_F(HelperTest, DebugLines) {
    EXPECT_EQ(ObjExtensions::ToStringEx(std::string("as it is")), "as it is");
    EXPECT_EQ(ObjExtensions::ToStringEx(std::vector<Vector2>{{1, 2}}), "[1]==>x=1, y=2");
    EXPECT_EQ(ObjExtensions::ToStringEx(std::vector<int>{1, 2, 3}), "[3]\n1\r\n2\r\n3");
    EXPECT_EQ(ObjExtensions::ToStringEx(OrderedMap<int, int>{{1, 5}, {2, 6}}), "Key:1 Value:5\nKey:2 Value:6\n");
}

}  // namespace
