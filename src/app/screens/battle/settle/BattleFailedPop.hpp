// The fighter has fallen ("BattleFailedView"): how far it came, and what is kept.
#pragma once
#include "app/screens/battle/settle/BattleSettlePop.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

class BattleFailedPop : public BattleSettlePop {
protected:
    void Fill() override;

private:
    Ref<SceneObject> waveObj, levelObj;
    Ref<TextLocalization> waveInfo;
    Ref<Text> levelInfo;
    FIELDS_OF(BattleSettlePop, waveObj, levelObj, waveInfo, levelInfo)
};

}  // namespace Kestrune::UI
