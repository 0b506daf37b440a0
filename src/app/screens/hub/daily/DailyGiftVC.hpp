// The gifts of the day, each for a video.
#pragma once
#include "app/screens/hub/daily/DailyGiftItemView.hpp"
#include "config/Events.hpp"
#include "ui/framework/AWindowController.hpp"

namespace Kestrune {

struct DailyGiftProperties : WindowProperties {
    const DailyGiftConfig* dailyGiftConfig = nullptr;
    IUserDataProxy* userData = nullptr;
    DailyGiftCDEvent* onDailyGiftCDUpdate = nullptr;
    DailyGiftItemView::Opener OpenDailyGiftBox;
};

class DailyGiftVC : public AWindowController<DailyGiftProperties> {
    void OnPropertiesSet() override;
    void OnDailyGiftCDUpdate(int32_t now);

    Ref<Transform> m_GiftListView;  // its first child is the template of all
    FIELDS_OF(AWindowController, m_GiftListView)
};

}  // namespace Kestrune
