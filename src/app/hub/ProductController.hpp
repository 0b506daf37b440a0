// The shop's side of the hub: opens chests and shows what was in them, turns the lottery's wheel, exchanges store items and
// fighters, and runs the countdowns of all offers that come back with time. Screens find its operations and events in their
// records. Only IUserDataProxy changes the player's record; its answers arrive here.
#pragma once
#include <cstdint>
#include <vector>

#include "app/hub/HubComponent.hpp"
#include "config/Events.hpp"
#include "config/tables/OpenChestConfig.hpp"

namespace KRConfig {
struct DailyGiftTemplate;
}

namespace Kestrune {

class ProductController : public HubComponent<ProductController> {
public:
    // The countdowns carry the game clock's time; listeners work out what is left.
    DailyGiftCDEvent onDailyGiftCDUpdate;
    ChestCDEvent onChestCDUpdate;
    LuckyLotteryCDEvent onLuckyLotteryCDUpdate;
    StoreAdsCardDurationEvent onAdsCardDurationUpdate;
    DailyMissionRemainTimeEvent onDailyMissionRemainTimeUpdate;
    DailyMissionPointGeted onDailyMissionPointGeted;

    void Init();
    void OnTick(int32_t nowUtcSec);  // once a second
    void OnLocalDayChanged(int32_t) {}

    // continuousCount: how often the player has opened this chest in a row from the window that shows what was in it.
    void OpenChest(OpenChestType openChestType, bool byRv, int32_t continuousCount);
    void OpenChest(int32_t chestId, bool byRv, int32_t continuousCount);
    void StartLuckyLottery(OpenChestType openChestType);
    void OpenDailyGiftBox(const DailyGiftTemplate* tmpl);
    void PurchaseItem(int32_t itemId);
    void PurchaseFighter(int32_t fighterId);

private:
    void OnChestInfosChanged();
    void OnChestOpened(int32_t chestId, const std::vector<int32_t>& equipEntityIds);
    void OnItemChestOpened(int32_t chestId, const ItemBundles& bundles);
    void OnGemChestOpened(int32_t chestId, const std::vector<ItemDropBundle>& drops);
    void OnDailyGiftInfosChanged();
    void OnDailyGiftOpened(int32_t giftId, const ItemBundles& bundles);
    void OnStorePuchaseFinish(int32_t itemId, const ItemBundles& bundles, bool isSuccess);
    void OnLuckyLotteryInfoChanged();
    void PassOnMissionPoint(int32_t missionId);
};

}  // namespace Kestrune
