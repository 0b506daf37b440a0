// Whole fights, steered by their scripts.
#include <gmock/gmock.h>

#include "Allocations.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/map/ItemPool.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/EffectPool.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Random.hpp"
#include "engine/scene/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "stage/test/FightScene.hpp"

using namespace Kestrune;
using namespace Kestrune::BattleCore;

namespace {

class FightTest : public testing::Test {
protected:
    FightTest() {
        Random::Seed(1);
        FrameLoop::SetDrawing(false);
    }
    ~FightTest() override { Unload(); }

    static void Unload() {
        Scene::UnloadAll();
        ForgetSingletons();
    }

    FightScene& Load(const std::string& name) {
        const auto loading = Scene::LoadBeside("battle/" + name);
        while (!loading->done) FrameLoop::Step();
        return *Scene::FindObject("Controller")->Get<FightScene>();
    }
    static void Run(float seconds) {
        for (int i = 0; i < int(seconds * 60); ++i) FrameLoop::Step();
    }
};

template <class Pool>
int32_t CountInUse(const std::string& folder) {
    Pool& pool = *Pool::instance();
    int32_t count = 0;
    for (const std::string& name : Assets::List("prefabs/" + folder, ".jsonc")) count += pool.GetActiveObjectCount(Template::Find(folder + name));
    for (const Transform* parked : pool.transform().children()) count -= parked->Get<ReusableMono>()->isReleased();
    return count;
}

TEST_F(FightTest, EveryFightRunsWithoutAComplaint) {
    for (const std::string& name : Assets::List("scenes/battle/", ".jsonc")) {
        SCOPED_TRACE(name);
        LogCapture log;
        Load(name);
        Run(60);
        EXPECT_EQ(log.errors(), "");
        Unload();
    }
}

TEST_F(FightTest, AfterTenMinutesAllIsBackInThePools) {
    FightScene& fight = Load("Kestrel");
    Run(600);
    EXPECT_GT(BulletUpdater::instance()->activeBulletCount(), 0u);
    EXPECT_GT(CountInUse<BattleUnitPool>("Unit/"), 0);
    fight.Clear();
    EXPECT_EQ(BulletUpdater::instance()->activeBulletCount(), 0u);
    EXPECT_EQ(CountInUse<BulletPool>("Bullets/"), 0);
    EXPECT_EQ(CountInUse<EffectPool>("Effect/"), 0);
    EXPECT_EQ(CountInUse<BattleUnitPool>("Unit/"), 0);
    EXPECT_EQ(CountInUse<ItemPool>("Item/"), 0);
}

// Shots come and go, but all of them are pooled. Frames in which a unit comes, leaves or loses a part may take memory.
TEST_F(FightTest, ASteadyFrameTakesNoMemory) {
    FightScene& fight = Load("Wave");
    FromJsonText(fight, R"({ "fighter": { "attribute": { "hpMAX": 1000000000 } }, "batches": [
        { "unit": "Moth", "count": 10, "interval": 0.1, "enterPath": "EnterMiddle", "walkPath": "Roam", "attribute": { "hpMAX": 1000000000 } },
        { "unit": "Mantis", "count": 10, "interval": 0.1, "enterPath": "EnterLeft", "walkPath": "Hover", "attribute": { "hpMAX": 1000000000 } }] })");
    Run(60);
    size_t frames = 0;
    for (int i = 0; i < 600; ++i) {
        const size_t before = AllocationCount();
        FrameLoop::Step();
        frames += AllocationCount() != before;
    }
    EXPECT_EQ(frames, 0u);
}

}  // namespace
