// What one emitter fires and how: the entries of a pattern's file. Every part of an entry has usable default values; the flag
// before a part says whether it counts.
#pragma once
#include <cstdint>
#include <string>

#include "battle/Names.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/animation/Gradient.hpp"
#include "engine/core/Record.hpp"
#include "foundation/helpers/PrefabName.hpp"

namespace Kestrune::BattleCore {

ENUM(WarningStep, Idle, Finished, InWarning)

struct EmitterParams {
    MEMBER_ENUM(LifeWay, Unlimited, Time, Travelled)
    MEMBER_ENUM(ShiftPattern, None, Sin, Custom = 99)
    MEMBER_ENUM(TurnSpeedPattern, None, Homing, Sin, CustomCurve)
    MEMBER_ENUM(HomingRestrictType, None, Range, Time)
    MEMBER_ENUM(LockTargetPattern, Closest = 1, Random, ViaScripting)

    struct RangeFloat {
        float min = 0, max = 0;
        float Draw() const;                                           // both ends can come
        friend bool FromJson(RangeFloat& to, const JsonValue& from);  // [min, max]
        friend JsonValue ToJson(const RangeFloat& from);
    };

    // The bullet itself.
    struct Base {
        std::string m_emitRoot;  // the child of the system that bullets leave from; empty: the system
        PrefabName<BattleBullet> m_bulletPrefab;
        int32_t m_bulletNum = 10;  // bullets of one shot; below 0: without end
        float m_bulletSpeed = 2;
        float m_accelerationSpeed = 0;
        bool m_useMaxSpeed = false;
        float m_maxSpeed = 0;
        bool m_useMinSpeed = false;
        float m_minSpeed = 0;
        float m_releaseDuration = 0;  // seconds after a volley until the unit may move on
        LifeWay m_lifeWay = LifeWay::Unlimited;
        float m_lifetime = 1;       // seconds; the ultimate skill sets it
        float m_lifeTravelled = 1;  // units
        // Over the bullet's life, from 0 to 1.
        bool m_speedOverLTEnabled = false;
        Curve m_speedCurveOverLT{1};
        bool m_sizeOverLTEnabled = false;
        Curve m_sizeCurveOverLT{1};
        bool m_colorOverLTEnabled = false;
        Gradient m_colorGradientOverLT;
        bool m_damageOverLTEnabled = false;
        Curve m_damageCurveOverLT{1};
        FIELDS(m_emitRoot, m_bulletPrefab, m_bulletNum, m_bulletSpeed, m_accelerationSpeed, m_useMaxSpeed, m_maxSpeed, m_useMinSpeed, m_minSpeed, m_releaseDuration,
               m_lifeWay, m_lifetime, m_lifeTravelled, m_speedOverLTEnabled, m_speedCurveOverLT, m_sizeOverLTEnabled, m_sizeCurveOverLT, m_colorOverLTEnabled,
               m_colorGradientOverLT, m_damageOverLTEnabled, m_damageCurveOverLT)
    };

    // From volley to volley: a step each time, and a wave over the clock's time.
    struct ShiftParam {
        float m_angle = 10;
        ShiftPattern m_anglePattern = ShiftPattern::Sin;
        float m_angleWaveRange = 40;  // from side to side
        float m_angleWaveSpeed = 5;
        bool m_angleSinWaveInverse = false;
        Curve m_angleCustomCurve{1};  // both custom curves are stored, but have no effect
        float m_speed = 0.5f;
        ShiftPattern m_speedPattern = ShiftPattern::Sin;
        float m_speedWaveRange = 1;
        float m_speedWaveSpeed = 5;
        Curve m_speedCustomCurve{1};
        FIELDS(m_angle, m_anglePattern, m_angleWaveRange, m_angleWaveSpeed, m_angleSinWaveInverse, m_angleCustomCurve, m_speed, m_speedPattern, m_speedWaveRange,
               m_speedWaveSpeed, m_speedCustomCurve)
    };

    // Between neighbouring ways of a fan.
    struct DistParam {
        float m_betweenAngle = 2;
        float m_betweenPos = 0.1f;
        FIELDS(m_betweenAngle, m_betweenPos)
    };

    struct RandomParam {
        RangeFloat m_speedRange{5, 10};
        RangeFloat m_posRange{-0.1f, 0.1f};
        RangeFloat m_angleRange{-2, 2};
        RangeFloat m_delayRange{0.01f, 0.1f};  // only for single bullets, not for fans
        FIELDS(m_speedRange, m_posRange, m_angleRange, m_delayRange)
    };

    struct AimingParam {
        bool m_aimingPlayer = false;
        bool m_lockTarget = false;                                     // each bullet of a volley takes another enemy
        LockTargetPattern m_lockPattern = LockTargetPattern::Closest;  // stored, but has no effect
        FIELDS(m_aimingPlayer, m_lockTarget, m_lockPattern)
    };

    struct TurnParam {
        float m_accelerationSpeed = 0;  // degrees a second
        TurnSpeedPattern m_speedPattern = TurnSpeedPattern::None;
        float m_sinWaveSpeed = 5;
        float m_sinWaveRange = 10;
        bool m_sinWaveInverse = false;
        Curve m_waveCurve{1};  // stored, but has no effect
        float m_homingAngleSpeed = 90;
        HomingRestrictType m_homingRestrictType = HomingRestrictType::None;
        float m_homingRadius = 1;            // once it has come so near...
        float m_homingEscapedRadius = 0.5f;  // ...it gives up when it is farther than this
        float m_homingTime = 3;
        FIELDS(m_accelerationSpeed, m_speedPattern, m_sinWaveSpeed, m_sinWaveRange, m_sinWaveInverse, m_waveCurve, m_homingAngleSpeed, m_homingRestrictType,
               m_homingRadius, m_homingEscapedRadius, m_homingTime)
    };

    // A line drawn through the bullets of a way; a gap begins another line.
    struct ChainParam {
        PrefabName<LineRenderer> m_linePrefab;
        PrefabName<LineRenderer> m_breakedLinePrefab;
        float m_capOver = 0.1f;                          // how far the line runs past the bullet that was shot first
        PrefabName<BattleEffect> m_refractEffectPrefab;  // stored, but has no effect
        FIELDS(m_linePrefab, m_breakedLinePrefab, m_capOver, m_refractEffectPrefab)
    };

    // Bullets that are bound to their emitter; the first flag that is set counts.
    struct RestrictionParam {
        bool m_followEmitter = false;
        bool m_targetedLaser = false;  // from the emitter to a locked target
        bool m_allInLine = false;      // one behind the other, like a beam
        FIELDS(m_followEmitter, m_targetedLaser, m_allInLine)
    };

    struct WarningParam {
        bool m_warningAlways = false;  // warns before each volley, not only before the first of a shot
        float m_timePoint = 2;         // how many seconds before it fires
        float m_duration = 1.8f;
        PrefabName<BattleEffect> m_effectPrefab;
        FIELDS(m_warningAlways, m_timePoint, m_duration, m_effectPrefab)
    };

    struct Param : Base {
        float m_angle = 180;  // 180: towards the player
        float m_pos = 0;      // sideways
        float m_betweenDelay = 0.1f;
        bool m_useShift = false;
        ShiftParam m_shiftParam;
        bool m_multiWay = false;
        int32_t m_wayNum = 2;
        DistParam m_distParam;
        bool m_atRandom = false;
        RandomParam m_randomParam;
        bool m_aimTarget = false;
        AimingParam m_aimingParam;
        bool m_useTurn = false;
        TurnParam m_turnParam;
        bool m_linkBullets = false;
        ChainParam m_chainParam;
        bool m_useRestriction = false;
        RestrictionParam m_restrictionParam;
        bool m_useWarning = false;
        WarningParam m_warningParam;
        FIELDS_OF(Base, m_angle, m_pos, m_betweenDelay, m_useShift, m_shiftParam, m_multiWay, m_wayNum, m_distParam, m_atRandom, m_randomParam, m_aimTarget,
                  m_aimingParam, m_useTurn, m_turnParam, m_linkBullets, m_chainParam, m_useRestriction, m_restrictionParam, m_useWarning, m_warningParam)
    };

    struct EmitterQueue {
        Param m_emitParam;
        float m_afterDelay = 0;  // seconds from this entry's start to the next one's: long enough for the whole shot
        int32_t m_turns = 1;     // this many copies of the entry take turns
        FIELDS(m_emitParam, m_afterDelay, m_turns)
    };
};

}  // namespace Kestrune::BattleCore
