// Writes the asset sets from the templates themselves: what pools make ahead, and what each bullet, effect and unit brings along.
#include <algorithm>
#include <cstdio>

#include "Table.hpp"
#include "battle/bullets/BattleBullet.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/graphics/TrailRenderer.hpp"
#include "engine/templates/Template.hpp"
#include "foundation/pools/BattleUnitAssetSet.hpp"
#include "foundation/pools/BulletAssetSet.hpp"
#include "foundation/pools/EffectAssetSet.hpp"
#include "tools/check-assets/References.hpp"

namespace {

using namespace Kestrune;
using namespace Kestrune::BattleCore;
using namespace Kestrune::Obj;

// A few of each are there before the fight; pools make more when they are needed.
constexpr int32_t fewBullets = 24, manyBullets = 80, fewEffects = 4, manyEffects = 16, fewUnits = 1, manyUnits = 6;

void AddOnce(std::vector<std::string>& names, const std::string& name) {
    if (std::find(names.begin(), names.end(), name) == names.end()) names.push_back(name);
}

std::vector<std::string> EffectsOf(const SceneObject& prefab) {
    std::vector<std::string> names;
    for (const SceneObject* referred : Check::ReferredBy(prefab))
        if (Template::Find("Effect/" + referred->name()) == referred) AddOnce(names, referred->name());
    return names;
}

template <class Asset, class Fill>
void Write(const std::string& set, const std::string& folder, Fill&& fill) {
    std::vector<Asset> assets;
    for (const std::string& name : Assets::List("prefabs/" + folder, ".jsonc")) {
        const SceneObject* prefab = Template::Find(folder + name);
        if (!prefab) continue;
        Asset& asset = assets.emplace_back();
        asset.name = name;
        asset.usedEffects = EffectsOf(*prefab);
        fill(asset, *prefab);
    }
    Tables::Save(set, assets);
}

void FillUnit(UnitAsset& asset, const SceneObject& prefab) {
    const auto* unit = prefab.Get<BattleUnit>();
    if (!unit) throw std::runtime_error(asset.name + " is no unit");
    asset.initialPoolNum = unit->isPlayer() || unit->m_UnitSteps.size() > 1 || unit->m_UnitSteps.front().m_Entities.size() > 1 ? fewUnits : manyUnits;
    for (const BattleUnitBase::UnitStep& step : unit->m_UnitSteps) {
        StepIdGroup& ids = asset.propertyIds.emplace_back();
        for (const Ref<BattleEntityBase>& entity : step.m_Entities) ids.entityPropertyIds.push_back(entity->m_PropertyId);
    }
    for (const EmittingSystem* system : prefab.AllBelow<EmittingSystem>(true)) {
        if (!system->m_preset) continue;
        std::vector<std::string> bullets, effects;
        system->m_preset->GetUsedBulletPrefabs(bullets);
        system->m_preset->GetUsedEffectPrefabs(effects);
        for (const std::string& bullet : bullets) AddOnce(asset.usedBullets, bullet);
        for (const std::string& effect : effects) AddOnce(asset.usedEffects, effect);
    }
}

}  // namespace

int main() {
    try {
        Write<BulletAsset>("BulletAssetSet", "Bullets/", [](BulletAsset& asset, const SceneObject& prefab) {
            asset.initialPoolNum = prefab.Get<TrailRenderer>() || prefab.Get<BattleBullet>()->isBlastBullet() ? fewBullets : manyBullets;
        });
        Write<EffectAsset>("EffectAssetSet", "Effect/",
                           [](EffectAsset& asset, const SceneObject&) { asset.initialPoolNum = asset.name.ends_with("Hit") ? manyEffects : fewEffects; });
        Write<UnitAsset>("UnitAssetSet", "Unit/", FillUnit);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "make-asset-sets: %s\n", error.what());
        return 1;
    }
}
