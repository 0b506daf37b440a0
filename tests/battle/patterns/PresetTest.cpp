// What a pattern's file says, and what others ask of a pattern; the angles that all patterns count in.
#include "../ShotTest.hpp"

using namespace Kestrune;
using AXIS = EmittingUtil::AXIS;
using testing::ElementsAre;

namespace {

// Checks how a pattern's file is read and what a pattern can tell about itself, without firing a
// shot. Pattern turns a text into a loaded preset; the tests then read its fields, the error log
// or its answers about numbers and prefabs. The first test needs no preset and pins down the
// angles: zero is ahead and they grow to the left, so left is 90 and right is 270.
TEST(EmittingUtil, AnglesGrowToTheLeft) {
    const struct {
        Vector2 to;  // to the right, ahead
        float angle;
    } cases[] = {{{0, 1}, 0}, {{-1, 1}, 45}, {{-1, 0}, 90}, {{0, -1}, 180}, {{1, 0}, 270}};
    for (const auto& row : cases) {
        EXPECT_NEAR(EmittingUtil::GetAngleFromTwoPosition(Vector3(0), {row.to.x, row.to.y, 9}, AXIS::X_AND_Y), row.angle, 0.001f);
        // The heights 5 and 9 lie off the plane and must not change the angle, nor must a start
        // away from the origin.
        EXPECT_NEAR(EmittingUtil::GetAngleFromTwoPosition({2, 5, 2}, {2 + row.to.x, 9, 2 + row.to.y}, AXIS::X_AND_Z), row.angle, 0.001f);
    }
    EXPECT_EQ(EmittingUtil::GetAngleFromTwoPosition(nullptr, nullptr, AXIS::X_AND_Z), 0);
    EXPECT_EQ(EmittingUtil::GetNormalizedAngle(-90), 270);
    // A full turn is kept and does not become 0, while 800 loses two turns, 720.
    EXPECT_EQ(EmittingUtil::GetNormalizedAngle(360), 360);
    EXPECT_EQ(EmittingUtil::GetNormalizedAngle(800), 80);
}

class PresetTest : public ShotTest {};

TEST_F(PresetTest, AFileSaysOnlyWhatHappens) {
    const auto preset = Pattern(R"("startDelay": 1, "fireEffect": { "soundClip": "boom" }, "emitterQueues": [{ "afterDelay": 2, "emitParam": {
        "bulletPrefab": "Shot", "wayNum": 3, "lifetime": 4, "maxSpeed": 9, "warningParam": {}, "turnParam": { "homingTime": 1, "homingAngleSpeed": 45 } } }])");
    EXPECT_TRUE(preset->m_loop);
    EXPECT_EQ(preset->m_axisMove, AXIS::X_AND_Z);
    const EmitterParams::Param& entry = preset->m_emitterQueues.at(0).m_emitParam;
    // Naming a value or a block in the file switches its use on, even a block as empty as
    // warningParam; what is left out stays off.
    EXPECT_TRUE(entry.m_multiWay && entry.m_useMaxSpeed && entry.m_useWarning && entry.m_useTurn);
    EXPECT_FALSE(entry.m_useMinSpeed || entry.m_useShift || entry.m_aimTarget || entry.m_useRestriction);
    // The kinds follow from the keys as well: a lifetime chooses Time, and the homing keys choose
    // Homing, limited by time.
    EXPECT_EQ(entry.m_lifeWay, EmitterParams::LifeWay::Time);
    EXPECT_EQ(entry.m_turnParam.m_speedPattern, EmitterParams::TurnSpeedPattern::Homing);
    EXPECT_EQ(entry.m_turnParam.m_homingRestrictType, EmitterParams::HomingRestrictType::Time);
    // The file gives neither an angle nor a time for the warning, so these two are defaults.
    EXPECT_EQ(entry.m_angle, 180);
    EXPECT_EQ(entry.m_warningParam.m_timePoint, 2);
    EXPECT_EQ(EmittingSystemPreset::Load("DanmakuData/Test"), preset) << "all share it";
    EXPECT_EQ(EmittingSystemPreset::Load("Nothing"), nullptr);
}

TEST_F(PresetTest, AMistakeNamesItsPlace) {
    // The line break puts the misspelt key on the second line, which the message has to name.
    Pattern("\n\"emitterQueues\": [{ \"emitParam\": { \"wayNun\": 3 } }]");
    EXPECT_THAT(log.errors(), testing::AllOf(testing::HasSubstr("patterns/Test.jsonc:2"), testing::HasSubstr("wayNum")));
    log.Clear();
    Pattern(R"("emitterQueues": [{ "emitParam": { "bulletPrefab": "Shto" } }])");
    EXPECT_EQ(log.errors(), "patterns/Test.jsonc:1: no template \"Shto\"; did you mean Shot?\n");
    log.Clear();
}

TEST_F(PresetTest, EstimatesItsBulletsASecond) {
    // The estimate does not grow in step with bulletNum: with an after-delay of 2, ten bullets
    // count as 0.5 a second, and a hundred times as many as 10. A pattern without entries gives 0.
    const struct {
        const char* pattern;
        float perSecond;
    } cases[] = {
        {R"("emitterQueues": [])", 0},
        {R"("emitterQueues": [{ "afterDelay": 2, "emitParam": { "bulletNum": 10 } }])", 0.5f},
        {R"("emitterQueues": [{ "afterDelay": 2, "emitParam": { "bulletNum": 1000 } }])", 10},
        {R"("emitterQueues": [{ "afterDelay": 2, "emitParam": { "bulletNum": 9, "wayNum": 3 } }])", 1.5f},
        {R"("loop": false, "emitterQueues": [{ "afterDelay": 2, "emitParam": { "wayNum": 3 } }, { "emitParam": { "betweenDelay": 0.5 } }])", 32},
        {R"("loop": false, "emitterQueues": [{ "turns": 4, "afterDelay": 3600, "emitParam": { "bulletNum": -1, "betweenDelay": 0.5, "wayNum": 2 } }])", 16},
    };
    for (const auto& row : cases) EXPECT_NEAR(Pattern(row.pattern)->bulletNumPerSec(), row.perSecond, 0.001f) << row.pattern;
}

TEST_F(PresetTest, NamesAllBulletsThatItMayFire) {
    Prefab("Bullets/Round", R"("BattleBullet": {}, "SphereCollider": {})");
    Prefab("Bullets/Bomb", R"("BlastBullet": { "m_HitEmittingSystem": "/" }, "SphereCollider": {}, "EmittingSystem": { "m_manualShot": true, "m_preset": "Shards" })");
    // Shards fires the bomb that itself fires Shards, so a search that did not notice the circle
    // would never end.
    assets.Write("patterns/Shards.jsonc",
                 R"({ "emitterQueues": [{ "emitParam": { "bulletPrefab": "Bullets/Round" } }, { "emitParam": { "bulletPrefab": "Bullets/Bomb" } }] })");
    Prefab("Effect/Flash", R"("BattleEffect": {})");
    const auto preset = Pattern(
        R"("fireEffect": { "effectPrefab": "Effect/Flash" }, "emitterQueues": [{ "emitParam": { "bulletPrefab": "Bullets/Bomb" } }, { "emitParam": { "bulletPrefab": "Bullets/Bomb" } }, { "emitParam": {} }])");
    std::vector<std::string> bullets, effects;
    preset->GetUsedBulletPrefabs(bullets);
    preset->GetUsedEffectPrefabs(effects);
    // Each bomb is followed by what it fires, Round and Bomb, and the search goes no deeper at
    // that inner bomb. The two entries are searched one after the other and repeats are kept. The
    // entry without a prefab adds nothing, and names come without their folder.
    EXPECT_THAT(bullets, ElementsAre("Bomb", "Round", "Bomb", "Bomb", "Round", "Bomb")) << "a circle ends where it began";
    EXPECT_THAT(effects, ElementsAre("Flash"));
}

}  // namespace
