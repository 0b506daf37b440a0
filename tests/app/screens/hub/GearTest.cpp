// The ways through the gear screens: what a button says is what happens to the player's record, no more and no less.
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "config/GameConst.hpp"
#include "engine/platform/Screen.hpp"
#include "engine/ui/ScrollRect.hpp"
#include "playerdata/growth/EquipExtension.hpp"
#include "stage/controller/StageController.hpp"
#include "ui/list/UIListView.hpp"

using namespace Kestrune;

namespace {

using EquipData::PlaceId;
using Piece = std::shared_ptr<EquipData::CompEntity>;

// Plays the gear list, a piece's detail page and the merge screen, and checks them against the
// player's own entities. A test usually gives itself a piece through the console, opens a screen,
// finds the piece in the scrolling list with Touch and goes on with scripted taps. Prices and
// gains are read from the screen before a tap and compared with the player's counts after it.
// Pieces are shared pointers, so a test sees a level change on the very object it holds. After
// each test the belongings must survive a restart, and no error may have been logged.
constexpr const char* tab = ViewConst::VIEW_EQUIP_COMP;
constexpr const char* detail = ViewConst::VIEW_EQUIP_DETAIL;
constexpr const char* merge = ViewConst::VIEW_EQUIP_COMPOSE;

class GearTest : public SampleGame<> {
protected:
    // Grants the stars and the parts that upgrades use up. The log is cleared afterwards, so that
    // only the test's own errors count.
    GearTest() {
        for (const char* command : {"itemstar 100000", "itemexp 100000", "item 8 500"}) Console::Execute(command);
        log.Clear();
    }
    ~GearTest() override {
        EXPECT_EQ(log.errors(), "");
        EXPECT_EQ(BelongingsAfterRestart(), Belongings()) << "it is stored as it shows";
    }

    // Takes the last of the owned pieces as the new one, so it relies on the player's list being
    // extended at its end. The final 1 in the command is the number of pieces.
    static Piece Give(int32_t id, int32_t level) {
        Console::Execute(Format("giveequipcomp {0} {1} 1", id, level));
        EquipData::CompEntities owned;
        Player().GetOwnedEquipEntities(owned);
        return owned.back();
    }
    static size_t OwnedCount() {
        EquipData::CompEntities owned;
        Player().GetOwnedEquipEntities(owned);
        return owned.size();
    }
    // What a shot takes, without what the fighter adds.
    static int32_t AttackOf(const Piece& piece) {
        // Both variables are filled by the call below, but only the addition is used, as a factor
        // on the piece's own attack. The cast drops the fraction: 15 times 1.5 gives 22.
        float shotsPerSecond = 0, addition = 0;
        Player().GetEquipAttackValue(piece.get(), 0, shotsPerSecond, addition);
        return int32_t(float(EquipExtension::GetAttrLevel(*piece)->pointAtk) * addition);
    }
    static int32_t Stars() { return Player().StarCount(); }
    static int32_t Parts() { return Player().GetItemCount(ItemType(8)); }

    static UIListView& List(const char* screen) { return *Screen(screen).transform().FindDescendant("EquipListView")->Get<UIListView>(); }

    // Scrolls down until the piece can be touched, and touches it.
    static void Touch(const char* screen, const Piece& piece) {
        UIListView& list = List(screen);
        // Some screens scroll the list together with other content in a MainScrollRect; otherwise
        // the list scrolls itself.
        auto* scroll = Screen(screen).transform().FindDescendant("MainScrollRect") ? Screen(screen).transform().FindDescendant("MainScrollRect")->Get<ScrollRect>()
                                                                                   : list.Get<ScrollRect>();
        // Position 1 is the top and 0 the bottom. The limit lies a little below 0, so that
        // rounding in the repeated subtraction doesn't cost the last step.
        for (float y = 1; y > -0.01f; y -= 0.02f) {
            scroll->SetVerticalNormalizedPosition(y);
            // Gives the list time to place its rows for the new position before they are searched.
            PassSeconds(0.05f);
            for (const auto& item : list.InViewItems()) {
                // Compares pointers, not values, so that of several equal pieces the one that was
                // asked for is touched.
                if (item->CustomObjectAs<Piece>() != piece) continue;
                const RectTransform& row = *item->view()->transform().asRect();
                const Vector2 middle(row.PointToWorld(Vector3(row.rect().center(), 0)));
                // A row can be in view and still be covered or cut off at its middle. Only if the
                // topmost graphic there belongs to the row is it tapped; otherwise the scrolling
                // goes on.
                const Graphic* hit = Pointer::Hit(Canvas::CanvasToScreen(middle));
                if (!hit || !hit->transform().IsAtOrBelow(row)) continue;
                TapAt(middle);
                return PassSeconds(0.5f);
            }
        }
        // FAIL leaves this helper but not the test that called it, so later checks may fail as
        // well.
        FAIL() << "nobody can touch the piece";
    }

    LogCapture log;
};

TEST_F(GearTest, APieceIsPutOnAndTakenOff) {
    const Piece piece = Give(141, 3);
    Open(tab);
    const auto hp = [] { return NumbersIn(Read(tab, "HpText")).at(0); };
    const int32_t before = hp();
    Touch(tab, piece);
    const int32_t gives = NumbersIn(Read(detail, "AttrPointValueText")).at(0);
    Play("EquipDetailView/EquipBtn; wait 0.5");
    EXPECT_FALSE(IsOpen(detail));
    EXPECT_EQ(Player().GetUsedEquipEntity(PlaceId::Armor), piece);
    // Reads at least the promised gain, while taking the piece off again below must lead back to
    // exactly the first value.
    EXPECT_GE(hp(), before + gives) << "the fighter may add a share";

    Play("EquipCompView/Armor");
    EXPECT_TRUE(IsOpen(detail));
    EXPECT_EQ(Read(detail, "EquipBtnText"), "Remove");
    Play("EquipDetailView/EquipBtn; wait 0.5");
    EXPECT_EQ(Player().GetUsedEquipEntity(PlaceId::Armor), nullptr);
    EXPECT_EQ(hp(), before);
}

TEST_F(GearTest, ADroneGoesToTheSideThatThePlayerChooses) {
    const Piece piece = Give(131, 1);
    Open(tab);
    Touch(tab, piece);
    // Cancelling the choice of a side must leave the drone unused, and the piece can then be
    // touched again.
    Play("EquipDetailView/EquipBtn; wait 0.5; CancelWaitChoseBtn");
    EXPECT_FALSE(Player().IsUsedEquipEntity(*piece));
    Touch(tab, piece);
    Play("EquipDetailView/EquipBtn; wait 0.5; WaitChosePanel/UavR/ChosePlaceBtn");
    EXPECT_EQ(Player().GetUsedEquipEntity(PlaceId::UAV_R), piece);
    EXPECT_EQ(Player().GetUsedEquipEntity(PlaceId::UAV_L), nullptr);
    // Takes the drone off, so that it doesn't stay in use after the test.
    Player().UnuseEquipEntity(*piece);
}

// The piece goes up to the top of its rating, and back again.
TEST_F(GearTest, AnUpgradeCostsAndBringsWhatItSays) {
    const Piece piece = Give(102, 1);
    const int32_t starsAtFirst = Stars(), partsAtFirst = Parts();
    Open(tab);
    Touch(tab, piece);
    // Nine steps, from level 1 to level 10, where this rating ends.
    for (int32_t level = 1; level < 10; ++level) {
        const auto read = [] {
            std::vector<std::vector<int32_t>> lines;  // each a number and what the next level adds to it
            for (const char* line : {"AttrPointValueText", "PowerInfoText"}) lines.push_back(NumbersIn(Read(detail, line)));
            return lines;
        };
        const std::vector<std::vector<int32_t>> before = read();
        // What must be left after the purchase, worked out while the price still shows. In the
        // material's text the price is the second number.
        const int32_t stars = Stars() - NumbersIn(Read(detail, "UpdUpdConsumeValueText")).at(0), parts = Parts() - NumbersIn(Read(detail, "UpgradeConsumeMatText")).at(1);
        Play("EquipDetailView/UpdBtn");
        EXPECT_EQ(piece->level, level + 1);
        EXPECT_EQ(Stars(), stars);
        EXPECT_EQ(Parts(), parts);
        for (size_t line = 0; line < before.size(); ++line) {
            EXPECT_GT(before[line].at(1), 0) << "at level " << level;
            // The screen cuts fractions off. With 10.6 and a gain of 1.6 it shows 10 and 1, then
            // 12 for 12.2, which is one more than the sum of what was shown.
            EXPECT_THAT(read()[line].at(0) - before[line][0] - before[line][1], testing::AnyOf(0, 1)) << "at level " << level << "; each number leaves its fraction out";
        }
        EXPECT_EQ(read()[0].at(0), AttackOf(piece)) << "at level " << level;
    }
    const int32_t stars = Stars();
    Play("EquipDetailView/UpdBtn");
    EXPECT_EQ(piece->level, 10) << "there is nothing to buy at the top";
    EXPECT_EQ(Stars(), stars);

    // Undoes all nine steps at once: the counts must be those from before the first, so nothing is
    // lost on the way.
    Play("EquipDetailView/DecomposeButton; DecomposeEquipView/OkBtn");
    EXPECT_EQ(piece->level, 1);
    EXPECT_EQ(Stars(), starsAtFirst);
    EXPECT_EQ(Parts(), partsAtFirst);
    EXPECT_TRUE(IsOpen(ViewConst::VIEW_GETREWARD)) << "what came back is shown";
}

TEST_F(GearTest, APieceThatIsCompleteGainsNothing) {
    const Piece piece = Give(102, 50);
    // The test only means something if no step follows this level, so it stops here if one does.
    ASSERT_FALSE(EquipExtension::GetNextStep(*piece));
    Open(tab);
    Touch(tab, piece);
    for (const char* line : {"AttrPointValueText", "PowerInfoText"}) EXPECT_EQ(NumbersIn(Read(detail, line)).at(1), 0) << Read(detail, line);
}

TEST_F(GearTest, WhatIsRefusedCostsNothing) {
    const Piece piece = Give(111, 1);  // the player has no parts for it
    Open(tab);
    Touch(tab, piece);
    const int32_t stars = Stars();
    Play("EquipDetailView/UpdBtn");
    EXPECT_EQ(piece->level, 1);
    EXPECT_EQ(Stars(), stars);
    // The piece mustn't be marked as upgradeable either while its parts are missing.
    EXPECT_FALSE(piece->upgradeable);
}

// The piece in use stays in its place and keeps its level; what was spent on the others comes back.
TEST_F(GearTest, ThreePiecesBecomeABetterOne) {
    // Three equal pieces at different levels, so that it shows whose level the result takes over
    // and whose cost comes back.
    const Piece used = Give(106, 3), second = Give(106, 5), third = Give(106, 1);
    const Piece before = Player().GetUsedEquipEntity(PlaceId::Main);
    Player().UseEquipEntity(*used);
    Open(merge);
    // The order of the touches fills the places, so the piece in use lands in place 1, where its
    // sign is expected.
    for (const Piece& piece : {used, second, third}) Touch(merge, piece);
    for (const auto& [place, isMarked] : {std::pair("1", true), {"2", false}, {"3", false}}) {
        const Transform* chosen = Screen(merge).transform().FindDescendant("UncomposePlaceViews")->Find(place);
        EXPECT_EQ(chosen->Find("UsedSign")->object().activeSelf(), isMarked) << "place " << place;
    }
    const size_t count = OwnedCount();
    const int32_t stars = Stars(), parts = Parts();
    Play("EquipComposeView/ComposeBtn");
    PassSeconds(2);
    // Three pieces go and one comes.
    EXPECT_EQ(OwnedCount(), count - 2);
    const Piece made = Player().GetUsedEquipEntity(PlaceId::Main);
    ASSERT_TRUE(made);
    // The piece in use had level 3. A rating spans ten levels, so the same step in the next one is
    // 3 + 10 = 13.
    EXPECT_EQ(std::pair(made->compId, made->level), std::pair(106, 13));
    EXPECT_EQ(Stars() - stars, NumbersIn(Read(merge, "BackStarText")).at(0));
    EXPECT_EQ(Parts() - parts, NumbersIn(Read(merge, "BackModuleText")).at(0));
    // Without this, a refund of nothing that is also shown as nothing would pass.
    EXPECT_GT(Stars(), stars);
    EXPECT_EQ(NumbersIn(Read(merge, "NewParamText")).at(0), AttackOf(made));
    Play("CloseMergeAnimationPopBtn");
    EXPECT_FALSE(Screen(merge).transform().FindDescendant("MergeAnimationPop")->object().activeSelf());

    Play("EquipComposeView/BackButton");
    EXPECT_TRUE(IsOpen(tab));
    // The merged piece has taken the main place, so the earlier one, if there was any, is put
    // back.
    if (before) Player().UseEquipEntity(*before);
}

TEST_F(GearTest, TheMergeBeginsAnewWheneverItShows) {
    const auto isResultShown = [] { return Screen(merge).transform().FindDescendant("MergeAnimationPop")->object().activeSelf(); };
    for (int i = 0; i < 3; ++i) Give(106, 1);
    Open(merge);
    Play("EquipComposeView/QuickPutinBtn; EquipComposeView/ComposeBtn; wait 0.3");
    EXPECT_TRUE(isResultShown());
    // Opening and closing another window makes the merge screen show again, which must drop the
    // old result and the old choice.
    Play("NavigationBar/EnergyPlusBtn; wait 0.5; BuyEnergyView/CloseBtn; wait 0.5");
    EXPECT_FALSE(isResultShown());
    for (const auto& item : List(merge).DataCollection()) EXPECT_FALSE(item->CustomObjectAs<Piece>()->selected);
}

TEST_F(GearTest, AnUnfoldedPhoneShowsMoreRows) {
    const auto shownRows = [] { return List(tab).InViewItems().size(); };
    const Vector2 before = Engine::Screen::size();
    const auto height = [] { return List(tab).ViewportSize().y; };
    // The safe area begins at 110 and is 1810 high, which together make 1920: a strip of 110 is
    // left out.
    Engine::Screen::Set({1080, 1920}, {0, 110, 1080, 1810});
    Open(tab);
    const size_t few = shownRows();
    // The size changes while the list is open, and no safe area is given any more. The list has to
    // fill the new height without being opened again.
    Engine::Screen::Set({1080, 2400});
    PassSeconds(0.1f);
    const size_t more = shownRows();
    const float reach = height();
    EXPECT_GT(more, few);
    Open(tab);
    EXPECT_EQ(more, shownRows()) << "as many as on a screen that is opened anew";
    EXPECT_EQ(reach, height()) << "down to the edge, also if the notch is gone";
    // The screen's size outlives the test's own objects, so it is put back.
    Engine::Screen::Set(before);
}

TEST_F(GearTest, QuickFillTakesEqualPiecesAndTheBestLast) {
    Open(merge);
    Play("EquipComposeView/QuickPutinBtn");
    std::vector<Piece> chosen;
    for (const auto& item : List(merge).DataCollection()) {
        const Piece piece = item->CustomObjectAs<Piece>();
        // From the first chosen piece on, another one has to be locked exactly if its kind or its
        // rating differs. Entries before the first chosen one are passed over, as there is nothing
        // yet to compare them with.
        if (piece->selected) chosen.push_back(piece);
        else if (!chosen.empty())
            EXPECT_EQ(piece->locked, piece->compId != chosen[0]->compId || EquipExtension::GetRating(*piece) != EquipExtension::GetRating(*chosen[0]));
    }
    ASSERT_EQ(chosen.size(), 3u);
    // A tap on a filled place empties it. With the last piece gone, nothing may stay locked or
    // selected.
    Play("UncomposePlaceViews/1; UncomposePlaceViews/2; UncomposePlaceViews/3");
    for (const auto& item : List(merge).DataCollection()) EXPECT_FALSE(item->CustomObjectAs<Piece>()->locked || item->CustomObjectAs<Piece>()->selected);
}

// The tutorial leads through the player's first piece: the hand points at each step, and nothing costs anything.
TEST_F(GearTest, TheTutorialPutsAPieceOnAndUpgradesItForNothing) {
    Give(120, 1);
    const Piece before = Player().GetUsedEquipEntity(PlaceId::Missile);
    int pointed = 0;
    // Counts how often the hand is told to point. The counter is a local, so the listener is
    // removed before the test ends.
    const ListenerToken token = StageController::Instance()->ShowGuide.AddListener([&pointed](Vector3, Vector3) { ++pointed; });
    // The step is set before the tab opens, because the tab starts the guide as it opens: the hand
    // has pointed once by the time the piece is checked.
    Player().SetGuideId(GameConst::GUIDE_5);
    Open(tab);
    const Piece piece = List(tab).GetItem(0)->CustomObjectAs<Piece>();
    EXPECT_EQ(piece->compId, 120);
    EXPECT_EQ(pointed, 1);
    Touch(tab, piece);
    Play("EquipDetailView/EquipBtn; wait 0.5");
    EXPECT_EQ(Player().GuideId(), GameConst::GUIDE_7);
    EXPECT_EQ(Player().GetUsedEquipEntity(PlaceId::Missile), piece);
    Play("EquipCompView/Missile");
    const int32_t stars = Stars(), level = piece->level;
    // The free upgrade is shown as a price of zero, and only for this step of the guide.
    EXPECT_EQ(Read(detail, "UpdUpdConsumeValueText"), "x0");
    Play("EquipDetailView/UpdBtn");
    EXPECT_EQ(piece->level, level + 1);
    EXPECT_EQ(Stars(), stars);
    EXPECT_EQ(Player().GuideId(), GameConst::GUIDE_9);
    EXPECT_NE(Read(detail, "UpdUpdConsumeValueText"), "x0") << "the next one has its price";
    EXPECT_GE(pointed, 4);
    StageController::Instance()->ShowGuide.RemoveListener(token);
    // The tutorial's piece has replaced whatever was in this place, so the earlier one is put
    // back.
    if (before) Player().UseEquipEntity(*before);
}

TEST_F(GearTest, OnlyOneUpgradeIsForNothingWhicheverPieceThePlayerTakes) {
    // The second piece stands at level 10, the top of its rating, and can't be upgraded before it
    // is merged.
    const Piece piece = Give(102, 1), complete = Give(111, 10);
    Player().SetGuideId(GameConst::GUIDE_7);
    Open(tab);
    Touch(tab, complete);
    Play("EquipDetailView/UpdBtn; EquipDetailView/CloseBtn; wait 0.5");
    // A tap that upgrades nothing mustn't use up the free step.
    EXPECT_EQ(Player().GuideId(), GameConst::GUIDE_7) << "this one has to be merged first";
    Touch(tab, piece);
    // The first upgrade leaves the stars as they were and moves the guide on; the second has to be
    // paid.
    for (const bool isFree : {true, false}) {
        const int32_t stars = Stars(), level = piece->level;
        Play("EquipDetailView/UpdBtn");
        EXPECT_EQ(piece->level, level + 1);
        EXPECT_EQ(Stars() == stars, isFree);
    }
}

TEST_F(GearTest, HundredsOfPiecesScrollAsOneWithAFewRows) {
    Console::Execute("giveequipcomp 102 1 300");
    Open(tab);
    const UIListView& list = List(tab);
    auto* scroll = Screen(tab).transform().FindDescendant("MainScrollRect")->Get<ScrollRect>();
    size_t most = 0;
    for (float y = 1; y > -0.01f; y -= 0.05f) {
        scroll->SetVerticalNormalizedPosition(y);
        PassSeconds(0.05f);
        most = std::max(most, list.InViewItems().size());
    }
    // Rows are made for what is in view and not for each piece, so their number stays small
    // although the list holds more than 300.
    EXPECT_LE(most, 60u);
    EXPECT_GT(list.ItemCount(), 300);
    EXPECT_TRUE(Screen(tab).transform().FindDescendant("ModuleListView")->object().activeInHierarchy());

    // A piece from the middle of the list, so that the position to come back to is neither the top
    // nor the bottom.
    Touch(tab, list.GetItem(list.ItemCount() / 2)->CustomObjectAs<Piece>());
    const float place = scroll->normalizedPosition().y;
    Play("EquipDetailView/CloseBtn");
    EXPECT_FLOAT_EQ(scroll->normalizedPosition().y, place) << "who has looked at a piece goes on from there";
}

}  // namespace
