/*
 * Draws one gem group and remembers it, so that the red spots and the click can refer to it later.
 */
#include "app/screens/hub/gems/GemGroupCell.hpp"

#include "app/hub/GameController.hpp"
#include "engine/animation/Tween.hpp"
#include "playerdata/growth/GemModel.hpp"

namespace Kestrune::UI {

COMPONENT(GemGroupCell, Component)

void GemGroupCell::Refresh(const GemData::GemGroupEntity& group) {
    // Only the address is kept, so the group must outlive its use by this cell.
    groupEntity = &group;
    titleText->SetKey(group.def->nameKey, true);
    // Stops at the shorter list: two widgets and three slots draw two.
    for (size_t i = 0; i < std::min(gemSlots.size(), group.gemSlotEntities.size()); ++i) {
        gemSlots[i]->slotEntity = &group.gemSlotEntities[i];
        gemSlots[i]->Refresh(group.gemSlotEntities[i].gemEntity, false);
    }
}

void GemGroupCell::UpdateRedSpots(const GemModel& gems) {
    // A widget without a slotEntity, as before the first Refresh(), gets no red spot.
    for (const Ref<GemSlot>& slot : gemSlots) slot->SetRedSpot(slot->slotEntity && gems.CheckRedDot(slot->slotEntity->slotId));
}

void GemGroupCell::PlayEnterAnim(float delay) {
    constexpr float seconds = 0.2f;
    auto& group = object().GetOrAdd<CanvasGroup>();
    // Ends tweens still running from an earlier start, which would otherwise compete with the new
    // ones.
    Tween::KillAll(group);
    Tween::KillAll(transform());
    Tween::Fade(group, 1, seconds).SetEase(Ease::Linear).SetDelay(delay).SetUnscaled().From(0);
    Tween::Scale(transform(), 1, seconds).SetEase(Ease::OutBack).SetDelay(delay).SetUnscaled().From(Vector3(0.5f));
}

void GemGroupCell::OnClick() {
    if (groupEntity) GameController::Instance().ShowGemGroupView(groupEntity);
}

}  // namespace Kestrune::UI
