// Offers the card that was just taken a second time, for a video ("BattleRewardDoubleView").
#pragma once
#include "app/screens/battle/cards/BattleRewardMoreProperties.hpp"
#include "engine/audio/SoundClip.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/APanelController.hpp"

namespace Kestrune::UI {

class BattleRewardMorePop : public APanelController<BattleRewardMoreProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void OnContinueBtnClick();
    void OnDoubleBtnClick();
    void OnVideoEnd(bool isRewarded);
    void SetBusy(bool busy);

    Ref<Image> skillIcon;
    Ref<TextLocalization> skillName, skillDec;
    Ref<Button> continueBtn, doubleBtn;
    std::shared_ptr<SoundClip> rewardSound;
    FIELDS_OF(APanelController, skillIcon, skillName, skillDec, continueBtn, doubleBtn, rewardSound)
};

}  // namespace Kestrune::UI
