// What both kinds of proxy share: granting rewards, and the events of what the device decides alone.
#include "PlayerTest.hpp"
#include "playerdata/LocalUserDataProxy.hpp"
#include "playerdata/growth/CombatPowerModel.hpp"
#include "playerdata/growth/FighterModel.hpp"

namespace {

// Checks the rewards and events of a proxy that keeps its data on the device. Proxy makes the
// inherited method for granting public, so that tests can call it directly. The fixture prepares
// one with the small tables and writes each event into a single text, which shows the kind, the
// number and the order of the events in one comparison.
class Proxy : public LocalUserDataProxy {
public:
    using AbstractUserDataProxy::GainItemDropBundlesAndNotifyChanged;
};

class UserDataProxyTest : public PlayerTest {
protected:
    // The listeners come after Init, so whatever the start itself raises isn't in the text.
    UserDataProxyTest() {
        proxy.Preinit();
        proxy.Init({}, {});
        proxy.onItemDataChanged.AddListener([this](ItemChangeFlag flag) { raised += "item " + std::to_string(int32_t(flag)) + ", "; });
        proxy.onEquipDataChanged.AddListener([this](EquipDataChangedFlag flag) { raised += "equip " + std::to_string(int32_t(flag)) + ", "; });
        proxy.onCoreDataChanged.AddListener([this](CoreDataChangeFlag flag) { raised += "core " + std::to_string(int32_t(flag)) + ", "; });
    }

    Proxy proxy;
    std::string raised;
};

TEST_F(UserDataProxyTest, RewardsAreGrantedFirstAndToldOnce) {
    const ItemDropBundle stars{.itemId = 1, .itemCount = 10}, piece{.equipId = 101, .equipLv = 2, .equipCount = 3}, gem{.gemId = 11, .gemCount = 1};
    const ItemDropBundle fighter{.fighterId = 2, .fighterStar = 5, .fighterLv = 9};
    int32_t starsAtTheEvent = 0;
    // Reads the count while the event is being raised. Had the event come before the last reward
    // was granted, this would be less than 1020.
    proxy.onItemDataChanged.AddListener([&](ItemChangeFlag) { starsAtTheEvent = proxy.StarCount(); });
    // Stars appear twice on purpose: 1000 at the start and two times 10 make 1020, still with one
    // item event.
    proxy.GainItemDropBundlesAndNotifyChanged({stars, piece, gem, stars, fighter});
    EXPECT_EQ(raised, "item 255, equip 1, core 64, ");
    EXPECT_EQ(starsAtTheEvent, 1020);
    EXPECT_EQ(proxy.GetFighterRecord(2), (FighterRecord{2, 1, 0, 0})) << "as every new one";
    // The first equipment has the numbers 1 and 2, so the new piece is 3. No fourth piece follows,
    // although equipCount says 3.
    EXPECT_EQ(proxy.GetOwnedEquipEntity(3)->level, 2);
    EXPECT_FALSE(proxy.GetOwnedEquipEntity(4));

    // Gives the fighter levels that differ from a new one's, so that a second grant which reset
    // them would be noticed.
    proxy.SetFighterRecord({2, 3, 1, 0.5f});
    proxy.GainItemDropBundlesAndNotifyChanged({fighter});
    EXPECT_EQ(proxy.GetFighterRecord(2), (FighterRecord{2, 3, 1, 0.5f})) << "what the player has keeps its levels";
    raised.clear();
    proxy.GainItemDropBundlesAndNotifyChanged({});
    EXPECT_EQ(raised, "");
}

TEST_F(UserDataProxyTest, OnlyChangesAreTold) {
    // Fighter 1 is already the one in use, so nothing has changed and no event may come.
    proxy.SetUsedFighterId(1);
    EXPECT_EQ(raised, "");
    proxy.SetUsedFighterId(2);
    EXPECT_EQ(raised, "core 128, ");
    EXPECT_EQ(proxy.RetrieveModel<FighterModel>()->GetUnitName(2), "Two");
    EXPECT_TRUE(proxy.RetrieveModel<CombatPowerModel>());
}

}  // namespace
