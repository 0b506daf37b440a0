#include "app/selfplay/Touchables.hpp"

#include "engine/core/Find.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/Canvas.hpp"
#include "engine/ui/Graphic.hpp"
#include "engine/ui/Pointer.hpp"
#include "engine/ui/Selectable.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune {

namespace {

std::string NameOf(const SceneObject& object) {
    for (const SceneObject* up = &object; up; up = up->parent())
        if (const auto* screen = up->Get<ScreenController>()) return screen->ScreenId() + "/" + object.name();
    return object.name();
}

std::vector<const SceneObject*> Interface() {
    std::vector<const SceneObject*> roots;
    const auto add = [&roots](const Scene& scene) {
        for (const Transform* root : scene.roots())
            if (root->object().Get<Canvas>()) roots.push_back(&root->object());
    };
    for (const Scene* scene : Scene::Loaded()) add(*scene);
    add(Scene::Survivors());
    const Ref<UIFrame> frame = UIFrame::Main();
    if (frame && !Contains(roots, &frame->object())) roots.push_back(&frame->object());
    return roots;
}

}  // namespace

std::vector<Touchable> FindTouchables() {
    std::vector<Touchable> touchables;
    for (const SceneObject* root : Interface())
        for (ClickHandler* handler : root->AllBelow<ClickHandler>()) {
            const Component& part = *dynamic_cast<Component*>(handler);
            const auto* control = part.Get<Selectable>();
            if (!part.isActiveAndEnabled() || (control && !control->IsInteractable())) continue;
            const Vector2 place = part.transform().PointToWorld(Vector3(part.transform().asRect()->rect().center(), 0)), edge = Canvas::size() / 2.0f;
            if (std::abs(place.x) >= edge.x || std::abs(place.y) >= edge.y) continue;
            const Vector2 point = Canvas::CanvasToScreen(place);
            const Graphic* hit = Pointer::Hit(point);
            if (hit && hit->transform().IsAtOrBelow(part.transform())) touchables.push_back({&part.object(), point, NameOf(part.object())});
        }
    return touchables;
}

}  // namespace Kestrune
