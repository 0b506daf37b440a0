/*
 * Keeps the player's pieces of equipment and the places they are in. A piece is a shared object in
 * ownedComps; usedComps only pairs a place with a piece's id, so finding the piece in a place goes
 * on through GetOwnedEquipEntity and may yield nothing. Merging and setting back take two steps:
 * the Calc method works out the outcome, and the matching Apply method puts it into the record.
 * Methods that change either list call SaveEquipData. The merge hint works on a snapshot, which
 * RefreshCanMergeComp fills.
 */
#include "playerdata/UserEquips.hpp"

#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/UserDataParts.hpp"
#include "playerdata/growth/EquipExtension.hpp"

namespace Kestrune::Data {

namespace {

constexpr size_t piecesToMerge = 3;

const EquipConfig& Equipment() { return *DataManager::Instance().equipConfig; }

}  // namespace

// --- Owning

void UserEquips::AcquireEquipEntity(std::shared_ptr<CompEntity> entity) {
    if (!entity) return;
    EquipExtension::SetCompDef(*entity, Equipment());
    equipPrstData.ownedComps.push_back(std::move(entity));
    SaveEquipData();
}

std::shared_ptr<UserEquips::CompEntity> UserEquips::MakePiece(int32_t id, int32_t compId, int32_t level) {
    auto piece = std::make_shared<CompEntity>();
    piece->id = id;
    piece->compId = compId;
    piece->level = level;
    EquipExtension::SetCompDef(*piece, Equipment());
    return piece;
}

// Several pieces may be made before the first is owned; their ids differ all the same.
std::shared_ptr<UserEquips::CompEntity> UserEquips::GenerateEquipEntity(int32_t equipCompId, int32_t level) {
    // With 7 as the highest id so far, two calls in a row give 8 and 9, because the counter
    // remembers the 8 that isn't owned yet.
    lastGenEquipEntityId = SaturatingAdd(GetMaxiEquipEntityId(), 1);
    return MakePiece(lastGenEquipEntityId, equipCompId, level);
}

// Starts from the last id handed out, so a piece made but not yet acquired counts too. With
// nothing owned and nothing made it is 0, and the first piece gets id 1.
int32_t UserEquips::GetMaxiEquipEntityId() const {
    int32_t highest = lastGenEquipEntityId;
    for (const auto& piece : equipPrstData.ownedComps) highest = std::max(highest, piece->id);
    return highest;
}

std::shared_ptr<UserEquips::CompEntity> UserEquips::GetOwnedEquipEntity(int32_t id) const {
    for (const auto& piece : equipPrstData.ownedComps)
        if (piece->id == id) return piece;
    return nullptr;
}

void UserEquips::GetOwnedEquipEntities(CompEntities& coll) const { coll.insert(coll.end(), equipPrstData.ownedComps.begin(), equipPrstData.ownedComps.end()); }

void UserEquips::GetUnusedEquipEntities(CompEntities& coll) const {
    for (const auto& piece : equipPrstData.ownedComps)
        if (piece->ownerDef && !IsUsedEquipEntity(*piece)) coll.push_back(piece);
}

void UserEquips::GetUnderTopRatingEquipEntities(CompEntities& coll) const {
    for (const auto& piece : equipPrstData.ownedComps)
        if (EquipExtension::GetRating(*piece) < EquipExtension::GetTopRating(*piece)) coll.push_back(piece);
}

// Leaves usedComps alone: a place whose piece isn't in the new list keeps its record until
// CheckUsedEquipEntities removes it.
void UserEquips::ReplaceAllOwnedEquipEntities(const CompEntities& entities) {
    equipPrstData.ownedComps = entities;
    for (const auto& piece : entities) EquipExtension::SetCompDef(*piece, Equipment());
    SaveEquipData();
}

// Order doesn't matter. As ids are unique among our pieces, equal sizes and a match for each of
// ours leave none of theirs over. A missing list counts as empty.
bool UserEquips::VerifyEquips(const RmtUserData::UserEquipData& userEquipData) const {
    const std::vector<RmtUserData::EquipComp> theirs = userEquipData.owned_equip_comps.value_or(std::vector<RmtUserData::EquipComp>());
    const CompEntities& ours = equipPrstData.ownedComps;
    return ours.size() == theirs.size() && std::all_of(ours.begin(), ours.end(), [&theirs](const auto& piece) {
               return std::any_of(theirs.begin(), theirs.end(), [&piece](const RmtUserData::EquipComp& comp) {
                   return comp.id == piece->id && comp.comp_id == piece->compId && comp.level == piece->level;
               });
           });
}

// --- Growing

void UserEquips::UpgradeEquipEntityLevel(int32_t compEntityId) {
    // Only the level moves here. The price is neither checked nor taken; that is left to the
    // caller.
    const std::shared_ptr<CompEntity> piece = GetOwnedEquipEntity(compEntityId);
    if (!piece) return;
    piece->level = SaturatingAdd(piece->level, 1);
    SaveEquipData();
}

EquipData::ComposeData UserEquips::CalcEquipCompCompose(const CompEntities& compEntities) {
    // The first piece carries on: the new one gets its component and its step within the rating.
    // An empty list throws here.
    const CompEntity& carrier = *compEntities.at(0);
    if (!carrier.ownerDef) throw std::invalid_argument("the component has left the tables");
    int32_t levelInRating = 0, levelMaxInRating = 0;
    EquipExtension::GetLevelInRating(carrier, levelInRating, levelMaxInRating);
    // Looked up before GenerateEquipEntity, which moves the id counter, so a throw for a missing
    // rating comes before any change. If the next rating starts at level 11 and the carrier is on
    // step 3 of its own, the new piece gets 11 + 3 - 1 = 13.
    const int32_t first = EquipExtension::GetLevelRange(*carrier.ownerDef, EquipExtension::GetRating(carrier) + 1).first;
    return {compEntities, GenerateEquipEntity(carrier.compId, first + levelInRating - 1), GetDecomposeItemBundle(true, compEntities)};
}

bool UserEquips::ApplyComposeEquipComp(const EquipData::ComposeData& composeData) {
    int32_t place = -1;  // of the first piece that was in one
    for (const auto& piece : composeData.compEntities) {
        // The place must be read before UnuseEquipEntity deletes its record. If several of the
        // pieces were in places, the new piece can only take the first one's; the others stay
        // empty.
        if (place < 0) place = GetPlaceIdByEntityId(*piece);
        UnuseEquipEntity(*piece);
        // Compares pointers, not ids, so composeData must hold the owned objects themselves and
        // not copies.
        std::erase(equipPrstData.ownedComps, piece);
    }
    // Has to be owned before UseEquipEntity is called, which ignores a piece it can't find in
    // ownedComps.
    equipPrstData.ownedComps.push_back(composeData.newCompEntity);
    if (place >= 0 && Equipment().GetPlaceCanEquipped(place, *composeData.newCompEntity)) UseEquipEntity(PlaceId(place), *composeData.newCompEntity);
    SaveEquipData();
    return place >= 0;
}

EquipData::DecomposeData UserEquips::CalcEquipCompDecompose(const CompEntities& compEntities) const {
    EquipData::DecomposeData data{compEntities, {}, GetDecomposeItemBundle(false, compEntities)};
    for (const auto& piece : compEntities) {
        const int32_t rating = EquipExtension::GetRating(*piece);
        // Back to the first level of the same rating: with a range from 11, a piece at 14 goes to
        // 11. At a rating of 0 or less the level stays and ownerDef isn't touched.
        data.newLevels.push_back(rating > 0 ? EquipExtension::GetLevelRange(*piece->ownerDef, rating).first : piece->level);
    }
    return data;
}

void UserEquips::ApplyDecomposeEquipComp(const EquipData::DecomposeData& decomposeData) {
    // The lists go by index, and at() throws if newLevels is shorter. Levels are written through
    // the shared pointers, so owned pieces change with them.
    for (size_t i = 0; i < decomposeData.compEntities.size(); ++i) decomposeData.compEntities[i]->level = decomposeData.newLevels.at(i);
    SaveEquipData();
}

std::vector<ItemBundle> UserEquips::GetDecomposeItemBundle(bool isComposeReturn, const CompEntities& compEntities) const {
    std::vector<ItemBundle> totals;
    // AddTo sums by type, so 30 and 50 of one item become one entry of 80.
    for (size_t i = isComposeReturn ? 1 : 0; i < compEntities.size(); ++i)
        if (compEntities[i]) AddTo(totals, EquipExtension::GetLevelCostItems(*compEntities[i]));
    return totals;
}

// --- Places

const std::vector<EquipUsedRecord>& UserEquips::GetUsedEquipRecord() const { return equipPrstData.usedComps; }

void UserEquips::UseEquipEntity(PlaceId placeId, const CompEntity& entity) {
    const std::shared_ptr<CompEntity> owned = GetOwnedEquipEntity(entity.id);
    if (!owned || owned->compId != entity.compId) return;  // a screen may still show what the server has merged or renumbered
    // Only records of other places go; this place's own is left to SetRecord below. Moving piece 5
    // from place 3 to place 4 thus leaves 3 empty.
    std::erase_if(equipPrstData.usedComps,
                  [&](const EquipUsedRecord& record) { return record.compEntityID == entity.id && record.placeID != int32_t(placeId); });  // it can't be in two places
    SetRecord(equipPrstData.usedComps, EquipUsedRecord{int32_t(placeId), entity.id});
    SaveEquipData();
    AnalyticsProxy::TrackUsedEquip(int32_t(placeId), entity.compId, EquipExtension::GetRating(entity), entity.level);
}

void UserEquips::UseEquipEntity(const CompEntity& entity) {
    if (const EquipData::PlaceDef* place = Equipment().GetCanEquippedPlace(entity)) UseEquipEntity(PlaceId(place->id), entity);
}

void UserEquips::UseEquipEntity(PlaceId placeId, int32_t compEntityId) {
    if (const std::shared_ptr<CompEntity> piece = GetOwnedEquipEntity(compEntityId)) UseEquipEntity(placeId, *piece);
}

void UserEquips::UnuseEquipEntity(const CompEntity& entity) {
    const int32_t place = GetPlaceIdByEntityId(entity);
    if (place < 0) return;
    equipPrstData.usedComps.erase(equipPrstData.usedComps.begin() + RecordIndexOf(equipPrstData.usedComps, place));
    SaveEquipData();
    // Zeros for component, rating and level report the place as empty.
    AnalyticsProxy::TrackUsedEquip(place, 0, 0, 0);
}

int32_t UserEquips::GetPlaceIdByEntityId(const CompEntity& entity) const {
    for (const EquipUsedRecord& record : equipPrstData.usedComps)
        if (record.compEntityID == entity.id) return record.placeID;
    return -1;
}

std::shared_ptr<UserEquips::CompEntity> UserEquips::GetUsedEquipEntity(PlaceId placeId) const {
    const std::optional<EquipUsedRecord> record = GetRecord(equipPrstData.usedComps, int32_t(placeId));
    // Null has two causes: the place has no record, or its record names a piece that is no longer
    // owned.
    return record ? GetOwnedEquipEntity(record->compEntityID) : nullptr;
}

int32_t UserEquips::GetUsedEquipEntityId(PlaceId placeId) const {
    const std::shared_ptr<CompEntity> piece = GetUsedEquipEntity(placeId);
    return piece ? piece->id : -1;
}

void UserEquips::GetUsedEquipEntities(CompEntities& coll) const {
    for (const EquipUsedRecord& record : equipPrstData.usedComps)
        if (const std::shared_ptr<CompEntity> piece = GetOwnedEquipEntity(record.compEntityID)) coll.push_back(piece);
}

bool UserEquips::NeedChosePlaceForChangeEquip(const CompEntity& entity) const {
    const EquipData::PlaceDef* place = Equipment().GetCanEquippedPlace(entity);
    return place && (place->id == int32_t(PlaceId::UAV_L) || place->id == int32_t(PlaceId::UAV_R));
}

// Takes the ids as they come, owned or not; CheckUsedEquipEntities can then drop those that lead
// nowhere.
void UserEquips::ReplaceAllUsedEquipEntities(const OrderedMap<PlaceId, int32_t>& placeDic) {
    equipPrstData.usedComps.clear();
    for (const auto& [place, entityId] : placeDic) equipPrstData.usedComps.push_back({int32_t(place), entityId});
    SaveEquipData();
}

void UserEquips::CheckUsedEquipEntities() {
    std::erase_if(equipPrstData.usedComps, [this](const EquipUsedRecord& record) {
        const std::shared_ptr<CompEntity> piece = GetOwnedEquipEntity(record.compEntityID);
        return !piece || !piece->ownerDef;
    });
    SaveEquipData();
}

// --- What screens point at

bool UserEquips::IsEquipLocked() const { return runningPrstData.isEquipLocked; }
int32_t UserEquips::UpgradeEquipCount() const { return runningPrstData.upgradeEquipCount; }
void UserEquips::SetUpgradeEquipCount(int32_t count) { SetRunning(runningPrstData.upgradeEquipCount, count); }
bool UserEquips::IsComposeBtnShow() const { return runningPrstData.isComposeBtnShow; }
void UserEquips::SetIsComposeBtnShow(bool is) { SetRunning(runningPrstData.isComposeBtnShow, is); }
EquipSortType UserEquips::LastChooseSortType() const { return EquipSortType(runningPrstData.lastChooseSortType); }
void UserEquips::SetLastChooseSortType(EquipSortType type) { SetRunning(runningPrstData.lastChooseSortType, int32_t(type)); }

void UserEquips::RefreshCanMergeComp() {
    // The lists hold shared pointers, so without this, pieces merged since the last refresh would
    // still be counted.
    mergeListDic.Clear();
    // Pieces at their top rating have nothing to merge into and are left out. Three of one
    // component at rating 2 share a list and make a merge; two at rating 2 and one at rating 3
    // don't.
    for (const auto& piece : equipPrstData.ownedComps)
        if (EquipExtension::GetRating(*piece) < EquipExtension::GetTopRating(*piece)) mergeListDic[piece->compId][EquipExtension::GetRating(*piece)].push_back(piece);
}

bool UserEquips::HaveCanMergeEquipComp() const {
    for (const auto& [compId, ratings] : mergeListDic)
        for (const auto& [rating, pieces] : ratings)
            if (pieces.size() >= piecesToMerge) return true;
    return false;
}

bool UserEquips::IsUpgradeable(const CompEntity& entity) const {
    // HasNextLevel comes first so that the price is read only for a piece that can still grow.
    return EquipExtension::HasNextLevel(entity) && CheckItems(EquipExtension::GetAttrLevel(entity)->updConsumeItems);
}

bool UserEquips::HaveUpgradeableEquipComp() const {
    CompEntities used;
    GetUsedEquipEntities(used);
    return std::ranges::any_of(used, [this](const auto& piece) { return IsUpgradeable(*piece); });
}

bool UserEquips::FitsEmptyPlace(const CompEntity& entity) const {
    // A place whose recorded piece is gone counts as free too, since GetUsedEquipEntityId gives -1
    // for it.
    const auto isFreeForIt = [&](const auto& place) { return Equipment().GetPlaceCanEquipped(place.first, entity) && GetUsedEquipEntityId(PlaceId(place.first)) < 0; };
    return !IsUsedEquipEntity(entity) && std::ranges::any_of(Equipment().placeDefDic, isFreeForIt);
}

void UserEquips::SetIsEquipLocked(bool locked) {
    if (!locked) SetRunning(runningPrstData.isEquipLocked, false);
}

bool UserEquips::EquipNavToggleLocked() {
    if (!IsEquipLocked()) return false;
    const CompEntities& owned = equipPrstData.ownedComps;
    const bool hasReachedStage = GetStageRecord(DataManager::Instance().stageConfig->GetStageIdByIndex(GameConst::EQUIP_UNLOCK_STAGE)).has_value();
    const bool hasRaisedPiece = std::any_of(owned.begin(), owned.end(), [](const auto& piece) { return piece->level >= 2; });
    // One sign is enough: a record for the stage, a piece at level 2 or more, or more pieces than
    // DEFAULT_EQUIP has. Exactly as many pieces don't open it.
    if (hasReachedStage || hasRaisedPiece || owned.size() > GameConst::DEFAULT_EQUIP.size()) SetIsEquipLocked(false);
    return IsEquipLocked();
}

}  // namespace Kestrune::Data
