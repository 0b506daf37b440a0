// Units on the ground: they move with the map, wait until they come into view, and go when they leave it.
#pragma once
#include "battle/units/BattleUnit.hpp"

namespace Kestrune::Obj {

class LandObject : public BattleUnit {
public:
    bool isLandUnit() const override { return true; }

    Ref<SceneObject> projectionRoot;  // set by the unit manager: its own object
};

// Looks like a ground unit, but counts as a unit of the air.
class LandLoopObject : public BattleUnit {};

}  // namespace Kestrune::Obj
