/*
 * Defines the members of GemSlotEntity and GemGroupEntity inside the nested GemData namespace,
 * each body being a single call to NotBuiltYet(). The two slot methods are the ones without const;
 * the group's methods are const and give results by return value or through a reference.
 */
#include "playerdata/GemGroup.hpp"

#include "playerdata/NotBuiltYet.hpp"

namespace Kestrune::Data::GemData {

// NOT BUILT YET

void GemSlotEntity::EmbedGem(std::shared_ptr<GemEntity>) { NotBuiltYet(); }
void GemSlotEntity::DetachGem() { NotBuiltYet(); }
const GemSlotEntity* GemGroupEntity::GetOneEmptySlot() const { NotBuiltYet(); }
int32_t GemGroupEntity::GetOneEmptySlotId() const { NotBuiltYet(); }
int32_t GemGroupEntity::GetGroupGemsTotalLevel() const { NotBuiltYet(); }
int32_t GemGroupEntity::GetActiveRewardAttrCount() const { NotBuiltYet(); }
void GemGroupEntity::AddBattleAttr(BattleAttribute&) const { NotBuiltYet(); }
void GemGroupEntity::AddShootBuff(EmittingPartType, ShooterBuff&) const { NotBuiltYet(); }
void GemGroupEntity::AddShootBuff(OrderedMap<EmittingPartType, ShooterBuff>&) const { NotBuiltYet(); }
int32_t GemGroupEntity::GetActiveExtraCombatPower() const { NotBuiltYet(); }
void GemGroupEntity::ExtractAttrDefToAttrs(std::vector<CombineAttr>&, bool) const { NotBuiltYet(); }
// The spelling has to stay the same as in the header, so a rename means changing both together.
void GemGroupEntity::ExtarctNotActiveDefToAttrs(std::vector<CombineAttr>&, bool) const { NotBuiltYet(); }

}  // namespace Kestrune::Data::GemData
