// Puts ground units on the map's tiles while these are still above the screen, and wakes each when it scrolls into view. The
// stage lets it work during a wave; units that still sleep when an ordinary wave follows wake in that one.
#pragma once
#include "battle/map/BackgroundTile.hpp"
#include "battle/units/BattleUnit.hpp"
#include "config/Events.hpp"
#include "engine/core/OrderedMap.hpp"
#include "foundation/pools/Leased.hpp"
#include "stage/managers/IModelProxy.hpp"
#include "stage/map/IMapManager.hpp"
#include "stage/model/BattleData.hpp"
#include "stage/spawning/BatchData.hpp"

namespace Kestrune {

class LandUnitFactory : public Tracked {
public:
    void Init(const IModelProxy* modelProxy, IObjManagerProxy* objManagerProxy, IMapManager* mapManager, Camera* unitCamera, const BattleData* battleData);
    void SetCreateUnitFunc(CreateUnitFunc createUnit) { createUnitFunc = std::move(createUnit); }
    BattleUnitEvent* onLaunchUnit = nullptr;  // the stage's own event: a unit that is to be introduced has woken

    void InitWave();
    void FinishWave(bool clearCurrBatch);  // true: units that still sleep never wake; the unit manager takes them away later
    bool waveRunning() const { return isRunning; }
    void Update(float deltaTime);
    void Clear();

private:
    struct LandBatchInfo {
        const StageData::LandBatchTemplate* bath = nullptr;
        std::shared_ptr<const VertexPath> path;  // null: the unit stays where it is
        Leased<BattleUnit> battleUnit;
    };
    using PlacedUnits = std::vector<LandBatchInfo>;

    void OnTileChanged();
    void UpdateUnitPlaces();
    void ForgetDroppedTiles();
    bool PlaceUnits(const BackgroundTile& tile, PlacedUnits& placed);  // false: no unit belongs on this tile in this wave
    void PlaceUnit(BattleUnitPlace& place, const StageData::LandBatchTrigger& trigger, PlacedUnits& placed);
    void Wake(const LandBatchInfo& info);

    CreateUnitFunc createUnitFunc;
    const IModelProxy* modelProxy = nullptr;
    Ref<IObjManagerProxy> objManagerProxy;
    Ref<IMapManager> mapManager;
    Ref<Camera> unitCamera;
    const BattleData* battleData = nullptr;
    OrderedMap<int32_t, PlacedUnits> batchInfoDic;  // the sleeping units of each tile that was looked at
    bool isRunning = false;
};

}  // namespace Kestrune
