#include "foundation/camera/CameraShake.hpp"

#include <cmath>
#include <random>

#include "engine/core/Time.hpp"
#include "engine/scene/SceneObject.hpp"
#include "foundation/helpers/GameUtil.hpp"

using namespace Engine;

COMPONENT(CameraShake, Component)

namespace {

// Has a random generator of its own: the game's draws must not depend on what is shown.
float DrawSeed() {
    static std::minstd_rand chance;
    return std::uniform_real_distribution<float>(0, CameraShake::kSeedRange)(chance);
}

}  // namespace

void CameraShake::Awake() {
    for (Camera* camera : object().AllBelow<Camera>()) m_Camera.push_back(camera);
}

void CameraShake::Play(float duration, float level) {
    m_loop = duration == -1;
    Duration = m_loop ? 1 : duration;
    RotateExtents = Vector3(5, 0, 5) * level;
    m_duringTime = 0;
    m_seed = {DrawSeed(), DrawSeed(), DrawSeed()};
}

void CameraShake::Play(float duration, Kestrune::BattleCore::CameraShakeLevel level) { Play(duration, Kestrune::GameUtil::ToFinalLevel(level)); }

void CameraShake::UpdateTime(float deltaTime) { m_duringTime += deltaTime; }

void CameraShake::Finish(bool immediate) {
    if (!m_loop && Duration <= 1) return;
    m_loop = false;
    Shake = ShakeType::EaseOut;
    Duration = kTransitionDuration;
    m_duringTime = immediate ? Duration : 0;
}

bool CameraShake::IsDone() const { return !m_loop && GetT() >= 1; }

float CameraShake::GetT() const {
    if (m_duringTime >= Duration) return 1;
    return std::sin(Clamp01(m_duringTime / Duration) * 1.57079633f);
}

// --- Shaking -----------------------------------------------------------------------------------------

void CameraShake::LateUpdate() {
    const bool isShaking = !IsDone();
    if (!isShaking && !m_isShown) return;
    m_isShown = isShaking;
    const Matrix4 view = isShaking ? ComputeMatrix() * glm::scale(Matrix4(1), {1, 1, -1}) * transform().inverseMatrix() : Matrix4(1);
    for (const Ref<Camera>& camera : m_Camera) {
        if (!camera) continue;
        if (isShaking) camera->SetViewMatrix(view);
        else camera->ResetViewMatrix();
    }
}

Matrix4 CameraShake::ComputeMatrix() const {
    const Vector3 target = Speed * (Vector3(float(Time::time())) + m_seed);
    return MakeMatrix(ApplyNoise(target, AdjustExtents(MoveExtents)), FromEuler(ApplyNoise(target, AdjustExtents(RotateExtents))), Vector3(1));
}

Vector3 CameraShake::AdjustExtents(Vector3 extents) const {
    if (m_loop) return extents;  // at full strength until Finish
    const float t = GetT();
    switch (Shake) {
        case ShakeType::EaseIn: return extents * t;
        case ShakeType::EaseOut: return extents * (1 - t);
        case ShakeType::EaseInOut: return extents * (t < 0.5f ? t : 1 - t);
        case ShakeType::Constant: break;
    }
    return extents;
}

Vector3 CameraShake::ApplyNoise(Vector3 target, Vector3 amplitude) const {
    if (Noise == NoiseType::Sin) return amplitude * glm::sin(target);
    const Vector3 noise(PerlinNoise(target.x, target.x), PerlinNoise(target.y, target.y), PerlinNoise(target.z, target.z));
    return 2.0f * amplitude * (noise - 0.5f);
}
