// Pauses and clears bullets and patterns. The bullets themselves belong to the BulletUpdater. It starts paused.
#pragma once
#include "battle/Names.hpp"
#include "engine/core/Math.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune {

class BulletManager : public Component {
public:
    void Init() {}
    void SetPause(bool pause);
    void UpdateState(float) {}
    void AddBullet(BattleBullet*) {}
    void RemoveBullet(BattleBullet* bullet);
    void ClearAllBullets();
    void ClearBullets(Vector3 center, float radius);  // of both sides
    void Clear();                                     // at once, without their close effects; patterns aim at nobody

private:
    bool isPause = true;
};

}  // namespace Kestrune
