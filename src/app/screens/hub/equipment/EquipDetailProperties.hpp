// One piece of equipment, and what the gear tab does for its window.
#pragma once
#include <memory>

#include "config/tables/EquipData.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct EquipDetailProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    std::shared_ptr<EquipData::CompEntity> compEntity;
    Callback<const std::shared_ptr<EquipData::CompEntity>&> WaitChangeEquip;  // lets the player choose a side for it
    Callback<> ScrollToTop;                                                   // to the fighter, where the piece can be seen now
};

}  // namespace Kestrune
