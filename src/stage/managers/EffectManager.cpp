#include "stage/managers/EffectManager.hpp"

#include "battle/units/EffectPool.hpp"
#include "foundation/helpers/WalkBackwards.hpp"

namespace Kestrune {

COMPONENT(EffectManager, Component)

void EffectManager::UpdateState(float deltaTime, float landMileage) {
    if (isPause) return;
    Vector3 place = landRoot->localPosition();
    place.z = -landMileage;
    landRoot->SetLocalPosition(place);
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
    if (!effect || found == curEffectList.end()) return;
    curEffectList.erase(found);
    if (effect->isFinished && effect->m_CloseEffectPrefab) ShowCloseEffect(*effect);
    effect->Clear();
    BattleCore::EffectPool::instance()->Release(effect);
}

void EffectManager::ShowCloseEffect(BattleEffect& ended) {
    BattleEffect* next = BattleCore::EffectPool::instance()->Get(ended.m_CloseEffectPrefab.get(), ended.transform().position());
    if (!next) return;
    AddEffect(next);
    next->transform().SetParent(ended.transform().parent());
    next->Play(0);
}

void EffectManager::Clear() {
    if (landRoot) landRoot->SetPosition(Vector3(0));
    for (size_t i = curEffectList.size(); i-- > 0;)
        if (i < curEffectList.size()) {
            if (curEffectList[i]) curEffectList[i]->isFinished = false;  // nothing follows it any more
            RemoveEffect(curEffectList[i].get());
        }
    curEffectList.clear();
}

}  // namespace Kestrune
