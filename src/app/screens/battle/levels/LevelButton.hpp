// A stage on the map: locked, open or chosen. LevelMapView makes one for each place and gives it a stage; surplus ones stay locked.
#pragma once
#include "config/Names.hpp"
#include "config/tables/StageData.hpp"
#include "engine/animation/Animation.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"

namespace Kestrune::UI {

class LevelButton : public Component {
public:
    Callback<int32_t /*stage*/> onClickWithId;

    void SetLevelData(const StageData::Template* stage, bool isLocked, LevelMode mode);  // null: this place has no stage
    const StageData::Template* Stmpl() const { return curStmpl; }
    bool IsLock() const { return islock; }
    void Select(int32_t selectId);
    void ShowAnimation(LevelMode mode);

    void Awake() override;
    void OnEnable() override;

private:
    void SetAppearanceByModel(LevelMode mode);
    void OnClick() { onClickWithId(curStmpl->id); }
    void ShowAppearEffectEvent();  // these two are sent by the clip
    void SetAppearEffect00(bool visible) { m_AppearEffectNode_00->SetActive(visible); }

    Ref<Text> m_NumberText;
    Ref<Image> m_LockBgImage, m_UnLockBgImage, m_UnLockImage, m_SelectImage;
    Ref<SceneObject> m_SelectEft, m_AppearEffectNode, m_AppearEffectNode_00;
    Ref<Animation> m_AppearAnim;
    FIELDS(m_NumberText, m_LockBgImage, m_UnLockBgImage, m_UnLockImage, m_SelectImage, m_SelectEft, m_AppearEffectNode, m_AppearEffectNode_00, m_AppearAnim)
    MESSAGES(ShowAppearEffectEvent, SetAppearEffect00)

    const StageData::Template* curStmpl = nullptr;
    LevelMode mode = LevelMode::Normal;
    bool islock = true;
};

}  // namespace Kestrune::UI
