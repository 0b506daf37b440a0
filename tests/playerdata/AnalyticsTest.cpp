// What goes out for what players do.
#include "LocalPlayerTest.hpp"
#include "playerdata/AnalyticsProxy.hpp"

namespace {

// Compares the lines that go out for costs, level-ups and settled flights as whole strings, so a
// renamed or reordered member shows up. The fixture adds nothing of its own: the tests start a
// player with Begin() where they need one and read what was sent from reports.
class AnalyticsTest : public LocalPlayerTest {};

TEST_F(AnalyticsTest, SumsNameOnlyWhatCounts) {
    struct Case {
        const char* what;
        std::vector<ItemBundle> cost;
        std::vector<std::string> lines;
    };
    const Case cases[] = {
        {"diamonds and stars aren't counted here", {{ItemType::Diamond, 5}, {ItemType::Star, 100}}, {}},
        {"one entry a type", {{ItemType::MainModule, 2}, {ItemType::Star, 1}, {ItemType::MainModule, 3}}, {R"(ItemCost {"ItemCostPoint":1,"item_8":5})"}},
        {"nothing was taken", {{ItemType::MainModule, 0}}, {}},
    };
    for (const Case& c : cases) {
        // Lines pile up from case to case unless they are cleared.
        reports->lines.clear();
        AnalyticsProxy::TrackItemCost(GameConst::ItemCostPoint::FighterLvUpgrade, c.cost);
        EXPECT_EQ(reports->lines, c.lines) << c.what;
    }
}

TEST_F(AnalyticsTest, AdvertisersGetSixMembers) {
    // One call sends two reports. In the second all values are text, and the three members about
    // maximums are -1.
    AnalyticsProxy::TrackEquipLevelup(7, 101, 2, 5);
    EXPECT_THAT(reports->lines,
                testing::ElementsAre(R"(EquipLevelUp {"entity_id":7,"comp_id":101,"rating":2,"level":5})",
                                     R"(gt_equ_growup {"lev":"5","max_lev":"-1","play_id":"101","play_lev":"2","max_play_id":"-1","max_play_lev":"-1"})"));
}

// The game ended while the player was asked whether to fly on: the next start settles that flight, and reports it like any other.
TEST_F(AnalyticsTest, AFlightThatTheNextStartSettlesIsReported) {
    RmtUserData::BattleSettleStageInfo flight;
    flight.stage_id = 10001;
    flight.acquired_items.FromItemBundlesOverwrite({{ItemBundle{ItemType::MainModule, 3}}});
    // Stores the flight as unsettled, so that the next start finds it.
    Begin().KeepFallenFlight(flight);
    // The first start settles the flight and reports it once. The second must find nothing left,
    // or the items would be counted twice.
    for (const int times : {1, 0}) {
        Begin();
        reports->lines.clear();
        player->SettleFallenFlight();
        EXPECT_EQ(std::ranges::count(reports->lines, R"(ItemOutput {"ItemOutputPoint":0,"item_8":3})"), times);
        EXPECT_EQ(std::ranges::count(reports->lines, R"(StageFinish {"stage_id":10001,"is_completed":0,"is_already_passed":false,"power":0})"), times);
    }
}

}  // namespace
