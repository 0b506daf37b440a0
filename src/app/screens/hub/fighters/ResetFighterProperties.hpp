// A fighter that may go back to its first level.
#pragma once
#include "config/tables/UnitData.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/WindowProperties.hpp"

namespace Kestrune {

namespace Data {
class FighterModel;
class IUserDataProxy;
}  // namespace Data

struct ResetFighterProperties : WindowProperties {
    const UnitData::FighterEntity* fighterEntity = nullptr;
    IUserDataProxy* userData = nullptr;
    const FighterModel* fighterModel = nullptr;
    Callback<ItemType> ShowNotEnoughTipsByItemType;
};

}  // namespace Kestrune
