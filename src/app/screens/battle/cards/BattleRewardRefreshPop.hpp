// Base of the panels with three and with six cards, which offer other cards once, for a video.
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
