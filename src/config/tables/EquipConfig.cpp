/*
 * Loads components and places and answers which piece fits where, which weapon parts it drives and
 * which units it brings. Component and place are tied by CompType: a piece leads through its
 * ownerDef to a type, and the type to a place whose canEquipped is equal. FromJson must come
 * before the queries, which scan the dictionaries in their order and take the first match.
 * Pointers returned lead into these tables.
 */
#include "config/tables/EquipConfig.hpp"

#include <algorithm>

#include "engine/core/Find.hpp"

namespace Kestrune::Data {

using EquipData::CompDef;
using EquipData::CompEntity;
using EquipData::CompType;
using EquipData::PlaceDef;
using EquipData::PlaceId;

namespace {

// A piece whose component has left the tables counts as Unknown, and so fits only a place whose
// canEquipped is Unknown too.
CompType TypeOf(const CompEntity& entity) { return entity.ownerDef ? entity.ownerDef->compType : CompType::Unknown; }

}  // namespace

void EquipConfig::FromJson(const TableText& compDefJson, const TableText& placeDefJson, const TableText& battleLevelsJson) {
    ReadRowsById(compDefDic, compDefJson, &CompDef::id);
    ReadRowsById(placeDefDic, placeDefJson, &PlaceDef::id);

    // The level rows name a type, not a component, so they are grouped by type first. Each
    // component then gets its own copy of its type's rows: three MainGun rows end up in every
    // MainGun component. This needs compDefDic to be filled already. A type without rows leaves
    // the component's list as it was read.
    OrderedMap<CompType, std::vector<EquipData::BattleAttrLevel>> levelsOfType;
    for (EquipData::BattleAttrLevel& row : ReadRows<EquipData::BattleAttrLevel>(battleLevelsJson)) levelsOfType[row.equipType].push_back(std::move(row));
    for (auto& [id, def] : compDefDic)
        if (const auto* levels = levelsOfType.Find(def.compType)) def.battleAttrLevels = *levels;
}

// Appends to coll without clearing it, so a caller can gather several types in one list.
void EquipConfig::GetCompDefs(CompType compType, std::vector<const CompDef*>& coll) const {
    for (const auto& [id, def] : compDefDic)
        if (def.compType == compType) coll.push_back(&def);
}

void EquipConfig::GetAllEquipCompIds(std::vector<int32_t>& coll) const {
    for (const auto& [id, def] : compDefDic) coll.push_back(id);
}

const std::vector<std::string>* EquipConfig::GetUnitNames(int32_t compId, int32_t fighterId) const {
    if (const CompDef* def = GetCompDef(compId))
        for (const EquipData::CompUnit& unit : def->unitRes)
            if (unit.fighterId == fighterId) return &unit.unitNames;
    // Reached both for an unknown component and for one that has no entry for this fighter.
    return nullptr;
}

std::vector<std::string> EquipConfig::GetAllUnitNames() const {
    std::vector<std::string> names;
    for (const auto& [id, def] : compDefDic)
        for (const EquipData::CompUnit& unit : def.unitRes)
            for (const std::string& name : unit.unitNames)
                if (!name.empty() && !Contains(names, name)) names.push_back(name);
    // Names stand in the order in which they were first met, without empty ones.
    return names;
}

// If several places take the type, only the first is returned. To test a particular place, use
// GetPlaceCanEquipped.
const PlaceDef* EquipConfig::GetCanEquippedPlace(const CompEntity& entity) const {
    for (const auto& [id, place] : placeDefDic)
        if (place.canEquipped == TypeOf(entity)) return &place;
    return nullptr;
}

bool EquipConfig::GetPlaceCanEquipped(int32_t placeId, const CompEntity& entity) const {
    const PlaceDef* place = GetPlaceDef(placeId);
    return place && place->canEquipped == TypeOf(entity);
}

PlaceId EquipConfig::GetPlaceId(EmittingPartType part, int32_t& affectedPartIndex) const {
    for (const auto& [id, place] : placeDefDic) {
        const auto found = std::find(place.affectedShooters.begin(), place.affectedShooters.end(), part);
        if (found == place.affectedShooters.end()) continue;
        // The position within this place's own list: with affectedShooters {Main, Sub}, the part
        // Sub gives 1.
        affectedPartIndex = int32_t(found - place.affectedShooters.begin());
        return PlaceId(id);
    }
    affectedPartIndex = -1;
    return PlaceId::Unknown;
}

std::vector<EmittingPartType> EquipConfig::GetAffectedEmittingParts(const CompEntity& entity) const {
    // Only the parts of the first fitting place are listed; without such a place the list is
    // empty.
    const PlaceDef* place = GetCanEquippedPlace(entity);
    return place ? place->affectedShooters : std::vector<EmittingPartType>();
}

// The level has to match exactly: one above the last row gives 0, not the last row's rating.
int32_t EquipConfig::GetRatingById(int32_t id, int32_t lv) const {
    if (const CompDef* def = GetCompDef(id))
        for (const AttributeLevel& row : def->attrLevels)
            if (row.levelValue == lv) return row.stage;
    return 0;
}

}  // namespace Kestrune::Data
