/*
 * Shows a scrolling map with no fight on it. A routine begun at the start waits for the map to
 * load, lays its tiles and sets it running, while each frame sways the camera and moves the
 * background on.
 */
#include "stage/trials/MapShow.hpp"

#include "engine/core/Time.hpp"
#include "foundation/camera/CameraExtensions.hpp"
#include "foundation/helpers/TransformExtension.hpp"

namespace Kestrune {

COMPONENT(MapShow, Component)

void MapShow::Start() { StartRoutine(Show()); }

Routine MapShow::Show() {
    const Plane ground{up, 10};
    background->SetBattlePlane(camera.get(), Plane());
    MapSettings settings;
    settings.mapSceneName = map;
    settings.useBossSpecialTile = true;
    co_await background->InitAsync(settings, nullptr, 0);
    const auto onGround = [&](float y) { return CameraExtensions::ViewportToPlanePoint(*camera, {0.5f, y}, camera->transform().position(), ground); };
    // The tiles start where viewport height 0 meets the ground plane and reach to where height 1
    // meets it.
    background->InitTiles(onGround(0), glm::distance(onGround(0), onGround(1)));
    background->SetRun(true);
}

void MapShow::Update() {
    time += Time::deltaTime();
    TransformExtension::SetPositionX(camera->transform(), sway * std::sin(time));
    background->SetInBossTile(time > bossAfter);
    background->UpdateState(Time::deltaTime(), Vector3(0));
}

}  // namespace Kestrune
