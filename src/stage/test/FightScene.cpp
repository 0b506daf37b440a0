#include "stage/test/FightScene.hpp"

#include <stdexcept>

#pragma clang diagnostic ignored "-Wunused-parameter"      // NOT BUILT YET: these two lines go with the last stub
#pragma clang diagnostic ignored "-Wunused-private-field"  // NOT BUILT YET

namespace Kestrune {

COMPONENT(FightScene, SimpleBattleController)

bool FightScene::IsFinished() const { /* NOT BUILT YET */
    throw std::logic_error("FightScene::IsFinished");
}
bool FightScene::IsInBattleFrustum(Vector3 wpos) const { /* NOT BUILT YET */
    throw std::logic_error("FightScene::IsInBattleFrustum");
}
Light* FightScene::GetMainLight() const { /* NOT BUILT YET */
    throw std::logic_error("FightScene::GetMainLight");
}
const UnitData::EntityLevel* FightScene::GetEntityLevel(int32_t id, int32_t level, std::string_view unitName) const { /* NOT BUILT YET */
    throw std::logic_error("FightScene::GetEntityLevel");
}
const ShooterBuff* FightScene::GetShooterBuff(int32_t id) const { /* NOT BUILT YET */
    throw std::logic_error("FightScene::GetShooterBuff");
}
void FightScene::OnBattleEntityHPChanged(BattleUnit* unit, BattleEntity* entity, int64_t hp, bool isPlayer) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::OnBattleEntityHPChanged");
}
void FightScene::OnBattleEntityDamageDodged(BattleUnit* unit, BattleEntity* entity, bool isPlayer) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::OnBattleEntityDamageDodged");
}
void FightScene::OnBattleUnitRevival(BattleUnit* unit) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::OnBattleUnitRevival");
}
void FightScene::OnBattleUnitBeginToDied(BattleUnit* unit) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::OnBattleUnitBeginToDied");
}
void FightScene::OnBattleEntityDestory(BattleEntity* entity) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::OnBattleEntityDestory");
}
void FightScene::OnItemCollided(BattleItem* item) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::OnItemCollided");
}
void FightScene::Start() { /* NOT BUILT YET */
    throw std::logic_error("FightScene::Start");
}
void FightScene::Update() { /* NOT BUILT YET */
    throw std::logic_error("FightScene::Update");
}
Routine FightScene::SetUp() { /* NOT BUILT YET */
    throw std::logic_error("FightScene::SetUp");
}
void FightScene::SendBatches() { /* NOT BUILT YET */
    throw std::logic_error("FightScene::SendBatches");
}
void FightScene::Send(const Batch& batch, int32_t index, int32_t number) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::Send");
}
void FightScene::SteerByScript() { /* NOT BUILT YET */
    throw std::logic_error("FightScene::SteerByScript");
}
void FightScene::OnBattleUnitSleep(BattleUnit* unit) { /* NOT BUILT YET */
    throw std::logic_error("FightScene::OnBattleUnitSleep");
}

}  // namespace Kestrune
