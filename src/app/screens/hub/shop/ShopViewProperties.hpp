// What the shop and its cells need.
#pragma once
#include "config/Events.hpp"
#include "config/tables/StoreConfig.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct ShopViewProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const OpenChestConfig* openChestConfig = nullptr;
    const StoreConfig* storeConfig = nullptr;
    Callback<OpenChestType, bool /*by a rewarded video*/, int32_t /*how many in a row*/> OpenChest;
    Callback<int32_t /*store item*/> PurchestItem;
    ChestCDEvent* onChestCDUpdate = nullptr;
    StoreAdsCardDurationEvent* onAdsCardDurationUpdate = nullptr;
};

}  // namespace Kestrune
