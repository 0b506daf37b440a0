/*
 * Keeps the state of the special stages current and leads the player into them. Each tick works
 * out the opening windows and passes them to the player's record, then tells the listeners.
 * Entering takes one of two paths: with a local record the stage loads first and PayForFlight
 * charges for it afterwards; otherwise EnterActivity goes first and OnActivityEntered starts the
 * battle. Sweeps are entered first in both cases.
 */
#include "app/hub/ActivityController.hpp"

#include "app/hub/ActivitySchedule.hpp"
#include "app/hub/GameController.hpp"
#include "app/hub/ScreenOpener.hpp"
#include "engine/core/Time.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "services/AppData.hpp"
#include "stage/controller/StageController.hpp"

namespace Kestrune {

COMPONENT(ActivityController, Component)

namespace {

IUserDataProxy& Player() { return GameController::userDataProxy(); }
const ActivityConfig& Activities() { return *DataManager::Instance().activityConfig; }

bool SelectStageOf(int32_t activityId) {
    const ActivityData::Def* def = Player().ChosenLevelOf(activityId);
    if (!def) return false;
    StageController::Instance()->SelectStage(def->stageId);
    return true;
}

// Without a record this is second 0 of UTC in local time, so early that a daily activity's window
// starts from today's opening time. The record stores UTC, while windows are reckoned in local
// time.
DateTime LastOpening(const std::optional<ActivityRecord>& record) {
    return Clock::Current().UtcToLocal(Tillgrove::Common::TimeUtil::SecToDateTime(record ? record->lastOpenTime : 0));
}

bool IsOpenNow(const ActivityData::Def& activity) {
    const auto window = FindActivityWindow(activity, AppData::LocalNow(), LastOpening(Player().GetActivityRecord(activity.id)));
    // FindActivityWindow may return a window that has yet to open, so finding one isn't enough.
    return window && window->Contains(AppData::LocalNow());
}

}  // namespace

void ActivityController::Init() {
    Player().onActivityCountPurchased.AddListener(this, &ActivityController::OnActivityCountGot);
    Player().onActivityEntered.AddListener(this, &ActivityController::OnActivityEntered);
}

void ActivityController::OnTick(int32_t nowUtcSec) {
    // Comes before the events, so that listeners who read an activity's state get this second's.
    HandleActiveLoopByType();
    onActivityCDUpdate.Invoke(nowUtcSec);
    GameController::Instance().onViewBadgeStageChanged.Invoke(ViewBadgeFlag::Activity);
}

void ActivityController::HandleActiveLoopByType() {
    const DateTime now = AppData::LocalNow();
    for (const int32_t id : Activities().firstActivityIds) {
        const std::optional<ActivityRecord> record = Player().GetActivityRecord(id);
        const auto window = FindActivityWindow(*Activities().GetActivityDef(id), now, LastOpening(record));
        if (!window) continue;
        const int32_t openUtc = Tillgrove::Common::TimeUtil::DateTimeToSec(Clock::Current().LocalToUtc(window->open));  // as the record stores it
        const bool isOpen = window->Contains(now);
        // The last argument marks a new opening: the activity is open and the record knows no
        // opening, or only an earlier one. If it last opened on Monday at 5:00 and this window
        // began on Tuesday at 5:00, it is true; once the record holds Tuesday's time, it is false.
        Player().UpdateActivityState(id, window->open, window->close, isOpen, isOpen && (!record || record->lastOpenTime < openUtc));
    }
}

// Relies on the state that the last tick passed to the record, and doesn't work out the window
// itself.
const ActivityData::Def* ActivityController::FindOpenedBy(int32_t stageNumber) const {
    for (const int32_t id : Activities().firstActivityIds) {
        const ActivityData::Def* def = Activities().GetActivityDef(id);
        if (def->isOn && def->unlockStage == stageNumber && Player().GetActivityState(id).inOpenTime) return def;
    }
    return nullptr;
}

// --- What screens ask for -------------------------------------------------------------------------------

void ActivityController::HandleActivityEnterButtonClick(int32_t activityId, bool isSweep) {
    GameController& hub = GameController::Instance();
    const ActivityData::Def* def = Activities().GetActivityDef(activityId);
    const ActivityData::Def* level = Player().ChosenLevelOf(activityId);
    if (!def || !level) return;
    const bool isPaid = Player().HasBattlingStage() && Player().GetBattlingData().stageId == level->stageId;
    // An unfinished battle on this stage has had its entry paid, so it goes on before the window,
    // the entries or the price are looked at. A sweep doesn't continue it and has to pass those
    // checks.
    if (isPaid && !isSweep) return hub.ContinueUnfinishedBattle();
    if (!IsOpenNow(*def)) return;  // the activity has closed under the player's finger
    if (Player().EntriesLeft(*def) <= 0) return hub.ShowBuyActivityCountView(activityId);
    if (Player().CanPayEntry(*def)) {
        if (isSweep || !hub.localUserDataProxy()) return Player().EnterActivity(activityId, isSweep);  // a server must agree first
        // Both are noted before EnterBattle, because PayForFlight needs them to recognise the
        // stage once it has loaded.
        unpaidActivity = activityId;
        unpaidStage = level->stageId;
        if (SelectStageOf(activityId)) hub.EnterBattle();
        return;
    }
    hub.HandleEnergyPlusBtnClick();
    hub.ShowTipsText("Energy_insufficient");
}

void ActivityController::PayForFlight(int32_t stageId) {
    // The pending entry is cleared whichever stage has loaded. If stage 501 was awaited and 502
    // comes, nothing is charged, and no later flight pays for the old request.
    const int32_t id = std::exchange(unpaidActivity, 0);
    if (id && stageId == unpaidStage) Player().EnterActivity(id, false);
}

void ActivityController::BuyActivityCount(int32_t activityId) {
    const ActivityData::Def* def = Activities().GetActivityDef(activityId);
    if (!def) return;
    if (!IsOpenNow(*def)) return CloseIfOnTop(ViewConst::VIEW_BUY_ACTIVITY_COUNT);  // the activity has closed meanwhile
    const std::optional<ActivityRecord> record = Player().GetActivityRecord(activityId);
    // The limit is checked before the price, so a player who may not buy more isn't told to get
    // diamonds. No record counts as nothing bought yet.
    if (record && record->purchasedCount >= def->countPurchaseLimit) GameController::Instance().ShowTipsText("buy_limit_reached");
    else if (Player().CheckItems(def->countPurchaseConsume)) Player().PurchaseActivityCount(activityId);
    else GameController::Instance().ShowTipsText("diamond_not_enough");
}

void ActivityController::HandleActivityRewardPreviewButtonClick(int32_t) { Open(ViewConst::VIEW_INFINITE_REWARD_PREVIEW_VIEW); }

// --- What the record answers ------------------------------------------------------------------------------

void ActivityController::OnActivityCountGot(int32_t) { CloseIfOnTop(ViewConst::VIEW_BUY_ACTIVITY_COUNT); }

void ActivityController::OnActivityEntered(int32_t activityId, bool isSweep) {
    GameController& hub = GameController::Instance();
    // PayForFlight leads here as well, through EnterActivity; going on would enter the same battle
    // a second time.
    if (!isSweep && hub.localUserDataProxy()) return;  // the stage has loaded already, and is now paid
    if (!SelectStageOf(activityId)) return;
    if (isSweep) StageController::Instance()->SweepStage(activityId, Player().ChosenLevelOf(activityId)->id);
    else hub.EnterBattle();
}

}  // namespace Kestrune
