/*
 * Checks how a dropped item moves and how it is reset, by stepping it by hand with fixed time
 * steps. The fixture puts the item into a scene and drops it once, and each test goes on from
 * there. Unloading the scene in the destructor body removes the item while the definition it
 * points to is still alive.
 */
#include <gtest/gtest.h>

#include "battle/pickups/BattleItem.hpp"
#include "engine/scene/Scene.hpp"

using namespace Kestrune;

namespace {

class ItemTest : public testing::Test {
protected:
    ItemTest() : item(SceneObject::Create("item").Add<BattleItem>()) {
        def.isSuction = true;
        item.itemDef = &def;
        item.forwardSpeed = 1;
        item.SetDrop({2, 0, 0}, 0.2f, Curve::Linear(), 6, 0.3f, Curve(1));
    }
    ~ItemTest() override { Scene::UnloadAll(); }
    Vector3 At() const { return item.transform().position(); }

    ItemDef def;
    BattleItem& item;
};

TEST_F(ItemTest, ScattersDriftsAndIsPulledOnceItHasScattered) {
    item.SetCollectAnchor({2, 0, 3});
    item.SetCollectRange(2.5f);
    item.UpdateState(0.1f);
    EXPECT_TRUE(Near(At(), {1, 0, -0.1f}, 0.001f)) << "half the way, and the drift";
    // The scatter sets the place anew, so z holds only this frame's drift of 0.15 and not the sum
    // of 0.25.
    item.UpdateState(0.15f);
    EXPECT_TRUE(Near(At(), {2, 0, -0.15f}, 0.001f)) << "arrived; the drift goes on in this frame";
    item.UpdateState(0.1f);
    EXPECT_NEAR(At().z, -0.25f, 0.001f) << "too far away to be pulled";
    item.SetCollectRange(9);
    item.UpdateState(0.1f);
    EXPECT_NEAR(At().z, 0.35f, 0.001f) << "6 units a second towards the anchor, and no drift";
}

TEST_F(ItemTest, CanBePickedUpOnlyBetweenItsDropAndItsClearing) {
    EXPECT_FALSE(item.isCollide);
    item.Clear();
    EXPECT_TRUE(item.isCollide);
    EXPECT_EQ(item.itemDef, nullptr);
}

TEST_F(ItemTest, IsPulledFasterAndFaster) {
    const struct {
        const char* what;
        float accelerates, moved;  // in 0.2 s
    } cases[] = {{"half way to its speed, then at it", 0.2f, 0.9f}, {"at once", 0, 1.2f}};
    for (const auto& [what, accelerates, moved] : cases) {
        item.Clear();
        // Clear has just taken the definition away, so each case has to set it again.
        item.itemDef = &def;
        item.transform().SetPosition(Vector3(0));
        item.SetDrop(Vector3(0), 0, Curve::Linear(), 6, accelerates, Curve::Linear());
        item.SetCollectAnchor({0, 0, 5});
        item.SetCollectRange(9);
        // With 0.2 s to reach 6 units a second, the steps are 0.3 and 0.6, together 0.9; without
        // that time both are 0.6.
        for (int i = 0; i < 2; ++i) item.UpdateState(0.1f);
        EXPECT_NEAR(At().z, moved, 0.001f) << what;
    }
}

}  // namespace
