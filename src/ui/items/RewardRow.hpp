// Rows of lists that show one reward with its count.
#pragma once
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

// What was just granted: an ItemDropBundle with IntTag 1, else an ItemBundle.
class RewardViewItemInfo : public UIListItemViewBase {
public:
    static constexpr int dropBundleTag = 1, itemBundleTag = 2;

    void OnCommitData(ListItem& item) override;

private:
    Ref<Image> m_IconImage;
    Ref<Text> m_CountText;
    FIELDS(m_IconImage, m_CountText)
};

// What a table promises: an ItemRewardConf.
class RewardConfItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;

private:
    Ref<Image> m_IconImage;
    Ref<Text> m_CountText;
    FIELDS(m_IconImage, m_CountText)
};

}  // namespace Kestrune::UI
