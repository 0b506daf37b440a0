#include "stage/test/BattleUnitTester.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(BattleUnitTester, Component)

void BattleUnitTester::Awake() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitTester::Awake");
}
void BattleUnitTester::Start() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitTester::Start");
}
void BattleUnitTester::Update() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitTester::Update");
}
Routine BattleUnitTester::SetUp() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitTester::SetUp");
}
void BattleUnitTester::CreatePlayer() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitTester::CreatePlayer");
}
void BattleUnitTester::CreateEnemy() { /* NOT BUILT YET */
    throw std::logic_error("BattleUnitTester::CreateEnemy");
}

}  // namespace Kestrune
