// The short bar that trails the fighter on a thin line. PlayerUnitInfo shows it after a hit, and for good below half the HP.
#pragma once
#include "app/screens/battle/hud/CommonHPInfo.hpp"
#include "engine/ui/CanvasGroup.hpp"
#include "engine/ui/LineGraphic.hpp"

namespace Kestrune::UI {

class PlayerHPInfo : public CommonHPInfo {
public:
    void OnUpdate(float deltaTime) override;
    void FetchHpValue() override;

    void FadeIn(float stayTime, Callback<> onComplete);  // and out again after stayTime
    void StopFadeIn();                                   // the bar is fully visible at once, and stays
    void SetLineVisible(bool visible) { m_LineRenderer->SetEnabled(visible); }

private:
    void FadeLine(float stayTime);
    void ChooseSide();
    void DrawLine(Vector2 fighter);

    Ref<LineGraphic> m_LineRenderer;
    Ref<Transform> m_LineAnchorBegin, m_LineAnchorEnd;
    Color m_LineColor{0, 0, 0, 0.5f};
    Ref<CanvasGroup> m_CanvasGroup;
    Vector2 tgtPos{0};
    float fadeDur = 0.3f;
    FIELDS_OF(CommonHPInfo, m_LineRenderer, m_LineAnchorBegin, m_LineAnchorEnd, m_LineColor, m_CanvasGroup, fadeDur)
};

}  // namespace Kestrune::UI
