/*
 * Sets up a GemModel and routes its other methods to NotBuiltYet(). The constructor is the only
 * working code: it initialises modelProxy and gemConfig from the arguments of the same names, and
 * prstData from what localUserData.gemPrstData() returns. It calls none of the methods below,
 * InitGemGroupAndGemSlot() included, so constructing a model does not run that step.
 */
#include "playerdata/GemModel.hpp"

#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data {

// NOT BUILT YET

GemModel::GemModel(IUserDataProxy& modelProxy, const GemConfig& gemConfig, UserData& localUserData)
    : modelProxy(modelProxy), gemConfig(gemConfig), prstData(localUserData.gemPrstData()) {}
void GemModel::InitGemGroupAndGemSlot() { NotBuiltYet(); }
// GemEntity is known as a member of GemModel, and a return type in front of the function name is
// looked up outside the class, hence GemModel:: here but not in the parameter lists.
std::shared_ptr<GemModel::GemEntity> GemModel::GenerateGemEntity(int32_t, int32_t) const { NotBuiltYet(); }
// The third argument is taken by value, so a caller that is done with its string can move it in.
std::shared_ptr<GemModel::GemEntity> GemModel::GenerateGemEntity(int32_t, int32_t, std::string) const { NotBuiltYet(); }
void GemModel::AquireGems(const GemEntities&) { NotBuiltYet(); }
void GemModel::DestroyOwnedGemEntities(const GemEntities&) { NotBuiltYet(); }
std::shared_ptr<GemModel::GemEntity> GemModel::GetUsedGemEntity(std::string_view) const { NotBuiltYet(); }
void GemModel::GetOwnedGems(GemEntities&, bool) const { NotBuiltYet(); }
void GemModel::GetOwnedGemsByGroupType(GemEntities&, int32_t, bool) const { NotBuiltYet(); }
void GemModel::GetUnusedGemsByType(GemEntities&, int32_t) const { NotBuiltYet(); }
void GemModel::SortGemEntities(GemEntities&) { NotBuiltYet(); }
void GemModel::UseGemEntity(int32_t, const std::shared_ptr<GemEntity>&) { NotBuiltYet(); }
void GemModel::UnUseGemEntity(int32_t) { NotBuiltYet(); }
// Differs from the method above by one capital letter as well as by its argument: UnUseGemEntity()
// takes a number, UnuseGemEntity() the gem itself.
void GemModel::UnuseGemEntity(const std::shared_ptr<GemEntity>&) { NotBuiltYet(); }
bool GemModel::IsUsedGemEntity(const GemEntity&) const { NotBuiltYet(); }
void GemModel::GetUsedGemEntities(GemEntities&) const { NotBuiltYet(); }
void GemModel::DetachSlots(const GemEntities&) { NotBuiltYet(); }
void GemModel::GetGemGroupEntities(std::vector<const GemData::GemGroupEntity*>&) const { NotBuiltYet(); }
std::shared_ptr<GemModel::GemEntity> GemModel::MergeGems(const GemEntities&) { NotBuiltYet(); }
void GemModel::GetMergeAvaliableGems(GemEntities&) const { NotBuiltYet(); }
GemModel::GemEntities GemModel::GetOneGroupOfCanMergeGems(GemEntities&, bool) const { NotBuiltYet(); }
bool GemModel::IsMergeAvaliabe(const GemEntity&) const { NotBuiltYet(); }
void GemModel::SetRedDotInfo(const GemEntities&) { NotBuiltYet(); }
void GemModel::ClearGroupRedDot(int32_t) { NotBuiltYet(); }
bool GemModel::CheckRedDot() const { NotBuiltYet(); }
bool GemModel::CheckRedDot(int32_t) const { NotBuiltYet(); }
void GemModel::AddAllGemsBattleAttr(BattleAttribute&) const { NotBuiltYet(); }
void GemModel::AddAllGemsShootBuff(EmittingPartType, ShooterBuff&) const { NotBuiltYet(); }
// The reference to a map sets this apart from the overload above, which takes one part and one
// buff.
void GemModel::AddAllGemsShootBuff(OrderedMap<EmittingPartType, ShooterBuff>&) const { NotBuiltYet(); }
void GemModel::AddAllGemGroupAttr(BattleAttribute&) const { NotBuiltYet(); }
void GemModel::AddAllGemGroupShootBuff(EmittingPartType, ShooterBuff&) const { NotBuiltYet(); }
void GemModel::AddAllGemGroupShootBuff(OrderedMap<EmittingPartType, ShooterBuff>&) const { NotBuiltYet(); }
void GemModel::AddGemGroupAttr(int32_t, BattleAttribute&) const { NotBuiltYet(); }
void GemModel::AddGemGroupShootBuff(int32_t, EmittingPartType, ShooterBuff&) const { NotBuiltYet(); }
void GemModel::AddGemSystemBattleAttr(BattleAttribute&) const { NotBuiltYet(); }
void GemModel::AddGemSystemShootBuff(EmittingPartType, ShooterBuff&) const { NotBuiltYet(); }
void GemModel::GetMergedAllCombineAttrs(std::vector<CombineAttr>&) const { NotBuiltYet(); }
int32_t GemModel::GetAllGroupExtraCombatPower() const { NotBuiltYet(); }

}  // namespace Kestrune::Data
