/*
 * Edits the stored lists of gems and notes that they need saving. An owned gem and its record are
 * tied together only by the unique id, so steps that remove gems remove their records too. Saving
 * just sets a flag, so doing it several times in a row is the same as once. The slot objects are
 * left to the gem model.
 */
#include "playerdata/growth/GemPrstData.hpp"

#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/UserData.hpp"

namespace Kestrune::Data {

using GemData::GemEntities;
using GemData::GemEntity;

std::shared_ptr<GemEntity> GemPrstData::GetOwnedGemEntity(std::string_view id) const {
    for (const auto& gem : ownedGems)
        if (gem->uniqueId == id) return gem;
    return nullptr;
}

// A record whose gem is no longer owned is passed over.
void GemPrstData::GetUsedGemEntities(GemEntities& coll) const {
    for (const GemUsedRecord& record : usedGems)
        if (std::shared_ptr<GemEntity> gem = GetOwnedGemEntity(record.uniqueId)) coll.push_back(std::move(gem));
}

void GemPrstData::SetDefOfGemEntities(const GemConfig& gemConfig) {
    for (const auto& gem : ownedGems) gem->SetDef(gemConfig);
}

void GemPrstData::RecordUseGem(int32_t slotId, const std::string& uniqueId) {
    // There is one record per slot, so a new gem overwrites the old entry. A record of the same
    // gem in another slot isn't looked for; UseGemEntity takes the gem out there first.
    const auto slot = std::find_if(usedGems.begin(), usedGems.end(), [slotId](const GemUsedRecord& record) { return record.slotId == slotId; });
    if (slot == usedGems.end()) usedGems.push_back({uniqueId, slotId});
    else slot->uniqueId = uniqueId;
    ReportUse(uniqueId, slotId);
    SaveData();
}

void GemPrstData::RecordUnUseGem(std::string_view uniqueId) {
    std::erase_if(usedGems, [&](const GemUsedRecord& record) {
        if (record.uniqueId != uniqueId) return false;
        // Reported before the entry goes, while its slotId can still be read. The id passed in
        // must not point into usedGems, whose strings move during the erasing.
        ReportUse(uniqueId, record.slotId);
        return true;
    });
    SaveData();
}

void GemPrstData::ReportUse(std::string_view uniqueId, int32_t slotId) const {
    const std::shared_ptr<GemEntity> gem = GetOwnedGemEntity(uniqueId);
    if (gem && gem->ownDef) AnalyticsProxy::TrackUsedGem(slotId, gem->ownDef->id);
}

// The list must not be ownedGems itself, which shrinks inside the loop.
void GemPrstData::RemoveOwnedGems(const GemEntities& gems) {
    for (const auto& gem : gems) {
        std::erase(ownedGems, gem);
        std::erase_if(usedGems, [&gem](const GemUsedRecord& record) { return record.uniqueId == gem->uniqueId; });
    }
    AnalyticsProxy::TrackUsedGem(usedGems);
    SaveData();
}

void GemPrstData::AquireGems(const GemEntities& gems) {
    ownedGems.insert(ownedGems.end(), gems.begin(), gems.end());
    SaveData();
}

void GemPrstData::ClearSave() {
    ownedGems.clear();
    usedGems.clear();
    SaveData();
}

void GemPrstData::SaveRedDot(std::vector<int32_t> slotIds, bool saveNow) {
    redDotSlotIds = std::move(slotIds);
    if (saveNow) SaveData();
}

void GemPrstData::ReplaceSavedData(const GemEntities& entities, const GemConfig& gemConfig) {
    // The old records are set aside and usedGems is rebuilt from them, in the order of the new
    // gems. Slot objects still hold the former gems until InitGemGroupAndGemSlot runs.
    const std::vector<GemUsedRecord> before = std::exchange(usedGems, {});
    ownedGems = entities;
    for (const auto& gem : ownedGems) {
        gem->SetDef(gemConfig);
        const auto slot = std::find_if(before.begin(), before.end(), [&gem](const GemUsedRecord& record) { return record.uniqueId == gem->uniqueId; });
        if (slot == before.end()) continue;
        gem->slotId = slot->slotId;
        usedGems.push_back(*slot);
    }
}

}  // namespace Kestrune::Data
