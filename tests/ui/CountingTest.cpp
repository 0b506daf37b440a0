// Numbers that count and coins that fly.
#include <gmock/gmock.h>

#include "engine/core/Random.hpp"
#include "engine/ui/InterfaceTest.hpp"
#include "engine/ui/Text.hpp"
#include "ui/items/PriceText.hpp"
#include "ui/widgets/CoinFlyingAnim.hpp"
#include "ui/widgets/CountingNumber.hpp"

using namespace Kestrune;
using Way = CountingNumber::ChangeType;

namespace {

using CountingTest = InterfaceTest;

// Checks counting numbers, flying coins and the texts for times and prices. The static functions
// are called with fixed values, while the components sit on objects of the fixture and are driven
// frame by frame, with their state read in between.
TEST_F(CountingTest, ThreeWaysToCount) {
    EXPECT_EQ(CountingNumber::ValueAt(Way::Linear, 100, 500, 0.5f), 300);
    // Easing in squares the time: 0.5 becomes 0.25, and 100 + 400 * 0.25 is 200.
    EXPECT_EQ(CountingNumber::ValueAt(Way::Easein, 100, 500, 0.5f), 200);
    // This fits the square root of the time: 0.707 of 400 is 282.8, and 382.8 loses its fraction.
    EXPECT_EQ(CountingNumber::ValueAt(Way::Easeout, 100, 500, 0.5f), 382);
    EXPECT_EQ(CountingNumber::ValueAt(Way::Linear, 500, 100, 0.25f), 400);
    EXPECT_EQ(CountingNumber::ValueAt(Way::Linear, 0, 10, 0.7f), 7) << "0.7 is a little less as a float";
    // The distance between the two doesn't fit in a signed 32-bit number, so it needs a wider
    // type. The middle is -0.5, which becomes 0.
    EXPECT_EQ(CountingNumber::ValueAt(Way::Linear, INT32_MIN, INT32_MAX, 0.5f), 0);
}

TEST_F(CountingTest, WhatIsANumber) {
    for (const char* text : {"", "+", "-12", "007"}) EXPECT_TRUE(CountingNumber::IsInt(text)) << text;
    for (const char* text : {"1.5", "--1", "1-", " 1"}) EXPECT_FALSE(CountingNumber::IsInt(text)) << text;
}

TEST_F(CountingTest, ANumberCountsToItsTargetAndGoesOnFromThere) {
    SceneObject& object = Add("Power", {100, 50}).object();
    const Text& text = object.Add<Text>();
    CountingNumber& number = object.Add<CountingNumber>();
    int done = 0;
    number.SetFormat("+{0}");
    number.ChangeTo(200, 0.5f, false, [&] { ++done; });
    PassFrames(15);
    EXPECT_GT(number.currTime(), 120);
    EXPECT_LT(number.currTime(), 180);
    // currTime() is the number shown at the moment, not a time.
    EXPECT_EQ(text.text, "+" + std::to_string(number.currTime()));
    PassFrames(20);
    EXPECT_EQ(text.text, "+200");
    EXPECT_EQ(number.currTime(), 200);
    // With true, the 50 is added to the 200 reached before. A duration of 0 must still call back,
    // which makes done 2.
    number.ChangeTo(50, 0, true, [&] { ++done; });
    PassFrames(2);
    EXPECT_EQ(text.text, "+250");
    EXPECT_EQ(done, 2);
}

TEST_F(CountingTest, CoinsArriveOneAfterTheOther) {
    CoinFlyingAnim& coins = Add("Coins", {10, 10}).object().Add<CoinFlyingAnim>();
    Image& coin = AddImage("Coin", {40, 40});
    coin.object().SetActive(false);
    ReadRecord(&coins, *coins.classInfo().record, ParseJson(R"({ "m_BlastCurve": [[0, 0], [1, 1]], "m_AnimCurve": [[0, 0], [1, 1]], "m_BlastRange": 0 })"));
    // The template is a reference to an object, so it is written through the field's address. The
    // cast has to name the field's exact type, as nothing checks it.
    const Field& field = *coins.classInfo().record->Find("m_CoinTemplate");
    *static_cast<Ref<Transform>*>(field.In(&coins)) = &coin.transform();

    coins.FlyCoin({0, 0, 0}, {300, 600, 0}, 1, 0.5f, 0, 0.2f, 0, 0.1f);
    EXPECT_FALSE(coins.IsFlying());
    coins.FlyCoin({0, 0, 0}, {300, 600, 0}, 1, 0.5f, 3, 0.2f, 0, 0.1f);
    const auto flying = [&] { return coins.transform().childCount(); };
    EXPECT_EQ(flying(), 3u);
    PassFrames(6);
    const Transform& first = coins.transform().child(0);
    EXPECT_GT(first.position().y, 200);
    EXPECT_LT(first.localScale().x, 0.9f);
    // The third coin still waits at the start while the first is well on its way.
    EXPECT_NEAR(coins.transform().child(2).position().y, 0, 1);
    PassFrames(8);
    EXPECT_EQ(flying(), 2u);
    PassFrames(14);
    EXPECT_EQ(flying(), 0u);

    coins.FlyCoin({0, 0, 0}, {300, 600, 0}, 1, 1, 5);
    // Hiding the object must clear away the coins at once, so no frame passes before the check.
    coins.object().SetActive(false);
    EXPECT_EQ(flying(), 0u);
}

TEST_F(CountingTest, TimesAndPricesAsTheyAreRead) {
    EXPECT_EQ(CountdownText::MinutesSeconds(277), "04:37");
    // Minutes run on past 59: 7500 / 60 is 125.
    EXPECT_EQ(CountdownText::MinutesSeconds(7500), "125:00");
    EXPECT_EQ(CountdownText::MinutesSeconds(-3), "00:00");
    EXPECT_EQ(CountdownText::HoursMinutesSeconds(93784), "26:03:04");
    EXPECT_EQ(PriceText::Owned(3, 10), "<color=#EF382C>3</color>");
    EXPECT_EQ(PriceText::Owned(10, 10), "10");
}

}  // namespace
