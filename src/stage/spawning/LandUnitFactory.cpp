/*
 * Prepares inactive units for each map tile and activates them once they are on screen. InitWave
 * and the tile event both lead to UpdateUnitPlaces, which drops the entries of removed tiles, then
 * draws a trigger group for each new tile and matches its triggers to the tile's places. Update
 * goes through the same entries and hands the visible units to Wake. Init has to come before
 * InitWave, which uses the map manager and the battle data unchecked.
 */
#include "stage/spawning/LandUnitFactory.hpp"

#include "battle/IObjManagerProxy.hpp"
#include "battle/map/BattleUnitPlace.hpp"
#include "engine/graphics/Camera.hpp"
#include "foundation/helpers/MathUtil.hpp"

namespace Kestrune {

using Triggers = std::vector<const StageData::LandBatchTrigger*>;

void LandUnitFactory::Init(const IModelProxy* modelProxy, IObjManagerProxy* objManagerProxy, IMapManager* mapManager, Camera* unitCamera, const BattleData* battleData) {
    this->modelProxy = modelProxy;
    this->objManagerProxy = objManagerProxy;
    this->mapManager = mapManager;
    this->unitCamera = unitCamera;
    this->battleData = battleData;
}

void LandUnitFactory::InitWave() {
    UpdateUnitPlaces();
    isRunning = true;
    // Removed first, so that two calls of InitWave in a row still leave a single listener.
    mapManager->onMapTileChanged().RemoveListener(this, &LandUnitFactory::OnTileChanged);
    mapManager->onMapTileChanged().AddListener(this, &LandUnitFactory::OnTileChanged);
}

// With false the entries stay, and Update takes them up again after the next InitWave. The map
// manager is checked because Clear may be called before Init.
void LandUnitFactory::FinishWave(bool clearCurrBatch) {
    if (clearCurrBatch) batchInfoDic.Clear();
    isRunning = false;
    if (mapManager) mapManager->onMapTileChanged().RemoveListener(this, &LandUnitFactory::OnTileChanged);
}

void LandUnitFactory::Clear() { FinishWave(true); }

void LandUnitFactory::OnTileChanged() {
    // Placing reads the trigger weights and the unit level from the current wave, so without one
    // the change is ignored.
    if (battleData->currWaveTmpl()) UpdateUnitPlaces();
}

// --- Placing -------------------------------------------------------------------------------------------

void LandUnitFactory::ForgetDroppedTiles() {
    const auto& tiles = mapManager->curTiles();
    // A unit whose entry goes here is no longer woken by Update, even if it still sleeps.
    for (const auto& [index, placed] : batchInfoDic)
        if (std::none_of(tiles.begin(), tiles.end(), [index](const Ref<BackgroundTile>& tile) { return tile && tile->index == index; })) batchInfoDic.Erase(index);
}

// The first tile where no unit belongs ends the pass: the tiles behind it are looked at when the next one comes or goes.
void LandUnitFactory::UpdateUnitPlaces() {
    ForgetDroppedTiles();
    // A copy, so that the pass keeps its tiles if placing a unit changes the map's list.
    const std::vector<Ref<BackgroundTile>> tiles = mapManager->curTiles();
    // The index operator makes the entry before PlaceUnits decides, so a tile that got no units
    // also counts as looked at and isn't drawn for again. With new tiles 4, 5 and 6, where 5
    // refuses, 4 and 5 have entries now and the next pass goes on with 6.
    for (const Ref<BackgroundTile>& tile : tiles)
        if (tile && !batchInfoDic.Contains(tile->index) && !PlaceUnits(*tile, batchInfoDic[tile->index])) return;
}

bool LandUnitFactory::PlaceUnits(const BackgroundTile& tile, PlacedUnits& placed) {
    if (tile.unitPlaces.empty()) return false;
    const int32_t stageId = battleData->currStageId;
    const auto groups = modelProxy->TrimLandBathTriggerWeight(stageId, tile.resName, battleData->currWaveTmpl()->landBatchTriggerWeight);
    const int32_t drawn = MathUtil::RandomWithWeight(groups);
    // A negative index means that nothing could be drawn.
    if (drawn < 0) return false;

    Triggers triggers;
    modelProxy->GetLandBatchTriggers(stageId, tile.resName, groups[size_t(drawn)].group, triggers);
    for (const Ref<BattleUnitPlace>& place : tile.unitPlaces) {
        if (!place) continue;
        // The first trigger that names the place wins; a place that none names stays empty, and
        // the tile still counts as filled.
        const auto trigger = std::find_if(triggers.begin(), triggers.end(), [&](const auto* candidate) { return candidate->unitPlace == place->placeId(); });
        if (trigger != triggers.end()) Guard("placing a ground unit", [&] { PlaceUnit(*place, **trigger, placed); });
    }
    return true;
}

void LandUnitFactory::PlaceUnit(BattleUnitPlace& place, const StageData::LandBatchTrigger& trigger, PlacedUnits& placed) {
    if (trigger.batchIDs.empty()) return Log::Error(Format("place {0} of the tile {1} has a trigger without units", trigger.unitPlace, trigger.mapTile));
    // Only the first batch id of the trigger is used.
    const StageData::LandBatchTemplate* bath = modelProxy->GetLandBatchTemplate(trigger.batchIDs.front());
    constexpr auto end = EndOfPathInstruction::Stop;
    Vector3 position = place.transform().position();
    Quaternion rotation = place.transform().rotation();
    std::shared_ptr<const VertexPath> path;
    const auto& paths = place.AIParam().moveVertexPaths;
    if (!bath->isStay && !paths.empty()) path = paths[size_t(Random::Range(0, int32_t(paths.size())))];
    if (path) position = path->GetPointAtDistance(0, end);
    // Tested at the start of the path, where the unit would stand, and not at the place itself. A
    // height of 1.2 passes, 0.9 doesn't. The place isn't tried again later, as its tile already
    // has an entry.
    if (unitCamera->WorldToViewport(position).y <= 1) return;  // no unit appears where the player could see it

    BattleUnit* unit = createUnitFunc(BattleObjectId::Null, bath->unitName, battleData->currWaveTmpl()->unitsLevel, {bath->unitType, bath->unitBranch, false});
    if (!unit) return;
    if (path && unit->m_AutoOrientation) rotation = path->GetRotationAtDistance(0, end, rotation);
    unit->AddAttribute(trigger.placeAttribute);
    unit->CurEntitiesFullHP();
    // The parent is set before the position, so that changing it can't shift the final pose.
    unit->transform().SetParent(place.m_BattleUnitParent ? &place.transform() : objManagerProxy->GetUnitLandRoot());
    unit->transform().SetPositionAndRotation(position, rotation);
    unit->SetActive(false);
    unit->SetState(BattleUnit::BattleUnitState::Prepare);
    placed.push_back({bath, std::move(path), unit});
}

// --- Waking --------------------------------------------------------------------------------------------

void LandUnitFactory::Update(float) {
    if (!isRunning) return;
    // Visible units are gathered first and woken after the loop, because Wake calls listeners, and
    // these may change batchInfoDic while it is being read.
    PlacedUnits woken;
    for (auto& [index, placed] : batchInfoDic)
        std::erase_if(placed, [&](const LandBatchInfo& info) {
            // An entry whose unit is gone is erased without waking; one whose unit is still off
            // screen stays for the next call.
            BattleUnit* unit = info.battleUnit.get();
            if (unit && !objManagerProxy->IsBattleUnitInScreen(unit, true, true)) return false;
            if (unit) woken.push_back(info);
            return true;
        });
    for (const LandBatchInfo& info : woken) Wake(info);
}

void LandUnitFactory::Wake(const LandBatchInfo& info) {
    BattleUnit* unit = info.battleUnit.get();
    // Checked again, since a listener called for an earlier unit of the same round may have
    // removed this one.
    if (!unit) return;
    unit->SetActive(true);
    StandardUnitAI::Data data;
    data.walkType = EndOfPathInstruction::Stop;
    data.walkVertexPath = info.path;
    data.unitDuring = -1;
    unit->AI = std::make_shared<StandardUnitAI>(unit, std::move(data));
    unit->SetState(BattleUnit::BattleUnitState::Pose);
    if (info.bath->unitInfoShow && onLaunchUnit) onLaunchUnit->Invoke(unit);
}

}  // namespace Kestrune
