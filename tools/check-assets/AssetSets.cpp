// What the pools make ahead, and what each bullet, effect and unit brings along. A name that is missing here is a stage that
// starts without it: it would be made in the middle of the fight.
#include <algorithm>
#include <set>

#include "Checks.hpp"
#include "References.hpp"
#include "Values.hpp"
#include "battle/parts/BattleEntityBase.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/templates/Template.hpp"
#include "foundation/pools/BattleUnitAssetSet.hpp"
#include "foundation/pools/BulletAssetSet.hpp"
#include "foundation/pools/EffectAssetSet.hpp"

namespace Check {

namespace {

// The most objects for one template: they are made within one frame, and a slow phone makes about as many in half a frame.
constexpr int64_t mostObjects = 2000;

struct AssetSets {
    Table<BulletAsset> bullets{"BulletAssetSet", "name initialPoolNum"};
    Table<EffectAsset> effects{"EffectAssetSet", "name initialPoolNum"};
    Table<UnitAsset> units{"UnitAssetSet", "name initialPoolNum propertyIds"};
};

template <class Set>
auto FindByName(const Set& set, std::string_view name) {
    return std::find_if(set.begin(), set.end(), [name](const auto& row) { return row.name == name; });
}

int64_t CountObjects(const SceneObject& object) {
    int64_t count = 0;
    object.Visit(true, [&count](const SceneObject&) { return ++count == 0; });
    return count;
}

// ---------------------------------------------------------------------------------------------------------

template <class Row>
void CheckSet(const Table<Row>& set, const std::string& folder, const Table<EffectAsset>& effects) {
    for (const auto& row : set) {
        set.Expect(&*FindByName(set, row.name) == &row, row, "\"{0}\" is there already", row.name);
        for (const std::string& effect : row.usedEffects) set.Expect(FindByName(effects, effect) != effects.end(), row, "there is no effect \"{0}\"", effect);
        const SceneObject* prefab = Template::Find(folder + row.name);
        set.Expect(prefab, row, "there is no template {0}{1}", folder, row.name);
        if (!prefab) continue;
        set.Expect(row.initialPoolNum >= 0 && row.initialPoolNum * CountObjects(*prefab) <= mostObjects, row, "{0} of {1} can't be made within a frame",
                   row.initialPoolNum, row.name);
        const std::vector<const SceneObject*> referred = ReferredBy(*prefab);
        for (const auto& effect : effects)
            if (Contains(referred, Template::Find("Effect/" + effect.name)))
                set.Expect(Contains(row.usedEffects, effect.name), row, "{0} plays {1}, which usedEffects lacks", row.name, effect.name);
    }
    for (const std::string& name : Assets::List("prefabs/" + folder, ".jsonc"))
        set.ExpectOfAll(FindByName(set, name) != set.end(), "the template {0}{1} isn't listed: run tools/make-tables", folder, name);
}

}  // namespace

void CheckAssetSets(const Tables& tables) {
    const AssetSets sets;
    CheckSet(sets.bullets, "Bullets/", sets.effects);
    CheckSet(sets.effects, "Effect/", sets.effects);
    CheckSet(sets.units, "Unit/", sets.effects);
    std::set<int32_t> kinds;
    for (const auto& unit : sets.units) {
        if (const SceneObject* prefab = Template::Find("Unit/" + unit.name))
            for (const BattleEntityBase* part : prefab->AllBelow<BattleEntityBase>(true)) kinds.insert(part->m_PropertyId);
        for (const std::string& bullet : unit.usedBullets)
            sets.units.Expect(FindByName(sets.bullets, bullet) != sets.bullets.end(), unit, "there is no bullet \"{0}\"", bullet);
        for (const StepIdGroup& step : unit.propertyIds)
            for (const int32_t id : step.entityPropertyIds)
                sets.units.Expect(tables.entities.Find(id), unit, "there is no entity_property {0}: a row in tools/tables/Enemies.cpp makes one", id);
    }
    for (const auto& entity : tables.entities) tables.entities.Expect(kinds.contains(entity.id), entity, "no unit's template has the kind {0}", entity.id);
}

}  // namespace Check
