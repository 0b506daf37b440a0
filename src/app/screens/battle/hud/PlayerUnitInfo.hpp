// What the display shows at the fighter. While the finger steers: a short bar after a hit, and always below half the HP. In slow
// motion: level and HP in full.
#pragma once
#include "app/screens/battle/hud/PlayerHPInfo.hpp"
#include "engine/core/Callback.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

class PlayerUnitInfo : public BattleUnitInfoBase, private HpReadout {
public:
    MEMBER_ENUM(DisplayState, Battling, Runaway)

    void Init(const Ref<IBattleManager>& battleManager, Camera& world, Canvas& canvas) override;
    void OnUpdate(float deltaTime) override;
    void UpdateHpDisplay(BattleEntity* part) override;
    void SetUnit(BattleUnit* unit) override;

    void SetData(Question<int32_t> levelFunc);
    void ToState(bool runaway);

private:
    void KeepOnScreen(Vector2 fighter);
    void FetchAndDisplay();
    void SetSimpleHpVisible(bool visible);
    void ShowSimpleHpIfLow() { SetSimpleHpVisible(hpPercent < simpleHpThreshold); }
    void HideSimpleHp() { SetSimpleHpVisible(false); }
    void StopFlash();
    void Flash();

    Ref<CanvasGroup> canvasGroup;
    Ref<Transform> runawayRoot;
    Ref<CanvasGroup> hpRoot;
    Ref<TextLocalization> lvText;
    Ref<CanvasGroup> simpleHpRoot;
    float simpleHpThreshold = 0.5f;  // as a share of full HP
    float simpleHpFlashDur = 0.6f;
    Ref<PlayerHPInfo> simpleHpBar;
    FIELDS(canvasGroup, runawayRoot, hpRoot, hpSStart, hpSEnd, hpS, hpPcntText, hpPcntFmt, lvText, simpleHpRoot, simpleHpThreshold, simpleHpFlashDur, simpleHpBar)
    OPTIONAL(hpS, hpPcntText, lvText)

    DisplayState displayState = DisplayState::Battling;
    bool isBattlingState = false;
    bool simpleHpVisible = false;
    Question<int32_t> levelFunc;
    Vector2 hpPlace{0};  // where the full display lies, seen from the fighter
};

}  // namespace Kestrune::UI
