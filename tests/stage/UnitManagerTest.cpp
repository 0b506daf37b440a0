// Who stays in the battle, whom homing shots follow, and what is cleared when.
#include "StageTest.hpp"
#include "battle/patterns/EmittingUpdater.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The view reaches 11.5 units up and down from the middle, and units count as seen 4.6 units further.
class UnitManagerTest : public StageTest {
protected:
    // UpdateState of the unit manager makes the choice, but the updater keeps it, so it is read
    // from there. Null means that nobody is being followed.
    static IBattleEntity* HomingEnemy() { return BattleCore::EmittingUpdater::instance()->GetHomingEnemy().get(); }
};

// The second argument of UpdateState is a distance and not a speed: 5 moves the ground by 5
// towards negative z, however short the frame.
TEST_F(UnitManagerTest, TheGroundMovesUnlessPaused) {
    unitM->SetPause(true);
    unitM->UpdateState(frame, 5);
    EXPECT_EQ(unitM->GetLandRoot()->localPosition().z, 0);
    unitM->SetPause(false);
    unitM->UpdateState(frame, 5);
    EXPECT_EQ(unitM->GetLandRoot()->localPosition().z, -5);
}

TEST_F(UnitManagerTest, WhoIsDeadOrLeftBehindGoes) {
    // The view's 11.5 and the 4.6 beyond it make a limit of 16.1, so z -16 stays and z -16.3 goes.
    // Being 90 to the side does no harm. Long at z -20 still reaches up to -15 and stays; at z -22
    // it ends at -17 and goes.
    const struct {
        const char* what;
        const char* unit;
        UnitState state;
        Vector3 place;
        bool stays;
    } cases[] = {
        {"in the air anywhere", "Foe", UnitState::Normal, {0, 0, 100}, true},
        {"dead in the air", "Foe", UnitState::Died, {0, 0, 0}, false},
        {"a wreck in view", "Hulk", UnitState::Died, {0, 0, -16}, true},
        {"a wreck out of view", "Hulk", UnitState::Died, {0, 0, -16.3f}, false},
        {"on the ground in view", "Tank", UnitState::Normal, {0, 0, -16}, true},
        {"on the ground beside the view", "Tank", UnitState::Normal, {90, 0, 0}, true},
        {"on the ground out of view", "Tank", UnitState::Normal, {0, 0, -16.3f}, false},
        {"on the ground, waiting", "Tank", UnitState::Prepare, {0, 0, 90}, true},
        {"dead on the ground in view", "Tank", UnitState::Died, {0, 0, 0}, true},
        {"its end in view", "Long", UnitState::Normal, {0, 0, -20}, true},
        {"its end out of view", "Long", UnitState::Normal, {0, 0, -22}, false},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.what);
        BattleUnit* unit = Enter(row.unit, row.place);
        // Enter leaves the unit in its normal state, so the state of the row has to follow it. The
        // update then carries neither time nor distance, which judges the unit exactly where it
        // was put.
        unit->PutIntoState(row.state);
        unitM->UpdateState(0, 0);
        EXPECT_EQ(IsThere(unit), row.stays);
        EXPECT_EQ(unit->isReleased(), !row.stays);
        unitM->Clear();
    }
}

TEST_F(UnitManagerTest, AWreckMovesWithTheGroundUntilItIsOutOfView) {
    BattleUnit* unit = Enter("Hulk");
    unit->PutIntoState(UnitState::Died);
    // This update carries no distance. After it the wreck travels with the ground: 10 further puts
    // it at z -10, still inside the limit of 16.1, and 17 more would put it at -27, well beyond.
    unitM->UpdateState(0, 0);
    unitM->UpdateState(0, 10);
    EXPECT_EQ(unit->transform().position().z, -10);
    EXPECT_TRUE(IsThere(unit));
    unitM->UpdateState(0, 17);
    EXPECT_FALSE(IsThere(unit));
}

// The reach is 10 from the fighter at the origin: 10.1 is too far, 10 is just near enough. A
// target once chosen is kept while it can be hit, so the order of entering decides and not the
// distance.
TEST_F(UnitManagerTest, HomingShotsFollowTheFirstInReachUntilItIsLost) {
    PlayerAircraft* fighter = EnterFighter();
    BattleUnit* far = Enter("Foe", {0, 0, 10.1f});
    unitM->UpdateState(0, 0);
    EXPECT_EQ(HomingEnemy(), nullptr);

    BattleUnit* first = Enter("Foe", {0, 0, 10});
    unitM->UpdateState(0, 0);
    EXPECT_EQ(HomingEnemy(), first->curEntity());
    EXPECT_EQ(fighter->targetForPet, first->curEntity());
    BattleUnit* closer = Enter("Foe", {0, 0, 1});
    unitM->UpdateState(0, 0);
    EXPECT_EQ(HomingEnemy(), first->curEntity()) << "a closer one changes nothing";

    // Puts the first target at z 10 out of view and leaves the one at z 1 in it. When that one
    // loses its colliders too, nobody is left to follow, as the one at 10.1 is both too far and
    // out of view.
    stage->isInView = [&](Vector3 place) { return place.z < 9; };
    unitM->UpdateState(frame, 0);  // places are worked out once a frame
    unitM->UpdateState(frame, 0);
    EXPECT_EQ(HomingEnemy(), closer->curEntity());
    closer->curEntity()->SetCollidersEnabled(false);
    unitM->UpdateState(0, 0);
    EXPECT_EQ(HomingEnemy(), nullptr);

    // The state is changed before the colliders come back, so that only the state stands against
    // choosing the unit at z 1 again.
    stage->state = StageState::WaveClearing;
    closer->curEntity()->SetCollidersEnabled(true);
    unitM->UpdateState(0, 0);
    EXPECT_EQ(HomingEnemy(), nullptr) << "nobody is chosen between the waves";
    EXPECT_TRUE(IsThere(far));
}

// From z 5 the two halves of Pair are both 1 away, so the left one wins by its place in the list.
// The fighter at z 4 is as near but not on the enemy layer. Foe at z -3 is 8 away, within 9, and
// exactly 3 from the origin, which shows that the range includes its edge.
TEST_F(UnitManagerTest, TheClosestTargetIsTheEarlierOfTwoAsNear) {
    const int32_t enemies = LayerUtil::enemyLayer();
    EnterFighter({0, 0, 4});
    BattleUnit* pair = Enter("Pair", {0, 0, 5});
    BattleUnit* other = Enter("Foe", {0, 0, -3});
    BattleEntity *left = pair->curEntities[0].get(), *right = pair->curEntities[1].get();
    const auto closest = [&](Vector3 center, float range, std::vector<Ref<IBattleEntity>> excludes = {}) {
        return unitM->GetClosestTarget(enemies, center, range, &excludes);
    };
    EXPECT_EQ(closest({0, 0, 5}, 9), left);
    EXPECT_EQ(closest({0, 0, 5}, 9, {left}), right);
    EXPECT_EQ(closest({0, 0, 5}, 9, {left, right}), other->curEntity());
    EXPECT_EQ(closest({0, 0, 0}, 3), other->curEntity());
    EXPECT_EQ(closest({0, 0, 0}, 2.9f), nullptr);
    EXPECT_EQ(closest({0, 0, -3}, 0), other->curEntity());
    EXPECT_EQ(closest({0, 0, -3.1f}, 0), nullptr);
    other->SetPause(true);
    EXPECT_EQ(closest({0, 0, -3}, 1), nullptr);
    EXPECT_EQ(unitM->GetClosestTarget(enemies, {0, 0, 5}, 9, nullptr), left);
}

TEST_F(UnitManagerTest, ANewSegmentKeepsOnlyTheFighter) {
    PlayerAircraft* fighter = EnterFighter();
    BattleUnit* foe = Enter("Foe", {0, 0, 2});
    Enter("Tank", {0, 0, 12});
    // Moves the ground off its start and lets a target be chosen; otherwise the checks for a
    // ground at 0 and no target would hold without any clearing.
    unitM->UpdateState(0, 7);
    ASSERT_EQ(HomingEnemy(), foe->curEntity());
    // The leavers are told from the last one entered to the first, with the fighter passed over.
    unitM->ClearForSegment();
    EXPECT_THAT(unitM->units(), ElementsAre(fighter));
    EXPECT_EQ(unitM->curPlayer, fighter);
    EXPECT_EQ(HomingEnemy(), nullptr);
    EXPECT_EQ(fighter->targetForPet, nullptr);
    EXPECT_EQ(unitM->GetLandRoot()->localPosition(), Vector3(0));
    EXPECT_THAT(stage->told, ElementsAre("gone Tank(Clone)", "gone Foe(Clone)")) << "a forgotten one would hold up later waves";
}

TEST_F(UnitManagerTest, NobodyAimsAtAFighterThatHasLeft) {
    PlayerAircraft* fighter = EnterFighter();
    // A reference to the updater's own entry, so the checks below see what RemoveUnit does to it.
    auto& aimedAt = BattleCore::EmittingUpdater::instance()->player;
    aimedAt = Ref<IBattleEntity>(fighter->curEntity());
    unitM->RemoveUnit(Enter("Foe"));
    EXPECT_EQ(aimedAt, fighter->curEntity());
    unitM->RemoveUnit(fighter);
    EXPECT_EQ(unitM->curPlayer, nullptr);
    EXPECT_EQ(aimedAt, nullptr);
    EXPECT_THAT(unitM->units(), IsEmpty());
}

TEST_F(UnitManagerTest, TheEndOfAWaveClearsTheGroundOrTheAir) {
    PlayerAircraft* fighter = EnterFighter();
    BattleUnit *flying = Enter("Foe"), *tank = Enter("Tank"), *waiting = Enter("Tank");
    waiting->PutIntoState(UnitState::Prepare);
    // The waiting tank is taken out at once. The other one only loses its hit points and stays
    // registered for now. The flying unit keeps its hit points until the second call, which spares
    // the fighter although he flies too.
    unitM->ClearCurrLandUnits();
    EXPECT_FALSE(IsThere(waiting)) << "it was never seen";
    EXPECT_TRUE(IsThere(tank)) << "it dies as if shot down";
    EXPECT_EQ(tank->curEntity()->hp(), 0);
    EXPECT_GT(flying->curEntity()->hp(), 0);
    unitM->ClearCurrFlyingUnits();
    EXPECT_EQ(flying->curEntity()->hp(), 0);
    EXPECT_GT(fighter->hp(), 0);
}

// --- Events ----------------------------------------------------------------------------------------------

class Listener : public Tracked, public IBattleUnitEventHandler {
public:
    std::vector<std::string> heard;
    void OnBattleEntityHPChanged(BattleUnit*, BattleEntity*, int64_t hp, bool) override { heard.push_back(Format("hp {0}", hp)); }
    void OnBattleEntityDamageDodged(BattleUnit*, BattleEntity*, bool) override { heard.emplace_back("dodged"); }
    void OnBattleUnitRevival(BattleUnit*) override { heard.emplace_back("revival"); }
    void OnBattleUnitBeginToDied(BattleUnit*) override { heard.emplace_back("dies"); }
    void OnBattleEntityDestory(BattleEntity*) override { heard.emplace_back("lost"); }
    void OnItemCollided(BattleItem*) override { heard.emplace_back("item"); }
};

// The manager must drop its listeners when a unit leaves. If they stayed on the pooled object, its
// second entry would add another set, and the damage of 30 would be heard twice.
TEST_F(UnitManagerTest, AReusedUnitTellsEverythingOnce) {
    Listener listener;
    unitM->Init(&listener, stage.get());
    BattleUnit* unit = Enter("Foe");
    unitM->RemoveUnit(unit);
    ASSERT_EQ(Enter("Foe"), unit);
    listener.heard.clear();
    unit->curEntity()->DamageDmmediate(30, false, false);
    unit->onBattleItemCollided.Invoke(nullptr);
    EXPECT_THAT(listener.heard, ElementsAre("hp 30")) << "only the fighter collects";
    unitM->RemoveUnit(unit);
    unit->onUnitBeginToDied.Invoke(unit);
    EXPECT_EQ(listener.heard.size(), 1u);

    EnterFighter()->onBattleItemCollided.Invoke(nullptr);
    EXPECT_EQ(listener.heard.back(), "item");
}

}  // namespace
