// A mission of the day: still to do, to be collected, or collected. The item's object is a std::shared_ptr<CustomData>.
#pragma once
#include "config/tables/DailyMissionConfig.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

class DailyMissionItemView : public UIListItemViewBase {
public:
    struct CustomData {
        const DailyMissionDef* def = nullptr;
        int32_t completeCount = 0;
        bool isAlreadyGet = false;

        float ratio() const { return def->missionaPrameter2 > 0 ? float(completeCount) / float(def->missionaPrameter2) : 1; }
    };

    void Awake() override;
    void OnCommitData(ListItem& item) override;
    Vector3 MedalPlace() const { return m_GetBtn->transform().position(); }  // where the mission's medals start to fly

private:
    void ShowName();
    void OnBtnClick();

    Ref<Text> m_CountText, m_NameText;
    Ref<Slider> m_Progress;
    Ref<Button> m_GetBtn;
    Ref<SceneObject> m_CantGet, m_AlreadyGet;
    FIELDS(m_CountText, m_NameText, m_Progress, m_GetBtn, m_CantGet, m_AlreadyGet)
};

}  // namespace Kestrune::UI
