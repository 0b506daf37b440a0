/*
 * Flies a mirrored copy of the fighter for a limited time of battle. InitAircraft draws
 * attributes, buffs and emitting presets from the owner through the same OnOwner handlers that
 * pass on later changes, so the owner is set before they run. Each update lets the base fighter
 * act first and then puts the phantom back at the mirrored place, so that place wins over other
 * movement.
 */
#include "battle/player/PhantomAircraft.hpp"

#include "battle/parts/BattleEntity.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune::Obj {

COMPONENT(PhantomAircraft, PlayerAircraft)

void PhantomAircraft::InitAircraft(PlayerAircraft* owner, const PhantomSkillConfig* skillConfig) {
    this->owner = owner;
    duration = skillConfig ? skillConfig->phantomDuration : 0;
    phantomAttribute.Clear();
    phantomAttribute.atkDmgRatio = skillConfig ? skillConfig->phantomAtkRatio : 0;
    OnOwnerAttributeChanged();
    OnOwnerSpecialBuffChanged();
    SetIgnoreDamage(true);
    CheckHP(true, false);
    for (int32_t part = 0; part < emittingPartTypeCount; ++part) {
        OnOwnerEmittingPresetChanged(EmittingPartType(part));
        OnOwnerShooterBuffChanged(EmittingPartType(part));
    }
    PositionThis();
    SetState(BattleUnitState::Pose);
    timer = 0;
}

// Puts the phantom on the other side of the screen's middle, banked the other way.
void PhantomAircraft::PositionThis() {
    if (!owner) return;
    const float middle = unitCamera->ViewportToWorld({0.5f, 0.5f, 10}).x;
    const Vector3 place = owner->transform().position();
    // With the middle at x = 1 and the owner at x = 3, the phantom stands at 2 * 1 - 3 = -1.
    transform().SetPosition({2 * middle - place.x, place.y, place.z});
    if (!modelRoot || !owner->modelRoot) return;
    const Vector3 angles = owner->modelRoot->transform().euler();
    modelRoot->transform().SetEuler({angles.x, angles.y, -angles.z});
}

void PhantomAircraft::UpdateState(float deltaTime) {
    // The base update can end this unit's use, so the lease is checked before a member is touched
    // again.
    const Leased<BattleUnit> life = this;
    PlayerAircraft::UpdateState(deltaTime);
    if (!life) return;
    // Time outside battle doesn't count. Without a config the duration is 0, and the first
    // battling update ends the phantom.
    if (battleManager->IsBattlingState() && (timer += deltaTime) >= duration) {
        timer = 0;
        ForceDestroy();
    }
    PositionThis();
}

void PhantomAircraft::Clear() {
    PlayerAircraft::Clear();
    owner = nullptr;
    timer = duration = 0;
}

// --- As its owner changes --------------------------------------------------------------------------------

void PhantomAircraft::OnOwnerAttributeChanged() { SetAttributes({&owner->GetAttribute(), &phantomAttribute}); }

void PhantomAircraft::OnOwnerSpecialBuffChanged() {
    // Cleared first, so that repeated calls don't stack the owner's buff.
    ClearSpecialBuff();
    AddSpecialBuff(owner->GetSpecialBuff());
}

void PhantomAircraft::OnOwnerEmittingPresetChanged(EmittingPartType partType) { SetEmittingPreset(partType, owner->GetEmittingPreset(partType)); }

void PhantomAircraft::OnOwnerShooterBuffChanged(EmittingPartType partType) {
    ClearShooterBuff(partType);
    if (const ShooterBuff* buff = owner->GetShooterBuff(partType)) AddShooterBuff(partType, *buff);
}

}  // namespace Kestrune::Obj
