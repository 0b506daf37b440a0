// A part that only has a name of its own.
#pragma once
#include "battle/parts/BattleEntity.hpp"

namespace Kestrune::Obj {

class Wingmen : public BattleEntity {
public:
    void SetShooter(int32_t) {}
};

}  // namespace Kestrune::Obj
