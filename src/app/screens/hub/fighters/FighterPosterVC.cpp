#include "app/screens/hub/fighters/FighterPosterVC.hpp"

#include "app/hub/GameController.hpp"
#include "config/tables/FighterConfig.hpp"
#include "ui/items/CellIcon.hpp"

namespace Kestrune {

COMPONENT(FighterPosterVC, WindowController)

static constexpr int32_t presented = 4;  // the Manta, as its picture
static const ItemBundle& Price() { return DataManager::Instance().fighterConfig->GetFighterDef(presented)->getRequiredItems; }

bool FighterPosterVC::IsNewsFor(const IUserDataProxy& player) { return !player.FighterNavToggleLocked() && !player.GetFighterRecord(presented); }

void FighterPosterVC::AddListeners() { jumpBtn->onClick.AddListener(this, &FighterPosterVC::OnClickGotoBtn); }

void FighterPosterVC::OnPropertiesSet() {
    const ItemBundle& price = Price();
    CellIcon::OfItem(price.itemType).ShowIn(priceIcon.get());
    const bool isPayable = GameController::userDataProxy().CheckItem(price.itemType, price.itemCount);
    jumpText->SetKey(isPayable ? "poster_hangar" : "missions_title", true);
    priceText->text = Format("{0} / {1}", GameController::userDataProxy().GetItemCount(price.itemType), price.itemCount);
}

void FighterPosterVC::OnClickGotoBtn() {
    UI_Close();
    const ItemBundle& price = Price();
    if (GameController::userDataProxy().CheckItem(price.itemType, price.itemCount))
        GameController::Instance().changeNavigationByEvent.Invoke(NavigationToggleType::Fighter);
    else GameController::Instance().OpenDailyMissionView();
}

}  // namespace Kestrune
