// A panel of cards that offers others once, for a video: the one with three cards and the one with six.
#pragma once
#include "app/screens/battle/cards/BattleRewardPopBase.hpp"

namespace Kestrune::UI {

class BattleRewardRefreshPop : public BattleRewardPopBase {
public:
    void OnWindowAnimationComplete() override;

protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

    virtual bool CanRefresh() const = 0;
    virtual void DrawOthers() = 0;  // the video was seen

private:
    void OnRefreshBtnClick();
    void OnVideoEnd(bool isRewarded);
    void ShowRefreshBtn();

    Ref<Button> refreshBtn;
    Ref<Image> animTitleImage;
    std::shared_ptr<const Sprite> animStartSprite, animClearSprite;
    FIELDS_OF(BattleRewardPopBase, refreshBtn, animTitleImage, animStartSprite, animClearSprite)

    bool isRefreshed = false;
};

}  // namespace Kestrune::UI
