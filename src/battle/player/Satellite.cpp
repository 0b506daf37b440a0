/*
 * Keeps a set of persistent player bullets turning around a centre, as a template describes.
 * Setting a template copies its count, speed and size; ToRun then takes the bullets from the pool
 * and spreads them, and UpdateState turns the whole object until it has ended. The template has to
 * be set before ToRun, and Clear gives the bullets back and forgets it.
 */
#include "battle/player/Satellite.hpp"

#include "battle/bullets/BulletPool.hpp"

namespace Kestrune::Obj {

COMPONENT(Satellite, BattleExtensionObj)

void Satellite::SetSatelliteTemplate(const SatelliteConfig* tmpl) {
    satelliteTmpl = tmpl;
    CommitSatelliteTemplate();
}

void Satellite::SetSatelliteTemplate(std::string_view jsonConfig) {
    // Reset first, so that no field of an earlier template survives where the text leaves it out.
    // Text that can't be read leads to a null template, and ToRun then makes no bullets.
    ownTmpl = {};
    const bool isRead = Guard("a satellite's template", [&] { FromJsonText(ownTmpl, jsonConfig); });
    SetSatelliteTemplate(isRead ? &ownTmpl : nullptr);
}

void Satellite::CommitSatelliteTemplate() {
    if (!satelliteTmpl) return;
    m_BulletCount = satelliteTmpl->bulletCount;
    m_Speed = satelliteTmpl->rotSpeed;
    m_Size = satelliteTmpl->size;
}

void Satellite::ToRun() {
    BattleExtensionObj::ToRun();
    // A second run would otherwise add its bullets to those of the first.
    ReleaseBullets();
    transform().SetRotation(noRotation);
    if (!satelliteTmpl) return;
    BulletPool& pool = *BulletPool::instance();
    pool.RegisterPrefab(satelliteTmpl->bulletRes);
    for (int32_t i = 0; i < m_BulletCount; ++i) {
        BattleBullet* bullet = pool.GetByName(satelliteTmpl->bulletRes);
        // If the pool has none to give, the satellite runs with fewer.
        if (!bullet) break;
        SetBulletProperty(*bullet);
        Transform& place = bullet->transform();
        place.SetParent(m_bulletCont.get(), Transform::Keep::Local);
        place.SetLocalPosition(Vector3(0));
        // All bullets share one position and differ only in angle: four of them stand at 0, 90,
        // 180 and 270 degrees.
        if (m_RotateSatellite) place.SetLocalRotation(AngleAxis(360.0f / float(m_BulletCount) * float(i), up));
        bullets.emplace_back(bullet);
    }
    m_bulletCont->SetLocalScale(Vector3(m_Size));
}

void Satellite::SetBulletProperty(BattleBullet& bullet) const {
    bullet.m_IsPersistent = true;
    bullet.atk = satelliteTmpl->bulletAtk;
    bullet.isPlayerBullet = true;
    bullet.SetLayer(bulletLayer);
}

void Satellite::UpdateState(float deltaTime) {
    BattleExtensionObj::UpdateState(deltaTime);
    if (!HasEnded()) transform().Rotate(up, rotDelta * deltaTime * m_Speed);
}

void Satellite::Clear() {
    BattleExtensionObj::Clear();
    ReleaseBullets();
    satelliteTmpl = nullptr;
}

void Satellite::ReleaseBullets() {
    for (const Leased<BattleBullet>& bullet : bullets)
        if (bullet) BulletPool::instance()->Release(bullet.get());
    bullets.clear();
}

}  // namespace Kestrune::Obj
