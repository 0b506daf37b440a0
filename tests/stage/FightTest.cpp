// Whole fights, steered by their scripts.
#include <gmock/gmock.h>

#include "Allocations.hpp"
#include "FightTest.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/pickups/ItemPool.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/EffectPool.hpp"
#include "engine/animation/BezierPath.hpp"
#include "engine/assets/Assets.hpp"

using namespace Kestrune;
using namespace Kestrune::BattleCore;

namespace {

template <class Pool>
int32_t CountInUse(const std::string& folder) {
    Pool& pool = *Pool::instance();
    int32_t count = 0;
    for (const std::string& name : Assets::List("prefabs/" + folder, ".jsonc")) count += pool.GetActiveObjectCount(Template::Find(folder + name));
    for (const Transform* child : pool.transform().children())
        if (const auto* instance = child->Get<ReusableMono>()) count -= instance->isReleased();
    return count;
}

TEST_F(FightTest, EveryFightRunsWithoutAComplaint) {
    for (const std::string& name : Assets::List("scenes/battle/", ".jsonc")) {
        SCOPED_TRACE(name);
        LogCapture log;
        Open(name);
        PassSeconds(60);
        EXPECT_EQ(log.errors(), "");
        Unload();
    }
}

TEST_F(FightTest, TheCameraStaysWhereTheFighterFell) {
    FightScene& fight = Load("Wave");
    FromJsonText(fight, R"({ "fighter": { "uavLeft": "DroneVulcan", "attribute": { "hpMAX": 1 } }, "steers": [{ "time": 0, "place": [0.5, 0.6] }] })");
    const auto isFlying = [&] { return bool(fight.unitM()->curPlayer); };
    ASSERT_TRUE(PassUntil(isFlying, 20));
    ASSERT_TRUE(PassUntil(std::not_fn(isFlying), 20));
    for (const Ref<BattleUnit>& unit : fight.unitM()->units()) EXPECT_FALSE(unit->isReleased()) << "its drones have left with it";
    const Transform& camera = fight.mainCamera()->transform();
    const Vector3 place = camera.position();
    PassSeconds(2);
    EXPECT_EQ(camera.position(), place);
    EXPECT_TRUE(camera.Get<CameraShake>()->IsDone());
    EXPECT_TRUE(PassUntil(isFlying, 20)) << "the next fight";
}

TEST_F(FightTest, AWaveCanBeWon) {
    for (const char* scene : {"Wave", "WaveHard", "WaveExpert", "Kestrel"}) {
        SCOPED_TRACE(scene);
        FightScene& fight = Load(scene);
        FromJsonText(fight, R"({ "fighter": { "attribute": { "hpMAX": 1000000000, "atk": 1000 } } })");
        EXPECT_TRUE(PassUntil([&] { return fight.hasWon(); }, 100));
        Unload();
    }
}

TEST_F(FightTest, ABossShowsWhatCanBeHit) {
    for (const char* boss : {"Leviathan", "Scorpion", "Aurora", "Overseer", "Gemini", "Citadel"}) {
        SCOPED_TRACE(boss);
        FightScene& fight = Load(boss);
        FromJsonText(fight, R"({ "fighter": { "attribute": { "hpMAX": 1000000000, "atk": 1 } } })");
        PassSeconds(8);
        int open = 0, shut = 0;
        for (const Ref<BattleUnit>& unit : fight.unitM()->units()) {
            if (unit->isPlayer()) continue;
            for (BattleEntity* part : unit->object().AllBelow<BattleEntity>()) {
                const Renderer* look = part->transform().Find("Whole") ? part->transform().Find("Whole")->Get<Renderer>() : nullptr;
                if (!look) continue;
                EXPECT_EQ(look->Tint().r == 1, part->GetRun()) << part->name();
                ++(part->GetRun() ? open : shut);
            }
        }
        EXPECT_GT(open, 0);
        EXPECT_GT(shut, 0);
        Unload();
    }
}

TEST_F(FightTest, TheFighterRamsWhatFliesAndPassesAboveTheGround) {
    for (const char* scene : {"Ground", "Wave"}) {
        SCOPED_TRACE(scene);
        FightScene& fight = Load(scene);
        FromJsonText(fight, R"({ "fighter": { "attribute": { "hpMAX": 1000000000 } } })");
        int passed = 0, rammed = 0;
        for (int i = 0; i < 20; ++i) {
            PassSeconds(1);
            PlayerAircraft& fighter = *fight.unitM()->curPlayer;
            const std::vector<Ref<BattleUnit>> units = fight.unitM()->units();
            for (const Ref<BattleUnit>& unit : units) {
                if (!unit || unit->isPlayer() || !unit->curEntity()->GetRun()) continue;
                fighter.curEntity()->crashCD = 0;
                fighter.transform().SetPosition(unit->curEntity()->positionInBattlePlane());
                PassFrames(2);
                ++(fighter.curEntity()->crashCD > 0 ? rammed : passed);
            }
        }
        EXPECT_GT(passed + rammed, 10);
        EXPECT_EQ(rammed > 0, scene == std::string("Wave"));
        Unload();
    }
}

// Its two beams follow each other without a pause, and who fires one doesn't move.
TEST_F(FightTest, TheLoomIsInFullViewBeforeItWeaves) {
    FightScene& fight = Load("Wave");
    FromJsonText(
        fight,
        R"({ "fighter": { "attribute": { "hpMAX": 1000000000, "atk": 0 } }, "batches": [{ "unit": "Loom", "time": 0, "count": 1, "enterPath": "EnterMiddle", "during": -1 }] })");
    const auto findLoom = [&]() -> const BattleUnit* {
        for (const Ref<BattleUnit>& unit : fight.unitM()->units())
            if (unit && !unit->isPlayer()) return unit.get();
        return nullptr;
    };
    PassUntil([&] { return findLoom() && findLoom()->isFireReleasing(); }, 15);
    const BattleUnit* loom = findLoom();
    ASSERT_TRUE(loom && loom->isFireReleasing());
    EXPECT_LT(fight.mainCamera()->WorldToViewport(loom->transform().PointToWorld({0, 0, -1})).y, 0.95f);
}

// The uppermost tenth of the screen belongs to the bars. Those who come by end outside.
TEST_F(FightTest, NobodyComesToRestBehindTheBars) {
    const Camera& camera = *Load("Wave").mainCamera();
    int32_t resting = 0;
    for (const std::string& name : BezierPath::Names()) {
        const VertexPath path(*BezierPath::Load(name), nullptr);
        const Vector3 end = camera.WorldToViewport(path.GetPointAtDistance(path.length(), EndOfPathInstruction::Stop));
        if (end.x < 0 || end.x > 1 || end.y < 0 || end.y > 1) continue;
        ++resting;
        EXPECT_LT(end.y, 0.9f) << name;
    }
    EXPECT_GT(resting, 5);
}

// Every enemy, again and again, against a fighter that has everything.
std::string Everything() {
    std::string batches;
    int time = 0;
    for (const std::string& name : Assets::List("prefabs/Unit/", ".jsonc")) {
        const auto& unit = *Template::Find("Unit/" + name)->Get<BattleUnit>();
        if (unit.m_IsPlayer) continue;
        const char* way = unit.isLandUnit() ? R"("place": [0.5, 1.1])" : R"("enterPath": "EnterMiddle", "walkPath": "Roam", "exitPath": "ExitUp", "during": 25)";
        batches += (batches.empty() ? R"({ "unit": ")" : R"(, { "unit": ")") + name + R"(", "count": 20, "interval": 30, "drops": [{ "itemId": 1, "itemCount": 3 }], )" +
                   way + R"(, "time": )" + std::to_string(time++) + " }";
    }
    return R"({ "fighter": { "unit": "player7", "uavLeft": "DroneVulcan", "uavRight": "DroneArc", "armor": "ArmorShock", "assistSkills": [103, 201, 301], "hasShield": true,
            "attribute": { "hpMAX": 1000000000, "atk": 1000 }, "weapons": [
                { "part": "Main", "preset": "player/RailGun", "buff": { "bulletPierceCount": 2 } }, { "part": "Assist", "preset": "player/SparkCannon", "buff": { "chainCount": 3, "chainDis": 5 } },
                { "part": "Missile", "preset": "player/Seeker", "buff": { "lockingDis": 12 } }, { "part": "UAV_L", "preset": "player/DroneVulcan" }, { "part": "UAV_R", "preset": "player/DroneArc" },
                { "part": "Armor", "preset": "player/ArmorShock" }, { "part": "UltimateLaser", "preset": "player/UltimateLaser3" }, { "part": "UltimateBomb", "preset": "player/UltimateBomb3" }] },
        "skills": [{ "time": 20, "ultimate": "Laser" }, { "time": 40, "ultimate": "MegaBomb" }, { "time": 60 }, { "time": 300, "ultimate": "Laser" }], "batches": [)" +
           batches + "] }";
}

TEST_F(FightTest, AfterTenMinutesAgainstEverythingAllIsBackInThePools) {
    LogCapture log;
    FightScene& fight = Load("Wave");
    FromJsonText(fight, Everything());
    PassSeconds(600);
    EXPECT_EQ(log.errors(), "");
    EXPECT_GT(BulletUpdater::instance()->activeBulletCount(), 0u);
    EXPECT_GT(CountInUse<BattleUnitPool>("Unit/"), 0);
    fight.Clear();
    fight.SetEnabled(false);
    PassSeconds(2);  // some bullets fade out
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
    // How many shots and hits meet is chance: some are prepared, as a stage does it.
    for (const char* effect : {"Effect/Hit", "Effect/FighterHit"}) EffectPool::instance()->CreatePool(Template::Find(effect), 100);
    for (const char* bullet : {"Bullets/EnemyDrop", "Bullets/EnemyLong", "Bullets/PlayerShot", "Bullets/PlayerRocket"})
        BulletPool::instance()->CreatePool(Template::Find(bullet), 800);
    PassSeconds(60);
    size_t frames = 0;
    for (int i = 0; i < 600; ++i) {
        const size_t before = AllocationCount();
        FrameLoop::Step();
        frames += AllocationCount() != before;
    }
    EXPECT_EQ(frames, 0u);
}

}  // namespace
