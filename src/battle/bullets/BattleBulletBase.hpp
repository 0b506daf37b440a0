// A bullet in flight. An emitter takes it from the pool, fills in its damage, shoots it and may then bind it to itself; the
// BulletUpdater moves it once a pattern frame until its life is over, its target is lost or it leaves the view.
//
// Thousands fly at a time, so a frame of one is kept short:
// - It overrides none of the engine's per-frame hooks. The updater walks one flat list and calls UpdateMove.
// - What a straight flight needs stands in its Flight, and nothing else is read for it: not even the bullet.
// - Its transform and its hit box read its place from the Flight, when asked. Direction and rotation are worked out when the
//   heading changes, by a sine and a cosine; Euler angles are never read back.
// - While it flies it stays below the pool's object, which stands at the origin: its local place is its place in the world.
// - Its template is one object with one flat renderer and one collider, a sphere if possible: no children to move along.
// - Targets are asked for places that they keep for the frame.
#pragma once
#include <cstdint>
#include <memory>

#include "battle/IBattleEntity.hpp"
#include "battle/bullets/BulletShot.hpp"
#include "battle/bullets/Flight.hpp"
#include "battle/patterns/EmitterParams.hpp"
#include "foundation/pools/Leased.hpp"
#include "foundation/pools/ReusableMono.hpp"

namespace Kestrune::Obj {

class BattleBulletBase : public ReusableMono {
public:
    // --- Called by the emitter, in this order ----------------------------------------------------------
    int32_t shotIndex = -1, wayIndex = -1, loopIndex = -1;                      // its place in the pattern
    void SetHoming(float homingRadius, float escapedRadius, float homingTime);  // -1: without this limit
    void Shot(const BulletShot& shot);                                          // ignored in flight
    // After Shot, one of these may bind a bullet that is still in flight. If the target is missing, the bullet is removed at once.
    void SetFollowTarget(Transform* target);
    void SetAsTargetedLaser(Transform* followedTarget, IBattleEntity* lockingBattleEntity);
    void SetAllInLine();

    // --- Called by the updater -------------------------------------------------------------------------
    virtual void UpdateMove(float deltaTime);        // not while m_flight->isStraight: a bullet that begins to do anything else clears that
    void LayOnRay(Vector3 from, Vector3 direction);  // for a bullet of a beam: puts it on the ray, as far along as it has flown

    // --- Its end -----------------------------------------------------------------------------------------
    virtual void RemoveThis();   // may play its close effect first
    void RemoveThisImmediate();  // back to the pool now
    void OnFinishedShot();       // resets all that belongs to this flight

    // --- As others see it --------------------------------------------------------------------------------
    int32_t uniqueId() const { return mUniqueId; }  // of this flight; -1 after it
    bool shooting() const { return m_shooting; }
    bool removing() const { return m_removing; }  // it has ended, but its close effect still plays
    Vector3 position() const { return m_flight->position; }
    Vector3 direction() const { return m_flight->direction; }
    float selfDistance() const { return m_flight->distance; }
    float selfLife() const { return m_flight->usedLife(); }
    float damageMultipleByLife() const { return m_DamageMultipleByLife; }
    bool inLine() const { return mInLine; }
    bool isLocking() const { return m_motion == Motion::LockOn; }
    IBattleEntity* lockBattleEntity() const { return m_lockBattleEntity.get(); }
    void SetLockBattleEntity(IBattleEntity* entity) { m_lockBattleEntity = entity; }
    const std::shared_ptr<Emitter>& parentEmitter() const { return m_parentEmitter; }  // null if it was never shot
    EmittingSystem* firedBy() const;                                                   // also null once the system is gone
    virtual float length() const { return 1; }
    virtual void SetLength(float) {}
    virtual float totalLength() const { return 1; }

    bool isPlayerBullet = false;
    float combatPowerRatio = 1;

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void OnRetrieve() override;
    void OnDisable() override;  // takes the bullet out of the updater's lists, however it has ended

protected:
    friend class BattleCore::BulletUpdater;

    // How it moves, and what turns it while it moves freely. If several apply, the one furthest to the right counts.
    enum class Motion : uint8_t { Free, Follow, TargetedLaser, LockOn };
    enum class Turn : uint8_t { None, Steady, Sine, Homing };

    virtual void AfterShot() {}
    virtual void UpdateForRemoving(float) {}
    virtual void UpdateForLife() {}

    void LetPartsFollow(const Vector3* place);  // its transform and its hit box take this place from now on; null: no longer
    void SetHeading(float angle);               // a pattern's angle, in the world
    void SetLook(Vector3 direction);
    float HeadingOf(const Transform& transform) const;
    void FollowMove();
    static bool IsInBattle(const Transform* gun);

    const std::unique_ptr<Flight> m_flight = std::make_unique<Flight>();
    Transform* m_transformCache = nullptr;
    SphereCollider* m_ball = nullptr;  // its only hit box, if that is a sphere in its middle; otherwise null
    Motion m_motion = Motion::Free;
    Turn m_turn = Turn::None;
    EmittingUtil::AXIS m_axisMove = EmittingUtil::AXIS::X_AND_Z;
    bool m_shooting = false;
    bool m_removing = false;
    bool m_hasLifeEffects = false;  // its looks or damage change over its life: UpdateForLife is called
    bool m_speedOverLTEnabled = false;
    int32_t m_listIndex = -1;  // in the updater's list; -1: not there

    const EmitterParams::Param* m_param = nullptr;  // its emitter's entry, with the curves and turns
    std::shared_ptr<Emitter> m_parentEmitter;
    float m_heading = 0;    // where it looks now, as a pattern's angle
    float m_angle = 0;      // the angle at which it was shot, and all that it has turned since
    float m_baseAngle = 0;  // what m_angle is counted from
    float m_accelTurn = 0;
    float m_selfFrameCount = 0;
    float m_DamageMultipleByLife = 1;
    int32_t mUniqueId = 0;
    bool mInLine = false;

    Leased<IBattleEntity> m_lockBattleEntity;
    Ref<Transform> m_followedTarget;
    Ref<IBattleEntity> m_homingTarget;
    float m_homingRadius = -1, m_homingEscapedRadius = -1, m_homingTime = -1;
    bool m_homingEscaping = false;  // it has come near its target once
    bool m_homingFinised = false;   // it flies straight on, until the target changes

private:
    void SetSpeedAndLife(float speed);
    void SetCourse(const BulletShot& shot);
    void FreeMove(float deltaTime);
    void LockOnMove(float deltaTime);
    void LaserMove();
    void TurnHoming(float deltaTime);
    void TurnSine(float deltaTime);
    float SpeedChange(float deltaTime) const;
    void SetFixedSpeedOffset(float value);
};

}  // namespace Kestrune::Obj
