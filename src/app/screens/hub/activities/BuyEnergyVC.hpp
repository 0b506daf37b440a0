// More energy, for a video or for diamonds, and when the next point comes by itself. The hub closes the window after a purchase.
#pragma once
#include "config/Events.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

struct BuyEnergyProperties : WindowProperties {
    IUserDataProxy* userData = nullptr;
    Callback<> getFreeEnergyFunc, diamondEnergyFunc;
    IntEvent* onEnergyRcvrTimeUpdate = nullptr;
    Question<int32_t> GetEnergyRcvrRemaining;  // seconds to the next point
};

class BuyEnergyVC : public AWindowController<BuyEnergyProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void UpdateInfo();
    void UpdateEnergyRcvrDisplay();

    void OnItemDataChanged(ItemChangeFlag) { UpdateEnergyRcvrDisplay(); }
    void OnRunningDataChanged(RunningDataChangeFlag) { UpdateInfo(); }
    void OnEnergyRcvrTimeUpdate(int32_t) { UpdateEnergyRcvrDisplay(); }
    void OnWatchAdBtnClick() {
        if (Properties().userData->RemainFreeEnergyCount() > 0) Properties().getFreeEnergyFunc();
    }
    void OnDiamondBtnClick() { Properties().diamondEnergyFunc(); }

    Ref<Button> m_WatchAdBtn, m_DiamondBtn;
    Ref<TextLocalization> m_RemainEnergyText, m_TodayRemainText;
    Ref<Text> m_FreeEnergyCountText, m_DiamondEnergyCountText, m_DiamondCostText;
    FIELDS_OF(AWindowController, m_WatchAdBtn, m_DiamondBtn, m_RemainEnergyText, m_TodayRemainText, m_FreeEnergyCountText, m_DiamondEnergyCountText,
              m_DiamondCostText)
};

}  // namespace Kestrune
