#include "battle/units/TargetSign.hpp"

#include <algorithm>

#include "battle/units/BattleUnit.hpp"
#include "engine/core/Time.hpp"

namespace Kestrune::Obj {

COMPONENT(TargetSign, Component)

namespace {

constexpr float openingTime = 0.5f;

Color Mixed(Color a, Color b, float t) { return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)}; }

}  // namespace

void TargetSign::OnEnable() {
    time = openness = 0;
    Show(0, 0);
}

void TargetSign::LateUpdate() {
    const bool isOpen = entity && entity->GetRun() && !entity->IsDestroy();
    const float goal = isOpen ? 1 : 0;
    if (openness == 0 && !isOpen) return;
    openness = MoveTowards(openness, goal, Time::deltaTime() / openingTime);
    time += Time::deltaTime();
    const float wave = 0.5f - 0.5f * std::cos(time / m_PulseTime * 2 * glm::pi<float>());
    Show(openness, 0.85f * wave * wave * openness);
}

// Half way open the strong colours are the model's own; then the pulse lies over them.
void TargetSign::Show(float openness, float pulse) {
    const Color tint = Mixed(m_ShutTint, Color::white, openness);
    const Color accent = openness < 1 ? m_ShutAccent.WithAlpha(1 - openness) : m_PulseAccent.WithAlpha(pulse);
    for (const Ref<MeshRenderer>& renderer : m_Renderers) {
        if (!renderer) continue;
        renderer->overrides.SetColor(ValueName::tint, tint);
        renderer->accent = accent;
    }
}

}  // namespace Kestrune::Obj
