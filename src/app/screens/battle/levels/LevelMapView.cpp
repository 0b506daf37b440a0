/*
 * Builds the map's buttons and paths once, then gives them stages, marks the chosen one and lets
 * the buttons appear in turn. Preload must run before Load, which only fills buttons that exist.
 * Stages of the current mode go to the level buttons and hidden ones to the flags, so in hidden
 * mode one stage can stand on both. Clicks of either kind come back to this view.
 */
#include "app/screens/battle/levels/LevelMapView.hpp"

#include <algorithm>

#include "app/screens/battle/levels/StageLock.hpp"
#include "foundation/helpers/ObjExtensions.hpp"

namespace Kestrune::UI {

COMPONENT(LevelMapView, Component)

static constexpr float dropInterval = 0.15f;

void LevelMapView::Preload() {
    if (!levelButtons.empty()) return;
    for (const Ref<Transform>& point : m_LevelPoints) {
        levelButtons.push_back(&Clone(*m_LevelBtnTemplate, point.get()));
        levelButtons.back()->onClickWithId = {this, &LevelMapView::OnButtonClick};
    }
    // Starts at 1, so n points get n - 1 pieces, and none or one get no path.
    for (size_t i = 1; i < m_LevelPoints.size(); ++i) LayPath(*m_LevelPoints[i - 1], *m_LevelPoints[i]);
    for (const Ref<Transform>& point : m_HiddenLevelPoints) {
        hiddenLevelButtons.push_back(&Clone(*m_HiddenLevelBtnTemplate, point.get()));
        hiddenLevelButtons.back()->onClickWithId = {this, &LevelMapView::OnFlagClick};
    }
}

void LevelMapView::LayPath(const Transform& from, const Transform& to) {
    RectTransform& piece = *Clone(*m_LineTemplate, m_LineCont.get()).transform().asRect();
    // Local positions of the points are used inside m_LineCont, so both must share one local
    // space. From (0, 0) to (30, 40) the piece is 50 long and turned by about 53 degrees.
    const Vector3 way = to.localPosition() - from.localPosition();
    piece.SetLocalPosition(from.localPosition());
    piece.SetLocalEuler({0, 0, glm::degrees(std::atan2(way.y, way.x))});
    piece.SetSizeDelta({glm::length(way), piece.sizeDelta().y});
}

void LevelMapView::Load(const Stages& stages, IUserDataProxy& userData) {
    const LevelMode mode = userData.levelMode();
    const Stages shown = ObjExtensions::GetStageTemplatesByMode(stages, mode), hidden = ObjExtensions::GetStageTemplatesByMode(stages, LevelMode::Hidden);
    for (size_t i = 0; i < levelButtons.size(); ++i) {
        const StageData::Template* stage = i < shown.size() ? shown[i] : nullptr;
        // A drop that was stopped halfway may have left buttons switched off.
        levelButtons[i]->object().SetActive(true);
        // Locked as long as some other stage has to be won first; 0 means that there is none.
        levelButtons[i]->SetLevelData(stage, stage && GetStageToWinFirst(*stage, userData) != 0, mode);
    }
    for (size_t i = 0; i < hiddenLevelButtons.size(); ++i) hiddenLevelButtons[i]->SetData(i < hidden.size() ? hidden[i] : nullptr, userData);
}

void LevelMapView::SelectStage(int32_t id, bool isClick) {
    for (LevelButton* button : levelButtons) button->Select(id);
    for (HiddenLevelButton* button : hiddenLevelButtons) button->Select(id);
    SelectStageAction(id, isClick);
}

Vector3 LevelMapView::GetButtonScreenPos(int32_t id) const {
    const auto shows = [id](const auto* button) { return button->Stmpl() && button->Stmpl()->id == id; };
    const auto button = std::ranges::find_if(levelButtons, shows);
    // After a tap on a flag the level button is passed over, as the same stage may stand on both.
    // An id found nowhere gives the zero vector.
    if (button != levelButtons.end() && !isFlagTapped) return (*button)->transform().position();
    const auto flag = std::ranges::find_if(hiddenLevelButtons, shows);
    return flag == hiddenLevelButtons.end() ? Vector3(0) : (*flag)->transform().position();
}

void LevelMapView::PrepareLevelButtonAnima(LevelMode mode) {
    // Two runs at once would switch off and replay each other's buttons.
    if (levelBtnRoutine) levelBtnRoutine->Stop();
    levelBtnRoutine = StartRoutine(DropButtons(mode));
}

Routine LevelMapView::DropButtons(LevelMode mode) {
    // All go off before the first appears. Ten buttons then start over 1.35 seconds, 0.15 apart.
    for (LevelButton* button : levelButtons) button->object().SetActive(false);
    for (LevelButton* button : levelButtons) {
        button->object().SetActive(true);
        // After SetActive, because the button's OnEnable puts the clip at its end.
        button->ShowAnimation(mode);
        co_await Seconds(dropInterval);
    }
}

}  // namespace Kestrune::UI
