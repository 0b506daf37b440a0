// Stays around every screen outside the battle: level, power and possessions above, the five tabs below, with red dots for
// what can be collected or improved. It also runs the steps of the tutorial that point at a tab.
#pragma once
#include "app/hub/CombatPowerController.hpp"
#include "app/screens/hub/navigation/MainNavToggle.hpp"
#include "app/screens/hub/navigation/NavigationProperties.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Text.hpp"
#include "ui/framework/APanelController.hpp"
#include "ui/widgets/UIToggleGroup.hpp"

namespace Kestrune {

class NavigationBar : public APanelController<NavigationProperties>, public ICombatPowerView {
public:
    using ToggleType = NavigationToggleType;

    MainNavToggle* GetNavToggle(ToggleType type);
    void UpdateCombatPowerDisplay() override;

private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void WhileHiding() override;
    void ListenToRecord();
    void ListenToHub();

    void OnItemDataChanged(ItemChangeFlag);
    void OnEquipDataChanged(EquipDataChangedFlag) { UpdateInfo(); }
    void OnCoreDataChanged(CoreDataChangeFlag flag);
    void OnEnergyRcvrTimeUpdate(int32_t seconds);
    void OnViewStateChanged(bool infoVisible, bool navVisible);
    void OnViewBadgeStateChanged(ViewBadgeFlag flag);
    void OnTabChanged(int index);
    void SelectTab(ToggleType type) { navToggleGroup->Select(int(type)); }

    void UpdateInfo();
    void UpdateNavToggleLockState();
    void UpdateBadge(ToggleType type);
    bool HasNews(ToggleType type) const;

    void CheckGuide();
    void PointAt(ToggleType type);

    Ref<SceneObject> infoRoot, navRoot;
    Ref<Text> usrLevelText, powerText, starText, diamondText, energyText, energyRcvrText;
    Ref<Slider> usrExpSlider;
    Ref<Button> energyPlusBtn, settingBtn;
    Ref<UIToggleGroup> navToggleGroup;
    int shownTab = int(ToggleType::Level);
    FIELDS_OF(APanelController, infoRoot, navRoot, usrLevelText, powerText, starText, diamondText, energyText, energyRcvrText, usrExpSlider, energyPlusBtn, settingBtn,
              navToggleGroup)
};

}  // namespace Kestrune
