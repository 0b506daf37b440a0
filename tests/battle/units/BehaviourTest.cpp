// How enemies come, work, leave and come again, and how units move.
#include "../player/FighterTest.hpp"
#include "battle/units/StandardUnitAI.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using AIState = StandardUnitAI::State;

// Two points and no handles make a straight way. Without a transform its points hold as they are,
// unless relative makes it start at the unit.
std::shared_ptr<const VertexPath> Way(Vector3 from, Vector3 to, bool relative = false) {
    BezierPath path;
    path.relative = relative;
    path.points = {{.at = from}, {.at = to}};
    return std::make_shared<VertexPath>(path, nullptr);
}

// One enemy with a speed of 8, which is 0.125 units in a frame of 1/64 second. The distances and
// times in the tests follow from this.
class BehaviourTest : public FighterTest {
protected:
    BehaviourTest() {
        Unit("Enemy", R"("BattleUnit": { "m_MoveSpeed": 8, "m_UnitSteps": [ { "m_Entities": ["/Body"] } ] }, "/Body": { "BattleEntity": {}, "SphereCollider": {} })");
        unit = stage->Bring(Template::Find("Unit/Enemy"));
    }

    // Puts the unit to work and lets the frame pass in which it wakes. The sleep callback is set
    // before the unit gets its behaviour, and removes the unit from the stage, so tests can tell
    // by isReleased whether it has gone.
    void Launch(StandardUnitAI::Data data) {
        auto behaviour = std::make_shared<StandardUnitAI>(unit, std::move(data));
        behaviour->BattleUnitSleep = [this](BattleUnit* asleep) {
            ++sleeps;
            stage->RemoveUnit(asleep);
        };
        unit->AI = ai = behaviour;
        unit->SetState(UnitState::Pose);
        PassFrames(1);
    }
    // Hides the base fixture's function of this name, which takes a unit. The frame loop steps
    // first, then the enemy.
    void PassFrames(int frames) {
        for (; frames > 0; --frames) {
            FrameLoop::Step(frame);
            unit->UpdateState(frame);
        }
    }
    // The cast cuts off fractions, so times should be multiples of 1/64: 1 - frame gives 63
    // frames.
    void PassSeconds(float seconds) { PassFrames(int(seconds / frame)); }
    Vector3 At() const { return unit->transform().position(); }

    BattleUnit* unit;
    std::shared_ptr<StandardUnitAI> ai;
    int sleeps = 0;
};

// --- Coming, working, leaving ----------------------------------------------------------------------------

TEST_F(BehaviourTest, ComesInWorksAndLeaves) {
    // The way in is 4 units, 32 frames; the work takes 64 frames and the way out, 8 units, another
    // 64.
    Launch({.enterVertexPath = Way({0, 0, 10}, {0, 0, 6}), .exitVertexPath = Way({0, 0, 0}, {8, 0, 0}), .unitDuring = 1});
    PassFrames(1);
    EXPECT_EQ(ai->curState(), AIState::Entrying);
    EXPECT_TRUE(Near(At(), {0, 0, 9.875f})) << "it goes in the frame in which it wakes";
    PassSeconds(0.5f);
    EXPECT_TRUE(Near(At(), {0, 0, 6}));
    EXPECT_EQ(ai->curState(), AIState::Working);
    PassSeconds(1 - frame);
    EXPECT_EQ(ai->curState(), AIState::Working);
    PassFrames(1);
    EXPECT_EQ(ai->curState(), AIState::Exiting);
    // The way out isn't relative, so the unit leaves from the origin, although it worked at z = 6.
    // In the frame of the change it already takes its first step of 0.125.
    EXPECT_TRUE(Near(At(), {0.125f, 0, 0}));
    PassSeconds(1);
    EXPECT_EQ(ai->curState(), AIState::Sleeping);
    EXPECT_EQ(sleeps, 1);
    EXPECT_TRUE(unit->isReleased());
}

TEST_F(BehaviourTest, ARelativeWayBeginsWhereItStands) {
    // The same way out as a relative one: x grows from where the unit stands, and z stays at 6.
    Launch({.enterVertexPath = Way({0, 0, 10}, {0, 0, 6}), .exitVertexPath = Way({0, 0, 0}, {8, 0, 0}, true)});
    PassSeconds(0.75f);
    EXPECT_GT(At().x, 0);
    EXPECT_NEAR(At().z, 6, 0.001f);
}

TEST_F(BehaviourTest, SkipsWhatItHasNoWayFor) {
    // A duration of 0 means no work at all, a negative one work without end. With no way out and
    // no time left, the unit goes to sleep on the spot.
    const struct {
        const char* what;
        float during;
        bool enters, leaves;
        AIState after;  // in the frame after it has woken, or arrived
    } cases[] = {
        {"no way in", 1, false, true, AIState::Working},        {"no time, and a way out", 0, false, true, AIState::Exiting},
        {"in and out again", 0, true, true, AIState::Exiting},  {"in and gone", 0, true, false, AIState::Sleeping},
        {"nothing at all", 0, false, false, AIState::Sleeping}, {"no end", -1, false, false, AIState::Working},
    };
    for (const auto& [what, during, enters, leaves, after] : cases) {
        SCOPED_TRACE(what);
        sleeps = 0;
        Launch({.enterVertexPath = enters ? Way({0, 0, 1}, {0, 0, 0}) : nullptr, .exitVertexPath = leaves ? Way({0, 0, 0}, {0, 0, 9}) : nullptr, .unitDuring = during});
        // The way in is 1 unit, 8 frames, and two more are for the change of state.
        PassFrames(enters ? 10 : 2);
        EXPECT_EQ(ai->curState(), after);
        EXPECT_EQ(sleeps, after == AIState::Sleeping);
        EXPECT_EQ(unit->isReleased(), after == AIState::Sleeping);
        // In the cases that end asleep the callback has already removed the unit, so this is a
        // second removal and must do no harm.
        stage->RemoveUnit(unit);
        EXPECT_FALSE(unit->IsMoving()) << "it takes nothing into its next life";
        // The following cases go on using the same pointer, so the pool has to return this very
        // unit.
        ASSERT_EQ(stage->Bring(Template::Find("Unit/Enemy")), unit);
    }
}

TEST_F(BehaviourTest, GoneInTheMiddleOfItsWorkItDoesNothingMore) {
    Bring().transform().SetPosition({5, 0, 0});
    // The time runs out while the unit both looks and walks, so it is released in the middle of a
    // frame's work. What remains of that frame must not start a new move or report the sleep
    // twice.
    Launch({.isLook = true, .rotationSpeed = 64, .walkVertexPath = Way({0, 0, 0}, {0, 0, 0}), .unitDuring = 2 * frame});
    PassFrames(2);
    EXPECT_TRUE(unit->isReleased());
    EXPECT_EQ(sleeps, 1);
    EXPECT_FALSE(unit->IsMoving());
}

TEST_F(BehaviourTest, StaysUntilItHasBurst) {
    unit->m_DestroyAction.playAnimation = true;
    unit->m_DestroyAction.animationParam.animationClipName = "Burst";
    assets.Write("clips/Burst.jsonc", R"({ "length": 1, "tracks": { "/Body.scale": [[0, 1], [1, 2]] } })");
    unit->rootAnimation = &unit->object().Add<Animation>();
    unit->rootAnimation->AddClip(Clip::Load("Burst"));
    // Run again with the unit's own helpers, as the destroy action and the animation were set up
    // after it had been brought.
    unit->Init(unit->battleModelProxy, unit->battleManager, unit->objManagerProxy, unit->effectPlayer);
    Launch({.unitDuring = 0.5f});
    PassSeconds(0.25f);
    unit->ForceDestroy();
    // Now 1 second has passed since the launch, twice the working time, but the clip of 1 second
    // has run for just 0.75. The unit must stay until it is over, and the last half second goes
    // beyond that.
    PassSeconds(0.75f);
    EXPECT_EQ(unit->GetCurState(), UnitState::Destroying);
    EXPECT_EQ(sleeps, 0);
    PassSeconds(0.5f);
    EXPECT_EQ(unit->GetCurState(), UnitState::Died);
}

// --- Working ---------------------------------------------------------------------------------------------

TEST_F(BehaviourTest, WalksAfterEachPause) {
    // Both values of the pause are equal, so its length is certain.
    Launch({.walkCD = {0.25f, 0.25f}, .walkType = EndOfPathInstruction::Stop, .walkVertexPath = Way({0, 0, 0}, {2, 0, 0}), .unitDuring = -1});
    PassSeconds(0.25f - frame);
    EXPECT_EQ(At(), Vector3(0));
    // 15 frames and then 17 make 32: 16 for the pause and 16 for the 2 units of the way.
    PassSeconds(0.25f + frame);
    EXPECT_TRUE(Near(At(), {2, 0, 0}));
    EXPECT_FALSE(unit->IsMoving());
    PassSeconds(1);
    EXPECT_TRUE(Near(At(), {2, 0, 0})) << "it goes on from its way's end";
}

TEST_F(BehaviourTest, AWayBackAndForthNeverEnds) {
    Launch({.walkType = EndOfPathInstruction::Reverse, .walkVertexPath = Way({0, 0, 0}, {2, 0, 0}), .unitDuring = -1});
    // A quarter of a second is 16 frames or 2 units, so each check falls on an end of the way,
    // where the unit must turn round without stopping.
    for (const float x : {2, 0, 2, 0}) {
        PassSeconds(0.25f);
        EXPECT_NEAR(At().x, x, 0.001f);
        EXPECT_TRUE(unit->IsMoving());
    }
}

TEST_F(BehaviourTest, LooksAtThePlayerWhileItWorks) {
    // A speed of 32 at 64 frames per second closes 32 / 64 = half of the remaining angle in a
    // frame: from 0 to 45 on the way to 90.
    Launch({.isLook = true, .rotationSpeed = 32, .unitDuring = -1});
    PassFrames(2);
    EXPECT_NEAR(unit->transform().euler().y, 0, 0.01f) << "nobody is there";
    Bring().transform().SetPosition({5, 0, 0});
    PassFrames(1);
    EXPECT_NEAR(unit->transform().euler().y, 45, 0.1f) << "half of the way in a frame";
    PassSeconds(1);
    EXPECT_NEAR(unit->transform().euler().y, 90, 0.1f);
    // While it is held, the unit must keep its direction even though the player moves elsewhere.
    unit->SetHolding(true);
    stage->player->transform().SetPosition({0, 0, 5});
    PassSeconds(1);
    EXPECT_NEAR(unit->transform().euler().y, 90, 0.1f);
}

// In these tests type 2 counts seconds of work and type 1 counts entrances; count says how many it
// takes until atk is added.
StageData::LoopAttr Rule(int32_t type, float count, int32_t atk) {
    StageData::LoopAttr rule;
    rule.type = type;
    rule.count = count;
    rule.attr.atk = atk;
    return rule;
}

TEST_F(BehaviourTest, GrowsStrongerTheLongerItWorks) {
    // The rules take effect one after another, not all at the first second: 1, then 1 + 10, then 1
    // + 10 + 100. After the last one the strength stays.
    Launch({.loopAttr = {Rule(2, 1, 1), Rule(2, 1, 10), Rule(2, 1, 100)}, .unitDuring = -1});
    PassFrames(1);
    for (const int32_t atk : {0, 1, 11, 111, 111, 111}) {
        EXPECT_EQ(unit->GetAttribute().atk, atk);
        PassSeconds(1);
    }
}

// --- Coming again ------------------------------------------------------------------------------------------

TEST_F(BehaviourTest, ComesAgainAndAgainAndDivesOnceItIsFrantic) {
    PlayerAircraft& fighter = Bring();
    fighter.transform().SetPosition({3, 0, 1});
    // The rule is due at the second entrance. Until then the unit arrives, is parked for half a
    // second and comes in again the same way.
    Launch({.enterVertexPath = Way({0, 0, 1}, {0, 0, 0}), .loopAttr = {Rule(1, 2, 7)}, .unitReentryTime = 0.5f});
    // One frame more than the 8 of the way in: the unit has arrived and is parked.
    PassFrames(1 + 8);
    EXPECT_EQ(unit->GetCurState(), UnitState::Ready);
    EXPECT_TRUE(unit->IsPause());
    EXPECT_FALSE(unit->curEntity()->GetRun()) << "it can't be hit meanwhile";
    PassSeconds(0.5f - 2 * frame);
    EXPECT_TRUE(unit->IsPause());
    PassFrames(1);
    EXPECT_FALSE(unit->IsPause());
    EXPECT_EQ(unit->GetCurState(), UnitState::Normal);
    EXPECT_EQ(unit->GetAttribute().atk, 0);

    PassFrames(9);
    EXPECT_EQ(unit->GetAttribute().atk, 7) << "the second time";
    const Vector3 above = stage->camera->WorldToViewport(At());
    // A viewport height of 2 is well above the visible part, which ends at 1, while x must lie
    // within the screen's width.
    EXPECT_NEAR(above.y, 2, 0.001f);
    EXPECT_GE(above.x, 0);
    EXPECT_LE(above.x, 1);
    PassSeconds(0.5f);
    const Vector3 start = At(), way = Normalize(fighter.transform().position() - start);
    PassSeconds(0.5f);
    // Half a second at speed 8 is 4 units, along the direction taken at its start; the fighter
    // doesn't move meanwhile.
    EXPECT_TRUE(Near(At(), start + way * 4.0f, 0.001f)) << "straight at the player";
    while (unit->IsMoving()) PassFrames(1);
    EXPECT_LE(At().z, -1);
    // Allows for a last step of 0.125 beyond -1.
    EXPECT_GT(At().z, -1.2f);
    PassSeconds(9);
    EXPECT_LT(stage->camera->WorldToViewport(At()).y, 2.01f) << "from below the player it would dive upwards, for ever";
}

TEST_F(BehaviourTest, ComesAgainByTheSameWayAlsoIfThatIsRelative) {
    unit->transform().SetPosition({0, 0, 1});
    // If a relative way began where the last one ended, each round would end one unit further
    // down. A round takes 8 frames and a pause of 16, so about five fit into two seconds, and the
    // rule's nine aren't reached.
    Launch({.enterVertexPath = Way({0, 0, 1}, {0, 0, 0}, true), .loopAttr = {Rule(1, 9, 7)}, .unitReentryTime = 0.25f});
    PassSeconds(2);
    while (unit->IsMoving()) PassFrames(1);
    EXPECT_NEAR(At().z, 0, 0.001f);
}

TEST_F(BehaviourTest, ShotDownAsItArrivesItDoesNotComeAgain) {
    int deaths = 0;
    unit->onUnitBeginToDied.AddListener([&](BattleUnit*) { ++deaths; });
    Launch({.enterVertexPath = Way({0, 0, 1}, {0, 0, 0}), .unitReentryTime = 0.25f});
    // Exactly the 8 frames of the way: it has stopped but isn't parked yet. The second that
    // follows is longer than the pause, so a planned return would show.
    PassFrames(8);
    ASSERT_FALSE(unit->IsMoving());
    unit->ForceDestroy();
    PassSeconds(1);
    EXPECT_EQ(unit->GetCurState(), UnitState::Died);
    EXPECT_EQ(deaths, 1);
}

TEST_F(BehaviourTest, ShotDownWhileItIsParkedItKeepsNobodyWaiting) {
    // The pause of 8 seconds is far longer than the test waits, so the unit has to die while
    // parked and not after its return.
    Launch({.enterVertexPath = Way({0, 0, 1}, {0, 0, 0}), .unitReentryTime = 8});
    PassSeconds(1);
    ASSERT_TRUE(unit->IsPause());
    unit->ForceDestroy();  // the wave is over
    PassSeconds(0.5f);
    EXPECT_EQ(unit->GetCurState(), UnitState::Died);
}

// --- Moving ------------------------------------------------------------------------------------------------

TEST_F(BehaviourTest, GoesStraightAndNeverTooFar) {
    unit->m_AutoOrientation = true;
    unit->SetState(UnitState::Normal);
    // The height of 5 is ignored: the way is 1 unit along x, or 8 frames, and it must end exactly
    // there.
    unit->ToMove(Vector3(1, 5, 0));
    PassFrames(1);
    EXPECT_TRUE(Near(At(), {0.125f, 0, 0})) << "in the plane";
    EXPECT_LT(unit->transform().euler().y, 10) << "it only begins to turn";
    PassFrames(7);
    EXPECT_EQ(At(), Vector3(1, 0, 0));
    EXPECT_FALSE(unit->IsMoving());
    // The ways are 8 and 9 units long, 1 and 1.125 seconds, so both are finished within 1.25.
    for (const float x : {9, 0}) {
        unit->ToMove(Vector3(x, 0, 0));
        PassSeconds(1.25f);
    }
    unit->ToMove(Vector3(0, 0, -5));
    PassFrames(1);
    EXPECT_NEAR(unit->transform().euler().y, 180, 0.1f) << "after a second of such ways it turns at once";
}

TEST_F(BehaviourTest, AWreckMovesOnlyIfItShall) {
    // Begins with false, as the position isn't reset: after a round with movement x would stay
    // above zero.
    for (const bool moves : {false, true}) {
        unit->m_NotDestroyOnDeath = unit->m_MoveOnDeath = moves;
        unit->SetState(UnitState::Died);
        unit->ToMove(Vector3(9, 0, 0));
        PassFrames(1);
        EXPECT_EQ(At().x > 0, moves);
    }
}

}  // namespace
