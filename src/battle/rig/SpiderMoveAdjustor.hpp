// Moves a rig forward and holds its body back by as much: the legs walk, the body stays.
#pragma once
#include "battle/rig/SpiderControl.hpp"

namespace Kestrune::Obj {

class SpiderMoveAdjustor : public Component {
public:
    void OnRelease();

    void Awake() override;
    void Update() override;

private:
    float moveSpeed = 0;
    Ref<SpiderControl> crab;
    Vector3 oriLocalPos{0};
    FIELDS(moveSpeed, crab)
    MESSAGES(OnRelease)
};

}  // namespace Kestrune::Obj
