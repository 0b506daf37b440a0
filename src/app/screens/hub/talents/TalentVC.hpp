// The talents. One button raises a talent for stars. Chance decides which one, and a light that runs over the list shows it.
#pragma once
#include "app/screens/hub/talents/TalentProperties.hpp"
#include "engine/animation/Curve.hpp"
#include "engine/ui/Button.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"

namespace Kestrune {

class TalentVC : public AWindowController<TalentProperties> {
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    IUserDataProxy& Player() const { return *Properties().userData; }
    const TalentDefTemplate* GetDefTemplate() const;  // the next step; null: all are done
    std::shared_ptr<ListItem> GetListItem(int32_t skillId) const;

    // --- The list
    void ResetSkillPointList();
    void UpdateLevels();
    void SetSkillPointDisplay();
    void OnSkillListItemClick(ListItem& item);
    Button* BackButton() const override { return m_Blocker.get(); }  // closes the tip, while one is open
    void OnBlockerClick() { skillTips->object().SetActive(false); }

    // --- The next step
    void OnUpdButtonClick();
    void StartRoulette(int32_t drawnId);
    void OnRouletteStep(float share);
    void OnRouletteEnd();
    void SetHighlight(int32_t skillId, bool on);
    void DisableAllHighlight();

    void OnTalentDataChanged(int32_t skillId);
    void OnTalentSkillUpgraded(int32_t skillId);
    void OnItemDataChanged(ItemChangeFlag flag);
    void ShowUpgrade(const TalentSkillTemplate& skill);

    // --- The tutorial
    void CheckGuide();
    void EndGuideStep();

    Ref<UIListView> m_SkillListView;
    Ref<Text> m_SkillPointText, m_LvNotEnoughText, m_CostStarText;
    Ref<Button> m_UpdButton, m_Blocker;
    Ref<Transform> skillTips;
    Ref<Text> skillTipsNameText, skillTipsAttrvText, skillTipsDescText;
    Curve m_updAnimCurve;
    std::shared_ptr<Material> m_BtnGrayMaterial;
    FIELDS_OF(AWindowController, m_SkillListView, m_SkillPointText, m_LvNotEnoughText, m_CostStarText, m_UpdButton, m_Blocker, skillTips, skillTipsNameText,
              skillTipsAttrvText, skillTipsDescText, m_updAnimCurve, m_BtnGrayMaterial)

    bool updAnimating = false;
    std::vector<int32_t> upgradeableIDs;  // the talents that the light runs over; it stops on the last
    int32_t litIndex = -1;
};

}  // namespace Kestrune
