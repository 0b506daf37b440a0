// Parts of the player's record that also travel to the server: the snapshot of an unfinished battle, and the settings.
#pragma once
#include <cstdint>
#include <vector>

#include "config/tables/Bundles.hpp"
#include "config/tables/EquipData.hpp"
#include "config/tables/StageData.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

// What every part of the record has besides its fields.
struct PrstData {
    bool isChanged = false;  // waits to be stored at the end of the frame
};

struct BattlingPrstData : PrstData {
    int32_t stageId = 0;  // 0: no battle waits to be resumed
    int32_t waveIndex = -1;
    int32_t stageLevel = 1;
    int32_t revivalCount = 0;
    int64_t playerHP = 0;
    int64_t playerHPMax = 0;
    std::vector<ItemBundle> items;
    std::vector<EquipItemBundle> equipItems;
    std::vector<GemBundle> gemItems;
    std::vector<int32_t> usedSkills;
    std::vector<DropsumeConf> dropsumes;
    std::vector<int32_t> destroyBattleUnitIds;
    bool isCardDue = false;                    // the card for a level gained isn't chosen yet
    int32_t rewardsDue = 0;                    // cards found, and not yet chosen
    int32_t enemyTotals = 0, enemyKilled = 0;  // up to the end of wave waveIndex

    virtual ~BattlingPrstData() = default;
    virtual bool IsValid() const { return stageId > 0; }
    virtual void Clear();
    FIELDS(stageId, waveIndex, stageLevel, revivalCount, playerHP, playerHPMax, items, equipItems, gemItems, usedSkills, dropsumes, destroyBattleUnitIds, isCardDue,
           rewardsDue, enemyTotals, enemyKilled)
};

// The same of an infinite stage, where equipment is chosen on the way.
struct InfBattlingPrstData : BattlingPrstData {
    EquipData::CompEntities equipPool;
    EquipData::CompEntities entryEquipPool;
    std::vector<EquipUsedRecord> usedEquips;

    void Clear() override;
    FIELDS_OF(BattlingPrstData, equipPool, entryEquipPool, usedEquips)
};

struct UserSettingPrstData : PrstData {
    bool musicOn = true;
    bool soundOn = true;
    bool shakeOn = true;
    FIELDS(musicOn, soundOn, shakeOn)
};

}  // namespace Kestrune::Data
