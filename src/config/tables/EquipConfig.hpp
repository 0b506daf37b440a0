// The equipment's tables: components, places, and the levels inside infinite battles.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/EquipData.hpp"

namespace Kestrune::Data {

class EquipConfig {
public:
    void FromJson(const TableText& compDefJson, const TableText& placeDefJson, const TableText& battleLevelsJson);

    const EquipData::CompDef* GetCompDef(int32_t id) const { return compDefDic.Find(id); }
    void GetCompDefs(EquipData::CompType compType, std::vector<const EquipData::CompDef*>& coll) const;
    void GetAllEquipCompIds(std::vector<int32_t>& coll) const;
    const std::vector<std::string>* GetUnitNames(int32_t compId, int32_t fighterId) const;  // null without any for this fighter
    std::vector<std::string> GetAllUnitNames() const;                                       // each once
    static int32_t GetShooterPartTypesLength() { return emittingPartTypeCount; }

    const EquipData::PlaceDef* GetPlaceDef(int32_t placeId) const { return placeDefDic.Find(placeId); }
    const EquipData::PlaceDef* GetCanEquippedPlace(const EquipData::CompEntity& entity) const;
    bool GetPlaceCanEquipped(int32_t placeId, const EquipData::CompEntity& entity) const;
    // The place that drives a weapon part, and the part's index among those of the place; Unknown and -1 if there is none.
    EquipData::PlaceId GetPlaceId(EmittingPartType part, int32_t& affectedPartIndex) const;
    std::vector<EmittingPartType> GetAffectedEmittingParts(const EquipData::CompEntity& entity) const;

    int32_t GetRatingById(int32_t id, int32_t lv) const;  // 0 without such a level

    OrderedMap<int32_t, EquipData::CompDef> compDefDic;
    OrderedMap<int32_t, EquipData::PlaceDef> placeDefDic;
};

}  // namespace Kestrune::Data
