// Gives the stars that were collected while the player was away, or twice as many for a video ("OfflineView").
#pragma once
#include "app/screens/battle/rewards/OfflineViewProperties.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune::UI {

class OfflineVC : public AWindowController<OfflineViewProperties> {
protected:
    void AddListeners() override;
    void OnPropertiesSet() override;

private:
    void UpdateUI();
    Routine FitBoxes();  // to the widths of their texts
    void OnGetBtnClick() { Take(false); }
    void OnGetDoubleBtnClick();
    void OnCompleteCallback(bool isSuccess);
    void OnCloseBtnClick();
    void Take(bool twice);
    void SetUsable(bool usable) { m_GetBtn->interactable = m_DoubleGetBtn->interactable = usable; }

    Ref<Button> m_GetBtn, m_DoubleGetBtn;
    Ref<TextLocalization> m_RewardMinuteText, m_MaxTimeText, m_RewardDiscoveryText;
    Ref<Text> m_RewardCurrentText;
    Ref<RectTransform> m_DescStarImg, m_DescBox, m_AddStarImg, m_AddStarBox;
    FIELDS_OF(AWindowController, m_GetBtn, m_DoubleGetBtn, m_RewardMinuteText, m_MaxTimeText, m_RewardDiscoveryText, m_RewardCurrentText, m_DescStarImg,
              m_DescBox, m_AddStarImg, m_AddStarBox)
    MESSAGES(OnCloseBtnClick)
};

}  // namespace Kestrune::UI
