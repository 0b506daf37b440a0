/*
 * Reads a map's data, loads its scene and looks up the tile root, light and water among the
 * scene's root objects by their names. LoadMapAsync reads the tile templates first, lets a load
 * under way end, sends the old map away, sets the fog and then follows the new scene until it is
 * done. The static `map` holds the current load, and the getters give null until that is done.
 */
#include "stage/map/BattleMapLoader.hpp"

#include "engine/assets/Assets.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/core/Log.hpp"
#include "engine/templates/Template.hpp"
#include "foundation/framework/RoutineStarter.hpp"

namespace Kestrune {

std::optional<BattleMapData> BattleMapData::Load(const std::string& mapSceneName) {
    BattleMapData data;
    if (ReadRecordFile("maps/" + mapSceneName + ".jsonc", data)) return data;
    Log::Error("there is no map \"" + mapSceneName + '"');
    return std::nullopt;
}

// Reads one tile a frame, so that the loading picture keeps moving; tiles that are known cost nothing. All maps of a world use its
// tiles, and begin with its name: "CoastRain" has "CoastA".
Routine BattleMapLoader::ReadTiles(std::string map) {
    // The search begins at 1 to pass over the capital at the start: "CoastRain" gives "Coast".
    // Without a second capital the whole name is the world.
    const std::string world = map.substr(0, map.find_first_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ", 1));
    for (const std::string& name : Assets::List("prefabs/map/", ".jsonc")) {
        if (!name.starts_with(world)) continue;
        Guard("a tile", [&name] { Template::Find("map/" + name); });
        co_await NextFrame();
    }
}

// The data comes by value, as the routine goes on over many frames and the caller's object may be
// gone by then.
Routine BattleMapLoader::LoadMapAsync(BattleMapData mapData, IProgressCollection* progressColl, int32_t progressSegment) {
    co_await ReadTiles(mapData.sceneName);
    while (isLoading()) co_await NextFrame();
    DestroyCurrMap();
    UpdateRenderSettings(mapData);
    // Kept here as well as in `map`: if DestroyCurrMap empties `map` during the wait, the loop
    // still follows its own load to the end.
    const std::shared_ptr<Scene::Load> load = map = Scene::LoadBeside(mapData.sceneName);
    while (!load->done) {
        if (progressColl) progressColl->SetProgress(progressSegment, load->progress);
        co_await NextFrame();
    }
    if (progressColl) progressColl->SetProgress(progressSegment, 1);
}

void BattleMapLoader::UpdateRenderSettings(const BattleMapData& mapData) {
    Environment& environment = Environment::Current();
    environment.fog = mapData.fog;
    environment.fogColor = mapData.fogColor;
    environment.fogStart = mapData.fogStartDistance;
    environment.fogEnd = mapData.fogEndDistance;
}

Scene* BattleMapLoader::GetCurrScene() { return map && map->done ? map->scene.get() : nullptr; }

Transform* BattleMapLoader::GetTileRoot() {
    const Scene* scene = GetCurrScene();
    SceneObject* root = scene ? scene->FindRoot("TileRoot") : nullptr;
    return root ? &root->transform() : nullptr;
}

Light* BattleMapLoader::GetMainLight() {
    const Scene* scene = GetCurrScene();
    const SceneObject* root = scene ? scene->FindRoot("PlaneLight") : nullptr;
    return root ? root->Get<Light>() : nullptr;
}

BVDayWater* BattleMapLoader::GetDayWater() {
    // Part of the name is enough here, whereas the other two ask for "TileRoot" and "PlaneLight".
    // The first root that matches decides, even if it has no such component.
    if (const Scene* scene = GetCurrScene())
        for (const Transform* root : scene->roots())
            if (root->name().find("BVDayWater") != std::string::npos) return root->Get<BVDayWater>();
    return nullptr;
}

void BattleMapLoader::DestroyCurrMap() {
    // The exchange empties `map` before the routine starts, so the getters give null at once and a
    // second call does nothing.
    if (map) Tillgrove::Common::RoutineStarter::StartRoutine(UnloadSceneAsync(std::exchange(map, nullptr)));
}

Routine BattleMapLoader::UnloadSceneAsync(std::shared_ptr<Scene::Load> leaving) {
    while (!leaving->done) co_await NextFrame();
    co_await NextFrame();
    if (leaving->scene) Scene::Unload(*leaving->scene);
}

}  // namespace Kestrune
