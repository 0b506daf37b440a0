// The way from one segment of an endless stage to the next, while that is loaded.
#pragma once
#include "engine/core/Callback.hpp"
#include "foundation/IProgressCollection.hpp"
#include "ui/framework/screens/PanelProperties.hpp"

namespace Kestrune {

namespace Data {
class BattleData;
}

struct BattleSceneLoadingProperties : PanelProperties {
    BattleData* battleData = nullptr;
    IProgressCollection* progressCollection = nullptr;
    Callback<> onAnimationComplete;  // the panel covers the screen: loading may begin
};

}  // namespace Kestrune
