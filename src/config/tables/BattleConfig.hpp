// The battle tables: skill cards with their decks and prices, assistants, ultimate skills, equipment of infinite stages.
// "The first" of a kind is always the first in the table's order.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "config/language/TableText.hpp"
#include "config/tables/AssistSkillConfig.hpp"
#include "config/tables/BattleSkillData.hpp"

namespace Kestrune::Data {

class BattleConfig {
public:
    using ConfItems = std::vector<BattleSkillData::ConfItem>;

    void SkillConfFromJson(const TableText& skillDefJson, const TableText& poolJson, const TableText& costJson, const TableText& assistJson);
    void UltimateSkillFromJson(const TableText& skillJson);
    void EquipConfFromJson(const TableText& equipPoolJson, const TableText& equipUpdPoolJson);
    void SkillPool2FromJson(const TableText& poolJson);

    // --- Skills
    bool ContainsSkillId(int32_t id) const { return skillDefDic.Contains(id); }
    int32_t ConvertSkillIdFromCmpt(int32_t skillId) const;  // the skill that has replaced an earlier id; -1 if none has
    const BattleSkillDef* GetFirstSkillDefByKind(int32_t kindId) const;
    int32_t SkillKindOf(int32_t skillId) const;  // -1 without such a skill
    void GetSkillDefByKind(int32_t kindId, std::vector<const BattleSkillDef*>& coll) const;
    // The kind's skills in the used sets, or if there are none, its skills without a set.
    void GetSkillDefByKind(int32_t kindId, std::span<const int32_t> usedSetIds, std::vector<const BattleSkillDef*>& coll) const;
    void GetSkillDefsByGroup(int32_t skillGroup, std::vector<const BattleSkillDef*>& coll) const;
    // useCount: uses so far plus 1; the last price holds from there on. Null if the kind has no price.
    const std::vector<ItemBundle>* GetSkillCost(int32_t skillKindId, int32_t useCount) const;
    const UltimateSkillDef* GetUltimateSkill(UltimateSkillId id) const { return ultimateSkillDic.Find(id); }

    // --- Decks. Pools are looked up by id; unless said otherwise an unknown one adds nothing.
    const BattleSkillData::StagePool* GetSkillPool(int32_t poolId) const;  // throws without it
    void GetSkillConfItems(const ConfItems& cardConf, std::span<const int32_t> equipPartIds, int32_t group, int32_t fighterId, ConfItems& coll) const;
    void GetSkillConfItems(const ConfItems& cardConf, std::span<const int32_t> equipPartIds, int32_t fighterId, ConfItems& coll) const;
    void GetSkillConfItems(int32_t poolId, ConfItems& coll) const;
    void GetSkillConfItems(int32_t poolId, std::span<const int32_t> equipPartIds, ConfItems& coll) const;
    void GetSkillConfItems(int32_t poolId, int32_t group, ConfItems& coll) const;
    void GetSkillConfItems2(int32_t poolId, std::span<const int32_t> equipPartIds, int32_t fighterId, ConfItems& coll) const;
    void GetSkillConfItemsAfterAd2(int32_t poolId, std::span<const int32_t> equipPartIds, int32_t fighterId, ConfItems& coll) const;
    void GetWaveSkillRestraint(int32_t poolId, int32_t battleLevel, std::span<const int32_t> equipPartIds, std::vector<int32_t>& coll) const;
    void GetWaveSkillRestraint2(int32_t poolId, int32_t battleLevel, std::span<const int32_t> equipPartIds, std::vector<int32_t>& coll) const;
    void GetSkillRestraint(std::span<const BattleSkillData::WaveRestraint> restraints, int32_t battleLevel, std::span<const int32_t> equipPartIds,
                           std::vector<int32_t>& coll) const;

    // --- Equipment of infinite stages
    const BattleEquipData::EquipPool* GetEquipPool(int32_t poolId) const;           // throws without it
    const BattleEquipUpdData::EquipUpdPool* GetEquipUpdPool(int32_t poolId) const;  // throws without it
    void GetEquipConfItems(int32_t poolId, int32_t group, std::vector<BattleEquipData::ConfItem>& coll) const;
    void GetEquipUpdConfItems(int32_t poolId, int32_t group, std::vector<BattleEquipUpdData::ConfItem>& coll) const;

    // --- Assistants. Null if there is none, or if it is of another kind than T.
    template <class T>
    const T* GetAssistSkillConfig(int32_t id) const {
        const auto* config = assistConfigDic.Find(id);
        return config ? dynamic_cast<const T*>(config->get()) : nullptr;
    }

    OrderedMap<int32_t, BattleSkillDef> skillDefDic;
    OrderedMap<int32_t, BattleSkillData::StagePool> skillPoolDic;
    OrderedMap<int32_t, std::vector<BattleSkillData::SkillCostItem>> skillCostDic;  // by kind
    OrderedMap<int32_t, std::shared_ptr<const AssistSkillConfig>> assistConfigDic;
    OrderedMap<UltimateSkillId, UltimateSkillDef> ultimateSkillDic;
    OrderedMap<int32_t, BattleEquipData::EquipPool> equipPoolDic;
    OrderedMap<int32_t, BattleEquipUpdData::EquipUpdPool> equipUpdPoolDic;
    OrderedMap<int32_t, BattleSkillData::StagePool2> skillPoolDic2;
};

}  // namespace Kestrune::Data
