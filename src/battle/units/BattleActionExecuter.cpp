#include "battle/units/BattleActionExecuter.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune::Obj {

void BattleActionExecuter::Init(BattleUnit* ownerUnit, Ref<IEffectPlayer> effectPlayer, Transform* defaultEffectAnchor) { /* NOT BUILT YET */
    throw std::logic_error("BattleActionExecuter::Init");
}
void BattleActionExecuter::ExecuteAction(const BattleAction& action) { /* NOT BUILT YET */
    throw std::logic_error("BattleActionExecuter::ExecuteAction");
}
void BattleActionExecuter::Update(float deltaTime) { /* NOT BUILT YET */
    throw std::logic_error("BattleActionExecuter::Update");
}
void BattleActionExecuter::Reset() { /* NOT BUILT YET */
    throw std::logic_error("BattleActionExecuter::Reset");
}

}  // namespace Kestrune::Obj
