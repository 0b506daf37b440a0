/*
 * Copies a row of points into the LineRenderer that Awake finds, and removes them in Clear;
 * without a LineRenderer the points are ignored.
 */
#include "toolkit/battle/BattleRefractEffect.hpp"

#include "engine/graphics/LineRenderer.hpp"

namespace Kestrune::Obj {

COMPONENT(BattleRefractEffect, BattleEffect)

void BattleRefractEffect::Awake() {
    BattleEffect::Awake();
    lineR = Get<LineRenderer>();
}

void BattleRefractEffect::UpdateLines(const std::vector<Vector3>& posList) {
    if (lineR) lineR->points = posList;
}

void BattleRefractEffect::Clear() {
    BattleEffect::Clear();
    if (lineR) lineR->SetPointCount(0);
}

}  // namespace Kestrune::Obj
