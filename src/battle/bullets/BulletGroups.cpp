#include "battle/bullets/BulletGroups.hpp"

#include <algorithm>

#include "battle/bullets/BulletUpdater.hpp"
#include "battle/bullets/RefractBullet.hpp"
#include "battle/patterns/Emitter.hpp"
#include "engine/graphics/LineRenderer.hpp"

namespace Kestrune::BattleCore {

size_t BulletGroups::IndexOf(const BulletKey& key) const {
    size_t index = 0;
    while (index < count && groups[index].key != key) ++index;
    return index;
}

void BulletGroups::Add(BattleBulletBase* bullet) {
    const BulletKey key{bullet->parentEmitter()->id(), bullet->wayIndex, bullet->loopIndex};
    const size_t index = IndexOf(key);
    if (index == count) {
        if (count == groups.size()) groups.emplace_back();
        groups[count++].key = key;
    }
    Group& group = groups[index];
    if (group.bullets.empty() || group.newest() != bullet) group.bullets.emplace_back(bullet);  // a beam that is a chain too adds each bullet twice
}

std::optional<Quaternion> BulletGroups::RotationOf(const BulletKey& key) const {
    const size_t index = IndexOf(key);
    return index < count && groups[index].isAimed ? std::optional(groups[index].rot) : std::nullopt;
}

void BulletGroups::Clear(int32_t emitterId) {
    std::vector<Leased<BattleBulletBase>> beams;  // they end as a whole
    for (size_t i = 0; i < count; ++i) {
        if (groups[i].key.emitterId != emitterId) continue;
        for (const Leased<BattleBulletBase>& bullet : groups[i].bullets)
            if (bullet && bullet->inLine()) beams.push_back(bullet);
        groups[i].bullets.clear();
    }
    Trim();
    for (const Leased<BattleBulletBase>& bullet : beams)
        if (bullet) bullet->RemoveThisImmediate();  // which leads back here if it is in the middle of its blast
}

// Removes the gaps at both ends of each group, and the groups that have no bullet left.
void BulletGroups::Trim() {
    size_t kept = 0;
    for (size_t i = 0; i < count; ++i) {
        Group& group = groups[i];
        std::vector<Leased<BattleBulletBase>>& bullets = group.bullets;
        while (!bullets.empty() && !bullets.back()) bullets.pop_back();
        const auto isLive = [](const Leased<BattleBulletBase>& bullet) { return bool(bullet); };
        bullets.erase(bullets.begin(), std::find_if(bullets.begin(), bullets.end(), isLive));
        if (!bullets.empty()) {
            std::swap(groups[kept++], group);
            continue;
        }
        FreeLines(group, 0);
        group.isAimed = false;
    }
    count = kept;
}

void BulletGroups::LayOut() {
    Trim();
    for (size_t i = 0; i < count; ++i) {
        Group& group = groups[i];
        const BattleBulletBase& first = *group.bullets.front();
        if (first.inLine()) LayBeam(group);
        if (first.parentEmitter()->param().m_linkBullets) DrawChain(group, *first.parentEmitter());
    }
}

// --- Beams -------------------------------------------------------------------------------------------

void BulletGroups::LayBeam(Group& group) {
    const BattleBulletBase& newest = *group.newest();
    const Transform* emitTransform = newest.parentEmitter()->emitTransform();
    const Vector3 from = emitTransform ? BulletUpdater::instance()->GetPosInBulletPlane(emitTransform->position()) : group.emitPos;
    if (!group.isAimed) group.aimPos = from + newest.direction() * 6.0f;
    if (!group.isAimed || newest.selfDistance() < newest.totalLength()) {
        group.rot = LookRotation(group.aimPos - from);
        group.emitPos = from;
        group.isAimed = true;
    }
    const Vector3 direction = group.rot * forward;
    for (const Leased<BattleBulletBase>& bullet : group.bullets)
        if (bullet) bullet->LayOnRay(group.emitPos, direction);
}

// --- Chains ------------------------------------------------------------------------------------------

// Draws a line from the emitter through its bullets, the newest first. A bullet that ended or jumped away breaks the line.
void BulletGroups::DrawChain(Group& group, const Emitter& emitter) {
    const auto isLinked = [](const BattleBulletBase* bullet) {
        const auto* jumping = dynamic_cast<const RefractBullet*>(bullet);
        return bullet && !(jumping && jumping->refractCount() > 0);
    };
    const EmitterParams::ChainParam& chain = emitter.param().m_chainParam;
    size_t stretches = 0;
    bool isBroken = false;
    stretch.clear();
    if (const Transform* emitTransform = emitter.emitTransform()) stretch.push_back(emitTransform->position());
    for (size_t i = group.bullets.size(); i-- > 0;) {
        const BattleBulletBase* bullet = group.bullets[i].get();
        if (!isLinked(bullet)) {
            isBroken = true;
            continue;
        }
        if (std::exchange(isBroken, false)) DrawStretch(group, stretches++, chain);
        stretch.push_back(bullet->position());
    }
    DrawStretch(group, stretches++, chain);
    FreeLines(group, stretches);
}

// Draws a line through the points of `stretch` and empties it. The first line runs a little past its last bullet.
void BulletGroups::DrawStretch(Group& group, size_t index, const EmitterParams::ChainParam& chain) {
    if (index == 0 && stretch.size() > 1) stretch.push_back(stretch.back() + Normalize(stretch.back() - stretch.end()[-2]) * chain.m_capOver);
    if (stretch.size() < 2) stretch.clear();
    if (index == group.lines.size()) group.lines.push_back(TakeLine((index == 0 ? chain.m_linePrefab : chain.m_breakedLinePrefab).get()));
    if (LineRenderer* renderer = group.lines[index].renderer.get()) renderer->points.assign(stretch.begin(), stretch.end());
    stretch.clear();
}

BulletGroups::Line BulletGroups::TakeLine(const LineRenderer* prefab) {
    const auto unused = std::find_if(unusedLines.begin(), unusedLines.end(), [prefab](const Line& line) { return line.prefab == prefab; });
    if (unused != unusedLines.end()) {
        const Line line = *unused;
        unusedLines.erase(unused);
        return line;
    }
    Transform* parent = &BulletUpdater::instance()->transform();
    LineRenderer& made = prefab ? Clone(*prefab, parent) : SceneObject::Create("NullLineRenderer", parent).Add<LineRenderer>();
    if (!prefab) made.look.width = 0.05f;
    made.transform().ResetLocal();
    made.object().SetActive(true);
    return {&made, prefab};
}

void BulletGroups::FreeLines(Group& group, size_t keep) {
    for (; group.lines.size() > keep; group.lines.pop_back()) {
        if (!group.lines.back().renderer) continue;
        group.lines.back().renderer->points.clear();
        unusedLines.push_back(group.lines.back());
    }
}

}  // namespace Kestrune::BattleCore
