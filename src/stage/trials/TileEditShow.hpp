// A camera that flies over map tiles and pans after the mouse, as the battle's camera follows the fighter:
//   ./play --scene TileEdit
#pragma once
#include "config/Names.hpp"
#include "engine/graphics/Camera.hpp"

namespace Kestrune {

class TileEditShow : public Component {
public:
    void Awake() override;
    void Update() override;

private:
    float curSpeed = 2;
    FIELDS(curSpeed)
    Ref<Camera> stageCamera;
    float cameraFollowX = 0;
    float cameraFollowSpeed = 0;
};

}  // namespace Kestrune
