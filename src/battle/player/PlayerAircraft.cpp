/*
 * Carries the fighter through its life: set-up, the step of each frame, changes of state, death,
 * revival and clearing. Each stage runs the SkyObject part first and then passes on to pets,
 * drones, armour and the other companions. That base part can end the fighter's life, so the step
 * and the change of state check a lease before they go on. HP is held by the first entity alone,
 * and the HP methods just forward to it. InitProperties has to come before the first step, because
 * it makes the pet controller that the later methods use unchecked.
 */
#include "battle/player/PlayerAircraft.hpp"

#include "battle/parts/BattleEntity.hpp"
#include "battle/player/UAV.hpp"
#include "engine/audio/AudioSource.hpp"
#include "foundation/helpers/WalkBackwards.hpp"

namespace Kestrune::Obj {

COMPONENT(PlayerAircraft, SkyObject)

void PlayerAircraft::Awake() {
    SkyObject::Awake();
    // Turns speed into banking, the wrong way round on purpose: the faster, the less. A MoveSpeed
    // of 1.1 gives 28, 7.15 gives 15 and 13.2 gives 2.
    ratio = Lerp(2, 28, 1 - InverseLerp(0.1f, 1.2f, MoveSpeed() / 11));
}

void PlayerAircraft::InitProperties(BattleObjectId id, int32_t unitLevel, BattleUnitProperty unitProperty) {
    SkyObject::InitProperties(id, unitLevel, unitProperty);
    // Clear leaves the controller in place, so a fighter that is used again keeps the one it has.
    if (!petController) petController = std::make_unique<BattlePetController>(this);
    // Registers both ultimate systems for shooting by hand; FireUltimate starts them.
    for (const EmittingPartType part : {EmittingPartType::UltimateLaser, EmittingPartType::UltimateBomb}) mainEntity().AddManuaShootEmittingSys(int32_t(part));
    ResetFlight();
    CalcEnterPlaces();
    isUltimateSkillReleasing = false;  // a skill may have been asked for when the last fight was over
}

void PlayerAircraft::UpdateState(float deltaTime) {
    const Leased<BattleUnit> life = this;
    SkyObject::UpdateState(deltaTime);
    if (!life) return;  // the fighter was defeated, and has left the battle
    petController->Update(deltaTime);
    UpdateSkills(deltaTime);
    UpdateFlyingState(deltaTime);
    UpdateUAVs(deltaTime);
    UpdateArmors(deltaTime);
    UpdateExtensions(deltaTime);
    UpdateExtAircrafts(deltaTime);
}

void PlayerAircraft::SetState(BattleUnitState newState) {
    // Taken before the base call, since the new state may end this life, and the companions must
    // then be left alone.
    const Leased<BattleUnit> life = this;
    SkyObject::SetState(newState);
    if (!life) return;
    if (newState == BattleUnitState::Ready) ApplyReadyState();
    // Armour gets a state translated by StateOfArmor, while drones get the fighter's own.
    for (const Ref<BattleUnit>& armor : armors)
        if (armor) armor->SetState(StateOfArmor(newState));
    for (const Ref<UAV>& drone : {uav_Left, uav_Right})
        if (drone) drone->SetState(newState);
}

void PlayerAircraft::Clear() {
    SkyObject::Clear();
    attributeDic.Clear();
    inherentAssistSkillConfig = nullptr;
    activeSkillDatas.Clear();
    targetForPet = nullptr;
    ReleaseCompanions();
    ResetFlight();
    ultimateSkillTimer = revivalShieldTimer = 0;
    // Must come before the skill data is dropped, because it checks there whether the skill is the
    // laser.
    EndLaserSound();
    ultimateSkillData = nullptr;
    isUltimateSkillReleasing = false;
    // The member is emptied first, so no later call can reach a channel that has been given back.
    if (AudioSource* channel = std::exchange(skillAudioSource, nullptr).get(); channel && effectPlayer) effectPlayer->DespawnMultipleAudioSource(channel);
}

// --- HP ----------------------------------------------------------------------------------------------

BattleEntity& PlayerAircraft::mainEntity() const { return *curEntities.at(0); }

int64_t PlayerAircraft::hp() const { return mainEntity().hp(); }
int64_t PlayerAircraft::hpMAX() const { return mainEntity().hpMAX(); }
void PlayerAircraft::Recover(int64_t value) { mainEntity().Recover(value); }
void PlayerAircraft::SetHP(int64_t value) { mainEntity().SetHP(value); }
void PlayerAircraft::SetIgnoreDamage(bool value) { mainEntity().IgnoreDamage = value; }

void PlayerAircraft::CheckHP(bool toFull, bool recoverDiff) {
    mainEntity().CheckHP(toFull, recoverDiff);
    NotifiySubUnitHpMAXChanged();
}

// --- Death and another life ----------------------------------------------------------------------------

void PlayerAircraft::ApplyPreapareDestroyState() {
    if (petController->HasPets()) petController->ForceDestroy();
    WalkBackwards(extensionAircrafts, [](PlayerAircraft& aircraft) { aircraft.ForceDestroy(); });
}

// Only the pets hold up the destruction; the extension aircraft are told to go but not waited for.
bool PlayerAircraft::IsPrepareDestroyStateFinished() { return !petController->isDestroying(); }

// Restores nothing itself: the fighter comes back only when Revival is called.
void PlayerAircraft::ToRevival() { onUnitRevival.Invoke(this); }

void PlayerAircraft::Revival() {
    // HP is filled first, because the loop below reports each entity's new HP, negated: 500 HP
    // goes out as -500.
    CurEntitiesFullHP();
    if (petController->HasPets()) petController->ReinitPets();
    for (const Ref<BattleEntity>& entity : curEntities)
        if (entity) NotifyHPChanged(entity.get(), -entity->hp());
    if (revivalShieldDur() > 0) AddExtension(int32_t(BattleExtensionType::RevivalShield));
    ++revivalCount;
}

}  // namespace Kestrune::Obj
