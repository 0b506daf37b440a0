/*
 * Turns an entry of a pattern into bullets over time. Shot() fills numLeft; Update() then counts
 * down the delay and fires volley after volley until the bullets are used up or a single shot gets
 * none from the pool. Each bullet gets a Course, which starts from the entry, is changed by steps,
 * fan and spread, and is handed over in a BulletShot. Releases and warnings have timers of their
 * own, and m_emittingSys supplies the buffs and is told of each stage.
 */
#include "battle/patterns/StandardEmitter.hpp"

#include <algorithm>
#include <cmath>

#include "battle/bullets/BattleBullet.hpp"
#include "battle/bullets/BulletUpdater.hpp"
#include "battle/patterns/EmittingUpdater.hpp"
#include "battle/patterns/GameTimer.hpp"

namespace Kestrune::BattleCore {

void StandardEmitter::Shot() {
    if (bulletNum() == 0) return Log::Warning("Cannot shot because BulletNum is not set.");
    // A call during a running shot is ignored; it neither restarts the shot nor adds bullets.
    if (m_shooting) return;
    m_shooting = true;
    m_shotIndex = 0;
    ++m_loopIndex;
    m_delayTimer = 0;
    // The buffs on the number of bullets count as they are now; later changes don't alter a
    // running shot.
    numLeft = m_emittingSys->BuffedBulletNum(bulletNum());
}

void StandardEmitter::Update() {
    const float deltaTime = GameTimer::instance()->deltaTime();
    // The timers come before the check for a running shot, so that the release and warning of the
    // last volley still end.
    UpdateTimers(deltaTime);
    if (!m_shooting) return;
    if (m_delayTimer >= 0) {
        // A new shot starts with a delay of 0 and so gets no warning here. Later volleys get
        // theirs once the delay left is no longer than the warning.
        if (param().m_warningParam.m_warningAlways && m_delayTimer > 0 && m_delayTimer <= WarningTime()) BeginWarning();
        m_delayTimer -= deltaTime;
        // A delay of exactly 0 still waits. While the clock is paused its step is 0, so a fresh
        // shot stays here and fires only after the pause.
        if (m_delayTimer >= 0) return;
    }
    FireVolley();
    // A warning that is still running is dropped here, without a call of OnFireWarningFinish.
    m_warningStep = WarningStep::Idle;
}

void StandardEmitter::UpdateTimers(float deltaTime) {
    if (m_releaseTimer > 0) {
        m_releaseTimer -= deltaTime;
        // The timer is above 0 on entry and not afterwards, so each release is reported once.
        if (m_releaseTimer <= 0) m_emittingSys->OnFireReleaseFinish(this);
    }
    if (m_warningStep == WarningStep::InWarning && m_warningTimer > 0) {
        m_warningTimer -= deltaTime;
        if (m_warningTimer > 0) return;
        m_warningStep = WarningStep::Finished;
        m_emittingSys->OnFireWarningFinish(this);
    }
}

void StandardEmitter::FireWarning() {
    m_emittingSys->OnFireWarning(this);
    // This counts down only while m_warningStep is InWarning, which isn't set here.
    m_warningTimer = param().m_warningParam.m_duration;
}

void StandardEmitter::Clear() {
    if (BulletUpdater* bullets = BulletUpdater::instance()) bullets->ClearChain(m_id);
}

// --- A volley --------------------------------------------------------------------------------------------

void StandardEmitter::FireVolley() {
    // Single shots have 0 ways, which makes FireBullet skip the fan. A count that buffs push below
    // 0 becomes 0.
    const int32_t wayNum = param().m_multiWay ? std::max(m_emittingSys->BuffedBulletWayNum(param().m_wayNum), 0) : 0;
    const float drift = m_emittingSys->useBulletSpeedOffset() ? -BulletUpdater::instance()->battleForwardSpeed : 0;
    // The angle is taken once, so all ways of a fan share the same aim even if the player moves.
    const Volley volley{*emitTransform(), GetEmitAngle(), drift, wayNum};
    if (!param().m_multiWay && !FireBullet(volley, 0)) return FinishedShot();
    // The last volley may be smaller: 5 bullets in fans of 3 give 3, then 2. If the pool runs out,
    // the volley still finishes with what it fired, and the rest stays in numLeft.
    for (int32_t way = 0; way < wayNum && numLeft > 0; ++way)
        if (!FireBullet(volley, way)) break;
    FinishVolley();
}

void StandardEmitter::FinishVolley() {
    FiredShot();
    m_emittingSys->OnFire(this);
    m_releaseTimer = std::max(param().m_releaseDuration, 0.0f);
    // UpdateTimers handles only timers above 0, so a release without duration must end here.
    if (m_releaseTimer == 0) m_emittingSys->OnFireReleaseFinish(this);
    if (numLeft <= 0) return FinishedShot();

    // Only single shots vary their delay. The buffs then apply to the varied value, and the
    // minimum comes last so that no buff can undercut it.
    const bool varies = param().m_atRandom && !param().m_multiWay;
    const float delay = param().m_betweenDelay + (varies ? param().m_randomParam.m_delayRange.Draw() : 0);
    m_delayTimer = std::max(MIN_BETWEEN_DELAY, m_emittingSys->BuffedBetweenDelay(delay));
}

bool StandardEmitter::FireBullet(const Volley& volley, int32_t wayIndex) {
    BattleBullet* bullet = GetBullet(volley.gun.position(), false);
    // Nothing has been counted yet, so a bullet that the pool can't give isn't lost from the shot.
    if (!bullet) return false;
    // This counts volleys, not bullets, and must come before numLeft goes down: without buffs, 12
    // bullets in fans of 3 give 0, 0, 0, 1, 1, 1 and so on. The max avoids a division by 0 for
    // single shots.
    m_shotIndex = int32_t((bulletNum() - numLeft) / std::max(volley.wayNum, 1));
    --numLeft;
    bullet->loopIndex = m_loopIndex;
    bullet->wayIndex = wayIndex;
    bullet->shotIndex = m_shotIndex;
    m_emittingSys->SetBulletProperties(bullet);

    const float speed = param().m_bulletSpeed;
    // What BuffedBulletSpeed returns is added to the entry's speed and doesn't replace it.
    Course course{speed + m_emittingSys->BuffedBulletSpeed(speed), volley.angle, param().m_pos};
    if (param().m_useShift) Shift(course);
    if (volley.wayNum) Fan(course, wayIndex, volley.wayNum);
    if (param().m_atRandom) Spread(course);
    // The offset runs at right angles to the flight, so it needs the final angle and must follow
    // the changes above. The angle is negated because pattern angles grow to the left: at 90, an
    // offset of +x turns to +z, still on the right of the flight.
    if (course.offset != 0) bullet->transform().SetPosition(volley.gun.PointToWorld(AngleAxis(-course.angle, up) * Vector3(course.offset, 0, 0)));

    BulletShot shot;
    // The emitter must be owned by a shared_ptr, or this throws.
    shot.parentEmitter = shared_from_this();
    shot.speed = course.speed;
    shot.angle = course.angle;
    shot.fixedSpeedOffset = volley.fixedSpeedOffset;
    shot.axisMove = m_emittingSys->m_preset->m_axisMove;
    shot.inheritAngle = m_emittingSys->m_preset->m_inheritAngle;
    SetMotion(shot, *bullet);
    bullet->Shot(shot);
    // Restrict looks at bullet.shooting(), so it has to come after Shot().
    Restrict(*bullet, volley.gun);
    return true;
}

// --- Where a bullet goes -----------------------------------------------------------------------------------

float StandardEmitter::GetEmitAngle() const {
    if (!param().m_aimTarget || !param().m_aimingParam.m_aimingPlayer) return param().m_angle;
    const IBattleEntity* player = EmittingUpdater::instance()->player.get();
    const Transform* gun = emitTransform();
    // Without a player to aim at, or if the player owns this emitter, the entry's fixed angle is
    // used.
    if (!player || !gun || !m_emittingSys->m_preset || m_emittingSys->isPlayer()) return param().m_angle;

    Vector3 from = gun->position(), to = player->position();
    // With both points in the bullets' plane, a difference in height can't bend the aim.
    if (EmittingUpdater::instance()->precisionAim()) {
        from = BulletUpdater::instance()->GetPosInBulletPlane(from);
        to = BulletUpdater::instance()->GetPosInBulletPlane(to);
    }
    const EmittingSystemPreset& preset = *m_emittingSys->m_preset;
    const float angle = EmittingUtil::GetAngleFromTwoPosition(from, to, preset.m_axisMove);
    if (!preset.m_inheritAngle) return angle;
    // The bullet itself will add the angle at which the gun looks.
    return preset.m_axisMove == EmittingUtil::AXIS::X_AND_Z ? angle + gun->euler().y : angle - gun->euler().z;
}

// The argument is in radians: a speed of 10 adds 0.1 per frame, so a full wave takes about 63
// frames. All emitters read the same clock, so equal speeds swing together, and a pause holds
// them.
float StandardEmitter::Wave(float speed) { return std::sin(GameTimer::instance()->totalFrameCount() * speed / 100); }

void StandardEmitter::Shift(Course& course) const {
    const EmitterParams::ShiftParam& shift = param().m_shiftParam;
    course.angle += shift.m_angle * float(m_shotIndex);
    // The range is the full width of the swing: 40 means 20 to each side. It comes on top of the
    // steps by shot index.
    if (shift.m_anglePattern == EmitterParams::ShiftPattern::Sin)
        course.angle += shift.m_angleWaveRange * 0.5f * Wave(shift.m_angleWaveSpeed) * (shift.m_angleSinWaveInverse ? -1.0f : 1.0f);
    course.speed += shift.m_speed * float(m_shotIndex);
    if (shift.m_speedPattern == EmitterParams::ShiftPattern::Sin) course.speed += shift.m_speedWaveRange * 0.5f * Wave(shift.m_speedWaveSpeed);
}

// With an even number of ways none is in the middle.
void StandardEmitter::Fan(Course& course, int32_t wayIndex, int32_t wayNum) const {
    const EmitterParams::DistParam& between = param().m_distParam;
    // Half a gap makes the fan symmetric: 4 ways with 10 degrees between them start from -5 and
    // give -5, +5, -15, +15. The place moves the other way, as in GetShiftedPos.
    if (wayNum % 2 == 0) {
        course.angle -= 0.5f * between.m_betweenAngle;
        course.offset += 0.5f * between.m_betweenPos;
    }
    course.angle = EmittingUtil::GetShiftedAngle(wayIndex, course.angle, between.m_betweenAngle);
    course.offset = EmittingUtil::GetShiftedPos(wayIndex, course.offset, between.m_betweenPos);
}

void StandardEmitter::Spread(Course& course) const {
    const EmitterParams::RandomParam& random = param().m_randomParam;
    // Drawn for each bullet, so the ways of one fan scatter independently.
    course.angle += random.m_angleRange.Draw();
    course.offset += random.m_posRange.Draw();
    course.speed += random.m_speedRange.Draw();
}

void StandardEmitter::SetMotion(BulletShot& shot, BattleBullet& bullet) {
    const EmitterParams::TurnParam& turn = param().m_turnParam;
    using Turn = EmitterParams::TurnSpeedPattern;
    using Limit = EmitterParams::HomingRestrictType;
    // Turning goes before locking: an entry with m_useTurn never locks on, even if its turn isn't
    // homing.
    if (param().m_useTurn) {
        shot.sinWave = turn.m_speedPattern == Turn::Sin;
        shot.homing = turn.m_speedPattern == Turn::Homing;
        if (!shot.homing) return;
        // The limit that isn't in use is passed as -1. Both are set before GetHomingTarget gets
        // the bullet.
        if (turn.m_homingRestrictType == Limit::Range) bullet.SetHoming(turn.m_homingRadius, turn.m_homingEscapedRadius, -1);
        if (turn.m_homingRestrictType == Limit::Time) bullet.SetHoming(-1, -1, turn.m_homingTime);
        shot.homingTarget = EmittingSystem::GetHomingTarget(bullet);
    } else if (param().m_aimTarget && param().m_aimingParam.m_lockTarget) {
        shot.locking = true;
        shot.lockBattleEntity = m_emittingSys->GetLockTarget(param().m_aimingParam.m_lockPattern);
    }
}

// A bullet that found no target to lock on to has been removed already.
void StandardEmitter::Restrict(BattleBullet& bullet, Transform& gun) {
    if (param().m_useRestriction && bullet.shooting()) {
        const EmitterParams::RestrictionParam& restriction = param().m_restrictionParam;
        // Only the first restriction that is set applies, in this order; the chain below is
        // independent of them.
        if (restriction.m_followEmitter) bullet.SetFollowTarget(&gun);
        else if (restriction.m_targetedLaser) bullet.SetAsTargetedLaser(&gun, m_emittingSys->GetLockTarget(param().m_aimingParam.m_lockPattern));
        else if (restriction.m_allInLine) bullet.SetAllInLine();
    }
    if (param().m_linkBullets && bullet.shooting()) BulletUpdater::instance()->AddBulletForChain(&bullet);
}

}  // namespace Kestrune::BattleCore
