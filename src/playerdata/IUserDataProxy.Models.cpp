// What the proxy hands on to the rule models.
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/EquipModel.hpp"
#include "playerdata/growth/FighterModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "playerdata/growth/TalentModel.hpp"
#include "playerdata/missions/SevenDaysLoginModel.hpp"

namespace Kestrune::Data {

// --- Equipment

void IUserDataProxy::GetUsedEquipCompIds(std::vector<int32_t>& coll, OrderedMap<EmittingPartType, int32_t>* collDic) const {
    // The model pointer is used without a check, so the proxy's models have to exist before a call
    // gets here. collDic is handed on as it came, null included, which leaves it to EquipModel to
    // deal with a missing map.
    equipModel->GetUsedEquipCompIds(coll, collDic);
}
void IUserDataProxy::GetUsedEmittingPresets(OrderedMap<EmittingPartType, std::string>& coll) const { equipModel->GetUsedEmittingPresets(coll); }
// Two results come back through atkFreq and atkAddition because the function returns void; they
// are the caller's own variables all the way down to the model.
void IUserDataProxy::GetEquipAttackValue(const CompEntity* entity, int32_t emittingSysIndex, float& atkFreq, float& atkAddition) const {
    equipModel->GetEntityAttackValue(entity, emittingSysIndex, atkFreq, atkAddition);
}
// The caller supplies the level to reckon with, and both pointers go on unchecked.
float IUserDataProxy::GetEquipEntityAPS(const CompEntity* entity, int32_t emittingSysIndex, const AttributeLevel* level) const {
    return equipModel->GetEntityAPS(entity, emittingSysIndex, level);
}
float IUserDataProxy::GetUsedEquipEntityAPS(EmittingPartType part) const { return equipModel->GetUsedEntityAPS(part); }
// attr is passed on by reference, so what the model writes lands directly in the caller's object.
// One object can be sent through the equipment, talent, fighter and gem calls in turn.
void IUserDataProxy::AddToAttributeWithEquip(PlaceId placeId, BattleAttribute& attr) const { equipModel->AddToAttributeWithEquip(placeId, attr); }
void IUserDataProxy::AddToShooterBuffWithEquip(EmittingPartType part, ShooterBuff& buff) const { equipModel->AddToShooterBuffWithEquip(part, buff); }

// --- Talents

void IUserDataProxy::AddToAttributesWithTalent(BattleAttribute& attr) const { talentModel->AddToAttributesWithTalent(attr); }
// The model's own method has no WithTalent. The ending is added by the proxy, where methods for
// equipment, talents and fighters share one class and need to name their source.
float IUserDataProxy::GetEquipEnhancedValueWithTalent() const { return talentModel->GetEquipEnhancedValue(); }
float IUserDataProxy::GetOffLineRewardValueWithTalent() const { return talentModel->GetOffLineRewardValue(); }
// The map holds raw pointers, which don't keep the levels alive; don't hold on to them longer than
// the data behind them.
void IUserDataProxy::GetAllTalentSkillLevel(OrderedMap<TalentSkillType, const AttributeLevel*>& coll) const { talentModel->GetAllTalentSkillLevel(coll); }

// --- Fighters

std::string IUserDataProxy::GetFighterUnitName(int32_t fighterId) const { return fighterModel->GetUnitName(fighterId); }
std::string IUserDataProxy::GetFighterPreviewName(int32_t fighterId) const { return fighterModel->GetPreviewName(fighterId); }
// The pointer comes back just as the model gave it. Nothing here tests the id or the result, and
// the same goes for the other level getters below.
const AttributeLevel* IUserDataProxy::GetFighterAttrLevel(int32_t fighterId) const { return fighterModel->GetAttrLevel(fighterId); }
const AttributeLevel* IUserDataProxy::GetFighterNextAttrLevel(int32_t fighterId) const { return fighterModel->GetNextAttrLevel(fighterId); }
// The model spells this GetMaxAtrrLevel, so a search for the proxy's name won't find it. Keep the
// spelling unless the model's header changes too.
const AttributeLevel* IUserDataProxy::GetFighterMaxAttrLevel(int32_t fighterId) const { return fighterModel->GetMaxAtrrLevel(fighterId); }
const AttributeLevel* IUserDataProxy::GetFighterStarAttrLevel(int32_t fighterId) const { return fighterModel->GetStarAttrLevel(fighterId); }
const AttributeLevel* IUserDataProxy::GetFighterNextStarAttrLevel(int32_t fighterId) const { return fighterModel->GetNextStarAttrLevel(fighterId); }
const AttributeLevel* IUserDataProxy::GetFighterMaxStarAttrlevel(int32_t fighterId) const { return fighterModel->GetMaxStarAttrLevel(fighterId); }
void IUserDataProxy::GetFighterExtraItems(int32_t fighterId, std::vector<const UnitData::FighterExtraItem*>& coll) const { fighterModel->GetExtraItems(fighterId, coll); }
void IUserDataProxy::GetFighterStarExtraItems(int32_t fighterId, std::vector<const UnitData::FighterExtraItem*>& coll) const {
    fighterModel->GetStarExtraItems(fighterId, coll);
}
const UnitData::FighterEntity* IUserDataProxy::GetFighterEntity(int32_t fighterId) const { return fighterModel->GetFighterEntity(fighterId); }
void IUserDataProxy::GetFighterEntities(std::vector<const UnitData::FighterEntity*>& coll) const { fighterModel->GetFighterEntities(coll); }
const UnitData::FighterExtraSkill* IUserDataProxy::GetFighterInherentSkill(int32_t fighterId) const { return fighterModel->GetFighterInherentSkill(fighterId); }
bool IUserDataProxy::HaveUpgradableFighterEntity() const { return fighterModel->HaveUpgradableEntity(); }
void IUserDataProxy::GetUnlockedExtraSkillWithFighter(int32_t fighterId, std::vector<const UnitData::FighterExtraSkill*>& coll) const {
    fighterModel->GetUnlockedExtraSkill(fighterId, coll);
}
// Fighter numbers take three calls, one for each kind of target: BattleAttribute here, then
// SpecialBuff, then ShooterBuff, which also needs the part and the equipped id.
void IUserDataProxy::AddToAttributeWithFighter(int32_t fighterId, BattleAttribute& attribute) const { fighterModel->AddToAttribute(fighterId, attribute); }
void IUserDataProxy::AddToSpecialBuffWithFighter(int32_t fighterId, SpecialBuff& buff) const { fighterModel->AddToSpecialBuff(fighterId, buff); }
void IUserDataProxy::AddToShooterBuffWithFighter(int32_t fighterId, EmittingPartType part, int32_t equippedId, ShooterBuff& buff) const {
    fighterModel->AddToShooterBuff(fighterId, part, equippedId, buff);
}
void IUserDataProxy::OverrideEmittingPresetsWithFighter(int32_t fighterId, const OrderedMap<EmittingPartType, int32_t>& equippedIdDic,
                                                        OrderedMap<EmittingPartType, std::string>& coll) const {
    // equippedIdDic is read-only input, and coll is the map that may be changed. They have the map
    // types that GetUsedEquipCompIds() and GetUsedEmittingPresets() take, so those can be called
    // first and their maps passed in here.
    fighterModel->OverrideEmittingPresets(fighterId, equippedIdDic, coll);
}
void IUserDataProxy::GetUsedSkillSetIdsWithFighter(int32_t fighterId, std::vector<int32_t>& coll) const { fighterModel->GetUsedSkillSetIdsWithFighter(fighterId, coll); }
// The const covers the proxy alone: itemDropBundles is a plain reference, so the model is free to
// rewrite the caller's list. Keep a copy beforehand if the original drops are still needed.
bool IUserDataProxy::CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles, ItemDropBundle& fighterBundle, ItemDropBundle& pieceBundle) const {
    return fighterModel->CheckAndTransferFighterToPieces(itemDropBundles, fighterBundle, pieceBundle);
}
// For callers that have no use for the two separate bundles; the list is still passed by non-const
// reference.
bool IUserDataProxy::CheckAndTransferFighterToPieces(std::vector<ItemDropBundle>& itemDropBundles) const {
    return fighterModel->CheckAndTransferFighterToPieces(itemDropBundles);
}
// One of four methods in this file without const, together with AquireGems(), UseGemEntity() and
// UnuseGemEntity(). They can't be called through a const proxy, which leaves code holding one with
// the const calls.
void IUserDataProxy::SetFighterRecord(const FighterRecord& record) { fighterModel->SetFighterRecord(record); }

// --- Gems

std::shared_ptr<IUserDataProxy::GemEntity> IUserDataProxy::GenerateGemEntity(int32_t gemType, int32_t level) const { return gemModel->GenerateGemEntity(gemType, level); }
void IUserDataProxy::AquireGems(const GemEntities& gemEntities) { gemModel->AquireGems(gemEntities); }
void IUserDataProxy::GetOwnedGems(GemEntities& gemEntities, bool withUsed) const { gemModel->GetOwnedGems(gemEntities, withUsed); }
std::shared_ptr<IUserDataProxy::GemEntity> IUserDataProxy::GetOwnedGem(std::string_view uniqueId) const { return gemModel->GetUsedGemEntity(uniqueId); }
void IUserDataProxy::GetUnusedGemsByType(GemEntities& gemEntities, int32_t gemType) const { gemModel->GetUnusedGemsByType(gemEntities, gemType); }
void IUserDataProxy::GetUsedGemEntities(GemEntities& gemEntities) const { gemModel->GetUsedGemEntities(gemEntities); }
void IUserDataProxy::GetGemGroupEntities(std::vector<const GemData::GemGroupEntity*>& gemGroupEntities) const { gemModel->GetGemGroupEntities(gemGroupEntities); }
// The shared pointer is passed by const reference at each step, so forwarding adds no owner; a
// model that wants to keep the gem has to copy the pointer.
void IUserDataProxy::UseGemEntity(int32_t slotId, const std::shared_ptr<GemEntity>& gemEntity) { gemModel->UseGemEntity(slotId, gemEntity); }
// Takes the gem and not its slot. GemModel also has UnUseGemEntity(), with a second capital U,
// which goes by number and isn't reached from here.
void IUserDataProxy::UnuseGemEntity(const std::shared_ptr<GemEntity>& gemEntity) { gemModel->UnuseGemEntity(gemEntity); }
void IUserDataProxy::AddGemSystemBattleAttr(BattleAttribute& attr) const { gemModel->AddGemSystemBattleAttr(attr); }
void IUserDataProxy::AddGemSystemShootBuff(EmittingPartType part, ShooterBuff& buff) const { gemModel->AddGemSystemShootBuff(part, buff); }
// Gem effects can be asked for at four levels, each with its own calls: the gem system, all gems,
// all groups, or one group by id. Choose one level with care, since nothing here stops a caller
// from applying several to the same attr.
void IUserDataProxy::AddAllGemsBattleAttr(BattleAttribute& attr) const { gemModel->AddAllGemsBattleAttr(attr); }
void IUserDataProxy::AddAllGemsShootBuff(EmittingPartType part, ShooterBuff& buff) const { gemModel->AddAllGemsShootBuff(part, buff); }
// Passes a whole map of buffs keyed by part in one call, where the overload above needs a call for
// each part.
void IUserDataProxy::AddAllGemsShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const { gemModel->AddAllGemsShootBuff(buffs); }
void IUserDataProxy::AddAllGemGroupAttr(BattleAttribute& attr) const { gemModel->AddAllGemGroupAttr(attr); }
void IUserDataProxy::AddAllGemGroupShootBuff(EmittingPartType part, ShooterBuff& buff) const { gemModel->AddAllGemGroupShootBuff(part, buff); }
void IUserDataProxy::AddAllGemGroupShootBuff(OrderedMap<EmittingPartType, ShooterBuff>& buffs) const { gemModel->AddAllGemGroupShootBuff(buffs); }
// groupId goes to the model unchecked, so an id that matches no group is the model's concern.
void IUserDataProxy::AddGemGroupAttr(int32_t groupId, BattleAttribute& attr) const { gemModel->AddGemGroupAttr(groupId, attr); }
void IUserDataProxy::AddGemGroupShootBuff(int32_t groupId, EmittingPartType part, ShooterBuff& buff) const { gemModel->AddGemGroupShootBuff(groupId, part, buff); }
// The list belongs to the caller and is not cleared here before it is passed on.
void IUserDataProxy::GetMergedCombineAttr(std::vector<CombineAttr>& combineAttrs) const { gemModel->GetMergedAllCombineAttrs(combineAttrs); }
int32_t IUserDataProxy::GetAllGemGroupsExtraCombatPower() const { return gemModel->GetAllGroupExtraCombatPower(); }

// --- The first seven days

bool IUserDataProxy::HasAvaliableSevenDaysReward() const { return sevenDaysLoginModel->HasAvaliableReward(); }

}  // namespace Kestrune::Data
