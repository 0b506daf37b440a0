// The first equipment of an endless flight.
#pragma once
#include <memory>

#include "config/tables/EquipData.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

struct InfiniteBattleRewardProperties : PanelProperties {
    Callback<const std::shared_ptr<EquipData::CompEntity>&> confirmSelectEquip;
    Callback<EquipData::CompEntities&> getRandomEquips;
};

}  // namespace Kestrune
