// What the fighter brings along and keeps up to date: drones, pets, the phantom. Told right after each change; each overrides
// what matters to it.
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
