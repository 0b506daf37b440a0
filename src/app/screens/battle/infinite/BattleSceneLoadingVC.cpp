/*
 * Moves the map by one place and reports when it has arrived, while the progress display is
 * refreshed each frame. Setting the properties registers the loading segments and leaves the map
 * at rest; the end of the popup animation calls PrepareMove, Update then shifts the map until
 * moveTime is over, and OnAnimationEnd fires the callback. OnDisable advances lastLocation, so the
 * next showing starts from the place reached in this one.
 */
#include "app/screens/battle/infinite/BattleSceneLoadingVC.hpp"

#include "engine/core/Format.hpp"
#include "engine/core/Time.hpp"
#include "foundation/helpers/ProgressCollection.hpp"
#include "stage/controller/StageController.hpp"
#include "stage/loading/BattleSceneProgressSegment.hpp"
#include "ui/framework/SampleRecord.hpp"

namespace Kestrune::UI {

COMPONENT(BattleSceneLoadingVC, PanelController)

SAMPLE_RECORD(BattleSceneLoadingProperties& record) {
    static ProgressCollection progress;
    record.battleData = &StageController::Instance()->battleData;
    record.progressCollection = &progress;
    record.onAnimationComplete = [] { progress.SetProgress(BattleSceneProgressSegment::MapScene, 1); };
}

// The weights add up to 10, of which MapScene holds 3.
static constexpr struct {
    int32_t segment;
    float weight;
} segments[] = {{BattleSceneProgressSegment::MapPath, 1},          {BattleSceneProgressSegment::UnitPoolUnload, 1}, {BattleSceneProgressSegment::UnitPoolLoad, 1},
                {BattleSceneProgressSegment::BulletPoolUnload, 1}, {BattleSceneProgressSegment::BulletPoolLoad, 1}, {BattleSceneProgressSegment::EffectPoolUnload, 1},
                {BattleSceneProgressSegment::EffectPoolLoad, 1},   {BattleSceneProgressSegment::MapScene, 3}};

void BattleSceneLoadingVC::AddListeners() {
    locationNodes = mapGroup->object().AllBelow<BattleMapLocationNode>(true);
    // Recorded before anything has moved, since ResetView and the looping in LoopMap2 both return
    // pieces to these places.
    for (const Ref<RectTransform>& map : maps) mapPlaces.push_back(map->anchoredPosition());
    ResetView();
}

void BattleSceneLoadingVC::OnPropertiesSet() {
    RegisterSegments();
    const Data::BattleData& battle = *Properties().battleData;
    // The index counts from 0 and the display from 1: after index 4, with five waves to come, it
    // reads 6 to 10.
    waveRangeText->SetDynamic(battle.currWaveIndex + 2, battle.currWaveIndex + 1 + int32_t(battle.currWaves.size()));
    // A different flight starts again at the first place. The weak pointer recognises the flight
    // without keeping it alive.
    if (run.lock() != battle.battlingData) ResetView();
    run = battle.battlingData;
    movingMap = false;
}

void BattleSceneLoadingVC::RegisterSegments() {
    Properties().progressCollection->Clear();
    for (const auto& [segment, weight] : segments) Properties().progressCollection->RegisterSegment(segment, weight);
}

void BattleSceneLoadingVC::ResetView() {
    for (BattleMapLocationNode* node : locationNodes) node->ToHideState();
    for (size_t i = 0; i < maps.size(); ++i) maps[i]->SetAnchoredPosition(mapPlaces[i]);
    lastLocation = 0;
}

void BattleSceneLoadingVC::PrepareMove() {
    // With no places there is nothing to move, but the callback must still come, as loading waits
    // for it.
    if (locationNodes.empty()) return OnAnimationEnd();
    locationNodes[lastLocation]->ToCurrentCompleteState();
    locationNodes[(lastLocation + 1) % locationNodes.size()]->ToTargetState();
    mapMoveDistance = GetMapMoveDistance();
    currMoveTime = 0;
    movingMap = true;
}

float BattleSceneLoadingVC::GetMapMoveDistance() const {
    const BattleMapLocationNode& next = *locationNodes[(lastLocation + 1) % locationNodes.size()];
    // Never negative, so the map does not run backwards when the next place already lies left of
    // the anchor.
    return std::max(next.transform().position().x - mapMoveAnchor->position().x, 0.0f);
}

void BattleSceneLoadingVC::Update() {
    SetProgressText();
    if (!movingMap) return;
    if (currMoveTime >= moveTime) return OnAnimationEnd();
    LoopMap2();
}

void BattleSceneLoadingVC::SetProgressText() {
    const float progress = Properties().progressCollection ? Properties().progressCollection->GetTotalProgress() : 0;
    progressText->text = Format("{0:P0}", progress);
    progressImage->fillAmount = progress;
}

void BattleSceneLoadingVC::LoopMap2() {
    // The last step is cut to the time left, so the steps add up to exactly mapMoveDistance. With
    // moveTime 1 and frames of 0.4 seconds they are 0.4, 0.4 and 0.2.
    const float seconds = std::min(Time::deltaTime(), moveTime - currMoveTime);
    currMoveTime += Time::deltaTime();
    for (const Ref<RectTransform>& map : maps) {
        map->SetPosition(map->position() - Vector3(mapMoveDistance * seconds / moveTime, 0, 0));
        if (map->position().x >= mapLoopPoint->position().x) continue;
        map->SetAnchoredPosition(mapPlaces.back());
        // A piece that comes round again stands for new ground, so the marks of places already
        // passed must go.
        for (BattleMapLocationNode* node : map->object().AllBelow<BattleMapLocationNode>(true)) node->ToHideState();
    }
}

void BattleSceneLoadingVC::OnAnimationEnd() {
    movingMap = false;
    Properties().onAnimationComplete();
}

void BattleSceneLoadingVC::OnDisable() {
    if (locationNodes.empty()) return;
    // The stamp belongs to the departure only; when the panel shows again, this place is simply
    // complete.
    locationNodes[lastLocation]->ToAlreadyCompleteState();
    lastLocation = (lastLocation + 1) % locationNodes.size();
}

}  // namespace Kestrune::UI
