// The way from one segment of an endless stage to the next, while the next one loads.
#pragma once
#include "config/IProgressCollection.hpp"
#include "engine/core/Callback.hpp"
#include "ui/framework/PanelProperties.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
}

struct BattleSceneLoadingProperties : PanelProperties {
    BattleData* battleData = nullptr;
    IProgressCollection* progressCollection = nullptr;
    Callback<> onAnimationComplete;  // the map has moved: loading may begin
};

}  // namespace Kestrune
