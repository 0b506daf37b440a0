/*
 * Builds small trees of scene objects and returns the component that the caller will work with.
 * The roots are made without a parent, so the caller has to place them, for which
 * SetParentAndAlign serves; the same function hangs the inner parts below their root. Sprites come
 * from Resources and may be left empty, while sizes, texts and colours are fixed here.
 */
#include "toolkit/widgets/UIControls.hpp"

#include "engine/ui/LayoutGroup.hpp"
#include "engine/ui/RectMask.hpp"
#include "toolkit/views/TransformExtension.hpp"
#include "toolkit/widgets/UIListItemViewStandard.hpp"

namespace Tillgrove::UI {

// --- What all are made with ------------------------------------------------------------------------------

SceneObject& UIControls::CreateUIElementRoot(std::string name, Vector2 size) {
    SceneObject& made = SceneObject::CreateRect(std::move(name));
    made.transform().asRect()->SetSize(size);
    return made;
}

SceneObject& UIControls::CreateUIObject(std::string name, SceneObject* parent) {
    SceneObject& made = SceneObject::CreateRect(std::move(name));
    SetParentAndAlign(made, parent);
    return made;
}

void UIControls::SetParentAndAlign(SceneObject& child, SceneObject* parent) {
    if (!parent) return;
    // Local values are kept, so the child takes its place relative to the new parent instead of
    // staying where it was in the world.
    child.transform().SetParent(&parent->transform(), Transform::Keep::Local);
    SetLayerRecursively(child, parent->layer);
}

void UIControls::SetLayerRecursively(SceneObject& object, int layer) {
    object.layer = layer;
    for (Transform* child : object.transform().children()) SetLayerRecursively(child->object(), layer);
}

// A dark grey, 50 of 255 in each channel. The result of ParseColor is used unchecked, so the text
// must stay a valid colour.
void UIControls::SetDefaultTextValues(Text& text) { text.color = *ParseColor("#323232"); }

// Sets three greys, darker from highlighted to pressed to disabled; the other colours and the fade
// time keep their defaults.
void UIControls::SetDefaultColorTransitionValues(Selectable& selectable) {
    selectable.colors.highlightedColor = {0.882f, 0.882f, 0.882f};
    selectable.colors.pressedColor = {0.698f, 0.698f, 0.698f};
    selectable.colors.disabledColor = {0.521f, 0.521f, 0.521f};
}

// --- The controls ----------------------------------------------------------------------------------------

Graphic& UIControls::CreateEmptyGraphic() { return CreateUIElementRoot("EmptyGraphic", Vector2(160)).Add<Graphic>(); }

// The tree is ListView, Viewport, Content, ItemPanel and in it the template row. The viewport
// fills the list and cuts off what lies outside, while the content is what scrolls.
UIListView& UIControls::CreateUIListView(const Resources&) {
    SceneObject& made = CreateUIElementRoot("ListView", {160, 260});
    // Draws nothing, but takes touches where no row lies, so that a drag can begin there too.
    made.Add<Graphic>();
    SceneObject& viewport = CreateUIObject("Viewport", &made);
    Common::TransformExtension::ToFull(*viewport.transform().asRect());
    viewport.Add<RectMask>();
    SceneObject& content = CreateUIObject("Content", &viewport);
    SceneObject& itemPanel = CreateUIObject("ItemPanel", &content);
    // The same gap as a default LayoutSetting has.
    itemPanel.Add<VerticalLayoutGroup>().spacing = LayoutSetting().spacing.y;
    UIListItemViewStandard::CreateDefaultItemTemplate(itemPanel);
    ScrollRect& scroll = made.Add<ScrollRect>();
    scroll.viewport = viewport.transform().asRect();
    scroll.content = content.transform().asRect();
    return made.Add<UIListView>();
}

UIButton& UIControls::CreateUIButton(const Resources& resources) {
    SceneObject& made = CreateUIElementRoot("Button", {160, 30});
    Image& image = made.Add<Image>();
    image.sprite = resources.standard;
    // Sliced keeps the sprite's borders unstretched when the button is resized.
    image.type = Image::Type::Sliced;
    Text& text = CreateUIObject("Text", &made).Add<Text>();
    text.text = "Button";
    text.fontSize = 20;
    text.alignment = Alignment::MiddleCenter;
    // The caption covers the whole button; touches are to reach the image below it.
    text.raycastTarget = false;
    SetDefaultTextValues(text);
    Common::TransformExtension::ToFull(text.rectTransform());
    UIButton& button = made.Add<UIButton>();
    SetDefaultColorTransitionValues(button);
    return button;
}

DistortionImage& UIControls::CreateDistortionImage(const Resources& resources) {
    DistortionImage& image = CreateUIElementRoot("DistortionImage", Vector2(160)).Add<DistortionImage>();
    image.m_NoiseSprite = resources.noiseDefault;
    // The sprite is set after the component was added, so it must be handed to the material
    // explicitly.
    image.UpdateMaterial();
    return image;
}

}  // namespace Tillgrove::UI
