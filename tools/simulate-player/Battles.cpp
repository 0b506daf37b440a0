#include "Battles.hpp"

#include <cmath>

#include "config/DataManager.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Simulation {

namespace {

const DataManager& Data() { return DataManager::Instance(); }

class Loot {
public:
    explicit Loot(const StageData::Template& stage) : stage(stage) {}

    void AddWave(const StageData::WaveTemplate& wave) {
        for (const int32_t group : wave.waveDropIds) Drop(group);
        for (size_t i = 0; i < wave.landsDropIds.size(); ++i)
            for (int32_t unit = 0; unit < std::min(wave.landsDroptimes[i], assumed.groundUnitsAWave); ++unit) Drop(wave.landsDropIds[i]);
    }

    void MoveTo(RmtUserData::BattleSettleStageInfo& result) {
        result.acquired_exp = items[ItemType::PlayerExp];
        for (const auto& [type, count] : items)
            if (type == ItemType::Star || ItemUtil::IsMaterial(type))
                result.acquired_items.Set(ItemUtil::TypeToKey(type), int32_t(std::lround(count * assumed.collected)));
        result.acquired_equip_comps = std::move(equipment);
        result.acquired_gem_comps = std::move(gems);
    }

    void Drop(int32_t groupId) {
        const ItemDropConfGroup* group = Data().baseConfig->GetItemDropGroup(groupId);
        if (!group || !IsAllowed(groupId) || Random::Value() > group->dropProb) return;
        const ItemDropConf* drop = Data().baseConfig->GetItemDropConf(groupId);
        if (!drop) return;
        ++dropped[groupId];
        const int32_t count = Random::RangeInclusive(drop->countMin, drop->countMax);
        IUserDataProxy& player = Data().userDataProxy();
        if (drop->equipId > 0) {
            const auto piece = player.GenerateEquipEntity(drop->equipId, 1);
            equipment.push_back(RmtUserData::EquipComp::FromCompEntity(*piece));
        } else if (drop->gemId > 0) {
            const GemData::GemDef& def = *Data().gemConfig->GetGemDefById(drop->gemId);
            gems.push_back(RmtUserData::GemComp::FromEntity(*player.GenerateGemEntity(def.type, def.level)));
        } else {
            const ItemDef& item = *Data().GetItemDef(drop->itemId);
            items[item.type] += item.type == ItemType::Star ? count * item.value : count;
        }
    }

private:
    bool IsAllowed(int32_t groupId) {
        for (const DropsumeConf& limit : stage.dropsume)
            if (limit.dropId == groupId) return dropped[groupId] < limit.count;
        return true;
    }

    const StageData::Template& stage;
    OrderedMap<int32_t, int32_t> dropped;  // times a group dropped
    OrderedMap<ItemType, int32_t> items;
    std::vector<RmtUserData::EquipComp> equipment;
    std::vector<RmtUserData::GemComp> gems;
};

}  // namespace

bool CanWin(const StageData::Template& stage, int64_t combatPower) { return double(combatPower) >= double(stage.recommendCombatPower) * assumed.powerToWin; }

RmtUserData::BattleSettleStageInfo Fight(const StageData::Template& stage, int64_t combatPower) {
    const int32_t waves = int32_t(stage.waveId.size());
    RmtUserData::BattleSettleStageInfo result;
    result.stage_id = stage.id;
    result.stage_tmpl = &stage;
    result.is_victory = CanWin(stage, combatPower);
    result.passed_wave_count = result.is_victory ? waves : int32_t(waves * assumed.wavesWhenLost);
    Loot loot(stage);
    for (int32_t i = 0; i < result.passed_wave_count; ++i) loot.AddWave(*Data().stageConfig->GetWaveTemplate(stage.waveId[size_t(i)]));
    loot.MoveTo(result);
    return result;
}

RmtUserData::BattleSettleStageInfo Sweep(const StageData::Template& stage) {
    RmtUserData::BattleSettleStageInfo result;
    Loot loot(stage);
    for (const int32_t group : stage.sweepReward) loot.Drop(group);
    loot.MoveTo(result);
    return result;
}

OrderedMap<int32_t, int32_t> EnemiesOf(const StageData::Template& stage) {
    OrderedMap<int32_t, int32_t> counts;
    for (const int32_t id : stage.waveId)
        for (const StageData::BatchTrigger& trigger : Data().stageConfig->GetWaveTemplate(id)->batchTrigger) {
            if (trigger.weightGroup != 1) continue;  // the wave's other variants
            for (const int32_t batch : trigger.batchIDs) {
                const StageData::Batch& squad = *Data().stageConfig->GetBatchTemplate(batch);
                counts[squad.unitType] += squad.unitCount;
            }
        }
    std::vector<const StageData::LandBatchTrigger*> ground;
    Data().stageConfig->GetLandBatchTriggers(stage.id, ground);
    OrderedMap<int32_t, int32_t> kinds;
    for (const auto* trigger : ground) kinds[trigger->batchIDs.at(0)] = 0;
    for (const auto& [unit, count] : kinds) counts[unit] += int32_t(stage.waveId.size()) * assumed.groundUnitsAWave / int32_t(kinds.size());
    return counts;
}

}  // namespace Simulation
