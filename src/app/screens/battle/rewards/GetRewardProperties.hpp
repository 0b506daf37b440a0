// What the player has got, to be shown: items, or anything that can drop.
#pragma once
#include <vector>

#include "config/tables/Bundles.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct GetRewardProperties : WindowProperties {  // one of the two is filled
    std::vector<ItemDropBundle> itemDropBundles;
    std::vector<ItemBundle> itemBundles;
};

}  // namespace Kestrune
