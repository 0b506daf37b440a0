// The one kind of emitter: single shots or fans, with steps, waves, spreads, aiming and all that an entry can say.
#pragma once
#include "battle/bullets/BulletShot.hpp"
#include "battle/patterns/Emitter.hpp"

namespace Kestrune::BattleCore {

class StandardEmitter : public Emitter {
public:
    using Emitter::Emitter;

    void Shot() override;
    void Update() override;
    void FireWarning() override;
    void Clear() override;
    float GetEmitAngle() const override;  // towards the player, if the entry aims

private:
    // What the bullets of a volley have in common.
    struct Volley {
        Transform& gun;
        float angle;
        float fixedSpeedOffset;
        int32_t wayNum;  // 0: single shots
    };
    // Where a bullet goes.
    struct Course {
        float speed, angle, offset;
    };
    void UpdateTimers(float deltaTime);
    void FireVolley();
    bool FireBullet(const Volley& volley, int32_t wayIndex);  // false if the pool has none
    void Shift(Course& course) const;
    void Fan(Course& course, int32_t wayIndex, int32_t wayNum) const;
    void Spread(Course& course) const;
    void SetMotion(BulletShot& shot, BattleBullet& bullet);  // homing, waves, locks
    void Restrict(BattleBullet& bullet, Transform& gun);
    void FinishVolley();
    static float Wave(float speed);  // -1 to 1, over the clock's frames

    int32_t m_loopIndex = -1;  // the number of the present shot
    float m_delayTimer = 0;    // the next volley comes once it is below 0
    float m_warningTimer = 0;
    float m_releaseTimer = 0;
    int64_t numLeft = 0;  // bullets left of the shot; wide enough for an endless shot with buffs
};

}  // namespace Kestrune::BattleCore
