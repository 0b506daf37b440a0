// Plays a stage without the game around it: it loads the tables, answers every question of the stage at once, and steers. It
// works with the player's record as it is.
//   ./play --scene StageAlone --seconds 40 --shot stage.png
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "stage/IStageScreens.hpp"
#include "stage/trials/Pilot.hpp"

namespace Kestrune {

class StageScene : public Component, public IStageScreens {
public:
    static constexpr int updateOrder = -30;  // the finger moves before the stage looks

    int32_t stage = 10001;  // 0: waits for Begin
    PilotManner manner = PilotManner::Dodges;
    bool buysRevival = true;
    BattleAttribute help;  // for the fighter, to see what comes late: { "godMode": true, "atk": 500 }
    FIELDS(stage, manner, buysRevival, help)

    static inline int32_t wantedStage = 0;  // above 0: in place of the scene's own

    std::optional<bool> isWon;  // empty until the stage is over
    int32_t choices = 0;        // how many choices the stage has offered
    bool IsReady() const { return isLoaded; }
    void Begin(int32_t stageId, const BattlingPrstData* previous = nullptr);
    void SetManner(PilotManner manner);

    // --- The screens: whatever is asked is answered ------------------------------------------------------
    void ShowBattleView() override {}
    void ShowBattleSkillView(RewardSource source) override;
    void ShowBattleSkillDoubleView(int32_t doubleCardId, const BattleSkillDef* def) override;
    void ShowBattleEquipView() override;
    void ShowBattleShopView() override;
    void HideChoiceView(std::string_view) override {}
    void ShowBattleRevivalView() override;
    void ShowBattleVictoryView() override { isWon = true; }
    void ShowBattleFailedView() override { isWon = false; }
    void ShowSweepView(int32_t) override {}
    void ShowStageUnlockView(const StageData::Template&) override {}
    void ShowRateWindow(int32_t, int32_t) override {}
    void ShowPreLoadingMsg(std::string_view) override {}
    void ShowBattleSceneLoading(BattleData&, IProgressCollection&, Callback<> onAnimationComplete) override { onAnimationComplete(); }
    void HideBattleSceneLoading() override {}
    void StageLoadFailed() override { isWon = false; }
    void ShowTipsText(std::string_view) override {}
    void PlaySound(int32_t id) override;
    void PreLoadSound(int32_t) override {}
    void ActiveCameraCulling(bool) override {}

    // --- Hooks -------------------------------------------------------------------------------------------
    void Start() override;
    void Update() override;

private:
    Routine SetUp();

    bool isLoaded = false;
    std::unique_ptr<Pilot> pilot;
};

}  // namespace Kestrune
