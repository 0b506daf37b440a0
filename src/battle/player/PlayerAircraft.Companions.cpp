// What flies with the fighter: drones, armour, pets, satellites, shields and a phantom.
#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PhantomAircraft.hpp"
#include "battle/player/Satellite.hpp"
#include "battle/player/Shield.hpp"
#include "battle/player/UAV.hpp"
#include "battle/units/BattleUnitPool.hpp"
#include "config/GameConst.hpp"
#include "foundation/helpers/WalkBackwards.hpp"

namespace Kestrune::Obj {

namespace {

// Each companion leaves the list before it is released, and the list is read afresh every round,
// so a release that changes the list does no harm to the loop. Empty entries are just dropped.
template <class T>
void ReleaseAll(std::vector<Ref<T>>& companions) {
    while (!companions.empty()) {
        const Ref<T> last = companions.back();
        companions.pop_back();
        if (last) PlayerAircraft::ReleaseExtBattleUnit(*last);
    }
}

template <class T>
void ReleaseAt(std::vector<Ref<T>>& companions, int32_t index) {
    // The cast turns a negative index into a huge one: -1 becomes the largest size_t and fails the
    // same test as an index past the end.
    if (size_t(index) >= companions.size()) return;
    const Ref<T> companion = companions[size_t(index)];
    companions.erase(companions.begin() + index);
    if (companion) PlayerAircraft::ReleaseExtBattleUnit(*companion);
}

// Finds the entry by address, so an equal unit of the same kind stays. The entry goes before the
// unit is cleared, so nothing that runs during Clear meets it in the list.
template <class T>
void Release(std::vector<Ref<T>>& companions, T& companion) {
    std::erase(companions, &companion);
    PlayerAircraft::ReleaseExtBattleUnit(companion);
}

// Gives null for an index outside the list, negative ones included.
template <class T>
T* At(const std::vector<Ref<T>>& companions, int32_t index) {
    return size_t(index) < companions.size() ? companions[size_t(index)].get() : nullptr;
}

// Updates all companions. Those that have died are released, and so is one whose update fails.
template <class T>
void UpdateAll(std::vector<Ref<T>>& companions, float deltaTime) {
    const auto release = [&companions](T& companion) { Release(companions, companion); };
    WalkBackwards(
        companions, "a companion of the fighter", [&](T& companion) { companion.IsDied() ? release(companion) : companion.UpdateState(deltaTime); }, release);
}

}  // namespace

// --- Telling companions what has changed -----------------------------------------------------------------

void PlayerAircraft::FetchSubBattleUnits(std::vector<ISubBattleUnit*>& list) const {
    // A dynamic_cast of null gives null, so empty slots need no test of their own. Companions that
    // don't implement ISubBattleUnit are left out here and hear of no changes.
    const auto add = [&list](auto* companion) {
        if (auto* follower = dynamic_cast<ISubBattleUnit*>(companion)) list.push_back(follower);
    };
    add(uav_Left.get());
    add(uav_Right.get());
    add(petController.get());
    for (const Ref<PlayerAircraft>& aircraft : extensionAircrafts) add(aircraft.get());
    for (const Ref<BattleExtensionObj>& extension : extensionObjects) add(extension.get());
    for (const Ref<BattleUnit>& armor : armors) add(armor.get());
}

// Gathers the followers anew for each message, as companions may have come or gone since the last
// one. The list holds bare pointers and is emptied afterwards so that none outlives its unit. It
// is a member shared by all messages, so tell must not start another message on the same fighter.
template <class F>
void PlayerAircraft::NotifiySubUnits(F&& tell) {
    subBattleUnits.clear();
    FetchSubBattleUnits(subBattleUnits);
    for (ISubBattleUnit* follower : subBattleUnits) tell(*follower);
    subBattleUnits.clear();
}

void PlayerAircraft::NotifiySubUnitHpMAXChanged() {
    NotifiySubUnits([](ISubBattleUnit& follower) { follower.OnOwnerHpMAXChanged(); });
}
void PlayerAircraft::NotifiySubUnitAttributeChanged() {
    NotifiySubUnits([](ISubBattleUnit& follower) { follower.OnOwnerAttributeChanged(); });
}
void PlayerAircraft::NotifiySubUnitSpecialBuffChanged() {
    NotifiySubUnits([](ISubBattleUnit& follower) { follower.OnOwnerSpecialBuffChanged(); });
}
void PlayerAircraft::NotifiySubUnitShooterBuffChanged(EmittingPartType part) {
    NotifiySubUnits([part](ISubBattleUnit& follower) { follower.OnOwnerShooterBuffChanged(part); });
}
void PlayerAircraft::NotifiySubUnitEmittingPresetChanged(EmittingPartType part) {
    NotifiySubUnits([part](ISubBattleUnit& follower) { follower.OnOwnerEmittingPresetChanged(part); });
}

// --- Companions come and go --------------------------------------------------------------------------------

BattleUnit* PlayerAircraft::CreateExtBattleUnit(std::string_view unitResName, Transform* parent, BattleObjectId objectId, int32_t unitLevel,
                                                BattleUnitProperty unitProperty) {
    // Returns null if the pool has no such unit. Otherwise the caller has the unit until it hands
    // it to ReleaseExtBattleUnit, which is the way back to the pool.
    BattleUnitPool& pool = *BattleUnitPool::instance();
    pool.RegisterPrefab(unitResName);  // loads the unit now if the stage hasn't prepared it
    BattleUnit* unit = pool.GetByName(unitResName);
    if (!unit) return nullptr;
    if (parent) unit->transform().SetParent(parent);
    unit->Ready();
    unit->Init(battleModelProxy, battleManager, objManagerProxy, effectPlayer);
    unit->SetBattlePlane(stageCamera(), battlePlane);
    unit->InitProperties(objectId, unitLevel, unitProperty);
    return unit;
}

void PlayerAircraft::ReleaseExtBattleUnit(BattleUnit& unit) {
    // Guarded, so that a unit whose Clear fails still goes back to the pool.
    Guard("clearing a companion", [&unit] { unit.Clear(); });
    BattleUnitPool::instance()->Release(&unit);
}

BattleUnit* PlayerAircraft::CreateCompanion(std::string_view unitResName, Transform* parent, const ClassInfo& kind) {
    BattleUnit* unit = CreateExtBattleUnit(unitResName, parent, BattleObjectId::Null, 1, BattleUnitProperty::Null);
    if (!unit) return nullptr;
    // The resource name comes from outside, so the unit may be of another class than the caller
    // needs. It is checked here and given back at once, and the caller sees null just as for an
    // unknown name.
    if (!unit->classInfo().Is(kind)) {
        Log::Error(Format("the unit \"{0}\" is no {1}", unitResName, kind.name));
        ReleaseExtBattleUnit(*unit);
        return nullptr;
    }
    // Puts the unit at its parent's origin. Without a parent its place is left as it is.
    if (parent) unit->transform().ResetLocal();
    return unit;
}

// Place 1 is the left drone and place 2 the right one. Other places give null, which callers
// taking a place from outside must test.
Ref<UAV>* PlayerAircraft::UAVSlot(int32_t place) {
    if (place == 1) return &uav_Left;
    return place == 2 ? &uav_Right : nullptr;
}

void PlayerAircraft::AddUAV(std::string_view unitResName, int32_t place) {
    Ref<UAV>* slot = UAVSlot(place);
    if (!slot) return;
    // The old drone goes first, so if the new one can't be made the slot stays empty.
    RemoveUAV(place);
    *slot = CreateCompanion<UAV>(unitResName, nullptr);
    // A drone may join in the middle of a battle, so it takes over the state and the shooting that
    // the fighter has now.
    if (!*slot) return;
    (*slot)->SetState(GetCurState());
    (*slot)->SetShooting(GetShooting());
}

void PlayerAircraft::RemoveUAV(int32_t place) {
    Ref<UAV>* slot = UAVSlot(place);
    if (!slot) return;
    // The slot is emptied before the drone is released, so a second call in the meantime finds
    // nothing to release.
    if (const Ref<UAV> drone = std::exchange(*slot, nullptr)) ReleaseExtBattleUnit(*drone);
}

void PlayerAircraft::ResetUAV() {
    for (const Ref<UAV>& drone : {uav_Left, uav_Right})
        if (drone) drone->ResetPos();
}

void PlayerAircraft::AddArmorUnit(std::string_view unitResName) {
    BattleUnit* armor = CreateCompanion<BattleUnit>(unitResName, armorRoot.get());
    if (!armor) return;
    // Goes through StateOfArmor, so an armour added while the fighter is in PrepareDestroy starts
    // in Ready instead.
    armor->SetState(StateOfArmor(GetCurState()));
    armor->SetShooting(GetShooting());
    armors.emplace_back(armor);
}

// Later armours move down by one: after index 1 of three is removed, the former index 2 is found
// at 1. Indexes kept elsewhere must follow.
void PlayerAircraft::RemoveArmorUnit(int32_t index) { ReleaseAt(armors, index); }
BattleUnit* PlayerAircraft::GetArmorUnit(int32_t index) const { return At(armors, index); }

// In the state PrepareDestroy an armour would die while the fighter waits for another life, and be missing then.
BattleUnit::BattleUnitState PlayerAircraft::StateOfArmor(BattleUnitState state) { return state == BattleUnitState::PrepareDestroy ? BattleUnitState::Ready : state; }

void PlayerAircraft::AddExtensionAircraft(std::string_view unitResName, const AssistSkillConfig* extConfig) {
    auto* aircraft = CreateCompanion<PlayerAircraft>(unitResName, aircraftRoot.get());
    if (!aircraft) return;
    extensionAircrafts.emplace_back(aircraft);
    // The phantom copies from this fighter as it is now. A config of another kind becomes null
    // here, and InitAircraft then gives the phantom no duration and no attack share.
    if (auto* phantom = dynamic_cast<PhantomAircraft*>(aircraft)) phantom->InitAircraft(this, dynamic_cast<const PhantomSkillConfig*>(extConfig));
}

void PlayerAircraft::RemoveExtensionAircraft(int32_t index) { ReleaseAt(extensionAircrafts, index); }
BattleUnit* PlayerAircraft::GetExtensionAircraft(int32_t index) const { return At(extensionAircrafts, index); }

// Leaves all lists and both drone slots empty. The pet controller is only cleared and stays, since
// the pet methods below use it again.
void PlayerAircraft::ReleaseCompanions() {
    ReleaseAll(armors);
    if (petController) petController->Clear();
    RemoveUAV(1);
    RemoveUAV(2);
    ReleaseAll(extensionObjects);
    ReleaseAll(extensionAircrafts);
}

// --- Satellites and shields ----------------------------------------------------------------------------------

void PlayerAircraft::AddExtension(int32_t extId, const AssistSkillConfig* extConfig) {
    // The id is the enum's own number. Ids other than the shields' and the satellite's do nothing.
    const auto type = BattleExtensionType(extId);
    if (type == BattleExtensionType::Shield || type == BattleExtensionType::RevivalShield) return AddShield(type);
    Satellite* satellite = type == BattleExtensionType::Satellite ? FetchSatellite() : nullptr;
    if (!satellite) return;
    satellite->SetExtType(type);
    // Without a config a reused satellite keeps the template it has. A config of another kind
    // reaches it as null.
    if (extConfig) satellite->SetSatelliteTemplate(dynamic_cast<const SatelliteConfig*>(extConfig));
    satellite->ToRun();
}

// Keeps the fighter to one satellite: adding it again finds the one in the list, and AddExtension
// sets that going once more.
Satellite* PlayerAircraft::FetchSatellite() {
    for (const Ref<BattleExtensionObj>& extension : extensionObjects)
        if (auto* satellite = dynamic_cast<Satellite*>(extension.get())) return satellite;
    auto* satellite = CreateCompanion<Satellite>(GameConst::SATELLITE_RES_NAME, extensionRoot.get());
    if (satellite) extensionObjects.emplace_back(satellite);
    return satellite;
}

void PlayerAircraft::AddShield(BattleExtensionType type) {
    const bool isRevival = type == BattleExtensionType::RevivalShield;
    auto* shield = CreateCompanion<Shield>(isRevival ? GameConst::REVIVAL_SHIELD_RES_NAME : GameConst::SHIELD_RES_NAME, extensionRoot.get());
    if (!shield) return;
    extensionObjects.emplace_back(shield);
    shield->SetExtType(type);
    shield->shieldType = isRevival ? Shield::ShieldType::Revival : Shield::ShieldType::Normal;
    shield->ToRun();
    if (isRevival) {
        // The bubble can't be worn down until UpdateShieldTime lifts this. The timer starts again
        // from 0, which also lengthens the life of shields already up, as they share it.
        shield->curEntity()->IgnoreDamage = true;
        revivalShieldTimer = 0;
    }
    // The fighter itself takes no damage while a shield is up. UpdateExtensions withdraws this
    // when the last shield is released.
    SetIgnoreDamage(true);
}

// A shield plays its end. A satellite is gone at the next update, unless it is set going again before.
void PlayerAircraft::DestroyExtension(int32_t extId) {
    WalkBackwards(extensionObjects, [extId](BattleExtensionObj& extension) {
        if (int32_t(extension.extType()) != extId) return;
        extension.ForceDestroy();
        if (extension.extType() == BattleExtensionType::Satellite) extension.StopRun();
    });
}

// All shields last by the time since the last revival, but only a revival shield makes that time pass.
void PlayerAircraft::UpdateShieldTime(Shield& shield, float deltaTime) {
    if (shield.shieldType == Shield::ShieldType::Revival) revivalShieldTimer += deltaTime;
    // With a duration of 5 seconds and a warning of 1, the warning starts at 5 - 1 = 4 seconds.
    // The flag keeps it from starting again each frame.
    if (revivalShieldTimer >= revivalShieldDur() - revivalShieldWarningDur() && !shield.isWarningState) shield.ToWarningState();
    BattleEntity* bubble = shield.curEntity();
    // A bubble without hp is already at its end, so it isn't destroyed a second time.
    if (revivalShieldTimer < revivalShieldDur() || bubble->hp() <= 0) return;
    bubble->IgnoreDamage = false;
    shield.ForceDestroy();
}

// --- Each frame ----------------------------------------------------------------------------------------------

void PlayerAircraft::UpdateUAVs(float deltaTime) {
    for (const int32_t place : {1, 2}) {
        UAV* drone = UAVSlot(place)->get();
        if (!drone) continue;
        const auto update = [drone, deltaTime] {
            drone->UpdateState(deltaTime);
            drone->MoveToPosition();
        };
        // The order matters: a dead drone is removed without another update, and a living one is
        // removed only if its update fails.
        if (drone->IsDied() || !Guard("a drone", update)) RemoveUAV(place);
    }
}

void PlayerAircraft::UpdateArmors(float deltaTime) { UpdateAll(armors, deltaTime); }
void PlayerAircraft::UpdateExtAircrafts(float deltaTime) { UpdateAll(extensionAircrafts, deltaTime); }

void PlayerAircraft::UpdateExtensions(float deltaTime) {
    const auto isShield = [](const Ref<BattleExtensionObj>& extension) { return dynamic_cast<const Shield*>(extension.get()) != nullptr; };
    const auto release = [&](BattleExtensionObj& extension) {
        // Asked before the release, because afterwards the unit is back in the pool and no longer
        // the fighter's.
        const bool wasShield = isShield(&extension);
        Release(extensionObjects, extension);
        // With two shields up, the first release finds the other and keeps the protection, and the
        // second ends it. Releasing a satellite leaves the flag alone.
        if (wasShield) SetIgnoreDamage(std::any_of(extensionObjects.begin(), extensionObjects.end(), isShield));
    };
    const auto update = [&](BattleExtensionObj& extension) {
        // The time comes first, so a shield that runs out in this frame is already ending when
        // HasEnded is asked.
        if (auto* shield = dynamic_cast<Shield*>(&extension)) UpdateShieldTime(*shield, deltaTime);
        extension.HasEnded() ? release(extension) : extension.UpdateState(deltaTime);
    };
    WalkBackwards(extensionObjects, "an extension of the fighter", update, release);
}

// --- Pets --------------------------------------------------------------------------------------------

void PlayerAircraft::InitPets(const PetConfig* config, const AttributeLevel* fighterStarLevel) { petController->InitPets(config, fighterStarLevel); }
// The pet methods use petController without a test, so it must exist before they are called.
void PlayerAircraft::PetsExitCabin() { petController->ExitCabin(); }
void PlayerAircraft::PetsEnterCabin() { petController->EnterCabin(); }
void PlayerAircraft::SetTargetForPet(BattleEntity* entity) { targetForPet = entity; }

}  // namespace Kestrune::Obj
