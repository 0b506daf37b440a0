// The player has reached a new level: gives him the diamonds of all levels since the last one, twice for a video, and fills
// up his energy.
#pragma once
#include "app/screens/hub/talents/PlayerUpgradeProperties.hpp"
#include "config/Events.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/items/RewardAdBtnCtr.hpp"

namespace Kestrune {

class PlayerUpgradeVC : public AWindowController<PlayerUpgradeProperties> {
public:
    Button* BackButton() const override { return m_OneBtnBox->activeSelf() ? m_OneGetBtn.get() : m_GetBtn.get(); }

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void CalcReward();
    void ShowButtons();

    void GetReward() { ToGetReward(false); }
    void ToGetReward(bool byRv);
    void OnDoubleRewardBtnClick();
    void GetDoubleReward(bool success);
    void SetButtonsInteractable(bool on);
    void OnRewardCollected(RewardType rewardType, const ItemBundles& items, const std::vector<int32_t>& equipCompIds);

    Ref<SceneObject> itemCellTemplate, m_DoubleBtnBox, m_OneBtnBox;
    Ref<Transform> itemRoot;
    Ref<Button> m_GetBtn, m_DoubleBtn, m_OneGetBtn;
    Ref<TextLocalization> m_TitleText;
    Ref<Text> m_LevelText;
    FIELDS_OF(AWindowController, itemCellTemplate, m_DoubleBtnBox, m_OneBtnBox, itemRoot, m_GetBtn, m_DoubleBtn, m_OneGetBtn, m_TitleText, m_LevelText)

    ItemBundles reward;  // energy, which isn't shown, comes last
};

}  // namespace Kestrune
