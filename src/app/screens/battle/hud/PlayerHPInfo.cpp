/*
 * Moves the fighter's short bar and fades it. OnUpdate takes the fighter's point first, since the
 * side and the easing depend on it, and draws the line last, when the anchors have their new
 * places. The bar's group and the line have separate tweens, so fading and stopping must handle
 * both.
 */
#include "app/screens/battle/hud/PlayerHPInfo.hpp"

#include "battle/player/PlayerAircraft.hpp"
#include "engine/animation/Tween.hpp"

namespace Kestrune::UI {

COMPONENT(PlayerHPInfo, CommonHPInfo)

static constexpr float trailing = 0.1f;  // the share of the way to the fighter that the bar moves each frame

void PlayerHPInfo::FetchHpValue() {
    if (const auto* fighter = dynamic_cast<PlayerAircraft*>(unit.get())) Read(fighter->hp(), fighter->hpMAX());
}

void PlayerHPInfo::OnUpdate(float) {
    tgtPos = UnitPoint();
    ChooseSide();
    rectTransform().SetAnchoredPosition(glm::mix(rectTransform().anchoredPosition(), tgtPos, trailing));
    DrawLine(tgtPos);
}

// The bar hangs beside the fighter, and changes to the other side at the edge of the screen.
void PlayerHPInfo::ChooseSide() {
    constexpr float margin = 16;
    const float reach = m_LineAnchorEnd->localPosition().x + margin, edge = uiCanvas->rect().size().x / 2;
    // Between the two limits the side stays as it is, so the bar doesn't flicker. With an edge of
    // 500 and a reach of 100, it flips beyond x = 400 and returns only below -400.
    if (tgtPos.x + reach > edge) transform().SetLocalScale({-1, 1, 1});
    else if (tgtPos.x - reach < -edge) transform().SetLocalScale(Vector3(1));
}

void PlayerHPInfo::DrawLine(Vector2 fighter) {
    const Transform& line = m_LineRenderer->transform();
    const auto at = [&line](Vector3 place) { return Vector2(line.PointToLocal(place)); };
    m_LineRenderer->points = {at(transform().parent()->PointToWorld(Vector3(fighter, 0))), at(m_LineAnchorBegin->position()), at(m_LineAnchorEnd->position())};
}

void PlayerHPInfo::FadeIn(float stayTime, Callback<> onComplete) {
    Tween::KillAll(*m_CanvasGroup);
    Tween::Fade(*m_CanvasGroup, 1, fadeDur);
    Tween::Fade(*m_CanvasGroup, 0, fadeDur).SetDelay(stayTime).OnComplete(std::move(onComplete));
    FadeLine(stayTime);
}

void PlayerHPInfo::FadeLine(float stayTime) {
    Tween::KillAll(*m_LineRenderer);
    m_LineRenderer->color = m_LineColor;
    // With a fade of 0.3 s and a stay of 0.6 s, the line reaches its own alpha at 0.3 s, starts to
    // fade at 0.6 s and is gone at 0.9 s.
    m_LineRenderer->color.a = 0;
    Tween::Fade(*m_LineRenderer, m_LineColor.a, fadeDur);
    Tween::Fade(*m_LineRenderer, 0, fadeDur).SetDelay(stayTime);
}

void PlayerHPInfo::StopFadeIn() {
    // Tweens end first, or a delayed fade-out would later undo the alpha set below.
    Tween::KillAll(*m_CanvasGroup);
    Tween::KillAll(*m_LineRenderer);
    m_CanvasGroup->alpha = 1;
    m_LineRenderer->color = m_LineColor;
}

}  // namespace Kestrune::UI
