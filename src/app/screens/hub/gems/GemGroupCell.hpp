// A group of two gems on the overview. A touch opens it.
#pragma once
#include "engine/ui/CanvasGroup.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/items/GemSlot.hpp"

namespace Kestrune::Data {
class GemModel;
}

namespace Kestrune::UI {

// Stands for one gem group, and needs Refresh() before it is of use: until then a click does
// nothing.
class GemGroupCell : public Component {
public:
    void Refresh(const GemData::GemGroupEntity& group);
    void UpdateRedSpots(const GemModel& gems);
    void PlayEnterAnim(float delay);

    // Connected here and not in Refresh(), which runs repeatedly and would add one more listener
    // each time.
    void Awake() override { cellBtn->onClick.AddListener(this, &GemGroupCell::OnClick); }

private:
    void OnClick();

    Ref<Button> cellBtn;
    Ref<TextLocalization> titleText;
    std::vector<Ref<GemSlot>> gemSlots;
    FIELDS(cellBtn, titleText, gemSlots)

    const GemData::GemGroupEntity* groupEntity = nullptr;
};

}  // namespace Kestrune::UI
