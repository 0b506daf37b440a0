// Gems: slots, groups, merging, marks, and a stored record that contradicts itself.
#include "LocalPlayerTest.hpp"

namespace {

// Puts gems into slots and groups and checks that three views of them agree: the gems' own slotId,
// the slots of the groups, and the stored usedGems. Gain makes a gem and gives it to the player,
// which may also set red dots; Group reads the state that results. Group counts from 0, while
// slots and groups have ids from 1, so slot 1 is gemSlotEntities[0] of Group(0).
class GemModelTest : public LocalPlayerTest {
protected:
    GemModelTest() { gems = &Begin().GetGemModel(); }

    std::shared_ptr<GemData::GemEntity> Gain(int32_t type, int32_t level) {
        auto gem = gems->GenerateGemEntity(type, level);
        gems->AquireGems({gem});
        return gem;
    }
    const GemData::GemGroupEntity& Group(size_t index) const {
        std::vector<const GemData::GemGroupEntity*> groups;
        gems->GetGemGroupEntities(groups);
        return *groups.at(index);
    }

    GemModel* gems;
};

TEST_F(GemModelTest, AGroupRewardsTheSumOfItsLevels) {
    for (const auto& [first, second, lines, power] : {std::tuple{1, 0, 0, 0}, {2, 0, 1, 10}, {1, 2, 1, 10}, {2, 2, 2, 30}, {3, 3, 2, 30}}) {
        SCOPED_TRACE(testing::Message() << first << " " << second);
        // Level 0 stands for an empty slot. Sums of 2 and 3 open the first line, 4 and 6 both
        // lines.
        if (first) gems->UseGemEntity(1, Gain(1, first));
        if (second) gems->UseGemEntity(2, Gain(1, second));
        EXPECT_EQ(Group(0).GetActiveRewardAttrCount(), lines);
        EXPECT_EQ(gems->GetAllGroupExtraCombatPower(), power);
        gems->UnUseGemEntity(1);
        gems->UnUseGemEntity(2);
    }
}

TEST_F(GemModelTest, ASlotHoldsOneGemAndAGemHasOneSlot) {
    const auto a = Gain(1, 1), b = Gain(1, 2);
    gems->UseGemEntity(1, a);
    gems->UseGemEntity(1, b);
    EXPECT_EQ(a->slotId, 0);
    gems->UseGemEntity(2, b);
    EXPECT_FALSE(Group(0).gemSlotEntities[0].hasGem());
    EXPECT_THAT(player->gemPrstData().usedGems, testing::ElementsAre(GemUsedRecord{b->uniqueId, 2}));

    // Begin destroys the old player and its model, so the pointer has to be fetched again.
    gems = &Begin().GetGemModel();
    EXPECT_EQ(Group(0).gemSlotEntities[1].gemEntity->uniqueId, b->uniqueId) << "after the next start";
}

TEST_F(GemModelTest, MergedGemsLeaveTheirSlotsAndARedDotLeadsToTheNewOne) {
    const GemData::GemEntities three{Gain(1, 2), Gain(1, 2), Gain(1, 2)};
    gems->UseGemEntity(2, three[1]);
    gems->ClearGroupRedDot(1);
    const auto merged = gems->MergeGems(three);
    EXPECT_EQ(merged->ownDef->id, 13);
    EXPECT_THAT(player->gemPrstData().ownedGems, testing::ElementsAre(merged));
    gems->UseGemEntity(2, three[1]);  // it is gone
    EXPECT_TRUE(player->gemPrstData().usedGems.empty());
    EXPECT_EQ(Group(0).GetGroupGemsTotalLevel(), 0);
    EXPECT_TRUE(gems->CheckRedDot(2));

    GemData::GemEntities top{merged, Gain(1, 3), Gain(1, 3)};
    LogCapture log;
    EXPECT_EQ(gems->MergeGems(top), nullptr) << "there is nothing above the top level";
    EXPECT_EQ(player->gemPrstData().ownedGems.size(), 3u);
}

TEST_F(GemModelTest, FindsThreeToMerge) {
    // The three gems of type 1 aren't neighbours in the list; false finds no group among them,
    // true does.
    GemData::GemEntities list{Gain(1, 1), Gain(2, 1), Gain(1, 1), Gain(2, 1), Gain(1, 1)};
    EXPECT_TRUE(gems->GetOneGroupOfCanMergeGems(list, false).empty());
    EXPECT_THAT(gems->GetOneGroupOfCanMergeGems(list, true), testing::Each(testing::Pointee(testing::Field(&GemData::GemEntity::type, 1))));
}

TEST_F(GemModelTest, AMergeTakesSpareGemsFirst) {
    GemData::GemEntities list{Gain(1, 1), Gain(1, 1), Gain(1, 1), Gain(1, 1)};
    // Walks over a copy, so that a search that reorders the list can't disturb the loop.
    for (const auto& gem : GemData::GemEntities(list)) {
        gems->UseGemEntity(1, gem);
        EXPECT_THAT(gems->GetOneGroupOfCanMergeGems(list, true), testing::Not(testing::Contains(gem)));
    }
}

TEST_F(GemModelTest, MarksTheSlotsThatANewGemWouldImprove) {
    gems->UseGemEntity(1, Gain(1, 3));
    gems->ClearGroupRedDot(1);
    Gain(1, 2);
    Gain(1, 3);
    // Slot 1 already holds level 3, which neither new gem exceeds; the empty slot 2 is marked once
    // for both.
    EXPECT_THAT(player->gemPrstData().redDotSlotIds, testing::ElementsAre(2));
    EXPECT_FALSE(gems->CheckRedDot(3));
    gems->ClearGroupRedDot(1);
    EXPECT_FALSE(gems->CheckRedDot());
}

// A gem that is gone, or its kind from the tables, a slot that is gone, two gems in one slot, one gem in two slots.
TEST_F(GemModelTest, AContradictoryRecordLosesNoGem) {
    const auto a = Gain(1, 1), b = Gain(1, 1);
    player->gemPrstData().ownedGems.push_back(std::make_shared<GemData::GemEntity>("unknown", 0, 99, 1));
    // Read in order, the fourth entry is the first that holds: the ones before it lack the gem,
    // its kind or the slot. After it, slot 1 is taken for b, and a already has a slot.
    player->gemPrstData().usedGems = {{"gone", 1}, {"unknown", 1}, {a->uniqueId, 99}, {a->uniqueId, 1}, {b->uniqueId, 1}, {a->uniqueId, 2}};
    // A leftover slotId would make b look used; it has to be cleared, or b would be missing from
    // the unused gems.
    b->slotId = 4;
    gems->InitGemGroupAndGemSlot();
    EXPECT_EQ(Group(0).gemSlotEntities[0].gemEntity, a);
    EXPECT_THAT(player->gemPrstData().usedGems, testing::ElementsAre(GemUsedRecord{a->uniqueId, 1}));
    GemData::GemEntities unused;
    gems->GetOwnedGems(unused, false);
    EXPECT_THAT(unused, testing::UnorderedElementsAre(b, player->GetOwnedGem("unknown")));
}

}  // namespace
