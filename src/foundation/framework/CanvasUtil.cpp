#include "foundation/framework/CanvasUtil.hpp"

namespace Tillgrove::Common {

void CanvasUtil::SetParentAndAlign(SceneObject& child, SceneObject* parent) {
    if (!parent) return;
    Transform& place = child.transform();
    place.SetParent(&parent->transform(), Transform::Keep::Local);
    place.ResetLocal();
    if (RectTransform* rect = place.asRect()) rect->SetAnchoredPosition(Vector2(0));
}

SceneObject& CanvasUtil::CreateUIObject(std::string name, SceneObject* parent) {
    SceneObject& made = SceneObject::CreateRect(std::move(name));
    SetParentAndAlign(made, parent);
    return made;
}

}  // namespace Tillgrove::Common
