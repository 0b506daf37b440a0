// How fast the strip runs: it is sped up on the way to the next fight, and comes to rest in time.
#include "stage/map/BackgroundManager.hpp"

namespace Kestrune {

namespace {

constexpr float belowTheGoal = 0.001f;  // slowing down goes this far below its target, so that it is seen to have ended

// Without a duration the change is complete at once. The share isn't capped: 3 seconds of 2 give
// 1.5.
float ShareOf(float time, float duration) { return duration > 0 ? time / duration : 1; }

}  // namespace

// Replaces the whole scrollParam, so timer and distance start at zero and a change under way is
// dropped without its callback. The callback comes when dist is covered, not when the top speed is
// reached.
void BackgroundManager::AccelScroll(float maxSpeed, float accelDuration, float dist, Callback<> callback) {
    scrollParam = {
        .inAccelState = true, .targetDist = dist, .initSpeed = currSpeed(), .maxSpeed = maxSpeed, .accelDuration = accelDuration, .callback = std::move(callback)};
    overriedSpeed = currSpeed();
}

void BackgroundManager::DecelScroll(float minSpeed, float decelDuration, Callback<> callback) {
    scrollParam = {.inDecelState = true, .initSpeed = currSpeed(), .minSpeed = minSpeed, .decelDuration = decelDuration, .callback = std::move(callback)};
    overriedSpeed = currSpeed();
}

void BackgroundManager::Scroll(float maxSpeed, float accelDuration, float minSpeed, float decelDuration, float dist, Callback<> callback) {
    // Braking has to fit into dist: with 100 to go and 20 for braking, it starts after 80. If
    // braking needs more than dist, this is negative and slowing down begins at the first update.
    const float fastWay = dist - EstimateDecelDist(maxSpeed, minSpeed, decelDuration);
    AccelScroll(maxSpeed, accelDuration, fastWay,
                [self = Ref<BackgroundManager>(this), minSpeed, decelDuration, callback] { self->DecelScroll(minSpeed, decelDuration, callback); });
}

void BackgroundManager::UpdateSpeed(float deltaTime) {
    if (scrollParam.inAccelState) Accelerate(deltaTime);
    else if (scrollParam.inDecelState) Decelerate(deltaTime);
}

void BackgroundManager::Accelerate(float deltaTime) {
    ScrollParam& change = scrollParam;
    if (change.currDist >= change.targetDist) {
        // Cleared before the callback, which may start another change and set it again.
        change.inAccelState = false;
        return change.callback();
    }
    change.timer += deltaTime;
    if (overriedSpeed >= change.maxSpeed) overriedSpeed = change.maxSpeed;
    else overriedSpeed = LerpUnclamped(change.initSpeed, change.maxSpeed, accelSpeedCurve.Evaluate(ShareOf(change.timer, change.accelDuration)));
    change.currDist += currSpeed() * deltaTime;
}

void BackgroundManager::Decelerate(float deltaTime) {
    ScrollParam& change = scrollParam;
    if (overriedSpeed <= change.minSpeed) {
        change.inDecelState = false;
        return change.callback();
    }
    change.timer += deltaTime;
    // The end is noticed one update later, by the speed test above. This branch also takes a
    // duration of 0, so the division below never sees one.
    if (change.timer >= change.decelDuration) overriedSpeed = change.minSpeed - belowTheGoal;
    else overriedSpeed = change.initSpeed - (change.initSpeed - change.minSpeed) * (1 - decelSpeedCurve.Evaluate(change.timer / change.decelDuration));
    change.currDist += currSpeed() * deltaTime;
}

// Plays the slowing down through in steps of about a sixtieth of a second, with the formula of
// Decelerate; the two must change together. From 10 to 0 in 1 second on a straight falling curve
// it gives about 4.9.
float BackgroundManager::EstimateDecelDist(float nowSpeed, float targetSpeed, float duration) const {
    constexpr float step = 0.0167f;
    float way = 0;
    for (float time = step, speed = nowSpeed; speed > targetSpeed; time += step) {
        if (time >= duration) speed = targetSpeed - belowTheGoal;
        else speed = nowSpeed - (nowSpeed - targetSpeed) * (1 - decelSpeedCurve.Evaluate(time / duration));
        way += speed * step;
    }
    return way;
}

}  // namespace Kestrune
