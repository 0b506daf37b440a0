// The scrolling ground of a stage: its tiles, its speed, and the surroundings of entrances, bosses and surprises.
#pragma once
#include <string>
#include <string_view>

#include "config/StageData.hpp"
#include "engine/core/Callback.hpp"
#include "engine/scene/Component.hpp"
#include "foundation/IProgressCollection.hpp"
#include "stage/map/IMapManager.hpp"

namespace Kestrune {

class BackgroundManager : public Component, public IMapManager {
public:
    // --- A map's life
    Routine InitAsync(MapSettings settings, IProgressCollection* progressColl, int32_t progressSegment);
    void SetBattlePlane(Camera* stageCamera, const Plane& battlePlane);
    void InitTiles(Vector3 initPos, float inViewSize);
    void UpdateState(float deltaTime, Vector3 inBattlePlanePos);  // the fighter's place
    void Clear();
    Light* mainLight() const;
    ManagerEvents::TileChangedEvent& onMapTileChanged() override { return tileChanged; }
    const std::vector<Ref<BackgroundTile>>& curTiles() const override { return tiles; }

    // --- How it scrolls
    void SetRun(bool value);
    float currSpeed() const;
    float currMileage() const;
    float overriedSpeed = -1;  // below 0: the usual one
    void AccelScroll(float maxSpeed, float accelDuration, float dist, Callback<> callback);
    void DecelScroll(float minSpeed, float decelDuration, Callback<> callback);
    void Scroll(float maxSpeed, float accelDuration, float minSpeed, float decelDuration, float dist, Callback<> callback);
    void ActiveTiles(bool value);

    // --- Surroundings
    bool UseBossSpecialTile() const;
    void SetInBossTile(bool value);
    float GetFirstBossTilePosZ() const;
    void SetEntranceEvnActive(bool value);
    void EntranceEvnExit();
    void SetBossEvnActive(std::string_view envName, bool value);
    void SetBossEvnPos(float z);
    void BossEvnEnter();
    void BossEvnExit();
    bool IsBossEvnActive() const;
    void ResetBossEvnAnimation(std::string_view envName);
    void SetSurpriseEvnActive(bool value);
    void SetSurpriseEvnPos(float z);
    void OnWaveInfoChange(const StageData::WaveTemplate* wave);

private:
    ManagerEvents::TileChangedEvent tileChanged;
    std::vector<Ref<BackgroundTile>> tiles;
};

}  // namespace Kestrune
