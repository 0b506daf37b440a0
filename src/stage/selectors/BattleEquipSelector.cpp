/*
 * Deals out equipment for an infinite stage: it fills two pools of pieces from the stage's tables,
 * draws weighted offers from them, and keeps one slot per place for what is worn. An offer holds
 * the pool's own objects, and so does a place once an offered piece is put there, so a changed
 * flag or level shows everywhere. The remaining methods turn the places into component ids,
 * emitting presets and buffs. The stage template is held by reference and must outlive the
 * selector.
 */
#include "stage/selectors/BattleEquipSelector.hpp"

#include "config/DataManager.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "engine/core/Find.hpp"
#include "foundation/helpers/MathUtil.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace Kestrune::Data {

using EquipData::CompEntity;

namespace {

// The constructor fills the places from 0 up to this count, so UltimateSkill has to stay the last
// PlaceId; one after it would get no null entry.
constexpr int32_t placeCount = int32_t(EquipData::PlaceId::UltimateSkill) + 1;

float Enhancement() { return DataManager::Instance().userDataProxy().GetEquipEnhancedValueWithTalent(); }

}  // namespace

const EquipConfig& BattleEquipSelector::equipConfig() { return *DataManager::Instance().equipConfig; }

// --- The pools -----------------------------------------------------------------------------------------

BattleEquipSelector::BattleEquipSelector(const StageData::InfiniteTemplate& infStageTmpl)
    : infStageTmpl(infStageTmpl), equipPool(*DataManager::Instance().battleConfig->GetEquipPool(infStageTmpl.equipPool)) {
    for (int32_t place = 0; place < placeCount; ++place) equipPlaceDic[PlaceId(place)] = nullptr;
    entryEquipEntities = NewPool(RowsOf(equipPool.entryGroup));
    equipEntities = NewPool(RowsOf(equipPool.normalGroup));
}

BattleEquipSelector::BattleEquipSelector(const StageData::InfiniteTemplate& infStageTmpl, const CompEntities& initEntryEquips, const CompEntities& initEquips,
                                         const Places& initPlaceDic)
    : BattleEquipSelector(infStageTmpl) {
    // The delegated constructor has filled fresh pools and emptied the places. Both pools must be
    // replaced before the loop below, which looks up each saved id in them; an id found in neither
    // leaves its place empty.
    entryEquipEntities = RestoredPool(initEntryEquips, RowsOf(equipPool.entryGroup));
    equipEntities = RestoredPool(initEquips, RowsOf(equipPool.normalGroup));
    for (const auto& [place, entityId] : initPlaceDic) equipPlaceDic[place] = GetEquipEntity(entityId);
}

BattleEquipSelector::ConfItems BattleEquipSelector::RowsOf(int32_t group) const {
    ConfItems rows;
    DataManager::Instance().battleConfig->GetEquipConfItems(equipPool.id, group, rows);
    return rows;
}

BattleEquipSelector::CompEntities BattleEquipSelector::NewPool(const ConfItems& rows) {
    CompEntities pool;
    for (const BattleEquipData::ConfItem& row : rows) {
        pool.push_back(GenerateEquipEntity(row.equipId, row.equipLv));
        pool.back()->weight = row.weight;
        pool.back()->battleCostItems = row.costItems;
    }
    return pool;
}

std::shared_ptr<CompEntity> BattleEquipSelector::GenerateEquipEntity(int32_t equipId, int32_t equipLv) {
    auto entity = std::make_shared<CompEntity>();
    // The first piece gets -1. The entry pool is built first, so with three entry rows it takes -1
    // to -3 and the shop's pieces begin at -4.
    entity->id = lastEquipEntityId--;
    entity->compId = equipId;
    entity->level = equipLv;
    entity->battleLevel = 1;
    EquipExtension::SetCompDef(*entity, equipConfig());
    return entity;
}

// Makes copies, as the snapshot may be written anew while the run goes on. A piece that is no longer in the table isn't offered.
BattleEquipSelector::CompEntities BattleEquipSelector::RestoredPool(const CompEntities& saved, const ConfItems& rows) const {
    CompEntities pool;
    for (const std::shared_ptr<CompEntity>& piece : saved) {
        const auto entity = pool.emplace_back(std::make_shared<CompEntity>(*piece));
        EquipExtension::SetCompDef(*entity, equipConfig());
        entity->battleLevel = EquipExtension::RawLevelToBattleLevel(*entity);
        const auto row = std::find_if(rows.begin(), rows.end(), [&](const BattleEquipData::ConfItem& item) { return item.equipId == entity->compId; });
        // The piece stays in the pool even so, and a place that held it can still be restored.
        if (row == rows.end()) continue;
        entity->weight = row->weight;
        entity->battleCostItems = row->costItems;
    }
    return pool;
}

std::shared_ptr<CompEntity> BattleEquipSelector::GetEquipEntity(int32_t entityId) const {
    for (const CompEntities* pool : {&entryEquipEntities, &equipEntities})
        for (const std::shared_ptr<CompEntity>& entity : *pool)
            if (entity->id == entityId) return entity;
    return nullptr;
}

void BattleEquipSelector::GetEquipEntitiesByType(CompType equipType, CompEntities& coll) const {
    for (const CompEntities* pool : {&entryEquipEntities, &equipEntities})
        for (const std::shared_ptr<CompEntity>& entity : *pool)
            if (EquipExtension::GetEquipType(*entity) == equipType) coll.push_back(entity);
}

// --- Offers --------------------------------------------------------------------------------------------

void BattleEquipSelector::SelectEntryEquipEntities(CompEntities& coll) { InternalSelectEquipEntities(entryEquipEntities, infStageTmpl.entryEquipMaxCount, coll); }
void BattleEquipSelector::SelectEquipEntities(CompEntities& coll) { InternalSelectEquipEntities(equipEntities, infStageTmpl.equipMaxCount, coll); }

// selectable is taken by value, so erasing from it leaves the pool whole, while its pointers still
// lead to the pool's pieces. coll is added to, not cleared.
void BattleEquipSelector::InternalSelectEquipEntities(CompEntities selectable, int32_t count, CompEntities& coll) {
    std::vector<int32_t> usedIds;
    GetUsedEquipCompIds(usedIds, nullptr);
    std::erase_if(selectable,
                  [&usedIds](const std::shared_ptr<CompEntity>& entity) { return Contains(usedIds, entity->compId); });
    selectedEntities.clear();
    for (; count > 0; --count) {
        const int32_t drawn = MathUtil::RandomWithWeight(selectable);
        if (drawn < 0) return;
        const std::shared_ptr<CompEntity> entity = selectable[size_t(drawn)];
        // Assigned rather than or-ed, which wipes marks of earlier offers, such as isBought on a
        // piece replaced since. Pieces in use keep theirs, as their components were filtered out
        // above.
        entity->flag = IsTypeInUse(EquipExtension::GetEquipType(*entity)) ? CompEntity::hasSameEquip : 0;
        coll.push_back(entity);
        selectedEntities.push_back(entity);
        selectable.erase(selectable.begin() + drawn);
    }
}

bool BattleEquipSelector::IsTypeInUse(CompType type) const {
    return std::any_of(equipPlaceDic.begin(), equipPlaceDic.end(),
                       [type](const auto& place) { return place.second && EquipExtension::GetEquipType(*place.second) == type; });
}

const std::vector<ItemBundle>* BattleEquipSelector::GetEquipReselectCost(int32_t reselectCount) const {
    // Count 1 is the first row. For 0 the subtraction wraps round to the largest size_t, so the
    // test below gives null, just as for a count past the last row.
    const size_t row = size_t(reselectCount) - 1;
    return row < equipPool.reselectConf.size() ? &equipPool.reselectConf[row].costItems : nullptr;
}

// --- What the player does with the pieces ----------------------------------------------------------------

void BattleEquipSelector::UseEquipEntity(const std::shared_ptr<CompEntity>& equipEntity) {
    const EquipData::PlaceDef* place = equipConfig().GetCanEquippedPlace(*equipEntity);
    if (!place) return;
    // The piece that was here goes out of use but stays in its pool, so its component can come up
    // in later offers.
    equipPlaceDic[PlaceId(place->id)] = equipEntity;
    equipEntity->flag |= CompEntity::isBought;
    SetSameTypeFlagOfOwnedEquips(*equipEntity);
}

// The flag was worked out when the offer was drawn, so the pieces on show need it set once their
// type comes into use. The piece just taken gets it too if it is in that offer.
void BattleEquipSelector::SetSameTypeFlagOfOwnedEquips(const CompEntity& equipEntity) {
    for (const std::shared_ptr<CompEntity>& entity : selectedEntities)
        if (EquipExtension::GetEquipType(*entity) == EquipExtension::GetEquipType(equipEntity)) entity->flag |= CompEntity::hasSameEquip;
}

// A piece at its last level stays there.
void BattleEquipSelector::UpgradeEquipEntity(const CompEntity& equipEntity) {
    CompEntities sameType;
    GetEquipEntitiesByType(EquipExtension::GetEquipType(equipEntity), sameType);
    // Both pools were searched, so pieces not yet bought rise as well, and a worn piece rises
    // because its place points to the same object.
    for (const std::shared_ptr<CompEntity>& entity : sameType) {
        // Raised first, because the row is looked up from the piece itself. At battle level 4 with
        // no row for 5, it drops back to 4 and level keeps its value.
        ++entity->battleLevel;
        if (const EquipData::BattleAttrLevel* row = EquipExtension::GetBattleAttrLevel(*entity)) entity->level = row->rawLevelValue;
        else --entity->battleLevel;
    }
}

// --- What is in use --------------------------------------------------------------------------------------

void BattleEquipSelector::GetUsedEquipEntities(CompEntities& coll) const {
    for (const auto& [place, entity] : equipPlaceDic)
        if (entity) coll.push_back(entity);
}

void BattleEquipSelector::GetUsedEquipEntities(Places& coll) const {
    for (const auto& [place, entity] : equipPlaceDic)
        if (entity) coll[place] = entity->id;
}

// collDic may be null when only the ids are wanted. If two places affect the same shooter, the one
// visited later wins.
void BattleEquipSelector::GetUsedEquipCompIds(std::vector<int32_t>& coll, OrderedMap<EmittingPartType, int32_t>* collDic) const {
    for (const auto& [place, entity] : equipPlaceDic) {
        if (!entity) continue;
        coll.push_back(entity->compId);
        const EquipData::PlaceDef* def = equipConfig().GetPlaceDef(int32_t(place));
        if (!collDic || !def) continue;
        for (const EmittingPartType part : def->affectedShooters) (*collDic)[part] = entity->compId;
    }
}

void BattleEquipSelector::GetUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const {
    // Parts that no worn piece serves end up with an empty string instead of what coll held
    // before.
    for (int32_t part = 0; part < emittingPartTypeCount; ++part) coll[EmittingPartType(part)].clear();
    for (const auto& [place, entity] : equipPlaceDic) {
        const EquipData::PlaceDef* def = equipConfig().GetPlaceDef(int32_t(place));
        if (!entity || !entity->ownerDef || !def) continue;
        const std::vector<std::string>& presets = entity->ownerDef->defaultEmittingPresets;
        // Presets and shooters are paired by position, up to the end of the shorter list: three
        // presets and two shooters fill two parts.
        for (size_t i = 0; i < std::min(presets.size(), def->affectedShooters.size()); ++i) coll[def->affectedShooters[i]] = presets[i];
    }
}

void BattleEquipSelector::AddToAttributeWithEquip(PlaceId placeId, BattleAttribute& attr) const {
    if (const auto entity = GetUsedEquipEntity(placeId)) EquipExtension::AddToAttribute(*entity, Enhancement(), attr);
}

void BattleEquipSelector::AddToShooterBuffWithEquip(EmittingPartType partType, ShooterBuff& buff) const {
    int32_t index;
    if (const auto entity = GetUsedEquipEntity(equipConfig().GetPlaceId(partType, index))) EquipExtension::AddToShooterBuff(*entity, Enhancement(), buff);
}

}  // namespace Kestrune::Data
