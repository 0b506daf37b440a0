#include "Battles.hpp"

#include <cmath>
#include <fstream>
#include <map>
#include <sstream>
#include <stdexcept>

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

    int32_t CountOf(ItemType type) { return items[type]; }

    // Equipment and gems are a boss's, and nobody leaves without them.
    void MoveTo(RmtUserData::BattleSettleStageInfo& result, double collected = 1) {
        result.acquired_exp = int32_t(std::lround(items[ItemType::PlayerExp] * collected));
        for (const auto& [type, count] : items)
            if (type == ItemType::Star || ItemUtil::IsMaterial(type)) result.acquired_items.Set(ItemUtil::TypeToKey(type), int32_t(std::lround(count * collected)));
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

void AddWaves(Loot& loot, const StageData::Template& stage, int32_t count) {
    for (int32_t i = 0; i < count; ++i) loot.AddWave(*Data().stageConfig->GetWaveTemplate(stage.waveId[size_t(i)]));
}

// How much of what a stage has to give is brought home: what was measured against what its tables drop on average.
double CollectedIn(const StageData::Template& stage) {
    static std::map<int32_t, double> shares;
    const auto [share, isNew] = shares.emplace(stage.id, 0);
    if (!isNew) return share->second;
    constexpr int battles = 100;
    double stars = 0;
    for (int i = 0; i < battles; ++i) {
        Loot loot(stage);
        AddWaves(loot, stage, int32_t(stage.waveId.size()));
        stars += loot.CountOf(ItemType::Star);
    }
    return share->second = std::min(1.0, MeasuredOf(stage).stars * battles / stars);
}

std::map<int32_t, Measured> ReadMeasured() {
    constexpr const char* name = "tools/simulate-player/battles.txt";
    std::ifstream file(name);
    std::map<int32_t, Measured> rows;
    std::string line;
    std::getline(file, line);
    for (int32_t id = 0; std::getline(file, line);) {
        Measured row;
        double power, harm, shot;
        if (!(std::istringstream(line) >> id >> power >> row.seconds >> harm >> shot >> row.stars >> row.exp >> row.wins))
            throw std::runtime_error(std::string(name) + ": " + line);
        row.wins /= 100;
        rows[id] = row;
    }
    return rows;
}

}  // namespace

const Measured& MeasuredOf(const StageData::Template& stage) {
    static const std::map<int32_t, Measured> rows = ReadMeasured();
    const auto row = rows.find(stage.id);
    if (row == rows.end()) throw std::runtime_error("stage " + std::to_string(stage.id) + " hasn't been measured");
    return row->second;
}

bool HasPowerFor(const StageData::Template& stage, int64_t combatPower) { return combatPower >= stage.recommendCombatPower; }

RmtUserData::BattleSettleStageInfo Fight(const StageData::Template& stage, int64_t combatPower) {
    const int32_t waves = int32_t(stage.waveId.size());
    const double wins = MeasuredOf(stage).wins;
    RmtUserData::BattleSettleStageInfo result;
    result.stage_id = stage.id;
    result.stage_tmpl = &stage;
    result.is_victory = HasPowerFor(stage, combatPower) && Random::Value() < wins + (1 - wins) * assumed.winsWithARevival;
    result.passed_wave_count = result.is_victory ? waves : int32_t(waves * assumed.wavesWhenLost);
    Loot loot(stage);
    AddWaves(loot, stage, result.passed_wave_count);
    loot.MoveTo(result, CollectedIn(stage));
    IUserDataProxy& player = Data().userDataProxy();
    constexpr int32_t equipGuideStage = 10002, firstMissile = 120;  // the tutorial's present
    if (stage.id == equipGuideStage && !player.IsStageFinished(stage.id))
        result.acquired_equip_comps.push_back(RmtUserData::EquipComp::FromCompEntity(*player.GenerateEquipEntity(firstMissile, 1)));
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
