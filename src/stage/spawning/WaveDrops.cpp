#include "stage/spawning/WaveDrops.hpp"

#include "battle/units/BattleUnitPool.hpp"
#include "config/DataManager.hpp"
#include "config/tables/BattleUnitConfig.hpp"
#include "foundation/helpers/MathUtil.hpp"

namespace Kestrune {

// --- Drop groups -----------------------------------------------------------------------------------------

const ItemDropConfGroup* WaveDrops::FindGroup(int32_t groupId) {
    const ItemDropConfGroup* group = DataManager::Instance().baseConfig->itemDropGroupDic.Find(groupId);
    if (!group) Log::Error(Format("<color=red>Can not find ItemDropGroup, ItemDropGroup id: {0}</color>", groupId));
    return group;
}

const ItemDropConf* WaveDrops::DrawDrop(int32_t groupId) {
    const ItemDropConf* drop = DataManager::Instance().baseConfig->GetItemDropConf(groupId);
    if (!drop) Log::Error(Format("<color=red>Can not find ItemDropDef, group id: {0}</color>", groupId));
    return drop;
}

bool WaveDrops::Happens(const ItemDropConfGroup& group) { return group.dropProb >= 1 || (group.dropProb > 0 && Random::Value() <= group.dropProb); }

bool WaveDrops::Happens(const ItemDropConfGroup& group, BattleData& battleData) {
    if (group.dropProb >= 1) return true;
    if (!Happens(group) || !battleData.IsCanDropItem(group.id)) return false;
    battleData.AddDropItemCount(group.id, 1);
    return true;
}

void WaveDrops::Collect(const std::vector<int32_t>& groupIds, BattleData& battleData) {
    for (const int32_t groupId : groupIds) {
        const ItemDropConfGroup* group = FindGroup(groupId);
        const ItemDropConf* drop = group ? DrawDrop(groupId) : nullptr;
        if (!drop || !Happens(*group)) continue;
        const int32_t count = Random::RangeInclusive(drop->countMin, drop->countMax);
        if (drop->equipId > 0) {
            battleData.AddEquip(drop->equipId, count);
            Log::Info(Format("battleData equipId:{0}, count:{1}", drop->equipId, count));
        } else if (drop->gemId > 0) {
            battleData.AddGem(drop->gemId, count);
            Log::Info(Format("battleData gemId:{0}, count:{1}", drop->gemId, count));
        } else {
            battleData.AddItem(drop->itemId, count);
            Log::Info(Format("battleData itemId:{0}, count:{1}", drop->itemId, count));
        }
    }
}

// --- The air -------------------------------------------------------------------------------------------

void WaveDrops::Clear() {
    parts.clear();
    waveDropWeight.clear();
    waveItemDropDic.Clear();
    currWaveLandDropTimes.clear();
}

void WaveDrops::Commit(const StageData::WaveTemplate& wave, const std::vector<StageData::Batch>& waveBatchs, BattleData& battleData) {
    Clear();
    if (wave.landsDropIds.size() != wave.landsDroptimes.size())
        Log::Error(Format("<color=red>LandsDropIds and landsDroptimes of wave {0} do not match!</color>", wave.id));
    currWaveLandDropTimes.assign(wave.landsDropIds.size(), 0);
    WeighParts(waveBatchs);
    for (const int32_t groupId : wave.waveDropIds) {
        const ItemDropConfGroup* group = FindGroup(groupId);
        const ItemDropConf* drop = group && Happens(*group, battleData) ? DrawDrop(groupId) : nullptr;
        if (drop) DealOut(*drop);
    }
}

void WaveDrops::WeighParts(const std::vector<StageData::Batch>& waveBatchs) {
    const BattleUnitConfig& units = *DataManager::Instance().unitConfig;
    for (size_t b = 0; b < waveBatchs.size(); ++b) {
        const UnitAsset* asset = BattleUnitPool::instance()->GetPoolableAsset(waveBatchs[b].unitName);
        for (int32_t u = 0; asset && u < waveBatchs[b].unitCount; ++u)
            for (size_t s = 0; s < asset->propertyIds.size(); ++s) {
                const std::vector<int32_t>& properties = asset->propertyIds[s].entityPropertyIds;
                for (size_t e = 0; e < properties.size(); ++e) {
                    parts.push_back({int32_t(b), u, int32_t(s), int32_t(e)});
                    waveDropWeight.push_back(units.GetEntityPropertyWeight(properties[e]));
                }
            }
    }
}

void WaveDrops::DealOut(const ItemDropConf& drop) {
    const std::vector<int32_t> shares = MathUtil::DistributeToInt(Random::RangeInclusive(drop.countMin, drop.countMax), waveDropWeight);
    for (size_t i = 0; i < parts.size(); ++i)
        if (shares[i] > 0) waveItemDropDic[parts[i]].push_back({.itemId = drop.itemId, .itemCount = shares[i], .equipId = drop.equipId, .gemId = drop.gemId});
}

// --- The ground ------------------------------------------------------------------------------------------

WaveDrops::Drops WaveDrops::GetLandObjItemDropBundles(const StageData::WaveTemplate* wave, BattleData& battleData) {
    Drops drops;
    if (!wave) return drops;
    currWaveLandDropTimes.resize(wave->landsDropIds.size(), 0);
    for (size_t i = 0; i < wave->landsDropIds.size() && i < wave->landsDroptimes.size(); ++i) {
        if (currWaveLandDropTimes[i] >= wave->landsDroptimes[i]) continue;
        const ItemDropConfGroup* group = FindGroup(wave->landsDropIds[i]);
        const ItemDropConf* drop = group ? DrawDrop(group->id) : nullptr;
        if (!drop || !Happens(*group, battleData)) continue;
        ++currWaveLandDropTimes[i];
        drops.push_back({.itemId = drop->itemId, .itemCount = Random::RangeInclusive(drop->countMin, drop->countMax)});
    }
    return drops;
}

}  // namespace Kestrune
