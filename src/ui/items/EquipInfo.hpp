// The upper part of every window about one piece of equipment: its picture, name, level and stars, and what it does.
#pragma once
#include "config/tables/EquipData.hpp"
#include "engine/ui/Image.hpp"
#include "foundation/components/TextLocalization.hpp"

namespace Kestrune::UI {

class EquipInfo : public Component {
public:
    void Show(const EquipData::CompEntity& piece);

private:
    Ref<TextLocalization> m_NameText, m_DescText, m_AttrLevelInfoText, m_AttrPointValueText, m_AttrPointValueText2, m_AttrPointValueText3;
    Ref<Image> m_IconImage, m_StarImageTmpl;
    Ref<Text> m_LvText;
    Ref<Transform> m_StarGroup;
    FIELDS(m_NameText, m_DescText, m_AttrLevelInfoText, m_AttrPointValueText, m_AttrPointValueText2, m_AttrPointValueText3, m_IconImage, m_StarImageTmpl, m_LvText,
           m_StarGroup)
};

}  // namespace Kestrune::UI
