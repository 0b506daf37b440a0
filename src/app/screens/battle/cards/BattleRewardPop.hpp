// Three skill cards between two waves, one to keep ("BattleRewardView").
#pragma once
#include "app/screens/battle/cards/BattleRewardRefreshPop.hpp"
#include "engine/audio/SoundClip.hpp"

namespace Kestrune::UI {

class BattleRewardPop : public BattleRewardRefreshPop {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;
    bool CanRefresh() const override { return canShowRefreshBtn; }
    void DrawOthers() override;

private:
    void OnSureBtnClick();

    std::shared_ptr<SoundClip> rewardSound;
    FIELDS_OF(BattleRewardRefreshPop, rewardSound)

    bool canShowRefreshBtn = false;
};

}  // namespace Kestrune::UI
