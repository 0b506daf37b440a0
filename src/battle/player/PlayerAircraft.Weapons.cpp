// What the fighter is armed with, and how strong it is.
#include "battle/player/PlayerAircraft.hpp"
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/UAV.hpp"

namespace Kestrune::Obj {

namespace {

// Drones and armour have one system each. The other parts are systems of the fighter's main entity, and their numbers its indices.
int32_t SystemIndex(EmittingPartType part) {
    // UAV_L, for example, gives 0, the only system of the drone's own entity, while UltimateLaser
    // gives its own enum number on the fighter. An index therefore means something only together
    // with the entity from PartOwner.
    const bool isCompanion = part == EmittingPartType::UAV_L || part == EmittingPartType::UAV_R || part == EmittingPartType::Armor;
    return isCompanion ? 0 : int32_t(part);
}

}  // namespace

// --- Weapon parts --------------------------------------------------------------------------------------

UAV* PlayerAircraft::UAVOf(EmittingPartType part) const {
    // Null has two meanings here, an empty slot or a part that is no drone; SetEmittingPreset
    // relies on both to choose its branch.
    if (part == EmittingPartType::UAV_L) return uav_Left.get();
    return part == EmittingPartType::UAV_R ? uav_Right.get() : nullptr;
}

BattleEntity* PlayerAircraft::PartOwner(EmittingPartType part) const {
    // The fighter itself is the default owner, and a companion part replaces it, even with null. A
    // missing drone thus gives null and never falls back to the fighter's entity. For armour only
    // the unit at index 0 counts.
    const BattleUnit* unit = this;
    if (part == EmittingPartType::Armor) unit = GetArmorUnit(0);
    else if (part == EmittingPartType::UAV_L || part == EmittingPartType::UAV_R) unit = UAVOf(part);
    return unit ? unit->curEntity() : nullptr;
}

EmittingSystem* PlayerAircraft::GetEmittingSystem(EmittingPartType part) const {
    const BattleEntity* owner = PartOwner(part);
    return owner ? owner->GetEmittingSystem(SystemIndex(part)) : nullptr;
}

std::shared_ptr<EmittingSystemPreset> PlayerAircraft::GetEmittingPreset(EmittingPartType part) const {
    const BattleEntity* owner = PartOwner(part);
    return owner ? owner->GetEmittingPreset(SystemIndex(part)) : nullptr;
}

void PlayerAircraft::SetEmittingPreset(EmittingPartType part, std::shared_ptr<EmittingSystemPreset> preset) {
    // A drone takes its preset through Init, which also tells it its fighter and its part; other
    // owners just store it by index. If the owner is missing the preset is dropped, but the notice
    // below still goes out. A null preset takes the same path, which is how ClearEmittingPreset
    // works.
    if (UAV* drone = UAVOf(part)) drone->Init(this, part, std::move(preset));
    else if (BattleEntity* owner = PartOwner(part)) owner->SetEmittingPreset(SystemIndex(part), std::move(preset));
    NotifiySubUnitEmittingPresetChanged(part);
}

const ShooterBuff* PlayerAircraft::GetShooterBuff(EmittingPartType part) const {
    const EmittingSystem* system = GetEmittingSystem(part);
    return system ? &system->buff() : nullptr;
}

void PlayerAircraft::AddShooterBuff(EmittingPartType part, const ShooterBuff& buff) {
    // Without the part no buff is stored, yet the sub-units are told all the same.
    if (EmittingSystem* system = GetEmittingSystem(part)) system->AddBuff(buff);
    NotifiySubUnitShooterBuffChanged(part);
}

void PlayerAircraft::ClearShooterBuff(EmittingPartType part) {
    if (EmittingSystem* system = GetEmittingSystem(part)) system->ClearBuff();
    NotifiySubUnitShooterBuffChanged(part);
}

void PlayerAircraft::SetShooting(bool value) {
    // The fighter's own shooting is switched first, then that of its armour and drones. Their
    // slots may be empty, hence the checks.
    SkyObject::SetShooting(value);
    for (const Ref<BattleUnit>& armor : armors)
        if (armor) armor->SetShooting(value);
    for (const Ref<UAV>& drone : {uav_Left, uav_Right})
        if (drone) drone->SetShooting(value);
}

// --- Strength ------------------------------------------------------------------------------------------

void PlayerAircraft::SetAttributes(const std::vector<const BattleAttribute*>& blocks) {
    // The total is built anew on each call, so the caller must pass the full set of blocks, not
    // just the changed ones.
    ClearAttribute();
    for (const BattleAttribute* block : blocks) {
        AddAttribute(*block);
        // A block with a flag of 0 or less counts towards the total but can't be asked for through
        // GetSubAttribute.
        if (block->flag <= 0) continue;
        BattleAttribute& kept = attributeDic[block->flag];
        // Clearing first makes this a replacement, not a sum. With flags 0, 2 and 2 all three
        // blocks go into the total, but entry 2 holds only the last.
        kept.Clear();
        kept.Add(*block);
    }
    // Told once, after the loop, when both the total and the kept blocks are complete.
    NotifiySubUnitAttributeChanged();
}

void PlayerAircraft::AddSpecialBuff(const SpecialBuff& buff) {
    // The base changes the buff first, so that sub-units find the new values when they are told.
    SkyObject::AddSpecialBuff(buff);
    NotifiySubUnitSpecialBuffChanged();
}

void PlayerAircraft::ClearSpecialBuff() {
    SkyObject::ClearSpecialBuff();
    NotifiySubUnitSpecialBuffChanged();
}

}  // namespace Kestrune::Obj
