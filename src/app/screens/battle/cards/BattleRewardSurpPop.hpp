// The surprise of a supply wave ("BattleRewardSurpView"): two cards, one to keep, or both for a video.
#pragma once
#include "app/screens/battle/cards/BattleRewardPopBase.hpp"
#include "engine/audio/SoundClip.hpp"

namespace Kestrune::UI {

class BattleRewardSurpPop : public BattleRewardPopBase {
public:
    void OnWindowAnimationComplete() override { EndWithoutCards(); }

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnSureBtnClick();
    void OnWantAllBtnClick();
    void OnVideoEnd(bool isRewarded);

    Ref<Button> wantAllBtn;
    std::shared_ptr<SoundClip> doubleRewardSound, singleRewardSound;
    FIELDS_OF(BattleRewardPopBase, wantAllBtn, doubleRewardSound, singleRewardSound)

    bool isSkipPropertiesSet = false;  // while the video runs: the cards stay, even if the panel is shown again
};

}  // namespace Kestrune::UI
