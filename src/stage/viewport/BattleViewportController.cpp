/*
 * UpdateState does the work of a frame in a fixed order: limits if the screen's shape has changed,
 * time scale, finger, then fighter and camera. The finger's state decides both the target of the
 * flight and the slow motion; as the time scale is updated before the finger is read, a lift
 * begins to slow the game in the next frame. CalcLimits provides the bounds by which the target is
 * clamped and the camera is moved. Init must come first, and SetPlayer before the battle or the
 * flight begins.
 */
#include "stage/viewport/BattleViewportController.hpp"

#include "battle/BattleUtil.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Pointer.hpp"
#include "foundation/camera/CameraExtensions.hpp"

namespace Kestrune {

COMPONENT(BattleViewportController, Component)

namespace {

constexpr float slowTimeScale = 0.1f;
constexpr float timeScaleChange = 2;  // how much the time scale changes in a second

// Indices into cornersInBattlePlane, so their order must match the one in which the corners are
// stored there.
enum Corner { UpperLeft, UpperRight, LowerRight, LowerLeft };

// A point p lies on the plane when normal * p + distance is 0, so a height of 2 needs a distance
// of -2.
Plane HorizontalPlane(float height) { return {up, -height}; }

// The oldest finger. Null: there is none, or it has just been lifted.
const Touch* FirstFinger() {
    const Touch* first = Input::touches().empty() ? nullptr : &Input::touches().front();
    const bool isLifted = first && (first->phase == TouchPhase::Ended || first->phase == TouchPhase::Canceled);
    return isLifted ? nullptr : first;
}

}  // namespace

// The camera must already stand at its place, because CalcLimits reads its position. The planes
// are stored before that call for the same reason.
void BattleViewportController::Init(IBattleManager* owner, Camera* stageCam, ::CameraShake* cameraShake, const Plane& battlePlane, float mapTilePosy) {
    this->owner = owner;
    stageCamera = stageCam;
    this->cameraShake = cameraShake;
    this->battlePlane = battlePlane;
    this->mapTilePosy = mapTilePosy;
    CalcLimits();
}

void BattleViewportController::SetPlayer(PlayerAircraft* player) {
    this->player = player;
    // The target starts at the fighter itself, so it doesn't fly off before the first touch.
    playerTargetPos = player->transform().position();
}

void BattleViewportController::UpdateState(float deltaTime) {
    if (stageCamera->aspect() != knownAspect) CalcLimits();
    UpdateTimeScale(deltaTime);
    UpdateInput();
    UpdateCamera(deltaTime);
}

void BattleViewportController::Clear() {
    initEnterBattleFlag = false;
    currTimeScale = 1;
}

// --- What is in view ---------------------------------------------------------------------------------

void BattleViewportController::CalcLimits() {
    const Camera& camera = *stageCamera;
    const Vector3 place = camera.transform().position();
    const Vector3 home(0, place.y, place.z);  // the middle of the camera's way, wherever the camera is now
    knownAspect = camera.aspect();
    const Plane ground = HorizontalPlane(mapTilePosy);
    const auto onGround = [&](float y) { return CameraExtensions::ViewportToPlanePoint(camera, {0.5f, y}, home, ground); };
    const Vector2 size = CameraExtensions::GetFrustumSize(camera, glm::distance(home, onGround(0.5f)));
    // Half the visible ground width is taken off the limit: a width of 8 leaves 5.5 - 4 = 1.5. A
    // width of 10 would leave 0.5, which scrollMin raises to 0.97.
    nowCameraLimit = std::max(cameraParam.scrollMin, cameraParam.limit - size.x / 2);
    tileViewTop = onGround(1);
    tileViewBtm = onGround(0);
    // Each edge is measured with the camera at the end of its way on that side, so the two limits
    // span all that can come into view by scrolling.
    const auto edge = [&](float side, float travel) { return CameraExtensions::ViewportToPlanePoint(camera, {side, 0.5f}, home + Vector3(travel, 0, 0), battlePlane).x; };
    itemLimitMin = edge(0, -nowCameraLimit);
    itemLimitMax = edge(1, nowCameraLimit);
    limitData.CalcData(camera, battlePlane, nowCameraLimit);
}

// Gives the right edge of the view at the point's depth, with the camera moved fully to the right.
// The point's height on the screen is found first, since the edge lies further out the higher it
// is on the screen.
float BattleViewportController::CalcLimitPosAxisX(Vector3 wpos) const {
    const Vector3 home = stageCamera->transform().position();
    const Vector3 aside(nowCameraLimit, home.y, home.z);
    const float height = CameraExtensions::WorldToViewportPoint(*stageCamera, wpos, aside).y;
    return CameraExtensions::ViewportToPlanePoint(*stageCamera, {1, height}, aside, HorizontalPlane(wpos.y)).x;
}

// Gives the z of the lower and the upper edge of the screen, in that order, at the point's height.
Vector2 BattleViewportController::CalcLimitPosAxisY(Vector3 wpos) const {
    const Vector3 home = stageCamera->transform().position();
    const auto edge = [&](float y) { return CameraExtensions::ViewportToPlanePoint(*stageCamera, {0.5f, y}, {0, home.y, home.z}, HorizontalPlane(wpos.y)).z; };
    return {edge(0), edge(1)};
}

// The area is a trapezoid, because the camera looks down at an angle.
std::pair<float, float> BattleViewportController::CalcPlayerPosLimit(float posZ) const {
    const auto& corners = limitData.cornersInBattlePlane;
    // Both sides use the z of the left corners, so the far and near edges must run parallel to x.
    // With left corners at x -2, z 0 and x -4, z 10, a posZ of 5 gives a left limit of -3.
    const float up = InverseLerp(corners[LowerLeft].z, corners[UpperLeft].z, posZ);
    return {Lerp(corners[LowerLeft].x, corners[UpperLeft].x, up), Lerp(corners[LowerRight].x, corners[UpperRight].x, up)};
}

void BattleViewportController::ClampToScreen(Vector3& target) const {
    // The depth is clamped first, because the limits for x depend on it.
    target.z = std::max(limitData.cornersInBattlePlane[LowerLeft].z, std::min(limitData.cornersInBattlePlane[UpperLeft].z, target.z));
    const auto [left, right] = CalcPlayerPosLimit(target.z);
    target.x = std::max(left, std::min(right, target.x));
}

// --- The finger --------------------------------------------------------------------------------------

void BattleViewportController::CalcPlayerOffset() {
    const Touch* finger = FirstFinger();
    if (!player || !finger) return;
    // The place where the player sees the fighter: before the flight it waits above the plane in which it is steered.
    const Vector3 place = BattleUtil::CalcPosInPlane(*stageCamera, battlePlane, player->transform().position());
    // If the ray misses the plane, the offset is measured from the origin.
    playerOffset = place - battlePlane.Hit(stageCamera->ScreenRay(finger->position)).value_or(Vector3(0));
}

void BattleViewportController::UpdateInput() {
    const Touch* finger = FirstFinger();
    // Decided only when the finger comes down and kept while it moves, so sliding off a control
    // doesn't begin to steer.
    if (!finger) touchBeganOnUI = false;
    else if (finger->phase == TouchPhase::Began) touchBeganOnUI = Pointer::Hit(finger->position);
    // Done in every state, so that the finger is already known when the battle begins.
    SetInputDown(finger && !touchBeganOnUI);

    if (!owner->IsBattlingState()) return;
    if (player->isUltimateSkillReleasing) return SetIsSlow(false);
    // SetInputDown stores the old value only when the value changes, so after the first change
    // these two always differ. Being equal means that there has been no change at all.
    if (prevInputDown == inputDown) return;  // no finger has touched the battle yet
    if (inputDown) initEnterBattleFlag = false;
    else if (initEnterBattleFlag) return;
    if (owner->CanSwitchTimeScale()) SetIsSlow(!inputDown);
}

void BattleViewportController::NoticeLiftedFinger() {
    if (FirstFinger()) return;
    touchBeganOnUI = false;
    SetInputDown(false);
}

void BattleViewportController::SetInputDown(bool value) {
    if (value == inputDown) return;
    // The fighter's own place becomes the target, so a lift ends the flight there instead of
    // letting it go on to the old target.
    if (owner->IsFlyingState()) playerTargetPos = player->transform().position();
    prevInputDown = inputDown;
    if (value) CalcPlayerOffset();
    inputDown = value;
}

// --- Slow motion -------------------------------------------------------------------------------------

void BattleViewportController::SetIsSlow(bool value) {
    if (value == isSlow) return;
    isSlow = value;
    onTimescaleStateChanged.Invoke(value);
}

void BattleViewportController::ResetTimeScale() { Time::SetTimeScale(workTimeScale); }

// deltaTime is scaled too: the slower the game, the softer the change.
void BattleViewportController::UpdateTimeScale(float deltaTime) {
    // Outside the Normal state the scale jumps to the usual one. Otherwise it slides: a deltaTime
    // of 0.02 changes it by 0.04, and it stops at 0.1 or at workTimeScale.
    if (owner->GetCurrState() != StageState::Normal) currTimeScale = workTimeScale;
    else if (isSlow) currTimeScale = std::max(slowTimeScale, currTimeScale - timeScaleChange * deltaTime);
    else currTimeScale = std::min(workTimeScale, currTimeScale + timeScaleChange * deltaTime);
    if (Time::timeScale() != currTimeScale) Time::SetTimeScale(currTimeScale);
}

// --- The fighter and the camera ------------------------------------------------------------------------

// Slow motion doesn't slow down the fighter, for that is its purpose. The camera and the drones keep up with the fighter.
void BattleViewportController::UpdateCamera(float deltaTime) {
    if (inputDown && owner->IsBattlingState()) {
        // UpdateInput has run just before, so inputDown means that there is a finger. If its ray
        // misses the plane, the offset is subtracted and added again, and the target stays as it
        // was.
        playerTargetPos = battlePlane.Hit(stageCamera->ScreenRay(FirstFinger()->position)).value_or(playerTargetPos - playerOffset) + playerOffset;
        ClampToScreen(playerTargetPos);
    }
    if (owner->IsFlyingState()) player->UpdateFlying(playerTargetPos, Time::unscaledDeltaTime());
    if (owner->CanMoveCamera()) FollowPlayer();
    if (cameraShake) cameraShake->UpdateTime(deltaTime);  // in every state, or a shake that begins as the fight ends would never end
}

void BattleViewportController::FollowPlayer() {
    const Vector3 place = player->transform().position();
    const auto [left, right] = CalcPlayerPosLimit(place.z);
    Transform& camera = stageCamera->transform();
    // The fighter's share of the width at its depth becomes the camera's share of its way. Between
    // -3 and 3, a fighter at 1.5 is at 0.75; with a camera limit of 1.5 that gives x 0.75.
    const Vector3 camTargetPos(Lerp(-nowCameraLimit, nowCameraLimit, InverseLerp(left, right, place.x)), camera.position().y, camera.position().z);
    camera.SetPosition(cameraParam.useSmooth
                           ? SmoothDamp(camera.position(), camTargetPos, camCurrVelocity, cameraParam.smoothTime, cameraParam.maxSpeed, Time::unscaledDeltaTime())
                           : camTargetPos);
}

void BattleViewportController::CameraShake(float duration, float level) {
    if (cameraShake) cameraShake->Play(duration, level);
}

void BattleViewportController::CameraShake(float duration, CameraShakeLevel level) {
    if (cameraShake) cameraShake->Play(duration, level);
}

}  // namespace Kestrune
