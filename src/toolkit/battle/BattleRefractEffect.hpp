// A line through a row of points.
#pragma once
#include <vector>

#include "battle/units/BattleEffect.hpp"

namespace Kestrune::Obj {

class BattleRefractEffect : public BattleEffect {
public:
    void UpdateLines(const std::vector<Vector3>& posList);

    void Awake() override;  // looks for the line on its object
    void Clear() override;

private:
    Ref<LineRenderer> lineR;
};

}  // namespace Kestrune::Obj
