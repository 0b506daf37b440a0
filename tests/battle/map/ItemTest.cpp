#include <gtest/gtest.h>

#include "battle/map/BackgroundTile.hpp"
#include "battle/map/BattleItem.hpp"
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

TEST(BackgroundTile, ItsPartsPlayWhenTheFighterIsNear) {
    BackgroundTile& tile = SceneObject::Create("tile").Add<BackgroundTile>();
    Camera& camera = SceneObject::Create("camera").Add<Camera>();
    camera.transform().SetPositionAndRotation({0, 30, 0}, FromEuler({90, 0, 0}));
    tile.SetBattlePlane(&camera, Plane{});
    BackgroundTile::InteractiveType part;
    part.m_triggerDistance = 3;
    part.m_archorPoint = &SceneObject::Create("anchor", &tile.transform()).transform();
    const struct {
        BackgroundTile::TriggerType type;
        Vector3 anchor;
        bool plays;
    } cases[] = {
        {BackgroundTile::TriggerType::DistanceZ, {9, 0, 2.9f}, true},  {BackgroundTile::TriggerType::DistanceZ, {0, 0, 3.1f}, false},
        {BackgroundTile::TriggerType::DistanceZ, {0, 0, -50}, true},   {BackgroundTile::TriggerType::DistanceXZ, {2, 0, 2}, true},
        {BackgroundTile::TriggerType::DistanceXZ, {2, 0, 2.5f}, false},
    };
    for (const auto& [type, anchor, plays] : cases) {
        part.m_triggerType = type;
        part.m_archorPoint->SetPosition(anchor);
        EXPECT_EQ(tile.CheckInteractive(part, Vector3(0)), plays);
    }
    Scene::UnloadAll();
}

}  // namespace
