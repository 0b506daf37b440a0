// The rows of the pause's lists: cards that were taken, and the equipment of an endless flight.
#pragma once
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

class BattleRewardListItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    float NoninteractableAlpha() const override { return 1; }

private:
    Ref<Image> m_IconImage;
    Ref<Text> m_NameText;
    FIELDS(m_IconImage, m_NameText)
};

class BattlePauseEquipListItem : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    float NoninteractableAlpha() const override { return 1; }

private:
    Ref<Text> m_LvText, m_NameText;
    Ref<Image> m_IconImage, m_StarSymbolTmpl;
    Ref<Transform> m_StarGroup;
    FIELDS(m_LvText, m_NameText, m_IconImage, m_StarSymbolTmpl, m_StarGroup)
};

}  // namespace Kestrune::UI
