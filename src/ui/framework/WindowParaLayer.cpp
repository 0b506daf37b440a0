#include "ui/framework/WindowParaLayer.hpp"

#include <algorithm>

#include "engine/ui/Graphic.hpp"

namespace Quillmere::UIFramework {

COMPONENT(WindowParaLayer, Component)

static void PutBelow(CanvasGroup& darkness, const Transform& popup) {
    darkness.object().SetActive(true);
    darkness.transform().SetAsLastSibling();
    darkness.transform().SetSiblingIndex(popup.siblingIndex());
}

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
    darkenBgObject->SetBlocksRaycasts(isDark_);
    if (!isDark_) return;
    if (darkened_.get() != newest) LeaveDarkness();
    darkened_ = newest;
    PutBelow(*darkenBgObject, *newest);
}

void WindowParaLayer::LeaveDarkness() {
    if (!darkened_ || darkenBgObject->alpha == 0) return;
    PutBelow(*lastDarkness, *darkened_);
    lastDarkness->alpha = std::exchange(darkenBgObject->alpha, 0.0f);
}

void WindowParaLayer::Update() {
    darkenBgObject->FadeTowards(isDark_);
    const float alpha = darkenBgObject->alpha, shade = darkenBgObject->Get<Graphic>()->color.a;
    const float rest = isDark_ ? (1 - alpha) / (1 - shade * alpha) : alpha;  // both together are as dark as one
    lastDarkness->alpha = std::min(lastDarkness->alpha, rest);
    for (const Ref<CanvasGroup>& darkness : {darkenBgObject, lastDarkness})
        if (darkness->alpha == 0) darkness->object().SetActive(false);
}

}  // namespace Quillmere::UIFramework
