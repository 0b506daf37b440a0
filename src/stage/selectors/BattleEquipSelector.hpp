// The equipment of an infinite stage: what its entry and its shop offer, and what the fighter carries of it. It stands in for the
// player's own equipment until the run ends. The battle model owns it and passes on what screens ask.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "config/tables/BattleSkillData.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/StageData.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::Data {

class BattleConfig;
class EquipConfig;

class BattleEquipSelector {
public:
    using CompEntity = EquipData::CompEntity;
    using CompEntities = EquipData::CompEntities;
    using CompType = EquipData::CompType;
    using PlaceId = EquipData::PlaceId;
    using Places = OrderedMap<PlaceId, int32_t>;  // the id of the piece there

    explicit BattleEquipSelector(const StageData::InfiniteTemplate& infStageTmpl);
    // Goes on with the pieces of a snapshot.
    BattleEquipSelector(const StageData::InfiniteTemplate& infStageTmpl, const CompEntities& initEntryEquips, const CompEntities& initEquips, const Places& initPlaceDic);

    // --- Offers leave out pieces whose component is in use. A piece whose type is in use would replace the one there
    void SelectEntryEquipEntities(CompEntities& coll);
    void SelectEquipEntities(CompEntities& coll);
    const std::vector<ItemBundle>* GetEquipReselectCost(int32_t reselectCount) const;  // null: free
    int32_t GetEquipReselectMaxCount() const { return int32_t(equipPool.reselectConf.size()); }

    void UseEquipEntity(const std::shared_ptr<CompEntity>& equipEntity);
    void UpgradeEquipEntity(const CompEntity& equipEntity);  // upgrades all pieces of its type

    // --- What is in use
    std::shared_ptr<CompEntity> GetUsedEquipEntity(PlaceId placeId) const { return equipPlaceDic.At(placeId); }  // null: nothing
    void GetUsedEquipEntities(CompEntities& coll) const;
    void GetUsedEquipEntities(Places& coll) const;
    void GetUpgradeableEquipEntities(CompEntities& coll) const { GetUsedEquipEntities(coll); }
    void GetUsedEquipCompIds(std::vector<int32_t>& coll, OrderedMap<EmittingPartType, int32_t>* collDic) const;

    // --- What it gives the fighter
    void GetUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const;
    void AddToAttributeWithEquip(PlaceId placeId, BattleAttribute& attr) const;
    void AddToShooterBuffWithEquip(EmittingPartType partType, ShooterBuff& buff) const;

    // --- The pieces
    const CompEntities& GetEntryEquipEnumerable() const { return entryEquipEntities; }
    const CompEntities& GetEquipEnumerable() const { return equipEntities; }
    void GetEquipEntitiesByType(CompType equipType, CompEntities& coll) const;

private:
    using ConfItems = std::vector<BattleEquipData::ConfItem>;

    static const EquipConfig& equipConfig();
    ConfItems RowsOf(int32_t group) const;
    CompEntities NewPool(const ConfItems& rows);
    CompEntities RestoredPool(const CompEntities& saved, const ConfItems& rows) const;
    std::shared_ptr<CompEntity> GenerateEquipEntity(int32_t equipId, int32_t equipLv);
    std::shared_ptr<CompEntity> GetEquipEntity(int32_t entityId) const;
    void InternalSelectEquipEntities(CompEntities selectable, int32_t count, CompEntities& coll);
    bool IsTypeInUse(CompType type) const;
    void SetSameTypeFlagOfOwnedEquips(const CompEntity& equipEntity);

    const StageData::InfiniteTemplate& infStageTmpl;
    const BattleEquipData::EquipPool& equipPool;
    CompEntities entryEquipEntities, equipEntities;
    CompEntities selectedEntities;                                   // the last offer
    OrderedMap<PlaceId, std::shared_ptr<CompEntity>> equipPlaceDic;  // every place; null: empty
    int32_t lastEquipEntityId = -1;                                  // the ids count down, so that none is an id of the player's own equipment
};

}  // namespace Kestrune::Data
