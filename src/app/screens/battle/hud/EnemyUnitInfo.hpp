// The bars of an enemy's parts: each comes with the part's first scratch and goes with the part.
#pragma once
#include "app/screens/battle/hud/BattleEntityInfoBase.hpp"
#include "app/screens/battle/hud/BattleUnitInfoBase.hpp"
#include "engine/core/OrderedMap.hpp"

namespace Kestrune::UI {

class EnemyUnitInfo : public BattleUnitInfoBase {
public:
    void OnUpdate(float deltaTime) override;
    void UpdateHpDisplay(BattleEntity* part) override;

private:
    BattleEntityInfoBase& BarOf(BattleEntity& part);
    void Close(BattleEntity* part);

    Ref<Transform> entityHpRoot;
    Ref<BattleEntityInfoBase> entityHpTemplate;
    FIELDS(entityHpRoot, entityHpTemplate)

    OrderedMap<BattleEntity*, Ref<BattleEntityInfoBase>> hpInfoDic;
};

}  // namespace Kestrune::UI
