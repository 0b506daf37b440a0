// The map of the home screen. Its template has the places; this class adds the buttons, the way between them, and their stages.
#pragma once
#include <vector>

#include "app/screens/battle/levels/HiddenLevelButton.hpp"
#include "app/screens/battle/levels/LevelButton.hpp"

namespace Kestrune::UI {

class LevelMapView : public Component {
public:
    using Stages = std::vector<const StageData::Template*>;

    Callback<int32_t /*stage*/, bool /*by a tap*/> SelectStageAction;

    void Preload();  // makes the buttons, once
    void Load(const Stages& stages, IUserDataProxy& userData);
    void SelectStage(int32_t id, bool isClick);
    void PrepareLevelButtonAnima(LevelMode mode);  // one stage after the other drops onto the part that is seen
    Vector3 GetButtonScreenPos(int32_t id) const;  // in canvas units; zero without such a button. Of a stage's button and flag the one tapped last
    // The places for stages like this one. Hidden stages have places of their own, except on the map that shows only them.
    const std::vector<Ref<Transform>>& PointsOf(const StageData::Template& stage, LevelMode mode) const {
        return stage.IsHiddenStage() && mode != LevelMode::Hidden ? m_HiddenLevelPoints : m_LevelPoints;
    }

private:
    void LayPath(const Transform& from, const Transform& to);
    void OnButtonClick(int32_t id) { isFlagTapped = false, SelectStage(id, true); }
    void OnFlagClick(int32_t id) { isFlagTapped = true, SelectStage(id, true); }
    Routine DropButtons(LevelMode mode);

    std::vector<Ref<Transform>> m_LevelPoints, m_HiddenLevelPoints;
    Ref<LevelButton> m_LevelBtnTemplate;
    Ref<HiddenLevelButton> m_HiddenLevelBtnTemplate;
    Ref<Transform> m_LineCont;
    Ref<Image> m_LineTemplate;
    FIELDS(m_LevelPoints, m_HiddenLevelPoints, m_LevelBtnTemplate, m_HiddenLevelBtnTemplate, m_LineCont, m_LineTemplate)

    std::vector<LevelButton*> levelButtons;
    std::vector<HiddenLevelButton*> hiddenLevelButtons;
    bool isFlagTapped = false;
    RoutineRef levelBtnRoutine;
};

}  // namespace Kestrune::UI
