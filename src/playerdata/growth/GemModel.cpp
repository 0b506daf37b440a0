/*
 * Keeps two accounts of the same thing in step: the stored records of which gem is in which slot,
 * and the live slot objects inside the groups. Setup builds the slots from the tables and fills
 * them from the records. After that, putting a gem in or taking it out changes the slot object
 * first and the record second, and tells listeners last. A merge is put together from the same
 * steps as any other gain or loss of gems. The sums at the end reach the used gems through the
 * records and ask the groups directly.
 */
#include "playerdata/growth/GemModel.hpp"

#include <algorithm>
#include <tuple>

#include "config/tables/UserAttribute.hpp"
#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/GemPrstData.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

using GemData::GemGroupDef;
using GemData::GemGroupEntity;
using GemData::GemSlotEntity;

namespace {

// Compares the addresses of the table rows, so one test covers type and level together. A gem
// without a row matches nothing, not even itself, and MergeGems relies on that.
bool AreOfOneKind(const GemData::GemEntity& a, const GemData::GemEntity& b) { return a.ownDef && a.ownDef == b.ownDef; }

}  // namespace

// Keeps references only, so the proxy, the tables and the user data must outlive the model. There
// are no slots yet at this point.
GemModel::GemModel(IUserDataProxy& modelProxy, const GemConfig& gemConfig, UserData& localUserData)
    : modelProxy(modelProxy), gemConfig(gemConfig), prstData(localUserData.gemPrstData()) {}

// Screens keep pointers to the groups, so these are made only once.
void GemModel::InitGemGroupAndGemSlot() {
    if (gemGroupDic.empty())
        for (const auto& [id, def] : gemConfig.gemGoupDefDic) AddGroup(def);
    // A later call may find gems from the previous fill, even ones that ownedGems has since
    // replaced. FillSlots passes over a slot that has a gem, so each must be emptied first.
    for (const auto& [id, slot] : gemSlotDic) slot->DetachGem();
    FillSlots();
    // Sorting comes last because its key asks whether a gem is used, and that is settled only by
    // the fill.
    SortGemEntities(prstData.ownedGems);
}

void GemModel::AddGroup(const GemGroupDef& def) {
    const size_t count = GemConfig::GROUP_SLOT_COUNT;
    // gemSlotDic maps an id to one slot, so a row that shares an id with an earlier group is left
    // out whole. If slot 7 is already taken, a later row that lists 7 gets no group at all.
    const bool hasOwnSlots = def.slotIds.size() >= count && std::none_of(def.slotIds.begin(), def.slotIds.end(), [this](int32_t id) { return gemSlotDic.Contains(id); });
    // Leaving before gemGroupDic is touched means that no half-made group stays behind.
    if (!hasOwnSlots) return Log::Error(Format("gem group {0} lacks slots of its own", def.id));
    GemGroupEntity& group = gemGroupDic[def.id];
    group.def = &def;
    for (size_t i = 0; i < count; ++i) {
        GemSlotEntity& slot = group.gemSlotEntities[i];
        slot.slotId = def.slotIds[i];
        slot.groupId = def.id;
        // This points into the array of the group entity, so it is good only while that entity
        // stays in its place.
        gemSlotDic[slot.slotId] = &slot;
    }
}

// A gem is in the slot that the record names, or in none. Entries whose gem or slot is gone, also from the tables, are dropped.
void GemModel::FillSlots() {
    // With all gems set to unused, IsUsed below speaks only of this pass, and so finds a second
    // record for the same gem.
    for (const auto& gem : prstData.ownedGems) gem->slotId = 0;
    std::vector<GemUsedRecord> valid;
    for (const GemUsedRecord& record : prstData.usedGems) {
        const auto gem = prstData.GetOwnedGemEntity(record.uniqueId);
        GemSlotEntity** slot = gemSlotDic.Find(record.slotId);
        // The earlier record wins. Of the records (A, slot 1), (A, slot 2) and (B, slot 1), the
        // first is kept, the second goes because A is in use, and the third because slot 1 is
        // full.
        if (!gem || !gem->ownDef || gem->IsUsed() || !slot || (*slot)->hasGem()) continue;
        (*slot)->EmbedGem(gem);
        valid.push_back(record);
    }
    // Records are only ever left out, so an equal count means that nothing changed and nothing
    // needs saving.
    if (valid.size() == prstData.usedGems.size()) return;
    prstData.usedGems = std::move(valid);
    prstData.SaveData();
}

// --- Owning

std::shared_ptr<GemModel::GemEntity> GemModel::GenerateGemEntity(int32_t gemType, int32_t level) const {
    return GenerateGemEntity(gemType, level, UserAttribute::CreatePesudoId());
}

std::shared_ptr<GemModel::GemEntity> GemModel::GenerateGemEntity(int32_t gemType, int32_t level, std::string uuid) const {
    if (level > GemConfig::maxRating) return nullptr;
    auto gem = std::make_shared<GemEntity>(std::move(uuid), 0, gemType, level);
    // Only the level has been checked by now. Whether the tables have a row for this gem shows in
    // ownDef, which MergeGems tests before it gives the gem to the player.
    gem->SetDef(gemConfig);
    return gem;
}

// Works on a copy so that null entries can be dropped before the steps below read through the
// pointers. The objects themselves are shared and become the owned ones.
void GemModel::AquireGems(const GemEntities& given) {
    GemEntities gemEntities = given;
    std::erase(gemEntities, nullptr);
    // The marks are stored without a save of their own; the save in prstData.AquireGems right
    // after covers them.
    SetRedDotInfo(gemEntities);
    prstData.AquireGems(gemEntities);
    SortGemEntities(prstData.ownedGems);
    modelProxy.onViewBadgeStageChanged.Invoke(ViewBadgeFlag::Gem);
}

// The slots let go first, while each gem still knows its slotId; then the gem and its record go.
// Entries must not be null.
void GemModel::DestroyOwnedGemEntities(const GemEntities& gemEntities) {
    DetachSlots(gemEntities);
    prstData.RemoveOwnedGems(gemEntities);
}

std::shared_ptr<GemModel::GemEntity> GemModel::GetUsedGemEntity(std::string_view uniqueId) const { return prstData.GetOwnedGemEntity(uniqueId); }

// This getter and the next two append to the caller's list without clearing it, in the order of
// ownedGems.
void GemModel::GetOwnedGems(GemEntities& gemEntities, bool withUsed) const {
    for (const auto& gem : prstData.ownedGems)
        if (withUsed || !gem->IsUsed()) gemEntities.push_back(gem);
}

void GemModel::GetOwnedGemsByGroupType(GemEntities& gemEntities, int32_t groupType, bool withUsed) const {
    for (const auto& gem : prstData.ownedGems)
        if (gem->GetGroupType() == groupType && (withUsed || !gem->IsUsed())) gemEntities.push_back(gem);
}

void GemModel::GetUnusedGemsByType(GemEntities& gemEntities, int32_t gemType) const {
    for (const auto& gem : prstData.ownedGems)
        if (gem->GetGemType() == gemType && !gem->IsUsed()) gemEntities.push_back(gem);
}

// Of equal gems the spare ones come first, so that a merge takes those; the id only makes the order definite.
void GemModel::SortGemEntities(GemEntities& gemEntities) {
    // False sorts before true, so an unused gem with id "b" comes before a used one with id "a" of
    // the same type and level. The list must hold no null.
    const auto order = [](const auto& gem) { return std::tuple(gem->GetGemType(), gem->GetRating(), gem->IsUsed(), std::string_view(gem->uniqueId)); };
    std::sort(gemEntities.begin(), gemEntities.end(), [order](const auto& a, const auto& b) { return order(a) < order(b); });
}

// --- Slots

void GemModel::UseGemEntity(int32_t slotId, std::shared_ptr<GemEntity> entity) {
    GemSlotEntity** slot = gemSlotDic.Find(slotId);
    // The lookup has to return this very object, so another object with the same id is refused as
    // well.
    if (!slot || !entity || GetUsedGemEntity(entity->uniqueId) != entity) return;  // a screen may still show what the server has merged
    UnUseGemEntity(slotId);
    // A gem can be in one slot only. To move A from slot 3 to slot 5, which holds B, first B comes
    // out, then A leaves slot 3, and only then does A enter slot 5.
    if (entity->IsUsed()) UnuseGemEntity(entity);
    (*slot)->EmbedGem(entity);
    prstData.RecordUseGem(slotId, entity->uniqueId);
    modelProxy.onGemDataChanged.Invoke(GemDataChangedFlag::Used);
}

void GemModel::UnUseGemEntity(int32_t slotId) {
    GemSlotEntity** slot = gemSlotDic.Find(slotId);
    if (slot && (*slot)->hasGem()) UnuseGemEntity((*slot)->gemEntity);
}

void GemModel::UnuseGemEntity(std::shared_ptr<GemEntity> gemEntity) {
    if (!gemEntity) return;
    // Slot and record are both changed before the event, so listeners see one consistent state.
    DetachSlots({gemEntity});
    prstData.RecordUnUseGem(gemEntity->uniqueId);
    modelProxy.onGemDataChanged.Invoke(GemDataChangedFlag::Unused);
}

// Asks the records by id, so a separate object with the same id gets the same answer.
bool GemModel::IsUsedGemEntity(const GemEntity& gemEntity) const {
    return std::any_of(prstData.usedGems.begin(), prstData.usedGems.end(), [&gemEntity](const GemUsedRecord& record) { return record.uniqueId == gemEntity.uniqueId; });
}

void GemModel::GetUsedGemEntities(GemEntities& gemEntities) const {
    gemEntities.clear();
    prstData.GetUsedGemEntities(gemEntities);
}

// Finds the slot through the gem's own slotId, and 0 stands for no slot. The records stay as they
// are, so the callers here follow up with RecordUnUseGem or RemoveOwnedGems.
void GemModel::DetachSlots(const GemEntities& gemEntities) {
    for (const auto& gem : gemEntities)
        if (GemSlotEntity** slot = gemSlotDic.Find(gem->slotId)) (*slot)->DetachGem();
}

void GemModel::GetGemGroupEntities(std::vector<const GemGroupEntity*>& gemGroupEntities) const {
    for (const auto& [id, group] : gemGroupDic) gemGroupEntities.push_back(&group);
}

// --- Merging

std::shared_ptr<GemModel::GemEntity> GemModel::MergeGems(const GemEntities& gemEntities) {
    if (gemEntities.size() != GemConfig::MERGE_NEEDS_COUNT) return nullptr;
    for (size_t i = 0; i < gemEntities.size(); ++i) {
        const auto& gem = gemEntities[i];
        const bool isGivenTwice = std::find(gemEntities.begin(), gemEntities.begin() + int(i), gem) != gemEntities.begin() + int(i);
        // Each gem is looked for among those before it, at index 2 in entries 0 and 1, since the
        // same gem given three times would pass the test of kind. Comparing entry 0 with itself
        // proves that it has a row, which is read after the loop.
        if (!gem || isGivenTwice || !AreOfOneKind(*gem, *gemEntities[0]) || GetUsedGemEntity(gem->uniqueId) != gem) return nullptr;
    }
    const GemData::GemDef& def = *gemEntities[0]->ownDef;
    // At the top level, level + 1 is above maxRating and this gives null. All refusals come before
    // the first change, so a failed merge costs no gems.
    auto merged = GenerateGemEntity(def.type, def.level + 1);
    if (!merged || !merged->ownDef) return nullptr;
    // The marks are worked out while the merged gems may still be in slots, so a slot that holds
    // one of them counts as holding a weaker gem.
    AquireGems({merged});
    DestroyOwnedGemEntities(gemEntities);
    return merged;
}

// Goes by level alone; whether there are enough of a kind is for IsMergeAvaliabe to tell.
void GemModel::GetMergeAvaliableGems(GemEntities& gemEntities) const {
    for (const auto& gem : prstData.ownedGems)
        if (gem->ownDef && gem->ownDef->level != GemConfig::maxRating) gemEntities.push_back(gem);
}

// Looks at three neighbours at a time, so equal gems must lie side by side; without needSort the
// caller vouches for that. For the kinds A A B B B, the indexes 2 and 3 fail and index 4 returns
// the last three. Sorting reorders the caller's own list.
GemModel::GemEntities GemModel::GetOneGroupOfCanMergeGems(GemEntities& gemEntities, bool needSort) const {
    if (needSort) SortGemEntities(gemEntities);
    for (size_t i = 2; i < gemEntities.size(); ++i)
        if (AreOfOneKind(*gemEntities[i], *gemEntities[i - 1]) && AreOfOneKind(*gemEntities[i], *gemEntities[i - 2]))
            return {gemEntities[i], gemEntities[i - 1], gemEntities[i - 2]};
    return {};
}

// Gems in slots count too, and so does the given gem if it is owned: it needs only two others like
// it.
bool GemModel::IsMergeAvaliabe(const GemEntity& gemEntity) const {
    return std::count_if(prstData.ownedGems.begin(), prstData.ownedGems.end(), [&](const auto& gem) { return AreOfOneKind(*gem, gemEntity); }) >=
           GemConfig::MERGE_NEEDS_COUNT;
}

// --- Marks

void GemModel::SetRedDotInfo(const GemEntities& gemEntities) {
    std::vector<int32_t> marks = prstData.redDotSlotIds;
    for (const auto& gem : gemEntities)
        for (const auto& [id, group] : gemGroupDic)
            for (const GemSlotEntity& slot : group.gemSlotEntities) {
                // An equal gem is no improvement. A new gem of rating 3 marks an empty slot and
                // one with rating 2, but not one with rating 3. hasGem is asked first because an
                // empty slot has no gem to read.
                const bool isBetter = !slot.hasGem() || slot.gemEntity->GetRating() < gem->GetRating();
                if (group.def->groupType == gem->GetGroupType() && isBetter && !Contains(marks, slot.slotId)) marks.push_back(slot.slotId);
            }
    prstData.SaveRedDot(std::move(marks), false);
}

void GemModel::ClearGroupRedDot(int32_t groupType) {
    std::vector<int32_t> marks = prstData.redDotSlotIds;
    for (const auto& [id, group] : gemGroupDic)
        if (group.def->groupType == groupType) std::erase_if(marks, [&group](int32_t mark) { return Contains(group.def->slotIds, mark); });
    // Saves at once, because no other saving step follows here as it does in AquireGems.
    prstData.SaveRedDot(std::move(marks), true);
}

bool GemModel::CheckRedDot() const { return !prstData.redDotSlotIds.empty(); }
bool GemModel::CheckRedDot(int32_t slotId) const { return Contains(prstData.redDotSlotIds, slotId); }

// --- What gems and groups give

template <class Visit>
void GemModel::ForEachUsedGem(Visit visit) const {
    // The list shares ownership, so the gems stay alive throughout the visit.
    GemEntities gems;
    prstData.GetUsedGemEntities(gems);
    for (const auto& gem : gems) visit(*gem);
}

void GemModel::AddAllGemsBattleAttr(BattleAttribute& attr) const {
    ForEachUsedGem([&](const GemEntity& gem) { gem.AddBattleAttr(attr); });
}
void GemModel::AddAllGemsShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const {
    ForEachUsedGem([&](const GemEntity& gem) { gem.AddShootBuff(shooterType, buff); });
}
void GemModel::AddAllGemsShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const {
    ForEachUsedGem([&](const GemEntity& gem) { gem.AddShootBuff(buffs); });
}

void GemModel::AddAllGemGroupAttr(BattleAttribute& attr) const {
    for (const auto& [id, group] : gemGroupDic) group.AddBattleAttr(attr);
}
void GemModel::AddAllGemGroupShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const {
    for (const auto& [id, group] : gemGroupDic) group.AddShootBuff(shooterType, buff);
}
void GemModel::AddAllGemGroupShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const {
    for (const auto& [id, group] : gemGroupDic) group.AddShootBuff(buffs);
}

// An unknown id is logged and leaves attr as it was.
void GemModel::AddGemGroupAttr(int32_t groupId, BattleAttribute& attr) const {
    if (const GemGroupEntity* group = gemGroupDic.Find(groupId)) group->AddBattleAttr(attr);
    else Log::Error(Format("AddGemGroupAttr No Group Id:{0}", groupId));
}
void GemModel::AddGemGroupShootBuff(int32_t groupId, EmittingPartType shooterType, ShooterBuff& buff) const {
    if (const GemGroupEntity* group = gemGroupDic.Find(groupId)) group->AddShootBuff(shooterType, buff);
    else Log::Error(Format("AddGemGroupShootBuff No Group Id:{0}", groupId));
}

// Covers both gems and groups, so adding either part separately to the same attr would count it
// twice.
void GemModel::AddGemSystemBattleAttr(BattleAttribute& attr) const {
    AddAllGemsBattleAttr(attr);
    AddAllGemGroupAttr(attr);
}
void GemModel::AddGemSystemShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const {
    AddAllGemsShootBuff(shooterType, buff);
    AddAllGemGroupShootBuff(shooterType, buff);
}

// Groups come first, then gems, all into one list that isn't cleared here.
void GemModel::GetMergedAllCombineAttrs(std::vector<CombineAttr>& combineAttrs) const {
    for (const auto& [id, group] : gemGroupDic) group.ExtractAttrDefToAttrs(combineAttrs, true);
    ForEachUsedGem([&](const GemEntity& gem) { gem.ExtractAttrDefToAttrs(combineAttrs); });
}

int32_t GemModel::GetAllGroupExtraCombatPower() const {
    int32_t power = 0;
    for (const auto& [id, group] : gemGroupDic) power += group.GetActiveExtraCombatPower();
    return power;
}

}  // namespace Kestrune::Data
