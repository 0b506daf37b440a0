#include "toolkit/widgets/SafeAreaFitter.hpp"

#include "engine/platform/Screen.hpp"
#include "engine/ui/SafeArea.hpp"

namespace Kestrune::UI {

COMPONENT(SafeAreaFitter, Component)

void SafeAreaFitter::Start() {
    if (!m_SafeAreaContainer) return;
    m_SafeAreaContainer->object().GetOrAdd<SafeArea>();  // hears of a turned screen first
    Screen::onChanged.AddListener(this, &SafeAreaFitter::Fit);
    Fit();
}

void SafeAreaFitter::OnDestroy() { Screen::onChanged.RemoveListener(this, &SafeAreaFitter::Fit); }

void SafeAreaFitter::Fit() {
    if (!m_SafeAreaContainer) return;
    const float inset = m_SafeAreaContainer->offsetMin().y;
    for (const Ref<RectTransform>& element : m_BtmExcludeTransforms)
        if (element) element->SetOffsetMin(element->offsetMin() - Vector2(0, inset - lowered_));
    lowered_ = inset;
}

}  // namespace Kestrune::UI
