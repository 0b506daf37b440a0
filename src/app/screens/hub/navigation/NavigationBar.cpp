/*
 * Fills the strip of level, power and possessions and keeps the locks and red dots of the tabs in
 * step with the player's record. OnPropertiesSet draws everything once; after that, events from
 * the record and the hub redraw parts of it. A NavigationToggleType doubles as the index of its
 * toggle in the group, on which GetNavToggle, SelectTab and OnTabChanged depend. The tutorial runs
 * through CheckGuide, which compares the saved step with the topmost window and then shows the
 * hand, hides it, leaves it as it is or moves the step on.
 */
#include "app/screens/hub/navigation/NavigationBar.hpp"

#include "app/hub/GameController.hpp"
#include "app/hub/PopScreenController.hpp"
#include "config/GameConst.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "engine/ui/Canvas.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/GemModel.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/framework/ScreenBinder.hpp"
#include "ui/framework/UIFrame.hpp"
#include "ui/framework/ViewConst.hpp"
#include "ui/items/PriceText.hpp"

namespace Kestrune {

COMPONENT(NavigationBar, PanelController)

SCREEN_BINDER(NavigationProperties& props) {
    // The events are passed as pointers into the hub, which keeps owning them, so it has to
    // outlive the bar's use of them.
    GameController& hub = GameController::Instance();
    props.usrData = &GameController::userDataProxy();
    props.energyPlusBtnAction = {&hub, &GameController::HandleEnergyPlusBtnClick};
    props.settingBtnAction = {&hub, &GameController::HandleSettingBtnClick};
    props.tabValueChangedAction = {&hub, &GameController::HandleNavigateTabValueChanged};
    props.onEnergyRcvrTimeUpdate = &hub.onEnergyRcvrTimeUpdate;
    props.onViewStateChanged = &hub.onNavigateViewStateChanged;
    props.onViewBadgeStateChanged = &hub.onViewBadgeStageChanged;
    props.checkGuide = &hub.checkGuide;
    props.changeNavigationByEvent = &hub.changeNavigationByEvent;
}

namespace {

// OnPropertiesSet goes through this list to set the first red dots. A new tab needs an entry here
// and a case in HasNews.
constexpr NavigationToggleType tabs[] = {NavigationToggleType::Shop, NavigationToggleType::Fighter, NavigationToggleType::Level, NavigationToggleType::Equip,
                                         NavigationToggleType::Talent};

// The tab that a step of the tutorial points at. The other steps belong to the screens behind the tabs.
std::optional<NavigationToggleType> GuideTab(int32_t step) {
    if (step == GameConst::GUIDE_1) return NavigationToggleType::Talent;
    if (step == GameConst::GUIDE_4 || step == GameConst::GUIDE_7) return NavigationToggleType::Equip;
    return std::nullopt;
}

}  // namespace

// A value outside the group gives null, and so does a toggle of another class. A negative value
// becomes huge as size_t, so the one comparison covers both ends.
MainNavToggle* NavigationBar::GetNavToggle(ToggleType type) {
    const auto& toggles = navToggleGroup->ownedToggles();
    return size_t(type) < toggles.size() ? dynamic_cast<MainNavToggle*>(toggles[size_t(type)].get()) : nullptr;
}

void NavigationBar::AddListeners() {
    navToggleGroup->onChanged.AddListener(this, &NavigationBar::OnTabChanged);
    // The action is looked up at the click, not here, so properties that are set later are the
    // ones used.
    energyPlusBtn->onClick.AddListener([this] { Properties().energyPlusBtnAction(); });
    settingBtn->onClick.AddListener([this] { Properties().settingBtnAction(); });
}

void NavigationBar::OnPropertiesSet() {
    // The countdown stays empty until the hub reports the first time.
    energyRcvrText->text.clear();
    ListenToRecord();
    ListenToHub();
    // This also sets the locks, which has to happen before the badges below: SetBadgeSymbolVisible
    // keeps the dot off a locked tab and doesn't remember that it was wanted.
    UpdateInfo();
    UpdateCombatPowerDisplay();
    CombatPowerController::Instance().RegisterView(this);
    for (const ToggleType tab : tabs) UpdateBadge(tab);
    CheckGuide();
}

void NavigationBar::ListenToRecord() {
    IUserDataProxy& player = *Properties().usrData;
    Listen(&player.onItemDataChanged, &NavigationBar::OnItemDataChanged);
    Listen(&player.onEquipDataChanged, &NavigationBar::OnEquipDataChanged);
    Listen(&player.onCoreDataChanged, &NavigationBar::OnCoreDataChanged);
}

void NavigationBar::ListenToHub() {
    const NavigationProperties& props = Properties();
    Listen(props.onEnergyRcvrTimeUpdate, &NavigationBar::OnEnergyRcvrTimeUpdate);
    Listen(props.onViewStateChanged, &NavigationBar::OnViewStateChanged);
    Listen(props.onViewBadgeStateChanged, &NavigationBar::OnViewBadgeStateChanged);
    Listen(props.changeNavigationByEvent, &NavigationBar::SelectTab);
    Listen(props.checkGuide, &NavigationBar::CheckGuide);
}

void NavigationBar::WhileHiding() {
    // usrData is null if the bar is hidden before it got its properties. The hand is taken away
    // only at a step that points at a tab; at other steps it may belong to a screen.
    if (Properties().usrData && GuideTab(Properties().usrData->GuideId())) StageController::Instance()->HideGuide.Invoke();
}

// --- The upper strip ------------------------------------------------------------------------------------

void NavigationBar::UpdateInfo() {
    const IUserDataProxy& player = *Properties().usrData;
    const UserLevelTemplate* level = player.GetCurrUserLevelTemplate();
    usrLevelText->text = std::to_string(player.CurrLevel());
    // Without a template, or with a requirement of 0, the slider stands at 0, which also avoids a
    // division by zero. With 30 of 120 points it stands at 0.25; the casts keep that fraction.
    usrExpSlider->SetValue(level && level->requiredExp > 0 ? float(player.ExpInLevel()) / float(level->requiredExp) : 0);
    starText->text = std::to_string(player.StarCount());
    diamondText->text = std::to_string(player.DiamondCount());
    energyText->text = std::to_string(player.EnergyCount());
    UpdateNavToggleLockState();
}

void NavigationBar::UpdateCombatPowerDisplay() { powerText->text = std::to_string(Properties().usrData->RetrieveModel<CombatPowerModel>()->GetTotalPower()); }

void NavigationBar::OnEnergyRcvrTimeUpdate(int32_t seconds) {
    const bool isFull = Properties().usrData->EnergyCount() >= GameConst::ENERGY_LIMIT;  // no energy comes by itself then
    energyRcvrText->text = isFull ? "" : CountdownText::MinutesSeconds(seconds);
}

void NavigationBar::OnViewStateChanged(bool infoVisible, bool navVisible) {
    infoRoot->SetActive(infoVisible);
    navRoot->SetActive(navVisible);
    // Has to follow the SetActive calls, because PointAt asks whether navRoot is active and hides
    // the hand if it isn't.
    CheckGuide();
}

// --- The tabs -------------------------------------------------------------------------------------------

void NavigationBar::OnItemDataChanged(ItemChangeFlag) {
    UpdateInfo();
    // The other tabs' dots aren't refreshed here; they wait for onViewBadgeStateChanged.
    UpdateBadge(ToggleType::Fighter);
}

void NavigationBar::OnCoreDataChanged(CoreDataChangeFlag flag) {
    UpdateBadge(ToggleType::Fighter);
    // Progress through the stages can change which tabs are open; other core changes leave the
    // locks alone.
    if (Has(flag, CoreDataChangeFlag::StageProcess)) UpdateNavToggleLockState();
}

// Shop, Fighter and Equip are the tabs whose lock follows the record; the bar sets none on Level
// and Talent.
void NavigationBar::UpdateNavToggleLockState() {
    IUserDataProxy& player = *Properties().usrData;
    GetNavToggle(ToggleType::Shop)->SetToggleLockState(player.ShopNavToggleLocked());
    GetNavToggle(ToggleType::Fighter)->SetToggleLockState(player.FighterNavToggleLocked());
    GetNavToggle(ToggleType::Equip)->SetToggleLockState(player.EquipNavToggleLocked());
}

// A touch on the selected tab leads back to its screen from whatever was opened there.
void NavigationBar::OnTabChanged(int index) {
    IUserDataProxy& player = *Properties().usrData;
    // Stores the new index and compares it with the old one. With shownTab at 2, an index of 4
    // enters the block; a second 4 skips it and goes straight to the action below.
    if (std::exchange(shownTab, index) != index) {
        // Read before SetGuideId, since the test for the hand is about the step that was shown,
        // not the next one. GUIDE_1 and GUIDE_4 move on with the change of tab, GUIDE_7 stays; the
        // hand goes in all three cases.
        const int32_t step = player.GuideId();
        if (step == GameConst::GUIDE_1 || step == GameConst::GUIDE_4) player.SetGuideId(step + 1);
        if (GuideTab(step)) StageController::Instance()->HideGuide.Invoke();
    }
    // Comes after HideGuide: the screen behind the tab may show the hand at a target of its own,
    // which a later hide would remove.
    Properties().tabValueChangedAction(index);
}

bool NavigationBar::HasNews(ToggleType type) const {
    IUserDataProxy& player = *Properties().usrData;
    constexpr auto lottery = int32_t(OpenChestType::LuckyLottery);
    switch (type) {
        case ToggleType::Shop: return player.IsFreeChestCanOpen(int32_t(OpenChestType::FreeLowEquip)) || player.IsFreeChestCanOpen(int32_t(OpenChestType::FreeHighEquip));
        case ToggleType::Fighter: return player.HaveUpgradableFighterEntity();
        case ToggleType::Level:
            // Gift and lottery count only once they are unlocked, or the dot would announce
            // something the player can't reach yet. Rewards for achievements have no such
            // condition; the gems below do.
            return (player.HaveCanGetDailyGift() && !player.DailyGiftLocked()) || player.HaveGetAchieveReward() ||
                   (player.HaveCanGetLuckyLottery(lottery) && !player.LuckyLotteryLocked());
        case ToggleType::Equip:
            return player.HaveUpgradeableEquipComp() || player.HaveCanMergeEquipComp() || (player.GetGemModel().CheckRedDot() && !player.GemSystemLocked());
        case ToggleType::Talent: return player.HaveUpgradeableTalent();
    }
    return false;
}

void NavigationBar::UpdateBadge(ToggleType type) { GetNavToggle(type)->SetBadgeSymbolVisible(HasNews(type)); }

// The flags only say which tabs to look at again; HasNews decides from the record whether a dot
// appears. One event can carry several flags, so the tests don't exclude each other.
void NavigationBar::OnViewBadgeStateChanged(ViewBadgeFlag flag) {
    using Flag = ViewBadgeFlag;
    if (Has(flag, Flag::StageAchieve | Flag::DailyGift)) UpdateBadge(ToggleType::Level);
    if (Has(flag, Flag::ShopFreeChest)) UpdateBadge(ToggleType::Shop);
    if (Has(flag, Flag::TalentSkillUpgrade)) UpdateBadge(ToggleType::Talent);
    if (Has(flag, Flag::EquipUpgrade | Flag::EquipCompose | Flag::Gem)) UpdateBadge(ToggleType::Equip);
    if (Has(flag, Flag::Fighter)) UpdateBadge(ToggleType::Fighter);
}

// --- The tutorial ---------------------------------------------------------------------------------------

// Once the tab's screen is open, it does the pointing itself. Nothing is pointed at that a pop-up covers or will cover soon.
void NavigationBar::CheckGuide() {
    if (!showing()) return;
    IUserDataProxy& player = *Properties().usrData;
    const std::optional<ToggleType> tab = GuideTab(player.GuideId());
    const WindowController* top = UIFrame::Main()->CurrentWindows();
    if (!tab || !top) return;
    const bool isTalent = *tab == ToggleType::Talent;
    // Left without hiding, because the hand on view may be the one this screen has shown. Two
    // views are enough to choose from, as GuideTab names no tab but Talent and Equip.
    if (top->ScreenId() == (isTalent ? ViewConst::VIEW_TALENT : ViewConst::VIEW_EQUIP_COMP)) return;
    if (top->IsPopup() || PopScreenController::Instance().CurScreenHasWindowToShow()) return StageController::Instance()->HideGuide.Invoke();
    if (isTalent && !player.HaveUpgradeableTalent()) return;
    // A count of 2 or more moves the step to GUIDE_2 without a hand; 0 or 1 goes on to PointAt.
    if (isTalent && player.GetUpgradeSkillCount() > 1) player.SetGuideId(GameConst::GUIDE_2);  // whoever has raised two talents needs no hint
    else PointAt(*tab);
}

void NavigationBar::PointAt(ToggleType type) {
    // With the strip hidden or the tab locked there is nothing to tap, so a hand shown earlier is
    // removed as well.
    if (!navRoot->activeInHierarchy() || GetNavToggle(type)->locked()) return StageController::Instance()->HideGuide.Invoke();
    Canvas::Prepare();  // the tabs may not have been laid out yet
    // The position is read only after Prepare, or the hand could land where the icon no longer is.
    // Zero angles let it come from above.
    StageController::Instance()->ShowGuide.Invoke(GetNavToggle(type)->IconPos(), Vector3(0));
}

}  // namespace Kestrune
