// Pieces of the ground: parts that play when the fighter comes near, and places for what stands on them.
#include "../../AssetFolder.hpp"
#include "battle/map/BackgroundTile.hpp"
#include "engine/core/Log.hpp"
#include "engine/loop/FrameLoop.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/templates/Template.hpp"

using namespace Kestrune;
using testing::HasSubstr;

namespace {

using TriggerType = BackgroundTile::TriggerType;

class TileTest : public testing::Test {
protected:
    TileTest() {
        FrameLoop::SetDrawing(false);
        assets.Write("clips/Open.jsonc", R"({ "length": 0.5, "tracks": { "scale": [[0, 1], [0.5, 3]] } })");
        assets.Write("prefabs/Tile.jsonc", R"({ "BackgroundTile": { "unitPlacesCont": "/Places",
                "m_interactiveTypeList": [ { "m_triggerDistance": 3, "m_archorPoint": "/Gate", "m_interactiveAnim": "/Gate" } ] },
            "/Gate": { "pos": [0, 0, 10], "Animation": { "clip": "Open" } },
            "/Places": { "/Turret": { "BattleUnitPlace": { "m_PlaceId": 4 } },
                         "/Road": { "active": false, "BattleUnitPlace": { "m_AIParam": { "movePaths": ["/Way"] } },
                                    "/Way": { "Path": { "path": { "points": [[0, 0, 0], [0, 0, 2]] } } } } } })");
        Template::Forget();
        tile = Clone(*Template::Find("Tile")).Get<BackgroundTile>();
        Camera& camera = SceneObject::Create("camera").Add<Camera>();
        camera.transform().SetPositionAndRotation({0, 30, 0}, FromEuler({90, 0, 0}));
        tile->SetBattlePlane(&camera, Plane{});
    }
    ~TileTest() override {
        EXPECT_EQ(log.errors(), "");
        Scene::UnloadAll();
        Template::Forget();
    }
    float GateSize() const { return tile->transform().Find("Gate")->localScale().x; }
    void FlyASecondAt(float z) {
        for (float time = 0; time < 1; time += 0.0625f) {
            tile->OnUpdate(0.0625f, {0, 0, z});
            FrameLoop::Step(0.0625f);
        }
    }

    AssetFolder assets;
    LogCapture log;
    BackgroundTile* tile;
};

TEST_F(TileTest, ItsPartsPlayOnceUntilItIsLaidAgain) {
    FlyASecondAt(6);
    EXPECT_EQ(GateSize(), 1) << "too far away";
    FlyASecondAt(7);
    EXPECT_EQ(GateSize(), 3);
    tile->transform().Find("Gate")->SetLocalScale(Vector3(2));
    FlyASecondAt(8);
    EXPECT_EQ(GateSize(), 2);
    tile->OnReset();
    EXPECT_EQ(GateSize(), 1) << "closed again";
    tile->m_enable = false;
    FlyASecondAt(8);
    EXPECT_EQ(GateSize(), 1);
    tile->m_enable = true;
    FlyASecondAt(8);
    EXPECT_EQ(GateSize(), 3);
}

TEST_F(TileTest, WhatWaitsForTheFighterDoesNotPlayWhenTheTileIsLaid) {
    tile->OnRelease();
    tile->OnRetrieve();
    tile->PlayLegacyAnimation();
    FlyASecondAt(6);
    EXPECT_EQ(GateSize(), 1);
}

TEST_F(TileTest, TheDistanceCountsAheadOrAround) {
    BackgroundTile::InteractiveType part;
    part.m_triggerDistance = 3;
    part.m_archorPoint = &SceneObject::Create("anchor", &tile->transform()).transform();
    const struct {
        TriggerType type;
        Vector3 anchor;
        bool plays;
    } cases[] = {
        {TriggerType::DistanceZ, {9, 0, 2.9f}, true}, {TriggerType::DistanceZ, {0, 0, 3.1f}, false},  {TriggerType::DistanceZ, {0, 0, -50}, true},
        {TriggerType::DistanceXZ, {2, 0, 2}, true},   {TriggerType::DistanceXZ, {2, 0, 2.5f}, false},
    };
    for (const auto& [type, anchor, plays] : cases) {
        part.m_triggerType = type;
        part.m_archorPoint->SetPosition(anchor);
        EXPECT_EQ(tile->CheckInteractive(part, Vector3(0)), plays);
    }
    part.m_archorPoint = nullptr;
    EXPECT_FALSE(tile->CheckInteractive(part, Vector3(0)));
    EXPECT_THAT(log.errors(), HasSubstr("interactive archorPoint is null"));
    log.Clear();
}

TEST_F(TileTest, GathersItsPlacesOnceWithTheirWays) {
    for (int i = 0; i < 2; ++i) tile->GetUnitPlaces();
    ASSERT_EQ(tile->unitPlaces.size(), 2u) << "also one that is switched off";
    EXPECT_EQ(tile->unitPlaces[0]->placeId(), 4);
    EXPECT_TRUE(tile->unitPlaces[0]->AIParam().moveVertexPaths.empty());
    ASSERT_EQ(tile->unitPlaces[1]->AIParam().moveVertexPaths.size(), 1u);
    tile->transform().SetPosition({0, 0, -5});
    const VertexPath& way = *tile->unitPlaces[1]->AIParam().moveVertexPaths[0];
    EXPECT_TRUE(Near(way.GetPointAtDistance(1), {0, 0, -4}, 0.001f)) << "it moves with the ground";
}

}  // namespace
