// The hangar: all fighters, and what can be done with each.
#pragma once
#include "engine/core/Callback.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/WindowProperties.hpp"
#include "ui/graphics/PreviewGenerator.hpp"

namespace Kestrune {

namespace Data {
class FighterConfig;
}

struct FighterSelectProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const FighterConfig* fighterConfig = nullptr;
    Ref<PreviewGenerator> previewGenerator;
    Callback<> backBtnAction;
    Callback<int32_t> upgradeBtnAction;  // these two with the fighter's id
    Callback<int32_t> buyFighterBtnAction;
    Callback<const UnitData::FighterEntity*> openResetFighterWindow;
};

}  // namespace Kestrune
