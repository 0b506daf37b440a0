// How bullets fly, turn, slow down and end. The updater is stepped by itself where nothing may be hit.
#include "../ShotTest.hpp"
#include "engine/graphics/LineRenderer.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::FloatNear;
using testing::IsEmpty;
using testing::Pointwise;

namespace {

class CourseTest : public ShotTest {
protected:
    // Gives the fighter's gun a locking distance of 100, well over the 10 to the enemy. It belongs
    // to the gun, so it has to be called before the shot, and again for a fighter brought in
    // later.
    void Lock() {
        ShooterBuff locking;
        locking.lockingDis = 100;
        GunOf(fighter).AddBuff(locking);
    }
};

TEST_F(CourseTest, LivesForItsWayOrItsTime) {
    BattleBullet* bullet = Fire(enemy, R"("bulletNum": 1, "bulletSpeed": 5, "lifeTravelled": 10)");
    MoveBullets(9, 0.2f);
    // The share of its life that is over, not seconds: 9 steps of 0.2 s at speed 5 make 9 of the
    // 10 units.
    EXPECT_FLOAT_EQ(bullet->selfLife(), 0.9f);
    MoveBullets(1, 0.2f);
    EXPECT_TRUE(bullet->isReleased()) << "at exactly 10";
    EXPECT_EQ(bullet->uniqueId(), -1);

    bullet = Fire(enemy, R"("bulletNum": 1, "bulletSpeed": 5, "lifetime": 0.125)");
    MoveBullets(7);
    // A lifetime of 0.125 s is 8 frames of 1/64 s, of which 7 are over: 7 / 8 = 0.875.
    EXPECT_FLOAT_EQ(bullet->selfLife(), 0.875f);
    MoveBullets(1);
    EXPECT_TRUE(bullet->isReleased());
}

TEST_F(CourseTest, SpeedsUpAndSlowsDown) {
    // A frame of 1/64 s is 0.9375 of a sixtieth, so a curve at 0.5 leaves 0.5 to the power of
    // 0.9375, about 0.522, of the speed: 8 falls to about 4.18 in the first frame.
    const float half = std::pow(0.5f, 60 * frame);  // a curve counts for a sixtieth of a second, in slow motion too
    // An acceleration of 64 adds 1 in each frame, before the bullet moves, so a speed of 2 starts
    // with 3. Where the limits contradict each other the lower one wins: with at most 3 and at
    // least 5 the bullet flies at 5.
    const struct {
        const char* entry;
        std::vector<float> speeds;  // in its first frames
    } cases[] = {
        {R"("bulletSpeed": 8)", {8, 8, 8}},
        {R"("bulletSpeed": 2, "accelerationSpeed": 64)", {3, 4, 5}},
        {R"("bulletSpeed": 2, "accelerationSpeed": 64, "maxSpeed": 3.5)", {3, 3.5, 3.5}},
        {R"("bulletSpeed": 2, "accelerationSpeed": -64, "minSpeed": 0.5)", {1, 0.5, 0.5}},
        {R"("bulletSpeed": 4, "maxSpeed": 3, "minSpeed": 5)", {5, 5, 5}},
        {R"("bulletSpeed": 8, "lifetime": 9, "speedCurveOverLT": 0.5)", {8 * half, 8 * half * half, 8 * half * half * half}},
    };
    for (const auto& row : cases) {
        const BattleBullet* bullet = Fire(enemy, std::string(R"("bulletNum": 1, )") + row.entry);
        std::vector<float> speeds;
        for (int i = 0; i < 3; ++i) {
            const Vector3 before = bullet->position();
            MoveBullets(1);
            // Measured by the way it really went, not read from the bullet.
            speeds.push_back(glm::distance(bullet->position(), before) / frame);
        }
        EXPECT_THAT(speeds, Pointwise(FloatNear(0.001f), row.speeds)) << row.entry;
    }
}

TEST_F(CourseTest, TurnsSteadilyOrInWaves) {
    // Gives the angle after each of the first three moves of a bullet that starts at 90 degrees. A
    // turn of 64 degrees a second makes 1 degree a frame.
    const auto turns = [this](const char* turn) {
        const BattleBullet* bullet = Fire(enemy, std::string(R"("angle": 90, "bulletNum": 1, "turnParam": )") + turn);
        std::vector<float> angles;
        for (int i = 0; i < 3; ++i) {
            MoveBullets(1);
            angles.push_back(AngleOf(bullet));
        }
        return angles;
    };
    EXPECT_THAT(turns(R"({ "accelerationSpeed": 64 })"), Pointwise(FloatNear(0.01f), {91.0f, 92.0f, 93.0f}));
    // The range of 20 is the whole swing, 10 to each side. The sine of 1.875 is about 0.954, so
    // after the second move the angle is about 99.54, or 80.46 when the wave is inverted.
    const float wave = 10 * std::sin(2 * 60 * frame);  // two hundredths of a turn of the sine a pattern frame
    EXPECT_NEAR(turns(R"({ "sinWaveSpeed": 200, "sinWaveRange": 20 })")[1], 90 + wave, 0.01f);
    EXPECT_NEAR(turns(R"({ "sinWaveSpeed": 200, "sinWaveRange": 20, "sinWaveInverse": true })")[1], 90 - wave, 0.01f);
    EXPECT_NEAR(turns(R"({ "sinWaveSpeed": 200, "sinWaveRange": 20, "accelerationSpeed": 64 })")[0], 91, 0.01f);
}

TEST_F(CourseTest, DriftsWithTheMap) {
    enemy->ownerUnit()->m_UseBulletSpeedOffset = true;
    BulletUpdater::instance()->battleForwardSpeed = 2;
    const BattleBullet* bullet = Fire(enemy, R"("bulletNum": 1, "bulletSpeed": 0)");
    MoveBullets(32);
    // The map moves 2 a second towards -z, and 32 frames are half a second: from 5 to 4, though
    // the bullet itself has no speed.
    EXPECT_NEAR(bullet->position().z, 4, 0.001f);
    enemy->ownerUnit()->transform().SetPosition({0, 10, 2});  // half way up to the camera: seen twice as far out, and as fast
    bullet = Fire(enemy, R"("bulletNum": 1, "bulletSpeed": 0)");
    EXPECT_TRUE(Near(bullet->position(), {0, 0, 4}, 0.001f));
    MoveBullets(32);
    // Twice the drift of the first bullet, 2 instead of 1 in the same half second.
    EXPECT_NEAR(bullet->position().z, 2, 0.001f);
}

TEST_F(CourseTest, IsGoneOutsideTheView) {
    // From a height of 20 with 30 degrees to each side the view is about 23.09 wide. Half of it
    // and a tenth more make 0.6 of that, about 13.86 from the middle.
    const float edge = 0.6f * 2 * 20 * std::tan(glm::radians(30.0f));  // a tenth of the view beyond it
    for (const float x : {-edge, edge}) {
        for (const bool isInside : {true, false}) {
            // Just inside the edge at about 13.84, just outside at about 13.87.
            enemy->ownerUnit()->transform().SetPosition({x * (isInside ? 0.999f : 1.001f), 0, 0});
            const BattleBullet* bullet = Fire(enemy, R"("bulletNum": 1, "bulletSpeed": 0)");
            MoveBullets(1);
            EXPECT_EQ(bullet->isReleased(), !isInside) << x;
        }
    }
}

// --- Homing ----------------------------------------------------------------------------------------------

TEST_F(CourseTest, HomesNoFasterThanItTurns) {
    // Level with the enemy and to its side, which is 90 degrees from the bullet's first course.
    // With no speed the bullet stays in its place, so this angle doesn't change while it turns.
    fighter->ownerUnit()->transform().SetPosition({-8, 0, 5});
    const auto angleAfter = [this](int frames, const char* limit) {
        const BattleBullet* bullet = Fire(enemy, R"("angle": 0, "bulletNum": 1, "bulletSpeed": 0, "turnParam": { "homingAngleSpeed": 64)" + std::string(limit) + " }");
        MoveBullets(frames);
        return AngleOf(bullet);
    };
    EXPECT_NEAR(angleAfter(20, ""), 20, 0.01f);
    EXPECT_NEAR(angleAfter(120, ""), 90, 0.01f) << "and no farther";
    // At 1 degree a frame, 0.25 s are 16 degrees, and the last frame adds one more.
    EXPECT_NEAR(angleAfter(60, R"(, "homingTime": 0.25)"), 17, 0.01f) << "a quarter of a second, and the frame in which it ends";
    // Without a player the enemy's bullets have nothing to home in on and keep their course.
    EmittingUpdater::instance()->player = nullptr;
    EXPECT_NEAR(angleAfter(20, ""), 0, 0.01f);
}

TEST_F(CourseTest, GivesUpWhatItHasMissedUntilThereIsAnotherTarget) {
    fighter->ownerUnit()->transform().SetPosition({2.5f, 0, 0});
    const BattleBullet* bullet =
        Fire(enemy, R"("bulletNum": 1, "bulletSpeed": 32, "turnParam": { "homingAngleSpeed": 64, "homingRadius": 3, "homingEscapedRadius": 5 })");
    // How far the fighter was before the last move that still changed the bullet's course.
    float lastTurnAt = 0;
    const auto fly = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
            const float angle = AngleOf(bullet), distance = glm::distance(bullet->position(), fighter->position());
            MoveBullets(1);
            if (AngleOf(bullet) != angle) lastTurnAt = distance;
        }
    };
    fly(24);
    EXPECT_GT(glm::distance(bullet->position(), fighter->position()), 6);
    // The bullet flies 0.5 a frame, so the distance can't grow by more than that from one frame to
    // the next. The last turn therefore has to lie shortly before the escape radius of 5, and none
    // beyond it.
    EXPECT_THAT(lastTurnAt, testing::AllOf(testing::Gt(4.4f), testing::Le(5.0f)));
    EmittingUpdater::instance()->player = Bring("Fighter", {-8, 0, 0});
    const float angle = AngleOf(bullet);
    MoveBullets(2);
    // Two frames at 64 degrees a second. The side to which it turns doesn't matter here.
    EXPECT_NEAR(std::abs(AngleOf(bullet) - angle), 2, 0.01f);
}

// --- Bound to gun and target -----------------------------------------------------------------------------

TEST_F(CourseTest, ALockedShotReachesItsTargetAndStaysOnIt) {
    Lock();
    const BattleBullet* bullet = Fire(fighter, R"("bulletNum": 1, "bulletSpeed": 64, "aimingParam": { "lockTarget": true })");
    MoveBullets(4);
    // One unit a frame: four moves take it from -5 to -1.
    EXPECT_TRUE(Near(bullet->position(), {0, 0, -1}, 0.001f));
    enemy->ownerUnit()->transform().SetPosition({3, 0, -1});
    enemy->UpdateState(0);
    // Far more moves than the 3 units need. A bullet that didn't stop at its target would be 17
    // beyond it.
    MoveBullets(20);
    EXPECT_TRUE(Near(bullet->position(), {3, 0, -1}, 0.001f));
    // Takes all the hit points that are left. The bullet doesn't outlive its target by more than
    // the next move.
    enemy->DamageDmmediate(enemy->hp(), false, true);
    MoveBullets(1);
    EXPECT_TRUE(bullet->isReleased());
}

TEST_F(CourseTest, ALaserJoinsItsGunToItsTarget) {
    Prefab("Laser", R"("BattleBullet": { "m_IsPersistent": true, "m_Body": "/Beam" }, "/Beam": { "SpriteRenderer": {} })");
    Lock();
    const std::string laser = R"("bulletPrefab": "Laser", "bulletNum": 1, "restrictionParam": { "targetedLaser": true })";
    BattleBullet* bullet = Fire(fighter, laser);
    // The gun is at -5 and the target at 5. The body is one unit long by itself, so its scale
    // along z is the length of the beam.
    EXPECT_EQ(bullet->length(), 10);
    EXPECT_EQ(bullet->m_Body->localScale(), Vector3(1, 1, 10));
    enemy->ownerUnit()->transform().SetPosition({4, 0, 0});
    fighter->ownerUnit()->transform().SetPosition({0, 0, -3});
    enemy->UpdateState(0);
    MoveBullets(1);
    EXPECT_TRUE(Near(bullet->position(), {0, 0, -3}, 0.001f));
    // From (0, 0, -3) to (4, 0, 0) it is 3 ahead and 4 to the side, which makes a length of 5 and
    // a turn of atan(4 / 3), about 53.13 degrees.
    EXPECT_NEAR(bullet->length(), 5, 0.001f);
    EXPECT_NEAR(bullet->transform().euler().y, 53.13f, 0.01f);

    // Not one picture with a beam from where the pool parks its units.
    stage->RemoveUnit(fighter->ownerUnit());
    MoveBullets(1);
    EXPECT_TRUE(bullet->isReleased());
    fighter = Bring("Fighter", {0, 0, -5});
    // The fighter has been brought in anew, so its gun needs the locking distance again.
    Lock();
    bullet = Fire(fighter, laser);
    enemy->DamageDmmediate(enemy->hp(), false, true);
    MoveBullets(1);
    EXPECT_TRUE(bullet->isReleased());
    Play(fighter, Entry(laser));
    PassFrames(1);
    EXPECT_THAT(InFlight(), IsEmpty()) << "there is no target left";
}

TEST_F(CourseTest, SomeShotsStayWithTheirGun) {
    const BattleBullet* bullet = Fire(fighter, R"("angle": 0, "bulletNum": 1, "bulletSpeed": 9, "lifetime": 1, "restrictionParam": { "followEmitter": true })");
    fighter->ownerUnit()->transform().SetPositionAndRotation({2, 0, 1}, FromEuler({0, 30, 0}));
    MoveBullets(1);
    EXPECT_TRUE(Near(bullet->position(), {2, 0, 1}, 0.001f));
    // AngleOf counts towards -x, a turn around y goes towards +x: 30 degrees of the gun are 0 -
    // 30, that is 330.
    EXPECT_NEAR(AngleOf(bullet), 330, 0.01f);
    // Far beyond the edge of the view, where a bullet flying by itself would be gone.
    fighter->ownerUnit()->transform().SetPosition({40, 0, 1});
    MoveBullets(2);
    EXPECT_FALSE(bullet->isReleased()) << "the fighter has left the view for a moment";
    stage->RemoveUnit(fighter->ownerUnit());
    MoveBullets(1);
    EXPECT_TRUE(bullet->isReleased());
}

// --- Groups ----------------------------------------------------------------------------------------------

TEST_F(CourseTest, ABeamSwingsWithItsGunUntilItIsOut) {
    // At speed 16 each bullet gets 0.25 farther in a frame. The lengths of the first and the
    // third, 1 and 0.5, are thus two frames apart.
    Play(enemy, Entry(R"("bulletNum": 3, "betweenDelay": 0, "bulletSpeed": 16, "restrictionParam": { "allInLine": true })"));
    PassFrames(5);
    ASSERT_EQ(InFlight().size(), 3u);
    enemy->ownerUnit()->transform().SetPosition({6, 0, 5});  // it still points to where it was aimed at: 6 ahead of its first place
    MoveBullets(2);
    // The point aimed at is (0, 0, -1). From (6, 0, 5) that is 6 to the side and 6 down, halfway
    // between 90 and 180 degrees.
    EXPECT_NEAR(AngleOf(InFlight()[0]), 135, 0.01f);
    EXPECT_NEAR(InFlight()[0]->length(), 1, 0.001f);
    EXPECT_NEAR(InFlight()[2]->length(), 0.5f, 0.001f);
    MoveBullets(4);
    // By now the beam is out and the gun no longer leads it: the bullets keep their course and
    // their distances from (6, 0, 5), where the gun was before.
    enemy->ownerUnit()->transform().SetPosition({-6, 0, 5});
    MoveBullets(1);
    for (const BattleBullet* bullet : InFlight()) {
        EXPECT_NEAR(AngleOf(bullet), 135, 0.01f);
        EXPECT_NEAR(glm::distance(bullet->position(), Vector3(6, 0, 5)), bullet->selfDistance(), 0.001f);
    }
    GunOf(enemy).StopShotRoutine();
    EXPECT_THAT(InFlight(), IsEmpty()) << "it ends with its gun";
}

// Starts with a chain that is fully out: five bullets at 0.5, 1.5, 2.5, 3.5 and 4.5 from the gun.
// These are sums of powers of two, so the distances can be compared as text.
class ChainTest : public CourseTest {
protected:
    ChainTest() {
        // The widths 1 and 2 have no other use than to tell a whole line from a torn one in the
        // text of Lines.
        Prefab("Line", R"("LineRenderer": { "look": { "width": 1 } })");
        Prefab("Torn", R"("LineRenderer": { "look": { "width": 2 } })");
        Play(enemy,
             Entry(R"("bulletNum": 5, "betweenDelay": 0, "bulletSpeed": 32, "chainParam": { "linePrefab": "Line", "breakedLinePrefab": "Torn", "capOver": 0.25 })"));
        // A bullet leaves every second frame, in frames 1, 3, 5, 7 and 9, and flies 0.5 a frame.
        // The last is then still at the gun, and the move below brings it to 0.5.
        PassFrames(9);
        bullets = InFlight();
        MoveBullets(1);
    }
    // Of each line that shows: its width and how far its points are from the gun.
    std::vector<std::string> Lines() const {
        std::vector<std::string> lines;
        for (const LineRenderer* line : BulletUpdater::instance()->object().AllBelow<LineRenderer>()) {
            // A line that isn't in use stays below the updater without points, ready for the next
            // chain.
            if (line->points.empty()) continue;
            std::string text = Format("{0}:", line->look.width);
            for (const Vector3 point : line->points) text += Format(" {0}", glm::distance(point, enemy->position()));
            lines.push_back(text);
        }
        return lines;
    }

    std::vector<BattleBullet*> bullets;  // one unit apart, the farthest first
};

TEST_F(ChainTest, ALineRunsThroughItsBulletsAndBreaksWhereOneIsMissing) {
    // From the gun through all the bullets, and 0.25 beyond the farthest, as capOver says.
    EXPECT_THAT(Lines(), ElementsAre("1: 0 0.5 1.5 2.5 3.5 4.5 4.75"));
    bullets[2]->RemoveThis();
    // No time passes, so the lines are drawn anew while the bullets keep their places.
    BulletUpdater::instance()->UpdateBullets(0);
    // The bullet at 2.5 is missing. The part at the gun keeps its look and gets a cap of its own
    // at 1.75, while the part cut off takes the torn look and has no cap.
    EXPECT_THAT(Lines(), ElementsAre("1: 0 0.5 1.5 1.75", "2: 3.5 4.5"));
    bullets[4]->RemoveThis();
    BulletUpdater::instance()->UpdateBullets(0);
    // The nearest bullet is gone too, but this doesn't tear the line: it runs from the gun
    // straight to the next one at 1.5.
    EXPECT_THAT(Lines(), ElementsAre("1: 0 1.5 1.75", "2: 3.5 4.5"));
    for (const int i : {0, 1, 3}) bullets[size_t(i)]->RemoveThis();
    BulletUpdater::instance()->UpdateBullets(0);
    EXPECT_THAT(Lines(), IsEmpty());
}

TEST_F(ChainTest, LinesAreUsedAgain) {
    // The line of the first chain is already among these children. If each new chain made another
    // line, the number would have grown after the five rounds.
    const size_t count = BulletUpdater::instance()->transform().children().size();
    for (int i = 0; i < 5; ++i) {
        GunOf(enemy).StopShotRoutine();
        EXPECT_THAT(Lines(), IsEmpty()) << "its bullets fly on, each by itself";
        GunOf(enemy).StartShotRoutine();
        // As many frames as in the constructor, enough for all five bullets.
        PassFrames(9);
        EXPECT_EQ(Lines().size(), 1u);
    }
    EXPECT_EQ(BulletUpdater::instance()->transform().children().size(), count);
}

}  // namespace
