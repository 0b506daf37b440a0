/*
 * Shows one piece with its power and upgrade price, puts it on or takes it off, upgrades it, or
 * opens the window that decomposes it. UpdateInfoDisplay draws the piece from the player's data.
 * GetConsumeItems gives the price to the texts, the button's colour, the check and the request, so
 * these agree during the tutorial too. Putting on or taking off closes the window shortly after;
 * an upgrade leaves it open, and its answer arrives through OnEquipUpgraded.
 */
#include "app/screens/hub/equipment/EquipDetailVC.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "app/screens/hub/equipment/DecomposeEquipProperties.hpp"
#include "config/GameConst.hpp"
#include "config/tables/ItemUtil.hpp"
#include "playerdata/AnalyticsProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/SampleRecord.hpp"
#include "ui/items/CellIcon.hpp"
#include "ui/items/EquipAttributes.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(EquipDetailVC, WindowController)

SCREEN_BINDER(EquipDetailProperties& props) { props.userData = &GameController::userDataProxy(); }

SAMPLE_RECORD(EquipDetailProperties& record) { record.compEntity = record.userData->GetUsedEquipEntity(EquipData::PlaceId::Main); }

void EquipDetailVC::AddListeners() {
    m_EquipBtn->onClick.AddListener(this, &EquipDetailVC::OnEquipBtnClick);
    m_UpdBtn->onClick.AddListener(this, &EquipDetailVC::OnUpdBtnClick);
    m_DecomposeButton->onClick.AddListener(this, &EquipDetailVC::OnDecomposeBtnClick);
}

void EquipDetailVC::OnPropertiesSet() {
    Listen(&Player().onEquipDataChanged, &EquipDetailVC::OnEquipDataChanged);
    Listen(&Player().onEquipUpgraded, &EquipDetailVC::OnEquipUpgraded);
    UpdateInfoDisplay();
    CheckGuide();
}

void EquipDetailVC::WhileHiding() {
    m_UpdEffect->object().SetActive(false);  // or the next piece would be celebrated as soon as it shows
    m_UpdAnim->ResetPose();
    // onEquipUpgraded isn't removed here, because its handler also counts an upgrade whose answer
    // comes after closing.
    Player().onEquipDataChanged.RemoveListener(this, &EquipDetailVC::OnEquipDataChanged);
    // These are the two steps in which CheckGuide shows the hand; in another step it isn't this
    // window's to hide.
    const int32_t step = Player().GuideId();
    if (step == GameConst::GUIDE_6 || step == GameConst::GUIDE_8) StageController::Instance()->HideGuide.Invoke();
}

// --- What it shows ------------------------------------------------------------------------------------------------

void EquipDetailVC::UpdateInfoDisplay() {
    info->Show(Piece());
    UpdatePower();
    UpdateCost();
    UpdateButtons();
}

void EquipDetailVC::UpdatePower() {
    const CombatPowerModel& model = *Player().RetrieveModel<CombatPowerModel>();
    const int64_t power = model.GetEquipPower(Piece());
    // A power of 1200 that the next level raises to 1290 shows a gain of 90; without a next step
    // the gain is 0.
    m_PowerInfoText->SetDynamic(power, GainText::Of(EquipExtension::GetNextStep(Piece()) ? model.GetEquipNextLevelPower(Piece()) - power : 0));
}

// During the tutorial's upgrade the price shows the same items, but takes none of them.
EquipDetailVC::ItemBundles EquipDetailVC::GetConsumeItems() const {
    const AttributeLevel* level = EquipExtension::GetAttrLevel(Piece());
    ItemBundles cost = level ? level->updConsumeItems : ItemBundles();
    // The range takes in GUIDE_7 and GUIDE_8. The entries stay with a count of 0, since an empty
    // list would hide the price in UpdateCost.
    if (const int32_t step = Player().GuideId(); step >= GameConst::GUIDE_7 && step < GameConst::GUIDE_9)
        for (ItemBundle& item : cost) item.itemCount = 0;
    return cost;
}

void EquipDetailVC::UpdateCost() {
    const ItemBundles cost = GetConsumeItems();
    m_Cost->SetActive(!cost.empty());  // the last level has none
    if (!cost.empty()) m_UpdUpdConsumeValueText->text = PriceText::Needed(Player().GetItemCount(cost[0].itemType), cost[0].itemCount);
    for (const ItemBundle& item : cost) {
        if (!ItemUtil::IsEquipModule(item.itemType)) continue;
        const int32_t owned = Player().GetItemCount(item.itemType);
        CellIcon::OfItem(item.itemType).ShowIn(m_UpgradeModuleImg.get());
        m_UpgradeConsumeMatText->text =
            TextLocalization::FormatLocalization("upgrade_module", TextLocalization::GetLocalization(DataManager::Instance().GetItemDef(item.itemType)->nameKey),
                                                 PriceText::Owned(owned, item.itemCount), item.itemCount);
    }
}

void EquipDetailVC::UpdateButtons() {
    m_EquipBtnText->SetKey(Player().IsUsedEquipEntity(Piece()) ? "button_Unequip" : "button_Equip", true);
    m_EquipFlag->SetActive(Player().FitsEmptyPlace(Piece()));
    const bool canUpgrade = EquipExtension::HasNextLevel(Piece()) && Player().CheckItems(GetConsumeItems());
    m_UpdBtn->Get<Graphic>()->material = canUpgrade ? nullptr : m_UpdBtnDisabledMat;  // a touch on the grey button says why
    m_DecomposeButton->interactable = EquipAttributes::GetShownLevel(Piece()).first > 1;
}

void EquipDetailVC::CheckGuide() {
    const int32_t step = Player().GuideId();
    // Points at nothing in GUIDE_6 if the piece is on already, since a touch would then take it
    // off.
    const Button* target = step == GameConst::GUIDE_6 && !Player().IsUsedEquipEntity(Piece()) ? m_EquipBtn.get() : step == GameConst::GUIDE_8 ? m_UpdBtn.get() : nullptr;
    if (target) StageController::Instance()->ShowGuide.Invoke(target->transform().position(), Vector3(0));
}

// --- On and off ----------------------------------------------------------------------------------------------------

void EquipDetailVC::OnEquipBtnClick() {
    // A second touch within the 0.3 seconds before closing would undo the first.
    if (closing_) return;
    // Has to run before the piece is put on: afterwards IsUsedEquipEntity is true and the step
    // would stay at GUIDE_6.
    if (Player().GuideId() == GameConst::GUIDE_6 && !Player().IsUsedEquipEntity(Piece())) {
        Player().SetGuideId(GameConst::GUIDE_7);
        StageController::Instance()->HideGuide.Invoke();
    }
    // A piece in use comes off. One that needs a side is handed to the gear tab, where the player
    // picks it; any other goes on at once, and the tab scrolls up to show it.
    if (Player().IsUsedEquipEntity(Piece())) Player().UnuseEquipEntity(Piece());
    else if (Player().NeedChosePlaceForChangeEquip(Piece())) Properties().WaitChangeEquip(Properties().compEntity);
    else {
        Player().UseEquipEntity(Piece());
        Properties().ScrollToTop();
    }
    UpdateButtons();
    closing_ = StartRoutine(CloseLater());
}

Routine EquipDetailVC::CloseLater() {
    co_await Seconds(0.3f);
    if (showing()) UI_Close();
}

// --- Upgrading -------------------------------------------------------------------------------------------------------

void EquipDetailVC::OnUpdBtnClick() {
    GameController& hub = GameController::Instance();
    if (!EquipExtension::HasNextLevel(Piece())) return hub.ShowTipsText("Equip_maxlv");
    // The last-level test comes first because this line relies on a level record. If 20 is needed
    // and the player is at 18, the tip names 20 and nothing is spent.
    const int32_t needed = EquipExtension::GetAttrLevel(Piece())->requiredPlayerLevel;
    if (Player().CurrLevel() < needed) return hub.ShowTipsText("Equip_playerlv_insufficient", {MakeFormatValue(needed)});
    if (!Player().CheckItems(GetConsumeItems())) return hub.ShowTipsText("Equip_material_insufficient");
    // The request goes out before EndLesson, since GetConsumeItems gives the zero price only until
    // the step is GUIDE_9.
    Player().UpgradeEquipComp(Piece().id, GetConsumeItems());
    EndLesson();
}

// Only one upgrade is free, also of another piece than the one that the hand points at.
void EquipDetailVC::EndLesson() {
    if (const int32_t step = Player().GuideId(); step != GameConst::GUIDE_7 && step != GameConst::GUIDE_8) return;
    Player().SetGuideId(GameConst::GUIDE_9);
    StageController::Instance()->HideGuide.Invoke();
    UpdateInfoDisplay();
}

// May come after the window has closed, since a server may take its time.
void EquipDetailVC::OnEquipUpgraded(int32_t entityId) {
    // Looks the piece up by the id in the answer, as the window may show another one by now or the
    // piece may be gone.
    const auto piece = Player().GetOwnedEquipEntity(entityId);
    if (!piece) return;
    AnalyticsProxy::TrackEquipLevelup(entityId, piece->compId, EquipExtension::GetRating(*piece), EquipAttributes::GetShownLevel(*piece).first);
    // Counted with the answer and not at the touch, so an upgrade that is never confirmed adds
    // nothing.
    Player().SetUpgradeEquipCount(Player().UpgradeEquipCount() + 1);
    Player().GetDailyMissionModel().DailyMissionUpgradeEquip(piece->compId);
    if (showing()) PlayUpgraded();
}

void EquipDetailVC::PlayUpgraded() {
    m_UpdEffect->object().SetActive(true);
    m_UpdEffect->Play();
    // The constant governs the animation alone; the effect above plays either way.
    if (!GameConst::EQUIP_UPGRAD_EFC) return;
    m_UpdAnim->ResetPose();
    m_UpdAnim->Play();
}

void EquipDetailVC::OnDecomposeBtnClick() {
    // Once closing is under way, another window would be opened from one about to vanish.
    if (closing_) return;
    Open<DecomposeEquipProperties>(ViewConst::VIEW_DECOMPOSEEQUIP, [&](DecomposeEquipProperties& record) {
        record.entities = {Properties().compEntity};
        record.userData = &Player();
    });
}

}  // namespace Kestrune
