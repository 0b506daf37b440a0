/*
 * Keeps the instances of each template and lends them out. Take finds the pool by the template's
 * id, reuses a parked instance or has Make clone one, places it and calls OnRetrieve; Release
 * moves it aside, calls OnRelease and puts it on the parked list. An instance stays in
 * m_bulletList while it is lent out, and its own released flag tells whether it is in use. The
 * routines that fill or remove many pools all run through Spread, which divides the work among
 * frames.
 */
#include "foundation/pools/ScenePoolBase.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"

namespace Kestrune::Common {

COMPONENT(ScenePoolBase, Component)

// --- Taking ------------------------------------------------------------------------------------------

ReusableMono* ScenePoolBase::Take(SceneObject* prefab, Vector3 position, bool forceInstantiate) {
    // Ref reads null for a destroyed template as well, and the test comes before the lookup, which
    // would add a pool for a new id.
    if (!Ref<SceneObject>(prefab)) return nullptr;
    PoolingParam& pool = m_pooledBulletDic[prefab->id()];
    ReusableMono* component = forceInstantiate ? nullptr : pool.TakeParked();
    if (component) component->transform().SetLocalScale(prefab->transform().localScale());  // its last use may have changed it
    else {
        component = &Make(*prefab);
        pool.Add(*component);
    }
    // Placed before it is switched on, so that its colliders and trails don't come to life at the
    // place of its last use or at the parking place.
    component->transform().SetPositionAndRotation(position, noRotation);
    component->OnRetrieve();
    return component;
}

ReusableMono& ScenePoolBase::Make(const SceneObject& prefab) {
    SceneObject& made = Clone(prefab, &transform());
    const auto isItem = [this](const Component* component) { return component->classInfo().Is(itemClass()); };
    const auto found = std::find_if(made.components().begin(), made.components().end(), isItem);
    auto& component = static_cast<ReusableMono&>(found == made.components().end() ? made.Add(itemClass()) : **found);
    // With the key and the pool noted on it, an instance can be given back without naming its
    // template.
    component.m_PoolKey = prefab.id();
    component.m_Pool = this;
    return component;
}

// Takes from the end of the parked list and throws away entries whose object was destroyed. Only
// when that list is used up does it search all instances, which takes time in proportion to their
// number.
ReusableMono* ScenePoolBase::PoolingParam::TakeParked() {
    while (!parked.empty()) {
        ReusableMono* component = parked.back().get();
        parked.pop_back();
        if (component) return component;
    }
    // An instance whose OnRelease was called by other code than the pool.
    const auto found = std::find_if(m_bulletList.begin(), m_bulletList.end(), [](const Ref<ReusableMono>& component) { return component && component->isReleased(); });
    return found == m_bulletList.end() ? nullptr : found->get();
}

// Before the list has to grow, destroyed instances are dropped from it.
void ScenePoolBase::PoolingParam::Add(ReusableMono& component) {
    // With room for 8, all 8 used and 3 of them destroyed, this leaves 5 and the next entry needs
    // no new memory.
    if (m_bulletList.size() == m_bulletList.capacity()) std::erase(m_bulletList, nullptr);
    m_bulletList.push_back(&component);
}

// --- Giving back -------------------------------------------------------------------------------------

void ScenePoolBase::Release(ReusableMono* component, bool destroy) {
    if (!component || component->isDestroyed()) return;
    if (destroy) return Destroy(&component->object());
    // Only the pool that made an instance has it in its lists, so that one does the parking.
    if (component->m_Pool && component->m_Pool != this) return component->m_Pool->Release(component);
    component->transform().SetParent(&transform());
    component->transform().SetPosition(parkingPlace);
    // Read before OnRelease sets the flag. An instance that was parked already isn't listed a
    // second time, or else two callers of Take could get the same object.
    const bool wasParked = component->isReleased();
    if (!Guard("pool", [component] { component->OnRelease(); })) return Destroy(&component->object());  // a half-released object might still fly or hit
    PoolingParam* pool = wasParked ? nullptr : m_pooledBulletDic.Find(component->m_PoolKey);
    // Asked again because an override of OnRelease may have brought the object back into use; it
    // must not be listed as parked then.
    if (pool && component->isReleased()) pool->parked.push_back(component);
}

void ScenePoolBase::ReleaseAll(bool destroy) {
    // Walks a copy of each list, because the hooks that Release runs may take new instances and so
    // change the list itself. Parked instances are left alone, even with destroy.
    for (auto& [id, pool] : m_pooledBulletDic)
        for (const Ref<ReusableMono>& component : std::vector(pool.m_bulletList))
            if (component && !component->isReleased()) Release(component.get(), destroy);
}

// --- Making and removing many ------------------------------------------------------------------------

void ScenePoolBase::CreatePool(SceneObject* prefab, int32_t createNum) {
    for (int32_t i = 0; i < createNum; ++i) {
        // Forced, or else each turn would take the instance that the last one parked: a createNum
        // of 3 would make one object instead of three. Instances that exist already aren't
        // counted, so a second call adds as many again.
        ReusableMono* component = Take(prefab, Vector3(0), true);
        if (!component) return;
        Release(component);
    }
}

void ScenePoolBase::RemovePool(SceneObject* prefab) {
    if (PoolingParam* pool = prefab ? m_pooledBulletDic.Find(prefab->id()) : nullptr) pool->Clear();
}

void ScenePoolBase::RemoveAllPool() {
    for (auto& [id, pool] : m_pooledBulletDic) pool.Clear();
}

void ScenePoolBase::PoolingParam::Clear() {
    parked.clear();
    // The member is emptied first, so nothing that runs during the destruction can change the list
    // being walked. The pool's entry in the map stays, ready to be filled again.
    for (const Ref<ReusableMono>& component : std::exchange(m_bulletList, {}))
        if (component) Destroy(&component->object());
}

Routine ScenePoolBase::InitAsync(int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment) {
    return CreatePoolsAsync(m_initializePoolList.list, countPerFrame, progressColl, progressSegment);
}

Routine ScenePoolBase::CreatePoolsAsync(std::vector<PoolableItem> items, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment) {
    const size_t count = items.size();
    const auto create = [this, items = std::move(items)](size_t i) { CreatePool(items[i].m_prefab.get(), items[i].m_initialPoolNum); };
    return Spread(count, create, countPerFrame, progressColl, progressSegment);
}

Routine ScenePoolBase::RemovePoolsAsync(std::vector<Ref<SceneObject>> prefabs, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment) {
    // Read before the list is moved into the lambda.
    const size_t count = prefabs.size();
    // Spread reports only from inside its loop, so with nothing to remove the segment is completed
    // here.
    if (progressColl && count == 0) progressColl->SetProgress(progressSegment, 1);
    return Spread(
        count, [this, prefabs = std::move(prefabs)](size_t i) { RemovePool(prefabs[i].get()); }, countPerFrame, progressColl, progressSegment);
}

Routine ScenePoolBase::Spread(size_t count, std::function<void(size_t)> work, int32_t countPerFrame, IProgressCollection* progressColl, int32_t progressSegment) {
    const Ref<ScenePoolBase> self = this;  // the pool may be destroyed with its scene while this routine waits
    for (size_t done = 0; done < count && self;) {
        Guard("pool", [&] { work(done); });
        // With 4 templates and a countPerFrame of 2 it reports 0.5 and then 1, waiting a frame
        // after each. A countPerFrame of 0 or less works as 1, which also keeps the division
        // valid.
        if (++done % size_t(std::max(countPerFrame, 1))) continue;
        if (progressColl) progressColl->SetProgress(progressSegment, float(done) / float(count));
        co_await NextFrame();
    }
}

void ScenePoolBase::AddToInitializePool(SceneObject* prefab, int32_t initNum) {
    std::vector<PoolableItem>& list = m_initializePoolList.list;
    // A template is listed once, and the number given first stays.
    if (std::any_of(list.begin(), list.end(), [prefab](const PoolableItem& item) { return item.m_prefab == prefab; }))
        return Log::Warning(prefab->name() + " is Already exist, skip add!");
    list.push_back({.m_prefab = prefab, .m_initialPoolNum = initNum});
}

// --- Questions ---------------------------------------------------------------------------------------

int32_t ScenePoolBase::GetActiveObjectCount(const SceneObject* prefab) const {
    const PoolingParam* pool = prefab ? m_pooledBulletDic.Find(prefab->id()) : nullptr;
    return pool ? int32_t(std::count_if(pool->m_bulletList.begin(), pool->m_bulletList.end(), [](const Ref<ReusableMono>& component) { return bool(component); })) : 0;
}

std::vector<ReusableMono*> ScenePoolBase::InUse(const SceneObject* prefab) const {
    std::vector<ReusableMono*> used;
    const PoolingParam* pool = prefab ? m_pooledBulletDic.Find(prefab->id()) : nullptr;
    if (!pool) return used;
    for (const Ref<ReusableMono>& component : pool->m_bulletList)
        if (component && !component->isReleased()) used.push_back(component.get());
    return used;
}

void ScenePoolBase::PrintPoolDataCount() const {
    // Goes by the initialize list, so pools that came about only through Take or CreatePool aren't
    // printed.
    for (const PoolableItem& item : initializeItemList())
        if (item.m_prefab && m_pooledBulletDic.Contains(item.m_prefab->id()))
            Log::Info(Format("Prefab name:{0}, count:{1}", item.m_prefab->name(), GetActiveObjectCount(item.m_prefab.get())));
}

}  // namespace Kestrune::Common
