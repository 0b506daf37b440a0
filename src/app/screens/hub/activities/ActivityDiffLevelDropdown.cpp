/*
 * Fills a list with the activities of a panel's group, places it at the panel's button and puts a
 * blocker with it that closes it on a touch. Open keeps the player's data and the callback,
 * because they are needed only when a row is tapped and Choose runs. Choose, the blocker and the
 * back key all end in Close, which may also be called while the list is closed.
 */
#include "app/screens/hub/activities/ActivityDiffLevelDropdown.hpp"

#include "app/screens/hub/activities/ActivityDiffLevelItemView.hpp"
#include "engine/input/Input.hpp"
#include "engine/ui/Layout.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune {

COMPONENT(ActivityDiffLevelDropdown, Component)

void ActivityDiffLevelDropdown::Open(const ActivityItemView& panel, IUserDataProxy& player, Callback<> onChosen) {
    // The panel must have a group with at least one activity, since group[0] supplies the id that
    // Choose later passes along with the chosen one.
    const ActivityData::GroupDef& group = *panel.group();
    userData = &player;
    chosen = std::move(onChosen);
    dropdownFirstActivId = group[0]->id;
    object().SetActive(true);
    UIUtil::DisplayItems(transform(), transform().child(0).object(), group.activityCount());
    for (int32_t i = 0; i < group.activityCount(); ++i) {
        const ActivityData::Def& activity = *group[i];
        auto& row = *transform().child(size_t(i)).object().Get<ActivityDiffLevelItemView>();
        row.Show(activity, player.IsActivityUnlocked(activity), activity.id == player.GetActivitySelectedLevel(group.id));
        // The first row is the template itself and outlives an opening. With its old listener left
        // in place, one tap would call Choose twice.
        row.button().onClick.RemoveAllListeners();
        row.button().onClick.AddListener([this, id = activity.id] { Choose(id); });
    }
    // PlaceAt reads the height of the list, so the new rows must be laid out first.
    Layout::Rebuild(*transform().asRect());
    PlaceAt(panel.diffLevelAnchor());
    blockerButton = &UIUtil::CreateBlocker(*UIUtil::GetRootCanvas(object()), *Get<Canvas>());
    blockerButton->onClick.AddListener(this, &ActivityDiffLevelDropdown::Close);
    UIFrame::Main()->IgnoreDoubleTap();  // a second tap would hit a row of the list, which covers the button
}

void ActivityDiffLevelDropdown::LateUpdate() {
    if (Input::WasBackPressed()) Close();
}

void ActivityDiffLevelDropdown::PlaceAt(const RectTransform& anchor) {
    constexpr float topAbove = 89, bottomBelow = 64;
    RectTransform& list = *transform().asRect();
    const Vector3 place = anchor.position();
    // The canvas has its origin in the middle. At a height of 1920 the lower edge is -960: with
    // the anchor at -500, a list of 500 ends at -911 and hangs down, while one of 600 would end at
    // -1011 and so stands on -564 instead.
    const bool hasRoom = place.y + topAbove - list.size().y >= -Canvas::size().y / 2;
    list.SetPivot({0.5f, hasRoom ? 1 : 0});
    list.SetPosition(place + Vector3(0, hasRoom ? topAbove : -bottomBelow, 0));
}

void ActivityDiffLevelDropdown::Close() {
    if (blockerButton) Destroy(&blockerButton->object());
    blockerButton = nullptr;
    object().SetActive(false);
}

void ActivityDiffLevelDropdown::Choose(int32_t activityId) {
    Close();
    UIFrame::Main()->IgnoreDoubleTap();
    // The choice is stored before the callback runs, because the callback redraws the panels from
    // the stored level.
    userData->SelectActivityLevel(dropdownFirstActivId, activityId);
    chosen();
}

}  // namespace Kestrune
