#include "battle/bullets/BulletUpdater.hpp"

#include "battle/BattleUtil.hpp"
#include "battle/bullets/RefractBullet.hpp"
#include "battle/patterns/Emitter.hpp"
#include "engine/graphics/LineRenderer.hpp"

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
}

void BulletUpdater::RemoveBullet(BattleBulletBase* bullet) {
    if (bullet->m_listIndex < 0) return;
    m_bulletList[size_t(bullet->m_listIndex)] = nullptr;
    bullet->m_listIndex = -1;
    ++m_holes;
}

void BulletUpdater::UpdateBullets(float deltaTime) {
    if (isPause) return;
    MoveBullets(deltaTime);
    if (m_holes > m_bulletList.size() / 8) CloseHoles();
    TrimGroups();
    for (size_t i = 0; i < m_groupCount; ++i) {
        Group& group = m_groups[i];
        const BattleBulletBase& first = *group.bullets.front();
        if (first.inLine()) LayInLine(group);
        if (first.parentEmitter()->param().m_linkBullets) DrawChain(group, *first.parentEmitter());
    }
}

BulletUpdater::View::View(const Camera* camera) {
    if (!camera) return;
    const Matrix4 rows = glm::transpose(camera->view().worldToClip);
    depth = rows[3];
    x = (rows[0] + depth) * 0.5f;
    y = (rows[1] + depth) * 0.5f;
}

bool BulletUpdater::View::Holds(Vector3 position, const Rect& activeRange) const {
    const Vector4 place(position, 1);
    const float away = glm::dot(depth, place), across = glm::dot(x, place), along = glm::dot(y, place);
    return away > 0 && across >= activeRange.x * away && across < activeRange.xMax() * away && along >= activeRange.y * away && along < activeRange.yMax() * away;
}

void BulletUpdater::MoveBullets(float deltaTime) {
    const View view(m_bulletCamera.get());
    for (size_t i = m_bulletList.size(); i-- > 0;) {
        BattleBulletBase* bullet = m_bulletList[i];
        if (!bullet) continue;
        // One that was taken but never shot goes too: whoever took it has failed.
        if (!bullet->m_shooting || !view.Holds(bullet->m_position, m_bulletActiveRange)) bullet->RemoveThisImmediate();
        else if (!Guard("bullet", [&] { bullet->UpdateMove(deltaTime); })) bullet->RemoveThisImmediate();
    }
}

void BulletUpdater::CloseHoles() {
    std::erase(m_bulletList, nullptr);
    for (size_t i = 0; i < m_bulletList.size(); ++i) m_bulletList[i]->m_listIndex = int32_t(i);
    m_holes = 0;
}

// --- Groups ------------------------------------------------------------------------------------------

BulletUpdater::Group* BulletUpdater::Find(const BulletKey& key) {
    const auto end = m_groups.begin() + std::ptrdiff_t(m_groupCount);
    const auto found = std::find_if(m_groups.begin(), end, [&key](const Group& group) { return group.key == key; });
    return found == end ? nullptr : &*found;
}

void BulletUpdater::AddBulletForChain(BattleBulletBase* bullet) {
    const BulletKey key{bullet->parentEmitter()->id(), bullet->wayIndex, bullet->loopIndex};
    Group* group = Find(key);
    if (!group) {
        if (m_groupCount == m_groups.size()) m_groups.emplace_back();
        group = &m_groups[m_groupCount++];
        group->key = key;
    }
    if (group->bullets.empty() || group->newest() != bullet) group->bullets.emplace_back(bullet);  // a beam may be a chain too
}

std::optional<Quaternion> BulletUpdater::GetAllInLineRotation(int32_t emitterId, int32_t wayIndex, int32_t loopIndex) const {
    const Group* group = const_cast<BulletUpdater*>(this)->Find({emitterId, wayIndex, loopIndex});
    return group && group->isAimed ? std::optional(group->rot) : std::nullopt;
}

void BulletUpdater::ClearChain(int32_t emitterId) {
    for (size_t i = 0; i < m_groupCount; ++i)
        if (m_groups[i].key.emitterId == emitterId) m_groups[i].bullets.clear();
    TrimGroups();
}

// Gaps at the ends go; what has no bullet left is over.
void BulletUpdater::TrimGroups() {
    size_t kept = 0;
    for (size_t i = 0; i < m_groupCount; ++i) {
        std::vector<Leased<BattleBulletBase>>& bullets = m_groups[i].bullets;
        while (!bullets.empty() && !bullets.back()) bullets.pop_back();
        const auto isLive = [](const Leased<BattleBulletBase>& bullet) { return bool(bullet); };
        bullets.erase(bullets.begin(), std::find_if(bullets.begin(), bullets.end(), isLive));
        if (bullets.empty()) EndGroup(m_groups[i]);
        else std::swap(m_groups[kept++], m_groups[i]);
    }
    m_groupCount = kept;
}

void BulletUpdater::EndGroup(Group& group) {
    FreeLines(group, 0);
    group.isAimed = false;
}

// --- Beams -------------------------------------------------------------------------------------------

void BulletUpdater::LayInLine(Group& group) {
    const BattleBulletBase& newest = *group.newest();
    const Transform* emitTransform = newest.parentEmitter()->emitTransform();
    const Vector3 from = emitTransform ? GetPosInBulletPlane(emitTransform->position()) : group.emitPos;
    if (!group.isAimed) group.aimPos = from + newest.direction() * 6.0f;
    if (!group.isAimed || newest.selfDistance() < newest.totalLength()) {
        group.rot = LookRotation(group.aimPos - from);
        group.emitPos = from;
        group.isAimed = true;
    }
    const Vector3 direction = group.rot * forward;
    for (const Leased<BattleBulletBase>& bullet : group.bullets) {
        if (!bullet) continue;
        bullet->SetLook(direction);
        bullet->MoveTo(group.emitPos + direction * bullet->selfDistance());
        bullet->SetLength(std::min(bullet->selfDistance(), bullet->totalLength()));
    }
}

// --- Chains ------------------------------------------------------------------------------------------

// From the emitter through its bullets, the newest first. A bullet that ended or jumped away breaks the line.
void BulletUpdater::DrawChain(Group& group, Emitter& emitter) {
    const auto isLinked = [](const BattleBulletBase* bullet) {
        const auto* jumping = dynamic_cast<const RefractBullet*>(bullet);
        return bullet && !(jumping && jumping->refractCount() > 0);
    };
    const EmitterParams::ChainParam& chain = emitter.param().m_chainParam;
    const Transform* emitTransform = emitter.emitTransform();
    size_t stretches = 0;
    bool isBroken = false;
    m_stretch.clear();
    if (emitTransform) m_stretch.push_back(emitTransform->position());
    for (size_t i = group.bullets.size(); i-- > 0;) {
        const BattleBulletBase* bullet = group.bullets[i].get();
        if (!isLinked(bullet)) {
            isBroken = true;
            continue;
        }
        if (std::exchange(isBroken, false)) DrawStretch(group, stretches++, chain);
        m_stretch.push_back(bullet->position());
    }
    DrawStretch(group, stretches++, chain);
    FreeLines(group, stretches);
}

// Draws the points and empties them. The first line runs a little past its last bullet.
void BulletUpdater::DrawStretch(Group& group, size_t index, const EmitterParams::ChainParam& chain) {
    if (index == 0 && m_stretch.size() > 1) m_stretch.push_back(m_stretch.back() + Normalize(m_stretch.back() - m_stretch.end()[-2]) * chain.m_capOver);
    if (m_stretch.size() < 2) m_stretch.clear();
    if (index == group.lines.size()) group.lines.push_back(TakeLine((index == 0 ? chain.m_linePrefab : chain.m_breakedLinePrefab).get()));
    if (LineRenderer* renderer = group.lines[index].renderer.get()) renderer->points.assign(m_stretch.begin(), m_stretch.end());
    m_stretch.clear();
}

BulletUpdater::Line BulletUpdater::TakeLine(const LineRenderer* prefab) {
    const auto free = std::find_if(m_freeLines.begin(), m_freeLines.end(), [prefab](const Line& line) { return line.prefab == prefab; });
    if (free != m_freeLines.end()) {
        const Line line = *free;
        m_freeLines.erase(free);
        return line;
    }
    LineRenderer& made = prefab ? Clone(*prefab, &transform()) : SceneObject::Create("NullLineRenderer", &transform()).Add<LineRenderer>();
    if (!prefab) made.look.width = 0.05f;
    made.transform().ResetLocal();
    made.object().SetActive(true);
    return {&made, prefab};
}

void BulletUpdater::FreeLines(Group& group, size_t keep) {
    for (; group.lines.size() > keep; group.lines.pop_back()) {
        if (!group.lines.back().renderer) continue;
        group.lines.back().renderer->points.clear();
        m_freeLines.push_back(group.lines.back());
    }
}

}  // namespace Kestrune::BattleCore
