// An ordinary part of a unit, but with a class name of its own.
#pragma once
#include "battle/parts/BattleEntity.hpp"

namespace Kestrune::Obj {

class Wingmen : public BattleEntity {
public:
    void SetShooter(int32_t) {}
};

}  // namespace Kestrune::Obj
