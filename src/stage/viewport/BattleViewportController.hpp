// Turns the oldest finger, unless it was put down on a control, into the place where the fighter flies, and keeps that place inside
// what the camera can show: the fighter keeps the offset that it had from the finger when that was put down. A lifted finger slows
// the game down. It also moves the camera sideways after the fighter, and knows what of the battle is in view.
#pragma once
#include <utility>

#include "battle/IBattleManager.hpp"
#include "config/Events.hpp"
#include "engine/graphics/Camera.hpp"
#include "foundation/camera/BattleLimitData.hpp"
#include "foundation/camera/CameraShake.hpp"

namespace Kestrune {

class BattleViewportController : public Component {
public:
    struct CameraParam {
        float limit = 5.5f;       // how far to a side the view may reach
        float scrollMin = 0.97f;  // how far the camera can go to each side at least
        bool useSmooth = true;
        float smoothTime = 0.35f;
        float maxSpeed = 9;
        FIELDS(limit, scrollMin, useSmooth, smoothTime, maxSpeed)
    };
    CameraParam cameraParam;
    FIELDS(cameraParam)

    void Init(IBattleManager* owner, Camera* stageCam, ::CameraShake* cameraShake, const Plane& battlePlane, float mapTilePosy);
    void SetPlayer(PlayerAircraft* player);
    void UpdateState(float deltaTime);  // scaled time
    void Clear();

    // --- Slow motion ---------------------------------------------------------------------------------
    void SetIsSlow(bool value);
    void ResetTimeScale();
    float workTimeScale = 1;  // the usual one
    BoolEvent onTimescaleStateChanged;

    // --- Steering ------------------------------------------------------------------------------------
    void CalcPlayerOffset();    // measures the offset anew, from where the finger is now
    void NoticeLiftedFinger();  // in a pause: it may come back elsewhere
    Vector3 playerTargetPos{0};
    bool initEnterBattleFlag = false;  // the fighter comes in by itself: until the next touch a lifted finger slows nothing

    // --- What is in view -----------------------------------------------------------------------------
    bool IsInBattleFrustum(Vector3 wpos) const { return limitData.IsPointInFrustum(wpos); }
    float CalcLimitPosAxisX(Vector3 wpos) const;
    Vector2 CalcLimitPosAxisY(Vector3 wpos) const;
    float itemLimitMin = -3, itemLimitMax = 3;  // the lowest and highest x to which pickups fall
    Vector3 tileViewBtm{0}, tileViewTop{0};     // where the ground begins and ends on the screen

    void CameraShake(float duration, float level);
    void CameraShake(float duration, CameraShakeLevel level);

private:
    void CalcLimits();  // called again when the screen changes its shape
    void UpdateTimeScale(float deltaTime);
    void UpdateInput();
    void SetInputDown(bool value);
    void UpdateCamera(float deltaTime);
    void FollowPlayer();
    std::pair<float, float> CalcPlayerPosLimit(float posZ) const;  // the lowest and highest x at that depth
    void ClampToScreen(Vector3& target) const;

    Ref<IBattleManager> owner;
    Ref<Camera> stageCamera;
    Ref<::CameraShake> cameraShake;
    Ref<PlayerAircraft> player;
    Plane battlePlane;
    BattleLimitData limitData;
    float mapTilePosy = -10;
    float nowCameraLimit = 1;  // how far the camera goes to a side
    float knownAspect = 0;     // the screen's shape for which the limits hold

    bool touchBeganOnUI = false;                    // the first finger was put down on a control, wherever it is now
    bool prevInputDown = false, inputDown = false;  // a finger steers
    Vector3 playerOffset{0, 0, 0.17f};              // from the finger to the fighter
    bool isSlow = false;
    float currTimeScale = 1;
    Vector3 camCurrVelocity{0};
};

}  // namespace Kestrune
