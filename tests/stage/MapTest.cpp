// The world below a battle: it never ends, it comes to rest where the stage wants it, and one map leaves nothing to the next.
#include "engine/animation/Animation.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "engine/graphics/ParticleSystem.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/templates/Template.hpp"
#include "foundation/pools/SingletonMono.hpp"
#include "stage/map/BackgroundManager.hpp"
#include "stage/map/StageWeatherHandler.hpp"

using namespace Kestrune;
using testing::ElementsAre;
using testing::SizeIs;

namespace {

class MapTest : public testing::Test {
protected:
    // A frame of 1/64 s is exact in binary, so adding up frames brings no rounding error: 0.25 s
    // is exactly 16 of them.
    static constexpr float frame = 1 / 64.0f, view = 19.3f;

    MapTest() {
        FrameLoop::SetDrawing(false);
        Random::Seed(1);
        Camera& camera = SceneObject::Create("Camera").Add<Camera>();
        camera.transform().SetPositionAndRotation({0, 10, 0}, FromEuler({68, 0, 0}));
        map.SetBattlePlane(&camera, Plane());
    }
    // An error logged during a test makes it fail here. A test that expects one must catch it in a
    // LogCapture of its own.
    ~MapTest() override {
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
        ForgetSingletons();
    }

    static MapSettings Of(const std::string& name) {
        MapSettings settings;
        settings.mapSceneName = name;
        settings.useBossSpecialTile = true;
        settings.envResList = {"CoastBoss"};
        return settings;
    }
    // Runs frames until the routine has ended. The map isn't updated meanwhile, and a routine that
    // never ends would keep the test here forever.
    static void Wait(const RoutineRef& routine) {
        while (routine) FrameLoop::Step(frame);
    }
    // The tiles can be laid once the scene is loaded, and the map may run once they lie, so these
    // steps can't change places.
    void Open(const std::string& name) {
        Wait(Scheduler::Start(map.InitAsync(Of(name), nullptr, 0)));
        map.InitTiles(Vector3(0), view);
        map.SetRun(true);
    }
    // Moves routines and map side by side, since stepping the frame loop doesn't update the map.
    // Time is rounded up to whole frames: 0.1 s takes 7 of them.
    void PassSeconds(float seconds) {
        for (float time = 0; time < seconds; time += frame) {
            FrameLoop::Step(frame);
            map.UpdateState(frame, Vector3(0));
        }
    }
    // Names stand in the order of the tiles, nearest first, each followed by a space. A search for
    // two names in a row thus proves that the tiles are neighbours.
    std::string Strip() const {
        std::string names;
        for (const Ref<BackgroundTile>& tile : map.curTiles()) names += tile->resName + ' ';
        return names;
    }
    // From the player's feet to the horizon, tile after tile.
    void ExpectNoGap() const {
        // A tile begins at its z and reaches tileSize further. The first must begin at or behind
        // the player at 0, each next one where the last ended, and the final end must reach the
        // view distance.
        float end = map.curTiles().front()->transform().position().z;
        EXPECT_LE(end, 0);
        for (const Ref<BackgroundTile>& tile : map.curTiles()) {
            EXPECT_FALSE(tile->isReleased());
            EXPECT_NEAR(tile->transform().position().z, end, 0.001f);
            end += tile->tileSize;
        }
        EXPECT_GE(end, view);
    }

    // Declared before the map, so it is already listening when the map is created.
    LogCapture log;
    BackgroundManager& map = SceneObject::Create("Map").Add<BackgroundManager>();
};

TEST_F(MapTest, EachWorldFillsTheViewFromTheFirstMomentOn) {
    for (const std::string world : {"Coast", "Desert", "Ice", "City"}) {
        SCOPED_TRACE(world);
        // The worlds follow each other without a Clear() between them, so opening one has to
        // replace the last and start the mileage anew.
        Open(world);
        EXPECT_TRUE(map.mainLight());
        EXPECT_TRUE(map.curTiles().front()->isInitTile);
        for (const auto& part : map.curTiles().front()->m_interactiveTypeList) EXPECT_FALSE(part.IsTriggered()) << "nobody has come near yet";
        ExpectNoGap();
        map.overriedSpeed = 8;
        // 400 times 0.25 s at speed 8 make 800 units. The strip is checked every 2 units, which
        // catches a gap that would close again later.
        for (int i = 0; i < 400; ++i) {
            PassSeconds(0.25f);
            ExpectNoGap();
        }
        EXPECT_NEAR(map.currMileage(), 800, 1);
    }
    map.Clear();
    EXPECT_THAT(map.curTiles(), SizeIs(0));
}

TEST_F(MapTest, ABossHasAGroundOfItsOwn) {
    Open("Coast");
    ASSERT_TRUE(map.UseBossSpecialTile());
    map.SetInBossTile(true);
    // The boss ground begins where the last tile already laid ends, so nothing in view is swapped.
    const float gate = map.GetFirstBossTilePosZ();
    EXPECT_EQ(gate, map.curTiles().back()->transform().position().z + map.curTiles().back()->tileSize);
    map.overriedSpeed = 8;
    // At speed 8 this brings the gate just to the player's feet.
    PassSeconds(gate / 8);
    EXPECT_THAT(Strip(), testing::HasSubstr("CoastBossEntry CoastBossLoop"));
    // Another 160 units leave the entry far behind; it must not be laid a second time.
    PassSeconds(20);
    ExpectNoGap();
    EXPECT_EQ(Strip().find("Entry"), std::string::npos);
}

// --- How it moves ------------------------------------------------------------------------------------------

TEST_F(MapTest, AWayIsFlownAtFullSpeedAndEndsInTime) {
    // An even slowdown covers the mean speed of 4.4 times its duration: 13.2 units in 3 s and 3.52
    // in 0.8 s. The expected values are 0.06 lower, which matches summing in steps of 1/60 s with
    // the speed already reduced: 7.2 / 2 / 60.
    EXPECT_NEAR(map.EstimateDecelDist(8, 0.8f, 3), 13.14f, 0.01f);
    EXPECT_NEAR(map.EstimateDecelDist(8, 0.8f, 0.8f), 3.46f, 0.01f);
    // From 1 to 2 there is nothing to slow down, so the distance is 0 and not negative.
    EXPECT_EQ(map.EstimateDecelDist(1, 2, 1), 0);

    Open("Coast");
    const float usual = map.currSpeed();
    int arrived = 0;
    map.Scroll(8, 1.5f, 0.8f, 0.8f, 15, [&] { ++arrived; });
    float fastest = 0;
    // The limit of 1000 frames, about 15 s, makes a scroll that never arrives fail instead of
    // hanging. Single frames are passed so that the peak speed isn't missed.
    for (int i = 0; i < 1000 && !arrived; ++i) {
        PassSeconds(frame);
        fastest = std::max(fastest, map.currSpeed());
    }
    EXPECT_EQ(arrived, 1);
    EXPECT_NEAR(map.currMileage(), 15, 0.5f);
    EXPECT_GT(fastest, 6);
    EXPECT_NEAR(map.currSpeed(), 0.8f, 0.01f);
    // A negative value, however small, means no override and brings the usual speed back. 0 is a
    // real override and stops the map.
    map.overriedSpeed = -0.001f;
    EXPECT_EQ(map.currSpeed(), usual);
    map.overriedSpeed = 0;
    EXPECT_EQ(map.currSpeed(), 0);
}

TEST_F(MapTest, NobodyArrivesInTheNextMap) {
    Open("Coast");
    bool arrived = false;
    // The callback writes to a local variable. Clear() half a second later must drop it, and the 3
    // s in the next map give a forgotten one time to show itself.
    map.DecelScroll(0.01f, 1, [&] { arrived = true; });
    PassSeconds(0.5f);
    map.Clear();
    PassSeconds(0.1f);
    Open("Desert");
    PassSeconds(3);
    EXPECT_FALSE(arrived);
}

TEST_F(MapTest, ALoadThatIsOvertakenLeavesNothing) {
    const RoutineRef first = Scheduler::Start(map.InitAsync(Of("Coast"), nullptr, 0));
    FrameLoop::Step(frame);
    // The second load begins while the first has run for a single frame. The first must still come
    // to its end, or Wait() wouldn't return, but without leaving its scene or tiles behind.
    Open("Ice");
    Wait(first);
    PassSeconds(1);
    ExpectNoGap();
    EXPECT_THAT(Strip(), testing::StartsWith("IceFirst"));
    std::vector<std::string> scenes;
    for (const Scene* scene : Scene::Loaded()) scenes.push_back(scene->name());
    EXPECT_THAT(scenes, ElementsAre("Main", "Ice"));
}

TEST_F(MapTest, AMapThatIsntThereIsSaid) {
    LogCapture expected;
    Wait(Scheduler::Start(map.InitAsync(Of("Moon"), nullptr, 0)));
    EXPECT_EQ(expected.errors(), "there is no map \"Moon\"\n");
    // After a failed load the usual calls still follow, and they must cope with a map that has no
    // tile root.
    map.InitTiles(Vector3(0), view);
    map.SetRun(true);
    PassSeconds(1);
    EXPECT_FALSE(map.tileRoot());
}

// --- What lies above the ground ----------------------------------------------------------------------------

TEST_F(MapTest, ABossBringsItsSkyAndTakesItAlong) {
    Open("Coast");
    // This name isn't in envResList. The calls for it must pass without effect and without an
    // error in the log.
    map.SetBossEvnActive("Nobody", true);
    map.SetBossEvnPos(3);
    map.BossEvnEnter();
    map.BossEvnExit();
    EXPECT_FALSE(map.IsBossEvnActive());

    // The sky is created together with the map but stays inactive, hence the search that includes
    // inactive objects.
    const SceneObject* sky = Scene::FindObject("CoastBoss(Clone)", true);
    ASSERT_TRUE(sky);
    EXPECT_FALSE(sky->activeInHierarchy()) << "nor are its sounds heard";
    map.ResetBossEvnAnimation("CoastBoss");
    map.SetBossEvnActive("CoastBoss", true);
    map.SetBossEvnPos(5);
    map.BossEvnEnter();
    PassSeconds(1);
    EXPECT_TRUE(map.IsBossEvnActive());
    EXPECT_EQ(sky->transform().position().z, 5);
    map.BossEvnExit();
    PassSeconds(20);
    EXPECT_FALSE(map.IsBossEvnActive());
}

TEST_F(MapTest, RainThatWasCalledOffDoesntCome) {
    StageWeatherHandler& weather = SceneObject::Create("Weather").Add<StageWeatherHandler>();
    const auto isRaining = [&] { return weather.FindBelow<ParticleSystem>() != nullptr; };
    weather.Init("rain");
    weather.SetDisplayWeather(true);
    // Rain starts somewhere between 1.5 and 2.5 s after it is switched on, and is gone within 1.5
    // s of being switched off.
    PassSeconds(1.5f);
    EXPECT_FALSE(isRaining());
    PassSeconds(1);
    EXPECT_TRUE(isRaining());
    weather.SetDisplayWeather(false);
    PassSeconds(1.5f);
    EXPECT_FALSE(isRaining());
    weather.SetDisplayWeather(true);
    // Switched off while the rain is still pending: the waiting start must be cancelled, not just
    // the visible rain.
    PassSeconds(0.5f);
    weather.SetDisplayWeather(false);
    PassSeconds(5);
    EXPECT_FALSE(isRaining()) << "a surprise began in between";
    weather.SetDisplayWeather(true);
    // Changing the weather must cancel a pending start too, even though the display stays switched
    // on.
    weather.Init("normal");
    PassSeconds(5);
    EXPECT_FALSE(isRaining());
}

TEST_F(MapTest, ASandstormFadesInAndOut) {
    StageWeatherHandler& weather = SceneObject::Create("Weather").Add<StageWeatherHandler>();
    weather.Init("sandstorm");
    const auto thickness = [&] { return weather.FindBelow<MeshRenderer>(true)->GetColor("_TintColor").a; };
    // Read before the storm is first shown, while the material still has its own alpha. Switching
    // on sets it to 0 at once and raises it from there.
    const float full = thickness();
    weather.SetDisplayWeather(true);
    EXPECT_EQ(thickness(), 0);
    PassSeconds(2.5f);
    EXPECT_EQ(thickness(), full);
    weather.SetDisplayWeather(false);
    PassSeconds(1.5f);
    EXPECT_EQ(thickness(), 0);
    weather.SetDisplayWeather(true);
    PassSeconds(1);
    // The second call comes in the middle of the fade. If it took the alpha of that moment as its
    // goal, the storm would stay too thin.
    weather.SetDisplayWeather(true);
    PassSeconds(2.5f);
    EXPECT_EQ(thickness(), full) << "also if it was called twice";
}

}  // namespace
