// What moves a bullet from frame to frame. Thousands fly at a time, and whatever is drawn between two frames drives them out of
// the processor's caches. So these few values of all bullets lie side by side, a cache line each, apart from the bullets. For a
// bullet that flies straight nothing else is read; its transform and its hit box look here for its place.
#pragma once
#include <algorithm>
#include <cstddef>

#include "battle/Names.hpp"
#include "engine/core/Math.hpp"

namespace Kestrune::BattleCore {

struct alignas(64) Flight {
    Vector3 position{0};
    Vector3 direction{0, 0, 1};
    float speed = 0;
    float accelSpeed = 0;
    float minSpeed = 0, maxSpeed = 0;  // infinite where the entry has no limit, as are the next two
    float lifetime = 0, reach = 0;     // how long it flies, and how far
    float drift = 0;                   // along the scroll axis
    float time = 0;                    // in flight so far
    float distance = 0;
    bool isFlat = true;       // the scroll axis is z; otherwise y
    bool isStraight = false;  // nothing turns or changes it: FlyStraight is all that it needs

    void SpeedUp(float deltaTime) { speed = std::max(std::min(speed + accelSpeed * deltaTime, maxSpeed), minSpeed); }
    void Advance(Vector3 towards, float deltaTime) {
        position += towards * (speed * deltaTime);
        (isFlat ? position.z : position.y) += drift * deltaTime;
    }
    bool Age(float deltaTime) {  // false: its life is over
        time += deltaTime;
        distance += speed * deltaTime;
        return time < lifetime && distance < reach;
    }
    bool FlyStraight(float deltaTime) {
        SpeedUp(deltaTime);
        Advance(direction, deltaTime);
        return Age(deltaTime);
    }
    float usedLife() const { return time > 0 ? std::max(time / lifetime, distance / reach) : 0; }  // 0 to 1

    static void* operator new(size_t size);
    static void operator delete(void* flight);
};

}  // namespace Kestrune::BattleCore
