/*
 * Spreads one piece over the labels and images of a window: name, description and level directly,
 * picture and stars through UIUtil, and the attribute lines through an EquipAttributes that lives
 * just for its one statement.
 */
#include "ui/items/EquipInfo.hpp"

#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/EquipAttributes.hpp"
#include "ui/items/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(EquipInfo, Component)

void EquipInfo::Show(const EquipData::CompEntity& piece) {
    const auto [level, topLevel] = EquipAttributes::GetShownLevel(piece);
    m_NameText->SetKey(EquipExtension::GetName(piece), true);
    m_DescText->SetKey(EquipExtension::GetDesc(piece), true);
    m_AttrLevelInfoText->SetDynamic(level, topLevel);
    UIUtil::DisplayEquip(piece, *m_IconImage, *m_LvText, *m_StarGroup, *m_StarImageTmpl);
    EquipAttributes(piece).ShowIn(*m_AttrPointValueText, *m_AttrPointValueText2, *m_AttrPointValueText3);
}

}  // namespace Kestrune::UI
