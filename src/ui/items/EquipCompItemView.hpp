// A piece of equipment in a list: the hangar's and the merge's rows derive from it and add their marks.
// The item's object is a shared CompEntity.
#pragma once
#include "config/tables/EquipData.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

class EquipCompItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    void OnDataPropertyChanged(std::string_view key) override;

protected:
    virtual void UpdateStateDisplay(const EquipData::CompEntity& entity);
    virtual void UpdateUpdDisplay(const EquipData::CompEntity&) {}
    void ShowArrow(bool on);

    Ref<Text> m_LvText;
    Ref<Image> m_IconImage, m_StarSymbolTmpl, m_TypeSymbol, m_UpperSymbol, m_UpdSymbol;
    Ref<Graphic> m_UpdSymbolChild;
    Ref<CanvasGroup> m_StarGroup;
    FIELDS(m_LvText, m_IconImage, m_StarSymbolTmpl, m_TypeSymbol, m_UpperSymbol, m_UpdSymbol, m_UpdSymbolChild, m_StarGroup)
    OPTIONAL(m_TypeSymbol, m_UpperSymbol, m_UpdSymbol, m_UpdSymbolChild)

private:
    void UpdateMarks();
};

}  // namespace Kestrune::UI
