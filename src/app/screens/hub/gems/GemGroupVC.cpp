/*
 * Shows one gem group in three steps: its slots, the owned gems that fit it, and the attributes of
 * both gems and group. The grid does not hold the gems itself; it calls back with an index into
 * ownedGemEntities, so that vector must match the count given to the grid. Clicks on slots and
 * grid cells share one handler, which opens the gem's details.
 */
#include "app/screens/hub/gems/GemGroupVC.hpp"

#include <algorithm>

#include "app/hub/GameController.hpp"
#include "engine/ui/Layout.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(GemGroupVC, WindowController)

SCREEN_BINDER(GemGroupProperties& props) { props.gemModel = &GameController::userDataProxy().GetGemModel(); }

SAMPLE_RECORD(GemGroupProperties& record) {
    std::vector<const GemData::GemGroupEntity*> groups;
    record.gemModel->GetGemGroupEntities(groups);
    record.groupEntity = groups.at(0);
    GameController::Instance().ChangeNavigationBarState(true, false);
}

void GemGroupVC::AddListeners() {
    mergeBtn->onClick.AddListener([] { GameController::Instance().ShowGemMergeView(); });
    // Has to be set before the grid is first filled, as its cells get their content through this
    // callback.
    gemGridView->onUpdateItem = {this, &GemGroupVC::ShowGem};
    for (const Ref<GemSlot>& slot : gemSlots) slot->OnClickSlotBtnAction = {this, &GemGroupVC::OnGemClick};
}

void GemGroupVC::OnPropertiesSet() {
    Listen(&EventCenter::OnChangeLanguage, &GemGroupVC::OnChangeLanguage);
    const GemData::GemGroupDef& def = *Properties().groupEntity->def;
    titleText->SetKey(def.nameKey, true);
    ShowSlots();
    ShowFittingGems();
    ShowAttributes();
    Properties().gemModel->ClearGroupRedDot(def.groupType);  // the player has seen what is new
    // Raised after the clearing, so that listeners which check the dots again, such as the gem
    // overview, read the new state.
    GameController::Instance().onViewBadgeStageChanged.Invoke(ViewBadgeFlag::Gem);
}

void GemGroupVC::ShowSlots() {
    const auto& slots = Properties().groupEntity->gemSlotEntities;
    for (size_t i = 0; i < std::min(gemSlots.size(), slots.size()); ++i) gemSlots[i]->Refresh(slots[i].gemEntity, slots[i].hasGem());
}

void GemGroupVC::ShowFittingGems() {
    ownedGemEntities.clear();
    Properties().gemModel->GetOwnedGemsByGroupType(ownedGemEntities, Properties().groupEntity->def->groupType, false);
    const int count = int(ownedGemEntities.size());
    emptyText->SetActive(!count);
    // Set up at the first opening, reloaded at later ones. The vector is filled before either call
    // because ShowGem() reads from it.
    if (gemGridView->isInited()) gemGridView->Reload(count);
    else gemGridView->Init(count);
}

void GemGroupVC::ShowGem(SceneObject& cell, int index) {
    auto* slot = cell.Get<GemSlot>();
    // An assignment, not an added listener: a cell that is updated again still has one handler.
    slot->OnClickSlotBtnAction = {this, &GemGroupVC::OnGemClick};
    slot->Refresh(ownedGemEntities[size_t(index)], true);
}

// Shows what the two gems bring by themselves, and below that what the group adds, and when it adds more.
void GemGroupVC::ShowAttributes() {
    using Util = CombineAttr::CombineAttrUtil;
    const GemData::GemGroupEntity& group = *Properties().groupEntity;
    std::vector<CombineAttr> ofGems, active, inactive;
    // Empty slots are passed over, since there is no gem to read from.
    for (const GemData::GemSlotEntity& slot : group.gemSlotEntities)
        if (slot.hasGem()) slot.gemEntity->ExtractAttrDefToAttrs(ofGems);
    group.ExtractAttrDefToAttrs(active, false);
    group.ExtarctNotActiveDefToAttrs(inactive, false);
    gemAttrText->text = Util::GetFormatedDescStringList(ofGems, "white", false);
    gemAttrText->object().SetActive(!ofGems.empty());
    // The line break appears only between two filled parts: active "A" and inactive "B" give "A",
    // a break, then "B"; with either list empty there is no stray blank line.
    gemGroupAttrText->text = Util::GetFormatedDescStringList(active, "white", false) + (active.empty() || inactive.empty() ? "" : "\n") +
                             Util::GetFormatedDescStringList(inactive, "gray", true);
    // The texts have just changed in length, so the layout is rebuilt before the scroll position
    // is set against it.
    Layout::Rebuild(*attrlayoutGroup);
    // 1 is the top of the list, 0 the bottom.
    attrListScrollRect->SetVerticalNormalizedPosition(1);
}

void GemGroupVC::OnChangeLanguage() {
    // These texts are formatted once into plain strings, so a new language needs them built again.
    // A hidden window skips this, as OnPropertiesSet() builds them anyway.
    if (showing()) ShowAttributes();
}

void GemGroupVC::OnGemClick(GemSlot& slot) {
    // An empty slot can be touched too, and then nothing opens.
    if (slot.gemEntity) GameController::Instance().ShowGemDetailView(slot.gemEntity, Properties().groupEntity);
}

}  // namespace Kestrune
