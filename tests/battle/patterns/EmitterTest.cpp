// What one entry of a pattern fires: how many, where to, how fast and when.
#include "../ShotTest.hpp"
#include "battle/patterns/StandardEmitter.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;
using testing::Pointwise;

namespace {

// Plays one entry at a time on a gun and measures the bullets that result. A test hands an entry
// to Play and lets frames pass, or to Fire, which gives back a bullet, and then reads angle,
// place, speed or index. The helpers work on the one shared list of bullets in flight, so bullets
// are removed before the next case is measured. VolleyFrames and SpeedOf let time pass themselves,
// so whatever depends on the present frame has to be read before them.
class EmitterTest : public ShotTest {
protected:
    // Where the bullets fly, as angles, in the order of firing.
    static std::vector<float> Angles() {
        std::vector<float> angles;
        for (const BattleBullet* bullet : InFlight()) angles.push_back(AngleOf(bullet));
        return angles;
    }
    // In which frames something was fired.
    static std::vector<int> VolleyFrames(int frames) {
        // A volley shows as growth of the list from one frame to the next, so three ways fired
        // together count once.
        std::vector<int> volleys;
        size_t fired = 0;
        for (int i = 1; i <= frames; ++i) {
            PassFrames(1);
            if (InFlight().size() > fired) volleys.push_back(i);
            fired = InFlight().size();
        }
        return volleys;
    }
    static float SpeedOf(const BattleBullet* bullet) {
        const Vector3 before = bullet->position();
        PassFrames(1);
        return glm::distance(bullet->position(), before) / frame;
    }
};

TEST_F(EmitterTest, EachWayOfAFanHasItsAngleAndPlace) {
    // The first way of an odd fan flies straight and the others alternate: 90, 92, 88. An even fan
    // has no middle and starts half a step off: 180 with 10 between gives 175 and 185. Angles grow
    // to the left, so the way at 92 also starts 0.1 to the left, written -0.1.
    const struct {
        const char* entry;
        std::vector<float> angles, places;  // places: to the right of the way it flies
    } cases[] = {
        {R"("angle": 30, "pos": 0.2, "bulletNum": 1)", {30}, {0.2f}},
        {R"("angle": 90, "wayNum": 3, "bulletNum": 3, "distParam": {})", {90, 92, 88}, {0, -0.1f, 0.1f}},
        {R"("angle": 180, "wayNum": 2, "bulletNum": 2, "distParam": { "betweenAngle": 10 })", {175, 185}, {0.05f, -0.05f}},
        {R"("angle": 0, "wayNum": 8, "bulletNum": 8, "distParam": { "betweenAngle": 45, "betweenPos": 0 })",  // a ring
         {337.5f, 22.5f, 292.5f, 67.5f, 247.5f, 112.5f, 202.5f, 157.5f},
         std::vector<float>(8, 0)},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.entry);
        Fire(enemy, row.entry);
        std::vector<float> places;
        for (const BattleBullet* bullet : InFlight()) {
            // The direction turned a quarter to the right on the ground: (0, 0, 1) gives (1, 0,
            // 0).
            const Vector3 right(bullet->direction().z, 0, -bullet->direction().x);
            places.push_back(glm::dot(bullet->position() - enemy->position(), right));
        }
        EXPECT_THAT(Angles(), Pointwise(FloatNear(0.01f), row.angles));
        EXPECT_THAT(places, Pointwise(FloatNear(0.001f), row.places));
        for (BattleBullet* bullet : InFlight()) bullet->RemoveThis();
    }
}

TEST_F(EmitterTest, StepsAndWavesGoOnFromVolleyToVolley) {
    Play(enemy, Entry(R"("angle": 0, "bulletNum": 3, "bulletSpeed": 1, "betweenDelay": 0, "shiftParam": { "angle": 10, "speed": 0.5 })"));
    PassFrames(5);
    // A delay of zero still leaves two frames from volley to volley, so the bullets come in frames
    // 1, 3 and 5, and five frames are just enough.
    EXPECT_THAT(Angles(), Pointwise(FloatNear(0.01f), {0.0f, 10.0f, 20.0f}));
    EXPECT_NEAR(SpeedOf(InFlight()[2]), 2, 0.001f);

    for (BattleBullet* bullet : InFlight()) bullet->RemoveThis();
    for (const bool isInverse : {false, true}) {
        BattleBullet* bullet =
            Fire(enemy, R"("angle": 90, "bulletSpeed": 3, "bulletNum": 1, "shiftParam": { "angleWaveRange": 40, "angleWaveSpeed": 500, "speedWaveRange": 2,
            "speedWaveSpeed": 500, "angleSinWaveInverse": )" +
                            std::string(isInverse ? "true }" : "false }"));
        // Read the count before SpeedOf passes another frame. A wave speed of 500 moves the wave
        // on by 5 radians a frame. A range is the full width: 40 sways by 20 to either side, 2 by
        // 1. The inverse flips the angle's wave but not the speed's.
        const float wave = std::sin(GameTimer::instance()->totalFrameCount() * 5);
        EXPECT_NEAR(AngleOf(bullet), 90 + 20 * (isInverse ? -wave : wave), 0.01f);
        EXPECT_NEAR(SpeedOf(bullet), 3 + wave, 0.001f);
    }
}

TEST_F(EmitterTest, SpreadIsDrawnForAngleThenPlaceThenSpeed) {
    Random::Script({5, 0.5, 2});
    BattleBullet* bullet =
        Fire(enemy, R"("angle": 0, "bulletNum": 1, "bulletSpeed": 1, "randomParam": { "angleRange": [-5, 5], "posRange": [0, 1], "speedRange": [1, 2] })");
    EXPECT_NEAR(AngleOf(bullet), 5, 0.01f);
    EXPECT_NEAR(glm::distance(bullet->position(), enemy->position()), 0.5f, 0.001f);
    EXPECT_NEAR(SpeedOf(bullet), 3, 0.001f);
}

TEST_F(EmitterTest, VolleysKeepTheirDistance) {
    ShooterBuff twice;
    twice.atkRate = 1;
    ShooterBuff atOnce;
    atOnce.cooldown = -1;
    // A frame is 1/64 s: 0.125 is 8 frames of waiting, which puts volleys 9 apart. An attack rate
    // of 1 doubles the pace: 4 frames of waiting, 5 apart. A delay of zero, or one that the
    // cooldown of -1 pushes below zero, gives 2 apart. Six bullets in three ways make two volleys,
    // and -1 goes on as long as the test looks.
    const struct {
        const char* entry;
        ShooterBuff buff;
        std::vector<int> frames;
    } cases[] = {
        {R"("bulletNum": 3, "betweenDelay": 0.125)", {}, {1, 10, 19}},
        {R"("bulletNum": 6, "wayNum": 3, "betweenDelay": 0.125)", {}, {1, 10}},
        {R"("bulletNum": 3, "betweenDelay": 0.125)", twice, {1, 6, 11}},
        {R"("bulletNum": 3, "betweenDelay": 0)", {}, {1, 3, 5}},  // never closer
        {R"("bulletNum": 3, "betweenDelay": 0.5)", atOnce, {1, 3, 5}},
        {R"("bulletNum": 2, "betweenDelay": 0, "randomParam": { "delayRange": [0.125, 0.125] })", {}, {1, 10}},
        {R"("bulletNum": -1, "betweenDelay": 0.125)", {}, {1, 10, 19, 28, 37}},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.entry);
        // The rows share one gun, so an earlier row's buff has to go before the next is added.
        GunOf(enemy).ClearBuff();
        GunOf(enemy).AddBuff(row.buff);
        Play(enemy, Entry(row.entry));
        EXPECT_EQ(VolleyFrames(40), row.frames);
        GunOf(enemy).StopShotRoutine();
        for (BattleBullet* bullet : InFlight()) bullet->RemoveThis();
    }
}

TEST_F(EmitterTest, BuffsRaiseTheNumbers) {
    const auto indices = [] {
        std::vector<int> found;
        for (BattleBullet* bullet : InFlight()) {
            found.push_back(bullet->shotIndex);
            bullet->RemoveThis();
        }
        return found;
    };
    Play(enemy, Entry(R"("bulletNum": 7, "wayNum": 3, "betweenDelay": 0)"));
    PassFrames(10);
    EXPECT_THAT(indices(), ElementsAre(0, 0, 0, 1, 1, 1, 2));

    ShooterBuff more;
    more.bulletNumP = 0.5f;
    more.bulletSpeed = 1;
    GunOf(enemy).AddBuff(more);
    BattleAttribute faster;
    faster.bulletSpeedP = 0.5f;
    enemy->ownerUnit()->AddAttribute(faster);
    // The unit's share applies to the entry's speed, and the gun's flat bonus is added after it: 2
    // * 1.5 + 1 = 4, where (2 + 1) * 1.5 would give 4.5.
    EXPECT_NEAR(SpeedOf(Fire(enemy, R"("bulletNum": 4, "bulletSpeed": 2, "betweenDelay": 0)")), 4, 0.001f);
    PassFrames(20);
    // Half as many again turns 4 into 6. The two extra ones come first, with negative indices, so
    // the entry's own four keep 0 to 3.
    EXPECT_THAT(indices(), ElementsAre(-2, -1, 0, 1, 2, 3));

    more = {};
    more.bulletWayNumP = 1;
    GunOf(enemy).ClearBuff();
    GunOf(enemy).AddBuff(more);
    Play(enemy, Entry(R"("bulletNum": 6, "wayNum": 3)"));
    PassFrames(1);
    EXPECT_EQ(InFlight().size(), 6u) << "all at once, in six ways";
}

// --- Aiming ----------------------------------------------------------------------------------------------

TEST_F(EmitterTest, EnemiesAimAtThePlayerHoweverTheirGunIsTurned) {
    const std::string aimed = R"("angle": 90, "bulletNum": 1, "aimingParam": { "aimingPlayer": true })";
    fighter->ownerUnit()->transform().SetPosition({10, 0, 5});
    EXPECT_NEAR(AngleOf(Fire(enemy, aimed)), 270, 0.01f);
    enemy->transform().SetRotation(FromEuler({0, 50, 0}));
    EXPECT_NEAR(AngleOf(Fire(enemy, aimed)), 270, 0.01f);
    // Aim is a direction in the world: the gun's 50 degrees are not added to it, even when the
    // pattern inherits the gun's angle.
    EXPECT_NEAR(AngleOf(Fire(enemy, aimed, R"("inheritAngle": true, )")), 270, 0.01f);
    EXPECT_NEAR(AngleOf(Fire(fighter, aimed)), 90, 0.01f) << "the player never does";

    EmittingUpdater::instance()->player = nullptr;
    EXPECT_NEAR(AngleOf(Fire(enemy, aimed)), 90, 0.01f);
    // The gun turns to the right while angles grow to the left: 90 - 50 = 40.
    EXPECT_NEAR(AngleOf(Fire(enemy, aimed, R"("inheritAngle": true, )")), 40, 0.01f) << "counted from where the gun looks";
}

TEST_F(EmitterTest, PrecisionAimsWhereTheEyeSeesThem) {
    const std::string aimed = R"("bulletNum": 1, "aimingParam": { "aimingPlayer": true })";
    fighter->ownerUnit()->transform().SetPosition({4, 10, 0});  // seen at (8, 0, 0)
    enemy->ownerUnit()->transform().SetPosition({0, 0, 4});
    // Height is left out: the target is 4 to the right and 4 back, halfway between 180 and 270.
    EXPECT_NEAR(AngleOf(Fire(enemy, aimed)), 225, 0.01f);
    EmittingUpdater::instance()->SetPrecisionAim(true);
    // Now the target is 8 to the right and 4 back: 270 - atan(4 / 8) = 243.43.
    EXPECT_NEAR(AngleOf(Fire(enemy, aimed)), 243.43f, 0.01f);
}

TEST_F(EmitterTest, EachWayLocksOnToAnotherTargetOrIsGone) {
    BattleEntity* nearer = Bring("Unit", {1, 0, 0});
    Bring("Unit", {0, 0, 11});
    ShooterBuff locking;
    locking.lockingDis = 12;
    GunOf(fighter).AddBuff(locking);
    // Restrictions and chains are for those that fly.
    Play(
        fighter,
        Entry(
            R"("bulletNum": 6, "wayNum": 3, "betweenDelay": 0.25, "aimingParam": { "lockTarget": true }, "restrictionParam": { "followEmitter": true }, "chainParam": {})"));
    PassFrames(1);
    std::vector<IBattleEntity*> targets;
    for (const BattleBullet* bullet : InFlight()) targets.push_back(bullet->lockBattleEntity());
    // Three ways, but only two targets are taken, the nearest first; the third way fires no
    // bullet.
    EXPECT_THAT(targets, ElementsAre(nearer, enemy));
    // 0.25 s is 16 frames of waiting, so the second volley comes in frame 18 and adds two more.
    PassFrames(17);
    EXPECT_EQ(InFlight().size(), 4u) << "the next volley begins with the nearest again";
}

// --- Its end ---------------------------------------------------------------------------------------------

TEST_F(EmitterTest, WithoutBulletsItSaysSoOnce) {
    Play(enemy, Pattern(R"("emitterQueues": [{ "afterDelay": 0.03125, "emitParam": {} }])"));
    PassFrames(20);
    EXPECT_THAT(InFlight(), IsEmpty());
    EXPECT_EQ(log.errors().find("BulletPrefab"), log.errors().rfind("BulletPrefab"));
    log.Clear();
    Fire(enemy, R"("bulletNum": 0)");
    EXPECT_THAT(log.errors(), testing::HasSubstr("Cannot shot because BulletNum is not set."));
    log.Clear();
}

TEST_F(EmitterTest, ItsBulletsOutliveAChangeOfPatternAndTheShooter) {
    BattleBullet* bullet = Fire(enemy, R"("bulletNum": 1, "bulletSpeed": 4, "turnParam": { "accelerationSpeed": 64 })");
    // Pattern, loaded presets and unit all go while the bullet is still turning, so it must not
    // depend on them for the rest of its way.
    GunOf(enemy).SetPreset(nullptr);
    EmittingSystemPreset::Forget();
    stage->RemoveUnit(enemy->ownerUnit());
    PassFrames(10);
    // It starts at 180, and 64 degrees a second are one degree a frame.
    EXPECT_NEAR(AngleOf(bullet), 190, 0.01f);
}

}  // namespace
