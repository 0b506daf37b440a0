// The bar of a whole unit, such as a shield; also the base of the fighter's bar. Shows the HP of the unit's main part.
#pragma once
#include "app/screens/battle/hud/BattleUnitInfoBase.hpp"
#include "app/screens/battle/hud/HpReadout.hpp"

namespace Kestrune::UI {

class CommonHPInfo : public BattleUnitInfoBase, protected HpReadout {
public:
    void Init(const Ref<IBattleManager>& battleManager, Camera& world, Canvas& canvas) override;
    void UpdateHpDisplay(BattleEntity* part) override;
    void SetUnit(BattleUnit* unit) override;
    virtual void FetchHpValue();

private:
    FIELDS(hpSStart, hpSEnd, hpS, hpText, hpPcntText, hpFmt, hpPcntFmt)
    OPTIONAL(hpS, hpText, hpPcntText)
};

}  // namespace Kestrune::UI
