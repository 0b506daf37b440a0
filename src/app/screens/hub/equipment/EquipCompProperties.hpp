// The gear tab: what the player's fighter carries, and what lies in his bags.
#pragma once
#include "config/Events.hpp"
#include "config/tables/EquipData.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipCompSort.hpp"
#include "ui/framework/WindowProperties.hpp"
#include "ui/graphics/PreviewGenerator.hpp"

namespace Kestrune {

struct EquipCompProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    Callback<> composeBtnAction;
    Ref<PreviewGenerator> previewGenerator;
    Callback<EquipSortType, EquipData::CompEntities&> Sort;  // puts a list into order
    ViewBadgeStateEvent* onViewBadgeStateChanged = nullptr;
};

}  // namespace Kestrune
