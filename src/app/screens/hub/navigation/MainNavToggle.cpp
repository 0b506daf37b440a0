#include "app/screens/hub/navigation/MainNavToggle.hpp"

#include "app/hub/GameController.hpp"
#include "config/tables/StageConfig.hpp"

namespace Kestrune {

COMPONENT(MainNavToggle, UIToggle)

void MainNavToggle::UpdateViewState() {
    UIToggle::UpdateViewState();
    m_Icon->SetEnabled(!locked());
    m_Text->SetEnabled(!locked());
    m_LockIcon->object().SetActive(locked());
    if (locked()) SetBadgeSymbolVisible(false);
    if (selected() != isShownSelected) PlaySelection();
}

void MainNavToggle::SetLock(bool isLocked, int32_t opensAfter) {
    stageToFinish = opensAfter;
    SetToggleLockState(isLocked);
}

void MainNavToggle::OnPointerClick(PointerEvent& event) {
    UIToggle::OnPointerClick(event);
    const StageConfig& stages = *DataManager::Instance().stageConfig;
    const StageData::Template* stage = locked() ? stages.stageDic.Find(stages.GetStageIdByIndex(stageToFinish)) : nullptr;
    if (stage) GameController::Instance().ShowTipsText("Main_StartgameLimited", {MakeFormatValue(TextLocalization::GetLocalization(stage->name))});
}

void MainNavToggle::PlaySelection() {
    isShownSelected = selected();
    Animation& motion = *Get<Animation>();
    Animation::State& growing = motion.states().front();
    growing.speed = isShownSelected ? 1 : -1;
    growing.time = isShownSelected ? 0 : growing.length();
    motion.Play();
}

void MainNavToggle::SetBadgeSymbolVisible(bool isVisible) {
    for (Graphic* part : m_BadgeSymbol->object().AllBelow<Graphic>(true)) part->SetEnabled(isVisible && !locked());
}

}  // namespace Kestrune
