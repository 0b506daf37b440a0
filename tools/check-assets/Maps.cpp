// Maps: each that a stage names can be laid out, and ground units find their places on it.
#include <algorithm>
#include <set>

#include "Checks.hpp"
#include "Report.hpp"
#include "Tables.hpp"
#include "app/screens/battle/levels/LevelMapView.hpp"
#include "battle/map/BackgroundTile.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/assets/JsonFile.hpp"
#include "engine/graphics/Environment.hpp"
#include "engine/templates/Template.hpp"
#include "stage/map/BattleMapData.hpp"

namespace Check {

namespace {

void CheckRecord(const std::string& name, const Engine::SceneObject& scene) {
    const std::string file = "maps/" + name + ".jsonc";
    Kestrune::BattleMapData record;
    if (!Engine::ReadRecordFile(file, record)) return Report(file, 1, "the map has no record");
    if (record.sceneName != name) Report(file, 1, "it names another scene");
    const auto* surroundings = scene.FindBelow<Engine::Surroundings>(true);
    if (!surroundings) return Report("scenes/" + name + ".jsonc", 1, "the map has no surroundings");
    const Engine::Environment& there = surroundings->environment;
    const bool isSame =
        record.fog == there.fog && record.fogColor == there.fogColor && record.fogStartDistance == there.fogStart && record.fogEndDistance == there.fogEnd;
    if (!isSame) Report(file, 1, "its fog isn't that of the scene");
}

// The strip is as long as the view and half a screen more, and a tile is in it only once.
void CheckMap(const std::string& name) {
    constexpr float longestStrip = 38;
    const std::string file = "scenes/" + name + ".jsonc";
    const Engine::SceneObject* scene = Engine::Template::Find("scenes/" + name);
    if (!scene) return Report(file, 1, "a stage names this map, which isn't there");
    CheckRecord(name, *scene);
    const auto tiles = scene->AllBelow<BackgroundTile>(true);
    const auto length = [&tiles](auto&& isWanted) {
        float sum = 0;
        for (const BackgroundTile* tile : tiles)
            if (isWanted(*tile)) sum += tile->tileSize;
        return sum;
    };
    if (std::count_if(tiles.begin(), tiles.end(), [](const BackgroundTile* tile) { return tile->isInitTile; }) != 1) Report(file, 1, "a map has one first tile");
    if (length([](const BackgroundTile& tile) { return !tile.isBossLoopTile && !tile.isBossEnterTile; }) < longestStrip)
        Report(file, 1, "its tiles are too few to fill the view");
    if (length([](const BackgroundTile& tile) { return tile.isBossLoopTile; }) < longestStrip) Report(file, 1, "its boss tiles are too few to fill the view");
}

bool HasPlace(const std::string& tile, int32_t id) {
    const Engine::SceneObject* found = Engine::Template::Find("map/" + tile);
    if (!found) return false;
    const auto places = found->AllBelow<BattleUnitPlace>(true);
    return std::any_of(places.begin(), places.end(), [id](const BattleUnitPlace* place) { return place->m_PlaceId == id; });
}

// Without a place on the home screen's map, a player never finds a stage. Events have a screen of their own.
void CheckPlacesAtHome(const Tables& t) {
    const Engine::SceneObject* home = Engine::Template::Find("screens/LevelView");
    const auto* map = home ? home->FindBelow<UI::LevelMapView>(true) : nullptr;
    if (!map) return;  // the templates' own checks say why
    for (const auto& stage : t.stages) {
        const bool hasPlace = StageConfig::IsDailyStage(stage.id) || size_t(stage.levelNumber()) <= map->PointsOf(stage, LevelMode::Normal).size();
        t.stages.Expect(hasPlace, stage, "the home screen has no place for it: m_LevelPoints and m_HiddenLevelPoints in prefabs/screens/LevelView.jsonc");
    }
}

}  // namespace

void CheckMaps(const Tables& tables) {
    std::set<std::string> maps;
    for (const auto& stage : tables.stages) maps.insert(stage.mapSceneName);
    for (const auto& stage : tables.infiniteStages)
        for (const StageData::Segment& segment : stage.segments) maps.insert(segment.mapSceneName);
    std::for_each(maps.begin(), maps.end(), CheckMap);
    for (const auto& trigger : tables.landTriggers)
        tables.landTriggers.Expect(HasPlace(trigger.mapTile, trigger.unitPlace), trigger, "on the tile {0} there is no place {1}", trigger.mapTile, trigger.unitPlace);
    CheckPlacesAtHome(tables);
}

}  // namespace Check
