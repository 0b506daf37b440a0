#include "battle/player/BattlePetController.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

BattlePetController::BattlePetController(PlayerAircraft* owner) {}                                    // NOT BUILT YET
void BattlePetController::InitPets(const PetConfig* config, const AttributeLevel* fighterStarLevel) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::InitPets");
}
void BattlePetController::ReinitPets() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::ReinitPets");
}
void BattlePetController::SetPetsAttribute() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::SetPetsAttribute");
}
void BattlePetController::ExitCabin() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::ExitCabin");
}
void BattlePetController::EnterCabin() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::EnterCabin");
}
void BattlePetController::Update(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::Update");
}
void BattlePetController::ForceDestroy() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::ForceDestroy");
}
void BattlePetController::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::Clear");
}
void BattlePetController::BuildPets() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::BuildPets");
}
void BattlePetController::CalcTrackingPos() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::CalcTrackingPos");
}
void BattlePetController::TrackAndShoot() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::TrackAndShoot");
}
void BattlePetController::UpdateInit() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::UpdateInit");
}
void BattlePetController::UpdateEnterCabin(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::UpdateEnterCabin");
}
void BattlePetController::UpdateReady(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::UpdateReady");
}
void BattlePetController::UpdateTracking(float deltaTime, BattleEntity& target) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::UpdateTracking");
}
void BattlePetController::UpdateTrackingIdle(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::UpdateTrackingIdle");
}
void BattlePetController::UpdateTrackingBack(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::UpdateTrackingBack");
}
void BattlePetController::UpdatePets(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::UpdatePets");
}
void BattlePetController::SmoothMoveToReadyPos(const ReadyFlight& flight) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::SmoothMoveToReadyPos");
}
void BattlePetController::SmoothMoveToInitPos(float smoothTime, float timeDiff) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::SmoothMoveToInitPos");
}
void BattlePetController::ResetReadyTravelled() { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::ResetReadyTravelled");
}
bool BattlePetController::CheckReady() const { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::CheckReady");
}
void BattlePetController::ResetRotation(float speed) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::ResetRotation");
}
void BattlePetController::LookAt(Transform& trans, Vector3 dir, float speed) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::LookAt");
}
void BattlePetController::SmoothRotate(Transform& trans, Quaternion tgtRot, float speed) { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::SmoothRotate");
}
float BattlePetController::StaggerOf(size_t pet, float timeDiff) const { /* NOT BUILT YET */
    throw std::logic_error("BattlePetController::StaggerOf");
}

}  // namespace Kestrune::Obj
