// The strip: tiles are taken from the map, laid at its far end, and taken up again behind the player.
#include "stage/map/BackgroundManager.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"
#include "foundation/helpers/MathUtil.hpp"

namespace Kestrune {

// Has to come before InitTiles, because AddTile hands camera and plane to each tile as it is laid;
// tiles already in the strip keep what they got.
void BackgroundManager::SetBattlePlane(Camera* stageCamera, const Plane& battlePlane) {
    this->stageCamera = stageCamera;
    this->battlePlane = battlePlane;
}

// The map stands still until the player flies off, so all that is in view is laid now.
void BackgroundManager::InitTiles(Vector3 initPos, float inViewSize) {
    constexpr int mostDraws = 200;
    this->inViewSize = inViewSize + (settings.isNeedResetCameraCulling ? 2 : 0);
    SetMileage(-initPos.z);
    // A draw may lay nothing when the chosen kind is used up, so the number of tries is limited or
    // the loop might never end.
    for (int i = 0; i < mostDraws && !IsViewFull(); ++i) LayTile();
    SyncWater(0);
}

void BackgroundManager::UpdateTiles(float deltaTime, Vector3 inBattlePlanePos) {
    if (!tiles.empty()) {
        BackgroundTile& first = *tiles.front();
        first.OnUpdate(deltaTime, inBattlePlanePos);
        // A tile goes when its far edge is passed: one at 30 with a size of 10 is taken up once
        // the mileage is over 40. At most one is removed and one laid in each update.
        if (mileage > first.transform().localPosition().z + first.tileSize) RemoveTile();
    }
    if (!IsViewFull()) LayTile();
    SyncWater(deltaTime);
}

// Lays none if all tiles of the kind that it draws are in the strip.
void BackgroundManager::LayTile() {
    if (BackgroundTile* tile = RandomTile()) AddTile(*tile);
}

// Measures from the mileage to the strip's far end. At mileage 100, with inViewSize 20 and
// laidAhead 5, the end must lie beyond 125. An empty strip is never full.
bool BackgroundManager::IsViewFull() const { return !tiles.empty() && curTileMileage - mileage > inViewSize + laidAhead; }

void BackgroundManager::SyncWater(float deltaTime) {
    if (dayWater) dayWater->waterRelativeSpeedY = currSpeed();
    if (!oceanTileMaterial) return;
    // Summed from each frame's step, so a change of speed doesn't make the ocean's offset jump.
    tileMoveDistance += currSpeed() * deltaTime;
    oceanTileMaterial->SetNumber("_tileMoveSpeed", currSpeed());
    oceanTileMaterial->SetNumber("_overallOffsetY", tileMoveDistance);
}

// --- Choosing the next tile --------------------------------------------------------------------------

BackgroundTile* BackgroundManager::RandomTile() {
    // The first tile is set by name and not drawn by weight, so a map opens on the same ground
    // each time.
    if (curTileMileage == 0) return TakeTile(originTiles, initTileName);
    if (!isInBossTile) return PickTile(originTiles, tileWeight);
    // The entrance tile is laid once, before the loop tiles. It doesn't pass through TakeTile, so
    // it has to be retrieved here.
    if (bossEnterTile && !std::exchange(isBossEnterShown, true)) {
        bossEnterTile->OnRetrieve();
        return bossEnterTile.get();
    }
    return originBossLoopTiles.empty() ? PickTile(originTiles, tileWeight) : PickTile(originBossLoopTiles, bossLoopTileWeight);
}

BackgroundTile* BackgroundManager::PickTile(const std::vector<Ref<BackgroundTile>>& from, std::vector<int32_t>& weights) {
    if (from.empty()) return nullptr;
    // Filled at the first draw and used from then on. Each weight belongs to the tile at the same
    // index, so a list that changes needs its weights emptied.
    if (weights.empty())
        for (const Ref<BackgroundTile>& tile : from) weights.push_back(tile->randomWeight);
    // The draw settles only the name: if the drawn tile lies in the strip already, a free one of
    // the same name takes its place.
    return TakeTile(from, from[size_t(MathUtil::RandomWithWeight(weights))]->resName);
}

// The first tile of that name that isn't in the strip; null if all of them are.
BackgroundTile* BackgroundManager::TakeTile(const std::vector<Ref<BackgroundTile>>& from, std::string_view resName) {
    const auto found = std::find_if(from.begin(), from.end(), [resName](const Ref<BackgroundTile>& tile) { return tile->isReleased() && tile->resName == resName; });
    if (found == from.end()) return nullptr;
    (*found)->OnRetrieve();
    return found->get();
}

void BackgroundManager::AddTile(BackgroundTile& tile) {
    tile.index = ++tileIndex;
    // Tiles are laid edge to edge: sizes of 10 and 12 put the first three at 0, 10 and 22. The
    // position must be set before the end moves on below.
    tile.transform().SetLocalPosition({0, 0, curTileMileage});
    tile.PlayLegacyAnimation();
    tile.PlayParticle(true);
    tile.SetBattlePlane(stageCamera.get(), battlePlane);
    tiles.emplace_back(&tile);
    curTileMileage += tile.tileSize;
    mapTileChanged.Invoke();
}

void BackgroundManager::RemoveTile() {
    // A copy, because erase destroys the strip's own entry while the tile is still needed for
    // OnRelease.
    const Ref<BackgroundTile> tile = tiles.front();
    if (tile) tile->OnReset();
    tiles.erase(tiles.begin());
    if (tile) tile->OnRelease();
    mapTileChanged.Invoke();
}

void BackgroundManager::ActiveTiles(bool value) {
    if (root) root->object().SetActive(value);
}

// --- The ground of a boss ----------------------------------------------------------------------------

bool BackgroundManager::UseBossSpecialTile() const {
    // Only a map whose settings ask for boss ground and whose scene has some gets it; asking
    // without having is logged and answered with false.
    if (!settings.useBossSpecialTile) return false;
    const bool hasTiles = bossEnterTile || !originBossLoopTiles.empty();
    if (!hasTiles) Log::Error("本关表里配置了Boss专用地图，但场景中没有Boss专用地图！");
    return hasTiles;
}

float BackgroundManager::GetFirstBossTilePosZ() const {
    if (tiles.empty()) return 0;
    for (const Ref<BackgroundTile>& tile : tiles)
        if (tile->isBossEnterTile || tile->isBossLoopTile) return tile->transform().position().z;
    // No boss tile is laid yet, so this is where the next tile will begin: a last tile at 40 with
    // a size of 10 gives 50.
    return tiles.back()->transform().position().z + tiles.back()->tileSize;
}

}  // namespace Kestrune
