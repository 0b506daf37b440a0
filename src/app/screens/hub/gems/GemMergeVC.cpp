/*
 * Lets the player pick a full set of matching gems from a grid, asks the user data proxy to merge
 * them and presents the result. The choosing works on selectedGems: a tap or the quick button
 * changes it, and Refresh() then redraws the grid, the slots and the merge button from it. The
 * outcome comes back through onGemMergeEnd, which replays the clip and prepares the done panel.
 * Closing that panel runs OnPropertiesSet() again, so both lists start afresh from the model.
 */
#include "app/screens/hub/gems/GemMergeVC.hpp"

#include <algorithm>

#include "app/hub/GameController.hpp"
#include "foundation/helpers/ObjExtensions.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"

namespace Kestrune {

COMPONENT(GemMergeVC, WindowController)

SCREEN_BINDER(GemMergeProperties& props) {
    props.userDataProxy = &GameController::userDataProxy();
    props.gemModel = &props.userDataProxy->GetGemModel();
}

SAMPLE_RECORD(GemMergeProperties&) { GameController::Instance().ChangeNavigationBarState(true, false); }

using SlotState = SelectableGemSlot::SlotState;

void GemMergeVC::AddListeners() {
    mergeBtn->onClick.AddListener(this, &GemMergeVC::OnMergeBtnClick);
    quickPutinBtn->onClick.AddListener(this, &GemMergeVC::OnQuickPutinBtnClick);
    gemGridView->onUpdateItem = {this, &GemMergeVC::ShowGem};
}

// While a result shows, the back key closes it, as a touch does.
Button* GemMergeVC::BackButton() const { return composePanel->activeSelf() ? gemMergeDonePanel->CloseButton() : backBtn.get(); }

void GemMergeVC::OnPropertiesSet() {
    Listen(&Properties().userDataProxy->onGemMergeEnd, &GemMergeVC::OnGemMergeEnd);
    if (showSource() != ShowSource::History) HideResult();  // a late record of the player may have closed the window while it showed
    canMergeGems.clear();
    selectedGems.clear();
    Properties().gemModel->GetMergeAvaliableGems(canMergeGems);
    GemModel::SortGemEntities(canMergeGems);
    emptyText->SetActive(canMergeGems.empty());
    // The same query as in OnQuickPutinBtnClick(), so the button is live only when a press would
    // find a group.
    quickPutinBtn->interactable = !Properties().gemModel->GetOneGroupOfCanMergeGems(canMergeGems, false).empty();
    Refresh();
}

// --- Choosing --------------------------------------------------------------------------------------------------

void GemMergeVC::Refresh() {
    const int count = int(canMergeGems.size());
    if (gemGridView->isInited()) gemGridView->Reload(count);
    else gemGridView->Init(count);
    // Slots beyond the chosen gems get null: with two gems chosen and three slots, the third is
    // refreshed with nullptr. When a gem is taken out, the later ones move up.
    for (size_t i = 0; i < readyToMergeSlots.size(); ++i) readyToMergeSlots[i]->Refresh(i < selectedGems.size() ? selectedGems[i] : nullptr, false);
    mergeBtn->interactable = IsFull();
}

void GemMergeVC::ShowGem(SceneObject& cell, int index) {
    auto* slot = cell.Get<SelectableGemSlot>();
    const Gem& gem = canMergeGems[size_t(index)];
    slot->OnClickSlotBtnAction = {this, &GemMergeVC::OnGemClick};
    slot->Refresh(gem, true);
    slot->SetState(StateOf(*gem));
}

// The first chosen gem decides what else fits: gems with another ownDef are Locked until the
// choice is empty again. Selected is tested first, by uniqueId.
SlotState GemMergeVC::StateOf(const GemData::GemEntity& gem) const {
    const auto isThis = [&gem](const Gem& chosen) { return chosen->uniqueId == gem.uniqueId; };
    if (std::any_of(selectedGems.begin(), selectedGems.end(), isThis)) return SlotState::Selected;
    return selectedGems.empty() || selectedGems[0]->ownDef == gem.ownDef ? SlotState::Normal : SlotState::Locked;
}

void GemMergeVC::OnGemClick(GemSlot& slot) {
    const Gem gem = slot.gemEntity;
    const SlotState state = StateOf(*gem);
    // A tap on a locked gem, or on a further one when the set is full, changes nothing and skips
    // the redraw.
    if (state == SlotState::Selected) std::erase(selectedGems, gem);
    else if (state == SlotState::Normal && !IsFull()) selectedGems.push_back(gem);
    else return;
    Refresh();
}

void GemMergeVC::OnQuickPutinBtnClick() {
    GemData::GemEntities three = Properties().gemModel->GetOneGroupOfCanMergeGems(canMergeGems, false);
    if (three.empty()) return;
    selectedGems = std::move(three);
    Refresh();
}

void GemMergeVC::OnMergeBtnClick() {
    if (!IsFull()) return;
    const auto isGone = [this](const Gem& gem) { return Properties().gemModel->GetUsedGemEntity(gem->uniqueId) != gem; };
    if (std::ranges::any_of(selectedGems, isGone)) return OnPropertiesSet();  // the server has merged them, and its answer was lost
    // Copied before the request, so the done panel can compare the result with the gem as it was.
    tempOldGemEntity = selectedGems[0]->Clone();
    Properties().userDataProxy->MergeGems(selectedGems);
}

// --- The result ------------------------------------------------------------------------------------------------

void GemMergeVC::OnGemMergeEnd(const Gem& gem) {
    if (!gem) return;
    // Without the copy there is nothing to compare with. The tracking below runs even if the
    // window is not showing.
    if (showing() && tempOldGemEntity) {
        ObjExtensions::Replay(gemMergeAnimation.get());
        for (GemSlot* slot : beforeMergePanel->AllBelow<GemSlot>()) slot->Refresh(tempOldGemEntity, false);
        gemMergeDonePanel->Refresh(tempOldGemEntity, gem, {this, &GemMergeVC::EndPresentation});
    }
    AnalyticsProxy::TrackGemMerge(gem->ownDef ? gem->ownDef->id : 0);
}

void GemMergeVC::EndPresentation() {
    // Needed here because OnPropertiesSet() leaves the result alone when the window was reopened
    // from the history.
    HideResult();
    OnPropertiesSet();
}

void GemMergeVC::HideResult() {
    // The clip switches the done panel on, so it is stopped before the panels are switched off.
    gemMergeAnimation->Stop();
    composePanel->SetActive(false);
    gemMergeDonePanel->object().SetActive(false);
}

}  // namespace Kestrune
