#include "foundation/camera/CameraShake.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

COMPONENT(CameraShake, Engine::Component)

void CameraShake::Play(float duration, float level) { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::Play");
}
void CameraShake::Play(float duration, Kestrune::BattleCore::CameraShakeLevel level) { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::Play");
}
void CameraShake::UpdateTime(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::UpdateTime");
}
void CameraShake::Finish(bool immediate) { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::Finish");
}
bool CameraShake::IsDone() const { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::IsDone");
}
void CameraShake::Awake() { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::Awake");
}
void CameraShake::LateUpdate() { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::LateUpdate");
}
float CameraShake::GetT() const { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::GetT");
}
Engine::Matrix4 CameraShake::ComputeMatrix() const { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::ComputeMatrix");
}
Engine::Vector3 CameraShake::AdjustExtents(Engine::Vector3 extents) const { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::AdjustExtents");
}
Engine::Vector3 CameraShake::ApplyNoise(Engine::Vector3 target, Engine::Vector3 amplitude) const { /* NOT BUILT YET */
    throw std::logic_error("CameraShake::ApplyNoise");
}
