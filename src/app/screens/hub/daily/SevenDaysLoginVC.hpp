// The rewards of the first seven days. The latest day that can be collected comes first, then the earlier ones.
#pragma once
#include "app/screens/hub/daily/SevenDaysRewardCell.hpp"
#include "engine/ui/Button.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

struct SevenDaysLoginProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    const SevenDaysLoginConfig* sevenDaysConfig = nullptr;
};

class SevenDaysLoginVC : public AWindowController<SevenDaysLoginProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void RefreshCells();
    ItemViewInfo ViewOf(const ItemRewardConf& reward, const std::string& icon) const;

    void OnReceiveBtnClick();
    void ClaimSingle() { Claim(false); }
    void ClaimAll();
    void OnVideoEnd(bool isRewarded);
    void Claim(bool byRv);
    void OnClaimRewardFinish(int32_t day, bool byRv, bool success);

    Ref<Button> receiveButton;
    std::vector<Ref<SevenDaysRewardCell>> sevenDaysRewardCells;
    FIELDS_OF(AWindowController, receiveButton, sevenDaysRewardCells)

    int32_t lastAvaliabeDayIndex = -1;  // -1: nothing to collect
    int32_t chosenDay = 0;              // the day for which the player chooses between one reward and both
};

}  // namespace Kestrune
