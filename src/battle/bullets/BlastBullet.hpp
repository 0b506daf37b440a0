// Stops at its first hit and fires a pattern of its own from there, with the strength of the unit that fired it. The bullet stays
// hidden until the pattern has ended. If the pattern can't start, or the bullet is removed before, it is gone at once.
#pragma once
#include "battle/bullets/BattleBullet.hpp"
#include "battle/patterns/EmittingSystem.hpp"

namespace Kestrune::Obj {

class BlastBullet : public BattleBullet {
public:
    Ref<EmittingSystem> m_HitEmittingSystem;  // on the bullet's own object; manual, and its pattern doesn't loop
    FIELDS_OF(BattleBullet, m_HitEmittingSystem)

    void Blast();
    void AfterHit(BattleEntity&, const ShooterBuff&) override { Blast(); }
    EmittingSystem* hitEmittingSystem() const { return m_HitEmittingSystem.get(); }
    bool isBlastBullet() const override { return true; }

    void UpdateMove(float deltaTime) override;
    void OnRelease() override;

private:
    void OnFinish();
    void StopBlast();

    bool blasting = false;
};

}  // namespace Kestrune::Obj
