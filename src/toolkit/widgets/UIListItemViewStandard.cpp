/*
 * Shows one list item as a caption on a background. OnCommitData fills the row when it gets an
 * item, and later changes of single properties go through OnDataPropertyChanged, so the caption is
 * written in one place only. Selection just tints the background. Image and caption are optional,
 * hence the checks before each use.
 */
#include "toolkit/widgets/UIListItemViewStandard.hpp"

#include "foundation/framework/CanvasUtil.hpp"

namespace Tillgrove::UI {

COMPONENT(UIListItemViewStandard, UIListItemViewBase)

UIListItemViewStandard& UIListItemViewStandard::CreateDefaultItemTemplate(SceneObject& parent) {
    SceneObject& object = Common::CanvasUtil::CreateUIObject("ItemTemplate", &parent);
    object.transform().asRect()->SetSize({160, 42});
    UIListItemViewStandard& row = object.Add<UIListItemViewStandard>();
    row.m_BgImage = &object.Add<Image>();
    Text& caption = Common::CanvasUtil::CreateUIObject("Caption", &object).Add<Text>();
    caption.text = "Caption";
    caption.fontSize = 20;
    caption.color = *ParseColor("#323232");
    caption.alignment = Alignment::MiddleCenter;
    // Stretched over the row with a margin: in a row of 160 by 42 the caption gets 148 by 38.
    caption.rectTransform().SetAnchors(Vector2(0), Vector2(1));
    caption.rectTransform().SetOffsetMin({6, 2});
    caption.rectTransform().SetOffsetMax({-6, -2});
    row.m_CaptionText = &caption;
    return row;
}

void UIListItemViewStandard::Awake() {
    if (m_BgImage) m_BgImage->sprite = m_BgSprite;
}

void UIListItemViewStandard::OnCommitData(ListItem& item) {
    UIListItemViewBase::OnCommitData(item);
    // Fills the caption by the same path as a later change would.
    OnDataPropertyChanged("caption");
    SetInteractable(item.Interactable());
}

void UIListItemViewStandard::OnDataPropertyChanged(std::string_view key) {
    // Other keys are ignored here.
    if (key == "caption" && m_CaptionText) m_CaptionText->text = Data()->Caption();
}

void UIListItemViewStandard::OnItemSelect() {
    if (m_BgImage) m_BgImage->color = *ParseColor("#f4e7b4");
}

void UIListItemViewStandard::OnItemDeselect() {
    // White is the neutral tint: the sprite shows its own colours again.
    if (m_BgImage) m_BgImage->color = Color::white;
}

}  // namespace Tillgrove::UI
