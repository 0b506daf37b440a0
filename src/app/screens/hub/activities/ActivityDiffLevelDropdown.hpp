// The list of an event's difficulties. It opens below the button that asked for it, or above it where there is no room; a touch
// beside it closes it. Its first child is the template of all rows.
#pragma once
#include "app/screens/hub/activities/ActivityItemView.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Canvas.hpp"

namespace Kestrune {

class ActivityDiffLevelDropdown : public Component {
public:
    static constexpr bool needsRect = true;

    void Open(const ActivityItemView& panel, IUserDataProxy& player, Callback<> onChosen);
    void Close();

    void LateUpdate() override;  // the back key closes the list, but no screen below it

private:
    void PlaceAt(const RectTransform& anchor);
    void Choose(int32_t activityId);

    Ref<Button> blockerButton;  // null: closed
    IUserDataProxy* userData = nullptr;
    int32_t dropdownFirstActivId = 0;
    Callback<> chosen;
};

}  // namespace Kestrune
