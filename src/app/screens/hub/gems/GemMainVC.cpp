/*
 * Gives the gem groups to the cells by position and shows the attributes and combat power of all
 * gems together. Opening fills everything once; later a badge event renews the red dots, a
 * language change renews groups and attribute text, and the power total has its own update for the
 * combat power controller.
 */
#include "app/screens/hub/gems/GemMainVC.hpp"

#include "app/hub/GameController.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(GemMainVC, WindowController)

SCREEN_BINDER(GemMainProperties& props) {
    props.userDataProxy = &GameController::userDataProxy();
    props.gemModel = &props.userDataProxy->GetGemModel();
    props.onViewBadgeStateChanged = &GameController::Instance().onViewBadgeStageChanged;
}

SAMPLE_RECORD(GemMainProperties&) { GameController::Instance().ChangeNavigationBarState(true, false); }

void GemMainVC::AddListeners() {
    backBtn->onClick.AddListener(this, &GemMainVC::OnBackBtnClick);
    mergeBtn->onClick.AddListener([] { GameController::Instance().ShowGemMergeView(); });
}

void GemMainVC::OnBackBtnClick() {
    UI_Close();
    GameController::Instance().ChangeNavigationBarState(true, true);
}

void GemMainVC::OnPropertiesSet() {
    Listen(Properties().onViewBadgeStateChanged, &GemMainVC::OnViewBadgeStateChanged);
    Listen(&EventCenter::OnChangeLanguage, &GemMainVC::UpdateGroups);
    CombatPowerController::Instance().RegisterView(this);
    float delay = 0.2f;
    // std::exchange hands over the old delay and stores the raised one, so the cells enter one
    // after another at 0.2, 0.3, 0.4 seconds and so on.
    for (const Ref<GemGroupCell>& cell : gemGroupCells) cell->PlayEnterAnim(std::exchange(delay, delay + 0.1f));
    UpdateGroups();
    UpdateCombatPowerDisplay();
    // Must follow UpdateGroups(): the cells look up their dots through the slot entities that
    // Refresh() sets, and would show none without them.
    CheckRedDot();
}

void GemMainVC::UpdateGroups() {
    std::vector<const GemData::GemGroupEntity*> groups;
    Properties().userDataProxy->GetGemGroupEntities(groups);
    // Logged only when cells are left over; the loop stays in range either way. With four cells
    // and three groups the fourth keeps its earlier content, and with more groups than cells the
    // surplus is not drawn.
    if (gemGroupCells.size() > groups.size()) Log::Error("gemGroupEntities Count does not match gemGroupCells count");
    for (size_t i = 0; i < std::min(gemGroupCells.size(), groups.size()); ++i) gemGroupCells[i]->Refresh(*groups[i]);

    std::vector<CombineAttr> attributes;
    Properties().userDataProxy->GetMergedCombineAttr(attributes);
    // Formatted into a plain string, which is why the language event leads back to this method.
    totalAttrText->text = CombineAttr::CombineAttrUtil::GetFormatedDescStringList(attributes, "white", false);
}

void GemMainVC::UpdateCombatPowerDisplay() { totalPowerText->text = std::to_string(Properties().userDataProxy->RetrieveModel<CombatPowerModel>()->GetGemSystemPower()); }

void GemMainVC::CheckRedDot() {
    for (const Ref<GemGroupCell>& cell : gemGroupCells) cell->UpdateRedSpots(*Properties().gemModel);
}

void GemMainVC::OnViewBadgeStateChanged(ViewBadgeFlag flag) {
    // Badge events for other parts of the game are ignored here.
    if (Has(flag, ViewBadgeFlag::Gem)) CheckRedDot();
}

}  // namespace Kestrune
