#include "engine/scene/Transform.hpp"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;

class TransformTest : public testing::Test {
protected:
    ~TransformTest() override { Scene::UnloadAll(); }
    static Transform& Add(const char* name, Transform* parent = nullptr) { return SceneObject::Create(name, parent).transform(); }
    static std::string Names(const Transform& parent) {
        std::string names;
        for (const Transform* child : parent.children()) names += child->name();
        return names;
    }
};

#define EXPECT_NEAR_VECTOR(a, b) EXPECT_TRUE(Near(a, b, 0.001f)) << testing::PrintToString(std::vector<float>{(a).x, (a).y, (a).z})

TEST_F(TransformTest, FollowsItsParents) {
    Transform& parent = Add("a");
    Transform& child = Add("b", &parent);
    child.SetLocalPosition({1, 0, 2});
    parent.SetPositionAndRotation({10, 0, 0}, FromEuler({0, 90, 0}));  // z turns towards x
    parent.SetLocalScale(Vector3(2));
    EXPECT_NEAR_VECTOR(child.position(), Vector3(14, 0, -2));
    EXPECT_NEAR_VECTOR(child.forward(), Vector3(1, 0, 0));
    EXPECT_NEAR_VECTOR(child.scale(), Vector3(2));
    EXPECT_NEAR_VECTOR(child.PointToLocal(child.PointToWorld({3, 4, 5})), Vector3(3, 4, 5));
    EXPECT_NEAR_VECTOR(child.DirectionToWorld({0, 0, 1}), Vector3(1, 0, 0));
    EXPECT_NEAR_VECTOR(child.VectorToWorld({0, 0, 1}), Vector3(2, 0, 0));
    child.SetPosition({0, 5, 0});
    child.SetEuler({0, 180, 0});
    EXPECT_NEAR_VECTOR(child.position(), Vector3(0, 5, 0));
    EXPECT_NEAR_VECTOR(child.localEuler(), Vector3(0, 90, 0));
    EXPECT_NEAR_VECTOR(child.localPosition(), Vector3(0, 2.5f, -5));
}

TEST_F(TransformTest, FollowsAPlaceThatItsMoverKeeps) {
    Transform& flying = Add("a");
    Transform& child = Add("b", &flying);
    child.SetLocalPosition({0, 0, 1});
    Vector3 place{1, 0, 0};
    flying.FollowPlace(&place);
    EXPECT_EQ(child.position(), Vector3(1, 0, 1));
    uint32_t version = child.version();
    place = {2, 0, 0};
    EXPECT_NE(child.version(), version);
    EXPECT_EQ(child.position(), Vector3(2, 0, 1));
    EXPECT_EQ(flying.localPosition(), place);
    version = child.version();
    flying.FollowPlace(nullptr);
    flying.SetLocalPosition({3, 0, 0});
    EXPECT_NE(child.version(), version);
    EXPECT_EQ(child.position(), Vector3(3, 0, 1));
}

TEST_F(TransformTest, LocalValuesAreKeptAsTheyWereWritten) {
    Transform& parent = Add("a");
    Transform& child = Add("b", &parent);
    parent.SetLocalEuler({12, 34, 56});
    const Vector3 odd(0.1f, 1 / 3.0f, 1e-7f);
    child.SetLocalPosition(odd);
    parent.SetPosition({1000, 0, 0});
    child.position();
    EXPECT_EQ(child.localPosition(), odd);
}

TEST_F(TransformTest, ANewParentKeepsThePlaceOrTheValues) {
    Transform& left = Add("left");
    Transform& right = Add("right");
    left.SetPositionAndRotation({5, 0, 0}, FromEuler({0, 90, 0}));
    left.SetLocalScale(Vector3(2));
    right.SetLocalScale(Vector3(0.5f));
    Transform& child = Add("child", &left);
    child.SetLocalPosition({0, 0, 1});
    child.SetParent(&right);
    EXPECT_NEAR_VECTOR(child.position(), Vector3(7, 0, 0));
    EXPECT_NEAR_VECTOR(child.euler(), Vector3(0, 90, 0));
    EXPECT_NEAR_VECTOR(child.localScale(), Vector3(4));
    child.SetParent(nullptr, Transform::Keep::Local);
    EXPECT_NEAR_VECTOR(child.position(), Vector3(14, 0, 0));
    EXPECT_EQ(child.parent(), nullptr);
    EXPECT_THROW(left.SetParent(&Add("below", &left)), std::logic_error);
}

TEST_F(TransformTest, MirroredAndFlatParentsGiveNoNonsense) {
    Transform& parent = Add("a");
    Transform& child = Add("b", &parent);
    parent.SetLocalScale({-1, 1, 1});
    child.SetLocalPosition({1, 0, 0});
    child.SetLocalEuler({0, 30, 0});
    EXPECT_NEAR_VECTOR(child.position(), Vector3(-1, 0, 0));
    EXPECT_NEAR_VECTOR(child.forward(), Vector3(-0.5f, 0, 0.866f));  // as the picture shows it
    parent.SetLocalScale({1, 1, 0});                                 // as after a tween of the interface
    child.SetLocalEuler({0, 0, 30});
    EXPECT_NEAR_VECTOR(child.PointToLocal(child.PointToWorld({0.5f, 2, 0})), Vector3(0.5f, 2, 0));
}

TEST_F(TransformTest, OrdersAndFindsChildren) {
    Transform& parent = Add("parent");
    for (const char* name : {"a", "b", "c", "d"}) Add(name, &parent);
    parent.child(2).SetAsFirstSibling();
    EXPECT_EQ(Names(parent), "cabd");
    parent.child(0).SetAsLastSibling();
    parent.child(3).SetSiblingIndex(1);
    EXPECT_EQ(Names(parent), "acbd");
    EXPECT_EQ(parent.child(2).siblingIndex(), 2);
    Transform& deep = Add("x", &Add("deep", &parent.child(0)));
    EXPECT_EQ(parent.Find("a/deep/x"), &deep);
    EXPECT_EQ(parent.Find("deep"), nullptr);
    EXPECT_EQ(parent.FindDescendant("x"), &deep);
    EXPECT_EQ(parent.FindDescendant("deep/x"), &deep);
    Transform& direct = Add("x", &parent);
    EXPECT_EQ(parent.FindDescendant("x"), &direct) << "a direct child comes first";
    EXPECT_TRUE(deep.IsAtOrBelow(parent));
    EXPECT_FALSE(parent.IsAtOrBelow(deep));
}

TEST_F(TransformTest, TellsThatItHasMoved) {
    Transform& parent = Add("a");
    Transform& child = Add("b", &parent);
    const uint32_t atFirst = child.version();
    EXPECT_EQ(child.version(), atFirst);
    parent.SetPosition({1, 0, 0});
    const uint32_t moved = child.version();
    EXPECT_NE(moved, atFirst);
    parent.SetPosition({2, 0, 0});  // without anybody looking where it is
    parent.SetPosition({3, 0, 0});
    EXPECT_NE(child.version(), moved);
}

}  // namespace
