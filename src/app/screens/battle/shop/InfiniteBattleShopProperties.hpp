// The shop between the waves of an endless flight.
#pragma once
#include "config/tables/BattleStarShopConfig.hpp"
#include "config/tables/EquipData.hpp"
#include "engine/core/Callback.hpp"
#include "stage/selectors/IBattleSkillSelector.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
class IUserDataProxy;
}  // namespace Data

struct InfiniteBattleShopProperties : PanelProperties {
    Callback<> FinishBattleShop;  // the fight goes on
    Data::BattleData* battleData = nullptr;
    Data::IUserDataProxy* userDataProxy = nullptr;
    const Data::BattleStarShopConfig* battleShopConfig = nullptr;
};

}  // namespace Kestrune
