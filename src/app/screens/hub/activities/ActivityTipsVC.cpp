/*
 * Announces the activity that the player's progress has opened. The binder looks it up from the
 * last finished normal stage, and OnPropertiesSet either fills the window or closes it at once
 * when there is none.
 */
#include "app/screens/hub/activities/ActivityTipsVC.hpp"

#include "app/hub/ActivityController.hpp"
#include "app/hub/GameController.hpp"
#include "config/tables/StageConfig.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(ActivityTipsVC, WindowController)

SCREEN_BINDER(ActivityTipsProperties& props) {
    const int32_t lastWon = GameController::userDataProxy().GetTopFinishedStageId(LevelMode::Normal);
    // The search takes the stage's index plus one, so index 4 asks for 5.
    props.activity = ActivityController::Instance().FindOpenedBy(DataManager::Instance().stageConfig->StageTemplateIndexOf(lastWon) + 1);
}
SAMPLE_RECORD(ActivityTipsProperties& record) {
    record.activity = &DataManager::Instance().activityConfig->activityDefDic.begin()->second;
}

void ActivityTipsVC::AddListeners() {
    m_GoToBtn->onClick.AddListener(this, &ActivityTipsVC::GotoActivity);
}

void ActivityTipsVC::OnPropertiesSet() {
    const ActivityData::Def* activity = Properties().activity;
    if (!activity) return UI_Close();
    m_NameText->text = TextLocalization::GetLocalization(activity->name);
    m_DescText->text = TextLocalization::GetLocalization(activity->desc);
    // Groups count from 1 and pictures from 0: group 2 shows m_Pictures[1] and hides the others. A
    // group beyond the list shows no picture.
    for (size_t i = 0; i < m_Pictures.size(); ++i) m_Pictures[i]->SetActive(int32_t(i) + 1 == activity->group);
}

void ActivityTipsVC::GotoActivity() { UI_Close(); }

}  // namespace Kestrune
