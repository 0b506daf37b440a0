// The places on the fighter: what sits there, what it adds up to, the choice of a side for a drone, and the tutorial.
#include "app/screens/hub/equipment/EquipCompVC.hpp"

#include <algorithm>

#include "battle/units/BattleUnitPool.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/tables/BattleUnitConfig.hpp"
#include "engine/core/Numbers.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/UIFrame.hpp"

namespace Kestrune {

namespace {

constexpr int32_t guidePiece = 120;  // the piece that the tutorial puts on: the first missile

// Adds the fighter's own values, before the player's levels, talents and equipment count.
void AddBase(const std::string& unitName, BattleAttribute& attribute) {
    const auto* unit = BattleUnitPool::instance() ? BattleUnitPool::instance()->GetPoolableAsset(unitName) : nullptr;
    if (!unit || unit->propertyIds.empty() || unit->propertyIds[0].entityPropertyIds.empty()) return;
    DataManager::Instance().unitConfig->GetEntityLevel(unit->propertyIds[0].entityPropertyIds[0], 1, {})->AddToAttribute(attribute);
}

}  // namespace

void EquipCompVC::UpdatePlacesDisplay() {
    for (const PlaceItemView& place : placeItemViews) {
        const std::shared_ptr<CompEntity> piece = Player().GetUsedEquipEntity(place.id);
        place.Show(piece.get());
        place.button->interactable = piece != nullptr;
        if (!piece) continue;
        piece->upgradeable = Player().IsUpgradeable(*piece);
        place.ShowUpgradeable(piece->upgradeable);
    }
    UpdateSummary();
}

void EquipCompVC::UpdateSummary() {
    const int32_t fighter = Player().UsedFighterId();
    BattleAttribute attribute;
    AddBase(Player().GetFighterUnitName(fighter), attribute);
    Player().AddToAttributeWithFighter(fighter, attribute);
    Player().AddToAttributesWithTalent(attribute);
    Player().AddToAttributeWithEquip(EquipData::PlaceId::Armor, attribute);
    m_HpText->text = TextLocalization::FormatLocalization("info_hp", TruncToInt((1 + attribute.hpMAXP) * float(attribute.hpMAX)));

    float attackPerSecond = 0;
    using Part = EmittingPartType;
    for (const Part part : {Part::Main, Part::Assist, Part::Missile, Part::UAV_L, Part::UAV_R}) attackPerSecond += Player().GetUsedEquipEntityAPS(part);
    m_AtkText->text = TextLocalization::FormatLocalization("info_dpsinall", FloorToInt(attackPerSecond));
}

void EquipCompVC::OnPlaceButtonClick(EquipData::PlaceId place) {
    if (Player().GuideId() == GameConst::GUIDE_7) {
        Player().SetGuideId(GameConst::GUIDE_8);
        StageController::Instance()->HideGuide.Invoke();
    }
    if (!openUpgRoutine) openUpgRoutine = StartRoutine(OpenPlace(place));
}

Routine EquipCompVC::OpenPlace(EquipData::PlaceId place) {
    co_await Seconds(0.2f);  // the place springs back first
    if (UIFrame::Main()->CurrentWindows() == this) OpenCompDetailWindow(Player().GetUsedEquipEntity(place));  // another touch may have opened something else
}

// --- The choice of a side ------------------------------------------------------------------------------------------

void EquipCompVC::WaitForChangeEquip(const std::shared_ptr<CompEntity>& piece) {
    curChoseEquip = piece;
    const bool waits = piece != nullptr;
    m_WaitChosePanel->SetActive(waits);
    m_ComposeBtn->object().SetActive(!waits && Player().IsComposeBtnShow());
    m_SortBtn->object().SetActive(!waits);
    m_MyCollectText->object().SetActive(!waits);
    if (!waits) return;
    ScrollToTop();
    for (const PlaceItemView& place : chosePlaceViews) place.Show(Player().GetUsedEquipEntity(place.id).get());
    const auto isFree = [this](const PlaceItemView& place) { return !Player().GetUsedEquipEntity(place.id); };
    const bool hasFreeSide = std::ranges::any_of(chosePlaceViews, isFree);
    for (const PlaceItemView& place : placeItemViews) {
        if (!place.ChosePlaceBtn) continue;
        Transform& button = place.ChosePlaceBtn->transform();
        button.SetPosition(place.button->transform().position());
        const bool isAdvised = !hasFreeSide || isFree(place);  // the other side can be chosen all the same
        for (const char* sign : {"Light", "ChosePlaceArrow"}) button.Find(sign)->object().SetActive(isAdvised);
    }
}

void EquipCompVC::OnChosePlaceBtnClick(EquipData::PlaceId place) {
    if (curChoseEquip) Player().UseEquipEntity(place, *curChoseEquip);
    curChoseEquip = nullptr;
    OnPropertiesSet();
}

// --- The tutorial --------------------------------------------------------------------------------------------------

// The steps 6 and 8 belong to the window of a single piece, EquipDetailVC.
Routine EquipCompVC::CheckGuide() {
    const int32_t step = Player().GuideId();
    const bool isPiece = step == GameConst::GUIDE_5;
    m_MainScrollRect->SetEnabled(!isPiece);  // the piece that the hand points at must stay where it is
    if (isPiece) PutGuidePieceFirst();
    else if (step != GameConst::GUIDE_7) co_return;
    ScrollToTop();
    co_await NextFrame();
    co_await EndOfFrame();  // the rows have their places now
    if (UIFrame::Main()->CurrentWindows() != this) co_return;
    const RectTransform* target = GuideTarget();
    const Vector3 turn(0, 0, isPiece ? 0 : 180);
    if (target) StageController::Instance()->ShowGuide.Invoke(target->PointToWorld(Vector3(target->rect().center(), 0)), turn);
}

void EquipCompVC::PutGuidePieceFirst() {
    for (const auto& item : m_EquipListView->DataCollection()) {
        const auto piece = item->CustomObjectAs<std::shared_ptr<CompEntity>>();
        if (piece->compId != guidePiece) continue;
        m_EquipListView->RemoveItem(*item);
        m_EquipListView->AddItemAt(0, "", piece);
        return;
    }
}

const RectTransform* EquipCompVC::GuideTarget() const {
    if (Player().GuideId() >= GameConst::GUIDE_7)
        for (const PlaceItemView& place : placeItemViews)
            if (Player().GetUsedEquipEntity(place.id)) return place.button->transform().asRect();
    const auto* row = m_EquipListView->ItemToView(0);
    return row ? row->transform().asRect() : nullptr;
}

}  // namespace Kestrune
