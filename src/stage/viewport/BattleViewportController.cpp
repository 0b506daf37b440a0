#include "stage/viewport/BattleViewportController.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(BattleViewportController, Component)

void BattleViewportController::Init(IBattleManager* owner, Camera* stageCam, ::CameraShake* cameraShake, const Plane& battlePlane,
                                    float mapTilePosy) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::Init");
}
void BattleViewportController::SetPlayer(PlayerAircraft* player) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::SetPlayer");
}
void BattleViewportController::UpdateState(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::UpdateState");
}
void BattleViewportController::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::Clear");
}
void BattleViewportController::SetIsSlow(bool value) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::SetIsSlow");
}
void BattleViewportController::ResetTimeScale() { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::ResetTimeScale");
}
void BattleViewportController::CalcPlayerOffset() { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::CalcPlayerOffset");
}
float BattleViewportController::CalcLimitPosAxisX(Vector3 wpos) const { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::CalcLimitPosAxisX");
}
Vector2 BattleViewportController::CalcLimitPosAxisY(Vector3 wpos) const { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::CalcLimitPosAxisY");
}
void BattleViewportController::CameraShake(float duration, float level) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::CameraShake");
}
void BattleViewportController::CameraShake(float duration, CameraShakeLevel level) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::CameraShake");
}
void BattleViewportController::CalcLimits() { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::CalcLimits");
}
void BattleViewportController::UpdateTimeScale(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::UpdateTimeScale");
}
void BattleViewportController::UpdateInput() { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::UpdateInput");
}
void BattleViewportController::SetInputDown(bool value) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::SetInputDown");
}
void BattleViewportController::UpdateCamera(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::UpdateCamera");
}
void BattleViewportController::FollowPlayer(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::FollowPlayer");
}
std::pair<float, float> BattleViewportController::CalcPlayerPosLimit(float posZ) const { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::CalcPlayerPosLimit");
}
void BattleViewportController::ClampToScreen(Vector3& target) const { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::ClampToScreen");
}
bool BattleViewportController::GetTouchPostion(Vector2& position) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::GetTouchPostion");
}
bool BattleViewportController::IsOverControl(Vector2 position) { /* NOT BUILT YET */
    throw std::logic_error("BattleViewportController::IsOverControl");
}

}  // namespace Kestrune
