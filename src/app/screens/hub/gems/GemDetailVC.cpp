/*
 * Fills the window from one gem and lets its main button work both ways: a used gem is taken out,
 * an unused one goes into an empty slot of the given group. After either change the window closes
 * instead of redrawing itself. Merging is left to another view.
 */
#include "app/screens/hub/gems/GemDetailVC.hpp"

#include "app/hub/GameController.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(GemDetailVC, WindowController)

SCREEN_BINDER(GemDetailProperties& props) { props.userData = &GameController::userDataProxy(); }

SAMPLE_RECORD(GemDetailProperties& record) {
    GemData::GemEntities gems;
    record.userData->GetOwnedGems(gems, false);
    std::vector<const GemData::GemGroupEntity*> groups;
    record.userData->GetGemGroupEntities(groups);
    // at() throws on an empty list, so the sample needs at least one owned gem and one group.
    record.gemEntity = gems.at(0);
    record.gemGroupEntity = groups.at(0);
}

void GemDetailVC::AddListeners() {
    embedBtn->onClick.AddListener(this, &GemDetailVC::OnEmbedBtnClick);
    mergeBtn->onClick.AddListener(this, &GemDetailVC::OnMergeBtnClick);
}

void GemDetailVC::OnPropertiesSet() {
    const std::shared_ptr<GemData::GemEntity>& gem = Properties().gemEntity;
    const CombatPowerModel& model = *Properties().userData->RetrieveModel<CombatPowerModel>();
    const int64_t power = model.GetGemPower(*gem), next = model.GetGemNextLevelPower(*gem);
    gemItem->Refresh(gem, false);
    gemNameText->SetKey(gem->ownDef ? gem->ownDef->nameKey : "", true);
    descText->SetKey(gem->ownDef ? gem->ownDef->desc : "", true);
    ratingText->SetKeyAndParams("gem_rating", true, gem->level);
    // A next power of 0 or less counts as no gain, which avoids showing a loss: 120 now and 150
    // next give 30, while 120 and 0 give 0, not -120.
    powerText->SetKeyAndParams("gem_power", true, power, GainText::Of(next > 0 ? next - power : 0));
    attrText->text = gem->GetAttrDescString();
    embedBtnText->SetKey(gem->IsUsed() ? "gem_detach" : "gem_embed", true);
}

void GemDetailVC::OnEmbedBtnClick() {
    const GemDetailProperties& props = Properties();
    // Taking out needs no look at the group. Setting in asks for a slot id only after
    // HasEmptySlot() has confirmed that there is one.
    if (props.gemEntity->IsUsed()) props.userData->UnuseGemEntity(props.gemEntity);
    else if (props.gemGroupEntity->HasEmptySlot()) props.userData->UseGemEntity(props.gemGroupEntity->GetOneEmptySlotId(), props.gemEntity);
    else return GameController::Instance().ShowTipsText("gem_no_empty_slot");
    // Reached only when the gem was set in or taken out; a full group returns above, which leaves
    // the window open under the tip.
    UI_Close();
}

void GemDetailVC::OnMergeBtnClick() {
    UI_Close();
    GameController::Instance().ShowGemMergeView();
}

}  // namespace Kestrune
