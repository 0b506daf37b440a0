// How a battle went and what it brought: victory and defeat.
#pragma once
#include <vector>

#include "app/screens/battle/settle/UICommon.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
class IUserDataProxy;
}  // namespace Data

struct BattleSettleProperties : WindowProperties {
    Data::IUserDataProxy* userData = nullptr;
    Data::BattleData* battleData = nullptr;
    std::vector<UI::UICommon::BattleSettleItem> settleItems;  // the share of enemies shot down, for two goals, and the share of HP lost
    Callback<> returnAction;
    Callback<> restartAction;
};

}  // namespace Kestrune
