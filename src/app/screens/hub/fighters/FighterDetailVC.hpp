// Raises a fighter's level or star, on two pages: what the next step adds, what it costs, and which skills come on the way.
#pragma once
#include "app/screens/hub/fighters/FighterDetailProperties.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Slider.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/AWindowController.hpp"
#include "ui/list/UIListView.hpp"
#include "ui/widgets/CountingNumber.hpp"
#include "ui/widgets/UIToggleGroup.hpp"

namespace Kestrune {

// Keeps no copy of the page, the fighter's level or the price. Each is asked for when needed, from
// the toggle group or the player's data, so nothing here can fall behind after an upgrade.
class FighterDetailVC : public AWindowController<FighterDetailProperties> {
public:
    // IsStarPage() casts the index of the selected toggle to this type, so the order of the names
    // must match the order of the toggles.
    MEMBER_ENUM(ViewState, Level, Star)

    void OnDisable() override;  // stops the model, which nobody sees any more

private:
    // A pair of neighbouring table rows for the page in view. It is built by CurrentStep() for one
    // use and passed on, never stored, because an upgrade makes it out of date.
    struct Step {
        const AttributeLevel* row = nullptr;   // holds the step's price
        const AttributeLevel* next = nullptr;  // null at the top
    };
    using ExtraItems = std::vector<const UnitData::FighterExtraItem*>;

    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    // Dereferences unchecked, so the properties must carry userData before any listener or display
    // method runs.
    IUserDataProxy& Player() const { return *Properties().userData; }
    int32_t Id() const { return Properties().fighterId; }
    bool IsStarPage() const { return ViewState(m_ToggleGroup->selectedIndex()) == ViewState::Star; }
    Step CurrentStep() const;
    ExtraItems Skills(ViewState page) const;
    int32_t Power() const;

    void InitExtraListViews();
    void UpdateStateDisplay();
    void UpdateInfoDisplay();
    void UpdateGain(const Step& step);
    void UpdateStarProgress();
    void UpdateCost(const Step& step);

    void OnUpdBtnClick();
    std::string WhyNot(const Step& step) const;
    void OnToggleGroupValueChanged(int);
    void OnItemDataChanged(ItemChangeFlag) { RefreshIfShowing(); }  // a server's answer may bring upgrades from another phone
    void OnCoreDataChanged(CoreDataChangeFlag flag);
    void RefreshIfShowing();
    // Both upgrade handlers get the id of the fighter that was upgraded and look it up by that,
    // without asking Id().
    void OnFighterLevelUpgraded(int32_t fighterId);
    void OnFighterStarUpgraded(int32_t fighterId);
    void Celebrate(std::string_view clip);

    Ref<QuadGraphic> m_FighterGraphic;
    // Parallel lists: the same index is the same star, lit in the first and an empty place in the
    // second.
    std::vector<Ref<Image>> m_Star, m_StarBg;
    Ref<TextLocalization> m_NameText, m_UpgConsumeMatText, m_UpdConsumeValueText, m_UpdBtnText, m_MatTitleText, m_MaximumLabel;
    Ref<Text> m_LvText, m_AtkText, m_HpText, m_StarProgressText;
    Ref<CountingNumber> m_PowerText;
    Ref<UIToggleGroup> m_ToggleGroup;
    // One list for each page. Both are filled on opening, and only the one of the current page is
    // active.
    Ref<UIListView> m_ExtraListView, m_StarExtraListView;
    Ref<Button> m_UpdBtn;
    Ref<Slider> m_StarProgressSlider;
    Ref<Image> m_UpgradeModuleImg;
    Ref<SceneObject> m_BtmCont;
    Ref<Animation> m_UpgradeAnim;
    // Laid on the upgrade button while materials are short. The button still takes touches, so
    // that OnUpdBtnClick() can give the reason.
    std::shared_ptr<Material> m_UpdBtnDisabledMat;
    FIELDS_OF(AWindowController, m_FighterGraphic, m_Star, m_StarBg, m_NameText, m_UpgConsumeMatText, m_UpdConsumeValueText, m_UpdBtnText, m_MatTitleText, m_MaximumLabel,
              m_LvText, m_AtkText, m_HpText, m_StarProgressText, m_PowerText, m_ToggleGroup, m_ExtraListView, m_StarExtraListView, m_UpdBtn,
              m_StarProgressSlider, m_UpgradeModuleImg, m_BtmCont, m_UpgradeAnim, m_UpdBtnDisabledMat)
};

}  // namespace Kestrune
