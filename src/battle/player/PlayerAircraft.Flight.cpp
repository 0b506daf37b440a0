// How the fighter flies: after the finger, and by itself where a stage begins and around its surprises.
#include "battle/player/PlayerAircraft.hpp"
#include "battle/IObjManagerProxy.hpp"
#include "engine/core/Time.hpp"
#include "foundation/camera/CameraExtensions.hpp"

namespace Kestrune::Obj {

namespace {

// How many seconds the parts of the way into the cabin and out of it take.
constexpr float cabinCatchDuration = 0.5f;  // to the middle of the screen
constexpr float cabinFlyDuration = 4;       // to the cabin
constexpr float cabinWaitDuration = 1.2f;
constexpr float cabinLeaveDuration = 1;

constexpr float cabinCatchSmoothTime = 0.3f;
constexpr float enteringFollow = 4.8f;  // how quickly it catches up with its place: the share of the way that it makes up for in a second

// A point lies on the plane where its height plus the second value is 0: for height 20 that value
// is -20.
Plane HorizontalPlane(float height) { return {up, -height}; }

// A phase without duration counts as finished, which also avoids dividing by 0.
float Progress(float timer, float duration) { return duration > 0 ? timer / duration : 1; }

}  // namespace

Camera* PlayerAircraft::stageCamera() const { return objManagerProxy->stageCamera(); }

// The first two places lie at the height where the fighter comes in, the third in the battle's
// plane at height 0. The last two share one viewport point, so on the screen the way down between
// them hardly shifts. Needed before any phase that flies to these places.
void PlayerAircraft::CalcEnterPlaces() {
    const Ref<Camera> camera = stageCamera();
    const Vector3 eye = camera->transform().position();
    const Plane above = HorizontalPlane(enterParam.initPlanePos);
    initTargetPos = CameraExtensions::ViewportToPlanePoint(*camera, enterParam.initPos, eye, above);
    readyTargetPos = CameraExtensions::ViewportToPlanePoint(*camera, enterParam.readyPos, eye, above);
    enterTargetPos = CameraExtensions::ViewportToPlanePoint(*camera, enterParam.readyPos, eye, HorizontalPlane(0));
}

void PlayerAircraft::ResetFlight() {
    flyingState = FlyingState::None;
    readyTimer = enterTimer = enterCabinTimer = exitCabinTimer = 0;
    enterCabinStep = exitCabinStep = 1;
    overridedSmoothTime = 0;
    // A callback still waiting is dropped without being called.
    moveFinishCallback = nullptr;
    currVelocity = Vector3(0);
    rk4.state = {};
}

// --- Flying after the finger ---------------------------------------------------------------------------

void PlayerAircraft::UpdateFlying(Vector3 tgtPos, float deltaTime) {
    // At 60 frames a second the factor 60 * 1/60 is 1, and the limit equals MoveSpeed().
    const float maxSpeed = MoveSpeed() * 60 * deltaTime;
    transform().SetPosition(SmoothDamp(transform().position(), tgtPos, currVelocity, smoothTime(), maxSpeed, deltaTime));
    UpdateRotation(deltaTime);
}

// Banks only the model, from the sideways part of currVelocity. The spring trails that value, so a
// flight that sets currVelocity to 0 levels out over some frames instead of snapping.
void PlayerAircraft::UpdateRotation(float deltaTime) {
    rk4.b = 5;
    rk4.setTarget(currVelocity.x * ratio);
    rk4.Update(deltaTime);
    // The sign is turned: a spring value of 10 asks for a bank of -10, which the limits may cut.
    const float bank = std::clamp(-rk4.getValue(), moveParam.poseRotMin, moveParam.poseRotMax);
    if (modelRoot) modelRoot->transform().SetLocalRotation(AngleAxis(bank, forward));
}

// --- Flying by itself ----------------------------------------------------------------------------------

void PlayerAircraft::SetFlyingState(FlyingState state) {
    switch (state) {
        case FlyingState::Ready: readyTimer = 0; break;
        case FlyingState::Enter: enterTimer = 0; break;
        case FlyingState::EnterCabin: {
            enterCabinTimer = 0;
            enterCabinStep = 1;
            // To the middle of the screen, without moving up or down on it, and up to the height at which the fighter comes in.
            const Ref<Camera> camera = stageCamera();
            const Vector3 place = transform().position(), eye = camera->transform().position();
            // Only the height on the screen is taken from this. The target combines it with 0.5,
            // the middle across.
            const float height = camera->WorldToViewport({0, place.y, place.z}).y;
            enterCabinTargetPos = CameraExtensions::ViewportToPlanePoint(*camera, {0.5f, height}, {0, eye.y, eye.z}, HorizontalPlane(enterParam.initPlanePos));
            break;
        }
        case FlyingState::ExitCabin:
            exitCabinTimer = 0;
            exitCabinStep = 1;
            break;
        default: break;
    }
    flyingState = state;
}

void PlayerAircraft::UpdateFlyingState(float deltaTime) {
    switch (flyingState) {
        case FlyingState::Ready: return UpdateReady(deltaTime);
        case FlyingState::Enter: return UpdateEnter(deltaTime);
        case FlyingState::EnterCabin: return UpdateEnterCabin(deltaTime);
        case FlyingState::ExitCabin: return UpdateExitCabin(deltaTime);
        // In None and Battling nothing is moved from here.
        default: return;
    }
}

// The stage ends this phase: until then the fighter stays at the place that it has reached.
void PlayerAircraft::UpdateReady(float deltaTime) {
    // Pulls back the overshoot of the last frame: with a duration of 2, a timer of 2.01 becomes 2
    // and progress stays at 1.
    readyTimer = std::min(readyTimer, enterParam.readyDuration);
    const float progress = enterParam.readyAnimCurve.Evaluate(Progress(readyTimer, enterParam.readyDuration));
    // Unclamped, so a curve that goes above 1 or below 0 carries the fighter past the ends of the
    // way.
    transform().SetPosition(LerpUnclamped(initTargetPos, readyTargetPos, progress));
    UpdateRotation(deltaTime);
    readyTimer += deltaTime;
}

void PlayerAircraft::UpdateEnter(float deltaTime) {
    enterTimer = std::min(enterTimer, enterParam.enterDuration);
    FollowEntering(Progress(enterTimer, enterParam.enterDuration));
    UpdateRotation(deltaTime);
    enterTimer += deltaTime;
    if (enterTimer >= enterParam.enterDuration) flyingState = FlyingState::Battling;
}

// Moves the fighter down into the battle's plane.
void PlayerAircraft::FollowEntering(float progress) {
    const Vector3 enteringPos = LerpUnclamped(readyTargetPos, enterTargetPos, enterParam.enterAnimCurve.Evaluate(progress));
    // Covers a share of what is left: at 60 frames a second 4.8 / 60 = 0.08, or 8 percent a frame.
    // The fighter therefore trails the moving place and starts without a jump from wherever it is.
    transform().SetPosition(Lerp(transform().position(), enteringPos, Time::smoothDeltaTime() * enteringFollow));
}

void PlayerAircraft::UpdateEnterCabin(float deltaTime) {
    if (enterCabinStep == 1) {
        const float maxSpeed = deltaTime * 360;
        transform().SetPosition(SmoothDamp(transform().position(), enterCabinTargetPos, currVelocity, cabinCatchSmoothTime, maxSpeed, deltaTime));
        UpdateRotation(deltaTime);
        enterCabinTimer += deltaTime;
        // Time ends this part, not arrival, so the fighter may still be short of the middle.
        if (enterCabinTimer < cabinCatchDuration) return;
        enterCabinTimer = 0;
        enterCabinStep = 2;
        // The long flight starts from the place really reached, so the change of step shows no
        // jump.
        capturedPos = transform().position();
        currVelocity = Vector3(0);  // from here on it flies level
        return;
    }
    enterCabinTimer = std::min(enterCabinTimer, cabinFlyDuration);
    const float progress = enterParam.readyAnimCurve.Evaluate(enterCabinTimer / cabinFlyDuration);
    transform().SetPosition(LerpUnclamped(capturedPos, readyTargetPos, progress));
    UpdateRotation(deltaTime);
    enterCabinTimer += deltaTime;
    // In None nothing moves it further, so it stays at the cabin until another state is set.
    if (enterCabinTimer >= cabinFlyDuration) flyingState = FlyingState::None;
}

void PlayerAircraft::UpdateExitCabin(float deltaTime) {
    // The first step only waits. The way down then uses the same places as UpdateEnter, with its
    // own duration.
    if (exitCabinStep == 1) {
        exitCabinTimer += deltaTime;
        if (exitCabinTimer < cabinWaitDuration) return;
        exitCabinTimer = 0;
        exitCabinStep = 2;
        return;
    }
    exitCabinTimer = std::min(exitCabinTimer, cabinLeaveDuration);
    FollowEntering(exitCabinTimer / cabinLeaveDuration);
    UpdateRotation(deltaTime);
    exitCabinTimer += deltaTime;
    if (IsExitCabinFinished()) flyingState = FlyingState::Battling;
}

// The step must be tested too: while waiting, the timer runs up to 1.2 and would pass the 1 second
// of leaving before the fighter has moved.
bool PlayerAircraft::IsExitCabinFinished() const { return exitCabinStep > 1 && exitCabinTimer >= cabinLeaveDuration; }

// --- Flying straight to a place ------------------------------------------------------------------------

void PlayerAircraft::MoveTo(Vector3 tgtPos, Callback<> callback) {
    finalMoveTgtPos = tgtPos;
    moveFinishCallback = std::move(callback);
    isMoving = true;
}

void PlayerAircraft::ReturnVoyage() { MoveTo(transform().position() + forward * 15.0f, nullptr); }

void PlayerAircraft::UpdateMove(float deltaTime) {
    if (!isMoving) return;
    currVelocity = Vector3(0);  // it levels out
    UpdateRotation(deltaTime);
    const Vector3 way = finalMoveTgtPos - transform().position();
    const float step = MoveSpeed() * deltaTime;
    // With 0.5 left and a step of 0.6 the fighter is put exactly on the target below. A way of
    // length 0 also ends there and never reaches Normalize.
    if (step < glm::length(way)) return transform().SetPosition(transform().position() + Normalize(way) * step);
    transform().SetPosition(finalMoveTgtPos);
    isMoving = false;
    // The move is already over and the callback taken out before it runs, so it can call MoveTo
    // again without its new callback being wiped.
    std::exchange(moveFinishCallback, nullptr)();
}

}  // namespace Kestrune::Obj
