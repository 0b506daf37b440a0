#include "battle/bullets/BulletUpdater.hpp"

#include "battle/BattleUtil.hpp"

namespace Kestrune::BattleCore {

COMPONENT(BulletUpdater, Component)

void BulletUpdater::DoAwake() {
    m_BulletPlane = {up, m_bulletPlaneHeight};
    if (!m_bulletCamera) m_bulletCamera = Camera::Main();
    m_bulletList.reserve(2048);
}

Vector3 BulletUpdater::GetPosInBulletPlane(Vector3 worldPos) const {
    return m_bulletCamera ? BattleUtil::CalcPosInPlane(*m_bulletCamera, m_BulletPlane, worldPos) : worldPos;
}

// --- Coming, moving and going ------------------------------------------------------------------------

void BulletUpdater::AddBullet(BattleBulletBase* bullet) {
    if (bullet->m_listIndex >= 0) return Log::Warning("This bullet is already added in m_bulletList.");
    bullet->m_listIndex = int32_t(m_bulletList.size());
    m_bulletList.push_back(bullet);
    m_flights.push_back(bullet->m_flight.get());
}

void BulletUpdater::RemoveBullet(BattleBulletBase* bullet) {
    if (bullet->m_listIndex < 0) return;
    m_bulletList[size_t(bullet->m_listIndex)] = nullptr;
    m_flights[size_t(bullet->m_listIndex)] = nullptr;
    bullet->m_listIndex = -1;
    ++m_holes;
}

void BulletUpdater::UpdateBullets(float deltaTime) {
    if (isPause) return;
    MoveBullets(deltaTime);
    if (m_holes > m_bulletList.size() / 8) CloseHoles();
    groups.LayOut();
}

BulletUpdater::View::View(const Camera* camera) {
    if (!camera) return;
    const Matrix4 rows = glm::transpose(camera->view().worldToClip);
    toScreen = glm::transpose(Matrix4((rows[0] + rows[3]) * 0.5f, (rows[1] + rows[3]) * 0.5f, Vector4(0), rows[3]));
}

bool BulletUpdater::View::Holds(Vector3 position, const Rect& activeRange) const {
    const Vector4 place = toScreen * Vector4(position, 1);
    const float depth = place.w;
    return depth > 0 && place.x >= activeRange.x * depth && place.x < activeRange.xMax() * depth && place.y >= activeRange.y * depth &&
           place.y < activeRange.yMax() * depth;
}

void BulletUpdater::MoveBullets(float deltaTime) {
    constexpr size_t ahead = 8;  // how many bullets ahead their flights are fetched from memory
    const View view(m_bulletCamera.get());
    for (size_t i = m_bulletList.size(); i-- > 0;) {
        if (i >= ahead) __builtin_prefetch(m_flights[i - ahead], 1);
        Flight* flight = m_flights[i];
        if (!flight) continue;
        const bool isInView = view.Holds(flight->position, m_bulletActiveRange);
        const bool fliesStraight = isInView && flight->isStraight;
        if (fliesStraight && flight->FlyStraight(deltaTime)) continue;
        const bool isLifeOver = fliesStraight;  // or it would have flown on
        BattleBulletBase* bullet = m_bulletList[i];
        // Bullets that turn come in volleys, so those ahead are fetched as well.
        if (const BattleBulletBase* later = i >= ahead ? m_bulletList[i - ahead] : nullptr) __builtin_prefetch(&later->m_shooting, 1);
        // A quick fighter leaves the view for a moment, until the camera has followed it. What it carries, such as its ultimate laser, stays with it.
        const bool isCarried = bullet->isPlayerBullet && bullet->m_motion == BattleBulletBase::Motion::Follow;
        // A bullet that was taken from the pool but never shot is removed too: the code that took it has failed.
        if (!bullet->m_shooting || !(isInView || isCarried)) bullet->RemoveThisImmediate();
        else if (!Guard("bullet", [&] { isLifeOver ? bullet->RemoveThis() : bullet->UpdateMove(deltaTime); })) bullet->RemoveThisImmediate();
    }
}

void BulletUpdater::CloseHoles() {
    std::erase(m_bulletList, nullptr);
    std::erase(m_flights, nullptr);
    for (size_t i = 0; i < m_bulletList.size(); ++i) m_bulletList[i]->m_listIndex = int32_t(i);
    m_holes = 0;
}

}  // namespace Kestrune::BattleCore
