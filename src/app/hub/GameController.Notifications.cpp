// What reminds the player while the game isn't open.
#include "app/hub/GameController.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "engine/core/Time.hpp"
#include "foundation/components/TextLocalization.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "services/notifications/LocalNotificationService.hpp"

namespace Kestrune {

using Tillgrove::Common::TimeUtil;

namespace {

LocalNotificationData Reminder(int32_t id, const char* key, int32_t afterDays, int32_t hour, bool isDaily = false) {
    using RepeatMode = NotificationPlanTime::RepeatMode;
    LocalNotificationData reminder;
    reminder.notificationId = id;
    reminder.notificationSource = key;
    reminder.texts.message = TextLocalization::GetLocalization(key);
    reminder.planTime = {afterDays, hour, 0, isDaily ? RepeatMode::Daily : RepeatMode::None};
    reminder.generateDate = Clock::Current().LocalNow();
    return reminder;
}

// In how many days the given hour first comes at or after the moment; minutes don't count.
int32_t DaysUntil(DateTime moment, int32_t hour, DateTime now) { return TimeUtil::DiffDays(moment, now) + (moment.hour() > hour); }

// This evening if the free chest is ready by then, else the evening after the day on which it gets ready. For a chest that was
// never opened, tomorrow.
std::optional<int32_t> DaysToFreeChest(int32_t hour, DateTime now) {
    const OpenChestRecord chest = GameController::userDataProxy().GetOpenChestRecord(int32_t(OpenChestType::FreeLowEquip));
    const OpenChestDef* def = DataManager::Instance().openChestConfig->GetOpenChestDef(OpenChestType::FreeLowEquip);
    if (chest.remainCount <= 0 || !def) return std::nullopt;
    const DateTime evening = now.Date().AddSeconds(hour * 3600);
    const int64_t utcToLocal = now.ToSeconds() - Clock::Current().UtcNow().ToSeconds();
    const DateTime ready = chest.openTime <= 0 ? evening : std::max(now, DateTime::FromSeconds(int64_t(chest.openTime) + def->openCD + utcToLocal));
    return TimeUtil::DiffDays(ready, now) + (ready >= evening);
}

}  // namespace

// Asks the player from the second start on, once the first stage is won, and never in the middle of a battle.
void GameController::RegisterLocalNotifications() {
    IUserDataProxy& player = userDataProxy();
    player.SetOpenGameCount(player.OpenGameCount() + 1);
    if (player.OpenGameCount() < 2 || LocalNotificationService::IsRegisteredForNotifications() || IsInBattle()) return;
    if (player.IsStageFinished(DataManager::Instance().stageConfig->GetFirstStageId())) LocalNotificationService::RegisterForNotifications();
}

void GameController::ClearAllNotification() {
    if (LocalNotificationService::IsRegisteredForNotifications()) LocalNotificationService::ClearAllNotification();
}

void GameController::AddAndScheduleAllNotification() {
    if (!LocalNotificationService::IsRegisteredForNotifications()) return;
    const DateTime now = Clock::Current().LocalNow();
    std::vector<LocalNotificationData> plan{Reminder(1, "offlinereward_full", DaysUntil(now.AddSeconds(12 * 3600), 8, now), 8, true)};
    constexpr int32_t freeChest = 2;
    if (const auto days = DaysToFreeChest(18, now)) plan.push_back(Reminder(freeChest, "chest_available_1", *days, 18));
    else LocalNotificationService::CancelNotification(freeChest);  // a phone may know only what was planned since the game's start
    const int32_t days = DaysUntil(now.AddDays(2), 12, now);
    for (int32_t i = 0; i < 4; ++i) plan.push_back(Reminder(3 + i, "enemyapproaching", days + 2 * i, 12));
    LocalNotificationService::Plan(std::move(plan));
}

}  // namespace Kestrune
