// What comes back when a piece of equipment or a fighter is set back. The item's object is an ItemBundle.
#pragma once
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

class DecomposeItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;

private:
    Ref<Text> m_CountText;
    Ref<Image> m_IconImage;
    FIELDS(m_CountText, m_IconImage)
};

}  // namespace Kestrune::UI
