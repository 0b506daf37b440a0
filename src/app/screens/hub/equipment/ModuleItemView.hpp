// How much the player has of a material. The item's object is an ItemBundle; the count is the present one.
#pragma once
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

class ModuleItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    void OnDataPropertyChanged(std::string_view) override { UpdateCount(); }

private:
    void UpdateCount();

    Ref<Text> m_CountText;
    Ref<Image> m_IconImage;
    FIELDS(m_CountText, m_IconImage)
};

}  // namespace Kestrune::UI
