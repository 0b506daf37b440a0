// Equipment out of a chest: one piece, or ten.
#pragma once
#include "config/tables/EquipData.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct GetEquipProperties : WindowProperties {
    OpenChestType openChestType{};
    std::shared_ptr<EquipData::CompEntity> gotComp;
    Callback<OpenChestType, bool /*by a rewarded video*/, int32_t /*how many in a row*/> OpenChest;
};

struct GetEquipTenProperties : WindowProperties {
    OpenChestType openChestType{};
    EquipData::CompEntities gotComps;
};

}  // namespace Kestrune
