// Fires one entry of a pattern, volley by volley. Its system owns it; bullets in flight share it, and find by it the place,
// the buff and the line that they belong to. A pattern that is taken away lives on with its last bullet.
#pragma once
#include <cstdint>
#include <memory>

#include "battle/patterns/EmittingSystem.hpp"

namespace Kestrune::BattleCore {

class Emitter : public std::enable_shared_from_this<Emitter> {
public:
    static constexpr float MIN_BETWEEN_DELAY = 0.0167f;  // between two volleys

    // param: an entry of a preset, which it keeps alive.
    Emitter(int32_t id, std::shared_ptr<const EmitterParams::Param> param, EmittingSystem* emittingSys)
        : m_id(id), m_emitParam(std::move(param)), m_emittingSys(emittingSys) {}
    virtual ~Emitter() = default;

    virtual void Shot() = 0;
    virtual void Update() = 0;  // once a pattern frame while its system plays
    virtual void FireWarning() = 0;
    virtual void Clear() = 0;  // takes its chains and beams off the screen
    virtual void OnDisable() { m_shooting = false; }
    virtual void FiredShot() { m_shotFiredCallbackEvents.Invoke(); }
    virtual void FinishedShot();

    float WarningTime() const;  // how many seconds before its next shot it must warn; 0: it never does, or has begun to
    void BeginWarning();

    virtual bool lockOnShot() const { return false; }
    virtual float GetEmitAngle() const { return m_emitParam->m_angle; }

    int32_t id() const { return m_id; }
    EmittingSystem* emittingSys() const { return m_emittingSys.get(); }  // null once the system is gone; then there is no buff
    void SetEmittingSys(EmittingSystem* emittingSys) { m_emittingSys = emittingSys; }
    bool shooting() const { return m_shooting; }
    Transform* emitTransform() const;  // where bullets leave; null once the system is gone
    const EmitterParams::Param& param() const { return *m_emitParam; }
    int32_t bulletNum() const { return m_emitParam->m_bulletNum < 0 ? INT32_MAX : m_emitParam->m_bulletNum; }

    WarningStep m_warningStep = WarningStep::Idle;
    Event<> m_shotFiredCallbackEvents;
    Event<> m_shotFinishedCallbackEvents;

protected:
    BattleBullet* GetBullet(Vector3 position, bool forceInstantiate);  // from the pool, and already registered; null if there is none

    int32_t m_id;
    std::shared_ptr<const EmitterParams::Param> m_emitParam;
    Ref<EmittingSystem> m_emittingSys;
    mutable Ref<Transform> m_emitTransform;
    bool m_shooting = false;
    int32_t m_shotIndex = 0;  // the number of the present volley

private:
    bool m_hasNoBullets = false;  // its entry names no bullet, and this has been logged
};

}  // namespace Kestrune::BattleCore
