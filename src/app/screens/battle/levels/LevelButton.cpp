/*
 * Turns a stage and its lock into the look of a button, and adds the marks of selection and the
 * appearance clip. SetLevelData must come before Select or a click means anything, since both work
 * on the stored stage. An open button has a stage at all times, and the rest of the code relies on
 * that.
 */
#include "app/screens/battle/levels/LevelButton.hpp"

#include "config/GameConst.hpp"
#include "foundation/helpers/ObjExtensions.hpp"
#include "foundation/helpers/ResourceManager.hpp"

namespace Kestrune::UI {

COMPONENT(LevelButton, Component)

void LevelButton::Awake() { Get<Button>()->onClick.AddListener(this, &LevelButton::OnClick); }

void LevelButton::OnEnable() {
    // A button switched on without ShowAnimation stands in its final pose. ShowAnimation therefore
    // has to follow the activation, or this would undo it.
    ObjExtensions::SetToEndSimple(m_AppearAnim.get());
    m_AppearEffectNode->SetActive(false);
    SetAppearEffect00(false);
}

void LevelButton::SetLevelData(const StageData::Template* stage, bool isLocked, LevelMode newMode) {
    curStmpl = stage;
    // A place without a stage counts as locked, which keeps Select from reading a null stage.
    islock = isLocked || !stage;
    mode = newMode;
    // An empty place takes the hidden backgrounds whatever the mode; its lock is set back to the
    // plain sprite below.
    SetAppearanceByModel(stage ? mode : LevelMode::Hidden);
    if (stage) m_NumberText->text = std::to_string(stage->levelNumber());
    else m_UnLockImage->sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_LEVELSELECT, "lock");
    m_LockBgImage->object().SetActive(islock);
    m_UnLockImage->object().SetActive(islock);
    m_NumberText->object().SetActive(!islock);
    Get<Button>()->interactable = !islock;
    // Comes last because it reads the new lock and stage. No stage is expected to have id 0, so
    // this clears the selection.
    Select(0);
}

void LevelButton::SetAppearanceByModel(LevelMode look) {
    const auto show = [look](Image& image, std::string name) {
        if (look == LevelMode::Hidden) name += "1";
        image.sprite = ResourceManager::LoadCacheSprite(GameConst::UI_SPRITE_ATLAS_LEVELSELECT, name);
    };
    show(*m_LockBgImage, "stage_lock");
    show(*m_UnLockBgImage, "stage_unlock");
    show(*m_UnLockImage, "lock");
}

void LevelButton::Select(int32_t selectId) {
    const bool isSelected = !islock && curStmpl->id == selectId;
    m_SelectImage->object().SetActive(isSelected);
    m_SelectEft->SetActive(isSelected);
    m_UnLockBgImage->object().SetActive(!islock && !isSelected);
    if (isSelected) transform().parent()->SetAsLastSibling();  // the marker stands in front of the stages behind
}

void LevelButton::ShowAnimation(LevelMode shownMode) {
    SetAppearEffect00(shownMode == LevelMode::Hidden);
    ObjExtensions::Replay(m_AppearAnim.get());
}

// Goes by the mode from SetLevelData, not by the one passed to ShowAnimation.
void LevelButton::ShowAppearEffectEvent() { m_AppearEffectNode->SetActive(mode == LevelMode::Hidden); }

}  // namespace Kestrune::UI
