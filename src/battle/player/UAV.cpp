/*
 * Keeps a drone at a mount point of the fighter and adds up its strength from two sources. Init
 * stores the owner and the mount before it gathers strength and place, because both steps read
 * them. The owner's share is a copy that OnOwnerAttributeChanged renews, while GetAttribute adds
 * the drone's own attribute at each call.
 */
#include "battle/player/UAV.hpp"

#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::Obj {

COMPONENT(UAV, SkyObject)

void UAV::Init(PlayerAircraft* player, EmittingPartType side, std::shared_ptr<EmittingSystemPreset> emittingPreset) {
    ownerPlayer = player;
    dummyTrans = side == EmittingPartType::UAV_R ? player->UAV_Right : player->UAV_Left;
    curEntity()->SetEmittingPreset(0, std::move(emittingPreset));
    OnOwnerAttributeChanged();
    ResetPos();
}

void UAV::ResetPos() {
    if (dummyTrans) transform().SetPosition(dummyTrans->position());
}

void UAV::MoveToPosition() {
    if (!ownerPlayer || !dummyTrans) return;
    Vector3 place = SmoothDamp(transform().position(), dummyTrans->position(), curVelocity, smoothTime, ownerPlayer->MoveSpeed(), Time::unscaledDeltaTime());
    // Height is taken over at once, so only x and z lag behind.
    place.y = ownerPlayer->transform().position().y;
    transform().SetPosition(place);
}

// A drone shares the strength that comes from talents, the fighter itself, gems and skill cards, but not from level and equipment.
void UAV::OnOwnerAttributeChanged() {
    using enum BattleAttribute::Flag;
    ownerSkillAttribute.Clear();
    for (const BattleAttribute::Flag source : {Talent, Fighter, Gem, Skill})
        if (const BattleAttribute* block = ownerPlayer ? ownerPlayer->GetSubAttribute(int32_t(source)) : nullptr) ownerSkillAttribute.Add(*block);
}

const BattleAttribute& UAV::GetAttribute() {
    allAttribute.Clear();
    allAttribute.Add(ownerSkillAttribute);
    allAttribute.Add(attribute);
    // The next call refills the same block, so a caller that needs the old numbers must copy them.
    return allAttribute;
}

void UAV::Clear() {
    SkyObject::Clear();
    ownerPlayer = nullptr;
    dummyTrans = nullptr;
    ownerSkillAttribute.Clear();
    curVelocity = Vector3(0);
}

}  // namespace Kestrune::Obj
