/*
 * Fills the panel from the stage template in its properties, then starts a routine that hides it
 * again. Without a template the texts stay as they were, but the timed hiding still runs.
 */
#include "app/screens/battle/levels/StageUnlockPop.hpp"

#include "config/DataManager.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/animation/Animation.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune::UI {

COMPONENT(StageUnlockPop, PanelController)

SAMPLE_RECORD(StageUnlockProperties& record) { record.st = DataManager::Instance().stageConfig->GetStageTemplate(10011); }

void StageUnlockPop::OnPropertiesSet() {
    if (const StageData::Template* stage = Properties().st) {
        m_TitleText->SetKey(stage->IsHiddenStage() ? "hidden_stage_unlocked" : "stage_unlocked", true);
        m_StageSerialText->text = TextLocalization::GetLocalization(stage->serialName);
        m_StageNameText->text = TextLocalization::GetLocalization(stage->nameS1);
    }
    StartRoutine(DelayCloseWindow());
}

Routine StageUnlockPop::DelayCloseWindow() {
    // Unscaled time keeps this wait independent of the game's time scale. A clip of 1 second with
    // the default m_Delay of 1.5 gives 2.5 seconds.
    co_await UnscaledSeconds(Get<Animation>()->clip->length + m_Delay);
    // The panel may have gone away during the wait, and then there is nothing left to hide.
    if (showing()) UIFrame::Main()->HidePanel(ScreenId());
}

}  // namespace Kestrune::UI
