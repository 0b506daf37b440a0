/*
 * Keeps popups and their darkening as children of one object, and switches the darkening by
 * whether a popup is active.
 */
#include "ui/framework/screens/WindowParaLayer.hpp"

#include <algorithm>

namespace Quillmere::UIFramework {

COMPONENT(WindowParaLayer, Component)

void WindowParaLayer::AddScreen(Transform& screen) { screen.SetParent(&transform(), Transform::Keep::Local); }

void WindowParaLayer::DarkenBG() {
    darkenBgObject->SetActive(true);
    darkenBgObject->transform().SetAsLastSibling();
}

void WindowParaLayer::RefreshDarken() {
    // The darkening is a child too; leaving it out keeps its own active state from holding it on.
    const auto& children = transform().children();
    darkenBgObject->SetActive(std::any_of(children.begin(), children.end(),
                                          [this](const Transform* child) { return &child->object() != darkenBgObject.get() && child->object().activeSelf(); }));
}

}  // namespace Quillmere::UIFramework
