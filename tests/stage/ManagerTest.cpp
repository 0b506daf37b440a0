// Pickups, effects and bullets: how they are kept, paused and cleared.
#include "StageTest.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "battle/patterns/StandardEmitter.hpp"
#include "battle/units/EffectPool.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "engine/core/Random.hpp"
#include "stage/managers/EffectPlayer.hpp"
#include "stage/managers/ObjManagerProxy.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// --- Pickups -----------------------------------------------------------------------------------------------

class PickupTest : public StageTest {
protected:
    // The fixture fills the item table by hand. Each definition is stored under the number of its
    // own type, which is why Some() can build a bundle from a type alone.
    PickupTest() {
        const DataManager& data = DataManager::Instance();
        ItemUtil::Init(data.baseConfig.get());
        for (const ItemType type : {ItemType::Star, ItemType::PlayerExp, ItemType::Reward, ItemType::Equipment, ItemType::Diamond, ItemType::Gem}) {
            ItemDef& def = data.baseConfig->itemDic[int32_t(type)];
            def.id = int32_t(type);
            def.type = type;
            def.resName = "star";
            def.isSuction = true;
            // Reward is the one kind here that belongs to the ground. The drift test relies on
            // this: the reward hangs under LandRoot and stays when the stars have gone.
            def.isLand = type == ItemType::Reward;
        }
        Random::Seed(1);
    }
    // The script and the item table are reached through static calls and not owned by the fixture,
    // so they are emptied here and the next test starts without them.
    ~PickupTest() override {
        Random::Script({});
        DataManager::Instance().baseConfig->itemDic.Clear();
    }

    static ItemDropBundle Some(ItemType type, int32_t count) { return {.itemId = int32_t(type), .itemCount = count}; }
    Vector3 At(size_t index) const { return itemM->items().at(index)->transform().position(); }
};

// Each piece takes three scripted numbers, so nine of them serve three pieces. The first lands at
// 0 degrees and radius 2, which adds 2 to z: 4 becomes 6. The second lands at 90 degrees and
// radius 1, which adds 1 to x: 1.5 becomes 2.5.
TEST_F(PickupTest, EachPieceFallsToItsOwnPlaceWithinTheLimits) {
    itemM->SetLimits(-3, 3);
    Random::Script({0, 2, 0.5, /**/ 90, 1, 0.25, /**/ 90, 2, 0.25});  // degrees, radius, seconds
    itemM->Drop({Some(ItemType::Diamond, 5), Some(ItemType::Star, 3), Some(ItemType::PlayerExp, 5)}, {1.5f, 0.2f, 4});
    ASSERT_THAT(itemM->items(), SizeIs(3)) << "only some kinds drop";
    EXPECT_EQ(itemM->items()[0]->count, 1);
    // Before the first update a piece sits at the drop point with height 0, although 0.2 was
    // given. It lies at 0.2 once it is down.
    EXPECT_EQ(At(0), Vector3(1.5f, 0, 4));
    itemM->UpdateState(0.6f);
    // All falls end within 0.5 s, yet the backward drift of 0.4 units a second counts for the full
    // 0.6 s, the fall included: 0.24 units.
    const float drift = 0.4f * 0.6f;
    EXPECT_TRUE(Near(At(0), {1.5f, 0.2f, 6 - drift}, 0.001f));
    EXPECT_TRUE(Near(At(1), {2.5f, 0.2f, 4 - drift}, 0.001f));
    // Radius 2 would carry this one to x 3.5, so the upper limit of 3 holds it back.
    EXPECT_TRUE(Near(At(2), {3, 0.2f, 4 - drift}, 0.001f));
}

// The dropRes of a definition names the prefab under prefabs/Item, so both prefabs must be written
// before Drop() looks for them. An equipId decides what a piece is, whether itemId is left out or
// set to 7, and an id without a definition adds no piece.
TEST_F(PickupTest, EquipmentAndGemsKnowWhatTheyAre) {
    const DataManager& data = DataManager::Instance();
    assets.Write("prefabs/Item/Gun.jsonc", R"({ "BattleItem": {} })");
    assets.Write("prefabs/Item/Ruby.jsonc", R"({ "BattleItem": {} })");
    data.equipConfig->compDefDic[101].dropRes = "Gun";
    data.gemConfig->gemDefDic[3].dropRes = "Ruby";
    itemM->Drop({{.itemCount = 1, .equipId = 101}, {.itemId = 7, .itemCount = 1, .equipId = 101}, {.itemCount = 1, .gemId = 3}, {.itemCount = 1, .equipId = 999}},
                Vector3(0));
    ASSERT_THAT(itemM->items(), SizeIs(3)) << "there is no such piece as the last one";
    for (const size_t gun : {0, 1}) {
        EXPECT_EQ(itemM->items()[gun]->compDef, data.equipConfig->GetCompDef(101));
        EXPECT_EQ(itemM->items()[gun]->itemDef->type, ItemType::Equipment);
    }
    EXPECT_EQ(itemM->items()[2]->gemDef, data.gemConfig->GetGemDefById(3));
    EXPECT_EQ(itemM->items()[2]->name(), "Ruby(Clone)");
}

// The piece lands at z 3 and has drifted to 2.88 after 0.3 s. Seen from a fighter at the origin,
// that is outside a reach of 2.5 and inside one of 3.5.
TEST_F(PickupTest, TheyComeToTheFighterOnceItIsNear) {
    Random::Script({0, 1, 0.25});
    itemM->Drop({Some(ItemType::Star, 1)}, {0, 0, 2});
    Transform& fighter = EnterFighter()->transform();
    itemM->UpdateState(0.3f);
    const float before = At(0).z;
    itemM->SetTarget(&fighter, 2.5f);
    itemM->UpdateState(0.25f);
    EXPECT_LT(At(0).z, before);
    // In 0.25 s the drift alone makes 0.1 units, while the pull would make 1.5. The bound of 0.2
    // tells the two apart.
    EXPECT_GT(At(0).z, before - 0.2f) << "it is too far away";
    itemM->SetTarget(&fighter, 3.5f);
    itemM->UpdateState(0.25f);
    EXPECT_LT(At(0).z, before - 1) << "6 units a second";
}

TEST_F(PickupTest, WithoutAFighterTheyDriftAway) {
    itemM->Drop({Some(ItemType::Star, 20), Some(ItemType::Reward, 1)}, {0, 0, 0});
    // Thirty seconds of drift make 12 units, enough for all twenty stars to pass out of range and
    // be taken off the list by the manager itself.
    for (int i = 0; i < 30; ++i) itemM->UpdateState(1);
    ASSERT_THAT(itemM->items(), SizeIs(1)) << "what lies on the ground stays with it";
    EXPECT_EQ(itemM->items()[0]->transform().parent()->name(), "LandRoot");
    // Clear() has to take the pieces on the ground as well, since drifting doesn't remove them.
    itemM->Clear();
    EXPECT_THAT(itemM->items(), IsEmpty());
}

TEST_F(PickupTest, PausedTheyStand) {
    itemM->Drop({Some(ItemType::Star, 1)}, {0, 0, 2});
    itemM->SetPause(true);
    itemM->UpdateState(1);
    EXPECT_EQ(At(0), Vector3(0, 0, 2));
    BattleItem* item = itemM->items()[0].get();
    // The raw pointer is used again after the removal. RemoveItem() must therefore leave the
    // object alive, merely marked as released, and must accept a piece that is no longer in the
    // list.
    itemM->RemoveItem(item);
    itemM->RemoveItem(item);  // taken already
    EXPECT_TRUE(item->isReleased());
}

// --- Effects -----------------------------------------------------------------------------------------------

class EffectManagerTest : public StageTest {
protected:
    // The proxy has to know the managers before the first Play(): EffectPlayer isn't handed
    // effectM here, yet what it plays must turn up there.
    EffectManagerTest() { ObjManagerProxy::Inst().Init(unitM, bulletM, effectM, stage->camera.get()); }
    BattleEffect* Play(const char* name, Transform* anchor, bool asChild = false) {
        return EffectPlayer::Inst().PlayEffect(Template::Find(name)->Get<BattleEffect>(), anchor, asChild);
    }
};

// The flash lasts longer than 0.25 s and no longer than 0.5 s of unpaused time. Its successor
// takes over the parent as well as the place, so an effect played as a child is followed by a
// child.
TEST_F(EffectManagerTest, AnotherEffectFollowsWhereOneEnds) {
    Transform& anchor = SceneObject::Create("Anchor").transform();
    anchor.SetPosition({1, 0, 2});
    BattleEffect* flash = Play("Effect/Flash", &anchor, true);
    EXPECT_EQ(flash->transform().position(), Vector3(1, 0, 2));
    effectM->UpdateState(0.25f, 3);
    EXPECT_THAT(effectM->effects(), ElementsAre(flash));
    // The second argument of UpdateState() moves the ground the other way: 3 puts the land root at
    // z -3.
    EXPECT_EQ(effectM->GetLandRoot()->localPosition().z, -3);
    effectM->SetPause(true);
    // This whole second would end the flash if the pause let it count.
    effectM->UpdateState(1, 3);
    effectM->SetPause(false);
    EXPECT_FALSE(flash->isReleased());
    effectM->UpdateState(0.25f, 3);
    EXPECT_TRUE(flash->isReleased());
    ASSERT_THAT(effectM->effects(), SizeIs(1));
    const BattleEffect& smoke = *effectM->effects()[0];
    EXPECT_EQ(smoke.transform().parent(), &anchor);
    EXPECT_EQ(smoke.transform().position(), Vector3(1, 0, 2));
}

TEST_F(EffectManagerTest, ClearingLeavesNothing) {
    BattleEffect* flash = Play("Effect/Flash", nullptr);
    EffectPlayer::Inst().PlayLandEffect(Template::Find("Effect/Smoke")->Get<BattleEffect>(), nullptr, false);
    EXPECT_EQ(effectM->effects()[1]->transform().parent(), effectM->GetLandRoot());
    // The effect is updated directly, past the manager. Its time runs out without the manager
    // having dealt with it, and Clear() must then release it without starting the smoke that would
    // normally follow.
    flash->UpdateState(1);  // its time is over, but nothing may follow any more
    effectM->Clear();
    EXPECT_THAT(effectM->effects(), IsEmpty());
    EXPECT_TRUE(flash->isReleased());
}

// --- Bullets -----------------------------------------------------------------------------------------------

class BulletManagerTest : public StageTest {
protected:
    // The prefab is written first and the templates forgotten after it, so that Find("Shot") looks
    // at the new file. The gun is borrowed from the drone's entity and is valid as long as that
    // entity lives. Its preset is replaced by a blank one, so the drone's own settings don't shape
    // the bullets.
    BulletManagerTest() {
        assets.Write("prefabs/Shot.jsonc", R"({ "BattleBullet": {} })");
        Template::Forget();
        gun = Enter("Drone")->curEntity()->m_EmittingSysList[0].get();
        gun->m_preset = std::make_shared<EmittingSystemPreset>();
    }
    // The order is that of a real shot: taken from the pool, handed to the updater, given the
    // gun's properties, then fired. Without AddBullet() the bullet would neither be moved by
    // UpdateBullets() nor counted as active.
    BattleBullet* Shoot(Vector3 place) {
        BattleBullet* bullet = BulletPool::instance()->Get(Template::Find("Shot"), place);
        BulletUpdater::instance()->AddBullet(bullet);
        gun->SetBulletProperties(bullet);
        bullet->Shot({.parentEmitter = std::make_shared<StandardEmitter>(1, std::make_shared<EmitterParams::Param>(), gun), .speed = 2});
        return bullet;
    }
    EmittingSystem* gun;
};

// The near bullet lies exactly at the radius of 1.3 and is cleared, so the edge belongs to the
// circle. The far one is 0.1 beyond it.
TEST_F(BulletManagerTest, ClearsAllOrThoseAround) {
    BattleBullet *near = Shoot({1.3f, 0, 0}), *far = Shoot({0, 0, 1.4f});
    bulletM->ClearBullets(Vector3(0), 1.3f);
    EXPECT_TRUE(near->isReleased());
    EXPECT_FALSE(far->isReleased());
    bulletM->ClearAllBullets();
    EXPECT_TRUE(far->isReleased());
    EXPECT_EQ(BulletUpdater::instance()->activeBulletCount(), 0u);
}

TEST_F(BulletManagerTest, PausedNothingFlies) {
    const BattleBullet* bullet = Shoot(Vector3(0));
    // Tells whether one step moves the bullet; at speed 2 a step of 0.1 s makes 0.2 units. The
    // updater is called directly, so it must heed the pause itself.
    const auto fly = [&] {
        const Vector3 before = bullet->transform().position();
        BulletUpdater::instance()->UpdateBullets(0.1f);
        return bullet->transform().position() != before;
    };
    bulletM->SetPause(true);
    EXPECT_TRUE(EmittingUpdater::instance()->isPause);
    EXPECT_FALSE(fly());
    bulletM->SetPause(false);
    EXPECT_TRUE(fly());
}

}  // namespace
