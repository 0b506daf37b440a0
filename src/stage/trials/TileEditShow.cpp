/*
 * Flies the camera forward at curSpeed and eases its x toward the side where the mouse points.
 */
#include "stage/trials/TileEditShow.hpp"

#include "config/GameConst.hpp"
#include "engine/core/Time.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/SceneObject.hpp"

namespace Kestrune {

COMPONENT(TileEditShow, Component)

void TileEditShow::Awake() { stageCamera = Get<Camera>(); }

void TileEditShow::Update() {
    transform().SetLocalPosition(transform().localPosition() + forward * (curSpeed * Time::deltaTime()));

    const float target = Plane().Hit(stageCamera->ScreenRay(Input::mousePosition())).value_or(Vector3(0)).x;
    const Vector2 follow = GameConst::STAGE_CAMERA_FOLLOW;
    // The distance from the middle sets how far to pan, and the sign sets the side. With follow
    // (1, 3), a target of -2 pans half the range to the left.
    cameraFollowX = InverseLerp(follow.x, follow.y, std::abs(target)) * GameConst::STAGE_CAMERA_FOLLOW_RANG_X * Sign(target);

    Vector3 place = transform().position();
    // The speed limit is 1.5 times the average speed needed: a distance of 2 in 0.5 seconds allows
    // 6.
    const float maxSpeed = std::abs(place.x - cameraFollowX) / GameConst::STAGE_CAMERA_FOLLOW_TIME * 1.5f;
    place.x = SmoothDamp(place.x, cameraFollowX, cameraFollowSpeed, GameConst::STAGE_CAMERA_FOLLOW_TIME, maxSpeed, Time::deltaTime());
    if (place.x == cameraFollowX) cameraFollowSpeed = 0;
    transform().SetPosition(place);
}

}  // namespace Kestrune
