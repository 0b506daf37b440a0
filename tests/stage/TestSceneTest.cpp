// The tools around the test scenes.
#include <gmock/gmock.h>

#include "Fingers.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "engine/core/Log.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/scene/Scene.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "stage/trials/BattleUnitTester.hpp"
#include "stage/trials/PathShower.hpp"

using namespace Kestrune;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// Coordinates that the text leaves out count as 0, so the path runs from (1, 2.5, -3) to (4, 0,
// 0). Four points at a smoothness of 5 must give 4 * 5 = 20 points, with both ends kept.
TEST(PathShower, SmoothsAndPrintsAPath) {
    PathShower& shower = SceneObject::Create("Path").Add<PathShower>();
    shower.SetDefPath(R"({ "root": [{ "x": 1, "y": 2.5, "z": -3 }, { "x": 2 }, { "x": 3 }, { "x": 4 }] })");
    shower.smooth = 5;
    shower.RefreshSmoothPath();
    ASSERT_THAT(shower.pathSmooth, SizeIs(20));
    EXPECT_TRUE(Near(shower.pathSmooth.front(), {1, 2.5f, -3}));
    EXPECT_TRUE(Near(shower.pathSmooth.back(), {4, 0, 0}));
    // Takes the output up to and including its first "},". Without such a pair find returns npos,
    // and npos + 2 wraps round to 1, so a single character would be compared and the check would
    // fail.
    EXPECT_EQ(shower.output.substr(0, shower.output.find("},") + 2), "{x:1.000,y:2.500,z:-3.000},");
    EXPECT_EQ(shower.tempPoint, "{x:4.000,y:0.000,z:0.000}");

    // Valid indexes are 0 to 3; one step beyond either end must remove nothing.
    shower.DeletPath(-1);
    shower.DeletPath(4);
    EXPECT_THAT(shower.path, SizeIs(4));
    // The later points move up after a removal, so index 1 twice takes the points at x 2 and x 3
    // and leaves the two ends.
    shower.DeletPath(1);
    shower.DeletPath(1);
    shower.RefreshSmoothPath();
    EXPECT_EQ(shower.pathSmooth, shower.path) << "two points stay as they are";
    // The text is taken before the path is cleared, so that reading it back shows whether
    // GetDefPath and SetDefPath agree on the format.
    const std::string text = shower.GetDefPath();
    shower.path.clear();
    shower.RefreshSmoothPath();
    EXPECT_THAT(shower.output, IsEmpty());
    shower.SetDefPath(text);
    EXPECT_THAT(shower.path, SizeIs(2));
    Scene::UnloadAll();
}

class UnitTesterTest : public testing::Test {
protected:
    // The frame loop, input and screen are shared by the tests, so they are put into a known state
    // before the scene loads and the controller is looked up in it.
    UnitTesterTest() {
        FrameLoop::SetDrawing(false);
        Input::Reset();
        Screen::Set({1080, 1920});
        LoadScene("battle/UnitTester");
        controller = Scene::FindFirst<SimpleBattleController>();
    }
    ~UnitTesterTest() override {
        // Read before the unloading, so that only what was logged until then counts.
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
        ForgetSingletons();
    }
    LogCapture log;
    SimpleBattleController* controller;
};

TEST_F(UnitTesterTest, OneEnemyFightsOneFighter) {
    PassUntil([&] { return controller->GetPlayerAircraft() != nullptr; }, 10);
    const PlayerAircraft* fighter = controller->GetPlayerAircraft();
    ASSERT_NE(fighter, nullptr);
    EXPECT_EQ(fighter->hp(), 1100) << "100 of its own, 1000 from the scene";
    BattleUnit* enemy = controller->unitM()->units().back().get();
    EXPECT_FALSE(enemy->isPlayer());
    EXPECT_EQ(enemy->curEntity()->hpMAX(), 1100);
    PassSeconds(10);
    EXPECT_LT(enemy->curEntity()->hp(), enemy->curEntity()->hpMAX()) << "it has been hit";
}

TEST_F(UnitTesterTest, TheFightCanBeOverAStagesWorld) {
    FromJsonText(*Scene::FindFirst<BattleUnitTester>(), R"({ "m_LoadBattleMap": true, "m_BattleMapName": "City" })");
    PassUntil([&] { return controller->GetPlayerAircraft() != nullptr; }, 10);
    const BackgroundManager* map = Scene::FindFirst<BackgroundManager>();
    ASSERT_NE(map, nullptr);
    const float mileage = map->currMileage();
    PassSeconds(1);
    EXPECT_FALSE(map->curTiles().empty());
    // One second has passed, so the growth of the mileage is itself a speed and can be compared
    // with that of the plain floor.
    EXPECT_NEAR(map->currMileage() - mileage, controller->background()->speed(), 0.05f) << "as fast as the plain floor";
}

TEST_F(UnitTesterTest, TheEnemyCanBeHeld) {
    PassSeconds(5);
    BattleUnit* enemy = controller->unitM()->units().back().get();
    Tap("Hold");
    const Vector3 place = enemy->transform().position();
    PassSeconds(1);
    EXPECT_EQ(enemy->transform().position(), place);
    Tap("GoOn");
    PassSeconds(1);
    EXPECT_NE(enemy->transform().position(), place);
}

// Texts that clips send.
TEST_F(UnitTesterTest, TheFloorChangesItsSpeedAndGoesBackToThatOfTheScene) {
    const SimpleBackground& floor = *controller->background();
    const float usual = floor.speed();
    // Type 3 sets the speed to floatVal1, but a 0 leaves it at 5, as does an empty text. Type 4
    // brings back the speed read before the first event.
    controller->HandleAnimationEvent(nullptr, R"({ "type": 3, "floatVal1": 5 })");
    EXPECT_EQ(floor.speed(), 5);
    controller->HandleAnimationEvent(nullptr, R"({ "type": 3, "floatVal1": 0 })");
    controller->HandleAnimationEvent(nullptr, "");
    EXPECT_EQ(floor.speed(), 5);
    controller->HandleAnimationEvent(nullptr, R"({ "type": 4 })");
    EXPECT_EQ(floor.speed(), usual);

    // This inner capture takes the two errors that are wanted here. The fixture's own log has to
    // stay empty, since its destructor expects no errors.
    LogCapture expected;
    controller->HandleAnimationEvent(nullptr, "fast");
    controller->HandleFeedbackEffectEvent(nullptr, "loud");
    EXPECT_EQ(expected.errors(), "<color=red>Animation event format error.</color>\n<color=red>Feedback effect event format error.</color>\n");
    EXPECT_EQ(floor.speed(), usual);
}

}  // namespace
