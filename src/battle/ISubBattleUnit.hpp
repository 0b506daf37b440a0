// What the fighter brings along and keeps up to date: drones, pets, the phantom. Told right after each change.
#pragma once
#include "config/EquipTypes.hpp"
#include "foundation/Names.hpp"

namespace Kestrune::BattleCore {

class ISubBattleUnit {
public:
    virtual ~ISubBattleUnit() = default;
    virtual void OnOwnerHpMAXChanged() = 0;
    virtual void OnOwnerAttributeChanged() = 0;
    virtual void OnOwnerEmittingPresetChanged(EmittingPartType partType) = 0;
    virtual void OnOwnerShooterBuffChanged(EmittingPartType partType) = 0;
    virtual void OnOwnerSpecialBuffChanged() = 0;
};

}  // namespace Kestrune::BattleCore
