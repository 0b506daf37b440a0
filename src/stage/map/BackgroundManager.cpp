/*
 * Brings a map into the battle, prepares its tiles, moves it each frame and lets go of it again.
 * InitAsync clears the old map, waits for BattleMapLoader to bring the scene, takes root, light
 * and water from it and sorts its tiles into the lists that the strip is laid from. Clear raises
 * `loads`, and InitAsync compares it after each of its waits, so a load that was overtaken gives
 * up. UpdateState settles the speed first, then the mileage, then the tiles and exits.
 */
#include "stage/map/BackgroundManager.hpp"

#include "engine/animation/Animation.hpp"
#include "engine/core/Log.hpp"
#include "foundation/helpers/TransformExtension.hpp"
#include "stage/map/BattleMapLoader.hpp"

namespace Kestrune {

COMPONENT(BackgroundManager, Component)

void BackgroundManager::Awake() { Scene::onLoaded.AddListener(this, &BackgroundManager::OnSceneLoaded); }

// --- Loading -----------------------------------------------------------------------------------------

Routine BackgroundManager::InitAsync(MapSettings wanted, IProgressCollection* progressColl, int32_t progressSegment) {
    Clear();
    settings = std::move(wanted);
    // Read after Clear has raised the counter, so a later Clear, also the one in a newer
    // InitAsync, makes the two differ.
    const uint32_t load = loads;
    const std::optional<BattleMapData> mapData = BattleMapData::Load(settings.mapSceneName);
    if (!mapData) co_return;
    co_await BattleMapLoader::LoadMapAsync(*mapData, progressColl, progressSegment);
    if (load != loads || !TakeMap()) co_return;

    std::vector<Ref<BackgroundTile>> found;
    for (BackgroundTile* tile : root->object().AllBelow<BackgroundTile>()) found.emplace_back(tile);
    // One tile a frame: twelve tiles take twelve frames, and Clear may come in each of them.
    for (const Ref<BackgroundTile>& tile : found) {
        PrepareTile(*tile);
        co_await NextFrame();
        if (load != loads) co_return;
    }
    FindOceanMaterial();
    CreateEntranceEvn();
    CreateSurpriseNode();
    for (const std::string& name : settings.envResList) CreateBossEvn(name);
}

bool BackgroundManager::TakeMap() {
    root = BattleMapLoader::GetTileRoot();
    light = BattleMapLoader::GetMainLight();
    dayWater = BattleMapLoader::GetDayWater();
    if (!root) {
        Log::Error("the map \"" + settings.mapSceneName + "\" has no tiles");
        return false;
    }
    // UpdateState reads the distance back from this z, so a map has to start at 0 wherever its
    // scene has put the root. The height stays.
    root->SetLocalPosition({0, root->localPosition().y, 0});
    return true;
}

void BackgroundManager::PrepareTile(BackgroundTile& tile) {
    tile.GetUnitPlaces();
    tile.OnRelease();
    tile.resName = tile.name();
    if (tile.isInitTile) initTileName = tile.resName;
    // The tile for the boss's entrance goes into neither list; if a map marks several, the last
    // one found stays.
    if (tile.isBossEnterTile) bossEnterTile = &tile;
    else (tile.isBossLoopTile ? originBossLoopTiles : originTiles).emplace_back(&tile);
}

// Searches originTiles alone, so it must run after PrepareTile has sorted the tiles. The first
// ocean tile with a material decides.
void BackgroundManager::FindOceanMaterial() {
    for (const Ref<BackgroundTile>& tile : originTiles)
        if (tile->isOceanTile && tile->tileSharedMaterial) {
            oceanTileMaterial = tile->tileSharedMaterial;
            return;
        }
}

// --- Leaving -----------------------------------------------------------------------------------------

void BackgroundManager::Clear() {
    ++loads;
    scrollParam = {};  // its callback belongs to this map
    while (!tiles.empty()) RemoveTile();
    BattleMapLoader::DestroyCurrMap();
    settings = {};
    root = nullptr;
    light = nullptr;
    dayWater = nullptr;
    surpriseEvnPosNode = nullptr;
    ForgetTiles();
    ResetEntranceEvn();
    detectBossEvnExiting = false;
    currEnvData = {};
    for (const EnvData& environment : waveEnvDatas) Destroy(environment.rootObject);
    waveEnvDatas.clear();
}

void BackgroundManager::ForgetTiles() {
    tileIndex = -1;
    curTileMileage = mileage = tileMoveDistance = 0;
    overriedSpeed = -1;
    isInBossTile = isBossEnterShown = false;
    initTileName.clear();
    originTiles.clear();
    originBossLoopTiles.clear();
    bossEnterTile = nullptr;
    tileWeight.clear();
    bossLoopTileWeight.clear();
    oceanTileMaterial = nullptr;
}

// --- Each frame --------------------------------------------------------------------------------------

void BackgroundManager::UpdateState(float deltaTime, Vector3 inBattlePlanePos) {
    // Stands before the return, which skips the rest of the frame while the map is at rest.
    if (!isRun && dayWater) dayWater->waterRelativeSpeedY = 0;
    if (!isRun || !root) return;
    UpdateSpeed(deltaTime);
    if (!root) return;  // the callback of the speed's change has left the map
    // The root moves towards negative z, so its z with the sign turned is the distance so far:
    // from z -10, at speed 0.8 and a frame of 0.5 seconds, the new value is 10.4.
    SetMileage(-root->localPosition().z + currSpeed() * deltaTime);
    UpdateTiles(deltaTime, inBattlePlanePos);
    UpdateExits();
}

void BackgroundManager::SetMileage(float value) {
    if (!root) return;
    TransformExtension::SetLocalPositionZ(*root, -value);
    // With isNeedResetCameraCulling a value of 10.4 gives a mileage of 9.4. The root's z doesn't
    // hold this 1, so it isn't taken off again each frame.
    mileage = std::abs(value) - (settings.isNeedResetCameraCulling ? 1 : 0);
}

}  // namespace Kestrune
