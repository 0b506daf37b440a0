// A companion that the fighter keeps up to date: a drone, the pets, the phantom. The fighter calls these right after each
// change, and a companion overrides those that matter to it.
#pragma once
#include "config/Names.hpp"
#include "config/tables/EquipTypes.hpp"

namespace Kestrune::BattleCore {

class ISubBattleUnit {
public:
    virtual ~ISubBattleUnit() = default;
    virtual void OnOwnerHpMAXChanged() {}
    virtual void OnOwnerAttributeChanged() {}
    virtual void OnOwnerEmittingPresetChanged(EmittingPartType) {}
    virtual void OnOwnerShooterBuffChanged(EmittingPartType) {}
    virtual void OnOwnerSpecialBuffChanged() {}
};

}  // namespace Kestrune::BattleCore
