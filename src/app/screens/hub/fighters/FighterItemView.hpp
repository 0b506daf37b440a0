// A fighter in the hangar's list: grey with a lock until it is owned, with an arrow when it can be improved.
// The item's object is a const UnitData::FighterEntity*.
#pragma once
#include "config/tables/UnitData.hpp"
#include "engine/ui/Image.hpp"
#include "engine/ui/Text.hpp"
#include "ui/list/UIListItemViewBase.hpp"

namespace Kestrune::UI {

class FighterItemView : public UIListItemViewBase {
public:
    void OnCommitData(ListItem& item) override;
    void OnDataPropertyChanged(std::string_view) override { RefreshData(); }
    void OnItemSelect() override { m_SelectBg->SetEnabled(true); }
    void OnItemDeselect() override { m_SelectBg->SetEnabled(false); }

private:
    void RefreshData();

    Ref<Image> m_FighterIcon, m_Bg, m_SelectBg, m_LockImg;
    Ref<SceneObject> m_LvImg;
    Ref<Text> m_LvText;
    std::shared_ptr<Material> m_GrayMat;
    FIELDS(m_FighterIcon, m_Bg, m_SelectBg, m_LockImg, m_LvImg, m_LvText, m_GrayMat)
};

}  // namespace Kestrune::UI
