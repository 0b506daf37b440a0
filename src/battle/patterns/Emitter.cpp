/*
 * Gives emitters their common steps: ending a shot, beginning a warning, finding where bullets
 * leave, and fetching bullets from BulletPool and handing them to BulletUpdater.
 */
#include "battle/patterns/Emitter.hpp"

#include "battle/bullets/BulletPool.hpp"
#include "battle/bullets/BulletUpdater.hpp"

namespace Kestrune::BattleCore {

void Emitter::FinishedShot() {
    m_shooting = false;
    m_shotFinishedCallbackEvents.Invoke();
}

float Emitter::WarningTime() const { return m_warningStep == WarningStep::Idle && param().m_useWarning ? param().m_warningParam.m_timePoint : 0; }

void Emitter::BeginWarning() {
    const std::shared_ptr<Emitter> keep = shared_from_this();
    // Set before FireWarning, so that WarningTime gives 0 from here on and the system doesn't
    // begin the warning again next frame.
    m_warningStep = WarningStep::InWarning;
    FireWarning();
}

Transform* Emitter::emitTransform() const {
    // A found place is kept. A root name that matches no child falls back to the system and is
    // looked up again next time.
    if (m_emitTransform || !m_emittingSys) return m_emitTransform.get();
    Transform& own = m_emittingSys->transform();
    if (!param().m_emitRoot.empty()) m_emitTransform = own.Find(param().m_emitRoot);
    return m_emitTransform ? m_emitTransform.get() : &own;
}

BattleBullet* Emitter::GetBullet(Vector3 position, bool forceInstantiate) {
    if (!param().m_bulletPrefab && !m_hasNoBullets) Log::Warning("Cannot generate a bullet because BulletPrefab is not set.");
    m_hasNoBullets = !param().m_bulletPrefab;
    BulletPool* pool = BulletPool::instance();
    BattleBullet* bullet = pool ? pool->Get(param().m_bulletPrefab.get(), position, forceInstantiate) : nullptr;
    if (bullet) BulletUpdater::instance()->AddBullet(bullet);
    return bullet;
}

}  // namespace Kestrune::BattleCore
