// The day's missions: points for what was done, what the chests showed in them, and a new day at midnight.
#include "app/SampleGame.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "config/tables/ItemUtil.hpp"
#include "foundation/framework/EventCenter.hpp"
#include "playerdata/missions/DailyMissionModel.hpp"
#include "services/AppData.hpp"
#include "ui/list/UIListView.hpp"

using namespace Kestrune;

namespace {

constexpr const char* missions = ViewConst::VIEW_DAILY_MISSION;

// Marks missions as done straight in the player's record, then claims points and chests by tapping
// and compares the screen, the model and the belongings. Some tests send the game's own events or
// move a scripted clock instead, to bring about what taps can't: a changed language, rewards that
// overlap, or midnight. The destructor compares the belongings with those after a restart and
// gives the real clock back.
class MissionsTest : public SampleGame<> {
protected:
    ~MissionsTest() override {
        EXPECT_EQ(BelongingsAfterRestart(), Belongings()) << "it is stored as it shows";
        // The restart above still runs on the test's clock. AppData is set up again only after the
        // clock has been changed, in the same order as in the test of midnight.
        Clock::Replace(nullptr);
        AppData::Init();
        EXPECT_EQ(log.errors(), "");
    }

    static const DailyMissionConfig& Config() { return *DataManager::Instance().dailyMissionConfig; }
    // Each mission gets its own missionaPrameter2 as its record, which is enough for its button to
    // give the points.
    static void DoAll() {
        for (const auto& [id, mission] : Config().dailyMissionDic) Player().SetDailyMissionRecord(id, mission.missionaPrameter2, false);
    }
    static int32_t Points() { return Player().GetDailyMissionModel().GetTotalGetedDailyMissionPoint(); }
    // Whether the gain is one of the rewards shown. Some of them promise parts of any kind.
    static bool IsOneOf(const std::vector<ItemRewardConf>& shown, const Items::value_type& gained) {
        return std::any_of(shown.begin(), shown.end(), [&](const ItemRewardConf& item) {
            // A reward of EquipmentModules fits a gain of any module type, others only their own
            // type. The count must be equal either way: five modules promised fit five of one
            // kind, but not four.
            const bool isKind = item.itemType == gained.first || (item.itemType == ItemType::EquipmentModules && ItemUtil::IsEquipModule(gained.first));
            return isKind && item.itemCount == gained.second;
        });
    }
    // Closes the top window only if the missions are open and something lies over them. Without
    // the second condition it would shut the missions themselves when no reward shows.
    static void CloseReward() {
        if (IsOpen(missions) && UIFrame::Main()->CurrentWindows()->ScreenId() != missions) UIFrame::Main()->CloseCurrentWindow();
    }

    LogCapture log;
};

TEST_F(MissionsTest, SpeakTheNewLanguageAtOnce) {
    Open(missions);
    // Looks the label up on each call, so it reads what stands in the list after the change.
    const auto name = [] { return Screen(missions).transform().FindDescendant("DailyMissionItemView_2")->FindDescendant("NameText")->Get<Text>()->text; };
    const std::string english = name();
    // The first round proves that the name changes, the second that the English one comes back.
    for (const char* language : {"cn", "en"}) {
        GameController::Instance().SetLanguage(language);
        EventCenter::OnChangeLanguage.Invoke();
        EXPECT_EQ(name() == english, std::string(language) == "en") << language;
    }
}

TEST_F(MissionsTest, PointsOpenChestsWithWhatTheyShowed) {
    DoAll();
    Open(missions);
    Play("Points/1");
    EXPECT_TRUE(Screen(missions).transform().FindDescendant("TipsWindowObj")->object().activeSelf()) << "not enough points yet: it shows what is in it";
    Play("TipsWindowCloseBtn");

    int32_t points = 0;
    for (const auto& [id, mission] : Config().dailyMissionDic) {
        Play(Format("DailyMissionItemView_{0}/GetBtn; wait 1", id));
        // The sum grows inside the check, which evaluates it once. Medals of 10 and then 20 make
        // it expect 10, then 30.
        EXPECT_EQ(Points(), points += mission.medalNumber);
        EXPECT_EQ(Read(missions, "MissionPointText"), std::to_string(points));
    }
    int number = 0;
    // Buttons are numbered by place from 1 and not by id, so the table must list the chests in the
    // order of the screen.
    for (const auto& [id, reward] : Config().dailyRewardDic) {
        const Items before = Owned();
        Play(Format("Points/{0}; wait 1.2", ++number));
        const Items gained = GainedSince(before);
        // Stops the test if nothing was gained, since the next line reads the first gain.
        ASSERT_EQ(gained.size(), 1u) << "chest " << number;
        EXPECT_TRUE(IsOneOf(reward.itemShow, *gained.begin())) << "chest " << number;
        CloseReward();
    }
    EXPECT_FALSE(Player().GetDailyMissionModel().HasCanGetPointOrReward()) << "or the red dot stays";
    Play("DailyMissionView/CloseBtn; NavigationBar/Fighter");  // the tabs are back
}

TEST_F(MissionsTest, EachChestShowsWhatItHeldAlsoIfAServerOpensTheNextMeanwhile) {
    Open(missions);
    GameController::Instance().SetWaitNetResponView(true);
    for (const int32_t stars : {100, 200}) {
        // Both rewards are announced by hand, half a second apart, so the second comes while the
        // window of the first is still open.
        Player().onDailyMissionRewardGeted.Invoke(0, {{ItemType::Star, stars}});
        PassSeconds(0.5f);
    }
    GameController::Instance().SetWaitNetResponView(false);
    // The later window lies on top, so 200 is read first and 100 only once that one has been
    // closed.
    for (const int32_t stars : {200, 100}) {
        EXPECT_EQ(UIFrame::Main()->CurrentWindows()->ScreenId(), ViewConst::VIEW_GETREWARD);
        EXPECT_EQ(NumbersIn(Read(ViewConst::VIEW_GETREWARD, "CountText")), std::vector{stars});
        CloseReward();
        PassSeconds(0.5f);
    }
    EXPECT_EQ(UIFrame::Main()->CurrentWindows()->ScreenId(), missions);
    // Here an error is expected. It is cleared afterwards, or the destructor would fail the test
    // for it.
    EXPECT_THAT(log.errors(), testing::HasSubstr("is already open"));
    log.Clear();
}

TEST_F(MissionsTest, WhatIsDoneInAWindowAboveCountsAtOnce) {
    Player().GetInfosForNewDay();
    for (const auto& [id, mission] : Config().dailyMissionDic) Player().SetDailyMissionRecord(id, 1, false);  // a player without records gets the sample's
    Open(missions);
    // A record of 1 isn't enough for this mission, so its button can't be touched yet.
    EXPECT_FALSE(TapScript::TouchPoint("DailyMissionItemView_2/GetBtn"));
    // Lays the window for energy over the missions. They are then completed while covered, and the
    // button must be ready once that window has gone.
    GameController::Instance().HandleEnergyPlusBtnClick();
    PassSeconds(0.5f);
    DoAll();
    Play("BuyEnergyView/CloseBtn");
    EXPECT_TRUE(TapScript::TouchPoint("DailyMissionItemView_2/GetBtn"));
}

TEST_F(MissionsTest, MidnightBringsNewOnes) {
    const auto clock = std::make_shared<ScriptedClock>(DateTime(2027, 1, 5, 23, 30));
    Clock::Replace(clock);
    // The day is taken up from the new clock, so the order is clock, AppData, the day's records,
    // and only then the missions done on that day.
    AppData::Init();
    Player().GetInfosForNewDay();
    DoAll();
    Open(missions);
    // One mission is claimed before midnight, so that the 0 points checked later come from the new
    // day.
    Play("DailyMissionItemView_2/GetBtn; wait 1");
    EXPECT_EQ(Read(missions, "RemainResetTimeText"), "New missions in 00 h 30 min");
    // From 23:30 it becomes 00:01 of the next day, which leaves 23 h 59 min. The screen stays open
    // and has to notice within the 1.5 seconds.
    clock->Advance(31 * 60);
    PassSeconds(1.5f);
    EXPECT_EQ(Read(missions, "RemainResetTimeText"), "New missions in 23 h 59 min");
    EXPECT_EQ(Read(missions, "MissionPointText"), "0");
    EXPECT_EQ(Points(), 0);

    // From 00:01 these 36 hours lead to 12:01 on the day after, which leaves 11 h 59 min.
    clock->Advance(36 * 3600);  // away for more than a day
    PassSeconds(1.5f);
    EXPECT_EQ(Read(missions, "RemainResetTimeText"), "New missions in 11 h 59 min");
}

}  // namespace
