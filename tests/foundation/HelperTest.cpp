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
#include "foundation/helpers/ObjExtensions.hpp"
#include "foundation/helpers/TransformExtension.hpp"

using namespace Kestrune;
using testing::ElementsAre;

namespace {

// Tries the helpers on small trees of objects built by code, or from a prefab in a temporary asset
// folder. Most tests make a few objects with Make, call one helper and compare the places, names
// or text that come out. Where a helper reports through a callback, the callback appends to a
// string, so that the order of the calls is checked along with the calls themselves. The fixture
// turns drawing off and unloads the scenes after each test.
class HelperTest : public testing::Test {
protected:
    HelperTest() { FrameLoop::SetDrawing(false); }
    ~HelperTest() override { Scene::UnloadAll(); }

    SceneObject& Make(std::string name, SceneObject* parent = nullptr) { return SceneObject::Create(std::move(name), parent ? &parent->transform() : nullptr); }
};

using Place = Kestrune::BattleCore::TransformExtension;

TEST_F(HelperTest, ChangesOfPlacesRotationsAndScales) {
    // A row holds a change and the getter that shows its effect, so one loop can check world and
    // local values alike. Angles come back between 0 and 360: 110 + 300 = 410 reads as 50, and 10
    // - 20 = -10 reads as 350. The last row looks from (13, 2) to the parent at (10, 0): the
    // differences -3 and -2 give 180 + 33.690 degrees, to which the offset adds 10, all about the
    // y axis.
    struct Case {
        const char* what;
        void (*change)(Transform&);
        Vector3 (Transform::*of)() const;
        Vector3 expected;
    };
    // The object begins at (13, 2, -1), turned by (10, 110, 30).
    const Case cases[] = {
        {"one number", [](Transform& t) { Place::SetPositionX(t, 5); }, &Transform::position, {5, 2, -1}},
        {"two numbers", [](Transform& t) { Place::SetPosition(t, 4, 6); }, &Transform::position, {4, 6, -1}},
        {"more of one", [](Transform& t) { Place::AddPositionZ(t, 3); }, &Transform::position, {13, 2, 2}},
        {"a range for one", [](Transform& t) { Place::ClampPositionY(t, 3, 9); }, &Transform::position, {13, 3, -1}},
        {"a range for two", [](Transform& t) { Place::ClampPosition(t, Vector2(0), Vector2(5, 1)); }, &Transform::position, {5, 1, -1}},
        {"a range for all", [](Transform& t) { Place::ClampPosition(t, Vector3(0), Vector3(5)); }, &Transform::position, {5, 2, 0}},
        {"one of the parent's", [](Transform& t) { Place::SetLocalPositionZ(t, 9); }, &Transform::localPosition, {1, 2, 9}},
        {"more of the parent's", [](Transform& t) { Place::AddLocalPosition(t, 1, 0, -1); }, &Transform::localPosition, {2, 2, 2}},
        {"a range in the parent", [](Transform& t) { Place::ClampLocalPosition(t, Vector2(2), Vector2(3)); }, &Transform::localPosition, {2, 2, 3}},
        {"one angle", [](Transform& t) { Place::SetEulerAnglesY(t, 40); }, &Transform::euler, {10, 40, 30}},
        {"more than a turn", [](Transform& t) { Place::AddEulerAnglesY(t, 300); }, &Transform::euler, {10, 50, 30}},
        {"a range for an angle", [](Transform& t) { Place::ClampEulerAnglesZ(t, 0, 15); }, &Transform::euler, {10, 110, 15}},
        {"an angle in the parent", [](Transform& t) { Place::SetLocalEulerAnglesX(t, 40); }, &Transform::localEuler, {40, 20, 30}},
        {"angles read as 0 to 360", [](Transform& t) { Place::AddLocalEulerAngles(t, -20, 0, 0); }, &Transform::localEuler, {350, 20, 30}},
        {"one scale", [](Transform& t) { Place::SetLocalScaleY(t, 4); }, &Transform::localScale, {1, 4, 1}},
        {"more of a scale", [](Transform& t) { Place::AddLocalScaleX(t, 1); }, &Transform::localScale, {2, 1, 1}},
        {"a range for a scale", [](Transform& t) { Place::ClampLocalScale(t, Vector3(2, 0, 0), Vector3(3, 0.5f, 1)); }, &Transform::localScale, {2, 0.5f, 1}},
        {"the world's origin", [](Transform& t) { Place::ResetTransform(t, true); }, &Transform::position, Vector3(0)},
        {"the world's axes", [](Transform& t) { Place::ResetTransform(t, true); }, &Transform::euler, Vector3(0)},
        {"the parent's origin", [](Transform& t) { Place::ResetTransform(t); }, &Transform::position, {10, 0, 0}},
        {"the parent's axes", [](Transform& t) { Place::ResetTransform(t); }, &Transform::euler, {0, 90, 0}},
        {"a look straight up", [](Transform& t) { Place::LookAt2D(t, Vector2(13, 9)); }, &Transform::euler, {0, 0, 90}},
        {"with its upper side", [](Transform& t) { Place::LookAt2D(t, Vector2(13, 9), -90); }, &Transform::euler, Vector3(0)},
        {"about another axis", [](Transform& t) { Place::LookAt2D(t, *t.parent(), up, 10); }, &Transform::euler, {0, 180 + 10 + 33.690f, 0}},
    };
    for (const Case& c : cases) {
        // Every row gets a new parent and child, so no change carries over into the next row.
        Transform& place = Make("Place", &Make("Parent")).transform();
        // The parent's quarter turn about y carries the local (1, 2, 3) to (3, 2, -1), and its
        // place adds 10 to x. World and local values therefore differ, and a helper that confuses
        // the two fails.
        place.parent()->SetPositionAndRotation({10, 0, 0}, FromEuler({0, 90, 0}));
        place.SetLocalPosition({1, 2, 3});
        place.SetLocalEuler({10, 20, 30});
        c.change(place);
        const Vector3 result = (place.*c.of)();
        // Angles pass through a rotation and back, which costs some precision, hence the
        // tolerance.
        EXPECT_TRUE(Near(result, c.expected, 0.01f)) << c.what << ": " << result.x << ' ' << result.y << ' ' << result.z;
    }
}

TEST_F(HelperTest, HowFarAndWhichWay) {
    SceneObject& parent = Make("Parent");
    Transform &self = Make("Self", &parent).transform(), &other = Make("Other").transform();
    parent.transform().SetPosition({0, 0, 100});
    other.SetPosition({3, 4, 112});
    // The parent puts self at (0, 0, 100), so the difference is (3, 4, 12): 13 in all, and 5 in x
    // and y alone.
    EXPECT_EQ(Place::Distance(self, other), 13);
    EXPECT_EQ(Place::DistanceXY(self, other), 5);
    // The flag asks for local positions. Self has 0 in its parent and the other has no parent, so
    // z differs by 112 and not by 12.
    EXPECT_EQ(Place::DistanceXZ(self, other, true), std::hypot(3.0f, 112.0f));

    self.SetEuler({0, 90, 0});  // it looks to the right
    // Turned by 90 degrees, self has its front along +x, its right along -z and its left along +z.
    // The offsets (-5, 0, 1) and (0, 1, 5) lie 11.3 degrees off an axis and still count, so 20 is
    // the angle allowed to each side and not the whole width. The last target lies at 45 degrees
    // and belongs to no side.
    const std::pair<Vector3, std::string> cases[] = {{{5, 0, 100}, "front"}, {{-5, 0, 101}, "back"}, {{0, 0, 95}, "right"}, {{0, 1, 105}, "left"},
                                                     {{0, 5, 100}, "up"},    {{0, -5, 100}, "down"}, {{5, 0, 105}, ""}};
    for (const auto& [target, side] : cases) {
        // The answers are joined, so a target that counts for two sides fails as well as one that
        // counts for none.
        std::string found;
        if (Place::IsFrontAngle(self, target, 20)) found += "front";
        if (Place::IsBackAngle(self, target, 20)) found += "back";
        if (Place::IsRightAngle(self, target, 20)) found += "right";
        if (Place::IsLeftAngle(self, target, 20)) found += "left";
        if (Place::IsUpAngle(self, target, 20)) found += "up";
        if (Place::IsDownAngle(self, target, 20)) found += "down";
        EXPECT_EQ(found, side) << target.x << ' ' << target.y << ' ' << target.z;
    }
}

TEST_F(HelperTest, WhatMovedSinceTheLastLook) {
    SceneObject &arm = Make("Arm", &Make("Body")), &hand = Make("Hand", &arm), &hidden = Make("Hidden", &arm);
    hidden.SetActive(false);
    std::string moved;
    const auto note = [&moved](const Transform& transform) { moved += transform.name() + ' '; };
    const auto look = [&] {
        moved.clear();
        Place::HasChangedInChildren(arm.transform(), note);
        return moved;
    };
    // New objects count as moved. The inactive child is passed over, and looking clears the mark,
    // so the second look finds nothing.
    EXPECT_EQ(look(), "Arm Hand ");
    EXPECT_EQ(look(), "");
    hand.transform().SetLocalPosition({1, 0, 0});
    EXPECT_EQ(look(), "Hand ");
    // Moving the body marks the arm and the hand below it too.
    arm.parent()->transform().SetPosition({1, 0, 0});
    Place::HasChanged(hand.transform(), [&moved] { moved += "once "; });
    Place::HasChangedInParent(hand.transform(), note);
    // The first "Hand" is left over from the look before. HasChanged then clears the mark of the
    // hand, so the walk upwards that follows names only the arm and the body.
    EXPECT_EQ(moved, "Hand once Arm Body ");
}

TEST_F(HelperTest, ObjectsByTheirNames) {
    // Two objects share a name on different levels, and the arm with the deeper one comes first
    // among the children of the body. That makes the two search orders give different results.
    SceneObject &arm = Make("Arm", &Make("Body")), &below = Make("Gun", &arm), &beside = Make("Gun", arm.parent());
    beside.Add<Animation>();
    const Transform& body = arm.parent()->transform();
    EXPECT_EQ(Place::FindInChildren(arm.parent()->transform(), "Gun"), &below.transform()) << "depth first";
    EXPECT_EQ(ObjExtensions::FindAChild(body, "Gun"), &beside.transform()) << "a direct child first";
    EXPECT_EQ(ObjExtensions::FindAChild<Animation>(body, "Gun"), beside.Get<Animation>());
    EXPECT_EQ(ObjExtensions::FindAChildByType(body, "Gun", "Animation"), beside.Get<Animation>());
    // An unknown type name gives null, just like a missing object, and does not throw.
    EXPECT_EQ(ObjExtensions::FindAChildByType(body, "Gun", "NoSuchType"), nullptr);
    EXPECT_EQ(ObjExtensions::FindAChild<Animation>(body, "Leg"), nullptr);
    const Ref<SceneObject> gone = &beside;
    EXPECT_TRUE(ObjExtensions::IsNotNull(gone));
    // The reference notices the destruction by itself; the plain C++ reference to the object must
    // not be used from here on.
    Destroy(&beside);
    EXPECT_TRUE(ObjExtensions::IsNull(gone));
    const std::vector<int> none, one{1}, *missing = nullptr;
    EXPECT_FALSE(ObjExtensions::HasElements(missing) || ObjExtensions::HasElements(&none));
    EXPECT_TRUE(ObjExtensions::HasElements(&one));
}

TEST_F(HelperTest, AnInterfacesObjectMadeByCode) {
    SceneObject& parent = SceneObject::CreateRect("Parent");
    SceneObject& made = Tillgrove::Common::CanvasUtil::CreateUIObject("Made", &parent);
    RectTransform& rect = *made.transform().asRect();
    EXPECT_EQ(rect.parent(), &parent.transform());
    rect.SetLocalPosition({50, 50, 8});
    // Without a parent the call leaves the object where it is and does not detach it. With one, it
    // also sets the local position back to zero.
    Tillgrove::Common::CanvasUtil::SetParentAndAlign(made, nullptr);
    EXPECT_EQ(rect.parent(), &parent.transform());
    Tillgrove::Common::CanvasUtil::SetParentAndAlign(made, &parent);
    EXPECT_EQ(rect.localPosition(), Vector3(0));
}

TEST_F(HelperTest, ClipsAtOnceAtTheirEndAndValuesThatTheyDrive) {
    AssetFolder assets;
    assets.Write("clips/fill.jsonc", R"({ "length": 2, "tracks": { "AnimatableComponent.valueA": [[0, 1], [2, 5]] } })");
    assets.Write("prefabs/Bar.jsonc", R"({ "Animation": { "clip": "fill" }, "AnimatableComponent": {} })");
    // Templates are kept between tests, so they are forgotten before, to read the file just
    // written, and again at the end, because the folder goes away.
    Template::Forget();
    SceneObject& bar = Clone(*Template::Find("Bar"));
    auto* animation = bar.Get<Animation>();
    auto* values = bar.Get<AnimatableComponent>();
    int applied = 0;
    values->onApplyAnimationProperties.AddListener([&] { ++applied; });

    // The last key of the clip, 5 at second 2, is applied at once without a frame. The step after
    // it shows that the clip neither runs on nor starts again.
    ObjExtensions::SetToEndSimple(animation);
    EXPECT_EQ(values->valueA, 5);
    FrameLoop::Step();
    EXPECT_EQ(values->valueA, 5);
    EXPECT_FALSE(animation->isPlaying());
    ObjExtensions::Replay(animation);
    EXPECT_EQ(values->valueA, 1);
    // Replay puts the first key, 1, in place at once. Resetting the count here leaves only what
    // the next frame applies.
    applied = 0;
    FrameLoop::Step();
    EXPECT_EQ(applied, 1);
    EXPECT_GT(values->valueA, 1);
    // The message reaches the component by its name and raises the same event once more, without a
    // frame.
    bar.Send("ShowRewardItem");
    EXPECT_EQ(applied, 2);
    ObjExtensions::Replay(nullptr);
    Template::Forget();
}

TEST_F(HelperTest, AWalkerHearsThatItGetsAnotherParent) {
    SceneObject& walker = Make("Walker");
    auto& listener = walker.Add<ChangeParentEventListener>();
    std::string heard;
    // The first callback must run while the walker still has no parent, and the second when the
    // new one can already be asked for its name.
    listener.BeforeParentChanged = [&] { heard += walker.parent() ? "wrong" : "before "; };
    listener.ParentChanged = [&] { heard += "after " + walker.parent()->name(); };
    walker.transform().SetParent(&Make("Ground").transform());
    EXPECT_EQ(heard, "before after Ground");
}

TEST_F(HelperTest, DebugLines) {
    EXPECT_EQ(ObjExtensions::ToStringEx(std::string("as it is")), "as it is");
    EXPECT_EQ(ObjExtensions::ToStringEx(std::vector<Vector2>{{1, 2}}), "[1]==>x=1, y=2");
    // One element stays on the line of the count, while several begin on a new one. The count is
    // followed by a plain line feed, but the elements are parted by a carriage return and a line
    // feed.
    EXPECT_EQ(ObjExtensions::ToStringEx(std::vector<int>{1, 2, 3}), "[3]\n1\r\n2\r\n3");
    // The separator given here does not show in the result: each pair of a map ends with a line
    // feed.
    EXPECT_EQ(ObjExtensions::ToStringEx(OrderedMap<int, int>{{1, 5}, {2, 6}}, ", "), "Key:1 Value:5\nKey:2 Value:6\n");
}

}  // namespace
