// Loads a map's scene beside the battle, one at a time, and finds what the stage needs of it.
#pragma once
#include <memory>
#include <string_view>

#include "config/IProgressCollection.hpp"
#include "config/Names.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/scene/Scene.hpp"
#include "stage/map/BVDayWater.hpp"
#include "stage/map/BattleMapData.hpp"

namespace Kestrune {

class BattleMapLoader {
public:
    // Waits until a load under way has ended, and unloads a map that is still there.
    static Routine LoadMapAsync(BattleMapData mapData, IProgressCollection* progressColl, int32_t progressSegment);
    static void UpdateRenderSettings(const BattleMapData& mapData);

    // These are null while there is no map, or if the map lacks them.
    static Scene* GetCurrScene();
    static Transform* GetTileRoot();
    static Light* GetMainLight();
    static BVDayWater* GetDayWater();

    static void DestroyCurrMap();

private:
    static Routine ReadTiles(std::string map);
    static bool isLoading() { return map && !map->done; }
    // Waits for a frame first: units that stand on the map's places must go back to their pool before.
    static Routine UnloadSceneAsync(std::shared_ptr<Scene::Load> leaving);

    static inline std::shared_ptr<Scene::Load> map;
};

}  // namespace Kestrune
