#include "battle/map/BattleItem.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

COMPONENT(BattleItem, ReusableMono)

void BattleItem::SetDrop(Vector3 dropPos, float dropDuration, const Curve& dropAnimCurve, float collectSpeed, float collectAccelDuration,
                         const Curve& collectCurve) { /* NOT BUILT YET */
    throw std::logic_error("BattleItem::SetDrop");
}
void BattleItem::Clear() { /* NOT BUILT YET */
    throw std::logic_error("BattleItem::Clear");
}
void BattleItem::OnRetrieve() { /* NOT BUILT YET */
    throw std::logic_error("BattleItem::OnRetrieve");
}
void BattleItem::UpdateMove(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleItem::UpdateMove");
}

}  // namespace Kestrune::Obj
