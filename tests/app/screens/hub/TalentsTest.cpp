// Talents and the player's levels: one step for its price, one reward for each level.
#include "SeenVideos.hpp"
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "app/screens/hub/talents/TalentUpgradeProperties.hpp"
#include "config/GameConst.hpp"
#include "config/tables/OtherConfig.hpp"

using namespace Kestrune;

namespace {

constexpr const char* talents = ViewConst::VIEW_TALENT;
constexpr const char* gained = ViewConst::VIEW_TALENT_UPGRADE;

class TalentsTest : public SampleGame<> {
protected:
    // The stars given here pay for the steps that tests buy. The log is cleared last, so that at
    // the end only complaints caused by the test itself count.
    TalentsTest() {
        Console::Execute("itemstar 100000");
        log.Clear();
    }
    // Runs after every test, also after those that never called SeenVideos::Begin. What the player
    // owns must be the same after a restart as before it, so a test may not leave a change that
    // isn't stored.
    ~TalentsTest() override {
        SeenVideos::End();
        EXPECT_EQ(log.errors(), "");
        EXPECT_EQ(BelongingsAfterRestart(), Belongings()) << "it is stored as it shows";
    }

    // The sum over all skills, because a test can't know beforehand which one the light will end
    // on. One step bought must raise it by exactly 1, whichever skill that was.
    static int32_t AllLevels() {
        int32_t levels = 0;
        for (const auto& [id, skill] : DataManager::Instance().talentConfig->talentSkillDic) levels += Player().GetTalentSkillLevelValue(id);
        return levels;
    }

    LogCapture log;
};

TEST_F(TalentsTest, AStepCostsWhatItSaysAndRaisesWhatTheLightEndsOn) {
    Open(talents);
    // The price is the first number in the text on the screen, so the test holds whatever the
    // tables say.
    const int32_t price = NumbersIn(Read(talents, "CostStarText")).at(0), levels = AllLevels(), steps = Player().GetUpgradeSkillCount();
    const Items before = Owned();
    Play("TalentView/UpdButton; wait 0.2; TalentView/UpdButton; wait TalentUpgradeView; wait 1.2");  // the second touch comes too early
    // The whole map is compared: the stars fall by one price, not two, and nothing else is gained
    // or lost.
    EXPECT_EQ(GainedSince(before), (Items{{ItemType::Star, -price}}));
    EXPECT_EQ(AllLevels(), levels + 1);
    EXPECT_EQ(Player().GetUpgradeSkillCount(), steps + 1);
    EXPECT_EQ(NumbersIn(Read(gained, "NewLvText")).at(0), NumbersIn(Read(gained, "OldLvText")).at(0) + 1);
    EXPECT_NE(Read(gained, "NewParamText"), Read(gained, "OldParamText"));
    Play("TalentUpgradeView/CloseBtn");
    EXPECT_FALSE(IsOpen(gained));
}

TEST_F(TalentsTest, TheWordsEndBeforeTheLargestNumbers) {
    const TalentConfig& config = *DataManager::Instance().talentConfig;
    for (const auto& [id, skill] : config.talentSkillDic) {
        Open(talents);
        auto record = std::make_shared<TalentUpgradeProperties>();
        // The record keeps the address of the entry in the config, which is why the loop has to go
        // by reference: a copy would be gone after its round.
        record->skillTmpl = &skill;
        record->prevLevel = config.GetTalentSkillAttrLevel(id, skill.levelMax() - 1);
        record->currLevel = config.GetTalentSkillAttrLevel(id, skill.levelMax());
        UIFrame::Main()->ShowPanel(gained, record);
        PassSeconds(1.2f);
        const auto place = [](const char* name) { return Screen(gained).transform().FindDescendant(name)->object().Get<Text>(); };
        const Text &words = *place("ParamNameText"), &numbers = *place("OldParamText");
        // Each text has bounds in its own space, so the right edge of the words and the left edge
        // of the numbers are brought to world space before they are compared.
        EXPECT_LT(words.transform().PointToWorld(Vector3(words.Bounds().xMax(), 0, 0)).x, numbers.transform().PointToWorld(Vector3(numbers.Bounds().x, 0, 0)).x)
            << words.text;
        UIFrame::Main()->HidePanel(gained);
    }
}

TEST_F(TalentsTest, TwoQuickTapsOpenAHintAndLeaveItOpen) {
    const struct {
        const char *screen, *button, *hint;
    } cases[] = {
        {talents, "SkillListItemView_3", "SkillTips"},
        {ViewConst::VIEW_FIGHTER_SELECT, "SpecialSkillDetilBtn", "SpecialSkillTipTrans"},
        {ViewConst::VIEW_DAILY_MISSION, "6", "TipsWindowObj"},
    };
    for (const auto& c : cases) {
        Open(c.screen);
        Play(Format("twice {0}/{1}; wait 0.5", c.screen, c.button));
        EXPECT_TRUE(Scene::FindObject(c.hint)) << c.screen;
    }
}

TEST_F(TalentsTest, WhoLeavesBeforeTheLightStopsHasLearntIt) {
    // The first entry spells out std::pair because the type of the second is taken from it. The
    // second way holds two steps, which the script below takes in as they are.
    for (const auto& [way, isTold] : {std::pair("NavToggleGroup/Fighter", true), {"NavToggleGroup/Level; LevelView/SureBtn", false}}) {
        Open(talents);
        const int32_t levels = AllLevels();
        Play(Format("TalentView/UpdButton; wait 0.2; {0}; wait 4", way));
        EXPECT_EQ(AllLevels(), levels + 1) << way;
        EXPECT_EQ(IsOpen(gained), isTold) << way << ": it would cover the battle";
        // Without this the panel left open by the first way would still be there when the second
        // one expects none.
        UIFrame::Main()->HidePanel(gained);
    }
}

TEST_F(TalentsTest, WithoutStarsNothingIsDrawn) {
    Open(talents);
    const int32_t stars = Player().StarCount(), levels = AllLevels();
    // The command adds to what is there, so 1 - stars leaves exactly one: with 500 stars it adds
    // -499.
    Console::Execute(Format("itemstar {0}", 1 - stars));
    Play("TalentView/UpdButton; wait 4");
    EXPECT_EQ(AllLevels(), levels);
    EXPECT_EQ(Player().StarCount(), 1);
}

TEST_F(TalentsTest, ALevelsRewardIsGivenOnceOrTwiceForAVideo) {
    SeenVideos::Begin();
    for (const auto& [button, times] : {std::pair("GetBtn", 1), {"DoubleBtn", 2}}) {
        const int32_t oldLevel = Player().CurrLevel();
        Console::Execute("itemexp 10000");
        const int32_t newLevel = Player().CurrLevel();
        // At least two levels have to be gained at once, or the sum below wouldn't show that each
        // level passed is paid for.
        ASSERT_GT(newLevel, oldLevel + 1);
        int32_t diamonds = 0;
        // The old level was paid for before, the new one counts: from 3 to 6 these are the rewards
        // of 4, 5 and 6.
        for (int32_t level = oldLevel + 1; level <= newLevel; ++level) diamonds += DataManager::Instance().otherConfig->GetUserLevelTemplate(level)->Rewarddiamond;

        Open(ViewConst::VIEW_LEVEL);
        // Brings the energy to 7 below the limit: with 35 and a limit of 30 it uses up 12 and
        // leaves 23. The view then fills up those 7, and the video doubles only the diamonds.
        Player().ConsumeEnergyForStage(Player().EnergyCount() - GameConst::ENERGY_LIMIT + 7);
        const Items before = Owned();
        GameController::Instance().ShowPlayerUpgradeView(oldLevel, newLevel, ViewConst::VIEW_LEVEL);
        Play(Format("wait 1.5; PlayerLvUpView/{0}", button));
        EXPECT_EQ(GainedSince(before), (Items{{ItemType::Energy, 7}, {ItemType::Diamond, diamonds * times}})) << button;
        EXPECT_FALSE(IsOpen(ViewConst::VIEW_PLAYERUPGRADE));

        // The same levels are shown a second time. Since the gain is still counted from before the
        // first view, the diamonds must stay at the same total.
        GameController::Instance().ShowPlayerUpgradeView(oldLevel, newLevel, "");
        Play("wait 1.5; PlayerLvUpView/GetBtn");
        EXPECT_EQ(GainedSince(before)[ItemType::Diamond], diamonds * times) << "it isn't given again";
        EXPECT_FALSE(IsOpen(ViewConst::VIEW_PLAYERUPGRADE));
    }
}

}  // namespace
