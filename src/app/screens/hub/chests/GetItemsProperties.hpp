// Materials or gems out of a chest: one kind, or ten draws.
#pragma once
#include <vector>

#include "config/tables/Bundles.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct GetItemsProperties : WindowProperties {
    OpenChestType openChestType{};
    std::vector<ItemDropBundle> itemDropBundles;
    Callback<OpenChestType, bool /*by a rewarded video*/, int32_t /*how many in a row*/> OpenChest;
};

struct GetItemTenProperties : WindowProperties {
    OpenChestType openChestType{};
    std::vector<ItemBundle> itemBundles;
};

}  // namespace Kestrune
