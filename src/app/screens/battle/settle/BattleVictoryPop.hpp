// The stage is won ("BattleVictoryView").
#pragma once
#include "app/screens/battle/settle/BattleSettlePop.hpp"

namespace Kestrune::UI {

class BattleVictoryPop : public BattleSettlePop {};

}  // namespace Kestrune::UI
