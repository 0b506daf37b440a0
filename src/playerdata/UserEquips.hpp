// The player's equipment: owned pieces, the places they are in, merging three into one, and setting pieces back.
#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "config/tables/EquipTypes.hpp"
#include "engine/core/OrderedMap.hpp"
#include "playerdata/UserStages.hpp"

namespace KRConfig::EquipData {
struct ComposeData;
struct CompEntity;
struct DecomposeData;
}  // namespace KRConfig::EquipData

namespace Kestrune::Data {

enum class EquipSortType : int32_t;
struct EquipUsedRecord;
namespace RmtUserData {
struct UserEquipData;
}

class UserEquips : public UserStages {
public:
    using CompEntity = EquipData::CompEntity;
    using CompEntities = std::vector<std::shared_ptr<CompEntity>>;
    using PlaceId = EquipData::PlaceId;

    // --- Owning
    void AcquireEquipEntity(std::shared_ptr<CompEntity> entity);
    std::shared_ptr<CompEntity> GenerateEquipEntity(int32_t equipCompId, int32_t level);  // not owned yet
    int32_t GetMaxiEquipEntityId() const;
    std::shared_ptr<CompEntity> GetOwnedEquipEntity(int32_t id) const;
    static std::shared_ptr<CompEntity> MakePiece(int32_t id, int32_t compId, int32_t level);
    void GetOwnedEquipEntities(CompEntities& coll) const;
    void GetUnusedEquipEntities(CompEntities& coll) const;  // without those that have left the tables
    void GetUnderTopRatingEquipEntities(CompEntities& coll) const;
    void ReplaceAllOwnedEquipEntities(const CompEntities& entities);
    bool VerifyEquips(const RmtUserData::UserEquipData& userEquipData) const;

    // --- Growing
    void UpgradeEquipEntityLevel(int32_t compEntityId);
    // Three pieces of one component and rating become one of the next. Throws, and changes nothing, if there is no next rating.
    EquipData::ComposeData CalcEquipCompCompose(const CompEntities& compEntities);
    bool ApplyComposeEquipComp(const EquipData::ComposeData& composeData);  // whether one of the three was in a place
    EquipData::DecomposeData CalcEquipCompDecompose(const CompEntities& compEntities) const;
    void ApplyDecomposeEquipComp(const EquipData::DecomposeData& decomposeData);
    // What was spent on the pieces' levels within their ratings. For a merge the first piece is left out: its levels live on.
    std::vector<ItemBundle> GetDecomposeItemBundle(bool isComposeReturn, const CompEntities& compEntities) const;

    // --- Places
    void UseEquipEntity(PlaceId placeId, const CompEntity& entity);
    void UseEquipEntity(const CompEntity& entity);  // in the place it fits
    void UseEquipEntity(PlaceId placeId, int32_t compEntityId);
    void UnuseEquipEntity(const CompEntity& entity);
    bool IsUsedEquipEntity(const CompEntity& entity) const { return GetPlaceIdByEntityId(entity) >= 0; }
    int32_t GetPlaceIdByEntityId(const CompEntity& entity) const;  // -1: in none
    std::shared_ptr<CompEntity> GetUsedEquipEntity(PlaceId placeId) const;
    int32_t GetUsedEquipEntityId(PlaceId placeId) const;  // -1: the place is empty
    void GetUsedEquipEntities(CompEntities& coll) const;
    const std::vector<EquipUsedRecord>& GetUsedEquipRecord() const;
    bool NeedChosePlaceForChangeEquip(const CompEntity& entity) const;  // drones fit on either side
    void ReplaceAllUsedEquipEntities(const OrderedMap<PlaceId, int32_t>& placeDic);
    void CheckUsedEquipEntities();  // empties the places whose piece is gone, or has left the tables

    // --- What screens point at, and how they show it
    void RefreshCanMergeComp();  // call this before HaveCanMergeEquipComp
    bool HaveCanMergeEquipComp() const;
    bool IsUpgradeable(const CompEntity& entity) const;  // within its rating, and its price can be paid
    bool HaveUpgradeableEquipComp() const;
    bool FitsEmptyPlace(const CompEntity& entity) const;
    bool IsEquipLocked() const;
    void SetIsEquipLocked(bool locked);  // only opens: the equipment is never locked again
    bool EquipNavToggleLocked();
    int32_t UpgradeEquipCount() const;
    void SetUpgradeEquipCount(int32_t count);
    bool IsComposeBtnShow() const;
    void SetIsComposeBtnShow(bool is);
    EquipSortType LastChooseSortType() const;
    void SetLastChooseSortType(EquipSortType type);

private:
    int32_t lastGenEquipEntityId = 0;
    OrderedMap<int32_t, OrderedMap<int32_t, CompEntities>> mergeListDic;  // component, rating
};

}  // namespace Kestrune::Data
