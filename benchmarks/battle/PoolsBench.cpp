// What the game's own asset sets make ahead, and clear again. All of it together costs less than a frame, so no step of a
// loading screen can make it stutter.
#include "../Bench.hpp"
#include "battle/bullets/BulletPool.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "battle/units/EffectPool.hpp"
#include "engine/core/Time.hpp"

using namespace Kestrune;

namespace {

void Finish(Routine routine) {
    for (const RoutineRef running = Scheduler::Start(std::move(routine)); running; Scheduler::StepFrame()) Time::Advance(1.0 / 60);
}

template <class Pool, class Asset>
void MakeAndRemove(benchmark::State& state, const std::vector<Asset>& assets) {
    std::vector<std::string> names;
    for (const Asset& asset : assets) names.push_back(asset.name);
    Pool& pool = *Pool::instance();
    pool.RegisterPrefabs(names);
    while (state.KeepRunning()) {
        Finish(pool.CreateObjectsPool(names, nullptr, 0));
        Finish(pool.RemoveObjectsPool(names, nullptr, 0));
        FreeDestroyed();
    }
    Scene::UnloadAll();
    ForgetSingletons();
}

}  // namespace

FIGURE("make all bullets that the pools hold ahead, and remove them", 8) {
    const auto set = BulletAssetSet::Load("BattleAssetSet/BulletAssetSet");
    BulletPool::instance()->InitAssetSet(set);
    MakeAndRemove<BulletPool>(state, set->bulletAssets());
}

FIGURE("the same with all effects", 2) {
    const auto set = EffectAssetSet::Load("BattleAssetSet/EffectAssetSet");
    EffectPool::instance()->InitAssetSet(set);
    MakeAndRemove<EffectPool>(state, set->effectAssets());
}

FIGURE("the same with all units", 8) {
    const auto set = BattleUnitAssetSet::Load("BattleAssetSet/UnitAssetSet");
    BattleUnitPool::instance()->InitAssetSet(set);
    MakeAndRemove<BattleUnitPool>(state, set->unitAssets());
}
