// The rules of gems: setting them into the slots of groups, merging them, and what they give. Groups and slots are there
// after the first InitGemGroupAndGemSlot, which fills them anew with the stored gems.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "config/tables/GemData.hpp"
#include "engine/core/OrderedMap.hpp"
#include "playerdata/growth/GemGroup.hpp"

namespace Kestrune::Data {

class GemPrstData;
class IUserDataProxy;
class UserData;

class GemModel {
public:
    using GemEntity = GemData::GemEntity;
    using GemEntities = GemData::GemEntities;

    GemModel(IUserDataProxy& modelProxy, const GemConfig& gemConfig, UserData& localUserData);
    void InitGemGroupAndGemSlot();

    // --- Owning
    std::shared_ptr<GemEntity> GenerateGemEntity(int32_t gemType, int32_t level) const;  // not owned yet; null above the top level
    std::shared_ptr<GemEntity> GenerateGemEntity(int32_t gemType, int32_t level, std::string uuid) const;
    void AquireGems(const GemEntities& gemEntities);
    void DestroyOwnedGemEntities(const GemEntities& gemEntities);
    std::shared_ptr<GemEntity> GetUsedGemEntity(std::string_view uniqueId) const;  // any gem that is owned, in a slot or not; else null
    void GetOwnedGems(GemEntities& gemEntities, bool withUsed) const;
    void GetOwnedGemsByGroupType(GemEntities& gemEntities, int32_t groupType, bool withUsed) const;
    void GetUnusedGemsByType(GemEntities& gemEntities, int32_t gemType) const;
    static void SortGemEntities(GemEntities& gemEntities);  // by type, then level

    // --- Slots. Gems are passed by value, because the slot's own pointer to a gem may be cleared during the call
    void UseGemEntity(int32_t slotId, std::shared_ptr<GemEntity> entity);  // the one that was there comes out
    void UnUseGemEntity(int32_t slotId);
    void UnuseGemEntity(std::shared_ptr<GemEntity> gemEntity);
    bool IsUsedGemEntity(const GemEntity& gemEntity) const;
    void GetUsedGemEntities(GemEntities& gemEntities) const;  // clears the list first
    void DetachSlots(const GemEntities& gemEntities);
    void GetGemGroupEntities(std::vector<const GemData::GemGroupEntity*>& gemGroupEntities) const;

    // --- Merging: three of one kind and level become one of the next level. Null, and nothing happens, with anything else.
    std::shared_ptr<GemEntity> MergeGems(const GemEntities& gemEntities);
    void GetMergeAvaliableGems(GemEntities& gemEntities) const;
    GemEntities GetOneGroupOfCanMergeGems(GemEntities& gemEntities, bool needSort) const;  // empty: there are none
    bool IsMergeAvaliabe(const GemEntity& gemEntity) const;

    // --- Marks on the slots that a new gem would suit
    void SetRedDotInfo(const GemEntities& gemEntities);
    void ClearGroupRedDot(int32_t groupType);
    bool CheckRedDot() const;
    bool CheckRedDot(int32_t slotId) const;

    // --- What gems and groups give
    void AddAllGemsBattleAttr(BattleAttribute& attr) const;
    void AddAllGemsShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const;
    void AddAllGemsShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const;
    void AddAllGemGroupAttr(BattleAttribute& attr) const;
    void AddAllGemGroupShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const;
    void AddAllGemGroupShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const;
    void AddGemGroupAttr(int32_t groupId, BattleAttribute& attr) const;
    void AddGemGroupShootBuff(int32_t groupId, EmittingPartType shooterType, ShooterBuff& buff) const;
    void AddGemSystemBattleAttr(BattleAttribute& attr) const;
    void AddGemSystemShootBuff(EmittingPartType shooterType, ShooterBuff& buff) const;
    void GetMergedAllCombineAttrs(std::vector<CombineAttr>& combineAttrs) const;
    int32_t GetAllGroupExtraCombatPower() const;

private:
    void AddGroup(const GemData::GemGroupDef& def);
    void FillSlots();
    template <class Visit>
    void ForEachUsedGem(Visit visit) const;

    IUserDataProxy& modelProxy;
    const GemConfig& gemConfig;
    GemPrstData& prstData;
    OrderedMap<int32_t, GemData::GemGroupEntity> gemGroupDic;
    OrderedMap<int32_t, GemData::GemSlotEntity*> gemSlotDic;
};

}  // namespace Kestrune::Data
