/*
 * Shows a revealed stage and plays its appearance once per stage, as the player's data records it.
 * SetData stores stage and player and calls Refresh, which either puts the clip at its end or
 * starts PlayAnim. Select then sets the marks for the chosen stage.
 */
#include "app/screens/battle/levels/HiddenLevelButton.hpp"

#include "app/hub/PopScreenController.hpp"
#include "app/screens/battle/levels/StageLock.hpp"
#include "config/GameConst.hpp"
#include "engine/animation/Animation.hpp"
#include "foundation/helpers/ObjExtensions.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::UI {

COMPONENT(HiddenLevelButton, Component)

void HiddenLevelButton::Awake() { Get<Button>()->onClick.AddListener(this, &HiddenLevelButton::OnClick); }

void HiddenLevelButton::SetData(const StageData::Template* stage, IUserDataProxy& player) {
    curStmpl = stage;
    userData = &player;
    Refresh();
}

void HiddenLevelButton::Refresh() {
    object().SetActive(curStmpl && IsRevealed(*curStmpl, *userData));
    // Past this line curStmpl is not null, as the object was switched on only for a stage. Under
    // an inactive parent the animation waits for a later Refresh.
    if (!object().activeInHierarchy()) return;
    m_LevelNumberImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_LEVELSELECT, "text_" + std::to_string(curStmpl->levelNumber()));
    if (userData->IsTheLevelButtonPlayedAnim(curStmpl->id)) return ObjExtensions::SetToEndSimple(Get<Animation>());
    m_Flag->SetActive(false);
    m_Point->SetActive(false);
    // A second Refresh during the wait would otherwise leave two routines playing the clip.
    if (appearing) appearing->Stop();
    appearing = StartRoutine(PlayAnim());
}

Routine HiddenLevelButton::PlayAnim() {
    co_await Seconds(1);
    while (PopScreenController::Instance().CurScreenHasWindowToShow()) co_await NextFrame();  // pop-ups cover the map
    ObjExtensions::Replay(Get<Animation>());
    // Recorded only once the clip has started: if the wait is broken off, the stage can still make
    // its appearance next time.
    userData->SetHiddenLevelBtnAnimRecord(curStmpl->id);
}

void HiddenLevelButton::Select(int32_t selectId) {
    if (!curStmpl) return;
    m_SelectEft->SetActive(curStmpl->id == selectId);
    m_Marker->SetActive(userData->levelMode() != LevelMode::Hidden);  // then the marker stands on the stage's other button
    m_UnLockBg->SetActive(curStmpl->id != selectId);
}

}  // namespace Kestrune::UI
