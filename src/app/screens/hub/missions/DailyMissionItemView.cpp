/*
 * Draws one row of the daily missions from its CustomData and passes a press on its button to the
 * mission model. OnCommitData() fills the whole row, while a change of language redraws only the
 * name. A press does not alter the row itself; new values show when data is committed again.
 */
#include "app/screens/hub/missions/DailyMissionItemView.hpp"

#include <algorithm>

#include "config/DataManager.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/IUserDataProxy.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"

namespace Kestrune::UI {

COMPONENT(DailyMissionItemView, UIListItemViewBase)

void DailyMissionItemView::Awake() {
    m_GetBtn->onClick.AddListener(this, &DailyMissionItemView::OnBtnClick);
    EventCenter::OnChangeLanguage.AddListener(this, &DailyMissionItemView::ShowName);
}

void DailyMissionItemView::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    const CustomData& mission = *item.CustomObjectAs<CustomData*>();
    const bool isDone = mission.completeCount >= mission.def->missionaPrameter2;
    m_CountText->text = Format("x{0}", mission.def->medalNumber);
    ShowName();
    m_Progress->SetValue(mission.ratio());
    // Exactly one of the three objects is active. With a target of 5, a count of 3 shows
    // m_CantGet, a count of 5 shows the button, and a collected mission shows m_AlreadyGet
    // whatever its count.
    m_GetBtn->object().SetActive(isDone && !mission.isAlreadyGet);
    m_CantGet->SetActive(!isDone && !mission.isAlreadyGet);
    m_AlreadyGet->SetActive(mission.isAlreadyGet);
}

void DailyMissionItemView::ShowName() {
    // The language can change before the row has been given an item.
    if (!Data()) return;
    const CustomData& mission = *Data()->CustomObjectAs<CustomData*>();
    const int32_t target = mission.def->missionaPrameter2;
    // The count is capped for display: 7 of 5 reads as 5/5.
    m_NameText->text =
        Format("{0} <color=ffffff>({1}/{2})</color>", TextLocalization::GetLocalization(mission.def->missionName), std::min(mission.completeCount, target), target);
}

void DailyMissionItemView::OnBtnClick() {
    const int32_t missionId = Data()->CustomObjectAs<CustomData*>()->def->id;
    if (AppData::CheckTimeValid()) DataManager::Instance().userDataProxy().GetDailyMissionModel().GetDailyMissionPoint(missionId);
}

}  // namespace Kestrune::UI
