/*
 * Lists the configured gifts, one card for each, and passes the shared countdown on to them. The
 * binder connects the window with the gift table, the player data and the opener; the cards do the
 * reckoning themselves.
 */
#include "app/screens/hub/daily/DailyGiftVC.hpp"

#include "app/hub/ProductController.hpp"
#include "config/DataManager.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune {

COMPONENT(DailyGiftVC, WindowController)

SCREEN_BINDER(DailyGiftProperties& props) {
    ProductController& products = ProductController::Instance();
    props.dailyGiftConfig = DataManager::Instance().dailyGiftConfig.get();
    props.userData = &DataManager::Instance().userDataProxy();
    props.onDailyGiftCDUpdate = &products.onDailyGiftCDUpdate;
    props.OpenDailyGiftBox = {&products, &ProductController::OpenDailyGiftBox};
}

void DailyGiftVC::OnPropertiesSet() {
    const DailyGiftProperties& props = Properties();
    Listen(props.onDailyGiftCDUpdate, &DailyGiftVC::OnDailyGiftCDUpdate);
    StageController::Instance()->HideGuide.Invoke();
    // Has to run before the loop, which expects a child for each gift in the table.
    UIUtil::DisplayItems(*m_GiftListView, m_GiftListView->child(0).object(), int(props.dailyGiftConfig->dailyGiftDic.size()));
    size_t place = 0;
    // Cards follow the order of the dictionary, and each gets the same opener.
    for (const auto& [id, gift] : props.dailyGiftConfig->dailyGiftDic)
        m_GiftListView->child(place++).object().Get<DailyGiftItemView>()->Init(gift, *props.userData, props.OpenDailyGiftBox);
}

void DailyGiftVC::OnDailyGiftCDUpdate(int32_t) {
    // The event's argument is not needed, since each card compares the clock with the player's
    // record itself.
    for (DailyGiftItemView* gift : object().AllBelow<DailyGiftItemView>()) gift->Refresh(*Properties().userData);
}

}  // namespace Kestrune
