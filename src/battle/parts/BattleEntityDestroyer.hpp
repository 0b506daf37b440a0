// Destroys the part beside it once all the others that it names are down.
#pragma once
#include <vector>

#include "battle/parts/BattleEntity.hpp"

namespace Kestrune::Obj {

class BattleEntityDestroyer : public Component {
public:
    MEMBER_ENUM(DestroyWay, OtherEntitiesDestroy = 1)

    void Awake() override;
    void Update() override;

private:
    DestroyWay m_DestroyWay = DestroyWay::OtherEntitiesDestroy;
    std::vector<Ref<BattleEntity>> m_OtherBattleEntities;
    Ref<BattleEntity> battleEntity;
    FIELDS(m_DestroyWay, m_OtherBattleEntities)
};

}  // namespace Kestrune::Obj
