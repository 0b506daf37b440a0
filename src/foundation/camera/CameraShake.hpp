// Shakes the cameras on its object and below, by turning and moving their views, not their objects.
// Its time runs only through UpdateTime; whoever drives the camera calls it.
#pragma once
#include <vector>

#include "config/Names.hpp"
#include "engine/core/Enum.hpp"
#include "engine/core/Math.hpp"
#include "engine/graphics/Camera.hpp"
#include "foundation/camera/CameraShakeLevel.hpp"

class CameraShake : public Engine::Component {
public:
    MEMBER_ENUM(ShakeType, Constant, EaseIn, EaseOut, EaseInOut)
    MEMBER_ENUM(NoiseType, Perlin, Sin)

    static constexpr float kTransitionDuration = 1;
    static constexpr float kSeedRange = 1000;

    void Play(float duration, float level);  // a duration of -1 shakes until Finish
    void Play(float duration, Kestrune::BattleCore::CameraShakeLevel level);
    void UpdateTime(float deltaTime);
    void Finish(bool immediate);
    bool IsDone() const;

    ShakeType Shake = ShakeType::EaseOut;
    NoiseType Noise = NoiseType::Perlin;
    Engine::Vector3 MoveExtents{0};    // units
    Engine::Vector3 RotateExtents{0};  // degrees; Play sets them
    float Speed = 15;                  // of the noise
    float Duration = 0;
    FIELDS(Shake, Noise, MoveExtents, Speed)

    // --- Hooks ---------------------------------------------------------------------------------------
    void Awake() override;
    void LateUpdate() override;

private:
    float GetT() const;  // 0 to 1 over the shake, with a slow end
    Engine::Matrix4 ComputeMatrix() const;
    Engine::Vector3 AdjustExtents(Engine::Vector3 extents) const;
    Engine::Vector3 ApplyNoise(Engine::Vector3 target, Engine::Vector3 amplitude) const;

    std::vector<Engine::Ref<Engine::Camera>> m_Camera;
    Engine::Vector3 m_seed{0};
    float m_duringTime = 0;
    bool m_loop = false;
    bool m_isShown = false;  // the cameras' views are changed now
};
