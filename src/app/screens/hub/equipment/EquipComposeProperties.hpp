// What the merge of equipment works with.
#pragma once
#include "config/tables/EquipData.hpp"
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/growth/EquipCompSort.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

struct EquipComposeProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    Callback<> backBtnAction;
    Callback<EquipSortType, EquipData::CompEntities&> Sort;  // puts a list into order
};

}  // namespace Kestrune
