// Leads the fighter's pets: they hide under it, come out when there is a target, swarm round an anchor near the target and
// shoot, and come back when there is none. At most eight; the fighter's Pet_Archors hold their places at rest.
#pragma once
#include <cstdint>
#include <vector>

#include "battle/ISubBattleUnit.hpp"
#include "battle/player/BattlePet.hpp"
#include "config/tables/AssistSkillConfig.hpp"
#include "config/tables/AttributeLevel.hpp"

namespace Kestrune::Obj {

class BattlePetController : public ISubBattleUnit {
public:
    MEMBER_ENUM(State, None, Init, ExitCabin, EnterCabin, Ready, Tracking, TrackingIdle, TrackingBack)

    explicit BattlePetController(PlayerAircraft* owner) : owner(owner) {}

    void InitPets(const PetConfig* config, const AttributeLevel* fighterStarLevel);
    void ReinitPets();  // after a revival
    void SetPetsAttribute();
    bool HasPets() const { return petConfig != nullptr; }
    size_t currPetCount() const { return pets.size(); }
    bool isDestroying() const { return !destroyingPets.empty(); }
    State currState() const { return mCurrState; }

    void ExitCabin();
    void EnterCabin();
    void Update(float deltaTime);
    void ForceDestroy();  // destroys also pets that have never come out
    void Clear();

    void OnOwnerAttributeChanged() override { SetPetsAttribute(); }

private:
    struct Pet {
        Ref<BattlePet> unit;
        Vector3 readyOffsetPos{0};    // its place at rest, in the fighter's space
        Vector3 trackingLocalPos{0};  // its place in the swarm, in the anchor's space
        Vector3 currVelocity{0};
    };
    // How a flight to the places at rest goes.
    struct ReadyFlight {
        float smoothTime = 0;
        float maxSpeed = 0;   // 0: no limit
        float turnSpeed = 0;  // degrees a frame; 0: they keep looking where they look
    };

    void BuildPets();
    void UpdateState(float deltaTime);
    void UpdateInit();
    void UpdateEnterCabin(float deltaTime);
    void UpdateTracking(float deltaTime, const BattleEntity& target);
    void UpdatePets(float deltaTime);

    void ShowPets();
    void StopShooting();
    void TrackAndShoot();
    void CalcTrackingPos();  // draws a place in the swarm for each pet
    void Idle(State state, float delay);
    void SmoothMoveToReadyPos(const ReadyFlight& flight);
    void SmoothMoveToInitPos(float smoothTime);
    float SmoothTimeOf(const Pet& pet, float smoothTime) const;  // pets further along in their half of the list follow more slowly
    void ResetReadyTravelled();
    bool CheckReady() const;  // whether they have arrived, or nearly stand still
    void ResetRotation(float speed);

    Vector3 ReadyPosOf(const Pet& pet) const;
    Vector3 HidingPlace() const;

    Ref<PlayerAircraft> owner;
    const PetConfig* petConfig = nullptr;
    const AttributeLevel* fighterStarLevel = nullptr;
    std::vector<Pet> pets;
    std::vector<Ref<BattlePet>> destroyingPets;  // still updated until they have died
    State mCurrState = State::None;
    Ref<Transform> anchor;  // "[PetAnchor]"
    float idleTimer = 0;
    float targetReadyDistance = 0, readyTravelled = 0;  // how far they have to fly, and have flown
};

}  // namespace Kestrune::Obj
