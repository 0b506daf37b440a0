// The player's gems as they are stored: which are owned, which are in slots, and which slots wait to be looked at.
// The gem model keeps its slots in line with this; nobody else changes it.
#pragma once
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "config/tables/GemData.hpp"
#include "playerdata/records/BattlePrstData.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

class GemPrstData : public PrstData {
public:
    GemData::GemEntities ownedGems;
    std::vector<GemUsedRecord> usedGems;
    std::vector<int32_t> redDotSlotIds;

    std::shared_ptr<GemData::GemEntity> GetOwnedGemEntity(std::string_view id) const;  // null if it isn't owned
    void GetUsedGemEntities(GemData::GemEntities& coll) const;                         // in the order of usedGems
    void SetDefOfGemEntities(const GemConfig& gemConfig);

    // All of these save.
    void RecordUseGem(int32_t slotId, const std::string& uniqueId);
    void RecordUnUseGem(std::string_view uniqueId);
    void RemoveOwnedGems(const GemData::GemEntities& gems);
    void AquireGems(const GemData::GemEntities& gems);
    void SaveData() { isChanged = true; }
    void ClearSave();  // forgets the gems and their stored text

    void SaveRedDot(std::vector<int32_t> slotIds, bool saveNow);
    // A gem that was owned before keeps its slot. Doesn't save.
    void ReplaceSavedData(const GemData::GemEntities& entities, const GemConfig& gemConfig);

    FIELDS(ownedGems, usedGems, redDotSlotIds)

private:
    void ReportUse(std::string_view uniqueId, int32_t slotId) const;
};

}  // namespace Kestrune::Data
