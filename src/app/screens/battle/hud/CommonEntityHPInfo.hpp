// The small bar over one part of an enemy.
#pragma once
#include "app/screens/battle/hud/BattleEntityInfoBase.hpp"
#include "app/screens/battle/hud/HpReadout.hpp"

namespace Kestrune::UI {

class CommonEntityHPInfo : public BattleEntityInfoBase, private HpReadout {
public:
    void Init(Camera& world, Canvas& canvas) override;
    void UpdateHpDisplay() override;
    void SetEntity(BattleEntity& entity) override;

private:
    FIELDS(hpSStart, hpSEnd, hpS, hpText, hpPcntText, hpFmt, hpPcntFmt)
    OPTIONAL(hpS, hpText, hpPcntText)
};

}  // namespace Kestrune::UI
