// Flies over a map without a battle, to look at its world:
//   ./play --scene worlds/Ice --seconds 20 --shot ice.png
#pragma once
#include <string>

#include "engine/graphics/Camera.hpp"
#include "stage/map/BackgroundManager.hpp"

namespace Kestrune {

class MapShow : public Component {
public:
    void Start() override;
    void Update() override;

private:
    Routine Show();

    std::string map;
    Ref<Camera> camera;
    Ref<BackgroundManager> background;
    float sway = 1;          // how far the camera goes to each side, as it follows a fighter
    float bossAfter = 1000;  // seconds until the ground of a boss is laid
    FIELDS(map, camera, background, sway, bossAfter)
    float time = 0;
};

}  // namespace Kestrune
