// The game's own tables, loaded as at start-up; and what a player is told when one is broken.
#include <gmock/gmock.h>

#include <fstream>
#include <set>
#include <sstream>

#include "AssetFolder.hpp"
#include "config/ConfigLoader.hpp"
#include "config/DataManager.hpp"
#include "config/GameConst.hpp"
#include "config/GamePreset.hpp"
#include "config/language/CodingUtil.hpp"
#include "config/tables/ActivityConfig.hpp"
#include "config/tables/BaseConfig.hpp"
#include "config/tables/BattleConfig.hpp"
#include "config/tables/BattleStarShopConfig.hpp"
#include "config/tables/BattleUnitConfig.hpp"
#include "config/tables/DailyGiftConfig.hpp"
#include "config/tables/DailyMissionConfig.hpp"
#include "config/tables/EquipConfig.hpp"
#include "config/tables/FighterConfig.hpp"
#include "config/tables/GemConfig.hpp"
#include "config/tables/OpenChestConfig.hpp"
#include "config/tables/OtherConfig.hpp"
#include "config/tables/SevenDaysLoginConfig.hpp"
#include "config/tables/StageConfig.hpp"
#include "config/tables/StoreConfig.hpp"
#include "config/tables/TalentConfig.hpp"
#include "config/tables/UserAttribute.hpp"
#include "engine/assets/AssetCatalog.hpp"
#include "engine/core/Time.hpp"
#include "engine/platform/Settings.hpp"

using namespace Kestrune;
using Tillgrove::Common::CodingUtil;

namespace {

// Writes down the SetProgress calls in their order, as "segment=value " pieces, so that a test can
// compare the whole course of a loading with one string. The other calls leave no trace.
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
    // The tests overwrite and delete files below Assets::Root(), so the tables they need are taken
    // into the folder anew for each test.
    LoadingTest() {
        assets.Take("config");
        assets.Take("art/DK.png");
    }
    ~LoadingTest() override {
        // Routines hold pointers to data and progress, so they are stopped before these members
        // are destroyed.
        Scheduler::StopAll();
        // A loaded base table changes constants that the whole program shares; an empty row brings
        // back the built-in values for later tests.
        GameConst::SetBaseConfig({});
    }

    // Runs one whole loading by stepping frames by hand and returns how it ended. The result stays
    // Stopped if the routine never gets to write its end, so a loading that hangs is told apart
    // from one that failed. It can be called several times in a test and then loads into the same
    // data.
    RoutineEnd Load() {
        RoutineEnd end = RoutineEnd::Stopped;
        // A coroutine copies its parameters into its own frame, whereas the captures of a lambda
        // live only as long as the lambda. That is why a static function with pointers as
        // parameters is used.
        struct Steps {
            static Routine Run(DataManager* data, Progress* progress, RoutineEnd* end) { *end = co_await data->InitConfigs(progress, 6); }
        };
        const RoutineRef running = Scheduler::Start(Steps::Run(&data, &progress, &end));
        // The limit of 100 frames turns a loading that never ends into a failed expectation
        // instead of a test that hangs.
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

// The rows that a table's text has.
size_t RowsOf(const std::string& table) {
    const std::string text = Assets::ReadText("config/" + table + ".json").value_or("");
    // CharXorDecrypt gives nullopt for a text without the mark, and then the text is parsed as it
    // stands, so mixed and plain tables are both counted. The table must have a list "array",
    // since the result of Find is used unchecked.
    return ParseJson(CodingUtil::CharXorDecrypt(text, GameConst::GetDK()).value_or(text)).Find("array")->items.size();
}

TEST_F(LoadingTest, EveryTable) {
    LogCapture log;
    ASSERT_EQ(Load(), RoutineEnd::Done) << log.text();
    EXPECT_EQ(log.errors(), "");
    // Segment 6 is the one that Load passes in. The text is compared as a whole, so a second
    // report or another segment would fail here.
    EXPECT_EQ(progress.text, "6=1 ");
    EXPECT_EQ(data.configError(), "");
    EXPECT_EQ(UserAttribute::validConfigCode, "skylance-1");

    // The tie holds references, so these names stand for the loaded tables themselves and nothing
    // is copied.
    const auto& [stages, battle, units] = std::tie(*data.stageConfig, *data.battleConfig, *data.unitConfig);
    // Pairs the file name of a table with the number of entries that reached memory. A new table
    // needs a line here to be covered. The rows of stage_config are spread over two maps, so their
    // sizes are added.
    const std::pair<const char*, size_t> arrived[] = {
        {"sound_config", data.otherConfig->soundDic.size()},
        {"user_level_config", data.otherConfig->userLevelDic.size()},
        {"item_def", data.baseConfig->itemDic.size()},
        {"item_drop_def", data.baseConfig->itemDropDic.size()},
        {"item_drop_group", data.baseConfig->itemDropGroupDic.size()},
        {"firebase_custom_event", data.baseConfig->firebaseCustomEventDic.size()},
        {"obj_preview", data.baseConfig->objPreviewDic.size()},
        {"fighter_def", data.fighterConfig->defDic.size()},
        {"fighter_extra_skill", data.fighterConfig->extraSkillDic.size()},
        {"talent_skill_config", data.talentConfig->talentSkillDic.size()},
        {"talent_def_config", data.talentConfig->talentDefDic.size()},
        {"equip_comp_def", data.equipConfig->compDefDic.size()},
        {"equip_place_def", data.equipConfig->placeDefDic.size()},
        {"gem_def", data.gemConfig->gemDefDic.size()},
        {"gem_group_def", data.gemConfig->gemGoupDefDic.size()},
        {"battle_skill_def", battle.skillDefDic.size()},
        {"battle_skill_pool", battle.skillPoolDic.size()},
        {"assist_skill_config", battle.assistConfigDic.size()},
        {"ultimate_skill_def", battle.ultimateSkillDic.size()},
        {"battle_equip_pool", battle.equipPoolDic.size()},
        {"battle_equipupd_pool", battle.equipUpdPoolDic.size()},
        {"battle_skill_pool_config", battle.skillPoolDic2.size()},
        {"entity_property", units.entityPropertyDic.size()},
        {"emitter_buff", units.shooterBuffItemDic.size()},
        {"stage_config", stages.stageDic.size() + stages.dailyStageDic.size()},
        {"infinite_stage_config", stages.infiniteStageDic.size()},
        {"batch_group_config", stages.batchGroups.size()},
        {"batch_factory_config", stages.batchDic.size()},
        {"batch_trigger_land_config", stages.landBatchTriggers.size()},
        {"batch_land_factory_config", stages.landBatchDic.size()},
        {"ai_config", stages.battleAIDic.size()},
        {"stage_level_config", stages.stageLevels.size()},
        {"stage_rewards", stages.stageRewardDic.size()},
        {"infinite_rewards", stages.infiniteRewardDic.size()},
        {"open_chest_chance", data.openChestChanceConfig->openChestChanceDic.size()},
        {"open_chest_config", data.openChestConfig->openChestDic.size()},
        {"store", data.storeConfig->storeItemDic.size()},
        {"purchase", data.purchaseConfig->purchaseItemDic.size()},
        {"daily_gift_config", data.dailyGiftConfig->dailyGiftDic.size()},
        {"activity_config", data.activityConfig->activityDefDic.size()},
        {"seven_days_login_config", data.sevenDaysLoginConfig->sevenDaysDefDic.size()},
        {"battle_store", data.battleStarShopConfig->BattleStarShopDefDic.size()},
        {"daily_mission_def", data.dailyMissionConfig->dailyMissionDic.size()},
        {"daily_mission_reward", data.dailyMissionConfig->dailyRewardDic.size()},
    };
    for (const auto& [table, count] : arrived) {
        // Without this check a table with no rows would pass, as 0 equals 0.
        EXPECT_GT(count, 0u) << table;
        EXPECT_EQ(count, RowsOf(table)) << table;
    }
    EXPECT_EQ(stages.waveDic.size(), RowsOf("stage_wave_config") + RowsOf("stage_wave_c2")) << "two texts, one map";

    // The built-in value is 900, so 480 can only come from the loaded row.
    EXPECT_EQ(GameConst::ENERGY_RECOVER_INTERVAL, 480) << "the base table sets the constants";
    EXPECT_EQ(stages.GetFirstStageId(), 10001);
    EXPECT_EQ(data.fighterConfig->GetFighterDef(1)->levelExtraAttrs.size(), 3u);
    EXPECT_TRUE(data.fighterConfig->GetFighterDef(1)->levelExtraAttrs[0]->extraSkill);
    EXPECT_EQ(data.equipConfig->GetCompDef(101)->battleAttrLevels.size(), 10u);
    // The language is switched after the loading and without a new one, so the texts of both
    // languages must have been kept.
    for (const auto& [language, text] : {std::pair{"en", "OK"}, {"cn", "确定"}}) {
        data.SetCurrLanguage(language);
        EXPECT_EQ(data.GetLocalization("confirm"), text);
    }
}

// Two quick taps on "try again".
TEST_F(LoadingTest, WhoAsksWhileTheTablesAreLoadedGetsTheSameEnd) {
    struct Steps {
        static Routine Run(DataManager* data, RoutineEnd* end) { *end = co_await data->InitConfigs(nullptr, 0); }
    };
    // The first round finds all tables and ends well. At its end ai_config is deleted, so the
    // second round, on the same data, has to fail for both callers.
    for (const RoutineEnd expected : {RoutineEnd::Done, RoutineEnd::Failed}) {
        LogCapture log;
        // Both start as Stopped, which neither round expects, so a caller that is never answered
        // can't pass.
        RoutineEnd ends[] = {RoutineEnd::Stopped, RoutineEnd::Stopped};
        Scheduler::Start(Steps::Run(&data, &ends[0]));
        const StageConfig* stages = data.stageConfig.get();
        // No frame has been stepped since the first start, so the second request comes while the
        // first is still under way. The loop waits for the second one, and the check after it
        // covers both.
        const RoutineRef second = Scheduler::Start(Steps::Run(&data, &ends[1]));
        for (int frame = 0; second && frame < 100; ++frame) {
            Time::Advance(1.0 / 60);
            Scheduler::StepFrame();
        }
        EXPECT_THAT(ends, testing::Each(expected));
        // The stage table has been replaced since the first request, in the failing round too; a
        // pointer into the tables must not be kept across a loading.
        EXPECT_NE(data.stageConfig.get(), stages);
        std::filesystem::remove(Assets::Root() / "config/ai_config.json");
    }
}

TEST_F(LoadingTest, ABrokenTableIsNamedAndTheLoadingCanBeStartedAgain) {
    // Kept so that the table can be put back; later steps need it whole to show that only the file
    // broken at that time causes the error.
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
        // The same DataManager is loaded again after each failure, so a failed loading must leave
        // nothing behind that blocks the next one.
        EXPECT_EQ(Load(), RoutineEnd::Failed) << c.what;
        // Only the beginning is compared, because the first message goes on with the parser's own
        // words.
        EXPECT_THAT(data.configError(), testing::StartsWith(c.message)) << c.what;
    }
    assets.Write("config/ai_config.json", good);
    const std::string texts = Assets::ReadText("config/language.csv").value();
    for (const auto& [broken, message] : {std::pair<std::string, const char*>{"", "language:1: there are no texts"},
                                          {"key,a\nid,en\nname,English\nx,one\ny,\"two\nz,three\n", "language:5: a quote is never closed"}}) {
        LogCapture log;
        assets.Write("config/language.csv", broken);
        EXPECT_EQ(Load(), RoutineEnd::Failed);
        EXPECT_EQ(data.configError(), message);
    }
    assets.Write("config/language.csv", texts);
    std::filesystem::remove(Assets::Root() / "config/ai_config.json");
    {
        LogCapture log;
        EXPECT_EQ(Load(), RoutineEnd::Failed);
        // The same failure has two texts: a short one in configError and one with the key in the
        // log.
        EXPECT_EQ(data.configError(), "the table ai_config is missing");
        EXPECT_THAT(log.errors(), testing::HasSubstr("<color=red>The config with key ai_config was not found.</color>"));

        // The next fetch fails before the missing table can matter, so the log has to name the
        // connection.
        AssetCatalog::FailNext(AssetCatalog::Step::Fetch, "no connection");
        EXPECT_EQ(Load(), RoutineEnd::Failed);
        EXPECT_THAT(log.errors(), testing::HasSubstr("[aa] Failed to download config file. no connection"));
    }
    assets.Write("config/ai_config.json", good);
    EXPECT_EQ(Load(), RoutineEnd::Done);
    // A successful loading also clears the message of the failed ones before it.
    EXPECT_EQ(data.configError(), "");

    std::filesystem::remove(Assets::Root() / "config/stage_wave_c2.json");
    EXPECT_EQ(Load(), RoutineEnd::Done) << "only events and the endless flight need it";
}

// The comparison goes one way: each line of text/language.csv must occur word for word in
// config/language.csv, which may hold more. As both are read into sets, the order of the lines
// doesn't matter. Whoever changes a shared text has to change it in both files.
TEST_F(LoadingTest, TheFirstScreensHaveTheSameTexts) {
    const auto lines = [](const char* file) {
        std::set<std::string> all;
        std::ifstream texts(std::filesystem::path(ASSETS) / file);
        for (std::string line; std::getline(texts, line);) all.insert(line);
        return all;
    };
    const std::set<std::string> all = lines("config/language.csv");
    for (const std::string& line : lines("text/language.csv")) EXPECT_TRUE(all.contains(line)) << line;
}

TEST_F(LoadingTest, AMemberOfAWrongKindIsLoggedWithItsLineAndKeepsItsDefault) {
    assets.Write("config/ai_config.json", "{\"array\": [\n{\"id\": 1},\n{\"id\": 2, \"walkType\": \"fast\", \"unheardOf\": 5},\n7, 8]}");
    LogCapture log;
    EXPECT_EQ(Load(), RoutineEnd::Done);
    EXPECT_THAT(log.errors(), testing::HasSubstr("ai_config:3: walkType: "));
    EXPECT_THAT(log.errors(), testing::HasSubstr("ai_config:4: array: expected a row, found 7"));
    // Row 2 stays in spite of its bad member, while 7 and 8 are left out, which makes two rows.
    // Such mistakes are logged but don't fail the loading.
    EXPECT_EQ(data.stageConfig->battleAIDic.size(), 2u);
}

TEST_F(LoadingTest, ATextThatCantBeReadIsNoSuccess) {
    assets.Write("notes/first.txt", "");
    assets.Write("notes/second.txt", "");
    // Called while the texts are being loaded, this deletes the second file after the folder has
    // been listed but before that file is read. That gives a file which is known and yet can't be
    // read.
    const auto removeOther = [](std::string_view, const std::string&) { std::filesystem::remove(Assets::Root() / "notes/second.txt"); };
    const std::shared_ptr<AssetCatalog::Result> loaded = AssetCatalog::LoadTexts("notes", removeOther);
    Time::Advance(1.0 / 60);
    Scheduler::StepFrame();
    // done only says that the work is over; succeeded has to be asked separately, since one
    // unreadable text is enough to make it false.
    EXPECT_TRUE(loaded->done);
    EXPECT_FALSE(loaded->succeeded);
    EXPECT_EQ(loaded->error, "second can't be read; ");
}

TEST(CodingUtilTest, MixingAndUnmixing) {
    const std::u16string key = u"0123456789abcdef";
    // The second text has 17 characters against a key of 16, so the key has to start over, and its
    // beginning equals the key. The third has characters outside ASCII, one of which takes two
    // UTF-16 units.
    for (const char* text : {"{\"array\": []}", "0123456789abcdef0", "混合 ü 😀 end"}) {
        const std::string mixed = CodingUtil::CharXorEncrypt(text, key);
        EXPECT_TRUE(mixed.starts_with("%mixed1%"));
        EXPECT_EQ(mixed.find(text), std::string::npos);
        EXPECT_EQ(CodingUtil::CharXorDecrypt(mixed, key), text);
    }
    // An incomplete mark or another number in it means "not mixed" and gives nullopt. The full
    // mark with nothing behind it is a mixed empty text and gives "". Callers such as RowsOf rely
    // on this difference.
    EXPECT_EQ(CodingUtil::CharXorDecrypt("%mixed1", key), std::nullopt);
    EXPECT_EQ(CodingUtil::CharXorDecrypt("%mixed2%abc", key), std::nullopt);
    EXPECT_EQ(CodingUtil::CharXorDecrypt("%mixed1%", key), "");
    // A key of the wrong length is a mistake of the caller and throws, so that it isn't confused
    // with a text that isn't mixed.
    EXPECT_THROW(CodingUtil::CharXorDecrypt("%mixed1%abc", u"short"), std::invalid_argument);
}

TEST(GamePresetTest, TheOperatorsToolIsReachedSafely) {
    // An empty address gives an empty URL, one without a scheme gets https, and a scheme that is
    // written out is kept, also when it is http.
    for (const auto& [address, url] : {std::pair{"", ""},
                                       {"tool.example:9090", "https://tool.example:9090/tolkGM2021/brenvale/id_bind"},
                                       {"http://localhost:9090", "http://localhost:9090/tolkGM2021/brenvale/id_bind"}}) {
        // The doubled braces are how Format writes a single brace; only {0} is replaced.
        Settings::Override(Format(R"({{ "operatorTool": {{ "address": "{0}" }} }})", address));
        EXPECT_EQ(GamePreset::idBindUrl(), url);
    }
    // Takes back the override, which would otherwise stay in force for later tests.
    Settings::Reload();
}

TEST(GameConstTest, TheBaseRowSetsTheConstants) {
    EXPECT_EQ(GameConst::SHOP_UNLOCK_STAGE, 3);
    GameConst::GameBaseConfig row;
    // Both values equal what an empty member would hold. They must still be taken over, because 0
    // and false are settings here and not signs of a missing member.
    FromJsonText(row, R"({"ShopUnlockStage": 0, "IsShowSweepBtn": false})");
    GameConst::SetBaseConfig(row);
    EXPECT_EQ(GameConst::SHOP_UNLOCK_STAGE, 0);
    EXPECT_FALSE(GameConst::IS_SHOW_SWEEP_BUTTON);
    EXPECT_EQ(GameConst::ENERGY_RECOVER_INTERVAL, 900) << "a member that the row lacks keeps the built-in value";
    GameConst::SetBaseConfig({});
    EXPECT_EQ(GameConst::SHOP_UNLOCK_STAGE, 3);
}

}  // namespace
