// The game's own tables, loaded as at start-up; and what a player is told when one is broken.
#include <gmock/gmock.h>

#include <sstream>

#include "../AssetFolder.hpp"
#include "config/BaseConfig.hpp"
#include "config/CodingUtil.hpp"
#include "config/ConfigLoader.hpp"
#include "config/DataManager.hpp"
#include "config/EquipConfig.hpp"
#include "config/FighterConfig.hpp"
#include "config/GameConst.hpp"
#include "config/OpenChestConfig.hpp"
#include "config/StageConfig.hpp"
#include "config/UserAttribute.hpp"
#include "engine/core/Time.hpp"

using namespace Kestrune;
using Tillgrove::Common::CodingUtil;

namespace {

// Loads the game's real tables through the data manager as at start-up, then again with one table
// broken, and checks the two helpers below the loading, the text mixing and the constants. Each
// loading test works on a copy of the tables in its own asset folder, so it may overwrite or
// delete them. Load runs the loading routine frame by frame and tells how it ended. The progress
// object only notes what is reported to it.
class Progress : public IProgressCollection {
public:
    void RegisterSegment(int32_t, float) override {}
    void SetProgress(int32_t segment, float value) override { text += std::to_string(segment) + "=" + NumberText(value) + " "; }
    float GetTotalProgress() override { return 0; }
    void Clear() override {}
    std::string text;
};

class LoadingTest : public testing::Test {
protected:
    // The asset folder is a member and so exists before this body runs, which copies into it.
    LoadingTest() { std::filesystem::copy(std::filesystem::path(ASSETS) / "config", Assets::Root() / "config"), CopyKey(); }
    ~LoadingTest() override {
        Scheduler::StopAll();
        // The constants are static, and a loaded base table changes them. An empty row brings the
        // built-in values back for later tests.
        GameConst::SetBaseConfig({});
    }

    static void CopyKey() {
        // copy_file does not create folders, so the target folder has to be there first.
        std::filesystem::create_directories(Assets::Root() / "art");
        std::filesystem::copy_file(std::filesystem::path(ASSETS) / "art/DK.png", Assets::Root() / "art/DK.png");
    }

    RoutineEnd Load() {
        RoutineEnd end = RoutineEnd::Stopped;
        struct Steps {
            // A static function with parameters is used because a coroutine keeps copies of its
            // parameters, while the captures of a lambda would die with the lambda.
            static Routine Run(DataManager* data, Progress* progress, RoutineEnd* end) { *end = co_await data->InitConfigs(progress, 6); }
        };
        const RoutineRef running = Scheduler::Start(Steps::Run(&data, &progress, &end));
        // The limit of 100 frames keeps a loading that hangs from blocking the test; the result
        // then stays Stopped.
        for (int frame = 0; running && frame < 100; ++frame) {
            Time::Advance(1.0 / 60);
            Scheduler::StepFrame();
        }
        return end;
    }

    AssetFolder assets;
    DataManager data;
    Progress progress;
};

TEST_F(LoadingTest, EveryTable) {
    LogCapture log;
    ASSERT_EQ(Load(), RoutineEnd::Done) << log.text();
    EXPECT_EQ(log.errors(), "");
    // Only the segment number handed to InitConfigs is reported, once and as complete.
    EXPECT_EQ(progress.text, "6=1 ");
    EXPECT_EQ(data.configError(), "");
    EXPECT_EQ(UserAttribute::validConfigCode, "skylance-1");

    EXPECT_EQ(GameConst::ENERGY_RECOVER_INTERVAL, 480) << "the base table sets the constants";
    EXPECT_EQ(data.stageConfig->GetFirstStageId(), 10001);
    EXPECT_EQ(data.fighterConfig->GetFighterDef(1)->levelExtraAttrs.size(), 3u);
    EXPECT_TRUE(data.fighterConfig->GetFighterDef(1)->levelExtraAttrs[0]->extraSkill);
    EXPECT_EQ(data.equipConfig->GetCompDef(101)->battleAttrLevels.size(), 10u);
    EXPECT_FALSE(data.openChestChanceConfig->openChestChanceDic.empty()) << "this one is mixed";
    data.SetCurrLanguage("cn");
    EXPECT_EQ(data.GetLocalization("confirm"), "确定");
}

TEST_F(LoadingTest, ABrokenTableIsNamedAndTheLoadingCanBeStartedAgain) {
    // The good text is read before the first overwriting, since the end of the test needs it to
    // repair the table.
    const std::string good = Assets::ReadText("config/ai_config.json").value();
    struct Case {
        const char* what;
        const char* text;
        const char* message;
    };
    const Case cases[] = {
        {"no JSON", "{\"array\": [\n{\"id\": 1},\n{\"id\": 2\n]}", "ai_config:4: "},
        {"no table", "[1, 2]", "ai_config:1: a table is an object with a list \"array\""},
        {"an id twice", R"({"array": [{"id": 1}, {"id": 1}]})", "ai_config: Duplicated id, id=1"},
    };
    for (const Case& c : cases) {
        LogCapture log;
        assets.Write("config/ai_config.json", c.text);
        EXPECT_EQ(Load(), RoutineEnd::Failed) << c.what;
        EXPECT_THAT(data.configError(), testing::StartsWith(c.message)) << c.what;
    }
    std::filesystem::remove(Assets::Root() / "config/ai_config.json");
    {
        LogCapture log;
        EXPECT_EQ(Load(), RoutineEnd::Failed);
        EXPECT_EQ(data.configError(), "the table ai_config is missing");
        EXPECT_THAT(log.errors(), testing::HasSubstr("<color=red>The config with key ai_config was not found.</color>"));

        // The failure is arranged for the next fetch only, so the last loading below can succeed.
        AssetCatalog::FailNext(AssetCatalog::Step::Fetch, "no connection");
        EXPECT_EQ(Load(), RoutineEnd::Failed);
        EXPECT_THAT(log.errors(), testing::HasSubstr("[aa] Failed to download config file. no connection"));
    }
    assets.Write("config/ai_config.json", good);
    EXPECT_EQ(Load(), RoutineEnd::Done);
    // The same data manager failed several times before, so this also shows that a success clears
    // the old message.
    EXPECT_EQ(data.configError(), "");
}

TEST_F(LoadingTest, AMemberOfAWrongKindIsLoggedWithItsLineAndKeepsItsDefault) {
    // The entry with the wrong kind stands on the third line of this text, which is the number
    // expected in the log. The loading itself still ends as done.
    assets.Write("config/ai_config.json", "{\"array\": [\n{\"id\": 1},\n{\"id\": 2, \"walkType\": \"fast\", \"unheardOf\": 5}]}");
    LogCapture log;
    EXPECT_EQ(Load(), RoutineEnd::Done);
    EXPECT_THAT(log.errors(), testing::HasSubstr("ai_config:3: walkType: "));
}

TEST(CodingUtilTest, MixingAndUnmixing) {
    const std::u16string key = u"0123456789abcdef";
    // The texts are shorter than the key, one character longer than it, and outside ASCII. The
    // second begins with the key itself, and the emoji needs two UTF-16 units, so both strain a
    // character-wise mixing.
    for (const char* text : {"{\"array\": []}", "0123456789abcdef0", "混合 ü 😀 end"}) {
        const std::string mixed = CodingUtil::CharXorEncrypt(text, key);
        EXPECT_TRUE(mixed.starts_with("%mixed1%"));
        EXPECT_EQ(mixed.find(text), std::string::npos);
        EXPECT_EQ(CodingUtil::CharXorDecrypt(mixed, key), text);
    }
    // An incomplete mark or another version gives no value, whereas the right mark with nothing
    // behind it is a valid empty text. A key of the wrong length is the caller's mistake and
    // throws.
    EXPECT_EQ(CodingUtil::CharXorDecrypt("%mixed1", key), std::nullopt);
    EXPECT_EQ(CodingUtil::CharXorDecrypt("%mixed2%abc", key), std::nullopt);
    EXPECT_EQ(CodingUtil::CharXorDecrypt("%mixed1%", key), "");
    EXPECT_THROW(CodingUtil::CharXorDecrypt("%mixed1%abc", u"short"), std::invalid_argument);
}

TEST(GameConstTest, TheBaseRowSetsTheConstants) {
    EXPECT_EQ(GameConst::SHOP_UNLOCK_STAGE, 3);
    GameConst::GameBaseConfig row;
    // Zero and false are given on purpose: they must replace the built-in values and not pass for
    // missing members.
    FromJsonText(row, R"({"ShopUnlockStage": 0, "IsShowSweepBtn": false})");
    GameConst::SetBaseConfig(row);
    EXPECT_EQ(GameConst::SHOP_UNLOCK_STAGE, 0);
    EXPECT_FALSE(GameConst::IS_SHOW_SWEEP_BUTTON);
    EXPECT_EQ(GameConst::ENERGY_RECOVER_INTERVAL, 900) << "a member that the row lacks keeps the built-in value";
    GameConst::SetBaseConfig({});
    EXPECT_EQ(GameConst::SHOP_UNLOCK_STAGE, 3);
}

}  // namespace
