/*
 * Steps the listed effects and retires those that are no longer alive. RemoveEffect is the one way
 * out: it takes the effect off the list, starts its closing effect if it has one, then clears it
 * and releases it to the pool. The closing effect is listed like any other.
 */
#include "stage/managers/EffectManager.hpp"

#include "battle/units/EffectPool.hpp"
#include "foundation/helpers/TransformExtension.hpp"
#include "foundation/helpers/WalkBackwards.hpp"

namespace Kestrune {

COMPONENT(EffectManager, Component)

void EffectManager::UpdateState(float deltaTime, float landMileage) {
    if (isPause) return;
    TransformExtension::SetLocalPositionZ(*landRoot, -landMileage);
    WalkBackwards(
        curEffectList, "effect",
        [&](BattleEffect& effect) {
            effect.UpdateState(deltaTime);
            if (!effect.IsAlive()) RemoveEffect(&effect);
        },
        [this](BattleEffect& effect) { RemoveEffect(&effect); });
}

void EffectManager::AddEffect(BattleEffect* effect) {
    curEffectList.emplace_back(effect);
    effect->Play(0);
}

void EffectManager::RemoveEffect(BattleEffect* effect) {
    const auto found = std::find(curEffectList.begin(), curEffectList.end(), effect);
    // An effect that isn't listed is ignored, so a second call can't release it to the pool twice.
    if (!effect || found == curEffectList.end()) return;
    curEffectList.erase(found);
    // Must come before Clear and Release, because the closing effect takes its place and parent
    // from the ended one. An effect removed before it finished gets none.
    if (effect->isFinished && effect->m_CloseEffectPrefab) ShowCloseEffect(*effect);
    effect->Clear();
    EffectPool::instance()->Release(effect);
}

void EffectManager::ShowCloseEffect(BattleEffect& ended) {
    BattleEffect* next = EffectPool::instance()->Get(ended.m_CloseEffectPrefab.get(), ended.transform().position());
    // The pool may have nothing to give; then the effect ends without a closing one.
    if (!next) return;
    AddEffect(next);
    next->transform().SetParent(ended.transform().parent());
    next->Play(0);
}

void EffectManager::Clear() {
    if (landRoot) landRoot->SetPosition(Vector3(0));
    WalkBackwards(curEffectList, [this](BattleEffect& effect) {
        effect.isFinished = false;  // so that no closing effect follows
        RemoveEffect(&effect);
    });
}

}  // namespace Kestrune
