#include "toolkit/widgets/SafeAreaFitter.hpp"

#include "engine/ui/SafeArea.hpp"

namespace Kestrune::UI {

COMPONENT(SafeAreaFitter, Component)

void SafeAreaFitter::Start() {
    if (!m_SafeAreaContainer) return;
    SafeArea& area = m_SafeAreaContainer->object().GetOrAdd<SafeArea>();
    area.Fit();              // also a container that shows later
    area.SetEnabled(false);  // once, and no more when the phone is turned
    const float inset = m_SafeAreaContainer->offsetMin().y;
    for (const Ref<RectTransform>& element : m_BtmExcludeTransforms)
        if (element) element->SetOffsetMin(element->offsetMin() - Vector2(0, inset));
}

}  // namespace Kestrune::UI
