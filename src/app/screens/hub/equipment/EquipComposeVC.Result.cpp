// What came out of a merge: a clip shows it, and calls MergeAnimationDone at its end.
#include "app/screens/hub/equipment/EquipComposeVC.hpp"
#include "app/hub/GameController.hpp"
#include "config/tables/ItemUtil.hpp"
#include "engine/core/Format.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/EquipAttributes.hpp"

namespace Kestrune {

namespace {

int32_t Points(const EquipData::CompEntity& piece) { return EquipAttributes(piece).PointsAt(EquipExtension::GetAttrLevel(piece)); }

// Counts slowly at first, while the clip brings the number into sight.
void Count(CountingNumber& number, Text& before, int32_t from, int32_t to) {
    constexpr float seconds = 1.1f;
    // Both texts start at the old value: from 120 to 180, the old text stays at 120 and the new
    // one climbs to 180 in 1.1 seconds.
    before.text = number.ownText()->text = std::to_string(from);
    number.changeType = CountingNumber::ChangeType::Easein;
    number.ResetStartNum(from);
    number.ChangeTo(to, seconds);
}

}  // namespace

void EquipComposeVC::OnEquipComposed(const EquipData::ComposeData& data) {
    const EquipData::CompEntity& piece = *data.newCompEntity;
    AnalyticsProxy::TrackEquipMerged(piece.compId, EquipExtension::GetRating(piece), EquipAttributes::GetShownLevel(piece).first);
    // The merge is reported above even if the window has closed meanwhile; the clip needs it open.
    if (!showing()) return;

    // Until MergeAnimationDone this flag takes the back button away, stops another merge and keeps
    // the result from being closed.
    composed = true;
    m_MergeAnimationPop->SetActive(true);
    m_MergeAnimation->ResetPose();
    m_MergeAnimation->Play();
    for (size_t i = 0; i < std::min(m_UncomposePlacePopViews.size(), data.compEntities.size()); ++i) m_UncomposePlacePopViews[i].Show(data.compEntities[i].get());
    m_ComposedPlaceView.Show(&piece);
    SetNewEquipInfo(data);
}

void EquipComposeVC::SetNewEquipInfo(const EquipData::ComposeData& data) {
    // The first piece is the base whose level the result keeps, so the comparison is made with it
    // and not with the others.
    const EquipData::CompEntity &before = *data.compEntities[0], &after = *data.newCompEntity;
    m_EquipNameText->SetKey(EquipExtension::GetName(after), true);
    m_OldLvText->text = std::to_string(EquipAttributes::GetShownLevel(before).second);
    m_NewLvText->text = std::to_string(EquipAttributes::GetShownLevel(after).second);
    if (const auto& names = after.ownerDef->pointNames; !names.empty()) m_ParamNameText->text = TextLocalization::GetLocalization(names.front());
    Count(*m_NewParamText, *m_OldParamText, Points(before), Points(after));
    SetReturnedItems(data.returnItems);
}

// The box for modules is hidden if none came back, while the stars are written even as x0. For 40
// stars and 3 modules the texts are x40 and x3.
void EquipComposeVC::SetReturnedItems(const std::vector<ItemBundle>& items) {
    int32_t stars = 0;
    ItemBundle module;
    for (const ItemBundle& item : items) {
        if (item.itemType == ItemType::Star) stars = item.itemCount;
        if (ItemUtil::IsEquipModule(item.itemType)) module = item;
    }
    m_BackStarText->text = Format("x{0}", stars);
    m_BackModuleBox->SetActive(module.itemCount > 0);
    if (module.itemCount <= 0) return;
    m_BackModuleText->text = Format("x{0}", module.itemCount);
    CellIcon::OfItem(module.itemType).ShowIn(m_BackModuleImg.get());
}

void EquipComposeVC::MergeAnimationDone() {
    // The rebuild waits for the clip's end and empties the places of the used pieces. If the
    // window was set up again in between, the flag is already false and nothing happens.
    if (std::exchange(composed, false)) UpdateListDisplay();
}

}  // namespace Kestrune
