// Pets: hidden under the fighter, out when there is somebody to shoot, and back.
#include "FighterTest.hpp"

using namespace Kestrune;

namespace {

using State = BattlePetController::State;

class PetTest : public FighterTest {
protected:
    // The controller of the pets is the first of the fighter's sub-units and is there before any
    // pet is. The tests read its state through this pointer.
    PetTest() {
        Unit("Enemy", R"("BattleUnit": { "m_UnitSteps": [ { "m_Entities": ["/Body"] } ] }, "/Body": { "BattleEntity": {} })");
        config.petRes = "Pet";
        level.pointPetAtk = 20;
        std::vector<ISubBattleUnit*> followers;
        fighter.FetchSubBattleUnits(followers);
        pets = dynamic_cast<BattlePetController*>(followers.at(0));
    }

    // Gives the fighter that many pets. It hides the base's Bring, which is why the fighter below
    // is brought with the qualified name.
    void Bring(int32_t count) {
        level.pointPetCount = count;
        fighter.InitPets(&config, &level);
    }
    std::vector<BattleUnit*> Units() const { return BattleUnitPool::instance()->GetActiveObjectList(Template::Find("Unit/Pet")); }
    // Each call brings one more enemy; the earlier ones stay on the stage but are no longer the
    // target.
    void Aim(Vector3 place) {
        BattleUnit* enemy = stage->Bring(Template::Find("Unit/Enemy"));
        enemy->transform().SetPosition(place);
        fighter.SetTargetForPet(enemy->curEntity());
    }
    // Seconds until the pets are in that state; ten at most.
    float Until(State state) {
        float seconds = 0;
        for (; pets->currState() != state && seconds < 10; seconds += frame) PassFrames(fighter, 1);
        return seconds;
    }

    PlayerAircraft& fighter = FighterTest::Bring();
    BattlePetController* pets;
    PetConfig config;
    AttributeLevel level;
};

TEST_F(PetTest, ComeOutFightAndHideAgain) {
    Bring(2);
    fighter.transform().SetPosition({1, 0, 1});
    PassFrames(fighter, 1);
    EXPECT_EQ(pets->currState(), State::Init);
    for (const BattleUnit* pet : Units()) {
        EXPECT_FALSE(pet->isActive());
        // Inactive pets still have to follow, 0.15 below the fighter, so that they come out from
        // where it is now.
        EXPECT_TRUE(Near(pet->transform().position(), {1, -0.15f, 1})) << "hidden, it rides along";
    }

    Aim({1, 0, 9});
    PassFrames(fighter, 1);
    EXPECT_EQ(pets->currState(), State::ExitCabin);
    for (const BattleUnit* pet : Units()) EXPECT_TRUE(pet->isActive());
    EXPECT_LT(Until(State::Ready), 1);
    EXPECT_LE(Until(State::Tracking), frame);
    for (const BattleUnit* pet : Units()) EXPECT_FALSE(pet->GetShooting()) << "not before it is near";
    // Time enough to fly up to the enemy. They begin to shoot only near it and then keep their
    // distance, lockDist, from it.
    PassSeconds(fighter, 6);
    for (const BattleUnit* pet : Units()) {
        EXPECT_TRUE(pet->GetShooting());
        EXPECT_NEAR(glm::distance(pet->transform().position(), Vector3(1, 0, 9)), config.lockDist, 0.5f);
    }

    fighter.SetTargetForPet(nullptr);
    // Without a target they wait for one second, still shooting, before they turn back. After 0.9
    // s a new target is in time.
    PassSeconds(fighter, 0.9f);
    EXPECT_EQ(pets->currState(), State::TrackingIdle);
    EXPECT_TRUE(Units()[0]->GetShooting());
    Aim({1, 0, 9});
    PassFrames(fighter, 1);
    EXPECT_EQ(pets->currState(), State::Tracking) << "a short pause isn't the end";

    fighter.SetTargetForPet(nullptr);
    PassFrames(fighter, 1);
    // The frame before has begun the wait, so about one second is left until they give up and stop
    // shooting.
    EXPECT_NEAR(Until(State::TrackingBack), 1, frame);
    EXPECT_FALSE(Units()[0]->GetShooting());
    EXPECT_LT(Until(State::Ready), 5);
    // Back at their places they rest for half a second, then go under the fighter and become
    // inactive.
    EXPECT_NEAR(Until(State::EnterCabin), 0.5f, frame);
    EXPECT_LT(Until(State::Init), 2);
    for (const BattleUnit* pet : Units()) EXPECT_FALSE(pet->isActive());
}

TEST_F(PetTest, EachHasItsPlaceAtRest) {
    const struct {
        int32_t count;
        std::vector<float> places;  // x, from the fighter
    } cases[] = {{1, {1}}, {3, {-3, 1, 2}}, {4, {-3, -2, 1, 2}}, {6, {-3, -2, -1, 1, 2, 3}}};
    for (const auto& [count, places] : cases) {
        SCOPED_TRACE(count);
        // The pets of the case before must be gone after this, because Pointwise also compares the
        // number.
        Bring(count);
        fighter.PetsExitCabin();
        for (int i = 0; i < 64; ++i) {  // they rest for half a second only
            PassFrames(fighter, 1);
            if (pets->currState() != State::ExitCabin) fighter.PetsExitCabin();
        }
        std::vector<float> found;
        for (const BattleUnit* pet : Units()) found.push_back(pet->transform().position().x);
        std::sort(found.begin(), found.end());
        EXPECT_THAT(found, testing::Pointwise(testing::FloatNear(0.05f), places));
    }
}

TEST_F(PetTest, TheirAnchorIsPulledAlong) {
    Bring(1);
    Aim({0, 0, 5});
    Until(State::Tracking);
    PassFrames(fighter, 1);
    // The anchor hangs beside the fighter under the same parent and not on the fighter itself, so
    // it can move on its own.
    const Transform& anchor = *fighter.transform().parent()->Find("[PetAnchor]");
    // It stops 2 units before the target: 5 - 2 = 3. A target at 4 is only 1 away, so then it
    // doesn't move.
    EXPECT_TRUE(Near(anchor.position(), {0, 0, 3})) << "so far from the target";
    Aim({0, 0, 4});
    PassFrames(fighter, 1);
    EXPECT_TRUE(Near(anchor.position(), {0, 0, 3})) << "near enough";
}

TEST_F(PetTest, AreAsStrongAsTheFighterMakesThem) {
    Bring(2);
    BattleAttribute gem;
    gem.petAtk = 5;
    gem.petAtkP = 0.5f;
    gem.atk = 1000;
    fighter.SetAttributes({&gem});
    for (BattleUnit* pet : Units()) {
        // The attack is 20 from the level plus 5 from the gem's petAtk. The gem's own atk of 1000
        // is for the fighter and must not reach them.
        EXPECT_EQ(pet->GetAttribute().atk, 25);
        EXPECT_EQ(pet->GetAttribute().atkP, 0.5f);
        EXPECT_EQ(pet->curEntity()->hp(), 1999);
    }
}

TEST_F(PetTest, DieWithTheFighterAndReturnWithIt) {
    int asked = 0;
    fighter.onUnitRevival.AddListener([&](BattleUnit*) { ++asked; });
    Bring(3);
    // Once with the pets still hidden and once with them out at an enemy, since both must end and
    // return in the same way.
    for (const bool areOut : {false, true}) {
        if (areOut) {
            Aim({0, 0, 3});
            Until(State::Tracking);
        }
        asked = 0;
        fighter.ForceDestroy();
        // The fighter's question about a revival comes only when the pets have finished dying;
        // until then the count stays 0.
        PassFrames(fighter, 1);
        EXPECT_TRUE(pets->isDestroying());
        EXPECT_EQ(asked, 0) << "it waits for them";
        PassSeconds(fighter, 0.25f);
        EXPECT_FALSE(pets->isDestroying());
        EXPECT_GT(asked, 0);
        EXPECT_EQ(Units().size(), 0u);
        fighter.Revival();
        fighter.SetState(UnitState::Normal);
        EXPECT_EQ(pets->currPetCount(), 3u);
        EXPECT_EQ(Units().size(), 3u);
    }
    fighter.ForceDestroy();
    PassFrames(fighter, 1);
    ASSERT_TRUE(pets->isDestroying());
    // Removed in the middle of their dying, they have to go at once, without another frame.
    stage->RemoveUnit(&fighter);
    EXPECT_EQ(Units().size(), 0u) << "whoever gives up now would find them in his next battle";
}

}  // namespace
