// The stage tables' look-ups.
#include <gmock/gmock.h>

#include "config/Exceptions.hpp"
#include "config/tables/StageConfig.hpp"

using namespace Kestrune;

namespace {

// Stands in for the tables that a call requires but the test doesn't look at.
constexpr const char* none = R"({"array": []})";

class StageConfigTest : public testing::Test {
protected:
    StageConfigTest() {
        config.StageFromJson(R"({"array": [
            {"id": 10001, "waveId": [1, 2, 3, 4]}, {"id": 10002, "prevID": 10001}, {"id": 10003, "prevID": 10002}, {"id": 50000}, {"id": 90001}, {"id": 99999}]})",
                             R"({"array": [{"id": 80001}]})");
        // Three texts go into one map of waves, and the empty one in the middle must be skipped
        // without an error. Waves 1 and 3 share their surroundings and wave 2 has none.
        const TableText waves[] = {R"({"array": [{"id": 1, "envRes": "storm"}, {"id": 2}]})", "", R"({"array": [{"id": 3, "envRes": "storm"}, {"id": 4, "envRes": "fort",
            "batchTrigger": [{"weightGroup": 1}, {"weightGroup": 1}], "batchTriggerWeight": [{"group": 1, "weight": 5}, {"group": 2, "weight": 5}]}]})"};
        config.StageWaveFromJson(waves);
    }
    StageConfig config;
};

TEST_F(StageConfigTest, StagesByNumberAndOrder) {
    EXPECT_EQ(config.stageDic.size(), 3u) << "50000 is no stage";
    EXPECT_TRUE(config.dailyStageDic.Contains(99999));
    // 99999 is stored among the daily stages, yet IsDailyStage says no, so being in dailyStageDic
    // doesn't answer that question.
    EXPECT_FALSE(StageConfig::IsDailyStage(99999));

    // This index counts from 0, but GetStageIdByIndex counts from 1: stage 10002 is 1 here and 2
    // there. Numbers outside 1 to 3 give -1 there.
    EXPECT_EQ(config.StageTemplateIndexOf(10002), 1);
    EXPECT_EQ(config.StageTemplateIndexOf(90001), 2) << "an unknown one counts as the last";
    EXPECT_EQ(config.GetStageIdByIndex(2), 10002);
    EXPECT_EQ(config.GetStageIdByIndex(0), -1);
    EXPECT_EQ(config.GetStageIdByIndex(4), -1);
    EXPECT_EQ(config.NextStageTemplate(10002)->id, 10003);
    EXPECT_EQ(config.NextStageTemplate(10003), nullptr);
    // Stage 10001 names no predecessor, but it still isn't the one that follows 0.
    EXPECT_EQ(config.NextStageTemplate(0), nullptr);

    EXPECT_EQ(config.GetWaveIndexById(10001, 3), 2);
    EXPECT_EQ(config.GetWaveIndexById(10001, 77), -1);
    // An unknown wave gives -1, but an unknown stage throws. GetStageTemplate also throws for
    // 90001, since it doesn't look among the daily stages.
    EXPECT_THROW(config.GetWaveIndexById(10009, 3), UndefinedException);
    EXPECT_THROW(config.GetStageTemplate(90001), UndefinedException);
}

TEST_F(StageConfigTest, WavesAndTheirSurroundings) {
    // The stage has the waves 1 to 4: "storm" comes twice but is listed once, at its first place,
    // and the wave without surroundings adds nothing.
    EXPECT_THAT(config.ToMapSettings(*config.GetStageTemplate(10001)).envResList, testing::ElementsAre("storm", "fort"));

    std::vector<BatchTriggerWeight> weights;
    std::vector<int32_t> groupsWithoutTrigger;
    // Both triggers of wave 4 belong to group 1, so only the weight of that group is kept, and
    // once. Group 2 has a weight but no trigger and is reported in the second list.
    config.GetWaveTemplate(4)->TrimBatchTriggerWeights(weights, groupsWithoutTrigger);
    ASSERT_EQ(weights.size(), 1u);
    EXPECT_EQ(weights[0].group, 1);
    EXPECT_THAT(groupsWithoutTrigger, testing::ElementsAre(2));
}

TEST_F(StageConfigTest, LevelsAndGroundUnits) {
    config.LvAndRewardFromJson(R"({"array": [{"id": 1004}, {"id": 1005, "hpMAX": 20, "atk": 3}]})", none, none);
    // The row says nothing of a level; its id 1005 makes it level 5.
    EXPECT_EQ(config.GetStageLevelTemplate(5)->level, 5);
    EXPECT_EQ(config.GetStageLevelTemplate(5)->ToAttribute().hpMAX, 20);
    EXPECT_EQ(config.GetStageLevelTemplate(6), nullptr);

    config.BatchFromJson(none, none, R"({"array": [
        {"ownerStage": 1, "mapTile": "Coast", "weightGroup": 1}, {"ownerStage": 1, "mapTile": "Town", "weightGroup": 2}, {"ownerStage": 2, "mapTile": "Coast", "weightGroup": 3}]})",
                         none);
    const BatchTriggerWeight weights[] = {{3, 1}, {2, 1}, {1, 1}};
    // A weight stays only if its group has a row with both the stage and the tile asked for. Group
    // 2 fails by its tile and group 3 by its stage.
    const std::vector<BatchTriggerWeight> trimmed = config.TrimLandBathTriggerWeight(1, "Coast", weights);
    ASSERT_EQ(trimmed.size(), 1u);
    EXPECT_EQ(trimmed[0].group, 1);
}

TEST_F(StageConfigTest, AnIdThatComesTwiceIsNamed) {
    // Turns the exception into its text, so that one line can compare it. Exceptions of another
    // type pass through and fail the test.
    const auto messageOf = [](auto&& read) -> std::string {
        try {
            read();
        } catch (const DuplicatedIdException& error) {
            return error.what();
        }
        return "nothing thrown";
    };
    const char* twice = R"({"array": [{"id": 7}, {"id": 7}]})";
    // The id comes once in each text, so the clash only shows across the two. The second text
    // carries a name, which is put in front of the message.
    const TableText waves[] = {R"({"array": [{"id": 7}]})", TableText(R"({"array": [{"id": 7}]})", "stage_wave_c2")};
    EXPECT_EQ(messageOf([&] { config.StageFromJson(twice, none); }), "Duplicated id, stageId=7");
    EXPECT_EQ(messageOf([&] { config.StageFromJson(none, twice); }), "Duplicated id, stageId=7");
    EXPECT_EQ(messageOf([&] { config.StageWaveFromJson(waves); }), "stage_wave_c2: Duplicated id, waveId=7");
    EXPECT_EQ(messageOf([&] { config.BatchFromJson(twice, none, none, twice); }), "Duplicated id, batchId=7");
    EXPECT_EQ(messageOf([&] { config.LvAndRewardFromJson(none, none, twice); }), "Duplicated id, infiniteRewardsArray=7");
}

}  // namespace
