// The shop and the chests: what a button says is what is taken, and what was promised is there.
#include "SeenVideos.hpp"
#include "app/SampleGame.hpp"
#include "app/console/Console.hpp"
#include "app/screens/hub/chests/GetEquipProperties.hpp"
#include "config/tables/StoreConfig.hpp"
#include "engine/ui/Button.hpp"
#include "services/AppData.hpp"

using namespace Kestrune;

namespace {

// Buys in the shop by tapping and compares the player's diamonds, keys and pieces with the numbers
// on the buttons. The prices are mostly read from the screen, so those tests hold for other prices
// too. Each test starts with 10000 more diamonds and with videos that end at once, and the log is
// emptied after that setup so that the destructor judges only the test's own errors.
class ShopTest : public SampleGame<> {
protected:
    ShopTest() {
        SeenVideos::Begin();
        Console::Execute("itemdiamond 10000");
        log.Clear();
    }
    ~ShopTest() override {
        SeenVideos::End();
        EXPECT_EQ(log.errors(), "");
    }

    static int32_t Pieces() {
        EquipData::CompEntities owned;
        Player().GetOwnedEquipEntities(owned);
        return int32_t(owned.size());
    }
    // Asks for activeInHierarchy, so a face that is on but lies under a hidden parent doesn't
    // count as shown.
    static bool Shows(const char* card, const char* face) {
        return Screen("ShopView").transform().FindDescendant(card)->FindDescendant(face)->object().activeInHierarchy();
    }
    // stoi reads the number at the start of the text and throws if there is none, which fails the
    // test.
    static int32_t Price(const char* screen, const char* text) { return std::stoi(Read(screen, text)); }

    LogCapture log;
};

TEST_F(ShopTest, AChestOpensWithAKeyThenFreeThenForDiamonds) {
    // 86400 seconds are one day. The day's records are fetched after the time has moved, so that
    // they belong to the new day.
    AppData::SetTimeStartingPoint(AppData::nowUtcSec() + 86400);  // on a new day
    Player().GetInfosForNewDay();
    Console::Execute("item 22 2");
    Open("ShopView");
    const int32_t diamonds = Player().DiamondCount();
    // Counts down from what the player really has, so keys the sample already held are used up
    // too. With three keys the button reads 3/1, 2/1 and 1/1, and free chests come only after
    // that.
    for (int32_t keys = Player().GetItemCount(ItemType::ChestKey1); keys > 0; --keys) {
        EXPECT_EQ(Read("ShopView", "KeyText"), std::to_string(keys) + "/1");
        Play("ShopView/LowEquipBox/GetBtn; GetEquipView/BackBtn");
        EXPECT_EQ(Player().GetItemCount(ItemType::ChestKey1), keys - 1);
    }
    ASSERT_TRUE(Shows("LowEquipBox", "FreeBox"));
    const int32_t free = Player().GetOpenChestRecord(1).remainCount;
    // From here the video ends unseen, so the chest must stay closed and free. The next try, with
    // a seen one, uses up one free opening and no diamonds.
    SeenVideos::areSeen = false;
    Play("ShopView/LowEquipBox/GetBtn");
    EXPECT_TRUE(Shows("LowEquipBox", "FreeBox")) << "a video that was given up changes nothing";
    SeenVideos::areSeen = true;
    Play("ShopView/LowEquipBox/GetBtn; GetEquipView/BackBtn");
    EXPECT_EQ(Player().GetOpenChestRecord(1).remainCount, free - 1);
    EXPECT_EQ(Player().DiamondCount(), diamonds);

    ASSERT_TRUE(Shows("LowEquipBox", "DiamondBox"));
    EXPECT_FALSE(Shows("LowEquipBox", "RedDot"));
    const int32_t pieces = Pieces();
    Play("ShopView/LowEquipBox/GetBtn");
    EXPECT_EQ(Player().DiamondCount(), diamonds - Price("ShopView", "DiamondText"));
    EXPECT_EQ(Pieces(), pieces + 1);

    // It is free again once the time has passed.
    Play("GetEquipView/BackBtn");
    // The shop stays open while the time moves on, so it has to notice by itself within the 1.5
    // seconds.
    AppData::SetTimeStartingPoint(AppData::nowUtcSec() + 601);
    PassSeconds(1.5f);
    EXPECT_TRUE(Shows("LowEquipBox", "FreeBox"));
}

TEST_F(ShopTest, OnceMoreCostsWhatItSays) {
    // Uses up the keys and the free openings through the player's record, so that the chest tapped
    // below has to be paid with diamonds.
    while (Player().GetItemCount(ItemType::ChestKey1) > 0 || Player().IsFreeChestCanOpen(1)) {
        Player().OpenChest(Player().GetItemCount(ItemType::ChestKey1) > 0 ? 19 : 1, true, 0);
    }
    Open("ShopView");
    Play("ShopView/LowEquipBox/GetBtn; wait 1.5");
    std::vector<int32_t> prices;
    for (int i = 0; i < 3; ++i) {
        prices.push_back(Price("GetEquipView", "SalePriceText"));
        // Brings the diamonds to exactly the price, also downwards: with 200 in hand and a price
        // of 55 the command takes 145 away. The 0 after the purchase then shows that the price was
        // both enough and fully taken.
        Console::Execute("itemdiamond " + std::to_string(prices.back() - Player().DiamondCount()));
        Play("GetEquipView/GetAgainBtn; wait 1.5");
        EXPECT_EQ(Player().DiamondCount(), 0) << "what it says is enough";
    }
    // The loop has left the player with nothing, and one more chest is bought below.
    Console::Execute("itemdiamond 1000");
    // The price falls once, after the first repeat, and then stays there until the player leaves.
    EXPECT_THAT(prices, testing::ElementsAre(55, 50, 50));
    Play("GetEquipView/BackBtn; ShopView/LowEquipBox/GetBtn; wait 1.5");
    EXPECT_EQ(Price("GetEquipView", "SalePriceText"), 55) << "who has gone begins anew";
}

TEST_F(ShopTest, AServerHearsHowManyKeysWereUsedInARow) {
    std::vector<int32_t> told;
    auto record = std::make_shared<GetEquipProperties>();
    record->openChestType = OpenChestType::ChestKey1;
    record->gotComp = Player().GenerateEquipEntity(101, 1);
    // Stands in for opening a chest: it notes the count and shows the same record again. The
    // record is captured by reference, because a copy of the shared pointer inside its own
    // callback would keep it alive for ever.
    record->OpenChest = [&](OpenChestType, bool, int32_t inARow) {
        told.push_back(inARow);
        UIFrame::Main()->Find("GetEquipView")->Show(record);
    };
    Open("ShopView");
    UIFrame::Main()->OpenWindow("GetEquipView", record);
    for (int i = 0; i < 4; ++i) Play("GetEquipView/SkipBtn; GetEquipView/GetAgainBtn");
    Play("GetEquipView/BackBtn");
    // The first repeat tells 0, the next ones 1 and 2, and there it stops growing.
    EXPECT_THAT(told, testing::ElementsAre(0, 1, 2, 2));
}

TEST_F(ShopTest, WhoTapsOnAndOnSeesEveryPrize) {
    Open("ShopView");
    // Skipping ends the show of the first chest, so the double tap below meets only the opening it
    // starts itself.
    Play("ShopView/HighEquipBox/GetBtn; GetEquipView/SkipBtn");
    const int32_t pieces = Pieces();
    Play("twice GetEquipView/GetAgainBtn");
    EXPECT_EQ(Pieces(), pieces + 1) << "it was still opening";
}

TEST_F(ShopTest, TenChestsGiveTen) {
    Open("ShopView");
    const int32_t diamonds = Player().DiamondCount(), pieces = Pieces();
    Play("ShopView/TenEquipBoxRoot/GetBtn; Get10EquipView/BackBtn");
    EXPECT_EQ(Player().DiamondCount(), diamonds - Price("ShopView", "NewDiamondText"));
    EXPECT_EQ(Pieces(), pieces + 10);
}

// The sample holds four pieces of one star, three of two and three of three.
TEST_F(ShopTest, WhatIsAsGoodAsTheBestInUseShines) {
    const auto shining = [] {
        Open("Get10EquipView");
        int32_t count = 0;
        // Each card whose Rare mark is on adds one, over the children named 1 to 10.
        for (int32_t i = 1; i <= 10; ++i) count += Screen("Get10EquipView").transform().FindDescendant(std::to_string(i))->FindDescendant("Rare")->object().activeSelf();
        return count;
    };
    const std::shared_ptr<EquipData::CompEntity> before = Player().GetUsedEquipEntity(EquipData::PlaceId::Main);
    // The six are the three pieces of two stars and the three of three. Once the new piece is in
    // use the mark lies higher, and only the three of three stars are left.
    EXPECT_EQ(shining(), 6);
    Console::Execute("giveequipcomp 101 21 1");
    EquipData::CompEntities owned;
    Player().GetOwnedEquipEntities(owned);
    // Relies on the piece just given being the last in the list.
    Player().UseEquipEntity(*owned.back());
    EXPECT_EQ(shining(), 3);
    if (before) Player().UseEquipEntity(*before);
}

TEST_F(ShopTest, APriceIsRedOnceItIsTooHigh) {
    Open("ShopView");
    const Text& price = *Screen("ShopView").transform().FindDescendant("NewDiamondText")->Get<Text>();
    ASSERT_GE(Player().DiamondCount(), std::stoi(price.text));
    // The purchase stands in the loop's step, so the colour is checked before each one. With 2500
    // diamonds and a price of 1000 it must be white at 2500 and at 1500; at 500 the loop ends and
    // the colour must have changed.
    for (; Player().DiamondCount() >= std::stoi(price.text); Play("ShopView/TenEquipBoxRoot/GetBtn; Get10EquipView/BackBtn")) EXPECT_EQ(price.color, Color::white);
    EXPECT_NE(price.color, Color::white);
}

TEST_F(ShopTest, APackOfStarsHoldsWhatItPromises) {
    Open("ShopView");
    // The second pack. Its texts are looked up below it and not on the whole screen, where the
    // other packs may use the same names.
    const SceneObject& pack = Screen("ShopView").transform().FindDescendant("StarGroup")->child(1).object();
    const auto numberOf = [&pack](const char* text) { return std::stoi(pack.transform().FindDescendant(text)->Get<Text>()->text); };
    const int32_t stars = Player().StarCount(), diamonds = Player().DiamondCount();
    auto* button = pack.transform().FindDescendant("CellBtn")->Get<Button>();
    // The first press is called off in the dialog and must cost and give nothing, before the
    // second is confirmed.
    button->Press();
    Play("DialogView/CancelBtn");
    EXPECT_EQ(Player().StarCount(), stars);
    button->Press();
    Play("DialogView/ConfirmBtn; wait GetRewardView");
    EXPECT_EQ(Player().StarCount(), stars + numberOf("NumberLabel"));
    EXPECT_EQ(Player().DiamondCount(), diamonds - numberOf("PriceLabel"));
}

TEST_F(ShopTest, CardsAgainstAdvertising) {
    StoreConfig& store = *DataManager::Instance().storeConfig;
    // These cards are switched on in the tables before the shop opens, so that it finds them when
    // it builds its rows.
    for (const int32_t id : {11, 12}) store.storeItemDic.Find(id)->active = true;
    store.storeRowDic.Find(5)->active = true;
    Open("ShopView");
    const Transform& cards = *Screen("ShopView").transform().FindDescendant("NoAdsCardGroup");
    const auto shows = [&cards](size_t card, const char* name) { return cards.child(card).FindDescendant(name)->object().activeSelf(); };
    EXPECT_FALSE(shows(0, "TimeLeftLabel"));
    cards.child(0).FindDescendant("CellBtn")->Get<Button>()->Press();
    PassSeconds(1.5f);
    EXPECT_TRUE(Player().IsNoAdsItemAvaliable());
    EXPECT_TRUE(shows(0, "TimeLeftLabel"));
    EXPECT_TRUE(shows(0, "CellBtn")) << "it can be extended";
    cards.child(1).FindDescendant("CellBtn")->Get<Button>()->Press();
    PassSeconds(1.5f);
    // The second card lasts for good, so neither card may offer a purchase or a time left any
    // more.
    for (size_t card = 0; card < 2; ++card) EXPECT_FALSE(shows(card, "CellBtn") || shows(card, "TimeLeftLabel")) << "for good";
}

}  // namespace
