// The records that travel to and from the server: a peer reads every name, and some read the order.
#include "PlayerTest.hpp"
#include "engine/platform/Settings.hpp"
#include "playerdata/records/PostData.hpp"
#include "playerdata/records/Results.hpp"
#include "playerdata/records/SysRmtData.hpp"
#include "services/ServiceSetting.hpp"

namespace {

using RmtUserData::ItemData;

// Both ids are pinned because the expected bodies below spell them out. The base constructor has
// already replaced the clock and reports and opened an empty store. The settings are overridden
// before ServiceSetting is reset, and the player id is forced last.
class RecordsTest : public PlayerTest {
protected:
    RecordsTest() {
        Settings::Override(R"({"gameId": "7342961875"})");
        ServiceSetting::Reset();
        ServiceSetting::ForceChangePlayerId("device-1");
    }
    // Runs before the base destructor, so the player is still alive while the settings go back.
    ~RecordsTest() override {
        Settings::Reload();
        ServiceSetting::Reset();
    }
};

TEST_F(RecordsTest, ItemCountsHaveThirtyMembers) {
    const std::string json = R"({"item_UVA_module":0,"item_armor_module":0,"item_assist_module":0,"item_diamond":20,"item_main_module":0,"item_missile_module":0,)"
                             R"("item_us_module":0,"item_energy":0,"item_star":500,"item_fighter_module":0,"item_fighter_star_module":0,"item_fighter_piece1":0,)"
                             R"("item_fighter_piece2":0,"item_fighter_piece3":0,"item_fighter_piece4":0,"item_fighter_piece5":0,"item_fighter_piece6":0,)"
                             R"("item_fighter_piece7":0,"item_fighter_piece8":0,"item_fighter_piece9":0,"item_fighter_piece10":0,"item_fighter_piece11":0,)"
                             R"("item_fighter_piece12":0,"item_fighter_piece13":0,"item_fighter_piece14":0,"item_chest_key_1":0,"item_chest_key_2":0,)"
                             R"("item_chest_key_3":0,"item_chest_key_4":0,"item_chest_key_5":0})";
    // Star comes twice, and 500 replaces 5 instead of making 505. Energy with a count of zero and
    // BattleStar are both missing from the short text below.
    const std::vector<ItemBundle> bundles{{ItemType::Star, 5}, {ItemType::Energy, 0}, {ItemType::Diamond, 20}, {ItemType::Star, 500}, {ItemType::BattleStar, 9}};
    ItemData items(bundles);
    EXPECT_EQ(items.ToJson(), R"({"item_star":500,"item_diamond":20})") << "of two counts of one item the later one";
    items.Set("item_gem", 3);
    // The free ToJson writes all thirty names, zeros included, and puts diamond before star. The
    // member ToJson above leaves zeros out and puts star first.
    EXPECT_EQ(WriteJson(ToJson(items)), json) << "gems don't travel this way";

    RmtUserData::ConsumeItemResult result;
    // The unknown member must not stop the reading. Of the thirty counts only the two above zero
    // become bundles, in the order of the full record.
    FromJsonText(result, R"({"consumed_result": 1, "current_items": )" + json + ", \"unknown\": 1}");
    EXPECT_THAT(result.current_items->ToItemBundles(), testing::ElementsAre(ItemBundle(ItemType::Diamond, 20), ItemBundle(ItemType::Star, 500)));
    // A fresh object, so that the counts read above can't pass for an answer that had none.
    RmtUserData::ConsumeItemResult without;
    FromJsonText(without, R"({"consumed_result": 1})");
    EXPECT_FALSE(without.current_items) << "absent, not empty";
    EXPECT_FALSE(FromJson(items, ParseJson(R"({"item_star": "many"})"))) << "not the same as none";
}

TEST_F(RecordsTest, Bodies) {
    PostData::OpenChest chest;
    chest.chest_id = 3;
    chest.cont_open_count = 1;
    // The whole text is compared, so the order of members counts too. The unset open_by_rv still
    // goes out, as 0.
    EXPECT_EQ(ToJsonText(chest), R"({"gameID":"7342961875","opType":"OPEN_BOX","playerID":"device-1","chest_id":3,"open_by_rv":0,"cont_open_count":1})");
    EXPECT_EQ(ToJsonText(PostData::GetActivityInfo()), R"({"gameID":"7342961875","opType":"GET_ACTIVITY_INFO","playerID":"device-1"})");

    PostData::UserFeedbackData feedback;
    feedback.content = "good";
    // Here the body's own members come before the three common ones, unlike in OpenChest.
    EXPECT_EQ(ToJsonText(feedback), R"({"content":"good","emailAddr":"","playerID":"device-1","gameID":"7342961875","opType":"USER_FEEDBACK"})");

    const PostData::FetchData fetch(RmtUserData::TypeFlag::ALL);
    EXPECT_THAT(fetch.dataType, testing::ElementsAre("airUserPropertyData", "airCoreData", "airItemData", "airEquipData", "airTalentData", "airRunningData",
                                                     "airBattlingData", "airUserSettingData"));
    EXPECT_THAT(ToJsonText(fetch), testing::Not(testing::HasSubstr("typeFlag"))) << "kept for the answer";

    PostData::SaveMinor minor;
    // With no part added, airData is still written, as an empty object.
    EXPECT_THAT(ToJsonText(minor), testing::HasSubstr(R"("airData":{})"));
    minor.airData.Add(RmtUserData::TypeFlag::STR_RUNNING, RmtUserData::RunningDataMinor{2, true, 1});
    // The flag picks the name of the part. The three closing braces end the part, airData and the
    // body, so airData has to be the last member.
    EXPECT_THAT(ToJsonText(minor), testing::HasSubstr(R"("airData":{"airRunningData":{"rung_game_open_count":2,"rung_rated":true,"rung_last_choose_sort_type":1}}})"));

    EXPECT_NE(PostData::AntiIndulgenceData().playerID, "device-1") << "the real-name check always names the device";
    EXPECT_THAT(ToJsonText(SysRmtData::PostData(SysRmtData::OP_GET_TIME)), testing::HasSubstr(R"("os":"android","channelID":12)"));
}

// The result of a battle waits in the player's record until the server has seen it.
TEST_F(RecordsTest, ABattleThatWaits) {
    RmtUserData::BattleSettleStageInfo info;
    info.stage_id = 10001;
    // More than 32 bits can hold, so a narrower type anywhere on the way to the store and back
    // would show.
    info.acquired_exp = 5'000'000'000;
    info.acquired_items.Set("item_star", 70);
    info.acquired_gem_comps = {{"abc", 0, 1, 2}};
    info.stage_tmpl = DataManager::Instance().stageConfig->GetStageTemplate(10001);
    Start().AddOfflineBattleStageInfo(info);
    user->AddOfflineUnclearedConsume(ItemType::Energy, 5);
    user->AddOfflineUnclearedConsume(ItemType::Energy, 5);

    // Destroys the first player and builds another, so what is checked from here on can only come
    // from the store.
    Start();
    EXPECT_FALSE(user->IsOfflineDataCleared());
    // Refers into the current player, so it must not be used after the next Start().
    const RmtUserData::BattleSettleStageInfo& stored = user->GetOfflineBattleStageInfos().at(0);
    EXPECT_EQ(stored.acquired_exp, 5'000'000'000);
    EXPECT_EQ(stored.acquired_items.Get("item_star"), 70);
    EXPECT_EQ(stored.acquired_gem_comps.at(0).uuid, "abc");
    // Consumed amounts add up, 5 + 5 = 10, where a repeated item in ItemData is replaced.
    EXPECT_EQ(user->GetOfflineUnclearedConsume(ItemType::Energy), 10);
    user->ClearOfflineBattleInfo();
    // One more start shows that the clearing was stored as well, not just done in memory.
    EXPECT_TRUE(Start().IsOfflineDataCleared());
}

}  // namespace
