// The ways through the gem screens, with the player's record before and after.
#include "app/SampleGame.hpp"
#include "playerdata/growth/GemModel.hpp"

using namespace Kestrune;

namespace {

// Plays the gem screens with scripted taps and compares the player's record and the shown texts
// before and after. Setting a gem must raise the total power and taking it out must bring the old
// total back, and a merge must turn three gems into one. The destructor adds two checks to each
// test: nothing was logged as an error, and the belongings read after a restart equal those the
// game holds.
class GemScreensTest : public SampleGame<> {
protected:
    ~GemScreensTest() override {
        EXPECT_EQ(log.errors(), "");
        EXPECT_EQ(BelongingsAfterRestart(), Belongings()) << "it is stored as it shows";
    }

    static size_t OwnedCount() {
        GemData::GemEntities gems;
        Player().GetOwnedGems(gems, true);
        return gems.size();
    }
    // The groups are fetched anew on each call, so the answer follows what the last taps did. The
    // vector is local but holds only pointers, so the reference outlives it. There must be a group
    // with a slot, since neither index is checked.
    static const GemData::GemSlotEntity& FirstSlot() {
        std::vector<const GemData::GemGroupEntity*> groups;
        Player().GetGemGroupEntities(groups);
        return groups[0]->gemSlotEntities[0];
    }

    LogCapture log;
};

TEST_F(GemScreensTest, AGemIsSetAndTakenOut) {
    Open(ViewConst::VIEW_EQUIP_COMP);
    ASSERT_TRUE(Player().GetGemModel().CheckRedDot(FirstSlot().slotId)) << "there are new gems";
    Play("EquipCompView/GemViewBtn; wait 1");
    // Kept as text, since taking the gem out again must bring back exactly this.
    const std::string nothing = Read("GemMainView", "TotalPowerText");
    Play("GemGroupContent/1/CellBtn");
    EXPECT_FALSE(Player().GetGemModel().CheckRedDot(FirstSlot().slotId)) << "the player has seen them";
    Play("GemGridView/SlotBtn; GemDetailView/EmbedBtn");
    ASSERT_TRUE(FirstSlot().hasGem());
    // Holds on to the gem itself, so that it can still be asked once the slot has been emptied.
    const auto gem = FirstSlot().gemEntity;
    Play("GemGroupView/BackBtn; wait 1");
    EXPECT_GT(std::stoi(Read("GemMainView", "TotalPowerText")), std::stoi(nothing));
    // Opened from the filled slot, the button that set the gem takes it out.
    Play("GemGroupContent/1/GemSlots/1; GemSlots/1/SlotBtn; GemDetailView/EmbedBtn; GemGroupView/BackBtn; wait 1");
    EXPECT_FALSE(gem->IsUsed());
    EXPECT_EQ(Read("GemMainView", "TotalPowerText"), nothing);
    Play("GemMainView/BackBtn");
    EXPECT_TRUE(IsOpen(ViewConst::VIEW_EQUIP_COMP));
}

TEST_F(GemScreensTest, ThreeGemsBecomeABetterOne) {
    Open(ViewConst::VIEW_GEM_MERGE_VIEW);
    const size_t count = OwnedCount();
    // The quick button puts three in and the tap on the first gem takes one back, so the merge is
    // tried with two.
    Play("GemMergeView/QuickPutinBtn; GemGridView/SlotBtn#1; GemMergeView/MergeBtn");
    EXPECT_EQ(OwnedCount(), count) << "two aren't enough";
    Play("GemMergeView/QuickPutinBtn; GemMergeView/MergeBtn; wait CloseTipsText");
    // Three go and one comes: of 10 gems 8 are left.
    EXPECT_EQ(OwnedCount(), count - 2);
    Tap("GemMergeDonePanel/Place/Scale/GemSlot");  // anywhere
    EXPECT_FALSE(Screen(ViewConst::VIEW_GEM_MERGE_VIEW).transform().FindDescendant("ComposePanel")->object().activeSelf());

    // Repeats the order of the screen's list to find where the topazes begin. Buttons count from 1
    // and the index from 0, so a first topaz at index 4 means tapping #5, #6 and #7. Three of them
    // must lie side by side.
    GemData::GemEntities shown;
    Player().GetGemModel().GetMergeAvaliableGems(shown);
    GemModel::SortGemEntities(shown);
    const auto topaz = std::find_if(shown.begin(), shown.end(), [](const auto& gem) { return gem->type == 2; }) - shown.begin();
    for (int i = 1; i <= 3; ++i) Play("GemGridView/SlotBtn#" + std::to_string(topaz + i));
    Play("GemMergeView/MergeBtn; wait CloseTipsText");
    EXPECT_EQ(Read(ViewConst::VIEW_GEM_MERGE_VIEW, "GemNameText"), "Topaz");
    UIFrame::Main()->CloseAllWindows();  // as a late record of the player does
    Open(ViewConst::VIEW_GEM_MERGE_VIEW);
    EXPECT_TRUE(TapScript::TouchPoint("GemMergeView/BackBtn")) << "the old result doesn't show again";
}

}  // namespace
