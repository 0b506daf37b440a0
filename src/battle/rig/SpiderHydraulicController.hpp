// A piston between two parts: turns to its target and stretches its rod, never below its own length.
#pragma once
#include "config/Names.hpp"
#include "engine/scene/Component.hpp"

namespace Kestrune::Obj {

class SpiderHydraulicController : public Component {
public:
    void Awake() override;
    void Update() override;

private:
    Ref<Transform> target, headPos, stretchPart;
    float halfSize = 1;  // of the rod at rest
    FIELDS(target, headPos, stretchPart)
};

}  // namespace Kestrune::Obj
