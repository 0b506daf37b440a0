// What the enemies of a wave leave behind. The drops of the air are drawn when the wave begins and dealt out to all parts of all
// its units, the heavy ones first; those of the ground are drawn at each death, up to a number for the wave.
#pragma once
#include <cstdint>
#include <vector>

#include "battle/BattleObjectId.hpp"
#include "config/tables/BaseConfig.hpp"
#include "engine/core/OrderedMap.hpp"
#include "stage/model/BattleData.hpp"

namespace Kestrune {

class WaveDrops {
public:
    using Drops = std::vector<ItemDropBundle>;

    void Clear();
    void Commit(const StageData::WaveTemplate& wave, const std::vector<StageData::Batch>& waveBatchs, BattleData& battleData);
    const Drops* GetItemDropBundles(const BattleObjectId& objId) const { return waveItemDropDic.Find(objId); }  // null: none
    Drops GetLandObjItemDropBundles(const StageData::WaveTemplate* wave, BattleData& battleData);

    // Draws whether a group drops. With the battle's data it also keeps to the group's limit; a group that always drops has none.
    static bool Happens(const ItemDropConfGroup& group);
    static bool Happens(const ItemDropConfGroup& group, BattleData& battleData);
    static const ItemDropConfGroup* FindGroup(int32_t groupId);                         // null, and logged, without it
    static const ItemDropConf* DrawDrop(int32_t groupId);                               // null, and logged, if nothing comes
    static void Collect(const std::vector<int32_t>& groupIds, BattleData& battleData);  // gives drops that no unit leaves and nobody picks up: for a sweep

private:
    void WeighParts(const std::vector<StageData::Batch>& waveBatchs);
    void DealOut(const ItemDropConf& drop);

    std::vector<BattleObjectId> parts;
    std::vector<int32_t> waveDropWeight;  // the weight of each part
    OrderedMap<BattleObjectId, Drops> waveItemDropDic;
    std::vector<int32_t> currWaveLandDropTimes;  // how often each drop of the ground has come
};

}  // namespace Kestrune
