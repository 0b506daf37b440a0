#include "ui/battle/shop/BattleEquipDetailVC.hpp"

#include "playerdata/growth/EquipExtension.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/screens/SampleRecord.hpp"
#include "ui/framework/widgets/CellIcon.hpp"
#include "ui/framework/widgets/EquipAttributes.hpp"
#include "ui/framework/widgets/UIUtil.hpp"

namespace Kestrune::UI {

COMPONENT(BattleEquipDetailVC, WindowController)

static const SampleRecord<BattleEquipDetailProperties> sample([](BattleEquipDetailProperties& record) {
    EquipData::CompEntities offered;
    StageController::Instance()->battleData.SelectEntryEquipEntities(offered);
    record.compEntity = offered.empty() ? nullptr : offered.front();
});

void BattleEquipDetailVC::AddListeners() {
    m_ConfirmBtn->onClick.AddListener(this, &BattleEquipDetailVC::UI_Close);
    m_CloseBtn->onClick.AddListener(this, &BattleEquipDetailVC::UI_Close);
}

void BattleEquipDetailVC::OnPropertiesSet() {
    if (!Properties().compEntity) return;
    const EquipData::CompEntity& piece = *Properties().compEntity;
    int32_t level = 0, topLevel = 0;
    EquipExtension::GetLevelInRating(piece, level, topLevel);
    m_NameText->SetKey(EquipExtension::GetName(piece), true);
    m_DescText->SetKey(EquipExtension::GetDesc(piece), true);
    m_LvText->text = std::to_string(level);
    m_AttrLevelInfoText->SetDynamic(level, topLevel);
    CellIcon::OfEquip(piece).ShowIn(m_IconImage.get());
    UIUtil::DisplayRatingItems(*m_StarGroup, *m_StarImageTmpl, EquipExtension::GetRating(piece));
    EquipAttributes(piece).ShowIn(*m_AttrPointValueText, *m_AttrPointValueText2, *m_AttrPointValueText3);
}

}  // namespace Kestrune::UI
