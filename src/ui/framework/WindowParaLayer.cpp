/*
 * Finds the newest open popup and keeps the darkening right below it, fading it over later frames.
 */
#include "ui/framework/WindowParaLayer.hpp"

#include <algorithm>

namespace Quillmere::UIFramework {

COMPONENT(WindowParaLayer, Component)

const Transform* WindowParaLayer::NewestPopup() const {
    const auto isOpen = [](const Transform* child) {
        const auto* screen = child->Get<ScreenController>();
        return screen && screen->showing();
    };
    const auto& children = transform().children();
    const auto newest = std::find_if(children.rbegin(), children.rend(), isOpen);
    return newest == children.rend() ? nullptr : *newest;
}

void WindowParaLayer::RefreshDarken() {
    const Transform* newest = NewestPopup();
    isDark_ = newest != nullptr;
    // Touches are blocked or let through at once, while the fade still runs.
    darkenBgObject->SetBlocksRaycasts(isDark_);
    if (!isDark_) return;
    darkenBgObject->object().SetActive(true);
    // Going last first keeps the index right: from [dark, A, B] this gives [A, B, dark], so B is
    // at 1 and the next line makes [A, dark, B]. Moved straight to B's old index 2, the darkening
    // would cover B.
    darkenBgObject->transform().SetAsLastSibling();
    darkenBgObject->transform().SetSiblingIndex(newest->siblingIndex());
}

void WindowParaLayer::Update() {
    darkenBgObject->FadeTowards(isDark_);
    if (darkenBgObject->alpha == 0) darkenBgObject->object().SetActive(false);
}

}  // namespace Quillmere::UIFramework
