// A hidden stage on the map. It is there only once its stage has been revealed, and rises the first time that the player sees it.
#pragma once
#include "config/tables/StageData.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Image.hpp"
#include "playerdata/IUserDataProxy.hpp"

namespace Kestrune::UI {

class HiddenLevelButton : public Component {
public:
    Callback<int32_t /*stage*/> onClickWithId;

    void SetData(const StageData::Template* stage, IUserDataProxy& userData);
    const StageData::Template* Stmpl() const { return curStmpl; }
    void Select(int32_t selectId);

    void Awake() override;

private:
    void Refresh();
    Routine PlayAnim();
    void OnClick() { onClickWithId(curStmpl->id); }

    Ref<SceneObject> m_Flag, m_Point, m_SelectEft, m_Marker, m_UnLockBg;
    Ref<Image> m_LevelNumberImage;
    FIELDS(m_Flag, m_Point, m_SelectEft, m_Marker, m_UnLockBg, m_LevelNumberImage)

    const StageData::Template* curStmpl = nullptr;
    IUserDataProxy* userData = nullptr;
    RoutineRef appearing;
};

}  // namespace Kestrune::UI
