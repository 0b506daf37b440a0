// Plays the game without anybody at the screen, for long tests: presses away what pops up, starts the next stage, takes off, and
// sweeps the fighter from side to side while it shoots. The console's "autoplay" switches it on; three fingers at once or both
// mouse buttons switch it off.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "config/Names.hpp"
#include "engine/animation/Tween.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

class AutoPlay : public Component {
public:
    // --- Hooks ---------------------------------------------------------------------------------------
    void OnEnable() override;
    void Update() override;
    void OnDisable() override { StopSweep(); }

private:
    MEMBER_ENUM(SceneState, None, Hall, Battle)

    Routine Play();
    Routine ClearPopups();
    Routine ClearResults();
    Routine TakeCard();
    Routine TakeSeveralCards();
    Routine TakeEquipment();
    Routine StartStage();
    Routine EnterBattle();
    Routine Sweep();
    Routine FindViewThenInvokeButton(std::string viewName, std::string buttonName, float delay);

    void WatchScenes();
    void StopSweep();
    void MovePlayer(float x);
    const SceneObject* FindActivePopView() const;
    bool IsPopView(std::string_view name) const;

    Ref<StageController> stageController;
    SceneState sceneState = SceneState::None, lastSceneState = SceneState::None;
    bool needEnterBattle = false;  // a battle waits for its take-off
    bool canEntryBattle = false;   // back at home
    bool isMovingPlayer = false;
    std::vector<Ref<SceneObject>> PriorityWindowLayerViews;
    Ref<SceneObject> player;
    Tween playerMovingSeq;
    float interval = 0;  // seconds since the last change of scenes that counted
};

}  // namespace Kestrune
