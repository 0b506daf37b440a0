// The rules of fighters: their levels and stars, the extra skills that these unlock, and what a fighter gives to a battle.
// Keeps one entity a fighter, which screens may hold on to: it is brought up to date in place.
// Takes no prices and raises no events; the proxies do both round its calls.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "config/DataFlags.hpp"
#include "config/tables/UnitData.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/Ref.hpp"
#include "playerdata/records/PlayerRecords.hpp"

namespace Kestrune::Data {

class FighterConfig;
class IUserDataProxy;
class UserData;

class FighterModel : public Tracked {
public:
    using Entity = UnitData::FighterEntity;
    using ExtraItem = UnitData::FighterExtraItem;
    using ExtraSkill = UnitData::FighterExtraSkill;

    FighterModel(IUserDataProxy& modelProxy, const FighterConfig& config, UserData& localUserData);

    const Entity* GetFighterEntity(int32_t fid) const;  // null for an unknown fighter
    void GetFighterEntities(std::vector<const Entity*>& coll) const;
    void GetExtraItems(int32_t fid, std::vector<const ExtraItem*>& coll) const;      // unlocked by levels
    void GetStarExtraItems(int32_t fid, std::vector<const ExtraItem*>& coll) const;  // unlocked by stars
    std::string GetUnitName(int32_t fid) const;
    std::string GetPreviewName(int32_t fid) const;

    // --- Rows: the current ones are null for a fighter that isn't owned, the next ones also at the top
    const AttributeLevel* GetAttrLevel(int32_t fid) const;
    const AttributeLevel* GetNextAttrLevel(int32_t fid) const;
    const AttributeLevel* GetMaxAtrrLevel(int32_t fid) const;
    const AttributeLevel* GetStarAttrLevel(int32_t fid) const;
    const AttributeLevel* GetNextStarAttrLevel(int32_t fid) const;
    const AttributeLevel* GetMaxStarAttrLevel(int32_t fid) const;
    int32_t GetLevelForNextStar(int32_t fid) const;                                // the level that the fighter needs for its next star row
    int32_t StarAttLevelIndexOf(int32_t fid, int32_t star, float progress) const;  // -1: no row fits

    // --- Steps. Can: there is a next one, and the player has its price.
    bool CanRaiseLevel(int32_t fid) const;
    bool CanRaiseStar(int32_t fid) const;
    void UpgradeFighter(int32_t fid);
    void UpgradeFighterStar(int32_t fid);
    void SetFighterRecord(const FighterRecord& record);
    void ReinitFighter(int32_t fighterId);  // call this after other code has stored the fighter's record
    bool HaveUpgradableEntity() const;
    void ResetFighterData(int32_t fid);
    UnitData::ResetFighterData CalcFighterReset(const Entity& fighterEntity) const;
    std::vector<ItemBundle> GetResetFighterReturnItemBundle(const Entity& fighterEntity) const;

    // --- What a fighter brings into a battle: its own, and what was unlocked on any fighter for all
    const ExtraSkill* GetFighterInherentSkill(int32_t fid) const;
    void GetUnlockedExtraSkill(int32_t fid, std::vector<const ExtraSkill*>& coll) const;
    void AddToAttribute(int32_t fid, BattleAttribute& attribute) const;
    void AddToSpecialBuff(int32_t fid, SpecialBuff& buff) const;
    void AddToShooterBuff(int32_t fid, EmittingPartType shooterType, int32_t equippedId, ShooterBuff& buff) const;
    void OverrideEmittingPresets(int32_t fid, const OrderedMap<EmittingPartType, int32_t>& equippedIdDic, OrderedMap<EmittingPartType, std::string>& coll) const;
    void GetUsedSkillSetIdsWithFighter(int32_t fid, std::vector<int32_t>& coll) const;

    // --- Rewards of fighters that the player has already. The first one in a list becomes its pieces, as fighterBundle and pieceBundle
    // show; any other does so when it is granted.
    bool HasSameFighter(const ItemDropBundle& itemDropBundle) const;
    void TransferFighterToPieces(ItemDropBundle& itemDropBundle) const;
    bool CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles, ItemDropBundle& fighterBundle, ItemDropBundle& pieceBundle) const;
    bool CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles) const;

private:
    void OnItemChanged(ItemChangeFlag flag);
    void OnCoreDataChanged(CoreDataChangeFlag flag);
    void RefreshEntity(int32_t fid);
    void RefreshEntities();
    void AddUnlockedSkills(int32_t fid, std::vector<const ExtraSkill*>& coll) const;  // without the inherent one

    const FighterConfig& config;
    UserData& userData;
    OrderedMap<int32_t, Entity> fighterEntityDic;
    OrderedMap<int32_t, std::vector<ExtraItem>> extraItemDic;
    OrderedMap<int32_t, std::vector<ExtraItem>> starExtraItemDic;
};

}  // namespace Kestrune::Data
