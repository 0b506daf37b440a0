#include "toolkit/widgets/UIControls.hpp"

#include "engine/ui/Text.hpp"
#include "foundation/framework/CanvasUtil.hpp"
#include "toolkit/views/TransformExtension.hpp"
#include "toolkit/widgets/UIListItemViewStandard.hpp"

namespace Tillgrove::UI {

void UIControls::SetLayerRecursively(SceneObject& object, int layer) {
    object.layer = layer;
    for (Transform* child : object.transform().children()) SetLayerRecursively(child->object(), layer);
}

void UIControls::SetParentAndAlign(SceneObject& child, SceneObject& parent) {
    Common::CanvasUtil::SetParentAndAlign(child, &parent);
    SetLayerRecursively(child, parent.layer);
}

SceneObject& UIControls::CreateUIElementRoot(const char* name, Vector2 size, SceneObject& parent) {
    SceneObject& made = SceneObject::CreateRect(name);
    SetParentAndAlign(made, parent);
    made.transform().asRect()->SetSize(size);
    return made;
}

void UIControls::SetDefaultColorTransitionValues(Selectable& selectable) {
    selectable.colors.highlightedColor = {0.882f, 0.882f, 0.882f};
    selectable.colors.pressedColor = {0.698f, 0.698f, 0.698f};
    selectable.colors.disabledColor = {0.521f, 0.521f, 0.521f};
}

Graphic& UIControls::CreateEmptyGraphic(SceneObject& parent) { return CreateUIElementRoot("EmptyGraphic", Vector2(160), parent).Add<Graphic>(); }

UIListView& UIControls::CreateUIListView(SceneObject& parent) {
    SceneObject& made = CreateUIElementRoot("ListView", {160, 260}, parent);
    made.Add<Graphic>();
    made.Add<ScrollRect>();
    UIListView& list = made.Add<UIListView>();
    list.SetItemTemplate(UIListItemViewStandard::CreateDefaultItemTemplate(made));
    return list;
}

UIButton& UIControls::CreateUIButton(SceneObject& parent, const std::string& label, std::shared_ptr<const Sprite> standard) {
    SceneObject& made = CreateUIElementRoot("Button", {160, 30}, parent);
    Image& image = made.Add<Image>();
    image.sprite = std::move(standard);
    image.type = Image::Type::Sliced;
    Text& text = Common::CanvasUtil::CreateUIObject("Text", &made).Add<Text>();
    text.text = label;
    text.fontSize = 20;
    text.color = *ParseColor("#323232");
    text.alignment = Alignment::MiddleCenter;
    text.raycastTarget = false;
    Common::TransformExtension::ToFull(text.rectTransform());
    UIButton& button = made.Add<UIButton>();
    SetDefaultColorTransitionValues(button);
    return button;
}

DistortionImage& UIControls::CreateDistortionImage(SceneObject& parent, std::shared_ptr<const Sprite> noise) {
    DistortionImage& image = CreateUIElementRoot("DistortionImage", Vector2(160), parent).Add<DistortionImage>();
    image.m_NoiseSprite = std::move(noise);
    image.UpdateMaterial();
    return image;
}

}  // namespace Tillgrove::UI
