// The plainest row: a background and the item's caption.
#pragma once
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Tillgrove::UI {

class UIListItemViewStandard : public UIListItemViewBase {
public:
    // Makes the row from code, for lists without a template.
    static UIListItemViewStandard& CreateDefaultItemTemplate(SceneObject& parent);

    void Awake() override;
    void OnCommitData(ListItem& item) override;
    void OnDataPropertyChanged(std::string_view key) override;
    void OnItemSelect() override;
    void OnItemDeselect() override;

private:
    Ref<Image> m_BgImage;
    Ref<Text> m_CaptionText;
    std::shared_ptr<const Sprite> m_BgSprite;
    FIELDS(m_BgImage, m_CaptionText, m_BgSprite)
    OPTIONAL(m_BgImage, m_CaptionText)
};

}  // namespace Tillgrove::UI
