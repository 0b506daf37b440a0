/*
 * Plays the animated parts of a ground tile, gathers the unit places below it and projects points
 * onto the battle plane. SetBattlePlane must be called before OnUpdate, because CheckInteractive
 * measures through the stored camera and plane. A part that is near enough plays once and then
 * stays triggered until OnReset puts it back in its first pose.
 */
#include "battle/map/BackgroundTile.hpp"

#include <algorithm>

#include "battle/BattleUtil.hpp"

namespace Kestrune::Obj {

COMPONENT(BackgroundTile, ReusableMono)

void BackgroundTile::InteractiveType::PlayAnimation() {
    // While the animation is still running the call changes nothing, not even the triggered mark.
    if (m_interactiveAnim->isPlaying()) return;
    m_interactiveAnim->Play();
    m_isTriggered = true;
}

void BackgroundTile::InteractiveType::ResetAnimation() {
    m_interactiveAnim->ResetPose();
    m_isTriggered = false;
}

void BackgroundTile::InteractiveType::ReplayAnimation() {
    ResetAnimation();
    PlayAnimation();
}

// An animation that waits for the fighter must not play when the tile is laid.
void BackgroundTile::Awake() {
    ReusableMono::Awake();
    if (std::ranges::any_of(m_interactiveTypeList, [this](const InteractiveType& part) { return part.m_interactiveAnim == m_Animation; })) m_Animation = nullptr;
}

void BackgroundTile::GetUnitPlaces() {
    // The flag is raised before the search, so a second call adds no duplicates. A tile without a
    // container returns before the flag is touched and can still be searched later.
    if (!unitPlacesCont || std::exchange(unitPlacesGot, true)) return;
    for (BattleUnitPlace* place : unitPlacesCont->object().AllBelow<BattleUnitPlace>(true)) {
        unitPlaces.emplace_back(place);
        LandUnitAIParam& ways = place->AIParam();
        ways.moveVertexPaths.clear();
        for (const Ref<Path>& path : ways.movePaths)
            if (path) ways.moveVertexPaths.push_back(path->vertices());
    }
}

void BackgroundTile::SetBattlePlane(Camera* unitCamera, const Plane& battlePlane) {
    this->unitCamera = unitCamera;
    this->battlePlane = battlePlane;
}

Vector3 BackgroundTile::CalcPosInBattlePlane(Vector3 worldPos) const { return BattleUtil::CalcPosInPlane(*unitCamera, battlePlane, worldPos); }

bool BackgroundTile::CheckInteractive(const InteractiveType& interactive, Vector3 inBattlePlanePos) const {
    if (!interactive.m_archorPoint) {
        Log::Error("interactive archorPoint is null, name :" + name());
        return false;
    }
    const Vector3 way = CalcPosInBattlePlane(interactive.m_archorPoint->position()) - inBattlePlanePos;
    switch (interactive.m_triggerType) {
        case TriggerType::DistanceZ: return interactive.m_triggerDistance >= way.z;  // true also for what lies behind the fighter
        // Squares are compared, which saves the root: with a distance of 5, an offset of 3 along x
        // and 4 along z gives 25 <= 25 and triggers.
        case TriggerType::DistanceXZ: return way.x * way.x + way.z * way.z <= interactive.m_triggerDistance * interactive.m_triggerDistance;
    }
    return false;
}

void BackgroundTile::OnUpdate(float, Vector3 inBattlePlane) {
    if (!m_enable) return;
    for (InteractiveType& part : m_interactiveTypeList)
        if (part.m_enable && !part.IsTriggered() && CheckInteractive(part, inBattlePlane)) part.PlayAnimation();
}

void BackgroundTile::OnReset() {
    if (!m_enable) return;
    for (InteractiveType& part : m_interactiveTypeList)
        if (part.m_enable) part.ResetAnimation();
}

void BackgroundTile::OnRelease() {
    ReusableMono::OnRelease();
    index = -1;
}

}  // namespace Kestrune::Obj
