/*
 * Flies a fighter's pets as a state machine. They wait hidden in Init; a target in
 * owner->targetForPet sends them through ExitCabin and Ready to Tracking, where they swarm around
 * an anchor that follows the target. Once it is gone they wait, fly back and, if none appears,
 * hide again. Update first drops pets that no longer exist, because the steps after it use
 * pet.unit unchecked, then moves them by state and lets each update itself. Pets sent to die move
 * to destroyingPets and are updated there until they have died.
 */
#include "battle/player/BattlePetController.hpp"

#include <array>

#include "battle/parts/BattleEntity.hpp"
#include "battle/player/PlayerAircraft.hpp"
#include "engine/core/Numbers.hpp"
#include "engine/core/Random.hpp"
#include "engine/core/Time.hpp"
#include "foundation/helpers/WalkBackwards.hpp"

namespace Kestrune::Obj {

namespace {

constexpr Vector3 initOffset{0, -0.15f, 0};  // the pets' hiding place, seen from the fighter
constexpr float arrived = 0.05f;             // a pet that is this near to its hiding place is hidden
constexpr float trackingIdleDelay = 1, readyIdleDelay = 0.5f;
constexpr float cabinFrames = 3;        // the smoothing time of the way out and in, in frames
constexpr float timeDiff = 0.05f;       // by this much each further pet has a longer smoothing time
constexpr float formationSize = 1.8f;   // a pet shoots within this distance of the anchor
// Also the limit for the number of pets, as each needs a place of its own.
constexpr size_t trackingPosCount = 8;  // places in the swarm
constexpr int32_t defaultPetCount = 6;  // for a fighter without a star

// These two turn a part about the upright axis only.
void SmoothRotate(Transform& trans, float yaw, float speed) {
    const Vector3 now = trans.euler();
    // speed is the largest turn of this one step, so callers scale it by the frame time.
    trans.SetRotation(RotateTowards(trans.rotation(), FromEuler({now.x, yaw, now.z}), speed));
}

void LookAt(Transform& trans, Vector3 dir, float speed) { SmoothRotate(trans, ToEuler(LookRotation(dir)).y, speed); }

}  // namespace

// --- Coming and going ------------------------------------------------------------------------------------

void BattlePetController::InitPets(const PetConfig* config, const AttributeLevel* fighterStarLevel) {
    // Clear also drops the config and the star level, so it must come before they are set.
    Clear();
    petConfig = config;
    this->fighterStarLevel = fighterStarLevel;
    if (petConfig) BuildPets();
}

// Uses the config stored by InitPets, which ForceDestroy keeps but Clear drops. The new pets are
// added to the list, so the old ones must have left it.
void BattlePetController::ReinitPets() { BuildPets(); }

void BattlePetController::BuildPets() {
    // The anchor is a sibling of the fighter, not its child, so that it can follow a target
    // freely. It is made once and then reused.
    if (!anchor) anchor = &SceneObject::Create("[PetAnchor]", owner->transform().parent()).transform();
    const int32_t petCount = fighterStarLevel ? fighterStarLevel->pointPetCount : defaultPetCount;
    const size_t count = size_t(std::clamp(petCount, 0, int32_t(trackingPosCount)));
    const std::vector<Ref<Transform>>& places = owner->Pet_Archors;
    for (size_t i = 0; i < count; ++i) {
        auto* unit = owner->CreateCompanion<BattlePet>(petConfig->petRes, nullptr);
        // If a pet can't be made, the fighter goes on with those it has.
        if (!unit) break;
        // The first half of the pets has the first half of the places.
        const size_t place = i < count / 2 ? i : places.size() / 2 + i - count / 2;
        // With 6 pets and 8 places, pets 0 to 2 take places 0 to 2, and pets 3 to 5 take 4 to 6.
        // The offset is kept in the fighter's space so that it moves along; a missing place gives
        // the fighter's own position.
        pets.push_back(
            {.unit = unit, .readyOffsetPos = place < places.size() && places[place] ? owner->transform().PointToLocal(places[place]->position()) : Vector3(0)});
        unit->transform().SetPositionAndRotation(HidingPlace(), noRotation);
        unit->SetActive(false);
    }
    // Works on the list of pets, so it must follow the loop.
    SetPetsAttribute();
    mCurrState = State::Init;
}

void BattlePetController::SetPetsAttribute() {
    const BattleAttribute& ownerAttribute = owner->GetAttribute();
    BattleAttribute attribute;
    attribute.hpMAX = 999;
    attribute.atk = SaturatingAdd(fighterStarLevel ? fighterStarLevel->pointPetAtk : 0, ownerAttribute.petAtk);
    attribute.atkP = ownerAttribute.petAtkP;
    for (const Pet& pet : pets) {
        if (!pet.unit) continue;
        // Clearing first replaces the old values; otherwise each call would add to them. The HP is
        // filled last, when the new maximum is in place.
        pet.unit->ClearAttribute();
        pet.unit->AddAttribute(attribute);
        pet.unit->CurEntitiesFullHP();
    }
}

// A pet that has never left its hiding place counts as not yet in the battle, and would not die.
void BattlePetController::ForceDestroy() {
    while (!pets.empty()) {
        const Ref<BattlePet> pet = pets.back().unit;
        pets.pop_back();
        if (!pet) continue;
        // From here on UpdatePets looks after the pet and releases it once it has died, even
        // though the state is None.
        destroyingPets.push_back(pet);
        if (pet->GetCurState() == BattleUnit::BattleUnitState::Ready) pet->PutIntoState(BattleUnit::BattleUnitState::Normal);
        pet->ForceDestroy();
    }
    mCurrState = State::None;
}

void BattlePetController::Clear() {
    // The lists are emptied before the pets are released, so nothing called on the way finds a
    // released pet in them.
    for (const Pet& pet : std::exchange(pets, {}))
        if (pet.unit) PlayerAircraft::ReleaseExtBattleUnit(*pet.unit);
    for (const Ref<BattlePet>& pet : std::exchange(destroyingPets, {}))
        if (pet) PlayerAircraft::ReleaseExtBattleUnit(*pet);
    petConfig = nullptr;
    fighterStarLevel = nullptr;
    mCurrState = State::None;
}

void BattlePetController::ExitCabin() {
    if (!HasPets()) return;
    ShowPets();
    // Measured from the hiding place, before the pets start to move.
    ResetReadyTravelled();
    mCurrState = State::ExitCabin;
}

void BattlePetController::EnterCabin() {
    if (!HasPets()) return;
    StopShooting();
    mCurrState = State::EnterCabin;
}

// --- Each frame ------------------------------------------------------------------------------------------

void BattlePetController::Update(float deltaTime) {
    if (!owner) return;
    std::erase_if(pets, [](const Pet& pet) { return !pet.unit; });
    UpdateState(deltaTime);
    UpdatePets(deltaTime);
}

void BattlePetController::UpdateState(float deltaTime) {
    const BattleEntity* target = owner->targetForPet.get();
    switch (mCurrState) {
        case State::None: break;
        case State::Init: UpdateInit(); break;
        case State::ExitCabin:
            SmoothMoveToReadyPos({.smoothTime = deltaTime * cabinFrames});
            // CheckReady must follow the move: pets that haven't started yet have no speed and
            // would count as arrived.
            if (CheckReady()) Idle(State::Ready, readyIdleDelay);
            break;
        case State::EnterCabin: UpdateEnterCabin(deltaTime); break;
        case State::Ready:
            ResetRotation(petConfig->turnSpeed * deltaTime);
            SmoothMoveToReadyPos({.smoothTime = petConfig->backSmoothTime * deltaTime, .maxSpeed = petConfig->backMaxSpeed});
            // The idle time runs only without a target. Until it is over the pets keep following
            // their places at the fighter.
            if (target) TrackAndShoot();
            else if ((idleTimer -= deltaTime) <= 0) EnterCabin();
            break;
        case State::Tracking:
            // While idle the pets hold their place, and their shooting stays as it was until the
            // wait is over. A new target in that time sends them straight back to tracking.
            if (target) UpdateTracking(deltaTime, *target);
            else Idle(State::TrackingIdle, trackingIdleDelay);
            break;
        case State::TrackingIdle:
            if (target) TrackAndShoot();
            else if ((idleTimer -= deltaTime) <= 0) {
                StopShooting();
                ResetReadyTravelled();
                mCurrState = State::TrackingBack;
            }
            break;
        case State::TrackingBack:
            // Returns before the move, so the flight back ends in the same frame.
            if (target) return TrackAndShoot();
            SmoothMoveToReadyPos({.smoothTime = petConfig->backSmoothTime * deltaTime, .maxSpeed = petConfig->backMaxSpeed, .turnSpeed = petConfig->turnSpeed});
            if (CheckReady()) Idle(State::Ready, readyIdleDelay);
            break;
    }
}

void BattlePetController::Idle(State state, float delay) {
    mCurrState = state;
    idleTimer = delay;
}

void BattlePetController::UpdateInit() {
    // Hidden pets are carried along with the fighter, so that they come out from where it is now.
    for (const Pet& pet : pets) pet.unit->transform().SetPosition(HidingPlace());
    if (owner->targetForPet) ExitCabin();
}

void BattlePetController::UpdateEnterCabin(float deltaTime) {
    SmoothMoveToInitPos(deltaTime * cabinFrames);
    bool allHidden = true;
    for (const Pet& pet : pets) {
        if (glm::distance(pet.unit->transform().position(), HidingPlace()) < arrived) {
            pet.unit->transform().SetRotation(noRotation);
            // Each pet is hidden on its own arrival, but the state changes only when all are in. A
            // target that appears meanwhile is noticed in Init.
            pet.unit->SetActive(false);
        }
        allHidden = allHidden && !pet.unit->isActive();
    }
    if (allHidden) mCurrState = State::Init;
}

void BattlePetController::UpdateTracking(float deltaTime, const BattleEntity& target) {
    const Vector3 place = target.positionInBattlePlane();
    const Vector3 dir = Normalize(place - anchor->position());
    const float turn = petConfig->trackingTurnSpeed * deltaTime;
    LookAt(*anchor, dir, turn);
    // The anchor is only ever drawn closer: with a lockDist of 3, a target 5 away pulls it 2
    // nearer, and one 2 away leaves it where it is.
    if (glm::distance(place, anchor->position()) > petConfig->lockDist) anchor->SetPosition(place - dir * petConfig->lockDist);
    for (Pet& pet : pets) {
        Transform& trans = pet.unit->transform();
        LookAt(trans, place - trans.position(), turn);
        // The place in the swarm is in the anchor's space, so the swarm turns with the anchor. The
        // smoothing time in the config is multiplied by the frame time and thus counts frames.
        trans.SetPosition(SmoothDamp(trans.position(), anchor->PointToWorld(pet.trackingLocalPos), pet.currVelocity, petConfig->trackingSmoothTime * deltaTime,
                                     petConfig->trackingMaxSpeed, Time::deltaTime()));
        pet.unit->SetShooting(glm::distance(trans.position(), anchor->position()) < formationSize);
    }
}

void BattlePetController::UpdatePets(float deltaTime) {
    for (size_t i = 0; i < pets.size(); ++i) {
        // A copy, because the entry is erased below before the pet is released.
        const Ref<BattlePet> pet = pets[i].unit;
        // A pet whose update fails under Guard is taken out and released, while the others go on.
        if (!pet || !pet->isActive() || Guard("a pet", [&] { pet->UpdateState(deltaTime); })) continue;
        // The index steps back so that the pet that moves into the gap isn't skipped; at 0 it
        // wraps around and ++i brings it back to 0.
        pets.erase(pets.begin() + std::ptrdiff_t(i--));
        PlayerAircraft::ReleaseExtBattleUnit(*pet);
    }
    const auto release = [this](BattlePet& pet) {
        std::erase(destroyingPets, &pet);
        PlayerAircraft::ReleaseExtBattleUnit(pet);
    };
    const auto update = [&](BattlePet& pet) {
        pet.UpdateState(deltaTime);
        if (pet.IsDied()) release(pet);
    };
    // Both the update and a failure may take a pet out of the list during the walk, which going
    // from the end tolerates.
    WalkBackwards(destroyingPets, "a dying pet", update, release);
}

// --- Flying ----------------------------------------------------------------------------------------------

void BattlePetController::ShowPets() {
    for (const Pet& pet : pets) {
        // Pets already out don't start their particles again.
        if (pet.unit->isActive()) continue;
        pet.unit->SetActive(true);
        pet.unit->PlayParticle(true);
    }
}

void BattlePetController::StopShooting() {
    for (const Pet& pet : pets) pet.unit->SetShooting(false);
}

void BattlePetController::TrackAndShoot() {
    CalcTrackingPos();
    for (const Pet& pet : pets) pet.unit->SetState(BattleUnit::BattleUnitState::Normal);
    StopShooting();  // until the pets have come near
    mCurrState = State::Tracking;
}

// Two rows of four places, the second row shifted by half a place.
void BattlePetController::CalcTrackingPos() {
    std::array<Vector3, trackingPosCount> places;
    for (size_t i = 0; i < places.size(); ++i) {
        const size_t row = i / 4, column = i % 4;
        // Place 0 is at x -0.4, z -0.3; place 5, in row 1 and column 1, is at x -0.4 + 0.2 + 0.1 =
        // -0.1, z 0.
        places[i] = {-0.4f + 0.2f * float(column) + 0.1f * float(row), 0, -0.3f + 0.3f * float(row)};
    }
    size_t left = places.size();
    for (Pet& pet : pets) {
        const size_t drawn = size_t(Random::Range(0, int32_t(left)));
        pet.trackingLocalPos = places[drawn];
        // The last free place fills the gap, so no place is drawn twice. This needs no more pets
        // than places, which the clamp in BuildPets ensures for each build.
        places[drawn] = places[--left];
    }
}

void BattlePetController::SmoothMoveToReadyPos(const ReadyFlight& flight) {
    for (Pet& pet : pets) {
        Transform& trans = pet.unit->transform();
        const Vector3 from = trans.position(), to = ReadyPosOf(pet);
        if (flight.turnSpeed > 0) LookAt(trans, to - from, flight.turnSpeed);
        const float maxSpeed = flight.maxSpeed > 0 ? flight.maxSpeed : unlimited;
        trans.SetPosition(SmoothDamp(from, to, pet.currVelocity, SmoothTimeOf(pet, flight.smoothTime), maxSpeed, Time::deltaTime()));
        // Adds up the paths of all pets, to be compared with the sum in targetReadyDistance.
        readyTravelled += glm::distance(from, trans.position());
    }
}

void BattlePetController::SmoothMoveToInitPos(float smoothTime) {
    const Vector3 to = HidingPlace();
    for (Pet& pet : pets) {
        Transform& trans = pet.unit->transform();
        trans.SetPosition(SmoothDamp(trans.position(), to, pet.currVelocity, SmoothTimeOf(pet, smoothTime), unlimited, Time::deltaTime()));
    }
}

float BattlePetController::SmoothTimeOf(const Pet& pet, float smoothTime) const {
    // The index comes from the address, so pet must be an element of pets, not a copy. With 6 pets
    // the extra times are 0, 0.05, 0.1 and the same again, so both halves fly alike; a single pet
    // has no half and uses its index.
    const size_t index = size_t(&pet - pets.data()), half = pets.size() / 2;
    return timeDiff * float(half ? index % half : index) + smoothTime;
}

void BattlePetController::ResetReadyTravelled() {
    readyTravelled = targetReadyDistance = 0;
    for (const Pet& pet : pets) targetReadyDistance += glm::distance(pet.unit->transform().position(), ReadyPosOf(pet));
}

bool BattlePetController::CheckReady() const {
    // The fighter may move during the flight, so the distance measured at the start is only a
    // guide; pets that have nearly stopped count as ready too. The speed is a sum: 6 pets must
    // average less than about 0.13.
    if (readyTravelled > targetReadyDistance - 0.1f) return true;
    float speed = 0;
    for (const Pet& pet : pets) speed += glm::length(pet.currVelocity);
    return speed < 0.8f;
}

void BattlePetController::ResetRotation(float speed) {
    for (const Pet& pet : pets)
        if (!Approximately(pet.unit->transform().euler().y, 0)) SmoothRotate(pet.unit->transform(), 0, speed);
}

Vector3 BattlePetController::ReadyPosOf(const Pet& pet) const { return owner->transform().PointToWorld(pet.readyOffsetPos); }
Vector3 BattlePetController::HidingPlace() const { return owner->transform().PointToWorld(initOffset); }

}  // namespace Kestrune::Obj
