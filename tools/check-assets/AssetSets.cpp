// What the pools make ahead, and what each bullet, effect and unit brings along. A name that is missing here is a stage that
// starts without it: it would be made in the middle of the fight.
#include <algorithm>

#include "Checks.hpp"
#include "Values.hpp"
#include "engine/assets/Assets.hpp"
#include "engine/core/Type.hpp"
#include "engine/scene/Template.hpp"
#include "foundation/pools/BattleUnitAssetSet.hpp"
#include "foundation/pools/BulletAssetSet.hpp"
#include "foundation/pools/EffectAssetSet.hpp"

namespace Check {

namespace {

// Of one template: they are made within one frame, and a slow phone makes about as many in half of it.
constexpr int64_t mostObjects = 2000;

struct AssetSets {
    Table<BulletAsset> bullets{"BulletAssetSet", "name initialPoolNum usedEffects"};
    Table<EffectAsset> effects{"EffectAssetSet", "name initialPoolNum usedEffects"};
    Table<UnitAsset> units{"UnitAssetSet", "name initialPoolNum propertyIds usedBullets usedEffects"};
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

// --- What a template plays -----------------------------------------------------------------------------

void CollectReferred(const void* value, const Type& type, std::vector<const SceneObject*>& found) {
    switch (type.kind) {
        case Type::Kind::Reference: {
            Tracked* target = type.referred(value);
            if (const auto* component = dynamic_cast<Component*>(target)) found.push_back(&component->object());
            else if (const auto* object = dynamic_cast<SceneObject*>(target)) found.push_back(object);
            break;
        }
        case Type::Kind::List:
        case Type::Kind::Optional:
            for (size_t i = 0; i < type.count(value); ++i) CollectReferred(type.at(const_cast<void*>(value), i), *type.element, found);
            break;
        case Type::Kind::Record:
            for (const Field& field : type.record().all) CollectReferred(field.In(value), *field.type, found);
            break;
        default: break;
    }
}

std::vector<const SceneObject*> ReferredBy(const SceneObject& prefab) {
    std::vector<const SceneObject*> found;
    prefab.Visit(true, [&found](const SceneObject& object) {
        for (const Component* component : object.components())
            for (const Field& field : component->classInfo().record->all) CollectReferred(field.In(component), *field.type, found);
        return false;
    });
    return found;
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
        set.ExpectOfAll(FindByName(set, name) != set.end(), "the template {0}{1} isn't listed", folder, name);
}

}  // namespace

void CheckAssetSets(const Tables& tables) {
    const AssetSets sets;
    CheckSet(sets.bullets, "Bullets/", sets.effects);
    CheckSet(sets.effects, "Effect/", sets.effects);
    CheckSet(sets.units, "Unit/", sets.effects);
    for (const auto& unit : sets.units) {
        for (const std::string& bullet : unit.usedBullets)
            sets.units.Expect(FindByName(sets.bullets, bullet) != sets.bullets.end(), unit, "there is no bullet \"{0}\"", bullet);
        for (const StepIdGroup& step : unit.propertyIds)
            for (const int32_t id : step.entityPropertyIds) sets.units.Expect(tables.entities.Find(id), unit, "there is no entity_property {0}", id);
    }
}

}  // namespace Check
