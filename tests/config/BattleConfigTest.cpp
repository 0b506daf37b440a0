// The battle tables' look-ups and card filters.
#include <gmock/gmock.h>

#include <stdexcept>

#include "config/tables/BattleConfig.hpp"
#include "config/tables/BattleUnitConfig.hpp"

using namespace Kestrune;

namespace {

class BattleConfigTest : public testing::Test {
protected:
    BattleConfigTest() {
        config.SkillConfFromJson(
            R"({"array": [
                {"id": 1, "kindId": 10, "canUseEquipIds": [], "canUseFighterIds": [-1]},
                {"id": 2, "kindId": 20, "canUseEquipIds": [-1], "cmptIds": [5]},
                {"id": 3, "kindId": 30, "canUseEquipIds": [100, 101]},
                {"id": 4, "kindId": 40, "canUseFighterIds": [7]},
                {"id": 6, "kindId": 20, "setId": 3}]})",
            R"({"array": [{"id": 1, "cardConf": [
                {"group": 1, "kindId": 10}, {"group": 1, "kindId": 10}, {"group": 2, "kindId": 20}, {"group": 2, "kindId": 30}, {"group": 2, "kindId": 40}, {"group": 2, "kindId": 99}],
                "waveRestraints": [{"level": 4, "kindIds": [10, 20, 30, 99]}]}]})",
            R"({"array": [{"id": 1, "kindId": 10, "costItems": [{"itemType": 4, "itemCount": 5}]}, {"id": 2, "kindId": 10, "costItems": [{"itemType": 4, "itemCount": 9}]}]})",
            R"({"array": [{"id": 1, "type": 2, "config": {"petRes": "wasp"}}, {"id": 2, "type": 3, "config": {}}, {"id": 3, "type": 4, "config": {"transformCd": 5}}]})");
    }

    std::vector<int32_t> Kinds(const BattleConfig::ConfItems& cards) const {
        std::vector<int32_t> kinds;
        for (const BattleSkillData::ConfItem& card : cards) kinds.push_back(card.kindId);
        return kinds;
    }

    BattleConfig config;
};

TEST_F(BattleConfigTest, CardsThatSuitFighterAndEquipment) {
    struct Case {
        const char* what;
        std::vector<int32_t> equipment;
        int32_t group, fighter;
        std::vector<int32_t> kinds;
    };
    const Case cases[] = {
        {"nothing in place", {}, -1, 1, {10, 20}},
        {"the right gun", {101}, -1, 1, {10, 20, 30}},
        {"the right fighter", {}, -1, 7, {10, 20, 40}},
        {"one group only", {101}, 2, 7, {20, 30, 40}},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        BattleConfig::ConfItems cards;
        config.GetSkillConfItems(config.GetSkillPool(1)->cardConf, c.equipment, c.group, c.fighter, cards);
        EXPECT_EQ(Kinds(cards), c.kinds);
    }
    BattleConfig::ConfItems ofGroup;
    config.GetSkillConfItems(1, 2, ofGroup);
    EXPECT_THAT(Kinds(ofGroup), testing::ElementsAre(20, 30, 40)) << "no test of fighter and equipment, but the kind must exist";
    EXPECT_THROW(config.GetSkillPool(2), std::out_of_range);

    std::vector<int32_t> restrained;
    config.GetWaveSkillRestraint(1, 4, std::array{101}, restrained);
    EXPECT_THAT(restrained, testing::ElementsAre(20, 30)) << "a card that names no equipment is left out here";
    config.GetWaveSkillRestraint(1, 5, std::array{101}, restrained);
    config.GetWaveSkillRestraint(1, 4, {}, restrained);
    EXPECT_EQ(restrained.size(), 2u);
}

TEST_F(BattleConfigTest, SkillsOfAKind) {
    const auto idsWithSets = [this](std::vector<int32_t> sets) {
        std::vector<const BattleSkillDef*> skills;
        config.GetSkillDefByKind(20, sets, skills);
        std::vector<int32_t> ids;
        for (const BattleSkillDef* skill : skills) ids.push_back(skill->id);
        return ids;
    };
    EXPECT_THAT(idsWithSets({}), testing::ElementsAre(2));
    EXPECT_THAT(idsWithSets({3}), testing::ElementsAre(6));
    EXPECT_EQ(config.ConvertSkillIdFromCmpt(5), 2);
    EXPECT_EQ(config.ConvertSkillIdFromCmpt(2), -1);

    EXPECT_EQ(config.GetSkillCost(10, 1)->front().itemCount, 5);
    EXPECT_EQ(config.GetSkillCost(10, 5)->front().itemCount, 9) << "the last price holds on";
    EXPECT_EQ(config.GetSkillCost(20, 1), nullptr);
}

TEST_F(BattleConfigTest, Assistants) {
    const PetConfig* pet = config.GetAssistSkillConfig<PetConfig>(1);
    ASSERT_TRUE(pet);
    EXPECT_EQ(pet->petRes, "wasp");
    EXPECT_EQ(pet->lockDist, 2);
    EXPECT_EQ(config.GetAssistSkillConfig<AssistSkillConfig>(1)->type(), BattleAssistSkillType::Pet);
    EXPECT_EQ(config.GetAssistSkillConfig<SatelliteConfig>(1), nullptr);
    EXPECT_EQ(config.GetAssistSkillConfig<AssistSkillConfig>(2), nullptr) << "a shield has no configuration";
    EXPECT_EQ(config.GetAssistSkillConfig<BansheeSkillConfig>(3)->transformCd, 5);
}

TEST_F(BattleConfigTest, ADoubleIdEndsTheReading) {
    EXPECT_THROW(config.UltimateSkillFromJson(R"({"array": [{"id": 1, "duration": 6}, {"id": 1, "duration": 7}]})"), std::invalid_argument);
    EXPECT_EQ(config.GetUltimateSkill(UltimateSkillId::Laser)->duration, 6);

    constexpr const char *none = R"({"array": []})", *twice = R"({"array": [{"id": 1, "type": 2, "config": {}}, {"id": 1, "type": 2, "config": {}}]})";
    const auto read = [&] { config.SkillConfFromJson(none, none, none, {twice, "assist_skill_config"}); };
    EXPECT_THAT(read, testing::ThrowsMessage<std::invalid_argument>("assist_skill_config: Duplicated id, id=1"));
    EXPECT_TRUE(config.assistConfigDic.Contains(1));
}

TEST(BattleUnitConfigTest, AMissingLevelIsLoggedAndReplaced) {
    BattleUnitConfig config;
    config.FromJson(R"({"array": [{"id": 1, "dropWeight": 4}]})", R"({"array": [{"id": 1, "levelValue": 1, "hpMAX": 50}, {"id": 1, "levelValue": 1, "hpMAX": 60}]})",
                    R"({"array": [{"id": 1, "buff": {"atk": 3}}]})");
    EXPECT_EQ(config.GetEntityLevel(1, 1, "Mantis")->hpMAX, 50);
    EXPECT_EQ(config.GetEntityPropertyWeight(1), 4);
    EXPECT_EQ(config.GetShooterBuff(1)->atk, 3);
    EXPECT_EQ(config.GetShooterBuff(2), nullptr);

    LogCapture log;
    EXPECT_EQ(config.GetEntityLevel(1, 2, "Mantis")->hpMAX, 999);
    EXPECT_THAT(log.errors(), testing::HasSubstr("<color=red>Not found entity property level, unit=Mantis propertyId=1 level=2.</color>"));
    EXPECT_EQ(config.GetEntityLevel(2, 2, "Mantis")->atk, 1);
    EXPECT_THAT(log.errors(), testing::HasSubstr("<color=red>Not found entity property id, unit=Mantis propertyId=2.</color>"));
}

}  // namespace
